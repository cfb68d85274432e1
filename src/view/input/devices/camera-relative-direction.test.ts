// @vitest-environment happy-dom
import { describe, expect, it } from 'vitest';
import type { ClientOptions } from '../../../config/client-options';
import type { NumberPadSetting } from '../../../config/directions';
import { processKey } from '../../../runtime/worker/input/key-codes';
import { FixtureInput } from '../input-fixture';
import { getMapDirectionOfYaw, turnStepWithCamera } from './camera-relative-direction';

/**
 * A camera looks along (-sin yaw, cos yaw) on the map, where y grows to the south: a yaw of π
 * gives (0, -1), north, and -π/2 gives (1, 0), east.
 */
const NORTH_YAW = Math.PI;
const EAST_YAW = -Math.PI / 2;
const NORTH_EAST_YAW = -Math.PI * 0.75;
const NORTH_WEST_YAW = Math.PI * 0.75;

const ISOMETRIC = { tilesetMode: 'tiles', tilesetPath: 'vulture:' } as const;

/** Whatever the player wants to do in the direction. */
const PURPOSES: Record<string, (input: FixtureInput) => void> = {
  'to walk': () => {},
  'to fight': ({ view }) => view.directionQuestion.showDirectionQuestion('', true),
  'to throw': ({ view }) => view.directionQuestion.showDirectionQuestion('In what direction?'),
  'to move the cursor': ({ view }) => view.positionInput.setPositionInputMode(true, 'direct'),
};

interface Player {
  numberPad?: NumberPadSetting;
  yaw?: number;
  clientOptions?: Partial<ClientOptions>;
}

/** What the game reads for each of the keys. Those of the number pad are named by their place. */
function type(keys: string, purpose: string, { numberPad = 0, yaw = NORTH_YAW, clientOptions }: Player) {
  // Each key gets a fixture of its own, so that a question answered by one key is still open for
  // the next.
  const read = keys.split(' ').map((code) => {
    const input = new FixtureInput({ clientOptions });
    input.view.numberPad.changeSetting(numberPad);
    input.view.cameras.cameraYaw = yaw;
    PURPOSES[purpose](input);
    input.takeSent();
    // Numpad7 is pressed with the key 7 and the code Numpad7; any other name serves as both key
    // and code.
    const key = code.replace('Numpad', '');
    input.view.keyboard.handleKeyDown(new KeyboardEvent('keydown', { key, code }));
    // The inputs are compared as the characters that the game reads, so it doesn't matter which
    // token stands for a direction.
    return input.takeSent().map((sent) => String.fromCharCode(processKey(String(sent), numberPad)));
  });
  // A key that sends nothing leaves a gap here, and one that sends two inputs shows a comma, so
  // both would fail the comparison.
  return read.join(' ');
}

