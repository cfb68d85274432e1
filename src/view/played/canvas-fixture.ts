// Canvases that draw nothing, but know what one would see.

/** Something drawn on a canvas, and where. */
interface Mark {
  /** A tile of an image, such as "DawnHack.bmp 848", a text with its colour, or the colour of an area. */
  text: string;
  x: number;
  y: number;
  width: number;
  height: number;
}

type Picture = HTMLCanvasElement | HTMLImageElement;

const TEXT_SIZE = 16;

/** The lowest first. */
const marksByCanvas = new WeakMap<Picture, Mark[]>();
const contextsByCanvas = new WeakMap<Picture, CanvasRenderingContext2D>();

/** The canvases whose pixels an array holds, by the places where these begin. */
const copiesByPixels = new WeakMap<ArrayLike<number>, Map<number, HTMLCanvasElement>>();

/** Lets an array know which canvases are copied into it. */
export function noteCopies<Pixels extends Uint8Array>(pixels: Pixels): Pixels {
  const copies = new Map<number, HTMLCanvasElement>();
  copiesByPixels.set(pixels, copies);
  pixels.set = (source, offset = 0) => {
    for (const [start, canvas] of copiesByPixels.get(source) ?? []) copies.set(offset + start, canvas);
  };
  return pixels;
}

export function findCopiedCanvas(pixels: ArrayLike<number>, start: number): HTMLCanvasElement | undefined {
  return copiesByPixels.get(pixels)?.get(start);
}

/** What one sees at a point of a canvas, the lowest first. The point is a share of the canvas. */
export function describeCanvas(canvas: HTMLCanvasElement, x = 0.5, y = 0.5): string {
  const marks = findMarks(canvas, x * canvas.width, y * canvas.height);
  return marks.map(({ text }) => text).join(' + ');
}

function findMarks(canvas: Picture, x: number, y: number): Mark[] {
  return (marksByCanvas.get(canvas) ?? []).filter(
    (mark) => x >= mark.x && x < mark.x + mark.width && y >= mark.y && y < mark.y + mark.height,
  );
}

/** A drawing context that notes what one would see; all else that is done with it has no effect. */
export function getFakeContext(canvas: HTMLCanvasElement): CanvasRenderingContext2D {
  const context = contextsByCanvas.get(canvas) ?? createFakeContext(canvas);
  contextsByCanvas.set(canvas, context);
  return context;
}

function createFakeContext(canvas: HTMLCanvasElement): CanvasRenderingContext2D {
  const marks: Mark[] = [];
  marksByCanvas.set(canvas, marks);
  const add = (...added: Mark[]) => {
    if (known.globalCompositeOperation === 'copy') marks.length = 0;
    if (known.globalCompositeOperation === 'destination-over') marks.unshift(...added);
    else marks.push(...added);
  };
  const known = {
    canvas,
    globalCompositeOperation: 'source-over',
    fillStyle: '' as string | object,
    fillRect(x: number, y: number, width: number, height: number) {
      const { fillStyle } = known;
      add({ text: typeof fillStyle === 'string' ? fillStyle : 'gradient', x, y, width, height });
    },
    fillText(text: string, middleX: number, middleY: number) {
      if (!text) return;
      const place = { x: middleX - TEXT_SIZE / 2, y: middleY - TEXT_SIZE / 2 };
      add({ text: `${text} ${known.fillStyle}`, ...place, width: TEXT_SIZE, height: TEXT_SIZE });
    },
    drawImage: (picture: Picture, ...places: number[]) => add(...copyMarks(picture, places)),
    measureText: () => ({
      width: TEXT_SIZE,
      actualBoundingBoxDescent: 0,
      actualBoundingBoxLeft: 0,
      actualBoundingBoxRight: 0,
    }),
    createRadialGradient: () => ({ addColorStop: () => {} }),
    getImageData(_x: number, _y: number, width: number, height: number) {
      const image = new ImageData(readPixels(canvas, width * height), width, height);
      copiesByPixels.set(image.data, new Map([[0, canvas]]));
      return image;
    },
    putImageData({ data, width }: ImageData) {
      const drawn = Array.from({ length: data.length / 4 }, (_, pixel) => pixel).filter(
        (pixel) => data[4 * pixel + 3] > 0,
      );
      if (drawn.length === 0) marks.length = 0;
      // On an empty canvas it is the first that one sees.
      else if (marks.length === 0) add({ text: 'pixels', ...findBounds(drawn, width) });
    },
  };
  const ignore = () => {};
  return new Proxy(known, {
    get: (_target, name) => (name in known ? known[name as keyof typeof known] : ignore),
  }) as unknown as CanvasRenderingContext2D;
}

function findBounds(pixels: number[], rowLength: number): Omit<Mark, 'text'> {
  const columns = pixels.map((pixel) => pixel % rowLength);
  const [left, right] = [Math.min(...columns), Math.max(...columns)];
  const [top, bottom] = [pixels[0], pixels[pixels.length - 1]].map((pixel) => Math.floor(pixel / rowLength));
  return { x: left, y: top, width: right - left + 1, height: bottom - top + 1 };
}

/** Takes what is in the middle of the source for the whole of it. */
function copyMarks(picture: Picture, places: number[]): Mark[] {
  const { width: wholeWidth, height: wholeHeight } = picture;
  const [left, top, sourceWidth, sourceHeight] =
    places.length === 8 ? places.splice(0, 4) : [0, 0, wholeWidth, wholeHeight];
  const [x, y, width = wholeWidth, height = wholeHeight] = places;
  if (picture instanceof HTMLCanvasElement) {
    const marks = findMarks(picture, left + sourceWidth / 2, top + sourceHeight / 2);
    return [...new Set(marks.map(({ text }) => text))].map((text) => ({ text, x, y, width, height }));
  }
  const tileIndex = left / sourceWidth + (top / sourceHeight) * Math.floor(wholeWidth / sourceWidth);
  return [{ text: `${picture.src.split('/').at(-1)} ${tileIndex}`, x, y, width, height }];
}

/** All pixels of a tile have the number of the tile for their colour: tile 255 is blue. */
function readPixels(canvas: HTMLCanvasElement, count: number): Uint8ClampedArray<ArrayBuffer> {
  const tile = /(\d+)$/.exec(describeCanvas(canvas));
  const color = Number(tile?.[1] ?? 0);
  const pixel = [color >> 16, (color >> 8) & 255, color & 255, tile ? 255 : 0];
  return Uint8ClampedArray.from({ length: 4 * count }, (_, index) => pixel[index % 4]);
}
