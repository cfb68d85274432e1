// Makes an ordinary level: rooms on a loose grid, corridors between them, and what there is to find.

import { Item, MONSTER_FLAGS, MONSTER_LETTER, MonsterFlag } from '../../generated/tables';
import { addMonsters, isFloor, isFree, makeMonster } from '../creatures/make-monster';
import { difficultyAt, randomMonsterKind } from '../creatures/monster-kinds';
import { makeCorpse, makeGold, makeThing, randomThing } from '../items/make-thing';
import { below, between, dice, oneIn, percent } from '../random';
import { digCave } from './cave';
import { DOOM_LEVELS, Dungeon, depthOf, MINES_BRANCH, MINES_LEVELS } from './dungeon-plan';
import { boulderAt, hasThings, putDown } from './ground';
import {
  Engraving,
  engravingAt,
  Level,
  Room,
  setFlag,
  setTerrain,
  Trap,
  TrapKind,
  terrainAt,
  trapAt,
} from './level';
import { hasDoorBeside, isWhole, joinRooms, makeRooms, Place } from './rooms';
import { CellFlag, Terrain } from './terrain';

/**
 * Needs at least one room in the level, so rooms must be laid or the cave dug before anything is
 * furnished.
 */
function anyRoom(level: Level): Room {
  return level.rooms[below(level.rooms.length)];
}

/** An empty piece of floor; any floor when none is found in time. */
function emptyPlace(level: Level, room: Room): Place {
  // Sixty random tries look for floor with neither trap nor thing on it. Monsters and engravings
  // are not looked at, so callers that care about those test for them themselves.
  for (let attempt = 0; attempt < 60; attempt++) {
    const x = between(room.left, room.right);
    const y = between(room.top, room.bottom);
    if (isFloor(terrainAt(level, x, y)) && trapAt(level, x, y) == null && !hasThings(level, x, y))
      return new Place(x, y);
  }
  // The fallback takes the first floor cell row by row, even if a trap or a thing is there
  // already.
  for (let y = room.top; y <= room.bottom; y++) {
    for (let x = room.left; x <= room.right; x++) {
      if (isFloor(terrainAt(level, x, y))) return new Place(x, y);
    }
  }
  // With no floor left in the room, its top left corner is given whatever its terrain is. A caller
  // that needs real floor has to check the cell again, as addTraps does.
  return new Place(room.left, room.top);
}

function furnish(level: Level, terrain: i32): Place {
  const place = emptyPlace(level, anyRoom(level));
  setTerrain(level, place.x, place.y, terrain);
  return place;
}

const GRAVE_WORDS: StaticArray<string> = [
  'Always had one more potion.',
  'He listened at the wrong door.',
  'She went down for the gold. It was heavy.',
  'I told you it was a mimic.',
  'Here rests a careful man, mostly.',
];

const FLOOR_WORDS: StaticArray<string> = [
  'Elbereth',
  'The dwarves dig where they please.',
  'ad aerarium',
  'Vlad was here',
  'Do not trust the chest.',
  'Closed for inventory',
];

function addFeatures(level: Level, depth: i32): void {
  if (oneIn(2)) furnish(level, Terrain.Fountain);
  if (oneIn(5)) furnish(level, Terrain.Sink);
  if (oneIn(4)) {
    const altar = furnish(level, Terrain.Altar);
    const chance = below(3);
    // One altar in three keeps neither flag; the other two thirds are split evenly between lawful
    // and chaotic.
    if (chance > 0) setFlag(level, altar.x, altar.y, chance == 1 ? CellFlag.Lawful : CellFlag.Chaotic, true);
  }
  if (oneIn(4)) {
    const grave = furnish(level, Terrain.Grave);
    const words = new Engraving();
    words.x = grave.x;
    words.y = grave.y;
    words.text = GRAVE_WORDS[below(GRAVE_WORDS.length)];
    words.isBurned = true;
    level.engravings.push(words);
  }
  if (depth > 4 && oneIn(5)) furnish(level, Terrain.Throne);
  if (oneIn(4)) {
    // The number of trees is drawn once, when the loop starts, and each tree may land in a
    // different room.
    for (let i = between(1, 4); i > 0; i--) furnish(level, Terrain.Tree);
  }
  // Pools begin at depth 3 and lava at depth 7. At depth 8 a pool is lava half the time, ice one
  // time in eight and water otherwise, because the ice roll is made only after lava has been ruled
  // out.
  if (depth > 2 && oneIn(3))
    addPool(level, depth > 6 && oneIn(2) ? Terrain.Lava : oneIn(4) ? Terrain.Ice : Terrain.Water);
  if (oneIn(4)) addBars(level);
  if (oneIn(4)) {
    const place = emptyPlace(level, anyRoom(level));
    const words = new Engraving();
    words.x = place.x;
    words.y = place.y;
    words.text = FLOOR_WORDS[below(FLOOR_WORDS.length)];
    level.engravings.push(words);
  }
}

