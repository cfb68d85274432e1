/** Matches phones and tablets, where the main pointing device is a finger. */
export const COARSE_POINTER_QUERY = '(pointer: coarse)';
export const PORTRAIT_COARSE_POINTER_QUERY = '(orientation: portrait) and (pointer: coarse)';
export const REDUCED_MOTION_QUERY = '(prefers-reduced-motion: reduce)';

/** What the native shell of the phone app puts on the page's window. */
export interface PhoneBridge {
  isNativePlatform?(): boolean;
  /** "android", "ios" or "web". */
  getPlatform?(): string;
  vibrate?(durationMs: number): Promise<void>;
}

/** Under this scheme the phone app's shell serves the page. */
const PHONE_SHELL_SCHEME = 'vrl-app:';

export function matchesMediaQuery(query: string): boolean {
  return typeof matchMedia === 'function' && matchMedia(query).matches;
}

export function getPhoneBridge(): PhoneBridge | null {
  return (globalThis as { vrlPhoneBridge?: PhoneBridge }).vrlPhoneBridge ?? null;
}

export function isLikelyPhoneShellEnvironment(): boolean {
  if (typeof window === 'undefined') return false;
  return isRunningNatively() || window.location.protocol === PHONE_SHELL_SCHEME;
}

/** As the phone bridge names it; "phone" where it doesn't, and "web" outside the phone app. */
export function getNativePhoneShellPlatform(): string {
  if (!isLikelyPhoneShellEnvironment()) return 'web';
  try {
    return getPhoneBridge()?.getPlatform?.() ?? 'phone';
  } catch {
    return 'phone';
  }
}

function isRunningNatively(): boolean {
  try {
    return getPhoneBridge()?.isNativePlatform?.() === true;
  } catch {
    return false;
  }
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

function getPlatformOfShell(): string | undefined {
  try {
    return getPhoneBridge()?.getPlatform?.();
  } catch {
    return undefined;
  }
}
