// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { describeCanvas } from '../played/canvas-fixture';
import { item, openView, SYMBOL, startGame, symbol } from '../played/played-view-fixture';

const WIDTH = 79;
const HEIGHT = 21;

function findElement(name: string): HTMLElement {
  const found = document.querySelector<HTMLElement>(`.vrl-minimap${name}`);
  if (!found) throw new Error(`The minimap has no ${name}`);
  return found;
}

/** The colour of a cell. */
function seeCell(x: number, y: number): string | undefined {
  const canvas = findElement('-canvas') as HTMLCanvasElement;
  // Both places are fractions of the canvas, half a cell in: cell (9, 5) is read at 9.5 / 79
  // across and 5.5 / 21 down.
  return describeCanvas(canvas, (x + 0.5) / WIDTH, (y + 0.5) / HEIGHT)
    .split(' + ')
    .at(-1);
}

/** Each cell is 10 pixels wide and high. */
function press(type: string, x: number, y: number, more: PointerEventInit = {}): void {
  // The test's DOM lays nothing out, so the canvas gets a box by hand; findPointedCell divides by
  // its width and height.
  const box = { left: 100, top: 50, width: 10 * WIDTH, height: 10 * HEIGHT } as DOMRect;
  findElement('-canvas').getBoundingClientRect = () => box;
  const place = { clientX: 100 + 10 * x, clientY: 50 + 10 * y };
  // The listeners sit on the container. The pointer's id stays the same from call to call, since a
  // move counts only with the id that began the drag.
  findElement('').dispatchEvent(new PointerEvent(type, { pointerId: 1, ...place, ...more }));
}

const isShown = () => findElement('').style.display !== 'none';

test('each kind of ground has a colour of its own', async () => {
  const { game, view } = await startGame();
  const [pool, ice, lava, air, cloud, altar] = [32, 33, 34, 39, 40, 27];
  const grounds = [SYMBOL.floor, SYMBOL.wall, pool, ice, lava, air, cloud, altar];
  for (const [x, ground] of grounds.entries()) {
    // As the game sends it: only the character, which water and lava share.
    const char = ground === pool || ground === lava ? '}' : null;
    game.showCell(10 + x, 5, { ...symbol(ground), char });
  }
  await view.passTime(500);
  const colors = grounds.map((_, x) => seeCell(10 + x, 5));
  // A set drops duplicates, so the sizes agree only if no two grounds share a colour.
  expect(new Set(colors).size).toBe(grounds.length);
});

test('while a game runs, the minimap shows the level in the colours of the player’s choice', async () => {
  const { game, view, player } = await openView();
  expect(isShown()).toBe(false);
  await game.begins();
  expect(isShown()).toBe(true);
  // Read before the wall is shown there, to compare with once the hero has arrived elsewhere.
  const background = seeCell(9, 5);
  game.heroArrivesAt(10, 5);
  game.showCell(9, 5, symbol(SYMBOL.wall));
  game.showCell(11, 5, symbol(SYMBOL.floor));
  game.showCell(12, 5, item());
  await view.passTime(500);
  const colors = () => [9, 11, 12].map((x) => seeCell(x, 5));
  const ownColors = ['#687384', '#3f4b5d', '#b59037'];
  expect(colors()).toEqual(ownColors);

  player.changes({ minimapColorMode: 'terminal' });
  // The wall keeps its whole colour, the floor 0.12 of it: 0.12 × 170 is about 20, or 14 in hex.
  expect(colors().slice(0, 2)).toEqual(['#aaaaaa', '#141414']);
  // Any mode but 'terminal' takes the client's own colours, so an unknown name does too.
  player.changes({ minimapColorMode: 'vorlith', minimap: false });
  expect(isShown()).toBe(false);
  // With the option off, showCell paints nothing, so this item can appear below only if the cells
  // are painted again when the minimap returns.
  game.showCell(11, 5, item());
  await view.passTime(500);
  player.changes({ minimap: true });
  expect(isShown()).toBe(true);
  expect(colors()).toEqual(['#687384', '#b59037', '#b59037']);

  game.heroArrivesAt(60, 15);
  await view.passTime(500);
  expect(colors()).toEqual([background, background, background]);
  game.tells({ type: 'runtime_terminated', reason: 'Saved.', exitCode: 0 });
  expect(isShown()).toBe(false);
});

