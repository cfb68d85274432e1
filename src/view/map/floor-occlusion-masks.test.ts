/*
 * Checks floor shadows in two stages: which mask bits the cells around a floor set, and how dark
 * given masks or door insets make a place on it. The first stage writes the neighbourhood as a
 * small text map; the second feeds hand-written values straight to the formulas, so neither needs
 * a canvas or a running game.
 */
import { expect, test } from 'vitest';
import { computeFloorBlockAmbientOcclusionMasks, type OccludingWall } from './floor-occlusion-masks';
import { computeDoorOcclusion, computeFloorOcclusion } from './floor-occlusion-picture';

const WALL: OccludingWall = { cutCorners: 0, insets: null };
/** Half as wide as its cell. */
const DOOR: OccludingWall = { cutCorners: 0, insets: { north: 0, east: 0.25, south: 0, west: 0.25 } };

/** Three rows of three cells: "#" is a wall, another letter one of `others`. */
function computeMasks(map: string, others: Record<string, OccludingWall> = {}) {
  const rows = map.split(' ');
  // Offsets run from -1 to 1, so adding 1 puts the floor itself in the middle of the map. A dot
  // has no entry in `others` and becomes null, a cell without a block.
  return computeFloorBlockAmbientOcclusionMasks((x, y) => {
    const cell = rows[1 + y][1 + x];
    return cell === '#' ? WALL : (others[cell] ?? null);
  });
}

const CUT_EVERYWHERE = { o: { cutCorners: 15, insets: null } };
/** Its lower right corner is. */
const CUT_SOUTH_EAST = { o: { cutCorners: 4, insets: null } };

// In the row with CUT_SOUTH_EAST, the north and east walls give edges 1 + 2. The cut marks the
// north edge's last end, 2, which also keeps the corner between the two walls out of the corner
// mask; their far ends, 1 and 8, are terminal.
test.each<[map: string, others: Record<string, OccludingWall>, masks: number[]]>([
  ['... ... ...', {}, [0, 0, 0, 0]],
  ['#.# ... #.#', {}, [0, 0, 0, 0]],
  ['### #.. #..', {}, [9, 1, 0, 0]],
  ['.#. ... ...', {}, [1, 0, 0, 1 + 2]],
  ['.## ... ...', {}, [1, 0, 0, 1]],
  ['... ..# ..#', {}, [2, 0, 0, 4]],
  ['... ... ##.', {}, [4, 0, 0, 16]],
  ['#.. #.. ...', {}, [8, 0, 0, 64]],
  ['### #.# ###', {}, [15, 15, 0, 0]],
  ['.o. o.o .o.', CUT_EVERYWHERE, [15, 0, 255, 0]],
  ['.o# ..# ...', CUT_SOUTH_EAST, [3, 0, 2, 8 + 1]],
  ['.D. ..D .D.', { D: DOOR }, [5, 0, 0, 1 + 2 + 16 + 32]],
])('walls %s around a floor darken it where they meet it', (map, others, masks) => {
  const { edgeMask, cornerMask, edgeCutMask, edgeTerminalMask } = computeMasks(map, others);
  expect([edgeMask, cornerMask, edgeCutMask, edgeTerminalMask]).toEqual(masks);
});

const NORTH_WEST_CORNER = { edgeMask: 9, cornerMask: 1, edgeCutMask: 0, edgeTerminalMask: 2 };
const BESIDE_CUT_WALL = { edgeMask: 1, cornerMask: 0, edgeCutMask: 1, edgeTerminalMask: 0 };
// The band is 0.4 deep, so depth 0.2 halves the opacity of 0.5. A wall's end fades over 0.2, so
// 0.9 along halves it too. Beside a cut the band starts at 0.375, which leaves 0.3 light.
test.each([
  ['dark at the wall', NORTH_WEST_CORNER, 0.6, 0, 0.5],
  ['lighter away from it', NORTH_WEST_CORNER, 0.6, 0.2, 0.25],
  ['light in the middle', NORTH_WEST_CORNER, 0.6, 0.5, 0],
  ['light where the wall ends', NORTH_WEST_CORNER, 1, 0, 0],
  ['half dark just before', NORTH_WEST_CORNER, 0.9, 0, 0.25],
  ['darkest in the corner', NORTH_WEST_CORNER, 0, 0, 1 - 0.5 * 0.5 * 0.8],
  ['dark at the other wall', NORTH_WEST_CORNER, 0, 0.6, 0.5],
  ['light beside a cut corner', BESIDE_CUT_WALL, 0.3, 0, 0],
  ['dark far from it', BESIDE_CUT_WALL, 0.95, 0, 0.5],
])('a floor is %s', (_name, masks, x, y, occlusion) => {
  expect(computeFloorOcclusion(masks, 0.5, x, y)).toBeCloseTo(occlusion, 2);
});

test('the ground beside a narrowed door is dark at the door and light at the edges of the cell', () => {
  const insets = { north: 0, east: 0.25, south: 0, west: 0.25 };
  const darkness = [0, 0.125, 0.2499, 0.3, 0.7501, 1].map((x) => computeDoorOcclusion(insets, x, 0.5));
  expect(darkness.map((value) => Number(value.toFixed(2)))).toEqual([0, 0.5, 1, 0, 1, 0]);
});
