// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { GLYPH_FLAG_BITS } from '../../../glyphs/terminal-colors';
import type { RuntimeEvent } from '../../../runtime/protocol';
import { gameUiStore } from '../../interface/game-ui-store';
import { monster, type PlayedGame, SYMBOL, startGame, symbol } from '../../played/played-view-fixture';

/** Near the middle of the picture, as the camera first stands. */
const CELL_PX = 33;

type GameOptions = Parameters<typeof startGame>[0];

/** The hero stands in the middle of a floor, and of the picture. */
async function startOnFloor(options: GameOptions = {}) {
  // The direction letters expected below, such as "l", "k", "u" and "b", belong to number_pad:0. A
  // test that passes its own initOptions replaces this list.
  const played = await startGame({ initOptions: ['number_pad:0'], ...options });
  const { game, view } = played;
  game.heroArrivesAt(20, 10);
  // Seven by five cells are known, from (17, 8) to (23, 12). A click 3 cells to the east still
  // meets floor, while one 6 cells away, at (26, 10), meets a place that the hero doesn't know.
  for (let x = 17; x <= 23; x += 1) for (let y = 8; y <= 12; y += 1) showFloor(game, x, y);
  await view.passTime(1000);
  // What was sent during the start is thrown away, so that a test hears the answers to its own
  // clicks.
  game.takeHeard();
  return { ...played, mouse: new Mouse() };
}

/**
 * The hero's own cell is left out, or the floor would be drawn in place of the hero.
 */
function showFloor(game: PlayedGame, x: number, y: number): void {
  if (x !== 20 || y !== 10) game.showCell(x, y, symbol(SYMBOL.floor));
}

/** Goes by cells of the map, counted from the hero. */
class Mouse {
  /**
   * Looked up when the mouse is made, so the game must have started before.
   */
  private readonly canvas = document.querySelector('canvas') as HTMLCanvasElement;

  sends(type: string, x: number, y: number, more: MouseEventInit = {}): void {
    // Counted from the middle of the window, so a place fits its cell while the camera stands over
    // the hero: x = 3 is 99 pixels to the right. Once the camera has followed something else, the
    // same numbers mean other cells. Fractions point beside the middle of a cell.
    const place = { clientX: innerWidth / 2 + x * CELL_PX, clientY: innerHeight / 2 + y * CELL_PX };
    const init = { bubbles: true, cancelable: true, ...place, ...more };
    this.canvas.dispatchEvent(type === 'wheel' ? new WheelEvent(type, init) : new MouseEvent(type, init));
  }

  /**
   * Without more it is a single click of the primary button. A detail of 2 makes it the second
   * click of a double one, since the handler looks for a detail above 1.
   */
  clicks(x: number, y: number, more?: MouseEventInit): void {
    this.sends('mousedown', x, y, more);
    this.sends('mouseup', x, y, more);
  }

  /**
   * The whole way is made in a single move, which the camera gets as one step from where the
   * button went down.
   */
  drags(button: number, x: number, y: number): void {
    this.sends('mousedown', 0, 0, { button });
    this.sends('mousemove', x, y);
    this.sends('mouseup', x, y, { button });
  }
}

/**
 * What the game hears of a plain click, in cells of the map and not in pixels.
 */
const click = (x: number, y: number) => ({ type: 'send_mouse_input', x, y, button: 0 });

test('a click sends the hero to the cell, or towards a place where nothing is known', async () => {
  const { game, player, mouse } = await startOnFloor();
  mouse.clicks(3, -1);
  mouse.clicks(6, 0);
  // A click with Ctrl is dropped before any cell is looked for, so two answers are expected for
  // three clicks.
  mouse.clicks(3, 0, { ctrlKey: true });
  expect(game.takeHeard()).toEqual([click(23, 9), ['G', 'l']]);
  game.asks('Really?');
  mouse.clicks(3, 0);
  player.presses('Escape');
  expect(game.takeHeard()).toEqual(['Escape']);
});

