/*
 * Checks which sounds the action notes work out from the player's inputs, the game's questions and
 * messages, and the moments when the game waits. Each test drives a fixture's view through its
 * sender and prompts, then reads footsteps from takePlayerFootstep and other sounds from a list of
 * the sound methods called. The order of calls is what is tested: a command readies a sound,
 * naming the thing begins the use, a refusal drops it, and a wait or an aimed direction lets it be
 * heard.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { RuntimeMenuItem } from '../../../runtime/protocol';
import { createQuestion } from '../../../runtime/question';
import { FixtureInput } from '../input-fixture';

beforeEach(() => {
  // The clock must start well above zero: a cooldown that was never armed ends at 0, and at time 0
  // a first step would pass for part of a run.
  vi.useFakeTimers({ now: 1_000_000 });
});
afterEach(() => {
  vi.useRealTimers();
});

/**
 * The first letter of the text becomes the key that picks the line, so "water" is answered with w;
 * a category has no key.
 */
const line = (text: string, menuIndex: number, isCategory = false) =>
  ({ text, menuIndex, accelerator: isCategory ? '' : text[0], isCategory }) as RuntimeMenuItem;

describe('footsteps', () => {
  const FROM = { x: 10, y: 5 };
  const TO = { x: 11, y: 5 };
  const walk = (send: (view: FixtureInput['view']) => void, options = {}) => {
    const { view } = new FixtureInput(options);
    send(view);
    const heard: boolean[] = [];
    // The steps fall at 0, 520, 1040 and 1561 ms. Each step of a run renews the 520 ms window,
    // whose end still counts, so only the last one, 521 ms after its forerunner, comes too late.
    for (const delayMs of [0, 520, 520, 521]) {
      vi.advanceTimersByTime(delayMs);
      heard.push(view.actionNotes.takePlayerFootstep(FROM, TO));
    }
    return heard;
  };

  // A plain step arms one sound, a run also opens the window for those that follow. A capital
  // counts as a run only when it is sent alone, so L before x sounds once, and inputs after # are
  // never taken for steps.
  it.each([
    ['a step', ['l'], [true, false, false, false]],
    ['a run', ['L'], [true, true, true, false]],
    ['a run by prefix', ['G', 'l'], [true, true, true, false]],
    ['a sequence with a capital', ['L', 'x'], [true, false, false, false]],
    ['no movement', ['s'], [false, false, false, false]],
    ['a name with the letters of directions', ['#', ...'pray', 'Enter'], [false, false, false, false]],
  ])('%s', (_name, inputs, heard) => {
    const send = ({ sender }: FixtureInput['view']) =>
      inputs.length === 1 ? sender.sendInput(inputs[0]) : sender.sendInputSequence(inputs);
    expect(walk(send)).toEqual(heard);
  });

  it('follow a click on another cell, in the overhead view', () => {
    const click = (x: number) => (view: FixtureInput['view']) => view.sender.sendMouseInput(x, 5, 0);
    expect(walk(click(20))).toEqual([true, true, true, false]);
    // Silent because the fixture's hero stands in that very cell, and a click on it starts no
    // travel.
    expect(walk(click(10))).toEqual([false, false, false, false]);
    expect(walk(click(20), { playMode: 'fps' })).toEqual([false, false, false, false]);
  });

  it('stay away without a step, with the sound off, and for answers', () => {
    const { view } = new FixtureInput();
    view.sender.sendInput('l');
    // A call without movement returns false but still uses up the armed sound, which is why the
    // real step after it is silent too.
    expect(view.actionNotes.takePlayerFootstep(FROM, FROM)).toBe(false);
    expect(view.actionNotes.takePlayerFootstep(FROM, TO)).toBe(false);
    // While a direction is awaited, L is an answer and not a run, so nothing is armed.
    const answer = (each: FixtureInput['view']) => {
      each.directionQuestion.showDirectionQuestion('In what direction?');
      each.sender.sendInput('L');
    };
    expect(walk(answer)).toEqual([false, false, false, false]);
    const silent = { clientOptions: { soundEnabled: false } };
    expect(walk(({ sender }) => sender.sendInput('L'), silent)).toEqual([false, false, false, false]);
  });
});

// Each row gives the command, the key chosen, the game's message and the sounds expected. The star
// is no letter and so names no thing, throwing has no use sound, and the last three messages match
// the pattern for failed uses.
it.each([
  ['a potion', ['q'], 'w', '', ['playDrinkSound']],
  ['a list of everything', ['q'], '*', '', []],
  ['a potion that is thrown', ['t'], 'w', '', []],
  ['an apple', ['#', ...'eat', 'Enter'], 'w', 'Core dumped.', ['playEatingSound']],
  ['a sword', ['e'], 'w', 'You cannot eat that!', []],
  ['a shield', ['q'], 'w', 'That is a silly thing to drink.', []],
  ['a tin that stays shut', ['e'], 'w', 'You stop opening the tin.', []],
])('hears the hero drink and eat once he has done it: %s', (_name, command, key, message, heard) => {
  for (const keys of [[], ['w', '*']]) {
    const { view, sounds } = new FixtureInput();
    view.sender.sendInputSequence(command);
    const lines = [
      line('Potions', 0, true),
      line('water', 1),
      { ...line('everything', 2), accelerator: '*' },
    ];
    view.question.showQuestion(createQuestion('item', 'Which?', { keys, lines }));
    view.question.chooseQuestionChoice(key);
    // Choosing the thing only begins the use; the message that follows may still cancel it, so
    // nothing may sound before the wait.
    expect(sounds).toEqual([]);
    view.actionNotes.noteMessage(message);
    view.actionNotes.noteWait();
    expect(sounds).toEqual(heard);
  }
});

