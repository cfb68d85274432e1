import {
  buildDecorativeFloorPlacements,
  type DecorAnchor,
  deriveDecorAnchorFromPlacements,
  listAnchoredPieces,
  readDecorCode,
  type VultureDecorPlacement,
} from './decor-patterns';
import { DARK_ROOM_FLOOR, ROOM_FLOOR, VULTURE_CMAP_FLOOR_STYLES } from './map-symbol-art';
import {
  CELL_COUNT,
  findRoomComponents,
  getCell,
  getCellX,
  getCellY,
  listNeighbors,
  type VultureRoomComponent,
} from './room-cells';

const SELECTOR_COUNT = 4;
/** Cells of one block give their rooms the same style. */
const BLOCK_SIZE = 8;

interface VultureRoomState {
  id: number;
  /** The upper left corner of what was first seen of it. */
  anchorX: number;
  anchorY: number;
  /** 0 to 3: which style its floor and its walls have. */
  selector: number;
  /** When the earliest of its cells was seen in light, among all cells; rooms that never were are none. */
  firstSeenOrder: number;
  decorAnchor: DecorAnchor | null;
}

/** What is known of a level. Lists of 0 are by cell. */
function createLevel() {
  return {
    /** In the order in which they were first seen. */
    observedCells: [] as number[],
    /** The map symbol last seen there and 1, or 0. */
    symbols: new Uint16Array(CELL_COUNT),
    /** Floor, lit or dark. */
    isFloor: new Uint8Array(CELL_COUNT),
    /** When a cell was first seen to be floor in light; 0 for cells that never were. */
    floorOrders: new Uint32Array(CELL_COUNT),
    nextFloorOrder: 1,
    /** By id; nobody has the id 0. */
    rooms: [] as VultureRoomState[],
    /** Of rooms that have been seen in light. */
    roomIds: new Uint16Array(CELL_COUNT),
    /** The room that a cell was last part of. */
    formerRoomIds: new Uint16Array(CELL_COUNT),
    /** Carpets and murals, in codes. */
    decor: new Uint8Array(CELL_COUNT),
  };
}

/**
 * The rooms of a level. The game doesn't tell them, so they are made out from the cells that show a room's floor. Each
 * keeps its style and its carpet while more of it comes into view, and when it lies in the dark behind the hero.
 */
export class VultureRoomDecor {
  private level = createLevel();
  private roomDecorStateDirty = false;
  /** Cells whose room or carpet changed since the view last asked. */
  private readonly roomDecorDirtyCells = new Set<number>();

  /** `onChange` hears that cells may look different now. */
  constructor(private readonly onChange: () => void) {}

  resetRuntimeMapState(): void {
    this.level = createLevel();
    this.roomDecorStateDirty = false;
    this.roomDecorDirtyCells.clear();
    this.onChange();
  }

  observeCmapIndexAtCoordinate(x: number | null, y: number | null, cmapIndex: number | null): void {
    const cell = x === null || y === null ? null : getCell(x, y);
    if (cell === null || cmapIndex === null) return;
    const { level } = this;
    const before = level.symbols[cell] - 1;
    if (before === cmapIndex) return;
    if (before < 0) level.observedCells.push(cell);
    level.symbols[cell] = cmapIndex + 1;
    if (isLiquid(cmapIndex) && listNeighbors(cell).some((neighbor) => level.isFloor[neighbor])) {
      this.roomDecorStateDirty = true;
      this.onChange();
    }
    const isFloor = cmapIndex === ROOM_FLOOR || cmapIndex === DARK_ROOM_FLOOR;
    if (!isFloor && !level.isFloor[cell]) return;
    const isFirstLight = cmapIndex === ROOM_FLOOR && level.floorOrders[cell] === 0;
    if (isFloor && level.isFloor[cell] && !isFirstLight) return;
    level.isFloor[cell] = isFloor ? 1 : 0;
    if (!isFloor) level.floorOrders[cell] = 0;
    if (isFirstLight) level.floorOrders[cell] = level.nextFloorOrder++;
    this.roomDecorStateDirty = true;
    this.onChange();
  }

  /** The floor belongs to a room that has been seen in light. */
  isRoomKnown(x: number | null, y: number | null): boolean {
    const cell = x === null || y === null ? null : getCell(x, y);
    if (cell === null) return false;
    this.ensureRoomDecorState();
    return (
      this.level.roomIds[cell] > 0 || this.findRoomSelectorAround(getCellX(cell), getCellY(cell)) !== null
    );
  }

  /** 0 to 3. */
  resolveRoomSelectorForCoordinate(x: number | null, y: number | null): number {
    const cell = x === null || y === null ? null : getCell(x, y);
    if (cell === null) return 1;
    this.ensureRoomDecorState();
    const { rooms, roomIds } = this.level;
    const selector =
      rooms[roomIds[cell]]?.selector ?? this.findRoomSelectorAround(getCellX(cell), getCellY(cell));
    return selector ?? resolvePseudoRoomSelector(cell);
  }

