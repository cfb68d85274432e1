import { useStore } from 'zustand';
import { getLocaleStrings } from '../../i18n/locale';
import { gameUiStore } from '../../view/interface/game-ui-store';
import { appStore } from '../app-state';
import { MobileDialogCloseButton } from './mobile-dialog-close-button';
import './position-prompt.css';

/** Says how to choose a place on the map. It is no dialog: the keys belong to the cursor. */
export function PositionPrompt() {
  const request = useStore(gameUiStore, (state) => state.positionRequest);
  const hasCursor = useStore(gameUiStore, (state) => state.positionInputActive);
  const isCoarsePointer = useStore(appStore, (state) => state.isCoarsePointer);
  const controllerEnabled = useStore(appStore, (state) => state.appliedClientOptions.controllerEnabled);
  if (!request && !hasCursor) return null;

  const { closeLabel, desktopHint, mobileHint, controllerHint } =
    getLocaleStrings().app.dialogs.positionPrompt;
  const pointerHint = controllerEnabled ? controllerHint : desktopHint;
  const close = () => {
    const { engineController, setPositionRequest } = gameUiStore.getState();
    engineController?.cancelActivePrompt();
    setPositionRequest(null);
  };
  return (
    <div id="position-dialog" className="vrl-overflow-glow-frame is-visible" role="status">
      <div
        className="vrl-position-dialog-scroll"
        data-vrl-overflow-glow=""
        data-vrl-overflow-glow-host="parent"
      >
        <MobileDialogCloseButton label={closeLabel} onClose={close} />
        {request && <div className="vrl-position-dialog-request">{request}</div>}
        {hasCursor && (
          <div className="vrl-position-dialog-hint">{isCoarsePointer ? mobileHint : pointerHint}</div>
        )}
      </div>
    </div>
  );
}
