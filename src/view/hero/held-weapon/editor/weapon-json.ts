import type { Vector3Like } from 'three';
import type { FpsHeldWeaponTileFlipState } from '../built-in-tile-flips';
import type { FpsHeldWeaponBasePose } from '../held-weapon';
import type { FpsHeldWeaponAnimation } from '../keyframe-animation';
import { roundNumber } from './control-panel';

// What was tuned, as text that a developer can put into the program.

const toJson = (value: unknown) => JSON.stringify(value, null, 2);

const round = ({ x, y, z }: Vector3Like) => ({ x: roundNumber(x), y: roundNumber(y), z: roundNumber(z) });

export function serializeFpsHeldWeaponAnimation(animation: FpsHeldWeaponAnimation): string {
  const { id, label, weight, pivotNormalized, keyframes } = animation;
  return toJson({
    id,
    label,
    weight: roundNumber(weight),
    pivotNormalized: round(pivotNormalized),
    keyframes: keyframes.map(({ durationMs, translation, rotationDeg, soundEffect }) => ({
      durationMs,
      translation: round(translation),
      rotationDeg: round(rotationDeg),
      soundEffect,
    })),
  });
}

export function serializeFpsHeldWeaponBasePose({ position, rotationDeg }: FpsHeldWeaponBasePose): string {
  return toJson({ positionOffset: round(position), rotationOffsetDeg: round(rotationDeg) });
}

/** By the path of the tileset and the tile. */
export function serializeFpsHeldWeaponTileFlipOverrides(
  overrides: ReadonlyMap<string, ReadonlyMap<number, FpsHeldWeaponTileFlipState>>,
): string {
  const tilesets = [...overrides].sort(([path], [other]) => path.localeCompare(other));
  // Numbers as names come in their order by themselves.
  return toJson(Object.fromEntries(tilesets.map(([path, tiles]) => [path, Object.fromEntries(tiles)])));
}
