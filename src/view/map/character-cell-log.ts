import { isAppLoggingEnabled, logAppLine } from '../app-logging';
import type { ViewCore } from '../view-core';
import { resolveDisplayModes } from './display-modes';

const THROTTLE_MS = 120;
const MAX_KEYS = 256;

/** By event and cell: when it was last logged, in milliseconds since 1970. */
const lastLogTimes = new Map<string, number>();

/** Seen from above, with characters for pictures. */
export function isCharacterMode(core: ViewCore): boolean {
  const { isFirstPerson, isTiles } = resolveDisplayModes(core);
  return !isFirstPerson && !isTiles;
}

/** For whoever wonders why the hero's cell shows another character or colour than the game's terminal does. */
export function logAsciiPlayerTileDebug(
  core: ViewCore,
  event: string,
  x: number,
  y: number,
  details: object = {},
): void {
  if (!isAppLoggingEnabled() || !isCharacterMode(core) || !isDue(`${event}:${x},${y}`)) return;
  logAppLine(`[ASCII_PLAYER_TILE_DEBUG] ${event}`, { nowMs: Date.now(), tileX: x, tileY: y, ...details });
}

/** Notes the time, unless the last time is too close. */
function isDue(key: string): boolean {
  const nowMs = Date.now();
  if (nowMs - (lastLogTimes.get(key) ?? Number.NEGATIVE_INFINITY) < THROTTLE_MS) return false;
  if (lastLogTimes.size >= MAX_KEYS) lastLogTimes.clear();
  lastLogTimes.set(key, nowMs);
  return true;
}
