import { getPlatformOfShell } from '../foreign/native-shells';

/** Matches phones and tablets, where the main pointing device is a finger. */
export const COARSE_POINTER_QUERY = '(pointer: coarse)';
export const PORTRAIT_COARSE_POINTER_QUERY = '(orientation: portrait) and (pointer: coarse)';
export const REDUCED_MOTION_QUERY = '(prefers-reduced-motion: reduce)';

export function matchesMediaQuery(query: string): boolean {
  return typeof matchMedia === 'function' && matchMedia(query).matches;
}

export function isIosTouchDevice(): boolean {
  if (typeof navigator === 'undefined') return false;
  if (/\b(?:iPad|iPhone|iPod)\b/i.test(navigator.userAgent)) return true;
  // A tablet that asks for desktop pages calls itself a Mac, but no Mac has a touch screen.
  return (navigator.platform ?? '').includes('Mac') && navigator.maxTouchPoints > 1;
}

export function isAndroidDevice(): boolean {
  return getPlatformOfShell() === 'android' || /\bAndroid\b/i.test(navigator.userAgent);
}
