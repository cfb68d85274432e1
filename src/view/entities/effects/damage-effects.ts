import type { WorldView } from '../../world-view';
import type { DamageEffectKind, DamageEffectOptions } from './effect-options';

/** The one door to all that shows a blow: flashes, shakes, blood, pieces and numbers. */
export class DamageEffects {
  constructor(
    readonly view: Pick<
      WorldView,
      'core' | 'bloodMist' | 'bloodGround' | 'billboardShatter' | 'damageNumbers'
    >,
  ) {}

  triggerDamageEffectsAtTile(
    _x: number,
    _y: number,
    _amount: number,
    _kind: DamageEffectKind = 'hit',
    _options: DamageEffectOptions = {},
  ): void {}

  /** True while an effect still moves. */
  updateDamageEffects(stepSeconds: number): boolean {
    const { bloodMist, billboardShatter, bloodGround, damageNumbers } = this.view;
    const isMisty = bloodMist.updateDamageParticles(stepSeconds);
    const isBreaking = billboardShatter.updateMonsterBillboardShardParticles(stepSeconds);
    // Once, after all that paint on the ground.
    bloodGround.syncBloodGroundTexture();
    const areNumbersUp = damageNumbers.update(stepSeconds);
    return isMisty || isBreaking || areNumbersUp;
  }

  clearDamageEffects(): void {
    this.view.bloodMist.clearBloodMistParticles();
    this.view.billboardShatter.clearMonsterBillboardShardParticles();
    this.view.damageNumbers.clear();
  }
}
