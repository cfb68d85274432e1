import { isLikelyPhoneShellEnvironment } from '../foreign/native-shells';
import { COARSE_POINTER_QUERY, isIosTouchDevice, matchesMediaQuery } from './device';

/** How finely blood on the ground is drawn. */
export type BloodDetail = (typeof BLOOD_DETAILS)[number];

export const BLOOD_DETAILS = ['veryLow', 'low', 'medium', 'high'] as const;

export function getBloodGroundPixelsPerTile(detail: BloodDetail): number {
  switch (detail) {
    case 'veryLow':
      return 16;
    case 'low':
      return 32;
    case 'high':
      return 128;
    default:
      return 64;
  }
}

/** Phones and tablets start with the coarsest blood: its textures are what slows them down. */
export function detectDefaultBloodDetail(): BloodDetail {
  if (typeof window === 'undefined' || typeof navigator === 'undefined') return 'medium';
  const isHandheld =
    matchesMediaQuery(COARSE_POINTER_QUERY) || isLikelyPhoneShellEnvironment() || isIosTouchDevice();
  return isHandheld ? 'veryLow' : 'medium';
}
