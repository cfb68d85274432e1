import { MeshLambertMaterial } from 'three';
import { BASE_MATERIAL_COLORS, type BaseMaterialKey } from './base-colors';

/** Where the side of a block meets an upper face, that must cover it, or lines would show between cells. */
const SLIGHTLY_BEHIND = { polygonOffset: true, polygonOffsetFactor: 1, polygonOffsetUnits: 1 };

export function createBaseMaterials(): Record<BaseMaterialKey, MeshLambertMaterial> {
  return Object.fromEntries(
    Object.entries(BASE_MATERIAL_COLORS).map(([key, [color, emissive = 0x000000]]) => [
      key,
      new MeshLambertMaterial({ color, emissive, ...SLIGHTLY_BEHIND }),
    ]),
  ) as Record<BaseMaterialKey, MeshLambertMaterial>;
}
