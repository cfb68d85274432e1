// What happens when the hero sets foot on a trap.

import { Item } from '../../generated/tables';
import { flitHero } from '../creatures/attack-effects';
import { burn } from '../creatures/conditions';
import { afflict, hurtHero, interrupt, lasts, poisonHero } from '../creatures/harm';
import { Ability, Power, Timer } from '../creatures/hero';
import { hasPower } from '../creatures/powers';
import { game, How, KillerFormat } from '../game';
import { makeThing } from '../items/make-thing';
import { wornAt } from '../items/pack';
import { summon } from '../items/reading';
import { Worn } from '../items/thing';
import { reportTrap, say } from '../port/story';
import { below, between, dice, oneIn } from '../random';
import { Arrival, leaveFor } from './arrival';
import { DOOM_LEVELS, Dungeon, MINES_LEVELS } from './dungeon-plan';
import { putDown } from './ground';
import { Trap, TrapKind } from './level';

export function isFlying(): bool {
  return lasts(Timer.Levitating) || hasPower(Power.Levitation);
}

/**
 * The Mines have their own depth; any other dungeon is measured by DOOM_LEVELS.
 */
export function isBottomLevel(): bool {
  const level = game.level;
  return level.number >= (level.dungeon == Dungeon.Mines ? MINES_LEVELS : DOOM_LEVELS);
}

/**
 * Hits on 0 to 11 out of 20. The missile is made before the roll and ends up on the hero's cell
 * either way, hit or miss.
 */
function shootAtHero(kind: i32, word: string): void {
  const missile = makeThing(kind);
  if (below(20) < 12) {
    say(
      'You trigger ' +
        (kind == Item.Arrow ? 'an arrow trap!  An arrow' : 'a dart trap!  A little dart') +
        ' shoots out at you!',
    );
    // Arrows are never poisoned, and `&&` spares them the roll. Resistance stops the poison below
    // but not the dart's own damage.
    const isPoisoned = kind == Item.Dart && oneIn(6);
    hurtHero(dice(1, kind == Item.Arrow ? 6 : 3), word);
    if (isPoisoned && !hasPower(Power.PoisonResistance))
      poisonHero(Ability.Constitution, 'constitution', word, true);
  } else say(`You trigger ${kind == Item.Arrow ? 'an arrow trap' : 'a dart trap'} and are almost hit!`);
  putDown(game.level, missile, game.hero.x, game.hero.y);
}

function dropRock(): void {
  say('You trigger a falling rock trap!  A rock falls on your head!');
  const helmet = wornAt(Worn.Helmet);
  if (helmet != null) say('Your helmet takes the worst of it.');
  // A helmet replaces the roll with a flat 2, the least that two dice could do.
  hurtHero(helmet != null ? 2 : dice(2, 6), 'falling rock');
  putDown(game.level, makeThing(Item.Rock), game.hero.x, game.hero.y);
}

/**
 * The message comes first even on the bottom level, where the hero then stays. Elsewhere he goes
 * exactly one level deeper in the same dungeon.
 */
function fallThrough(message: string): void {
  say(message);
  if (isBottomLevel()) {
    say('You are on solid rock again at once.');
    return;
  }
  leaveFor(game.level.dungeon, game.level.number + 1, Arrival.Anywhere);
}

function rustOn(): void {
  const places: StaticArray<i32> = [Worn.Helmet, Worn.Shield, Worn.Gloves, Worn.BodyArmour];
  // One of the four places is picked whether or not something is worn there, so a bare spot only
  // gets wet.
  const armour = wornAt(places[below(places.length)]);
  say('You trigger a rust trap!  Cold water pours over you!');
  if (armour == null || armour.isRusty) return;
  armour.isRusty = true;
  say('Your armor rusts!');
}

/**
 * One roll decides: 0 to 7 blinds, deafens and summons, 8 to 17 only prints one of three messages,
 * and 18 or 19 changes the pack.
 */
