/*
 * Keeps at most one armed check, held in four fields that are set together, and turns it into
 * events for the page. Questions, answers, menu choices, steps and printed lines yield a reason or
 * nothing, and a reason of lower priority can't displace the armed one. A running check first
 * compares the recorded map with the snapshot of the item, then looks for a pushed boulder, and
 * asks the game's helper last, because the first two work even while the game can't be called. A
 * check that gets no answer stays armed for the next trigger.
 */
import type { RuntimeMenuItem } from '../../protocol';
import type { GameHost } from '../game/game-host';
import type { InputRequests } from '../input/input-requests';
import type { PositionInput } from '../input/position-input';
import type { CallbackReports } from '../state/callback-reports';
import { getGameHelper } from './glyph-description';
import { isBoulderGlyph, isLootLikeGlyph, isLootLikeRuntimeMapTile } from './glyph-kinds';
import type { MapCells } from './map-cells';
import { isSameCell, type MapPosition, truncatePosition } from './map-position';
import {
  getPostActionPlayerTileRefreshReasonForAnsweredYnQuestion,
  getPostActionPlayerTileRefreshReasonForMenuItem,
  getPostActionPlayerTileRefreshReasonForQuestion,
  getPostActionPlayerTileRefreshReasonPriority,
  isAutopickupInventoryAssignmentRawPrint,
  type PostActionPlayerTileRefreshReason,
} from './post-action-reasons';
import type { TileRefresh } from './tile-refresh';
import {
  buildUnderPlayerItemSnapshotFromRuntimeMapTile,
  doesRuntimeMapTileMatchUnderPlayerSnapshot,
  emitUnderPlayerItemGlyphIfAvailableAt,
  type UnderPlayerItemSnapshot,
} from './under-player-item';

interface PlayerTileParts {
  host: GameHost;
  callbacks: CallbackReports;
  mapCells: Pick<MapCells, 'tileAt'>;
  /**
   * Has to be consulted before a game helper is called, since the game can't be asked at every
   * moment.
   */
  tileRefresh: Pick<TileRefresh, 'canQueryWasmHelpers'>;
  input: Pick<InputRequests, 'awaitingQuestionInput'>;
  position: Pick<PositionInput, 'isChoosingPosition'>;
}

/**
 * Tells the page which item lies under the hero, whom the game draws over it. The game changes the cell only
 * after it has carried an action out, so a check is armed with the action and runs when the game next asks
 * for a key or reports a change of inventory.
 */
export class PlayerTileRefresh {
  /** Null while nothing is armed. */
  pendingPostActionPlayerTileRefreshReason: PostActionPlayerTileRefreshReason | null = null;
  /** The cell that the hero must reach first; null for wherever the hero stands. */
  pendingPostActionPlayerTileRefreshTarget: MapPosition | null = null;
  /** The item seen on the target when the check was armed. */
  pendingPostActionPlayerTileRefreshSnapshot: UnderPlayerItemSnapshot | null = null;
  /** Where that item goes if the hero pushes it; null for what can't be pushed there. */
  private pendingPushCell: MapPosition | null = null;

  constructor(private readonly parts: PlayerTileParts) {}

  // --- arming

  armPendingPostActionPlayerTileRefreshByReason(
    reason: PostActionPlayerTileRefreshReason,
    context: string,
    target: MapPosition | null = null,
    snapshot: UnderPlayerItemSnapshot | null = null,
    pushCell: MapPosition | null = null,
  ): void {
    const armed = this.pendingPostActionPlayerTileRefreshReason;
    const priority = getPostActionPlayerTileRefreshReasonPriority(reason);
    // Strictly greater, so a new reason of equal priority replaces the older one. When the armed
    // one wins, its target, snapshot and push cell stay untouched as well.
    if (armed && getPostActionPlayerTileRefreshReasonPriority(armed) > priority) {
      console.log(
        `Keeping existing post-action top-item check (${armed}) instead of lower-priority (${reason}) ${context}`,
      );
      return;
    }
    this.pendingPostActionPlayerTileRefreshReason = reason;
    // Whole numbers are needed here, because the target is later compared exactly with the hero's
    // truncated cell.
    this.pendingPostActionPlayerTileRefreshTarget = truncatePosition(target);
    // A copy, so that a later change to the caller's object can't alter what the map is compared
    // with.
    this.pendingPostActionPlayerTileRefreshSnapshot = snapshot ? { ...snapshot } : null;
    // Overwritten even with null. Otherwise the push cell of an earlier step could be paired with
    // the item of this one.
    this.pendingPushCell = pushCell;
    console.log(
      `Armed post-action top-item check (${reason}) ${context}`,
      this.pendingPostActionPlayerTileRefreshTarget,
    );
  }

