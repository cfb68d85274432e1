import type { MapGlyphBatchEvent, MapGlyphEvent, RuntimeEvent } from '../../protocol';

const MAP_GLYPH_BATCH_MAX_TILES = 384;

type QueuedTile = MapGlyphBatchEvent['tiles'][number];

/** Batches what the game draws: a redraw of thousands of cells leaves the worker in a handful of messages. */
export class MapGlyphQueue {
  /** The newest record of each cell; cells keep the place in which they were first queued. */
  private readonly queuedMapGlyphTiles = new Map<string, QueuedTile>();
  private mapGlyphFlushScheduled = false;

  constructor(private readonly postEvent: (event: RuntimeEvent) => void) {}

  /** Whether the event was taken: its cells follow with the next flush. */
  coalesce(event: RuntimeEvent): boolean {
    if (event.type === 'map_glyph') {
      this.queueMapGlyphTile(event);
    } else if (event.type === 'map_glyph_batch') {
      for (const tile of event.tiles) this.queueMapGlyphTile(tile);
    } else {
      return false;
    }
    this.scheduleMapGlyphFlush();
    return true;
  }

  private queueMapGlyphTile(tile: QueuedTile): void {
    this.queuedMapGlyphTiles.set(`${tile.x},${tile.y}`, tile);
  }

  private scheduleMapGlyphFlush(): void {
    if (this.mapGlyphFlushScheduled) return;
    this.mapGlyphFlushScheduled = true;
    // The game continues in a microtask after each cell. Only a timer waits for several cells.
    setTimeout(() => this.flushQueuedMapGlyphs(), 0);
  }

  flushQueuedMapGlyphs(): void {
    this.mapGlyphFlushScheduled = false;
    const tiles = [...this.queuedMapGlyphTiles.values()];
    this.queuedMapGlyphTiles.clear();
    if (tiles.length === 1) {
      // A record of the start-up snapshot has no type of its own.
      this.postEvent({ ...tiles[0], type: 'map_glyph' } as MapGlyphEvent);
      return;
    }
    for (let first = 0; first < tiles.length; first += MAP_GLYPH_BATCH_MAX_TILES) {
      const slice = tiles.slice(first, first + MAP_GLYPH_BATCH_MAX_TILES);
      this.postEvent({ type: 'map_glyph_batch', tiles: slice });
    }
  }
}
