/*
 * Answers which picture stands for a cell, for a creature or an object on it, or for the side of a
 * wall. `TileSubjects` turns the glyph and tile of the game build into a kind and a number; map
 * symbols then choose among floors, walls and sprites, while the other kinds take their names from
 * tables or build them from the number. Questions about tiles and about wall faces each have a
 * cache, and the names end in `getLookup`, which hands out one shared record for each. A new table
 * of object tiles empties both caches.
 */
import { toTableIndex } from '../../glyphs/glyph-registry';
import type { LevelRoom } from '../../runtime/protocol';
import { DecisionCache } from './decision-cache';
import {
  CAVE_FLOOR_STYLE,
  type CellMaterialKind,
  CMAP_INDEX_BY_MATERIAL,
  DARK_ROOM_FLOOR,
  LAST_WALL_PIECE,
  ROOM_FLOOR,
  ROOM_FLOOR_STYLES,
  resolveRoomWallStyle,
  resolveWallStyleBesidePassage,
  VERTICAL_WALL_PIECES,
  VULTURE_CMAP_FLOOR_STYLES,
  VULTURE_CMAP_SPRITE_NAMES,
} from './map-symbol-art';
import { NETHACK_MONSTER_IDENTIFIERS } from './monster-identifiers';
import { NETHACK_OBJECT_TILE_NAMES } from './object-tile-names';
import { findDecorPiece, selectRoomStyle } from './room-decor';
import { type FloorStyle, VULTURE_FLOOR_STYLES, type VultureTileLookup, type WallFace } from './tile-names';
import { createTileSubjects, type TileSubject, type TileSubjects } from './tile-subjects';

/** In the numbers of the game build; -1 and null are unknown. A creature or an object has no place. */
export interface VultureTileRequest {
  glyph: number;
  tileIndex: number | null;
  tileX?: number | null;
  tileY?: number | null;
  room?: LevelRoom | null;
  materialKind?: CellMaterialKind | null;
  /** A creature or an object that stands on a cell, not the cell itself. */
  forBillboard: boolean;
}

export interface VultureWallFaceRequest {
  /** The side of the wall that looks upon the floor. */
  face: WallFace;
  wallX: number;
  wallY: number;
  floorRoom: LevelRoom | null;
  floorTileIndex: number | null;
  floorGlyph: number;
  floorMaterialKind: CellMaterialKind | null;
  wallMaterialKind: CellMaterialKind | null;
  halfHeight: boolean;
}

type Coordinate = number | null;

const VULTURE_EXPLOSION_STYLES = ['DARK', 'NOXIOUS', 'MUDDY', 'WET', 'MAGICAL', 'FIERY', 'FROSTY'];
const PIECES_OF_EXPLOSION = 9;
const RAYS = ['MAGIC_MISSILE', 'FIRE', 'COLD', 'SLEEP', 'DEATH', 'LIGHTNING', 'POISON_GAS', 'ACID'];
/**
 * Each ray takes four places in a row, so number 6 is ray 1 with direction 2:
 * `ZAP_FIRE_SLANT_LEFT`.
 */
const VULTURE_ZAP_SPRITE_NAMES = RAYS.flatMap((ray) =>
  ['VERTICAL', 'HORIZONTAL', 'SLANT_LEFT', 'SLANT_RIGHT'].map((direction) => `ZAP_${ray}_${direction}`),
);

/** Decides which picture stands for what the game shows. */
export class VultureTileLookups {
  private readonly subjects: TileSubjects;
  private readonly tileLookupDecisionCache = new DecisionCache<VultureTileLookup | null>(8192);
  private readonly wallFaceLookupDecisionCache = new DecisionCache<VultureTileLookup | null>(4096);
  /** Every record that was ever answered, to be answered again. */
  private readonly lookupByToken = new Map<string, VultureTileLookup>();

  constructor(runtimeVersion: string) {
    this.subjects = createTileSubjects(runtimeVersion);
  }

  /**
   * Remembered answers may rest on the old table, so both caches are emptied. The records in
   * `lookupByToken` depend on nothing but their names and stay.
   */
  setRuntimeObjectTileIndexByObjectId(tileIndices: readonly number[] | null): void {
    this.subjects.setRuntimeObjectTileIndexByObjectId(tileIndices ?? []);
    this.tileLookupDecisionCache.clear();
    this.wallFaceLookupDecisionCache.clear();
  }

  resolveCmapIndexForTileIndex(tileIndex: number): number | null {
    return this.subjects.resolveCmapIndex({ glyph: -1, tileIndex: toTableIndex(tileIndex) });
  }

  // --- cells, and what stands on them

