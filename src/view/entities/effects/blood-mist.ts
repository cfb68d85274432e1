import type { WorldView } from '../../world-view';
import type { BloodEffectSpawnOptions, DamageEffectKind } from './effect-options';

export class BloodMist {
  constructor(readonly view: Pick<WorldView, 'core' | 'stage' | 'bloodGround'>) {}

  spawnBloodEffects(
    _x: number,
    _y: number,
    _amount: number,
    _kind: DamageEffectKind,
    _options: BloodEffectSpawnOptions = {},
  ): void {}

  /** True while a droplet flies. */
  updateDamageParticles(_stepSeconds: number): boolean {
    return false;
  }

  clearBloodMistParticles(): void {}

  dispose(): void {}
}
