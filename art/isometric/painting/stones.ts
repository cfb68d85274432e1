import { createRandom } from '../../drawing/relief';
import { type Extent, type Field, noise, wrap } from './fields';

/** How a surface is divided into stones, tiles or whatever else has joints between. */
export interface Stones {
  /** The number of the stone at every pixel. */
  id: Uint16Array;
  /** How far it is to the nearest joint, in pixels. */
  edge: Field;
  /** Where the pixel lies from the middle of its stone. */
  across: Field;
  down: Field;
}

export function noStones({ width, height }: Extent): Stones {
  const length = width * height;
  return {
    id: new Uint16Array(length),
    edge: new Float32Array(length),
    across: new Float32Array(length),
    down: new Float32Array(length),
  };
}

export interface Strewing {
  /** The usual width of a stone in pixels. */
  size: number;
  seed: number;
  /** 0 is a grid, 1 is chance. */
  disorder?: number;
  /** How much wider than high the stones are. */
  stretch?: number;
  /** How far the joints stray from straight lines, in pixels. */
  waver?: number;
}

const NEIGHBOURS = 25;

/** A Voronoi diagram: stones of any shape, each reaching half-way to its neighbours. */
export function strewStones(extent: Extent, strewing: Strewing): Stones {
  const { width, height } = extent;
  const { size, seed, disorder = 0.75, stretch = 1, waver = 0 } = strewing;
  const columns = Math.max(2, Math.round(width / (size * stretch)));
  const rows = Math.max(2, 2 * Math.round(height / size / 2));
  const columnWidth = width / columns;
  const rowHeight = height / rows;
  const random = createRandom(seed);
  const middles = Array.from({ length: rows * columns }, (_, i) => {
    const row = Math.floor(i / columns);
    const x = ((i % columns) + 0.25 + (row % 2) * 0.5 + (random() - 0.5) * disorder) * columnWidth;
    return { x, y: (row + 0.5 + (random() - 0.5) * disorder) * rowHeight };
  });
  const strayX = noise(extent, size * 0.7, seed + 1);
  const strayY = noise(extent, size * 0.7, seed + 2);
  /** The stones that can reach into a part of the grid: their numbers and middles. */
  const neighbours = new Map<number, Float64Array>();
  const findNeighbours = (column: number, row: number): Float64Array => {
    const found = new Float64Array(NEIGHBOURS * 3);
    for (let n = 0; n < NEIGHBOURS; n++) {
      const c = column - 2 + (n % 5);
      const r = row - 2 + Math.floor(n / 5);
      const id = wrap(r, rows) * columns + wrap(c, columns);
      const x = middles[id].x + Math.floor(c / columns) * width;
      found.set([id, x, middles[id].y + Math.floor(r / rows) * height], n * 3);
    }
    return found;
  };
  const stones = noStones(extent);
  for (let i = 0; i < stones.id.length; i++) {
    const px = (i % width) + 0.5 + strayX[i] * waver;
    const py = Math.floor(i / width) + 0.5 + strayY[i] * waver;
    const column = Math.floor(px / columnWidth);
    const row = Math.floor(py / rowHeight);
    const place = (row + 8) * 1000 + column + 8;
    const near = neighbours.get(place) ?? findNeighbours(column, row);
    neighbours.set(place, near);
    let best = 0;
    let least = Number.POSITIVE_INFINITY;
    for (let n = 0; n < near.length; n += 3) {
      const distance = ((near[n + 1] - px) / stretch) ** 2 + (near[n + 2] - py) ** 2;
      if (distance < least) {
        least = distance;
        best = n;
      }
    }
    const bestX = (near[best + 1] - px) / stretch;
    const bestY = near[best + 2] - py;
    let edge = Number.POSITIVE_INFINITY;
    for (let n = 0; n < near.length; n += 3) {
      const nearX = (near[n + 1] - px) / stretch;
      const nearY = near[n + 2] - py;
      const dx = nearX - bestX;
      const dy = nearY - bestY;
      const apart = dx * dx + dy * dy;
      if (apart < 0.01) continue;
      edge = Math.min(edge, (dx * (nearX + bestX) + dy * (nearY + bestY)) / (2 * Math.sqrt(apart)));
    }
    stones.id[i] = near[best];
    stones.edge[i] = edge;
    stones.across[i] = -bestX * stretch;
    stones.down[i] = -bestY;
  }
  return stones;
}

