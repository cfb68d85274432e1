import type { FpsHeldWeaponTileFlipState } from '../built-in-tile-flips';
import type { FpsHeldWeaponBasePose } from '../held-weapon';
import type { FpsHeldWeaponAnimation } from '../keyframe-animation';
import { roundNumber } from './control-panel';

// What was tuned, as text that a developer can put into the program.

const toJson = (value: unknown) =>
  JSON.stringify(value, (_name, part) => (typeof part === 'number' ? roundNumber(part) : part), 2);

export function serializeFpsHeldWeaponAnimation(animation: FpsHeldWeaponAnimation): string {
  return toJson(animation);
}

export function serializeFpsHeldWeaponBasePose({ position, rotationDeg }: FpsHeldWeaponBasePose): string {
  return toJson({ positionOffset: position, rotationOffsetDeg: rotationDeg });
}

/** By the path of the tileset and the tile. */
export function serializeFpsHeldWeaponTileFlipOverrides(
  overrides: ReadonlyMap<string, ReadonlyMap<number, FpsHeldWeaponTileFlipState>>,
): string {
  const tilesets = [...overrides].sort(([path], [other]) => path.localeCompare(other));
  // Numbers as names come in their order by themselves.
  return toJson(Object.fromEntries(tilesets.map(([path, tiles]) => [path, Object.fromEntries(tiles)])));
}
