/*
 * Plays the debug builds with the inputs of a page and compares the questions and lines that come
 * back as events. One game is started for each version and shared by all tests on it, so a test
 * has to leave it waiting for a command. The tests send keys or marked tokens and then take the
 * events, so that the next reading holds what came since. A table of cases goes through a single
 * debug command that brings up the wanted prompt; the other tests follow items, the cursor, clicks
 * and the number pad through several commands in a row.
 */
import { beforeAll, beforeEach, describe, expect, it } from 'vitest';
import type { RuntimeEvent } from '../../protocol';
import { LastingDatabases } from '../files/database-fixture';
import { PlayedGame } from './played-game-fixture';

// Every question and menu of the real builds, answered by the inputs of the page.

interface PromptCase {
  /** What the debug command brings up. */
  word: string;
  /** The question as the page gets it; none when the host answers by itself. */
  question?: string;
  /**
   * Sent in this order once the question is there. Empty where nothing is left to answer.
   */
  inputs: string[];
  /** What the game then says. */
  says: string[];
}

const CASES: PromptCase[] = [
  { word: 'yn', question: 'Really attack the newt?', inputs: ['y'], says: ['Yes.'] },
  { word: 'yn', question: 'Really attack the newt?', inputs: ['Escape'], says: ['No.'] },
  {
    word: 'ynq',
    question: 'Do you want to add to the current engraving?',
    inputs: ['Escape'],
    says: ['Answer 113.'],
  },
  { word: 'direction', question: 'In what direction?', inputs: ['ArrowLeft'], says: ['Answer 104.'] },
  { word: 'letter', question: 'What do you want to wear?', inputs: ['b'], says: ['Answer 98.'] },
  { word: 'cursor', question: 'Specify unknown object by cursor?', inputs: ['n'], says: ['Answer 110.'] },
  { word: 'more', question: 'More info?', inputs: ['Escape'], says: ['Answer 110.'] },
  {
    word: 'text',
    question: 'What do you want to write in the dust here?',
    inputs: ['__TEXT_INPUT__:Elbereth'],
    says: ['You typed "Elbereth".'],
  },
  {
    word: 'call',
    question: 'Call a scroll:',
    inputs: ['sleep'],
    says: ['This scroll glows for a moment.', 'You typed "sleep".'],
  },
  {
    word: 'genocide',
    question: 'What monster do you want to genocide? [type the name]',
    inputs: ['Escape'],
    says: [],
  },
  {
    word: 'menu-any',
    question: 'Pick up what?',
    inputs: ['__MENU_SELECT__:1', 'b', 'b', '__MENU_SELECT__:4:7', 'Enter'],
    says: ['You picked 2 lines.', 'Line 1, count -1.', 'Line 3, count 7.'],
  },
  { word: 'menu-any', question: 'Pick up what?', inputs: ['a', 'Escape'], says: ['You picked -1 lines.'] },
  { word: 'menu-page', inputs: [], says: [] },
  {
    word: 'menu-gold',
    question: 'Please select an option:',
    inputs: ['b'],
    says: ['You chose line 2.'],
  },
  {
    word: 'menu-spell',
    question: 'Please select an option:',
    inputs: ['__MENU_SELECT__:0'],
    says: ['You chose line 1.'],
  },
  { word: 'menu-armor', question: 'Please select an option:', inputs: ['a'], says: ['You chose line 1.'] },
  {
    word: 'menu-other',
    question: 'Please select an option:',
    inputs: ['Enter'],
    says: ['You chose line 0.'],
  },
  { word: 'menu-tile', question: 'What do you want to do?', inputs: ['b'], says: ['You chose line 2.'] },
  { word: 'menu-trap', question: 'What do you want to do?', inputs: ['Escape'], says: ['You chose line 0.'] },
];

/** What the page would show as a prompt. */
function readQuestions(events: readonly RuntimeEvent[]): string[] {
  // Lines of the game carry a text too, so the type decides first; the test for text then lets the
  // compiler accept the field.
  const types = ['question', 'text_request'];
  return events.flatMap((event) => (types.includes(event.type) && 'text' in event ? [event.text] : []));
}

function readLines(events: readonly RuntimeEvent[]): string[] {
  return events.flatMap((event) => (event.type === 'raw_print' ? [event.text] : []));
}

