/** What a finger on the left half of the screen answers to a direction question in first person. */
export type FpsDirectionTouchAction = 'confirm' | 'self' | 'cancel';

const MAX_TAP_PX = 26;
const MAX_TAP_MS = 280;
const MAX_SWIPE_MS = 720;

/** Up or a tap: where the hero looks. Down: the hero's own cell. Sideways: cancel. Slow moves do nothing. */
export function resolveFpsDirectionTouchSwipeAction(
  dx: number,
  dy: number,
  durationMs: number,
): FpsDirectionTouchAction | null {
  if (Math.hypot(dx, dy) < MAX_TAP_PX) return durationMs <= MAX_TAP_MS ? 'confirm' : null;
  if (durationMs > MAX_SWIPE_MS) return null;
  if (Math.abs(dx) > Math.abs(dy)) return 'cancel';
  return dy < 0 ? 'confirm' : 'self';
}
