import type { VultureTileLookup } from '../../../tilesets/vulture/vulture-translator';

// The art was drawn for an eye in the south-east: a floor is a diamond, and a wall leans to one side. Each picture has
// to be stretched to a square before a face of the map can show it.

/** As shares of the picture's width and height; y goes down. */
interface QuadCorner {
  x: number;
  y: number;
}

/** The part of a picture that becomes the square. */
export interface ProjectionQuad {
  topLeft: QuadCorner;
  topRight: QuadCorner;
  bottomRight: QuadCorner;
  bottomLeft: QuadCorner;
}

/** "ew" looks east or west, "sn" south or north. */
type WallFamily = 'ew' | 'sn';
type WallFace = 'north' | 'east' | 'south' | 'west';
export type DoorState = 'open' | 'closed';
/** The front of a door looks east or north. */
export type DoorSide = 'front' | 'back';

/** How a piece of art is shown on a square. */
export type SquareProjection =
  | { family: 'floor' }
  | { family: WallFamily; face: WallFace }
  | { family: `door_${DoorState}_${WallFamily}`; side: DoorSide };

type Corner = readonly [x: number, y: number];

function quad(topLeft: Corner, topRight: Corner, bottomRight: Corner, bottomLeft: Corner): ProjectionQuad {
  const [first, second, third, fourth] = [topLeft, topRight, bottomRight, bottomLeft].map(([x, y]) => ({
    x,
    y,
  }));
  return { topLeft: first, topRight: second, bottomRight: third, bottomLeft: fourth };
}

/** Prebaked pictures are good only for the very profile that they were made with. The order of the fields counts. */
export const VULTURE_PROJECTION_PROFILE = {
  ew: quad([0.2165, 0.2268], [0.7835, 0], [0.7835, 0.7474], [0.2165, 1]),
  sn: quad([0.2165, 0], [0.7732, 0.2216], [0.7835, 0.9897], [0.2268, 0.7732]),
  floor: quad([0, 0.4948], [0.5, 0.3093], [1, 0.4897], [0.5, 0.6856]),
  door_open_ew: quad([0.2938, 0.2371], [0.8866, 0], [0.8814, 0.7629], [0.299, 1]),
  door_open_sn: quad([0.1082, 0.0515], [0.7062, 0.2629], [0.7062, 1], [0.1031, 0.7526]),
  door_closed_ew: quad([0.2526, 0.1598], [0.8763, 0], [0.866, 0.7216], [0.2474, 0.9897]),
  door_closed_sn: quad([0.1186, 0], [0.7526, 0.1804], [0.7474, 0.9639], [0.1134, 0.732]),
  /** In degrees, in quarter turns. */
  rotation: { north: 0, east: 0, south: 0, west: 0, floor: 270 },
  doorRotation: { open: { front: 180, back: 0 }, closed: { front: 180, back: 0 } },
};

export function buildVultureProjectionProfileSignature(): string {
  return JSON.stringify(VULTURE_PROJECTION_PROFILE);
}

export function getVultureWallProjectionQuad({ family }: SquareProjection): ProjectionQuad {
  return VULTURE_PROJECTION_PROFILE[family];
}

/** In degrees. */
export function getProjectionRotation(projection: SquareProjection): number {
  const { rotation, doorRotation } = VULTURE_PROJECTION_PROFILE;
  if ('face' in projection) return rotation[projection.face];
  if (!('side' in projection)) return rotation.floor;
  const { family, side } = projection;
  const degrees = doorRotation[family.startsWith('door_open') ? 'open' : 'closed'][side];
  return family.endsWith('ew') && side === 'front' ? (degrees + 180) % 360 : degrees;
}

/** Names the prebaked picture. */
export function resolveVulturePrebakedProjectionLookupKey(
  { category, name }: VultureTileLookup,
  projection: SquareProjection,
): string {
  const face = 'face' in projection ? projection.face : 'none';
  const view = 'side' in projection ? `doorSide:${projection.side}` : `face:${face}`;
  return `${category}.${name}|family:${projection.family}|${view}`;
}
