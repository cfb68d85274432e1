// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import type { RuntimeEvent } from '../../../runtime/protocol';
import { gameUiStore } from '../../interface/game-ui-store';
import { monster, SYMBOL, startGame, symbol } from '../../played/played-view-fixture';

/** Near the middle of the picture, as the camera first stands. */
const CELL_PX = 33;

type GameOptions = Parameters<typeof startGame>[0];
type Place = readonly [x: number, y: number];

/** The hero stands in the middle of a floor, and of the picture. */
async function startOnFloor(options: GameOptions = {}) {
  const played = await startGame({ initOptions: ['number_pad:0'], ...options });
  const { game, view } = played;
  game.heroArrivesAt(20, 10);
  for (let x = 17; x <= 23; x += 1) {
    for (let y = 6; y <= 14; y += 1) if (x !== 20 || y !== 10) game.showCell(x, y, symbol(SYMBOL.floor));
  }
  // Until the view has looked into the pack.
  await view.passTime(3000);
  game.takeHeard();
  return { ...played, hand: new Hand() };
}

const startInFirstPerson = (options: GameOptions = {}) =>
  startOnFloor({ ...options, clientOptions: { fpsMode: true, ...options.clientOptions } });

/** Each finger has a number. Places are in pixels from the middle of the page. */
class Hand {
  private readonly canvas = document.querySelector('canvas') as HTMLCanvasElement;
  private readonly fingers = new Map<number, Touch>();

  /** Says whether the browser may do something, too. */
  touches(...places: Place[]): boolean {
    places.forEach((place, finger) => {
      this.fingers.set(finger, this.at(finger, place));
    });
    return this.sends('touchstart', places.keys());
  }

  /** Another one, while the first are still down. */
  adds(finger: number, place: Place): void {
    this.fingers.set(finger, this.at(finger, place));
    this.sends('touchstart', [finger]);
  }

  moves(place: Place, finger = 0): void {
    this.fingers.set(finger, this.at(finger, place));
    this.sends('touchmove', [finger]);
  }

  lifts(finger = 0): void {
    this.sends('touchend', [finger]);
  }

  taps(place: Place): void {
    this.touches(place);
    this.lifts();
  }

  async swipes(from: Place, to: Place, durationMs = 200): Promise<void> {
    this.touches(from);
    this.moves(to);
    await vi.advanceTimersByTimeAsync(durationMs);
    this.lifts();
  }

  sends(type: string, changed: Iterable<number>): boolean {
    const fingers = [...changed];
    const changedTouches = fingers.map((finger) => this.fingers.get(finger));
    if (type === 'touchend') for (const finger of fingers) this.fingers.delete(finger);
    const event = new Event(type, { bubbles: true, cancelable: true });
    Object.assign(event, { changedTouches, targetTouches: [...this.fingers.values()] });
    return this.canvas.dispatchEvent(event);
  }

  private at(identifier: number, [x, y]: Place): Touch {
    return { identifier, clientX: innerWidth / 2 + x, clientY: innerHeight / 2 + y } as Touch;
  }
}

const click = (x: number, y: number) => ({ type: 'send_mouse_input', x, y, button: 0 });
const cell = (x: number, y: number): Place => [x * CELL_PX, y * CELL_PX];

test('in the isometric style a swipe follows the ground as it is drawn', async () => {
  const { game, hand } = await startOnFloor({
    clientOptions: { tilesetMode: 'tiles', tilesetPath: 'vulture:', cameraRelativeMovement: true },
  });
  // Corridors lie at 34 degrees.
  for (const degrees of [0, 10, 20, 27, 34, 50, 70, 90]) {
    const angle = (degrees * Math.PI) / 180;
    await hand.swipes([0, 0], [60 * Math.cos(angle), -60 * Math.sin(angle)]);
  }
  expect(game.takeHeard().join('')).toBe('uukkkkyy');
});

