/*
 * Pictures each cell of the map as a character on a coloured ground, as a text terminal shows it.
 * Only the floor is replaced here; all else is taken over from CHARACTER_ART. A picture is
 * described at once, with a key made of everything that its look depends on, but drawn only when
 * paint is called.
 */
import { TERMINAL_BLACK_HEX } from '../../glyphs/terminal-colors';
import { createDrawingContext } from '../../tilesets/drawing-context';
import type { TileMeshRecord } from '../map/tile-mesh-record';
import { TERMINAL_CELL_ASPECT } from '../scene/terminal-camera';
import type { CellArt, PaintedPicture, Picture } from './cell-art';
import { CHARACTER_ART } from './character-art';
import { drawConnectedBoxDrawingGlyph } from './glyph-picture';

const FONT_FAMILIES = '"Cascadia Mono", "Consolas", "Menlo", "DejaVu Sans Mono", monospace';
// Of the cell's height.
const FONT_SIZE = 0.82;
const CURSOR_HEIGHT = 0.1;

/** The cells of a text terminal, as wide as they are seen. It is flat and nothing stands on it: all are floors. */
export function createTerminalArt(cellWidthPx: number): CellArt {
  return { ...CHARACTER_ART, pictureFloor: (cell) => pictureTerminalCell(cell, cellWidthPx) };
}

function pictureTerminalCell(cell: TileMeshRecord, width: number): Picture {
  const { drawnGlyphChar, glyphTextColor, glyphBackgroundColor, hasTerminalCursor } = cell;
  // The height isn't rounded here; what is placed by it below is.
  const height = width * TERMINAL_CELL_ASPECT;
  return {
    key: `${width}px|${drawnGlyphChar}|${glyphTextColor}|${glyphBackgroundColor}|${hasTerminalCursor}`,
    width,
    height,
    isPixelArt: true,
    paint: () => drawTerminalCellCanvas(cell, width, height),
  };
}

function drawTerminalCellCanvas(cell: TileMeshRecord, width: number, height: number): PaintedPicture {
  const { drawnGlyphChar, glyphTextColor, glyphBackgroundColor } = cell;
  const context = createDrawingContext('terminal cell canvas', { width, height, willReadFrequently: true });
  context.fillStyle = glyphBackgroundColor ?? TERMINAL_BLACK_HEX;
  context.fillRect(0, 0, width, height);
  // Characters that are drawn as shapes here are done with; the font is only for the others.
  if (!drawConnectedBoxDrawingGlyph(context, width, height, drawnGlyphChar, glyphTextColor)) {
    context.font = `${Math.floor(FONT_SIZE * height)}px ${FONT_FAMILIES}`;
    context.textAlign = 'center';
    context.textBaseline = 'middle';
    context.fillStyle = glyphTextColor;
    // A blank is trimmed to an empty text, which leaves just the background.
    context.fillText(drawnGlyphChar.trim(), Math.floor(width / 2), Math.floor(height / 2));
  }
  if (cell.hasTerminalCursor) {
    // The cursor is a bar at the lower edge, 2 pixels in a cell of 20, and never thinner than one.
    const cursorHeight = Math.max(1, Math.round(CURSOR_HEIGHT * height));
    // Set again, since the colour is still that of the background if no text was written.
    context.fillStyle = glyphTextColor;
    context.fillRect(0, height - cursorHeight, width, cursorHeight);
  }
  return { canvas: context.canvas };
}
