import { getGlyphCatalogEntry, getGlyphForCmapIndex, isVerticalDoorGlyph } from '../../glyphs/glyph-registry';
import { getTileKey } from '../map/tile-key';
import type { TileMeshRecord } from '../map/tile-mesh-record';
import type { MapCells } from './cell-art';
import { resolveWallPieceTileIndex } from './wall-pieces';

// A closed door from above: the wall goes on over it, and the edge of the door shows in the stone.

const PLAIN_WALL = { vertical: 1, horizontal: 2 };
/** Where the picture of a door shows neither its frame nor its handle; in edges of the picture. */
const PLAIN_WOOD = { x: 0.53125, y: 0.59375, width: 0.125, height: 0.125 };

type Bar = readonly [x: number, y: number, width: number, height: number, color: string];
const OUTLINE = 'rgba(10, 6, 4, 0.85)';
const JOINT = 'rgba(10, 6, 4, 0.6)';
/** The leaf of the door, in 32nds of the cell's edge; light falls from the upper left. */
const LEAF = { y: 8, height: 16 };
const BOARDS: readonly Bar[] = [
  // Wood catches more light than the stone around it, or one would overlook it.
  [0, 8, 32, 16, 'rgba(255, 190, 120, 0.24)'],
  ...[0, 14, 28].map((x): Bar => [x, 8, 4, 16, 'rgba(255, 214, 160, 0.12)']),
  ...[13, 18].map((x): Bar => [x, 8, 1, 16, JOINT]),
  [0, 8, 32, 1, 'rgba(255, 224, 176, 0.4)'],
  [0, 22, 32, 2, 'rgba(10, 6, 4, 0.35)'],
];
const IRON: readonly Bar[] = [4, 24].flatMap((x): Bar[] => [
  [x - 1, 7, 6, 18, OUTLINE],
  [x, 7, 4, 18, '#6c7080'],
  [x, 7, 1, 18, '#a4a8b8'],
  [x, 7, 4, 1, '#a4a8b8'],
  [x + 1, 11, 2, 2, '#d4d8e4'],
  [x + 1, 19, 2, 2, '#d4d8e4'],
]);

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
  const toPixels = (length: number) => Math.round((length * size) / 32);
  const draw = ([x, y, width, height, color]: Bar) => {
    context.fillStyle = color;
    const [left, top] = [toPixels(x), toPixels(y)];
    context.fillRect(
      left,
      top,
      Math.max(toPixels(x + width) - left, 1),
      Math.max(toPixels(y + height) - top, 1),
    );
  };
  context.save();
  context.imageSmoothingEnabled = false;
  // Mirrored and not turned: the light stays where it is.
  if (isVertical) context.transform(0, 1, 1, 0, 0, 0);
  draw([0, LEAF.y - 1, 32, LEAF.height + 2, OUTLINE]);
  const { x, y, width, height } = PLAIN_WOOD;
  const top = toPixels(LEAF.y);
  const thickness = toPixels(LEAF.height);
  context.drawImage(door, x * size, y * size, width * size, height * size, 0, top, size, thickness);
  for (const bar of [...BOARDS, ...IRON]) draw(bar);
  context.restore();
}
