// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest';
import { trackLogoEdge, trackVisiblePage } from './page-measures';

/**
 * The measures are written to the root element, which the tests share, so each test has to see
 * them removed again.
 */
const { classList, style } = document.documentElement;

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  document.body.replaceChildren();
});

test('the page knows how much of it can be seen, and measures again until a rotation has settled', () => {
  vi.useFakeTimers();
  // A bare event target with the two fields that are read stands for the browser's viewport.
  const viewport = Object.assign(new EventTarget(), { height: 844, offsetTop: 0 });
  vi.stubGlobal('visualViewport', viewport);
  vi.stubGlobal('innerHeight', 844);
  const onResize = vi.fn();
  window.addEventListener('resize', onResize);
  const read = () =>
    ['height', 'top-offset', 'bottom-offset'].map((name) =>
      style.getPropertyValue(`--vrl-mobile-visible-${name}`),
    );

  const stop = trackVisiblePage();
  expect(read()).toEqual(['844px', '0px', '0px']);
  // The keyboard comes up, and the browser moves the page under it.
  Object.assign(viewport, { height: 507.6, offsetTop: 20 });
  viewport.dispatchEvent(new Event('resize'));
  // The bottom is what remains of the page: 844 - 507.6 - 20 = 316.4, rounded to 316.
  expect(read()).toEqual(['844px', '20px', '316px']);

  // The event comes while the old size still holds. Only the resize sent after 120 ms finds 390.
  window.dispatchEvent(new Event('orientationchange'));
  vi.stubGlobal('innerHeight', 390);
  Object.assign(viewport, { height: 390, offsetTop: 0 });
  vi.advanceTimersByTime(120);
  expect(read()).toEqual(['390px', '0px', '0px']);
  // Of a page that lies, the keyboard leaves hardly more than the field.
  for (const [height, isLittle] of [
    [180, true],
    [390, false],
    [180, true],
  ] as const) {
    // 180 is below the limit of 240 pixels and 390 above it, so the class comes, goes and comes
    // again.
    viewport.height = height;
    viewport.dispatchEvent(new Event('resize'));
    expect(classList.contains('vrl-has-little-height')).toBe(isLittle);
  }
  vi.advanceTimersByTime(1000);
  // One resize after 120 ms and one after 280. Those of the viewport don't reach the window's
  // listener.
  expect(onResize).toHaveBeenCalledTimes(2);

  window.dispatchEvent(new Event('orientationchange'));
  // Stops while both timers are pending. The count stays at two because they are cleared as well.
  stop();
  vi.advanceTimersByTime(1000);
  expect(onResize).toHaveBeenCalledTimes(2);
  expect(read()).toEqual(['', '', '']);
  expect(classList.contains('vrl-has-little-height')).toBe(false);
  window.removeEventListener('resize', onResize);
});

test('the dialogs learn where the logo ends', () => {
  document.body.innerHTML = '<pre class="nethack-ascii-logo"></pre><pre class="nethack-ascii-logo"></pre>';
  const [, lower] = document.querySelectorAll('pre');
  const stop = trackLogoEdge();
  // Without a layout both logos end at 0, which counts as no logo.
  expect(style.getPropertyValue('--vrl-startup-logo-bottom')).toBe('');
  // 100 + 80.2 is rounded up to 181, so nothing begins on the logo's last pixels. The lower of the
  // two logos decides.
  lower.getBoundingClientRect = () => new DOMRect(0, 100, 300, 80.2);
  window.dispatchEvent(new Event('resize'));
  expect(style.getPropertyValue('--vrl-startup-logo-bottom')).toBe('181px');
  stop();
  expect(style.getPropertyValue('--vrl-startup-logo-bottom')).toBe('');
});
