// Rooms on a loose grid, and the corridors and doors that join them.
import { below, between, oneIn } from '../random';
import { COLUMNS, Level, ROWS, Room, setFlag, setTerrain, terrainAt } from './level';
import { CellFlag, isDoor, isWall, Terrain } from './terrain';

/** Rooms keep to the squares of this grid, so they never touch. */
const GRID_COLUMNS: i32 = 4;
/**
 * Four columns by two rows allow at most eight rooms.
 */
const GRID_ROWS: i32 = 2;

export class Place {
  constructor(
    readonly x: i32,
    readonly y: i32,
  ) {}
}

/**
 * Covers the room and a ring of one cell around it, so the walls carry the room and light flags
 * too.
 */
function layRoom(level: Level, room: Room): void {
  for (let y = room.top - 1; y <= room.bottom + 1; y++) {
    for (let x = room.left - 1; x <= room.right + 1; x++) {
      setTerrain(level, x, y, shapeOf(room, x, y));
      setFlag(level, x, y, CellFlag.Room, true);
      setFlag(level, x, y, CellFlag.Lit, room.isLit);
    }
  }
}

/**
 * For a room with left 5 and top 3, cell (4, 2) is a corner, (5, 2) a horizontal wall and (4, 3) a
 * vertical one.
 */
function shapeOf(room: Room, x: i32, y: i32): i32 {
  const isLeft = x < room.left;
  const isRight = x > room.right;
  if (y < room.top)
    return isLeft ? Terrain.TopLeftCorner : isRight ? Terrain.TopRightCorner : Terrain.HorizontalWall;
  if (y > room.bottom) {
    return isLeft ? Terrain.BottomLeftCorner : isRight ? Terrain.BottomRightCorner : Terrain.HorizontalWall;
  }
  return isLeft || isRight ? Terrain.VerticalWall : Terrain.Floor;
}

export function makeRooms(level: Level, depth: i32): void {
  // Whole division gives squares of 19 by 9 cells, with rooms 3 to 14 wide and 2 to 5 high.
  const squareWidth = (COLUMNS - 3) / GRID_COLUMNS;
  const squareHeight = (ROWS - 2) / GRID_ROWS;
  for (let column = 0; column < GRID_COLUMNS; column++) {
    for (let row = 0; row < GRID_ROWS; row++) {
      // A square now and then stays solid rock, but never so many that the level falls apart.
      if (oneIn(6) && level.rooms.length > column) continue;
      const room = new Room();
      const width = between(3, squareWidth - 5);
      const height = between(2, squareHeight - 4);
      // The offset leaves space for walls and corridors. In column 0 the right edge reaches 17 at
      // most and its wall 18, while the next column's wall starts at 21, so two columns of rock
      // remain between them.
      room.left = 3 + column * squareWidth + below(squareWidth - width - 3);
      room.top = 2 + row * squareHeight + below(squareHeight - height - 2);
      room.right = room.left + width - 1;
      room.bottom = room.top + height - 1;
      // Down to depth 3 the first test always holds and every room is lit. At depth 10 it holds 4
      // times in 11, and the second roll saves a third of the rest.
      room.isLit = below(depth + 1) < 4 || oneIn(3);
      level.rooms.push(room);
      layRoom(level, room);
    }
  }
}

function doorKind(depth: i32): i32 {
  if (depth > 1 && oneIn(9)) return Terrain.SecretDoor;
  const chance = below(10);
  if (chance < 4) return Terrain.Doorway;
  if (chance < 5) return Terrain.BrokenDoor;
  if (chance < 7) return Terrain.OpenDoor;
  return chance < 9 ? Terrain.ClosedDoor : Terrain.LockedDoor;
}

/** Turns a piece of wall into a way through it, unless one is there already. */
function cutDoor(level: Level, x: i32, y: i32, isVertical: bool, depth: i32): void {
  const terrain = terrainAt(level, x, y);
  // A door cut for an earlier corridor keeps its kind, and several corridors may share it.
  if (!isWall(terrain)) return;
  setFlag(level, x, y, CellFlag.Vertical, isVertical);
  setTerrain(level, x, y, doorKind(depth));
}

