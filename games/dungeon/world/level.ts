import { Monster } from '../creatures/monster';
import { Thing } from '../items/thing';
import { Archive } from '../saving/archive';
import { CellFlag, Terrain } from './terrain';

/** Columns 1 to 78 and rows 1 to 20 are used; column 0 and row 0 stay solid. */
export const COLUMNS: i32 = 79;
export const ROWS: i32 = 21;
export const CELLS: i32 = COLUMNS * ROWS;

/** In the order of their map symbols. */
export enum TrapKind {
  Arrow,
  Dart,
  FallingRock,
  SqueakyBoard,
  Bear,
  LandMine,
  RollingBoulder,
  SleepingGas,
  Rust,
  Fire,
  Pit,
  SpikedPit,
  Hole,
  TrapDoor,
  Teleportation,
  LevelTeleporter,
  MagicPortal,
  Web,
  Statue,
  Magic,
  AntiMagic,
  Polymorph,
}

export class Trap {
  kind: i32 = 0;
  x: i32 = 0;
  y: i32 = 0;
  isSeen: bool = false;

  keep(archive: Archive): void {
    this.kind = archive.number(this.kind);
    this.x = archive.number(this.x);
    this.y = archive.number(this.y);
    this.isSeen = archive.flag(this.isSeen);
  }
}

export class Engraving {
  x: i32 = 0;
  y: i32 = 0;
  text: string = '';
  isBurned: bool = false;

  keep(archive: Archive): void {
    this.x = archive.number(this.x);
    this.y = archive.number(this.y);
    this.text = archive.text(this.text);
    this.isBurned = archive.flag(this.isBurned);
  }
}

export class Room {
  left: i32 = 0;
  top: i32 = 0;
  right: i32 = 0;
  bottom: i32 = 0;
  isLit: bool = true;

  get width(): i32 {
    return this.right - this.left + 1;
  }

  get height(): i32 {
    return this.bottom - this.top + 1;
  }

  keep(archive: Archive): void {
    this.left = archive.number(this.left);
    this.top = archive.number(this.top);
    this.right = archive.number(this.right);
    this.bottom = archive.number(this.bottom);
    this.isLit = archive.flag(this.isLit);
  }
}

export class Level {
  /** Number of the dungeon it belongs to, and its place in it from 1 on. */
  dungeon: i32 = 0;
  number: i32 = 1;
  terrain: StaticArray<u16> = new StaticArray<u16>(CELLS);
  /** Bits of `CellFlag`. */
  flags: StaticArray<u16> = new StaticArray<u16>(CELLS);
  /** Glyph the hero remembers, plus one; 0 where nothing was ever seen. */
  remembered: StaticArray<u16> = new StaticArray<u16>(CELLS);
  rooms: Array<Room> = [];
  monsters: Array<Monster> = [];
  /** Things on the ground; the last one of a cell lies on top. */
  things: Array<Thing> = [];
  traps: Array<Trap> = [];
  engravings: Array<Engraving> = [];
  /** The hero's own note on the level, shown in the overview. */
  annotation: string = '';
  /** Turn at which the hero left, so that time can be made up for on his return. */
  leftAt: i32 = 0;

  keep(archive: Archive): void {
    this.dungeon = archive.number(this.dungeon);
    this.number = archive.number(this.number);
    archive.cells(this.terrain);
    archive.cells(this.flags);
    archive.cells(this.remembered);
    this.annotation = archive.text(this.annotation);
    this.leftAt = archive.number(this.leftAt);
    archive.all(this.rooms);
    archive.all(this.monsters);
    archive.all(this.things);
    archive.all(this.traps);
    archive.all(this.engravings);
  }
}

export function isInside(x: i32, y: i32): bool {
  return x >= 1 && x < COLUMNS && y >= 1 && y < ROWS;
}

export function cellAt(x: i32, y: i32): i32 {
  return y * COLUMNS + x;
}

export function placeMonster(monster: Monster, cell: i32): void {
  monster.x = cell % COLUMNS;
  monster.y = cell / COLUMNS;
}

export function terrainAt(level: Level, x: i32, y: i32): i32 {
  return isInside(x, y) ? level.terrain[cellAt(x, y)] : Terrain.Stone;
}

export function setTerrain(level: Level, x: i32, y: i32, terrain: i32): void {
  level.terrain[cellAt(x, y)] = <u16>terrain;
}

export function hasFlag(level: Level, x: i32, y: i32, flag: i32): bool {
  return (level.flags[cellAt(x, y)] & flag) != 0;
}

export function setFlag(level: Level, x: i32, y: i32, flag: i32, isOn: bool): void {
  const cell = cellAt(x, y);
  level.flags[cell] = <u16>(isOn ? level.flags[cell] | flag : level.flags[cell] & ~flag);
}

export function isLit(level: Level, x: i32, y: i32): bool {
  return hasFlag(level, x, y, CellFlag.Lit);
}

function findAt<Found>(candidates: Array<Found>, x: i32, y: i32): Found | null {
  for (let i = 0; i < candidates.length; i++) {
    if (candidates[i].x == x && candidates[i].y == y) return candidates[i];
  }
  return null;
}

export function monsterAt(level: Level, x: i32, y: i32): Monster | null {
  return findAt(level.monsters, x, y);
}

export function trapAt(level: Level, x: i32, y: i32): Trap | null {
  return findAt(level.traps, x, y);
}

export function engravingAt(level: Level, x: i32, y: i32): Engraving | null {
  return findAt(level.engravings, x, y);
}

export function topThingAt(level: Level, x: i32, y: i32): Thing | null {
  for (let i = level.things.length - 1; i >= 0; i--) {
    const thing = level.things[i];
    if (thing.x == x && thing.y == y) return thing;
  }
  return null;
}

/** Top one first. */
export function thingsAt(level: Level, x: i32, y: i32): Array<Thing> {
  const found: Array<Thing> = [];
  for (let i = level.things.length - 1; i >= 0; i--) {
    const thing = level.things[i];
    if (thing.x == x && thing.y == y) found.push(thing);
  }
  return found;
}
