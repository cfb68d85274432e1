import type { MapStep } from '../commands/movement-keys';

/** What a finger on the left half of the screen answers to a direction question in first person. */
export type FpsDirectionTouchAction = 'confirm' | 'cancel';

/** In pixels of the page. */
export const MIN_SWIPE_PX = 26;
export const MAX_TAP_MS = 280;
export const MAX_SWIPE_MS = 720;

/** Up or a tap: where the hero looks. Other ways: cancel. Slow moves do nothing. */
export function resolveFpsDirectionTouchSwipeAction(
  dx: number,
  dy: number,
  durationMs: number,
): FpsDirectionTouchAction | null {
  if (Math.hypot(dx, dy) < MIN_SWIPE_PX) return durationMs <= MAX_TAP_MS ? 'confirm' : null;
  if (durationMs > MAX_SWIPE_MS) return null;
  return dy < 0 && Math.abs(dx) <= Math.abs(dy) ? 'confirm' : 'cancel';
}

/** The step that a swipe stands for in first person, as the player sees it. Null for a short one. */
export function getSwipedStep(dx: number, dy: number): MapStep | null {
  const width = Math.abs(dx);
  const height = Math.abs(dy);
  if (Math.max(width, height) < MIN_SWIPE_PX) return null;
  return height >= width ? { dx: 0, dy: Math.sign(dy) } : { dx: Math.sign(dx), dy: 0 };
}
