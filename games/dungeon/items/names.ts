// What the hero calls things: as he knows them, with count, state and use.

import {
  ITEM_CLASS,
  ITEM_LOOK,
  ITEM_NAME,
  ITEM_PART,
  Item,
  ItemClass,
  ItemPart,
  MONSTER_NAME,
} from '../../generated/tables';
import { game } from '../game';
import { hasOption, optionValue } from '../options';
import { capital, counted, plural, withArticle } from '../words';
import { ANY_ARMOUR, Blessing, Thing, Worn } from './thing';

/** The unidentified look of a kind in this game, "" for things that everybody knows. */
export function lookOf(kind: i32): string {
  return ITEM_LOOK[game.looks[kind]];
}

export function isKnown(kind: i32): bool {
  return game.known[kind] != 0 || ITEM_LOOK[kind] == '';
}

function classWord(kind: i32): string {
  switch (ITEM_CLASS[kind]) {
    case ItemClass.Potion:
      return 'potion';
    case ItemClass.Scroll:
      return 'scroll';
    case ItemClass.Wand:
      return 'wand';
    case ItemClass.Ring:
      return 'ring';
    case ItemClass.Amulet:
      return 'amulet';
    case ItemClass.Spellbook:
      return 'spellbook';
    case ItemClass.Gem:
      return 'gem';
    default:
      return lookOf(kind);
  }
}

export function kindName(kind: i32): string {
  if (isKnown(kind)) return ITEM_NAME[kind];
  const called = game.called[kind];
  return called == '' ? lookOf(kind) : `${classWord(kind)} called ${called}`;
}

/** "amber stone", but "ruby". */
function isStone(kind: i32): bool {
  if (kind == Item.Flint) return true;
  if (kind < Item.DilithiumCrystal || kind > Item.Jade) return false;
  const name = ITEM_NAME[kind];
  return !SHORT_GEMS.includes(name) && !name.includes('opal') && !name.includes('crystal');
}

function baseName(thing: Thing): string {
  const kind = thing.kind;
  if (thing.monsterKind >= 0) {
    const creature = MONSTER_NAME[thing.monsterKind];
    if (kind == Item.Corpse) return `${creature} corpse`;
    // Nobody sees from outside who laid it.
    if (kind == Item.Egg) return 'egg';
    if (kind == Item.Tin) return `tin of ${creature} meat`;
    if (kind == Item.Statue) return `statue of ${withArticle(creature)}`;
    if (kind == Item.Figurine) return `figurine of ${withArticle(creature)}`;
  }
  if (kind == Item.SlimeMold) return optionValue('fruit', 'slime mold');
  const name = kindName(kind);
  const part = <i32>ITEM_PART[kind];
  if (part == ItemPart.Gloves || part == ItemPart.Boots || kind == Item.Lenses) return `pair of ${name}`;
  if (isKnown(kind) && isStone(kind)) return `${name} stone`;
  return name.endsWith('dragon scales') ? `set of ${name}` : name;
}

const SHORT_GEMS: StaticArray<string> = ['diamond', 'ruby', 'sapphire', 'emerald'];

/** Of one or several, without any state. */
function shortName(thing: Thing): string {
  return thing.count == 1 ? baseName(thing) : plural(baseName(thing));
}

function signed(bonus: i32): string {
  return bonus < 0 ? bonus.toString() : `+${bonus}`;
}

/** "3 blessed +1 daggers" without article or use. */
function describedName(thing: Thing): string {
  let words = '';
  if (thing.isBlessingKnown) {
    if (thing.blessing == Blessing.Blessed) words += 'blessed ';
    else if (thing.blessing == Blessing.Cursed) words += 'cursed ';
    else if (!hasOption('implicit_uncursed') || !thing.isBonusKnown) words += 'uncursed ';
  }
  if (thing.isPartlyEaten) words += 'partly eaten ';
  if (thing.isPoisoned) words += 'poisoned ';
  if (thing.isRusty) words += 'rusty ';
  const itemClass = ITEM_CLASS[thing.kind];
  const hasBonus =
    itemClass == ItemClass.Weapon || itemClass == ItemClass.Armour || itemClass == ItemClass.Ring;
  if (hasBonus && thing.isBonusKnown && (itemClass != ItemClass.Ring || thing.bonus != 0)) {
    words += `${signed(thing.bonus)} `;
  }
  words += shortName(thing);
  if (thing.name != '') words += ` named ${thing.name}`;
  if (thing.isBonusKnown && (itemClass == ItemClass.Wand || thing.kind == Item.MagicMarker)) {
    words += ` (0:${thing.bonus})`;
  }
  if (thing.isLit) words += ' (lit)';
  return words;
}

function use(thing: Thing): string {
  if ((thing.worn & Worn.Weapon) != 0) {
    const part = <i32>ITEM_PART[thing.kind];
    const isWeapon = part == ItemPart.Melee || part == ItemPart.Launcher || part == ItemPart.Weapon;
    return isWeapon && thing.count == 1 ? ' (weapon in hand)' : ' (wielded)';
  }
  if ((thing.worn & Worn.Offhand) != 0) {
    return game.hero.isTwoWeapon ? ' (wielded in other hand)' : ' (alternate weapon; not wielded)';
  }
  if ((thing.worn & Worn.Quiver) != 0) return ' (in quiver)';
  if ((thing.worn & Worn.LeftRing) != 0) return ' (on left hand)';
  if ((thing.worn & Worn.RightRing) != 0) return ' (on right hand)';
  if ((thing.worn & (ANY_ARMOUR | Worn.Amulet | Worn.Eyes)) != 0) return ' (being worn)';
  return '';
}

/** "a blessed +1 long sword": what stands in lists and messages. */
export function thingName(thing: Thing): string {
  if (thing.kind == Item.GoldPiece) {
    return counted(thing.count, 'gold piece');
  }
  const name = describedName(thing);
  return thing.count == 1 ? withArticle(name) : `${thing.count} ${name}`;
}

/** "There is a dagger", "There are 3 daggers". */
export function thereIs(thing: Thing): string {
  return `There ${thing.count == 1 ? 'is' : 'are'} ${thingName(thing)}`;
}

/** With its place on the hero: "a long sword (weapon in hand)". */
export function packName(thing: Thing): string {
  return thingName(thing) + use(thing);
}

/** "the arrow", for a thing that is already spoken of. */
export function theThing(thing: Thing): string {
  if (thing.kind == Item.GoldPiece) return 'the gold';
  return `the ${shortName(thing)}`;
}

export function yourThing(thing: Thing): string {
  return `your ${shortName(thing)}`;
}

/** "Your dagger glows", "Your daggers glow": takes the verb for one thing and for several. */
export function yourThingDoes(thing: Thing, verbOfOne: string, verbOfMany: string): string {
  return `${capital(yourThing(thing))} ${thing.count == 1 ? verbOfOne : verbOfMany}`;
}

/** "f - a dagger." */
export function letterLine(thing: Thing): string {
  return `${String.fromCharCode(thing.letter)} - ${packName(thing)}.`;
}
