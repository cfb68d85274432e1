import { toTableIndex } from '../../glyphs/glyph-registry';
import { DecisionCache } from './decision-cache';
import {
  type CellMaterialKind,
  CMAP_INDEX_BY_MATERIAL,
  DARK_ROOM_FLOOR,
  LAST_WALL_PIECE,
  ROOM_FLOOR,
  ROOM_FLOOR_STYLES,
  resolveRoomWallStyle,
  resolveWallStyleBesidePassage,
  STATUE_TRAP,
  VERTICAL_WALL_PIECES,
  VULTURE_CMAP_FLOOR_STYLES,
  VULTURE_CMAP_SPRITE_NAMES,
} from './map-symbol-art';
import { NETHACK_MONSTER_IDENTIFIERS } from './monster-identifiers';
import { NETHACK_OBJECT_TILE_NAMES } from './object-tile-names';
import { VultureRoomDecor } from './room-decor';
import { type FloorStyle, VULTURE_FLOOR_STYLES, type VultureTileLookup, type WallFace } from './tile-names';
import { createTileSubjects, type TileSubject, type TileSubjects } from './tile-subjects';

/** In the numbers of the game build; -1 and null are unknown. */
export interface VultureTileRequest {
  glyph: number;
  tileIndex: number | null;
  tileX: number | null;
  tileY: number | null;
  materialKind: CellMaterialKind | null;
  /** A creature or an object that stands on a cell, not the cell itself. */
  forBillboard: boolean;
  /** The game doesn't show it there, so it tells nothing of the rooms. */
  isGuess?: boolean;
}

export interface VultureWallFaceRequest {
  /** The side of the wall that looks upon the floor. */
  face: WallFace;
  wallX: number;
  wallY: number;
  floorX: number;
  floorY: number;
  floorTileIndex: number | null;
  floorGlyph: number;
  floorMaterialKind: CellMaterialKind | null;
  wallMaterialKind: CellMaterialKind | null;
  halfHeight: boolean;
}

type Coordinate = number | null;

const VULTURE_EXPLOSION_STYLES = ['DARK', 'NOXIOUS', 'MUDDY', 'WET', 'MAGICAL', 'FIERY', 'FROSTY'];
const PIECES_OF_EXPLOSION = 9;
const VULTURE_ZAP_SPRITE_NAMES = ['ZAP_VERTICAL', 'ZAP_HORIZONTAL', 'ZAP_SLANT_LEFT', 'ZAP_SLANT_RIGHT'];

/** Rays and explosions, which are seen for a moment only. */
export const PASSING_SPRITES: readonly VultureTileLookup[] = [
  ...VULTURE_ZAP_SPRITE_NAMES.map((name) => ({ category: 'misc', name, projection: 'sprite' }) as const),
  ...VULTURE_EXPLOSION_STYLES.flatMap((style) =>
    Array.from(
      { length: PIECES_OF_EXPLOSION },
      (_, piece) => ({ category: 'explosion', name: `${style}_${piece + 1}`, projection: 'sprite' }) as const,
    ),
  ),
];

/** Decides which picture stands for what the game shows. */
export class VultureTileLookups {
  private readonly subjects: TileSubjects;
  private readonly roomDecor = new VultureRoomDecor(() => this.clearLookupDecisionCaches());
  private readonly tileLookupDecisionCache = new DecisionCache<VultureTileLookup | null>(8192);
  private readonly wallFaceLookupDecisionCache = new DecisionCache<VultureTileLookup | null>(4096);
  /** Every record that was ever answered, to be answered again. */
  private readonly lookupByToken = new Map<string, VultureTileLookup>();

  constructor(runtimeVersion: string) {
    this.subjects = createTileSubjects(runtimeVersion);
  }

  resetRuntimeMapState(): void {
    this.roomDecor.resetRuntimeMapState();
  }

  recallRoomFloor(x: number, y: number): void {
    this.roomDecor.observeCmapIndexAtCoordinate(x, y, ROOM_FLOOR);
    // Where a carpet lies depends on how much of the rooms is known when it is laid.
    this.roomDecor.getDecorativeFloorPlacement(x, y);
  }

  consumeRoomDecorDirtyCoordinateKeys(): `${number},${number}`[] {
    return this.roomDecor.consumeRoomDecorDirtyCoordinateKeys();
  }

  setRuntimeObjectTileIndexByObjectId(tileIndices: readonly number[] | null): void {
    this.subjects.setRuntimeObjectTileIndexByObjectId(tileIndices ?? []);
    this.clearLookupDecisionCaches();
  }

  resolveCmapIndexForTileIndex(tileIndex: number): number | null {
    return this.subjects.resolveCmapIndex({ glyph: -1, tileIndex: toTableIndex(tileIndex) });
  }

  private clearLookupDecisionCaches(): void {
    this.tileLookupDecisionCache.clear();
    this.wallFaceLookupDecisionCache.clear();
  }

  // --- cells, and what stands on them

