// The mines: one winding cave instead of rooms.
import { below, between, percent } from '../random';
import { COLUMNS, cellAt, Level, ROWS, Room, setFlag, setTerrain, terrainAt } from './level';
import { CellFlag, Terrain } from './terrain';

/** A cellular automaton: rock that touches many open cells crumbles, rock among rock stays. Noise becomes caves. */
function smooth(open: StaticArray<u8>): StaticArray<u8> {
  const next = new StaticArray<u8>(COLUMNS * ROWS);
  for (let y = 2; y < ROWS - 2; y++) {
    for (let x = 3; x < COLUMNS - 3; x++) {
      let count = 0;
      for (let dy = -1; dy <= 1; dy++) {
        for (let dx = -1; dx <= 1; dx++) count += open[cellAt(x + dx, y + dy)];
      }
      next[cellAt(x, y)] = count >= 5 ? 1 : 0;
    }
  }
  return next;
}

/** Connects the caves from left to right by a random walk up and down; gives the cell where it starts. */
function carvePath(open: StaticArray<u8>): i32 {
  let y = between(6, ROWS - 7);
  const start = cellAt(4, y);
  for (let x = 4; x < COLUMNS - 4; x++) {
    open[cellAt(x, y)] = 1;
    if (percent(45)) {
      y = min(max(y + (below(2) == 0 ? 1 : -1), 3), ROWS - 4);
      open[cellAt(x, y)] = 1;
    }
  }
  return start;
}

function wallShape(level: Level, x: i32, y: i32): i32 {
  const isOpenBeside =
    terrainAt(level, x - 1, y) == Terrain.Floor || terrainAt(level, x + 1, y) == Terrain.Floor;
  const isOpenAbove =
    terrainAt(level, x, y - 1) == Terrain.Floor || terrainAt(level, x, y + 1) == Terrain.Floor;
  return isOpenBeside && !isOpenAbove ? Terrain.VerticalWall : Terrain.HorizontalWall;
}

export function digCave(level: Level): void {
  let open = new StaticArray<u8>(COLUMNS * ROWS);
  for (let y = 2; y < ROWS - 2; y++) {
    for (let x = 3; x < COLUMNS - 3; x++) open[cellAt(x, y)] = percent(52) ? 1 : 0;
  }
  for (let round = 0; round < 4; round++) open = smooth(open);
  const start = carvePath(open);
  for (let y = 1; y < ROWS; y++) {
    for (let x = 1; x < COLUMNS; x++) {
      if (open[cellAt(x, y)] != 0) setTerrain(level, x, y, Terrain.Floor);
    }
  }
  dropSideCaves(level, start);
  for (let y = 1; y < ROWS; y++) {
    for (let x = 1; x < COLUMNS; x++) {
      if (terrainAt(level, x, y) == Terrain.Stone && touchesFloor(level, x, y)) {
        setTerrain(level, x, y, wallShape(level, x, y));
      }
      setFlag(level, x, y, CellFlag.Lit, level.number < 3);
    }
  }
  // Stretches of the cave stand in for rooms when things and creatures are spread.
  for (let i = 0; i < 6; i++) {
    const room = new Room();
    room.left = 4 + i * 12;
    room.right = min(room.left + 11, COLUMNS - 5);
    room.top = 3;
    room.bottom = ROWS - 4;
    level.rooms.push(room);
  }
}

function touchesFloor(level: Level, x: i32, y: i32): bool {
  for (let dy = -1; dy <= 1; dy++) {
    for (let dx = -1; dx <= 1; dx++) {
      if (terrainAt(level, x + dx, y + dy) == Terrain.Floor) return true;
    }
  }
  return false;
}

/** Caves that the path doesn't reach are filled up again. */
function dropSideCaves(level: Level, start: i32): void {
  const reached = new StaticArray<u8>(COLUMNS * ROWS);
  const edge: Array<i32> = [start];
  reached[start] = 1;
  while (edge.length > 0) {
    const cell = edge.pop();
    for (let dy = -1; dy <= 1; dy++) {
      for (let dx = -1; dx <= 1; dx++) {
        const x = (cell % COLUMNS) + dx;
        const y = cell / COLUMNS + dy;
        if (terrainAt(level, x, y) != Terrain.Floor || reached[cellAt(x, y)] != 0) continue;
        reached[cellAt(x, y)] = 1;
        edge.push(cellAt(x, y));
      }
    }
  }
  for (let y = 1; y < ROWS; y++) {
    for (let x = 1; x < COLUMNS; x++) {
      if (terrainAt(level, x, y) == Terrain.Floor && reached[cellAt(x, y)] == 0)
        setTerrain(level, x, y, Terrain.Stone);
    }
  }
}
