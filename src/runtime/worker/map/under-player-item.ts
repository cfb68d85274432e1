/*
 * Deals with the item hidden by the hero in two ways. One works from map tiles alone: an object's
 * tile is turned into a snapshot, and another tile can be compared with it. The other asks the
 * game's helpers about the hero's cell and sends the page either the item's glyph with its look or
 * word that nothing is there. No state is kept here, so callers hold the snapshot.
 */
import type { MapCellAppearance, RuntimeMapTile } from '../../protocol';
import type { GameHost } from '../game/game-host';
import { countOrNull, truncatedOrNull } from '../game/runtime-numbers';
import type { CallbackReports } from '../state/callback-reports';
import { describeGlyphAt, getGameHelper, getGlyphDescriber, UNKNOWN_APPEARANCE } from './glyph-description';
import { isLootLikeGlyph } from './glyph-kinds';
import { isSameCell, truncatePosition } from './map-position';

// The item under the hero, whom the game draws over it.

/** An item as the map showed it before the hero stepped onto it. */
export interface UnderPlayerItemSnapshot extends MapCellAppearance {
  glyph: number;
}

/** Null unless the cell shows an object. */
export function buildUnderPlayerItemSnapshotFromRuntimeMapTile(
  tile: RuntimeMapTile | null | undefined,
): UnderPlayerItemSnapshot | null {
  const glyph = truncatedOrNull(tile?.glyph);
  // Glyph 0 is a number like any other, hence the comparison with null.
  if (!tile || glyph === null || !isLootLikeGlyph(glyph)) return null;
  return {
    glyph,
    char: tile.char || null,
    color: truncatedOrNull(tile.color),
    tileIndex: truncatedOrNull(tile.tileIndex),
    symidx: truncatedOrNull(tile.symidx),
  };
}

/** A value that one side lacks doesn't count against the match. */
export function doesRuntimeMapTileMatchUnderPlayerSnapshot(
  tile: RuntimeMapTile | null | undefined,
  snapshot: UnderPlayerItemSnapshot | null,
): boolean {
  if (!tile || !snapshot || truncatedOrNull(tile.glyph) !== snapshot.glyph) return false;
  // With tile index 40 and no symidx in the snapshot, a tile with 40 and symidx 7 matches, and one
  // with 41 doesn't. Character and colour aren't compared.
  return (['tileIndex', 'symidx'] as const).every(
    (field) => tile[field] === null || snapshot[field] === null || tile[field] === snapshot[field],
  );
}

/** Asks the game what lies under the hero; true when an event was sent about it. */
export function emitUnderPlayerItemGlyphIfAvailableAt(
  { host, callbacks }: { host: GameHost; callbacks: CallbackReports },
  requestedX: number,
  requestedY: number,
  trigger: string,
): boolean {
  const cell = truncatePosition({ x: requestedX, y: requestedY });
  const player = truncatePosition(callbacks.playerPosition);
  const topItemGlyph = getGameHelper('topItemGlyphUnderPlayer');
  // The helper takes no coordinates and speaks of the hero's cell alone, so a request for another
  // cell must stop here.
  if (!host.eventHandler || !cell || !isSameCell(cell, player) || !topItemGlyph) return false;
  const { x, y } = cell;
  let glyph: number | null;
  try {
    glyph = countOrNull(topItemGlyph());
  } catch (error) {
    console.log('[WARN] topItemGlyphUnderPlayer failed:', error);
    return false;
  }
  // Finding no item is news too: the page is told to clear the glyph, and the result is true.
  if (glyph === null) {
    console.log(`🧹 Under-player top item glyph cleared at (${x}, ${y}) [trigger=${trigger}]`);
    host.emit({ type: 'under_player_item_glyph_cleared', x, y });
    return true;
  }
  const describe = getGlyphDescriber(host.runtimeVersion);
  const failureText = '[WARN] Error decoding under-player item glyph:';
  const described = describeGlyphAt(describe, glyph, x, y, UNKNOWN_APPEARANCE, failureText);
  // The game's own tile index for the item comes first; the one from the description fills in when
  // that is null.
  const tileIndex = lookUpTopItemTileIndex() ?? described.tileIndex;
  console.log(
    `🎒 Under-player top item glyph at (${x}, ${y}) => ${glyph} (tileIndex=${tileIndex ?? 'n/a'}) [trigger=${trigger}]`,
  );
  // tileIndex follows the spread so that it replaces the described one.
  host.emit({ type: 'under_player_item_glyph', x, y, glyph, ...described, tileIndex, kind: 'obj' });
  return true;
}

/**
 * A failing lookup gives null instead of an exception, so the glyph event is still sent.
 */
function lookUpTopItemTileIndex(): number | null {
  try {
    return countOrNull(getGameHelper('topItemTileIndexUnderPlayer')?.());
  } catch (error) {
    console.log('[WARN] topItemTileIndexUnderPlayer failed:', error);
    return null;
  }
}
