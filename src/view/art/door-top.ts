import { getGlyphCatalogEntry, getGlyphForCmapIndex, isVerticalDoorGlyph } from '../../glyphs/glyph-registry';
import { getTileKey } from '../map/tile-key';
import type { TileMeshRecord } from '../map/tile-mesh-record';
import type { MapCells } from './cell-art';
import { resolveWallPieceTileIndex } from './wall-pieces';

// A closed door from above: the wall goes on over it, and the edge of the door shows in the stone.

const PLAIN_WALL = { vertical: 1, horizontal: 2 };
/** Of the cell's edge. */
const DOOR_THICKNESS = 0.3;
/** Where the picture of a door shows neither its frame nor its handle; in edges of the picture. */
const PLAIN_WOOD = { x: 0.53125, y: 0.59375, width: 0.125, height: 0.125 };
const OUTLINE = 'rgba(10, 6, 4, 0.85)';
/** It catches more light than the stone around it, or one would overlook it. */
const LIGHT = 'rgba(255, 190, 120, 0.22)';

export interface DoorTop {
  /** Of the wall. */
  tileIndex: number;
  doorEdge: { tileIndex: number; isVertical: boolean };
  darkenFactor: number;
}

export function describeDoorTop(door: TileMeshRecord, cells: MapCells): DoorTop {
  const { tileX, tileY, tileTextureSourceGlyph, tileIndex, drawnDarkenFactor } = door;
  const isVertical = isVerticalDoorGlyph(tileTextureSourceGlyph);
  const piece = isVertical ? 'vertical' : 'horizontal';
  const [dx, dy] = isVertical ? [0, 1] : [1, 0];
  const walls = [-1, 1].flatMap((side) => {
    const wall = cells.get(getTileKey(tileX + side * dx, tileY + side * dy));
    if (!wall?.isWall || wall.tileIndex < 0) return [];
    return resolveWallPieceTileIndex(wall.tileTextureSourceGlyph, wall.tileIndex, piece) ?? [];
  });
  const plainWall = getGlyphCatalogEntry(getGlyphForCmapIndex(PLAIN_WALL[piece]) ?? -1);
  return {
    tileIndex: walls[0] ?? plainWall?.tileIndex ?? -1,
    doorEdge: { tileIndex, isVertical },
    darkenFactor: drawnDarkenFactor,
  };
}

/** `door` is the picture of its side. */
export function drawDoorEdge(
  context: CanvasRenderingContext2D,
  door: HTMLCanvasElement,
  isVertical: boolean,
): void {
  const size = door.width;
  const thickness = Math.max(3, Math.round(DOOR_THICKNESS * size));
  const start = Math.round((size - thickness) / 2);
  context.save();
  context.imageSmoothingEnabled = false;
  if (isVertical) {
    context.translate(size, 0);
    context.rotate(Math.PI / 2);
  }
  context.fillStyle = OUTLINE;
  context.fillRect(0, start - 1, size, thickness + 2);
  const { x, y, width, height } = PLAIN_WOOD;
  context.drawImage(door, x * size, y * size, width * size, height * size, 0, start, size, thickness);
  context.fillStyle = LIGHT;
  context.fillRect(0, start, size, thickness);
  context.restore();
}
