// @vitest-environment happy-dom

import { beforeEach, expect, test } from 'vitest';
import type { ClientOptions } from '../../../config/client-options';
import { getGlyphKindRange } from '../../../glyphs/glyph-registry';
import { createQuestion } from '../../../runtime/question';
import { monster, SYMBOL, startGame, symbol } from '../../played/played-view-fixture';

/** The frame of light is painted pixel by pixel. */
const HIGHLIGHT = 'pixels';
/** So far the mouse moves for a quarter turn while the view keeps it. */
const QUARTER_TURN_PX = Math.PI / 2 / 0.0026;

/** What the browser gives the mouse to. */
let lockedElement: Element | null;

// Puts a plain variable in place of the browser's pointer lock. `lock` stores the element before
// it fires `pointerlockchange`, so a listener that reads `document.pointerLockElement` already
// sees the new state.
beforeEach(() => {
  lockedElement = null;
  const lock = (element: Element | null) => {
    lockedElement = element;
    document.dispatchEvent(new Event('pointerlockchange'));
  };
  // Each test defines the property again with a new getter, which would throw if it were not
  // configurable.
  Object.defineProperty(document, 'pointerLockElement', { configurable: true, get: () => lockedElement });
  document.exitPointerLock = () => lock(null);
  // No arrow function, because `this` has to be the canvas that asks. The lock is in place before
  // the promise is returned, so nothing needs to await it.
  HTMLCanvasElement.prototype.requestPointerLock = async function (this: HTMLCanvasElement) {
    lock(this);
  };
});

/**
 * Puts the hero at 10,5, where he looks north, with floor to the north, east and south of him.
 * What the setup sent is dropped, so a test hears its own input alone.
 */
async function startInFirstPerson(clientOptions: Partial<ClientOptions> = {}) {
  const played = await startGame({
    clientOptions: { fpsMode: true, ...clientOptions },
    initOptions: ['number_pad:0'],
  });
  played.game.heroArrivesAt(10, 5);
  played.game.showCell(10, 5, symbol(SYMBOL.floor));
  played.view.passFrames();
  played.game.heroStepsTo(10, 5);
  for (const [x, y] of [
    [10, 4],
    [11, 5],
    [10, 6],
  ])
    played.game.showCell(x, y, symbol(SYMBOL.floor));
  played.view.passFrames(20);
  played.game.takeHeard();
  // The canvas is the target because `isForView` refuses others, and the event has to bubble
  // because the listeners sit on the window. Two frames pass, so that work done per frame is
  // finished before the test looks.
  const mouse = (type: string, init: MouseEventInit) => {
    const canvas = document.querySelector('canvas');
    canvas?.dispatchEvent(new MouseEvent(type, { bubbles: true, cancelable: true, ...init }));
    played.view.passFrames(2);
  };
  return { ...played, mouse, click: (button = 0) => mouse('mousedown', { button }) };
}

