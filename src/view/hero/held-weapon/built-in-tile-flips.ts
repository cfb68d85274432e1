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
const UPSIDE_DOWN = { ...AS_DRAWN, flipY: true };
const HALF_TURN = { ...UPSIDE_DOWN, flipX: true };
const TRANSPOSED = { ...AS_DRAWN, flipDiagonal: true };
const QUARTER_TURN = { ...TRANSPOSED, flipY: true };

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
    646: AS_DRAWN,
    671: HALF_TURN,
    703: AS_DRAWN,
    704: QUARTER_TURN,
    709: QUARTER_TURN,
    // Rocket, wooden stake, chain whip, scythe, parasol.
    651: HALF_TURN,
    716: UPSIDE_DOWN,
    721: TRANSPOSED,
    722: TRANSPOSED,
    723: TRANSPOSED,
  },
};
