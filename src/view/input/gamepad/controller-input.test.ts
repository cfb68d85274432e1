// @vitest-environment happy-dom

import { expect, onTestFinished, test, vi } from 'vitest';
import type { ClientOptions } from '../../../config/client-options';
import type { RuntimeMenuItem } from '../../../runtime/protocol';
import { createQuestion } from '../../../runtime/question';
import { gameUiStore } from '../../interface/game-ui-store';
import { SYMBOL, startGame, symbol } from '../../played/played-view-fixture';
import { openInDialogOrder } from '../dialogs/dialog-order';
import { setFixtureGamepads } from './gamepad-fixture';

/**
 * Positions in the pad's list of buttons. They have to agree with the controller bindings in the
 * client options, which no test here overrides.
 */
const BUTTON = { confirm: 0, cancel: 1, search: 2, inventory: 3, wheel: 4, zoom: 5, run: 6, pause: 9 };
const DPAD = { up: 12, down: 13, left: 14, right: 15 };

/** The hero stands on a wide floor, and the player holds a pad. The camera looks up the map. */
async function startWithPad(clientOptions: Partial<ClientOptions> = {}) {
  // The caller's options are spread last, so a test can turn camera-relative steps back on.
  // Without them, up on the pad is one row less on the map, wherever the camera looks from.
  const options = { controllerEnabled: true, cameraRelativeMovement: false, ...clientOptions };
  setFixtureGamepads({});
  // With number_pad off the game takes letters for directions, so the tests expect h, j, k, l for
  // the straight steps and y, u, b, n for the diagonal ones.
  const played = await startGame({ initOptions: ['number_pad:0'], clientOptions: options });
  const { game, view } = played;
  game.heroArrivesAt(20, 10);
  // Floor from column 17 to 23 and row 6 to 14, which is 62 cells around the hero. His own cell is
  // left out, so that no floor is drawn over him.
  for (let x = 17; x <= 23; x += 1)
    for (let y = 6; y <= 14; y += 1) if (x !== 20 || y !== 10) game.showCell(x, y, symbol(SYMBOL.floor));
  await view.passTime(1000);
  // Drops what the start itself sent, so that a test hears only the answers to its own input.
  game.takeHeard();
  const hold = (buttons: number[], axes?: number[]) => {
    // The player acts on what he has seen.
    view.passFrames(1);
    // The whole state of the pad is replaced: a button that is not listed is let go, and
    // `hold([])` puts everything to rest. The axes are left x, left y, right x, right y, with
    // negative values for left and up.
    setFixtureGamepads({ axes, buttons: Object.fromEntries(buttons.map((button) => [button, 1])) });
    view.passFrames(2);
  };
  // Returns all that was heard since the last `takeHeard`, so whatever an earlier `hold` sent
  // shows up here as well.
  const press = (...buttons: number[]) => {
    hold(buttons);
    hold([]);
    return game.takeHeard();
  };
  return { ...played, hold, press };
}

const click = (x: number, y: number) =>
  expect.objectContaining({ type: 'send_mouse_input', x, y, button: 0 });

test('seen from above, a pad shows a step before it takes it', async () => {
  const { game, hold, press } = await startWithPad();
  // Two buttons make one diagonal. From (20, 10), up and right lead to (21, 9), and the click is
  // sent when they are let go.
  hold([DPAD.up, DPAD.right]);
  expect(game.takeHeard()).toEqual([]);
  hold([]);
  expect(game.takeHeard()).toEqual([click(21, 9)]);

  const toTheLeft = [-1, 0, 0, 0];
  hold([], toTheLeft);
  // While the stick points at a step, the search button sends nothing. With the stick at rest the
  // same button sends 's', as the end of this test shows.
  hold([BUTTON.search], toTheLeft);
  expect(game.takeHeard()).toEqual([]);
  hold([BUTTON.confirm], toTheLeft);
  hold([], toTheLeft);
  expect(game.takeHeard()).toEqual([click(19, 10)]);
  // With the run button held, confirm sends the run prefix and a direction letter instead of a
  // click on the next cell.
  hold([BUTTON.confirm, BUTTON.run], toTheLeft);
  hold([]);
  expect(game.takeHeard()).toEqual([['G', 'h']]);

  expect(press(BUTTON.confirm)).toEqual([click(20, 10)]);
  expect(press(BUTTON.search)).toEqual(['s']);
});

