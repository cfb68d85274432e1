// Steps of the hero, and everything that stands in their way.

import { MONSTER_NAME } from '../../generated/tables';
import { attackMonster } from '../creatures/fight';
import { interrupt, isOver, killHero, lasts } from '../creatures/harm';
import { Timer } from '../creatures/hero';
import { freeCellNear, placeHero } from '../creatures/make-monster';
import { Monster } from '../creatures/monster';
import { theMonster } from '../creatures/monster-names';
import { canSenseMonsters, canSpot } from '../creatures/perception';
import { game, How, KillerFormat } from '../game';
import { hasOption } from '../options';
import { notify } from '../port/notify';
import { confirm } from '../port/screen';
import { refuse, remark, say } from '../port/story';
import { below, oneIn } from '../random';
import { boulderAt, hasBoulder, hasThings, putDown, takeUp } from '../world/ground';
import {
  engravingAt,
  isInside,
  Level,
  monsterAt,
  setTerrain,
  TrapKind,
  terrainAt,
  trapAt,
} from '../world/level';
import { canStep, isDoorInTheWay } from '../world/steps';
import { blocksSteps, isClosedDoor, Terrain } from '../world/terrain';
import { isFlying, springTrapOnHero } from '../world/traps';
import { openDoorAt } from './doors';
import { lookHere } from './look';
import { autoPickup } from './pickup';

/**
 * Divided by 4 where it is used, which gives oneIn(2): an even chance to get free once the count
 * has run out.
 */
const BEAR_TRAP_CHANCE: i32 = 8;

/**
 * Spends one turn on getting free. hero.trapped counts the turns still to go, and the hero stays
 * on his cell even in the turn that frees him. If the trap itself is gone, the count drops to zero
 * at once.
 */
function struggle(): void {
  const hero = game.hero;
  const trap = trapAt(game.level, hero.x, hero.y);
  hero.trapped--;
  if (trap == null) hero.trapped = 0;
  // For a bear trap the end of the count is not yet freedom. A count of 1 falls to 0 and half of
  // the time is set back to 1, so the next turn tries again.
  if (trap != null && trap.kind == TrapKind.Bear && hero.trapped <= 0 && !oneIn(BEAR_TRAP_CHANCE / 4))
    hero.trapped = 1;
  if (hero.trapped > 0) {
    // The trap cannot be null here, because a missing one has set the count to zero above.
    const kind = trap!.kind;
    if (kind == TrapKind.Bear) say('The iron holds your foot fast.');
    else if (kind == TrapKind.Web) say('You are stuck to the web.');
    else say('The pit is too deep to leave at once.');
    return;
  }
  if (trap != null && (trap.kind == TrapKind.Pit || trap.kind == TrapKind.SpikedPit)) {
    say('You climb out of the pit.');
  }
}

/** True when it rolled on; the hero then takes its place. */
function pushBoulder(level: Level, x: i32, y: i32, dx: i32, dy: i32): bool {
  // Callers must have made sure with hasBoulder that there is a boulder, since a null here aborts.
  const boulder = boulderAt(level, x, y)!;
  const nextX = x + dx;
  const nextY = y + dy;
  const terrain = terrainAt(level, nextX, nextY);
  const isBlocked =
    !isInside(nextX, nextY) ||
    blocksSteps(terrain) ||
    hasBoulder(level, nextX, nextY) ||
    monsterAt(level, nextX, nextY) != null ||
    isDoorInTheWay(level, x, y, dx, dy);
  if (isBlocked) return refuse('You push, but in vain.');
  // From here on the boulder lies nowhere. Only the last branch puts it down again; water, lava
  // and pits use it up.
  takeUp(level, boulder);
  const trap = trapAt(level, nextX, nextY);
  if (terrain == Terrain.Water || terrain == Terrain.Lava) {
    say(
      `You push the boulder into the ${terrain == Terrain.Water ? 'water' : 'lava'}.  It makes a good bridge!`,
    );
    setTerrain(level, nextX, nextY, Terrain.Floor);
  } else if (trap != null && (trap.kind == TrapKind.Pit || trap.kind == TrapKind.SpikedPit)) {
    say('The boulder fills a pit.');
    // The pit leaves the list of traps, so the hero who follows does not fall into it.
    level.traps.splice(level.traps.indexOf(trap), 1);
  } else {
    say('With great effort you move the boulder.');
    notify('shim_boulder_pushed', x, y, nextX, nextY);
    putDown(level, boulder, nextX, nextY);
  }
  return true;
}

