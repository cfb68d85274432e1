// Where a monster can go, and what happens to it there.
import { MONSTER_FLAGS, MONSTER_SIZE, MonsterFlag } from '../../generated/tables';
import { game } from '../game';
import { say } from '../port/story';
import { below, between, oneIn } from '../random';
import { isInside, monsterAt, setTerrain, TrapKind, terrainAt, trapAt } from '../world/level';
import { canStep, distanceAt, isDoorInTheWay } from '../world/steps';
import { isDeep, Terrain } from '../world/terrain';
import { flit } from './attack-effects';
import { wound } from './fight';
import { killByOther } from './killing';
import { Monster } from './monster';
import { monsterSubject } from './monster-names';
import { canSpot } from './perception';

export function hasFlag(monster: Monster, flag: i32): bool {
  return (MONSTER_FLAGS[monster.kind] & flag) != 0;
}

/**
 * Diagonal steps count as one, so 1 means next to the hero.
 */
export function distanceToHero(monster: Monster): i32 {
  return max(abs(monster.x - game.hero.x), abs(monster.y - game.hero.y));
}

/**
 * Tells whether one step is possible, without taking it. The hero's own cell is refused, since
 * attacks go through attackHero, and each way in also demands that no other monster stands there.
 * The special cases come before canStep, which decides for ordinary ground.
 */
function canEnter(monster: Monster, dx: i32, dy: i32): bool {
  const level = game.level;
  const x = monster.x + dx;
  const y = monster.y + dy;
  if (!isInside(x, y) || (x == game.hero.x && y == game.hero.y)) return false;
  const terrain = terrainAt(level, x, y);
  const trap = monster.isTame ? trapAt(level, x, y) : null;
  // Pets learn from what they have seen, as a rule.
  if (trap != null && trap.isSeen && !oneIn(40)) return false;
  // Phasing monsters skip the checks of terrain and doors below.
  if (hasFlag(monster, MonsterFlag.Phases)) return monsterAt(level, x, y) == null;
  // Flyers cross anything deep, swimmers only water.
  if (isDeep(terrain)) {
    const isSafe =
      hasFlag(monster, MonsterFlag.Fly) || (terrain == Terrain.Water && hasFlag(monster, MonsterFlag.Swim));
    return isSafe && monsterAt(level, x, y) == null;
  }
  // Armed monsters may enter a closed door, which stepTo then opens.
  if (terrain == Terrain.ClosedDoor && hasFlag(monster, MonsterFlag.Armed)) {
    return !isDoorInTheWay(level, monster.x, monster.y, dx, dy) && monsterAt(level, x, y) == null;
  }
  if (terrain == Terrain.Bars && MONSTER_SIZE[monster.kind] == 0) return monsterAt(level, x, y) == null;
  return canStep(level, monster.x, monster.y, dx, dy) && monsterAt(level, x, y) == null;
}

function springTrap(monster: Monster): void {
  const trap = trapAt(game.level, monster.x, monster.y);
  // Flyers pass over traps, and a trap already seen catches a monster only one time in ten.
  if (trap == null || hasFlag(monster, MonsterFlag.Fly) || (trap.isSeen && !oneIn(10))) return;
  // Asked before the trap acts, because teleportation moves the monster and a missile may kill it.
  // Only a trap that the hero notices at work becomes known to him.
  const isNoticed = canSpot(monster);
  switch (trap.kind) {
    case TrapKind.Pit:
    case TrapKind.SpikedPit:
    case TrapKind.Bear:
    case TrapKind.Web:
      // The count goes down by one with each move in act; until it is used up the monster cannot
      // walk, but can still attack a hero next to it.
      monster.trapped = between(3, 7);
      if (isNoticed) {
        trap.isSeen = true;
        const where =
          trap.kind == TrapKind.Bear
            ? ' steps into a bear trap, and stays there!'
            : trap.kind == TrapKind.Web
              ? ' sticks fast in a web!'
              : ' falls into a pit!';
        say(monsterSubject(monster) + where);
      }
      break;
    case TrapKind.Teleportation:
      if (isNoticed) {
        trap.isSeen = true;
        say(`${monsterSubject(monster)} suddenly disappears!`);
      }
      flit(monster);
      break;
    case TrapKind.Arrow:
    case TrapKind.Dart:
      if (isNoticed) {
        trap.isSeen = true;
        say(`${monsterSubject(monster)} is hit by ${trap.kind == TrapKind.Arrow ? 'an arrow' : 'a dart'}!`);
      }
      wound(monster, between(1, 6));
      if (monster.health <= 0) killByOther(monster);
      break;
    default:
      break;
  }
}

