// Several steps at once: running, and walking to a place that the player points out.

import { isOver, lasts } from '../creatures/harm';
import { Timer } from '../creatures/hero';
import { Monster } from '../creatures/monster';
import { monsterSubject } from '../creatures/monster-names';
import { game } from '../game';
import { showStep } from '../port/screen';
import { hasStory, refuse, say } from '../port/story';
import { passTime } from '../turn';
import { hasThings } from '../world/ground';
import { CELLS, COLUMNS, cellAt, isInside, monsterAt, terrainAt } from '../world/level';
import { canStep, distanceAt, FAR, measureDistances } from '../world/steps';
import { isClosedDoor, isDoor, isStairs, Terrain } from '../world/terrain';
import { step } from './movement';
import { askPosition } from './position';

const MAX_STEPS: i32 = 120;

function isDisturbed(): bool {
  return (
    game.isInterrupted ||
    isOver() ||
    game.nextDungeon >= 0 ||
    hasStory() ||
    lasts(Timer.Confused) ||
    lasts(Timer.Stunned)
  );
}

function isWorthStopping(x: i32, y: i32): bool {
  const terrain = terrainAt(game.level, x, y);
  return isDoor(terrain) || isStairs(terrain) || terrain >= Terrain.Altar || hasThings(game.level, x, y);
}

/** Corridors lead around corners; gives the place of the only way on in the list of neighbours, or -1. */
function onlyWayOn(fromX: i32, fromY: i32): i32 {
  const hero = game.hero;
  let found = -1;
  for (let i = 0; i < 9; i++) {
    const dx = (i % 3) - 1;
    const dy = i / 3 - 1;
    if ((dx == 0 && dy == 0) || (hero.x + dx == fromX && hero.y + dy == fromY)) continue;
    if (!canStep(game.level, hero.x, hero.y, dx, dy)) continue;
    const isBesideOrigin = max(abs(hero.x + dx - fromX), abs(hero.y + dy - fromY)) <= 1;
    if (isBesideOrigin) continue;
    if (found >= 0) return -1;
    found = i;
  }
  return found;
}

/** The steps in between pass their own time; the last one is left to the caller. */
export function run(wantedX: i32, wantedY: i32, maxSteps: i32 = MAX_STEPS): bool {
  const hero = game.hero;
  let dx = wantedX;
  let dy = wantedY;
  for (let count = 0; count < maxSteps; count++) {
    const fromX = hero.x;
    const fromY = hero.y;
    if (!step(dx, dy, count > 0)) return false;
    if (hero.x == fromX && hero.y == fromY) return true;
    if (isDisturbed() || isWorthStopping(hero.x, hero.y) || count == maxSteps - 1) return true;
    if (
      terrainAt(game.level, hero.x, hero.y) == Terrain.Corridor &&
      !canStep(game.level, hero.x, hero.y, dx, dy)
    ) {
      const way = onlyWayOn(fromX, fromY);
      if (way < 0) return true;
      dx = (way % 3) - 1;
      dy = way / 3 - 1;
    }
    passTime();
    if (isDisturbed()) return false;
    showStep();
  }
  return true;
}

/** Measures the known way to a place, or to the cell nearest to it that can be reached. */
function findWay(x: i32, y: i32): void {
  const level = game.level;
  const hero = game.hero;
  measureDistances(level, x, y, true);
  if (distanceAt(hero.x, hero.y) < <i32>FAR) return;
  measureDistances(level, hero.x, hero.y, true);
  let nearest = cellAt(hero.x, hero.y);
  let best = (hero.x - x) * (hero.x - x) + (hero.y - y) * (hero.y - y);
  for (let cell = 0; cell < CELLS; cell++) {
    const cellX = cell % COLUMNS;
    const cellY = cell / COLUMNS;
    const distance = (cellX - x) * (cellX - x) + (cellY - y) * (cellY - y);
    if (distance >= best || distanceAt(cellX, cellY) >= <i32>FAR) continue;
    best = distance;
    nearest = cell;
  }
  measureDistances(level, nearest % COLUMNS, nearest / COLUMNS, true);
}

export function travelTo(x: i32, y: i32): bool {
  const hero = game.hero;
  for (let count = 0; count < MAX_STEPS; count++) {
    if (hero.x == x && hero.y == y) return false;
    findWay(x, y);
    let best = 2 * distanceAt(hero.x, hero.y);
    let bestX = 0;
    let blocker: Monster | null = null;
    let bestY = 0;
    for (let dy = -1; dy <= 1; dy++) {
      for (let dx = -1; dx <= 1; dx++) {
        // Of two ways of the same length, he takes the one without a slant.
        const length = 2 * distanceAt(hero.x + dx, hero.y + dy) + (dx * dy == 0 ? 0 : 1);
        if (length >= best) continue;
        const isFree =
          canStep(game.level, hero.x, hero.y, dx, dy) ||
          (dx * dy == 0 && isClosedDoor(terrainAt(game.level, hero.x + dx, hero.y + dy)));
        const monster = monsterAt(game.level, hero.x + dx, hero.y + dy);
        // Friends change places with him.
        if (!isFree) continue;
        if (monster != null && !monster.isTame) {
          blocker = monster;
          continue;
        }
        best = length;
        bestX = dx;
        bestY = dy;
      }
    }
    if (bestX == 0 && bestY == 0) {
      if (blocker != null) return refuse(`You stop.  ${monsterSubject(blocker)} is in your way.`);
      // No known way: as far as a straight line goes.
      if (count > 0) return false;
      const dx = x > hero.x ? 1 : x < hero.x ? -1 : 0;
      const dy = y > hero.y ? 1 : y < hero.y ? -1 : 0;
      return step(dx, dy, true);
    }
    if (!step(bestX, bestY)) return false;
    if (hero.x == x && hero.y == y) return true;
    if (isDisturbed()) return true;
    passTime();
    if (isDisturbed()) return false;
    showStep();
  }
  return false;
}

export function travel(): bool {
  say('Where do you want to travel to?');
  const place = askPosition();
  if (place == null || !isInside(place.x, place.y)) return false;
  return travelTo(place.x, place.y);
}