test('the marker keeps to the hero, and the first person has an arrow instead', async () => {
  const { game, view, player } = await startGame();
  game.heroArrivesAt(10, 5);
  view.passFrames(2);
  game.heroStepsTo(39, 10);
  view.passFrames(2);
  const { left, top } = findElement('-hero').style;
  // The marker stands at the middle of its cell: 39.5 / 79 and 10.5 / 21 are both one half.
  expect([left, top]).toEqual(['50%', '50%']);
  player.changes({ fpsMode: true });
  view.passFrames(2);
  player.controls.minimap.toggleControllerLargeMinimap();
  expect(findElement('').className).toContain('vrl-minimap-fps');
  expect(findElement('').className).toContain('vrl-minimap-controller-expanded');
});

test('the hero leaves no trail on the minimap in first person', async () => {
  const { game, view } = await startGame({ clientOptions: { fpsMode: true } });
  game.heroArrivesAt(10, 5);
  // A monsterId of 0 would make showCell paint the floor as the hero.
  const floor = { ...symbol(SYMBOL.floor), monsterId: null };
  for (const x of [11, 12, 13]) game.showCell(x, 5, floor);
  await view.passTime(500);
  for (const x of [11, 12, 13]) {
    game.heroStepsTo(x, 5);
    view.passFrames();
  }
  await view.passTime(500);
  expect([11, 12, 13].map((x) => seeCell(x, 5))).toEqual(['#3f4b5d', '#3f4b5d', '#ffffff']);
});

test('pressing and dragging on the minimap moves the camera until the hero’s next step', async () => {
  const { game, view, player } = await startGame();
  game.heroArrivesAt(10, 5);
  const lookedAt = async () => {
    await view.passTime(2000);
    // Without a target this gives (0, 0), which no expectation below would accept.
    const { x, y } = view.camera.target ?? { x: 0, y: 0 };
    return [Math.round(x), Math.round(y)];
  };
  expect(await lookedAt()).toEqual([10, 5]);
  // No drag has begun, so the move is ignored, and the press after it has the wrong button to
  // begin one.
  press('pointermove', 30.5, 8.5);
  press('pointerdown', 30.5, 8.5, { button: 2 });
  expect(await lookedAt()).toEqual([10, 5]);
  press('pointerdown', 30.5, 8.5);
  expect(await lookedAt()).toEqual([30, 8]);
  press('pointermove', 79, 21);
  // The far edge still counts as on the map: findPointedCell gives 78.5 and 20.5, and the camera
  // must end at the last cell.
  expect(await lookedAt()).toEqual([78, 20]);
  press('pointerup', 79, 21);
  press('pointermove', 30.5, 8.5);
  expect(await lookedAt()).toEqual([78, 20]);
  game.heroStepsTo(11, 5);
  expect(await lookedAt()).toEqual([11, 5]);

  game.asks('Really?');
  // While the question is open, the input belongs neither to the game nor to choosing a position,
  // so the press is refused.
  press('pointerdown', 30.5, 8.5);
  expect(await lookedAt()).toEqual([11, 5]);
  player.controls.chooseQuestionChoice('y');
  player.changes({ fpsMode: true });
  press('pointerdown', 30.5, 8.5);
  // Back to the overhead camera, to see that the press in first person left it with the hero.
  player.changes({ fpsMode: false });
  expect(await lookedAt()).toEqual([11, 5]);
});

test('beside a terminal there is a minimap while a part of the level is out of sight, whatever the settings', async () => {
  const { view, player, game } = await startGame({
    clientOptions: { minimap: false, tilesetMode: 'terminal' },
  });
  game.heroArrivesAt(10, 5);
  game.showCell(11, 5, item());
  const root = document.documentElement.classList;
  root.add('vrl-terminal-desktop-gutter');
  const resizeTo = (width: number) => {
    // The frames matter: followTerminal reads needsPan and the class of the page only when a frame
    // is drawn.
    Object.assign(window, { innerWidth: width, innerHeight: width });
    window.dispatchEvent(new Event('resize'));
    view.passFrames(2);
    return [isShown(), root.contains('vrl-terminal-gutter-minimap-visible')];
  };
  expect(resizeTo(2000)).toEqual([false, false]);
  expect(resizeTo(600)).toEqual([true, true]);
  expect(seeCell(11, 5)).toBe('#b59037');
  // Without the terminal the column no longer decides, and the player's own setting, which is off,
  // holds again.
  player.changes({ tilesetMode: 'tiles' });
  view.passFrames(2);
  expect(isShown()).toBe(false);
  // The root element outlives the test, and so would the class.
  root.remove('vrl-terminal-desktop-gutter');
});
