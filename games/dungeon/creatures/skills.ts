// How well the hero handles each kind of weapon and each school of magic.
import { ITEM_CLASS, Item, ItemClass } from '../../generated/tables';
import { game } from '../game';
import { say } from '../port/story';
import { Ability, SKILL_COUNT } from './hero';

/**
 * The order is part of the data. These numbers index SKILL_NAMES, SKILL_ITEMS, the digits of
 * LIMITS and the hero's skills and training. Range tests rely on it too: weapons run up to
 * UnicornHorn, spell schools from Attack to Matter, and the ways of fighting come last.
 */
export enum Skill {
  Dagger,
  Knife,
  Axe,
  PickAxe,
  ShortSword,
  Broadsword,
  LongSword,
  TwoHandedSword,
  Scimitar,
  Saber,
  Club,
  Mace,
  MorningStar,
  Flail,
  Hammer,
  Quarterstaff,
  Polearms,
  Spear,
  Trident,
  Lance,
  Bow,
  Sling,
  Crossbow,
  Dart,
  Shuriken,
  Boomerang,
  Whip,
  UnicornHorn,
  Attack,
  Healing,
  Divination,
  Enchantment,
  Clerical,
  Escape,
  Matter,
  BareHands,
  TwoWeapon,
  Riding,
}

const SKILL_NAMES: StaticArray<string> = [
  'dagger',
  'knife',
  'axe',
  'pick-axe',
  'short sword',
  'broadsword',
  'long sword',
  'two-handed sword',
  'scimitar',
  'saber',
  'club',
  'mace',
  'morning star',
  'flail',
  'hammer',
  'quarterstaff',
  'polearms',
  'spear',
  'trident',
  'lance',
  'bow',
  'sling',
  'crossbow',
  'dart',
  'shuriken',
  'boomerang',
  'whip',
  'unicorn horn',
  'attack spells',
  'healing spells',
  'divination spells',
  'enchantment spells',
  'clerical spells',
  'escape spells',
  'matter spells',
  'bare handed combat',
  'two weapon combat',
  'riding',
];

/** By skill, the weapons, or the books of the spells. */
const SKILL_ITEMS: StaticArray<StaticArray<i32>> = [
  /* Dagger */ [
    Item.Dagger,
    Item.ElvenDagger,
    Item.OrcishDagger,
    Item.SilverDagger,
    Item.Athame,
    Item.DarkElvenDagger,
    Item.GreatDagger,
  ],
  /* Knife */ [Item.Scalpel, Item.Knife, Item.Stiletto, Item.WormTooth, Item.Crysknife],
  /* Axe */ [Item.Axe, Item.BattleAxe],
  /* PickAxe */ [Item.PickAxe, Item.DwarvishMattock],
  /* ShortSword */ [
    Item.ShortSword,
    Item.ElvenShortSword,
    Item.OrcishShortSword,
    Item.DwarvishShortSword,
    Item.SilverShortSword,
    Item.DarkElvenShortSword,
  ],
  /* Broadsword */ [Item.Broadsword, Item.ElvenBroadsword, Item.Runesword],
  /* LongSword */ [Item.LongSword, Item.Katana, Item.SilverLongSword],
  /* TwoHandedSword */ [Item.TwoHandedSword, Item.Tsurugi],
  /* Scimitar */ [Item.Scimitar],
  /* Saber */ [Item.SilverSaber],
  /* Club */ [Item.Club, Item.Aklys],
  /* Mace */ [Item.Mace, Item.SilverMace],
  /* MorningStar */ [Item.MorningStar],
  /* Flail */ [Item.Flail],
  /* Hammer */ [Item.WarHammer, Item.HeavyHammer],
  /* Quarterstaff */ [Item.Quarterstaff],
  /* Polearms */ [],
  /* Spear */ [
    Item.Spear,
    Item.ElvenSpear,
    Item.OrcishSpear,
    Item.DwarvishSpear,
    Item.SilverSpear,
    Item.Javelin,
  ],
  /* Trident */ [Item.Trident],
  /* Lance */ [Item.Lance],
  /* Bow */ [
    Item.Arrow,
    Item.ElvenArrow,
    Item.OrcishArrow,
    Item.SilverArrow,
    Item.Ya,
    Item.Bow,
    Item.ElvenBow,
    Item.OrcishBow,
    Item.Yumi,
    Item.DarkElvenBow,
    Item.DarkElvenArrow,
  ],
  /* Sling */ [Item.Sling, Item.Rock, Item.Flint],
  /* Crossbow */ [Item.CrossbowBolt, Item.Crossbow],
  /* Dart */ [Item.Dart],
  /* Shuriken */ [Item.Shuriken],
  /* Boomerang */ [Item.Boomerang],
  /* Whip */ [Item.RubberHose, Item.Bullwhip],
  /* UnicornHorn */ [Item.UnicornHorn],
  /* Attack */ [
    Item.SpellMagicMissile,
    Item.SpellFireball,
    Item.SpellConeOfCold,
    Item.SpellFingerOfDeath,
    Item.SpellForceBolt,
    Item.SpellDrainLife,
    Item.SpellChainLightning,
    Item.SpellLightning,
  ],
  /* Healing */ [
    Item.SpellHealing,
    Item.SpellCureBlindness,
    Item.SpellExtraHealing,
    Item.SpellRestoreAbility,
    Item.SpellStoneToFlesh,
  ],
  /* Divination */ [
    Item.SpellLight,
    Item.SpellDetectMonsters,
    Item.SpellDetectFood,
    Item.SpellClairvoyance,
    Item.SpellDetectUnseen,
    Item.SpellDetectTreasure,
    Item.SpellMagicMapping,
    Item.SpellIdentify,
  ],
  /* Enchantment */ [
    Item.SpellSleep,
    Item.SpellConfuseMonster,
    Item.SpellSlowMonster,
    Item.SpellCauseFear,
    Item.SpellCharmMonster,
  ],
  /* Clerical */ [
    Item.SpellCreateMonster,
    Item.SpellRemoveCurse,
    Item.SpellTurnUndead,
    Item.SpellCreateFamiliar,
    Item.SpellProtection,
  ],
  /* Escape */ [
    Item.SpellHasteSelf,
    Item.SpellLevitation,
    Item.SpellInvisibility,
    Item.SpellTeleportAway,
    Item.SpellJumping,
  ],
];

