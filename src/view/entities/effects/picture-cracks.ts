import { MathUtils } from 'three';

// A picture breaks along the cells of a coarse grid. A mask holds 0 or 1 for each cell, row by row from the top.

export type PicturePixels = Pick<ImageData, 'data' | 'width' | 'height'>;

/** In pixels; what begins at `right` and `bottom` is outside. */
export interface PixelBox {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

export interface SplitGrid {
  width: number;
  height: number;
}

interface SplitCell {
  x: number;
  y: number;
}

const MOST_CELLS_ACROSS = 32;
/** From 0 to 255; what is fainter doesn't count as drawn. */
const LEAST_ALPHA = 12;
const DEFAULT_PATH_COUNT = 8;
/** How often a path to a new place is looked for before one may end where another does, for each path. */
const DRAWS_FOR_PATH = 8;
const WOBBLE_CHANCE = 0.42;
const STRAIGHT_CHANCE = 0.15;
const BRANCH_CHANCE = 0.085;
/** A path grows no branches before it. */
const FIRST_BRANCHING_STEP = 3;

const NEIGHBOR_STEPS = [
  { dx: -1, dy: 0 },
  { dx: 1, dy: 0 },
  { dx: 0, dy: -1 },
  { dx: 0, dy: 1 },
];

/** For a side of so many pixels. */
export function resolveMonsterBillboardSplitGridAxisSize(pixels: number): number {
  return Math.min(Math.trunc(pixels), MOST_CELLS_ACROSS);
}

/** One pixel of each cell, that in its middle, tells whether anything is drawn there. */
export function sampleMonsterBillboardSplitOccupancyMask(
  { data, width, height }: PicturePixels,
  grid: SplitGrid,
): Uint8Array {
  return Uint8Array.from({ length: grid.width * grid.height }, (_, cell) => {
    const x = Math.floor((((cell % grid.width) + 0.5) * width) / grid.width);
    const y = Math.floor(((Math.floor(cell / grid.width) + 0.5) * height) / grid.height);
    return data[4 * (y * width + x) + 3] >= LEAST_ALPHA ? 1 : 0;
  });
}

export function getPixelBox({ width, height }: PicturePixels, grid: SplitGrid, cell: number): PixelBox {
  const x = cell % grid.width;
  const y = Math.floor(cell / grid.width);
  return {
    left: Math.floor((x * width) / grid.width),
    top: Math.floor((y * height) / grid.height),
    right: Math.floor(((x + 1) * width) / grid.width),
    bottom: Math.floor(((y + 1) * height) / grid.height),
  };
}

/** Cracks run from somewhere in the middle to the edges, as lightning does. */
export function buildMonsterBillboardLightningSplitMask(
  grid: SplitGrid,
  occupancy: Uint8Array,
  pathCount = DEFAULT_PATH_COUNT,
): Uint8Array {
  const cracks = new Uint8Array(grid.width * grid.height);
  const start = pickStart(grid, occupancy);
  if (!start) return cracks;
  for (const target of pickTargets(grid, Math.max(1, Math.trunc(pathCount)))) {
    traceMonsterBillboardLightningSplitPath(cracks, grid, start, target, 1);
  }
  return cracks;
}

/** Where the picture is drawn on; in its middle half, if anything is there. */
function pickStart(grid: SplitGrid, occupancy: Uint8Array): SplitCell | null {
  const drawn: SplitCell[] = [];
  for (const [cell, isDrawn] of occupancy.entries()) {
    if (isDrawn) drawn.push({ x: cell % grid.width, y: Math.floor(cell / grid.width) });
  }
  const middle = drawn.filter(({ x, y }) => isInMiddle(x, grid.width) && isInMiddle(y, grid.height));
  return pickOne(middle) ?? pickOne(drawn);
}

function isInMiddle(place: number, size: number): boolean {
  const first = Math.floor(size / 4);
  return place >= first && place < Math.max(first + 1, Math.ceil((3 * size) / 4));
}

function pickOne<Item>(items: readonly Item[]): Item | null {
  return items[MathUtils.randInt(0, items.length - 1)] ?? null;
}

function pickTargets(grid: SplitGrid, count: number): SplitCell[] {
  const targets: SplitCell[] = [];
  for (let draw = 1; targets.length < count; draw += 1) {
    const target = pickRandomMonsterBillboardSplitEdgeTarget(grid);
    const isTaken = targets.some(({ x, y }) => x === target.x && y === target.y);
    if (!isTaken || draw > DRAWS_FOR_PATH * count) targets.push(target);
  }
  return targets;
}

function pickRandomMonsterBillboardSplitEdgeTarget({ width, height }: SplitGrid): SplitCell {
  const x = MathUtils.randInt(0, width - 1);
  const y = MathUtils.randInt(0, height - 1);
  const sides = [
    { x: 0, y },
    { x: width - 1, y },
    { x, y: 0 },
    { x, y: height - 1 },
  ];
  return sides[MathUtils.randInt(0, 3)];
}

function traceMonsterBillboardLightningSplitPath(
  cracks: Uint8Array,
  grid: SplitGrid,
  from: SplitCell,
  target: SplitCell,
  branchDepth: number,
): void {
  const mostSteps = 4 * (grid.width + grid.height);
  let cell = from;
  for (let step = 0; step < mostSteps; step += 1) {
    cracks[cell.y * grid.width + cell.x] = 1;
    if (cell.x === target.x && cell.y === target.y) return;
    if (branchDepth > 0 && step >= FIRST_BRANCHING_STEP && Math.random() < BRANCH_CHANCE) {
      const end = pickRandomMonsterBillboardSplitEdgeTarget(grid);
      traceMonsterBillboardLightningSplitPath(cracks, grid, cell, end, branchDepth - 1);
    }
    cell = stepTowards(grid, cell, target);
  }
  cracks[target.y * grid.width + target.x] = 1;
}

/** Always nearer along the longer way, and now and then aside. */
function stepTowards(grid: SplitGrid, { x, y }: SplitCell, target: SplitCell): SplitCell {
  const wayX = target.x - x;
  const wayY = target.y - y;
  const isWide = Math.abs(wayX) >= Math.abs(wayY);
  const ahead = Math.sign(isWide ? wayX : wayY);
  const aside = chooseStepAside(Math.sign(isWide ? wayY : wayX));
  return {
    x: MathUtils.clamp(x + (isWide ? ahead : aside), 0, grid.width - 1),
    y: MathUtils.clamp(y + (isWide ? aside : ahead), 0, grid.height - 1),
  };
}

function chooseStepAside(wanted: number): number {
  const draw = Math.random();
  if (draw < WOBBLE_CHANCE) return MathUtils.clamp(wanted + MathUtils.randInt(-1, 1), -1, 1);
  if (draw < WOBBLE_CHANCE + STRAIGHT_CHANCE) return wanted === 0 ? MathUtils.randInt(-1, 1) : 0;
  return wanted;
}

/** The connected components between the cracks, as lists of cells. The cracks themselves are lost. */
export function collectMonsterBillboardSplitRegions(
  grid: SplitGrid,
  cracks: Uint8Array,
  occupancy: Uint8Array,
): number[][] {
  const isLeft = occupancy.map((isDrawn, cell) => (cracks[cell] ? 0 : isDrawn));
  const regions: number[][] = [];
  for (let first = 0; first < isLeft.length; first += 1) {
    if (!isLeft[first]) continue;
    isLeft[first] = 0;
    const region = [first];
    // It grows while it is read.
    for (const cell of region) {
      for (const { dx, dy } of findStepsInto(grid, isLeft, cell)) {
        const neighbor = cell + dy * grid.width + dx;
        isLeft[neighbor] = 0;
        region.push(neighbor);
      }
    }
    regions.push(region);
  }
  return regions;
}

/** The ways from a cell to those beside it that the mask has. */
export function findStepsInto(
  { width, height }: SplitGrid,
  mask: Uint8Array,
  cell: number,
): typeof NEIGHBOR_STEPS {
  const x = cell % width;
  const y = Math.floor(cell / width);
  return NEIGHBOR_STEPS.filter(({ dx, dy }) => {
    const isInside = x + dx >= 0 && x + dx < width && y + dy >= 0 && y + dy < height;
    return isInside && mask[cell + dy * width + dx];
  });
}
