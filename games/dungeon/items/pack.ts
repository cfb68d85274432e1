// What the hero carries: letters, stacks, and taking things in and out.
import { ITEM_CLASS, Item, ItemClass } from '../../generated/tables';
import { refreshWornPowers } from '../creatures/worn-powers';
import { game } from '../game';
import { reportInventoryChange } from '../port/story';
import { removeThing, Thing } from './thing';

const MAX_PACK: i32 = 52;
const LOWER_A: i32 = 97;
const UPPER_A: i32 = 65;

export function thingOfLetter(letter: i32): Thing | null {
  const pack = game.hero.pack;
  for (let i = 0; i < pack.length; i++) {
    if (pack[i].letter == letter) return pack[i];
  }
  return null;
}

export function letterAt(place: i32): i32 {
  return place < 26 ? LOWER_A + place : UPPER_A + place - 26;
}

/** The old letter of a thing that comes back, else the first free one; 0 when the pack is full. */
function freeLetter(wanted: i32): i32 {
  if (wanted != 0 && thingOfLetter(wanted) == null) return wanted;
  for (let place = 0; place < MAX_PACK; place++) {
    if (thingOfLetter(letterAt(place)) == null) return letterAt(place);
  }
  return 0;
}

function canPile(kind: i32): bool {
  const itemClass = ITEM_CLASS[kind];
  return (
    itemClass == ItemClass.Food ||
    itemClass == ItemClass.Potion ||
    itemClass == ItemClass.Scroll ||
    itemClass == ItemClass.Gem ||
    itemClass == ItemClass.Rock ||
    itemClass == ItemClass.Coin ||
    itemClass == ItemClass.Weapon ||
    kind == Item.TallowCandle ||
    kind == Item.WaxCandle
  );
}

export function isSameKind(one: Thing, other: Thing): bool {
  return (
    one.kind == other.kind &&
    canPile(one.kind) &&
    one.monsterKind == other.monsterKind &&
    one.blessing == other.blessing &&
    one.isBlessingKnown == other.isBlessingKnown &&
    one.bonus == other.bonus &&
    one.isBonusKnown == other.isBonusKnown &&
    one.name == other.name &&
    one.isPoisoned == other.isPoisoned &&
    one.isRusty == other.isRusty &&
    !one.isLit &&
    !other.isLit &&
    !one.isPartlyEaten &&
    !other.isPartlyEaten &&
    (one.kind != Item.Corpse || abs(one.age - other.age) < 20)
  );
}

/** It keeps its letter when he parts with it. */
export function isNewToHero(thing: Thing): bool {
  return thing.letter == 0;
}

/** Gives the thing as it now stands in the pack, which may be an older stack; null when there is no room. */
export function takeIntoPack(thing: Thing): Thing | null {
  const hero = game.hero;
  reportInventoryChange();
  if (thing.kind == Item.GoldPiece) {
    hero.gold += thing.count;
    return thing;
  }
  thing.isThrown = false;
  for (let i = 0; i < hero.pack.length; i++) {
    const stack = hero.pack[i];
    if (isSameKind(stack, thing)) {
      stack.count += thing.count;
      return stack;
    }
  }
  const letter = freeLetter(thing.letter);
  if (letter == 0) return null;
  thing.letter = letter;
  thing.worn = 0;
  hero.pack.push(thing);
  hero.pack.sort((one, other) => orderOf(one) - orderOf(other));
  return thing;
}

/** Classes first, as the lists show them, letters within. */
function orderOf(thing: Thing): i32 {
  return listPlace(thing.kind) * 256 + thing.letter;
}

/** As the lists show them. */
export const CLASS_ORDER: StaticArray<i32> = [
  ItemClass.Coin,
  ItemClass.Amulet,
  ItemClass.Weapon,
  ItemClass.Armour,
  ItemClass.Food,
  ItemClass.Scroll,
  ItemClass.Spellbook,
  ItemClass.Potion,
  ItemClass.Ring,
  ItemClass.Wand,
  ItemClass.Tool,
  ItemClass.Gem,
  ItemClass.Rock,
  ItemClass.Ball,
  ItemClass.Chain,
];
/** What stands for each class in options and questions. */
export const CLASS_LETTERS: string = '$")[%?+!=/(*`0_';

/** Where the lists show it: stones that fit into a hand stand among the gems. */
export function listPlace(kind: i32): i32 {
  const isBig = kind == Item.Boulder || kind == Item.Statue;
  const isStone = ITEM_CLASS[kind] == ItemClass.Rock && !isBig;
  const place = CLASS_ORDER.indexOf(isStone ? ItemClass.Gem : ITEM_CLASS[kind]);
  return place < 0 ? CLASS_ORDER.length : place;
}

/** Parts some of a stack; the rest keeps its letter and its place on the hero. */
export function splitThing(thing: Thing, count: i32): Thing {
  const part = new Thing();
  part.kind = thing.kind;
  part.count = count;
  part.letter = thing.letter;
  part.x = thing.x;
  part.y = thing.y;
  part.blessing = thing.blessing;
  part.isBlessingKnown = thing.isBlessingKnown;
  part.bonus = thing.bonus;
  part.isBonusKnown = thing.isBonusKnown;
  part.monsterKind = thing.monsterKind;
  part.name = thing.name;
  part.age = thing.age;
  part.isPoisoned = thing.isPoisoned;
  part.isRusty = thing.isRusty;
  part.isPartlyEaten = thing.isPartlyEaten;
  thing.count -= count;
  return part;
}

/** Takes a thing, or `count` of its stack, out of the pack. */
export function takeFromPack(thing: Thing, count: i32 = -1): Thing {
  reportInventoryChange();
  if (count > 0 && count < thing.count) return splitThing(thing, count);
  removeThing(game.hero.pack, thing);
  if (thing.worn != 0) {
    thing.worn = 0;
    refreshWornPowers();
  }
  return thing;
}

/** One of them is gone for good. */
export function useUp(thing: Thing): void {
  takeFromPack(thing, 1);
}

export function wornAt(place: i32): Thing | null {
  const pack = game.hero.pack;
  for (let i = 0; i < pack.length; i++) {
    if ((pack[i].worn & place) != 0) return pack[i];
  }
  return null;
}

export function carries(kind: i32): Thing | null {
  const pack = game.hero.pack;
  for (let i = 0; i < pack.length; i++) {
    if (pack[i].kind == kind) return pack[i];
  }
  return null;
}
