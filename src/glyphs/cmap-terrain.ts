import { getActiveGlyphCatalogRuntime, getCmapIndex } from './glyph-registry';

/** What kind of ground a map symbol stands for. */
export type TerrainKind =
  | 'dark_wall'
  | 'wall'
  | 'door_closed'
  | 'door_open'
  | 'dark_floor'
  | 'floor'
  | 'stairs_up'
  | 'stairs_down'
  | 'fountain'
  | 'water'
  | 'lava'
  | 'ice'
  | 'air'
  | 'cloud'
  | 'trap'
  | 'feature';

/** Map symbols by terrain. Solid stone (0) and the eleven pieces of a room's wall stand first in every build. */
export interface CmapTerrainSets {
  /** Iron bars, trees, raised drawbridges. */
  wall: ReadonlySet<number>;
  doorOpen: ReadonlySet<number>;
  doorClosed: ReadonlySet<number>;
  /** Dark parts of rooms, corridors. */
  darkFloor: ReadonlySet<number>;
  /** Doorways, rooms, lit corridors, engravings, lowered drawbridges. */
  floor: ReadonlySet<number>;
  /** Staircases and ladders. */
  stairsUp: ReadonlySet<number>;
  stairsDown: ReadonlySet<number>;
  sink: ReadonlySet<number>;
  fountain: ReadonlySet<number>;
  /** Pools, the water of whole levels. */
  water: ReadonlySet<number>;
  lava: ReadonlySet<number>;
  ice: ReadonlySet<number>;
  /** The ground of the planes of air and water, as is what follows. */
  air: ReadonlySet<number>;
  cloud: ReadonlySet<number>;
  /** Poison gas, which lies over the ground. Where no symbol is its own, it looks like a cloud. */
  gas: ReadonlySet<number>;
  tombstone: ReadonlySet<number>;
  throne: ReadonlySet<number>;
  trap: ReadonlySet<number>;
  /** Of the traps, pits, holes and trap doors. */
  opening: ReadonlySet<number>;
}

const LAST_WALL_PIECE = 11;

const CMAP_TERRAIN_SETS_367: CmapTerrainSets = {
  wall: new Set([17, 18, 37, 38]),
  doorOpen: new Set([13, 14]),
  doorClosed: new Set([15, 16]),
  darkFloor: new Set([20, 21]),
  floor: new Set([12, 19, 22, 35, 36]),
  stairsUp: new Set([23, 25]),
  stairsDown: new Set([24, 26]),
  sink: new Set([30]),
  fountain: new Set([31]),
  water: new Set([32, 41]),
  lava: new Set([34]),
  ice: new Set([33]),
  air: new Set([39]),
  cloud: new Set([40]),
  gas: new Set([77]),
  tombstone: new Set([28]),
  throne: new Set([29]),
  trap: range(42, 64),
  opening: range(52, 55),
};

const CMAP_TERRAIN_SETS_50: CmapTerrainSets = {
  wall: new Set([17, 18, 44, 45]),
  doorOpen: new Set([13, 14]),
  doorClosed: new Set([15, 16]),
  darkFloor: new Set([20, 22]),
  floor: new Set([12, 19, 21, 23, 24, 42, 43]),
  stairsUp: new Set([25, 27, 29, 31]),
  stairsDown: new Set([26, 28, 30, 32]),
  sink: new Set([36]),
  fountain: new Set([37]),
  water: new Set([38, 48]),
  lava: new Set([40, 41]),
  ice: new Set([39]),
  air: new Set([46]),
  cloud: new Set([47]),
  gas: new Set(),
  tombstone: new Set([34]),
  throne: new Set([35]),
  trap: range(49, 73),
  opening: range(59, 62),
};

const CMAP_TERRAIN_SETS_SLASHEM: CmapTerrainSets = {
  ...CMAP_TERRAIN_SETS_367,
  gas: new Set(),
  darkFloor: new Set([20]),
  floor: new Set([12, 19, 21, 35, 36]),
  stairsUp: new Set([22, 24]),
  stairsDown: new Set([23, 25]),
  sink: new Set([29]),
  tombstone: new Set([27]),
  throne: new Set([28]),
  trap: range(42, 63),
};

