import type { RuntimeEventOf } from '../../runtime/protocol';
import type { MapCell } from '../view-core';
import type { WorldView } from '../world-view';
import { isMonsterLikeBehavior } from './cell-behavior';
import { isCharacterMode, logAsciiPlayerTileDebug } from './character-cell-log';
import { classifyTerrainSnapshot } from './floor-behavior';
import { getTileKey, parseTileKey, type TileKey } from './tile-key';

// The game tells where the hero is before it shows the cells anew, and draws the hero over what lies on a cell. What
// it doesn't show is drawn from memory.

type RedrawnParts = Pick<WorldView, 'core' | 'terrainMemory' | 'tileRenderer' | 'tileUpdateQueue'>;

/**
 * `hasLeft`: he has been taken off the old cell already, though the game still shows him there. `isTaken`: somebody else
 * stands there by now.
 */
export function refreshTilesAfterPlayerPositionUpdate(
  view: RedrawnParts,
  from: MapCell,
  to: MapCell,
  { hasLeft = false, isTaken = false } = {},
): void {
  const { core, tileUpdateQueue } = view;
  if (from.x === to.x && from.y === to.y) return;
  logAsciiPlayerTileDebug(core, 'refresh_after_player_position', to.x, to.y, {
    from,
    playerPos: core.playerPos,
  });
  // In first person one doesn't see him, who may be what the game last showed there.
  const showsHero = hasLeft || (core.isFpsMode() && !isTaken && showsSomebody(view, from));
  if (showsHero) refreshVacatedPlayerTileVisualDuringTransition(view, from);
  else tileUpdateQueue.refreshTileVisualFromStateCache(from.x, from.y);
  tileUpdateQueue.refreshTileVisualFromStateCache(to.x, to.y);
}

function showsSomebody({ tileUpdateQueue }: RedrawnParts, { x, y }: MapCell): boolean {
  const shown = tileUpdateQueue.getTileSnapshotFromStateCache(getTileKey(x, y));
  return shown === null || isMonsterLikeBehavior(classifyTerrainSnapshot(shown));
}

/** Until the game sends the cell that the hero has left, it shows what is remembered of it. */
export function refreshVacatedPlayerTileVisualDuringTransition(
  { terrainMemory, tileRenderer, tileUpdateQueue }: RedrawnParts,
  { x, y }: MapCell,
): void {
  const key = getTileKey(x, y);
  const remembered = terrainMemory.findFooting(key);
  if (!remembered) return;
  tileRenderer.updateTile({ x, y, ...remembered });
  tileUpdateQueue.noteDrawnOtherwise(key);
}

/** Without what lay or stood there, until the game sends the cell. */
export function restoreTileVisualFromRememberedTerrain(
  { terrainMemory, tileRenderer, tileUpdateQueue }: Omit<RedrawnParts, 'core'>,
  key: TileKey,
): void {
  const cell = parseTileKey(key);
  const terrain = terrainMemory.lastKnownTerrain.get(key);
  if (!cell || !terrain) return;
  tileRenderer.updateTile({ ...cell, ...terrain });
  tileUpdateQueue.noteDrawnOtherwise(key);
}

/** The game's cursor is where the hero is about to be, and was at the previous pending cell. */
export function refreshAsciiPlayerTilesForCursorHint(
  { core, tileUpdateQueue }: RedrawnParts,
  cursor: MapCell,
  previousPendingTile: MapCell | null = null,
): void {
  if (!isCharacterMode(core) || !core.hasSeenPlayerPosition) return;
  const { playerPos } = core;
  const details = { previousPendingTile, playerPos };
  logAsciiPlayerTileDebug(core, 'refresh_after_cursor_hint', cursor.x, cursor.y, details);
  const cells = [playerPos, cursor, previousPendingTile ?? playerPos];
  const cellsByKey = new Map(cells.map((cell) => [getTileKey(cell.x, cell.y), cell]));
  for (const { x, y } of cellsByKey.values()) tileUpdateQueue.refreshTileVisualFromStateCache(x, y);
}

export function takeItemUnderPlayer(
  { terrainMemory, tileUpdateQueue }: RedrawnParts,
  event: RuntimeEventOf<'under_player_item_glyph' | 'under_player_item_glyph_cleared'>,
): void {
  const isChanged =
    event.type === 'under_player_item_glyph'
      ? terrainMemory.takeUnderfoot(event)
      : terrainMemory.clearUnderfoot(event);
  if (isChanged) tileUpdateQueue.refreshTileVisualFromStateCache(event.x, event.y);
}
