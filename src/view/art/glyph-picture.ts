import { computeGlyphOutlineWidth, getBoxDrawingConnections } from '../../glyphs/terminal-symbols';
import { contrastRatio, formatRgbColor, parseRgbColor, type RgbColor, scaleRgbColor } from './rgb-color';

/** A character on a coloured square, as cells show it without a tileset. Colours are "#rrggbb". */
export interface GlyphPicture {
  glyphChar: string;
  textColor: string;
  /** Of the cell's material; the background is made from it. */
  baseColor: string;
  /** Takes the place of the background made from `baseColor`. */
  backgroundColor: string | null;
  /** Of the background, from 0, black, to 1; the character is never darkened. */
  darkenFactor: number;
  hasBorder: boolean;
}

/** Names all that the picture is made from. */
export function getGlyphPictureKey(picture: GlyphPicture): string {
  const { baseColor, glyphChar, textColor, darkenFactor, hasBorder, backgroundColor } = picture;
  return [
    baseColor,
    glyphChar,
    textColor,
    darkenFactor.toFixed(3),
    hasBorder ? 1 : 0,
    `bg:${backgroundColor ?? 'none'}`,
  ].join('|');
}

const BACKGROUND_TONE = 0.8;
/** The contrast that accessibility guidelines ask for in normal text. */
const READABLE_CONTRAST = 4.5;
const CONTRAST_STEP = 0.85;
const MOST_CONTRAST_STEPS = 6;

/**
 * Characters that fill a cell with a fine pattern, and how densely. An even tone is what one sees of it, and joins
 * from cell to cell.
 */
const SHADES: ReadonlyMap<string, number> = new Map([
  ['░', 0.15],
  ['▒', 0.3],
]);

export function drawGlyphTextureToCanvas(
  context: CanvasRenderingContext2D,
  size: number,
  picture: GlyphPicture,
): void {
  context.fillStyle = picture.backgroundColor ?? resolveBackgroundColor(picture);
  context.fillRect(0, 0, size, size);
  if (picture.hasBorder) drawBorder(context, size);
  if (drawConnectedBoxDrawingGlyph(context, size, size, picture.glyphChar, picture.textColor)) return;
  context.fillStyle = picture.textColor;
  const shade = SHADES.get(picture.glyphChar);
  if (shade) {
    context.globalAlpha = shade;
    context.fillRect(0, 0, size, size);
    return;
  }
  context.font = `bold ${Math.floor(size * 0.6)}px monospace`;
  context.textAlign = 'center';
  context.textBaseline = 'middle';
  context.fillText(picture.glyphChar.trim(), size / 2, size / 2);
}

/** Lines of walls join from cell to cell, which those of a font don't. False for any other character. */
export function drawConnectedBoxDrawingGlyph(
  context: CanvasRenderingContext2D,
  width: number,
  height: number,
  character: string,
  color: string,
): boolean {
  const connections = getBoxDrawingConnections(character);
  if (!connections) return false;
  const { left, right, up, down } = connections;
  const thickness = computeGlyphOutlineWidth(width);
  const x = Math.floor((width - thickness) / 2);
  const y = Math.floor((height - thickness) / 2);
  context.fillStyle = color;
  if (left || right) {
    const start = left ? 0 : x;
    context.fillRect(start, y, (right ? width : x + thickness) - start, thickness);
  }
  if (up || down) {
    const start = up ? 0 : y;
    context.fillRect(x, start, thickness, (down ? height : y + thickness) - start);
  }
  return true;
}

function drawBorder(context: CanvasRenderingContext2D, size: number): void {
  const width = Math.max(2, Math.floor(size * 0.02));
  context.lineWidth = width;
  context.strokeStyle = 'rgba(8, 12, 16, 0.26)';
  context.strokeRect(width / 2, width / 2, size - width, size - width);
}

function resolveBackgroundColor({ baseColor, darkenFactor, textColor }: GlyphPicture): string {
  const color = scaleRgbColor(parseRgbColor(baseColor), BACKGROUND_TONE * darkenFactor);
  return formatRgbColor(ensureTextContrast(color, parseRgbColor(textColor)));
}

/** Darkens a background step by step until the text on it reads well, though never to black. */
export function ensureTextContrast(background: RgbColor, text: RgbColor): RgbColor {
  let color = background;
  for (let step = 0; step < MOST_CONTRAST_STEPS; step += 1) {
    if (contrastRatio(color, text) >= READABLE_CONTRAST) break;
    color = scaleRgbColor(color, CONTRAST_STEP);
  }
  return color;
}