export function hasDoorBeside(level: Level, x: i32, y: i32): bool {
  return (
    isDoor(terrainAt(level, x - 1, y)) ||
    isDoor(terrainAt(level, x + 1, y)) ||
    isDoor(terrainAt(level, x, y - 1)) ||
    isDoor(terrainAt(level, x, y + 1))
  );
}

/** A place in the wall of `room` that looks towards `other`. */
function doorPlace(level: Level, room: Room, other: Room): Place {
  for (let attempt = 0; attempt < 20; attempt++) {
    let x = between(room.left, room.right);
    let y = between(room.top, room.bottom);
    // The side walls are tried first; the top or bottom wall is used only when the rooms overlap
    // or nearly touch in their columns.
    if (other.left > room.right + 1) x = room.right + 1;
    else if (other.right < room.left - 1) x = room.left - 1;
    else if (other.top > room.bottom) y = room.bottom + 1;
    else y = room.top - 1;
    // Doors side by side are avoided for 19 tries; the last try is accepted as it is.
    if (!hasDoorBeside(level, x, y) || attempt == 19) return new Place(x, y);
  }
  return new Place(room.right + 1, room.top);
}

/**
 * Digs from door to door: straight on for as long as that brings it closer, with a bend now and then. Gives up where it
 * would have to cut through a room.
 */
function digCorridor(level: Level, from: Place, to: Place): bool {
  let x = from.x;
  let y = from.y;
  // Starts along the longer distance.
  let isAcross = abs(to.x - x) > abs(to.y - y);
  for (let steps = 0; steps < 300; steps++) {
    if (x == to.x && y == to.y) return true;
    const dx = to.x > x ? 1 : to.x < x ? -1 : 0;
    const dy = to.y > y ? 1 : to.y < y ? -1 : 0;
    const canAcross = dx != 0 && canDig(level, x + dx, y);
    const canAlong = dy != 0 && canDig(level, x, y + dy);
    if (canAcross && canAlong && oneIn(9)) isAcross = !isAcross;
    // If the preferred direction is blocked or already finished, the other one gets its turn
    // before any detour is tried.
    if (isAcross && !canAcross) isAcross = false;
    else if (!isAcross && !canAlong) isAcross = true;
    if (isAcross ? canAcross : canAlong) {
      if (isAcross) x += dx;
      else y += dy;
    } else if (!canAcross && dx != 0) {
      // Around the corner of a room, to the side where there is rock.
      const side = canDig(level, x, y + 1) && (dy >= 0 || !canDig(level, x, y - 1)) ? 1 : -1;
      // Slides along the obstacle, digging as it goes, until the way towards the goal is free; if
      // the slide is blocked too, the corridor fails.
      while (!canDig(level, x + dx, y)) {
        if (!canDig(level, x, y + side)) return false;
        y += side;
        layCorridor(level, x, y);
      }
      x += dx;
      isAcross = true;
    } else {
      // Here x already equals the goal's column, so dy is not 0 and the loop below tests a real
      // step.
      const side = canDig(level, x + 1, y) && (dx >= 0 || !canDig(level, x - 1, y)) ? 1 : -1;
      while (!canDig(level, x, y + dy)) {
        if (!canDig(level, x + side, y)) return false;
        x += side;
        layCorridor(level, x, y);
      }
      y += dy;
      isAcross = false;
    }
    layCorridor(level, x, y);
  }
  return false;
}

function layCorridor(level: Level, x: i32, y: i32): void {
  // Only rock is turned into corridor, so crossing an older corridor leaves it unchanged, secret
  // or not. The first level gets no secret pieces.
  if (terrainAt(level, x, y) == Terrain.Stone) {
    setTerrain(level, x, y, level.number > 1 && oneIn(200) ? Terrain.SecretCorridor : Terrain.Corridor);
  }
}

