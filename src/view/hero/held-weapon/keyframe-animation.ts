import { MathUtils, Vector3 } from 'three';

/** The editor changes it in place. */
export interface EditableVector {
  x: number;
  y: number;
  z: number;
}

export interface FpsHeldWeaponKeyframe {
  /** The way into this pose from the one before it; the first begins at the resting place. In whole milliseconds. */
  durationMs: number;
  /** Of the pivot, in map cells: to the right, up, and towards the eye. */
  translation: EditableVector;
  /** About the same axes, the last one first. */
  rotationDeg: EditableVector;
  /** Heard when the way into the pose begins. */
  soundEffect?: 'missed_attack';
}

export interface FpsHeldWeaponAnimation {
  id: string;
  label: string;
  /** How often it is chosen, compared with the others. */
  weight: number;
  /** The weapon turns about this point: from its middle, in widths and heights of its picture. */
  pivotNormalized: EditableVector;
  keyframes: FpsHeldWeaponKeyframe[];
}

export interface FpsHeldWeaponAnimationSample
  extends Pick<FpsHeldWeaponKeyframe, 'translation' | 'rotationDeg'> {
  /** The pose that it is on the way to, or the last one. */
  currentKeyframeIndex: number;
  complete: boolean;
}

const NOWHERE: EditableVector = { x: 0, y: 0, z: 0 };

export function sampleFpsHeldWeaponAnimation(
  keyframes: readonly FpsHeldWeaponKeyframe[],
  elapsedMs: number,
): FpsHeldWeaponAnimationSample {
  let restMs = elapsedMs;
  let from = { translation: NOWHERE, rotationDeg: NOWHERE };
  for (const [currentKeyframeIndex, to] of keyframes.entries()) {
    if (restMs < to.durationMs) {
      // Eases in and out.
      const share = MathUtils.smoothstep(restMs, 0, to.durationMs);
      return {
        currentKeyframeIndex,
        complete: false,
        translation: new Vector3().lerpVectors(from.translation, to.translation, share),
        rotationDeg: new Vector3().lerpVectors(from.rotationDeg, to.rotationDeg, share),
      };
    }
    restMs -= to.durationMs;
    from = to;
  }
  return { ...from, currentKeyframeIndex: keyframes.length - 1, complete: true };
}
