import { isPressKey } from '../view/input/devices/key-names';

const MAX_TAP_DURATION_MS = 250;
/** In page pixels; a finger never stands quite still. */
const MAX_TAP_DISTANCE = 12;

/**
 * Calls `onPress` once: for a click, a short tap with one finger, Enter or Space, anywhere on the page but on
 * what `except` selects.
 */
export function listenForReopeningPress(onPress: () => void, except?: string): () => void {
  const abortion = new AbortController();
  const listening = { capture: true, signal: abortion.signal };
  const isExcepted = ({ target }: Event) =>
    except !== undefined && target instanceof Element && target.closest(except) !== null;
  const press = () => {
    abortion.abort();
    onPress();
  };

  window.addEventListener(
    'mousedown',
    (event) => event.button === 0 && !isExcepted(event) && press(),
    listening,
  );
  window.addEventListener(
    'keydown',
    (event) => {
      if (!isPressKey(event.key)) return;
      event.preventDefault();
      event.stopImmediatePropagation();
      press();
    },
    listening,
  );
  listenForTap(press, isExcepted, listening);
  return () => abortion.abort();
}

function listenForTap(
  onTap: () => void,
  isExcepted: (event: Event) => boolean,
  listening: AddEventListenerOptions,
): void {
  /** Null while no finger is down, or once the touch has become something else than a tap. */
  let start: { touch: Touch; time: number } | null = null;

  const isAtStart = (touch: Touch | undefined) =>
    start !== null &&
    touch !== undefined &&
    Math.hypot(touch.clientX - start.touch.clientX, touch.clientY - start.touch.clientY) <= MAX_TAP_DISTANCE;

  const handleStart = (event: TouchEvent) => {
    const { touches } = event;
    const [touch] = touches;
    start = touch && touches.length === 1 && !isExcepted(event) ? { touch, time: Date.now() } : null;
  };
  const handleMove = ({ touches }: TouchEvent) => {
    if (touches.length !== 1 || !isAtStart(touches[0])) start = null;
  };
  const handleEnd = (event: TouchEvent) => {
    const { touches, changedTouches } = event;
    const isQuick = start !== null && Date.now() - start.time <= MAX_TAP_DURATION_MS;
    const isTap = isQuick && touches.length === 0 && isAtStart(changedTouches[0]);
    start = null;
    if (!isTap) return;
    // The click that follows a tap would press a button of what the tap brings up.
    event.preventDefault();
    onTap();
  };
  const handleCancel = () => {
    start = null;
  };

  window.addEventListener('touchstart', handleStart, listening);
  window.addEventListener('touchmove', handleMove, listening);
  window.addEventListener('touchend', handleEnd, listening);
  window.addEventListener('touchcancel', handleCancel, listening);
}