test('the mouse turns the eye, and its buttons act where the hero looks', async () => {
  const { game, view, player, mouse, click } = await startInFirstPerson();
  expect(view.thingsAt(10, 4)).toEqual([HIGHLIGHT]);
  mouse('mousemove', { movementX: QUARTER_TURN_PX });
  expect(view.thingsAt(10, 4), 'the mouse is still free').toEqual([HIGHLIGHT]);
  // A free mouse is first asked for with `pointerLock.request()`, so this click sends nothing to
  // the game.
  click();
  expect([game.takeHeard(), lockedElement?.tagName]).toEqual([[], 'CANVAS']);
  mouse('mousedown', { detail: 2 });
  expect(game.takeHeard(), 'a double click gives the mouse to the view, and no more').toEqual([]);
  // About 604 pixels at 0.0026 radians each make a quarter turn, from north to east.
  mouse('mousemove', { movementX: QUARTER_TURN_PX });
  expect([view.thingsAt(10, 4), view.thingsAt(11, 5)]).toEqual([[], [HIGHLIGHT]]);

  const dim = view.motionAt(11, 5);
  click();
  expect(view.motionAt(11, 5), 'a shot flashes').not.toBe(dim);
  click();
  expect(game.takeHeard(), 'one shot at a time').toEqual(['f']);
  await view.passTime(300);
  expect(view.motionAt(11, 5)).toBe(dim);
  game.asksDirection();
  view.passFrames(2);
  expect([view.thingsAt(11, 5), lockedElement?.tagName]).toEqual([
    [expect.stringContaining('arrow.svg')],
    'CANVAS',
  ]);
  mouse('mousemove', { movementX: QUARTER_TURN_PX });
  expect(view.thingsAt(10, 6)).toEqual([expect.stringContaining('arrow.svg')]);
  click();
  expect(game.takeHeard()).toEqual(['j']);

  click();
  game.asksDirection();
  click(2);
  expect(game.takeHeard()).toEqual(['f', 'Escape']);
  // This is worth half a turn, more than the quarter from level to straight down, so the eye ends
  // at the hero's feet.
  mouse('mousemove', { movementY: 2 * QUARTER_TURN_PX });
  expect(view.thingsAt(10, 5), 'at the own feet').toContain(HIGHLIGHT);
  game.asksDirection();
  click();
  expect(game.takeHeard()).toEqual(['>']);

  click();
  expect(game.takeHeard(), 'he takes what lies there').toEqual([',']);

  // The eye has to leave the feet, or the clicks would act on the hero's own cell. Two clicks in a
  // row gave one shot above; here the arrival on a level comes between them and allows the second.
  mouse('mousemove', { movementY: -2 * QUARTER_TURN_PX });
  click();
  game.heroArrivesAt(10, 5);
  click();
  expect(game.takeHeard(), 'a new level, a new shot').toEqual(['f', 'f']);
  // After this arrival `knowsOwnGround` is false, so the game gets a click on the hero's cell
  // instead of a command chosen by the view.
  game.heroArrivesAt(10, 5);
  view.passFrames(2);
  mouse('mousemove', { movementY: 2 * QUARTER_TURN_PX });
  click();
  expect(game.takeHeard(), 'he can’t know that he came by stairs').toMatchObject([{ x: 10, y: 5 }]);
  player.leaves();
  expect(view.gpuMemory).toEqual([]);
});

test('a question for a direction takes the floor and the ceiling, and the hero himself from the wheel', async () => {
  const { game, view, mouse, click } = await startInFirstPerson();
  click();
  const turnWheel = (deltaY: number) => {
    document.querySelector('canvas')?.dispatchEvent(new WheelEvent('wheel', { bubbles: true, deltaY }));
    view.passFrames(2);
  };
  // In the order of the expected answers: the ceiling gives `<`, the floor `>`, one notch away `>`
  // and two notches back `s`. The look carries over, so the second entry has the longer way from
  // the ceiling to the floor, where the eye still is when the wheel turns.
  const answers = [
    () => mouse('mousemove', { movementY: -2 * QUARTER_TURN_PX }),
    () => mouse('mousemove', { movementY: 4 * QUARTER_TURN_PX }),
    () => turnWheel(-1),
    () => {
      turnWheel(1);
      turnWheel(1);
    },
  ];
  for (const aim of answers) {
    game.asksDirection();
    aim();
    click();
    game.awaits('command');
  }
  expect(game.takeHeard()).toEqual(['<', '>', '>', 's']);

  // This question also takes commands. The wheel then chooses nothing, and although the eye is
  // still on the floor, the click answers `k`, the compass direction of the look.
  game.tells(createQuestion('direction', '', { takesCommands: true }));
  turnWheel(1);
  expect(view.interface.aimedDirection, 'a step leads nowhere else').toBeNull();
  click();
  expect(game.takeHeard()).toEqual(['k']);
});

// The click sends `o` with `autoDirectionFromFpsAim`, so the view answers the question that
// follows by itself, with `k` for the door in the north.
test('a click opens the closed door ahead without asking where', async () => {
  const { game, view, click } = await startInFirstPerson();
  game.showCell(10, 4, symbol(SYMBOL.closedDoor));
  view.passFrames(2);
  click();
  click();
  game.asksDirection();
  expect(game.takeHeard()).toEqual(['o', 'k']);
  // This time the game returns to waiting for a command without asking. The prepared answer has to
  // lapse, or it would go to the next, unrelated question.
  click();
  game.awaits('command');
  game.asksDirection();
  expect(game.takeHeard(), 'the game did not ask, and later asks for something else').toEqual(['o']);
  expect(view.interface.directionQuestion).not.toBeNull();
});