test('a quick player gets the cell that he means while the camera still follows the last step', async () => {
  const { game, view, hand } = await startOnFloor();
  hand.touches(cell(1, -1));
  game.heroStepsTo(21, 10);
  await view.passTime(200);
  hand.lifts();
  expect(game.takeHeard(), 'the floor has moved on beneath the finger').toEqual([click(21, 9)]);

  await view.passTime(3000);
  for (const x of [20, 19, 18]) {
    hand.taps(cell(-1, 0));
    expect(game.takeHeard(), 'one step after the other').toEqual([click(x, 10)]);
    game.heroStepsTo(x, 10);
    await view.passTime(100);
  }
});

test('a finger that just misses a floor means it', async () => {
  const { game, hand } = await startOnFloor();
  hand.taps(cell(2, 4.8));
  hand.taps(cell(0, 6));
  expect(game.takeHeard()).toEqual([click(22, 14), ['G', 'j']]);
});

test('a tap sends the hero to its cell, and a swipe is a step', async () => {
  const { game, view, hand, player } = await startOnFloor();
  hand.taps(cell(2, -1));
  expect(game.takeHeard()).toEqual([click(22, 9)]);
  await hand.swipes([0, 0], [10, -60]);
  await hand.swipes([0, 0], [40, -60]);
  await hand.swipes([0, 0], [-30, 0], 499);
  await hand.swipes([0, 0], [30, 0], 600);
  expect(game.takeHeard()).toEqual(['k', 'u', 'h']);

  player.controls.cameras.cameraYaw = Math.PI / 2;
  player.changes({ cameraRelativeMovement: true });
  await hand.swipes([0, 0], [0, -60]);
  expect(game.takeHeard(), 'up leads away from the camera').toEqual(['h']);

  game.asks('Really?');
  hand.taps(cell(1, 0));
  player.presses('Escape');
  await view.passTime(100);
  expect(game.takeHeard()).toEqual(['Escape']);
  expect(hand.touches([0, 0]), 'the browser does nothing more').toBe(false);
});

test('a finger that is held opens the menu of its cell, or drags the map', async () => {
  const { game, view, hand } = await startOnFloor();
  const { target } = view.camera;
  hand.touches(cell(1, 0));
  await view.passTime(600);
  expect(view.interface.fpsCrosshairContext).toMatchObject({ tileX: 21, tileY: 10 });
  hand.lifts();
  expect(view.interface.fpsCrosshairContext).not.toBeNull();
  expect(view.camera.target).toEqual(target);

  hand.touches([0, 0]);
  hand.moves([20, 0]);
  await view.passTime(600);
  hand.moves([40, 0]);
  hand.moves([60, 0]);
  hand.lifts();
  await view.passTime(500);
  expect(view.camera.target?.x).toBeCloseTo((target?.x ?? 0) - 2, 1);

  for (const interrupt of [
    () => hand.sends('touchcancel', [0]),
    () => hand.adds(1, [50, 0]),
    () => game.heroArrivesAt(20, 10),
  ]) {
    game.heroArrivesAt(20, 10);
    await view.passTime(500);
    hand.touches([0, 0]);
    interrupt();
    await view.passTime(600);
    expect(view.interface.fpsCrosshairContext).toBeNull();
    hand.lifts();
  }
});

test('two fingers zoom, even if they start at one point', async () => {
  const { game, view, hand, player } = await startOnFloor();
  const { cameras } = player.controls;
  const distance = cameras.cameraDistance;
  hand.touches([0, 0], [200, 0]);
  hand.moves([100, 0], 1);
  expect(cameras.cameraDistance).toBeCloseTo(2 * distance);
  hand.moves([0, 0], 1);
  hand.moves([2, 0], 1);
  expect(cameras.cameraDistance).toBe(50);
  hand.lifts(1);
  hand.lifts();

  hand.touches([0, 0], [0, 0]);
  hand.moves([0, 0], 1);
  hand.moves([50, 0], 1);
  hand.moves([100, 0], 1);
  await view.passTime(500);
  expect(cameras.cameraDistance).toBeCloseTo(25);
  expect(game.takeHeard()).toEqual([]);
});