/**
 * Expects a step that canEnter has allowed. Afterwards the monster may be dead, held or somewhere
 * else, because the trap is sprung last.
 */
function stepTo(monster: Monster, dx: i32, dy: i32): void {
  monster.x += dx;
  monster.y += dy;
  if (terrainAt(game.level, monster.x, monster.y) == Terrain.ClosedDoor) {
    setTerrain(game.level, monster.x, monster.y, Terrain.OpenDoor);
    say(canSpot(monster) ? `${monsterSubject(monster)} opens a door.` : 'You hear a door creak.');
  }
  springTrap(monster);
}

/** The best of the eight steps by the distance that `isCloser` wants smaller or larger. */
export function walk(monster: Monster, isCloser: bool): bool {
  // Relies on the distances that moveMonsters measures from the hero before anybody acts. Starting
  // from the monster's own distance means that only a real gain makes it move.
  let best = distanceAt(monster.x, monster.y);
  let bestDx = 0;
  let bestDy = 0;
  let ties = 1;
  for (let dy = -1; dy <= 1; dy++) {
    for (let dx = -1; dx <= 1; dx++) {
      if ((dx == 0 && dy == 0) || !canEnter(monster, dx, dy)) continue;
      const distance = distanceAt(monster.x + dx, monster.y + dy);
      // 0xffff marks a cell without a measured way; left in, it would look like the best refuge to
      // a fleeing monster.
      if (distance == 0xffff) continue;
      const isBetter = isCloser ? distance < best : distance > best;
      // Equal steps count only once a better one is found, so nobody shuffles about at the same
      // distance. The second of equals replaces the first with chance 1/2, the third with 1/3,
      // which gives each the same chance. Going from 5, neighbours of 4, 4 and 3 end at 3 with
      // ties back at 1.
      if (isBetter || (distance == best && (bestDx != 0 || bestDy != 0) && oneIn(++ties))) {
        if (isBetter) ties = 1;
        best = distance;
        bestDx = dx;
        bestDy = dy;
      }
    }
  }
  if (bestDx == 0 && bestDy == 0) return false;
  stepTo(monster, bestDx, bestDy);
  return true;
}

/**
 * Heads straight for a place without using measured distances, so an obstacle can stop it. From
 * (5,5) to (8,3) it tries (1,-1), then (1,0), then (0,-1). False means that it is already there or
 * that all of these are blocked; act then gives up the goal.
 */
export function headFor(monster: Monster, x: i32, y: i32): bool {
  const dx = x > monster.x ? 1 : x < monster.x ? -1 : 0;
  const dy = y > monster.y ? 1 : y < monster.y ? -1 : 0;
  if (dx == 0 && dy == 0) return false;
  if (canEnter(monster, dx, dy)) stepTo(monster, dx, dy);
  else if (dx != 0 && canEnter(monster, dx, 0)) stepTo(monster, dx, 0);
  else if (dy != 0 && canEnter(monster, 0, dy)) stepTo(monster, 0, dy);
  else return false;
  return true;
}

/**
 * Makes up to four random tries. Standing still or a blocked cell uses one up, so the monster may
 * stay where it is.
 */
export function wander(monster: Monster): void {
  for (let attempt = 0; attempt < 4; attempt++) {
    const dx = below(3) - 1;
    const dy = below(3) - 1;
    if ((dx != 0 || dy != 0) && canEnter(monster, dx, dy)) {
      stepTo(monster, dx, dy);
      return;
    }
  }
}
