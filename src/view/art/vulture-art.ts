import { VULTURE_TILE_SIZE } from '../../config/tilesets';
import {
  getOpenDoorGlyph,
  getRoomFloorGlyph,
  isDarkRoomFloorGlyph,
  isIronBarsGlyph,
  isVerticalDoorGlyph,
  toTableIndex,
} from '../../glyphs/glyph-registry';
import { createDrawingContext } from '../../tilesets/drawing-context';
import type { VultureTileLookup } from '../../tilesets/vulture/vulture-translator';
import type { BillboardLook } from '../map/billboard-look';
import type { TileMeshRecord } from '../map/tile-mesh-record';
import { DOOR_FACES } from '../scene/cell-faces';
import type { BlockPictures, CellArt, MapCells, Picture, SpritePicture, UprightPicture } from './cell-art';
import { CHARACTER_ART } from './character-art';
import { tintInside } from './engulfer-picture';
import { markSprite } from './sprite-picture';
import { describeFloor, describeGround } from './vulture/cell-ground';
import type { DoorSide, DoorState, SquareProjection } from './vulture/projection-profile';
import type { VultureTileset } from './vulture/vulture-tileset';
import { doBarsRunAcross, hidesFloor, resolveWallSides, type WallSides } from './vulture/wall-surroundings';

const GAS = 'POISON_GAS';
const DARK_FLOOR = 'FLOOR_DARK_0_0';
const WALL_TOP: VultureTileLookup = { category: 'floor', name: DARK_FLOOR, projection: 'iso_floor' };
/** Darker than a floor of the same stone. */
const WALL_TOP_BRIGHTNESS = 0.45;
/** Of the floor of a room that the hero has left. */
const DIM_BRIGHTNESS = 0.65;
const DOORWAY_WALL = 'WALL_LIGHT';
const FLOOR: SquareProjection = { family: 'floor' };
const EAST_WALL: SquareProjection = { family: 'ew', face: 'east' };
const SOUTH_WALL: SquareProjection = { family: 'sn', face: 'south' };

/** Drawbridges that stand in their gates, by where one would pass through. */
const RAISED_BRIDGES: Readonly<Record<string, keyof typeof DOOR_FACES>> = {
  VCDBRIDGE: 'ew',
  HCDBRIDGE: 'sn',
};
/** Its chains hang down. */
const UPRIGHT_BRIDGE: VultureTileLookup = { category: 'misc', name: 'VCDBRIDGE', projection: 'sprite' };

/** As large as the others, with which it is drawn. */
const SPRITE_SIZE = { width: VULTURE_TILE_SIZE, height: VULTURE_TILE_SIZE };
const NOTHING_YET: SpritePicture = {
  ...SPRITE_SIZE,
  key: 'nothing yet',
  isPixelArt: false,
  isPlaceholder: true,
  paint: () => ({
    canvas: createDrawingContext('empty picture', SPRITE_SIZE).canvas,
    content: { lowest: 1, width: 0 },
  }),
};

/**
 * Painted rooms for an eye in the south-east. What has no picture, or whose picture is long in coming, is drawn as a
 * character.
 */
export class VultureArt implements CellArt {
  constructor(
    private readonly tileset: VultureTileset,
    private readonly isFirstPerson: boolean,
  ) {}

  followsSurroundings(): boolean {
    return true;
  }

  pictureFloor(cell: TileMeshRecord): Picture {
    const picture = this.findFloorPicture(cell);
    return picture ? tintInside(picture, cell) : CHARACTER_ART.pictureFloor(cell);
  }

  private findFloorPicture(cell: TileMeshRecord): Picture | null {
    const { tileX, tileY, doorGlyph, drawnDarkenFactor } = cell;
    const { translator } = this.tileset;
    const doorway = translator.resolveDoorwayFloorLookup(tileX, tileY);
    const lookup = this.findCellArt(cell);
    if (doorGlyph !== null || (lookup && lookup.name in RAISED_BRIDGES)) {
      return this.tileset.pictureFace(doorway, FLOOR, drawnDarkenFactor);
    }
    if (lookup?.projection === 'iso_floor') {
      return this.tileset.pictureFace(
        lookup,
        FLOOR,
        drawnDarkenFactor * getFloorBrightness(lookup, cell.tileTextureSourceGlyph),
      );
    }
    const { floorUnderlay } = cell;
    const told = floorUnderlay && this.findCellArt(cell, describeFloor(floorUnderlay));
    // A ray may pass stairs or a trap, whose picture doesn't cover the floor.
    const roomFloor = { glyph: getRoomFloorGlyph(), tileIndex: null, materialKind: 'floor' } as const;
    const floor = told?.projection === 'sprite' ? this.findCellArt(cell, roomFloor) : told;
    if (!floorUnderlay || !floor) {
      return lookup && this.tileset.pictureFeature(lookup, doorway, drawnDarkenFactor);
    }
    const brightness = drawnDarkenFactor * getFloorBrightness(floor, floorUnderlay.sourceGlyph);
    // Bars stand on theirs, and gas hangs over it.
    return lookup && lookup.name !== GAS && !isIronBarsGlyph(cell.tileTextureSourceGlyph)
      ? this.tileset.pictureFeature(lookup, floor, brightness)
      : this.tileset.pictureFace(floor, FLOOR, brightness);
  }

  private findCellArt(cell: TileMeshRecord, ground = describeGround(cell)): VultureTileLookup | null {
    const { tileX, tileY, room } = cell;
    return this.tileset.translator.resolveLookupForTile({
      ...ground,
      tileX,
      tileY,
      room,
      forBillboard: false,
    });
  }

