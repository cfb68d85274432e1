/*
 * Checks `hideBehindBlocks` from two sides. Random maps are crossed by rays that stop at the first
 * block, and no cell on a ray's way may be marked as hidden. As hiding nothing would pass that,
 * the hidden cells of one row are counted as well. A closed room then gives fixed cells whose
 * answer is known.
 */
import { expect, test } from 'vitest';
import { getBevelledBlock } from '../scene/block-shapes';
import { BLOCK_TOP_FACE } from '../scene/cell-faces';
import type { MapCell } from '../view-core';
import { type BlockShape, hideBehindBlocks } from './line-of-sight';
import { MAP_HEIGHT, MAP_WIDTH } from './map-size';

const RAYS = 120;

/** The same numbers each time. */
function createChance(seed: number): () => number {
  // `Math.imul` keeps the low 32 bits of the product and `>>> 0` makes the sum unsigned, so the
  // result lies from 0 up to, but not including, 1. A failing round can be repeated with the same
  // seed.
  let state = seed;
  return () => {
    state = (Math.imul(state, 1103515245) + 12345) >>> 0;
    return state / 2 ** 32;
  };
}

function look(eye: MapCell, blocks: (BlockShape | null)[]) {
  const hiddenCells = new Uint8Array(MAP_WIDTH * MAP_HEIGHT);
  hideBehindBlocks(hiddenCells, blocks, eye);
  return (x: number, y: number) => hiddenCells[y * MAP_WIDTH + x] === 1;
}

/** The cells that a ray crosses, up to the first block. Those that it only grazes at a corner are left out. */
function followRay(eye: MapCell, angle: number, isBlock: (x: number, y: number) => boolean): MapCell[] {
  const [dx, dy] = [Math.cos(angle), Math.sin(angle)];
  // How far along the ray the next cell border lies on one axis. Cells are centred on whole
  // numbers, so borders lie at halves: from 12 with a way of 1 the border is at 12.5, a distance
  // of 0.5.
  const findBorder = (start: number, way: number, distance: number) =>
    (Math.round(start + way * distance) + Math.sign(way) / 2 - start) / way;
  const crossed: MapCell[] = [];
  let distance = 1e-6;
  while (true) {
    const end = Math.min(findBorder(eye.x, dx, distance), findBorder(eye.y, dy, distance));
    // The middle of the stretch between two borders lies well inside one cell, so rounding it
    // can't pick a neighbour.
    const middle = (distance + end) / 2;
    const [x, y] = [Math.round(eye.x + dx * middle), Math.round(eye.y + dy * middle)];
    if (x < 0 || y < 0 || x >= MAP_WIDTH || y >= MAP_HEIGHT) return crossed;
    // Added before the test for a block, as the block that ends the ray is itself in sight.
    if (end - distance > 1e-4) crossed.push({ x, y });
    if (isBlock(x, y)) return crossed;
    // A little past the border, or rounding could find the same border again and the loop would
    // not advance.
    distance = end + 1e-6;
  }
}

test('no cell is hidden that the eye can see, wherever it is between blocks', () => {
  const chance = createChance(7);
  let hiddenCount = 0;
  for (let round = 0; round < 150; round += 1) {
    const blocks = Array.from({ length: MAP_WIDTH * MAP_HEIGHT }, () =>
      chance() < 0.25 ? [BLOCK_TOP_FACE] : null,
    );
    const isBlock = (x: number, y: number) => blocks[y * MAP_WIDTH + x] !== null;
    const cell = { x: Math.floor(chance() * MAP_WIDTH), y: Math.floor(chance() * MAP_HEIGHT) };
    // In odd rounds the eye stands up to half a cell off the middle, as while the hero moves
    // between cells.
    const isGliding = round % 2 === 1;
    const eye = {
      x: cell.x + (isGliding ? chance() - 0.5 : 0),
      y: cell.y + (isGliding ? chance() - 0.5 : 0),
    };
    // An eye inside a block sees everything, which would leave the round without hidden cells to
    // check. `isBlock` reads the same array, so the rays find the cell free too.
    blocks[cell.y * MAP_WIDTH + cell.x] = null;
    const isHidden = look(eye, blocks);
    for (let ray = 0; ray < RAYS; ray += 1) {
      const wronglyHidden = followRay(eye, 2 * Math.PI * chance(), isBlock).filter(({ x, y }) =>
        isHidden(x, y),
      );
      expect(wronglyHidden, `from ${eye.x}, ${eye.y}`).toEqual([]);
    }
    for (let x = 0; x < MAP_WIDTH; x += 1) if (isHidden(x, 10)) hiddenCount += 1;
  }
  // On average over the 150 rounds, more than 39.5 of the 79 cells in row 10 must be hidden.
  expect(hiddenCount / 150, 'most of a row is hidden').toBeGreaterThan(MAP_WIDTH / 2);
});

test('a closed room hides all the rest, also where its corners are cut, and an eye inside a wall sees everything', () => {
  const blocks: (BlockShape | null)[] = new Array(MAP_WIDTH * MAP_HEIGHT).fill(null);
  // Keeps just the top faces, since a `BlockShape` consists of the upper faces of a block.
  const cutBlock = getBevelledBlock(15).flatMap(({ surface, shape }) => (surface === 'top' ? [shape] : []));
  for (let x = 10; x <= 16; x += 1) {
    for (let y = 5; y <= 9; y += 1) {
      const isCorner = (x === 10 || x === 16) && (y === 5 || y === 9);
      const isWall = x === 10 || x === 16 || y === 5 || y === 9;
      if (isWall) blocks[y * MAP_WIDTH + x] = isCorner ? cutBlock : [BLOCK_TOP_FACE];
    }
  }
  const isHidden = look({ x: 12, y: 7 }, blocks);
  // A wall of the room and a floor cell in it stay visible. The cells expected to be hidden below
  // include two just beyond the cut corners, where a gap between neighbouring blocks would show.
  expect([isHidden(16, 6), isHidden(11, 8)]).toEqual([false, false]);
  expect([isHidden(17, 7), isHidden(9, 4), isHidden(17, 10), isHidden(70, 7)]).toEqual([
    true,
    true,
    true,
    true,
  ]);
  // The eye is now in the right wall itself, so even a far cell behind it counts as seen.
  expect(look({ x: 16, y: 7 }, blocks)(70, 7)).toBe(false);
});
