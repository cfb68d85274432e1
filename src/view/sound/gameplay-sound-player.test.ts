// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import { createDefaultSoundPackRecord } from '../../sounds/sound-pack-records';
import { loadSoundPacks, readUserSoundBlob } from '../../sounds/sound-pack-store';
import { selectWeightedVariation } from '../weighted-variation';
import { GameplaySoundPlayer } from './gameplay-sound-player';

// Replaces the store's functions with mocks; their results are set anew before each test.
vi.mock('../../sounds/sound-pack-store');

/** Volumes, as they were heard. */
let played: number[];
/**
 * Read through a getter, so a change also reaches a context that the player has already made.
 */
let contextState: AudioContextState;
let isSoundEnabled: boolean;

class FakeAudioContext {
  destination = {};
  get state() {
    return contextState;
  }
  /**
   * Resolves without changing the state: a suspended context stays suspended until the test says
   * otherwise.
   */
  resume = async () => {};
  decodeAudioData = async () => ({});
  createGain = () => ({ gain: { value: 0 }, connect: () => {} });
  /**
   * Remembers the gain node that it is connected to and notes that node's volume at the start, so
   * a sound that is prepared but not started leaves no trace.
   */
  createBufferSource = () => {
    let output: { gain: { value: number } };
    return {
      connect: (node: typeof output) => {
        output = node;
        return node;
      },
      start: () => played.push(output.gain.value),
    };
  };
}

beforeEach(() => {
  // Date.now follows the fake timers too, so gaps and delays are exact.
  vi.useFakeTimers();
  vi.stubGlobal('AudioContext', FakeAudioContext);
  vi.stubGlobal('Audio', vi.fn());
  [played, contextState, isSoundEnabled] = [[], 'running', true];
  const pack = createDefaultSoundPackRecord(0);
  for (const slot of Object.values(pack.sounds)) {
    // A user source with a path that isn't blank leads to the mocked blob; a blank path would fall
    // back to the built-in sound.
    Object.assign(slot, { enabled: true, source: 'user', path: slot.key, volume: 0.5 });
  }
  vi.mocked(loadSoundPacks).mockResolvedValue({ packs: [pack], activePackId: pack.id });
  vi.mocked(readUserSoundBlob).mockResolvedValue(new Blob(['sound']));
});

const createPlayer = () => new GameplaySoundPlayer({ isSoundEnabled: () => isSoundEnabled });

test('a sound can begin again after a moment; steps that follow fast are softer', async () => {
  const player = createPlayer();
  // Hits come at 0, 100, 130 and 260 ms. The one at 100 is dropped and doesn't restart the 120 ms,
  // so the one at 130 is heard. The step after 175 ms has half of the 350 ms behind it: 0.5 *
  // 0.5^1.35 is about 0.196.
  for (const [cue, gaps] of [
    [() => player.playDamageEffectSound('hit'), [100, 30, 130]],
    [() => player.playPlayerFootstepSound(), [350, 175, 1000]],
  ] as const) {
    cue();
    for (const gap of gaps) {
      await vi.advanceTimersByTimeAsync(gap);
      cue();
    }
    // Lets the pending promises finish without moving the clock.
    await vi.advanceTimersByTimeAsync(0);
    await vi.advanceTimersByTimeAsync(500);
  }
  expect(played.map((volume) => Number(volume.toFixed(3)))).toEqual([0.5, 0.5, 0.5, 0.5, 0.5, 0.196, 0.5]);
  // All cues fall within the 3000 ms for which a pack is kept.
  expect(loadSoundPacks).toHaveBeenCalledTimes(1);
});

test('nothing is heard that comes too late, before the browser allows it or after sound was switched off', async () => {
  let load = () => {};
  vi.mocked(readUserSoundBlob).mockReturnValueOnce(
    new Promise((resolve) => {
      load = () => resolve(new Blob(['sound']));
    }),
  );
  const player = createPlayer();
  player.playDrinkSound();
  // One millisecond past the longest delay, so the file arrives too late.
  await vi.advanceTimersByTimeAsync(501);
  load();
  await vi.advanceTimersByTimeAsync(0);
  contextState = 'suspended';
  // The debounce is over and the file is already read; the suspended context alone keeps this one
  // silent.
  player.playDrinkSound();
  await vi.advanceTimersByTimeAsync(1000);
  contextState = 'running';
  isSoundEnabled = false;
  player.playMessageLogSoundEffects('The door opens.');
  await vi.advanceTimersByTimeAsync(0);
  expect(played).toEqual([]);
  expect(Audio).not.toHaveBeenCalled();
});

test('messages trigger their sounds, but for those that are heard already', async () => {
  const player = createPlayer();
  // The text matches two sounds, and the suppressed one is left out.
  player.playMessageLogSoundEffects('You miss. The door opens.', { suppressKeys: ['missed-attack'] });
  await vi.advanceTimersByTimeAsync(0);
  expect(played).toHaveLength(1);
});

test('the variation that was heard last is chosen less often', () => {
  const variations = ['a', 'b', 'c'].map((id) => ({ id }));
  const choose = (random: number) => {
    vi.spyOn(Math, 'random').mockReturnValue(random);
    return selectWeightedVariation(variations, 'a')?.id;
  };
  // The last one's share ends between 0.14 and 0.16 instead of at a third; the other two split the
  // rest about evenly, near 0.575.
  expect([0.14, 0.16, 0.57, 0.58, 0.999].map(choose)).toEqual(['a', 'b', 'b', 'c', 'c']);
  expect(selectWeightedVariation([], 'a')).toBeUndefined();
});
