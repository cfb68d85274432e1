// @vitest-environment happy-dom
import { afterEach, describe, expect, it } from 'vitest';
import type { RuntimeMenuItem } from '../../../runtime/protocol';
import { createQuestion } from '../../../runtime/question';
import { gameUiStore } from '../../interface/game-ui-store';
import { FixtureInput } from '../input-fixture';

const NUMBER_PAD = ['number_pad:1'];
/**
 * With this yaw the top of the view is the east of the map, so "up" means `l` and "right" means
 * `j`.
 */
const EAST_YAW = -Math.PI / 2;
/**
 * The letters are `a`, `b` and `c` with the indexes 0, 1 and 2. A chosen line is sent by its
 * index, so `b` becomes `__MENU_SELECT__:1`.
 */
const ITEMS = ['apple', 'bow', 'cloak'].map((text, menuIndex) => {
  const accelerator = text[0];
  return { text, accelerator, menuIndex, isSelectable: true, isCategory: false } as RuntimeMenuItem;
});

/**
 * Returns a `setUp` that shows a question. Lines make it a menu, which takes several choices just
 * for the text "Pick up what?". Without lines, given choices make a plain question, and without
 * those any key may answer.
 */
const ask =
  (text: string, choices = '', lines: RuntimeMenuItem[] = []) =>
  (input: FixtureInput) => {
    const menu = text === 'Pick up what?' ? 'lines' : 'line';
    const asks = lines.length > 0 ? menu : choices ? 'choice' : 'key';
    const question = createQuestion(asks, text, { keys: [...choices], lines, takesCount: lines.length > 0 });
    input.view.question.showQuestion(question);
  };
const pickPosition =
  (origin: 'direct' | 'travel') =>
  ({ view }: FixtureInput) =>
    view.positionInput.setPositionInputMode(true, origin);

/**
 * One state of the interface and the keys tried in it. In `sent`, an inner array is a sequence
 * that goes out as one input, such as `['G', 'l']`, while an empty outer array means that the game
 * hears nothing.
 */
interface Situation {
  options?: ConstructorParameters<typeof FixtureInput>[0];
  setUp?(input: FixtureInput): void;
  /** A key (with its modifiers and place, where they matter), what the game gets, and whether the browser gets it too. */
  keys: [key: string | KeyboardEventInit, sent: (string | string[])[], prevented: boolean][];
}

/**
 * The keys of a situation don't follow one another: each is pressed in a fresh input. Compare the
 * same key across situations to see what a state changes: the 5 of the number pad rests with `.`,
 * but is sent as `Numpad5` where digits are directions.
 */