/**
 * Moves only the pet, onto the hero's cell. The hero's own coordinates are left to step, which
 * writes them last.
 */
function swapPlaces(pet: Monster): void {
  const hero = game.hero;
  if (hasOption('verbose')) remark(`You swap places with ${theMonster(pet)}.`);
  pet.x = hero.x;
  pet.y = hero.y;
  pet.trapped = 0;
}

/**
 * True means that the attack is called off. The question is put only for a peaceful or tame
 * monster the hero can spot, and only with the confirm option on.
 */
function isSpared(monster: Monster): bool {
  if (!(monster.isPeaceful || monster.isTame) || !hasOption('confirm') || !canSpot(monster)) return false;
  return !confirm(`Really attack ${theMonster(monster)}?`);
}

/** True when the hero may go on to the cell itself. */
function meet(monster: Monster): bool {
  // A confused hero does not know his pet and attacks it. Otherwise they change places, unless the
  // pet is trapped, frozen or, one time in seven, simply in the way.
  if (monster.isTame && hasOption('safe_pet') && !lasts(Timer.Confused)) {
    if (monster.trapped > 0 || monster.frozen > 0 || oneIn(7)) {
      say(
        'You stop.  ' +
          (monster.name != '' ? monster.name : `Your ${MONSTER_NAME[monster.kind]}`) +
          ' is in the way.',
      );
      return false;
    }
    swapPlaces(monster);
    return true;
  }
  attackMonster(monster);
  return false;
}

function enterWater(terrain: i32): void {
  const hero = game.hero;
  if (terrain == Terrain.Lava) {
    say('The lava takes you in!');
    killHero(How.Burned, 'molten lava', KillerFormat.Name);
    return;
  }
  say('You fall into the water, and your pack pulls you down!');
  const cell = freeCellNear(game.level, hero.x, hero.y, 2);
  // With no free cell nearby drowning is certain. With one, it still happens one time in eight.
  if (cell < 0 || oneIn(8)) {
    say('You drown.');
    killHero(How.Drowned, 'a pool of water', KillerFormat.Name);
    return;
  }
  say('Dripping, you haul yourself ashore.');
  placeHero(cell);
}

/**
 * Deals with the cell the hero has just entered, so his coordinates must be set before the call.
 * Danger comes first, then picking up, then looking.
 */
function arrive(): void {
  const hero = game.hero;
  const level = game.level;
  const terrain = terrainAt(level, hero.x, hero.y);
  if ((terrain == Terrain.Water || terrain == Terrain.Lava) && !isFlying()) {
    interrupt();
    enterWater(terrain);
    // killHero returns to its caller, so the end of the game has to be tested before going on.
    if (isOver()) return;
  }
  // Read from the hero's present coordinates, since enterWater may have moved him ashore. A trap
  // on that cell springs too.
  const trap = trapAt(level, hero.x, hero.y);
  if (trap != null) springTrapOnHero(trap);
  // A trap can end the game or set a next dungeon to go to, and then nothing on this cell matters
  // any more.
  if (isOver() || game.nextDungeon >= 0) return;
  if (isFlying()) return;
  if (hasOption('autopickup')) autoPickup();
  // Comes after autoPickup, so that only what is still on the floor is described.
  if (hasThings(level, hero.x, hero.y) || engravingAt(level, hero.x, hero.y) != null) {
    interrupt();
    lookHere(false);
  }
}

