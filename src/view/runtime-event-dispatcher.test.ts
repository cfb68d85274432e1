// @vitest-environment happy-dom
import { describe, expect, it, onTestFinished, test } from 'vitest';
import type { RuntimeEvent, RuntimeMenuItem, RuntimeWorkerCommand } from '../runtime/protocol';
import { createQuestion } from '../runtime/question';
import type { GameUiState } from './interface/game-ui-state';
import { gameUiStore } from './interface/game-ui-store';
import { describeCell, item, monster, SYMBOL, startGame, symbol } from './played/played-view-fixture';

/**
 * Goes with a question as its further properties and marks it as one that offers a report about
 * the dead hero.
 */
const REPORT = { isReport: true } as const;
const LANCE = { text: 'a lance', accelerator: 'a' } as RuntimeMenuItem;

// A row holds a name, one event and the part of the interface's state that must follow from it.
// Fields left out of that part are not compared, but a list has to match in full: `gameMessages:
// []` proves that a passing message stays out of the log.
test.each<[string, RuntimeEvent, Partial<GameUiState>]>([
  ['a message', { type: 'text', text: 'It is dark.', window: 1, attr: 0 }, { gameMessages: ['It is dark.'] }],
  [
    'a message that only accompanies what he does',
    { type: 'text', text: 'Count: 12', window: 1, attr: 32, isPassing: true },
    { gameMessages: [], floatingMessages: [expect.objectContaining({ text: 'Count: 12' })] },
  ],
  ['a line of the start', { type: 'raw_print', text: 'Be seated.' }, { gameMessages: ['Be seated.'] }],
  [
    'an area that was looked at again',
    { type: 'area_refresh_complete', centerX: 4, centerY: 2, radius: 1, tilesRefreshed: 9 },
    { gameMessages: ['Refreshed 9 tiles around (4, 2)'] },
  ],
  [
    'the status',
    { type: 'status_update', fieldName: 'BL_HP', value: 7 } as RuntimeEvent,
    { playerStats: expect.objectContaining({ hp: 7 }) },
  ],
  [
    'the use of the number pad',
    { type: 'number_pad_mode', enabled: false, mode: 0 },
    { numberPadModeEnabled: false },
  ],
  [
    'a question',
    createQuestion('choice', 'Really?', { keys: ['y', 'n'], defaultKey: 'n' }),
    {
      question: expect.objectContaining({ text: 'Really?', keys: ['y', 'n'], defaultKey: 'n' }),
      gameOver: expect.objectContaining({ active: false }),
    },
  ],
  ['a question for a direction', createQuestion('direction', 'Where?'), { directionQuestion: 'Where?' }],
  [
    'a request for a text',
    { type: 'text_request', text: 'Call it?', maxLength: 20, contextMessage: 'A cat.' },
    { textInput: expect.objectContaining({ text: 'Call it?', maxLength: 20, contextMessage: 'A cat.' }) },
  ],
  [
    'the inventory',
    { type: 'inventory_update', items: [LANCE], window: 4 },
    { inventory: expect.objectContaining({ items: [expect.objectContaining(LANCE)] }) },
  ],
  [
    'a window',
    { type: 'info_menu', title: '', lines: ['a \r', ' b'] },
    { infoMenu: { title: 'NetHack Information', lines: ['a', ' b'] } },
  ],
  [
    'the commands',
    { type: 'extended_commands', commands: [' Pray', '#', 'pray', 'Loot'], source: 'snapshot' },
    { extendedCommands: ['pray', 'loot'] },
  ],
  [
    'the hero’s death',
    { type: 'game_over_complete', deathMessage: 'Killed by a newt.', tombstoneLines: ['Tarn'] },
    {
      gameOver: expect.objectContaining({
        promptReady: true,
        deathMessage: 'Killed by a newt.',
        tombstoneLines: ['Tarn'],
      }),
    },
  ],
  [
    'the end of the game',
    { type: 'runtime_terminated', reason: 'Saved.', exitCode: 0 },
    { newGamePrompt: { visible: true, reason: 'Saved.', isHeroSaved: false }, gameMessages: ['Game ended.'] },
  ],
  [
    'the end of a game that was saved',
    { type: 'runtime_terminated', reason: '', exitCode: 0, isHeroSaved: true },
    { newGamePrompt: { visible: true, reason: null, isHeroSaved: true } },
  ],
  [
    'the end of a game that ends its program by an error',
    { type: 'runtime_error', error: 'ExitStatus: exit(0)' },
    {
      newGamePrompt: { visible: true, reason: 'ExitStatus: exit(0)', isHeroSaved: false },
      connectionState: 'error',
    },
  ],
  [
    'a failure of the game',
    { type: 'runtime_error', error: 'out of memory' },
    { connectionState: 'error', statusText: 'Runtime error', gameMessages: ['out of memory'] },
  ],
])('the interface shows %s', async (_, event, shown) => {
  // The fixture resets the store after each test, so a row never sees the messages of the row
  // before it.
  const { game, view } = await startGame();
  game.tells(event);
  // No frame passes in between: the store has to be up to date as soon as the event has been told.
  expect(view.interface).toMatchObject(shown);
});

