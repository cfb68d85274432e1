/*
 * Builds four swipes of a held weapon, each with three poses: a jump to the start of the stroke,
 * the stroke itself, and the way back. The numbers are written as triples and become objects
 * inside the call, so that a caller who edits his set leaves the next one untouched.
 */
import type { EditableVector, FpsHeldWeaponAnimation, FpsHeldWeaponKeyframe } from './keyframe-animation';

type Triple = readonly [x: number, y: number, z: number];

const vector = ([x, y, z]: Triple): EditableVector => ({ x, y, z });

const pose = (durationMs: number, translation: Triple, rotationDeg: Triple): FpsHeldWeaponKeyframe => ({
  durationMs,
  translation: vector(translation),
  rotationDeg: vector(rotationDeg),
});

/** The weapon is at once where it strikes from, strikes, and returns to where it rests. */
function swipe(
  number: number,
  weight: number,
  start: FpsHeldWeaponKeyframe,
  end: FpsHeldWeaponKeyframe,
  returnMs: number,
): FpsHeldWeaponAnimation {
  // The poses are passed through one after another, so that the first swipe takes 1 + 170 + 400 =
  // 571 ms.
  return {
    id: number === 1 ? 'melee_swipe' : `melee_swipe_${number}`,
    label: `Melee Swipe ${number}`,
    weight,
    // The grip.
    pivotNormalized: vector([0.46, -0.5, 0]),
    keyframes: [
      { ...start, soundEffect: 'missed_attack' },
      end,
      pose(returnMs, [-0.401, -0.026, 0.055], [-8.2, 0, -65.4]),
    ],
  };
}

/** Records of their own for each view, since the editor changes them. */
export function createDefaultFpsHeldWeaponAnimations(): FpsHeldWeaponAnimation[] {
  // The weights add up to 3: the first two swipes have a third of it each, the last two a sixth.
  return [
    swipe(
      1,
      1,
      pose(1, [-0.23, 0.16, -0.07], [-85.9, -29.4, -131]),
      pose(170, [-1.15, 0.25, 0.16], [-68.2, 0, 67.1]),
      400,
    ),
    swipe(
      2,
      1,
      pose(1, [-0.96, 0.14, -0.07], [-94.5, 34.5, 71.1]),
      pose(200, [-0.12, 0, 0], [-53.8, -1.2, -145.7]),
      350,
    ),
    swipe(
      3,
      0.5,
      pose(1, [-0.3, 0.44, 0], [0, -100, -60]),
      pose(110, [-0.34, 0.08, 0], [0.4, -75.2, 70]),
      400,
    ),
    swipe(
      4,
      0.5,
      pose(1, [-0.49, 0.3, 0.5], [-102.9, -29.7, -49.4]),
      pose(75, [-0.5, 0.37, 0.05], [-93.5, -34.2, -37.4]),
      400,
    ),
  ];
}
