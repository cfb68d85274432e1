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

/** Quick for canvases that were made to be read. */
export function readPixels(canvas: HTMLCanvasElement): ImageData {
  const context = canvas.getContext('2d');
  if (!context) throw new Error('Failed to read the pixels of a canvas');
  return context.getImageData(0, 0, canvas.width, canvas.height);
}