test('a stick that stays held through a question points on at the map', async () => {
  const { game, hold } = await startWithPad();
  const toTheLeft = [-1, 0, 0, 0];
  hold([], toTheLeft);
  // The question is a new receiver, so the sampler ignores the held stick. Back at the command,
  // `ignoreHeld` is told to keep the left stick and takes it off the ignored inputs, so it points
  // again without having rested.
  game.asks('Really attack?');
  hold([], toTheLeft);
  game.awaits('command');
  hold([], toTheLeft);
  game.takeHeard();
  hold([BUTTON.confirm], toTheLeft);
  expect(game.takeHeard()).toEqual([click(19, 10)]);
});

test('who holds the button for running runs on after a question', async () => {
  const { game, hold } = await startWithPad({ fpsMode: true });
  hold([BUTTON.run]);
  game.asks('Really attack?');
  // The run modifier is left out of `INPUTS`, so a change of receiver never hides it. A plain
  // button held in the same way would do nothing until it was let go.
  hold([BUTTON.run]);
  hold([BUTTON.run, BUTTON.cancel]);
  hold([BUTTON.run]);
  game.takeHeard();
  hold([BUTTON.run, DPAD.left]);
  expect(game.takeHeard()).toEqual([['G', 'h']]);
});

test('the steps turn with the camera, and the sticks move it', async () => {
  const { view, game, hold, press } = await startWithPad({ cameraRelativeMovement: true });
  const before = view.camera;
  // Half a second with the stick at its end is a quarter turn.
  hold([BUTTON.zoom], [0, 0, 1, 0]);
  // The frames that `hold` passes before and after this wait make up the rest of the half second.
  await view.passTime(470);
  hold([]);
  await view.passTime(2000);
  expect(view.camera).not.toEqual(before);
  game.takeHeard();
  // After a quarter turn, up on the pad leads to the next column, (21, 10), where it would lead to
  // (20, 9) without the turn.
  expect(press(DPAD.up)).toEqual([click(21, 10)]);
  hold([], [0, 0, 0, -1]);
  await view.passTime(500);
  hold([]);
  expect(game.takeHeard()).toEqual([]);
});

test('in first person a held stick walks on, as fast as the game follows', async () => {
  const { view, game, hold } = await startWithPad({ fpsMode: true });
  hold([], [0, -1, 0, 0]);
  expect(game.takeHeard()).toEqual(['k']);
  await view.passTime(400);
  expect(game.takeHeard()).toEqual(['k', 'k']);
  // From here the game does not answer. One more step goes out, and then the held stick waits, so
  // no steps pile up in a whole second.
  game.becomesSlow();
  await view.passTime(1000);
  expect(game.takeHeard()).toHaveLength(1);
  hold([]);
  game.awaits('command');
  game.takeHeard();
  hold([DPAD.left]);
  expect(game.takeHeard()).toEqual(['h']);
});

