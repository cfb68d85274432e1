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
import { options } from '../options';
import { ANY_ARMOUR, Blessing, Thing, Worn } from './thing';

function startsWithVowel(word: string): bool {
  const first = word.charAt(0).toLowerCase();
  if (word.startsWith('uni') || word.startsWith('ura') || word.startsWith('eu') || word.startsWith('one'))
    return false;
  return first == 'a' || first == 'e' || first == 'i' || first == 'o' || first == 'u';
}

export function withArticle(name: string): string {
  return (startsWithVowel(name) ? 'an ' : 'a ') + name;
}

export function capital(text: string): string {
  return text.charAt(0).toUpperCase() + text.substring(1);
}

/** The word that carries the plural stands before " of ", " called " and the like. */
export function plural(name: string): string {
  const joints: StaticArray<string> = [' of ', ' called ', ' named ', ' labeled ', ' from '];
  for (let i = 0; i < joints.length; i++) {
    const place = name.indexOf(joints[i]);
    if (place > 0) return plural(name.substring(0, place)) + name.substring(place);
  }
  if (name.endsWith('staff')) return `${name.substring(0, name.length - 5)}staves`;
  if (name.endsWith('knife')) return `${name.substring(0, name.length - 5)}knives`;
  if (name.endsWith('wolf')) return `${name.substring(0, name.length - 4)}wolves`;
  if (name.endsWith('tooth')) return `${name.substring(0, name.length - 5)}teeth`;
  if (name.endsWith('mouse')) return `${name.substring(0, name.length - 5)}mice`;
  if (name.endsWith('leaf')) return `${name.substring(0, name.length - 4)}leaves`;
  if (name.endsWith('loaf')) return `${name.substring(0, name.length - 4)}loaves`;
  if (name.endsWith('shuriken') || name.endsWith('ya') || name.endsWith('garlic')) return name;
  if (name.endsWith('man')) return `${name.substring(0, name.length - 3)}men`;
  if (name.endsWith('ch') || name.endsWith('sh') || name.endsWith('s') || name.endsWith('x'))
    return `${name}es`;
  if (name.endsWith('y') && !name.endsWith('ey') && !name.endsWith('ay')) {
    return `${name.substring(0, name.length - 1)}ies`;
  }
  return `${name}s`;
}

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
  if (kind == Item.SlimeMold) return options.fruit;
  const name = kindName(kind);
  const part = <i32>ITEM_PART[kind];
  if (part == ItemPart.Gloves || part == ItemPart.Boots || kind == Item.Lenses) return `pair of ${name}`;
  if (isKnown(kind) && isStone(kind)) return `${name} stone`;
  return name.endsWith('dragon scales') ? `set of ${name}` : name;
}

const SHORT_GEMS: StaticArray<string> = ['diamond', 'ruby', 'sapphire', 'emerald'];

function signed(bonus: i32): string {
  return bonus < 0 ? bonus.toString() : `+${bonus}`;
}

/** "3 blessed +1 daggers" without article or use. */
function describedName(thing: Thing): string {
  let words = '';
  if (thing.isBlessingKnown) {
    if (thing.blessing == Blessing.Blessed) words += 'blessed ';
    else if (thing.blessing == Blessing.Cursed) words += 'cursed ';
    else if (!options.implicitUncursed || !thing.isBonusKnown) words += 'uncursed ';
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
  words += thing.count == 1 ? baseName(thing) : plural(baseName(thing));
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
    return thing.count == 1 ? '1 gold piece' : `${thing.count} gold pieces`;
  }
  const name = describedName(thing);
  return thing.count == 1 ? withArticle(name) : `${thing.count} ${name}`;
}

/** With its place on the hero: "a long sword (weapon in hand)". */
export function packName(thing: Thing): string {
  return thingName(thing) + use(thing);
}

/** "the arrow", for a thing that is already spoken of. */
export function theThing(thing: Thing): string {
  if (thing.kind == Item.GoldPiece) return 'the gold';
  const isWhole = thing.count == 1;
  return `the ${isWhole ? baseName(thing) : plural(baseName(thing))}`;
}

export function yourThing(thing: Thing): string {
  return `your ${thing.count == 1 ? baseName(thing) : plural(baseName(thing))}`;
}

/** "f - a dagger." */
export function letterLine(thing: Thing): string {
  return `${String.fromCharCode(thing.letter)} - ${packName(thing)}.`;
}
