/*
 * Asks after a game whether to return to the start screens, and shows the tombstone's lines if
 * there are any. Yes leaves through returnToStartScreens; No, Escape and the close button all go
 * through deferGameOverPrompt. The component keeps no state of its own: the screen flags say when
 * it is open, and the game's store supplies the tombstone.
 */
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../i18n/locale';
import { gameUiStore } from '../../view/interface/game-ui-store';
import { returnToStartScreens } from '../app-handlers';
import { useScreenFlags } from '../screen-flags';
import { ActionButton } from './action-button';
import { AnimatedDialog } from './animated-dialog';
import { deferGameOverPrompt, handleNewGamePromptKeyDown } from './game-over-prompt';
import { MobileDialogCloseButton } from './mobile-dialog-close-button';
import './new-game-dialog.css';

/** After a game: back to the start screens, or a last look at the map? */
export function NewGameDialog() {
  const { app, common } = getLocaleStrings();
  const texts = app.dialogs.newGamePrompt;
  const { newGamePromptVisible, tombstoneVisible } = useScreenFlags();
  // The fallback stays outside the selector: a new array made inside it would differ at each call,
  // and zustand would take that for a change of state.
  const tombstoneLines = useStore(gameUiStore, (state) => state.gameOver.tombstoneLines) ?? [];
  const placement = tombstoneVisible ? 'vrl-dialog-below-logo' : '';
  // The dialog is rendered while the prompt is hidden too, just with open set to false.
  return (
    <AnimatedDialog
      id="new-game-dialog"
      className={`vrl-dialog vrl-dialog-question vrl-dialog-fixed-actions vrl-dialog-has-mobile-close vrl-dialog-new-game ${placement}`}
      aria-labelledby="new-game-question"
      aria-modal
      open={newGamePromptVisible}
      onEscape={deferGameOverPrompt}
      onKeyDown={handleNewGamePromptKeyDown}
    >
      <MobileDialogCloseButton label={texts.closeLabel} onClose={deferGameOverPrompt} />
      <div id="new-game-question" className="vrl-question-text">
        {texts.title}
      </div>
      {tombstoneLines.length > 0 && (
        <div className="vrl-game-over-tombstone-frame" data-vrl-overflow-glow="">
          <pre className="vrl-game-over-tombstone">{tombstoneLines.join('\n')}</pre>
        </div>
      )}
      <div className="vrl-menu-actions">
        <ActionButton kind="confirm" onClick={returnToStartScreens}>
          {common.yes}
        </ActionButton>
        <ActionButton kind="cancel" onClick={deferGameOverPrompt}>
          {common.no}
        </ActionButton>
      </div>
    </AnimatedDialog>
  );
}
