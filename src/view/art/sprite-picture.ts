/*
 * Finds the drawn part of a picture by its alpha values, and wraps sprites in others that add an
 * outline or a pet's heart. A wrapper extends the key, so that the marked picture isn't taken for
 * the plain one, and draws nothing until it is painted. Its paint method first calls that of the
 * sprite within and then draws the result on a new canvas. The measured content is handed on
 * unchanged: it is in fractions of the size, so it still holds when the picture is enlarged.
 */
import { createDrawingContext } from '../../tilesets/drawing-context';
import type { BillboardLook } from '../map/billboard-look';
import type { PictureContent, SpritePicture } from './cell-art';

// What the sprites of all styles have in common: how their pictures are measured, and the marks of pets and of the unseen.

type Pixels = Omit<ImageData, 'colorSpace'>;

/** In pixels. */
interface DrawnArea {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/** Null for an empty picture. */
export function findDrawnArea({ data, width, height }: Pixels): DrawnArea | null {
  // Starts inside out, so that the first drawn pixel sets every edge.
  const area = { left: width, top: height, right: 0, bottom: 0 };
  for (let y = 0; y < height; y += 1) {
    for (let x = 0; x < width; x += 1) {
      // The fourth byte of a pixel is its alpha. Even the faintest pixel counts as drawn.
      if (data[(y * width + x) * 4 + 3] === 0) continue;
      area.left = Math.min(area.left, x);
      area.top = Math.min(area.top, y);
      // The right and lower edges lie one past the last drawn pixel, so that right - left is the
      // width without a correction.
      area.right = Math.max(area.right, x + 1);
      // Rows come from top to bottom, so the latest one with a drawn pixel is the lowest and needs
      // no Math.max.
      area.bottom = y + 1;
    }
  }
  return area.bottom > 0 ? area : null;
}

/** An empty picture counts as full height and no width. */
export function measurePictureContent(pixels: Pixels): PictureContent {
  const { width, height } = pixels;
  const { left, right, bottom } = findDrawnArea(pixels) ?? { left: 0, right: 0, bottom: height };
  return { lowest: bottom / height, width: (right - left) / width };
}

export function markSprite(
  picture: SpritePicture,
  { showPetHeart, isFaint }: Pick<BillboardLook, 'showPetHeart' | 'isFaint'>,
): SpritePicture {
  // Being faint goes first: a faint pet gets no heart.
  if (isFaint) return traceOutline(picture);
  return showPetHeart ? addPetHeart(picture) : picture;
}

const OUTLINE_COLOR = '#cfe4ff';
const FAINT_OPACITY = 0.3;

/** Hardly more than the figure's outline. */
function traceOutline(picture: SpritePicture): SpritePicture {
  const { width, height } = picture;
  return {
    ...picture,
    key: `${picture.key}|outline`,
    paint: () => {
      const { canvas, content } = picture.paint();
      const context = createDrawingContext('outlined picture', { width, height });
      // The outline grows with the picture: one pixel up to a width of 95, two at 128.
      const step = Math.max(1, Math.round(width / 64));
      for (const [x, y] of [
        [-step, 0],
        [step, 0],
        [0, -step],
        [0, step],
      ])
        context.drawImage(canvas, x, y);
      // Colours only what the four shifted copies cover, which makes them one flat silhouette.
      context.globalCompositeOperation = 'source-in';
      context.fillStyle = OUTLINE_COLOR;
      context.fillRect(0, 0, width, height);
      // Takes the figure itself out of the silhouette, which leaves the rim around it.
      context.globalCompositeOperation = 'destination-out';
      context.drawImage(canvas, 0, 0);
      context.globalCompositeOperation = 'source-over';
      context.globalAlpha = FAINT_OPACITY;
      context.drawImage(canvas, 0, 0);
      return { canvas: context.canvas, content };
    },
  };
}

/** In a square of 24 units. */
const PET_HEART_SVG_PATH =
  'M12 20.8a2 2 0 0 1-1.4-.6L4 13.6a5.5 5.5 0 0 1 7.5-8 .7.7 0 0 0 1 0 5.5 5.5 0 0 1 7.5 8l-6.6 6.6a2 2 0 0 1-1.4.6z';
const PET_HEART_FILL_COLOR = '#ff244f';
/** Smaller pictures are enlarged first, or the heart would be a red dot. */
const PET_HEART_MIN_SOURCE_SIZE_PX = 32;

/** The picture with a heart in its upper right corner, which doesn't count as content. */
function addPetHeart(picture: SpritePicture): SpritePicture {
  // A picture of 16 pixels is doubled, one of 32 or more keeps its size. The factor is whole, so
  // all pixels grow alike.
  const enlargement = Math.ceil(PET_HEART_MIN_SOURCE_SIZE_PX / Math.min(picture.width, picture.height));
  const width = picture.width * enlargement;
  const height = picture.height * enlargement;
  return {
    ...picture,
    key: `${picture.key}|pet-heart`,
    width,
    height,
    paint: () => {
      const { canvas, content } = picture.paint();
      const context = createDrawingContext('pet picture', { width, height });
      context.imageSmoothingEnabled = false;
      context.drawImage(canvas, 0, 0, width, height);
      drawPetHeart(context, width, height);
      return { canvas: context.canvas, content };
    },
  };
}

function drawPetHeart(context: CanvasRenderingContext2D, width: number, height: number): void {
  const heartSize = Math.max(8, 0.34 * Math.min(width, height));
  const inset = Math.max(1, 0.035 * Math.min(width, height));
  context.translate(width - inset - heartSize, inset);
  context.scale(heartSize / 24, heartSize / 24);
  context.lineJoin = 'round';
  context.lineWidth = 2.6;
  context.strokeStyle = 'rgba(0, 0, 0, 0.94)';
  context.shadowColor = 'rgba(0, 0, 0, 0.95)';
  context.shadowBlur = 1.8;
  context.shadowOffsetX = 0.8;
  context.shadowOffsetY = 1.1;
  const heart = new Path2D(PET_HEART_SVG_PATH);
  // Stroked before it is filled, so that the fill covers the inner half of the dark line.
  context.stroke(heart);
  context.fillStyle = PET_HEART_FILL_COLOR;
  context.fill(heart);
}
