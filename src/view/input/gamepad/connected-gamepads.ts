import { isAndroidDevice } from '../../../config/device';
import { readShellGamepad } from '../../../foreign/native-shells';

// The pads of this device. Their inputs are numbered as in the browser's standard layout.

/** What is read of a pad. */
export interface GamepadReading {
  readonly axes: readonly number[];
  readonly buttons: readonly Pick<GamepadButton, 'pressed' | 'value'>[];
}

export function getConnectedGamepads(): GamepadReading[] {
  const gamepads = listBrowserGamepads();
  const shellGamepad = isAndroidDevice() ? readShellGamepad() : null;
  return shellGamepad ? [shellGamepad, ...gamepads] : gamepads;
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
