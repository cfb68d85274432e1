// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { DamageRumble } from './damage-rumble';

/**
 * All tests share this one, so each has to leave no blow pending. The options are the only part of
 * the view that it reads.
 */
const rumble = new DamageRumble({ core: { clientOptions: { rumbleEnabled: true } } } as never);
/** Each call as its times of vibration and rest. */
const vibrate = vi.fn<(pattern: number | number[]) => boolean>(() => true);

beforeEach(() => {
  vi.useFakeTimers();
  vibrate.mockClear();
  Object.defineProperty(navigator, 'vibrate', { configurable: true, value: vibrate });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/** The whole length, and the share of it that the device vibrates. */
function readPattern(pattern: number | number[]): { durationMs: number; intensity: number } {
  // A single number becomes a list of one, which counts as vibration throughout.
  const times = [pattern].flat();
  const sum = (parts: number[]) => parts.reduce((total, part) => total + part, 0);
  // Even places hold vibration, odd ones rest. Fifteen pulses of 10 and 10 ms give 300 ms and an
  // intensity of 0.5.
  return { durationMs: sum(times), intensity: sum(times.filter((_, index) => index % 2 === 0)) / sum(times) };
}

// Losses add their share of life to 0.5: 8 of 32 gives 0.75. For 40 of 30 the loss itself is the
// measure, and the sum of 1.5 is cut to 1.
test.each<[string, (act: DamageRumble) => void, durationMs: number, intensity: number]>([
  ['a blow of his own', (act) => act.triggerOutgoingDamageRumble(), 300, 0.5],
  ['a kill', (act) => act.triggerPlayerKillRumble(), 300, 0.75],
  ['a quarter of his life lost', (act) => act.queueIncomingDamageRumble(8, 32), 300, 0.75],
  ['more lost than he had', (act) => act.queueIncomingDamageRumble(40, 30), 300, 1],
  ['his death', (act) => act.triggerPlayerDeathRumble(), 600, 1],
])('the player feels %s', (_name, act, durationMs, intensity) => {
  act(rumble);
  // Blows dealt, kills and the death are felt at once, but a loss only after these 140 ms of
  // quiet.
  vi.advanceTimersByTime(140);
  expect(vibrate.mock.calls.map(([pattern]) => readPattern(pattern))).toEqual([{ durationMs, intensity }]);
});

test('blows in quick succession are felt as one, measured against what he had before the first', () => {
  rumble.queueIncomingDamageRumble(3, 32);
  vi.advanceTimersByTime(100);
  // This blow starts the wait anew, so the vibration is due at 240 ms and not at 140.
  rumble.queueIncomingDamageRumble(5, 29);
  vi.advanceTimersByTime(139);
  expect(vibrate).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  // Together 8 of the first 32 are lost, which makes 0.5 + 0.25. The 29 given with the second blow
  // must not count.
  expect(readPattern(vibrate.mock.lastCall?.[0] ?? 0).intensity).toBe(0.75);

  rumble.queueIncomingDamageRumble(3, 32);
  rumble.triggerPlayerDeathRumble();
  vi.advanceTimersByTime(1000);
  // One call is from the joined blows and one from the death, whose rumble has dropped the waiting
  // loss.
  expect(vibrate, 'nothing after the death').toHaveBeenCalledTimes(2);
});

test('the phone app vibrates by its own means, the browser when these fail', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const host = { vibrate: vi.fn() };
  const bridge = {
    isNativePlatform: () => true,
    getPlatform: () => 'android',
    vibrate: vi.fn(async () => {}),
  };
  vi.stubGlobal('vrlAndroid', host);
  // Without the bridge the page doesn't count as the app, so this one goes to the browser.
  rumble.triggerOutgoingDamageRumble();
  expect(host.vibrate, 'not within the app').not.toHaveBeenCalled();
  vi.stubGlobal('vrlPhoneBridge', bridge);
  rumble.triggerOutgoingDamageRumble();
  expect(host.vibrate.mock.calls).toEqual([[300, 128]]);
  host.vibrate.mockImplementation(() => {
    throw new Error('No permission');
  });
  // The host now throws, which is warned of once, and the bridge steps in. It is given the length
  // only, without a strength.
  rumble.triggerOutgoingDamageRumble();
  expect(bridge.vibrate.mock.calls).toEqual([[300]]);
  // The browser's one call is that from before the bridge was there.
  expect([warn.mock.calls.length, vibrate.mock.calls.length]).toEqual([1, 1]);
  warn.mockRestore();
});
