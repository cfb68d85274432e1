import { isLikelyPhoneShellEnvironment } from '../foreign/native-shells';
import { COARSE_POINTER_QUERY, isIosTouchDevice, matchesMediaQuery } from './device';

/** How finely blood on the ground is drawn: its pixels for each cell. */
const PIXELS_PER_TILE = { veryLow: 16, low: 32, medium: 64, high: 128 };

export type BloodDetail = keyof typeof PIXELS_PER_TILE;

export const BLOOD_DETAILS = Object.keys(PIXELS_PER_TILE) as BloodDetail[];

export function getBloodGroundPixelsPerTile(detail: BloodDetail): number {
  return PIXELS_PER_TILE[detail] ?? PIXELS_PER_TILE.medium;
}

/** Phones and tablets start with the coarsest blood: its textures are what slows them down. */
export function detectDefaultBloodDetail(): BloodDetail {
  if (typeof window === 'undefined' || typeof navigator === 'undefined') return 'medium';
  const isHandheld =
    matchesMediaQuery(COARSE_POINTER_QUERY) || isLikelyPhoneShellEnvironment() || isIosTouchDevice();
  return isHandheld ? 'veryLow' : 'medium';
}
