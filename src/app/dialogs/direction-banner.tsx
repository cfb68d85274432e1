/*
 * Shows the pending direction question as a banner and explains how to answer it with the input in
 * use. The question and the aimed direction come from the game UI store, the controller settings
 * and pointer type from the app store. Help text and controller hints complement each other: the
 * text gives way when rebound inputs would make it wrong. While a direction is being aimed at,
 * three buttons offer up, down and the hero's own place, and pressing one submits its answer to
 * the view.
 */
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../i18n/locale';
import { gameUiStore } from '../../view/interface/game-ui-store';
import { appStore } from '../app-state';
import { ActionButton } from './action-button';
import { AnimatedDialog } from './animated-dialog';
import { type ControllerHint, ControllerHints, listReboundAimHints } from './controller-hints';
import { MobileDialogCloseButton } from './mobile-dialog-close-button';
import { cancelQuestion, getView } from './question/question-actions';
import './game-dialog-placement.css';
import './map-banners.css';

/**
 * The first entry is matched against the aimed direction and also picks the label; the second is
 * the key sent as the answer. Pressing "self" submits "s".
 */
const OTHER_DIRECTIONS = [
  ['up', '<'],
  ['self', 's'],
  ['down', '>'],
] as const;

/** Says which direction is asked for. The answer is given on the map. */
export function DirectionBanner() {
  const question = useStore(gameUiStore, (state) => state.directionQuestion);
  const numberPadModeEnabled = useStore(gameUiStore, (state) => state.numberPadModeEnabled);
  const { fpsMode, controllerEnabled, controllerBindings } = useStore(
    appStore,
    (state) => state.appliedClientOptions,
  );
  const isCoarsePointer = useStore(appStore, (state) => state.isCoarsePointer);
  // In first person the player aims by looking.
  const reboundHints = fpsMode ? [] : listReboundAimHints(controllerBindings);
  // With the controller on, seen from above and dpad_up rebound, there is one rebound hint, so
  // this is false and the hint replaces the text. With the controller off the hints render
  // nothing, so the text has to stay.
  const isTextTrue = !controllerEnabled || reboundHints.length === 0;
  return (
    <AnimatedDialog
      id="direction-dialog"
      className="vrl-dialog vrl-dialog-direction vrl-dialog-direction-fps vrl-dialog-has-mobile-close"
      aria-labelledby="direction-question"
      open={Boolean(question)}
      isBanner
    >
      <MobileDialogCloseButton
        label={getLocaleStrings().app.dialogs.direction.cancelLabel}
        onClose={cancelQuestion}
      />
      <div id="direction-question" className="vrl-direction-text">
        {question}
      </div>
      <div className="vrl-direction-fps-hint">
        {isCoarsePointer && !controllerEnabled
          ? getTouchHelpText(fpsMode)
          : isTextTrue && getDirectionHelpText(fpsMode, controllerEnabled, numberPadModeEnabled)}
        <ControllerHints hints={[...reboundHints, ...listControllerHints(fpsMode)]} />
      </div>
      <OtherDirections hasWheel={!isCoarsePointer && !controllerEnabled} />
    </AnimatedDialog>
  );
}

/** In first person: what doesn't lie on the map. From above, these buttons stand beside the hero. */
function OtherDirections({ hasWheel }: { hasWheel: boolean }) {
  // An aimed direction that is none of the three still shows the buttons, with none of them
  // pressed.
  const aimedDirection = useStore(gameUiStore, (state) => state.aimedDirection);
  const texts = getLocaleStrings().app.dialogs.direction;
  if (!aimedDirection) return null;
  return (
    <div className="vrl-direction-others">
      {hasWheel && <span className="vrl-direction-fps-hint">{texts.wheel}</span>}
      {OTHER_DIRECTIONS.map(([id, answer]) => (
        <ActionButton
          key={id}
          aria-pressed={id === aimedDirection}
          tabIndex={-1}
          onClick={() => getView()?.submitDirectionAnswer(answer)}
        >
          {texts[id]}
        </ActionButton>
      ))}
    </div>
  );
}

function getTouchHelpText(fpsMode: boolean): string {
  const { fpsTouch, touch } = getLocaleStrings().app.directionHelp;
  return fpsMode ? fpsTouch : touch;
}

/**
 * The controller decides first, then first person, and the number pad counts only when both are
 * off: (true, true, true) gives fpsController, (false, false, true) gives numpad.
 */
export function getDirectionHelpText(
  fpsMode: boolean,
  controllerEnabled: boolean,
  numberPadMode: boolean,
): string {
  const { fps, fpsController, controller, numpad, viKeys } = getLocaleStrings().app.directionHelp;
  if (controllerEnabled) return fpsMode ? fpsController : controller;
  if (fpsMode) return fps;
  return numberPadMode ? numpad : viKeys;
}

/** The right stick looks around in first person, so the d-pad points up and down there. */
function listControllerHints(fpsMode: boolean): ControllerHint[] {
  const { app, common } = getLocaleStrings();
  const { up, down, self } = app.dialogs.direction;
  // The effect texts serve as React keys in ControllerHints, so they must differ within one list,
  // including any rebound hint put before them.
  return [
    [['confirm'], common.confirm],
    [[fpsMode ? 'dpad_up' : 'right_stick_up'], up],
    [[fpsMode ? 'dpad_down' : 'right_stick_down'], down],
    [['search'], self],
    [['cancel_or_context'], common.cancel],
  ];
}