  /** Of the room in which stairs, traps and the like take the place of its floor; null elsewhere. */
  findRoomSelectorAround(x: number, y: number): number | null {
    this.ensureRoomDecorState();
    const { rooms, roomIds } = this.level;
    for (let row = y - 1; row <= y + 1; row += 1) {
      for (let column = x - 1; column <= x + 1; column += 1) {
        const cell = getCell(column, row);
        const room = cell === null ? undefined : rooms[roomIds[cell]];
        if (room) return room.selector;
      }
    }
    return null;
  }

  /** The piece of a carpet or of a mural that lies on the cell. */
  getDecorativeFloorPlacement(x: number | null, y: number | null): VultureDecorPlacement | null {
    const cell = x === null || y === null ? null : getCell(x, y);
    if (cell === null) return null;
    this.ensureRoomDecorState();
    return readDecorCode(this.level.decor[cell]);
  }

  consumeRoomDecorDirtyCoordinateKeys(): `${number},${number}`[] {
    this.ensureRoomDecorState();
    const keys = Array.from(
      this.roomDecorDirtyCells,
      (cell) => `${getCellX(cell)},${getCellY(cell)}` as const,
    );
    this.roomDecorDirtyCells.clear();
    return keys;
  }

  private ensureRoomDecorState(): void {
    if (!this.roomDecorStateDirty) return;
    this.roomDecorStateDirty = false;
    const { level } = this;
    const { roomIds, decor } = level;
    const floorCells = level.observedCells.filter((cell) => level.isFloor[cell]);
    const components = findRoomComponents(floorCells)
      .filter(({ cells }) => cells.some((cell) => level.floorOrders[cell] > 0))
      .map((component) => ({ component, room: this.identifyRoom(component) }));
    components.sort((one, other) => compareAnchors(one.room, other.room));

    level.roomIds = new Uint16Array(CELL_COUNT);
    for (const { component, room } of components) {
      for (const cell of component.cells) {
        level.roomIds[cell] = room.id;
        level.formerRoomIds[cell] = room.id;
      }
    }
    level.decor = new Uint8Array(CELL_COUNT);
    this.placeDecor(components);
    const changedCells = level.observedCells.filter(
      (cell) => level.roomIds[cell] !== roomIds[cell] || level.decor[cell] !== decor[cell],
    );
    for (const cell of changedCells) this.roomDecorDirtyCells.add(cell);
    if (changedCells.length > 0) this.onChange();
  }

  /** Of several rooms that turn out to be one, the first that was seen lives on. */
  private identifyRoom({ cells, lx, ly }: VultureRoomComponent): VultureRoomState {
    const { floorOrders, rooms, formerRoomIds } = this.level;
    const litCells = cells.filter((cell) => floorOrders[cell] > 0);
    const earliest = litCells.reduce((first, cell) =>
      floorOrders[cell] < floorOrders[first] ? cell : first,
    );
    const firstSeenOrder = floorOrders[earliest];
    const known = [...new Set(cells.map((cell) => formerRoomIds[cell]))].flatMap((id) => rooms[id] ?? []);
    if (known.length === 0) {
      const id = Math.max(1, rooms.length);
      const selector = resolvePseudoRoomSelector(earliest);
      rooms[id] = { id, anchorX: lx, anchorY: ly, selector, firstSeenOrder, decorAnchor: null };
      return rooms[id];
    }
    known.sort((one, other) => one.firstSeenOrder - other.firstSeenOrder || compareAnchors(one, other));
    const [room] = known;
    room.firstSeenOrder = Math.min(room.firstSeenOrder, firstSeenOrder);
    room.decorAnchor = known.find(({ decorAnchor }) => decorAnchor)?.decorAnchor ?? null;
    return room;
  }

  /** Nobody lays a carpet on a shore. */
  private placeDecor(
    components: readonly { component: VultureRoomComponent; room: VultureRoomState }[],
  ): void {
    const { roomIds, decor, symbols } = this.level;
    const isShore = (cell: number) => listNeighbors(cell).some((neighbor) => isLiquid(symbols[neighbor] - 1));
    const rooms = components.filter(({ component }) => !component.cells.some(isShore));
    const candidates = buildDecorativeFloorPlacements(rooms.map(({ component }) => component));
    for (const { component, room } of rooms) {
      room.decorAnchor ??= deriveDecorAnchorFromPlacements(component, candidates);
      if (!room.decorAnchor) continue;
      for (const { cell, code } of listAnchoredPieces(room.decorAnchor)) {
        if (roomIds[cell] === room.id) decor[cell] = code;
      }
    }
  }
}

function isLiquid(cmapIndex: number): boolean {
  return ['WATER', 'LAVA'].includes(VULTURE_CMAP_FLOOR_STYLES[cmapIndex] ?? '');
}

function compareAnchors(one: VultureRoomState, other: VultureRoomState): number {
  return one.anchorX - other.anchorX || one.anchorY - other.anchorY || one.id - other.id;
}

/** A style for each part of the map, by chance, but always the same. */
function resolvePseudoRoomSelector(cell: number): number {
  const column = Math.floor(getCellX(cell) / BLOCK_SIZE);
  const row = Math.floor(getCellY(cell) / BLOCK_SIZE);
  const hash = Math.imul(column + 17, 73856093) ^ Math.imul(row + 31, 19349663);
  return ((hash % SELECTOR_COUNT) + SELECTOR_COUNT) % SELECTOR_COUNT;
}
