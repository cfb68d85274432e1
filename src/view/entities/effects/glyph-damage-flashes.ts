/*
 * Keeps one flash for each cell that was hit and writes its character in fading red. A blow only
 * enters the flash; the update in each frame advances it, repaints the cell and drops it when its
 * time is over, by then without red.
 */
import { getTileKey, type TileKey } from '../../map/tile-key';
import type { MapCell } from '../../view-core';
import type { WorldView } from '../../world-view';
import { advanceFlash, type DamageFlash } from './damage-flash';

const DURATION_MS = 180;
const RED = '#ff2d2d';
/** Each shade is a picture of its own. */
const SHADES = 4;

interface GlyphDamageFlash extends DamageFlash {
  /** From 0 to 1. */
  shade: number;
}

/** In the terminal, where creatures are characters of their cells: writes those who are hit in red. */
export class GlyphDamageFlashes {
  private readonly glyphDamageFlashes = new Map<TileKey, GlyphDamageFlash>();

  constructor(private readonly view: Pick<WorldView, 'core' | 'tileRenderer' | 'terminalDisplay'>) {}

  startGlyphDamageFlash({ x, y }: MapCell): void {
    // A further blow replaces the flash, so the cell is fully red again.
    this.glyphDamageFlashes.set(getTileKey(x, y), { elapsedMs: null, shade: 0 });
  }

  /** True while something is red. */
  update(stepSeconds: number): boolean {
    for (const [key, flash] of this.glyphDamageFlashes) {
      const redness = advanceFlash(flash, stepSeconds, DURATION_MS);
      // Rounded to quarters: a redness of 0.45 gives 0.5, and 0.09 gives 0, so few different
      // pictures are needed.
      this.paint(key, flash, Math.round(SHADES * (redness ?? 0)) / SHADES);
      if (redness === null) this.glyphDamageFlashes.delete(key);
    }
    return this.glyphDamageFlashes.size > 0;
  }

  clear(): void {
    for (const [key, flash] of this.glyphDamageFlashes) this.paint(key, flash, 0);
    this.glyphDamageFlashes.clear();
  }

  private paint(key: TileKey, flash: GlyphDamageFlash, shade: number): void {
    const { core, tileRenderer, terminalDisplay } = this.view;
    const record = tileRenderer.tileMap.get(key);
    if (!record?.isMonsterLikeCharacter || !core.isTerminalDisplayMode()) return;
    // A cell that is already without red isn't drawn again.
    if (shade === 0 && flash.shade === 0) return;
    flash.shade = shade;
    terminalDisplay.drawTintedCell(key, record, RED, shade);
  }
}