  private clearPendingPostActionPlayerTileRefreshByReason(
    reason: PostActionPlayerTileRefreshReason,
    context: string,
  ): void {
    // A check armed for another reason is not the caller's to drop, so it stays.
    if (this.pendingPostActionPlayerTileRefreshReason === reason)
      this.clearPendingPostActionPlayerTileRefresh(context);
  }

  private clearPendingPostActionPlayerTileRefresh(context: string): void {
    // Read before the fields are reset, because the log line below still needs it.
    const reason = this.pendingPostActionPlayerTileRefreshReason;
    if (!reason) return;
    this.forgetPendingRefresh();
    console.log(`Cleared post-action top-item check (${reason}) ${context}`);
  }

  /** For shutdown. */
  forgetPendingRefresh(): void {
    this.pendingPostActionPlayerTileRefreshReason = null;
    this.pendingPostActionPlayerTileRefreshTarget = null;
    this.pendingPostActionPlayerTileRefreshSnapshot = null;
    this.pendingPushCell = null;
  }

  /**
   * A check for the item underfoot is tied to the cell where the hero stood. A step to another
   * cell makes it stale, while a step to the same cell keeps it. Checks with other reasons are not
   * affected.
   */
  private clearPendingCurrentPlayerPickupRefreshIfTargetDiffers(x: number, y: number, context: string): void {
    const target = this.pendingPostActionPlayerTileRefreshTarget;
    if (target && target.x === x && target.y === y) return;
    const cause = target ? `new target ${x},${y} differs from ${target.x},${target.y}` : 'missing target';
    this.clearPendingPostActionPlayerTileRefreshByReason(
      'pickup-current-player-tile',
      `${context} (${cause})`,
    );
  }

  armPendingPostActionPlayerTileRefreshForQuestion(question: string): void {
    // Null for a question that has nothing to do with items on the floor; the check armed before
    // then stays. A question gives no target, so its check runs wherever the hero stands.
    const reason = getPostActionPlayerTileRefreshReasonForQuestion(question);
    if (reason) this.armPendingPostActionPlayerTileRefreshByReason(reason, `for question "${question}"`);
  }

  armPendingPostActionPlayerTileRefreshForAnsweredYnQuestion(question: string, answer: string): void {
    // The answer counts as well as the question: agreeing to eat a corpse on the floor arms a
    // check, declining does not.
    const reason = getPostActionPlayerTileRefreshReasonForAnsweredYnQuestion(question, answer);
    if (!reason) return;
    const context = `for answered Y/N question "${question}" with input "${answer}"`;
    this.armPendingPostActionPlayerTileRefreshByReason(reason, context);
  }

  armPendingPostActionPlayerTileRefreshForMenuInteraction(
    question: string,
    item: Pick<RuntimeMenuItem, 'text'> | null,
    context: string,
  ): void {
    // The question decides first. The text of the chosen item is looked at only if the question
    // gives no reason, as in a general menu with an entry such as "Pick up items".
    const questionReason = getPostActionPlayerTileRefreshReasonForQuestion(question);
    if (questionReason) {
      this.armPendingPostActionPlayerTileRefreshByReason(
        questionReason,
        `${context} via question "${question}"`,
      );
      return;
    }
    const itemReason = getPostActionPlayerTileRefreshReasonForMenuItem(item);
    if (!itemReason) return;
    this.armPendingPostActionPlayerTileRefreshByReason(
      itemReason,
      `${context} via menu item "${item?.text}"`,
    );
  }

