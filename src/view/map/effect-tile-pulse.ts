import { Color, type Mesh, MeshBasicMaterial } from 'three';
import { BLOCK_MATERIAL_SLOTS } from '../scene/cell-geometry';
import type { WorldView } from '../world-view';
import type { TileKey } from './tile-key';

export type EffectKind = 'warning' | 'zap' | 'explode' | 'swallow';

const EFFECT_COLORS: Readonly<Record<EffectKind, Color>> = {
  warning: new Color(0xffd166),
  zap: new Color(0x7df9ff),
  explode: new Color(0xffb46b),
  swallow: new Color(0xd8a8ff),
};

/** Lets the cells that show a spell, an explosion or a warning pulse in its colour. */
export class EffectTilePulse {
  /** Keys of these cells; the tile renderer adds and removes them. */
  readonly activeEffectTileKeys = new Set<TileKey>();

  constructor(private readonly view: Pick<WorldView, 'tileRenderer'>) {}

  clearLevel(): void {
    this.activeEffectTileKeys.clear();
  }

  updateEffectAnimations(timeMs: number): void {
    for (const key of this.activeEffectTileKeys) {
      const mesh = this.view.tileRenderer.tileMap.get(key);
      const overlay = mesh && getMeshOverlayMaterial(mesh);
      const color = EFFECT_COLORS[mesh?.userData.effectKind as EffectKind];
      if (mesh && overlay && color) {
        overlay.color.copy(color).multiplyScalar(resolveEffectPulse(timeMs, mesh.position));
      } else {
        overlay?.color.set(0xffffff);
        this.activeEffectTileKeys.delete(key);
      }
    }
  }
}

/** A wave that runs across the map, so that neighbours pulse out of step. */
export function resolveEffectPulse(timeMs: number, position: { x: number; y: number }): number {
  return 0.72 + 0.28 * Math.sin(timeMs / 240 + 0.2 * (position.x + position.y));
}

/** The material that carries a cell's picture, or null while it shows only its base material. */
export function getMeshOverlayMaterial(mesh: Mesh): MeshBasicMaterial | null {
  const material = Array.isArray(mesh.material) ? mesh.material[BLOCK_MATERIAL_SLOTS.top] : mesh.material;
  return material instanceof MeshBasicMaterial ? material : null;
}
