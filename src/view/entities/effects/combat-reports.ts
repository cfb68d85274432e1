import type { RuntimeEventOf } from '../../../runtime/protocol';
import { getMapDirectionOfYaw } from '../../input/devices/camera-relative-direction';
import { isKnownPlayerTile } from '../../map/player-tile';
import { getTileKey } from '../../map/tile-key';
import type { MapCell } from '../../view-core';
import type { WorldView } from '../../world-view';
import { getTrackedEntityMoveTransitionId } from '../move-transition';
import { resolveDamageEffectDirectionFromTiles } from './attack-direction';

// The game itself reports who strikes and slays whom.

/** In these reports. */
const HERO_ID = 0;

type ReportParts = Pick<
  WorldView,
  | 'core'
  | 'cameras'
  | 'monsterTracker'
  | 'entityBillboards'
  | 'moveTransitions'
  | 'combatLedger'
  | 'damageEffects'
  | 'damageRumble'
  | 'messageSoundHooks'
>;

export function showMonsterAttack(view: ReportParts, event: RuntimeEventOf<'monster_attack'>): void {
  const { targetId, targetX, targetY } = event;
  const attackerId = event.attackerId ?? HERO_ID;
  const isByHero = attackerId === HERO_ID;
  const place = findEntity(view, targetId, toCell(targetX, targetY));
  if (!place) return;
  const cell = isByHero && isKnownPlayerTile(view.core, place) ? findFleshBeforeHero(view) : place;
  const direction = resolveDamageEffectDirectionFromTiles(findEntity(view, attackerId), cell);
  if (targetId === HERO_ID) {
    view.combatLedger.heroStruckFrom = direction;
    return;
  }
  if (isByHero) view.damageRumble.triggerOutgoingDamageRumble();
  if (isSeen(view, targetId, cell) || (isByHero && feelsHit(view, targetId, cell)))
    view.damageEffects.triggerDamageEffectsAtTile(cell.x, cell.y, 1, 'hit', direction);
}

export function showMonsterKill(view: ReportParts, event: RuntimeEventOf<'monster_killed'>): void {
  const { monsterId, killerId } = event;
  if (killerId === HERO_ID) {
    view.damageRumble.triggerPlayerKillRumble();
    showDeath(view, event);
  } else if (isSeen(view, monsterId, toCell(event.x, event.y))) {
    showDeath(view, event);
    view.messageSoundHooks.playOtherMonsterKilledSound();
  }
  if (monsterId === null) return;
  // The slain go no further.
  view.moveTransitions.finishEntityMoveTransition(getTrackedEntityMoveTransitionId(monsterId));
  view.monsterTracker.forgetMonster(monsterId);
}

function showDeath(view: ReportParts, event: RuntimeEventOf<'monster_killed'>): void {
  const { monsterId, killerId } = event;
  const cell = findEntity(view, monsterId, toCell(event.x, event.y));
  if (!cell) return;
  const direction = resolveDamageEffectDirectionFromTiles(findEntity(view, killerId), cell);
  const billboardShatter = monsterId === null ? undefined : { runtimeMonsterId: monsterId };
  view.damageEffects.triggerDamageEffectsAtTile(cell.x, cell.y, 1, 'defeat', {
    ...direction,
    billboardShatter,
  });
  // The cell may show the ray that has slain him for a while longer, and he would stand in it.
  if (!isKnownPlayerTile(view.core, cell)) {
    view.entityBillboards.removeMonsterBillboard(getTileKey(cell.x, cell.y));
  }
}

/** The game reports what happens out of the hero's sight as well. His steed is with him. */
function isSeen({ core, monsterTracker }: ReportParts, id: number | null, cell: MapCell | null): boolean {
  const isShown = id !== null && monsterTracker.runtimeMonsterTileKeyById.has(id);
  return isShown || (cell !== null && isKnownPlayerTile(core, cell));
}

/** Whoever has engulfed the hero is all around him. */
function findFleshBeforeHero({ core, cameras }: ReportParts): MapCell {
  const { dx, dy } = getMapDirectionOfYaw(cameras.getActiveFpsAimYaw());
  return { x: core.playerPos.x + dx, y: core.playerPos.y + dy };
}

/** The hero may strike somebody unseen at his side, or whom his own ray hides. */
function feelsHit({ core, monsterTracker }: ReportParts, id: number | null, { x, y }: MapCell): boolean {
  const { playerPos } = core;
  const lastSeen = id === null ? null : monsterTracker.resolveRuntimeMonsterLastSeenTileById(id);
  const isBeside = Math.max(Math.abs(x - playerPos.x), Math.abs(y - playerPos.y)) <= 1;
  return isBeside || (lastSeen?.x === x && lastSeen.y === y);
}

/** Who isn't to be seen may be elsewhere by now than where he was; the game tells. */
function findEntity(
  { core, monsterTracker }: ReportParts,
  id: number | null,
  toldCell: MapCell | null = null,
): MapCell | null {
  if (id === HERO_ID) return core.hasSeenPlayerPosition ? core.playerPos : null;
  return toldCell ?? (id === null ? null : monsterTracker.resolveRuntimeMonsterLastSeenTileById(id));
}

function toCell(x: number | null, y: number | null): MapCell | null {
  return x === null || y === null ? null : { x, y };
}
