// Keeps the page's map equal to what the hero sees and remembers; only cells that changed are sent.

import {
  BUILD,
  BUILD_5,
  BUILD_SLASHEM,
  CMAP_START,
  EMPTY_GLYPH,
  MapSymbol,
  MONSTER_COUNT,
  MONSTER_START,
  NO_GLYPH,
  OBJECT_START,
  PET_START,
} from '../../generated/tables';
import { Monster } from '../creatures/monster';
import { canSenseMonsters, canSpot } from '../creatures/perception';
import { heroFigure } from '../creatures/roles';
import { game } from '../game';
import { glyphOfThing } from '../items/thing-glyph';
import { Dungeon } from '../world/dungeon-plan';
import { CELLS, COLUMNS, cellAt, hasFlag, isInside, isLit, Level, topThingAt, trapAt } from '../world/level';
import { CellFlag, isClosedDoor, isWall, Terrain } from '../world/terrain';
import { inSight } from '../world/vision';
import { notify } from './notify';
import { centreOn, clearWindow, MAP_WINDOW, moveCursor, NOBODY, printGlyph } from './window-port';

/** What the page shows: glyph plus one, and the id of who stands there plus one (0 for nobody). */
const shownGlyph: StaticArray<i32> = new StaticArray<i32>(CELLS);
const shownBeing: StaticArray<i32> = new StaticArray<i32>(CELLS);
/** What lies beneath, as a glyph plus one. */
const shownFloor: StaticArray<i32> = new StaticArray<i32>(CELLS);
const nextGlyph: StaticArray<i32> = new StaticArray<i32>(CELLS);
const nextBeing: StaticArray<i32> = new StaticArray<i32>(CELLS);
const nextFloor: StaticArray<i32> = new StaticArray<i32>(CELLS);
const nextTarget: StaticArray<i32> = new StaticArray<i32>(CELLS);
let heroCell: i32 = -1;
/** What the page knows to lie under the hero: a thing, a trap, or NO_GLYPH. */
let underfoot: i32 = NO_GLYPH;
const UNKNOWN_FLOOR: i32 = BUILD == BUILD_5 ? EMPTY_GLYPH : NO_GLYPH;

/** By terrain from the bars on; a lit corridor has its own. */
const SYMBOLS: StaticArray<i32> = [
  MapSymbol.Bars,
  MapSymbol.Tree,
  MapSymbol.Room,
  MapSymbol.Corr,
  MapSymbol.Upstair,
  MapSymbol.Dnstair,
  MapSymbol.Upladder,
  MapSymbol.Dnladder,
  MapSymbol.Altar,
  MapSymbol.Grave,
  MapSymbol.Throne,
  MapSymbol.Sink,
  MapSymbol.Fountain,
  MapSymbol.Pool,
  MapSymbol.Ice,
  MapSymbol.Lava,
];

export function symbolOfTerrain(level: Level, x: i32, y: i32): i32 {
  const terrain = <i32>level.terrain[cellAt(x, y)];
  const isVertical = hasFlag(level, x, y, CellFlag.Vertical);
  if (terrain == Terrain.Stone || isWall(terrain)) return terrain;
  if (terrain == Terrain.Doorway || terrain == Terrain.BrokenDoor) return MapSymbol.Ndoor;
  if (terrain == Terrain.OpenDoor) return isVertical ? MapSymbol.Vodoor : MapSymbol.Hodoor;
  if (isClosedDoor(terrain)) return isVertical ? MapSymbol.Vcdoor : MapSymbol.Hcdoor;
  if (terrain == Terrain.Corridor && isLit(level, x, y)) return MapSymbol.Litcorr;
  if (terrain == Terrain.SecretDoor) return isVertical ? Terrain.VerticalWall : Terrain.HorizontalWall;
  return terrain == Terrain.SecretCorridor ? Terrain.Stone : SYMBOLS[terrain - Terrain.Bars];
}