const SITUATIONS: Record<string, Situation> = {
  'nothing is open': {
    keys: [
      ['k', ['k'], true],
      ['K', ['K'], true],
      ['x', ['x'], true],
      ['<', ['<'], true],
      ['ArrowUp', ['k'], true],
      ['PageDown', ['n'], true],
      [{ key: '8', code: 'Numpad8' }, ['k'], true],
      [{ key: '5', code: 'Numpad5' }, ['.'], true],
      ['2', ['2'], true],
      [' ', ['.'], true],
      ['i', ['i'], true],
      ['I', ['I'], true],
      ['Enter', ['click 10,5 0'], true],
      [{ key: 'Enter', shiftKey: true }, ['Enter'], true],
      ['Escape', [], true],
      [{ key: 'p', ctrlKey: true }, ['__CTRL__:p'], true],
      [{ key: 'm', ctrlKey: true }, [], true],
      [{ key: 'i', altKey: true }, ['__META__:i'], true],
      [{ key: '@', code: 'KeyQ', ctrlKey: true, altKey: true, modifierAltGraph: true }, ['@'], true],
      ['#', [], true],
      [{ key: '3', code: 'Digit3', shiftKey: true }, ['3'], true],
      ['Shift', [], false],
      ['F5', [], false],
      ['Dead', [], false],
      ['AudioVolumeUp', [], false],
      ['é', [], false],
    ],
  },
  'digits are directions': {
    options: { initOptions: NUMBER_PAD },
    keys: [
      ['8', ['8'], true],
      ['0', ['i'], true],
      [{ key: '8', code: 'Numpad8' }, ['Numpad8'], true],
      [{ key: '5', code: 'Numpad5' }, ['Numpad5'], true],
      ['ArrowUp', ['8'], true],
      ['k', ['k'], true],
    ],
  },
  'the camera looks east': {
    // A quarter turn to the right for whatever is a direction: `k` becomes `l`, and the capital
    // `K` becomes `L`. `x` is no direction and stays as it is.
    setUp: ({ view }) => Object.assign(view.cameras, { cameraYaw: EAST_YAW }),
    keys: [
      ['k', ['l'], true],
      ['K', ['L'], true],
      ['ArrowRight', ['j'], true],
      ['x', ['x'], true],
    ],
  },
  'a count while the camera looks east': {
    options: { initOptions: NUMBER_PAD },
    // Digits must stay what was typed while they make up a count, even from the number pad. The
    // arrow can't be part of a count, so it still turns with the camera, from `8` to `6`.
    setUp: (input) => {
      Object.assign(input.view.cameras, { cameraYaw: EAST_YAW });
      input.view.inputState.isTypingCount = true;
    },
    keys: [
      ['8', ['8'], true],
      [{ key: '8', code: 'Numpad8' }, ['8'], true],
      ['s', ['s'], true],
      ['ArrowUp', ['6'], true],
    ],
  },
  'directions are those of the map': {
    options: { clientOptions: { cameraRelativeMovement: false } },
    // The option is off, so the yaw set here must not change a single one of these keys.
    setUp: ({ view }) => Object.assign(view.cameras, { cameraYaw: EAST_YAW }),
    keys: [
      ['k', ['k'], true],
      ['ArrowUp', ['k'], true],
      [{ key: '8', code: 'Numpad8' }, ['k'], true],
    ],
  },
  'the hero looks east': {
    options: { playMode: 'fps' },
    // All directions turn with the look: forward is `l`, left is `k`, and PageDown, south-east on
    // a map, becomes `b`. A capital `W` runs, but not again while it is held. A capital `A` stays
    // a command, and `f` sends `s`.
    setUp: ({ view }) => Object.assign(view.cameras, { cameraYaw: EAST_YAW }),
    keys: [
      ['w', ['l'], true],
      ['a', ['k'], true],
      ['ArrowDown', ['h'], true],
      ['PageDown', ['b'], true],
      [{ key: '6', code: 'Numpad6' }, ['j'], true],
      [{ key: 'W', shiftKey: true }, [['G', 'l']], true],
      [{ key: 'W', shiftKey: true, repeat: true }, [], true],
      [{ key: 'A', shiftKey: true }, ['A'], true],
      ['f', ['s'], true],
      ['x', ['x'], true],
      ['#', [], true],
    ],
  },
  'the hero looks east, and digits are directions': {
    options: { playMode: 'fps', initOptions: NUMBER_PAD },
    // Forward is now the digit `6`, for the letter `w` and for `8` alike. `k` is not a direction
    // with this option, so it goes out unturned.
    setUp: ({ view }) => Object.assign(view.cameras, { cameraYaw: EAST_YAW }),
    keys: [
      ['w', ['6'], true],
      ['8', ['6'], true],
      ['k', ['k'], true],
    ],
  },
  'the hero looks east, and letters are commands': {
    options: { playMode: 'fps', clientOptions: { fpsWasdKeyboardMovementEnabled: false } },
    // Without walking by letters `w` and `f` reach the game as they are, but `k` is still a
    // direction and turns with the look.
    setUp: ({ view }) => Object.assign(view.cameras, { cameraYaw: EAST_YAW }),
    keys: [
      ['w', ['w'], true],
      ['f', ['f'], true],
      ['k', ['l'], true],
    ],
  },
  'in first person the inventory is open': {
    options: { playMode: 'fps' },
    // The key must not walk behind the dialog, and the browser doesn't get it either.
    setUp: ({ view }) => view.inventory.showInventoryDialog(),
    keys: [['w', [], true]],
  },
  'the hero looks east and is asked for a direction': {
    options: { playMode: 'fps' },
    // Forward, Enter and the space bar all answer with the direction of the look. Here `s` and `a`
    // don't walk: `s` is sent as itself and `a` cancels the question.
    setUp: ({ view }) => {
      Object.assign(view.cameras, { cameraYaw: EAST_YAW });
      view.directionQuestion.showDirectionQuestion('In what direction?');
    },
    keys: [
      ['w', ['l'], true],
      ['Enter', ['l'], true],
      [' ', ['l'], true],
      ['s', ['s'], true],
      ['a', ['Escape'], true],
      [',', ['<'], true],
      ['h', [], true],
    ],
  },
  'the hero looks east and is asked for a place': {
    options: { playMode: 'fps', initOptions: NUMBER_PAD },
    // While a place is asked for, `k` moves the cursor and turns to `6`, although digits are
    // directions and the same key went out as `k` above.
    setUp: (input) => {
      Object.assign(input.view.cameras, { cameraYaw: EAST_YAW });
      pickPosition('direct')(input);
    },
    keys: [
      ['w', ['6'], true],
      ['k', ['6'], true],
      ['s', ['4'], true],
      ['.', ['.'], true],
    ],
  },
  "the game's own command menu is wanted": {
    options: { initOptions: ['extmenu'] },
    keys: [['#', ['#'], true]],
  },
  'the interface loads': {
    // Keys are swallowed while the interface loads, Escape included, so that none reaches a game
    // that isn't shown yet.
    setUp: () => gameUiStore.setState({ loadingVisible: true }),
    keys: [
      ['k', [], true],
      ['Escape', [], true],
    ],
  },
  'a window of the game waits': {
    // The game waits for this window to be dismissed, so Enter, Escape and the space bar all send
    // it a space. Other keys for the game are swallowed instead of being kept for later.
    setUp: ({ view }) => view.infoWindow.showInfoMenuDialog('Look', ['a door'], { blocking: true }),
    keys: [
      [' ', [' '], true],
      ['Enter', [' '], true],
      ['Escape', [' '], true],
      ['k', [], true],
      ['d', [], true],
      [{ key: 'd', ctrlKey: true }, [], true],
      ['Shift', [], false],
      ['#', [], true],
    ],
  },
  'a text lies over a question for a direction': {
    // This window doesn't block: the text explains the question, so directions still answer it
    // from below. The space bar is no answer here, though it rests where nothing is open.
    setUp: ({ view }) => {
      view.directionQuestion.showDirectionQuestion('Which move?');
      view.infoWindow.showInfoMenuDialog('Moves', ['RR  dash']);
    },
    keys: [
      ['l', ['l'], true],
      ['ArrowLeft', ['h'], true],
      ['.', ['.'], true],
      [' ', [], true],
    ],
  },
  'the inventory is open': {
    // The dialog belongs to the interface alone. Opening and closing it tells the game nothing.
    setUp: ({ view }) => view.inventory.showInventoryDialog(),
    keys: [
      ['i', [], true],
      ['Escape', [], true],
      ['Enter', [], true],
      ['ArrowDown', [], true],
    ],
  },
  'a plain question': {
    setUp: ask('Really attack?', 'yn'),
    keys: [
      ['y', ['y'], true],
      ['Y', ['y'], true],
      ['Escape', ['Escape'], true],
      ['ArrowUp', [], true],
      ['Home', [], true],
      ['Backspace', [], true],
      ['Dead', [], false],
      ['é', [], false],
      ['k', [], true],
      ['#', [], true],
      [{ key: 'c', ctrlKey: true }, [], false],
      [{ key: 'r', ctrlKey: true }, [], true],
      [{ key: 'y', altKey: true }, [], false],
    ],
  },
  "a plain question with the game's own command menu": {
    options: { initOptions: ['extmenu'] },
    setUp: ask('What do you want to drop? [a-c or ?*]'),
    keys: [['#', ['#'], true]],
  },
  'a question for any key': {
    setUp: ask('What command?'),
    keys: [
      [{ key: 'd', ctrlKey: true }, ['__CTRL__:d'], true],
      ['d', ['d'], true],
      // Some creatures have it for their symbol.
      [' ', [' '], true],
    ],
  },
  'a menu': {
    setUp: ask('What do you want to wear?', '', ITEMS),
    keys: [
      ['b', ['__MENU_SELECT__:1'], true],
      ['Enter', ['__MENU_SELECT__:0'], true],
      [' ', ['__MENU_SELECT__:0'], true],
      ['x', [], true],
      ['ArrowDown', [], true],
      ['Tab', [], true],
      ['End', [], true],
    ],
  },
  'a question for an item that lists some of them': {
    // The lines are just some of the possible answers, so the letter itself is sent and not the
    // index of its line. Even `x`, which isn't among the keys, is passed on.
    setUp: ({ view }) =>
      view.question.showQuestion(createQuestion('item', 'Which?', { keys: [...'-abc*'], lines: ITEMS })),
    keys: [
      ['-', ['-'], true],
      ['b', ['b'], true],
      ['x', ['x'], true],
      ['*', ['*'], true],
    ],
  },
  'a stack of which some are meant': {
    // After a count Enter means `y`, although the default of this question is `n`: who has typed a
    // 5 wants five of them. The count and the answer go out as one input.
    setUp: ({ view }) => {
      view.question.showQuestion(
        createQuestion('choice', 'e - 20 darts?', { keys: [...'ynaq'], defaultKey: 'n', takesCount: true }),
      );
      view.question.typeCount('5');
    },
    keys: [
      ['Enter', [['5', 'y']], true],
      ['n', [['5', 'n']], true],
    ],
  },
  'a menu with several choices': {
    setUp: ask('Pick up what?', '', ITEMS),
    keys: [
      ['b', ['__MENU_SELECT__:1'], true],
      [' ', ['__MENU_SELECT__:0'], true],
      ['Enter', ['Enter'], true],
      ['.', [['__MENU_SELECT__:0', '__MENU_SELECT__:1', '__MENU_SELECT__:2']], true],
      ['4', [], true],
    ],
  },
  'a direction question': {
    // Capitals are taken as small letters here, and `,` is another key for `<`. What is no
    // direction, such as `x`, is swallowed and leaves the question open.
    setUp: ({ view }) => view.directionQuestion.showDirectionQuestion('In what direction?'),
    keys: [
      ['K', ['k'], true],
      ['ArrowLeft', ['h'], true],
      ['Home', ['y'], true],
      [{ key: '5', code: 'Numpad5' }, ['.'], true],
      [',', ['<'], true],
      ['S', ['s'], true],
      ['Escape', ['Escape'], true],
      ['x', [], true],
      ['#', [], true],
    ],
  },
  'a prefix such as "F" waits for its direction': {
    // With `true` as the second argument other commands may follow the prefix too. So `x` is
    // passed on, and `,` stays itself instead of becoming `<`.
    setUp: ({ view }) => view.directionQuestion.showDirectionQuestion('', true),
    keys: [
      ['ArrowLeft', ['h'], true],
      [',', [','], true],
      ['x', ['x'], true],
      ['Escape', ['Escape'], true],
    ],
  },
  'a direction question while the camera looks east': {
    // The compass directions turn with the camera, but up and down don't: `>` stays `>`.
    setUp: ({ view }) => {
      Object.assign(view.cameras, { cameraYaw: EAST_YAW });
      view.directionQuestion.showDirectionQuestion('In what direction?');
    },
    keys: [
      ['k', ['l'], true],
      ['>', ['>'], true],
    ],
  },
  'a text request': {
    // Letters and Enter are left to the text field, so they are neither sent nor prevented. Escape
    // is the exception, as it has to reach the game.
    setUp: ({ view }) => view.textRequest.showTextInputRequest('What do you want to call it?'),
    keys: [
      ['k', [], false],
      ['Enter', [], false],
      ['Escape', ['Escape'], true],
    ],
  },
  'a look around': {
    setUp: pickPosition('direct'),
    keys: [
      ['L', ['L'], true],
      ['PageUp', ['u'], true],
      ['.', ['.'], true],
      [' ', ['.'], true],
      ['Enter', ['Enter'], true],
      [{ key: '5', code: 'Numpad5' }, ['.'], true],
      ['Escape', ['Escape'], true],
      ['<', ['<'], true],
      [',', [','], true],
      ['m', ['m'], true],
      [{ key: 'd', ctrlKey: true }, [], true],
      ['Shift', [], false],
    ],
  },
  'a text of the game over the cursor': {
    // The text lies on top, so it gets the keys first. Escape sends the space that dismisses it,
    // not the `Escape` that would end the search for a place, and `j` must not move the cursor
    // below.
    setUp: (input) => {
      pickPosition('travel')(input);
      input.view.infoWindow.showInfoMenuDialog('Help', ['Use the keys.'], { blocking: true });
    },
    keys: [
      ['Escape', [' '], true],
      ['j', [], true],
      ['.', [], true],
      ['q', [], true],
      ['Delete', [], false],
    ],
  },
  "a dialog of the interface over the game's question": {
    // The question must not be answered through the dialog above it. Letters and Enter are left to
    // the dialog's own elements, while Escape is taken by the interface and isn't sent on as an
    // answer.
    setUp: (input) => {
      ask('Really attack?', 'yn')(input);
      gameUiStore.setState({ interfaceDialog: 'other' });
    },
    keys: [
      ['y', [], false],
      ['Enter', [], false],
      ['Escape', [], true],
    ],
  },
  'the choice of a destination': {
    setUp: pickPosition('travel'),
    keys: [
      ['<', ['<'], true],
      ['m', ['m'], true],
      ['j', ['j'], true],
      [',', [','], true],
      ['q', ['q'], true],
      ['Delete', [], false],
    ],
  },
};