  pictureBlock(cell: TileMeshRecord, cells: MapCells): BlockPictures {
    const isLow = !this.isFirstPerson && hidesFloor(cell, cells);
    const sides = resolveWallSides(this.tileset.translator, cell, cells);
    const rock = this.findCellArt(cell);
    // Of a low wall one would see only the feet of its pillars.
    const pictureSide = (side: keyof typeof sides) =>
      this.pictureWall((isLow ? null : sides[side]) ?? rock, cell);
    return {
      north: pictureSide('north'),
      east: pictureSide('east'),
      south: pictureSide('south'),
      west: pictureSide('west'),
      top: this.tileset.pictureFace(WALL_TOP, FLOOR, WALL_TOP_BRIGHTNESS) ?? CHARACTER_ART.pictureFloor(cell),
      bevel: this.pictureWall(chooseCornerArt(sides) ?? rock, cell),
      isLow,
    };
  }

  private pictureWall(lookup: VultureTileLookup | null, cell: TileMeshRecord): Picture | null {
    const { drawnDarkenFactor } = cell;
    // The inside of a monster is the same all about.
    if (lookup?.projection === 'iso_floor') {
      const picture = this.tileset.pictureFace(lookup, FLOOR, drawnDarkenFactor);
      return picture && tintInside(picture, cell);
    }
    if (lookup?.category !== 'wall') return null;
    const projection = lookup.name.endsWith('_E') ? EAST_WALL : SOUTH_WALL;
    return this.tileset.pictureFace(lookup, projection, drawnDarkenFactor);
  }

  /** Open or closed, it stands in the middle of its cell, as does a raised drawbridge. */
  pictureDoor(cell: TileMeshRecord): UprightPicture[] | null {
    const { glyph } = describeGround(cell);
    const openDoor = getOpenDoorGlyph(glyph);
    const lookup = this.findCellArt(cell);
    if (lookup && lookup.name in RAISED_BRIDGES) {
      return this.standUp(UPRIGHT_BRIDGE, RAISED_BRIDGES[lookup.name], cell);
    }
    if (!lookup || openDoor === null) return null;
    const state: DoorState = openDoor === glyph ? 'open' : 'closed';
    const orientation = isVerticalDoorGlyph(glyph) ? 'ew' : 'sn';
    const pictures = (['front', 'back'] as const).map((side: DoorSide) => {
      const projection = { family: `door_${state}_${orientation}`, side } as const;
      const picture = this.tileset.pictureFace(lookup, projection, cell.drawnDarkenFactor);
      return picture && { shape: DOOR_FACES[orientation][side], picture: { ...picture, hasHoles: true } };
    });
    return pictures.every((picture) => picture !== null) ? pictures : null;
  }

  /** In line with the walls beside them, and one sees the floor of the room between them. */
  pictureBars(cell: TileMeshRecord, cells: MapCells): UprightPicture[] | null {
    if (!isIronBarsGlyph(cell.tileTextureSourceGlyph)) return null;
    const lookup = this.findCellArt(cell);
    return lookup && this.standUp(lookup, doBarsRunAcross(cell, cells) ? 'sn' : 'ew', cell);
  }

  private standUp(
    lookup: VultureTileLookup,
    orientation: keyof typeof DOOR_FACES,
    { drawnDarkenFactor }: TileMeshRecord,
  ): UprightPicture[] | null {
    const picture = this.tileset.pictureUpright(lookup, drawnDarkenFactor);
    const { front, back } = DOOR_FACES[orientation];
    return picture && [front, back].map((shape) => ({ shape, picture }));
  }

  pictureSprite(look: BillboardLook): SpritePicture {
    const lookup = this.findSpriteArt(look);
    const sprite = lookup && this.tileset.pictureSprite(lookup);
    if (sprite) return markSprite(sprite, look);
    const isOnItsWay = lookup !== null && this.tileset.translator.isOnItsWay(lookup);
    return isOnItsWay ? NOTHING_YET : CHARACTER_ART.pictureSprite(look);
  }

  pictureGas(look: BillboardLook): SpritePicture | null {
    const lookup = this.findSpriteArt(look);
    return lookup?.name === GAS ? this.tileset.pictureSprite(lookup) : null;
  }

  private findSpriteArt({ sourceGlyph, tileIndex, materialKind }: BillboardLook): VultureTileLookup | null {
    return this.tileset.translator.resolveLookupForTile({
      glyph: sourceGlyph,
      tileIndex: toTableIndex(tileIndex),
      materialKind,
      forBillboard: true,
    });
  }
}

/** `glyph` is what the game shows of the floor. */
function getFloorBrightness({ name }: VultureTileLookup, glyph: number): number {
  return isDarkRoomFloorGlyph(glyph) && name !== DARK_FLOOR ? DIM_BRIGHTNESS : 1;
}

/**
 * A doorway is framed up to its corners, so that no other wall meets it there in a hard seam. Elsewhere a cut corner is
 * too narrow for the pillars and paintings of a brick wall.
 */
function chooseCornerArt({ south, ...others }: WallSides): VultureTileLookup | null {
  const frame = [south, ...Object.values(others)].find((side) => side?.name.startsWith(DOORWAY_WALL));
  return frame ?? (south && { ...south, name: south.name.replace(/^WALL_BRICK_[A-Z]{2,}/, 'WALL_BRICK') });
}
