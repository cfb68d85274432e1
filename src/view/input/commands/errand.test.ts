// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { GLYPH_FLAG_BITS } from '../../../glyphs/terminal-colors';
import type { RuntimeEventOf } from '../../../runtime/protocol';
import { item, monster, SYMBOL, startGame, symbol } from '../../played/played-view-fixture';

type StatusUpdateEvent = RuntimeEventOf<'status_update'>;

const DOOR = { x: 26, y: 10 };
const STAIRS = { x: 24, y: 12 };
const goTo = (cell: typeof DOOR) => ({ type: 'send_mouse_input', ...cell, button: 0 });

/** The hero stands on a floor, out of reach of a door and of stairs. The game takes its time. */
async function startFarAway() {
  const played = await startGame({ initOptions: ['number_pad:0'] });
  const { game, player } = played;
  game.heroArrivesAt(20, 10);
  // A place to stand is accepted only where a cell has been drawn, so this row gives the hero
  // ground beside the door, whose own cell is x 26.
  for (let x = 17; x <= 26; x += 1) game.showCell(x, 10, symbol(SYMBOL.floor));
  game.showCell(STAIRS.x, STAIRS.y, symbol(SYMBOL.stairsUp));
  game.heroStepsTo(20, 10);
  game.becomesSlow();
  // Drops what the game heard during the setup, so that the expectations below see only the inputs
  // of the errand.
  game.takeHeard();
  return {
    ...played,
    open: () => player.controls.runQuickAction('open', { tile: DOOR, reach: 1 }),
    descend: () => player.controls.runQuickAction('descend', { tile: STAIRS, reach: 0 }),
  };
}

type Played = Awaited<ReturnType<typeof startFarAway>>;

test('the hero goes to the cell from whose menu a command was chosen, or beside it, and then does it', async () => {
  const { game, player, open, descend } = await startFarAway();
  open();
  // With a reach of 1 he stops beside the door: the way by x 25 measures 5 + 1 = 6.
  expect(game.takeHeard()).toMatchObject([goTo({ x: 25, y: 10 })]);
  // An input that is sent drops the pending errand, so a key pressed on the way has to wait until
  // the command and its direction are through.
  player.presses('s');
  game.heroStepsTo(25, 10);
  game.awaits('command');
  expect(game.takeHeard()).toEqual(['o']);
  game.asksDirection();
  // The door at x 26 lies to the right of x 25, so the direction follows from the chosen cell and
  // the player isn't asked.
  expect(game.takeHeard()).toEqual(['l']);
  game.awaits('command');
  expect(game.takeHeard(), 'what was typed on the way').toEqual(['s']);
  game.awaits('command');
  open();
  // From x 25 the door is within the reach of 1, so the command runs at once, without a click on
  // the map first.
  expect(game.takeHeard(), 'he is there').toEqual(['o']);
  game.awaits('command');

  descend();
  game.heroStepsTo(STAIRS.x, STAIRS.y);
  game.tells({ type: 'info_menu', title: '', lines: ['Things that are here:'], blocking: true });
  // Waiting for a key counts as arrival only while a blocking list is open. The space has to close
  // it before the command can be sent.
  game.awaits('key');
  expect(game.takeHeard(), 'the list of what lies there is closed').toMatchObject([goTo(STAIRS), ' ']);
  game.awaits('command');
  expect(game.takeHeard()).toEqual(['>']);
});

// Each row breaks another condition for going on. At x 23 the door is 3 cells off with a reach of
// 1; 3 hit points are fewer than at the start; the monster on the cell is not the one noted, which
// was none; another level drops the errand although the coordinates fit; and a question awaits a
// key with no list open.
test.each<[string, (played: Played) => void]>([
  ['he is stopped on the way', ({ game }) => game.heroStepsTo(23, 10)],
  [
    'he is hurt',
    ({ game }) => {
      game.heroStepsTo(25, 10);
      game.tells({ type: 'status_update', fieldName: 'BL_HP', value: 3 } as StatusUpdateEvent);
    },
  ],
  [
    'somebody stands there now',
    ({ game }) => {
      game.heroStepsTo(25, 10);
      game.showCell(DOOR.x, DOOR.y, { ...monster(4), monsterId: 7 });
    },
  ],
  ['he falls to the next level', ({ game }) => game.heroArrivesAt(25, 10)],
  [
    'the game asks',
    ({ game }) => {
      game.heroStepsTo(25, 10);
      game.asks('Really attack?');
    },
  ],
])('nothing else happens when %s', async (_name, happen) => {
  const played = await startFarAway();
  const { game, open } = played;
  open();
  game.takeHeard();
  happen(played);
  // Read before the game waits, because a question needs a key and its own answer before the next
  // command. That "n" is then the one input heard.
  const isAsked = played.view.interface.question !== null;
  game.awaits(isAsked ? 'key' : 'command');
  if (isAsked) played.player.presses('n');
  game.awaits('command');
  expect(game.takeHeard()).toEqual(isAsked ? ['n'] : []);
});

// The gas has floor as its underlay, and the trap beneath a thing shows only in the flags of the
// glyph.
test.each([
  ['water', symbol(32)],
  ['lava', symbol(34)],
  ['gas', { ...symbol(77), floorUnderlayGlyph: symbol(SYMBOL.floor).glyph }],
  ['a trap', symbol(44)],
  ['a trap beneath a thing', { ...item(20), glyphFlags: GLYPH_FLAG_BITS.trapped }],
])('nobody is led onto %s, near or far, nor does he do it where he stands', async (_name, ground) => {
  const { game, player, view } = await startFarAway();
  // The hero stands at x 20, so even x 21 is out of a reach of 0. Running the command from there
  // would pick up what lies under him instead.
  for (const x of [21, 24]) {
    game.showCell(x, 10, ground);
    view.passFrames(2);
    player.controls.runQuickAction('pickup', { tile: { x, y: 10 }, reach: 0 });
    expect(game.takeHeard()).toEqual([]);
    expect(view.interface.gameMessages[0]).toBe('There is no safe way there.');
  }
  player.controls.runQuickAction('search', { tile: { x: 24, y: 10 }, reach: 1 });
  // Of the two drawn neighbours x 23 wins, since its way measures 3 + 1 = 4 against 5 + 1 = 6 by x
  // 25.
  expect(game.takeHeard(), 'beside it').toMatchObject([goTo({ x: 23, y: 10 })]);
});

test('clouds that are the ground, as on the plane of air, are no obstacle', async () => {
  const { game, player, view } = await startFarAway();
  game.showCell(21, 10, symbol(40));
  view.passFrames(2);
  player.controls.runContextualAction('run', { x: 21, y: 10 });
  // The number pad is off, hence the prefix "G"; "l" is the step to the right.
  expect(game.takeHeard()).toEqual([['G', 'l']]);
});
