// @vitest-environment happy-dom
import { describe, expect, it } from 'vitest';
import { type PlayedGame, type SeenView, startGame, symbol } from '../played/played-view-fixture';

/**
 * In the maps below "#" is solid wall, while "-" and "|" are doors.
 */
const SYMBOLS: Record<string, number> = { '#': 1, '.': 19, '|': 15, '-': 16, o: 13 };

/** The cell in the middle is at (11, 11). */
const MIDDLE = 11;

function showMap(game: PlayedGame, rows: readonly string[], isReversed = false): void {
  const cells = rows.flatMap((row, y) => [...row].map((character, x) => ({ x, y, character })));
  // Three rows start at 10 and five at 9. The same offset serves both axes, so a map has to be
  // square with an odd number of rows.
  const offset = MIDDLE - (rows.length - 1) / 2;
  for (const { x, y, character } of isReversed ? cells.reverse() : cells) {
    // A blank is never shown to the view, so the cell stays unseen, which is not the same as open
    // ground.
    if (character !== ' ') game.showCell(x + offset, y + offset, symbol(SYMBOLS[character]));
  }
}

/** A square of looks from above on the middle cell: "#" is a block, "." the ground. */
function seeMiddle(view: SeenView): string[] {
  // Distances from the centre of a cell that is one wide: close to one edge, near the middle and
  // close to the other. The outer looks of the outer rows fall on the corners.
  const places = [-0.45, -0.02, 0.41];
  return places.map((dy) =>
    places.map((dx) => (view.cellAt(MIDDLE + dx, MIDDLE + dy)?.isBlock ? '#' : '.')).join(''),
  );
}

const WHOLE = ['###', '###', '###'];

// Either order must end in the same picture, so blocks drawn early have to follow neighbours that
// are shown later.
describe.each([false, true])('in first person, with the cells shown in reverse: %s', (isReversed) => {
  it.each<[string, string[], string[]]>([
    ['a pillar has no corners', ['...', '.#.', '...'], ['.#.', '###', '.#.']],
    ['a wall along a corridor has all', ['###', '###', '...'], WHOLE],
    ['what was never seen cuts nothing', [' . ', ' # ', ' . '], WHOLE],
    ['a wall is cut where a way leads around it', ['###', '##.', '#..'], ['###', '###', '##.']],
    ['and where a door stands in the way', ['###', '##-', '...'], ['###', '###', '##.']],
    [
      'a door stands back from cut walls',
      ['     ', ' ### ', ' #-# ', ' ... ', '     '],
      ['###', '###', '...'],
    ],
    ['on both sides', ['     ', ' .#. ', ' .|. ', ' .#. ', '     '], ['.#.', '.#.', '.#.']],
    ['a door between whole walls fills its cell', ['   ', '#-#', '   '], WHOLE],
  ])('%s', async (_name, rows, seen) => {
    const { game, view } = await startGame({ clientOptions: { fpsMode: true, tilesetMode: 'ascii' } });
    showMap(game, rows, isReversed);
    // Leaves time for the queued cells and then for the blocks beside them, which are drawn again
    // over several frames if there are many.
    await view.passTime(1000);
    expect(seeMiddle(view)).toEqual(seen);
  });
});

it('a secret door that is found stands back from the walls beside it at once', async () => {
  const { game, view } = await startGame({ clientOptions: { fpsMode: true, tilesetMode: 'ascii' } });
  showMap(game, [' ### ', ' ### ', ' ### ', ' ... ', '     ']);
  await view.passTime(1000);
  expect(seeMiddle(view)).toEqual(WHOLE);
  // The walls on either side now have a cut corner next to the door, so it moves back and the
  // southern looks meet the ground.
  game.showCell(MIDDLE, MIDDLE, symbol(SYMBOLS['-']));
  await view.passTime(1000);
  expect(seeMiddle(view)).toEqual(['###', '###', '...']);
});

it('follows changes of the map and of the view', async () => {
  const { game, view, player } = await startGame({ clientOptions: { tilesetMode: 'ascii' } });
  showMap(game, ['...', '.#.', '...']);
  await view.passTime(1000);
  expect(seeMiddle(view)).toEqual(WHOLE);
  // No cell changes here: the switch of view alone must cut all four corners of the pillar.
  player.changes({ fpsMode: true });
  await view.passTime(1000);
  expect(seeMiddle(view)).toEqual(['.#.', '###', '.#.']);
  // A wall to the north closes the two upper corners, while the lower ones stay open and cut.
  game.showCell(MIDDLE, MIDDLE - 1, symbol(1));
  await view.passTime(1000);
  expect(seeMiddle(view)).toEqual(['###', '###', '.#.']);
  player.changes({ fpsMode: false });
  await view.passTime(1000);
  expect(seeMiddle(view)).toEqual(WHOLE);
});
