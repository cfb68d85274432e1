// New things: what turns up by chance, and in which state.

import {
  ITEM_CLASS,
  ITEM_COUNT,
  ITEM_LOOK,
  ITEM_NAME,
  ITEM_PART,
  ITEM_PRICE,
  ITEM_VALUE,
  Item,
  ItemClass,
  ItemPart,
} from '../../generated/tables';
import { randomMonsterKind } from '../creatures/monster-kinds';
import { game } from '../game';
import { below, between, dice, oneIn, percent } from '../random';
import { Blessing, Thing } from './thing';

/** How often things of a class turn up, in hundredths. */
const CLASS_SHARES: StaticArray<i32> = [
  ItemClass.Weapon,
  12,
  ItemClass.Armour,
  12,
  ItemClass.Food,
  19,
  ItemClass.Tool,
  8,
  ItemClass.Gem,
  8,
  ItemClass.Potion,
  16,
  ItemClass.Scroll,
  15,
  ItemClass.Spellbook,
  3,
  ItemClass.Wand,
  4,
  ItemClass.Ring,
  2,
  ItemClass.Amulet,
  1,
];

/**
 * `findThing` picks a random monster for these; `makeThing` leaves that to its caller.
 */
const OF_A_CREATURE: StaticArray<i32> = [Item.Corpse, Item.Tin, Item.Egg, Item.Statue, Item.Figurine];

/** By object number; 0 for what is never found by chance. */
const chances: StaticArray<i32> = new StaticArray<i32>(ITEM_COUNT);

/**
 * These get a chance of 0, so `randomKind` passes over them; they can still be made by asking for
 * their kind.
 */
function isOneOfItsKind(kind: i32): bool {
  return (
    kind == Item.AmuletOfYendor ||
    kind == Item.FakeAmuletOfYendor ||
    kind == Item.CandelabrumOfInvocation ||
    kind == Item.BellOfOpening ||
    kind == Item.SpellBookOfTheDead ||
    kind == Item.SpellNovel ||
    kind == Item.StrangeObject ||
    kind == Item.MeatRing ||
    kind == Item.HugeChunkOfMeat ||
    kind == Item.WormTooth ||
    kind == Item.Crysknife ||
    kind == Item.Boulder ||
    kind == Item.Corpse ||
    kind == Item.Saddle
  );
}

/** A label that no real scroll or wand has in its natural order. */
function isSpareLook(kind: i32): bool {
  return ITEM_LOOK[kind] != '' && ITEM_NAME[kind] == ITEM_LOOK[kind];
}

/**
 * The weight of a kind within its class, not a percentage. A price of 0 gives 400, one of 100
 * gives 12000 / 130, or 92, and the floor of 1 keeps even the dearest kinds possible.
 */
function chanceOf(kind: i32): i32 {
  const name = ITEM_NAME[kind];
  if (isOneOfItsKind(kind) || isSpareLook(kind)) return 0;
  if (name.includes('generic') || name.startsWith('glob of') || name.includes('dragon scale')) return 0;
  // The dearer a thing, the rarer.
  return max(12000 / (ITEM_PRICE[kind] + 30), 1);
}

/**
 * Has to run before the first `randomKind`, since the table holds nothing but zeros until then.
 */
export function prepareChances(): void {
  for (let kind = 0; kind < ITEM_COUNT; kind++) chances[kind] = chanceOf(kind);
}

/**
 * Draws by weight: a number below the sum of the class is lowered by each weight in turn, and the
 * kind that takes it below zero wins. With weights 400 and 92, a draw of 450 leaves 50, then -42,
 * so the second is taken. A weight of 0 can't win.
 */
export function randomKind(itemClass: i32): i32 {
  let sum = 0;
  for (let kind = 0; kind < ITEM_COUNT; kind++) {
    if (ITEM_CLASS[kind] == itemClass) sum += chances[kind];
  }
  let rest = below(sum);
  for (let kind = 0; kind < ITEM_COUNT; kind++) {
    if (ITEM_CLASS[kind] != itemClass) continue;
    rest -= chances[kind];
    if (rest < 0) return kind;
  }
  return Item.Dagger;
}

function countOf(kind: i32): i32 {
  if (ITEM_PART[kind] == ItemPart.Missile) return between(6, 14);
  if (kind == Item.Rock) return between(4, 12);
  if (kind == Item.Dagger || kind == Item.ElvenDagger || kind == Item.OrcishDagger) return oneIn(4) ? 3 : 1;
  if (ITEM_CLASS[kind] == ItemClass.Gem && oneIn(6)) return 2;
  return 1;
}

