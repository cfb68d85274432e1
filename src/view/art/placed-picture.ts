import { createDrawingContext, readPixels } from '../../tilesets/drawing-context';
import type { BillboardLook } from '../map/billboard-look';
import type { CellArt, SpritePicture } from './cell-art';
import { findDrawnArea, measurePictureContent } from './sprite-picture';

// Creatures and things are drawn as they stand on bare ground. Whoever rides or swims, and what lies at the hero's feet,
// is put together from those pictures.

/** What stands on a cell, in the way in which it does. */
export function pictureInPlace(art: CellArt, look: BillboardLook): SpritePicture {
  const picture = art.pictureSprite(look);
  if (look.place === 'at-feet') return layAtFeet(picture);
  const seated = look.rider ? seatRider(picture, art.pictureSprite(look.rider)) : picture;
  return look.place === 'water' && !seated.isLetter ? sinkToChest(seated) : seated;
}

// --- riding

/** For the rider, as a share of the steed's picture. */
const ROOM_ABOVE = 0.375;
/** Of a steed, from its face, which looks to the left: where a rider sits. Shares of its width. */
const SADDLE = { left: 0.5, middle: 0.6, right: 0.75 };
/** From its top, as shares of its height: wings and horns are no seat, nor is the gap between its legs. */
const BACK = { highest: 0.3, lowest: 0.62 };
/** From the top of the rider down to his seat, as a share of his height. */
const SEAT = 0.68;

/** The steed's neck and body hide the legs of the rider. Letters stand one above the other. */
function seatRider(steed: SpritePicture, rider: SpritePicture): SpritePicture {
  // With as much room below, the steed stays in the middle of its cell. A smooth picture, which keeps its size to be
  // drawn among the others, would lose too much by that.
  const growth = 1 + (steed.isPixelArt ? 2 : 1) * ROOM_ABOVE;
  const scale = steed.isPixelArt ? 1 : 1 / growth;
  const width = Math.round(steed.width * growth * scale);
  const height = Math.round(steed.height * growth * scale);
  return {
    ...steed,
    key: `${steed.key}|ridden by ${rider.key}`,
    width,
    height,
    enlargement: (steed.enlargement ?? 1) * growth,
    paint: () => {
      const context = createDrawingContext('rider', { width, height, willReadFrequently: true });
      context.imageSmoothingEnabled = !steed.isPixelArt;
      context.imageSmoothingQuality = 'high';
      context.scale(scale, scale);
      const steedCanvas = steed.paint().canvas;
      const riderCanvas = rider.paint().canvas;
      const left = Math.floor((width / scale - steed.width) / 2);
      const top = Math.round(ROOM_ABOVE * steed.height);
      const person = findDrawnArea(readPixels(riderCanvas));
      const saddle = steed.isLetter ? findUpperEdge(steedCanvas) : findSaddle(steedCanvas);
      if (person && saddle) {
        const fit = steed.width / rider.width;
        const seat = person.top + (rider.isLetter ? 1 : SEAT) * (person.bottom - person.top);
        const x = left + saddle.x - (fit * (person.left + person.right)) / 2;
        const y = Math.max(-fit * person.top, top + saddle.y - fit * seat);
        context.drawImage(riderCanvas, Math.round(x), Math.round(y), steed.width, steed.height);
      }
      context.drawImage(steedCanvas, left, top);
      return { canvas: context.canvas, content: measurePictureContent(readPixels(context.canvas)) };
    },
  };
}

interface Saddle {
  x: number;
  y: number;
}

function findUpperEdge(letter: HTMLCanvasElement): Saddle | null {
  const area = findDrawnArea(readPixels(letter));
  return area && { x: (area.left + area.right) / 2, y: area.top };
}

function findSaddle(steed: HTMLCanvasElement): Saddle | null {
  const pixels = readPixels(steed);
  const body = findDrawnArea(pixels);
  if (!body) return null;
  const [width, height] = [body.right - body.left, body.bottom - body.top];
  const tops: number[] = [];
  for (let x = body.left + SADDLE.left * width; x < body.left + SADDLE.right * width; x += 1) {
    const column = Math.floor(x);
    let y = body.top;
    while (y < body.bottom && pixels.data[(y * pixels.width + column) * 4 + 3] === 0) y += 1;
    tops.push(y);
  }
  const back = tops.sort((one, other) => one - other)[Math.floor(tops.length / 2)] - body.top;
  return {
    x: body.left + SADDLE.middle * width,
    y: body.top + Math.min(BACK.lowest * height, Math.max(BACK.highest * height, back)),
  };
}

// --- swimming

/** From the top of a figure down to the surface, as a share of its height. */
const CHEST = 0.62;
const RIPPLE_DEPTH = 0.3;
const FOAM = 'rgba(222, 242, 255, 0.85)';
const RIPPLE = 'rgba(222, 242, 255, 0.4)';

/** What is under water isn't drawn, so that the picture ends at the surface. */
function sinkToChest(picture: SpritePicture): SpritePicture {
  const { width, height } = picture;
  return {
    ...picture,
    key: `${picture.key}|in water`,
    paint: () => {
      const { canvas, content } = picture.paint();
      const figure = findDrawnArea(readPixels(canvas));
      if (!figure) return { canvas, content };
      const surface = Math.round(figure.top + CHEST * (figure.bottom - figure.top));
      const context = createDrawingContext('swimmer', { width, height });
      const reach = 0.4 * (figure.right - figure.left);
      const depth = RIPPLE_DEPTH * reach;
      const middle = (figure.left + figure.right) / 2;
      context.save();
      context.beginPath();
      context.rect(0, 0, width, surface);
      context.ellipse(middle, surface, reach, depth, 0, 0, Math.PI);
      context.clip();
      context.drawImage(canvas, 0, 0);
      context.restore();
      context.lineWidth = Math.max(1, width / 40);
      strokeWave(context, { middle, surface, reach, depth }, FOAM);
      strokeWave(context, { middle, surface, reach: 1.35 * reach, depth: 1.6 * depth }, RIPPLE);
      return { canvas: context.canvas, content: { ...content, lowest: surface / height } };
    },
  };
}

interface Wave {
  middle: number;
  surface: number;
  reach: number;
  depth: number;
}

/** The half of a ring that is nearer to the eye. */
function strokeWave(
  context: CanvasRenderingContext2D,
  { middle, surface, reach, depth }: Wave,
  color: string,
): void {
  context.strokeStyle = color;
  context.beginPath();
  context.ellipse(middle, surface, reach, depth, 0, 0, Math.PI);
  context.stroke();
}

// --- at somebody's feet

/** In the lower right corner, where it hardly hides the hero. Of pixel art, no pixel is lost. */
function layAtFeet(thing: SpritePicture): SpritePicture {
  const growth = thing.isPixelArt ? 2 : 1;
  const [width, height] = [growth * thing.width, growth * thing.height];
  return {
    ...thing,
    key: `${thing.key}|at feet`,
    width,
    height,
    paint: () => {
      const context = createDrawingContext('thing at the feet', { width, height });
      const { canvas, content } = thing.paint();
      context.drawImage(canvas, width / 2, height / 2, width / 2, height / 2);
      return {
        canvas: context.canvas,
        content: { lowest: (1 + content.lowest) / 2, width: content.width / 2 },
      };
    },
  };
}
