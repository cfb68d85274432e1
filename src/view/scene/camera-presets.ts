import { isVultureTilesActive } from '../../config/tilesets';
import type { WorldView } from '../world-view';
import { TERMINAL_FIT_CAMERA_DISTANCE } from './terminal-camera';

// Where the overhead camera stands when a game or a mode begins. Yaw pi looks up the map.

const TOP_DOWN_DISTANCE = 15;
const TOP_DOWN_PITCH = Math.PI / 2 - 0.2;
const VULTURE_PITCH = (43 * Math.PI) / 180;
const VULTURE_YAW = Math.PI - Math.PI / 4;

type CameraPresetView = Pick<WorldView, 'core' | 'cameras'>;

export function applyStandardCameraPresetForTopDownModes({ core, cameras }: CameraPresetView): void {
  if (core.isFpsMode()) return;
  const distance = core.isTerminalDisplayMode() ? TERMINAL_FIT_CAMERA_DISTANCE : TOP_DOWN_DISTANCE;
  cameras.setOverheadOrbit({ distance, pitch: TOP_DOWN_PITCH, yaw: Math.PI });
}

/** Isometric art is drawn for this angle only. */
export function applyVultureIsometricCameraPresetIfNeeded({ core, cameras }: CameraPresetView): void {
  if (core.isFpsMode() || !isVultureTilesActive(core.clientOptions)) return;
  cameras.setOverheadOrbit({ pitch: VULTURE_PITCH, yaw: VULTURE_YAW });
}