  maybeArmPendingPostActionPlayerTileRefreshForLootMoveTarget(
    targetX: number,
    targetY: number,
    context: string,
  ): void {
    const target = truncatePosition({ x: targetX, y: targetY });
    // During a question or while a position is being chosen, the input belongs to that prompt and
    // moves nobody.
    if (!target || this.isAnsweringOrAiming()) return;
    this.clearPendingCurrentPlayerPickupRefreshIfTargetDiffers(target.x, target.y, context);
    // Taken from the session's own record, so a step can be armed even while the game can't be
    // asked.
    const tile = this.parts.mapCells.tileAt(target.x, target.y);
    // A step to a cell without an item, or to one that is not recorded, also ends the check of an
    // earlier step, since the hero is now heading elsewhere.
    if (!isLootLikeRuntimeMapTile(tile)) {
      const cause = `${context} (target is not loot-like)`;
      this.clearPendingPostActionPlayerTileRefreshByReason('move-onto-lootlike-tile', cause);
      return;
    }
    // Has to be taken now: after the step the hero is drawn over the cell and the record no longer
    // shows the item.
    const snapshot = buildUnderPlayerItemSnapshotFromRuntimeMapTile(tile);
    this.armPendingPostActionPlayerTileRefreshByReason(
      'move-onto-lootlike-tile',
      context,
      target,
      snapshot,
      this.findPushCell(target),
    );
  }

  /** Where a boulder on the cell would go, which is one step away from the hero. */
  private findPushCell({ x, y }: MapPosition): MapPosition | null {
    const { mapCells } = this.parts;
    const hero = this.playerCell();
    // For any other item the push cell is null, so a similar item that happens to lie beyond it is
    // never taken for a pushed one.
    if (!hero || !isBoulderGlyph(mapCells.tileAt(x, y)?.glyph)) return null;
    const [stepX, stepY] = [x - hero.x, y - hero.y];
    // Either axis may be 0, but the larger distance must be exactly 1. At 0 the hero already
    // stands there, and from farther off the direction of the last step is unknown.
    if (Math.max(Math.abs(stepX), Math.abs(stepY)) !== 1) return null;
    // The same step once more: with the hero at 5,5 and the boulder at 6,4 the step is 1,-1 and
    // the push cell 7,3.
    const pushCell = { x: x + stepX, y: y + stepY };
    // Where another boulder lies, there is no room for it.
    return isBoulderGlyph(mapCells.tileAt(pushCell.x, pushCell.y)?.glyph) ? null : pushCell;
  }

  maybeArmPendingPostActionPlayerTileRefreshForCurrentPlayerLoot(context: string): void {
    const player = this.playerCell();
    if (!player || this.isAnsweringOrAiming()) return;
    const reason = 'pickup-current-player-tile';
    // Whether an item lies there can't be known yet, so the check is armed anyway, and the game is
    // asked when it runs.
    if (!this.parts.tileRefresh.canQueryWasmHelpers()) {
      const optimistic = `${context} (optimistic arm while helpers unavailable)`;
      this.armPendingPostActionPlayerTileRefreshByReason(reason, optimistic, player);
      return;
    }
    const topItemGlyph = getGameHelper('topItemGlyphUnderPlayer');
    // A build without this helper can't tell, so whatever is armed stays as it is.
    if (!topItemGlyph) return;
    // A failing call is logged and leaves the armed check unchanged, since it says nothing about
    // the cell.
    try {
      if (!isLootLikeGlyph(topItemGlyph())) {
        const cause = `${context} (no loot-like top item under player)`;
        this.clearPendingPostActionPlayerTileRefreshByReason(reason, cause);
        return;
      }
    } catch (error) {
      console.log('[WARN] maybeArmPendingPostActionPlayerTileRefreshForCurrentPlayerLoot failed:', error);
      return;
    }
    this.armPendingPostActionPlayerTileRefreshByReason(reason, context, player);
  }

