// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { monster, SYMBOL, startGame, symbol } from '../../played/played-view-fixture';

type GameOptions = Parameters<typeof startGame>[0];

/** The hero stands on a floor, with a newt to the north-east. The game takes its time. */
async function startBesideNewt(options: GameOptions = {}) {
  // With this option directions are letters, so a kick to the north-east is expected as 'u' below.
  const played = await startGame({ initOptions: ['number_pad:0'], ...options });
  const { game, view, player } = played;
  game.heroArrivesAt(20, 10);
  for (let x = 17; x <= 23; x += 1)
    for (let y = 8; y <= 12; y += 1) {
      // The hero's own cell is left out, so the ground under him stays unknown. The tests of his
      // own menu depend on that, because only then does the game's hint count there.
      if (x !== 20 || y !== 10) game.showCell(x, y, symbol(SYMBOL.floor));
    }
  game.showCell(21, 9, monster(4));
  await view.passTime(1000);
  // From here the tests give each answer themselves, which lets them look at the menu while a
  // question is still pending.
  game.becomesSlow();
  // Drops what the start has sent, so later expectations see only what the menu causes.
  game.takeHeard();
  const menu = () => view.interface.fpsCrosshairContext;
  const open = (x: number, y: number) => {
    player.controls.tileContextMenu.openNormalTileContextMenuAtTarget({ x, y });
    // Opening only records the cell and requests a frame; the menu is built, and the game asked,
    // in the frame update.
    view.passFrames(2);
  };
  return { ...played, menu, open, labels: () => menu()?.actions.map(({ label }) => label) };
}

const click = (x: number, y: number) => ({ type: 'send_mouse_input', x, y, button: 0 });
/**
 * The name of the command goes out as one key per character. Under slashem a single ';' is
 * expected instead.
 */
const GLANCE = ['__CTX_GLANCE_PROBE__', ['#', ...'glance', 'Enter']];

test('the menu of a cell asks the game once what is there, without the player seeing how', async () => {
  const { game, view, player, menu, open, labels } = await startBesideNewt();
  open(21, 9);
  // Until the game answers, the title comes from the map's facts, and the suffix shows that the
  // glance is pending.
  expect(menu()?.title).toBe(': monster (scanning...)');
  expect(labels()).toEqual(['Kick', 'Throw', 'Fire', 'Search', 'Cast', 'Info']);
  expect(game.takeHeard()).toMatchObject([...GLANCE, click(21, 9)]);
  game.says('Pick an object.');
  game.tells({ type: 'position_input_state', active: true, origin: 'direct' });
  view.passFrames(2);
  // The glance makes the game ask for a place. That question must neither close the menu nor put
  // the player into choosing a position.
  expect([menu() !== null, view.interface.positionInputActive]).toEqual([true, false]);
  game.says(':       tame\u0000 newt');
  game.tells({ type: 'position_input_state', active: false, origin: null });
  game.awaits('command');
  view.passFrames(2);
  // The padding and the null character of the raw line must be gone from the title.
  expect(menu()?.title).toBe(': tame newt');
  expect(view.interface.gameMessages[0]).toContain('tame');
  expect(view.interface.gameMessages).not.toContain('Pick an object.');
  expect(view.interface.floatingMessages).toEqual([]);
  // Frames have passed since the answer, yet nothing more was sent: one opening glances once.
  expect(game.takeHeard()).toEqual([]);

  // The menu stays at its cell.
  const { anchorClientY } = menu() ?? {};
  player.does(new WheelEvent('wheel', { deltaY: -1 }));
  await view.passTime(500);
  // The anchor is projected through the camera again each frame, so zooming moves it; a smaller
  // value is higher on the page.
  expect(menu()?.anchorClientY).toBeLessThan(anchorClientY ?? 0);

  // The cell given here answers the later question for a direction: from (20, 10) to (21, 9) is
  // one step north-east.
  player.controls.runExtendedCommand('kick', { tile: { x: 21, y: 9 } });
  expect(menu()).toBeNull();
  game.asksDirection();
  expect(game.takeHeard()).toMatchObject(['__CTRL__:d', 'u']);
});

