import { collapseText } from '../../../sounds/sound-effects';
import { isMonsterLikeBehavior } from '../../map/cell-behavior';
import { isKnownPlayerTile } from '../../map/player-tile';
import type { TileUpdate } from '../../map/terrain-memory';
import { getTileKey } from '../../map/tile-key';
import type { MapCell } from '../../view-core';
import type { WorldView } from '../../world-view';
import {
  type DirectionalAttackContext,
  isTileInDirectionalAttackPath,
  measureAimDistance,
  resolveDamageEffectDirectionFromTiles,
} from './attack-direction';
import {
  extractDamageAmountFromMessage,
  isAnyKillMessage,
  isMissileHitMessage,
  isMonsterDefeatMessage,
  isPlayerMeleeAttackMessage,
} from './combat-texts';

// All times are milliseconds of the wall clock.

/** So long the player's last direction tells whom a blow hits. */
const DIRECTION_WINDOW_MS = 900;
/** So long a click on a monster does. */
const POINTER_TARGET_WINDOW_MS = 1800;
/** A blow whose target isn't to be seen waits so long for it. */
const PENDING_DAMAGE_WINDOW_MS = 420;
const MOST_PENDING_DAMAGE = 8;

interface PointerAttackTargetContext extends MapCell {
  capturedAtMs: number;
}

interface PendingCharacterDamage {
  amount: number;
  createdAtMs: number;
  expectedDirection: DirectionalAttackContext;
}

type CombatParts = Pick<
  WorldView,
  | 'core'
  | 'terrainMemory'
  | 'tileRenderer'
  | 'entityBillboards'
  | 'monsterTracker'
  | 'messageSoundHooks'
  | 'damageRumble'
  | 'damageEffects'
  | 'combatLedger'
>;

/**
 * Works out from the game's messages whom the hero's blows hit. They don't tell where, but the player has just pointed
 * there.
 */
export class CombatMessages {
  /** Kills may be told long after the player pointed. */
  lastDirectionalAttackContext: DirectionalAttackContext | null = null;
  /** The hero throws, shoots, zaps or casts there. */
  isHeroShooting = false;
  private pendingPointerAttackTargetContext: PointerAttackTargetContext | null = null;
  /** The oldest first. */
  private pendingCharacterDamageQueue: PendingCharacterDamage[] = [];

  constructor(private readonly view: CombatParts) {}

  clearLevel(): void {
    this.lastDirectionalAttackContext = null;
    this.pendingPointerAttackTargetContext = null;
    this.pendingCharacterDamageQueue = [];
    this.isHeroShooting = false;
  }

  // --- where the player points

  setDirectionalAttack({ dx, dy }: Pick<DirectionalAttackContext, 'dx' | 'dy'>): void {
    const { x, y } = this.view.core.playerPos;
    this.lastDirectionalAttackContext = { dx, dy, originX: x, originY: y, capturedAtMs: Date.now() };
  }

  /** The cell that the player clicked, tapped or confirmed, before it is sent to the game. */
  setPendingPointerAttackTargetFromTile(x: number, y: number): void {
    const isTarget = this.isMonsterAttackTargetTile(x, y);
    this.pendingPointerAttackTargetContext = isTarget ? { x, y, capturedAtMs: Date.now() } : null;
    const { playerPos } = this.view.core;
    const [dx, dy] = [Math.sign(x - playerPos.x), Math.sign(y - playerPos.y)];
    if (dx !== 0 || dy !== 0) this.setDirectionalAttack({ dx, dy });
  }

  /** The player does something else. */
  forgetPointerAttackTarget(): void {
    this.pendingPointerAttackTargetContext = null;
  }

  /** Somebody or something stands there that the hero may strike. */
  isMonsterAttackTargetTile(x: number, y: number): boolean {
    const { core, entityBillboards } = this.view;
    if (isKnownPlayerTile(core, { x, y })) return false;
    return this.showsMonster({ x, y }) || entityBillboards.monsterBillboards.has(getTileKey(x, y));
  }

  /**
   * Who is on the way to a cell is drawn there only later, but the game may tell of him already. Whoever has engulfed the
   * hero is all around him.
   */
  private showsMonster({ x, y }: MapCell): boolean {
    const { core, tileRenderer, monsterTracker } = this.view;
    if (isKnownPlayerTile(core, { x, y })) return false;
    const key = getTileKey(x, y);
    const monsterId = monsterTracker.runtimeMonsterIdByTileKey.get(key);
    if (monsterId !== undefined) return monsterId > 0;
    const record = tileRenderer.tileMap.get(key);
    return record !== undefined && (record.isMonsterLikeCharacter || record.effectKind === 'swallow');
  }

  private findPointerTarget(): MapCell | null {
    const target = this.pendingPointerAttackTargetContext;
    return target && Date.now() - target.capturedAtMs <= POINTER_TARGET_WINDOW_MS ? target : null;
  }

  private getRecentDirectionalAttackContext(): DirectionalAttackContext | null {
    const context = this.lastDirectionalAttackContext;
    return context && Date.now() - context.capturedAtMs <= DIRECTION_WINDOW_MS ? context : null;
  }

