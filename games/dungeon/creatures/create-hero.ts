// A new hero: calling, people, gifts and the kit he sets out with.

import { BUILD, BUILD_SLASHEM, ITEM_CLASS, Item, ItemClass } from '../../generated/tables';
import { game } from '../game';
import { findThing, makeThing, randomKind } from '../items/make-thing';
import { takeIntoPack } from '../items/pack';
import { Blessing, Thing, Worn } from '../items/thing';
import { wearingPlace } from '../items/wearing-place';
import { optionValue } from '../options';
import { below, between, oneIn } from '../random';
import { Power, Spell } from './hero';
import { gainRolePowers } from './role-powers';
import { ROLES, Role } from './roles';
import { startSkills } from './skills';
import { refreshWornPowers } from './worn-powers';

/**
 * The position is used as a bit number in `RACES_OF_ROLE` and as an index into the names and
 * alignments below, so all of them must keep this order.
 */
enum Race {
  Human,
  Elf,
  Dwarf,
  Gnome,
  Orc,
}

/** These live in all builds; the last only on slashem, where nobody becomes one by chance. */
const COMMON_RACES: i32 = 5;
/**
 * Searched from the front by beginnings: a plain 'd' finds the dwarf, and the doppelganger needs
 * at least 'do'.
 */
export const RACE_NAMES: StaticArray<string> = ['human', 'elf', 'dwarf', 'gnome', 'orc', 'doppelganger'];
export const RACE_ADJECTIVES: StaticArray<string> = [
  'human',
  'elven',
  'dwarven',
  'gnomish',
  'orcish',
  'doppelganger',
];

/** By role: which peoples take it up; one bit each, in the order of `Race`. */
const RACES_OF_ROLE: StaticArray<i32> = [13, 17, 13, 9, 1, 1, 3, 17, 27, 1, 1, 5, 27];
/** Alignments of a people: 1 chaotic, 2 neutral, 4 lawful. */
const ALIGNMENTS_OF_RACE: StaticArray<i32> = [7, BUILD == BUILD_SLASHEM ? 6 : 1, 4, 2, 1, 3];
/**
 * In the order of the alignment bits; the position less one is what the hero stores.
 */
const ALIGNMENT_NAMES: StaticArray<string> = ['chaotic', 'neutral', 'lawful'];

/** Part of a kit, and where it is used; armour is put on by itself. */
class Gear {
  /**
   * The bonus counts only for weapons and armour, and the place only for what is not armour;
   * `outfit` passes over them otherwise.
   */
  constructor(
    readonly kind: i32,
    readonly count: i32 = 1,
    readonly bonus: i32 = 0,
    readonly worn: i32 = 0,
  ) {}
}

