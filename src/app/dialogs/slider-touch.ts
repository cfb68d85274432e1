import { isSlider } from '../../view/input/dialogs/slider-steps';

/** In pixels, before the finger's way counts. */
const LEAST_WAY = 6;

interface TouchedSlider {
  slider: HTMLInputElement;
  valueBefore: string;
  x: number;
  y: number;
  /** Null until the finger has moved. */
  isSideways: boolean | null;
}

/**
 * Lets sliders follow only a finger that moves sideways, until the returned function is called. The browser moves them as
 * soon as they are touched, also by a finger that scrolls the list around them.
 */
export function installSliderTouch(): () => void {
  let touched: TouchedSlider | null = null;

  const start = ({ target, touches: [{ clientX: x, clientY: y }] }: TouchEvent) => {
    touched = isSlider(target) ? { slider: target, valueBefore: target.value, x, y, isSideways: null } : null;
  };
  const move = ({ touches: [{ clientX, clientY }] }: TouchEvent) => {
    if (!touched || touched.isSideways !== null) return;
    const [dx, dy] = [clientX - touched.x, clientY - touched.y].map(Math.abs);
    if (Math.max(dx, dy) >= LEAST_WAY) touched.isSideways = dx > dy;
  };
  const holdValue = (event: Event) => {
    if (!touched || touched.isSideways || event.target !== touched.slider) return;
    touched.slider.value = touched.valueBefore;
    event.stopImmediatePropagation();
  };
  const end = (event: TouchEvent) => {
    // The click that follows a tap would move it, too.
    if (touched && !touched.isSideways && event.cancelable) event.preventDefault();
    touched = null;
  };

  const listening = new AbortController();
  const options = { capture: true, signal: listening.signal };
  window.addEventListener('touchstart', start, { ...options, passive: true });
  window.addEventListener('touchmove', move, { ...options, passive: true });
  window.addEventListener('input', holdValue, options);
  window.addEventListener('touchend', end, options);
  window.addEventListener('touchcancel', end, options);
  return () => listening.abort();
}
