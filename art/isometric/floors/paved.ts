/*
 * Paints the floors of laid or strewn stone. Each begins with a layout that tells for a pixel
 * which stone it belongs to, how far it is from the edge of that stone and where it lies from the
 * middle. paintMasonry turns the layout into a surface, and some floors then work it over with
 * moss, glaze, veins or earth. Those steps change the surface that paintMasonry returns and so
 * have to come after it, and they are given the same layout so that they can follow the stones.
 */
import { type Extent, noise, smoothstep, wrap } from '../painting/fields';
import { paintMasonry } from '../painting/masonry';
import { growMoss } from '../painting/moss';
import {
  type Block,
  courses,
  fitSlabs,
  layBlocks,
  noStones,
  type Stones,
  strewStones,
} from '../painting/stones';
import { type Surface, shade, tint } from '../painting/surface';

/** Round stones from a river bed, polished by many feet. */
export function cobblestone(extent: Extent): Surface {
  const stones = strewStones(extent, { size: 32, seed: 11, disorder: 0.6, waver: 5 });
  const surface = paintMasonry(
    extent,
    stones,
    {
      colours: ['#7f7466', '#6d675f', '#877763', '#645c54', '#71747a', '#7a6a5a'],
      joint: '#2b231d',
      gap: 1.5,
      rise: 3.4,
      bevel: 5,
      dome: 2.6,
      tilt: 0.08,
      spread: 0.13,
      gloss: 0.14,
    },
    12,
  );
  growMoss(surface, stones, { spread: -0.35, dark: '#3a3a22', pale: '#5a5a30', seed: 13 });
  return surface;
}

const TILE = 56;
/**
 * Half the diagonal of a small tile in pixels: its tips lie 15 from the corner of the grid, its
 * sides about 10.6.
 */
const STAR = 15;

/** Eight-sided tiles with small square ones between their corners. */
function octagons(extent: Extent): Stones {
  const stones = noStones(extent);
  // TILE has to divide the width and the height evenly, or the ids below wouldn't be whole
  // numbers.
  const perRow = extent.width / TILE;
  for (let y = 0; y < extent.height; y++) {
    for (let x = 0; x < extent.width; x++) {
      const i = y * extent.width + x;
      // The signed way to the nearest corner of the grid, measured from the middle of the pixel. x
      // = 54 gives wrap(82.5, 56) - 28 = -1.5, because the corner lies at 56.
      const toCorner = [x + 0.5, y + 0.5].map((at) => wrap(at + TILE / 2, TILE) - TILE / 2);
      // The sum of both ways is the same all along a square that stands on its point, which shapes
      // the small tile. Dividing by the root of two later turns this sum into the true distance
      // from its slanting side.
      const fromStar = Math.abs(toCorner[0]) + Math.abs(toCorner[1]);
      if (fromStar < STAR) {
        // A star on the right or lower rim goes on at the opposite one. With six tiles to a row,
        // column 6 wraps to 0, so both parts share one id and therefore one colour.
        const column = wrap(Math.round((x + 0.5) / TILE), perRow);
        const row = wrap(Math.round((y + 0.5) / TILE), extent.height / TILE);
        // Stars get odd ids and the large tiles even ones; ceramic tells the two apart by this.
        stones.id[i] = 2 * (row * perRow + column) + 1;
        stones.edge[i] = (STAR - fromStar) / Math.SQRT2;
        [stones.across[i], stones.down[i]] = toCorner;
      } else {
        stones.id[i] = 2 * (Math.floor(y / TILE) * perRow + Math.floor(x / TILE));
        stones.across[i] = wrap(x + 0.5, TILE) - TILE / 2;
        stones.down[i] = wrap(y + 0.5, TILE) - TILE / 2;
        const toSide = TILE / 2 - Math.max(Math.abs(stones.across[i]), Math.abs(stones.down[i]));
        // A large tile ends at its straight sides or where a star cuts off its corner, so the
        // nearer of the two counts.
        stones.edge[i] = Math.min(toSide, (fromStar - STAR) / Math.SQRT2);
      }
    }
  }
  return stones;
}

/** Baked clay with blue glazed stars, from a warmer country. */
export function ceramic(extent: Extent): Surface {
  const stones = octagons(extent);
  const surface = paintMasonry(
    extent,
    stones,
    {
      colours: ['#866150', '#8f6a56', '#7e5b4c', '#96735d', '#3d5a66', '#4a6a6e'],
      // Stars take one of the two blues at the end of the list: id 3 gives 4 + 1 = 5.
      colourOf: (id) => (id % 2 ? 4 + ((id >> 1) % 2) : (id * 7) % 4),
      joint: '#54433a',
      gap: 0.8,
      rise: 1.2,
      bevel: 2.4,
      dome: 0.3,
      tilt: 0.03,
      rough: 0.28,
      spread: 0.09,
      mottle: 0.15,
      gloss: 0.2,
    },
    22,
  );
  const wear = noise(extent, 60, 23);
  for (let i = 0; i < wear.length; i++) {
    const isStar = stones.id[i] % 2 === 1;
    if (isStar) surface.gloss[i] *= 2.4;
    // A thin painted line runs round inside every tile.
    const line = 1 - smoothstep(0.5, 1.3, Math.abs(stones.edge[i] - (isStar ? 4 : 6)));
    // The line is full within 0.5 of its place, 4 pixels inside a star or 6 inside a large tile,
    // and wear thins it: at a wear of 0.3 its strength falls from 0.45 to 0.24.
    tint(surface, i, isStar ? '#b9a77c' : '#5f4234', line * (0.45 - wear[i] * 0.7));
  }
  return surface;
}