/** By role. */
const KITS: StaticArray<Array<Gear>> = [
  [
    new Gear(Item.Bullwhip, 1, 2, Worn.Weapon),
    new Gear(Item.LeatherJacket),
    new Gear(Item.Fedora),
    new Gear(Item.FoodRation, 3),
    new Gear(Item.PickAxe),
    new Gear(Item.TinningKit),
    new Gear(Item.Touchstone),
    new Gear(Item.Sack),
  ],
  [
    new Gear(Item.TwoHandedSword, 1, 0, Worn.Weapon),
    new Gear(Item.Axe, 1, 0, Worn.Offhand),
    new Gear(Item.RingMail),
    new Gear(Item.FoodRation),
  ],
  [
    new Gear(Item.Club, 1, 1, Worn.Weapon),
    new Gear(Item.Sling, 1, 2, Worn.Offhand),
    new Gear(Item.Flint, 15, 0, Worn.Quiver),
    new Gear(Item.Rock, 3),
  ],
  [
    new Gear(Item.Scalpel, 1, 0, Worn.Weapon),
    new Gear(Item.LeatherGloves, 1, 1),
    new Gear(Item.Stethoscope),
    new Gear(Item.PotionHealing, 4),
    new Gear(Item.PotionExtraHealing, 4),
    new Gear(Item.WandSleep),
    new Gear(Item.SpellHealing),
    new Gear(Item.SpellExtraHealing),
    new Gear(Item.SpellStoneToFlesh),
    new Gear(Item.Apple, 5),
  ],
  [
    new Gear(Item.LongSword, 1, 1, Worn.Weapon),
    new Gear(Item.Lance, 1, 1, Worn.Offhand),
    new Gear(Item.RingMail, 1, 1),
    new Gear(Item.Helmet),
    new Gear(Item.SmallShield),
    new Gear(Item.LeatherGloves),
    new Gear(Item.Apple, 10),
    new Gear(Item.Carrot, 10),
  ],
  [
    new Gear(Item.LeatherGloves, 1, 2),
    new Gear(Item.Robe, 1, 1),
    new Gear(Item.SpellSleep),
    new Gear(Item.PotionHealing, 3),
    new Gear(Item.FoodRation, 3),
    new Gear(Item.Apple, 5),
    new Gear(Item.Orange, 5),
    new Gear(Item.FortuneCookie, 3),
  ],
  [
    new Gear(Item.Mace, 1, 1, Worn.Weapon),
    new Gear(Item.Robe),
    new Gear(Item.SmallShield),
    new Gear(Item.PotionWater, 4),
    new Gear(Item.CloveOfGarlic),
    new Gear(Item.SprigOfWolfsbane),
    new Gear(Item.SpellRemoveCurse),
    new Gear(Item.SpellCreateMonster),
  ],
  [
    new Gear(Item.ShortSword, 1, 0, Worn.Weapon),
    new Gear(Item.Dagger, 9, 0, Worn.Quiver),
    new Gear(Item.LeatherArmor, 1, 1),
    new Gear(Item.PotionSickness),
    new Gear(Item.LockPick),
    new Gear(Item.Sack),
  ],
  [
    new Gear(Item.Dagger, 1, 1, Worn.Weapon),
    new Gear(Item.Bow, 1, 1, Worn.Offhand),
    new Gear(Item.Arrow, 54, 2, Worn.Quiver),
    new Gear(Item.Arrow, 34),
    new Gear(Item.CloakOfDisplacement, 1, 2),
    new Gear(Item.CramRation, 4),
  ],
  [
    new Gear(Item.Katana, 1, 0, Worn.Weapon),
    new Gear(Item.ShortSword, 1, 0, Worn.Offhand),
    new Gear(Item.Yumi),
    new Gear(Item.Ya, 32, 0, Worn.Quiver),
    new Gear(Item.SplintMail),
  ],
  [
    new Gear(Item.Dart, 26, 2, Worn.Quiver),
    new Gear(Item.FoodRation, 2),
    new Gear(Item.CandyBar, 3),
    new Gear(Item.PotionExtraHealing, 2),
    new Gear(Item.ScrollMagicMapping, 4),
    new Gear(Item.HawaiianShirt),
    new Gear(Item.ExpensiveCamera),
    new Gear(Item.CreditCard),
  ],
  [
    new Gear(Item.LongSword, 1, 1, Worn.Weapon),
    new Gear(Item.Dagger, 1, 0, Worn.Offhand),
    new Gear(Item.SmallShield, 1, 3),
    new Gear(Item.FoodRation),
  ],
  [
    new Gear(Item.Quarterstaff, 1, 1, Worn.Weapon),
    new Gear(Item.CloakOfMagicResistance),
    new Gear(Item.SpellForceBolt),
    new Gear(Item.SpellSleep),
  ],
];

/**
 * Turns one entry into a thing in the pack, known to the hero in every respect.
 */
