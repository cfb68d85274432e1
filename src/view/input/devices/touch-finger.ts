import { getInputOwner, type InputOwner } from '../input-owner';
import type { InputState } from '../input-state';
import { MIN_SWIPE_PX } from './direction-swipes';

/** Two taps within this time at one place are a double tap. */
const DOUBLE_TAP_MS = 300;

/** A finger on the map, from where it came down. Places are in pixels of the page, times those of the touches. */
export interface Finger {
  readonly touchId: number;
  readonly startX: number;
  readonly startY: number;
  readonly startedAtMs: number;
  /** Who had the input then. The finger does nothing for another. */
  readonly owner: InputOwner;
  x: number;
  y: number;
  /** When it was there. */
  atMs: number;
}

export function startFinger(touch: Touch, { timeStamp }: Event, owner: InputOwner): Finger {
  const { identifier: touchId, clientX: x, clientY: y } = touch;
  return { touchId, startX: x, startY: y, startedAtMs: timeStamp, owner, x, y, atMs: timeStamp };
}

export function findTouchById(touches: TouchList, touchId: number): Touch | null {
  return Array.from(touches).find(({ identifier }) => identifier === touchId) ?? null;
}

/** Moves the finger and returns by how much. */
export function moveFinger(finger: Finger, { clientX, clientY }: Touch, { timeStamp }: Event) {
  const way = { dx: clientX - finger.x, dy: clientY - finger.y };
  finger.atMs = timeStamp;
  finger.x = clientX;
  finger.y = clientY;
  return way;
}

/** How far it is from where it came down, and how long it took. */
export function measureFinger({ startX, startY, startedAtMs, x, y, atMs }: Finger) {
  const dx = x - startX;
  const dy = y - startY;
  return { dx, dy, distance: Math.hypot(dx, dy), durationMs: atMs - startedAtMs };
}

export function isDoubleTap(first: Finger | null, second: Finger): boolean {
  return (
    first !== null &&
    second.startedAtMs - first.startedAtMs <= DOUBLE_TAP_MS &&
    Math.hypot(second.x - first.x, second.y - first.y) < MIN_SWIPE_PX
  );
}

/** Who gets what fingers do on the map. A menu at a cell leaves them to the game, whose input closes it. */
export function getTouchOwner(state: Readonly<InputState>): InputOwner {
  const owner = getInputOwner(state);
  return owner === 'tile-menu' ? 'game' : owner;
}
