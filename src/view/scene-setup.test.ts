// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import type { ClientOptions } from '../config/client-options';
import { LAST_ANSWERS } from '../runtime/last-answers';
import type { StatusUpdateEvent } from '../runtime/protocol';
import {
  clearDebugSessionLogs,
  listDebugSessions,
  startDebugSessionLog,
} from './debug-log/debug-session-log';
import { monster, openView, SYMBOL, startGame, symbol } from './played/played-view-fixture';

// The first game leaves traces in hit points, commands, messages and number pad mode. State kept
// outside the view would carry them into the second one.
test('a new game begins with an empty page of its own', async () => {
  // The second view expects the number pad mode to be on, so the first game turns it off: only
  // then would a leftover show.
  const last = await startGame({ initOptions: ['number_pad:0'] });
  last.game.tells({ type: 'status_update', fieldName: 'BL_HP', value: 99 } as StatusUpdateEvent);
  last.game.tells({ type: 'extended_commands', commands: ['pray'], source: 'snapshot' });
  last.game.says('You die...');
  expect(last.view.interface.numberPadModeEnabled).toBe(false);
  last.player.leaves();
  const { view } = await openView();
  expect(view.interface).toMatchObject({
    statusText: 'Starting local NetHack runtime...',
    connectionState: 'starting',
    loadingVisible: true,
    gameMessages: [],
    extendedCommands: [],
    numberPadModeEnabled: true,
  });
  expect(view.interface.playerStats.hp).not.toBe(99);
  view.passFrames();
  // Two, and the rehearsal of a blow.
  expect(view.remains).toMatchObject({ elements: ['CANVAS', 'meta-command-modal', 'DIV'], frameCount: 3 });
  expect(view.picture).toMatchObject({ width: innerWidth, height: innerHeight });
});

test('the shaders for a fight are there before its first blow', async () => {
  const { game, view, player } = await startGame();
  game.heroArrivesAt(10, 5);
  game.showCell(11, 5, monster(1));
  await view.passTime(500);
  // Taken once hero and monster have been drawn, so that only the blow itself could still add a
  // shader.
  const known = view.shaders;
  const { damageEffects, frameClock } = player.controls;
  damageEffects.triggerDamageEffectsAtTile(10, 5, 3);
  // The same strength and kind as the blow that setUpScene rehearses, 20 and 'defeat'.
  damageEffects.triggerDamageEffectsAtTile(11, 5, 20, 'defeat');
  frameClock.requestFrame();
  await view.passTime(3000);
  // Without blood on the cell the next check would prove nothing, for no effect would have needed
  // a shader.
  expect(view.bloodAt(11, 5)).not.toBeNull();
  expect(view.shaders).toEqual(known);
});

test('the first sound is heard at once: its pack is there, and the first click or key allows it', async () => {
  const { view, player } = await startGame();
  // Taking also empties the list: the exact comparisons in the loop no longer find 'prepare', nor
  // the second press the record of the first.
  expect(view.takeSoundPreparations()).toContain('prepare');
  for (const press of [new Event('pointerdown'), new KeyboardEvent('keydown', { key: 'p' })]) {
    player.does(press);
    expect(view.takeSoundPreparations(), press.type).toEqual(['resumeFromUserGesture']);
  }
});

test('the settings of the player hold from the first frame on', async () => {
  const chosen: Partial<ClientOptions> = {
    antialiasing: 'fxaa',
    gamma: 2,
    lightingEnabled: false,
    tilesetPath: 'vulture:assets/vulture/win/vulture/gamedata',
  };
  const looks = [];
  // The first round starts with the defaults and gets the options by a change in play, the second
  // starts with them. Both ways must lead to the same picture.
  for (const clientOptions of [{}, chosen]) {
    const { game, view, player } = await startGame({ clientOptions });
    player.changes(chosen);
    game.heroArrivesAt(10, 5);
    game.showCell(9, 5, symbol(SYMBOL.wall));
    await view.passTime(1000);
    // The camera counts, too: for Vulture tiles the setup turns it to a pitch of 43 and a yaw of
    // 135 degrees, and a change in play has to arrive there as well.
    looks.push([view.camera, view.picture, view.light, view.cellAt(9, 5)]);
  }
  expect(looks[1]).toEqual(looks[0]);
});

test('blocks without pictures have light and shade, too', async () => {
  const { game, view } = await startGame({ clientOptions: { tilesetMode: 'ascii' } });
  game.heroArrivesAt(10, 5);
  game.showCell(9, 5, symbol(SYMBOL.wall));
  view.passFrames(2);
  expect(view.light.strength).toBeGreaterThan(0);
  expect(view.light.darkness).toBeGreaterThan(0);
});

test('walls are drawn in the characters that the game was started with', async () => {
  const walls = [];
  for (const initOptions of [[], ['IBMgraphics']]) {
    const clientOptions = { tilesetMode: 'ascii', asciiColorMode: 'terminal' } as const;
    const { game, view } = await startGame({ runtimeVersion: 'slashem', initOptions, clientOptions });
    game.showCell(9, 5, symbol(SYMBOL.wall));
    view.passFrames(2);
    // Were the cell missing in both rounds, both entries would be undefined, and the comparison
    // below would fail rather than pass unnoticed.
    walls.push(view.cellAt(9, 5)?.picture);
  }
  expect(walls[1]).not.toBe(walls[0]);
});