test('only a single click on a trap leads the hero into it', async () => {
  const { game, mouse, view } = await startOnFloor();
  const trap = symbol(44);
  game.showCell(21, 10, trap);
  game.showCell(22, 11, trap);
  await view.passTime(1000);
  game.takeHeard();
  // Two of these four are heard. The double click on the trap at (22, 11) sends nothing, and
  // neither does the one towards the unknown east, where the way would begin on the trap beside
  // the hero.
  mouse.clicks(2, 1);
  mouse.clicks(2, 1, { detail: 2 });
  mouse.clicks(6, 0);
  mouse.clicks(1, 0);
  expect(game.takeHeard()).toEqual([click(22, 11), click(21, 10)]);

  // The same cell now shows a monster on a trap, and here the double click must pass.
  game.showCell(21, 10, { ...monster(4), glyphFlags: GLYPH_FLAG_BITS.trapped });
  await view.passTime(1000);
  mouse.clicks(1, 0, { detail: 2 });
  expect(game.takeHeard(), 'who fights may click fast').toEqual([click(21, 10)]);
});

test('beside the hero the dark of the terminal is searched', async () => {
  const { game, view, mouse } = await startOnFloor({ clientOptions: { tilesetMode: 'terminal' } });
  game.heroStepsTo(23, 10);
  await view.passTime(2000);
  game.takeHeard();
  // The map begins at the left edge here, in cells of 14 pixels.
  const atColumn = (x: number) => ((x + 0.5) * 14 - innerWidth / 2) / CELL_PX;
  // atColumn divides by CELL_PX what sends multiplies again, so column 24 is clicked at 24.5 * 14
  // = 343 pixels from the left edge. It is dark and next to the hero at 23, which means a search;
  // column 27 is further off, so the hero is sent east.
  mouse.clicks(atColumn(24), 0);
  mouse.clicks(atColumn(27), 0);
  expect(game.takeHeard()).toEqual(['s', ['G', 'l']]);
});

test.each([
  ['its picture', 'tiles', 10],
  // On the canvases of this page letters are clear all over.
  ['a clear part of it', 'ascii', 9],
] as const)('a monster is clicked on %s', async (_name, tilesetMode, y) => {
  const { game, view, mouse } = await startOnFloor({ clientOptions: { tilesetMode } });
  game.showCell(22, 10, monster(4));
  await view.passTime(1000);
  game.takeHeard();
  // This is 0.54 * 33, or about 18 pixels, above the middle of row 10 and so just past the edge to
  // row 9. The picture of the monster reaches up there and wins; where the letter is clear, the
  // ground beneath counts.
  mouse.clicks(2, -0.54);
  expect(game.takeHeard()).toEqual([click(22, y)]);
});

test('a click waits while the game is busy, and then means what it would have meant', async () => {
  const { game, mouse } = await startOnFloor();
  game.becomesSlow();
  game.takeHeard();
  mouse.clicks(1, 0);
  mouse.clicks(1, 0, { detail: 2 });
  mouse.clicks(0, -1);
  expect(game.takeHeard()).toMatchObject([click(21, 10)]);
  // The click to the north was kept while the game was busy. It is read again now that a direction
  // is asked for, so it becomes "k" and not a journey to (20, 9). The double click before it
  // leaves nothing.
  game.asksDirection();
  game.awaits('key');
  expect(game.takeHeard()).toEqual(['k']);
});

test('an impatient click while the hero travels is none at the end of his way', async () => {
  const { game, mouse, view } = await startOnFloor();
  game.becomesSlow();
  game.takeHeard();
  mouse.clicks(3, 0);
  // From here the hero is known to travel, so the second click at the same place is dropped and
  // not kept for later.
  game.tells({ type: 'travel_step_delay', delayMs: 60 });
  mouse.clicks(3, 0);
  game.awaits('command');
  mouse.clicks(2, 0);
  expect(game.takeHeard()).toMatchObject([click(23, 10), click(22, 10)]);
  game.awaits('command');
  mouse.clicks(1, 0);
  game.heroStepsTo(21, 10);
  game.awaits('command');
  await view.passTime(1000);
  game.takeHeard();
  // The camera has followed, so the middle of the window is now (21, 10), the goal of the click
  // before.
  mouse.clicks(0, 0, { detail: 2 });
  expect(game.takeHeard(), 'nor when he is there already').toEqual([]);
});

