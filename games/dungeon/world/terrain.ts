// What the ground of a cell is. The eleven wall pieces keep their places: map symbols are numbered the same way.

export enum Terrain {
  Stone = 0,
  VerticalWall = 1,
  HorizontalWall = 2,
  TopLeftCorner = 3,
  TopRightCorner = 4,
  BottomLeftCorner = 5,
  BottomRightCorner = 6,
  CrossWall = 7,
  TeeUp = 8,
  TeeDown = 9,
  TeeLeft = 10,
  TeeRight = 11,
  Doorway = 12,
  BrokenDoor = 13,
  OpenDoor = 14,
  ClosedDoor = 15,
  LockedDoor = 16,
  Bars = 17,
  Tree = 18,
  Floor = 19,
  Corridor = 20,
  StairsUp = 21,
  StairsDown = 22,
  LadderUp = 23,
  LadderDown = 24,
  Altar = 25,
  Grave = 26,
  Throne = 27,
  Sink = 28,
  Fountain = 29,
  Water = 30,
  Ice = 31,
  Lava = 32,
  SecretDoor = 33,
  SecretCorridor = 34,
}

export enum CellFlag {
  Lit = 1,
  /** A door in a vertical wall, or a secret door in one. */
  Vertical = 2,
  /** Part of a room: its floor, its walls and its doors. */
  Room = 4,
  /** The hero has looked for something here without success; hidden things become easier to find. */
  Searched = 8,
  /** A boulder lies here: nobody sees over it, and nobody passes without pushing. */
  Boulder = 16,
  /** An altar's alignment, when neither is set a neutral one. */
  Lawful = 32,
  Chaotic = 64,
}

export function isWall(terrain: i32): bool {
  return terrain >= Terrain.VerticalWall && terrain <= Terrain.TeeRight;
}

export function isDoor(terrain: i32): bool {
  return terrain >= Terrain.Doorway && terrain <= Terrain.LockedDoor;
}

export function isClosedDoor(terrain: i32): bool {
  return terrain == Terrain.ClosedDoor || terrain == Terrain.LockedDoor;
}

/** Doors that still hang in their frame: nobody passes these diagonally. */
export function hasDoorFrame(terrain: i32): bool {
  return terrain >= Terrain.OpenDoor && terrain <= Terrain.LockedDoor;
}

export function blocksSight(terrain: i32): bool {
  return (
    terrain <= Terrain.TeeRight ||
    isClosedDoor(terrain) ||
    terrain == Terrain.Tree ||
    terrain >= Terrain.SecretDoor
  );
}

export function blocksSteps(terrain: i32): bool {
  return (
    terrain <= Terrain.TeeRight ||
    isClosedDoor(terrain) ||
    terrain == Terrain.Tree ||
    terrain == Terrain.Bars ||
    terrain >= Terrain.SecretDoor
  );
}

export function isDeep(terrain: i32): bool {
  return terrain == Terrain.Water || terrain == Terrain.Lava;
}

export function isStairs(terrain: i32): bool {
  return terrain >= Terrain.StairsUp && terrain <= Terrain.LadderDown;
}
