import type { TileLayoutVersion } from '../../../config/tileset-table';

/** First `flipDiagonal` makes columns of the rows, then the others mirror the picture. */
export interface FpsHeldWeaponTileFlipState {
  /** Left and right. */
  flipX: boolean;
  /** Top and bottom. */
  flipY: boolean;
  flipDiagonal: boolean;
}

const AS_DRAWN: FpsHeldWeaponTileFlipState = { flipX: false, flipY: false, flipDiagonal: false };
const HALF_TURN = { ...AS_DRAWN, flipX: true, flipY: true };
const QUARTER_TURN = { ...AS_DRAWN, flipY: true, flipDiagonal: true };

/**
 * Weapons lie with their grip at the lower left, and those that don't are listed here by their tiles, so that the hand
 * holds them by the grip. The built-in tilesets of a layout show the same drawings.
 */
export const BUILTIN_FPS_HELD_WEAPON_TILE_FLIPS: Readonly<
  Partial<Record<TileLayoutVersion, Readonly<Record<number, FpsHeldWeaponTileFlipState>>>>
> = {
  '3.6.7': {
    // Boomerang, worm tooth, morning star, war hammer, flail.
    403: AS_DRAWN,
    419: HALF_TURN,
    451: AS_DRAWN,
    452: QUARTER_TURN,
    457: QUARTER_TURN,
  },
  '5.0': {
    815: AS_DRAWN,
    831: HALF_TURN,
    864: AS_DRAWN,
    865: QUARTER_TURN,
    870: QUARTER_TURN,
  },
  slashem: {
    736: AS_DRAWN,
    647: HALF_TURN,
    678: AS_DRAWN,
    680: QUARTER_TURN,
    679: QUARTER_TURN,
  },
};
