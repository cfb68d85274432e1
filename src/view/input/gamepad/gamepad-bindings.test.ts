// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest';
import type { ControllerBinding } from '../../../config/controller-bindings';
import { getConnectedGamepads } from './connected-gamepads';
import { listPressedGamepadBindings, readGamepadBindingValue } from './gamepad-bindings';
import { createFixtureGamepad, setFixtureGamepads } from './gamepad-fixture';

// Takes back the shell globals that the last test stubs, so that no other test meets a second pad.
afterEach(() => vi.unstubAllGlobals());

// The dead zone is cut off and the rest stretched to the full range: 0.35 gives 0, and 0.675 gives
// (0.675 - 0.35) / 0.65 = 0.5.
test.each<[what: string, binding: ControllerBinding | null, value: number]>([
  ['a stick within its dead zone', 'axis:0:+', 0],
  ['a stick on its way', 'axis:1:+', 0.5],
  ['the other way', 'axis:1:-', 0],
  ['a stick at its end', 'axis:2:-', 1],
  ['a trigger', 'button:6', 0.4],
  ['a pressed button without a value', 'button:0', 1],
  ['a button that the pad lacks', 'button:40', 0],
  ['an empty slot', null, 0],
])('%s counts for what it is', (_what, binding, value) => {
  const gamepad = createFixtureGamepad({ axes: [0.35, 0.675, -1, 0], buttons: { 6: 0.4 } });
  // The fixture marks a button as pressed only at value 1, so this mix has to be set by hand.
  gamepad.buttons[0] = { pressed: true, value: 0 };
  expect(readGamepadBindingValue(gamepad, binding)).toBeCloseTo(value);
});

test('the inputs that are pressed are listed over all pads, the strongest first', () => {
  setFixtureGamepads(
    { axes: [0, -0.8, 0, 0], buttons: { 3: 0.75, 5: 0.6 } },
    { axes: [0, -0.5, 0, 0.71], buttons: { 1: 1, 0: 1, 3: 0.9 } },
  );
  // Button 5 at 0.6 misses the threshold of 0.7, and axis 3 at 0.71 that of 0.72. Button 3 counts
  // with the stronger of its two values, 0.9, and so comes before the axis at 0.8. Buttons 0 and 1
  // tie at 1 and are ordered by their text.
  expect(listPressedGamepadBindings()).toEqual(['button:0', 'button:1', 'button:3', 'axis:1:-']);
});

test("the Android shell's pad is read as the shell tells of it, and never where it doesn't", () => {
  // One plain browser pad is always there, so a length of 1 below means that the shell's pad was
  // left out.
  setFixtureGamepads({});
  const tell = (state: unknown) => {
    const getGamepadStateJson = () => (typeof state === 'string' ? state : JSON.stringify(state));
    vi.stubGlobal('vrlAndroid', { getGamepadStateJson });
    return getConnectedGamepads();
  };
  const pad = { connected: true, timestamp: 0, axes: [-3, 0.5, 'x'], buttons: [1, 0.4, null, 7] };
  expect(tell(pad)).toHaveLength(1);
  // The same state counts from here on, because the bridge now names the platform.
  vi.stubGlobal('vrlPhoneBridge', { getPlatform: () => 'android' });
  const [{ axes, buttons }, ...others] = tell(pad);
  // The shell's pad comes first. Its values are clamped, what is no number becomes 0, and the
  // missing axes and buttons are filled up to 4 and 17.
  expect([axes, others.length, buttons.length]).toEqual([[-1, 0.5, 0, 0], 1, 17]);
  expect(buttons.slice(0, 4).map(({ value, pressed }) => [value, pressed])).toEqual([
    [1, true],
    [0.4, false],
    [0, false],
    [1, true],
  ]);
  // State that can't be parsed, or whose `connected` isn't a real boolean, must neither throw nor
  // add a pad.
  for (const broken of ['', '{', 'null', { ...pad, connected: 'true' }]) expect(tell(broken)).toHaveLength(1);
});
