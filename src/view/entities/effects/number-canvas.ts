import { createDrawingContext } from '../../../tilesets/drawing-context';

const HEIGHT = 256;
const FONT = '600 133px "Barlow Condensed", "Arial Narrow", "Segoe UI", sans-serif';
const MARGIN = 57;
const LONGEST_WIDTH = 2048;
const OUTLINE_WIDTH = 11.5;

/** Of its canvas, a text covers this much. */
export const NUMBER_TEXT_HEIGHT = 0.52;

/** In pixels of the page. A number whose canvas is shown any smaller is hard to read. */
export const LEAST_NUMBER_HEIGHT = 44;

export interface NumberStyle {
  fillStyle?: string;
  strokeStyle?: string;
  strokeWidthMultiplier?: number;
}

/** Once, and early: the page loads a typeface when a text needs it, and draws that one with another. */
export function loadNumberFont(): void {
  document.fonts?.load(FONT).catch(() => {});
}

/** A text with a dark outline, so that it can be read on every ground. */
export function createDamageNumberCanvas(
  text: string,
  {
    fillStyle = '#ff3a3a',
    strokeStyle = 'rgba(18, 0, 0, 0.95)',
    strokeWidthMultiplier = 1,
  }: NumberStyle = {},
): HTMLCanvasElement {
  const context = createDrawingContext('damage number canvas', { width: HEIGHT, height: HEIGHT });
  const { canvas } = context;
  context.font = FONT;
  const width = Math.ceil(context.measureText(text).width) + 2 * MARGIN;
  canvas.width = Math.min(Math.max(width, HEIGHT), LONGEST_WIDTH);
  // Another width takes everything back that was set.
  Object.assign(context, {
    font: FONT,
    textAlign: 'center',
    textBaseline: 'middle',
    lineJoin: 'round',
    lineCap: 'round',
    lineWidth: Math.floor(OUTLINE_WIDTH * strokeWidthMultiplier),
    strokeStyle,
    fillStyle,
  });
  context.strokeText(text, canvas.width / 2, HEIGHT / 2);
  context.fillText(text, canvas.width / 2, HEIGHT / 2);
  return canvas;
}