/** Whether the step would be foolish for a hero who sees where he goes. */
function isAvoided(terrain: i32): bool {
  // Blind or confused heroes get no warning: step then goes on into the water or lava without
  // asking.
  return (
    (terrain == Terrain.Water || terrain == Terrain.Lava) &&
    !isFlying() &&
    !lasts(Timer.Blind) &&
    !lasts(Timer.Confused)
  );
}

/** Forces an attack on a cell, with or without somebody there. */
export function fightAt(dx: i32, dy: i32): bool {
  const monster = monsterAt(game.level, game.hero.x + dx, game.hero.y + dy);
  // Declining the question is the one way to get false, and so to spend no time.
  if (monster != null && isSpared(monster)) return false;
  if (monster != null) attackMonster(monster);
  else say('You attack thin air.');
  return true;
}

/**
 * The result is false in both cases, so that step can return it directly. A run ends without a
 * message.
 */
function refuseDoorway(isRunning: bool): bool {
  if (!isRunning) say("You can't go diagonally through a door.");
  return false;
}

/** Gives whether time passes. `isRunning` steps never attack or ask anything. */
export function step(wantedX: i32, wantedY: i32, isRunning: bool = false): bool {
  const level = game.level;
  const hero = game.hero;
  let dx = wantedX;
  let dy = wantedY;
  // A stunned hero goes in a random direction each time, a confused one in one step out of four.
  // Both parts are drawn from -1, 0 and 1; when both are 0 he stays put, but time passes.
  if (lasts(Timer.Stunned) || (lasts(Timer.Confused) && oneIn(4))) {
    dx = below(3) - 1;
    dy = below(3) - 1;
    if (dx == 0 && dy == 0) return true;
  }
  const x = hero.x + dx;
  const y = hero.y + dy;
  if (!isInside(x, y)) return false;
  const monster = monsterAt(level, x, y);
  // A monster the hero cannot notice does not stop the run, for stopping would give it away. Pets
  // do not stop it either.
  if (isRunning && monster != null && (canSpot(monster) || canSenseMonsters()) && !monster.isTame)
    return false;
  // A trapped hero can still fight a monster beside him that is not his pet. Any other step goes
  // into struggling, whatever its direction.
  if (hero.trapped > 0 && (monster == null || monster.isTame)) {
    struggle();
    return true;
  }
  if (monster != null) {
    // Must be tested before meet, which may already have moved the pet to the hero's cell.
    if (monster.isTame && isDoorInTheWay(level, hero.x, hero.y, dx, dy)) return refuseDoorway(isRunning);
    if (!monster.isTame && isSpared(monster)) return false;
    // Here the hero has attacked, or his pet stood in the way. Time passes, but he does not move.
    if (!meet(monster)) return true;
  }
  const terrain = terrainAt(level, x, y);
  // Speaks of the door only if the target could otherwise be entered or is itself a closed door. A
  // slanting step from a doorway into a wall is left to canStep below.
  if (isDoorInTheWay(level, hero.x, hero.y, dx, dy) && (isClosedDoor(terrain) || !blocksSteps(terrain)))
    return refuseDoorway(isRunning);
  if (isClosedDoor(terrain)) {
    if (isRunning || !hasOption('autoopen')) {
      if (hasOption('mention_walls')) say('There is a closed door in the way.');
      return false;
    }
    return openDoorAt(x, y);
  }
  if (hasBoulder(level, x, y)) {
    // A push in vain still costs a walking hero his turn, while a run just ends for free.
    if (isRunning || !pushBoulder(level, x, y, dx, dy)) return !isRunning;
  } else if (!canStep(level, hero.x, hero.y, dx, dy)) {
    if (hasOption('mention_walls')) say("It's solid stone.");
    return false;
  }
  if (isAvoided(terrain)) {
    if (isRunning) return false;
    // Saying no costs no time, as the hero has not moved yet.
    if (!confirm(`That is ${terrain == Terrain.Water ? 'water' : 'lava'}.  Go on all the same?`))
      return false;
  }
  // Both coordinates must be written before arrive, which reads the hero's cell from them.
  hero.x = x;
  hero.y = y;
  arrive();
  return true;
}
