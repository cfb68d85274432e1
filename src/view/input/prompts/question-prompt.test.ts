// @vitest-environment happy-dom
import { beforeEach, describe, expect, it } from 'vitest';
import type { AskedFor, QuestionEvent, RuntimeMenuItem } from '../../../runtime/protocol';
import { createQuestion } from '../../../runtime/question';
import type { QuestionDialogState } from '../../interface/game-ui-state';
import { FixtureInput } from '../input-fixture';
import { cancelActivePrompt } from './closing';

/**
 * Made anew for each test, so nothing sent or published by one test reaches the next. Within a
 * test, `takeSent` yields what was sent since it was last called, which lets the step tables below
 * check each step alone.
 */
let input: FixtureInput;
beforeEach(() => {
  input = new FixtureInput();
});

/**
 * The state that the dialog was given last; null once the question has closed.
 */
const published = () => input.getPublished('setQuestion') as QuestionDialogState | null;

/** Each text names a line that is chosen with its first letter; a text in capitals is a header. */
function ask(asks: AskedFor, texts: string[] = [], more: Partial<QuestionEvent> = {}) {
  // Headers take up an index as well: in FOOD, apple, bread the input of bread ends in 2.
  const lines = texts.map((text, menuIndex) => {
    const isCategory = text === text.toUpperCase();
    const accelerator = isCategory ? '' : text[0];
    return { text, accelerator, menuIndex, isCategory, isSelectable: !isCategory } as RuntimeMenuItem;
  });
  // `more` is spread last, so a test can replace the lines or turn off `takesCount`.
  input.view.question.showQuestion(createQuestion(asks, 'What?', { lines, takesCount: true, ...more }));
  return input.view.question;
}

/**
 * An empty string types nothing, which the step tables use for a choice without a count.
 */
function type(keys: string) {
  for (const key of keys) input.view.question.typeCount(key);
}

// The same preselected line is treated in two ways: where several are taken it starts out
// selected, where one is wanted it only gets the focus, so that confirming would take it.
it('keeps what the game has chosen beforehand', () => {
  const lines = ['pray', 'quit', 'die'].map((text, menuIndex) => {
    const isSelected = text === 'quit';
    return { text, accelerator: text[0], menuIndex, isSelectable: true, isSelected } as RuntimeMenuItem;
  });
  ask('lines', [], { lines });
  expect(published()).toMatchObject({ selectedAccelerators: ['q'] });
  ask('line', [], { lines });
  expect(published()).toMatchObject({ activeMenuSelectionInput: '__MENU_SELECT__:1' });
});

describe('a plain question', () => {
  // The first answer clears the question, and the second call returns early because none is open.
  // Without that check the game would get a stray "y" as input for whatever comes next.
  it('closes with its answer, once', () => {
    const question = ask('choice', [], { keys: ['y', 'n'] });
    question.chooseQuestionChoice('y');
    question.chooseQuestionChoice('y');
    expect(input.takeSent()).toEqual(['y']);
    expect([input.view.inputState.question, published()]).toEqual([null, null]);
  });

  // A leading zero goes as soon as another digit follows: "0", then "1", then "12". The digits and
  // the key are sent as one sequence, hence the nested array. Without `takesCount` a digit is
  // refused and no count appears.
  it('sends the count digit by digit before the answer', () => {
    const question = ask('item', ['apple'], { keys: ['a', '*'] });
    type('012');
    expect(published()?.pendingSelectionCount).toBe(12);
    question.chooseQuestionChoice('a');
    expect(input.takeSent()).toEqual([['1', '2', 'a']]);
    ask('item', ['apple'], { keys: ['a', '*'], takesCount: false });
    type('3');
    expect(published()?.pendingSelectionCount).toBeNull();
  });

  it('takes only its own keys, unless it asks for any', () => {
    const keys = ['y', 'n'];
    // Only "choice" is strict. It tries the key as typed, then in lower and upper case, so "Y"
    // finds "y" and "q" finds the quiet "Q", while "x" and "^" are refused. For the other kinds
    // any single character will do, even when keys are listed.
    const cases: [AskedFor, Partial<QuestionEvent>, string][] = [
      ['choice', { keys, quietKeys: ['Q'] }, 'yYqQ'],
      ['key', {}, 'yYqQx^'],
      ['key', { keys }, 'yYqQx^'],
      ['item', { keys }, 'yYqQx^'],
      ['letter', { keys }, 'yYqQx^'],
    ];
    for (const [asks, more, taken] of cases) {
      const question = ask(asks, [], more);
      expect([...'yYqQx^'].filter((key) => question.resolveKey(key) !== null).join('')).toBe(taken);
    }
  });
});