test('a fault in the middle of a game leads back to the last checkpoint', async () => {
  const { game, view } = await startGame();
  // The failure below brings no name with it. The hero's name in `gameFailure` can come only from
  // this event.
  game.tells({ type: 'checkpoint_stored', heroName: 'Tarn' });
  game.tells(createQuestion('choice', 'Really?', { keys: ['y', 'n'] }));
  // Posted as messages of the worker itself, not as events of the game. The second one must not
  // replace the reason of the first, so "x" stays.
  game.posts({ type: 'runtime_error', error: 'x' });
  game.posts({ type: 'runtime_error', error: 'y' });
  const gameFailure = { kind: 'crashed', reason: 'x', heroName: 'Tarn' };
  expect(view.interface).toMatchObject({ gameFailure, question: null });
});

test('where nothing can be stored, the game neither offers to save nor does it', async () => {
  const { game, view, player } = await startGame();
  // Set after the start, so it has to be looked up when the commands and the question arrive.
  player.controls.core.characterCreationConfig.playsWithoutStorage = true;
  game.tells({ type: 'extended_commands', commands: ['pray', 'save'], source: 'snapshot' });
  game.tells(createQuestion('choice', 'Really save?', { keys: ['y', 'n'], defaultKey: 'n' }));
  // The question is answered without the player and never stays in the store. The start has
  // already emptied the list of what was heard, so this "n" is the whole answer.
  expect(game.takeHeard()).toEqual(['n']);
  const gameMessages = [expect.stringMatching(/^Your game can't be saved/)];
  expect(view.interface).toMatchObject({ question: null, extendedCommands: ['pray'], gameMessages });
});

describe('the hero', () => {
  it('is heard when he walks or finds gold, as long as the sound is on', async () => {
    const { game, view, player } = await startGame();
    game.heroArrivesAt(10, 5);
    player.presses('ArrowRight');
    // Drops what the arrival and the key press may have caused, so that the next look holds the
    // steps alone.
    view.takeHeardSounds();
    game.heroStepsTo(11, 5);
    game.heroStepsTo(12, 5);
    // Two steps after a single key press make one footstep.
    expect(view.takeHeardSounds()).toEqual(['playPlayerFootstepSound']);
    game.tells({ type: 'status_update', fieldName: 'BL_GOLD', value: 7 } as RuntimeEvent);
    expect(view.takeHeardSounds()).toEqual(['playPickupGoldSound']);
    player.presses('ArrowRight');
    // Switching the sound off between the key press and the step makes the view forget the press.
    // The step stays silent although the sound is on again by then.
    player.changes({ soundEnabled: false });
    player.changes({ soundEnabled: true });
    game.heroStepsTo(13, 5);
    expect(view.takeHeardSounds()).toEqual([]);
  });

  it('steps on a map that is up to date', async () => {
    const { game, view } = await startGame();
    game.heroArrivesAt(10, 5);
    // The columns 1 to 79. The cells come in one batch, right before the step.
    const row = Array.from({ length: 79 }, (_, index) => index + 1);
    const tiles = row.map((x) => describeCell(x, 7, symbol(SYMBOL.floor)));
    game.tells({ type: 'map_glyph_batch', tiles });
    game.heroStepsTo(11, 5);
    view.passFrames();
    // One frame after the step no cell of the batch may be missing. The filter keeps the columns
    // without ground, so a failure names them.
    expect(row.filter((x) => view.cellAt(x, 7) === null)).toEqual([]);
    expect(view.interface.statusText).toBe('Player at (11, 5) - Vorlith');
  });

  it.each([
    [11, 5],
    [10, 6],
  ])('is followed by eye and light, which take their time, to %i, %i', async (x, y) => {
    const { game, view } = await startGame();
    game.heroArrivesAt(10, 5);
    // Lets eye and light come to rest on the first cell. Otherwise the way measured below would
    // start somewhere else.
    view.passFrames(100);
    game.heroStepsTo(x, y);
    view.passFrames(10);
    const target = view.camera.target ?? { x: 0, y: 0 };
    // The step changes one coordinate by 1, so the sum goes from 15 to 16 whichever way he walks,
    // and 15.5 is the middle. One digit of precision allows less than 0.05 to either side. Without
    // a target the sum would be 0 and the test would fail.
    expect(target.x + target.y, 'half way').toBeCloseTo(15.5, 1);
    view.passFrames(200);
    expect([view.camera.target, view.light]).toMatchObject([
      { x, y },
      { x, y },
    ]);
  });

  it('stands out in the character modes as soon as his place is known', async () => {
    const { game, view } = await startGame({ clientOptions: { tilesetMode: 'ascii' } });
    const hero = { ...monster(327), char: '@' };
    // Two cells with the same creature: while no position has been told, nothing may set one apart
    // from the other.
    game.showCell(10, 5, hero);
    game.showCell(12, 5, hero);
    // A look includes the opacity, which is below 1 while a cell appears. The cells must have
    // finished appearing before they are compared.
    view.passFrames(20);
    const other = view.cellAt(12, 5);
    expect(view.cellAt(10, 5)).toEqual(other);
    game.tells({ type: 'player_position', x: 10, y: 5 });
    view.passFrames();
    expect(view.cellAt(10, 5)).not.toEqual(other);
    // When the position moves on, the cell he left has to lose its mark again, although its glyph
    // was not told anew.
    game.tells({ type: 'player_position', x: 12, y: 5 });
    view.passFrames();
    expect(view.cellAt(10, 5)).toEqual(other);
  });

  it('stays where he is while the player looks for a place with the cursor', async () => {
    const { game, view } = await startGame();
    game.heroStepsTo(10, 5);
    game.tells({ type: 'position_input_state', active: true, origin: 'direct' });
    game.tells({ type: 'position_cursor', x: 14, y: 5 });
    // While a place is being picked, a position told by the game is that of the cursor. If it were
    // taken for the hero's, the camera could not find its way back to 10, 5 at the end.
    game.tells({ type: 'player_position', x: 14, y: 5 });
    view.passFrames(200);
    expect(view.interface).toMatchObject({ positionInputActive: true, positionInputOrigin: 'direct' });
    // Something marks the cell under the cursor, though the game has shown nothing there.
    expect(view.thingsAt(14, 5)).not.toEqual([]);
    expect(view.camera.target).toEqual({ x: 14, y: 5 });
    // With the end of the search the marker goes and the camera returns to the hero without a new
    // position being told.
    game.tells({ type: 'position_input_state', active: false, origin: null });
    view.passFrames(200);
    expect(view.thingsAt(14, 5)).toEqual([]);
    expect(view.camera.target).toEqual({ x: 10, y: 5 });
  });

  it('doesn’t hide what he stands on', async () => {
    const { game, view } = await startGame();
    game.heroStepsTo(10, 5);
    view.passFrames();
    // What belongs to the hero himself. The count is compared with this and not with a fixed
    // number, so the test doesn't depend on how many objects he is drawn with.
    const alone = view.thingsAt(10, 5);
    game.tells({ ...describeCell(10, 5, item()), type: 'under_player_item_glyph' });
    view.passFrames();
    expect(view.thingsAt(10, 5)).toHaveLength(alone.length + 1);
    // Afterwards the list has to be the same as before, in looks and in order, not just as long.
    game.tells({ type: 'under_player_item_glyph_cleared', x: 10, y: 5 });
    view.passFrames();
    expect(view.thingsAt(10, 5)).toEqual(alone);
  });
});

describe('in first person', () => {
  const options = { clientOptions: { fpsMode: true, fpsFlattenEntityBillboards: false } };

  it('one sees what lies at the own feet, but not oneself', async () => {
    const { game, view } = await startGame(options);
    game.showCell(10, 4, symbol(SYMBOL.floor));
    // The game of the fixture remembers this thing. When the hero steps on the cell, it shows him
    // in its place and tells the thing as lying underfoot.
    game.showCell(11, 5, item());
    game.heroStepsTo(10, 5);
    view.passFrames(20);
    const lying = view.thingsAt(11, 5);
    // The first half makes sure that the thing is drawn at all; two empty lists would otherwise
    // pass the comparison below.
    expect([lying.length > 0, view.thingsAt(10, 5)]).toEqual([true, []]);
    game.heroStepsTo(11, 5);
    view.passFrames(20);
    expect(view.thingsAt(11, 5)).toEqual(lying);
    // The eye is in the hero's own cell, and the target is null because the middle of the picture
    // shows the horizon instead of the ground.
    expect(view.camera).toMatchObject({ x: 11, y: 5, target: null });
  });

  it('the invitation to pick a cell is left out after a look at what is ahead', async () => {
    const { game, view, player } = await startGame(options);
    player.controls.runQuickAction('look');
    // The same text twice: one is swallowed because of the look, the other has to reach the log as
    // usual.
    game.says('Pick an object.');
    game.says('Pick an object.');
    expect(view.interface.gameMessages.filter((text) => text === 'Pick an object.')).toHaveLength(1);
  });
});

// The second value is what the game hears after a change of the inventory. The request at the
// start is the same in both modes.
it.each([
  [true, ['i']],
  [false, []],
])(
  'asks for the inventory at the start, and in first person (%s) after each change',
  async (fpsMode, asked) => {
    const { game, view } = await startGame({ clientOptions: { fpsMode } });
    game.heroArrivesAt(10, 5);
    await view.passTime(1100);
    // Taking what was heard empties the list, so the check after the next 500 ms sees just what
    // was sent between 1100 and 1600 ms after the arrival.
    expect(game.takeHeard(), 'while the game still shows itself').toEqual([]);
    await view.passTime(500);
    expect(game.takeHeard()).toEqual(['i']);
    // Answers the first request and lets the game wait for a command again, before the signal
    // tells of a change.
    game.tells({ type: 'inventory_update', items: [LANCE], window: 4 });
    game.awaitsCommand();
    game.tells({ type: 'inventory_updated_signal' });
    await view.passTime(500);
    expect(game.takeHeard()).toEqual(asked);
    // The view asked for its own sake, so the answer must not open the inventory before the
    // player.
    expect(view.interface.inventory.visible).toBe(false);
  },
);

describe('a repeated command', () => {
  it.each<[string, RuntimeEvent | null]>([
    ['is answered like the last time', null],
    [
      'is not answered when the game asks something else first',
      { type: 'text_request', text: '', maxLength: 9 },
    ],
    ['is not answered after another question', createQuestion('choice', 'Really?', { keys: ['y', 'n'] })],
  ])('%s', async (_, otherQuestion) => {
    const { game, view, player } = await startGame();
    player.controls.runQuickAction('open');
    game.asksDirection();
    expect(view.interface.repeatActionVisible).toBe(true);
    player.presses('ArrowLeft');
    expect(view.interface.directionQuestion).toBeNull();
    // What was sent for the command and for the arrow key is kept as it is and compared with the
    // repetition, so the test needn't know either form.
    const [command, answer] = game.takeHeard();
    player.controls.repeatLastAction();
    // A question in between, of whatever kind, cancels the remembered answer. It stays unanswered
    // itself, as the single command heard below shows.
    if (otherQuestion) game.tells(otherQuestion);
    game.asksDirection();
    expect(game.takeHeard()).toEqual(otherQuestion ? [command] : [command, answer]);
    // Answered by the view, the question is gone. Otherwise it stays open for the player.
    expect(view.interface.directionQuestion).toBe(otherQuestion ? 'In what direction?' : null);
  });
});

describe('a window of text', () => {
  // The first line repeats the title but for its case. It is dropped when the window is shown.
  const message = { title: 'NETHACK MESSAGE', lines: ['NetHack Message', 'You fall asleep.'] };

  it('is closed by the player, who can look at the last message again', async () => {
    const { game, view, player } = await startGame();
    game.tells({ type: 'info_menu', ...message, blocking: 1 });
    expect(view.interface.infoMenu?.lines).toEqual(['You fall asleep.']);
    player.presses(' ');
    // The game waits for a blocking window, so closing it sends the key on.
    expect([game.takeHeard(), view.interface.infoMenu]).toEqual([[' '], null]);
    // In a dead hero's game this title would be put down as a report. The window is not blocking
    // either, so closing it sends nothing.
    game.tells({ type: 'info_menu', title: 'Dungeon overview', lines: ['No.'] });
    expect(view.interface.gameOver.postmortemReports.dungeonOverview, 'for he lives').toBeNull();
    player.presses(' ');
    // In the old PC character set, code B3 is a vertical line. It is shown as one, and the run of
    // spaces after it shrinks to a single space.
    const lines = ['\u00b3        a doorway'];
    game.tells({ type: 'info_menu', ...message, lines, source: 'doprev_message' });
    expect(view.interface.infoMenu?.lines, 'as in the log').toEqual(['│ a doorway']);
    player.presses(' ');
    // Brings back the first window. Neither the dungeon overview nor the message that the game
    // itself repeated has taken its place.
    player.controls.toggleInfoMenuDialog();
    const reopened = { title: message.title, lines: ['You fall asleep.'] };
    expect([game.takeHeard(), view.interface.infoMenu]).toEqual([[], reopened]);
  });
});

describe('when the hero has died', () => {
  const possessions = 'Do you want your possessions identified?';

  it('the game’s questions wait until the player has seen it', async () => {
    const { game, view, player } = await startGame();
    let isHeldBack = false;
    // Notes the value at the moment the store reports a change. Were the end held back only after
    // the store is told, an interface that draws at once would see the question too early; a check
    // after the event could not tell the difference.
    onTestFinished(
      gameUiStore.subscribe(() => {
        isHeldBack = player.controls.isEndHeldBack();
      }),
    );
    game.tells({ type: 'game_over_started', source: 'outrip' });
    expect(isHeldBack, 'when the interface hears of the death').toBe(true);
    game.asks(possessions, 'ynq', REPORT);
    expect(view.interface).toMatchObject({ question: null, gameOver: { active: true } });
    // Only lets the waiting question through. The key is no answer to it, and the game hears
    // nothing.
    player.presses('Enter');
    expect(view.interface.question?.text).toBe(possessions);
    expect(game.takeHeard()).toEqual([]);
  });

  it('a report that he asks for is kept, whatever its window says', async () => {
    const { game, view, player } = await startGame();
    game.asks('Do you want your possessions identified?', 'ynq', REPORT);
    player.presses('n');
    // The answer "y" decides where the next window is filed. Its title below is a general one that
    // names no report.
    game.asks('Do you want to see the dungeon overview?', 'ynq', REPORT);
    player.presses('y');
    const lines = ['The Dungeons of Doom: levels 1 to 3', '   Level 2: <- You were here.'];
    game.tells({ type: 'info_menu', title: 'NetHack Information', lines, blocking: true });
    // The lines are shown as they came, with the spaces that indent the second one.
    expect(view.interface.infoMenu?.lines).toEqual(lines);
    expect(view.interface.gameOver.postmortemReports.dungeonOverview).toContain(lines[0]);
  });

  it('what he had is listed, and a new game offered after the last window', async () => {
    const { game, view, player } = await startGame();
    game.asks(possessions, 'ynq', REPORT);
    player.presses('y');
    game.tells({ type: 'inventory_update', items: [LANCE], window: 4 });
    expect(view.interface.inventory.visible).toBe(true);
    player.presses('Escape');
    game.tells({ type: 'info_menu', title: 'Farewell', lines: ['Goodbye.'], blocking: true });
    // The game is over while its last window is still open. The offer of a new game has to wait
    // until the player closes that window.
    game.tells({ type: 'game_over_complete', deathMessage: 'Killed by a newt.', tombstoneLines: [] });
    expect(view.interface.gameOver.promptReady).toBe(false);
    player.presses(' ');
    expect(view.interface.gameOver.promptReady).toBe(true);
  });

  it.each([
    [true, [' ']],
    [false, []],
  ])(
    'a report that the player declines goes into the record alone (blocking: %s)',
    async (blocking, sent) => {
      const { game, view, player } = await startGame();
      game.asks(possessions, 'ynq', REPORT);
      expect(view.interface.question?.text).toBe(possessions);
      // The game is told "y" all the same, for without its report there would be nothing to
      // record. What follows is kept from the player.
      player.presses('n');
      game.tells({ type: 'inventory_update', items: [LANCE], window: 4 });
      game.tells({ type: 'info_menu', title: 'Contents of the sack:', lines: ['a newt corpse'], blocking });
      const { infoMenu, inventory } = view.interface;
      // A blocking window would stop the game, so the view closes it in the player's stead with a
      // space. The other kind needs no answer.
      expect([game.takeHeard(), infoMenu]).toEqual([['y', ...sent], null]);
      // The items are taken over although the inventory stays closed.
      expect(inventory).toMatchObject({ visible: false, items: [{ text: 'a lance' }] });
      game.asks('Do you want an account of creatures vanquished?', 'ynq', REPORT);
      player.presses('n');
      expect(game.takeHeard()).toEqual(['y']);
      game.tells({ type: 'info_menu', title: 'Vanquished creatures', lines: ['a newt'], blocking });
      expect([game.takeHeard(), view.interface.infoMenu]).toEqual([sent, null]);

      // No question came before this one, so the player has not declined it: it is shown and
      // recorded.
      const conduct = { title: 'Voluntary challenges', lines: ['You were a pacifist.'] };
      game.tells({ type: 'info_menu', ...conduct });
      expect(view.interface.infoMenu).toEqual(conduct);
      game.tells({ type: 'info_menu', title: 'Farewell', lines: ['Goodbye.'] });
      // A report starts with the title of its window, followed by its lines. The contents of the
      // sack and the farewell belong to none of the four, and those that the game never told stay
      // null.
      expect(view.interface.gameOver.postmortemReports).toEqual({
        vanquished: ['Vanquished creatures', 'a newt'],
        conduct: ['Voluntary challenges', 'You were a pacifist.'],
        attributes: null,
        dungeonOverview: null,
      });
    },
  );
});

test('whoever wants to quit the questions about the dead hero is asked no more', async () => {
  const { game, view, player } = await startGame();
  game.tells({ type: 'game_over_started', source: 'outrip' });
  player.presses('Enter');
  game.asks('Do you want your possessions identified?', 'ynq', REPORT);
  // Quitting is not passed on as "q". The game hears "y" and goes on, so that the record can still
  // be filled.
  player.presses('q');
  game.tells({ type: 'inventory_update', items: [LANCE], window: 4 });
  game.asks('Do you want an account of creatures vanquished?', 'ynaq', REPORT);
  game.tells({ type: 'info_menu', title: 'Vanquished creatures', lines: ['a newt'] });
  game.asks('Do you want a list of species genocided?', 'ynq', REPORT);
  // The third question gets "n", as the record has no place for a list of genocided species. The
  // second and third are answered without a key press.
  expect(game.takeHeard()).toEqual(['y', 'y', 'n']);
  expect(view.interface).toMatchObject({ question: null, infoMenu: null, inventory: { visible: false } });
  expect(view.interface.gameOver.postmortemReports.vanquished).toContain('a newt');
});

test('the record of a life goes on with a loaded hero, and never forgets what he found, learned and killed', async () => {
  // What must come out on all three evenings. The number in "2 daggers" is dropped, and the dart
  // is missing because it was not new.
  const finds = { lootEvents: [{ label: 'daggers' }], spellLearnedEvents: [{ spell: 'sleep' }] };
  /** What the game's files keep between two evenings. */
  let stored: unknown = null;
  for (let evening = 1; evening <= 3; evening++) {
    const { game, view } = await startGame();
    // A copy, as if read from a file: the new view shares no object with the one that gave the
    // record.
    if (evening > 1) game.tells({ type: 'run_record_loaded', record: structuredClone(stored) });
    const status = { type: 'status_update', valueType: 'i' } as const;
    // More of the same status follows, so title and turn count as one update that ends with the
    // turn.
    game.tells({
      ...status,
      fieldName: 'BL_TITLE',
      value: 'Tarn the Digger',
      moreFollow: true,
    } as RuntimeEvent);
    game.tells({ ...status, fieldName: 'BL_TIME', value: evening * 100 } as RuntimeEvent);
    game.heroArrivesAt(10, 5);
    // Found on the first evening alone. Later evenings can know of it only through the stored
    // record.
    if (evening === 1) {
      game.tells({ type: 'thing_taken', name: '2 daggers', isNew: true });
      game.tells({ type: 'thing_taken', name: 'a dart', isNew: false });
      game.tells({ type: 'spell_known', name: 'sleep', isLearned: false });
    }
    game.says('You kill the newt!');
    // Together with the message above, this makes one kill for the hero, one for the pet and one
    // entry in the timeline per evening, not more.
    for (const by of ['thing', 'pet'] as const) game.tells({ type: 'foe_defeated', by, name: '' });
    game.tells({ type: 'run_record_wanted', request: 4 });
    // The last command is taken, since others may have been sent before it. The number of the
    // request comes back with the answer.
    const answer = game.takeHeard().at(-1) as RuntimeWorkerCommand & { type: 'run_record' };
    expect(answer).toMatchObject({ type: 'run_record', request: 4 });
    // Kept before the end of the game is told, so the next evening goes on from a living hero.
    stored = answer.record;
    game.tells({ type: 'game_over_complete', deathMessage: 'Killed by a newt.', tombstoneLines: [] });
    const { telemetry, timeline, countedFromTurn } = view.interface.gameOver.run;
    expect(telemetry).toMatchObject({
      ...finds,
      weaponKills: [{ label: 'Unarmed / other', count: evening }],
      petKills: [{ label: 'Pet ally', count: evening }],
    });
    // The turns are those of the evenings so far: on the second, 100 comes from the record and 200
    // from this game.
    expect(timeline.filter(({ kind }) => kind === 'kill').map(({ turn }) => turn)).toEqual(
      [100, 200, 300].slice(0, evening),
    );
    // Arriving at the same place on a later evening adds no second entry.
    expect(timeline.filter(({ kind }) => kind === 'location')).toHaveLength(1);
    // Null because the record reaches back to the beginning. The next test shows the other case.
    expect(countedFromTurn).toBeNull();
  }
});

test('a hero who is loaded without a record is followed from there on', async () => {
  const { game, view } = await startGame();
  game.tells({ type: 'run_record_loaded', record: null });
  const status = { type: 'status_update', valueType: 'i' } as const;
  // Here the turn comes before the title. The count starts at this first turn, 812, and the later
  // 813 doesn't move it.
  game.tells({ ...status, fieldName: 'BL_TIME', value: 812, moreFollow: true } as RuntimeEvent);
  game.tells({ ...status, fieldName: 'BL_TITLE', value: 'Tarn the Digger' } as RuntimeEvent);
  game.tells({ ...status, fieldName: 'BL_TIME', value: 813 } as RuntimeEvent);
  game.tells({ type: 'game_over_complete', deathMessage: 'Starved.', tombstoneLines: [] });
  expect(view.interface.gameOver.run.countedFromTurn).toBe(812);
});

test('commands that the game names while the player types one are offered at once', async () => {
  const { game, player } = await startGame();
  player.presses('#');
  player.presses('p');
  game.tells({ type: 'extended_commands', commands: ['pray'], source: 'snapshot' });
  // Read from the page and not from the store: the list has to be drawn anew without another key
  // press.
  expect(document.body.textContent).toContain('pray');
});

test('what the game tells of its own settings is seen on the map and can be read in the console', async () => {
  const { game, view, player } = await startGame({
    runtimeVersion: 'slashem',
    clientOptions: { tilesetMode: 'ascii', asciiColorMode: 'terminal' },
  });
  game.showCell(10, 5, symbol(SYMBOL.wall));
  // Until the wall has fully appeared; a change of opacity alone would make the looks differ
  // below.
  view.passFrames(20);
  const plain = view.cellAt(10, 5);
  const snapshot = { configuredNethackOptions: 'IBMgraphics,number_pad:0' };
  game.tells({ type: 'runtime_globals_snapshot', snapshot });
  // The option "number_pad:0" arrives as a switched-off number pad, and the snapshot leaves no
  // line in the log.
  expect(view.interface).toMatchObject({ numberPadModeEnabled: false, gameMessages: [] });
  view.passFrames();
  // The wall is not told again. The new look comes from the option for the graphics, within one
  // frame.
  expect(view.cellAt(10, 5)).not.toEqual(plain);
  expect(player.controls.getLatestRuntimeGlobalsSnapshot()).toEqual(snapshot);
});

test('what becomes of the hero’s files is told until it is settled', async () => {
  const { game, view } = await startGame();
  const fault = { reason: 'full', isStorageFull: true, hasGameEnded: false };
  game.tells({ type: 'files_unwritten', ...fault });
  // The store holds the event without its type.
  expect(view.interface.unwrittenFiles).toEqual(fault);
  game.tells({ type: 'files_written' });
  expect(view.interface.unwrittenFiles).toBeNull();
});

test('a game that breaks down asks nothing more, and says what brings the hero back', async () => {
  const { game, view } = await startGame();
  // Left open, so that the breakdown has a question to remove.
  game.asks('Really?');
  game.tells({ type: 'game_crashed', error: 'unreachable', heroName: 'Tarn' });
  // A later failure must not cover the first one, which names the hero who can be brought back.
  game.tells({ type: 'start_failed', error: 'too late', cause: 'save_damaged' });
  expect(view.interface).toMatchObject({
    question: null,
    gameFailure: { kind: 'crashed', reason: 'unreachable', heroName: 'Tarn' },
  });
});
