// How pets spend their moves: with the hero, with food, and with his enemies.

import { ATTACKS_PER_MONSTER, AttackKind, Beast, ITEM_CLASS, Item, ItemClass } from '../../generated/tables';
import { game } from '../game';
import { thingName } from '../items/names';
import { splitThing } from '../items/pack';
import { reportAttack, say } from '../port/story';
import { below, between, dice, oneIn, percent } from '../random';
import { takeUp } from '../world/ground';
import { thingsAt } from '../world/level';
import { isDoorInTheWay } from '../world/steps';
import { attackOf } from './attacks';
import { defenceOf, wound } from './fight';
import { killByOther } from './killing';
import { Monster } from './monster';
import { monsterSubject, theMonster } from './monster-names';
import { distanceToHero, walk, wander } from './monster-steps';
import { canSpot } from './perception';

/** Two monsters at each other's throat. */
function strikeMonster(attacker: Monster, defender: Monster): void {
  // Settled once before the blows, so the miss and hit messages of one exchange are all shown or
  // all left out. Seeing either of the two is enough.
  const isNoticed = canSpot(attacker) || canSpot(defender);
  attacker.target = defender.id;
  defender.isAsleep = false;
  // The health test ends the round at the killing blow, so later attacks don't fall on a dead
  // monster.
  for (let i = 0; i < ATTACKS_PER_MONSTER && defender.health > 0; i++) {
    const attack = attackOf(attacker.kind, i);
    // An attack of kind 0 closes the list, while a passive one or one without damage dice is only
    // stepped over, as a real one may follow.
    if (attack.kind == 0) return;
    if (attack.kind == AttackKind.Passive || attack.sides == 0) continue;
    // A higher defence value makes the defender easier to hit. With level 2 and defence 4 the sum
    // is 16, so the blow misses when the roll plus one is 16 or more.
    if (10 + attacker.level + defenceOf(defender) <= below(20) + 1) {
      if (isNoticed) say(`${monsterSubject(attacker)} misses ${theMonster(defender)}.`);
      continue;
    }
    const verb = attack.kind == AttackKind.Bite ? 'bites' : attack.kind == AttackKind.Claw ? 'claws' : 'hits';
    if (isNoticed) say(`${monsterSubject(attacker)} ${verb} ${theMonster(defender)}.`);
    reportAttack(attacker.id, defender.id, defender.x, defender.y);
    wound(defender, dice(attack.dice, attack.sides));
    if (defender.health > 0) continue;
    killByOther(defender, attacker);
    // A kill raises the ceiling and not the present health. The level may rise too, but not past
    // 12 by this road.
    attacker.maxHealth += between(1, 2);
    if (oneIn(4) && attacker.level < 12) attacker.level++;
  }
}

function isPrey(pet: Monster, other: Monster): bool {
  if (other === pet || other.isTame || other.isPeaceful || other.disguise != 0) return false;
  if (other.kind == Beast.FloatingEye || other.kind == Beast.Cockatrice || other.kind == Beast.GelatinousCube)
    return false;
  // Prey may be one level above the pet at most, and the pet must have more than a quarter of its
  // health: with a maximum of 20 it fights at 6 but not at 5.
  return other.level <= pet.level + 1 && pet.health * 4 > pet.maxHealth;
}

function findPrey(pet: Monster): Monster | null {
  const monsters = game.level.monsters;
  for (let i = 0; i < monsters.length; i++) {
    const other = monsters[i];
    // The larger of the two offsets must be 1, which takes in the diagonals and leaves out the
    // pet's own cell.
    const isNear = max(abs(other.x - pet.x), abs(other.y - pet.y)) == 1;
    if (
      isNear &&
      isPrey(pet, other) &&
      !isDoorInTheWay(game.level, pet.x, pet.y, other.x - pet.x, other.y - pet.y)
    )
      return other;
  }
  return null;
}

/** True when the pet stopped for a meal. */
function feed(pet: Monster): bool {
  // A pet eats well before it is hungry: with hungryAt at 1000 it takes food from turn 600 on.
  if (game.turn < pet.hungryAt - 400) return false;
  const here = thingsAt(game.level, pet.x, pet.y);
  for (let i = 0; i < here.length; i++) {
    const food = here[i];
    if (ITEM_CLASS[food.kind] != ItemClass.Food) continue;
    if (food.kind == Item.Corpse && game.turn - food.age > 50) continue;
    const bite = food.count > 1 ? splitThing(food, 1) : food;
    // When one piece is split off a pile, the rest stays on the ground. Only a single item has to
    // be taken up whole.
    if (bite === food) takeUp(game.level, food);
    // Eating early loses nothing: at turn 700 a hungryAt of 1000 becomes 1600. A late meal counts
    // from now: at turn 1200 it becomes 1800.
    pet.hungryAt = max(pet.hungryAt, game.turn) + 600;
    pet.fondness = min(pet.fondness + 2, 20);
    if (canSpot(pet)) say(`${monsterSubject(pet)} eats ${thingName(bite)}.`);
    return true;
  }
  return false;
}

/**
 * Each call does the first thing that applies: a meal, the toll of hunger, a fight, a step. Food
 * comes before hunger, so a starving pet standing on a meal is spared the loss.
 */
export function followHero(pet: Monster): void {
  if (feed(pet)) return;
  if (game.turn > pet.hungryAt + 500) {
    if (canSpot(pet)) say(`${monsterSubject(pet)} is so hungry that it staggers.`);
    // Starts the count afresh. Without this the pet would lose health and fondness on every turn,
    // instead of once in some 500.
    pet.hungryAt = game.turn;
    pet.maxHealth = max(pet.maxHealth - 3, 1);
    pet.health = min(pet.health, pet.maxHealth);
    if (--pet.fondness < 1) {
      pet.isTame = false;
      return;
    }
  }
  const prey = findPrey(pet);
  if (prey != null) {
    strikeMonster(pet, prey);
    return;
  }
  const distance = distanceToHero(pet);
  if (distance > 2 && walk(pet, true)) return;
  if (percent(75)) wander(pet);
}
