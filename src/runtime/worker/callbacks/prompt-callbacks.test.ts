/*
 * Drives the prompt callbacks through a session: the tests call them as the game would, send input
 * as the page would, and compare answer codes, buffers and events. Where it matters, awaits sets
 * beforehand what kind of answer the game wants, as the wording of a question doesn't settle that.
 * A callback that finds its answer at once returns a plain number, otherwise a promise. A number
 * expected without await therefore also shows that the player wasn't waited for.
 */
import { describe, expect, it } from 'vitest';
import type { QuestionEvent } from '../../protocol';
import { createQuestion } from '../../question';
import { holdClock } from '../fixed-clock-fixture';
import type { AwaitedAnswer } from '../input/awaited-input';
import { createSessionFixture } from '../session-fixture';
import { resolveEscapeChoice } from '../state/asked-question';
import { readChoices } from '../texts/offered-keys';

const code = (character: string) => character.charCodeAt(0);

holdClock();

describe('questions without a menu', () => {
  it.each([
    ['yn', 'n', 'n'],
    ['ynq', 'y', 'q'],
    ['q', '', 'q'],
    ['ynaq', 'q', 'q'],
    // Escape must never agree to anything.
    ['yn', 'y', 'n'],
    ['ynaq', 'a', 'q'],
    [':o q or ?', '?', 'q'],
    ['ab\u001bq', 'a', 'q'],
    ['rl', 'r', 'r'],
    ['rl', '', '\0'],
  ])('Escape for the choices %j with the default "%s" is %j', (choices, defaultKey, expected) => {
    // The rows expect q to win wherever it is offered, even behind the escape character, then n,
    // then the default. "rl" without a default has none of these and yields a zero character.
    const question = createQuestion('choice', 'What?', { ...readChoices(choices), defaultKey });
    expect(resolveEscapeChoice(question)).toBe(expected);
  });

  it('answers Escape itself, but leaves a cancelled wait cancelled', async () => {
    const { session, eventsOf } = createSessionFixture();
    const answer = session.prompts.handleYnFunction('Really attack?', 'yn', code('n'));
    session.sendInput('Escape');
    expect(await answer).toBe(code('n'));
    // The promise settles after the question has been forgotten, so this holds as soon as the
    // await is over.
    expect(session.question.waiting).toBeNull();
    const cancelled = session.prompts.handleYnFunction('Really attack?', 'yn', code('n'));
    session.shutdown('test');
    // Closing the session gives 27, the code of Escape itself, not the 110 that a player's Escape
    // is turned into here.
    expect(await cancelled).toBe(27);
    expect(eventsOf('question')).toHaveLength(2);
  });

  it.each<[AwaitedAnswer, string, string, Partial<QuestionEvent>]>([
    ['choice', 'Really?', 'yn', { asks: 'choice', text: 'Really?', keys: ['y', 'n'], defaultKey: 'n' }],
    // How many of a stack.
    ['choice', 'Drop it?', 'yn#aq', { asks: 'choice', keys: ['y', 'n', 'a', 'q'], takesCount: true }],
    ['choice', 'What?', ':o q or ?\u001bib', { keys: [':', 'o', 'q', '?'], quietKeys: ['i', 'b'] }],
    ['report', 'Do you want to see your conduct?', 'ynq', { asks: 'choice', isReport: true }],
    ['direction', 'In what direction? [hjkl><]', '', { asks: 'direction', text: 'In what direction?' }],
    ['direction', 'Enter it[. to end]: ', '', { asks: 'direction', text: 'Enter it[. to end]: ' }],
    ['key', 'What command?', '', { asks: 'key', text: 'What command?', keys: [], takesCount: false }],
    ['key', 'Cast which spell? [a-c *?]', '', { asks: 'key', keys: ['a', 'b', 'c', '*', '?'] }],
    ['item', 'Eat what? [- a-c or ?*,]', '', { asks: 'item', text: 'Eat what?', keys: [...'-abc?*,'] }],
    ['counted-item', 'Drop what? [$aC-E or ?*]', '', { keys: [...'$aCDE?*'], takesCount: true }],
    ['letter', 'Adjust letter to what [b-d]?', '', { asks: 'letter', keys: ['b', 'c', 'd'] }],
  ])('tells the page of a question for a %s: %s', (awaited, text, choices, expected) => {
    const { session, awaits, eventsOf } = createSessionFixture();
    awaits(awaited);
    // The question goes out before the callback returns, so the answer needn't be awaited. A range
    // such as C-E is spelled out as C, D and E. The bracket in "Enter it[. to end]: " stays in the
    // text because more follows it.
    void session.prompts.handleYnFunction(text, choices, code('n'));
    expect(eventsOf('question')).toMatchObject([expected]);
  });

  it('takes a space for a space where any key is an answer', async () => {
    const { session, awaits } = createSessionFixture();
    awaits('key');
    const answer = session.prompts.handleYnFunction('What do you look for?', '', 0);
    session.sendInput(' ');
    expect(await answer).toBe(code(' '));
  });

  it('asks nothing that a queued key answers', () => {
    const { session, events, awaits } = createSessionFixture();
    awaits('direction');
    session.sendInput('4');
    // The 4 was sent before the question came, so it is used at once, as code 52, and no event
    // goes out. Null choices count as an empty string.
    expect(session.prompts.handleYnFunction('In what direction?', null, 0)).toBe(code('4'));
    expect(events).toEqual([]);
  });

  it('answers the start-up questions of an interrupted game', () => {
    const recover = 'There is already a game in progress under your name. Destroy old game or recover?';
    const resume = { mode: 'resume', resumeCategory: 'autosave', name: 'Tarn' } as const;
    const { session, events } = createSessionFixture('3.6.7', { characterCreation: resume });
    // "dRq" has an R, which is matched in either case and answered with r; "yn" has none, so the
    // answer there is y.
    expect(session.prompts.handleYnFunction(recover, 'dRq', 0)).toBe(code('r'));
    expect(session.prompts.handleYnFunction(recover, 'yn', 0)).toBe(code('y'));
    expect(events).toEqual([]);
  });

  it('carries a look at a map cell through the questions it expects, and escapes from others', () => {
    const { session } = createSessionFixture('slashem');
    session.sendInput('__CTX_LOOK_INFO_PROBE__');
    expect(session.prompts.handleYnFunction('Specify unknown object by cursor?', 'ynq', code('q'))).toBe(
      code('y'),
    );
    expect(session.cellLook.stage).toBe('await_mouse_target');
    // A question that the look doesn't expect gets a plain Escape, 27, in place of the default n,
    // and ends the look.
    expect(session.prompts.handleYnFunction('Really quit?', 'yn', code('n'))).toBe(27);
    expect(session.cellLook.stage).toBe('none');
  });
});

