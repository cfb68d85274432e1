import { getGlyphCatalogEntry, getGlyphKindRange } from '../../glyphs/glyph-registry';
import { createDrawingContext, readPixels } from '../../tilesets/drawing-context';
import type { PaintedSprite } from './cell-art';
import { findDrawnArea, measurePictureContent } from './sprite-picture';

// A tileset has one tile for all corpses. So a corpse is drawn from the tile of the creature that it was.

/** Laid over a creature, it takes the life out of its colours. */
const PALLOR = 'rgba(84, 78, 76, 0.5)';
/** What it lies in. */
const BLOOD = '#42141a';
/** As high as this share of its width a body seems to lie on the ground; those seen from above would stand on it. */
const LYING_HEIGHT = 0.66;

/** The creature's tile for the glyph of its corpse; null for any other glyph. */
export function getDeadCreatureTileIndex(glyph: number): number | null {
  const bodies = getGlyphKindRange('body');
  const creatures = getGlyphKindRange('mon');
  if (!bodies || !creatures || glyph < bodies.start || glyph >= bodies.endExclusive) return null;
  return getGlyphCatalogEntry(creatures.start + glyph - bodies.start)?.tileIndex ?? null;
}

/** Who stood on two legs lies on his side, and everybody else on his back. */
export function layDown(creature: HTMLCanvasElement): PaintedSprite {
  const onItsBack = turn(creature, Math.PI);
  const { lowest, width } = measurePictureContent(readPixels(creature));
  const height = lowest + measurePictureContent(readPixels(onItsBack)).lowest - 1;
  return layInBlood(height > width ? turn(creature, Math.PI / 2) : onItsBack);
}

/** In the middle of the tile, wherever in it the creature stood. */
function layInBlood(corpse: HTMLCanvasElement): PaintedSprite {
  const pixels = readPixels(corpse);
  const body = findDrawnArea(pixels);
  if (!body) return { canvas: corpse, content: measurePictureContent(pixels) };
  const { width: tileWidth, height: tileHeight } = corpse;
  const size = { width: tileWidth, height: tileHeight, willReadFrequently: true };
  const context = createDrawingContext('corpse', size);
  const [width, height] = [body.right - body.left, body.bottom - body.top];
  const lyingHeight = Math.min(height, Math.round(width * LYING_HEIGHT));
  const left = Math.floor((tileWidth - width) / 2);
  const top = Math.floor((tileHeight - lyingHeight) / 2);
  const [middle, ground] = [left + width / 2, top + lyingHeight * 0.7];
  const reach = Math.min(width * 0.6, middle, tileWidth - middle);
  context.fillStyle = BLOOD;
  fillPuddle(context, middle, ground, reach);
  fillPuddle(context, middle - reach * 0.3, ground + reach * 0.16, reach * 0.66);
  context.imageSmoothingEnabled = false;
  context.drawImage(corpse, body.left, body.top, width, height, left, top, width, lyingHeight);
  const content = measurePictureContent(readPixels(context.canvas));
  return { canvas: context.canvas, content: { ...content, ground: ground / tileHeight } };
}

/** In whole pixels, like all else. */
function fillPuddle(context: CanvasRenderingContext2D, x: number, y: number, reach: number): void {
  const depth = reach * 0.36;
  for (let row = Math.ceil(y - depth); row < y + depth; row += 1) {
    const half = Math.round(reach * Math.sqrt(Math.max(0, 1 - ((row + 0.5 - y) / depth) ** 2)));
    context.fillRect(Math.round(x) - half, row, 2 * half, 1);
  }
}

function turn(picture: HTMLCanvasElement, angle: number): HTMLCanvasElement {
  const { width, height } = picture;
  const context = createDrawingContext('corpse', { width, height, willReadFrequently: true });
  context.imageSmoothingEnabled = false;
  context.translate(width / 2, height / 2);
  context.rotate(angle);
  context.translate(-width / 2, -height / 2);
  context.drawImage(picture, 0, 0);
  context.resetTransform();
  context.globalCompositeOperation = 'source-atop';
  context.fillStyle = PALLOR;
  context.fillRect(0, 0, width, height);
  return context.canvas;
}