  resolveLookupForTile(request: VultureTileRequest): VultureTileLookup | null {
    const { materialKind, forBillboard, isGuess = false } = request;
    const tile = { glyph: Math.trunc(request.glyph), tileIndex: toTableIndex(request.tileIndex) };
    const [x, y] = [toTableIndex(request.tileX), toTableIndex(request.tileY)];
    if (!forBillboard && !isGuess) {
      this.roomDecor.observeCmapIndexAtCoordinate(x, y, this.subjects.resolveCmapIndex(tile));
    }
    const question = `${tile.glyph}|${tile.tileIndex}|${materialKind}|${forBillboard}|${x}|${y}`;
    return this.tileLookupDecisionCache.resolve(question, () => {
      const subject = this.subjects.findSubject(tile, forBillboard);
      if (subject?.kind === 'cmap') return this.resolveCmapLookup(subject.number, materialKind, x, y);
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
        return this.getSprite('monster', NETHACK_MONSTER_IDENTIFIERS[number]);
      case 'statue':
        return this.getSprite('statue', NETHACK_MONSTER_IDENTIFIERS[number]);
      case 'obj':
        return forBillboard
          ? this.getSprite('object', NETHACK_OBJECT_TILE_NAMES[number])
          : this.getDefaultFloor();
      case 'warning':
        return this.getSprite('misc', `WARNLEV_${number + 1}`);
      case 'zap':
        return this.getSprite('misc', VULTURE_ZAP_SPRITE_NAMES[number % VULTURE_ZAP_SPRITE_NAMES.length]);
      case 'explode': {
        const style = VULTURE_EXPLOSION_STYLES[Math.floor(number / PIECES_OF_EXPLOSION)];
        return this.getSprite('explosion', `${style}_${(number % PIECES_OF_EXPLOSION) + 1}`);
      }
      default:
        return null;
    }
  }

  private resolveCmapLookup(
    cmapIndex: number,
    materialKind: CellMaterialKind | null,
    x: Coordinate,
    y: Coordinate,
  ): VultureTileLookup {
    const isKnownRoom = cmapIndex === DARK_ROOM_FLOOR && this.roomDecor.isRoomKnown(x, y);
    if (cmapIndex === ROOM_FLOOR || isKnownRoom) return this.resolveRoomFloorLookup(x, y);
    if (cmapIndex <= LAST_WALL_PIECE) return this.resolveWallLookup(cmapIndex, materialKind);
    const floorStyle = VULTURE_CMAP_FLOOR_STYLES[cmapIndex];
    if (floorStyle) return this.resolveFloorLookup(floorStyle, x, y);
    if (cmapIndex === STATUE_TRAP) return this.getLookup('object', 'STATUE', 'sprite');
    const spriteName = VULTURE_CMAP_SPRITE_NAMES[cmapIndex];
    if (spriteName) return this.getLookup('misc', spriteName, 'sprite');
    if (materialKind === 'dark_wall' || materialKind === 'wall') {
      return this.resolveWallLookup(cmapIndex, materialKind);
    }
    return materialKind === 'dark' ? this.resolveFloorLookup('DARK', x, y) : this.getDefaultFloor();
  }

  private resolveRoomFloorLookup(x: Coordinate, y: Coordinate): VultureTileLookup {
    const decor = this.roomDecor.getDecorativeFloorPlacement(x, y);
    if (decor) {
      const { width } = VULTURE_FLOOR_STYLES[decor.style];
      return this.getFloor(decor.style, decor.position % width, Math.floor(decor.position / width));
    }
    const selector = this.roomDecor.resolveRoomSelectorForCoordinate(x, y);
    return this.resolveFloorLookup(ROOM_FLOOR_STYLES[selector], x, y);
  }

  /** A floor's pattern goes through all rooms alike, so that it never breaks off. */
  private resolveFloorLookup(style: FloorStyle, x: Coordinate, y: Coordinate): VultureTileLookup {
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
    const { face, wallX, wallY, floorX, floorY, wallMaterialKind, halfHeight } = request;
    const floorCmapIndex = this.resolveCmapIndexFromContext(request);
    this.roomDecor.observeCmapIndexAtCoordinate(floorX, floorY, floorCmapIndex);
    const cells = `${wallX},${wallY}|${floorX},${floorY}`;
    const question = `${floorCmapIndex}|${wallMaterialKind}|${cells}|${face}|${halfHeight}`;
    return this.wallFaceLookupDecisionCache.resolve(question, () => {
      if (floorCmapIndex === null || floorCmapIndex <= LAST_WALL_PIECE) return null;
      const style = this.resolveWallDecorStyle(request, floorCmapIndex);
      const faceLetter = face.charAt(0).toUpperCase();
      return this.getLookup('wall', `WALL_${style}_${halfHeight ? 'H' : 'F'}_${faceLetter}`, 'sprite');
    });
  }

  private resolveCmapIndexFromContext(request: VultureWallFaceRequest): number | null {
    const { floorGlyph, floorTileIndex, floorMaterialKind } = request;
    return (
      this.subjects.resolveCmapIndex({ glyph: floorGlyph, tileIndex: toTableIndex(floorTileIndex) }) ??
      (floorMaterialKind && CMAP_INDEX_BY_MATERIAL[floorMaterialKind]) ??
      null
    );
  }

  private resolveWallDecorStyle(request: VultureWallFaceRequest, floorCmapIndex: number): string {
    const { wallX, wallY, floorX, floorY, wallMaterialKind } = request;
    if (wallMaterialKind === 'dark_wall') return 'DARK';
    const passageStyle = resolveWallStyleBesidePassage(floorCmapIndex);
    if (passageStyle) return passageStyle;
    const isRoomFloor = floorCmapIndex === ROOM_FLOOR || this.roomDecor.isRoomKnown(floorX, floorY);
    const selector = isRoomFloor
      ? this.roomDecor.resolveRoomSelectorForCoordinate(floorX, floorY)
      : this.roomDecor.findRoomSelectorAround(floorX, floorY);
    return selector === null ? 'BRICK' : resolveRoomWallStyle(selector, wallX, wallY);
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
