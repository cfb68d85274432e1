// How hungry the hero is and how heavy his pack.
import { ITEM_WEIGHT } from '../../generated/tables';
import { game } from '../game';
import { Thing } from '../items/thing';
import { Ability } from './hero';

/**
 * The order matters: the values index `HUNGER_NAMES`.
 */
export enum Hunger {
  Satiated,
  Fine,
  Hungry,
  Weak,
  Fainting,
}

/**
 * Each bound belongs to the hungrier state: 1000 is Fine, 150 Hungry, 50 Weak, and 0 or less
 * Fainting.
 */
export function hungerState(): i32 {
  const nutrition = game.hero.nutrition;
  if (nutrition > 1000) return Hunger.Satiated;
  if (nutrition > 150) return Hunger.Fine;
  if (nutrition > 50) return Hunger.Hungry;
  return nutrition > 0 ? Hunger.Weak : Hunger.Fainting;
}

/**
 * By `Hunger`; the ordinary state has no name to show.
 */
const HUNGER_NAMES: StaticArray<string> = ['Satiated', '', 'Hungry', 'Weak', 'Fainting'];

export function hungerName(): string {
  return HUNGER_NAMES[hungerState()];
}

/**
 * A container counts itself and, by recursion, whatever lies in it, however deeply nested.
 */
export function weightOf(thing: Thing): i32 {
  let weight = ITEM_WEIGHT[thing.kind] * thing.count;
  for (let i = 0; i < thing.contents.length; i++) weight += weightOf(thing.contents[i]);
  return weight;
}

export function packWeight(): i32 {
  const pack = game.hero.pack;
  // A hundred coins weigh 1 and the remainder is dropped: 250 coins weigh 2.
  let weight = game.hero.gold / 100;
  for (let i = 0; i < pack.length; i++) weight += weightOf(pack[i]);
  return weight;
}

/** 0 unburdened, 1 burdened, 2 stressed, 3 strained, 4 overtaxed. */
export function burdenState(): i32 {
  const abilities = game.hero.abilities;
  // Strength beyond 18, as `rollAbilities` can give it, carries no more than 18 does.
  const strength = min(abilities[Ability.Strength], 18);
  const capacity = min(25 * (strength + abilities[Ability.Constitution]) + 50, 1000);
  const excess = packWeight() - capacity;
  // Every further half of the capacity adds a state. Strength 16 and Constitution 14 give a
  // capacity of 800: a pack of 1000 is 200 over, 400 / 800 + 1 = 1; a pack of 1300 is 500 over,
  // 1000 / 800 + 1 = 2.
  return excess <= 0 ? 0 : min((excess * 2) / capacity + 1, 4);
}

/** What the hero notices when his load has changed from one state to another. */
export function burdenFeeling(from: i32, to: i32): string {
  const isHeavier = to > from;
  switch (to) {
    case 0:
      return 'You move freely again.';
    case 1:
      return isHeavier
        ? 'Your load makes you a little slower.'
        : 'Your load makes you only a little slower now.';
    case 2:
      return `You shift your load.  Each step is ${isHeavier ? '' : 'still '}hard work.`;
    case 3:
      return (
        'You stagger under your ' +
        (isHeavier ? 'heavy load.  Movement is' : 'load.  Movement is still') +
        ' very hard.'
      );
    default:
      return 'Your load pins you to the spot!';
  }
}

/**
 * Indexed by `burdenState`, so both must keep the same five steps.
 */
const BURDEN_NAMES: StaticArray<string> = ['', 'Burdened', 'Stressed', 'Strained', 'Overtaxed'];

export function burdenName(): string {
  return BURDEN_NAMES[burdenState()];
}
