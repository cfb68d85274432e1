// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { SYMBOL, startGame, symbol } from '../../played/played-view-fixture';

/** Presses and lets go, in the middle of the page. */
type Press = (target: Element, detail: number) => void;

const click: Press = (target, detail) => {
  const place = { clientX: innerWidth / 2 + 33, clientY: innerHeight / 2 };
  for (const type of ['mousedown', 'mouseup', 'click']) {
    target.dispatchEvent(new MouseEvent(type, { bubbles: true, cancelable: true, detail, ...place }));
  }
};

const tap: Press = (target) => {
  const touch = { identifier: 0, clientX: innerWidth / 2 + 33, clientY: innerHeight / 2 };
  for (const type of ['touchstart', 'touchend']) {
    const event = new Event(type, { bubbles: true, cancelable: true });
    const targetTouches = type === 'touchstart' ? [touch] : [];
    target.dispatchEvent(Object.assign(event, { changedTouches: [touch], targetTouches }));
  }
};

test.each([
  ['click', click],
  ['tap', tap],
] as const)(
  'the second half of a double %s on an answer means nothing to what comes next',
  async (_name, press) => {
    const { game, view, player } = await startGame({ initOptions: ['number_pad:0'] });
    game.heroArrivesAt(20, 10);
    game.showCell(21, 10, symbol(SYMBOL.floor));
    await view.passTime(3000);
    game.takeHeard();
    const canvas = document.querySelector('canvas') as HTMLCanvasElement;
    const button = document.body.appendChild(document.createElement('button'));
    let presses = 0;
    button.addEventListener('click', () => {
      presses += 1;
    });

    game.asks('Eat it?');
    press(button, 1);
    player.presses('y');
    press(canvas, 2);
    game.asks('Really?');
    press(button, 2);
    player.presses('y');
    game.asksDirection();
    press(canvas, 2);
    expect(game.takeHeard()).toEqual(['y', 'y']);
    expect(presses).toBe(press === click ? 1 : 0);

    player.presses('h');
    await view.passTime(1000);
    press(canvas, 1);
    expect(game.takeHeard(), 'the next press').toMatchObject(['h', { x: 21, y: 10 }]);
    button.remove();
  },
);

test('who answers quickly is heard, and reads each text', async () => {
  const { game, view, player } = await startGame({ initOptions: ['number_pad:0'] });
  const button = document.body.appendChild(document.createElement('button'));
  let presses = 0;
  button.addEventListener('click', () => {
    presses += 1;
  });
  game.asks('Eat it?');
  click(button, 1);
  player.presses('y');
  game.asks('Really?');
  await view.passTime(200);
  click(button, 2);
  expect(presses, 'too soon to have read the question').toBe(1);
  await view.passTime(250);
  click(button, 3);
  expect(presses, 'though the browser still counts the clicks').toBe(2);
  player.presses('y');

  await view.passTime(1000);
  const tellText = (line: string) =>
    game.tells({ type: 'info_menu', title: 'A book', lines: [line], blocking: true });
  tellText('One text');
  click(button, 1);
  player.presses('Escape');
  tellText('and another');
  click(button, 2);
  expect(presses, 'the next text is unread').toBe(3);
  button.remove();
});
