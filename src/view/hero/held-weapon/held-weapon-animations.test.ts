/*
 * Runs `HeldWeaponAnimations` against a stubbed view and a fake clock. Keys or clicks arm a swing,
 * a combat message releases it, and swings are counted through `playMissedAttackSound`, which
 * their first keyframe triggers. The last test skips the messages and plays an animation directly.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { InputState } from '../../input/input-state';
import type { WorldView } from '../../world-view';
import { HeldWeaponAnimations } from './held-weapon-animations';

// The swing window reads `Date.now` and the animation `performance.now`, so both have to follow
// the fake time.
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/** A monster stands to the east. */
function createAnimations() {
  const playMissedAttackSound = vi.fn();
  const animations = new HeldWeaponAnimations({
    core: { playerPos: { x: 10, y: 5 } },
    inputState: new InputState(),
    numberPad: { setting: 0 },
    tileRenderer: { tileMap: new Map() },
    entityBillboards: { monsterBillboards: new Map() },
    monsterTracker: { runtimeMonsterIdByTileKey: new Map([['11,5', 7]]) },
    messageSoundHooks: { playMissedAttackSound },
  } as unknown as WorldView);
  // `HeldWeapon` sets this with its frames; none run here, and without it no key would arm a
  // swing.
  animations.isWeaponInHand = true;
  return { animations, playMissedAttackSound };
}

const MISS = 'You  just miss the newt.';
const HIT = 'You hit the newt!';

// In the step elsewhere, `j` leads to a cell without a monster and disarms what `l` armed. With
// another command, `s` gives no direction and leaves the swing armed, as does the newt's bite.
test.each<
  [string, { keys: string[]; waitMs?: number; messages: string[]; swings: number; silenced: boolean[] }]
>([
  ['a miss', { keys: ['l'], messages: [MISS, MISS], swings: 1, silenced: [true, false] }],
  [
    'a hit that kills',
    { keys: ['l'], messages: [HIT, 'You kill the newt!'], swings: 1, silenced: [false, false] },
  ],
  ['a late answer', { keys: ['l'], waitMs: 901, messages: [MISS], swings: 0, silenced: [false] }],
  ['a step elsewhere', { keys: ['l', 'j'], messages: [MISS], swings: 0, silenced: [false] }],
  [
    'another command',
    { keys: ['l', 's'], messages: ['The newt bites!', MISS], swings: 1, silenced: [false, true] },
  ],
])('the weapon swings once when the game tells of the blow: %s', (_, { keys, waitMs = 900, ...expected }) => {
  // By default 900 ms pass, the last moment that still counts; the late answer waits 901.
  const { animations, playMissedAttackSound } = createAnimations();
  for (const key of keys) animations.noteInputs([key]);
  vi.advanceTimersByTime(waitMs);
  const silenced = expected.messages.map((message) => {
    animations.captureFpsHeldWeaponSwipeFromCombatMessage(message);
    // Asking clears the mark, so of two misses in a row just the first is silenced.
    return animations.consumeFpsHeldWeaponMissedAttackMessageSoundSuppression(message);
  });
  expect(silenced).toEqual(expected.silenced);
  expect(playMissedAttackSound).toHaveBeenCalledTimes(expected.swings);
});

// At x 11 the click is one cell from the hero at 10 and arms a swing; at 12 the distance is 2 and
// it is ignored.
test.each([
  ['beside the hero', 11, 1],
  ['on the way to a far cell', 12, 0],
])('a click %s swings the weapon as a key does', (_, x, swings) => {
  const { animations, playMissedAttackSound } = createAnimations();
  animations.noteClick(x, 5);
  animations.captureFpsHeldWeaponSwipeFromCombatMessage(MISS);
  expect(playMissedAttackSound).toHaveBeenCalledTimes(swings);
});

test('who holds no weapon swings none', () => {
  const { animations, playMissedAttackSound } = createAnimations();
  animations.isWeaponInHand = false;
  animations.noteInputs(['l']);
  animations.captureFpsHeldWeaponSwipeFromCombatMessage(MISS);
  expect(playMissedAttackSound).not.toHaveBeenCalled();
});

test('every sound of an animation is heard, however few frames there are', () => {
  const { animations, playMissedAttackSound } = createAnimations();
  const [swipe] = animations.fpsHeldWeaponAnimations;
  swipe.keyframes[2].soundEffect = 'missed_attack';
  animations.playFpsHeldWeaponAnimation(swipe);
  expect(animations.resolveFpsHeldWeaponAnimationPose()).not.toBeNull();
  // One jump past the end: the next call still has to play the sound of keyframe 2 before it ends
  // the animation.
  vi.advanceTimersByTime(1000);
  expect(animations.resolveFpsHeldWeaponAnimationPose()).toBeNull();
  expect(animations.isPlaying).toBe(false);
  expect(playMissedAttackSound).toHaveBeenCalledTimes(2);
});