/** Broken slabs that the forest takes back. */
export function mossCovered(extent: Extent): Surface {
  const stones = layBlocks(extent, { blocks: fitSlabs(12, 28, 34), seed: 31, corner: 5, waver: 4 });
  const surface = paintMasonry(
    extent,
    stones,
    {
      colours: ['#6f7265', '#66695f', '#787868', '#5d6259'],
      joint: '#25291b',
      gap: 1.6,
      rise: 2.6,
      bevel: 3.6,
      tilt: 0.07,
      rough: 0.8,
      spread: 0.12,
    },
    32,
  );
  growMoss(surface, stones, { spread: 0.1, dark: '#3b4a22', pale: '#71803a', seed: 37 });
  return surface;
}

/** Two marbles in a chessboard, each slab cut from another part of the vein. */
export function marble(extent: Extent): Surface {
  const perRow = extent.width / TILE;
  const blocks = Array.from(
    { length: perRow * (extent.height / TILE) },
    (_, i): Block => [(i % perRow) * TILE, Math.floor(i / perRow) * TILE, TILE, TILE],
  );
  const stones = layBlocks(extent, { blocks, seed: 41, corner: 1, waver: 0 });
  // Adding the row shifts the colours by one from row to row, which gives a chessboard as long as
  // perRow is even. With six slabs to a row, slab 0 is pale, and slab 6 below it gives 6 + 1 = 7
  // and is dark.
  const isPale = (id: number) => (id + Math.floor(id / perRow)) % 2 === 0;
  const surface = paintMasonry(
    extent,
    stones,
    {
      colours: ['#a29a8d', '#596166'],
      colourOf: (id) => (isPale(id) ? 0 : 1),
      joint: '#2c2a2a',
      gap: 0.6,
      rise: 0.8,
      bevel: 1.6,
      rough: 0.05,
      spread: 0.05,
      mottle: 0.13,
      gloss: 0.45,
    },
    42,
  );
  drawVeins(surface, stones, (id) => (isPale(id) ? '#6f6a66' : '#a9b0b0'));
  return surface;
}

/** Fine crooked lines through every stone, which break off at its joints. */
export function drawVeins(surface: Surface, stones: Stones, colourOf: (id: number) => string): void {
  const { width } = surface;
  const rock = noise(surface, 60, 43, 4);
  const strength = noise(surface, 30, 44, 2);
  for (let i = 0; i < rock.length; i++) {
    const id = stones.id[i];
    // Each stone reads the noise 97 columns and 61 rows further on for every step of its id, so a
    // vein breaks off at the joint. Within a stone the shift is the same, which keeps the vein
    // whole there, and the remainder keeps the index inside the array.
    const cut = (i + id * 97 + id * 61 * width) % rock.length;
    // A vein runs where the noise crosses a level: a sharp one at 0, a weaker one at 0.2 and a
    // broad faint band round the first. At 0.1 both sharp lines are below zero and the band gives
    // 0.5 * 0.3 = 0.15.
    const vein = Math.max(
      1 - Math.abs(rock[cut]) * 26,
      (1 - Math.abs(rock[cut] - 0.2) * 40) * 0.6,
      (1 - Math.abs(rock[cut]) * 5) * 0.3,
    );
    if (vein > 0) tint(surface, i, colourOf(id), vein * (0.5 + strength[cut] * 0.7));
  }
}

/** Trodden earth with what is left of a paving. */
function earthen(extent: Extent, stoneColours: readonly string[], earth: string): Surface {
  const stones = strewStones(extent, { size: 30, seed: 54, disorder: 0.95, stretch: 1.2, waver: 7 });
  const surface = paintMasonry(
    extent,
    stones,
    { colours: stoneColours, joint: earth, gap: 2.4, rise: 2, bevel: 4, tilt: 0.1, rough: 0.9, spread: 0.14 },
    52,
  );
  const buried = noise(extent, 80, 53);
  const crumbs = noise(extent, 7, 54, 2);
  for (let i = 0; i < buried.length; i++) {
    // The id gives each stone its own depth in the earth, from 0 to 10 / 22, so one stone shows
    // where its neighbour is buried. Id 1 gives 4 / 22 - 0.2, about -0.02, before the two noises
    // are added.
    const cover = smoothstep(
      -0.16,
      0.14,
      buried[i] + ((stones.id[i] * 37) % 11) / 22 - 0.2 + crumbs[i] * 0.2,
    );
    tint(surface, i, earth, cover * 0.9);
    shade(surface, i, 1 + crumbs[i] * 0.3 * cover);
    // Relief fades by the same cover as the colour, so a buried stone loses its shape too. At full
    // cover only the earth is left, at 2.3 plus its crumbs.
    surface.relief[i] = surface.relief[i] * (1 - cover) + cover * (2.3 + crumbs[i] * 1.6);
  }
  return surface;
}

/**
 * Both floors use the same seeds and sizes and differ in their colours alone, so a change in
 * earthen reaches both.
 */
export const rough = (extent: Extent) => earthen(extent, ['#544a42', '#4b443f', '#5b4f43'], '#40352b');
export const roughLit = (extent: Extent) => earthen(extent, ['#857462', '#786a5b', '#8c7962'], '#6b5743');

/**
 * What is left of a room's floor when nobody carries a light there. It lies beside every other floor wherever the hero
 * sees only a part of a room, and has to look like a shadow on it.
 */
export function dark(extent: Extent): Surface {
  const stones = layBlocks(extent, {
    blocks: courses(extent.width, 0, extent.height, 2, 2),
    seed: 61,
    corner: 5,
    waver: 3,
  });
  return paintMasonry(
    extent,
    stones,
    {
      colours: ['#48433d', '#433f3a', '#4d4842'],
      joint: '#1d1a18',
      gap: 1.3,
      rise: 2,
      bevel: 3,
      tilt: 0.04,
      spread: 0.08,
    },
    62,
  );
}
