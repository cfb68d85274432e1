// @vitest-environment happy-dom
import { beforeEach, describe, expect, it } from 'vitest';
import type { RuntimeMenuItem } from '../../runtime/protocol';
import { createQuestion } from '../../runtime/question';
import { FixtureInput } from '../input/input-fixture';
import type { GameOverState, InventoryDialogState } from '../interface/game-ui-state';
import { findReportKind } from './postmortem-reports';

let input: FixtureInput;
let gameOver: FixtureInput['view']['gameOver'];
// A fresh input for each test, since the end of a game leaves state behind in the view.
beforeEach(() => {
  input = new FixtureInput();
  gameOver = input.view.gameOver;
});

/**
 * Reads anew at each call, as the state is published again whenever it changes.
 */
const published = () => input.getPublished('setGameOver') as GameOverState;
/**
 * Goes straight to the handler of the view. The event has a key but an empty code.
 */
const press = (key: string) => input.view.keyboard.handleKeyDown(new KeyboardEvent('keydown', { key }));

const TOMBSTONE = ['Here lies', 'Tester'];
/**
 * `isReport` marks the questions about the hero after his death, which the game asks with "n" as
 * the default.
 */
const report = (text: string) =>
  createQuestion('choice', text, { keys: [...'ynq'], defaultKey: 'n', isReport: true });
const POSSESSIONS = report('Do you want your possessions identified?');

describe('the dialogs of the end', () => {
  it('wait for the player, whose key does nothing else', () => {
    // Comes before the death is set, so that everything after it is held back.
    gameOver.armGameOverUiRevealDelay();
    gameOver.setGameOverState(true, null);
    gameOver.deferQuestion(POSSESSIONS);
    expect(published()).toMatchObject({ active: true, promptReady: false });
    // Neither a command nor a mere modifier key may bring the question out.
    input.view.commands.runQuickAction('search');
    press('Shift');
    expect(input.getPublished('setQuestion')).toBeUndefined();
    press('x');
    expect(input.getPublished('setQuestion')).toMatchObject({ text: POSSESSIONS.text, defaultKey: 'n' });
    // The key that brought the question out is not also taken as its answer, and the search from
    // before was not sent either.
    expect(input.takeSent()).toEqual([]);
  });

  // The code decides along with the key: the same 8 counts from the number pad, but not from the
  // row of digits.
  it.each([
    ['Escape', '', true],
    ['NumpadEnter', '', true],
    [' ', 'Space', true],
    ['k', 'KeyK', true],
    ['8', 'Numpad8', true],
    ['8', 'Digit8', false],
    ['x', 'KeyX', false],
    ['Shift', 'ShiftLeft', false],
  ])('are shown by %s at %s: %s', (key, code, isReleased) => {
    gameOver.armGameOverUiRevealDelay();
    // Asks the check alone, without the keyboard handler, so a bare object with the two fields is
    // enough.
    expect(gameOver.shouldReleaseDeferredGameOverUiFromKeyDown({ key, code } as KeyboardEvent)).toBe(
      isReleased,
    );
  });

  it('come one after the other: the inventory after the question', () => {
    const items = [{ text: 'a rock', accelerator: 'a', menuIndex: 0 } as RuntimeMenuItem];
    const getInventory = () => input.getPublished('setInventory') as InventoryDialogState;
    gameOver.armGameOverUiRevealDelay();
    gameOver.setGameOverState(true, null);
    gameOver.deferQuestion(POSSESSIONS);
    input.view.inventory.receiveInventory(items);
    // The inventory is asked for while the delay still runs and a question is waiting. The release
    // below may therefore show only the question.
    gameOver.revealInventory();
    gameOver.releaseDeferredGameOverUiReveal();
    expect(getInventory().visible).toBe(false);
    // The answer makes room for the inventory, which is now only to be looked at: its actions are
    // off.
    input.view.question.chooseQuestionChoice('y');
    expect(getInventory()).toMatchObject({ visible: true, contextActionsEnabled: false });
    // The next question stands beside it, and takes it along.
    input.view.question.showQuestion(report('Do you want to see your attributes?'));
    expect(getInventory().visible).toBe(true);
    input.view.question.chooseQuestionChoice('y');
    expect(getInventory().visible).toBe(false);
  });
});

