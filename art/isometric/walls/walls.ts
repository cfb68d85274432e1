/*
 * Maps wall names to the functions that paint them; as the values are functions, this table paints
 * no surface until a caller picks an entry and calls it.
 */
import type { Surface } from '../painting/surface';
import { marbleWall } from './marble-wall';
import { ashlar, brick, darkRock, roughRock, stucco, vineCovered } from './masonry-walls';
import { banner, painting, pillar, pocket } from './wall-pieces';

export const WALLS: Readonly<Record<string, () => Surface>> = {
  BRICK: brick,
  BRICK_BANNER: banner,
  BRICK_PAINTING: painting,
  BRICK_POCKET: pocket,
  BRICK_PILLAR: pillar,
  MARBLE: marbleWall,
  VINE_COVERED: vineCovered,
  STUCCO: stucco,
  ROUGH: roughRock,
  DARK: darkRock,
  LIGHT: ashlar,
};