test('what lies at the feet of the hero is told in his menu, and not on a page over it', async () => {
  const { game, view, menu, open, labels } = await startBesideNewt();
  open(20, 10);
  expect(game.takeHeard()).toEqual([':']);
  const lines = ['Things that are here:', 'a large box', 'a newt corpse'];
  game.tells({ type: 'info_menu', title: '', lines, blocking: true, source: 'display_file' } as never);
  // The blank answers the blocking page, so the game can go on while the lines end up in the
  // title.
  expect(game.takeHeard()).toEqual([' ']);
  game.awaits('command');
  view.passFrames(2);
  expect(view.interface.infoMenu).toBeNull();
  expect(menu()?.title).toBe('Things that are here: | a large box | a newt corpse');
  // The corpse puts Pick Up and Eat first, then the box adds Tip, Force and Apply. Search is
  // missing because the cell counts as loot, whose own list adds only Loot to these.
  expect(labels()).toEqual(['Pick Up', 'Eat', 'Tip', 'Force', 'Apply', 'Loot', 'Cast', 'Info']);
});

test('the game is asked only while it waits for a command, and never left with a question for a place', async () => {
  const { game, view, player, menu, open } = await startBesideNewt({ runtimeVersion: 'slashem' });
  player.presses('s');
  open(21, 9);
  // The game is still busy with the search, so the glance has to wait for the next command prompt.
  expect(game.takeHeard()).toEqual(['s']);
  game.awaits('command');
  view.passFrames(2);
  expect(game.takeHeard()).toMatchObject([';', click(21, 9)]);
  game.awaits('position');
  // The glance has already sent its click, so a further question for a place is cancelled.
  expect(game.takeHeard()).toEqual(['Escape']);
  game.awaits('command');

  open(20, 10);
  game.says('There is a staircase up here.');
  game.awaits('command');
  view.passFrames(2);
  // The hint from the message sets the stairs as the material, which puts Ascend before the rest.
  expect(menu()?.actions[0].label, 'though nobody has seen the ground').toBe('Ascend (<)');
  player.controls.runContextualAction('info', { x: 20, y: 10 });
  game.awaits('command');
  expect(view.interface.floatingMessages[0].text, 'better than no answer').toContain('staircase');
  game.takeHeard();

  player.controls.runContextualAction('info', { x: 21, y: 9 });
  expect(game.takeHeard()).toMatchObject(['__CTX_LOOK_INFO_PROBE__', '/', click(21, 9)]);
  game.tells({ type: 'info_menu', title: 'newt', lines: ['A newt is small.'], blocking: true } as never);
  // Unlike the page a glance brings, this one was asked for by the player, so it is shown and the
  // menu gives way.
  expect(view.interface.infoMenu?.lines).toEqual(['A newt is small.']);
  expect(menu()).toBeNull();
});

// The arrival on another level uses the same coordinates as before, so comparing the hero's
// position alone would not notice it.
test.each([
  ['the hero moves', ({ game }) => game.heroStepsTo(20, 11)],
  ['he goes to another level', ({ game }) => game.heroArrivesAt(20, 10)],
  ['the player presses a key', ({ player }) => player.presses('l')],
  ['he types the name of a command', ({ player }) => player.presses('#')],
  ['he wants it closed', ({ player }) => player.presses('Escape')],
  ['the game asks', ({ game }) => game.asks('Really?')],
  ['first person begins', ({ player }) => player.changes({ fpsMode: true })],
  ['the game ends', ({ game }) => game.tells({ type: 'runtime_terminated', reason: '', exitCode: 0 })],
] satisfies [string, (played: Awaited<ReturnType<typeof startBesideNewt>>) => void][])(
  'the menu closes for good when %s',
  async (_name, act) => {
    const played = await startBesideNewt();
    const { game, view, player, menu, open } = played;
    open(21, 9);
    game.awaits('command');
    game.takeHeard();
    // Without this check, a menu that never opened would pass every row.
    expect(menu()).not.toBeNull();
    act(played);
    view.passFrames(2);
    expect(menu()).toBeNull();
    // Escape ends what the event may have begun, such as a question or a command name. The menu
    // must not come back once the map is free again.
    player.presses('Escape');
    view.passFrames(2);
    expect(menu()).toBeNull();
  },
);