test('a command from the menu is aimed at once, though the mouse was free', async () => {
  const { game, mouse, click } = await startInFirstPerson();
  game.asksDirection();
  mouse('mousemove', {});
  expect(lockedElement?.tagName).toBe('CANVAS');
  // Set directly, without the event that `lock` would fire. The click still answers, because
  // `press` accepts a free mouse while a direction is asked for, where it would otherwise just
  // request the lock.
  lockedElement = null;
  click();
  expect(game.takeHeard(), 'even if the browser keeps it').toEqual(['k']);
});

test('a click strikes the foe in reach, unless the hero holds a bow', async () => {
  const { game, view, click } = await startInFirstPerson();
  const carry = (text: string) => {
    const items = [{ accelerator: 'a', identifier: 1, isCategory: false, text }] as never;
    game.tells({ type: 'inventory_update', items, window: 4 });
  };
  carry('a +1 long sword (weapon in hand)');
  game.showCell(10, 4, monster(4));
  view.passFrames(2);
  click();
  game.takeHeard();
  click();
  // A blow returns before the check that holds back shots, so two quick clicks give two blows.
  click();
  const blow = { type: 'send_mouse_input', x: 10, y: 4, button: 0 };
  expect(game.takeHeard(), 'as fast as the player clicks').toMatchObject([blow, blow]);
  game.showCell(10, 4, symbol(SYMBOL.floor));
  view.passFrames(2);
  click();
  expect(game.takeHeard(), 'one blow too many').toEqual([]);
  // The last blow armed the suppression that swallowed the click above. With a bow the click skips
  // the branch for blows and has to pass that check, so the suppression must have run out first.
  await view.passTime(1600);
  game.showCell(10, 4, monster(4));
  view.passFrames(2);
  carry('a +1 bow (weapon in hand)');
  click();
  expect(game.takeHeard()).toEqual(['f']);
});

test('a click strikes the foe that has swallowed the hero', async () => {
  const { game, view, click } = await startInFirstPerson();
  game.showCell(10, 4, { glyph: getGlyphKindRange('swallow')?.start ?? -1 });
  view.passFrames(2);
  click();
  game.takeHeard();
  click();
  expect(game.takeHeard()).toMatchObject([{ type: 'send_mouse_input', x: 10, y: 4, button: 0 }]);
});

// Plays a click in its parts: down, the menu closes, up, click. While `notePress` holds a press on
// the interface, the view must not take the mouse back. `pointerup` clears the note, and `click`
// requests the frame in which the lock returns.
test('a button of the interface that closes the menu still gets its click', async () => {
  const { view, player, click } = await startInFirstPerson();
  click();
  click(2);
  expect(lockedElement).toBeNull();
  const press = (type: string) => {
    document.body.dispatchEvent(new PointerEvent(type, { bubbles: true }));
    view.passFrames(2);
  };
  press('pointerdown');
  player.controls.dismissFpsCrosshairContextMenu();
  view.passFrames(2);
  expect(lockedElement, 'or the mouse would be released over the map').toBeNull();
  press('pointerup');
  player.does(new MouseEvent('click'));
  view.passFrames(2);
  expect(lockedElement?.tagName).toBe('CANVAS');
});

test('dialogs get the mouse, and the view takes it back after them', async () => {
  const { game, view, player, click } = await startInFirstPerson();
  click();
  game.asks('Really?');
  view.passFrames();
  expect(lockedElement).toBeNull();
  click();
  player.presses('y');
  view.passFrames();
  expect([game.takeHeard(), lockedElement?.tagName]).toEqual([['y'], 'CANVAS']);

  game.tells({ type: 'position_input_state', active: true, origin: 'direct' });
  game.takeHeard();
  // Browsers end a pointer lock on Escape and may keep the key from the page, so the change of the
  // lock itself has to count as the key.
  document.exitPointerLock();
  expect(game.takeHeard(), 'Escape, which only frees the mouse, also ends the search').toEqual(['Escape']);
  view.passFrames(2);
  expect(lockedElement, 'the player wanted it').toBeNull();
  click();
  player.changes({ fpsMode: false });
  view.passFrames();
  expect(lockedElement).toBeNull();
  click();
  expect([game.takeHeard(), lockedElement]).toEqual([[], null]);
});

