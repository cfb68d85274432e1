import { DIRECTIONS } from '../../../config/directions';
import { isCorridorGlyph } from '../../../glyphs/glyph-registry';
import type {
  VultureTileLookup,
  VultureTilesetTranslator,
} from '../../../tilesets/vulture/vulture-translator';
import { getTileKey } from '../../map/tile-key';
import type { TileMeshRecord } from '../../map/tile-mesh-record';
import type { MapCells } from '../cell-art';
import { describeGround } from './cell-ground';

const SIDES = {
  north: { dx: 0, dy: -1, face: 'south' },
  east: { dx: 1, dy: 0, face: 'east' },
  south: { dx: 0, dy: 1, face: 'south' },
  west: { dx: -1, dy: 0, face: 'east' },
} as const;

export type WallSides = Record<keyof typeof SIDES, VultureTileLookup | null>;

/**
 * The art of a wall's sides. Each belongs to the floor that it looks upon; a side that looks upon none is built like the
 * rest of the wall. Null where no floor is beside the wall.
 */
export function resolveWallSides(
  translator: VultureTilesetTranslator,
  wall: TileMeshRecord,
  cells: MapCells,
): WallSides {
  // Inside a monster there is none.
  const ways = wall.effectKind === 'swallow' ? [] : DIRECTIONS;
  const floors = ways.flatMap(({ dx, dy }) => {
    const floor = cells.get(getTileKey(wall.tileX + dx, wall.tileY + dy));
    return floor && isPassable(floor) ? [{ dx, dy, floor }] : [];
  });
  const beyondDoors = floors.find(({ floor }) => floor.doorGlyph === null) ?? floors[0];
  const resolveSide = (side: keyof typeof SIDES) => {
    const { dx, dy, face } = SIDES[side];
    const faced = floors.find((beside) => beside.dx === dx && beside.dy === dy) ?? beyondDoors;
    return faced ? resolveVultureWallNeighborFaceLookup(translator, face, wall, faced.floor) : null;
  };
  return {
    north: resolveSide('north'),
    east: resolveSide('east'),
    south: resolveSide('south'),
    west: resolveSide('west'),
  };
}

/** Iron bars stand in line with the walls beside them: from west to east, or else from north to south. */
export function doBarsRunAcross({ tileX, tileY }: TileMeshRecord, cells: MapCells): boolean {
  return [tileX - 1, tileX + 1].some((x) => cells.get(getTileKey(x, tileY))?.isWall);
}

function resolveVultureWallNeighborFaceLookup(
  translator: VultureTilesetTranslator,
  face: 'east' | 'south',
  wall: TileMeshRecord,
  floor: TileMeshRecord,
): VultureTileLookup | null {
  const ground = describeGround(floor);
  return translator.resolveWallFaceLookup({
    // The art faces the eye, whichever way the side looks.
    face,
    wallX: wall.tileX,
    wallY: wall.tileY,
    floorRoom: floor.room,
    floorTileIndex: ground.tileIndex,
    floorGlyph: ground.glyph,
    floorMaterialKind: ground.materialKind,
    wallMaterialKind: wall.materialKind,
    halfHeight: false,
  });
}

function isPassable({ isWall, doorGlyph }: TileMeshRecord): boolean {
  return !isWall || doorGlyph !== null;
}

/** On the map, the ways to the cells that a high wall would hide, and to those from which one looks at it. */
const BEHIND = [
  [0, -1],
  [-1, 0],
  [-1, -1],
] as const;
const BEFORE = [
  [0, 1],
  [1, 0],
  [1, 1],
] as const;

/**
 * Seen from the south-east, some walls are in the way of a floor. Rooms keep their high walls, though, where only a
 * corridor runs behind.
 */
export function hidesFloor({ tileX, tileY }: TileMeshRecord, cells: MapCells): boolean {
  const listGrounds = (ways: typeof BEHIND | typeof BEFORE) =>
    ways.flatMap(([dx, dy]) => {
      const cell = cells.get(getTileKey(tileX + dx, tileY + dy));
      return cell && !cell.isWall && cell.doorGlyph === null ? [cell.tileTextureSourceGlyph] : [];
    });
  const behind = listGrounds(BEHIND);
  if (behind.length === 0) return false;
  return !behind.every(isCorridorGlyph) || listGrounds(BEFORE).every(isCorridorGlyph);
}
