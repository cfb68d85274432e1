import type { WorldView } from '../../world-view';
import { loadNumberFont } from './number-canvas';
import { PlayerDamageNumbers } from './player-damage-numbers';
import { PlayerUiNumbers } from './player-ui-numbers';

export interface HealNumberOptions {
  label?: string;
  fillStyle?: string;
  scale?: number;
}

/** Numbers that fly up from the hero: what he loses as a part of the world, what he gains on the page. */
export class DamageNumbers {
  private readonly damage: PlayerDamageNumbers;
  private readonly gains: PlayerUiNumbers;
  private hasReportedFailure = false;

  constructor(view: Pick<WorldView, 'core' | 'stage' | 'pipeline' | 'cameras' | 'tileRenderer'>) {
    this.damage = new PlayerDamageNumbers(view);
    this.gains = new PlayerUiNumbers(view);
    loadNumberFont();
  }

  spawnPlayerDamageNumberParticle(x: number, y: number, amount: number): void {
    const label = `-${resolveShownAmount(amount)}`;
    this.attempt(() => this.damage.spawnPlayerDamageNumberParticle({ x, y }, label));
  }

  /** Over the hero, wherever he is. */
  spawnPlayerHealNumberParticle(
    _x: number,
    _y: number,
    amount: number,
    { label = `+${resolveShownAmount(amount)}`, fillStyle, scale }: HealNumberOptions = {},
  ): void {
    this.attempt(() => this.gains.spawnPlayerUiNumberParticle(label, fillStyle, scale));
  }

  /** True while a number is up. */
  update(stepSeconds: number): boolean {
    const isDamageUp = this.damage.updatePlayerDamageNumberParticles(stepSeconds);
    return this.gains.updatePlayerUiNumberParticles(stepSeconds) || isDamageUp;
  }

  clearPlayerDamageNumberParticles(): void {
    this.damage.clearPlayerDamageNumberParticles();
  }

  clear(): void {
    this.damage.clearPlayerDamageNumberParticles();
    this.gains.clearPlayerUiNumberParticles();
  }

  dispose(): void {
    this.clear();
    this.gains.dispose();
  }

  /** The game goes on without a number that the browser can't draw. */
  private attempt(spawn: () => void): void {
    try {
      spawn();
    } catch (error) {
      if (!this.hasReportedFailure) console.warn('Unable to draw the numbers over the hero.', error);
      this.hasReportedFailure = true;
    }
  }
}

function resolveShownAmount(amount: number): number {
  return Math.max(1, Math.round(Math.abs(amount)));
}
