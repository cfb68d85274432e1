import type { RuntimeVersion } from '../../../config/runtime-version';
import { getGameBridge } from './game-bridge';

// A window's id is the type that the game asked for, so all menus, the inventory included, share window 4.

export const DEFAULT_WINDOW_GLOBALS = { WIN_MESSAGE: 1, WIN_STATUS: 2, WIN_MAP: 3, WIN_INVEN: 4 } as const;
export type WindowGlobalName = keyof typeof DEFAULT_WINDOW_GLOBALS;

export function getRuntimeWindowTypeLabels(): Record<string, string> {
  return Object.fromEntries(Object.entries(DEFAULT_WINDOW_GLOBALS).map(([name, id]) => [String(id), name]));
}

export function getRuntimeWindowId(name: WindowGlobalName): number {
  const live = getGameBridge()?.globals?.[name];
  return Number.isInteger(live) ? (live as number) : DEFAULT_WINDOW_GLOBALS[name];
}

export function isMessageWindow(window: unknown): boolean {
  return Number(window) === getRuntimeWindowId('WIN_MESSAGE');
}

function isStatusWindow(window: unknown): boolean {
  return Number(window) === getRuntimeWindowId('WIN_STATUS');
}

export function isMapWindow(window: unknown): boolean {
  return Number(window) === getRuntimeWindowId('WIN_MAP');
}

/** Text of these windows is held for a dialog. */
export function shouldCaptureWindowTextForDialog(window: unknown): boolean {
  return window === 4 || window === 5 || window === 6;
}

export function getWindowTextDialogTitle(window: unknown): string {
  return window === 6 ? 'NetHack Information' : 'NetHack Message';
}

/** SLASH'EM also writes its status lines as text, which only repeats the status updates. */
export function shouldSuppressRedundantStatusWindowText(version: RuntimeVersion, window: unknown): boolean {
  return version === 'slashem' && isStatusWindow(window);
}