/** Map symbols of the newest build stand in five sets of walls, so their glyphs are looked up. */
function glyphOfSymbol(symbol: i32): i32 {
  if (BUILD != BUILD_5) return CMAP_START + symbol;
  if (symbol == 0) return CMAP_START;
  if (symbol <= 11) return CMAP_START + symbol;
  if (symbol <= 32) return CMAP_START + 44 + symbol;
  return symbol == 33 ? CMAP_START + 79 : CMAP_START + 48 + symbol;
}

export function glyphOfTerrain(level: Level, x: i32, y: i32): i32 {
  return glyphOfSymbol(symbolOfTerrain(level, x, y));
}

function glyphOfMonster(monster: Monster): i32 {
  if (monster.disguise != 0) return monster.disguise - 1;
  const half = BUILD == BUILD_5 && monster.isFemale ? MONSTER_COUNT : 0;
  return (monster.isTame ? PET_START : MONSTER_START) + monster.kind + half;
}

/** Traps, things and ground, without who stands there. */
function glyphOfGround(level: Level, x: i32, y: i32): i32 {
  const thing = topThingAt(level, x, y);
  const terrain = <i32>level.terrain[cellAt(x, y)];
  if (thing != null && terrain != Terrain.Water && terrain != Terrain.Lava) return glyphOfThing(thing);
  const trap = trapAt(level, x, y);
  if (trap != null && trap.isSeen) return glyphOfSymbol(MapSymbol.ArrowTrap + trap.kind);
  return glyphOfTerrain(level, x, y);
}

/** Takes what is in sight into the hero's memory of the level. */
export function rememberSight(): void {
  const level = game.level;
  for (let cell = 0; cell < CELLS; cell++) {
    if (inSight[cell] == 0) continue;
    level.remembered[cell] = <u16>(glyphOfGround(level, cell % COLUMNS, cell / COLUMNS) + 1);
  }
}

const ROOM_GLYPH: i32 = glyphOfSymbol(MapSymbol.Room);
const DARK_GLYPH: i32 =
  BUILD == BUILD_SLASHEM ? glyphOfSymbol(MapSymbol.Room) : glyphOfSymbol(MapSymbol.Darkroom);

/** Plus one; 0 where the hero knows no floor. One that is only remembered looks darker than one in sight. */
function floorAt(level: Level, cell: i32): i32 {
  if (level.remembered[cell] == 0) return 0;
  const glyph = glyphOfTerrain(level, cell % COLUMNS, cell / COLUMNS);
  return (glyph == ROOM_GLYPH && inSight[cell] == 0 ? DARK_GLYPH : glyph) + 1;
}

function drawNext(): void {
  const level = game.level;
  const hero = game.hero;
  for (let cell = 0; cell < CELLS; cell++) {
    let glyph = <i32>level.remembered[cell];
    // A floor that is only remembered looks darker than one in sight.
    if (glyph == ROOM_GLYPH + 1 && inSight[cell] == 0) glyph = DARK_GLYPH + 1;
    nextGlyph[cell] = glyph;
    nextFloor[cell] = floorAt(level, cell);
    nextBeing[cell] = 0;
    nextTarget[cell] = NOBODY;
  }
  for (let i = 0; i < level.monsters.length; i++) {
    const monster = level.monsters[i];
    if (canSpot(monster) || canSenseMonsters()) {
      const cell = cellAt(monster.x, monster.y);
      nextGlyph[cell] = glyphOfMonster(monster) + 1;
      if (monster.disguise == 0) nextBeing[cell] = monster.id + 1;
      nextTarget[cell] = monster.target;
    }
    monster.target = NOBODY;
  }
  const cell = cellAt(hero.x, hero.y);
  nextGlyph[cell] = MONSTER_START + heroFigure() + 1;
  nextBeing[cell] = 1;
  nextTarget[cell] = hero.target;
  hero.target = NOBODY;
}