// A held key repeats, and a repeat must not act on something that has only just appeared. The same
// key is tried first as an answer, then as the next command, and last for closing a window and the
// inventory.
it('a key that is still held when a question or window comes neither answers nor closes it', () => {
  const input = new FixtureInput();
  const hold = (key: string) => press(input, { key, repeat: true });
  input.view.directionQuestion.showDirectionQuestion('In what direction?');
  // This real press answers the first question. Its repeat then meets a second question that looks
  // just the same.
  press(input, 'ArrowLeft');
  input.takeSent();
  input.view.directionQuestion.showDirectionQuestion('In what direction?');
  hold('ArrowLeft');
  expect(input.takeSent()).toEqual([]);
  input.view.directionQuestion.hideDirectionQuestion();
  ask('Really attack?', 'yn')(input);
  for (const key of ['y', 'Enter', 'Escape']) hold(key);
  expect(input.view.inputState.question).not.toBeNull();
  press(input, 'n');
  // The question is gone by now, so the repeat would be a command of its own if it were let
  // through.
  hold('n');
  expect(input.takeSent(), 'nor is what has answered a command').toEqual(['n']);
  input.view.infoWindow.showInfoMenuDialog('Look', ['a door'], { blocking: true });
  hold(' ');
  expect(input.takeSent()).toEqual([]);
  input.view.infoWindow.hideInfoMenuDialog();
  input.view.inventory.showInventoryDialog();
  hold('i');
  expect(input.view.inputState.isInventoryDialogVisible).toBe(true);
});

