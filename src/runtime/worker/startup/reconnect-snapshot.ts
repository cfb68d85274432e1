/*
 * Replays the session's stored state as ordinary runtime events, in a fixed order: cleared scene,
 * commands, map tiles, hero's position, status, inventory, then recent messages. It only reads the
 * parts it is given, and a part with no tiles, status updates or messages sends no event of that
 * kind.
 */
import type { ExtendedCommands } from '../callbacks/extended-commands';
import type { GameHost } from '../game/game-host';
import type { MapCells } from '../map/map-cells';
import type { CallbackReports } from '../state/callback-reports';
import type { ShownMenu } from '../state/shown-menu';
import type { GameStatus } from '../texts/game-status';
import type { WindowText } from '../texts/window-text';

const SNAPSHOT_BATCH_TILES = 500;
const SNAPSHOT_MESSAGES = 30;
const INVENTORY_WINDOW = 4;

interface SnapshotParts {
  host: GameHost;
  callbacks: CallbackReports;
  commands: Pick<ExtendedCommands, 'emitExtendedCommands'>;
  mapCells: Pick<MapCells, 'gameMap' | 'rooms'>;
  status: Pick<GameStatus, 'latestStatusUpdates' | 'resolveShownLevel'>;
  menus: ShownMenu;
  windows: Pick<WindowText, 'gameMessages'>;
}

/** All that the page needs to draw a game that is already running. */
export function sendReconnectSnapshot(parts: SnapshotParts): void {
  const { host, callbacks, commands, mapCells, status, menus, windows } = parts;
  host.emit({ type: 'clear_scene', levelIdentity: status.resolveShownLevel(), rooms: mapCells.rooms });
  commands.emitExtendedCommands('snapshot');
  const tiles = [...mapCells.gameMap.values()];
  // 1200 tiles go out as batches of 500, 500 and 200.
  for (let first = 0; first < tiles.length; first += SNAPSHOT_BATCH_TILES) {
    host.emit({ type: 'map_glyph_batch', tiles: tiles.slice(first, first + SNAPSHOT_BATCH_TILES) });
  }
  host.emit({ type: 'player_position', ...callbacks.playerPosition });
  for (const update of status.latestStatusUpdates.values()) host.emit(update);
  // Each item is copied, so a later change to a field of the session's own item does not alter the
  // emitted event.
  const items = menus.latestInventoryItems.map((item) => ({ ...item }));
  host.emit({ type: 'inventory_update', items, window: INVENTORY_WINDOW });
  // The negative start takes the last 30 messages in their stored order, or all when there are
  // fewer.
  for (const { text, window, attr } of windows.gameMessages.slice(-SNAPSHOT_MESSAGES)) {
    host.emit({ type: 'text', text, window, attr });
  }
}
