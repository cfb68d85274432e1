// @vitest-environment happy-dom
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { type ControllerBindings, defaultControllerBindings } from '../../config/controller-bindings';
import type { QuestionDialogState } from '../../view/interface/game-ui-state';
import { gameUiStore } from '../../view/interface/game-ui-store';
import type { WorldView } from '../../view/world-view';
import { appStore, createAppState } from '../app-state';
import { DirectionBanner, getDirectionHelpText } from './direction-banner';
import { InfoDialog } from './info-dialog';
import { DropCountDialog } from './inventory/drop-count-dialog';
import { InventoryContextMenu } from './inventory/inventory-context-menu';
import { openDropCountDialog, openInventoryContextMenu } from './inventory/inventory-menus';
import { PositionPrompt } from './position-prompt';
import { QuestionDialog } from './question/question-dialog';
import { createQuestionState } from './question/question-fixture';
import { TextInputDialog } from './text-input-dialog';

/** What the dialogs ask of the game, such as "chooseQuestionChoice y". */
let calls: string[];
/** Keys that would reach the game. */
let passedKeys: string[];
/**
 * Listens on the window, where a key pressed in a dialog arrives by bubbling, so it notes a key
 * only if no handler on the way has stopped it.
 */
const notePassedKey = ({ key }: KeyboardEvent) => passedKeys.push(key);

beforeEach(() => {
  calls = [];
  passedKeys = [];
  // Stands in for the whole view: reading a property gives a function that notes its own name and
  // arguments, joined by spaces, and returns undefined. An undefined argument joins as nothing,
  // and trim then takes the space left at the end, so clearing an amount is noted as the bare
  // name.
  const view = new Proxy(
    {},
    {
      get:
        (_view, name) =>
        (...values: unknown[]) =>
          void calls.push([String(name), ...values].join(' ').trim()),
    },
  ) as WorldView;
  // The second argument replaces the whole state instead of merging into it, so no question, text
  // or menu of an earlier test stays open. The initial state also brings back the store's own
  // actions, which some tests call.
  gameUiStore.setState({ ...gameUiStore.getInitialState(), engineController: view }, true);
  appStore.setState(createAppState(), true);
  window.addEventListener('keydown', notePassedKey);
});
afterEach(() => {
  // Unmounts what was rendered; the listener has to go as well, or the next test would note each
  // key twice as often.
  cleanup();
  window.removeEventListener('keydown', notePassedKey);
});

const button = (name: string) => screen.getByRole<HTMLButtonElement>('button', { name });
const click = (name: string) => fireEvent.click(button(name));
/**
 * Sends only the keydown event. Unlike a real key press, it makes no click follow on a focused
 * button, so what a test sees comes from the key handlers alone.
 */
const press = (element: HTMLElement, key: string, options: KeyboardEventInit = {}) =>
  fireEvent.keyDown(element, { key, ...options });
const write = (field: HTMLElement, value: string) => fireEvent.change(field, { target: { value } });

/**
 * The question is set inside act, so the dialog has been rendered again before the next line looks
 * for its buttons.
 */
const ask = (question: Partial<QuestionDialogState>) =>
  act(() => gameUiStore.setState({ question: createQuestionState(question) }));

/**
 * The index gives each thing its letter and its input: the dagger gets a and #0, the apple b and
 * #1.
 */
const THINGS = ['a dagger', 'an apple'].map((text, menuIndex) => ({
  text,
  menuIndex,
  accelerator: 'ab'[menuIndex],
  selectionInput: `#${menuIndex}`,
  isTileApplicable: true,
}));

// Enter on Cancel leaves no call of its own; the one cancelActivePrompt comes from the click after
// it. That no key was passed on shows that the dialog kept the Enter from the game.
test('a question is answered with its buttons, and Enter on Cancel does not answer it', () => {
  render(<QuestionDialog />);
  ask({ keys: [...'yn#'], defaultKey: 'n' });
  expect(button('n').className).toContain('vrl-choice-button-default');
  click('y');
  press(button('Cancel'), 'Enter');
  click('Cancel');
  expect(calls).toEqual(['chooseQuestionChoice y', 'cancelActivePrompt']);
  expect(passedKeys).toEqual([]);
});

// In "e - 20 darts?" the e names an inventory letter, and the game tells e from E, so a capital
// would point at another thing.
test('a question begins with a capital, unless that is the letter of a thing', () => {
  render(<QuestionDialog />);
  for (const [text, title] of [
    ['eat what?', 'Eat what?'],
    ['e - 20 darts?', 'e - 20 darts?'],
  ]) {
    ask({ text });
    // Throws if no element has exactly this text, and so serves as the assertion.
    screen.getByText(title);
  }
});