function doMagic(): void {
  const chance = below(20);
  if (chance < 8) {
    say('You trigger a magic trap!  Its glare takes your sight!');
    afflict(Timer.Blind, between(5, 10), 'Thunder rolls, and then you hear nothing!');
    afflict(Timer.Deaf, between(10, 30));
    summon(between(1, 3));
  } else if (chance < 12) say('You trigger a magic trap, and shudder!');
  else if (chance < 15) say('You trigger a magic trap.  Something far away has noticed.');
  else if (chance < 18) say("You trigger a magic trap.  For a moment you smell your mother's kitchen.");
  else {
    say('You trigger a magic trap and feel a strange vibration.  Your pack feels lighter.');
    const pack = game.hero.pack;
    // Lifts negative blessings to 0 and leaves the others alone: -1 becomes 0, 1 stays 1.
    for (let i = 0; i < pack.length; i++) pack[i].blessing = max(pack[i].blessing, 0);
  }
}

/**
 * Decides whether the trap goes off at all, and only then marks it as seen, reports it and applies
 * its effect. The early returns therefore leave an unseen trap unseen.
 */
export function springTrapOnHero(trap: Trap): void {
  const hero = game.hero;
  // Webs, magic traps and teleportation traps also catch a hero who is off the ground.
  const isGround =
    trap.kind != TrapKind.Web && trap.kind != TrapKind.Magic && trap.kind != TrapKind.Teleportation;
  const wasSeen = trap.isSeen;
  // Comes before the early returns, so a trap that is escaped or floated over interrupts as well.
  interrupt();
  if (isFlying() && isGround) {
    if (wasSeen) say('You float over a trap.');
    return;
  }
  // Knowing a trap gives one chance in four to avoid it, but never for a hole. A trap door can be
  // escaped like the rest.
  if (wasSeen && trap.kind != TrapKind.Hole && oneIn(4)) {
    say('You escape a trap.');
    return;
  }
  trap.isSeen = true;
  reportTrap(trap.kind);
  switch (trap.kind) {
    case TrapKind.Arrow:
      shootAtHero(Item.Arrow, 'arrow');
      break;
    case TrapKind.Dart:
      shootAtHero(Item.Dart, 'dart');
      break;
    case TrapKind.FallingRock:
      dropRock();
      break;
    case TrapKind.SqueakyBoard:
      say('A board beneath you squeaks.');
      // Wakes the whole level, however far away a monster is.
      for (let i = 0; i < game.level.monsters.length; i++) game.level.monsters[i].isAsleep = false;
      break;
    case TrapKind.Bear:
      say('You step into a trap: a bear trap closes!');
      hero.trapped = between(4, 7);
      hurtHero(dice(2, 4), 'bear trap');
      break;
    case TrapKind.SleepingGas:
      if (hasPower(Power.SleepResistance)) say('You trigger a sleeping gas trap, and only yawn.');
      else afflict(Timer.Asleep, between(5, 25), 'You trigger a sleeping gas trap, and fall asleep!');
      break;
    case TrapKind.Rust:
      rustOn();
      break;
    case TrapKind.Fire:
      say('You trigger a fire trap!  The floor spits flames!');
      burn(dice(2, 4), 'tower of flame');
      break;
    case TrapKind.Pit:
    case TrapKind.SpikedPit:
      say(trap.kind == TrapKind.Pit ? 'You fall into a pit!' : 'You fall into a spiked pit!');
      hero.trapped = between(3, 7);
      // One die for a plain pit, two for a spiked one; both pass 'pit' as the cause.
      hurtHero(dice(trap.kind == TrapKind.Pit ? 1 : 2, 6), 'pit', How.Killed, KillerFormat.Article);
      break;
    case TrapKind.Hole:
      fallThrough('There is nothing under your feet, and down you go...');
      break;
    case TrapKind.TrapDoor:
      fallThrough('A trap door opens up under you!');
      break;
    case TrapKind.Teleportation:
      say('You step on a teleportation trap.');
      if (hasPower(Power.MagicResistance)) say('Something pulls at your insides.');
      else flitHero();
      break;
    case TrapKind.Web:
      say('You stumble into a spider web!');
      hero.trapped = between(2, 6);
      break;
    case TrapKind.Magic:
      doMagic();
      break;
    default:
      // Kinds without a case of their own do nothing but print this, though they have been marked
      // as seen and reported by now.
      say('Something pulls at your insides.');
  }
}
