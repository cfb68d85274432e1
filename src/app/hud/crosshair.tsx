/*
 * Draws a dot over the view in first person, as long as one of the two HUDs is active and the game
 * isn't asking for a position.
 */
import { useStore } from 'zustand';
import { gameUiStore } from '../../view/interface/game-ui-store';
import { appStore } from '../app-state';
import { useScreenFlags } from '../screen-flags';
import './crosshair.css';

/** In first person it marks the middle of the view, where the player aims. */
export function Crosshair() {
  const { touchHudActive, desktopHudActive } = useScreenFlags();
  const isFirstPerson = useStore(appStore, (state) => state.appliedClientOptions.fpsMode);
  const isPickingCell = useStore(gameUiStore, (state) => state.positionInputActive);
  // Comes after the hooks, because React needs them called in the same order at each render.
  if (!isFirstPerson || isPickingCell || !(touchHudActive || desktopHudActive)) return null;
  return (
    <div className="vrl-fps-crosshair" aria-hidden>
      <div className="vrl-fps-crosshair-dot" />
    </div>
  );
}
