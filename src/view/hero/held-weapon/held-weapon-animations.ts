import type { WorldView } from '../../world-view';

export class HeldWeaponAnimations {
  constructor(readonly view: Pick<WorldView, 'core' | 'combatMessages' | 'messageSoundHooks'>) {}

  /** For every message, before its blows are shown. */
  captureFpsHeldWeaponSwipeFromCombatMessage(_text: string): void {}

  /** True when the blow has already been heard as a miss. */
  consumeFpsHeldWeaponMissedAttackMessageSoundSuppression(_text: string): boolean {
    return false;
  }

  clearFpsHeldWeaponAnimationState(): void {}
}
