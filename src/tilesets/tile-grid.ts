/** An atlas image, cut into squares row by row from its upper left corner on. */
export interface TileGrid {
  readonly image: HTMLImageElement | HTMLCanvasElement;
  /** Edge of a tile in pixels. */
  readonly tileSize: number;
  readonly columns: number;
  /** What is left over beyond the last whole column or row is no tile. */
  readonly tileCount: number;
}

export function createTileGrid(image: TileGrid['image'], tileSize: number): TileGrid {
  const columns = Math.floor(image.width / tileSize);
  return { image, tileSize, columns, tileCount: columns * Math.floor(image.height / tileSize) };
}

export function hasTile({ tileCount }: TileGrid, tileIndex: number): boolean {
  return tileIndex >= 0 && tileIndex < tileCount;
}

/** Fills a square of the canvas with the tile; a tile that the atlas lacks leaves it as it is. */
export function drawTileOfGrid(
  context: CanvasRenderingContext2D,
  grid: TileGrid,
  tileIndex: number,
  { x = 0, y = 0, size = grid.tileSize } = {},
): void {
  if (!hasTile(grid, tileIndex)) return;
  const { image, tileSize, columns } = grid;
  const column = tileIndex % columns;
  const row = Math.floor(tileIndex / columns);
  context.drawImage(image, column * tileSize, row * tileSize, tileSize, tileSize, x, y, size, size);
}
