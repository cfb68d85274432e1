import type { WorldView } from '../../world-view';
import type { MonsterBillboardShatterOptions } from './effect-options';

export class BillboardShatter {
  constructor(readonly view: Pick<WorldView, 'core' | 'stage' | 'entityBillboards' | 'bloodGround'>) {}

  /** True when pieces fly. */
  spawnMonsterBillboardShatterEffectAtTile(
    _x: number,
    _y: number,
    _options: MonsterBillboardShatterOptions = {},
  ): boolean {
    return false;
  }

  /** True while a piece moves or fades. */
  updateMonsterBillboardShardParticles(_stepSeconds: number): boolean {
    return false;
  }

  clearMonsterBillboardShardParticles(): void {}
}
