import type { LevelRoom, MapGlyphEvent, RuntimeMapTile } from '../../protocol';
import type { GameHost } from '../game/game-host';
import { countOrNull } from '../game/runtime-numbers';
import {
  askFloorGlyph,
  describeFloorUnderlay,
  describeGlyphAt,
  type FloorUnderlayFields,
  floorUnderlayFields,
  type GlyphAppearance,
  getGlyphDescriber,
} from './glyph-description';
import { isRenderableRuntimeMapTile, isUndiscoveredOrNothingGlyph } from './glyph-kinds';

/** The cell's column and row joined by a comma. */
export type TileKey = `${number},${number}`;

/** What `shim_print_glyph` hands over for one cell of the map window. */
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

/** A glyph that the game shows at a cell, with what is known of it before the game describes it. */
export interface ShownGlyph {
  x: number;
  y: number;
  glyph: number;
  known: GlyphAppearance;
  floorGlyph?: number | null;
  monsterId: number | null;
  attackingTargetId: number | null;
  window: number;
  /** Marks the event as the answer to a refresh request. */
  marks: Pick<MapGlyphEvent, 'isRefresh' | 'isAreaRefresh'>;
  /** Logged with the error when the game can't describe the glyph. */
  failureText: string;
}

/** An event whose flags may still have to be taken from the cell's record. */
export type UnflaggedMapGlyphEvent = Omit<MapGlyphEvent, 'glyphFlags'> & { glyphFlags?: number | null };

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

  storePrintedMapCell(cell: PrintedMapCell): void {
    const { char, color, tileIndex, ...rest } = cell;
    this.showGlyph({
      ...rest,
      known: { char, color, tileIndex, symidx: null, glyphFlags: null },
      marks: {},
      failureText: `⚠️ Error getting glyph info for ${cell.glyph}:`,
    });
  }

  /** Stores what the game shows at a cell and tells the page. */
  showGlyph(shown: ShownGlyph): void {
    const { x, y, glyph, monsterId } = shown;
    if (isUndiscoveredOrNothingGlyph(glyph)) {
      this.clearUndiscoveredCell(shown, shown.known, floorUnderlayFields(null));
      return;
    }
    const describe = getGlyphDescriber(this.parts.host.runtimeVersion);
    const appearance = describeGlyphAt(describe, glyph, x, y, shown.known, shown.failureText);
    const { floorGlyph = askFloorGlyph(x, y) } = shown;
    const floor = floorUnderlayFields(describeFloorUnderlay(floorGlyph, x, y, describe));
    const { glyphFlags, ...looks } = appearance;
    // Only the description has the flags that mark an undiscovered cell on some builds.
    if (isUndiscoveredOrNothingGlyph(glyph, glyphFlags)) {
      this.clearUndiscoveredCell(shown, appearance, floor);
      return;
    }
    const cell = { x, y, glyph, ...looks, ...floor, monsterId };
    this.gameMap.set(`${x},${y}`, { ...cell, glyphFlags, timestamp: Date.now() });
    this.queueMapGlyphUpdate({
      type: 'map_glyph',
      ...cell,
      attackingTargetId: shown.attackingTargetId,
      window: shown.window,
      ...shown.marks,
    });
  }

  private clearUndiscoveredCell(
    shown: ShownGlyph,
    appearance: GlyphAppearance,
    floor: FloorUnderlayFields,
  ): void {
    const { x, y, glyph, window, marks } = shown;
    const removed = this.tileAt(x, y);
    this.gameMap.delete(`${x},${y}`);
    if (!isRenderableRuntimeMapTile(removed)) return;
    const { glyphFlags: _, ...looks } = appearance;
    this.queueMapGlyphUpdate({
      type: 'map_glyph',
      x,
      y,
      glyph,
      ...looks,
      ...floor,
      monsterId: getTrackedMonsterIdFromRuntimeTile(removed),
      attackingTargetId: null,
      window,
      ...marks,
      isRuntimeUndiscoveredClear: true,
    });
  }

  queueMapGlyphUpdate(event: UnflaggedMapGlyphEvent): void {
    if (this.parts.host.isClosed) return;
    const glyphFlags = event.glyphFlags ?? this.tileAt(event.x, event.y)?.glyphFlags ?? null;
    this.parts.host.emit({ ...event, glyphFlags });
  }
}

/** The id of an entity that the game tracks, 0 (the hero) or more. */
export function normalizeRuntimeTrackedEntityId(value: unknown): number | null {
  return countOrNull(value);
}

export function getTrackedMonsterIdFromRuntimeTile(tile: RuntimeMapTile | null | undefined): number | null {
  return normalizeRuntimeTrackedEntityId(tile?.monsterId);
}