test('a direction is answered where the finger came down and is lifted', async () => {
  const { game, view, hand } = await startOnFloor();
  game.asksDirection();
  await view.passTime(100);
  hand.taps(cell(1, -1));
  game.asksDirection();
  hand.touches(cell(1, 0));
  hand.moves(cell(-1, 0));
  hand.lifts();
  expect(game.takeHeard()).toEqual(['u']);
  for (const place of [cell(-1.9, 0.4), cell(1.5, 0), cell(2.18, -0.42), cell(2, -0.8)]) {
    await view.passTime(400);
    game.asksDirection();
    hand.taps(place);
  }
  expect(game.takeHeard(), 'a thumb need not hit the arrow').toEqual(['h', 'l', '<', '<']);
  game.asksDirection();
  for (const place of [cell(-4, 0), cell(2, -1.4)]) hand.taps(place);
  expect(game.takeHeard(), 'a miss costs nothing').toEqual([]);
  expect(view.interface.directionQuestion).not.toBeNull();
  game.asksDirection();
  hand.touches(cell(1, 0));
  hand.adds(1, [50, 50]);
  hand.lifts(1);
  hand.lifts();
  expect(game.takeHeard(), 'a second finger takes it back').toEqual([]);
});

test('on a small map a tap on a foe beside the hero never answers with himself', async () => {
  const { game, view, hand, player } = await startOnFloor();
  const pointer = vi.spyOn(window, 'matchMedia').mockReturnValue({ matches: true } as MediaQueryList);
  Object.defineProperty(player.controls.stage.renderer.domElement, 'clientWidth', { value: innerWidth });
  player.controls.cameraControl.zoom(15);
  await view.passTime(100);
  const answer = async () => {
    game.asksDirection();
    await view.passTime(400);
    hand.taps([16, 0]);
    return game.takeHeard();
  };
  expect(await answer()).toEqual(['s']);
  game.showCell(21, 10, monster(10));
  expect(await answer()).toEqual(['l']);
  pointer.mockRestore();
});

test('a place is found with a tap and picked with the next; while travelling every tap picks the cursor', async () => {
  const { game, view, hand } = await startOnFloor();
  game.tells({ type: 'position_input_state', active: true, origin: 'direct' });
  hand.taps(cell(2, 0));
  expect(game.takeHeard()).toEqual([['l', 'l']]);
  await view.passTime(1000);
  hand.taps([0, 0]);
  expect(game.takeHeard()).toEqual([click(22, 10)]);
  game.tells({ type: 'position_input_state', active: false, origin: null });

  game.heroArrivesAt(20, 10);
  await view.passTime(1000);
  game.tells({ type: 'position_input_state', active: true, origin: 'direct' });
  await hand.swipes([0, 0], cell(2, 0), 800);
  expect(game.takeHeard(), 'a finger that slowly slides there').toEqual([['l', 'l']]);
  game.tells({ type: 'position_input_state', active: false, origin: null });

  game.tells({ type: 'position_input_state', active: true, origin: 'travel' });
  game.tells({ type: 'position_cursor', x: 21, y: 9 } as RuntimeEvent);
  await view.passTime(1000);
  await hand.swipes([0, 0], [0, 60]);
  hand.taps(cell(2, 2));
  expect(game.takeHeard()).toEqual(['j', click(21, 9)]);
});

test('a finger that is lifted while something loads does nothing, then or later', async () => {
  const { game, view, hand } = await startOnFloor();
  hand.touches([0, 0]);
  gameUiStore.setState({ loadingVisible: true });
  hand.lifts();
  gameUiStore.setState({ loadingVisible: false });
  hand.moves([200, 0]);
  await view.passTime(1000);
  expect(view.interface.fpsCrosshairContext).toBeNull();
  expect(game.takeHeard()).toEqual([]);
});