describe.each(Object.keys(PURPOSES))('%s', (purpose) => {
  it.each<[NumberPadSetting, string, string]>([
    [-1, 'ArrowUp ArrowLeft Home PageDown Numpad7 z j', 'k h z n z z j'],
    [0, 'ArrowUp ArrowLeft Home PageDown Numpad7 y j', 'k h y n y y j'],
    [1, 'ArrowUp ArrowLeft Home PageDown Numpad7 7 2', '8 4 7 3 7 7 2'],
    [2, 'ArrowUp ArrowLeft Home PageDown Numpad7 7 2', '8 4 7 3 7 7 2'],
    // What a digit means there is up to the game.
    [3, 'ArrowUp ArrowLeft Home PageDown Numpad7 7 2', '2 4 1 9 7 7 2'],
    [4, 'ArrowUp ArrowLeft Home PageDown Numpad7 7 2', '2 4 1 9 7 7 2'],
  ])('with number_pad:%d, %s are read as %s', (numberPad, keys, read) => {
    expect(type(keys, purpose, { numberPad })).toBe(read);
  });

  it('keys lead where they do on the screen, however the camera is turned', () => {
    const keys = 'ArrowUp ArrowRight Home Numpad8';
    expect(type(`${keys} k`, purpose, { yaw: EAST_YAW })).toBe('l j u l l');
    // With setting 3 a typed 8 means down. Down leads west when the camera faces east, and west is
    // 4.
    expect(type(`${keys} 8`, purpose, { yaw: EAST_YAW, numberPad: 3 })).toBe('6 8 3 4 4');
    const clientOptions = { cameraRelativeMovement: false };
    expect(type(`${keys} k`, purpose, { yaw: EAST_YAW, clientOptions })).toBe('k l y k k');
  });

  it('in the isometric style the arrows lead along corridors, and all other keys everywhere', () => {
    const arrows = 'ArrowUp ArrowRight ArrowDown ArrowLeft';
    const seen = { clientOptions: ISOMETRIC };
    // The arrows' up is turned an eighth to the right of a slantwise camera: north-west becomes
    // north here, and north-east becomes east in the next case. A camera that faces east is not
    // slantwise and stays as it is.
    expect(type(arrows, purpose, { ...seen, yaw: NORTH_WEST_YAW })).toBe('k l j h');
    expect(type(arrows, purpose, { ...seen, yaw: NORTH_EAST_YAW })).toBe('l j h k');
    expect(type(arrows, purpose, { ...seen, yaw: EAST_YAW })).toBe('l j h k');
    // Home counts as an arrow, since its key name is longer than one letter and its code is not of
    // the number pad. Its up is therefore north and it gives y; with the camera's own north-west
    // it would give h.
    expect(type('Numpad8 Numpad9 k u Home', purpose, { ...seen, yaw: NORTH_WEST_YAW })).toBe('y k y k y');
    expect(type(arrows, purpose, { yaw: NORTH_WEST_YAW })).toBe('y u n b');
  });
});

it('runs and leaps are turned with the camera like steps', () => {
  const turned = { yaw: EAST_YAW };
  expect(type('K', 'to walk', turned)).toBe('L');
  expect(type('K', 'to move the cursor', turned)).toBe('L');
  // The cursor takes letters as directions even with the number pad on, while m and < name no
  // direction and pass unchanged.
  expect(type('k K m <', 'to move the cursor', { ...turned, numberPad: 1 })).toBe('l L m <');
  const run = (numberPad: NumberPadSetting, modifiers: KeyboardEventInit) => {
    const input = new FixtureInput();
    input.view.numberPad.changeSetting(numberPad);
    input.view.cameras.cameraYaw = EAST_YAW;
    for (const key of ['k', '8']) {
      input.view.keyboard.handleKeyDown(new KeyboardEvent('keydown', { key, ...modifiers }));
    }
    return input.takeSent();
  };
  // With the number pad off, 8 is no direction, so only the letter turns with the camera.
  expect(run(0, { ctrlKey: true })).toEqual(['__CTRL__:l', '__CTRL__:8']);
  expect(run(0, { altKey: true })).toEqual(['__META__:k', '__META__:8']);
  // Now 8 is a direction and turns from north to east, which is 6. The letter with Alt stays as
  // typed in both modes.
  expect(run(1, { altKey: true })).toEqual(['__META__:k', '__META__:6']);
});

it('a camera faces the nearest of the eight directions, and a diagonal a little sooner', () => {
  expect(getMapDirectionOfYaw(Math.PI)).toEqual({ dx: 0, dy: -1 });
  expect(getMapDirectionOfYaw(0)).toEqual({ dx: 0, dy: 1 });
  expect(getMapDirectionOfYaw(Math.PI / 2)).toEqual({ dx: -1, dy: 0 });
  // Halfway between two directions lies at 22.5 degrees.
  expect(getMapDirectionOfYaw(Math.PI + (20.5 * Math.PI) / 180)).toEqual({ dx: 1, dy: -1 });
  // Here north scores cos 19.5° = 0.943 and north-east cos 25.5° + 0.035 = 0.938, so north still
  // wins. One degree further the scores are 0.937 and 0.945.
  expect(getMapDirectionOfYaw(Math.PI + (19.5 * Math.PI) / 180)).toEqual({ dx: 0, dy: -1 });
  // Up and left of a camera that faces north-east adds up to (0, -2), and the signs make that one
  // step north.
  expect(turnStepWithCamera({ dx: -1, dy: -1 }, NORTH_EAST_YAW, 0)).toBe('k');
});
