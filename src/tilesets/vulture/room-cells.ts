// A map cell is named by one number. The rows are longer than those of any level, so what lies beside a cell is never
// on another row.

const ROW_LENGTH = 128;
const ROW_COUNT = 32;
export const CELL_COUNT = ROW_LENGTH * ROW_COUNT;
/** To the cell below. */
export const ROW_STEP = ROW_LENGTH;

/** Null for a place off every map. */
export function getCell(x: number, y: number): number | null {
  return x >= 0 && x < ROW_LENGTH && y >= 0 && y < ROW_COUNT ? y * ROW_LENGTH + x : null;
}

export function getCellX(cell: number): number {
  return cell % ROW_LENGTH;
}

export function getCellY(cell: number): number {
  return Math.floor(cell / ROW_LENGTH);
}

/** At the edge of the grid some of them don't exist. */
export function listNeighbors(cell: number): number[] {
  return [cell - 1, cell + 1, cell - ROW_STEP, cell + ROW_STEP];
}

/** Floor that hangs together, with the smallest rectangle around it. */
export interface VultureRoomComponent {
  cells: number[];
  lx: number;
  ly: number;
  hx: number;
  hy: number;
}

export function findRoomComponents(floorCells: readonly number[]): VultureRoomComponent[] {
  const isUnvisited = new Uint8Array(CELL_COUNT);
  for (const cell of floorCells) isUnvisited[cell] = 1;
  const components: VultureRoomComponent[] = [];
  for (const start of floorCells) {
    if (isUnvisited[start]) components.push(collectComponent(start, isUnvisited));
  }
  return components;
}

function collectComponent(start: number, isUnvisited: Uint8Array): VultureRoomComponent {
  const component = { cells: [] as number[], lx: ROW_LENGTH, ly: ROW_COUNT, hx: 0, hy: 0 };
  const stack = [start];
  isUnvisited[start] = 0;
  for (let cell = stack.pop(); cell !== undefined; cell = stack.pop()) {
    component.cells.push(cell);
    const [x, y] = [getCellX(cell), getCellY(cell)];
    component.lx = Math.min(component.lx, x);
    component.ly = Math.min(component.ly, y);
    component.hx = Math.max(component.hx, x);
    component.hy = Math.max(component.hy, y);
    for (const neighbor of listNeighbors(cell)) {
      if (!isUnvisited[neighbor]) continue;
      isUnvisited[neighbor] = 0;
      stack.push(neighbor);
    }
  }
  return component;
}