it('counts up to 999999', () => {
  const question = ask('item', [], { keys: ['a'] });
  // Each step goes on from the count that the last one left. A typed 0 stays 0, but stepping down
  // to 0 drops the count. Typing stops at six digits, so the final 8 is lost, and setting a count
  // cuts off fractions.
  const steps: [() => void, number | null][] = [
    [() => type('0'), 0],
    [() => question.stepQuestionSelectionCount(1), 1],
    [() => question.stepQuestionSelectionCount(-1), null],
    [() => type('9999998'), 999_999],
    [() => question.stepQuestionSelectionCount(1), 999_999],
    [() => question.setQuestionSelectionCount(7.9), 7],
    [() => question.setQuestionSelectionCount(null), null],
  ];
  for (const [step, count] of steps) {
    step();
    expect(published()?.pendingSelectionCount).toBe(count);
  }
});

describe('a menu', () => {
  it('is answered with a line, by its letter, by its input or by the focus', () => {
    const answers: ((question: ReturnType<typeof ask>) => void)[] = [
      (question) => question.chooseQuestionChoice('b'),
      (question) => question.chooseQuestionChoice('__MENU_SELECT__:2'),
      (question) => {
        question.syncQuestionSelectionFocus('__MENU_SELECT__:2');
        question.confirmQuestionMenuChoice();
      },
    ];
    for (const answer of answers) {
      const question = ask('line', ['FOOD', 'apple', 'bread']);
      // No line has this letter, and a menu that asks for a line takes no other keys, so the
      // question must stay open and send nothing.
      question.chooseQuestionChoice('z');
      expect(input.view.inputState.question).not.toBeNull();
      answer(question);
      expect(input.takeSent()).toEqual(['__MENU_SELECT__:2']);
      expect(input.view.inputState.question).toBeNull();
    }
  });

  // A count of 0 is not the same as no count: it means none of the line, so the menu is left with
  // Escape instead of the line being sent.
  it('is left when none are meant', () => {
    const question = ask('line', ['apple']);
    type('0');
    question.chooseQuestionChoice('a');
    expect(input.takeSent()).toEqual(['Escape']);
  });

  // The letter "B" differs from the "b" of bread, so it passes through as the letter of a thing
  // that isn't listed. A digit is no answer here, since it belongs to the count, and "^" is
  // neither a letter nor "$".
  it('of things takes the letter of any other thing', () => {
    const question = ask('item', ['apple', 'bread']);
    type('12');
    expect(['a', 'B', '3', '^'].map((key) => question.resolveKey(key))).toEqual([
      '__MENU_SELECT__:0',
      'B',
      null,
      null,
    ]);
    question.chooseQuestionChoice('B');
    expect(input.takeSent()).toEqual([['1', '2', 'B']]);
  });

  it('of several things keeps the amount of each line, and gives typed digits to the next', () => {
    const question = ask('lines', ['apple', 'bread']);
    const [apple, bread] = ['__MENU_SELECT__:0', '__MENU_SELECT__:1'];
    const setCount = (count: number | null) => question.setQuestionSelectionCount(count);
    // A nested array in `sent` is one sequence; a plain string was sent by itself. `counts` holds
    // the amounts shown for apple and bread, and `field` the number in the count field, which
    // follows the marked line unless digits are typed.
    const steps: [() => void, sent: unknown[], counts: (number | undefined)[], field: number | null][] = [
      [() => setCount(7), [], [], 7],
      [() => question.togglePickupChoice('a'), [`${apple}:7`], [7], 7],
      [() => setCount(3), [`${apple}:3`], [3], 3],
      [() => question.togglePickupChoice('b'), [bread], [3], null],
      [() => question.stepQuestionSelectionCount(1), [`${bread}:1`], [3, 1], 1],
      [() => question.setQuestionSelectableFocusIndex(0), [], [3, 1], 3],
      [() => setCount(null), [`${apple}:999999999`], [undefined, 1], null],
      [() => type('5'), [], [5, 1], 5],
      [() => question.togglePickupChoice('b'), [`${bread}:5`], [undefined, 5], 5],
      [() => question.togglePickupChoice('b'), [bread], [], null],
      [() => question.togglePickupChoice('b'), [bread], [], null],
      [() => type('2'), [], [undefined, 2], 2],
      [() => question.confirmPickupChoices(), [[`${bread}:2`], 'Enter'], [], null],
    ];
    for (const [step, sent, counts, field] of steps) {
      step();
      const { selectedCounts = {}, pendingSelectionCount = null } = published() ?? {};
      expect(input.takeSent()).toEqual(sent);
      expect([selectedCounts[apple], selectedCounts[bread]]).toEqual([counts[0], counts[1]]);
      expect(pendingSelectionCount).toBe(field);
    }
  });

  it('turns its pages, and the focus keeps its place where it can', () => {
    const texts = Array.from({ length: 60 }, () => 'a rock');
    const question = ask('line', texts);
    question.setQuestionSelectableFocusIndex(3);
    question.goToNextQuestionMenuPage();
    expect(published()).toMatchObject({ menuPageIndex: 1, activeMenuSelectionInput: '__MENU_SELECT__:55' });
    question.goToPreviousQuestionMenuPage();
    question.setQuestionSelectableFocusIndex(20);
    question.goToLastQuestionMenuPage();
    expect(published()).toMatchObject({ menuPageIndex: 1, activeMenuSelectionInput: '__MENU_SELECT__:52' });
    const publications = input.published.length;
    question.goToNextQuestionMenuPage();
    expect(input.published).toHaveLength(publications);
  });
});