it('asks nobody whether he wants the pages about a cell that he has asked about', () => {
  const { session } = createSessionFixture('3.6.7');
  session.sendInput('__CTX_LOOK_INFO_PROBE__');
  expect(session.cellLook.followClick()).toEqual([':', 'Escape']);
  for (const name of ['wizard', 'human valkyrie']) {
    expect(session.prompts.handleYnFunction(`More info about "${name}"?`, 'yn', code('n'))).toBe(code('n'));
  }
});

describe('text prompts', () => {
  it('writes lines in the order in which they came, each cut at a whole character', async () => {
    const { session, module, eventsOf } = createSessionFixture();
    const buffer = module._malloc(256);
    const ask = (prompt: string) => session.prompts.handleGetlin(prompt, buffer);
    session.sendInput('Frodo');
    session.sendInput('__TEXT_INPUT__: Sam ');
    // This empty line comes before any prompt and isn't kept: the third ask below still has to
    // wait.
    session.sendInput('__TEXT_INPUT__:');
    for (const line of ['Frodo', ' Sam ']) {
      expect(ask('Who?')).toBe(0);
      expect(module.UTF8ToString(buffer)).toBe(line);
    }
    const answer = ask('Who?');
    expect(eventsOf('text_request')).toEqual([{ type: 'text_request', text: 'Who?', maxLength: 256 }]);
    session.sendInput(`__TEXT_INPUT__:${'é'.repeat(200)}`);
    expect(await answer).toBe(0);
    // Each é takes two bytes in UTF-8. One of the 256 bytes goes to the closing zero, so 127
    // characters fill 254 of the other 255, and a 128th wouldn't fit whole.
    expect(module.UTF8ToString(buffer, 256)).toBe('é'.repeat(127));
  });

  it.each([
    ['What do you want to name this?', '__TEXT_INPUT__:', ''],
    ['To what level do you want to teleport?', 'Escape', '\u001b'],
    // The game would take Escape for a wish for anything.
    ['For what do you wish?', 'Escape', 'nothing'],
  ])('answers "%s" and %s with what the game understands', async (prompt, input, expected) => {
    const { session, module, writeText } = createSessionFixture();
    // The old content shows whether an empty answer was really written.
    const buffer = writeText('before');
    const answer = session.prompts.handleGetlin(prompt, buffer);
    session.sendInput(input);
    expect(await answer).toBe(0);
    expect(module.UTF8ToString(buffer)).toBe(expected);
  });

  it('cancels a prompt that still waits when the next one comes, and ignores a bad buffer', async () => {
    const { session, module, writeText } = createSessionFixture();
    const buffer = writeText('before');
    const first = session.prompts.handleGetlin('One?', buffer);
    session.prompts.handleGetlin('Two?', writeText('other'));
    expect(await first).toBe(0);
    // The cancelled prompt finds an escape character in its own buffer, though its callback
    // returns 0 like any other.
    expect(module.UTF8ToString(buffer)).toBe('\u001b');
    // The heap's length is the first address outside it. Such a call returns before it touches the
    // open request, so "Two?" goes on waiting.
    expect(session.prompts.handleGetlin('Three?', module.HEAPU8.length)).toBe(0);
    expect(session.textInput.pendingTextRequest?.prompt).toBe('Two?');
  });
});
