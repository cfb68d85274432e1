import { Color } from 'three';
import type { GlyphEffectKind } from '../../glyphs/cell-classifier';
import type { MapCell } from '../view-core';
import type { WorldView } from '../world-view';
import type { TileKey } from './tile-key';

const EFFECT_COLORS: Readonly<Record<GlyphEffectKind, Color>> = {
  warning: new Color(0xffd166),
  zap: new Color(0x7df9ff),
  explode: new Color(0xffb46b),
  swallow: new Color(0xd8a8ff),
};

/** Lets the cells that show a spell, an explosion or a warning pulse in its colour. */
export class EffectTilePulse {
  private readonly pulsingCells = new Map<TileKey, MapCell & { color: Color }>();
  private readonly tint = new Color();

  constructor(private readonly view: Pick<WorldView, 'cellMeshes'>) {}

  clearLevel(): void {
    this.pulsingCells.clear();
  }

  /** Told of every cell that is drawn, and has no tint then. */
  setEffect(key: TileKey, { x, y }: MapCell, kind: GlyphEffectKind | null): void {
    if (kind) this.pulsingCells.set(key, { x, y, color: EFFECT_COLORS[kind] });
    else this.pulsingCells.delete(key);
  }

  /** Each frame. True while there is something that pulses. */
  updateEffectAnimations(timeMs: number): boolean {
    for (const [key, cell] of this.pulsingCells) {
      this.tint.copy(cell.color).multiplyScalar(resolveEffectPulse(timeMs, cell));
      this.view.cellMeshes.setTint(key, this.tint);
    }
    return this.pulsingCells.size > 0;
  }
}

/** A wave that runs across the map, so that neighbours pulse out of step. */
function resolveEffectPulse(timeMs: number, { x, y }: MapCell): number {
  return 0.72 + 0.28 * Math.sin(timeMs / 240 + 0.2 * (x - y));
}