  /** The nearest monster where the player pointed; on a slant, one beside the line only when none is on it. */
  private findDirectionalMonsterTarget(context: DirectionalAttackContext): MapCell | null {
    let nearest: MapCell | null = null;
    let shortest = Number.POSITIVE_INFINITY;
    for (const { tileX: x, tileY: y } of this.view.tileRenderer.tileMap.values()) {
      const distance = measureAimDistance(context, { x, y });
      if (distance >= shortest || !isTileInDirectionalAttackPath(context, { x, y })) continue;
      if (!this.showsMonster({ x, y })) continue;
      nearest = { x, y };
      shortest = distance;
    }
    return nearest;
  }

  // --- messages

  /** For every message, before it is logged. */
  captureCombatMessage(message: string): void {
    const { combatLedger, messageSoundHooks } = this.view;
    const text = collapseText(message);
    if (isMonsterDefeatMessage(text)) {
      if (!combatLedger.takeReportedDeath('byHero')) this.captureMonsterDefeat();
    } else if (isAnyKillMessage(text)) {
      if (!combatLedger.takeReportedDeath('byOthers')) messageSoundHooks.playOtherMonsterKilledSound();
    } else if (isPlayerMeleeAttackMessage(text)) this.captureDamage(text);
    else if (isMissileHitMessage(text)) this.captureMissileHit(text);
  }

  private captureMonsterDefeat(): void {
    this.view.damageRumble.triggerPlayerKillRumble();
    const cell = this.findPointerTarget() ?? this.findDefeatedInDirection();
    this.view.combatLedger.noteToldKill(cell);
    if (cell) this.view.damageEffects.triggerDamageEffectsAtTile(cell.x, cell.y, 1, 'defeat');
  }

  /** The slain may be gone from the map already: most were next to the hero. */
  private findDefeatedInDirection(): MapCell | null {
    const context = this.lastDirectionalAttackContext;
    if (!context) return null;
    const { dx, dy, originX, originY } = context;
    return this.findDirectionalMonsterTarget(context) ?? { x: originX + dx, y: originY + dy };
  }

  private captureDamage(text: string): void {
    const amount = extractDamageAmountFromMessage(text) ?? 1;
    this.view.damageRumble.triggerOutgoingDamageRumble();
    const direction = this.getRecentDirectionalAttackContext();
    const cell = this.findPointerTarget() ?? (direction && this.findDirectionalMonsterTarget(direction));
    if (cell) this.view.damageEffects.triggerDamageEffectsAtTile(cell.x, cell.y, amount);
    else if (direction) this.queuePendingCharacterDamage(amount, direction);
  }

  /** The game may have reported where. It doesn't for everything that the hero sends. */
  private captureMissileHit(text: string): void {
    const { combatLedger, damageEffects, damageRumble } = this.view;
    const reportedCell = combatLedger.takeMissileHit();
    const aim = this.isHeroShooting ? this.lastDirectionalAttackContext : null;
    const cell = reportedCell ?? (aim && this.findDirectionalMonsterTarget(aim));
    if (!cell) return;
    if (aim) damageRumble.triggerOutgoingDamageRumble();
    const direction = aim ? resolveDamageEffectDirectionFromTiles(this.view.core.playerPos, cell) : {};
    const amount = extractDamageAmountFromMessage(text) ?? 1;
    damageEffects.triggerDamageEffectsAtTile(cell.x, cell.y, amount, 'hit', direction);
  }

  // --- blows at somebody who isn't to be seen yet

  private queuePendingCharacterDamage(amount: number, expectedDirection: DirectionalAttackContext): void {
    this.pendingCharacterDamageQueue.push({ amount, createdAtMs: Date.now(), expectedDirection });
    if (this.pendingCharacterDamageQueue.length > MOST_PENDING_DAMAGE)
      this.pendingCharacterDamageQueue.shift();
  }

  /** For every cell that the game shows, after the monsters' places are known. */
  tryResolvePendingCharacterDamage(tile: TileUpdate): void {
    if (this.pendingCharacterDamageQueue.length === 0) return;
    const oldestMs = Date.now() - PENDING_DAMAGE_WINDOW_MS;
    const pending = this.pendingCharacterDamageQueue.filter(({ createdAtMs }) => createdAtMs >= oldestMs);
    this.pendingCharacterDamageQueue = pending;
    if (!this.isMonsterTile(tile)) return;
    const index = pending.findIndex((each) => isTileInDirectionalAttackPath(each.expectedDirection, tile));
    if (index < 0) return;
    const [{ amount }] = pending.splice(index, 1);
    this.view.damageEffects.triggerDamageEffectsAtTile(tile.x, tile.y, amount);
  }

  private isMonsterTile(tile: TileUpdate): boolean {
    const { core, terrainMemory } = this.view;
    if (tile.monsterId === 0 || isKnownPlayerTile(core, tile)) return false;
    return isMonsterLikeBehavior(terrainMemory.classifyTilePayload(tile));
  }
}
