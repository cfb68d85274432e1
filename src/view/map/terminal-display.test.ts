// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import type { ClientOptions } from '../../config/client-options';
import { getGlyphKindRange } from '../../glyphs/glyph-registry';
import { item, type SeenView, SYMBOL, startGame, symbol } from '../played/played-view-fixture';

/** A wall, a pile of things, the glow of a spell and the hero. */
async function showRoom(clientOptions: Partial<ClientOptions>) {
  // The start options reach the terminal through the core's character creation config. With this
  // one, the flagged item at column 11 is expected as black on its own red.
  const played = await startGame({ clientOptions, initOptions: ['hilite_pile'] });
  const { game, view } = played;
  game.heroArrivesAt(10, 5);
  game.showCell(9, 5, { ...symbol(SYMBOL.wall), char: '|', color: 7 });
  game.showCell(11, 5, { ...item(), char: ')', color: 1, glyphFlags: 64 });
  game.showCell(12, 5, { glyph: getGlyphKindRange('zap')?.start ?? -1, char: '*', color: 12 });
  await view.passTime(2000);
  return played;
}

/**
 * Columns of row 5, in order: wall, hero, pile, glow.
 */
const CELLS = [9, 10, 11, 12];

/**
 * Things are sorted, so two looks are equal whatever order the sprites come in. The glow's cell is
 * left out of the cells, but its things still count.
 */
function look(view: SeenView) {
  return {
    cells: CELLS.slice(0, 3).map((x) => view.cellAt(x, 5)),
    things: CELLS.map((x) => view.thingsAt(x, 5).sort()),
    camera: view.camera,
    light: view.light,
    picture: view.picture,
    background: document.body.style.backgroundColor,
  };
}

test('the terminal is flat, keeps to its own colours, and ends without a trace', async () => {
  // The contrast set here must not reach the terminal, whose tones are expected to be null.
  const { view, player } = await showRoom({ contrast: 0.1 });
  const before = look(view);
  player.changes({ tilesetMode: 'terminal' });
  await view.passTime(2000);
  const terminal = look(view);
  // A picture reads as its background, then what is painted over it. A white tint at full opacity
  // leaves those colours as they are.
  expect(CELLS.map((x) => view.cellAt(x, 5))).toEqual(
    ['#000000 + | #aaaaaa', '#000000 + @ #aaaaaa', '#aa0000 + ) #000000', '#000000 + * #5555ff'].map(
      (picture) => ({ picture, tint: '#ffffff', opacity: 1, isBlock: false }),
    ),
  );
  expect(terminal.things).toEqual([[], [], [], []]);
  expect(terminal.light.darkness).toBe(0);
  expect(terminal.picture.tones).toBeNull();
  expect(terminal.background).toBe('#000000');
  player.changes({ tilesetMode: 'tiles' });
  await view.passTime(2000);
  expect(look(view)).toEqual(before);
});

test("the terminal's cursor is on the hero, and goes with him", async () => {
  const { game, view } = await showRoom({ tilesetMode: 'terminal' });
  // Cells are centred on whole numbers, so 5.47 is 0.03 from the lower edge. Characters don't
  // reach that far, and a "+" there is the cursor.
  const findCursors = () => CELLS.filter((x) => view.cellAt(x, 5.47)?.picture.includes('+'));
  expect(findCursors()).toEqual([10]);
  game.heroStepsTo(11, 5);
  view.passFrames(20);
  // The whole list is compared, so column 10 must also have lost its cursor.
  expect(findCursors()).toEqual([11]);
});

test('another size of the window brings pictures of another size, and the old ones go', async () => {
  const { view } = await showRoom({ tilesetMode: 'terminal' });
  // Setting the sizes fires no event by itself, and the pictures are only redrawn in a frame.
  const resizeTo = (width: number) => {
    Object.assign(window, { innerWidth: width, innerHeight: width });
    window.dispatchEvent(new Event('resize'));
    view.passFrames();
  };
  // All letters of the stand-in have the same size, so this one doesn't reach the edge of a large picture.
  const seeNearEdge = () => view.cellAt(9.4, 5)?.picture;
  resizeTo(1200);
  expect(seeNearEdge()).toBe('#000000 + | #aaaaaa');
  resizeTo(4000);
  expect(seeNearEdge()).toBe('#000000');
  // A new cell width removes unused sheets before drawing, so three more sizes must not add to
  // this amount.
  const { gpuMemory } = view;
  for (const width of [3000, 3500, 4500]) resizeTo(width);
  expect(view.gpuMemory).toEqual(gpuMemory);
});