  armPendingPostActionPlayerTileRefreshForAutopickupRawPrint(text: string): void {
    if (!isAutopickupInventoryAssignmentRawPrint(text, this.parts.host.runtimeVersion === 'slashem')) return;
    const player = this.playerCell();
    // The item was picked up where an armed step leads, if there is one, even if the hero's
    // reported position has not caught up. Without either cell there is nothing to check.
    const target = this.pendingPostActionPlayerTileRefreshTarget ?? player;
    if (!target) return;
    // The helper tells what lies under the hero, so its answer is of use only if the hero stands
    // on the target. An unknown hero position counts as a different cell.
    const canAsk = isSameCell(target, player) && this.parts.tileRefresh.canQueryWasmHelpers();
    if (
      canAsk &&
      emitUnderPlayerItemGlyphIfAvailableAt(this.parts, target.x, target.y, `inventory-assignment:${text}`)
    ) {
      // The page has its answer, so the check is dropped whatever its reason was; the next key
      // request would only repeat it.
      this.clearPendingPostActionPlayerTileRefresh(
        `inventory-assignment raw_print "${text}" (immediate helper refresh)`,
      );
      return;
    }
    // No answer yet, so the check is left for the next trigger, unless a reason of higher priority
    // is already armed.
    const context = `for inventory-assignment raw_print "${text}"`;
    this.armPendingPostActionPlayerTileRefreshByReason('autopickup-raw-print', context, target);
  }

  private isAnsweringOrAiming(): boolean {
    return this.parts.input.awaitingQuestionInput || this.parts.position.isChoosingPosition();
  }

  private playerCell(): MapPosition | null {
    // Null until the game has reported a position made of numbers; callers then arm or check
    // nothing.
    return truncatePosition(this.parts.callbacks.playerPosition);
  }

  // --- checking

  /** For `shim_nh_poskey` and `shim_update_inventory`: runs the armed check and disarms it when it has answered. */
  refreshPendingPostActionPlayerTile(trigger: 'nh_poskey' | 'inventory_update'): void {
    // False means that no answer was given, and everything stays armed for the next trigger.
    if (!this.maybeRefreshPendingPostActionPlayerTile(trigger)) return;
    this.pendingPostActionPlayerTileRefreshReason = null;
    // The target must go too, because the handling of picked-up items reads it without looking at
    // the reason. The snapshot and the push cell may remain: nothing reads them without a reason,
    // and the next arming overwrites both.
    this.pendingPostActionPlayerTileRefreshTarget = null;
  }

  /**
   * Tries the sources of an answer in order and returns true once the page has been told.
   */
  private maybeRefreshPendingPostActionPlayerTile(trigger: string): boolean {
    const reason = this.pendingPostActionPlayerTileRefreshReason;
    const player = this.playerCell();
    if (!reason || !player) return false;
    const { x, y } = player;
    const target = this.pendingPostActionPlayerTileRefreshTarget;
    // The game may ask for a key before the hero has arrived. Checking then would report the item
    // of the wrong cell.
    if (target && !isSameCell(target, player)) {
      console.log(
        `Waiting to refresh pending action (${reason}) until player reaches (${target.x}, ${target.y}) [trigger=${trigger}, current=(${x}, ${y})]`,
      );
      return false;
    }
    const checkTrigger = `post-action:${reason}:${trigger}`;
    // Both attempts below use the recorded map alone, so they come before the question whether the
    // game can be called.
    if (reason === 'move-onto-lootlike-tile' && this.pendingPostActionPlayerTileRefreshSnapshot) {
      // While the cell still shows the item, the snapshot is the answer. Once something else is
      // drawn there, such as the hero, the item may lie underneath or may have been pushed away.
      if (this.isPendingItemStillOnTarget())
        return this.emitUnderPlayerItemGlyphFromPendingSnapshot(checkTrigger);
      if (this.maybeEmitConfirmedBoulderPushEventFromRuntimeMap(trigger)) return true;
    }
    // Returning false keeps the check armed, so a later trigger asks again.
    if (!this.parts.tileRefresh.canQueryWasmHelpers()) {
      console.log(
        `Deferring post-action top-item check (${reason}) until helpers are queryable [trigger=${trigger}]`,
      );
      return false;
    }
    console.log(
      `Checking under-player top item after pending action (${reason}) [trigger=${trigger}] at (${x}, ${y})`,
    );
    return emitUnderPlayerItemGlyphIfAvailableAt(this.parts, x, y, checkTrigger);
  }