function outfit(gearEntry: Gear): void {
  const thing = makeThing(gearEntry.kind, gearEntry.count);
  const itemClass = ITEM_CLASS[gearEntry.kind];
  // Weapons and armour get exactly the listed bonus, 0 included; other things keep the one
  // `makeThing` gave them.
  if (itemClass == ItemClass.Weapon || itemClass == ItemClass.Armour) thing.bonus = gearEntry.bonus;
  if (gearEntry.kind == Item.PotionWater) thing.blessing = Blessing.Blessed;
  addKnown(thing);
  // Armour finds its own place by kind, and no turn is spent on dressing. The powers of worn
  // things are brought up to date at the end of `createHero`.
  if (itemClass == ItemClass.Armour) thing.worn = wearingPlace(gearEntry.kind);
  else thing.worn = gearEntry.worn;
  // A book in the kit is also a spell the hero can already cast.
  if (itemClass == ItemClass.Spellbook) game.hero.spells.push(new Spell(gearEntry.kind));
}

/**
 * Marks the single thing as known as well as its whole kind, so later finds of that kind are
 * recognised too.
 */
function addKnown(thing: Thing): void {
  thing.isBlessingKnown = true;
  thing.isBonusKnown = true;
  game.known[thing.kind] = 1;
  takeIntoPack(thing);
}

/** One of its kind that the hero recognises: rings, wands and scrolls of a magician's kit. */
function addSurprise(itemClass: i32, count: i32): void {
  for (let i = 0; i < count; i++) {
    const thing = findThing(randomKind(itemClass));
    // Nobody may start with wishes, so that wand is swapped for one of sleep.
    if (thing.kind == Item.WandWishing) thing.kind = Item.WandSleep;
    thing.blessing = Blessing.Plain;
    // Raises a poor bonus but keeps a good one: a ring of -2 becomes +1 and one of +3 stays, while
    // other things are lifted to 0 at least.
    thing.bonus = max(thing.bonus, itemClass == ItemClass.Ring ? 1 : 0);
    thing.count = 1;
    addKnown(thing);
  }
}

/**
 * The first name that begins with the wish wins. -1 stands for no wish, for 'random' and for a
 * wish that fits nothing; `chooseBit` then decides by chance.
 */
function findName(names: StaticArray<string>, wanted: string): i32 {
  if (wanted == '' || wanted == 'random') return -1;
  for (let i = 0; i < names.length; i++) {
    if (names[i].startsWith(wanted)) return i;
  }
  return -1;
}

/**
 * Either form of a role's name will do, and a beginning is enough; the earlier role wins if
 * several fit. Without a match the role is drawn at random.
 */
function chooseRole(): i32 {
  const wanted = optionValue('role').toLowerCase();
  if (wanted != '' && wanted != 'random') {
    for (let i = 0; i < ROLES.length; i++) {
      if (ROLES[i].name.toLowerCase().startsWith(wanted)) return i;
      if (ROLES[i].femaleName != '' && ROLES[i].femaleName.toLowerCase().startsWith(wanted)) return i;
    }
  }
  return below(ROLES.length);
}

/**
 * Returns a bit number, not a mask. The wish holds only if its bit is allowed; otherwise numbers
 * are drawn until one fits. With 5 allowed and a count of 3, only 0 or 2 can come out. At least
 * one allowed bit must lie below the count, or the loop never ends.
 */
function chooseBit(wanted: i32, allowed: i32, count: i32): i32 {
  if (wanted >= 0 && (allowed & (1 << wanted)) != 0) return wanted;
  let choice = below(count);
  while ((allowed & (1 << choice)) == 0) choice = below(count);
  return choice;
}

