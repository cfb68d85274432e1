// @vitest-environment happy-dom
import { act, cleanup, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setFixtureGamepads } from '../view/input/gamepad/gamepad-fixture';
import { gameUiStore } from '../view/interface/game-ui-store';
import type { WorldView } from '../view/world-view';
import { startFixtureGame } from './app-fixture';
import { type AppState, appStore } from './app-state';
import { GlobalConfirmationDialog } from './dialogs/confirmation-dialog';
import { requestConfirmation } from './dialogs/confirmation-flow';
import { ControllerSupportPrompt } from './dialogs/controller-support-prompt';
import { useOverlayFocus } from './dialogs/overlay-focus';
import { TextKeyboard } from './dialogs/text-keyboard';
import { useAppEscapeKey } from './escape-key';
import { useMenuController } from './menu-controller';
import { OptionsDialog } from './settings/options-dialog/options-dialog';
import { openOptionsDialog } from './settings/options-dialog/options-dialog-flow';
import { ChooseScreen } from './start-screens/choose-screen';
import { CreateScreen } from './start-screens/create-screen';
import { VariantScreen } from './start-screens/variant-screen';

/**
 * Button indices of the standard gamepad layout. The bindings name the same numbers, as in
 * "button:12" for up.
 */
const A = 0;
const B = 1;
const X = 2;
const [UP, DOWN, LEFT, RIGHT] = [12, 13, 14, 15];

/**
 * The three hooks run beside all the screens and dialogs they serve, so a press takes the same way
 * here whether a screen or a dialog over it is meant.
 */
function StartScreens() {
  useAppEscapeKey();
  useOverlayFocus();
  useMenuController();
  return (
    <>
      <VariantScreen />
      <ChooseScreen />
      <CreateScreen />
      <OptionsDialog />
      <TextKeyboard />
      <ControllerSupportPrompt />
      <GlobalConfirmationDialog />
    </>
  );
}

/**
 * Sets the applied and the draft options alike: the menu controller reads the draft while the
 * options dialog is open and the applied ones otherwise.
 */
const setOptions = (options: Partial<AppState['appliedClientOptions']>) =>
  act(() =>
    appStore.setState(({ appliedClientOptions }) => {
      const changed = { ...appliedClientOptions, ...options };
      return { appliedClientOptions: changed, draftClientOptions: changed };
    }),
  );

/** Holds these buttons, by their values. */
function hold(buttons: Record<number, number>, axes?: number[]): void {
  // Tells the whole state of the pad, not a change to it, so hold({}) lets go of everything.
  setFixtureGamepads({ buttons, axes });
  act(() => {
    // With fake timers no frame comes by itself. Unless frames are advanced here, nothing would
    // read the new state of the pad.
    for (let frame = 0; frame < 2; frame += 1) vi.advanceTimersToNextFrame();
  });
}

/**
 * Presses the buttons one after the other, never together. The release in between is what makes a
 * second press of the same button count as a new one.
 */
function press(...buttons: number[]): void {
  for (const button of buttons) {
    hold({ [button]: 1 });
    hold({});
  }
}

const focusedText = () => document.activeElement?.textContent;
const step = () => appStore.getState().startupStep;

beforeEach(() => {
  // Has to come before the render, whose effects start the frame loop on these timers.
  vi.useFakeTimers();
  setFixtureGamepads();
  startFixtureGame();
  appStore.setState({
    characterCreationConfig: null,
    startScreensShownOnce: true,
    controllerSupportPromptAnswered: true,
  });
  gameUiStore.setState({ connectionState: 'disconnected' });
  render(<StartScreens />);
  // Comes after the render, so the loop starts through the change of the option, as it does when a
  // player switches the controller on.
  setOptions({ controllerEnabled: true, disableAnimatedTransitions: true });
});
afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

