/*
 * Draws a banner over the map while the game wants a place chosen or the position cursor is
 * active. The game's request and the cursor come from gameUiStore, while the kind of pointer and
 * the client options come from appStore; together they pick one hint on how to aim. The close
 * button answers through cancelQuestion.
 */
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../i18n/locale';
import { gameUiStore } from '../../view/interface/game-ui-store';
import { appStore } from '../app-state';
import { ControllerHints, listReboundAimHints } from './controller-hints';
import { MobileDialogCloseButton } from './mobile-dialog-close-button';
import { cancelQuestion } from './question/question-actions';
import './map-banners.css';

/** Says how to choose a place on the map. It is no dialog: the keys belong to the cursor. */
export function PositionPrompt() {
  // The request and the cursor are independent: either one alone shows the banner, and the hint
  // appears only with the cursor.
  const request = useStore(gameUiStore, (state) => state.positionRequest);
  const hasCursor = useStore(gameUiStore, (state) => state.positionInputActive);
  const isCoarsePointer = useStore(appStore, (state) => state.isCoarsePointer);
  const isTravel = useStore(gameUiStore, (state) => state.positionInputOrigin === 'travel');
  const { controllerEnabled, controllerBindings, fpsMode } = useStore(
    appStore,
    (state) => state.appliedClientOptions,
  );
  // This return has to stay below the store hooks, since React needs the same hooks in the same
  // order on each render.
  if (!request && !hasCursor) return null;

  const { app, common } = getLocaleStrings();
  const texts = app.dialogs.positionPrompt;
  const reboundHints = listReboundAimHints(controllerBindings);
  // The order decides: touch goes before a controller, and a controller before the mouse hints.
  const findHint = () => {
    if (isCoarsePointer) return isTravel ? texts.travelMobileHint : texts.mobileHint;
    // With rebound aim controls this gives false, which React draws as nothing; the hints listed
    // after it then name the controls instead of the fixed text.
    if (controllerEnabled) return reboundHints.length === 0 && texts.controllerHint;
    // There the mouse looks around, and points at no tile.
    if (fpsMode) return texts.firstPersonHint;
    return isTravel ? texts.travelDesktopHint : texts.desktopHint;
  };
  return (
    <div id="position-dialog" className="vrl-overflow-glow-frame is-visible" role="status">
      <div
        className="vrl-position-dialog-scroll"
        data-vrl-overflow-glow=""
        data-vrl-overflow-glow-host="parent"
      >
        <MobileDialogCloseButton label={texts.closeLabel} onClose={cancelQuestion} />
        {request && <div className="vrl-position-dialog-request">{request}</div>}
        {hasCursor && (
          <div className="vrl-position-dialog-hint">
            {findHint()}
            <ControllerHints
              hints={[...reboundHints, [['confirm'], common.confirm], [['cancel_or_context'], common.cancel]]}
            />
          </div>
        )}
      </div>
    </div>
  );
}
