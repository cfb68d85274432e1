import { memo, useEffect, useRef } from 'react';
import { useStore } from 'zustand';
import { createDrawingContext } from '../../tilesets/drawing-context';
import { appStore } from '../app-state';
import { usePrefersReducedMotion } from '../media-queries';
import { type GlyphRainColumn, generateGlyphRainColumns } from './glyph-rain-columns';
import { findFallingGlyphs } from './glyph-rain-fall';
import './glyph-rain.css';

const GLYPH_RAIN_COLUMNS = generateGlyphRainColumns();
/** Enough for a slow fall: each picture makes the browser compose the whole page. */
const PICTURE_INTERVAL_MS = 1000 / 15;
/** Of a glyph's picture, in its font size: it has room for the blur. */
const PICTURE_SIZE = 1.5;
const COLOR = '#7c87a3';
/** Some catch the light of the torch. */
const TORCH_COLOR = '#cda45e';

/** Characters of the game's map that fall slowly behind the start screens. */
export const GlyphRain = memo(function GlyphRain() {
  const canvas = useRef<HTMLCanvasElement>(null);
  const prefersReducedMotion = usePrefersReducedMotion();
  const animationsOff = useStore(appStore, (state) => state.appliedClientOptions.disableAnimatedTransitions);
  const isStill = prefersReducedMotion || animationsOff;

  useEffect(() => {
    const context = canvas.current?.getContext('2d');
    if (!context) return;
    const startMs = performance.now();
    let draw = prepareRain(context);
    const show = () => draw(isStill ? null : performance.now() - startMs);
    const followWindow = () => {
      draw = prepareRain(context);
      show();
    };
    show();
    window.addEventListener('resize', followWindow);
    const timer = isStill ? undefined : setInterval(show, PICTURE_INTERVAL_MS);
    return () => {
      window.removeEventListener('resize', followWindow);
      clearInterval(timer);
    };
  }, [isStill]);

  return <canvas ref={canvas} className="vrl-startup-background-rain" aria-hidden />;
});

/** Fits the canvas to the window, and gives what draws the rain on it at a time. */
function prepareRain(context: CanvasRenderingContext2D): (timeMs: number | null) => void {
  const { canvas } = context;
  const page = { width: canvas.clientWidth, height: canvas.clientHeight };
  const { fontFamily } = getComputedStyle(canvas);
  // The finest screens would need memory for what nobody sees.
  const scale = Math.min(devicePixelRatio, 2);
  canvas.width = page.width * scale;
  canvas.height = page.height * scale;
  context.scale(scale, scale);
  // Blurring them anew for each picture would cost more than all the rest.
  const glyphPictures = GLYPH_RAIN_COLUMNS.map((column, index) =>
    column.glyphFrames.map(({ char }) =>
      drawGlyph(char, column, { fontFamily, scale, color: index % 3 === 2 ? TORCH_COLOR : COLOR }),
    ),
  );
  return (timeMs) => {
    context.clearRect(0, 0, page.width, page.height);
    for (const [index, column] of GLYPH_RAIN_COLUMNS.entries()) {
      const size = PICTURE_SIZE * column.fontSizePx;
      for (const { frame, x, y, opacity } of findFallingGlyphs(column, timeMs, page)) {
        context.globalAlpha = opacity;
        context.drawImage(glyphPictures[index][frame], x - size / 2, y - size / 2, size, size);
      }
    }
  };
}

/** In the middle of a square. */
function drawGlyph(
  char: string,
  { fontSizePx, blurPx }: GlyphRainColumn,
  { fontFamily, scale, color }: { fontFamily: string; scale: number; color: string },
): HTMLCanvasElement {
  const size = PICTURE_SIZE * fontSizePx * scale;
  const context = createDrawingContext('falling glyph', { width: size, height: size });
  context.font = `${fontSizePx * scale}px ${fontFamily}`;
  context.textAlign = 'center';
  context.textBaseline = 'middle';
  context.filter = `blur(${blurPx * scale}px)`;
  context.fillStyle = color;
  context.fillText(char, size / 2, size / 2);
  return context.canvas;
}
