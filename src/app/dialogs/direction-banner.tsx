import { useStore } from 'zustand';
import { getLocaleStrings } from '../../i18n/locale';
import { gameUiStore } from '../../view/interface/game-ui-store';
import { appStore } from '../app-state';
import { AnimatedDialog } from './animated-dialog';
import { MobileDialogCloseButton } from './mobile-dialog-close-button';
import './game-dialog-placement.css';
import './direction-banner.css';

const OTHER_DIRECTIONS = [
  ['up', '<'],
  ['self', 's'],
  ['down', '>'],
] as const;

/** Says which direction is asked for. The answer is given on the map. */
export function DirectionBanner() {
  const question = useStore(gameUiStore, (state) => state.directionQuestion);
  const numberPadModeEnabled = useStore(gameUiStore, (state) => state.numberPadModeEnabled);
  const { fpsMode, controllerEnabled } = useStore(appStore, (state) => state.appliedClientOptions);
  const isCoarsePointer = useStore(appStore, (state) => state.isCoarsePointer);
  return (
    <AnimatedDialog
      id="direction-dialog"
      className="vrl-dialog vrl-dialog-direction vrl-dialog-direction-fps vrl-dialog-has-mobile-close"
      aria-labelledby="direction-question"
      open={Boolean(question)}
      leavesOthersUsable
    >
      <MobileDialogCloseButton
        label={getLocaleStrings().app.dialogs.direction.cancelLabel}
        onClose={() => gameUiStore.getState().engineController?.cancelActivePrompt()}
      />
      <div id="direction-question" className="vrl-direction-text">
        {question}
      </div>
      <div className="vrl-direction-fps-hint">
        {isCoarsePointer && !controllerEnabled
          ? getTouchHelpText(fpsMode)
          : getDirectionHelpText(fpsMode, controllerEnabled, numberPadModeEnabled)}
      </div>
      <OtherDirections isCoarsePointer={isCoarsePointer} />
    </AnimatedDialog>
  );
}

/** In first person: what doesn't lie on the map. From above, these buttons stand beside the hero. */
function OtherDirections({ isCoarsePointer }: { isCoarsePointer: boolean }) {
  const aimedDirection = useStore(gameUiStore, (state) => state.aimedDirection);
  const texts = getLocaleStrings().app.dialogs.direction;
  if (!aimedDirection) return null;
  return (
    <div className="vrl-direction-others">
      {!isCoarsePointer && <span className="vrl-direction-fps-hint">{texts.wheel}</span>}
      {OTHER_DIRECTIONS.map(([id, answer]) => (
        <button
          key={id}
          type="button"
          className="vrl-menu-action-button"
          aria-pressed={id === aimedDirection}
          tabIndex={-1}
          onClick={() => gameUiStore.getState().engineController?.submitDirectionAnswer(answer)}
        >
          {texts[id]}
        </button>
      ))}
    </div>
  );
}

function getTouchHelpText(fpsMode: boolean): string {
  const { fpsTouch, touch } = getLocaleStrings().app.directionHelp;
  return fpsMode ? fpsTouch : touch;
}

export function getDirectionHelpText(
  fpsMode: boolean,
  controllerEnabled: boolean,
  numberPadMode: boolean,
): string {
  const { fps, controller, numpad, viKeys } = getLocaleStrings().app.directionHelp;
  if (fpsMode) return fps;
  if (controllerEnabled) return controller;
  return numberPadMode ? numpad : viKeys;
}