test('while the map glides after the hero, only the next click at the same place is meant for what comes there', async () => {
  const { game, mouse, player, view } = await startOnFloor();
  const openMenu = vi.spyOn(player.controls.tileContextMenu, 'openNormalTileContextMenuAtTarget');
  mouse.clicks(1, 0);
  game.heroStepsTo(21, 10);
  // Short enough that the map is still gliding, and the hero is drawn away from the middle.
  await view.passTime(120);
  mouse.clicks(1, 0, { button: 2 });
  expect(openMenu).toHaveBeenCalledWith({ x: 21, y: 10 });
  player.presses('Escape');
  // The first click went to (21, 10). Its repetition at the same pixels means (22, 10), which
  // comes there when the glide is over. The next click lies 0.4 cells, about 13 pixels, aside and
  // so means the cell that is seen there now.
  mouse.clicks(1, 0, { detail: 2 });
  mouse.clicks(0.6, 0);
  expect(game.takeHeard()).toEqual([click(21, 10), click(22, 10), click(21, 10)]);

  await view.passTime(2000);
  // The camera rests over (21, 10) again, so this click asks for (18, 10), which the three steps
  // then reach.
  mouse.clicks(-3, 0);
  for (const x of [20, 19, 18]) game.heroStepsTo(x, 10);
  await view.passTime(200);
  game.takeHeard();
  mouse.clicks(-3, 0);
  mouse.clicks(-3, 0, { detail: 2 });
  expect(game.takeHeard(), 'the journey has been made').toEqual([]);
});

test('a place that is asked for is found with the first click and picked with the next', async () => {
  const { game, view, mouse } = await startOnFloor();
  game.tells({ type: 'position_input_state', active: true, origin: 'direct' });
  mouse.clicks(3, -1);
  // The cursor goes from (20, 10) to (23, 9): one diagonal step covers the row and one column, two
  // steps east the rest.
  expect(game.takeHeard()).toEqual([['u', 'l', 'l']]);
  await view.passTime(1000);
  mouse.clicks(0, 0);
  expect(game.takeHeard(), 'the camera has followed').toEqual([click(23, 9)]);
  game.tells({ type: 'position_input_state', active: false, origin: null });
  mouse.clicks(0, 0, { detail: 2 });
  expect(game.takeHeard()).toEqual([]);

  await view.passTime(1000);
  // With this origin a single click picks the cell at once, without moving a cursor first.
  game.tells({ type: 'position_input_state', active: true, origin: 'travel' });
  mouse.clicks(2, 1);
  expect(game.takeHeard()).toEqual([click(22, 11)]);
});

test('a direction is answered where the button was pressed and released', async () => {
  const { game, mouse, view } = await startOnFloor();
  game.asksDirection();
  await view.passTime(100);
  const button = view.motionAt(21, 10);
  mouse.sends('mousemove', 1, 0);
  view.passFrames();
  expect(view.motionAt(21, 10)).not.toBe(button);
  mouse.clicks(1, -1);
  game.asksDirection();
  // Pressed on one arrow and released on another, the button answers with Escape and the question
  // is closed.
  mouse.sends('mousedown', 1, 0);
  mouse.sends('mouseup', -1, 0);
  expect(game.takeHeard()).toEqual(['u', 'Escape']);
  expect(view.interface.directionQuestion).toBe(null);

  game.showCell(18, 12, monster(4));
  game.showCell(17, 11, monster(4));
  await view.passTime(1000);
  game.takeHeard();
  // The monster at (18, 12) lies on a diagonal and gives "b". The one at (17, 11) is 3 across and
  // 1 down, in no line with the hero; (18, 10) is in line but holds bare floor.
  for (const [x, y] of [
    [-2, 2],
    [-3, 1],
    [-2, 0],
  ]) {
    game.asksDirection();
    mouse.clicks(x, y);
  }
  expect(game.takeHeard(), 'a creature in line').toEqual(['b', 'Escape', 'Escape']);
});

test('a click between the arrows means the cell beneath, though the hero knows nothing of it', async () => {
  const { game, view } = await startGame({ initOptions: ['number_pad:0'] });
  const mouse = new Mouse();
  game.heroArrivesAt(20, 10);
  await view.passTime(1000);
  game.takeHeard();
  // An offset of 0.6 is past the edge of the hero's cell at 0.5, so the first two mean diagonal
  // neighbours. Two cells away there is neither an arrow nor a known creature.
  for (const [x, y] of [
    [0.6, -0.6],
    [-0.6, 0.6],
    [2, 0],
  ]) {
    game.asksDirection();
    await view.passTime(100);
    mouse.clicks(x, y);
  }
  expect(game.takeHeard()).toEqual(['u', 'b', 'Escape']);
});

