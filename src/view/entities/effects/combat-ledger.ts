import type { EffectDirection } from './effect-options';

/** The game reports who strikes the hero; whether it hurt him, only his hit points will tell. */
export class CombatLedger {
  /** From where he was struck last. */
  heroStruckFrom: EffectDirection = {};

  /** Nothing more of it will come. */
  closeTurn(): void {
    this.heroStruckFrom = {};
  }
}
