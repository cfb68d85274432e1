import type { RuntimeEventOf } from '../../../runtime/protocol';
import { isKnownPlayerTile } from '../../map/player-tile';
import { getTileKey } from '../../map/tile-key';
import type { MapCell } from '../../view-core';
import type { WorldView } from '../../world-view';
import { getTrackedEntityMoveTransitionId } from '../move-transition';
import { resolveDamageEffectDirectionFromTiles } from './attack-direction';

// The game's own reports of fights. They tell who struck whom, but not the hero's blows: see `CombatMessages`.

/** In these reports. */
const HERO_ID = 0;

type ReportParts = Pick<
  WorldView,
  | 'core'
  | 'monsterTracker'
  | 'entityBillboards'
  | 'moveTransitions'
  | 'combatLedger'
  | 'damageEffects'
  | 'damageRumble'
  | 'messageSoundHooks'
>;

export function showMonsterAttack(view: ReportParts, event: RuntimeEventOf<'monster_attack'>): void {
  const { attackerId, targetId, targetX, targetY } = event;
  const cell = findEntity(view, targetId, toCell(targetX, targetY));
  if (!cell) return;
  const direction = resolveDamageEffectDirectionFromTiles(findEntity(view, attackerId), cell);
  if (targetId === HERO_ID) view.combatLedger.heroStruckFrom = direction;
  else if (attackerId === null) view.combatLedger.noteMissileHit(cell);
  else if (isSeen(view, attackerId) || isSeen(view, targetId)) {
    view.damageEffects.triggerDamageEffectsAtTile(cell.x, cell.y, 1, 'hit', direction);
  }
}

export function showMonsterKill(view: ReportParts, event: RuntimeEventOf<'monster_killed'>): void {
  const { monsterId, killerId } = event;
  if (killerId === HERO_ID) showKillByHero(view, event);
  else if (isSeen(view, monsterId) || isSeen(view, killerId)) {
    showDeath(view, event, findEntity(view, monsterId, toCell(event.x, event.y)));
    view.messageSoundHooks.playOtherMonsterKilledSound();
    view.combatLedger.noteReportedDeath('byOthers');
  }
  if (monsterId === null) return;
  // The slain go no further.
  view.moveTransitions.finishEntityMoveTransition(getTrackedEntityMoveTransitionId(monsterId));
  view.monsterTracker.forgetMonster(monsterId);
}

function showKillByHero(view: ReportParts, event: RuntimeEventOf<'monster_killed'>): void {
  const cell = findEntity(view, event.monsterId, toCell(event.x, event.y));
  const told = view.combatLedger.takeToldKill();
  if (!told) {
    view.combatLedger.noteReportedDeath('byHero');
    view.damageRumble.triggerPlayerKillRumble();
  }
  // The message may not have told where.
  const isShown = told?.cell && told.cell.x === cell?.x && told.cell.y === cell.y;
  if (!isShown) showDeath(view, event, cell);
}

function showDeath(
  view: ReportParts,
  { monsterId, killerId }: RuntimeEventOf<'monster_killed'>,
  cell: MapCell | null,
): void {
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

/** The game reports what happens out of the hero's sight as well. */
function isSeen({ monsterTracker }: ReportParts, id: number | null): boolean {
  return id !== null && monsterTracker.runtimeMonsterTileKeyById.has(id);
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
