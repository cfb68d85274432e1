/*
 * Runs commands by name through the fixture's view and compares the keys that would reach the
 * game. The repeat tests play the game's part as well: a command leaves a candidate, the direction
 * question turns it into a repeatable action, and the player's answer supplies the direction. Time
 * matters between these steps, so the clock is a fake one that the tests move by hand.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { createQuestion } from '../../../runtime/question';
import { FixtureInput } from '../input-fixture';
import { isPickPrompt } from './glance-text';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

// Ids are trimmed and lowered before the search. "toString" finds no command, though every object
// has a member of that name.
it.each([
  ['search', ['s']],
  [' Look ', ['/']],
  ['loot', ['__META__:l']],
  ['extended', ['#']],
  ['toString', []],
])('quick action %s', (id, sent) => {
  const input = new FixtureInput();
  input.view.commands.runQuickAction(id);
  expect(input.takeSent()).toEqual(sent);
});

it('types a command that has no key', () => {
  const input = new FixtureInput();
  const { commands } = input.view;
  // "Kick" has a key of its own; "pray" has none and is spelled out after "#".
  commands.runExtendedCommand('Kick');
  commands.runExtendedCommand('pray');
  expect(input.takeSent()).toEqual(['__CTRL__:d', ['#', ...'pray', 'Enter']]);
});

it('closes what lies over the map first, and does nothing while the game asks', () => {
  const input = new FixtureInput();
  const { commands, infoWindow, inputState, inventory, question } = input.view;
  infoWindow.showInfoMenuDialog('Look', ['a door'], { blocking: true });
  inventory.showInventoryDialog();
  commands.runQuickAction('search');
  // The windows are closed before the command goes out, hence the space ahead of "s".
  expect(input.takeSent()).toEqual([' ', 's']);
  expect(inputState.isInfoDialogVisible || inputState.isInventoryDialogVisible).toBe(false);
  question.showQuestion(createQuestion('choice', 'Really attack?'));
  commands.runQuickAction('search');
  commands.runExtendedCommand('kick');
  expect(input.takeSent()).toEqual([]);
});

describe('the repeat button', () => {
  /** The game asks for a direction; the view answers by itself or waits. */
  const askDirection = ({ view }: FixtureInput) => {
    // A repeated command leaves no candidate, because it runs without being recorded; the action
    // armed earlier then stays in force.
    const candidate = view.repeatAction.consumeRepeatDirectionCandidate();
    if (candidate) view.repeatAction.armRepeatableAction(candidate);
    if (view.repeatAction.tryAutoAnswerDirectionQuestionFromRepeat()) return;
    view.directionQuestion.showDirectionQuestion('In what direction?');
  };

  it('does the command again in the same direction', () => {
    const input = new FixtureInput();
    const { commands, directionQuestion, inputState } = input.view;
    commands.runExtendedCommand('kick');
    askDirection(input);
    expect(input.getPublished('setRepeatActionVisible')).toBe(true);
    directionQuestion.submitDirectionAnswer('h');
    // Drops the first kick and its answer, so that the last check sees the repeats alone.
    input.takeSent();
    // The limit is inclusive: after 1800 ms the view still answers "h" by itself, and one
    // millisecond later the question stays open.
    for (const delayMs of [1800, 1801]) {
      commands.repeatLastAction();
      vi.advanceTimersByTime(delayMs);
      askDirection(input);
    }
    expect(input.takeSent()).toEqual(['__CTRL__:d', 'h', '__CTRL__:d']);
    expect(inputState.isInDirectionQuestion).toBe(true);
  });

  it('is not offered when the direction comes late or after another question, and goes with the next command', () => {
    const input = new FixtureInput();
    const { commands, directionQuestion } = input.view;
    commands.runQuickAction('open');
    vi.advanceTimersByTime(1101);
    askDirection(input);
    directionQuestion.submitDirectionAnswer('h');
    commands.runExtendedCommand('zap');
    // Stands for a question of another kind, which cuts the tie between "zap" and the direction
    // asked for next.
    commands.clearPendingRepeat();
    askDirection(input);
    directionQuestion.submitDirectionAnswer('h');
    // Undefined means that nothing was published at all, unlike the false below, which withdraws a
    // button already offered.
    expect(input.getPublished('setRepeatActionVisible')).toBeUndefined();
    commands.runQuickAction('open');
    askDirection(input);
    directionQuestion.submitDirectionAnswer('h');
    commands.runQuickAction('search');
    expect(input.getPublished('setRepeatActionVisible')).toBe(false);
  });
});

// The prompt must start with "Pick", any white space may part the words, and "object" must end
// there, which rules out "objectives".
it.each([
  ['Pick an object.', true],
  ['Pick  the\nobject', true],
  ['Pick a location to look at', true],
  ['Pick what monster, object or location?', true],
  ['Pick objectives', false],
  ['You pick an object.', false],
])('a prompt for a cell: %j', (text, isPrompt) => {
  expect(isPickPrompt(text)).toBe(isPrompt);
});