test('who types into the panel of the frame rate has the mouse for it', async () => {
  const { view, player, click } = await startInFirstPerson();
  click();
  player.presses('F', { code: 'KeyF', ctrlKey: true, altKey: true, shiftKey: true });
  const field = document.querySelector<HTMLInputElement>('.vrl-fps-debug-display input');
  field?.focus();
  view.passFrames(2);
  expect(lockedElement).toBeNull();
  field?.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true }));
  view.passFrames(2);
  expect(lockedElement?.tagName).toBe('CANVAS');
});

test('without the lock a drag looks around, as fast and as inverted as the player likes', async () => {
  const { view, mouse } = await startInFirstPerson({ fpsLookSensitivityX: 2, invertLookYAxis: true });
  // About 79 pixels at 0.01 radians make an eighth of a turn, and the sensitivity of 2 doubles it
  // to a quarter, from north to east. The flag 2 is the held secondary button.
  mouse('mousemove', { movementX: (50 * Math.PI) / 2, buttons: 2 });
  expect(view.thingsAt(11, 5)).toEqual([HIGHLIGHT]);
  mouse('mousemove', { movementY: -50, buttons: 4 });
  expect(view.camera.target).not.toBeNull();
});

test('the other button shows what can be done ahead, and sets the mouse free for that', async () => {
  const { game, view, player, click } = await startInFirstPerson();
  const menu = () => view.interface.fpsCrosshairContext;
  click();
  click(2);
  expect([menu()?.tileX, menu()?.tileY, menu()?.actions[0].label]).toEqual([10, 4, 'Go Here']);
  player.controls.runContextualAction('run', { x: 10, y: 4 });
  expect(game.takeHeard()).toContainEqual(['G', 'k']);
  view.passFrames();
  click(2);
  expect(lockedElement).toBeNull();
  player.controls.toggleInventoryDialog();
  view.passFrames();
  expect(menu()).toBeNull();
  player.controls.closeInventoryDialog();
  click(2);
  expect(menu(), 'the same once the inventory is closed').not.toBeNull();
  game.takeHeard();

  player.controls.dismissFpsCrosshairContextMenu();
  // The press right after the closing is swallowed: the view has the mouse again, but no menu
  // opens. The next press opens one as usual.
  click(2);
  expect([menu(), lockedElement?.tagName], 'the press that closed it').toEqual([null, 'CANVAS']);
  game.showCell(10, 4, monster(4));
  click(2);
  expect(menu()?.actions[0].label).toBe('Attack');
  player.controls.runContextualAction('approach', { x: 10, y: 4 });
  view.passFrames();
  expect([menu(), lockedElement?.tagName]).toEqual([null, 'CANVAS']);
  expect(game.takeHeard()).toContainEqual({ type: 'send_mouse_input', x: 10, y: 4, button: 0 });
});

test('a place is found with the mouse: it turns about the cursor, whose wheel moves it', async () => {
  const { game, view, player, mouse, click } = await startInFirstPerson();
  const { height } = view.camera;
  click();
  game.tells({ type: 'position_input_state', active: true, origin: 'direct' });
  await view.passTime(1000);
  expect(view.camera.height).toBeGreaterThan(2 * height);
  expect(view.thingsAt(10, 5).join(), 'the hero is seen').toContain('.png');
  game.takeHeard();
  const canvas = document.querySelector('canvas');
  const turnWheel = () => canvas?.dispatchEvent(new WheelEvent('wheel', { bubbles: true, deltaY: -1 }));
  turnWheel();
  // After this turn to the right the same notch of the wheel sends `l` instead of `k`. The click
  // still picks 10,5, because nothing here tells the view that the game has moved the cursor.
  mouse('mousemove', { movementX: Math.PI / 2 / 0.005 });
  turnWheel();
  click();
  expect(game.takeHeard()).toEqual(['k', 'l', { type: 'send_mouse_input', x: 10, y: 5, button: 0 }]);
  game.tells({ type: 'position_input_state', active: false, origin: null });
  await view.passTime(1000);
  expect([view.camera.height, view.camera.x, view.camera.y]).toEqual([height, 10, 5]);
  turnWheel();
  expect(game.takeHeard()).toEqual([]);
  game.tells({ type: 'position_input_state', active: true, origin: 'direct' });
  await view.passTime(100);
  player.leaves();
  expect(view.gpuMemory).toEqual([]);
});