  resolveLookupForTile(request: VultureTileRequest): VultureTileLookup | null {
    const { materialKind = null, forBillboard, room = null } = request;
    const tile = { glyph: Math.trunc(request.glyph), tileIndex: toTableIndex(request.tileIndex) };
    const [x, y] = [toTableIndex(request.tileX), toTableIndex(request.tileY)];
    // Has to name everything that the answer depends on; an input left out would give one request
    // the answer to another.
    const question = `${tile.glyph}|${tile.tileIndex}|${materialKind}|${forBillboard}|${x}|${y}|${nameRoom(room)}`;
    return this.tileLookupDecisionCache.resolve(question, () => {
      const subject = this.subjects.findSubject(tile, forBillboard);
      if (subject?.kind === 'cmap') return this.resolveCmapLookup(subject.number, request);
      return subject && this.resolveEntityLookup(subject, forBillboard);
    });
  }

  private resolveEntityLookup(
    { kind, number }: TileSubject,
    forBillboard: boolean,
  ): VultureTileLookup | null {
    switch (kind) {
      case 'mon':
      case 'pet':
      case 'detect':
      case 'ridden':
        // A number that the table lacks reads `undefined`, which `getSprite` turns into null.
        return this.getSprite('monster', NETHACK_MONSTER_IDENTIFIERS[number]);
      case 'statue':
        return this.getSprite('statue', NETHACK_MONSTER_IDENTIFIERS[number]);
      case 'obj':
        // An object's glyph does not tell the floor beneath it, so the cell itself gets the
        // default floor.
        return forBillboard
          ? this.getSprite('object', NETHACK_OBJECT_TILE_NAMES[number])
          : this.getDefaultFloor();
      case 'invis':
        return this.getSprite('misc', 'UNSEEN_MONSTER');
      case 'warning':
        return this.getSprite('misc', `WARNLEV_${number + 1}`);
      case 'zap':
        return this.getSprite('misc', VULTURE_ZAP_SPRITE_NAMES[number]);
      case 'explode': {
        // Number 62 is 6 * 9 + 8, which gives `FROSTY_9`, as the names count their pieces from 1.
        const style = VULTURE_EXPLOSION_STYLES[Math.floor(number / PIECES_OF_EXPLOSION)];
        return this.getSprite('explosion', `${style}_${(number % PIECES_OF_EXPLOSION) + 1}`);
      }
      default:
        return null;
    }
  }

  /**
   * Unlike `resolveEntityLookup`, this has a picture for any symbol. The order decides: room
   * floors come first, since only they take a carpet and the style of the room, then pieces of
   * wall, then the tables by symbol.
   */
  private resolveCmapLookup(
    cmapIndex: number,
    { materialKind = null, tileX: x = null, tileY: y = null, room = null }: VultureTileRequest,
  ): VultureTileLookup {
    if (cmapIndex === ROOM_FLOOR || cmapIndex === DARK_ROOM_FLOOR) {
      return this.resolveRoomFloorLookup(x, y, room);
    }
    if (cmapIndex <= LAST_WALL_PIECE) return this.resolveWallLookup(cmapIndex, materialKind);
    const floorStyle = VULTURE_CMAP_FLOOR_STYLES[cmapIndex];
    if (floorStyle) return this.resolveFloorLookup(floorStyle, x, y);
    const spriteName = VULTURE_CMAP_SPRITE_NAMES[cmapIndex];
    if (spriteName) return this.getLookup('misc', spriteName, 'sprite');
    // Reached by a symbol with neither a floor nor a sprite, such as 65 in 3.6.7; the kind of the
    // cell is all that is left to go by.
    if (materialKind === 'dark_wall' || materialKind === 'wall') {
      return this.resolveWallLookup(cmapIndex, materialKind);
    }
    return materialKind === 'dark' ? this.resolveFloorLookup('DARK', x, y) : this.getDefaultFloor();
  }

  private resolveRoomFloorLookup(x: Coordinate, y: Coordinate, room: LevelRoom | null): VultureTileLookup {
    // A carpet or mural goes before the room's floor, and its column and row count from its own
    // corner, not from that of the map.
    const decor = room && findDecorPiece(room, x ?? 0, y ?? 0);
    if (decor) return this.getFloor(decor.style, decor.column, decor.row);
    return this.resolveFloorLookup(room ? ROOM_FLOOR_STYLES[selectRoomStyle(room)] : CAVE_FLOOR_STYLE, x, y);
  }

  /** A floor's pattern goes through all rooms alike, so that it never breaks off. */
  private resolveFloorLookup(style: FloorStyle, x: Coordinate, y: Coordinate): VultureTileLookup {
    // The remainder places the cell within the pattern: column 5 gets 2 where the pattern is three
    // wide. An unknown coordinate counts as 1.
    const { width, height } = VULTURE_FLOOR_STYLES[style];
    return this.getFloor(style, (x ?? 1) % width, (y ?? 1) % height);
  }