describe('a new game', () => {
  it('is offered when the death has been seen; what was written is there at once', () => {
    gameOver.armGameOverUiRevealDelay();
    // The cause of death and the tombstone are published right away. Only `promptReady`, which
    // offers the new game, waits for the release.
    gameOver.completeGameOver('Killed by a jackal', TOMBSTONE);
    const ending = { active: true, deathMessage: 'Killed by a jackal', tombstoneLines: TOMBSTONE };
    expect(published()).toMatchObject({ ...ending, promptReady: false });
    gameOver.releaseDeferredGameOverUiReveal();
    expect(published()).toMatchObject({ ...ending, promptReady: true });
  });

  // Two things can hold the offer back, the delay and an open window. The first row leaves the
  // delay out, so that the window alone has to do it.
  it.each([
    ['at once', false],
    ['after a while', true],
  ])('waits for a last window of the game, when the end shows %s', (_when, isHeldBack) => {
    const { infoWindow } = input.view;
    if (isHeldBack) gameOver.armGameOverUiRevealDelay();
    infoWindow.showInfoMenuDialog('Top scores', [], { blocking: true });
    // A message of blanks and an empty tombstone count as none, and are published as null.
    gameOver.completeGameOver(' ', []);
    // The release ends the delay, if there was one, but the window is still open, so the offer
    // must go on waiting.
    gameOver.releaseDeferredGameOverUiReveal();
    expect(published()).toMatchObject({ deathMessage: null, tombstoneLines: null, promptReady: false });
    infoWindow.hideInfoMenuDialog();
    expect(published().promptReady).toBe(true);
  });

  it('is offered even if the last window was closed before the death was seen', () => {
    const { infoWindow } = input.view;
    gameOver.armGameOverUiRevealDelay();
    infoWindow.showInfoMenuDialog('Top scores', [], { blocking: true });
    gameOver.completeGameOver('Starved', TOMBSTONE);
    // The window closes while the delay still runs, so closing it can't make the offer yet. The
    // release has to find that nothing else is in the way.
    infoWindow.hideInfoMenuDialog();
    gameOver.releaseDeferredGameOverUiReveal();
    expect(published().promptReady).toBe(true);
  });

  it('knows nothing of the one before', () => {
    // Leaves a tombstone, a report and a running delay behind, all three of which the reset below
    // has to take away.
    gameOver.setGameOverState(true, 'Starved', { tombstoneLines: TOMBSTONE });
    gameOver.captureGameOverPostmortemReport('conduct', 'Conduct', ['You went without food.']);
    gameOver.armGameOverUiRevealDelay();
    gameOver.setGameOverState(false, null);
    expect(published()).toMatchObject({
      active: false,
      tombstoneLines: null,
      postmortemReports: { conduct: null },
    });
    // A delay left over would hold back the dialogs of the new game.
    expect(gameOver.isGameOverUiRevealBlocked()).toBe(false);
  });
});

describe('a report', () => {
  it('is asked for when the player declines it', () => {
    gameOver.setGameOverState(true, null);
    input.view.question.showQuestion(report('Do you want an account of creatures vanquished?'));
    // The player's "n" is sent as "y", so that the game tells the report after all. Its kind is
    // kept until the text arrives, as he didn't want to see it.
    input.view.question.chooseQuestionChoice('n');
    expect([input.takeSent(), gameOver.pendingSuppressedGameOverReportKind]).toEqual([['y'], 'vanquished']);
    // The title becomes the first line of what is kept, and the empty line is dropped. With the
    // text taken in, no kind is pending any more.
    gameOver.captureGameOverPostmortemReport('vanquished', 'Vanquished creatures:', ['', '2 newts']);
    expect(gameOver.pendingSuppressedGameOverReportKind).toBeNull();
    expect(published().postmortemReports.vanquished).toEqual(['Vanquished creatures:', '2 newts']);
  });

  // A first line that repeats the title, apart from case and blanks, is not doubled. The general
  // title "NetHack Message" is left out, and so is the line that repeats it. A title without any
  // text under it makes no report.
  it.each([
    ['Conduct', [' conduct', 'You ate.'], [' conduct', 'You ate.']],
    ['NetHack Message', ['NetHack message', 'You ate.'], ['You ate.']],
    ['Conduct', [' '], null],
  ])('with the title %s and the lines %j is kept as %j', (title, lines, report) => {
    gameOver.setGameOverState(true, null);
    gameOver.captureGameOverPostmortemReport('conduct', title, lines);
    expect(published().postmortemReports.conduct).toEqual(report);
  });

  // Titles of windows are recognized like questions, even with a line break in them. The question
  // about genocided species belongs to none of the kinds, so it gives null.
  it.each([
    ['Do you want an account of creatures vanquished?', 'vanquished'],
    ['Do you want to see your conduct?', 'conduct'],
    ['Do you want to see your attributes?', 'attributes'],
    ['Do you want to see the dungeon overview?', 'dungeonOverview'],
    ['Do you want a list of species genocided?', null],
    ['NetHack Information\nVoluntary challenges:', 'conduct'],
    ['Final Attributes:\n', 'attributes'],
  ])('is told by its words: %s', (text, kind) => {
    expect(findReportKind(text)).toBe(kind);
  });
});
