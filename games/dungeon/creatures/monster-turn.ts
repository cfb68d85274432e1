// How monsters spend their moves: hunting, fleeing, shooting, following the hero as his pets, or just wandering.
import { MONSTER_SPEED, MonsterFlag } from '../../generated/tables';
import { game } from '../game';
import { below, oneIn } from '../random';
import { distanceAt, isDoorInTheWay, measureDistances } from '../world/steps';
import { isClearPath } from '../world/vision';
import { flit } from './attack-effects';
import { interrupt, isOver } from './harm';
import { Power } from './hero';
import { Monster } from './monster';
import { attackHero } from './monster-attacks';
import { breathe, isInLine, throwAtHero } from './monster-missiles';
import { distanceToHero, hasFlag, headFor, walk, wander } from './monster-steps';
import { canSpot } from './perception';
import { followHero } from './pet-turn';
import { hasPower } from './powers';

const STEP_COST: i32 = 12;
/** In steps on the way to the hero. */
const SCENT_REACH: i32 = 20;

/** Movement for a new turn: whole steps, the rest by chance, so that nobody can count the beats. */
export function grantMovement(monster: Monster): void {
  let speed = <i32>MONSTER_SPEED[monster.kind];
  if (monster.haste < 0) speed = (speed * 2 + 1) / 3;
  if (monster.haste > 0) speed = (speed * 4 + 2) / 3;
  const rest = speed % STEP_COST;
  monster.movement += speed - rest + (below(STEP_COST) < rest ? STEP_COST : 0);
}

function noticesHero(monster: Monster): bool {
  const distance = distanceToHero(monster);
  if (monster.isAsleep) {
    if (distance > 10 || (hasPower(Power.Stealth) && !oneIn(10))) return false;
    if (hasPower(Power.Aggravation)) return true;
    return (
      oneIn(distance < 3 ? 3 : 7) && isClearPath(game.level, monster.x, monster.y, game.hero.x, game.hero.y)
    );
  }
  if (monster.blinded > 0) return distance <= 1;
  return distance <= 1 || isClearPath(game.level, monster.x, monster.y, game.hero.x, game.hero.y);
}

/** Whoever is awake and near follows the hero's scent. */
function smellsHero(monster: Monster): bool {
  return distanceAt(monster.x, monster.y) <= SCENT_REACH && monster.fleeing == 0 && !oneIn(4);
}

function hunt(monster: Monster): void {
  const hero = game.hero;
  monster.goalX = hero.x;
  monster.goalY = hero.y;
  if (monster.fleeing > 0) {
    if (walk(monster, false)) return;
  }
  if (
    distanceToHero(monster) <= 1 &&
    !isDoorInTheWay(game.level, monster.x, monster.y, hero.x - monster.x, hero.y - monster.y)
  ) {
    attackHero(monster);
    return;
  }
  if (isInLine(monster, hero.x, hero.y) && isClearPath(game.level, monster.x, monster.y, hero.x, hero.y)) {
    if (breathe(monster) || throwAtHero(monster)) return;
  }
  if (hasFlag(monster, MonsterFlag.Teleports) && oneIn(20)) {
    flit(monster);
    return;
  }
  if (!walk(monster, true)) headFor(monster, hero.x, hero.y);
}

function act(monster: Monster): void {
  if (monster.frozen > 0) return;
  if (monster.trapped > 0) {
    monster.trapped--;
    if (distanceToHero(monster) <= 1 && !monster.isTame && !monster.isPeaceful) attackHero(monster);
    return;
  }
  if (monster.isAsleep) {
    if (!monster.isTame && noticesHero(monster)) monster.isAsleep = false;
    else return;
  }
  if (monster.confused > 0 && oneIn(2)) {
    wander(monster);
    return;
  }
  if (monster.isTame) {
    followHero(monster);
    return;
  }
  if (monster.disguise != 0) return;
  if (monster.isPeaceful) {
    if (oneIn(2)) wander(monster);
    return;
  }
  if (noticesHero(monster)) hunt(monster);
  else if (smellsHero(monster)) walk(monster, true);
  else if (monster.x == monster.goalX && monster.y == monster.goalY) {
    if (!oneIn(3)) wander(monster);
    monster.goalX = monster.x;
    monster.goalY = monster.y;
  } else if (!headFor(monster, monster.goalX, monster.goalY)) {
    monster.goalX = monster.x;
    monster.goalY = monster.y;
  }
}

/** Everybody who has movement left does one thing. False when nobody had. */
export function moveMonsters(): bool {
  const level = game.level;
  measureDistances(level, game.hero.x, game.hero.y);
  let isAnyMoving = false;
  // Some die on the way, so the list is walked over a copy.
  const monsters = level.monsters.slice(0);
  for (let i = 0; i < monsters.length && !isOver(); i++) {
    const monster = monsters[i];
    if (monster.health <= 0 || monster.movement < STEP_COST) continue;
    monster.movement -= STEP_COST;
    if (monster.movement >= STEP_COST) isAnyMoving = true;
    const wasSeen = canSpot(monster);
    act(monster);
    if (!wasSeen && !monster.isTame && !monster.isPeaceful && monster.health > 0 && canSpot(monster))
      interrupt();
  }
  return isAnyMoving;
}

/** Once a turn: wounds close and spells wear off. */
export function refreshMonster(monster: Monster): void {
  if (monster.health < monster.maxHealth && (hasFlag(monster, MonsterFlag.Regenerates) || oneIn(20)))
    monster.health++;
  if (monster.fleeing > 0) monster.fleeing--;
  if (monster.confused > 0) monster.confused--;
  if (monster.blinded > 0) monster.blinded--;
  if (monster.frozen > 0) monster.frozen--;
}