// The view only notes what it is asked, so marks, counts and page stay as given through all the
// presses, and the list of calls shows each press by itself.
test('lines are marked, counted and turned over with the mouse', () => {
  render(<QuestionDialog />);
  ask({
    menuItems: [THINGS[0], { ...THINGS[1], text: '5 apples' }],
    asks: 'lines',
    takesCount: true,
    selectedAccelerators: ['b'],
    selectedCounts: { '#0': 7, '#1': 3 },
    pendingSelectionCount: 12,
    menuPageCount: 2,
  });
  const [dagger, apple] = screen.getAllByRole('checkbox');
  // The count of 7 for #0 is not shown, because the dagger is not marked; the marked apples carry
  // their x3.
  expect([dagger.textContent, apple.textContent]).toEqual(['?a)a dagger', '?b)5 applesx3']);
  expect(apple.getAttribute('aria-checked')).toBe('true');
  const amount = screen.getByLabelText('Amount');
  fireEvent.click(dagger);
  press(apple, ' ');
  click('Decrease amount by one');
  write(amount, '40');
  // An emptied field is passed on as no count at all, not as zero, which is why the expected call
  // has no number.
  write(amount, '');
  // A digit typed in the field belongs to the field: it adds no call, and it doesn't reach the
  // window either.
  press(amount, '7');
  click('>');
  click('Confirm');
  expect(button('<').disabled).toBe(true);
  expect(calls).toEqual([
    'togglePickupChoice #0',
    'togglePickupChoice #1',
    'stepQuestionSelectionCount -1',
    'setQuestionSelectionCount 40',
    'setQuestionSelectionCount',
    'goToNextQuestionMenuPage',
    'confirmPickupChoices',
  ]);
  expect(passedKeys).toEqual([]);
});

// Focus goes to the arrows first and then to the amount, so Enter has to lead back to the thing
// focused last. The comparison is by element, so the dialog must also keep the same button while
// it renders again.
test('who has said how many is back at the thing that he had marked', () => {
  render(<QuestionDialog />);
  const menuItems = [THINGS[0], { ...THINGS[1], text: '12 arrows' }];
  ask({ asks: 'item', keys: ['a', 'b'], takesCount: true, menuItems });
  const arrows = button('b) 12 arrows');
  const amount = screen.getByLabelText('Amount');
  arrows.focus();
  amount.focus();
  press(amount, 'Enter');
  expect(document.activeElement).toBe(arrows);
});

// Neither "a dagger" nor "an apple" begins with a number, so there is no field, although
// takesCount is set. Adding "37 arrows" to the same question brings it.
test('how many are meant is asked only where a stack lies', () => {
  render(<QuestionDialog />);
  const question = { asks: 'lines', takesCount: true, menuItems: THINGS } as const;
  ask(question);
  expect(screen.queryByLabelText('Amount')).toBeNull();
  ask({ ...question, menuItems: [...THINGS, { ...THINGS[0], text: '37 arrows', menuIndex: 2 }] });
  screen.getByLabelText('Amount');
});

// The two rows differ in how the device is known: a pad by a client option, a finger by
// isCoarsePointer. Either one must be enough to offer the entry.
test.each([
  ['a pad', { controllerEnabled: true }, false],
  ['a finger', {}, true],
])('with %s, part of a stack is dropped from the menu of the stack', (_device, options, isCoarsePointer) => {
  render(
    <>
      <InventoryContextMenu />
      <DropCountDialog />
    </>,
  );
  gameUiStore.setState(({ inventory }) => ({ inventory: { ...inventory, contextActionsEnabled: true } }));
  // Opens the menu anew for letter f with the given text and reads its entries, so that the stack
  // and the single dart can be compared under the same settings.
  const listActions = (itemText: string) => {
    act(() => openInventoryContextMenu('f', itemText, 0));
    return screen.getAllByRole('menuitem').map(({ textContent }) => textContent);
  };
  // Before a pad or finger is set, even a stack of 20 doesn't offer the entry; the same text does
  // so after the change below.
  expect(listActions('20 darts')).not.toContain('Drop Amount');
  const { appliedClientOptions } = appStore.getState();
  act(() =>
    appStore.setState({ isCoarsePointer, appliedClientOptions: { ...appliedClientOptions, ...options } }),
  );
  expect(listActions('a dart')).not.toContain('Drop Amount');
  expect(listActions('20 darts')).toContain('Drop Amount');
  fireEvent.click(screen.getByRole('menuitem', { name: 'Drop Amount' }));
  // The amount starts at one, so a single step up gives the 2 in the expected call.
  click('Increase drop amount by one');
  click('Drop');
  expect(calls).toEqual(['runInventoryItemDropCount f 2']);
});

