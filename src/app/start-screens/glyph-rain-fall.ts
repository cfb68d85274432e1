import type { GlyphFrame, GlyphRainColumn } from './glyph-rain-columns';

/** One of a column's characters, with its middle in pixels of the page. */
export interface FallingGlyph {
  /** Which of the column's frames it is. */
  frame: number;
  x: number;
  y: number;
  opacity: number;
}

interface PageSize {
  width: number;
  height: number;
}

/** Of the window's height: a fall begins above its top and ends below its bottom. */
const FALL_START = -0.18;
const FALL_LENGTH = 1.36;
/** Where less motion is wanted, each column shows its first character, so faint. */
const STILL_OPACITY = 0.72;

/** What a column shows so long after the rain began; `null` stands for a rain that doesn't move. */
export function findFallingGlyphs(
  column: GlyphRainColumn,
  timeMs: number | null,
  page: PageSize,
): FallingGlyph[] {
  const x = (column.leftPercent / 100) * page.width;
  const fallen = FALL_START + FALL_LENGTH * getProgress(column, timeMs ?? 0);
  const y = fallen * page.height + column.fontSizePx / 2;
  const glyphs = column.glyphFrames.map((glyph, frame) => {
    const still = frame === 0 ? STILL_OPACITY : 0;
    const presence = timeMs === null ? still : getPresence(getProgress(glyph, timeMs));
    return { frame, x, y, opacity: column.opacity * presence };
  });
  return glyphs.filter((glyph) => glyph.opacity > 0);
}

/** From 0 to 1 and again from 0. */
function getProgress({ delayMs, durationMs }: Pick<GlyphFrame, 'delayMs' | 'durationMs'>, timeMs: number) {
  const turns = (timeMs - delayMs) / durationMs;
  return turns - Math.floor(turns);
}

/** A character comes and goes in a fifth of its column's time; the next is then on its way. */
function getPresence(progress: number): number {
  return Math.max(Math.min((progress - 0.02) / 0.02, (0.22 - progress) / 0.02, 1), 0);
}
