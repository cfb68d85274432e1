import { useStore } from 'zustand';
import { getLocaleStrings } from '../../i18n/locale';
import { gameUiStore } from '../../view/interface/game-ui-store';
import { returnToStartScreens } from '../app-handlers';
import { useScreenFlags } from '../screen-flags';
import { AnimatedDialog } from './animated-dialog';
import { MobileDialogCloseButton } from './mobile-dialog-close-button';
import './runtime-start-error-dialog.css';

/** The game did not start, or broke down. */
export function RuntimeStartErrorDialog() {
  const { app } = getLocaleStrings();
  const texts = app.dialogs.runtimeStartError;
  const { runtimeStartErrorVisible } = useScreenFlags();
  const lastMessage = useStore(gameUiStore, (state) => state.gameMessages[0]?.trim());
  const statusText = useStore(gameUiStore, (state) => state.statusText.trim());
  return (
    <AnimatedDialog
      id="runtime-start-error-dialog"
      className="vrl-dialog vrl-dialog-question vrl-dialog-fixed-actions vrl-dialog-has-mobile-close vrl-dialog-runtime-start-error"
      role="alertdialog"
      aria-labelledby="runtime-start-error-title"
      open={runtimeStartErrorVisible}
    >
      <MobileDialogCloseButton label={texts.closeLabel} onClose={returnToStartScreens} />
      <div id="runtime-start-error-title" className="vrl-question-text">
        {texts.title}
      </div>
      <p className="vrl-runtime-start-error-copy">
        {lastMessage || statusText || app.update.runtimeStoppedBeforeStartup}
      </p>
      <div className="vrl-menu-actions">
        <button
          type="button"
          className="vrl-menu-action-button vrl-menu-action-confirm"
          onClick={returnToStartScreens}
        >
          {texts.returnToMainMenu}
        </button>
      </div>
    </AnimatedDialog>
  );
}