/**
 * Hands the event straight to the handler, without an element that has the focus. It has to be
 * cancelable, or `defaultPrevented` would stay false whatever the handler does.
 */
function press(input: FixtureInput, key: string | KeyboardEventInit): KeyboardEvent {
  const init = typeof key === 'string' ? { key } : key;
  // The derived `code` comes first in the object, so a test that names one, such as `Numpad8`,
  // replaces it.
  const event = new KeyboardEvent('keydown', { code: getCode(init.key), ...init, cancelable: true });
  event.getModifierState = (name) => name === 'AltGraph' && init.modifierAltGraph === true;
  input.view.keyboard.handleKeyDown(event);
  return event;
}

/**
 * `k` gives `KeyK` and `2` gives `Digit2`, as on the main part of a keyboard. Names such as
 * `ArrowUp` are their own code.
 */
function getCode(key = ''): string {
  if (/^[a-z]$/i.test(key)) return `Key${key.toUpperCase()}`;
  return /^\d$/.test(key) ? `Digit${key}` : key;
}

// Some tests put buttons and a dialog into the page, which the next test would otherwise still
// find.
afterEach(() => document.body.replaceChildren());

describe.each(Object.entries(SITUATIONS))('%s', (_name, { options, setUp, keys }) => {
  it.each(keys)('%o', (key, sent, prevented) => {
    const input = new FixtureInput(options);
    setUp?.(input);
    // What the setup itself sent is dropped, so that the comparison sees the key's effect alone.
    input.takeSent();
    const event = press(input, key);
    expect({ sent: input.takeSent(), prevented: event.defaultPrevented }).toEqual({ sent, prevented });
  });
});

