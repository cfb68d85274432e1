/*
 * Paints a marble wall from a handful of fixed blocks instead of random courses. A block's place
 * in the list is its id, and that number then picks its base colour, its veins and its shift in
 * relief. The mouldings go on after the relief is shifted, and the foot is darkened last.
 */
import { drawVeins } from '../floors/paved';
import { paintMasonry } from '../painting/masonry';
import { type Block, layBlocks } from '../painting/stones';
import type { Surface } from '../painting/surface';
import { addMoulding, cornice, darkenFoot, plinth, WALL } from './mouldings';

const PILASTER = 20;
const FIELD_TOP = 20;
const FIELD_BOTTOM = 88;
const FRAME = 7;

/** Panels of red marble in white frames, between pilasters of green. */
export function marbleWall(): Surface {
  const side = PILASTER / 2;
  const width = WALL.width - PILASTER;
  const fieldHeight = FIELD_BOTTOM - FIELD_TOP;
  // Order matters: 0 is the pilaster and 5 the red panel. The pilaster starts half its width left
  // of the edge, and the other blocks stop that far short of the right edge, leaving room for its
  // other half.
  const blocks: readonly Block[] = [
    [-side, 0, PILASTER, WALL.height],
    [side, 0, width, FIELD_TOP],
    [side, FIELD_BOTTOM, width, WALL.height - FIELD_BOTTOM],
    [side, FIELD_TOP, FRAME, fieldHeight],
    [WALL.width - side - FRAME, FIELD_TOP, FRAME, fieldHeight],
    [side + FRAME, FIELD_TOP, width - 2 * FRAME, fieldHeight],
  ];
  const stones = layBlocks(WALL, { blocks, seed: 261, corner: 0.6, waver: 0 });
  const surface = paintMasonry(
    WALL,
    stones,
    {
      colours: ['#3f5a4e', '#b4aa9a', '#b4aa9a', '#b4aa9a', '#b4aa9a', '#7e4a42'],
      colourOf: (id) => id,
      joint: '#4a3a26',
      gap: 0.5,
      rise: 1.6,
      bevel: 2,
      rough: 0.06,
      spread: 0.02,
      mottle: 0.14,
      gloss: 0.4,
    },
    262,
  );
  // One colour for each block, in the order of the blocks.
  const veins = ['#8fa898', '#8a8078', '#8a8078', '#8a8078', '#8a8078', '#c9a08e'];
  drawVeins(surface, stones, (id) => veins[id]);
  // Pilasters stand before the wall, the panel lies back.
  for (let i = 0; i < surface.relief.length; i++) {
    if (stones.id[i] === 0) surface.relief[i] += 4;
    if (stones.id[i] === 5) surface.relief[i] -= 2.4;
  }
  addMoulding(surface, cornice('#b9ae9c'));
  addMoulding(surface, { top: 11, bottom: 15, colour: '#b08a3e', profile: () => 5.4, stone: 400 });
  addMoulding(surface, plinth('#4d5257', 15));
  darkenFoot(surface);
  return surface;
}