/** Left, top, width and height in pixels, up to the middles of the joints. */
export type Block = readonly [left: number, top: number, width: number, height: number];

export interface Bond {
  blocks: readonly Block[];
  seed: number;
  /** The radius of the corners. */
  corner?: number;
  waver?: number;
}

/** Hewn blocks that together cover the surface. */
export function layBlocks(extent: Extent, { blocks, seed, corner = 2, waver = 1 }: Bond): Stones {
  const { width, height, repeatsDown } = extent;
  const owner = new Uint16Array(width * height);
  for (const [id, [left, top, blockWidth, blockHeight]] of blocks.entries()) {
    for (let y = Math.round(top); y < Math.round(top + blockHeight); y++) {
      for (let x = Math.round(left); x < Math.round(left + blockWidth); x++) {
        owner[wrap(y, height) * width + wrap(x, width)] = id;
      }
    }
  }
  const strayX = noise(extent, 14, seed + 1);
  const strayY = noise(extent, 14, seed + 2);
  const stones = noStones(extent);
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      const i = y * width + x;
      const px = x + strayX[i] * waver;
      const strayed = y + strayY[i] * waver;
      const py = repeatsDown ? strayed : Math.max(0, Math.min(height - 1, strayed));
      const id = owner[wrap(Math.floor(py), height) * width + wrap(Math.floor(px), width)];
      const [left, top, blockWidth, blockHeight] = blocks[id];
      const across = wrap(px + 0.5 - left, width) - blockWidth / 2;
      const down = wrap(py + 0.5 - top, height) - blockHeight / 2;
      const beyondX = Math.abs(across) - blockWidth / 2 + corner;
      const beyondY = Math.abs(down) - blockHeight / 2 + corner;
      const outside = Math.hypot(Math.max(0, beyondX), Math.max(0, beyondY));
      stones.id[i] = id;
      stones.edge[i] = corner - outside - Math.min(0, Math.max(beyondX, beyondY));
      stones.across[i] = across;
      stones.down[i] = down;
    }
  }
  return stones;
}

/** A running bond: rows of equal blocks, every other row moved by half a block. */
export function courses(width: number, top: number, height: number, rows: number, perRow: number): Block[] {
  const length = width / perRow;
  return Array.from({ length: rows * perRow }, (_, i): Block => {
    const row = Math.floor(i / perRow);
    return [((i % perRow) + (row % 2) / 2) * length, top + (row * height) / rows, length, height / rows];
  });
}

const SLAB_SIZES = [
  [4, 3],
  [3, 4],
  [3, 3],
  [4, 2],
  [2, 4],
  [3, 2],
  [2, 3],
  [2, 2],
  [2, 1],
  [1, 2],
  [1, 1],
] as const;

/** Slabs of many sizes, fitted together on a grid of that many units a side. */
export function fitSlabs(units: number, unit: number, seed: number): Block[] {
  const random = createRandom(seed);
  const taken = new Uint8Array(units * units);
  const slabs: Block[] = [];
  for (let place = 0; place < taken.length; place++) {
    if (taken[place]) continue;
    const column = place % units;
    const row = Math.floor(place / units);
    const placesOf = ([wide, high]: readonly [number, number]) =>
      Array.from(
        { length: wide * high },
        (_, n) => ((row + Math.floor(n / wide)) % units) * units + ((column + (n % wide)) % units),
      );
    const fitting = SLAB_SIZES.filter((size) => placesOf(size).every((at) => !taken[at]));
    const [wide, high] = fitting[Math.floor(random() ** 1.6 * Math.min(5, fitting.length))];
    for (const at of placesOf([wide, high])) taken[at] = 1;
    slabs.push([column * unit, row * unit, wide * unit, high * unit]);
  }
  return slabs;
}
