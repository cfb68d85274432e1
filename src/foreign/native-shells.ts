// A phone app or a desktop app may show the page, and puts these on its window.

interface PhoneBridge {
  isNativePlatform?(): boolean;
  /** "android", "ios" or "web". */
  getPlatform?(): string;
  vibrate?(durationMs: number): Promise<void>;
}

interface AndroidShell {
  /** The amplitude goes from 1 to 255. */
  vibrate?(durationMs: number, amplitude: number): void;
  /** A pad that the browser may not know, as JSON. */
  getGamepadStateJson?(): string;
  quitGame?(): void;
}

interface DesktopShell {
  signalAppRendered?(): void;
  quitGame?(): unknown;
}

interface ShellWindow {
  vrlPhoneBridge?: PhoneBridge;
  vrlAndroid?: AndroidShell;
  vrlElectron?: DesktopShell;
}

/** Under this scheme the phone app serves the page. */
const PHONE_SHELL_SCHEME = 'vrl-app:';

const AXIS_COUNT = 4;
const BUTTON_COUNT = 17;
const PRESSED_VALUE = 0.5;

const shellWindow: ShellWindow = globalThis as ShellWindow;

export function isLikelyPhoneShellEnvironment(): boolean {
  if (typeof window === 'undefined') return false;
  return isRunningNatively() || window.location.protocol === PHONE_SHELL_SCHEME;
}

function isRunningNatively(): boolean {
  try {
    return shellWindow.vrlPhoneBridge?.isNativePlatform?.() === true;
  } catch {
    return false;
  }
}

/** As the phone app names it. */
export function getPlatformOfShell(): string | undefined {
  try {
    return shellWindow.vrlPhoneBridge?.getPlatform?.();
  } catch {
    return undefined;
  }
}

/** Tells the desktop app that the page is drawn; it then shows its window. */
export function signalAppRendered(): void {
  shellWindow.vrlElectron?.signalAppRendered?.();
}

/** False where no app shows the page. */
export async function quitShell(): Promise<boolean> {
  const { vrlElectron, vrlAndroid } = shellWindow;
  if (vrlElectron?.quitGame) await vrlElectron.quitGame();
  else if (vrlAndroid?.quitGame) vrlAndroid.quitGame();
  else return false;
  return true;
}

/** `intensity` goes from 0 to 1. False where the browser has to do it. */
export function vibrateThroughShell(durationMs: number, intensity: number): boolean {
  if (!isLikelyPhoneShellEnvironment()) return false;
  const { vrlAndroid, vrlPhoneBridge } = shellWindow;
  if (vrlAndroid?.vibrate && getPlatformOfShell() === 'android') {
    try {
      vrlAndroid.vibrate(durationMs, Math.max(1, Math.round(255 * intensity)));
      return true;
    } catch (error) {
      console.warn('Unable to trigger Android haptic damage rumble.', error);
    }
  }
  if (!vrlPhoneBridge?.vibrate || getPlatformOfShell() === 'web') return false;
  vrlPhoneBridge.vibrate(durationMs).catch((error) => {
    console.warn('Unable to trigger native haptic damage rumble.', error);
  });
  return true;
}

/** The pad that the Android app tells of, with its inputs numbered as in the browser's standard layout. */
export function readShellGamepad() {
  try {
    const state = JSON.parse(shellWindow.vrlAndroid?.getGamepadStateJson?.() ?? 'null');
    if (state?.connected !== true) return null;
    const buttons = readNumbers(state.buttons, BUTTON_COUNT, 0);
    return {
      axes: readNumbers(state.axes, AXIS_COUNT, -1),
      buttons: buttons.map((value) => ({ value, pressed: value >= PRESSED_VALUE })),
    };
  } catch {
    return null;
  }
}

/** From `min` to 1; what is missing or no number is 0. */
function readNumbers(list: unknown, count: number, min: number): number[] {
  const entries: unknown[] = Array.isArray(list) ? list : [];
  return Array.from({ length: count }, (_, index) => {
    const value = Number(entries[index]);
    return Number.isFinite(value) ? Math.min(1, Math.max(min, value)) : 0;
  });
}