test('a direction is shown first, and answered by letting go', async () => {
  const { view, game, hold, press } = await startWithPad();
  game.asksDirection();
  hold([], [0, 1, 0, 0]);
  // Pressing confirm sends nothing yet. The answer goes out when the button comes up, though the
  // stick stays held.
  hold([BUTTON.confirm], [0, 1, 0, 0]);
  expect(game.takeHeard()).toEqual([]);
  hold([], [0, 1, 0, 0]);
  expect(game.takeHeard()).toEqual(['j']);

  hold([]);
  game.asksDirection();
  expect(press(DPAD.left)).toEqual(['h']);
  game.asksDirection();
  // Up comes up a moment before left. The answer has to be the diagonal 'y', and neither a second
  // answer nor a plain 'h' for the button that was left over.
  hold([DPAD.up, DPAD.left]);
  hold([DPAD.left]);
  hold([]);
  expect(game.takeHeard(), 'nobody lets go of two buttons at once').toEqual(['y']);
  game.asksDirection();
  hold([], [0, 0, 0, -1]);
  hold([BUTTON.confirm], [0, 0, 0, -1]);
  hold([]);
  // The stick came back together with the button. Pushed up, it means up.
  expect(game.takeHeard()).toEqual(['<']);
  game.asksDirection();
  hold([], [0.7, -0.7, 0, 0]);
  hold([BUTTON.confirm], [0.7, -0.7, 0, 0]);
  // By now the stick points straight up, which would be 'k'. The diagonal it had when confirm went
  // down counts, so 'u' is expected.
  hold([BUTTON.confirm], [0, -0.6, 0, 0]);
  hold([]);
  expect(game.takeHeard(), 'where the stick pointed when the button was pressed').toEqual(['u']);
  game.asksDirection();
  // With nothing pointed at, confirm has no direction to send.
  expect(press(BUTTON.confirm)).toEqual([]);
  expect(press(BUTTON.search)).toEqual(['s']);
  game.asksDirection();
  expect(press(BUTTON.cancel)).toEqual(['Escape']);
  expect(view.interface.directionQuestion).toBeNull();
});

test('in first person the d-pad points up and down, which is told beside the question', async () => {
  const { view, game, hold, press } = await startWithPad({ fpsMode: true });
  game.asksDirection();
  hold([DPAD.down]);
  expect(view.interface.aimedDirection).toBe('down');
  // In first person the d-pad only aims, and confirm sends the answer. Seen from above, letting go
  // of the d-pad is an answer by itself.
  hold([DPAD.down, BUTTON.confirm]);
  hold([DPAD.down]);
  expect(game.takeHeard()).toEqual(['>']);
  hold([]);
  game.asksDirection();
  expect(press(DPAD.up), 'only a button answers').toEqual([]);
  view.passFrames(1);
  // The text lies over a direction question that is still open, so confirm must reach the text and
  // not answer what is below it.
  game.tells({ type: 'info_menu', title: 'Directions', lines: ['k up'] });
  expect(press(BUTTON.confirm), 'closes the text over the question').toEqual([]);
});

const PLAIN_BUTTONS = [BUTTON.confirm, BUTTON.cancel, BUTTON.search, BUTTON.zoom];
/**
 * Requests for tile pictures are no answers of the player, so they are filtered out before the
 * comparison.
 */
const isAboutPicture = (heard: unknown) => (heard as { type?: string }).type === 'request_tile_update';

