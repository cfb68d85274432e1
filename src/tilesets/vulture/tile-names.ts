/** Which picture to draw, and how. These records are shared: whoever adds to one takes a copy. */
export interface VultureTileLookup {
  /** Both as in the tile configuration. */
  category: 'floor' | 'wall' | 'misc' | 'object' | 'held' | 'monster' | 'statue' | 'explosion';
  name: string;
  /** Floors are painted as diamonds, as they are seen from the side. */
  projection: 'sprite' | 'iso_floor';
}

export type WallFace = 'north' | 'east' | 'south' | 'west';

/** In cells. */
interface PatternSize {
  width: number;
  height: number;
}

const LARGE_PATTERN: PatternSize = { width: 3, height: 3 };
export const DECOR_PATTERN: PatternSize = { width: 3, height: 2 };

/** Each style of floor is a pattern of several cells. */
export const VULTURE_FLOOR_STYLES = {
  COBBLESTONE: LARGE_PATTERN,
  ROUGH: LARGE_PATTERN,
  CERAMIC: LARGE_PATTERN,
  LAVA: LARGE_PATTERN,
  WATER: LARGE_PATTERN,
  ICE: LARGE_PATTERN,
  MURAL: DECOR_PATTERN,
  MURAL2: DECOR_PATTERN,
  CARPET: DECOR_PATTERN,
  MOSS_COVERED: LARGE_PATTERN,
  MARBLE: LARGE_PATTERN,
  ROUGH_LIT: LARGE_PATTERN,
  AIR: LARGE_PATTERN,
  FLESH: LARGE_PATTERN,
  DARK: { width: 1, height: 1 },
} as const;

export type FloorStyle = keyof typeof VULTURE_FLOOR_STYLES;
