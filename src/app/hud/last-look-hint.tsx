import { useStore } from 'zustand';
import { getLocaleStrings } from '../../i18n/locale';
import { appStore } from '../app-state';
import { ControllerHints } from '../dialogs/controller-hints';
import { useLastLook } from '../dialogs/game-over-prompt';
import './hints.css';

/** After a death only the map is on the screen, and nobody would try all buttons of a pad. */
export function LastLookHint() {
  const { canReopen, isHeldBack } = useLastLook();
  const controllerEnabled = useStore(appStore, (state) => state.appliedClientOptions.controllerEnabled);
  if (!controllerEnabled || !(canReopen || isHeldBack)) return null;
  return (
    <div className="vrl-last-look-hint" role="status">
      <ControllerHints hints={[[['confirm'], getLocaleStrings().controller.hints.goOn]]} />
    </div>
  );
}