test.each([false, true])(
  'what was held before a question does nothing until it rests; first person: %s',
  async (fpsMode) => {
    const { view, game, hold } = await startWithPad({ fpsMode });
    const lines = [
      { text: '4 darts', menuIndex: 0, accelerator: 'a', isSelectable: true, isTileApplicable: true },
    ] as RuntimeMenuItem[];
    // Functions, because each question may come only after the input is held.
    const questions: (() => void)[] = [
      () => game.asksDirection(),
      () => game.asks('Really attack?'),
      () => game.tells(createQuestion('lines', 'Drop what?', { lines, takesCount: true })),
      () => game.tells({ type: 'position_input_state', active: true, origin: 'travel' }),
      () => game.tells({ type: 'text_request', text: 'What name?', maxLength: 9 }),
    ];
    // Eight single buttons and two stick positions against five questions give fifty rounds for
    // each view. The run button is missing because a modifier is never ignored.
    const inputs: [buttons: number[], axes?: number[]][] = [
      ...[...Object.values(DPAD), ...PLAIN_BUTTONS].map((button): [number[]] => [[button]]),
      [[], [1, 0, 0, 0]],
      [[], [0, 0, 0, 1]],
    ];
    for (const [index, ask] of questions.entries()) {
      for (const [buttons, axes] of inputs) {
        hold(buttons, axes);
        view.passFrames(1);
        game.takeHeard();
        ask();
        // Long enough for a held input to repeat, if it were not ignored. The right stick stays
        // live over a direction question in first person, but it only points, so it must send
        // nothing either.
        await view.passTime(600);
        // The sampler still hides an input in the frame in which it comes to rest, so its release
        // is not taken for an answer.
        hold([]);
        const amount = view.interface.question?.pendingSelectionCount ?? null;
        const answers = game.takeHeard().filter((heard) => !isAboutPicture(heard));
        expect([answers, amount], `question ${index}, ${buttons} ${axes}`).toEqual([[], null]);
        // Ends the question, so the next round starts on the map with another receiver.
        game.awaits('command');
      }
    }
  },
);

test('a place on the map is found and picked with a pad', async () => {
  const { game, hold, press, view } = await startWithPad();
  // The stick still points at the command on the wheel.
  hold([], [0, 1, 0, 0]);
  game.tells({ type: 'position_input_state', active: true, origin: 'travel' });
  // The stick was held before the cursor came, so it must rest once before it moves anything.
  hold([], [0, 1, 0, 0]);
  hold([]);
  expect(game.takeHeard()).toEqual([]);
  hold([], [0.7, -0.7, 0, 0]);
  expect(game.takeHeard()).toEqual(['u']);
  await view.passTime(400);
  expect(game.takeHeard(), 'a held stick goes on').toEqual(['u', 'u']);
  hold([]);
  expect(press(DPAD.left)).toEqual(['h']);
  for (const buttons of [[DPAD.up], [DPAD.up, DPAD.left], [DPAD.left], []]) hold(buttons);
  expect(game.takeHeard(), 'one step to the side').toEqual(['y']);
  // The d-pad does not act at once: a tap counts when it ends, a hold by its repeats. After a
  // repeat the release adds no step, so 'j' is heard twice and not three times.
  hold([DPAD.down]);
  await view.passTime(400);
  hold([]);
  expect(game.takeHeard()).toEqual(['j', 'j']);
  expect(press(BUTTON.confirm)).toEqual(['Enter']);
  expect(press(BUTTON.pause)).toEqual(['Escape']);
});

function openOverGame(element: HTMLElement): void {
  document.body.append(element);
  const close = openInDialogOrder({ element, coversDialogs: true, isModal: false, isOfGame: false });
  gameUiStore.getState().setInterfaceDialog('other');
  // The tests share one document, so the element and its place in the dialog order must be gone
  // before the next one starts.
  onTestFinished(() => {
    close();
    element.remove();
  });
}

test('left and right change a slider, as before a game', async () => {
  const { press } = await startWithPad();
  const dialog = document.createElement('div');
  dialog.className = 'vrl-dialog is-visible';
  dialog.innerHTML = '<input type="range" min="0" max="9" value="5"><button>Done</button>';
  openOverGame(dialog);
  const slider = dialog.querySelector('input');
  slider?.focus();
  // The value goes from 5 to 6, 7, 6 and 7.
  press(DPAD.right);
  press(DPAD.right);
  press(DPAD.left);
  press(DPAD.right);
  expect(slider?.value).toBe('7');
});