it('hears what is done by a command of the menu, once it is done with a thing that is there', () => {
  const { view, sounds } = new FixtureInput();
  const ask = () =>
    view.question.showQuestion(createQuestion('item', 'Which?', { lines: [line('water', 1)] }));
  view.sender.sendInput('#');
  // A line with a commandIndex is noted as a command by its text, so choosing it readies the
  // drinking sound just as typing q would.
  const lines = [
    { menuIndex: 0, commandIndex: 9, accelerator: '', text: 'quaff', isCategory: false as const },
  ];
  view.question.showQuestion(createQuestion('line', 'Extended Commands', { lines }));
  view.question.chooseQuestionChoice('__MENU_SELECT__:0');
  // The letter x names nothing in the list but still begins the use. When the game asks for an
  // item again, the wait drops that use and keeps the command, so w can begin it anew.
  for (const letter of ['x', 'w']) {
    ask();
    view.actionNotes.noteWait();
    expect(sounds).toEqual([]);
    view.question.chooseQuestionChoice(letter);
  }
  view.actionNotes.noteWait();
  expect(sounds).toEqual(['playDrinkSound']);
});

it.each([
  ['n', []],
  ['y', ['playEatingSound']],
])('hears nobody eat what the game still asks about: %s', (answer, heard) => {
  const { view, sounds } = new FixtureInput();
  view.sender.sendInput('e');
  view.question.showQuestion(createQuestion('item', 'What do you want to eat?', { keys: ['t'] }));
  view.question.chooseQuestionChoice('t');
  view.question.showQuestion(createQuestion('choice', 'Eat it?', { keys: ['y', 'n'] }));
  // An open yes-or-no question holds the sound back. The answer n then drops the use, while y
  // begins it again from the command still remembered.
  view.actionNotes.noteWait();
  expect(sounds).toEqual([]);
  view.question.chooseQuestionChoice(answer);
  view.actionNotes.noteWait();
  expect(sounds).toEqual(heard);
});

it('hears magic when it leaves the hero, aimed or not, and none that fails', () => {
  const { view, sounds } = new FixtureInput();
  const { question, directionQuestion, actionNotes } = view;
  // Empties the list while reading it, so each expectation covers only the casts since the one
  // before.
  const takeSounds = () => sounds.splice(0);
  const zap = () => {
    view.sender.sendInput('z');
    question.showQuestion(createQuestion('item', 'Which?', { lines: [line('wand', 1)] }));
    question.chooseQuestionChoice('w');
  };
  zap();
  directionQuestion.showDirectionQuestion('In what direction?');
  actionNotes.noteWait();
  expect(takeSounds()).toEqual([]);
  // The direction itself releases the sound and clears the use, so the wait after it adds no
  // second one.
  directionQuestion.submitDirectionAnswer('h');
  actionNotes.noteWait();
  expect(takeSounds()).toEqual(['playMagicCastSound']);
  zap();
  actionNotes.noteWait();
  expect(takeSounds()).toEqual(['playMagicCastSound']);
  zap();
  actionNotes.noteMessage('Nothing happens.');
  actionNotes.noteWait();
  zap();
  directionQuestion.showDirectionQuestion('In what direction?');
  // Escape takes the aim back, and the use is dropped before it can be heard.
  directionQuestion.submitDirectionAnswer('Escape');
  actionNotes.noteWait();
  expect(takeSounds()).toEqual([]);
});

it('hears the hero on the stairs when the game says nothing', () => {
  const { view, sounds } = new FixtureInput();
  // Leaving the level after > sounds once; h then replaces the remembered command, so the second
  // change of level is silent.
  for (const key of ['>', 'h']) {
    view.sender.sendInput(key);
    view.actionNotes.clearLevel();
  }
  // A message that mentions stairs or a trap door makes the notes forget the command, so their own
  // stairs sound stays out.
  for (const [key, message] of [
    ['<', 'You climb up the stairs.'],
    ['>', 'You jump through the trap door.'],
  ]) {
    view.sender.sendInput(key);
    view.actionNotes.noteMessage(message);
    view.actionNotes.clearLevel();
  }
  view.sender.sendInput('>');
  view.actionNotes.noteTrap();
  view.actionNotes.clearLevel();
  // Of five changes of level only the first is heard.
  expect(sounds).toEqual(['playStairsSound']);
});

it('hears the hero drink from a fountain only after a yes', () => {
  const { view, sounds } = new FixtureInput();
  // The n comes first because both rounds share one list of sounds, which must still be empty when
  // y is tried.
  for (const [answer, heard] of [
    ['n', []],
    ['y', ['playDrinkSound']],
  ] as const) {
    view.sender.sendInput('q');
    // No item is ever asked for here: the yes alone begins the use that q has readied.
    view.question.showQuestion(createQuestion('choice', 'Drink from the fountain?', { keys: ['y', 'n'] }));
    view.question.chooseQuestionChoice(answer);
    view.actionNotes.noteWait();
    expect(sounds).toEqual(heard);
  }
});
