import type { WorldView } from '../../world-view';

/** Works out from the game's messages whom the hero's blows hit. */
export class CombatMessages {
  constructor(readonly view: Pick<WorldView, 'core' | 'damageEffects'>) {}

  /** The cell that the player clicked, tapped or confirmed, before it is sent to the game. */
  setPendingPointerAttackTargetFromTile(_x: number, _y: number): void {}

  isMonsterAttackTargetTile(_x: number, _y: number): boolean {
    return false;
  }
}