function rollAbilities(role: Role): void {
  const abilities = game.hero.abilities;
  // The role's basic values are paid out of 75 points, and the rest is handed out one by one.
  let points = 75;
  for (let i = 0; i < 6; i++) {
    abilities[i] = role.abilities[i];
    points -= abilities[i];
  }
  // The limit on tries ends the loop even if the points cannot be placed because the abilities
  // drawn are full.
  for (let tries = 0; points > 0 && tries < 400; tries++) {
    let share = below(100);
    let ability = 0;
    // The gifts are weights out of a hundred. With 30 and 20 as the first two, a draw of 35 passes
    // the first, leaves 5 and stops at the second. Whatever is left over falls to the last
    // ability.
    while (ability < 5 && share >= role.gifts[ability]) share -= role.gifts[ability++];
    // A full ability uses up a try but no point.
    if (abilities[ability] >= 18) continue;
    abilities[ability]++;
    points--;
  }
  // A very strong hero has a share of strength beyond 18.
  if (abilities[0] == 18 && role.abilities[0] >= 16) abilities[0] = 18 + between(1, 70);
  // Copied last, so that strength beyond 18 is part of the best values too.
  for (let i = 0; i < 6; i++) game.hero.bestAbilities[i] = abilities[i];
}

/**
 * The order counts: the role limits the people, both limit the alignment, and the kit depends on
 * the role. Wishes come from the options, and chance fills in what is missing or not allowed.
 */
export function createHero(): void {
  const hero = game.hero;
  hero.role = chooseRole();
  const role = ROLES[hero.role];
  const race = findName(RACE_NAMES, optionValue('race').toLowerCase());
  // On slashem more peoples take up each role.
  if (race >= 0 && BUILD == BUILD_SLASHEM) hero.race = race;
  else hero.race = chooseBit(race, RACES_OF_ROLE[hero.role], COMMON_RACES);
  const alignment = findName(ALIGNMENT_NAMES, optionValue('align').toLowerCase());
  let allowed = role.alignments & ALIGNMENTS_OF_RACE[hero.race];
  // Where role and people have no alignment in common, the people's own count, which also keeps
  // `chooseBit` from searching an empty set.
  if (allowed == 0) allowed = ALIGNMENTS_OF_RACE[hero.race];
  // Bits 0, 1 and 2 become -1 chaotic, 0 neutral and 1 lawful.
  hero.alignment = chooseBit(alignment, allowed, 3) - 1;
  const gender = optionValue('gender').toLowerCase();
  // Only the first letter is looked at; anything but f or m leaves it to chance.
  hero.isFemale = gender.startsWith('f') || (!gender.startsWith('m') && oneIn(2));
  // Overrides the option as well as chance.
  if (role.name == 'Valkyrie') hero.isFemale = true;
  rollAbilities(role);
  hero.maxHealth = role.health + (hero.race == Race.Dwarf ? 4 : hero.race == Race.Human ? 2 : 1);
  hero.health = hero.maxHealth;
  hero.maxEnergy = role.energy + between(0, 3) + (hero.race == Race.Gnome || hero.race == Race.Elf ? 2 : 1);
  hero.energy = hero.maxEnergy;
  if (hero.race != Race.Human) hero.powers |= Power.Infravision;
  if (hero.race == Race.Elf) hero.powers |= Power.SleepResistance;
  if (hero.race == Race.Orc) hero.powers |= Power.PoisonResistance;
  // `KITS` must stay in the order of `ROLES`, since both are read with the same number.
  const kit = KITS[hero.role];
  for (let i = 0; i < kit.length; i++) outfit(kit[i]);
  if (role.name == 'Wizard') {
    addSurprise(ItemClass.Wand, 1);
    addSurprise(ItemClass.Ring, 2);
    addSurprise(ItemClass.Potion, 1);
    addSurprise(ItemClass.Scroll, 1);
  }
  if (role.name == 'Healer') hero.gold = between(1001, 2000);
  if (role.name == 'Tourist') hero.gold = between(200, 1000);
  // Remembers the starting sum, so it has to follow the lines that fill the purse.
  hero.ownGold = hero.gold;
  gainRolePowers();
  // Has to come after the kit, since `outfit` only notes where a piece is worn.
  refreshWornPowers();
  startSkills();
}