describe('a menu with several choices', () => {
  const LOOT = ['WEAPONS', 'axe', 'bow', 'GEMS', 'coral'];
  // The headers at 0 and 3 count as places, so the three things have the indexes 1, 2 and 4.
  const [AXE, BOW, CORAL] = [1, 2, 4].map((index) => `__MENU_SELECT__:${index}`);

  it('tells the game of every change at once, and of the end', () => {
    const question = ask('lines', LOOT);
    // A count given to a selected line changes its amount and keeps it selected, as with 5 for the
    // axe; without a count the same key unselects it. A count of 0 unselects too, and an unknown
    // letter does nothing.
    const steps: [keys: string, choice: string, sent: unknown[], selected: string][] = [
      ['3', 'a', [`${AXE}:3`], 'a'],
      ['', BOW, [BOW], 'ab'],
      ['5', 'a', [`${AXE}:5`], 'ab'],
      ['', 'a', [AXE], 'b'],
      ['0', 'b', [BOW], ''],
      ['', BOW, [BOW], 'b'],
      ['', 'x', [], 'b'],
    ];
    for (const [keys, choice, sent, selected] of steps) {
      type(keys);
      question.togglePickupChoice(choice);
      expect([input.takeSent(), published()?.selectedAccelerators.join('')]).toEqual([sent, selected]);
    }
    // Where several are taken, the general answer method only toggles the line and leaves the menu
    // open; it ends with Enter.
    question.chooseQuestionChoice('c');
    expect(published()).toMatchObject({ allPickupSelected: false, selectedCounts: {} });
    question.confirmPickupChoices();
    expect([input.takeSent(), published()]).toEqual([[CORAL, 'Enter'], null]);
  });

  it('has keys for many lines, and forgets a count that the key has no use for', () => {
    const question = ask('lines', LOOT);
    // The last character is the shortcut, and what stands before it is typed as a count. The
    // second "." finds everything selected and sends nothing, yet the key still counts as handled.
    // The 4 before "-" is dropped: the inputs carry no amount, and the count field is empty
    // afterwards.
    const steps: [keys: string, sent: unknown[], selected: string, count?: number][] = [
      ['.', [[AXE, BOW, CORAL]], 'abc'],
      ['.', [], 'abc'],
      ['@', [[AXE, BOW, CORAL]], ''],
      ['2,', [[`${AXE}:2`, `${BOW}:2`, `${CORAL}:2`]], 'abc', 2],
      ['4-', [[AXE, BOW, CORAL]], ''],
      ['~', [[AXE, BOW, CORAL]], 'abc'],
      ['\\', [[AXE, BOW, CORAL]], ''],
    ];
    for (const [keys, sent, selected, count = null] of steps) {
      type(keys.slice(0, -1));
      expect(question.handlePickupDialogShortcutKey(keys.slice(-1))).toBe(true);
      expect([input.takeSent(), published()?.selectedAccelerators.join('')]).toEqual([sent, selected]);
      expect(published()?.pendingSelectionCount).toBe(count);
    }
    // The letter of a line is no shortcut, so it is left for the caller to handle.
    expect(question.handlePickupDialogShortcutKey('a')).toBe(false);
  });

  it("lets the game's own keys go before those for many lines and for pages", () => {
    const keys = [...'^>.'];
    const own = keys.map((key) => ({ text: key, accelerator: key, isSelectable: true }));
    // With these the menu has 63 choices and thus a second page, so that a key for turning pages
    // would have somewhere to go.
    const others = Array.from({ length: 60 }, () => ({ text: 'x', accelerator: '', isSelectable: true }));
    const lines = [...own, ...others].map((line, menuIndex) => ({ ...line, menuIndex }) as RuntimeMenuItem);
    for (const asks of ['line', 'lines'] as const) {
      for (const [index, key] of keys.entries()) {
        ask(asks, [], { lines });
        input.view.keyboard.handleKeyDown(new KeyboardEvent('keydown', { key }));
        // One plain input shows that the key chose its own line; a shortcut for many lines would
        // have sent a sequence.
        expect(input.takeSent()).toEqual([`__MENU_SELECT__:${index}`]);
      }
    }
  });

  it('selects the rest of a class or of all before it unselects them', () => {
    const items = ['% apple', '! potion', '% bread'].map((text, menuIndex) => {
      const symbol = text[0];
      return {
        text,
        accelerator: '',
        groupAccelerator: symbol,
        menuIndex,
        isSelectable: true,
      } as RuntimeMenuItem;
    });
    const question = ask('lines', [], { lines: items });
    question.togglePickupChoice('a');
    // Only the first apple is selected, so the class isn't complete and just the bread is added.
    // The second press finds both selected and unselects both. Toggling all follows the same rule
    // over the whole menu.
    question.handlePickupDialogShortcutKey('%');
    question.handlePickupDialogShortcutKey('%');
    question.toggleAllPickupChoices();
    expect(published()?.allPickupSelected).toBe(true);
    question.toggleAllPickupChoices();
    expect(input.takeSent()).toEqual([
      '__MENU_SELECT__:0',
      ['__MENU_SELECT__:2'],
      ['__MENU_SELECT__:0', '__MENU_SELECT__:2'],
      ['__MENU_SELECT__:0', '__MENU_SELECT__:1', '__MENU_SELECT__:2'],
      ['__MENU_SELECT__:0', '__MENU_SELECT__:1', '__MENU_SELECT__:2'],
    ]);
  });
});

