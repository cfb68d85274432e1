import { Color } from 'three';
import type { GlyphEffectKind } from '../../glyphs/cell-classifier';
import { CalmingPulse } from '../scene/calming-pulse';
import type { MapCell } from '../view-core';
import type { WorldView } from '../world-view';
import { getGasBillboardKey, type TileKey } from './tile-key';

/** A number that warns of somebody stands still, and so does the ground under it. */
type PulsingEffect = Exclude<GlyphEffectKind, 'warning'>;

/** How far the brightness swings to each side. The ground under a ray must not become a dark square. */
const SWINGS: Readonly<Record<PulsingEffect, number>> = {
  zap: 0.05,
  explode: 0.05,
  swallow: 0.28,
};

/** From cell to cell, so that nobody sees that all gas has one picture. */
const TURN_OF_GAS = 2.4;

/**
 * Lets the cells that show a spell, an explosion or the inside of a monster pulse, and gas billow. Their colours are the
 * game's.
 */
export class EffectTilePulse {
  private readonly pulsingCells = new Map<TileKey, MapCell & { swing: number }>();
  private readonly pulse = new CalmingPulse();
  private readonly tint = new Color();

  constructor(private readonly view: Pick<WorldView, 'cellMeshes' | 'entityBillboards'>) {}

  clearLevel(): void {
    this.pulsingCells.clear();
  }

  /** Told of every cell that is drawn, and has no tint then. */
  setEffect(key: TileKey, { x, y }: MapCell, kind: GlyphEffectKind | null): void {
    if (!kind || kind === 'warning') {
      this.pulsingCells.delete(key);
      return;
    }
    this.pulsingCells.set(key, { x, y, swing: SWINGS[kind] });
    this.pulse.start();
  }

  /** Each frame. True while there is something that still pulses. */
  updateEffectAnimations(timeMs: number): boolean {
    const strength = this.pulse.getStrength(timeMs);
    for (const [key, { x, y, swing }] of this.pulsingCells) {
      // A wave that runs across the map, so that neighbours pulse out of step.
      const wave = Math.sin(timeMs / 240 + 0.2 * (x - y));
      this.view.cellMeshes.setTint(key, this.tint.setScalar(1 - strength * swing * (1 - wave)));
      this.turnGas(key, TURN_OF_GAS * (x + 3 * y) + strength * 0.4 * Math.sin(timeMs / 1100 + x - y));
    }
    return this.pulsingCells.size > 0 && strength > 0;
  }

  private turnGas(key: TileKey, angle: number): void {
    const gas = this.view.entityBillboards.monsterBillboards.get(getGasBillboardKey(key));
    if (gas) gas.material.rotation = angle;
  }
}
