import { describe, expect, it, vi } from 'vitest';
import { expandLegacyQuestionChoiceSpec } from '../../choice-letters';
import type { RuntimeMenuItem } from '../../protocol';
import { holdClock, NOW } from '../fixed-clock';
import { buildLegacySlashEmInventoryQuestionMenuItems } from '../menus/legacy-item-questions';
import { createSessionFixture } from '../session-fixture';
import { resolveEscapeChoice } from '../state/asked-question';

const code = (character: string) => character.charCodeAt(0);

holdClock();

describe('yes/no questions', () => {
  it.each([
    ['yn', 'n', 'n'],
    ['ynq', 'y', 'q'],
    ['q', '', 'q'],
    ['ynaq', 'q', 'q'],
    // Escape must never agree to anything.
    ['yn', 'y', 'n'],
    ['ynaq', 'a', 'q'],
    ['abn or ?*', 'n', null],
    ['rl', 'r', 'r'],
    ['rl', '', '\0'],
    ['', 'n', null],
  ])('Escape for the choices "%s" with the default "%s" is %s', (choices, defaultChoice, expected) => {
    expect(resolveEscapeChoice({ choices, defaultChoice: defaultChoice ? code(defaultChoice) : 0 })).toBe(
      expected,
    );
  });

  it('answers Escape itself, but leaves a cancelled wait cancelled', async () => {
    const { session, eventsOf } = createSessionFixture();
    const answer = session.prompts.handleYnFunction('Really attack?', 'yn', code('n'));
    session.sendInput('Escape');
    expect(await answer).toBe(code('n'));
    expect(session.question.activeYnPrompt).toBeNull();
    const cancelled = session.prompts.handleYnFunction('Really attack?', 'yn', code('n'));
    session.shutdown('test');
    expect(await cancelled).toBe(27);
    expect(eventsOf('question')).toHaveLength(2);
  });

  it('asks for a direction with an event of its own, and not at all when the key is queued', async () => {
    const { session, events } = createSessionFixture();
    session.sendInput('4');
    expect(session.prompts.handleYnFunction('In what Direction?', null, 0)).toBe(code('4'));
    expect(session.prompts.handleYnFunction('Die?', 'yn', 0)).toBeInstanceOf(Promise);
    const answer = session.prompts.handleYnFunction('In what Direction?', null, 0);
    session.sendInput('6');
    expect(await answer).toBe(code('6'));
    expect(events.map((event) => event.type)).toEqual(['question', 'direction_question']);
  });

  it('answers the start-up questions of an interrupted game', () => {
    const recover = 'There is already a game in progress under your name. Destroy old game or recover?';
    const resume = { mode: 'resume', resumeCategory: 'autosave', name: 'Tarn' } as const;
    const { session, events } = createSessionFixture('3.6.7', { characterCreation: resume });
    expect(session.prompts.handleYnFunction(recover, 'dRq', 0)).toBe(code('r'));
    expect(session.prompts.handleYnFunction(recover, 'yn', 0)).toBe(code('y'));
    expect(session.prompts.handleYnFunction('Take out what types of objects?', 'abc', 0)).toBe(code('a'));
    expect(events).toEqual([]);
  });

  it("lists the items of a SLASH'EM question by itself once, then asks the player", async () => {
    const { session, eventsOf } = createSessionFixture('slashem');
    const ask = () => session.prompts.handleYnFunction('What do you want to eat? [b or ?*]', '', 0);
    session.menus.latestInventoryItems = [inventoryLine('b', 'an apple')];
    expect(ask()).toBe(code('*'));
    const answer = ask();
    expect(eventsOf('question')[0].menuItems).toMatchObject([{ text: 'an apple' }]);
    session.sendInput('b');
    expect(await answer).toBe(code('b'));
    vi.setSystemTime(NOW + 2501);
    expect(ask()).toBe(code('*'));
    session.prompts.handleNhPoskey(2000, 2004, 2008);
    expect(ask(), 'the next command').toBe(code('*'));
  });

  it('takes an answer as it is, whatever menu was open before', async () => {
    const { session } = createSessionFixture();
    session.menus.currentMenuItems = [inventoryLine('/', 'something on the map')];
    session.menus.currentMenuQuestionText = 'What do you want to look at:';
    const answer = session.prompts.handleYnFunction('What do you want to call it?', '', 0);
    session.sendInput('/');
    expect(await answer).toBe(code('/'));
  });

  it("asks the player at once where SLASH'EM takes the bare hands for an answer", async () => {
    const { session, eventsOf } = createSessionFixture('slashem');
    session.menus.latestInventoryItems = [inventoryLine('a', 'a dagger')];
    const answer = session.prompts.handleYnFunction('What do you want to wield? [- a or ?*]', '', 0);
    expect(eventsOf('question')[0].menuItems).toMatchObject([{ text: 'a dagger' }]);
    session.sendInput('-');
    expect(await answer).toBe(code('-'));
  });

  it.each([
    ['-:unwield', '-'],
    ['a:wield', '*'],
  ])("answers SLASH'EM for what the page has chosen (%s)", (selection, answer) => {
    const { session } = createSessionFixture('slashem');
    session.sendInput(`__INVCTX_SELECT__:${selection}`);
    expect(session.prompts.handleYnFunction('What do you want to wield? [- a or ?*]', '', 0)).toBe(
      code(answer),
    );
  });

  it("takes the place of a SLASH'EM item for that item, whatever menu was open before", async () => {
    const { session } = createSessionFixture('slashem');
    session.menus.latestInventoryItems = [inventoryLine('b', 'an apple')];
    session.menus.currentMenuItems = [inventoryLine('x', 'a loadstone')];
    const ask = () => session.prompts.handleYnFunction('What do you want to eat? [b or ?*]', '', 0);
    ask();
    const answer = ask();
    session.sendInput('__MENU_SELECT__:0');
    expect(await answer).toBe(code('b'));
  });

  it('carries a look at a map cell through the questions it expects, and escapes from others', () => {
    const { session } = createSessionFixture('slashem');
    session.sendInput('__CTX_LOOK_INFO_PROBE__');
    expect(session.prompts.handleYnFunction('Specify unknown object by cursor?', 'ynq', code('q'))).toBe(
      code('y'),
    );
    expect(session.cellLook.stage).toBe('await_mouse_target');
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

describe("SLASH'EM item questions", () => {
  it.each([
    ['a-d or ?', 'abcd?'],
    ['d-a', 'dcba'],
    ['- $ a,c/d | A-C or E', '$acdABCE'],
    ['a-Z', 'aZ'],
    ['3-5', '345'],
  ])('expands "%s"', (spec, letters) => {
    expect(expandLegacyQuestionChoiceSpec(spec).join('')).toBe(letters);
  });

  it('offers the lines with their headers, or none when one is missing', () => {
    const inventory = [
      inventoryLine('', 'Weapons', true),
      inventoryLine('a', 'a dagger'),
      inventoryLine('', 'Food', true),
      inventoryLine('b', 'an apple'),
      inventoryLine('B', 'a pear'),
    ];
    const offer = (question: string) => {
      return buildLegacySlashEmInventoryQuestionMenuItems(question, '', inventory).map((item) => item.text);
    };
    expect(offer('Eat what? [B or ?*]')).toEqual(['Food', 'a pear']);
    expect(offer('Eat what? [bc or ?*]')).toEqual([]);
    expect(offer('Eat what? [b]')).toEqual([]);
  });
});

describe('text prompts', () => {
  it('writes lines in the order in which they came, each cut at a whole character', async () => {
    const { session, module, eventsOf } = createSessionFixture();
    const buffer = module._malloc(256);
    const ask = (prompt: string) => session.prompts.handleGetlin(prompt, buffer);
    session.sendInput('Frodo');
    session.sendInput('__TEXT_INPUT__: Sam ');
    session.sendInput('__TEXT_INPUT__:');
    for (const line of ['Frodo', ' Sam ']) {
      expect(ask('Who?')).toBe(0);
      expect(module.UTF8ToString(buffer)).toBe(line);
    }
    const answer = ask('Who?');
    expect(eventsOf('text_request')).toEqual([{ type: 'text_request', text: 'Who?', maxLength: 256 }]);
    session.sendInput(`__TEXT_INPUT__:${'é'.repeat(200)}`);
    expect(await answer).toBe(0);
    expect(module.UTF8ToString(buffer, 256)).toBe('é'.repeat(127));
  });

  it.each([
    ['What do you want to name this?', '__TEXT_INPUT__:', ''],
    ['To what level do you want to teleport?', 'Escape', '\u001b'],
    // The game would take Escape for a wish for anything.
    ['For what do you wish?', 'Escape', 'nothing'],
  ])('answers "%s" and %s with what the game understands', async (prompt, input, expected) => {
    const { session, module, writeText } = createSessionFixture();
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
    expect(module.UTF8ToString(buffer)).toBe('\u001b');
    expect(session.prompts.handleGetlin('Three?', module.HEAPU8.length)).toBe(0);
    expect(session.textInput.pendingTextRequest?.prompt).toBe('Two?');
  });
});

function inventoryLine(accelerator: string, text: string, isCategory = false): RuntimeMenuItem {
  return {
    text,
    accelerator,
    originalAccelerator: accelerator,
    groupAccelerator: '',
    originalGroupAccelerator: '',
    identifier: isCategory ? 0 : 1,
    window: 4,
    glyph: 0,
    glyphChar: '',
    isTileApplicable: false,
    isCategory,
    isSelectable: !isCategory,
    menuIndex: 0,
  };
}
