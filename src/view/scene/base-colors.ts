import { MeshLambertMaterial } from 'three';
import type { MaterialKind } from '../../glyphs/cell-classifier';

export type BaseMaterialKey = MaterialKind | 'player';

/** Diffuse colour and, where the surface glows a little of itself, emissive colour. */
const BASE_MATERIAL_COLORS: Readonly<Record<BaseMaterialKey, readonly [color: number, emissive?: number]>> = {
  floor: [0x6a4d28],
  stairs_up: [0x3f8753, 0x15301d],
  stairs_down: [0x7d5cc8, 0x251b3a],
  wall: [0x5f6773],
  dark_wall: [0x4a5060],
  door: [0x5a3b22, 0x1b120a],
  dark: [0x17385f],
  water: [0x1a6dbe, 0x08253f],
  lava: [0xc2410c, 0x4a1a05],
  ice: [0x8fc3d6, 0x1c3038],
  air: [0x24405c],
  cloud: [0x77869b],
  trap: [0xac6c2e, 0x3a230f],
  feature: [0x73768b],
  fountain: [0x2ea8ff, 0x0b2f4d],
  player: [0x39ff88, 0x114d2a],
  monster_hostile: [0x9f3434, 0x311010],
  monster_friendly: [0x2f8f4f, 0x12301c],
  monster_neutral: [0x2f6fa8, 0x10263a],
  item: [0xa87f1a, 0x352707],
  effect_warning: [0x9d6e1f, 0x302109],
  effect_zap: [0x2f8290, 0x0e2730],
  effect_explode: [0xa7582d, 0x341b0f],
  effect_swallow: [0x68469a, 0x221733],
  default: [0xffffff],
};

/** As "#rrggbb". */
export function getBaseColorHex(kind: BaseMaterialKey): string {
  const [color] = BASE_MATERIAL_COLORS[kind];
  return `#${color.toString(16).padStart(6, '0')}`;
}

/** Where the side of a block meets an upper face, that must cover it, or z-fighting would show lines between cells. */
const SLIGHTLY_BEHIND = { polygonOffset: true, polygonOffsetFactor: 1, polygonOffsetUnits: 1 };

export function createBaseMaterials(): Record<BaseMaterialKey, MeshLambertMaterial> {
  return Object.fromEntries(
    Object.entries(BASE_MATERIAL_COLORS).map(([key, [color, emissive = 0x000000]]) => [
      key,
      new MeshLambertMaterial({ color, emissive, ...SLIGHTLY_BEHIND }),
    ]),
  ) as Record<BaseMaterialKey, MeshLambertMaterial>;
}