describe('with the focus on', () => {
  const open = {
    nothing: () => {},
    question: ask('What do you want to wear?'),
    info: ({ view }: FixtureInput) => view.infoWindow.showInfoMenuDialog('Look', ['a door']),
    'pause menu': () => gameUiStore.setState({ interfaceDialog: 'other' }),
  };

  it.each([
    // What has the focus, what the game shows, and which of these keys are left to the element.
    ['a button', '<button></button>', 'nothing', 'Enter Tab'],
    ['the close button of a window', '<button></button>', 'info', 'Enter Tab'],
    ['an answer', '<button></button>', 'question', 'Tab'],
    ['a button of the pause menu', '<button></button>', 'pause menu', 'Enter Tab x #'],
    ['a text field', '<input>', 'question', 'Escape Enter Tab x #'],
    ['a check box', '<input type="checkbox">', 'nothing', 'Escape Enter Tab x #'],
    ['a check box beside a question', '<input type="checkbox">', 'question', 'Tab'],
  ] as const)('%s', (_name, html, shown, leftKeys) => {
    // A key is left to the element if the handler publishes nothing, sends nothing and doesn't
    // prevent the default. Page and input are built anew for each key, since the one before may
    // have closed what was open.
    const isLeft = (key: string) => {
      document.body.innerHTML = html;
      const target = document.querySelector('button, input') as HTMLElement;
      const input = new FixtureInput();
      open[shown](input);
      input.takeSent();
      // Counted after the dialog has opened, so that its own changes aren't taken for an effect of
      // the key.
      const before = input.published.length;
      const event = new KeyboardEvent('keydown', { key, cancelable: true, bubbles: true });
      target.addEventListener('keydown', (each) => input.view.keyboard.handleKeyDown(each));
      target.dispatchEvent(event);
      const hasActed = input.published.length > before || input.takeSent().length > 0;
      return !hasActed && !event.defaultPrevented;
    };
    // The filter keeps the order of this list, so the expected strings in the table have to name
    // their keys in the same order.
    expect(['Escape', 'Enter', 'Tab', 'x', '#'].filter(isLeft).join(' ')).toBe(leftKeys);
  });
});