/** Asked for by the page with every cell, also for cells that it only imagines. */
export function isPileAt(x: i32, y: i32): bool {
  const things = game.level.things;
  let count = 0;
  for (let i = 0; i < things.length; i++) {
    if (things[i].x == x && things[i].y == y) count++;
  }
  return count > 1;
}

function printCell(cell: i32): void {
  const x = cell % COLUMNS;
  const y = cell / COLUMNS;
  const glyph = nextGlyph[cell] == 0 ? EMPTY_GLYPH : nextGlyph[cell] - 1;
  shownGlyph[cell] = nextGlyph[cell];
  shownBeing[cell] = nextBeing[cell];
  shownFloor[cell] = nextFloor[cell];
  const floor = nextFloor[cell] == 0 ? UNKNOWN_FLOOR : nextFloor[cell] - 1;
  printGlyph(x, y, glyph, floor, isPileAt(x, y), nextBeing[cell] - 1, nextTarget[cell]);
}

function isChanged(cell: i32): bool {
  return (
    nextGlyph[cell] != shownGlyph[cell] ||
    nextBeing[cell] != shownBeing[cell] ||
    nextFloor[cell] != shownFloor[cell] ||
    nextTarget[cell] != NOBODY
  );
}

/** The hero's place first, then cells that somebody left, then all others: the page follows movers that way. */
export function showMap(): void {
  drawNext();
  const hero = game.hero;
  const cell = cellAt(hero.x, hero.y);
  const hasMoved = cell != heroCell;
  if (hasMoved) {
    const former = heroCell;
    heroCell = cell;
    centreOn(hero.x, hero.y);
    if (former >= 0 && isChanged(former)) printCell(former);
  }
  for (let i = 0; i < CELLS; i++) {
    if (shownBeing[i] != 0 && nextBeing[i] == 0 && isChanged(i)) printCell(i);
  }
  for (let i = 0; i < CELLS; i++) {
    if (isChanged(i)) {
      printCell(i);
      nextTarget[i] = NOBODY;
    }
  }
  tellUnderfoot(hasMoved);
}

/** The hero is drawn on top of it. */
function tellUnderfoot(hasMoved: bool): void {
  const hero = game.hero;
  let glyph = <i32>game.level.remembered[heroCell] - 1;
  if (glyph < 0 || glyph == glyphOfTerrain(game.level, hero.x, hero.y)) glyph = NO_GLYPH;
  if (!hasMoved && glyph == underfoot) return;
  underfoot = glyph;
  notify('shim_underfoot', glyph, 0, hero.x, hero.y);
}

/** Puts back what a flight has drawn over. */
export function printAgain(x: i32, y: i32): void {
  printCell(cellAt(x, y));
}

export function showCursor(): void {
  moveCursor(MAP_WINDOW, game.hero.x, game.hero.y);
}

/** The page furnishes them. Those of a cave are only stretches of it. */
function tellRooms(level: Level): void {
  if (level.dungeon == Dungeon.Mines) return;
  for (let i = 0; i < level.rooms.length; i++) {
    const room = level.rooms[i];
    notify('shim_room', room.left, room.top, room.right, room.bottom);
  }
}

/** After a change of level, or when the page shall draw everything anew. */
export function clearMap(): void {
  shownGlyph.fill(0);
  shownBeing.fill(0);
  shownFloor.fill(0);
  heroCell = -1;
  tellRooms(game.level);
  clearWindow(MAP_WINDOW);
}

export function shownGlyphAt(x: i32, y: i32): i32 {
  if (!isInside(x, y)) return EMPTY_GLYPH;
  const glyph = shownGlyph[cellAt(x, y)];
  return glyph == 0 ? EMPTY_GLYPH : glyph - 1;
}

/** -1 where the hero knows no floor. */
export function floorGlyphAt(x: i32, y: i32): i32 {
  return isInside(x, y) ? floorAt(game.level, cellAt(x, y)) - 1 : -1;
}

export function isThingGlyph(glyph: i32): bool {
  return glyph >= OBJECT_START && glyph < CMAP_START;
}
