import type { VultureTileset } from '../art/vulture/vulture-tileset';
import type { WorldView } from '../world-view';
import { parseTileKey, type TileKey } from './tile-key';

/** The most cells that one frame draws again. */
const MAX_PER_FRAME = 96;

/**
 * The isometric art finds out by and by where rooms are, and lays carpets in them. Draws the cells again whose floor has
 * changed by that.
 */
export class RoomDecorRefresh {
  private readonly pendingCells = new Set<TileKey>();
  /** The art that knows which floors were seen in light. */
  private informedTileset: VultureTileset | null = null;

  constructor(
    private readonly view: Pick<
      WorldView,
      'tilesetLoader' | 'tileUpdateQueue' | 'tileRenderer' | 'terrainMemory'
    >,
  ) {}

  clearLevel(): void {
    this.pendingCells.clear();
    this.view.tilesetLoader.vultureTileset?.translator.resetRuntimeMapState();
  }

  /** For a level that the hero knows, and for art that was chosen in the middle of one. All cells are to be drawn again. */
  recallRooms(): void {
    const { tilesetLoader, terrainMemory } = this.view;
    const { vultureTileset } = tilesetLoader;
    this.informedTileset = vultureTileset;
    if (!vultureTileset) return;
    vultureTileset.translator.resetRuntimeMapState();
    for (const key of terrainMemory.litFloors) {
      const cell = parseTileKey(key);
      if (cell) vultureTileset.translator.recallRoomFloor(cell.x, cell.y);
    }
  }

  /** For every frame, after the cells that the game shows are drawn. True while some are left for the next one. */
  update(): boolean {
    const { tilesetLoader, tileUpdateQueue, tileRenderer } = this.view;
    const { vultureTileset } = tilesetLoader;
    if (!vultureTileset) return false;
    if (vultureTileset !== this.informedTileset) {
      this.recallRooms();
      tileUpdateQueue.refreshTilesFromStateCache();
    }
    for (const key of vultureTileset.translator.consumeRoomDecorDirtyCoordinateKeys()) {
      this.pendingCells.add(key);
    }
    let drawnCount = 0;
    for (const key of this.pendingCells) {
      if (drawnCount === MAX_PER_FRAME) return true;
      this.pendingCells.delete(key);
      const cell = parseTileKey(key);
      if (!cell || !tileUpdateQueue.tileStateCache.has(key)) continue;
      tileUpdateQueue.refreshTileVisualFromStateCache(cell.x, cell.y);
      tileRenderer.noteStyleChange(cell);
      drawnCount += 1;
    }
    return false;
  }
}
