// What an attack does besides the damage.

import { AttackKind, Effect, Item } from '../../generated/tables';
import { game, How, KillerFormat } from '../game';
import { yourThing } from '../items/names';
import { takeFromPack, wornAt } from '../items/pack';
import { ANY_ARMOUR, Thing, Worn } from '../items/thing';
import { say } from '../port/story';
import { below, between, oneIn } from '../random';
import { capital } from '../words';
import { COLUMNS, placeMonster } from '../world/level';
import { Attack } from './attacks';
import { loseLevel } from './experience';
import { afflict, killHero, lasts, poisonHero } from './harm';
import { Ability, Power, Timer } from './hero';
import { freeCellNear, placeHero } from './make-monster';
import { Monster } from './monster';
import { killerFormat, killerName, monsterSubject, theMonster } from './monster-names';
import { hasPower } from './powers';

/**
 * Worn armour and the wielded weapon cannot be taken; one of the remaining things is picked at
 * random. If there are none, the monster neither steals nor leaves. The loot moves into the
 * monster's own pack.
 */
function steal(monster: Monster): void {
  const pack = game.hero.pack;
  const free: Array<Thing> = [];
  for (let i = 0; i < pack.length; i++) {
    if ((pack[i].worn & (ANY_ARMOUR | Worn.Weapon)) == 0) free.push(pack[i]);
  }
  if (free.length == 0) return;
  const thing = free[below(free.length)];
  say(`${monsterSubject(monster)} stole ${yourThing(thing)}!`);
  monster.pack.push(takeFromPack(thing));
  flit(monster);
}

function stealGold(monster: Monster): void {
  const hero = game.hero;
  if (hero.gold == 0) return;
  // The lower bound is a third of the purse plus one, in whole numbers, so even a tiny purse loses
  // something: with 30 gold the bounds are 11 and 30.
  const share = min(hero.gold, between(hero.gold / 3 + 1, hero.gold));
  hero.gold -= share;
  const gold = new Thing();
  gold.kind = Item.GoldPiece;
  // The stolen sum becomes one stack of coins in the monster's pack.
  gold.count = share;
  monster.pack.push(gold);
  say('Your purse feels lighter.');
  flit(monster);
}

/** Away to some other part of the level. */
export function flit(monster: Monster): void {
  // A negative cell means that no room was found: the monster then stays where it is and does not
  // start to flee either.
  const cell = freeCellNear(game.level, between(3, COLUMNS - 4), between(3, 17), 12);
  if (cell < 0) return;
  placeMonster(monster, cell);
  monster.fleeing = between(10, 30);
}

/**
 * One of six places is drawn at random. An empty place or a piece already rusty ends it without a
 * word, so a piece suffers this only once.
 */
function rust(word: string): void {
  const places: StaticArray<i32> = [
    Worn.Cloak,
    Worn.BodyArmour,
    Worn.Helmet,
    Worn.Shield,
    Worn.Boots,
    Worn.Gloves,
  ];
  const armour = wornAt(places[below(places.length)]);
  if (armour == null || armour.isRusty) return;
  armour.isRusty = true;
  // The bonus is not pushed below -3 here: +1 becomes 0, while -3 stays -3 although the piece is
  // now marked as rusty.
  if (armour.bonus > -3) armour.bonus--;
  say(`${capital(yourThing(armour))} ${word}!`);
}

/**
 * Carries out the side effect and returns the damage that remains. 0 means that a resistance, a
 * helmet or the effect itself has taken its place; effects that only add something return the
 * damage unchanged.
 */