test('a pad leads through the start screens and back', () => {
  press(DOWN);
  expect(focusedText()).toBe("SLASH'EM");
  press(UP);
  expect(focusedText()).toBe('NetHack 3.6.7');
  press(DOWN, A);
  expect([step(), appStore.getState().selectedRuntimeVersion]).toEqual(['choose', 'slashem']);
  press(DOWN, A);
  expect(step()).toBe('create');
  // The first B leads from "create" to "choose", the second to "variant", where the focus is on
  // the variant that was picked before.
  press(B, B);
  expect([step(), focusedText()]).toEqual(['variant', "SLASH'EM"]);
  // The first screen has nothing behind it, so another B changes nothing.
  press(B);
  expect(step()).toBe('variant');
});

test('a trigger presses once, until it has come back', () => {
  // Button 7, a trigger, confirms too. Its value counts rather than a plain up or down.
  hold({ 7: 0.6 });
  expect(step()).toBe('choose');
  // Moves to the other choice while the trigger is held, so that the next press that counts leads
  // to "create".
  hold({ 7: 0.6, [DOWN]: 1 });
  // 0.3 is still above the release level of 0.12, so going back to 0.6 is no new press. Only after
  // 0.1 does 0.6 confirm again.
  hold({ 7: 0.3 });
  hold({ 7: 0.6 });
  expect(step()).toBe('choose');
  hold({ 7: 0.1 });
  hold({ 7: 0.6 });
  expect(step()).toBe('create');
});

test('a list is changed step by step, and left without leaving the screen', () => {
  act(() => appStore.setState({ startupStep: 'create' }));
  const role = screen.getByLabelText<HTMLSelectElement>('Role');
  act(() => role.focus());
  const [first, second] = [...role.options].map(({ value }) => value);
  expect(role.value).toBe(first);
  // A takes hold of the list, and from then on the directions change its value instead of moving
  // the focus.
  press(A, RIGHT);
  expect(role.value).toBe(second);
  // The first LEFT returns to the first option, the second finds nothing before it, and RIGHT goes
  // to the second option. B lets go of the list only, so the step stays "create".
  press(LEFT, LEFT, RIGHT, B);
  expect([role.value, step(), document.activeElement]).toEqual([second, 'create', role]);
  // A lets go of the list as B does. The last DOWN therefore moves the focus away and leaves the
  // value alone.
  press(A, UP, UP, DOWN, A, DOWN);
  expect([role.value, document.activeElement === role]).toEqual([second, false]);
  // With no list held, B means back again.
  press(B);
  expect(step()).toBe('choose');
});

test('a held d-pad goes on through a list, and stops at the buttons under it', () => {
  act(() => appStore.setState({ startupStep: 'create' }));
  const role = screen.getByLabelText<HTMLSelectElement>('Role');
  act(() => role.focus());
  press(A);
  setFixtureGamepads({ buttons: { [DOWN]: 1 } });
  // Long enough for the first step, too short for a repeat.
  act(() => vi.advanceTimersByTime(100));
  expect(role.selectedIndex).toBe(1);
  // The repeats end at the last option and don't begin again at the first.
  act(() => vi.advanceTimersByTime(5000));
  expect(role.selectedIndex).toBe(role.options.length - 1);
  hold({});
  press(A);
  // The list has been let go, so the same held button now moves the focus. It stops at "Start
  // game" however long it is held.
  setFixtureGamepads({ buttons: { [DOWN]: 1 } });
  act(() => vi.advanceTimersByTime(5000));
  expect(focusedText()).toBe('Start game');
});

test('only what the player chooses of a hero counts, not what lies between', () => {
  act(() => appStore.setState({ startupStep: 'create' }));
  const read = () =>
    ['Role', 'Race', 'Gender', 'Alignment'].map(
      (name) => screen.getByLabelText<HTMLSelectElement>(name).value,
    );
  const choose = (name: string, ...buttons: number[]) => {
    act(() => screen.getByLabelText(name).focus());
    press(A, ...buttons, A);
  };
  choose('Race', RIGHT);
  // Eleven steps lead from Archeologist to Valkyrie, past roles that can't be dwarves. The dwarf
  // is back at the end because the player chose it, while "female" comes from the role.
  choose('Role', ...Array(11).fill(RIGHT));
  expect(read()).toEqual(['Valkyrie', 'dwarf', 'female', 'lawful']);
  // A wizard can't be a dwarf, so the race shown gives way, but the choice is remembered.
  choose('Role', RIGHT);
  expect(read()).toEqual(['Wizard', 'human', 'male', 'neutral']);
  // Back at the first role the chosen dwarf returns. The gender is male again, since nobody chose
  // the female one.
  choose('Role', ...Array(12).fill(LEFT));
  expect(read()).toEqual(['Archeologist', 'dwarf', 'male', 'lawful']);
});