function range(first: number, last: number): ReadonlySet<number> {
  return new Set(Array.from({ length: last - first + 1 }, (_, i) => first + i));
}

export function getCmapTerrainSets(): CmapTerrainSets {
  switch (getActiveGlyphCatalogRuntime()) {
    case '5.0':
      return CMAP_TERRAIN_SETS_50;
    case 'slashem':
      return CMAP_TERRAIN_SETS_SLASHEM;
    default:
      return CMAP_TERRAIN_SETS_367;
  }
}

export function getCmapTerrainKind(index: number): TerrainKind {
  const sets = getCmapTerrainSets();
  if (index === 0) return 'dark_wall';
  if (index <= LAST_WALL_PIECE || sets.wall.has(index)) return 'wall';
  if (sets.doorClosed.has(index)) return 'door_closed';
  if (sets.doorOpen.has(index)) return 'door_open';
  if (sets.darkFloor.has(index)) return 'dark_floor';
  if (sets.floor.has(index)) return 'floor';
  if (sets.stairsUp.has(index)) return 'stairs_up';
  if (sets.stairsDown.has(index)) return 'stairs_down';
  if (sets.fountain.has(index)) return 'fountain';
  if (sets.water.has(index)) return 'water';
  if (sets.lava.has(index)) return 'lava';
  if (sets.ice.has(index)) return 'ice';
  if (sets.air.has(index)) return 'air';
  if (sets.cloud.has(index)) return 'cloud';
  if (sets.trap.has(index)) return 'trap';
  return 'feature';
}

/** What a character on the map means whatever its symbol is; null where the symbol decides. */
export function getTerrainKindForChar(index: number | null, char: string | null): TerrainKind | null {
  const isOneOf = (symbols: ReadonlySet<number>) => index !== null && symbols.has(index);
  switch (char) {
    case '<':
      return 'stairs_up';
    case '>':
      return 'stairs_down';
    case '_':
      return 'feature';
    case '|':
      return isOneOf(getCmapTerrainSets().tombstone) ? 'feature' : null;
    case '{':
      return isOneOf(getCmapTerrainSets().sink) ? 'feature' : 'fountain';
    case '}':
      return isOneOf(getCmapTerrainSets().lava) ? 'lava' : 'water';
    default:
      return null;
  }
}

export function getTerrainKindForGlyph(glyph: number, symidx?: number | null): TerrainKind | null {
  const index = getCmapIndex(glyph, symidx);
  return index === null ? null : getCmapTerrainKind(index);
}

/** Boomerangs, flashes, magic shields and clouds: the symbols behind those of the traps show no ground. */
export function isPassingGlyph(glyph: number, symidx?: number | null): boolean {
  return (getCmapIndex(glyph, symidx) ?? 0) > Math.max(...getCmapTerrainSets().trap);
}

export function isCloudGlyph(glyph: number): boolean {
  return isGlyphOf(getCmapTerrainSets().cloud, glyph);
}

export function isGasGlyph(glyph: number): boolean {
  return isGlyphOf(getCmapTerrainSets().gas, glyph);
}

/** Whether the game tells poison gas from clouds. */
export function hasGasGlyph(): boolean {
  return getCmapTerrainSets().gas.size > 0;
}

export function isOpeningGlyph(glyph: number): boolean {
  return isGlyphOf(getCmapTerrainSets().opening, glyph);
}

/** Iron bars, a tree or a raised drawbridge: it stands where a wall would, but is no part of one. */
export function isBarrierGlyph(glyph: number): boolean {
  return isGlyphOf(getCmapTerrainSets().wall, glyph);
}

export function isSinkGlyph(glyph: number): boolean {
  return isGlyphOf(getCmapTerrainSets().sink, glyph);
}

export function isGraveGlyph(glyph: number): boolean {
  return isGlyphOf(getCmapTerrainSets().tombstone, glyph);
}

export function isThroneGlyph(glyph: number): boolean {
  return isGlyphOf(getCmapTerrainSets().throne, glyph);
}

function isGlyphOf(symbols: ReadonlySet<number>, glyph: number): boolean {
  const index = getCmapIndex(glyph);
  return index !== null && symbols.has(index);
}