test('in a long menu the d-pad turns the pages', async () => {
  const { game, view, press } = await startWithPad();
  const lines = Array.from({ length: 120 }, (_, menuIndex) => ({
    text: `thing ${menuIndex}`,
    menuIndex,
    accelerator: 'a',
    selectionInput: `#${menuIndex}`,
    commandIndex: menuIndex,
    isCategory: false as const,
  }));
  const turn = (button: number) => {
    press(button);
    return view.interface.question?.menuPageIndex;
  };
  game.tells(createQuestion('line', 'Which?', { lines }));
  // Down moves within the page and leaves its number alone. The last left finds page 0 already
  // open and stays there.
  expect([DPAD.right, DPAD.down, DPAD.right, DPAD.left, DPAD.left, DPAD.left].map(turn)).toEqual([
    1, 1, 2, 1, 0, 0,
  ]);
});

test('where a long menu has stacks, the d-pad says how many, and other buttons turn the pages', async () => {
  const { game, view, press } = await startWithPad();
  const lines = Array.from({ length: 120 }, (_, menuIndex) => ({
    text: `${menuIndex + 2} daggers`,
    menuIndex,
    accelerator: 'a',
    selectionInput: `#${menuIndex}`,
    commandIndex: menuIndex,
    isCategory: false as const,
    isTileApplicable: true,
  }));
  game.tells(createQuestion('lines', 'Pick up what?', { lines, takesCount: true }));
  const readState = () => [
    view.interface.question?.menuPageIndex,
    view.interface.question?.pendingSelectionCount,
  ];
  // The first step to the right turns no amount into 1.
  press(DPAD.right);
  expect(readState()).toEqual([0, 1]);
  press(BUTTON.zoom);
  expect(readState()[0]).toBe(1);
  press(BUTTON.wheel);
  expect(readState()[0]).toBe(0);
  press(DPAD.down);
  expect(readState(), 'another line has an amount of its own').toEqual([0, null]);
  press(DPAD.right);
  press(DPAD.right);
  // Leaving a line keeps its amount: the first line still has its 1 after the pages were turned,
  // and the second gets its 2 here.
  press(DPAD.up);
  expect(view.interface.question?.selectedCounts).toEqual({
    '__MENU_SELECT__:0': 1,
    '__MENU_SELECT__:1': 2,
  });
});

test('a stick that still points at the last choice moves no pointer over the next menu', async () => {
  const { game, hold, press } = await startWithPad();
  // Also false while there is no pointer in the document at all.
  const isPointerShown = () =>
    document.querySelector<HTMLElement>('.vrl-controller-virtual-cursor')?.hidden === false;
  const toTheRight = [1, 0, 0, 0];
  hold([BUTTON.confirm], toTheRight);
  game.asks('Which?');
  hold([], toTheRight);
  hold([], toTheRight);
  expect(isPointerShown()).toBe(false);
  hold([]);
  hold([], toTheRight);
  expect(isPointerShown()).toBe(true);

  // The owner of the input stays the same, but each question is a receiver of its own, so the held
  // stick is ignored anew.
  game.asks('And now?');
  hold([], toTheRight);
  expect(isPointerShown(), 'the same stick over the question after it').toBe(false);
  hold([]);
  game.asks('Really?');
  hold([], toTheRight);
  expect(isPointerShown(), 'a stick that was at rest when the question came').toBe(true);
  press(DPAD.down);
  expect(isPointerShown()).toBe(false);
});

test('where a thing is asked for, the d-pad says how many', async () => {
  const { game, view, press, hold } = await startWithPad();
  const amount = () => view.interface.question?.pendingSelectionCount;
  const ya = { text: '45 ya', menuIndex: 0, accelerator: 'd', selectionInput: 'd', isTileApplicable: true };
  const lines = [{ ...ya, isCategory: false as const, commandIndex: 0 }];
  game.tells(createQuestion('item', 'What do you want to drop?', { keys: ['d'], lines, takesCount: true }));
  press(DPAD.right);
  press(DPAD.right);
  expect(amount()).toBe(2);
  hold([DPAD.right]);
  await view.passTime(600);
  hold([]);
  expect(amount()).toBeGreaterThan(4);
  // Below 1 the amount becomes null again. The loop depends on that and would not end if the
  // amount stopped at 1.
  while (amount() !== null) press(DPAD.left);
  game.tells(createQuestion('item', 'What do you want to wear?', { keys: ['d'], lines }));
  press(DPAD.right);
  expect(amount()).toBeNull();
});

