import { getGlyphCatalogEntry, getGlyphKindRange } from '../../glyphs/glyph-registry';
import { createDrawingContext, readPixels } from '../../tilesets/drawing-context';
import { measurePictureContent } from './sprite-picture';

// A tileset has one tile for all corpses. So a corpse is drawn from the tile of the creature that it was.

/** Laid over a creature, it takes the life out of its colours. */
const PALLOR = 'rgba(84, 78, 76, 0.5)';

/** The creature's tile for the glyph of its corpse; null for any other glyph. */
export function getDeadCreatureTileIndex(glyph: number): number | null {
  const bodies = getGlyphKindRange('body');
  const creatures = getGlyphKindRange('mon');
  if (!bodies || !creatures || glyph < bodies.start || glyph >= bodies.endExclusive) return null;
  return getGlyphCatalogEntry(creatures.start + glyph - bodies.start)?.tileIndex ?? null;
}

/** Who stood on two legs lies on his side, and everybody else on his back. */
export function layDown(creature: HTMLCanvasElement): HTMLCanvasElement {
  const onItsBack = turn(creature, Math.PI);
  const { lowest, width } = measurePictureContent(readPixels(creature));
  const height = lowest + measurePictureContent(readPixels(onItsBack)).lowest - 1;
  return height > width ? turn(creature, Math.PI / 2) : onItsBack;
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
