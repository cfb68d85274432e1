import { createDrawingContext } from '../../tilesets/drawing-context';

/** Where a tile shows the middle of a tree's crown, and how much of it is sure to be leaves; in edges of the tile. */
const CROWN = { x: 0.5, y: 0.3, radius: 0.22 };
/** From the inside of the tree outwards, each layer in the shade of the next. */
const LAYERS = [
  [
    [0.1, 0.12],
    [0.62, 0.06],
    [0.36, 0.34],
    [0.88, 0.4],
    [0.14, 0.6],
    [0.6, 0.64],
    [0.38, 0.88],
    [0.86, 0.86],
  ],
  [
    [0.3, 0.06],
    [0.82, 0.14],
    [0.08, 0.4],
    [0.6, 0.36],
    [0.36, 0.62],
    [0.9, 0.64],
  ],
  [
    [0.22, 0.24],
    [0.7, 0.86],
    [0.98, 0.5],
  ],
] as const;
const SHADE = 'rgba(6, 18, 12, 0.32)';
/** What reaches over an edge comes in again at the other side. */
const WRAPS = [-1, 0, 1];

/** Makes leaves that cover the whole square from a tree that is seen from the side. */
export function drawFoliage(context: CanvasRenderingContext2D, size: number): void {
  const bough = cutBough(context.canvas, size);
  const { width } = bough;
  context.clearRect(0, 0, size, size);
  context.imageSmoothingEnabled = false;
  // Enlarged, it leaves no gaps.
  context.drawImage(bough, width / 4, width / 4, width / 2, width / 2, 0, 0, size, size);
  for (const boughs of LAYERS) {
    context.fillStyle = SHADE;
    context.fillRect(0, 0, size, size);
    for (const [index, [x, y]] of boughs.entries()) drawBough(context, size, bough, [x, y], index % 2 === 1);
  }
}

function drawBough(
  context: CanvasRenderingContext2D,
  size: number,
  bough: HTMLCanvasElement,
  [x, y]: readonly [x: number, y: number],
  isMirrored: boolean,
): void {
  const half = bough.width / 2;
  for (const column of WRAPS) {
    for (const row of WRAPS) {
      context.save();
      context.translate(Math.round((x + column) * size), Math.round((y + row) * size));
      if (isMirrored) context.scale(-1, 1);
      context.drawImage(bough, -half, -half);
      context.restore();
    }
  }
}

function cutBough(tile: HTMLCanvasElement, size: number): HTMLCanvasElement {
  const half = Math.round(CROWN.radius * size);
  const context = createDrawingContext('bough', {
    width: 2 * half,
    height: 2 * half,
    willReadFrequently: true,
  });
  context.drawImage(tile, Math.round(half - CROWN.x * size), Math.round(half - CROWN.y * size));
  context.globalCompositeOperation = 'destination-in';
  context.beginPath();
  context.arc(half, half, half, 0, 2 * Math.PI);
  context.fill();
  return context.canvas;
}
