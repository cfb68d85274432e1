import type { LevelRoom, MapGlyphEvent, RuntimeMapTile } from '../../protocol';
import type { GameHost } from '../game/game-host';
import { countOrNull } from '../game/runtime-numbers';
import {
  askFloorGlyph,
  describeFloorUnderlay,
  describeGlyphAt,
  type FloorUnderlay,
  type GlyphAppearance,
  UNKNOWN_APPEARANCE,
} from './glyph-description';
import { isRenderableRuntimeMapTile, isUndiscoveredOrNothingGlyph } from './glyph-kinds';

/** The cell's column and row joined by a comma. */
export type TileKey = `${number},${number}`;

/** What the game shows in a cell of its map, with what is known of the glyph before the game describes it. */
export interface PrintedMapCell {
  window: number;
  x: number;
  y: number;
  glyph: number;
  char: string | null;
  color: number | null;
  tileIndex: number | null;
  /** The floor beneath it; left out where the game has to be asked. */
  floorGlyph?: number | null;
  monsterId: number | null;
  attackingTargetId: number | null;
}

/** They mark an event as the answer to a refresh request. */
export type RefreshMarks = Pick<MapGlyphEvent, 'isRefresh' | 'isAreaRefresh'>;

/** The session's own record of every map cell that the game shows. */
export class MapCells {
  readonly gameMap = new Map<TileKey, RuntimeMapTile>();
  /** Of the level that is shown. */
  rooms: readonly LevelRoom[] = [];
  /** Of the level that the game is about to show. */
  private toldRooms: LevelRoom[] = [];

  constructor(private readonly parts: { host: GameHost }) {}

  tileAt(x: number, y: number): RuntimeMapTile | undefined {
    return this.gameMap.get(`${x},${y}`);
  }

  /** The callback `shim_room`: the game tells all rooms of a level before it clears its map. */
  noteRoom([left, top, right, bottom]: readonly unknown[]): void {
    this.toldRooms.push({
      left: Number(left),
      top: Number(top),
      right: Number(right),
      bottom: Number(bottom),
    });
  }

  /** The game has cleared its map, and shows again what the hero remembers. */
  clear(): void {
    this.gameMap.clear();
    this.rooms = this.toldRooms;
    this.toldRooms = [];
  }

  /** Stores what the game shows at a cell and tells the page. */
  storePrintedMapCell(cell: PrintedMapCell, marks: RefreshMarks = {}): void {
    const { x, y, glyph, window, monsterId, attackingTargetId } = cell;
    const { glyphFlags, ...looks } = this.describeCell(cell);
    const shown = { type: 'map_glyph', x, y, glyph, ...looks, window, ...marks } as const;
    // Only the description has the flags that mark an undiscovered cell on some builds.
    if (!isUndiscoveredOrNothingGlyph(glyph, glyphFlags)) {
      const tile = { x, y, glyph, glyphFlags, ...looks, monsterId, timestamp: Date.now() };
      this.gameMap.set(`${x},${y}`, tile);
      this.queueMapGlyphUpdate({ ...shown, glyphFlags, monsterId, attackingTargetId });
      return;
    }
    const removed = this.tileAt(x, y);
    this.gameMap.delete(`${x},${y}`);
    if (!isRenderableRuntimeMapTile(removed)) return;
    this.queueMapGlyphUpdate({
      ...shown,
      glyphFlags: null,
      monsterId: getTrackedMonsterIdFromRuntimeTile(removed),
      attackingTargetId: null,
      isRuntimeUndiscoveredClear: true,
    });
  }

  private describeCell(cell: PrintedMapCell): GlyphAppearance & FloorUnderlay {
    const { x, y, glyph, char, color, tileIndex } = cell;
    const { runtimeVersion } = this.parts.host;
    const known = { ...UNKNOWN_APPEARANCE, char, color, tileIndex };
    if (isUndiscoveredOrNothingGlyph(glyph)) {
      return { ...known, ...describeFloorUnderlay(runtimeVersion, null, x, y) };
    }
    const { floorGlyph = askFloorGlyph(x, y) } = cell;
    return {
      ...describeGlyphAt(runtimeVersion, glyph, x, y, known),
      ...describeFloorUnderlay(runtimeVersion, floorGlyph, x, y),
    };
  }

  queueMapGlyphUpdate(event: MapGlyphEvent): void {
    if (!this.parts.host.isClosed) this.parts.host.emit(event);
  }
}

/** The id of an entity that the game tracks, 0 (the hero) or more. */
export function normalizeRuntimeTrackedEntityId(value: unknown): number | null {
  return countOrNull(value);
}

export function getTrackedMonsterIdFromRuntimeTile(tile: RuntimeMapTile | null | undefined): number | null {
  return normalizeRuntimeTrackedEntityId(tile?.monsterId);
}