test('a name is written letter by letter', () => {
  act(() => appStore.setState({ startupStep: 'create' }));
  const name = screen.getByLabelText<HTMLInputElement>('Name');
  act(() => name.focus());
  // The first A only opens the keyboard, with the focus on its first letter. Letters are written
  // from the next press on.
  press(A);
  expect(focusedText()).toBe('a');
  press(A, RIGHT, A, A);
  expect(name.value, 'the preset name is gone').toBe('abb');
  act(() => screen.getByRole('button', { name: 'Erase' }).focus());
  press(A);
  act(() => screen.getByRole('button', { name: 'Space' }).focus());
  // A writes the blank, X jumps to the button that confirms, and A presses it. The blank at the
  // end of the name is kept.
  press(A, X, A);
  expect([name.value, document.activeElement, step()]).toEqual(['ab ', name, 'create']);
  // Here B closes the keyboard and gives the focus back to the field, without leaving the screen.
  press(A, DOWN, A, B);
  expect([document.activeElement, step()]).toEqual([name, 'create']);
  // A field that can't be written to opens no keyboard, so the focus stays and the next B leaves
  // the screen.
  name.readOnly = true;
  press(A);
  expect(document.activeElement).toBe(name);
  press(B);
  expect(step()).toBe('choose');
});

test('a number is written with digits alone, up to the greatest that is allowed', () => {
  const field = document.createElement('input');
  Object.assign(field, { type: 'number', max: '50', value: '20' });
  document.body.append(field);
  act(() => field.focus());
  press(A);
  expect(screen.queryByRole('button', { name: 'a' })).toBeNull();
  // The 2 takes the place of the old 20, and one key to the left the 1 follows. A second 1 would
  // make 211, more than the 50 allowed, and isn't taken.
  press(RIGHT, RIGHT, A, LEFT, A, A);
  expect(field.value, 'in place of the old one').toBe('21');
  act(() => screen.getByRole('button', { name: 'Erase' }).focus());
  press(A);
  expect(field.value).toBe('2');
  field.remove();
});

test('a click of the pointer tells where it is', () => {
  const picture = document.body.appendChild(document.createElement('div'));
  const places: number[] = [];
  picture.onclick = ({ clientX, clientY }) => places.push(clientX, clientY);
  // The test page has no layout, so what lies under the pointer has to be given.
  const finder = vi.spyOn(document, 'elementFromPoint').mockReturnValue(picture);
  hold({}, [1, 0, 0, 0]);
  hold({}, [0, 1, 0, 0]);
  press(A);
  finder.mockRestore();
  picture.remove();
  // A click sent without a place would report 0 for both.
  expect(places.map((place) => place > 0)).toEqual([true, true]);
});

test('back closes only what lies on top: a question, then the dialog under it', async () => {
  act(openOptionsDialog);
  let answer: Promise<boolean> | undefined;
  act(() => {
    // The promise is kept rather than awaited here, as it settles only once B has answered the
    // question.
    answer = requestConfirmation({ message: 'Sure?' });
  });
  press(B);
  expect(await answer).toBe(false);
  expect(appStore.getState().optionsDialogOpen).toBe(true);
  press(B);
  // Lets promises that are still pending settle before the state is read.
  await act(async () => {});
  expect([appStore.getState().optionsDialogOpen, step()]).toEqual([false, 'variant']);
});

