/**
 * One map cell and one wall height are one world unit. The centre of cell (x, y) lies at world (x, -y, 0): map
 * rows run towards negative y, and z points up.
 */
export const WORLD_TILE_SIZE = 1;
export const WORLD_WALL_HEIGHT = 1;
