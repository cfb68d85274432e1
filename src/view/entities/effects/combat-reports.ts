import type { RuntimeEventOf } from '../../../runtime/protocol';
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
  | 'moveTransitions'
  | 'combatMessages'
  | 'damageEffects'
  | 'damageRumble'
  | 'messageSoundHooks'
>;

export function showMonsterAttack(view: ReportParts, event: RuntimeEventOf<'monster_attack'>): void {
  const cell = findEntity(view, event.targetId) ?? toCell(event.targetX, event.targetY);
  if (!cell) return;
  const direction = resolveDamageEffectDirectionFromTiles(findEntity(view, event.attackerId), cell);
  view.damageEffects.triggerDamageEffectsAtTile(cell.x, cell.y, 1, 'hit', direction);
}

export function showMonsterKill(view: ReportParts, event: RuntimeEventOf<'monster_killed'>): void {
  const { monsterId, killerId } = event;
  const cell = findEntity(view, monsterId) ?? toCell(event.x, event.y);
  const isByHero = killerId === HERO_ID;
  const known = isByHero ? view.combatMessages.takeDefeatFromMessage() : null;
  if (isByHero && !known) view.damageRumble.triggerPlayerKillRumble();
  if (cell && !(known?.cell?.x === cell.x && known.cell.y === cell.y)) {
    const direction = resolveDamageEffectDirectionFromTiles(findEntity(view, killerId), cell);
    const billboardShatter = monsterId === null ? undefined : { runtimeMonsterId: monsterId };
    const options = { ...direction, billboardShatter };
    view.damageEffects.triggerDamageEffectsAtTile(cell.x, cell.y, 1, 'defeat', options);
  }
  if (!isByHero) view.messageSoundHooks.playOtherMonsterKilledSound();
  // Last, as the effects may take a while on a slow device.
  view.combatMessages.suppressMonsterKillMessageHeuristics();
  if (monsterId === null) return;
  // The slain go no further.
  view.moveTransitions.finishEntityMoveTransition(getTrackedEntityMoveTransitionId(monsterId));
  view.monsterTracker.forgetMonster(monsterId);
}

function findEntity({ core, monsterTracker }: ReportParts, id: number | null): MapCell | null {
  if (id === HERO_ID) return core.hasSeenPlayerPosition ? core.playerPos : null;
  return id === null ? null : monsterTracker.resolveRuntimeMonsterLastSeenTileById(id);
}

function toCell(x: number | null, y: number | null): MapCell | null {
  return x === null || y === null ? null : { x, y };
}
