import type { WorldView } from '../../world-view';

/** What painting needs to know of a piece that falls to the ground. */
export interface FallenShard {
  x: number;
  y: number;
  velocityX: number;
  velocityY: number;
  /** Of the piece, in world units. */
  size: number;
  /** How often it has touched the ground before. */
  groundImpactCount: number;
}

export class BloodGround {
  constructor(readonly view: Pick<WorldView, 'core' | 'stage'>) {}

  paintBloodGroundFromShardImpact(_shard: FallenShard, _speed: number, _intensity = 1): void {}

  /** For every frame, after all that paint. */
  syncBloodGroundTexture(): void {}

  clearLevel(): void {}

  dispose(): void {}
}
