import { type Camera, Vector3 } from 'three';
import { WORLD_TILE_SIZE } from './world-units';

/** Bounds of the pitch of a camera that looks down on the map: neither level with the ground nor quite above. */
export const MIN_CAMERA_PITCH = 0.2;
export const MAX_CAMERA_PITCH = Math.PI / 2 - 0.01;

const LOOK_DISTANCE = 4.4 * WORLD_TILE_SIZE;

/** A place to stand and a point to look at, in the world. */
export interface CameraPose {
  position: Vector3;
  lookTarget: Vector3;
}

export function createPose(): CameraPose {
  return { position: new Vector3(), lookTarget: new Vector3() };
}

/** Where the camera is now, for a glide that begins there. */
export function copyPoseOfCamera({ position, lookTarget }: CameraPose, camera: Camera): void {
  position.copy(camera.position);
  camera.getWorldDirection(lookTarget).multiplyScalar(LOOK_DISTANCE).add(position);
}
