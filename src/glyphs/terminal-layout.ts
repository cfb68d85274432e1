// Sizes and positions for drawing the map as a character terminal. Cells are as wide as whole device pixels.

export interface TerminalCellSizing {
  /** In device pixels. */
  drawingBufferWidth: number;
  drawingBufferHeight: number;
  /** In cells. */
  mapWorldWidth: number;
  mapWorldHeight: number;
  /** A cell's height over its width. */
  cellAspect: number;
  /** 1 shows the whole map. */
  zoomFactor: number;
  /** Device pixels a CSS pixel. */
  pixelRatio: number;
  /** In CSS pixels: readable cells, cells of a map seen from afar, and the largest ones. */
  minCellCssPx: number;
  zoomOutMinCellCssPx: number;
  maxCellCssPx: number;
  /** Rather smaller cells than a map that runs over the edge. */
  containWholeLevel: boolean;
}

/** The width of a cell in device pixels. */
export function computeTerminalCellPixelSize(sizing: TerminalCellSizing): number {
  const ratio = Math.max(1, sizing.pixelRatio);
  const smallest = Math.max(1, Math.ceil(sizing.minCellCssPx * ratio));
  const smallestZoomedOut = Math.max(1, Math.min(smallest, Math.ceil(sizing.zoomOutMinCellCssPx * ratio)));
  const largest = Math.max(smallest, Math.floor(sizing.maxCellCssPx * ratio));
  const fit = Math.min(
    Math.max(1, sizing.drawingBufferWidth) / Math.max(1, sizing.mapWorldWidth),
    Math.max(1, sizing.drawingBufferHeight) / Math.max(1, sizing.mapWorldHeight * sizing.cellAspect),
  );
  const size = Math.max(smallest, fit) * Math.max(0, sizing.zoomFactor);
  const wholeSize = sizing.containWholeLevel ? Math.floor(size) : Math.round(size);
  return Math.min(largest, Math.max(smallestZoomedOut, wholeSize));
}

/** Smaller differences are rounding errors. */
const TOLERANCE = 0.000001;

export interface TerminalPanning {
  mapWorldWidth: number;
  mapWorldHeight: number;
  viewWorldWidth: number;
  viewWorldHeight: number;
  zoomFactor: number;
}

/** Whether a part of the map lies out of sight. */
export function needsCameraPan(panning: TerminalPanning): boolean {
  const { mapWorldWidth, mapWorldHeight, viewWorldWidth, viewWorldHeight, zoomFactor } = panning;
  const sizes = [mapWorldWidth, mapWorldHeight, viewWorldWidth, viewWorldHeight, zoomFactor];
  if (!sizes.every(Number.isFinite)) return false;
  return (
    zoomFactor > 1 + TOLERANCE ||
    viewWorldWidth + TOLERANCE < mapWorldWidth ||
    viewWorldHeight + TOLERANCE < mapWorldHeight
  );
}

export interface PixelSnapping {
  centerWorld: number;
  /** What must come to lie on a whole pixel: an edge of the map. */
  referenceBoundaryWorld: number;
  drawingBufferPixels: number;
  pixelsPerWorldUnit: number;
}

/** Moves the camera's centre by less than a pixel, so that characters are drawn sharp. */
export function snapCameraCenterToPixel(snapping: PixelSnapping): number {
  const { centerWorld, referenceBoundaryWorld, drawingBufferPixels, pixelsPerWorldUnit } = snapping;
  const pixel = drawingBufferPixels / 2 + (referenceBoundaryWorld - centerWorld) * pixelsPerWorldUnit;
  if (!Number.isFinite(pixel) || pixelsPerWorldUnit <= 0) return centerWorld;
  return centerWorld - (Math.round(pixel) - pixel) / pixelsPerWorldUnit;
}
