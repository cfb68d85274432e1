/*
 * Carries out a requested change of play mode: the core takes the mode first, then the camera goes
 * over to it, and light and cells follow. First person also asks for a fresh inventory, but only
 * while the runtime is running.
 */
import {
  applyStandardCameraPresetForTopDownModes,
  applyVultureIsometricCameraPresetIfNeeded,
} from './scene/camera-presets';
import type { PlayMode } from './view-core';
import type { WorldView } from './world-view';

type PlayModeParts = Pick<
  WorldView,
  'core' | 'cameras' | 'lighting' | 'publisher' | 'inventory' | 'tileUpdateQueue'
>;

/** Switches between the overhead view and first person, which the terminal display doesn't have. */
export function applyPlayMode(view: PlayModeParts, requestedMode: PlayMode): void {
  const { core, cameras, lighting } = view;
  const mode = requestedMode === 'fps' && !core.isTerminalDisplayMode() ? 'fps' : 'normal';
  // Compares the resolved mode: asking for first person on a terminal that is already in normal
  // mode leaves the camera alone and only sets the light.
  if (mode === core.playMode) {
    lighting.configureBaseLightingForPlayMode();
    return;
  }
  core.setPlayMode(mode);
  cameras.resetStepCamera();
  cameras.beginPlayModeCameraTransition();
  if (mode === 'fps') {
    cameras.enterFirstPerson();
    if (view.publisher.runtimeConnectionState === 'running') {
      view.inventory.requestSilentInventoryRefresh('fps-mode-enter');
    }
  } else {
    cameras.leaveFirstPerson();
    applyStandardCameraPresetForTopDownModes(view);
    applyVultureIsometricCameraPresetIfNeeded(view);
  }
  lighting.configureBaseLightingForPlayMode();
  // Cells are drawn differently in each mode.
  view.tileUpdateQueue.refreshTilesFromStateCache();
}
