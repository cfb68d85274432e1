import type { GlyphCellClassification } from '../../glyphs/cell-classifier';
import type { FloorStyle } from './tile-names';

// Which pictures stand for the map symbols, which are counted as in 3.6.7.

export type CellMaterialKind = GlyphCellClassification['materialKind'];

/** Solid stone is 0; the pieces of walls follow it. */
export const LAST_WALL_PIECE = 11;
/** Pieces that run north and south. */
export const VERTICAL_WALL_PIECES: ReadonlySet<number> = new Set([1, 10, 11]);
export const ROOM_FLOOR = 19;
export const DARK_ROOM_FLOOR = 20;

export const VULTURE_CMAP_FLOOR_STYLES: Readonly<Partial<Record<number, FloorStyle>>> = {
  12: 'ROUGH',
  21: 'ROUGH',
  22: 'ROUGH_LIT',
  32: 'WATER',
  33: 'ICE',
  34: 'LAVA',
  39: 'AIR',
  41: 'WATER',
  // The inside of a monster, in eight pieces.
  79: 'FLESH',
  80: 'FLESH',
  81: 'FLESH',
  82: 'FLESH',
  83: 'FLESH',
  84: 'FLESH',
  85: 'FLESH',
  86: 'FLESH',
};

export const VULTURE_CMAP_SPRITE_NAMES: Readonly<Partial<Record<number, string>>> = {
  13: 'VDOOR_WOOD_OPEN',
  14: 'HDOOR_WOOD_OPEN',
  15: 'VDOOR_WOOD_CLOSED',
  16: 'HDOOR_WOOD_CLOSED',
  17: 'BARS',
  18: 'TREE',
  23: 'STAIRS_UP',
  24: 'STAIRS_DOWN',
  25: 'LADDER_UP',
  26: 'LADDER_DOWN',
  27: 'ALTAR',
  28: 'GRAVE',
  29: 'THRONE',
  30: 'SINK',
  31: 'FOUNTAIN',
  35: 'VODBRIDGE',
  36: 'HODBRIDGE',
  37: 'VCDBRIDGE',
  38: 'HCDBRIDGE',
  40: 'CLOUD',
  42: 'TRAP_ARROW',
  43: 'DART_TRAP',
  44: 'FALLING_ROCK_TRAP',
  45: 'SQUEAKY_BOARD',
  46: 'TRAP_BEAR',
  47: 'LAND_MINE',
  48: 'ROLLING_BOULDER_TRAP',
  49: 'GAS_TRAP',
  50: 'TRAP_WATER',
  51: 'TRAP_FIRE',
  52: 'TRAP_PIT',
  53: 'SPIKED_PIT',
  54: 'HOLE',
  55: 'TRAP_DOOR',
  56: 'TRAP_TELEPORTER',
  57: 'LEVEL_TELEPORTER',
  58: 'MAGIC_PORTAL',
  59: 'WEB_TRAP',
  60: 'STATUE_TRAP',
  61: 'MAGIC_TRAP',
  62: 'TRAP_ANTI_MAGIC',
  63: 'TRAP_POLYMORPH',
  64: 'MAGIC_TRAP',
  69: 'DIG_RAY',
  70: 'FLASH',
  71: 'BOOMERANG_LEFT',
  72: 'BOOMERANG_RIGHT',
  73: 'SHIELD_1',
  74: 'SHIELD_2',
  75: 'SHIELD_3',
  76: 'SHIELD_4',
  77: 'POISON_GAS',
  78: 'GOOD_PLACE',
};

/** The symbol of a floor of which only the material is known. Most things stand on the floor of a room. */
export const CMAP_INDEX_BY_MATERIAL: Readonly<Partial<Record<CellMaterialKind, number>>> = {
  dark_wall: 0,
  wall: 1,
  door: 21,
  dark: 20,
  water: 32,
};

/** Of floors in no room: in caves, mazes and streets. */
export const CAVE_FLOOR_STYLE: FloorStyle = 'COBBLESTONE';
/** By the selector of a room. */
export const ROOM_FLOOR_STYLES: readonly FloorStyle[] = ['CERAMIC', 'COBBLESTONE', 'MOSS_COVERED', 'MARBLE'];

const VULTURE_BRICK_WALL_VARIANTS = [
  'BRICK',
  'BRICK_BANNER',
  'BRICK_PAINTING',
  'BRICK_POCKET',
  'BRICK_PILLAR',
];

/** The side of a wall that looks upon a room. */
export function resolveRoomWallStyle(selector: number, wallX: number, wallY: number): string {
  const variant = ((wallX + 1) * (wallY + 1) - 1) % VULTURE_BRICK_WALL_VARIANTS.length;
  return ['STUCCO', VULTURE_BRICK_WALL_VARIANTS[variant], 'VINE_COVERED', 'MARBLE'][selector];
}

/**
 * The side of a wall that looks upon a doorway, a corridor or a drawbridge; null for any other ground. Doorways have the
 * dressed stones of the arches of doors.
 */
export function resolveWallStyleBesidePassage(floorCmapIndex: number): string | null {
  if (floorCmapIndex >= 12 && floorCmapIndex <= 16) return 'LIGHT';
  const isBarsOrTree = floorCmapIndex === 17 || floorCmapIndex === 18;
  const isCorridor = floorCmapIndex === 21 || floorCmapIndex === 22;
  const isDrawbridge = floorCmapIndex >= 35 && floorCmapIndex <= 38;
  return isBarsOrTree || isCorridor || isDrawbridge ? 'ROUGH' : null;
}
