import {
  getClosedDoorGlyph,
  getGlyphCatalogEntry,
  getRoomFloorGlyph,
  isDoorGlyph,
  isTreeGlyph,
  isVerticalDoorGlyph,
} from '../../glyphs/glyph-registry';
import { createReadableSquare, readPixels } from '../../tilesets/drawing-context';
import type { LoadedTileset } from '../../tilesets/loaded-tileset';
import { type BackgroundRemovalOptions, cutOutTile } from '../../tilesets/tile-cutting';
import { drawTileOfGrid } from '../../tilesets/tile-grid';
import type { BillboardLook } from '../map/billboard-look';
import type { TileMeshRecord } from '../map/tile-mesh-record';
import { OPEN_LEAF_FACES } from '../scene/cell-faces';
import type {
  BlockPictures,
  CellArt,
  MapCells,
  PaintedPicture,
  Picture,
  SpritePicture,
  UprightPicture,
} from './cell-art';
import { CHARACTER_ART } from './character-art';
import { getDeadCreatureTileIndex, layDown } from './corpse-picture';
import { describeDoorTop, drawDoorEdge } from './door-top';
import { tintInside } from './engulfer-picture';
import { markSprite, measurePictureContent } from './sprite-picture';
import { resolveWallSideTileIndex } from './wall-pieces';

/** A tile of the tileset; the captured background tile goes before the number. */
export interface TileArt {
  tileIndex: number;
  useBackgroundReferenceTile?: boolean;
}

export interface TilePicture extends TileArt {
  /** Painted beneath a tile with see-through parts. */
  floorUnderlay?: (TileArt & { isOnFloor?: boolean }) | null;
  /** From 0, black, to 1, as it is. */
  darkenFactor?: number;
  /** Leave out the background that the tile was drawn on, as far as the player's settings want that. */
  isCutOut?: boolean;
  /** It was drawn on the floor of a room, which is background as well. */
  isOnRoomFloor?: boolean;
  /** Inside of a monster there are pictures only for what is around: the lower edge of the upper one tells the middle. */
  isLowerEdge?: boolean;
  /** The upper edge of a closed door, seen from above in the wall. */
  doorEdge?: { tileIndex: number; isVertical: boolean } | null;
}

/** The tops of walls are darker than their sides, so that the eye goes past them to the floor. */
const TOP_BRIGHTNESS = 0.6;

/** A tree is taller than those who stand under it. */
const TREE_SIZE = 1.3;

/** The tiles of an atlas. What has none is drawn as a character. */
export class TileAtlasArt implements CellArt {
  constructor(
    private readonly tileset: LoadedTileset,
    private readonly options: BackgroundRemovalOptions,
    private readonly isFirstPerson = false,
  ) {}

  pictureFloor(cell: TileMeshRecord): Picture {
    if (!hasTileArt(cell)) return CHARACTER_ART.pictureFloor(cell);
    const isBeneathDoor = this.findOpenDoorLeaf(cell) !== null;
    const picture = this.pictureTile(
      isBeneathDoor ? { ...getRoomFloor(), darkenFactor: cell.drawnDarkenFactor } : describeTile(cell),
    );
    return tintInside(picture, cell);
  }

  /** From above an open door is part of its floor; whoever walks through sees its leaf beside him. */
  pictureDoor(cell: TileMeshRecord): UprightPicture[] | null {
    const leaf = this.findOpenDoorLeaf(cell);
    if (leaf === null || cell.doorGlyph === null) return null;
    const shape = OPEN_LEAF_FACES[isVerticalDoorGlyph(cell.doorGlyph) ? 'ew' : 'sn'];
    return [{ shape, picture: this.pictureTile({ tileIndex: leaf, darkenFactor: cell.drawnDarkenFactor }) }];
  }

  /** The tile of the same door when it is closed; null where none stands open, and from above. */
  private findOpenDoorLeaf({ doorGlyph, isWall }: TileMeshRecord): number | null {
    if (!this.isFirstPerson || doorGlyph === null || isWall) return null;
    const closedDoor = getClosedDoorGlyph(doorGlyph);
    return closedDoor === null ? null : (getGlyphCatalogEntry(closedDoor)?.tileIndex ?? null);
  }

  followsSurroundings({ tileTextureSourceGlyph }: TileMeshRecord): boolean {
    return isDoorGlyph(tileTextureSourceGlyph);
  }

  pictureBlock(cell: TileMeshRecord, cells: MapCells = new Map()): BlockPictures {
    if (!hasTileArt(cell)) return CHARACTER_ART.pictureBlock(cell);
    // The floor isn't painted on a block, but seen through it.
    const tile = { ...describeTile(cell), floorUnderlay: null };
    const hasHoles = tile.isCutOut;
    const tileIndex = resolveWallSideTileIndex(cell.tileTextureSourceGlyph, tile.tileIndex);
    const side = { ...tintInside(this.pictureTile({ ...tile, tileIndex }), cell), hasHoles };
    const topTile = isDoorGlyph(cell.tileTextureSourceGlyph) ? describeDoorTop(cell, cells) : tile;
    return {
      north: side,
      east: side,
      south: side,
      west: side,
      top: { ...tintInside(this.pictureTile(topTile), cell), hasHoles },
      topBrightness: TOP_BRIGHTNESS,
    };
  }