describe('the focus', () => {
  /** The text of the focused line, or the name of the focused button. */
  function getFocus(): string | null {
    const state = published();
    const line = state?.menuItems.find(
      ({ selectionInput }) => selectionInput === state.activeMenuSelectionInput,
    );
    // The button comes first, since no line is published as active while a button has the focus.
    return state?.activeActionButton ?? line?.text ?? null;
  }

  const PICKUP = 'lines';
  const NAME = 'line';
  // The focus starts on the first line. Arrows stop at the last button, while Tab goes round: with
  // one line and two buttons, three tabs lead back to axe. Left from the first button returns to
  // the last line, as Up does from any button. Where one line is wanted, cancel is the only
  // button.
  it.each<[AskedFor, string[], string, string]>([
    [PICKUP, ['axe', 'bow'], 'down down right down down', 'bow confirm select-all cancel cancel'],
    [PICKUP, ['axe', 'bow'], 'down down left down up', 'bow confirm bow confirm bow'],
    [PICKUP, ['axe', 'bow'], 'up up left', 'bow axe bow'],
    [PICKUP, ['axe'], 'tab tab tab back', 'confirm cancel axe cancel'],
    [NAME, ['axe', 'bow'], 'tab tab tab back back back', 'bow cancel axe cancel bow axe'],
  ])('of %s with %j goes by %s to %s', (text, lines, moves, places) => {
    const question = ask(text, lines);
    const visited = moves.split(' ').map((move) => {
      if (move === 'tab' || move === 'back') question.moveQuestionDialogTabFocus(move === 'back');
      else question.moveQuestionDialogMenuLikeFocus(move as 'up');
      return getFocus();
    });
    expect(visited.join(' ')).toBe(places);
  });

  // Without lines to choose there are no buttons either. The wrap-around then divides by zero and
  // gives NaN, which does no harm because both focus methods look for an empty list before they
  // use the index.
  it('has nowhere to go among texts', () => {
    const question = ask(NAME, ['NOTHING', 'HERE']);
    expect(question.moveQuestionDialogTabFocus(false)).toBe(false);
    expect(question.moveQuestionDialogMenuLikeFocus('down')).toBe(false);
    expect(getFocus()).toBeNull();
  });

  it('follows the page, which hears nothing that it knows', () => {
    const question = ask(PICKUP, ['axe', 'bow']);
    question.syncQuestionSelectionFocus('__MENU_SELECT__:1');
    expect(getFocus()).toBe('bow');
    question.syncQuestionActionFocus('select-all');
    // The count of publications must stay the same when the dialog reports a focus that is already
    // known; otherwise publishing and focusing would set each other off endlessly.
    const publications = input.published.length;
    question.syncQuestionActionFocus('select-all');
    expect([getFocus(), input.published.length]).toEqual(['select-all', publications]);
    // Selecting all moves the focus from the button to the first line that changed, axe, so the
    // letter synced next already has the focus.
    question.activateFocusedQuestionAction();
    question.syncQuestionSelectionFocus('a');
    expect([getFocus(), published()?.allPickupSelected]).toEqual(['axe', true]);
  });
});

it('cancels what the game waits for', () => {
  const { directionQuestion, inputState, positionInput, textRequest } = input.view;
  // The prompts are opened one after another on the same view, so each must be fully closed before
  // the next. The last row opens nothing and expects nothing sent, which also shows that no
  // earlier prompt was left waiting.
  const prompts: [() => void, unknown[]][] = [
    [() => ask('choice'), ['Escape']],
    [() => directionQuestion.showDirectionQuestion('In what direction?'), ['Escape']],
    [() => textRequest.showTextInputRequest('What name?'), ['Escape']],
    [() => positionInput.setPositionInputMode(true), ['Escape']],
    [() => Object.assign(inputState, { isTypingCount: true }), ['Escape']],
    [() => Object.assign(inputState, { isTypingCount: false }), []],
  ];
  for (const [open, sent] of prompts) {
    open();
    cancelActivePrompt(input.view);
    expect(input.takeSent()).toEqual(sent);
    expect([inputState.question, inputState.isInDirectionQuestion]).toEqual([null, false]);
  }
});