test('a press means only what it meant when the player made it', async () => {
  const { game, hold, press } = await startWithPad();
  game.becomesSlow();
  press(DPAD.up);
  // The first press keeps the game busy. The second is dropped and not saved up, so nothing
  // follows when the game asks again.
  expect(press(DPAD.up)).toEqual([]);
  game.asks('Really attack?');
  game.awaits('key');
  expect(game.takeHeard()).toEqual([]);
  // The button was pressed on the map, and comes up over the question.
  game.awaits('command');
  // Seen from above, a step is taken on letting go. This release comes over the question, where it
  // may be neither a step nor an answer.
  hold([DPAD.left]);
  game.asks('Really attack?');
  hold([DPAD.left]);
  hold([]);
  game.awaits('command');
  hold([]);
  expect(game.takeHeard()).toEqual([]);
});

test('on the wheel of commands a stick points at what a button then chooses', async () => {
  const { view, game, hold, press } = await startWithPad();
  const requests: string[] = [];
  for (const type of ['vrl:toggle-controller-action-wheel', 'vrl:close-controller-action-wheel']) {
    window.addEventListener(type, () => requests.push(type), { once: true });
  }
  press(BUTTON.wheel);
  const wheel = document.createElement('div');
  wheel.className = 'vrl-dialog vrl-controller-action-wheel-dialog is-visible is-quick';
  // Degrees as on the screen: 0 is to the right, -90 is up, and 210 is the same as -150.
  for (const angle of ['-90.00', '-66.00', '0.00', '90.00', '150.00', '210.00']) {
    const wedge = document.createElement('button');
    wedge.dataset.vrlWheelAngle = angle;
    wedge.onclick = () => requests.push(angle);
    wheel.append(wedge);
  }
  openOverGame(wheel);
  hold([], [0, -1, 0, 0]);
  // The choice stays when the stick is let go, so the thumb is free to press confirm.
  hold([]);
  press(BUTTON.confirm);
  // This points to about -72 degrees, which is nearer to -66 than to -90.
  hold([], [0.3, -0.95, 0, 0]);
  hold([]);
  press(BUTTON.confirm);
  // The stick that is pushed further counts, and on its way back it changes nothing.
  hold([], [0, -0.6, -1, -0.6]);
  // Straight left lies as far from 150 as from 210. The right stick chose 210 at about 211
  // degrees, and that choice has to last while it returns.
  hold([], [0, 0, -0.7, 0]);
  // Inventory goes down together with confirm, and must not open over the wheel.
  press(BUTTON.confirm, BUTTON.inventory);
  press(BUTTON.cancel);
  expect(requests).toEqual([
    'vrl:toggle-controller-action-wheel',
    '-90.00',
    '-66.00',
    '210.00',
    'vrl:close-controller-action-wheel',
  ]);
  expect(game.takeHeard()).toEqual([]);
  expect(view.interface.inventory.visible).toBe(false);
});

test('no pad is read while the player has not allowed it, nor acts while its inputs are bound', async () => {
  const { view, game, player, press } = await startWithPad();
  // In this dialog the owner counts as blocked, so a press is sampled but handed to nobody.
  gameUiStore.getState().setInterfaceDialog('controller-binding');
  expect(press(BUTTON.search)).toEqual([]);
  gameUiStore.getState().setInterfaceDialog(null);
  expect(press(BUTTON.search)).toEqual(['s']);
  player.changes({ controllerEnabled: false });
  // Set up after the option has changed, so that earlier readings do not count.
  const getGamepads = vi.spyOn(navigator, 'getGamepads');
  view.passFrames(3);
  expect(getGamepads).not.toHaveBeenCalled();
  expect(game.takeHeard()).toEqual([]);
});
