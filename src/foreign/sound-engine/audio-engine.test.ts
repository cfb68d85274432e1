// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AudioEngine } from './audio-engine';

/** The calls on the engine, in their order. */
let calls: string[];
/**
 * Read through a getter by the fake audio context, so a test can change the state while the engine
 * runs.
 */
let contextState: string;
/**
 * Result codes by method name; a method without an entry returns 0, which the fake module calls
 * OK.
 */
let result: Partial<Record<string, number>>;
let core: { clientOptions: { soundEnabled: boolean }; disposed: boolean };
let engine: AudioEngine;

function createSystem(values: Record<string, unknown> = {}) {
  const handler = {
    get:
      (_target: object, name: string) =>
      (...args: unknown[]) => {
        calls.push(name);
        const output = args.find((arg) => typeof arg === 'object' && arg !== null);
        if (output && name in values) Object.assign(output, { val: values[name] });
        return result[name] ?? 0;
      },
  };
  return new Proxy({}, handler);
}

beforeEach(() => {
  // Fake timers come before the engine is built, so that the tests drive its frames and intervals.
  vi.useFakeTimers();
  [calls, contextState, result] = [[], 'running', {}];
  core = { clientOptions: { soundEnabled: true }, disposed: false };
  const studio = createSystem({ getCoreSystem: createSystem({ getDriverInfo: 48_000.5 }) });
  const context = {
    get state() {
      return contextState;
    },
    resume: async () => void calls.push('resume'),
  };
  // Having this global is also what lets initializeFmodRuntime past its check for an engine.
  vi.stubGlobal('FMODModule', async () => ({
    OK: 0,
    ErrorString: (code: number) => `error ${code}`,
    Studio_System_Create: (output: object) => {
      Object.assign(output, { val: studio });
      return 0;
    },
    mContext: context,
    mSharedArrayBuffers: true,
  }));
  engine = new AudioEngine({ core } as never);
});

afterEach(() => {
  engine.dispose();
  vi.unstubAllGlobals();
});

async function switchSound(soundEnabled: boolean): Promise<void> {
  core.clientOptions.soundEnabled = soundEnabled;
  // Earlier calls are forgotten, so a test sees just what this switch causes; advancing by 0 ms
  // then lets the asynchronous start run to its end.
  calls = [];
  engine.syncWithClientOptions();
  await vi.advanceTimersByTimeAsync(0);
}

test('it starts once, when sound is wanted, and rests while sound is off', async () => {
  await switchSound(false);
  expect(calls).toEqual([]);
  await switchSound(true);
  expect(calls).toEqual([
    'getCoreSystem',
    'setDSPBufferSize',
    'getDriverInfo',
    'setSoftwareFormat',
    'initialize',
  ]);
  vi.advanceTimersToNextFrame();
  expect(calls.at(-1)).toBe('update');
  await switchSound(false);
  vi.advanceTimersByTime(5000);
  // Five seconds pass without a single "update", so the frame loop rests as well.
  expect(calls).toEqual(['mixerSuspend']);
});

test('after the first gesture, interrupted sound comes back by itself', async () => {
  await switchSound(true);
  contextState = 'interrupted';
  // Returns what was called during `act`, without the updates that each frame brings.
  const hear = (act: () => void) => {
    calls = [];
    act();
    return calls.filter((name) => name !== 'update');
  };
  // Before a gesture no resuming is attempted; afterwards the same 1300 ms hold exactly one
  // attempt.
  expect(hear(() => vi.advanceTimersByTime(1300))).toEqual([]);
  expect(hear(() => engine.resumeFromUserGesture())).toEqual(['mixerResume', 'resume']);
  expect(hear(() => vi.advanceTimersByTime(1300))).toEqual(['mixerResume', 'resume']);
  contextState = 'running';
  expect(hear(() => vi.advanceTimersByTime(1300))).toEqual([]);
});

test('a failed start is told, and tried again after the next change of the settings', async () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  result.initialize = 7;
  await switchSound(true);
  // The fake ErrorString turns code 7 into "error 7", and the code itself follows in brackets.
  const cause = new Error('Studio System::initialize failed: error 7 (7)');
  expect(warn.mock.calls).toEqual([['FMOD Studio runtime is unavailable; continuing without audio.', cause]]);
  result = {};
  // The setting was already on: the call alone brings the new try, which also needs the in-flight
  // flag to be cleared after a failure.
  await switchSound(true);
  expect(calls).toContain('initialize');
  expect(warn).toHaveBeenCalledTimes(1);
});

test('a site without the engine is not asked for it', async () => {
  // The check happens at the sync, so removing the global after the engine was built is early
  // enough.
  vi.unstubAllGlobals();
  await switchSound(true);
  expect(document.querySelector('script')).toBeNull();
});
