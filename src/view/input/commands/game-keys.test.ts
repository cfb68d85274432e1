/*
 * Checks what is learned about the game from the player's answers: the number pad mode, the spell
 * that was just cast and the moment of a drink. Answers go through the question and the sender of
 * a fixture view, so the wiring between these parts is tested along with the state they leave in
 * the game keys. The clock is faked, which makes the time limits exact.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { RuntimeMenuItem } from '../../../runtime/protocol';
import { FixtureInput } from '../input-fixture';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

/**
 * The key of a line is the first letter of its text, so "f" picks "force bolt" and "w" picks
 * "water". Headings have none.
 */
const line = (text: string, menuIndex: number, isCategory = false) =>
  ({ text, menuIndex, accelerator: isCategory ? '' : text[0], isCategory }) as RuntimeMenuItem;

it('begins with the number pad unless the options say otherwise, and follows the game', () => {
  expect(new FixtureInput({ initOptions: [] }).view.gameKeys.numberPadModeEnabled).toBe(true);
  const input = new FixtureInput({ initOptions: ['number_pad:0'] });
  const { core, gameKeys, question } = input.view;
  expect(input.getPublished('setNumberPadModeEnabled')).toBe(false);
  // Changes the mode without a message, as the hero's position hasn't been seen yet.
  gameKeys.setNumberPadModeEnabled(true);
  core.hasSeenPlayerPosition = true;
  // The first "0" turns the mode off, the second changes nothing and "2" turns it on again, which
  // makes two messages.
  for (const choice of ['0', '0', '2']) {
    question.showQuestion('Select number_pad mode:', '012', '', []);
    question.chooseQuestionChoice(choice);
  }
  // The interface still learns of the change; only the message is left out.
  gameKeys.setNumberPadModeEnabled(false, { announce: false });
  expect(input.getPublished('setNumberPadModeEnabled')).toBe(false);
  expect(input.messages).toEqual(['Number pad mode: hjklyubn', 'Number pad mode: numpad']);
});

it('gives a spell the kills of the 12 seconds after it, until another command', () => {
  const { view } = new FixtureInput();
  const { gameKeys, question, sender } = view;
  const cast = () => {
    question.showQuestion('Choose which spell to cast', '', '', [
      line('Name  Level', 0, true),
      line('force bolt  1  attack  5%', 1),
      line('[sort spells]', 2),
    ]);
    question.chooseQuestionChoice('f');
  };
  cast();
  expect([...gameKeys.knownSpellNames]).toEqual(['force bolt']);
  vi.advanceTimersByTime(12_000);
  // The limit itself still counts: the spell expires once the time is past it, one millisecond
  // later.
  expect(gameKeys.resolveRecentSpellKillAttribution()).toBe('force bolt');
  vi.advanceTimersByTime(1);
  expect(gameKeys.resolveRecentSpellKillAttribution()).toBeNull();

  cast();
  // "Z" begins another cast, so it leaves the spell in place.
  sender.sendInput('Z');
  view.directionQuestion.showDirectionQuestion('In what direction?');
  // While the direction is asked for, "h" is an answer and the spell lives on. Once the question
  // is hidden, the same key is a command and ends it.
  sender.sendInput('h');
  expect(gameKeys.resolveRecentSpellKillAttribution()).toBe('force bolt');
  view.directionQuestion.hideDirectionQuestion();
  sender.sendInput('h');
  expect(gameKeys.resolveRecentSpellKillAttribution()).toBeNull();
});

it.each([
  ['a potion', 'What do you want to drink?', 'w', true],
  ['a line that is no potion', 'What do you want to drink?', 'n', false],
  ['a potion that is thrown', 'What do you want to throw?', 'w', false],
])('hears the hero drink: %s', (_name, text, key, isDrunk) => {
  const { view } = new FixtureInput();
  const lines = [line('Potions', 0, true), line('water', 1), line(' special ', 2, true), line('none', 3)];
  // The heading " special " has spaces and a small letter on purpose, since it is trimmed and
  // lowered before it is compared.
  view.question.showQuestion(text, '', '', lines);
  view.question.chooseQuestionChoice(key);
  expect(view.gameKeys.lastDrinkAtMs > 0).toBe(isDrunk);
});

it('hears the hero drink from a fountain only after a yes', () => {
  // The faked clock stands still, so the time in the table equals the one noted at the "y".
  const { view } = new FixtureInput();
  for (const [answer, times] of [
    ['n', 0],
    ['y', Date.now()],
  ] as const) {
    view.question.showQuestion('Drink from the fountain?', 'yn', 'n', []);
    view.question.chooseQuestionChoice(answer);
    expect(view.gameKeys.lastDrinkAtMs).toBe(times);
  }
});
