// @vitest-environment happy-dom
import { act, type ReactNode } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test } from 'vitest';
import type { QuestionDialogState } from '../../view/interface/game-ui-state';
import { gameUiStore } from '../../view/interface/game-ui-store';
import type { WorldView } from '../../view/world-view';
import { appStore, createAppState } from '../app-state';
import { getDirectionHelpText } from './direction-banner';
import { InfoDialog } from './info-dialog';
import { PositionPrompt } from './position-prompt';
import { QuestionDialog } from './question/question-dialog';
import { TextInputDialog } from './text-input-dialog';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
let root: Root;
/** What the dialogs ask of the game, such as "chooseQuestionChoice y". */
let calls: string[];
/** Keys that would reach the game. */
let passedKeys: string[];
const notePassedKey = ({ key }: KeyboardEvent) => passedKeys.push(key);

beforeEach(() => {
  calls = [];
  passedKeys = [];
  const view = new Proxy(
    {},
    { get: (_view, name) => (value?: unknown) => void calls.push(`${String(name)} ${value ?? ''}`.trim()) },
  ) as WorldView;
  gameUiStore.setState({ ...gameUiStore.getInitialState(), engineController: view }, true);
  appStore.setState(createAppState(), true);
  window.addEventListener('keydown', notePassedKey);
  root = createRoot(document.body.appendChild(document.createElement('div')));
});
afterEach(async () => {
  await act(async () => root.unmount());
  window.removeEventListener('keydown', notePassedKey);
  document.body.replaceChildren();
});

const show = (dialog: ReactNode) => act(async () => root.render(dialog));

function find(name: string): HTMLElement {
  const elements = [...document.querySelectorAll<HTMLElement>('button, input, [role="checkbox"]')];
  const element = elements.find(
    (each) => (each.getAttribute('aria-label') ?? each.textContent?.trim()) === name,
  );
  if (!element) throw new Error(`Nothing is called "${name}"`);
  return element;
}
const click = (name: string) => act(async () => find(name).click());
const press = (element: HTMLElement, key: string, options: KeyboardEventInit = {}) =>
  act(
    async () =>
      void element.dispatchEvent(
        new KeyboardEvent('keydown', { key, bubbles: true, cancelable: true, ...options }),
      ),
  );
async function write(field: HTMLElement, text: string): Promise<void> {
  const { set } = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value') ?? {};
  await act(async () => {
    set?.call(field, text);
    field.dispatchEvent(new Event('input', { bubbles: true }));
  });
}

const ask = (question: Partial<QuestionDialogState>) =>
  act(async () =>
    gameUiStore.setState({
      question: {
        text: 'what?',
        choices: '',
        defaultChoice: '',
        menuItems: [],
        isPickupDialog: false,
        selectedAccelerators: [],
        selectedCounts: {},
        supportsSelectionCount: false,
        pendingSelectionCount: null,
        allPickupSelected: false,
        activeMenuSelectionInput: null,
        activeActionButton: null,
        menuPageIndex: 0,
        menuPageCount: 1,
        ...question,
      },
    }),
  );

const THINGS = ['a dagger', 'an apple'].map((text, menuIndex) => ({
  text,
  menuIndex,
  accelerator: 'ab'[menuIndex],
  selectionInput: `#${menuIndex}`,
}));

test('a question is answered with its buttons, and Enter on Cancel does not answer it', async () => {
  await show(<QuestionDialog />);
  await ask({ choices: 'yn#', defaultChoice: 'n' });
  expect(find('n').className).toContain('vrl-choice-button-default');
  await click('y');
  await press(find('Cancel'), 'Enter');
  await click('Cancel');
  expect(calls).toEqual(['chooseQuestionChoice y', 'cancelActivePrompt']);
  expect(passedKeys).toEqual([]);
});