export function applyEffect(monster: Monster, attack: Attack, damage: i32): i32 {
  const hero = game.hero;
  switch (attack.effect) {
    case Effect.Poison:
      if (!hasPower(Power.PoisonResistance) && oneIn(3)) {
        say(`The ${attack.kind == AttackKind.Sting ? 'sting' : 'bite'} was poisoned!`);
        poisonHero(Ability.Strength, 'strength', killerName(monster), true);
      }
      return damage;
    case Effect.Fire:
      say("You're on fire!");
      return hasPower(Power.FireResistance) ? 0 : damage;
    case Effect.Cold:
      say("You're covered in frost!");
      return hasPower(Power.ColdResistance) ? 0 : damage;
    case Effect.Shock:
      say('You get zapped!');
      return hasPower(Power.ShockResistance) ? 0 : damage;
    case Effect.Acid:
      say('Acid eats into your skin!');
      return damage;
    case Effect.Sleep:
      // The test for a running timer keeps a sleeping hero from being put to sleep anew with each
      // hit.
      if (!hasPower(Power.SleepResistance) && !lasts(Timer.Asleep) && oneIn(5)) {
        afflict(Timer.Asleep, between(2, 10), `The touch of ${theMonster(monster)} puts you to sleep!`);
      }
      return damage;
    case Effect.Paralysis:
      if (!hasPower(Power.FreeAction) && !lasts(Timer.Paralysed) && oneIn(3)) {
        afflict(Timer.Paralysed, between(3, 10), `You are frozen by ${theMonster(monster)}!`);
      }
      return damage;
    case Effect.Steal:
      steal(monster);
      return damage;
    case Effect.Gold:
      stealGold(monster);
      return damage;
    case Effect.Drain:
      // `loseLevel` is only called when the one in three comes up; a true result from it means
      // death.
      if (oneIn(3) && loseLevel()) killHero(How.Killed, killerName(monster), killerFormat(monster));
      return damage;
    case Effect.Confusion:
      if (!lasts(Timer.Confused)) say('Your thoughts run in circles.');
      // The length grows with the damage, and the 1 keeps it above zero for a hit that did none.
      // The message above is said only when confusion sets in, not when it is renewed.
      afflict(Timer.Confused, damage + 1);
      return damage;
    case Effect.Stun:
      if (oneIn(3)) afflict(Timer.Stunned, between(3, 8), 'You stagger...');
      return damage;
    case Effect.Blind:
      if (!lasts(Timer.Blind)) say('A glare takes your sight!');
      // The damage is turned into time: 7 points ask for 12 turns of blindness and cost no health.
      afflict(Timer.Blind, damage + 5);
      return 0;
    case Effect.Hallucination:
      afflict(Timer.Hallucinating, damage + 20, 'You are freaked out!');
      return 0;
    case Effect.Rust:
      rust('rusts');
      return damage;
    case Effect.Corrode:
    case Effect.Decay:
      rust(attack.effect == Effect.Decay ? 'rots' : 'corrodes');
      return damage;
    case Effect.Disease:
      if (!lasts(Timer.Ill) && oneIn(4)) afflict(Timer.Ill, between(15, 30), 'You feel very sick.');
      return damage;
    case Effect.Slime:
      if (!lasts(Timer.Slimed) && oneIn(4)) afflict(Timer.Slimed, 10, 'Your skin turns green and soft.');
      return damage;
    case Effect.Stone:
      if (!hasPower(Power.StoneResistance) && !lasts(Timer.Stoning) && oneIn(10)) {
        // The 5 is the countdown that `runTimers` in conditions.ts works off, with warnings at 4,
        // 3 and 2 and death at 0. A hero already turning to stone does not get a fresh count.
        afflict(Timer.Stoning, 5, `You hear ${theMonster(monster)}'s hissing. You are slowing down.`);
      }
      return damage;
    case Effect.Legs:
      afflict(Timer.WoundedLegs, between(10, 25), `${monsterSubject(monster)} scratches your leg!`);
      return damage;
    case Effect.Slow:
      if (hero.timers[Timer.Fast] > 0) {
        // Setting the timer to 0 by hand bypasses `finish`, which would have announced the end, so
        // the message is given here.
        hero.timers[Timer.Fast] = 0;
        say('You slow down.');
      }
      return damage;
    case Effect.Hunger:
      hero.nutrition -= between(20, 60);
      say('You feel hungry all of a sudden.');
      return damage;
    case Effect.Mind:
      // A helmet holds in seven cases out of eight, and then the damage is gone as well.
      if (wornAt(Worn.Helmet) != null && !oneIn(8)) {
        say('Your helmet keeps your head whole.');
        return 0;
      }
      say('Your brain is eaten!');
      hero.abilities[Ability.Intelligence] -= between(1, 2);
      // Below 3 is deadly: from 4, losing 1 leaves the hero alive and losing 2 kills him.
      if (hero.abilities[Ability.Intelligence] < 3)
        killHero(How.Killed, killerName(monster), killerFormat(monster));
      return damage;
    case Effect.Death:
      // With magic resistance, or in nineteen cases out of twenty, this is an ordinary hit.
      if (hasPower(Power.MagicResistance) || !oneIn(20)) return damage;
      say('Some of your life seeps out of you...');
      killHero(How.Killed, 'touch of death', KillerFormat.Name);
      return 0;
    case Effect.Teleport:
      flitHero();
      return damage;
    default:
      return damage;
  }
}

/** The hero finds himself elsewhere on the level. */
export function flitHero(): void {
  const cell = freeCellNear(game.level, between(4, COLUMNS - 5), between(3, 17), 20);
  // Without a free cell the hero stays put and hears nothing.
  if (cell < 0) return;
  placeHero(cell);
  say('For a moment you know no up or down.');
}
