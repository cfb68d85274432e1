export type DamageEffectKind = 'hit' | 'defeat';

/** In the world's plane, x to the east and y to the north: from the attacker toward who is hit. */
export interface EffectDirection {
  directionX?: number;
  directionY?: number;
}

export interface BloodEffectSpawnOptions extends EffectDirection {
  mistParticleCountMultiplier?: number;
  horizontalSpeedMultiplier?: number;
  verticalSpeedMultiplier?: number;
  /** To all sides, not in a cone. */
  radialSpread?: boolean;
}

export interface MonsterBillboardShatterOptions extends EffectDirection {
  /** Who is slain, as the game counts its monsters. */
  runtimeMonsterId?: number;
  /** The sprite goes from its cell. */
  removeSourceBillboard?: boolean;
  /** Pieces stay where they came to rest. */
  persistShardsOnGround?: boolean;
  splitTargetCountOverride?: number;
}

export interface DamageEffectOptions extends EffectDirection {
  bloodMistCountMultiplier?: number;
  radialBloodMistSpread?: boolean;
  bloodMistHorizontalSpeedMultiplier?: number;
  bloodMistVerticalSpeedMultiplier?: number;
  billboardShatter?: MonsterBillboardShatterOptions;
}