/** A puddle that leaves a dry rim along the walls, so that no door is cut off. */
function addPool(level: Level, terrain: i32): void {
  const room = anyRoom(level);
  // The ranges below need this size: with a width of 5, left + 2 and right - 2 are the same
  // column, and anything narrower would turn the range around.
  if (room.width < 5 || room.height < 4) return;
  const middleX = between(room.left + 2, room.right - 2);
  const middleY = between(room.top + 1, room.bottom - 1);
  for (let y = room.top + 1; y < room.bottom; y++) {
    for (let x = room.left + 1; x < room.right; x++) {
      // Rows count double, which makes the puddle flat. Around a middle of (10, 5) it covers x 7
      // to 13 in row 5 and x 9 to 11 in rows 4 and 6, cut off at the rim.
      const distance = abs(x - middleX) + 2 * abs(y - middleY);
      // Only plain floor is flooded, so stairs, altars and fountains placed earlier survive.
      if (distance < 4 && terrainAt(level, x, y) == Terrain.Floor) setTerrain(level, x, y, terrain);
    }
  }
}

/** Iron bars for a window between a room and the rock or a corridor beyond. */
function addBars(level: Level): void {
  const room = anyRoom(level);
  const x = between(room.left, room.right);
  const y = oneIn(2) ? room.top - 1 : room.bottom + 1;
  // The wall test leaves doors and corners alone, and bars right next to a door are refused as
  // well. A failed test simply means no bars this time.
  if (terrainAt(level, x, y) == Terrain.HorizontalWall && !hasDoorBeside(level, x, y)) {
    setTerrain(level, x, y, Terrain.Bars);
  }
}

function addStairs(level: Level): void {
  const rooms = level.rooms;
  const upRoom = rooms[below(rooms.length)];
  let downRoom = rooms[below(rooms.length)];
  // Tries to put the two stairs in different rooms, but gives up after 20 draws, so they can still
  // share one.
  for (let i = 0; i < 20 && downRoom === upRoom; i++) downRoom = rooms[below(rooms.length)];
  const isMines = level.dungeon == Dungeon.Mines;
  const up = emptyPlace(level, upRoom);
  setTerrain(level, up.x, up.y, isMines ? Terrain.LadderUp : Terrain.StairsUp);
  // The last level of either dungeon gets no way down: level 3 in the mines, level 10 in the main
  // dungeon.
  const isBottom = level.number == (isMines ? MINES_LEVELS : DOOM_LEVELS);
  if (!isBottom) {
    const down = emptyPlace(level, downRoom);
    setTerrain(level, down.x, down.y, Terrain.StairsDown);
  }
  // This ladder comes on top of the ordinary stairs down, so the branch level has two ways to
  // descend.
  if (!isMines && level.number == MINES_BRANCH) {
    const branch = emptyPlace(level, anyRoom(level));
    setTerrain(level, branch.x, branch.y, Terrain.LadderDown);
  }
}

const EARLY_TRAPS: StaticArray<i32> = [
  TrapKind.Arrow,
  TrapKind.Dart,
  TrapKind.FallingRock,
  TrapKind.SqueakyBoard,
  TrapKind.Bear,
  TrapKind.Pit,
  TrapKind.SleepingGas,
  TrapKind.Rust,
];

const LATE_TRAPS: StaticArray<i32> = [
  TrapKind.SpikedPit,
  TrapKind.TrapDoor,
  TrapKind.Teleportation,
  TrapKind.Web,
  TrapKind.Magic,
  TrapKind.Fire,
  TrapKind.Hole,
];

/**
 * Adds without looking for a trap already on the cell. trapAt gives the first match in the list,
 * so callers should pick a cell that has none.
 */
export function addTrap(level: Level, kind: i32, x: i32, y: i32): Trap {
  const trap = new Trap();
  trap.kind = kind;
  trap.x = x;
  trap.y = y;
  level.traps.push(trap);
  return trap;
}

function addTraps(level: Level, depth: i32): void {
  const isBottom = level.number == (level.dungeon == Dungeon.Mines ? MINES_LEVELS : DOOM_LEVELS);
  // The division is whole: at depth 5 the bound is 3 + 2 = 5, which gives 0 to 4 traps. Places
  // refused below are not drawn again, so fewer may result.
  for (let i = below(3 + depth / 2); i > 0; i--) {
    let kind =
      depth > 2 && oneIn(2) ? LATE_TRAPS[below(LATE_TRAPS.length)] : EARLY_TRAPS[below(EARLY_TRAPS.length)];
    // Nothing lies below the bottom level, so traps that drop the hero further become plain pits
    // there.
    if (isBottom && (kind == TrapKind.Hole || kind == TrapKind.TrapDoor)) kind = TrapKind.Pit;
    const place = emptyPlace(level, anyRoom(level));
    // Checked again because emptyPlace may fall back to a cell that is not floor, and because it
    // ignores engravings.
    if (!isFloor(terrainAt(level, place.x, place.y)) || engravingAt(level, place.x, place.y) != null)
      continue;
    const trap = addTrap(level, kind, place.x, place.y);
    // A hole is visible from the start; the other kinds begin hidden.
    trap.isSeen = kind == TrapKind.Hole;
  }
}

