// How well the hero handles each kind of weapon and each school of magic.
import { ITEM_CLASS, ITEM_NAME, Item, ItemClass } from '../../generated/tables';
import { game } from '../game';
import { say } from '../port/story';
import { Ability, SKILL_COUNT } from './hero';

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

/** The name of each skill, and words in the names of its weapons or spells. */
const SKILLS: StaticArray<string> = [
  'dagger: dagger,athame',
  'knife: knife,scalpel,stiletto,worm tooth',
  'axe: axe',
  'pick-axe',
  'short sword: short sword',
  'broadsword: broadsword,runesword',
  'long sword: long sword,katana',
  'two-handed sword: two-handed sword,tsurugi',
  'scimitar: scimitar',
  'saber: saber',
  'club: club,aklys',
  'mace: mace',
  'morning star: morning star',
  'flail: flail',
  'hammer: war hammer',
  'quarterstaff: quarterstaff',
  'polearms',
  'spear: spear,javelin',
  'trident: trident',
  'lance: lance',
  'bow: bow,arrow,yumi,ya',
  'sling: sling',
  'crossbow: crossbow',
  'dart: dart',
  'shuriken: shuriken',
  'boomerang: boomerang',
  'whip: bullwhip,rubber hose',
  'unicorn horn',
  'attack spells: force bolt,magic missile,fireball,cone of cold,finger of death,drain life,chain lightning',
  'healing spells: healing,cure blindness,restore ability,stone to flesh',
  'divination spells: of light,detect,clairvoyance,magic mapping,identify',
  'enchantment spells: sleep,confuse monster,slow monster,cause fear,charm monster',
  'clerical spells: create,remove curse,protection,turn undead',
  'escape spells: haste self,levitation,invisibility,teleport away,jumping',
  'matter spells',
  'bare handed combat',
  'two weapon combat',
  'riding',
];

export function skillName(skill: i32): string {
  return SKILLS[skill].split(': ')[0];
}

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
  return LIMITS[game.hero.role].charCodeAt(skill) - 48;
}

/** From `first` to `last` the skill with the longest word that the name of a thing has in it. */
function skillByName(kind: i32, first: i32, last: i32, otherwise: i32): i32 {
  let found = otherwise;
  let length = 0;
  for (let skill = first; skill <= last; skill++) {
    const parts = SKILLS[skill].split(': ');
    const words = parts.length > 1 ? parts[1].split(',') : [];
    for (let i = 0; i < words.length; i++) {
      if (words[i].length <= length || !ITEM_NAME[kind].includes(words[i])) continue;
      found = skill;
      length = words[i].length;
    }
  }
  return found;
}

/** -1 for things that nobody is trained with. */
export function skillOf(kind: i32): i32 {
  if (ITEM_CLASS[kind] == ItemClass.Gem || kind == Item.Rock || kind == Item.Flint) return Skill.Sling;
  if (kind == Item.PickAxe || kind == Item.DwarvishMattock) return Skill.PickAxe;
  if (kind == Item.UnicornHorn) return Skill.UnicornHorn;
  if (ITEM_CLASS[kind] != ItemClass.Weapon) return -1;
  return skillByName(kind, Skill.Dagger, Skill.Whip, Skill.Polearms);
}

/** School of a spell, by its book. */
export function schoolOf(book: i32): i32 {
  return skillByName(book, Skill.Attack, Skill.Escape, Skill.Matter);
}

export function rankOf(skill: i32): i32 {
  return skill < 0 ? 1 : game.hero.skills[skill];
}

/** Practice needed for the next rank. */
export function practiceFor(rank: i32): i32 {
  return rank * rank * 20;
}

/** Slots that the next rank costs. */
function slotsFor(skill: i32): i32 {
  const rank = rankOf(skill);
  const isFull = skill <= Skill.UnicornHorn || skill == Skill.TwoWeapon;
  return isFull ? rank : (rank + 1) / 2;
}

export function canAdvance(skill: i32): bool {
  const rank = rankOf(skill);
  return (
    rank > 0 &&
    rank < skillLimit(skill) &&
    game.hero.training[skill] >= practiceFor(rank) &&
    game.hero.skillSlots >= slotsFor(skill)
  );
}

export function advance(skill: i32): void {
  const hero = game.hero;
  hero.skillSlots -= slotsFor(skill);
  hero.skills[skill]++;
  const isMaster = hero.skills[skill] >= skillLimit(skill);
  say(isMaster ? `You have mastered ${skillName(skill)}.` : `You have grown better at ${skillName(skill)}.`);
}

export function practise(skill: i32, points: i32): void {
  if (skill < 0 || rankOf(skill) == 0) return;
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
  return rank <= 1 ? -4 : rank - 2 + (rank > 2 ? 1 : 0);
}

export function damageBonus(skill: i32): i32 {
  const rank = rankOf(skill);
  if (skill == Skill.BareHands) return rank;
  return rank <= 1 ? -2 : rank - 2;
}

export function startSkills(): void {
  const hero = game.hero;
  for (let skill = 0; skill < SKILL_COUNT; skill++) hero.skills[skill] = skillLimit(skill) > 0 ? 1 : 0;
  for (let i = 0; i < hero.pack.length; i++) {
    const skill = skillOf(hero.pack[i].kind);
    if (skill >= 0 && hero.skills[skill] == 1) hero.skills[skill] = 2;
  }
  for (let i = 0; i < hero.spells.length; i++) hero.skills[schoolOf(hero.spells[i].book)] = 2;
  hero.skills[Skill.BareHands] = skillLimit(Skill.BareHands) > 4 ? 2 : 1;
}

export function strengthHitBonus(): i32 {
  const strength = game.hero.abilities[Ability.Strength];
  const dexterity = game.hero.abilities[Ability.Dexterity];
  let bonus =
    strength < 6 ? -2 : strength < 8 ? -1 : strength < 17 ? 0 : strength <= 68 ? 1 : strength < 118 ? 2 : 3;
  if (game.hero.level < 3) bonus++;
  return bonus + (dexterity < 4 ? -3 : dexterity < 8 ? -1 : dexterity < 15 ? 0 : dexterity - 14);
}

export function strengthDamageBonus(): i32 {
  const strength = game.hero.abilities[Ability.Strength];
  if (strength < 6) return -1;
  if (strength < 16) return 0;
  if (strength < 18) return 1;
  return strength == 18 ? 2 : strength <= 93 ? 3 : strength <= 108 ? 4 : strength < 118 ? 5 : 6;
}