describe('the answers of a plain question', () => {
  // Shows the question and also writes its buttons into the page by hand, because the arrows move
  // the real focus among them. With `key` the question has no list of answers, though the buttons
  // are there.
  const showAnswers = (defaultKey: string, asks: 'choice' | 'key' = 'choice') => {
    const input = new FixtureInput();
    const keys = asks === 'choice' ? [...'ynq'] : [];
    const question = createQuestion(asks, 'Really attack?', { keys, defaultKey });
    input.view.question.showQuestion(question);
    const buttons = ['y', 'n', 'q'].map(
      (answer) => `<button class="vrl-choice-button" data-vrl-choice-value="${answer}"></button>`,
    );
    document.body.innerHTML = `<div id="question-dialog" class="vrl-dialog is-visible"><div class="vrl-choice-list">${buttons.join('')}</div></div>`;
    return input;
  };
  const getFocusedAnswer = () => (document.activeElement as HTMLElement).dataset.vrlChoiceValue;

  // A default that is offered wins. With none, or with `x`, which isn't among `y`, `n` and `q`,
  // Enter takes the first answer.
  it.each([
    ['n', 'n'],
    ['', 'y'],
    ['x', 'y'],
  ])('Enter takes the default (%o)', (defaultKey, answer) => {
    const input = showAnswers(defaultKey);
    press(input, 'Enter');
    expect(input.takeSent()).toEqual([answer]);
  });

  // Where any key may answer there is no default to fall back on: Enter gives up with `Escape`,
  // and the space bar is an answer itself. After an arrow has focused `y`, both take that button.
  it.each([
    ['Enter', 'Escape'],
    [' ', ' '],
  ])('%o takes none of all keys before the player has chosen one', (key, unchosen) => {
    const input = showAnswers('', 'key');
    press(input, key);
    expect(input.takeSent()).toEqual([unchosen]);
    const next = showAnswers('', 'key');
    press(next, 'ArrowRight');
    press(next, key);
    expect(next.takeSent()).toEqual(['y']);
  });

  // Right and down go forward, left and up go back. From `n` the steps are `q`, then round the end
  // to `y`, back round to `q`, and back to `n`, which the space bar then takes.
  it('the arrows lead round, beginning at the default', () => {
    const input = showAnswers('n');
    const focused = ['ArrowRight', 'ArrowDown', 'ArrowLeft', 'ArrowUp'].map((key) => {
      press(input, key);
      return getFocusedAnswer();
    });
    expect(focused).toEqual(['q', 'y', 'q', 'n']);
    press(input, ' ');
    expect(input.takeSent()).toEqual(['n']);
  });
});