// Digits are gathered into a number until Enter. A leading 0 adds nothing, so the second row goes
// 3, 31, 3 after Backspace, then 30. In the third, 99 is more than the stack holds and becomes 37.
// Each opening starts with no digits left from the one before.
test('the typed number of things is dropped', () => {
  render(<DropCountDialog />);
  const typeAndDrop = (keys: readonly string[]) => {
    act(() => openDropCountDialog({ accelerator: 'f', itemText: '37 arrows', pressX: 0 }));
    for (const key of [...keys, 'Enter']) fireEvent.keyDown(screen.getByRole('slider'), { key });
  };
  typeAndDrop(['1', '2']);
  typeAndDrop(['0', '3', '1', 'Backspace', '0']);
  typeAndDrop(['9', '9']);
  expect(calls).toEqual([12, 30, 37].map((count) => `runInventoryItemDropCount f ${count}`));
});

test('a pad is explained as the player has bound it', () => {
  render(<DirectionBanner />);
  const { appliedClientOptions } = appStore.getState();
  // Lays the given bindings over the defaults, so a test names only what the player has changed.
  // The direction question is set in the same act, because the banner needs it to show a hint.
  const holdPad = (bindings: Partial<ControllerBindings>) =>
    act(() => {
      const controllerBindings = { ...defaultControllerBindings, ...bindings };
      const options = { ...appliedClientOptions, controllerEnabled: true, controllerBindings };
      appStore.setState({ appliedClientOptions: options });
      gameUiStore.setState({ directionQuestion: 'In what direction?' });
    });
  const readHints = () => document.querySelector('.vrl-direction-fps-hint')?.textContent;
  holdPad({});
  expect(readHints()).toMatch(/^Aim with the left stick .*A Confirm/);
  // With one direction bound elsewhere, the hint can no longer speak of the left stick as a whole
  // and begins with the input for up instead. Confirm follows its binding too, from A to Left
  // Stick Click.
  holdPad({ left_stick_up: ['axis:3:-', null], confirm: ['button:10', null] });
  expect(readHints()).toMatch(/^Right Stick Up.* Choose.*Left Stick Click Confirm/);
});

// The same skill line is parsed in both dialogs, but only the question offers it as a button. The
// riding line has neither letter nor selectionInput, so nothing could be sent for it, and Cancel
// is the only other button.
test('skills are chosen from their table, and only read in a text', () => {
  const prompt = 'Pick a skill to advance:';
  render(<QuestionDialog />);
  ask({
    asks: 'line',
    text: prompt,
    menuItems: [
      { text: 'dagger [Basic]', accelerator: 'a', menuIndex: 0, selectionInput: '#0' },
      { text: '# riding [Basic]', accelerator: '', menuIndex: 1 },
    ],
  });
  const [dagger, ...others] = screen.getAllByRole('button');
  expect(dagger.textContent).toBe('Daggera)AvailableBasic -> Skilled');
  expect(others.map(({ textContent }) => textContent)).toEqual(['Cancel']);
  fireEvent.click(dagger);
  expect(calls).toEqual(['chooseQuestionChoice #0']);

  // Takes the question away first, since its buttons would otherwise be counted with those of the
  // text.
  cleanup();
  render(<InfoDialog />);
  act(() => gameUiStore.setState({ infoMenu: { title: 'Current skills:', lines: ['dagger [Basic]'] } }));
  expect(screen.getAllByRole('button').map(({ textContent }) => textContent)).toEqual(['Close']);
  screen.getByText('1 needs practice');
});

// Enter during composition only accepts the character being composed, so it must not send the
// line. The expected call has two spaces: one from joining, one from the text itself. The space
// after Fang is lost only to the recorder's trim.
test('a line of text is sent as written, but not while a character is being composed', () => {
  const request = { text: 'Call it:', maxLength: 30, placeholder: '' };
  render(<TextInputDialog />);
  act(() => gameUiStore.setState({ textInput: request }));
  const field = screen.getByRole<HTMLInputElement>('textbox', { name: 'Call it:' });
  expect(document.activeElement).toBe(field);
  write(field, ' Fang ');
  press(field, 'Enter', { isComposing: true });
  expect(calls).toEqual([]);
  press(field, 'Enter');

  // A copy with equal contents is still a new request, so the field has to be empty again although
  // its title and limits haven't changed.
  act(() => gameUiStore.setState({ textInput: { ...request } }));
  expect(field.value).toBe('');
  write(field, 'x');
  press(field, 'Escape');
  expect(calls).toEqual(['submitTextInput  Fang', 'cancelActivePrompt']);
  expect(passedKeys).toEqual([]);
});