function addThings(level: Level, depth: i32): void {
  for (let i = 0; i < level.rooms.length; i++) {
    const room = level.rooms[i];
    if (oneIn(2)) {
      const place = emptyPlace(level, room);
      putDown(level, makeGold(dice(depth + 1, 12) + 2), place.x, place.y);
    }
    // A third of the rooms get nothing, a sixth get two or three things and half get exactly one.
    const count = oneIn(3) ? 0 : oneIn(4) ? between(2, 3) : 1;
    for (let j = 0; j < count; j++) {
      // A new place is drawn for each thing, and since occupied cells are avoided, things spread
      // out while the room has space.
      const place = emptyPlace(level, room);
      putDown(level, randomThing(), place.x, place.y);
    }
    if (oneIn(12)) {
      const place = emptyPlace(level, room);
      putDown(level, makeThing(oneIn(3) ? Item.Chest : Item.LargeBox), place.x, place.y);
    }
  }
  for (let i = between(0, 2); i > 0; i--) {
    const place = emptyPlace(level, anyRoom(level));
    // The fallback of emptyPlace can return an occupied cell; this keeps two boulders from sharing
    // one.
    if (trapAt(level, place.x, place.y) == null && boulderAt(level, place.x, place.y) == null) {
      putDown(level, makeThing(Item.Boulder), place.x, place.y);
    }
  }
}

function addInhabitants(level: Level, depth: i32): void {
  for (let i = 0; i < level.rooms.length; i++) {
    // The chance rises with depth, from 43 percent at depth 1 to 70 percent at depth 10.
    if (!percent(40 + depth * 3)) continue;
    const place = emptyPlace(level, level.rooms[i]);
    // emptyPlace does not look for monsters, so a cell that is already taken is skipped here.
    if (!isFree(level, place.x, place.y)) continue;
    const monster = addMonsters(level, randomMonsterKind(difficultyAt(depth)), place.x, place.y);
    // Half of them sleep, and a kind that hides is asleep in every case.
    monster.isAsleep = oneIn(2) || (MONSTER_FLAGS[monster.kind] & MonsterFlag.Hides) != 0;
  }
}

/** The prize of the whole journey, and those who keep it. */
function addAmulet(level: Level): void {
  // makeRooms fills the grid column by column, so the last room lies in the rightmost column that
  // has one.
  const room = level.rooms[level.rooms.length - 1];
  const place = emptyPlace(level, room);
  putDown(level, makeThing(Item.AmuletOfYendor), place.x, place.y);
  for (let i = 0; i < 3; i++) {
    const guard = emptyPlace(level, room);
    if (!isFree(level, guard.x, guard.y)) continue;
    // The difficulty is fixed at 12 instead of following the depth. makeMonster is not given the
    // level, so the guard is added to its list by hand below.
    const monster = makeMonster(randomMonsterKind(12), guard.x, guard.y);
    monster.isAsleep = true;
    level.monsters.push(monster);
  }
}

/** An old battlefield: somebody came before the hero. */
function addRemains(level: Level): void {
  const place = emptyPlace(level, anyRoom(level));
  const kind = randomMonsterKind(6);
  if (MONSTER_LETTER[kind] == 32) return;
  const corpse = makeCorpse(kind);
  // The negative age makes the corpse old from the outset: with a limit of 250 turns, an ordinary
  // one is rotten once the turn passes 150.
  corpse.age = -100;
  putDown(level, corpse, place.x, place.y);
  putDown(level, randomThing(), place.x, place.y);
}

export function makeLevel(dungeon: i32, number: i32): Level {
  // Each attempt starts from an empty Level, so nothing of a rejected layout is carried over.
  for (let attempt = 0; attempt < 200; attempt++) {
    const level = new Level();
    level.dungeon = dungeon;
    level.number = number;
    const depth = depthOf(level);
    if (dungeon == Dungeon.Mines) digCave(level);
    else {
      makeRooms(level, depth);
      joinRooms(level, depth);
    }
    // Caves skip this test: digCave has already filled what its path doesn't reach, and the corner
    // cells isWhole looks at may be rock in a cave.
    if (dungeon != Dungeon.Mines && !isWhole(level)) continue;
    // Stairs come before features, since pools spare them, and things come before traps, so that
    // emptyPlace can keep traps out from under things.
    addStairs(level);
    if (dungeon == Dungeon.Doom) addFeatures(level, depth);
    addThings(level, depth);
    addTraps(level, depth);
    addInhabitants(level, depth);
    if (oneIn(4)) addRemains(level);
    if (dungeon == Dungeon.Doom && number == DOOM_LEVELS) addAmulet(level);
    return level;
  }
  // Reached only after 200 layouts in a row failed isWhole.
  throw new Error('no level could be made');
}