test('the prompt for a pad can be answered with it, and after a no it does nothing', () => {
  // With the option off and no prompt to see, the frame loop doesn't run at all, so A goes unread.
  setOptions({ controllerEnabled: false });
  press(A);
  expect(step()).toBe('variant');
  // The visible prompt alone starts the loop, though the option is still off. Once B has answered,
  // the loop ends again.
  act(() => appStore.setState({ controllerSupportPromptVisible: true }));
  press(B);
  expect(appStore.getState()).toMatchObject({
    controllerSupportPromptVisible: false,
    appliedClientOptions: { controllerEnabled: false },
  });
  press(A);
  expect(step()).toBe('variant');
});

test('the press that leaves a game does not choose the next one', () => {
  // Only whether there is a view matters to the menu, so an empty object will do.
  act(() => gameUiStore.setState({ engineController: {} as WorldView }));
  hold({ [A]: 1 });
  act(() => gameUiStore.setState({ engineController: null }));
  // The menu's loop runs now and finds A still down. It ignores the button until it has been
  // released, or the held press would pick a variant.
  hold({ [A]: 1 });
  hold({});
  expect(step()).toBe('variant');
  press(A);
  expect(step()).toBe('choose');
});

test('a slot takes the next input that is pressed, and until its release the pad does nothing else', () => {
  const bindings = () => appStore.getState().draftClientOptions.controllerBindings;
  const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms));
  act(openOptionsDialog);
  act(() => appStore.setState({ controllerRemapDialogOpen: true }));
  const slots = () => screen.getAllByRole('button', { name: /^Slot 1/ });
  act(() => slots()[0].focus());
  hold({ [A]: 1 });
  expect(slots()[0].textContent).toContain('Press input...');
  // B is down, but the binding changes only after some time has passed. B doesn't close the dialog
  // meanwhile, because during a capture the menu does nothing with presses.
  hold({ [A]: 1, [B]: 1 });
  expect(bindings().dpad_up).toEqual(['button:12', null]);
  pass(200);
  expect(bindings().dpad_up).toEqual(['button:1', null]);
  expect(appStore.getState().controllerBindingCapture).not.toBeNull();
  // At 0.3 the button isn't released yet. The capture ends with the full release, and the dialog
  // is still open after it.
  hold({ [B]: 0.3 });
  hold({});
  expect(appStore.getState().controllerRemapDialogOpen).toBe(true);
  expect(appStore.getState().controllerBindingCapture).toBeNull();

  act(() => slots()[1].focus());
  press(A);
  pass(200);
  press(A);
  expect(bindings().dpad_down, 'the button that chose the slot, pressed again').toEqual(['button:0', null]);

  act(() => screen.getByRole('button', { name: 'Clear: D-Pad Up, Slot 1' }).click());
  expect(slots()[0].textContent).toContain('Unbound');
  act(() => slots()[1].click());
  // Escape ends the capture alone. The dialog under it stays open and the slot stays as it was.
  act(() => {
    document.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true, cancelable: true }));
  });
  expect(appStore.getState()).toMatchObject({
    controllerBindingCapture: null,
    controllerRemapDialogOpen: true,
  });
  act(() => screen.getByRole('button', { name: 'Reset Controller Defaults' }).click());
  expect(bindings().dpad_up).toEqual(['button:12', null]);
});

test('two buttons can be swapped, though one of them does both things in between', () => {
  act(openOptionsDialog);
  act(() => appStore.setState({ controllerRemapDialogOpen: true }));
  const bind = (action: string, slotButton: number, button: number) => {
    const clear = screen.getByRole('button', { name: `Clear: ${action}, Slot 1` });
    // The slot is the element right before its "Clear" button.
    act(() => (clear.previousElementSibling as HTMLElement).focus());
    press(slotButton);
    act(() => vi.advanceTimersByTime(200));
    press(button);
  };
  bind('Confirm / Click', A, B);
  // B now both confirms and cancels, and confirming goes first, so it can choose the slot. A then
  // goes to the other action, which completes the swap.
  bind('Cancel / Context', B, A);
  const { confirm, cancel_or_context } = appStore.getState().draftClientOptions.controllerBindings;
  expect([confirm[0], cancel_or_context[0]]).toEqual(['button:1', 'button:0']);
});
