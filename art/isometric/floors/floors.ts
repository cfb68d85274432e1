/*
 * Ties the name of a floor to the function that paints it and to the number of cells its picture
 * spans. A painter takes an extent and gives back a whole surface.
 */
import type { Extent } from '../painting/fields';
import type { Surface } from '../painting/surface';
import { carpet, seaMosaic, sunMosaic } from './laid';
import { ceramic, cobblestone, dark, marble, mossCovered, rough, roughLit } from './paved';
import { air, flesh, ice, lava, water } from './wild';

export interface FloorStyle {
  /** The pattern in cells, before it begins again. */
  columns: number;
  rows: number;
  paint: (extent: Extent) => Surface;
}

const pattern = (paint: FloorStyle['paint']): FloorStyle => ({ columns: 3, rows: 3, paint });
/** Lies once in the middle of a room. */
const single = (paint: FloorStyle['paint']): FloorStyle => ({ columns: 3, rows: 2, paint });

/**
 * A key and its counts decide which pictures have to exist: MURAL with three columns and two rows
 * needs floor.FLOOR_MURAL_0_0 up to floor.FLOOR_MURAL_2_1.
 */
export const FLOORS: Readonly<Record<string, FloorStyle>> = {
  COBBLESTONE: pattern(cobblestone),
  ROUGH: pattern(rough),
  CERAMIC: pattern(ceramic),
  LAVA: pattern(lava),
  WATER: pattern(water),
  ICE: pattern(ice),
  MURAL: single(sunMosaic),
  MURAL2: single(seaMosaic),
  CARPET: single(carpet),
  MOSS_COVERED: pattern(mossCovered),
  MARBLE: pattern(marble),
  ROUGH_LIT: pattern(roughLit),
  AIR: pattern(air),
  FLESH: pattern(flesh),
  DARK: { columns: 1, rows: 1, paint: dark },
};
