// What monsters do to the hero when they reach him, and how it is told.

import {
  ATTACKS_PER_MONSTER,
  AttackKind,
  Beast,
  Effect,
  ITEM_PART,
  ITEM_VALUE,
  Item,
  ItemPart,
  MONSTER_NAME,
} from '../../generated/tables';
import { game, How, KillerFormat } from '../game';
import { kindName, yourThingDoes } from '../items/names';
import { Thing } from '../items/thing';
import { reportAttack, reportDefeat, say } from '../port/story';
import { below, between, dice, oneIn } from '../random';
import { withArticle } from '../words';
import { armourClass } from './armour-class';
import { applyEffect } from './attack-effects';
import { Attack, attackOf } from './attacks';
import { afflict, hurtHero, isOver, killHero, lasts } from './harm';
import { Power, Timer } from './hero';
import { die, HERO } from './killing';
import { Monster } from './monster';
import { his, killerFormat, killerName, monsterSubject, theMonster } from './monster-names';
import { canSpot } from './perception';
import { hasPower } from './powers';

/**
 * Each result has to read well between the subject and the "!" that strike adds, as in "It touches
 * you!". Kinds without a case of their own, weapon attacks among them, fall to "hits".
 */
function verbOf(kind: i32): string {
  switch (kind) {
    case AttackKind.Bite:
      return 'bites';
    case AttackKind.Kick:
      return 'kicks';
    case AttackKind.Butt:
      return 'butts';
    case AttackKind.Sting:
      return 'stings';
    case AttackKind.Touch:
      return 'touches you';
    case AttackKind.Tentacle:
      return 'sucks at you';
    case AttackKind.Hug:
      return 'grabs you';
    default:
      return 'hits';
  }
}

/**
 * `wielded` is an index into the pack, with -1 for empty hands. The upper bound matters because a
 * pack can shrink below a stored index; such an index counts as holding nothing.
 */
function wieldedThing(monster: Monster): Thing | null {
  return monster.wielded >= 0 && monster.wielded < monster.pack.length ? monster.pack[monster.wielded] : null;
}

/**
 * A higher armour class makes the hero easier to hit. The roll runs from 1 to 20 + index, so later
 * attacks of a move land less often: armour class 0 and level 3 give a chance of 13, which beats
 * 12 of 20 rolls for the first attack and 12 of 22 for the third. A chance of 1 or less never
 * hits.
 */
function hitsHero(monster: Monster, index: i32): bool {
  let chance = armourClass() + 10 + monster.level;
  if (!canSpot(monster)) chance -= 2;
  if (game.hero.timers[Timer.Paralysed] > 0 || game.hero.timers[Timer.Asleep] > 0) chance += 4;
  if (monster.trapped > 0) chance -= 2;
  return max(chance, 1) > below(20 + index) + 1;
}

function strike(monster: Monster, attack: Attack, index: i32): void {
  // Only a weapon attack looks at the wielded thing, so a bite gains nothing from it.
  const weapon = attack.kind == AttackKind.Weapon ? wieldedThing(monster) : null;
  // A missile held in the hand still adds its damage below, but no swing is announced for it.
  const isSwung = weapon != null && ITEM_PART[weapon.kind] != ItemPart.Missile;
  if (isSwung && canSpot(monster)) {
    const how = weapon!.kind == Item.Dagger || weapon!.kind == Item.Spear ? 'thrusts' : 'swings';
    say(`${monsterSubject(monster)} ${how} ${his(monster)} ${kindName(weapon!.kind)}.`);
  }
  if (!hitsHero(monster, index)) {
    say(`${monsterSubject(monster)}${oneIn(4) ? ' just' : ''} misses!`);
    return;
  }
  reportAttack(monster.id, HERO, game.hero.x, game.hero.y);
  monster.target = HERO;
  let damage = dice(attack.dice, attack.sides);
  if (weapon != null) damage += below(ITEM_VALUE[weapon.kind]) + 1;
  // Armour class below 0 also softens the blow: at -5 a random 0 to 5 comes off, though at least 1
  // damage stays.
  const armour = armourClass();
  if (armour < 0) damage = max(damage - below(-armour + 1), 1);
  say(`${monsterSubject(monster)} ${verbOf(attack.kind)}!`);
  // The effect hands back the damage that hurtHero then deals, so it has to run first. It may also
  // carry a thief away, which is why attackHero measures the distance again afterwards.
  damage = applyEffect(monster, attack, damage);
  hurtHero(damage, killerName(monster), How.Killed, killerFormat(monster));
}

function explode(monster: Monster, attack: Attack): void {
  say(`${monsterSubject(monster)} explodes!`);
  reportAttack(monster.id, HERO, game.hero.x, game.hero.y);
  const damage = applyEffect(monster, attack, dice(attack.dice, attack.sides));
  // The monster dies by its own id before the hero is hurt. The damage is already rolled and the
  // killer's name depends on the kind alone, so both still hold after the death.
  die(monster, monster.id);
  hurtHero(damage, `${killerName(monster)}'s explosion`, How.Killed, killerFormat(monster));
}

function gaze(monster: Monster, attack: Attack): void {
  // A gaze works only while the hero can see and spots the monster; otherwise it passes without a
  // word.
  if (!canSpot(monster) || lasts(Timer.Blind)) return;
  if (monster.kind == Beast.Medusa) {
    // Reflection turns the stare back and credits the hero with the kill. Without it he dies at
    // once, with no damage roll.
    if (hasPower(Power.Reflection)) {
      die(monster, HERO);
      say("Medusa's gaze is reflected. Medusa is turned to stone!");
      reportDefeat();
      return;
    }
    say("You meet Medusa's gaze.");
    killHero(How.Petrified, "Medusa's gaze", KillerFormat.Name);
    return;
  }
  if (!oneIn(3)) return;
  say(`${monsterSubject(monster)} looks at you, and your clothes smoke!`);
  hurtHero(applyEffect(monster, attack, dice(attack.dice, attack.sides)), killerName(monster));
}