/**
 * The result goes into `bonus`, which holds charges for these kinds. An ordinary wand gets between
 * half its table value and all of it, so a value of 8 gives 4 to 8.
 */
function chargesOf(kind: i32): i32 {
  if (ITEM_CLASS[kind] == ItemClass.Wand) {
    return kind == Item.WandWishing ? 1 : between(ITEM_VALUE[kind] / 2, ITEM_VALUE[kind]);
  }
  switch (kind) {
    case Item.MagicMarker:
      return between(20, 70);
    case Item.BagOfTricks:
    case Item.ExpensiveCamera:
    case Item.CanOfGrease:
    case Item.TinningKit:
      return between(5, 20);
    case Item.MagicFlute:
    case Item.MagicHarp:
    case Item.FrostHorn:
    case Item.FireHorn:
    case Item.HornOfPlenty:
    case Item.DrumOfEarthquake:
    case Item.CrystalBall:
      return between(3, 8);
    default:
      return 0;
  }
}

/**
 * Wands must stay out of this list: `findThing` overwrites the bonus of what is in it, and theirs
 * holds the charges.
 */
function isBetterWithBonus(kind: i32): bool {
  const itemClass = ITEM_CLASS[kind];
  return (
    itemClass == ItemClass.Weapon ||
    itemClass == ItemClass.Armour ||
    kind == Item.RingAdornment ||
    kind == Item.RingGainStrength ||
    kind == Item.RingGainConstitution ||
    kind == Item.RingIncreaseAccuracy ||
    kind == Item.RingIncreaseDamage ||
    kind == Item.RingProtection
  );
}

function isUsuallyCursed(kind: i32): bool {
  return (
    kind == Item.RingTeleportation ||
    kind == Item.RingPolymorph ||
    kind == Item.RingAggravateMonster ||
    kind == Item.RingHunger ||
    kind == Item.AmuletOfStrangulation ||
    kind == Item.AmuletOfRestfulSleep ||
    kind == Item.AmuletOfChange ||
    kind == Item.FumbleBoots ||
    kind == Item.LevitationBoots ||
    kind == Item.GauntletsOfFumbling ||
    kind == Item.HelmOfOppositeAlignment ||
    kind == Item.DunceCap ||
    kind == Item.Loadstone
  );
}

/** A plain one, neither blessed nor cursed, as starting kits have them. */
export function makeThing(kind: i32, count: i32 = 1): Thing {
  const thing = new Thing();
  thing.kind = kind;
  thing.count = count;
  thing.bonus = chargesOf(kind);
  thing.age = game.turn;
  // Lamps and candles carry a fixed figure in `age` instead of the turn they were made.
  if (kind == Item.OilLamp || kind == Item.BrassLantern || kind == Item.MagicLamp) thing.age = 1500;
  if (kind == Item.TallowCandle || kind == Item.WaxCandle) thing.age = ITEM_VALUE[kind];
  return thing;
}

export function findThing(kind: i32): Thing {
  const thing = makeThing(kind, countOf(kind));
  // Each roll happens only when those before it failed. Of ordinary kinds without a bonus, 13 in
  // 100 are blessed, 13 in 100 of the rest, or about 11, are cursed, and about 76 stay plain.
  // Kinds that are usually cursed join these odds in the one case in ten that the first roll
  // misses.
  if (isUsuallyCursed(kind) && percent(90)) {
    thing.blessing = Blessing.Cursed;
    if (isBetterWithBonus(kind)) thing.bonus = -between(1, 3);
  } else if (percent(isBetterWithBonus(kind) ? 12 : 13)) {
    thing.blessing = Blessing.Blessed;
    if (isBetterWithBonus(kind)) thing.bonus = between(1, 3);
  } else if (percent(isBetterWithBonus(kind) ? 11 : 13)) {
    thing.blessing = Blessing.Cursed;
    // Rings with a bonus don't end up at 0: when neither blessed nor cursed they still get 1 or 2,
    // whereas weapons and armour stay as they are.
    if (isBetterWithBonus(kind)) thing.bonus = -between(1, 3);
  } else if (ITEM_CLASS[kind] == ItemClass.Ring && isBetterWithBonus(kind)) {
    thing.bonus = between(1, 2);
  }
  if (ITEM_PART[kind] == ItemPart.Missile && percent(5)) thing.isPoisoned = true;
  if (OF_A_CREATURE.includes(kind)) thing.monsterKind = randomMonsterKind(between(1, 8));
  if (kind == Item.LargeBox || kind == Item.Chest) {
    thing.isLocked = percent(kind == Item.Chest ? 50 : 25);
    // Up to four things in a chest and up to two in a box. They come from `randomThing`, which
    // leads back here, so what lies inside may have contents of its own.
    for (let i = below(kind == Item.Chest ? 5 : 3); i > 0; i--) thing.contents.push(randomThing());
    // Gold grows with the deepest level reached: at level 1 it is three dice of 30, so 3 to 90
    // pieces.
    if (oneIn(3)) thing.contents.push(makeGold(dice(game.deepestLevel + 2, 30)));
  } else if (kind == Item.Sack && oneIn(3)) {
    thing.contents.push(findThing(randomKind(ItemClass.Food)));
  }
  return thing;
}