test('lines are marked, counted and turned over with the mouse', async () => {
  await show(<QuestionDialog />);
  await ask({
    menuItems: THINGS,
    isPickupDialog: true,
    supportsSelectionCount: true,
    selectedAccelerators: ['b'],
    selectedCounts: { '#1': 3 },
    pendingSelectionCount: 12,
    menuPageCount: 2,
  });
  const apple = find('b)an applex3');
  expect(apple.getAttribute('aria-checked')).toBe('true');
  await click('a)a dagger');
  await press(apple, ' ');
  await click('Decrease amount by one');
  await write(find('Amount'), '40');
  await write(find('Amount'), '');
  await press(find('Amount'), '7');
  await click('>');
  await click('Confirm');
  expect((find('<') as HTMLButtonElement).disabled).toBe(true);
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

test('a line of text is sent as written, but not while a character is being composed', async () => {
  const request = { text: 'Call it:', maxLength: 30, placeholder: '' };
  await show(<TextInputDialog />);
  await act(async () => gameUiStore.setState({ textInput: request }));
  const field = find('Call it:') as HTMLInputElement;
  expect(document.activeElement).toBe(field);
  await write(field, ' Fang ');
  await press(field, 'Enter', { isComposing: true });
  expect(calls).toEqual([]);
  await press(field, 'Enter');

  await act(async () => gameUiStore.setState({ textInput: { ...request } }));
  expect(field.value).toBe('');
  await write(field, 'x');
  await press(field, 'Escape');
  expect(calls).toEqual(['submitTextInput  Fang', 'submitTextInput']);
  expect(passedKeys).toEqual([]);
});

test('messages can be read again, each of them once, until the next game', async () => {
  const say = (line: string, title = 'NetHack message') =>
    act(async () => gameUiStore.setState({ infoMenu: { title, lines: [line] } }));
  const shown = () => document.querySelector('.vrl-info-body')?.textContent;
  const steps = () =>
    [...document.querySelectorAll<HTMLButtonElement>('.vrl-message-history-nav-button')]
      .filter(({ disabled }) => !disabled)
      .map(({ textContent }) => textContent);
  await show(<InfoDialog />);
  await say('one');
  await say('one');
  expect(steps()).toEqual([]);
  await say('two');
  await say('three');
  expect(steps()).toEqual(['<<', '<']);
  await click('Show earliest NetHack message');
  expect([shown(), ...steps()]).toEqual(['one', '>', '>>']);

  await say('a book', 'Things that are here');
  expect([shown(), ...steps()]).toEqual(['a book']);
  for (let count = 4; count <= 51; count += 1) await say(`${count}`);
  await click('Show earliest NetHack message');
  expect(shown()).toBe('two');

  await act(async () =>
    appStore.setState({ characterCreationConfig: { mode: 'random', playMode: 'normal' } }),
  );
  await say('new');
  expect([shown(), ...steps()]).toEqual(['new']);
});

test.each([
  [true, true, true, 'Look to aim.'],
  [false, true, true, 'Click a direction, or use left stick'],
  [false, false, true, 'You can also use numpad'],
  [false, false, false, 'You can also use hjkl'],
])(
  'help for a direction: first person %s, controller %s, number pad %s',
  (fps, controller, numberPad, text) => {
    expect(getDirectionHelpText(fps, controller, numberPad)).toContain(text);
  },
);

test('the place prompt explains a look at the map, not a journey, and its button ends the look', async () => {
  await show(<PositionPrompt />);
  const { setPositionInputActive } = gameUiStore.getState();
  const isShown = () => document.querySelector('#position-dialog.is-visible') !== null;
  await act(async () => setPositionInputActive(true, 'travel'));
  expect(isShown()).toBe(false);
  await act(async () => setPositionInputActive(false));
  await act(async () => setPositionInputActive(true, 'direct'));
  expect(isShown()).toBe(true);
  await act(async () => appStore.setState({ isCoarsePointer: true }));
  await click('Close position prompt');
  expect(calls).toEqual(['cancelActivePrompt']);
});