/** Magic of shamans, liches and the like. */
function cast(monster: Monster): void {
  if (!oneIn(3)) return;
  // The monster's level caps how bad the spell can be. Level 0 rolls 0 to 2 and causes only
  // headaches, level 5 rolls up to 6 and can blind, and level 8 is the first to reach 9, the
  // bolts, which then do 5 dice of 6.
  const spell = below(max(monster.level, 1) + 2);
  say(`${monsterSubject(monster)} casts a spell!`);
  if (spell < 3) {
    say('You feel a mild headache.');
    hurtHero(between(1, 4), killerName(monster));
  } else if (spell < 6) {
    if (!hasPower(Power.MagicResistance)) {
      afflict(Timer.Stunned, between(2, 6), 'Your limbs stiffen.');
    } else say('You feel a strange tingling.');
  } else if (spell < 9) {
    afflict(Timer.Blind, between(5, 20), 'Scales cover your eyes!');
  } else {
    say('Small bolts rain on you!');
    hurtHero(dice(monster.level / 2 + 1, 6), killerName(monster));
  }
}

function engulf(monster: Monster, attack: Attack): void {
  // Index 0 gives the plain roll of 20, wherever the attack stands in the monster's list.
  if (!hitsHero(monster, 0)) {
    say(`${monsterSubject(monster)} misses!`);
    return;
  }
  reportAttack(monster.id, HERO, game.hero.x, game.hero.y);
  say(`${monsterSubject(monster)} engulfs you! You are spat out again.`);
  hurtHero(applyEffect(monster, attack, dice(attack.dice, attack.sides)), killerName(monster));
}

/** All attacks of one move. Only works next to the hero. */
export function attackHero(monster: Monster): void {
  // The old disguise is kept for the message, since the field is cleared first. The monster is
  // unmasked even when the protection below stops its attack.
  const disguised = monster.disguise;
  monster.disguise = 0;
  if (disguised != 0) say(`Wait! That's ${withArticle(MONSTER_NAME[monster.kind])}!`);
  if (game.isProtected) {
    say(`${monsterSubject(monster)} thinks better of biting you.`);
    return;
  }
  // Both checks are repeated before each attack, because the one before may have ended the game or
  // killed the monster, as a reflected gaze does.
  for (let index = 0; index < ATTACKS_PER_MONSTER && !isOver() && monster.health > 0; index++) {
    const attack = attackOf(monster.kind, index);
    switch (attack.kind) {
      // Kind 0 ends the list of attacks.
      case 0:
        return;
      // These do nothing at close quarters here: answerHit deals with passive attacks, breathe
      // with the other two.
      case AttackKind.Passive:
      case AttackKind.Breath:
      case AttackKind.Spit:
        break;
      case AttackKind.Explode:
        explode(monster, attack);
        return;
      case AttackKind.Gaze:
        gaze(monster, attack);
        break;
      case AttackKind.Spell:
        cast(monster);
        break;
      case AttackKind.Engulf:
        engulf(monster, attack);
        break;
      default:
        strike(monster, attack, index);
    }
    // Thieves are gone after their first grip.
    if (max(abs(monster.x - game.hero.x), abs(monster.y - game.hero.y)) > 1) return;
  }
}

/** What it costs to touch a monster: acid, frost, and the stare of the floating eye. */
export function answerHit(monster: Monster, weapon: Thing | null): void {
  for (let index = 0; index < ATTACKS_PER_MONSTER; index++) {
    const attack = attackOf(monster.kind, index);
    if (attack.kind == 0) return;
    if (attack.kind != AttackKind.Passive) continue;
    // The monster's level sets a floor for the dice: at level 6 there are at least 3, even if the
    // table says 0.
    const damage = dice(max(attack.dice, monster.level / 3 + 1), max(attack.sides, 1));
    if (monster.kind == Beast.FloatingEye) {
      // The eye must be alive, and the hero able to see it, for the stare to work. It skips the
      // one in three chance that the other passive attacks need.
      if (monster.health <= 0 || lasts(Timer.Blind) || !canSpot(monster)) return;
      if (hasPower(Power.Reflection) || hasPower(Power.FreeAction)) {
        say("The floating eye's gaze holds you for a heartbeat.");
        return;
      }
      afflict(Timer.Paralysed, between(10, 70), "The floating eye's gaze holds you fast!");
      return;
    }
    if (!oneIn(3)) return;
    if (attack.effect == Effect.Acid) {
      say(`You are splashed by ${theMonster(monster)}'s acid!`);
      hurtHero(damage, killerName(monster));
    } else if (attack.effect == Effect.Cold && !hasPower(Power.ColdResistance)) {
      say('Frost bites you to the bone!');
      hurtHero(damage, killerName(monster));
      // Cold feeds the monster with half the damage, up to its full health: 7 damage heals 3. The
      // check for health keeps a monster that the blow has killed from coming back.
      if (monster.health > 0) monster.health = min(monster.health + damage / 2, monster.maxHealth);
    } else if (attack.effect == Effect.Fire && !hasPower(Power.FireResistance)) {
      say('Your blow is answered with fire!');
      hurtHero(damage, killerName(monster));
    } else if (
      (attack.effect == Effect.Rust || attack.effect == Effect.Corrode) &&
      weapon != null &&
      !weapon.isRusty
    ) {
      weapon.isRusty = true;
      say(`${yourThingDoes(weapon, 'corrodes', 'corrode')}!`);
    }
    return;
  }
}
