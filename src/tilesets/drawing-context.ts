interface CanvasRequest {
  width: number;
  height: number;
  /** Its pixels are read back, so they had better not live on the GPU. */
  willReadFrequently?: boolean;
}

/** A new transparent canvas, by its context. `purpose` names it in the error where the browser has none left. */
export function createDrawingContext(
  purpose: string,
  { width, height, willReadFrequently = false }: CanvasRequest,
): CanvasRenderingContext2D {
  const canvas = document.createElement('canvas');
  canvas.width = width;
  canvas.height = height;
  const context = canvas.getContext('2d', { willReadFrequently });
  if (!context) throw new Error(`Failed to create ${purpose} context`);
  return context;
}

/** A square whose pixels are read back, as those of all pictures of the map are. */
export function createReadableSquare(purpose: string, size: number): CanvasRenderingContext2D {
  return createDrawingContext(purpose, { width: size, height: size, willReadFrequently: true });
}

/** Quick for canvases that were made to be read. */
export function readPixels(canvas: HTMLCanvasElement): ImageData {
  const context = canvas.getContext('2d');
  if (!context) throw new Error('Failed to read the pixels of a canvas');
  return context.getImageData(0, 0, canvas.width, canvas.height);
}

const KNOWN_PIXEL = [36, 104, 172, 255];
/** Some browsers change what is read by a shade, which nobody sees. */
const UNSEEN_DIFFERENCE = 8;

/** Against tracking, a browser may give noise for what a canvas is asked for until the player allows the page to read. */
export function readsTruePixels(): boolean {
  const context = document.createElement('canvas').getContext('2d');
  // Whoever needs one says so.
  if (!context) return true;
  context.fillStyle = `rgb(${KNOWN_PIXEL.slice(0, 3).join()})`;
  context.fillRect(0, 0, 4, 4);
  const { data } = context.getImageData(0, 0, 4, 4);
  return data.every((value, index) => Math.abs(value - KNOWN_PIXEL[index % 4]) <= UNSEEN_DIFFERENCE);
}
