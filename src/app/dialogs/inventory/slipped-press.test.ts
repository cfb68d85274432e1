// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { correctSlippedPresses } from './slipped-press';

// The limit is 200 ms after the press: 150 still counts as a slipped tap, 250 as a click of its
// own.
test.each([
  ['another line', 'b', 150, 'a'],
  ['the header between', 'header', 150, 'a'],
  ['its own line', 'a', 150, 'click a'],
  ['another line, after a while', 'b', 250, 'click b'],
])('a tap that ends on %s opens the line that was meant', (_where, releasedOn, afterMs, opened) => {
  document.body.innerHTML =
    '<div id="list"><div id="a" class="vrl-inventory-item"><i>a</i></div><div id="header"></div><div id="b" class="vrl-inventory-item"></div></div>';
  const opens: string[] = [];
  const list = document.getElementById('list') as HTMLElement;
  document.body.addEventListener('click', ({ target }) => opens.push(`click ${(target as Element).id}`), {
    once: true,
  });
  // Only the press has x 7, so "elsewhere" would mean that the place of the click was passed on.
  const stop = correctSlippedPresses(list, (row, x) => opens.push(x === 7 ? row.id : 'elsewhere'));
  const send = (event: MouseEvent, target: Element | null, timeStamp: number) => {
    // An event's own timeStamp is read-only and set at creation, so a property on the object hides
    // it.
    Object.defineProperty(event, 'timeStamp', { value: timeStamp });
    target?.dispatchEvent(event);
  };
  send(new PointerEvent('pointerdown', { bubbles: true, clientX: 7 }), document.querySelector('#a i'), 1000);
  send(new MouseEvent('click', { bubbles: true }), document.getElementById(releasedOn), 1000 + afterMs);
  // Exactly one entry: a corrected click must not reach the body as well.
  expect(opens).toEqual([opened]);
  stop();
});
