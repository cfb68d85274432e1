import { useStore } from 'zustand';
import { gameUiStore } from '../../view/interface/game-ui-store';
import { appStore } from '../app-state';
import './crosshair.css';

/** In first person it marks the middle of the view, where the player aims. */
export function Crosshair() {
  const isFirstPerson = useStore(
    appStore,
    (state) => state.appliedClientOptions.fpsMode && state.characterCreationConfig !== null,
  );
  const isAiming = useStore(
    gameUiStore,
    (state) => state.connectionState === 'running' && !state.positionInputActive && !state.loadingVisible,
  );
  if (!isFirstPerson || !isAiming) return null;
  return (
    <div className="vrl-fps-crosshair" aria-hidden>
      <div className="vrl-fps-crosshair-dot" />
    </div>
  );
}
