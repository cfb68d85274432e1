/*
 * Pictures the map as text: cells become squares with their character, and monsters and items
 * become outlined letters. Each method only returns a description with a key; a canvas is made
 * when its paint function is called.
 */
import { createReadableSquare } from '../../tilesets/drawing-context';
import type { BillboardLook } from '../map/billboard-look';
import type { TileMeshRecord } from '../map/tile-mesh-record';
import { getBaseColorHex } from '../scene/base-colors';
import type { BlockPictures, CellArt, PaintedSprite, Picture, SpritePicture } from './cell-art';
import { drawGlyphTextureToCanvas, type GlyphPicture, getGlyphPictureKey } from './glyph-picture';
import { markSprite } from './sprite-picture';

const CELL_PICTURE_SIZE = 256;
/** Sharp at arm's length, and not a burden for a phone that shows forty of them. */
const SPRITE_PICTURE_SIZE = 512;

/** Characters on coloured squares; monsters and items are large letters. */
export const CHARACTER_ART = {
  pictureFloor: pictureCharacterCell,

  /** The character lies on top of the block. */
  pictureBlock(cell: TileMeshRecord): BlockPictures {
    return { north: null, east: null, south: null, west: null, top: pictureCharacterCell(cell) };
  },

  pictureSprite(look: BillboardLook): SpritePicture {
    const { glyphChar, textColor } = look;
    const size = SPRITE_PICTURE_SIZE;
    // The size is missing from the key because all letters share it. Whatever else the painting
    // comes to depend on must be added, or different letters would pass for the same picture.
    const letter: SpritePicture = {
      key: `letter:${glyphChar}|${textColor}`,
      width: size,
      height: size,
      isPixelArt: false,
      isLetter: true,
      paint: () => paintLetter(size, glyphChar, textColor),
    };
    return markSprite(letter, look);
  },
} satisfies CellArt;

function pictureCharacterCell(cell: TileMeshRecord): Picture {
  const size = CELL_PICTURE_SIZE;
  // Key and painting both use this one record, so they can't disagree, even if the cell changes
  // before it is painted.
  const glyph: GlyphPicture = {
    glyphChar: cell.drawnGlyphChar,
    textColor: cell.glyphTextColor,
    baseColor: getBaseColorHex(cell.materialKind),
    backgroundColor: cell.glyphBackgroundColor,
    darkenFactor: cell.drawnDarkenFactor,
    hasBorder: cell.hasGlyphBorder,
  };
  return {
    key: getGlyphPictureKey(glyph),
    width: size,
    height: size,
    isPixelArt: false,
    paint: () => {
      const context = createReadableSquare('glyph picture', size);
      drawGlyphTextureToCanvas(context, size, glyph);
      return { canvas: context.canvas };
    },
  };
}

function paintLetter(size: number, character: string, color: string): PaintedSprite {
  // Without the GPU, so that the edges of letters look the same on every machine.
  const context = createReadableSquare('letter picture', size);
  // A blank character would leave nothing to see.
  const text = character.trim() || '?';
  // For 512 pixels this gives 56, of which half, 28, lies outside the letter's edge.
  const outline = Math.floor(size * 0.11);
  context.font = `700 ${Math.floor(size * 0.62)}px "Roboto Condensed", "Segoe UI", sans-serif`;
  context.textAlign = 'center';
  context.textBaseline = 'middle';
  context.lineJoin = 'round';
  context.lineWidth = outline;
  context.strokeStyle = 'rgba(0, 0, 0, 0.9)';
  // The outline goes first, so that the filling covers its inner half and the strokes keep their
  // full thickness.
  context.strokeText(text, size / 2, size / 2);
  context.fillStyle = color;
  context.fillText(text, size / 2, size / 2);
  // Measured from the anchor in the middle, with the font and alignment set above. If the letter
  // reaches 110 pixels below it, the lowest point is (256 + 110 + 28) / 512, about 0.77. The width
  // takes in a whole outline, half for either side.
  const box = context.measureText(text);
  return {
    canvas: context.canvas,
    content: {
      lowest: (size / 2 + box.actualBoundingBoxDescent + outline / 2) / size,
      width: (box.actualBoundingBoxLeft + box.actualBoundingBoxRight + outline) / size,
    },
  };
}
