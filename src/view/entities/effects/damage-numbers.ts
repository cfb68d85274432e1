import type { WorldView } from '../../world-view';

export interface HealNumberOptions {
  label?: string;
  fillStyle?: string;
  scale?: number;
}

export class DamageNumbers {
  constructor(readonly view: Pick<WorldView, 'core' | 'stage' | 'cameras'>) {}

  spawnPlayerDamageNumberParticle(_x: number, _y: number, _amount: number): void {}

  spawnPlayerHealNumberParticle(
    _x: number,
    _y: number,
    _amount: number,
    _options: HealNumberOptions = {},
  ): void {}

  /** True while a number is up. */
  update(_stepSeconds: number): boolean {
    return false;
  }

  clear(): void {}

  dispose(): void {}
}