test('the wheel zooms, and dragging moves and turns the camera', async () => {
  const { game, view, player, mouse } = await startOnFloor();
  const before = view.camera;
  mouse.sends('wheel', 0, 0, { deltaY: 100 } as WheelEventInit);
  await view.passTime(500);
  expect(view.camera.height).toBeGreaterThan(before.height);
  // However often the wheel is turned, the camera comes no nearer than 5 from its target. Tilted
  // 0.2 from upright, that is a height of about 4.9.
  for (let turn = 0; turn < 60; turn += 1) mouse.sends('wheel', 0, 0, { deltaY: -1 } as WheelEventInit);
  await view.passTime(500);
  expect(view.camera.height).toBeCloseTo(5 * Math.sin(Math.PI / 2 - 0.2), 1);

  const { height } = view.camera;
  game.asks('Really?');
  mouse.sends('wheel', 0, 0, { deltaY: 1 } as WheelEventInit);
  player.presses('Escape');
  await view.passTime(500);
  expect(view.camera.height, 'a dialog scrolls instead').toBe(height);

  // The drag covers 66 by 33 pixels at 0.05 cells each, so the target goes from (20, 10) to (16.7,
  // 8.35), against the mouse.
  mouse.drags(2, 2, 1);
  await view.passTime(2000);
  expect(view.camera.target).toEqual({ x: 20 - 2 * CELL_PX * 0.05, y: 10 - CELL_PX * 0.05 });
  mouse.drags(1, 2, 0);
  await view.passTime(2000);
  const { x, y, target } = view.camera;
  expect(Math.abs(x - (target?.x ?? 0)), 'it turns on to an eighth').toBeCloseTo(y - (target?.y ?? 0), 1);
});

test('a drag ends with its button, whatever lies over the map, and when the page loses the keyboard', async () => {
  const { view, player, mouse } = await startOnFloor();
  const { target } = view.camera;
  mouse.sends('mousedown', 0, 0, { button: 2 });
  gameUiStore.setState({ loadingVisible: true });
  // The release arrives while the interface is covered and must still end the drag, or the next
  // move would pull the map along.
  mouse.sends('mouseup', 0, 0, { button: 2 });
  gameUiStore.setState({ loadingVisible: false });
  mouse.sends('mousemove', 3, 3);
  mouse.sends('mousedown', 0, 0, { button: 2 });
  player.does(new Event('blur'));
  mouse.sends('mousemove', 3, 3);
  await view.passTime(500);
  expect(view.camera.target).toEqual(target);
});

test.each([true, false])(
  'the camera turns on to an eighth when the window is left, if the player wants that: %s',
  async (isWanted) => {
    const { view, player, mouse } = await startOnFloor();
    mouse.sends('mousedown', 0, 0, { button: 1 });
    mouse.sends('mousemove', 1, 0);
    player.does(new Event('blur'));
    // The setting is changed after the blur has ended the drag, and still decides whether the
    // camera turns on.
    player.changes({ snapCameraYawToNearest45: isWanted });
    await view.passTime(2000);
    const eighths = player.controls.cameras.cameraYaw / (Math.PI / 4);
    expect(Math.abs(eighths - Math.round(eighths)) < 0.01).toBe(isWanted);
  },
);

test.each([
  ['marks the cell under it with isometric tiles', 'vulture:assets/vulture/win/vulture/gamedata', true],
  ['draws nothing without need', undefined, false],
])('moving the mouse %s', async (_name, tilesetPath, isMarked) => {
  const { game, view, player, mouse } = await startOnFloor({ clientOptions: { tilesetPath } });
  // Both counts are taken before the mouse moves, so the differences below come from the highlight
  // alone.
  const { frameCount } = view.remains;
  const things = view.thingsAt(20, 10).length;
  mouse.sends('mousemove', 0, 0);
  await view.passTime(100);
  expect(view.remains.frameCount > frameCount).toBe(isMarked);
  expect(view.thingsAt(20, 10).length - things).toBe(isMarked ? 1 : 0);
  // The hero's arrival takes the mark away without another move of the mouse.
  game.heroArrivesAt(20, 10);
  view.passFrames(2);
  expect(view.thingsAt(20, 10)).toHaveLength(things);
  player.leaves();
  expect(view.gpuMemory).toEqual([]);
});

test('the first click after the death of the hero only shows what comes then', async () => {
  const { game, view, mouse } = await startOnFloor();
  game.tells({ type: 'game_over_started' } as RuntimeEvent);
  game.tells({ type: 'game_over_complete', deathMessage: 'Killed by a newt.', tombstoneLines: [] });
  expect(view.interface.gameOver.promptReady).toBe(false);
  // Click on the canvas is used up by showing the prompt, so no journey to (21, 10) may be heard.
  mouse.clicks(1, 0);
  expect(view.interface.gameOver.promptReady).toBe(true);
  expect(game.takeHeard()).toEqual([]);
});
