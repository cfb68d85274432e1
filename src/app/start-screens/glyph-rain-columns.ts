const GLYPH_RAIN_CHARACTERS = '@#$%&*+!?/\\[]{}<>|_~=:;.,)(dDghkmorsuwxyzBEFHKLNPRSTV';
const GLYPH_RAIN_COLUMN_COUNT = 72;
const FRAMES_PER_COLUMN = 4;

/** One of the characters that a column shows in turn. */
export interface GlyphFrame {
  char: string;
  delayMs: number;
  durationMs: number;
}

export interface GlyphRainColumn {
  blurPx: number;
  /** Below zero: the fall is under way when the screen opens. */
  delayMs: number;
  /** Of one fall. */
  durationMs: number;
  fontSizePx: number;
  glyphFrames: GlyphFrame[];
  leftPercent: number;
  opacity: number;
}

/** The same at every start. The order of the draws decides how the columns come out. */
export function generateGlyphRainColumns(): GlyphRainColumn[] {
  const draw = createRandom(1030442785);
  return Array.from({ length: GLYPH_RAIN_COLUMN_COUNT }, () => {
    const durationMs = 14000 + Math.round(draw() * 12000);
    const framePeriodMs = 5000 + Math.round(draw() * 2200);
    const frameDurationMs = FRAMES_PER_COLUMN * framePeriodMs;
    const firstFrameMs = -Math.round(draw() * frameDurationMs);
    const glyphFrames = Array.from({ length: FRAMES_PER_COLUMN }, (_, index) => ({
      char: GLYPH_RAIN_CHARACTERS[Math.floor(draw() * GLYPH_RAIN_CHARACTERS.length)],
      delayMs: firstFrameMs + index * framePeriodMs,
      durationMs: frameDurationMs,
    }));
    return {
      durationMs,
      glyphFrames,
      blurPx: draw() > 0.76 ? round(0.5 + draw() * 0.9, 2) : 0,
      delayMs: -Math.round(draw() * durationMs),
      fontSizePx: (13 + Math.round(draw() * 8)) * 2.5,
      leftPercent: round(-4 + draw() * 108, 3),
      opacity: round(0.18 + draw() * 0.36, 3),
    };
  });
}

/** Seeded random numbers from 0 to 1. */
function createRandom(seed: number): () => number {
  let state = seed;
  return () => {
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0;
    return state / 2 ** 32;
  };
}

function round(value: number, decimals: number): number {
  return Number(value.toFixed(decimals));
}