// With no question open the text keeps these keys to itself. Once a direction is asked for, the
// same two keys must get through to the window, because they are the answer.
test('a text over a question leaves it the arrows and letters', () => {
  render(<InfoDialog />);
  act(() => gameUiStore.setState({ infoMenu: { title: 'Directions', lines: ['k  up'] } }));
  const pressAll = () => ['ArrowUp', 'k'].map((key) => press(button('Close'), key));
  pressAll();
  expect(passedKeys).toEqual([]);
  act(() => gameUiStore.setState({ directionQuestion: 'In what direction?' }));
  pressAll();
  expect(passedKeys).toEqual(['ArrowUp', 'k']);
});

// The first line has a double space and ends without a full stop, which could be taken for a
// column or an unfinished sentence. Finding each line whole shows that it was neither joined nor
// changed.
test('in the history each message stands alone, however it ends', () => {
  render(<InfoDialog />);
  const lines = ['d  a dog or other canine (tame little dog called Slasher)', 'You see no objects here.'];
  act(() => gameUiStore.setState({ infoMenu: { title: 'History', lines, isMessageHistory: true } }));
  // By default the query folds runs of spaces into one and would never find "d  a dog"; returning
  // the text unchanged keeps both.
  for (const line of lines) screen.getByText(line, { normalizer: (text) => text });
});

test('messages can be read again, each of them once, until the next game', () => {
  // Each call makes a new infoMenu object, so saying "one" twice tests that equal messages are
  // recorded once, not merely that the same object is.
  const say = (line: string, title = 'NetHack message') =>
    act(() => gameUiStore.setState({ infoMenu: { title, lines: [line] } }));
  const shown = () => document.querySelector('.vrl-info-body')?.textContent;
  // Gathers only the buttons that can be pressed. An empty list means either that there are none
  // or that all are disabled.
  const steps = () =>
    [...document.querySelectorAll<HTMLButtonElement>('.vrl-message-history-nav-button')]
      .filter(({ disabled }) => !disabled)
      .map(({ textContent }) => textContent);
  render(<InfoDialog />);
  say('one');
  say('one');
  expect(steps()).toEqual([]);
  say('two');
  say('three');
  expect(steps()).toEqual(['<<', '<']);
  click('Show earliest NetHack message');
  expect([shown(), ...steps()]).toEqual(['one', '>', '>>']);

  // A window with another title is no message: it shows no steps and takes no place in the
  // history.
  say('a book', 'Things that are here');
  expect([shown(), ...steps()]).toEqual(['a book']);
  // Adds 48 messages to the three before, which makes 51. The earliest is then "two", so the
  // history keeps 50 and drops the oldest.
  for (let count = 4; count <= 51; count += 1) say(`${count}`);
  click('Show earliest NetHack message');
  expect(shown()).toBe('two');

  // A new configuration object stands for a new game and empties the history, so the next message
  // is alone and has no steps.
  act(() => appStore.setState({ characterCreationConfig: { mode: 'random', playMode: 'normal' } }));
  say('new');
  expect([shown(), ...steps()]).toEqual(['new']);
});

// First person is tried with and without a pad, as both change the text. The last two rows differ
// in the number pad alone, which chooses between numpad and hjkl.
test.each([
  [true, false, true, 'Left-click or W confirms'],
  [true, true, true, 'Look to aim, then confirm'],
  [false, true, true, 'Aim with the left stick'],
  [false, false, true, 'You can also use numpad'],
  [false, false, false, 'You can also use hjkl'],
])(
  'help for a direction: first person %s, controller %s, number pad %s',
  (fps, controller, numberPad, text) => {
    expect(getDirectionHelpText(fps, controller, numberPad)).toContain(text);
  },
);

// In first person both origins name the mouse wheel. Otherwise the origin matters, as direct asks
// for the selected tile again, and the pointer decides between click and tap.
test.each([
  ['travel', false, false, 'Click the place where you want to go'],
  ['travel', false, true, 'then tap to go there'],
  ['travel', true, false, 'mouse wheel'],
  ['direct', true, false, 'mouse wheel'],
  ['direct', false, false, 'Click the selected tile again'],
  ['direct', false, true, 'Tap the selected tile again'],
] as const)(
  'the place prompt says how to choose, and its button ends it: %s, first person %s, finger %s',
  (origin, fpsMode, isCoarsePointer, text) => {
    render(<PositionPrompt />);
    act(() => {
      appStore.setState(({ appliedClientOptions }) => ({
        isCoarsePointer,
        appliedClientOptions: { ...appliedClientOptions, fpsMode },
      }));
      gameUiStore.getState().setPositionInputActive(true, origin);
    });
    // Matches a part of the text, as the rows hold only the telling words. The query also throws
    // if more than one element matches.
    screen.getByText((shown) => shown.includes(text));
    // Turns each row to a finger before the button is looked for, so closing is tried with a
    // coarse pointer whatever the row began with.
    act(() => appStore.setState({ isCoarsePointer: true }));
    click('Close position prompt');
    expect(calls).toEqual(['cancelActivePrompt']);
  },
);
