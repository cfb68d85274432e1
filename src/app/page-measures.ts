// What the style sheet needs to know of the page and can't find out by itself.

const VISIBLE_HEIGHT = '--vrl-mobile-visible-height';
const VISIBLE_TOP_OFFSET = '--vrl-mobile-visible-top-offset';
const VISIBLE_BOTTOM_OFFSET = '--vrl-mobile-visible-bottom-offset';
/** Less than this, in pixels, is left above the keyboard of a phone that lies. */
const LITTLE_HEIGHT = 240;
const LITTLE_HEIGHT_CLASS = 'vrl-has-little-height';
const LOGO_BOTTOM = '--vrl-startup-logo-bottom';

/** After a rotation the browser takes some time to find its size, in milliseconds. */
const SETTLING_TIMES_MS = [120, 280];

/**
 * Keeps note of how much of the page can be seen: the keyboard of a phone and the bars of its browser lie over the
 * rest. Returns what ends that.
 */
export function trackVisiblePage(): () => void {
  const abortion = new AbortController();
  const { signal } = abortion;
  const { classList, style } = document.documentElement;
  const { visualViewport } = window;
  let timers: number[] = [];

  const measure = () => {
    const { innerHeight } = window;
    const top = visualViewport?.offsetTop ?? 0;
    const bottom = visualViewport ? innerHeight - visualViewport.height - top : 0;
    style.setProperty(VISIBLE_HEIGHT, toPixels(innerHeight));
    style.setProperty(VISIBLE_TOP_OFFSET, toPixels(top));
    style.setProperty(VISIBLE_BOTTOM_OFFSET, toPixels(bottom));
    classList.toggle(LITTLE_HEIGHT_CLASS, (visualViewport?.height ?? innerHeight) < LITTLE_HEIGHT);
  };
  const clearTimers = () => timers.forEach(clearTimeout);
  const measureRotation = () => {
    measure();
    clearTimers();
    // Everybody measures anew then, the map included.
    const resize = () => window.dispatchEvent(new Event('resize'));
    timers = SETTLING_TIMES_MS.map((delayMs) => window.setTimeout(resize, delayMs));
  };

  measure();
  window.addEventListener('resize', measure, { signal });
  visualViewport?.addEventListener('resize', measure, { signal });
  visualViewport?.addEventListener('scroll', measure, { signal });
  window.addEventListener('orientationchange', measureRotation, { signal });
  // Not every browser has it.
  const { orientation } = window.screen as Partial<Screen>;
  orientation?.addEventListener?.('change', measureRotation, { signal });
  return () => {
    abortion.abort();
    clearTimers();
    for (const name of [VISIBLE_HEIGHT, VISIBLE_TOP_OFFSET, VISIBLE_BOTTOM_OFFSET]) {
      style.removeProperty(name);
    }
    classList.remove(LITTLE_HEIGHT_CLASS);
  };
}

function toPixels(length: number): string {
  return `${Math.max(0, Math.round(length))}px`;
}

/** Keeps note of where the logo ends, so that the dialogs begin below it. Returns what ends that. */
export function trackLogoEdge(): () => void {
  const abortion = new AbortController();
  const { signal } = abortion;
  const { style } = document.documentElement;
  const logos = [...document.querySelectorAll('.nethack-ascii-logo')];

  const measure = () => {
    const bottom = Math.max(0, ...logos.map((logo) => logo.getBoundingClientRect().bottom));
    if (bottom > 0) style.setProperty(LOGO_BOTTOM, `${Math.ceil(bottom)}px`);
    else style.removeProperty(LOGO_BOTTOM);
  };

  const observer = new ResizeObserver(measure);
  for (const logo of logos) observer.observe(logo);
  measure();
  window.addEventListener('resize', measure, { signal });
  window.addEventListener('orientationchange', measure, { signal });
  return () => {
    abortion.abort();
    observer.disconnect();
    style.removeProperty(LOGO_BOTTOM);
  };
}