/**
 * The shares add up to 100, so the draw always falls into a class. A draw of 30 becomes 18 after
 * weapons, 6 after armour and -13 after food, so it is food. If the shares are changed to add up
 * to less, the remainder becomes food rations.
 */
export function randomThing(): Thing {
  let rest = below(100);
  for (let i = 0; i < CLASS_SHARES.length; i += 2) {
    rest -= CLASS_SHARES[i + 1];
    if (rest < 0) return findThing(randomKind(CLASS_SHARES[i]));
  }
  return findThing(Item.FoodRation);
}

export function makeGold(count: i32): Thing {
  return makeThing(Item.GoldPiece, count);
}

export function makeCorpse(monsterKind: i32): Thing {
  const corpse = makeThing(Item.Corpse);
  corpse.monsterKind = monsterKind;
  return corpse;
}

/** Kinds whose looks change places with each other from game to game. */
function shuffleGroup(kind: i32): i32 {
  if (ITEM_LOOK[kind] == '' || ITEM_NAME[kind].includes('generic')) return 0;
  switch (ITEM_CLASS[kind]) {
    case ItemClass.Potion:
      return kind == Item.PotionWater ? 0 : 1;
    case ItemClass.Scroll:
      return kind == Item.ScrollBlankPaper || ITEM_LOOK[kind].includes('stamped') ? 0 : 2;
    case ItemClass.Ring:
      return 3;
    case ItemClass.Wand:
      return 4;
    case ItemClass.Amulet:
      return kind == Item.AmuletOfYendor || kind == Item.FakeAmuletOfYendor ? 0 : 5;
    case ItemClass.Spellbook:
      return kind == Item.SpellBlankPaper || kind == Item.SpellNovel || kind == Item.SpellBookOfTheDead
        ? 0
        : 6;
    default:
      // These ranges rely on the order of the generated object numbers: a kind placed between the
      // two ends joins the shuffle.
      if (kind >= Item.CloakOfProtection && kind <= Item.CloakOfDisplacement) return 7;
      if (kind >= Item.Helmet && kind <= Item.HelmOfTelepathy) return 8;
      if (kind >= Item.LeatherGloves && kind <= Item.GauntletsOfDexterity) return 9;
      return kind >= Item.SpeedBoots && kind <= Item.LevitationBoots ? 10 : 0;
  }
}

/**
 * Starts with each kind wearing its own look, then swaps only within a group, so no look is lost
 * or given twice. Kinds in group 0 keep theirs.
 */
export function shuffleLooks(): void {
  for (let kind = 0; kind < ITEM_COUNT; kind++) game.looks[kind] = kind;
  for (let kind = 0; kind < ITEM_COUNT; kind++) {
    const group = shuffleGroup(kind);
    if (group == 0) continue;
    const peers: Array<i32> = [];
    // Counting from `kind` itself leaves out places already settled, which makes all orders
    // equally likely, and means that there is always at least one peer. In a group of three the
    // first chooses among three, the second among two, and the last keeps what it has.
    for (let other = kind; other < ITEM_COUNT; other++) {
      if (shuffleGroup(other) == group) peers.push(other);
    }
    const chosen = peers[below(peers.length)];
    const look = game.looks[kind];
    game.looks[kind] = game.looks[chosen];
    game.looks[chosen] = look;
  }
}
