// From level to level: who comes along, where one arrives, and what happened meanwhile.
import { MONSTER_FLAGS, MonsterFlag } from '../../generated/tables';
import { interrupt } from '../creatures/harm';
import { freeCellNear, isFree, placeHero } from '../creatures/make-monster';
import { Monster } from '../creatures/monster';
import { refreshMonster } from '../creatures/monster-turn';
import { game } from '../game';
import { clearMap } from '../port/map-view';
import { setHeroPlace } from '../port/shared-variables';
import { note } from '../port/story';
import { below, between } from '../random';
import { writeCheckpoint } from '../saving/save';
import { Dungeon, depthOf } from './dungeon-plan';
import { makeLevel } from './generator';
import { CELLS, COLUMNS, Level, placeMonster } from './level';
import { Terrain } from './terrain';

export enum Arrival {
  /** At the stairs that lead back to where the hero comes from. */
  ByStairs,
  /** Anywhere, after a fall or by magic. */
  Anywhere,
}

/**
 * Only notes the journey. `changeLevel` carries it out when `passTime` has finished its turns, so
 * the code that calls this still works on the old level. A second call before then replaces the
 * first.
 */
export function leaveFor(dungeon: i32, number: i32, arrival: i32): void {
  game.nextDungeon = dungeon;
  game.nextLevel = number;
  game.arrival = arrival;
}

function findTerrain(level: Level, terrain: i32): i32 {
  for (let cell = 0; cell < CELLS; cell++) {
    if (level.terrain[cell] == terrain) return cell;
  }
  return -1;
}

/** The stairs by which one enters `to` from `from`. */
function stairsCell(from: Level, to: Level): i32 {
  // Passing between these two dungeons is settled by the dungeon alone, before level numbers are
  // compared: a level number counts within its own dungeon.
  if (to.dungeon == Dungeon.Mines && from.dungeon == Dungeon.Doom) return findTerrain(to, Terrain.LadderUp);
  if (to.dungeon == Dungeon.Doom && from.dungeon == Dungeon.Mines) return findTerrain(to, Terrain.LadderDown);
  const isGoingDown = to.number > from.number;
  const upward = to.dungeon == Dungeon.Mines ? Terrain.LadderUp : Terrain.StairsUp;
  // One arrives at the stairs that lead back: going from level 3 to 4 ends at the stairs up of
  // level 4, returning ends at the stairs down of level 3.
  return findTerrain(to, isGoingDown ? upward : Terrain.StairsDown);
}

function anyCell(level: Level): i32 {
  for (let attempt = 0; attempt < 500; attempt++) {
    const room = level.rooms[below(level.rooms.length)];
    const x = between(room.left, room.right);
    const y = between(room.top, room.bottom);
    if (isFree(level, x, y) && level.terrain[y * COLUMNS + x] == Terrain.Floor) return y * COLUMNS + x;
  }
  // After 500 failed tries the first floor cell is taken even if somebody stands on it;
  // `changeLevel` then moves him aside.
  return findTerrain(level, Terrain.Floor);
}

/** Pets and pursuers at the hero's side come along. */
function takeCompanions(): Array<Monster> {
  const level = game.level;
  const hero = game.hero;
  const companions: Array<Monster> = [];
  // Runs backwards because `splice` shifts only the entries behind `i`, which have already been
  // looked at.
  for (let i = level.monsters.length - 1; i >= 0; i--) {
    const monster = level.monsters[i];
    // The greater of the two distances counts, so diagonal neighbours are at the hero's side as
    // well.
    if (max(abs(monster.x - hero.x), abs(monster.y - hero.y)) > 1) continue;
    const isFollower =
      monster.isTame || (!monster.isPeaceful && (MONSTER_FLAGS[monster.kind] & MonsterFlag.Armed) != 0);
    if (!isFollower || monster.isAsleep || monster.trapped > 0 || monster.frozen > 0) continue;
    level.monsters.splice(i, 1);
    companions.push(monster);
  }
  return companions;
}

function findLevel(dungeon: i32, number: i32): Level {
  for (let i = 0; i < game.others.length; i++) {
    const level = game.others[i];
    if (level.dungeon != dungeon || level.number != number) continue;
    // A level is either the current one or in `others`, never both. It is taken out here, and
    // `changeLevel` puts the level just left in.
    game.others.splice(i, 1);
    const missed = min(game.turn - level.leftAt, 200);
    for (let j = 0; j < level.monsters.length; j++) {
      // One refresh for every ten turns begun, with at most 200 turns counted: 75 missed turns
      // give 8 refreshes per monster, a long absence 20.
      for (let turn = 0; turn < missed; turn += 10) refreshMonster(level.monsters[j]);
    }
    return level;
  }
  return makeLevel(dungeon, number);
}

/** Done between turns: nobody on the old level acts any more. */
export function changeLevel(): void {
  if (game.nextDungeon < 0) return;
  const old = game.level;
  const hero = game.hero;
  // Must come before `placeHero`, since companions are found by the hero's position on the old
  // level.
  const companions = game.arrival == Arrival.ByStairs ? takeCompanions() : [];
  const level = findLevel(game.nextDungeon, game.nextLevel);
  old.leftAt = game.turn;
  game.others.push(old);
  game.level = level;
  let cell = game.arrival == Arrival.ByStairs ? stairsCell(old, level) : -1;
  // Serves arrivals anywhere, and also those by stairs when the level has no matching ones.
  if (cell < 0) cell = anyCell(level);
  // A negative dungeon means that no journey is pending. Without this the next `passTime` would
  // travel again.
  game.nextDungeon = -1;
  placeHero(cell);
  // Whoever stands on the stairs makes room.
  for (let i = 0; i < level.monsters.length; i++) {
    const monster = level.monsters[i];
    if (monster.x != hero.x || monster.y != hero.y) continue;
    const free = freeCellNear(level, hero.x, hero.y, 8);
    if (free < 0) continue;
    placeMonster(monster, free);
  }
  for (let i = 0; i < companions.length; i++) {
    const free = freeCellNear(level, hero.x, hero.y, 6);
    if (free < 0) continue;
    placeMonster(companions[i], free);
    level.monsters.push(companions[i]);
  }
  interrupt();
  setHeroPlace(level.dungeon, level.number);
  game.deepestLevel = max(game.deepestLevel, depthOf(level));
  if (level.dungeon == Dungeon.Mines && old.dungeon == Dungeon.Doom) note('You enter the Gnomish Mines.');
  clearMap();
  // Comes last, when hero, companions and both levels are in their places. Checkpoint files are
  // numbered by position in `others`, which has just changed, so the older files no longer match
  // it.
  writeCheckpoint();
}
