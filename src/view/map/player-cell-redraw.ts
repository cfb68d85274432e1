import type { RuntimeEventOf } from '../../runtime/protocol';
import type { MapCell } from '../view-core';
import type { WorldView } from '../world-view';
import { isMonsterLikeBehavior } from './cell-behavior';
import { isCharacterMode, logAsciiPlayerTileDebug } from './character-cell-log';
import { getTileKey } from './tile-key';

// The game tells where the hero is before it shows the cells anew, and draws the hero over what lies on a cell. What
// it doesn't show is drawn from memory.

type RedrawnParts = Pick<WorldView, 'core' | 'terrainMemory' | 'tileUpdateQueue'>;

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
  if (showsHero) {
    const footing = view.terrainMemory.findFooting(getTileKey(from.x, from.y));
    tileUpdateQueue.showRemembered(from, footing);
  } else {
    tileUpdateQueue.refreshTileVisualFromStateCache(from.x, from.y);
  }
  tileUpdateQueue.refreshTileVisualFromStateCache(to.x, to.y);
}

function showsSomebody({ terrainMemory, tileUpdateQueue }: RedrawnParts, { x, y }: MapCell): boolean {
  const shown = tileUpdateQueue.tileStateCache.get(getTileKey(x, y));
  return !shown || isMonsterLikeBehavior(terrainMemory.classifyTilePayload(shown));
}

/** The game's cursor is where the hero is about to be. */
export function refreshAsciiPlayerTilesForCursorHint(
  { core, tileUpdateQueue }: RedrawnParts,
  cursor: MapCell,
): void {
  if (!isCharacterMode(core) || !core.hasSeenPlayerPosition) return;
  const { playerPos } = core;
  logAsciiPlayerTileDebug(core, 'refresh_after_cursor_hint', cursor.x, cursor.y, { playerPos });
  tileUpdateQueue.refreshTileVisualFromStateCache(playerPos.x, playerPos.y);
  if (cursor.x === playerPos.x && cursor.y === playerPos.y) return;
  tileUpdateQueue.refreshTileVisualFromStateCache(cursor.x, cursor.y);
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

export function takeHeroPosture(
  { core, tileUpdateQueue }: RedrawnParts,
  { rider, isInWater }: RuntimeEventOf<'hero_posture'>,
): void {
  core.heroPosture = { rider, isInWater };
  tileUpdateQueue.refreshTileVisualFromStateCache(core.playerPos.x, core.playerPos.y);
}
