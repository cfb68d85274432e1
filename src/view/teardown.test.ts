// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import type { RuntimeMenuItem } from '../runtime/protocol';
import { holdImages } from './played/page-fixture';
import { item, monster, openView, SYMBOL, startGame, symbol } from './played/played-view-fixture';

/**
 * Compared with `toMatchObject`, which ignores fields not named here, in the nested objects too. A
 * new kind of dialog goes unnoticed until it gets an entry.
 */
const NOTHING_OPEN = {
  statusText: '',
  connectionState: 'disconnected',
  loadingVisible: false,
  question: null,
  directionQuestion: null,
  infoMenu: null,
  textInput: null,
  inventory: { visible: false },
  positionInputActive: false,
  repeatActionVisible: false,
  newGamePrompt: { visible: false },
  gameOver: { active: false, deathMessage: null },
};

test('after the view is gone, nothing of it listens, draws or shows', async () => {
  const { game, view, player } = await startGame({ clientOptions: { antialiasing: 'fxaa' } });
  game.showCell(10, 5, symbol(SYMBOL.wall));
  game.showCell(11, 5, monster());
  game.showCell(12, 5, item());
  game.heroStepsTo(13, 5);
  // The player leaves while a place and a direction are both being asked for, shortly after a
  // step.
  game.tells({ type: 'position_input_state', active: true, origin: 'travel' });
  game.asksDirection();
  await view.passTime(100);
  player.leaves();
  // Taken right after leaving and expected again a second later, so a single frame drawn in
  // between fails the test.
  const { frameCount } = view.remains;
  await view.passTime(1000);
  expect(view.remains).toEqual({ listeners: [], elements: [], onGpu: [], drawn: 0, frameCount });
  expect(view.interface).toMatchObject(NOTHING_OPEN);
  expect(game.isEnded).toBe(true);
});

test('whatever is open closes with the view, as long as the game can be told', async () => {
  const { game, view, player } = await startGame();
  player.controls.runQuickAction('open');
  game.asksDirection();
  player.presses('ArrowLeft');
  player.controls.toggleInventoryDialog();
  game.tells({ type: 'inventory_update', items: [{ text: 'a lance' } as RuntimeMenuItem], window: 4 });
  game.asksDirection();
  game.tells({ type: 'text_request', text: 'Call it?', maxLength: 9 });
  game.tells({ type: 'info_menu', title: 'Help', lines: ['No.'], blocking: true });
  game.asks('Really?');
  // Shows that something really is open; otherwise the check after leaving would prove little.
  expect(view.interface).toMatchObject({ inventory: { visible: true }, repeatActionVisible: true });
  // Takes out what the game has heard so far, so that the last check sees only what leaving sends.
  game.takeHeard();
  player.leaves();
  expect(view.interface).toMatchObject(NOTHING_OPEN);
  // The order counts: the open question gets its answer before the shutdown, while the connection
  // still stands. Nothing else may be sent.
  expect(game.takeHeard()).toEqual([' ', expect.objectContaining({ type: 'shutdown' })]);
});

test('a view that is gone leaves the next one alone', async () => {
  const first = await startGame();
  // Images wait until `arrive` is called, so the first view is left with its new tileset still
  // loading.
  const arrive = holdImages();
  first.player.changes({ tilesetPath: 'assets/3.6/DawnHack.bmp' });
  first.player.leaves();
  expect(first.view.interface.loadingVisible).toBe(false);
  const { game, view } = await openView({ clientOptions: { tilesetMode: 'ascii' } });
  expect(view.interface).toMatchObject({ loadingVisible: true, connectionState: 'starting' });
  // The second leaving comes when the next view is already open and must not touch what that one
  // shows.
  first.player.leaves();
  first.game.says('You die...');
  arrive();
  await view.passTime(0);
  expect(view.interface).toMatchObject({
    loadingVisible: true,
    connectionState: 'starting',
    gameMessages: [],
  });
  // Only the second view's own game may end its loading.
  await game.begins();
  expect(view.interface).toMatchObject({ loadingVisible: false, connectionState: 'running' });
});

test('a game that has ended leaves nothing on show either', async () => {
  const { game, view, player } = await startGame();
  game.tells({ type: 'game_over_complete', deathMessage: 'Killed by a newt.', tombstoneLines: [] });
  game.tells({ type: 'runtime_terminated', reason: 'The end.', exitCode: 0 });
  expect(view.interface).toMatchObject({ newGamePrompt: { visible: true }, gameOver: { active: true } });
  player.leaves();
  expect(view.interface).toMatchObject(NOTHING_OPEN);
});

test('a view can be left before its game has begun', async () => {
  const { view, player } = await openView();
  player.leaves();
  expect(view.interface).toMatchObject(NOTHING_OPEN);
  // Time for a late start to show itself; the interface must look the same afterwards.
  await view.passTime(1000);
  expect(view.interface).toMatchObject(NOTHING_OPEN);
  expect(view.remains).toMatchObject({ listeners: [], elements: [], onGpu: [], drawn: 0 });
});