function canDig(level: Level, x: i32, y: i32): bool {
  // Keeps corridors within x 2 to 76 and y 1 to 19. Walls, doors and room floor are refused below,
  // so a corridor can't break into a room.
  if (x < 2 || x > COLUMNS - 3 || y < 1 || y > ROWS - 2) return false;
  const terrain = terrainAt(level, x, y);
  return terrain == Terrain.Stone || terrain == Terrain.Corridor || terrain == Terrain.SecretCorridor;
}

/** One step out of the door, away from the room. */
function outside(room: Room, door: Place): Place {
  if (door.x < room.left) return new Place(door.x - 1, door.y);
  if (door.x > room.right) return new Place(door.x + 1, door.y);
  return new Place(door.x, door.y < room.top ? door.y - 1 : door.y + 1);
}

function join(level: Level, from: Room, to: Room, depth: i32): bool {
  const start = doorPlace(level, from, to);
  const end = doorPlace(level, to, from);
  const first = outside(from, start);
  const last = outside(to, end);
  // The cells just outside both doors must be diggable, or the corridor could neither start nor
  // arrive.
  if (!canDig(level, first.x, first.y) || !canDig(level, last.x, last.y)) return false;
  // digCorridor lays only the cells it steps into, so the first one is laid here.
  if (terrainAt(level, first.x, first.y) == Terrain.Stone)
    setTerrain(level, first.x, first.y, Terrain.Corridor);
  // Doors are cut only after the corridor is complete. A failed attempt may leave a dead end in
  // the rock, but no door that opens onto it.
  if (!digCorridor(level, first, last)) return false;
  cutDoor(level, start.x, start.y, start.x < from.left || start.x > from.right, depth);
  cutDoor(level, end.x, end.y, end.x < to.left || end.x > to.right, depth);
  return true;
}

export function joinRooms(level: Level, depth: i32): void {
  const rooms = level.rooms;
  for (let i = 1; i < rooms.length; i++) {
    // Each attempt draws new door places, so a retry can succeed where the last one was blocked.
    // If all eight fail the gap stays, and isWhole decides whether the level is kept.
    for (let attempt = 0; attempt < 8; attempt++) {
      if (join(level, rooms[i - 1], rooms[i], depth)) break;
    }
  }
  // Links between rooms two apart add loops and a second chance of connection; each gets a single
  // try at most.
  for (let i = 2; i < rooms.length; i++) {
    if (!oneIn(3)) join(level, rooms[i - 2], rooms[i], depth);
  }
}

/** Everything must be reachable on foot, secret doors counted in. */
export function isWhole(level: Level): bool {
  if (level.rooms.length < 3) return false;
  const reached = new StaticArray<u8>(COLUMNS * ROWS);
  const open: Array<i32> = [];
  const first = level.rooms[0];
  // The top left cell of a room is still plain floor at this stage, because features are added
  // only after this test.
  open.push(first.top * COLUMNS + first.left);
  reached[open[0]] = 1;
  while (open.length > 0) {
    const cell = open.pop();
    for (let dy = -1; dy <= 1; dy++) {
      for (let dx = -1; dx <= 1; dx++) {
        // Diagonal steps don't count, so a way that exists only across a corner is treated as
        // closed.
        if (dx != 0 && dy != 0) continue;
        const x = (cell % COLUMNS) + dx;
        const y = cell / COLUMNS + dy;
        const terrain = terrainAt(level, x, y);
        if (terrain == Terrain.Stone || isWall(terrain) || reached[y * COLUMNS + x] != 0) continue;
        // Marked when pushed, not when popped, so no cell enters the list twice.
        reached[y * COLUMNS + x] = 1;
        open.push(y * COLUMNS + x);
      }
    }
  }
  for (let i = 0; i < level.rooms.length; i++) {
    const room = level.rooms[i];
    // One cell per room is enough, since the floor of a freshly laid room is a single connected
    // rectangle.
    if (reached[room.top * COLUMNS + room.left] == 0) return false;
  }
  return true;
}
