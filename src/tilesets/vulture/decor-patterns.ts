import { CELL_COUNT, ROW_STEP, type VultureRoomComponent } from './room-cells';
import { DECOR_PATTERN, type FloorStyle } from './tile-names';

// Carpets and murals: patterns of several cells that lie on the floors of rooms. What lies on a cell is one number, its
// code: 0 for nothing, else the pattern's style and which piece of it, so that levels compare quickly.

const VULTURE_DECOR_FLOOR_STYLES: readonly FloorStyle[] = ['CARPET', 'MURAL', 'MURAL2'];
const VULTURE_DECOR_PLACEMENT_ATTEMPTS = 10;
/** How far it is from one room to the next that gets a pattern, in the order of the rooms. */
const ROOM_STEP = 5;
const CODES_OF_STYLE = 16;

const { width: PATTERN_WIDTH, height: PATTERN_HEIGHT } = DECOR_PATTERN;
const PIECE_OFFSETS = Array.from(
  { length: PATTERN_WIDTH * PATTERN_HEIGHT },
  (_, piece) => Math.floor(piece / PATTERN_WIDTH) * ROW_STEP + (piece % PATTERN_WIDTH),
);

export interface VultureDecorPlacement {
  style: FloorStyle;
  /** Which piece of the pattern, row by row. */
  position: number;
}

/** Where a room's pattern lies: fixed when it is first seen, however much of the room comes to light later. */
export interface DecorAnchor {
  /** The cell of its first piece, and that piece's code. */
  cell: number;
  code: number;
}

export function readDecorCode(code: number): VultureDecorPlacement | null {
  if (code === 0) return null;
  const style = VULTURE_DECOR_FLOOR_STYLES[Math.floor(code / CODES_OF_STYLE) - 1];
  return { style, position: code % CODES_OF_STYLE };
}

/** The code of each piece of the pattern, by its cell. */
export function listAnchoredPieces({ cell, code }: DecorAnchor): { cell: number; code: number }[] {
  return PIECE_OFFSETS.map((offset, piece) => ({ cell: cell + offset, code: code + piece }));
}

/** Null for a room that got no pattern. */
export function deriveDecorAnchorFromPlacements(
  { cells }: VultureRoomComponent,
  codes: Uint8Array,
): DecorAnchor | null {
  const decorated = cells.filter((cell) => codes[cell] > 0);
  if (decorated.length === 0) return null;
  const first = Math.min(...decorated);
  const piece = codes[first] % CODES_OF_STYLE;
  return { cell: first - PIECE_OFFSETS[piece], code: codes[first] - piece };
}

/** Lays patterns into the rooms, in the order given. Returns the code of each cell. */
export function buildDecorativeFloorPlacements(rooms: readonly VultureRoomComponent[]): Uint8Array {
  const codes = new Uint8Array(CELL_COUNT);
  layPatterns(codes, rooms);
  for (const room of rooms) centerPatterns(codes, room);
  return codes;
}

/** One room that is too small ends it for all. */
function layPatterns(codes: Uint8Array, rooms: readonly VultureRoomComponent[]): void {
  if (rooms.length === 0) return;
  // Without it, the same rooms would have their turn again and again.
  const wrapBonus = rooms.length % ROOM_STEP === 0 ? 1 : 0;
  let index = 0;
  for (let attempt = 0; attempt < VULTURE_DECOR_PLACEMENT_ATTEMPTS; attempt += 1) {
    const { lx, ly, hx, hy } = rooms[index];
    let y = ly;
    while (y <= hy && codes[y * ROW_STEP + lx] > 0) y += PATTERN_HEIGHT;
    if (hx - lx + 1 < PATTERN_WIDTH || hy - y + 1 < PATTERN_HEIGHT) return;
    const style = index % VULTURE_DECOR_FLOOR_STYLES.length;
    const pattern = { cell: y * ROW_STEP + lx, code: (style + 1) * CODES_OF_STYLE };
    for (const { cell, code } of listAnchoredPieces(pattern)) codes[cell] = code;
    index += ROOM_STEP;
    if (index >= rooms.length) index = ((index % rooms.length) + wrapBonus) % rooms.length;
  }
}

/** Moves what lies in the room's upper left corner to its middle. */
function centerPatterns(codes: Uint8Array, { lx, ly, hx, hy }: VultureRoomComponent): void {
  const corner = ly * ROW_STEP + lx;
  let width = 0;
  while (lx + width <= hx && codes[corner + width] > 0) width += 1;
  let height = 0;
  while (ly + height <= hy && codes[corner + height * ROW_STEP] > 0) height += 1;
  if (width === 0 || height === 0) return;
  const left = Math.trunc((lx + hx + 1 - width) / 2);
  const top = Math.trunc((ly + hy + 1 - height) / 2);
  // From the last piece on: the new place may overlap the old one.
  for (let row = height - 1; row >= 0; row -= 1) {
    const from = corner + row * ROW_STEP;
    codes.copyWithin((top + row) * ROW_STEP + left, from, from + width);
  }
  for (let y = ly; y <= hy; y += 1) {
    const row = y * ROW_STEP;
    codes.fill(0, row + lx, row + (y < top ? hx + 1 : left));
  }
}