describe.each(['3.6.7', '5.0', 'slashem'] as const)('the prompts of %s', (runtimeVersion) => {
  let game: PlayedGame;

  beforeAll(async () => {
    // The object isn't kept: it is made for what its constructor sets up, before the game starts.
    new LastingDatabases();
    game = await PlayedGame.start({
      runtimeVersion,
      // On slashem only this name may debug.
      characterCreation: { mode: 'create', name: 'wizard', role: 'Wizard', race: 'human' },
      initOptions: ['playmode:debug', '!legacy'],
    });
  });

  // A prompt left open would take the first keys of the next test as its answer, so it has to fail
  // here. Taking the events drops those of the start or of the test before.
  beforeEach(() => {
    expect(game.waitsFor).toBe('command');
    game.takeEvents();
  });

  /** In the first of the directions that is free; the dungeon is alive. */
  async function takeStep(directions: string): Promise<boolean> {
    // One key at a time, as a blocked one moves nobody and brings no player_position. False means
    // that all of them were blocked.
    for (const direction of directions) {
      await game.send(direction);
      if (game.takeEventsOf('player_position').length > 0) return true;
    }
    return false;
  }

  // The command wizshow first asks for a word, and that question is taken before the word goes in,
  // so that it isn't counted with those of the case. For menu-page no question may come at all.
  it.each(CASES)('answers $word with $inputs', async ({ word, question, inputs, says }) => {
    await game.runCommand('wizshow');
    expect(readQuestions(game.takeEvents())).toHaveLength(1);
    await game.send(`__TEXT_INPUT__:${word}`);
    const asked = game.takeEvents();
    expect(readQuestions(asked)).toEqual(question === undefined ? [] : [question]);
    await game.send(...inputs);
    const answered = game.takeEvents();
    expect(readQuestions(answered)).toEqual([]);
    // Both readings count, since a line may come along with the question and not only after the
    // answer.
    expect(readLines([...asked, ...answered])).toEqual(says);
  });

  it('acts on the items that the page names, without asking for them', async () => {
    // The token names item a before the command, so d finds its answer waiting; the second time
    // the letter is typed right behind the command. Both ways have to end in the same lines, and
    // picking up gives the staff its letter a again.
    await game.send('__INVCTX_SELECT__:a:drop', 'd');
    await game.send(',');
    // Typed ahead, as fast players do.
    await game.sendSequence('d', 'a');
    await game.send(',');
    const events = game.takeEvents();
    expect(readQuestions(events)).toEqual([]);
    const lines = readLines(events).filter((line) => line.includes('quarterstaff'));
    const [dropped, taken] = ['You drop a +1 quarterstaff.', 'a - a +1 quarterstaff.'];
    expect(lines).toEqual([dropped, taken, dropped, taken]);

    await game.send('i');
    await game.sendSequence('__INVCTX_SELECT__:a:info', '/');
    const lookedUp = game.takeEvents();
    expect(readQuestions(lookedUp)).toEqual([]);
    expect(readLines(lookedUp)).toContain('Nothing is written about that.');

    await game.send('__INVCTX_SELECT__:a:name');
    // Which item is meant is settled by the token, so the one question left is that for the name.
    await game.runCommand('name');
    expect(readQuestions(game.takeEvents())).toEqual(['What do you want to name a +1 quarterstaff?']);
    // Answers the open question, or the next test would not start at a command.
    await game.send('__TEXT_INPUT__:');
  });

  it('tells what it waits for once it has dealt with an input', async () => {
    const awaited = async (number: number, ...inputs: string[]) => {
      game.session.sendInputSequence(inputs);
      game.session.confirmInput(number);
      await game.settle();
      return game.takeEvents().at(-1);
    };
    // The rows build on each other and can't be reordered: the semicolon opens a choice of
    // position that Escape leaves, praying asks for a key that n answers, and wizshow asks for a
    // text that the last row gives.
    const cases = [
      ['command', 's'],
      ['position', ';'],
      ['command', 'Escape'],
      ['key', '#', ...'pray', 'Enter'],
      ['command', 'n'],
      ['text', '#', ...'wizshow', 'Enter'],
      ['command', '__TEXT_INPUT__:'],
    ];
    // The first entry is the awaited kind, the rest are the inputs. The numbers begin at 1, so the
    // row with pray expects a key and 4 as the last input.
    for (const [index, [kind, ...inputs]] of cases.entries()) {
      const event = { type: 'input_awaited', awaited: kind, lastInput: index + 1 };
      expect(await awaited(index + 1, ...inputs), inputs.join('')).toEqual(event);
    }
  });

  it.each([
    { title: 'a look', keys: [';', 'h', 'h', '.'], origin: 'direct' },
    { title: 'a look that is left', keys: [';', 'h', 'Escape'], origin: 'direct' },
    { title: 'travelling', keys: ['_', 'h', '.'], origin: 'travel' },
  ])('shows the cursor for $title, and the hero after it', async ({ keys, origin }) => {
    await game.send(...keys);
    const states = game.takeEventsOf('position_input_state').map((event) => [event.active, event.origin]);
    // Once on and once off, whether the choice ends with a full stop or with Escape.
    expect(states).toEqual([
      [true, origin],
      [false, null],
    ]);
    // A step shows that the keys move the hero again and no longer the cursor.
    expect(await takeStep('hljk')).toBe(true);
  });

  it('opens the page about a clicked creature, past the questions on the way to it', async () => {
    await game.runCommand('wizgenesis');
    await game.send('__TEXT_INPUT__:tame floating eye');
    const eye = game.takeEventsOf('map_glyph').find((cell) => cell.char === 'e');
    if (!eye) throw new Error('There is no floating eye.');
    // The page sends these at once, and then the click.
    game.session.sendInput('__CTX_LOOK_INFO_PROBE__');
    game.session.sendInput('/');
    // Both inputs must have been dealt with before the click arrives.
    await game.settle();
    await game.click(eye.x, eye.y);
    const events = game.takeEvents();
    expect(readQuestions(events)).toEqual([]);
    const pages = events.flatMap((event) => (event.type === 'info_menu' ? event.lines : []));
    expect(pages.join(' ')).toContain('It only looks at you.');
    await game.send('Enter');
    // Closing the page has to end the look as well; its stage lives in the session, beyond this
    // one click.
    expect(game.session.cellLook.stage).toBe('none');
    expect(await takeStep('hljk')).toBe(true);
  });

  it('runs the command of a letter with Alt, and follows the number pad', async () => {
    await game.send('__META__:p', 'Escape');
    expect(readQuestions(game.takeEvents())).toEqual(['Do you really want to pray?']);
    await game.runCommand('numberpad');
    await game.send('1');
    // With the number pad on, these digits mean left, right, up and down. It is turned off again
    // below, as the other tests share the game.
    expect(await takeStep('4682')).toBe(true);
    await game.runCommand('numberpad');
    await game.send('0');
    expect(game.session.position.numberPadModeEnabled).toBe(false);
  });
});
