// What monsters send at the hero from afar: breath, spittle and weapons.

import { ATTACKS_PER_MONSTER, AttackKind, Effect, ITEM_PART, Item, ItemPart } from '../../generated/tables';
import { game, How, KillerFormat } from '../game';
import { kindName, thingName } from '../items/names';
import { splitThing } from '../items/pack';
import { removeThing } from '../items/thing';
import { reportAttack, say } from '../port/story';
import { below, between, dice, oneIn } from '../random';
import { withArticle } from '../words';
import { putDown } from '../world/ground';
import { armourClass } from './armour-class';
import { attackOf } from './attacks';
import { hurtHero } from './harm';
import { Power } from './hero';
import { HERO } from './killing';
import { Monster } from './monster';
import { killerFormat, killerName, monsterSubject } from './monster-names';
import { hasPower } from './powers';

/**
 * Straight or diagonal within 8 cells: an offset of 3 and 3 counts, 3 and 2 does not. Walls are
 * not looked at, so hunt asks for a clear path as well.
 */
export function isInLine(monster: Monster, x: i32, y: i32): bool {
  const dx = abs(x - monster.x);
  const dy = abs(y - monster.y);
  return (dx == 0 || dy == 0 || dx == dy) && max(dx, dy) <= 8;
}

/**
 * True means the move is spent, even if the blast was reflected, resisted or dodged. False lets
 * hunt go on to throwAtHero. The first breath or spit in the list decides; if its one in three
 * chance fails, later ones are not tried.
 */
export function breathe(monster: Monster): bool {
  for (let i = 0; i < ATTACKS_PER_MONSTER; i++) {
    const attack = attackOf(monster.kind, i);
    if (attack.kind == 0) return false;
    if (attack.kind != AttackKind.Breath && attack.kind != AttackKind.Spit) continue;
    if (!oneIn(3)) return false;
    const isSpit = attack.kind == AttackKind.Spit;
    // Fire is the fallback for an effect that none of the branches below names.
    let what = 'fire';
    let shield = Power.FireResistance;
    if (attack.effect == Effect.Cold) {
      what = 'frost';
      shield = Power.ColdResistance;
    } else if (attack.effect == Effect.Shock) {
      what = 'lightning';
      shield = Power.ShockResistance;
    } else if (attack.effect == Effect.Sleep) {
      what = 'sleep gas';
      shield = Power.SleepResistance;
    } else if (attack.effect == Effect.Acid) {
      what = 'acid';
      // Zero means that no power is asked about, so acid can only be reflected or dodged, and spat
      // acid only dodged.
      shield = 0;
    } else if (attack.effect == Effect.Poison) {
      what = 'poison gas';
      shield = Power.PoisonResistance;
    }
    say(`${monsterSubject(monster)} ${isSpit ? 'spits' : 'breathes'} ${what}!`);
    reportAttack(monster.id, HERO, game.hero.x, game.hero.y);
    if (hasPower(Power.Reflection) && !isSpit) {
      say('But it reflects from you!');
      return true;
    }
    if (shield != 0 && hasPower(shield)) {
      say('It does you no harm.');
      return true;
    }
    // Better armour dodges more: never at armour class 10, 6 times in 20 at 4, and every time at
    // -10.
    const dodge = below(20) < 10 - armourClass();
    if (dodge) say('The blast whizzes by you!');
    else
      hurtHero(
        dice(max(attack.dice, 1), max(attack.sides, 6)),
        `${killerName(monster)}'s breath`,
        How.Killed,
        killerFormat(monster),
      );
    return true;
  }
  return false;
}

/**
 * Daggers and spears count here although they are not of the missile part; in close combat, strike
 * still swings or thrusts them.
 */
function isMissile(kind: i32): bool {
  return (
    ITEM_PART[kind] == ItemPart.Missile ||
    kind == Item.Dagger ||
    kind == Item.OrcishDagger ||
    kind == Item.ElvenDagger ||
    kind == Item.Spear
  );
}

/** True when something flew. */
export function throwAtHero(monster: Monster): bool {
  for (let i = 0; i < monster.pack.length; i++) {
    const stack = monster.pack[i];
    // Each fitting stack is passed over one time in three, so a monster with missiles may still
    // throw nothing.
    if (!isMissile(stack.kind) || oneIn(3)) continue;
    const missile = stack.count > 1 ? splitThing(stack, 1) : stack;
    // The last of a stack is the stack itself, so it must leave the pack before it is put on the
    // ground, or it would lie in both places. Removing it inside the loop is harmless because the
    // method returns after one throw.
    if (missile === stack) {
      removeThing(monster.pack, stack);
      monster.wielded = monster.pack.length > 0 && monster.wielded > 0 ? 0 : -1;
    }
    const name = kindName(missile.kind);
    say(`${monsterSubject(monster)} throws ${thingName(missile)}!`);
    // At armour class 4 and level 1 the sum is 13, which beats 13 of the 20 rolls from 0 to 19.
    if (armourClass() + 8 + monster.level > below(20)) {
      say(`You are hit by ${withArticle(name)}.`);
      reportAttack(monster.id, HERO, game.hero.x, game.hero.y);
      hurtHero(between(1, 6), name, How.Killed, KillerFormat.Article);
    } else say(`You are almost hit: ${withArticle(name)} flies past.`);
    // Hit or miss, the missile ends up in the hero's cell.
    putDown(game.level, missile, game.hero.x, game.hero.y);
    return true;
  }
  return false;
}