  private resolveWallLookup(cmapIndex: number, materialKind: CellMaterialKind | null): VultureTileLookup {
    const style = materialKind === 'dark_wall' || cmapIndex === 0 ? 'DARK' : 'ROUGH';
    const face = VERTICAL_WALL_PIECES.has(cmapIndex) ? 'E' : 'S';
    return this.getLookup('wall', `WALL_${style}_F_${face}`, 'sprite');
  }

  resolveDoorwayFloorLookup(x: Coordinate, y: Coordinate): VultureTileLookup {
    return this.resolveFloorLookup('ROUGH', toTableIndex(x), toTableIndex(y));
  }

  // --- the sides of walls

  /** Null for a side that looks upon another wall, or upon nothing known. */
  resolveWallFaceLookup(request: VultureWallFaceRequest): VultureTileLookup | null {
    const { face, wallX, wallY, floorRoom, wallMaterialKind, halfHeight } = request;
    // Found before the cache is asked, so that glyphs and tiles of the same symbol share one
    // answer.
    const floorCmapIndex = this.resolveCmapIndexFromContext(request);
    const place = `${wallX},${wallY}|${nameRoom(floorRoom)}`;
    const question = `${floorCmapIndex}|${wallMaterialKind}|${place}|${face}|${halfHeight}`;
    return this.wallFaceLookupDecisionCache.resolve(question, () => {
      if (floorCmapIndex === null || floorCmapIndex <= LAST_WALL_PIECE) return null;
      const style = this.resolveWallDecorStyle(request, floorCmapIndex);
      const faceLetter = face.charAt(0).toUpperCase();
      return this.getLookup('wall', `WALL_${style}_${halfHeight ? 'H' : 'F'}_${faceLetter}`, 'sprite');
    });
  }

  /**
   * Glyph and tile are asked first. Failing these, the kind of the cell decides: one without an
   * entry in the table counts as room floor, and no kind at all gives null.
   */
  private resolveCmapIndexFromContext(request: VultureWallFaceRequest): number | null {
    const { floorGlyph, floorTileIndex, floorMaterialKind } = request;
    return (
      this.subjects.resolveCmapIndex({ glyph: floorGlyph, tileIndex: toTableIndex(floorTileIndex) }) ??
      (floorMaterialKind && (CMAP_INDEX_BY_MATERIAL[floorMaterialKind] ?? ROOM_FLOOR))
    );
  }

  /**
   * The first match wins: a dark wall, then a passage in front of it, then the style of the room,
   * where the place of the wall can bring in a variant such as a banner. Without a room it is
   * brick.
   */
  private resolveWallDecorStyle(
    { wallX, wallY, floorRoom, wallMaterialKind }: VultureWallFaceRequest,
    floorCmapIndex: number,
  ): string {
    if (wallMaterialKind === 'dark_wall') return 'DARK';
    const passageStyle = resolveWallStyleBesidePassage(floorCmapIndex);
    if (passageStyle) return passageStyle;
    return floorRoom ? resolveRoomWallStyle(selectRoomStyle(floorRoom), wallX, wallY) : 'BRICK';
  }

  // --- the records

  private getDefaultFloor(): VultureTileLookup {
    return this.getFloor('COBBLESTONE', 1, 1);
  }

  private getFloor(style: FloorStyle, column: number, row: number): VultureTileLookup {
    return this.getLookup('floor', `FLOOR_${style}_${column}_${row}`, 'iso_floor');
  }

  /** Null without a name. */
  private getSprite(
    category: VultureTileLookup['category'],
    name: string | undefined,
  ): VultureTileLookup | null {
    return name ? this.getLookup(category, name, 'sprite') : null;
  }

  /**
   * The token leaves out the projection, so a name must keep to one: `floor` goes with
   * `iso_floor`, the other categories with `sprite`. Equal names give the same object, even after
   * the caches were emptied, so nobody who receives a record may change it.
   */
  private getLookup(
    category: VultureTileLookup['category'],
    name: string,
    projection: VultureTileLookup['projection'],
  ): VultureTileLookup {
    const token = `${category}.${name}`;
    const lookup = this.lookupByToken.get(token) ?? { category, name, projection };
    this.lookupByToken.set(token, lookup);
    return lookup;
  }
}

/**
 * All four sides belong in the text, as the size of a room decides whether a pattern fits and
 * where it lies.
 */
function nameRoom(room: LevelRoom | null): string {
  return room ? `${room.left},${room.top},${room.right},${room.bottom}` : '';
}
