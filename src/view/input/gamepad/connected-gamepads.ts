import { isAndroidDevice } from '../../../config/device';

// The pads of this device. Their inputs are numbered as in the browser's standard layout.

const AXIS_COUNT = 4;
const BUTTON_COUNT = 17;
const PRESSED_VALUE = 0.5;

/** What is read of a pad. */
export interface GamepadReading {
  readonly axes: readonly number[];
  readonly buttons: readonly Pick<GamepadButton, 'pressed' | 'value'>[];
}

/** What the Android shell puts on the page's window. */
interface AndroidHost {
  /** A pad that the browser may not know, as JSON. */
  getGamepadStateJson?(): string;
}

export function getConnectedGamepads(): GamepadReading[] {
  const gamepads = listBrowserGamepads();
  const androidGamepad = getAndroidNativeGamepad();
  if (androidGamepad) gamepads.unshift(androidGamepad);
  return gamepads;
}

/** The browser may list the shell's pad, too. */
export function countConnectedGamepads(): number {
  return listBrowserGamepads().length || getConnectedGamepads().length;
}

function listBrowserGamepads(): GamepadReading[] {
  try {
    return (navigator.getGamepads?.() ?? []).filter((gamepad) => gamepad?.connected) as GamepadReading[];
  } catch {
    // The site that embeds the page may forbid it to read pads.
    return [];
  }
}

function getAndroidNativeGamepad(): GamepadReading | null {
  const { vrlAndroid } = globalThis as { vrlAndroid?: AndroidHost };
  if (!vrlAndroid?.getGamepadStateJson || !isAndroidDevice()) return null;
  try {
    const state = JSON.parse(vrlAndroid.getGamepadStateJson());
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
