import { GRID_SIZE, readDrawing } from './relief';

/** Room for the dark line around a thing. */
const MARGIN = 1;
const INSIDE = GRID_SIZE - 2 * MARGIN;

/** Moves a drawing that reaches over the edge of its tile, and makes it smaller if it must; the others stay as they are. */
export function fitIntoTile(drawing: string): string {
  const box = readDrawing(drawing).getBBox();
  if (!box) return drawing;
  const scale = Math.min(1, INSIDE / box.width, INSIDE / box.height);
  const [width, height] = [box.width * scale, box.height * scale];
  const keepInside = (start: number, length: number) =>
    Math.max(MARGIN, Math.min(GRID_SIZE - MARGIN - length, start));
  // It stays in the middle and on the ground.
  const left = keepInside(box.x + (box.width - width) / 2, width);
  const top = keepInside(box.y + box.height - height, height);
  if (scale === 1 && left === box.x && top === box.y) return drawing;
  const round = (value: number) => Number(value.toFixed(3));
  const [x, y] = [round(left - box.x * scale), round(top - box.y * scale)];
  return `<g transform="translate(${x} ${y}) scale(${round(scale)})">${drawing}</g>`;
}