  private isPendingItemStillOnTarget(): boolean {
    const target = this.pendingPostActionPlayerTileRefreshTarget;
    const tile = target && this.parts.mapCells.tileAt(target.x, target.y);
    return doesRuntimeMapTileMatchUnderPlayerSnapshot(tile, this.pendingPostActionPlayerTileRefreshSnapshot);
  }

  /**
   * A push counts as confirmed when the push cell now shows the very item that the snapshot took
   * from the target. For a boulder seen at 6,5 by a hero at 5,5, that is a match at 7,5.
   */
  private maybeEmitConfirmedBoulderPushEventFromRuntimeMap(trigger: string): boolean {
    const target = this.pendingPostActionPlayerTileRefreshTarget;
    const snapshot = this.pendingPostActionPlayerTileRefreshSnapshot;
    const pushCell = this.pendingPushCell;
    // No push cell means that the item was no boulder, had no room, or was not one step away; the
    // caller then asks the game.
    if (!target || !snapshot || !pushCell) return false;
    const pushedTo = this.parts.mapCells.tileAt(pushCell.x, pushCell.y);
    if (!doesRuntimeMapTileMatchUnderPlayerSnapshot(pushedTo, snapshot)) return false;
    // Sent before the report on the cell underfoot, so the page hears of the move first and then
    // of what the boulder has left behind.
    this.parts.host.emit({
      type: 'confirmed_boulder_push',
      fromX: target.x,
      fromY: target.y,
      toX: pushCell.x,
      toY: pushCell.y,
      ...snapshot,
    });
    const checkTrigger = `confirmed-boulder-push-runtime-map:${trigger}`;
    // Something else may have lain beneath the boulder, so the game is asked about the cell that
    // the hero has entered.
    const hasAsked =
      this.parts.tileRefresh.canQueryWasmHelpers() &&
      emitUnderPlayerItemGlyphIfAvailableAt(this.parts, target.x, target.y, checkTrigger);
    // Without an answer from the game the cell is reported as empty, so that the page doesn't go
    // on showing the boulder under the hero.
    if (!hasAsked) this.emitUnderPlayerItemGlyphClearedForPendingTarget(target, checkTrigger);
    // Resets all four fields; the reset in `refreshPendingPostActionPlayerTile` that follows on
    // true then changes nothing more.
    this.clearPendingPostActionPlayerTileRefresh(`confirmed boulder push runtime-map [trigger=${trigger}]`);
    return true;
  }

  private emitUnderPlayerItemGlyphFromPendingSnapshot(trigger: string): boolean {
    const target = this.pendingPostActionPlayerTileRefreshTarget;
    const snapshot = this.pendingPostActionPlayerTileRefreshSnapshot;
    // Without an event handler nothing is sent, and false keeps the check armed.
    if (!this.parts.host.eventHandler || !target || !snapshot) return false;
    const { x, y } = target;
    console.log(
      `Applying pending under-player item snapshot at (${x}, ${y}) [trigger=${trigger}] glyph=${snapshot.glyph}`,
    );
    this.parts.host.emit({ type: 'under_player_item_glyph', x, y, ...snapshot });
    return true;
  }

  private emitUnderPlayerItemGlyphClearedForPendingTarget({ x, y }: MapPosition, trigger: string): void {
    console.log(`Clearing pending under-player item target at (${x}, ${y}) [trigger=${trigger}]`);
    this.parts.host.emit({ type: 'under_player_item_glyph_cleared', x, y });
  }
}