  pictureSprite(look: BillboardLook): SpritePicture {
    if (look.tileIndex < 0) return CHARACTER_ART.pictureSprite(look);
    const deadCreature = getDeadCreatureTileIndex(look.sourceGlyph);
    const tileIndex = deadCreature ?? look.tileIndex;
    const picture = this.pictureTile({ tileIndex, isCutOut: true });
    const sprite: SpritePicture = {
      ...picture,
      enlargement: isTreeGlyph(look.sourceGlyph) ? TREE_SIZE : 1,
      key: deadCreature === null ? picture.key : `${picture.key}|dead`,
      paint: () => {
        const tile = cutOutTile(this.tileset, tileIndex, this.options).canvas;
        return deadCreature === null
          ? { canvas: tile, content: measurePictureContent(readPixels(tile)) }
          : layDown(tile);
      },
    };
    return markSprite(sprite, look);
  }

  pictureTile(picture: TilePicture): Picture {
    const size = this.tileset.atlas.tileSize;
    return {
      key: this.getTilePictureKey(picture),
      width: size,
      height: size,
      isPixelArt: true,
      paint: () => this.paintTile(picture),
    };
  }

  private getTilePictureKey(picture: TilePicture): string {
    const { floorUnderlay, darkenFactor = 1, isCutOut = false, doorEdge } = picture;
    const background = `${this.getBackgroundRemovalKey()}${picture.isOnRoomFloor ? ' floor' : ''}`;
    return [
      `tile:${this.getTileArtKey(picture)}`,
      `under:${floorUnderlay ? this.getTileArtKey(floorUnderlay) : 'none'}${floorUnderlay?.isOnFloor ? ' on floor' : ''}`,
      `bg:${isCutOut ? background : 'kept'}`,
      darkenFactor.toFixed(3),
      picture.isLowerEdge ? 'lower edge' : 'whole',
      doorEdge ? `door:${doorEdge.tileIndex}` : 'no door',
      this.tileset.assetUrl,
    ].join('|');
  }

  private getTileArtKey({ tileIndex, useBackgroundReferenceTile }: TileArt): string {
    const { backgroundTile } = this.tileset;
    const isBackground = useBackgroundReferenceTile && backgroundTile;
    return isBackground ? `background ${backgroundTile.tileIndex}` : String(tileIndex);
  }

  private getBackgroundRemovalKey(): string {
    const { tilesetBackgroundRemovalMode, tilesetSolidChromaKeyColorHex } = this.options;
    const backgroundTileIndex = this.tileset.backgroundTile?.tileIndex;
    return `${tilesetBackgroundRemovalMode} ${backgroundTileIndex} ${tilesetSolidChromaKeyColorHex}`;
  }

  private paintTile(picture: TilePicture): PaintedPicture {
    const { tileset, options } = this;
    const { floorUnderlay, darkenFactor = 1, isCutOut = false, doorEdge } = picture;
    const { tileSize } = tileset.atlas;
    const roomFloor = picture.isOnRoomFloor ? getRoomFloor().tileIndex : null;
    const context = isCutOut
      ? cutOutTile(tileset, picture.tileIndex, options, roomFloor)
      : this.drawWholeTile(picture);
    if (doorEdge) drawDoorEdge(context, this.drawWholeTile(doorEdge).canvas, doorEdge.isVertical);
    if (floorUnderlay) {
      context.globalCompositeOperation = 'destination-over';
      if (floorUnderlay.isOnFloor) {
        context.drawImage(cutOutTile(tileset, floorUnderlay.tileIndex, options).canvas, 0, 0);
        this.drawTileArt(context, getRoomFloor());
      } else this.drawTileArt(context, floorUnderlay);
    }
    if (darkenFactor < 1) {
      // What was cut out must stay see-through.
      const hasHoles = isCutOut && options.tilesetBackgroundRemovalMode !== 'none';
      context.globalCompositeOperation = hasHoles ? 'source-atop' : 'source-over';
      context.fillStyle = `rgba(0, 0, 0, ${1 - darkenFactor})`;
      context.fillRect(0, 0, tileSize, tileSize);
    }
    return { canvas: context.canvas };
  }

  private drawWholeTile(art: TileArt & Pick<TilePicture, 'isLowerEdge'>): CanvasRenderingContext2D {
    const { tileSize } = this.tileset.atlas;
    const context = createReadableSquare('tile picture', tileSize);
    this.drawTileArt(context, art);
    if (art.isLowerEdge) {
      context.imageSmoothingEnabled = false;
      context.drawImage(context.canvas, tileSize / 2, tileSize - 1, 1, 1, 0, 0, tileSize, tileSize);
    }
    return context;
  }

  private drawTileArt(context: CanvasRenderingContext2D, art: TileArt): void {
    const { atlas, backgroundTile } = this.tileset;
    if (art.useBackgroundReferenceTile && backgroundTile) context.drawImage(backgroundTile.canvas, 0, 0);
    else drawTileOfGrid(context, atlas, art.tileIndex);
  }
}

function hasTileArt({ tileIndex, tileUseBackgroundReferenceTile }: TileMeshRecord): boolean {
  return tileIndex >= 0 || tileUseBackgroundReferenceTile;
}

function describeTile(cell: TileMeshRecord): TilePicture {
  return {
    tileIndex: cell.tileIndex,
    useBackgroundReferenceTile: cell.tileUseBackgroundReferenceTile,
    floorUnderlay: cell.floorUnderlay,
    darkenFactor: cell.drawnDarkenFactor,
    isCutOut: cell.floorUnderlay !== null,
    isOnRoomFloor: cell.materialKind === 'trap' || cell.effectKind !== null,
    isLowerEdge: cell.materialKind === 'effect_swallow' && cell.effectKind === null,
  };
}

function getRoomFloor(): TileArt {
  return { tileIndex: getGlyphCatalogEntry(getRoomFloorGlyph())?.tileIndex ?? -1 };
}