export function skillName(skill: i32): string {
  return SKILL_NAMES[skill];
}

/**
 * Indexed by rank, from 0 for Restricted to 6 for Grand Master. The costs and bonuses below
 * calculate with the same numbers.
 */
export const RANK_NAMES: StaticArray<string> = [
  'Restricted',
  'Unskilled',
  'Basic',
  'Skilled',
  'Expert',
  'Master',
  'Grand Master',
];

/** By role, one digit a skill: the highest rank that can be reached, 0 for skills closed to the role. */
const LIMITS: StaticArray<string> = [
  '22042000343000030000030404432240002422',
  '20434304323332420330200000003000000522',
  '23320000004423243430350004022000003500',
  '04003000223200032220030430040400000200',
  '22323343232332203324203000003300300434',
  '00000000000000020200002020002422332600',
  '00000000004444443332222222030440400200',
  '44003332333322202200004430000030033442',
  '43322000000023223420444434200240020202',
  '23004044200003023203400000003000300543',
  '43224222330222222220222422230022030332',
  '40422344220000423323020000002000020433',
  '43302000003200043220030420004343344202',
];

export function skillLimit(skill: i32): i32 {
  // 48 is the character code of the digit 0, so this turns the digit into a number. For role 5 the
  // digit at BareHands is 6, which allows Grand Master.
  return LIMITS[game.hero.role].charCodeAt(skill) - 48;
}

/**
 * The first list that holds the kind wins. SKILL_ITEMS ends with Escape, so Matter and the skills
 * after it are never found here and can only come from the fallback.
 */
function findSkill(kind: i32, otherwise: i32): i32 {
  for (let skill = 0; skill < SKILL_ITEMS.length; skill++) {
    if (SKILL_ITEMS[skill].includes(kind)) return skill;
  }
  return otherwise;
}

/** -1 for things that nobody is trained with. */
export function skillOf(kind: i32): i32 {
  // Gems go with the sling as a whole class, before the lists are searched.
  if (ITEM_CLASS[kind] == ItemClass.Gem) return Skill.Sling;
  // The list for polearms is empty because they are the remainder: any weapon named in no list
  // counts as one. Things of other classes get a skill only if a list names them, which includes
  // the spell books.
  return findSkill(kind, ITEM_CLASS[kind] == ItemClass.Weapon ? Skill.Polearms : -1);
}

/** School of a spell, by its book. */
export function schoolOf(book: i32): i32 {
  // Matter has no list of its own and takes whatever is left over. Pass only books, since any
  // other unlisted thing would come back as Matter too.
  return findSkill(book, Skill.Matter);
}

export function rankOf(skill: i32): i32 {
  // Things without a skill count as Unskilled, so they bear the same penalties and callers may
  // pass the -1 of skillOf.
  return skill < 0 ? 1 : game.hero.skills[skill];
}

/** Practice needed for the next rank. */
export function practiceFor(rank: i32): i32 {
  // Rank 1 needs 20, rank 2 needs 80, rank 3 needs 180. These are totals, as advance leaves the
  // training as it is.
  return rank * rank * 20;
}

/** Slots that the next rank costs. */
function slotsFor(skill: i32): i32 {
  const rank = rankOf(skill);
  const isFull = skill <= Skill.UnicornHorn || skill == Skill.TwoWeapon;
  // Weapons and two weapon combat cost the present rank, the rest half of it rounded up by
  // whole-number division. Leaving rank 3 costs 3 slots for a sword but 2 for a spell school.
  return isFull ? rank : (rank + 1) / 2;
}