test('the debug log tells what the game prints, and of a lost picture', async () => {
  startDebugSessionLog();
  const { game } = await startGame();
  game.posts({
    type: 'runtime_console',
    level: 'warn',
    source: 'runtime.worker.console.warn',
    args: ['low'],
  });
  document.querySelector('canvas')?.dispatchEvent(new Event('webglcontextlost'));
  const [{ entries }] = listDebugSessions();
  // Before the checks, since a failing one would end the test and leave the log to those that
  // follow.
  clearDebugSessionLogs();
  expect(entries.slice(-2)).toMatchObject([
    { level: 'warn', source: 'runtime.worker.console.warn', message: 'low' },
    {
      source: 'webglcontextlost',
      message: expect.stringContaining('"renderMemory":{"geometries":3,"textures":2},"renderCalls":7'),
    },
  ]);
});

test('on a screen with other pixels the picture is drawn again', async () => {
  const screens: EventTarget[] = [];
  vi.stubGlobal('matchMedia', () => {
    const query = Object.assign(new EventTarget(), { matches: false });
    screens.push(query);
    return query;
  });
  const { game, view } = await startGame();
  game.heroArrivesAt(10, 5);
  // The picture has to come to rest first, or frames of its own would be counted along with the
  // one for the new pixels.
  await view.passTime(5000);
  // Two changes, because each listener hears only one: the second is noticed only if
  // followPixelRatio has begun again with a new query.
  for (const devicePixelRatio of [2, 1]) {
    const { frameCount } = view.remains;
    vi.stubGlobal('devicePixelRatio', devicePixelRatio);
    // The handler asks matchMedia again, which adds to the list while the loop runs. Emptying it
    // first keeps the new queries for the next round; a loop over the list itself would never end.
    for (const query of screens.splice(0)) query.dispatchEvent(new Event('change'));
    view.passFrames();
    expect(view.remains.frameCount).toBe(frameCount + 1);
  }
});

test('the view answers the page', async () => {
  const { game, view, player } = await openView();
  // Dispatching gives false once a listener has prevented the default, which here means that the
  // browser asks. An event that isn't cancelable would never show it.
  const asksBeforeLeaving = () => !player.does(new Event('beforeunload', { cancelable: true }));
  expect(asksBeforeLeaving()).toBe(true);
  await game.begins();
  // Before the event, whose listener reads the new size.
  vi.stubGlobal('innerWidth', 2000);
  player.does(new Event('resize'));
  view.passFrames();
  expect(view.picture.width).toBe(2000);
  // One decimal allows a difference of less than 0.05.
  expect(view.camera.aspect).toBeCloseTo(2000 / innerHeight, 1);

  // Older browsers go by the value.
  const leaving = new Event('beforeunload', { cancelable: true }) as BeforeUnloadEvent;
  leaving.returnValue = null;
  // The entries are evaluated from left to right, so the value is read after the listeners have
  // run.
  expect([player.does(leaving), leaving.returnValue]).toEqual([false, '']);
  expect(player.does(new MouseEvent('contextmenu', { cancelable: true }))).toBe(false);
  const storesHero = expect.objectContaining({ type: 'write_checkpoint' });
  // One checkpoint, from the leaving just above; the menu sends nothing, and the question before
  // the game began has left none.
  expect(game.takeHeard()).toEqual([storesHero]);

  // Both changes reach the same listener, but the hero is stored only when the page gets hidden,
  // hence one checkpoint and not two.
  for (const isHidden of [true, false]) {
    vi.spyOn(document, 'hidden', 'get').mockReturnValue(isHidden);
    document.dispatchEvent(new Event('visibilitychange'));
  }
  expect(game.takeHeard()).toEqual([storesHero]);

  player.presses('Alt');
  player.presses('p');
  // The browser's menu bar stays closed.
  expect(player.does(new KeyboardEvent('keyup', { key: 'Alt', cancelable: true }))).toBe(false);
  player.presses('p');
  // This Alt is never released by a keyup, as happens when the window loses the keyboard. The blur
  // has to let go of it, or the last p would be heard as '__META__:p'.
  player.presses('Alt');
  player.does(new Event('blur'));
  player.presses('p');
  expect(game.takeHeard()).toEqual(['__META__:p', 'p', 'p']);

  expect(asksBeforeLeaving()).toBe(true);
  expect(game.takeHeard()).toEqual([storesHero]);
  // Only after its last question the game counts all of the score.
  game.asks('Do you want your possessions identified?', 'ynq', { isReport: true });
  expect(asksBeforeLeaving()).toBe(true);
  // The order matters: the answers go out before the checkpoint is written.
  expect(game.takeHeard()).toEqual([LAST_ANSWERS, storesHero]);
  game.tells({ type: 'game_over_complete', deathMessage: 'Killed by a newt.', tombstoneLines: [] });
  player.presses('Enter');
  expect(asksBeforeLeaving()).toBe(true);
  // With the game over no question is left to decline. Other input may be heard here, so only the
  // answers are ruled out.
  expect(game.takeHeard()).not.toContainEqual(LAST_ANSWERS);

  // The connection is then neither starting nor running, and confirmLeaving returns before it
  // prevents anything.
  game.tells({ type: 'runtime_terminated', reason: 'Saved.', exitCode: 0 });
  expect(asksBeforeLeaving()).toBe(false);
});
