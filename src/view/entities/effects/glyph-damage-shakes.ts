import { getTileKey, type TileKey } from '../../map/tile-key';
import type { MapCell } from '../../view-core';
import type { WorldView } from '../../world-view';
import type { DamageEffectKind } from './effect-options';

/** How long a cell shakes, and how far from its place at first, in cells. */
const SHAKES: Readonly<Record<DamageEffectKind, { durationMs: number; amplitude: number }>> = {
  hit: { durationMs: 155, amplitude: 0.08 },
  defeat: { durationMs: 240, amplitude: 0.14 },
};

interface GlyphDamageShake {
  elapsedMs: number;
  durationMs: number;
  amplitude: number;
  /** Lets no two cells shake alike. */
  seed: number;
}

/** Lets cells tremble under a blow, with who stands there. */
export class GlyphDamageShakes {
  private readonly glyphDamageShakes = new Map<TileKey, GlyphDamageShake>();

  constructor(private readonly view: Pick<WorldView, 'cellMeshes' | 'entityBillboards'>) {}

  startGlyphDamageShake({ x, y }: MapCell, kind: DamageEffectKind): void {
    const { durationMs, amplitude } = SHAKES[kind];
    const key = getTileKey(x, y);
    const running = this.glyphDamageShakes.get(key);
    this.glyphDamageShakes.set(key, {
      elapsedMs: 0,
      durationMs: Math.max(durationMs, running?.durationMs ?? 0),
      amplitude: Math.max(amplitude, running?.amplitude ?? 0),
      seed: running?.seed ?? 2 * Math.PI * Math.random(),
    });
  }

  /** True while something shakes. */
  update(stepSeconds: number): boolean {
    for (const [key, shake] of this.glyphDamageShakes) {
      shake.elapsedMs += 1000 * stepSeconds;
      if (shake.elapsedMs < shake.durationMs) {
        this.move(key, ...resolveShift(shake));
      } else {
        this.move(key, 0, 0);
        this.glyphDamageShakes.delete(key);
      }
    }
    return this.glyphDamageShakes.size > 0;
  }

  /** Everything is back at its place. */
  clear(): void {
    for (const key of this.glyphDamageShakes.keys()) this.move(key, 0, 0);
    this.glyphDamageShakes.clear();
  }

  private move(key: TileKey, x: number, y: number): void {
    this.view.cellMeshes.moveCell(key, x, y);
    this.view.entityBillboards.shakeMonsterBillboard(key, x, y);
  }
}

/** Away from its place, to the right and up: ever less, and never the same way twice. */
function resolveShift({ elapsedMs, durationMs, amplitude, seed }: GlyphDamageShake): [x: number, y: number] {
  const reach = amplitude * (1 - elapsedMs / durationMs) ** 2;
  const seconds = elapsedMs / 1000;
  return [
    reach * (Math.sin(74 * seconds + seed) + 0.5 * Math.sin(33 * seconds + 1.37 * seed)),
    reach * (Math.cos(81 * seconds + 0.91 * seed) + 0.4 * Math.cos(29 * seconds + 1.71 * seed)),
  ];
}
