// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { installSliderTouch } from './slider-touch';

test('a slider follows only a finger that moves sideways', () => {
  const uninstall = installSliderTouch();
  document.body.innerHTML = '<input type="range" value="50">';
  const slider = document.querySelector('input') as HTMLInputElement;
  const heard: string[] = [];
  document.body.addEventListener('input', () => heard.push(slider.value));
  /** As browsers do it, at every event of the finger. */
  const slideTo = (value: string) => {
    slider.value = value;
    slider.dispatchEvent(new Event('input', { bubbles: true }));
  };
  // A plain event with touches added is enough, as the handlers read nothing else of a touch.
  const send = (type: string, x = 0, y = 0) => {
    const event = new Event(type, { bubbles: true, cancelable: true });
    // False once a handler has called preventDefault; after touchend that means no click follows.
    return slider.dispatchEvent(Object.assign(event, { touches: [{ clientX: x, clientY: y }] }));
  };
  const draw = (...way: [x: number, y: number][]) => {
    send('touchstart');
    slideTo('80');
    for (const [x, y] of way) {
      send('touchmove', x, y);
      slideTo(String(80 + x));
    }
    const isClick = send('touchend');
    // Emptying the list lets each draw report only its own input events.
    return { value: slider.value, heard: heard.splice(0), isClick };
  };
  const untouched = { value: '50', heard: [], isClick: false };
  expect(draw(), 'a tap').toEqual(untouched);
  expect(draw([2, 30], [15, 40]), 'scrolling').toEqual(untouched);
  // The step to [2, 1] stays under 6 pixels, so 82 is put back to 50. [10, 2] settles on sideways
  // and 90 passes; the later [12, 40] can't change that any more.
  expect(draw([2, 1], [10, 2], [12, 40])).toEqual({ value: '92', heard: ['90', '92'], isClick: true });
  slideTo('7');
  expect(heard.splice(0), 'without a finger').toEqual(['7']);
  uninstall();
  expect(draw().value).toBe('80');
});