/**
 * A skill at rank 2 with a limit of 4 needs 80 points of training and, for a weapon, 2 free slots.
 * Rank 0 is ruled out first, so a closed skill can't be opened by practice.
 */
export function canAdvance(skill: i32): bool {
  const rank = rankOf(skill);
  return (
    rank > 0 &&
    rank < skillLimit(skill) &&
    game.hero.training[skill] >= practiceFor(rank) &&
    game.hero.skillSlots >= slotsFor(skill)
  );
}

/**
 * Checks nothing itself, so call it only after canAdvance has said yes; otherwise the slots may
 * drop below zero or the rank pass its limit.
 */
export function advance(skill: i32): void {
  const hero = game.hero;
  // Paid before the rank goes up, because the price is read from the present rank: a weapon going
  // from 2 to 3 costs 2, and would cost 3 the other way round.
  hero.skillSlots -= slotsFor(skill);
  hero.skills[skill]++;
  // Mastery here means the role's own limit, which may be as low as Basic.
  const isMaster = hero.skills[skill] >= skillLimit(skill);
  say(isMaster ? `You have mastered ${skillName(skill)}.` : `You have grown better at ${skillName(skill)}.`);
}

export function practise(skill: i32, points: i32): void {
  // A negative skill has no place in the training array, and closed skills gather no practice.
  if (skill < 0 || rankOf(skill) == 0) return;
  // Compared with the state after the points are added, so the message comes once, when the
  // threshold is crossed, and not at every later blow. With too few slots it stays away.
  const couldAdvance = canAdvance(skill);
  game.hero.training[skill] += points;
  if (!couldAdvance && canAdvance(skill)) {
    const what = skill <= Skill.UnicornHorn ? 'weapon' : skill <= Skill.Matter ? 'spell casting' : 'fighting';
    say(`Your ${what} skills have ripened.`);
  }
}

/** What a rank adds to the chance to hit: -4 for strangers to the weapon, up to 3. */
export function hitBonus(skill: i32): i32 {
  const rank = rankOf(skill);
  if (skill == Skill.BareHands) return rank + 1;
  // Rank 2 gives 0, rank 3 gives 2 and rank 4 gives 3: the extra point from rank 3 on skips over
  // 1. Bare hands have their own scale above and carry no penalty.
  return rank <= 1 ? -4 : rank - 2 + (rank > 2 ? 1 : 0);
}

export function damageBonus(skill: i32): i32 {
  const rank = rankOf(skill);
  if (skill == Skill.BareHands) return rank;
  // Rank 2 gives 0, rank 3 gives 1 and rank 4 gives 2, without the extra point that hitBonus adds.
  return rank <= 1 ? -2 : rank - 2;
}

/**
 * The role, the pack and the spells must be in place first, as the starting ranks are read from
 * them.
 */
export function startSkills(): void {
  const hero = game.hero;
  for (let skill = 0; skill < SKILL_COUNT; skill++) hero.skills[skill] = skillLimit(skill) > 0 ? 1 : 0;
  for (let i = 0; i < hero.pack.length; i++) {
    const skill = skillOf(hero.pack[i].kind);
    // Only rank 1 is lifted, so closed skills stay closed and a second dagger doesn't raise the
    // skill again.
    if (skill >= 0 && hero.skills[skill] == 1) hero.skills[skill] = 2;
  }
  for (let i = 0; i < hero.spells.length; i++) hero.skills[schoolOf(hero.spells[i].book)] = 2;
  // Done last, so it overrides what the first loop set: a limit above 4 starts bare hands at
  // Basic, any other limit at Unskilled.
  hero.skills[Skill.BareHands] = skillLimit(Skill.BareHands) > 4 ? 2 : 1;
}

export function strengthHitBonus(): i32 {
  const strength = game.hero.abilities[Ability.Strength];
  const dexterity = game.hero.abilities[Ability.Dexterity];
  // The limits rise from left to right, so each test needs only its upper end: 8 to 16 gives 0, 17
  // to 68 gives 1, 69 to 117 gives 2.
  let bonus =
    strength < 6 ? -2 : strength < 8 ? -1 : strength < 17 ? 0 : strength <= 68 ? 1 : strength < 118 ? 2 : 3;
  if (game.hero.level < 3) bonus++;
  // From 15 on each point of dexterity adds one. At level 2, strength 16 and dexterity 16 give 0 +
  // 1 + 2 = 3; at level 3 the beginner's point is gone and 2 remain.
  return bonus + (dexterity < 4 ? -3 : dexterity < 8 ? -1 : dexterity < 15 ? 0 : dexterity - 14);
}

export function strengthDamageBonus(): i32 {
  const strength = game.hero.abilities[Ability.Strength];
  if (strength < 6) return -1;
  if (strength < 16) return 0;
  if (strength < 18) return 1;
  // 18 alone gives 2, 19 to 93 gives 3, 94 to 108 gives 4, 109 to 117 gives 5, and 118 or more
  // gives 6.
  return strength == 18 ? 2 : strength <= 93 ? 3 : strength <= 108 ? 4 : strength < 118 ? 5 : 6;
}