test('the first tap after the death of the hero only shows what comes then', async () => {
  const { game, view, hand } = await startOnFloor();
  game.tells({ type: 'game_over_started' } as RuntimeEvent);
  game.tells({ type: 'game_over_complete', deathMessage: 'Killed by a newt.', tombstoneLines: [] });
  expect(view.interface.gameOver.promptReady).toBe(false);
  hand.taps(cell(1, 0));
  expect(view.interface.gameOver.promptReady).toBe(true);
  expect(game.takeHeard()).toEqual([]);
});

const runButton = () => document.querySelector('.vrl-fps-touch-run-button');

test('in first person the left thumb walks and runs', async () => {
  const { game, view, hand, player } = await startInFirstPerson();
  await hand.swipes([-200, 0], [-190, -60]);
  await hand.swipes([-200, 0], [-260, 0]);
  await hand.swipes([-200, 0], [-175, 25]);
  expect(game.takeHeard()).toEqual(['k', 'h']);

  const runsTo = async (x: number, y: number) => {
    hand.touches([-200, 200]);
    await view.passTime(600);
    expect(runButton()?.className).not.toContain('is-active');
    hand.moves([x, y]);
    const isOver = runButton()?.className.includes('is-active');
    hand.lifts();
    expect(runButton()).toBeNull();
    return [isOver, game.takeHeard()];
  };
  expect(innerWidth).toBeGreaterThan(innerHeight);
  expect(await runsTo(-200, 200 - 140)).toEqual([true, [['G', 'k']]]);
  expect(await runsTo(-200, 200 - 90)).toEqual([false, []]);

  hand.touches([-200, 200]);
  hand.moves([-200, 190]);
  await view.passTime(900);
  expect(runButton()).toBeNull();
  hand.moves([-200, 150]);
  hand.lifts();
  expect(game.takeHeard(), 'a slow swipe').toEqual(['k']);

  hand.touches([-200, 200]);
  await view.passTime(600);
  player.does(new Event('blur'));
  expect(runButton()).toBeNull();
  hand.touches([-200, 200]);
  await view.passTime(600);
  player.leaves();
  expect(runButton()).toBeNull();
});

test('in first person either thumb goes to the cursor while travelling', async () => {
  const { game, view, hand } = await startInFirstPerson();
  for (const x of [-100, 100]) {
    game.tells({ type: 'position_input_state', active: true, origin: 'travel' });
    game.tells({ type: 'position_cursor', x: 21, y: 9 } as RuntimeEvent);
    hand.taps([x, 0]);
    expect(game.takeHeard()).toContainEqual(click(21, 9));
    game.tells({ type: 'position_input_state', active: false, origin: null });
    await view.passTime(1000);
  }
});

test('in first person the right thumb looks around, and a tap opens the menu', async () => {
  const { game, view, hand, player } = await startInFirstPerson();
  const { cameras } = player.controls;
  const yaw = cameras.cameraYaw;
  cameras.cameraYaw = 0;
  hand.touches([-200, 0]);
  hand.adds(1, [100, 0]);
  hand.moves([200, 0], 1);
  hand.lifts(1);
  hand.lifts();
  expect(cameras.cameraYaw).toBeCloseTo(
    100 * 0.0038 * player.controls.core.clientOptions.fpsLookSensitivityX,
  );
  hand.taps([100, 0]);
  view.passFrames(2);
  expect(view.interface.fpsCrosshairContext).not.toBeNull();
  player.controls.dismissFpsCrosshairContextMenu();
  hand.taps([100, 0]);
  view.passFrames(2);
  expect(view.interface.fpsCrosshairContext, 'the touch that closed it').toBeNull();

  cameras.cameraYaw = yaw;
  game.takeHeard();
  for (const answer of [
    () => hand.taps([100, 0]),
    () => hand.taps([-100, 0]),
    () => hand.swipes([-100, 0], [-100, 60]),
    () => hand.swipes([-100, 0], [-20, 0]),
  ]) {
    game.asksDirection();
    await view.passTime(400);
    await answer();
  }
  expect(game.takeHeard()).toEqual(['k', 'k', 'Escape', 'Escape']);
});
