// The hero's own blows, shots and kicks.
import {
  ITEM_CLASS,
  ITEM_PART,
  ITEM_VALUE,
  Item,
  ItemClass,
  ItemPart,
  MONSTER_ARMOUR,
  MONSTER_FLAGS,
  MonsterFlag,
} from '../../generated/tables';
import { Conduct, game } from '../game';
import { kindName, packName } from '../items/names';
import { wornAt } from '../items/pack';
import { Thing, Worn } from '../items/thing';
import { reportAttack, say, useThing } from '../port/story';
import { below, between, dice, oneIn } from '../random';
import { capital } from '../words';
import { lasts } from './harm';
import { Ability, Timer } from './hero';
import { HERO, killByHero } from './killing';
import { Monster } from './monster';
import { answerHit } from './monster-attacks';
import { monsterSubject, theMonster } from './monster-names';
import { ROLES } from './roles';
import {
  damageBonus,
  hitBonus,
  practise,
  Skill,
  skillOf,
  strengthDamageBonus,
  strengthHitBonus,
} from './skills';

const MARTIAL_WORDS: StaticArray<string> = ['strike', 'hit', 'strike'];

/** The monster is now awake and angry. */
export function provoke(monster: Monster): void {
  monster.isAsleep = false;
  monster.disguise = 0;
  monster.goalX = game.hero.x;
  monster.goalY = game.hero.y;
  if (monster.isPeaceful) {
    monster.isPeaceful = false;
    game.hero.virtue--;
    say(`${monsterSubject(monster)} gets angry!`);
  }
}

export function defenceOf(monster: Monster): i32 {
  let armour = <i32>MONSTER_ARMOUR[monster.kind];
  for (let i = 0; i < monster.pack.length; i++) {
    if (ITEM_CLASS[monster.pack[i].kind] == ItemClass.Armour) armour -= ITEM_VALUE[monster.pack[i].kind];
  }
  return armour;
}

function chanceToHit(monster: Monster, weapon: Thing | null, skill: i32): i32 {
  let chance = 1 + strengthHitBonus() + defenceOf(monster) + game.hero.level + hitBonus(skill);
  if (weapon != null) chance += weapon.bonus;
  // Beginners are lucky.
  if (game.hero.level < 3) chance += 2;
  if (monster.isAsleep || monster.frozen > 0) chance += 4;
  if (monster.fleeing > 0) chance += 2;
  const ring = wornAt(Worn.LeftRing);
  if (ring != null && ring.kind == Item.RingIncreaseAccuracy) chance += ring.bonus;
  return chance + game.hero.luck / 3;
}

/** What a thing does when it strikes; a bow in the hand is no better than a stick. */
function weaponDamage(weapon: Thing, monster: Monster): i32 {
  const isWeapon = ITEM_CLASS[weapon.kind] == ItemClass.Weapon || ITEM_PART[weapon.kind] == ItemPart.Weapon;
  if (weapon.kind == Item.Boulder || weapon.kind == Item.HeavyIronBall) return dice(1, 20);
  if (!isWeapon && weapon.kind != Item.Rock && weapon.kind != Item.Flint) return between(1, 2);
  let damage = below(max(<i32>ITEM_VALUE[weapon.kind], 1)) + 1 + weapon.bonus;
  const flags = MONSTER_FLAGS[monster.kind];
  const isSilver = kindName(weapon.kind).includes('silver');
  if (isSilver && (flags & MonsterFlag.Undead) != 0) damage += between(1, 20);
  if ((flags & MonsterFlag.Undead) != 0 && weapon.blessing > 0) damage += between(1, 4);
  if (weapon.isPoisoned) damage += between(1, 6);
  return max(damage, 1);
}

function ringDamage(): i32 {
  let bonus = 0;
  const left = wornAt(Worn.LeftRing);
  const right = wornAt(Worn.RightRing);
  if (left != null && left.kind == Item.RingIncreaseDamage) bonus += left.bonus;
  if (right != null && right.kind == Item.RingIncreaseDamage) bonus += right.bonus;
  return bonus;
}

export function wound(monster: Monster, damage: i32): void {
  monster.health -= damage;
  if (monster.health > 0 && monster.health < monster.maxHealth / 4 && oneIn(3))
    monster.fleeing = between(5, 20);
}

/** By the hero, with whatever he uses. True when the monster lives on. */
export function hitMonster(monster: Monster, damage: i32): bool {
  wound(monster, damage);
  if (monster.health > 0) reportAttack(HERO, monster.id, monster.x, monster.y);
  else killByHero(monster);
  return monster.health > 0;
}

function verb(isKick: bool, weapon: Thing | null): string {
  if (isKick) return 'kick';
  const role = ROLES[game.hero.role].name;
  if (weapon == null && role == 'Monk') return MARTIAL_WORDS[below(MARTIAL_WORDS.length)];
  return role == 'Barbarian' ? 'smite' : 'hit';
}

function blow(monster: Monster, weapon: Thing | null): void {
  const skill = weapon == null ? Skill.BareHands : skillOf(weapon.kind);
  provoke(monster);
  if (chanceToHit(monster, weapon, skill) <= below(20) + 1) {
    say(`You miss ${theMonster(monster)}.`);
    answerHit(monster, weapon);
    return;
  }
  const bare = ROLES[game.hero.role].name == 'Monk' ? dice(2, 4) + game.hero.level / 3 : between(1, 2);
  let damage = weapon == null ? bare : weaponDamage(weapon, monster);
  damage += strengthDamageBonus() + damageBonus(skill) + ringDamage();
  if (weapon != null) game.conduct[Conduct.WeaponHits]++;
  practise(skill, 1);
  useThing(weapon == null ? '' : packName(weapon));
  if (hitMonster(monster, max(damage, 1)))
    say(`You ${verb(false, weapon)} ${theMonster(monster)}${damage > 9 ? '!' : '.'}`);
  answerHit(monster, weapon);
}

export function attackMonster(monster: Monster): void {
  const hero = game.hero;
  hero.target = monster.id;
  const weapon = wornAt(Worn.Weapon);
  blow(monster, weapon);
  if (hero.isTwoWeapon && monster.health > 0 && game.ending == null) {
    const second = wornAt(Worn.Offhand);
    if (second != null) {
      practise(Skill.TwoWeapon, 1);
      blow(monster, second);
    }
  }
}

export function kickMonster(monster: Monster): void {
  const hero = game.hero;
  hero.target = monster.id;
  provoke(monster);
  if (lasts(Timer.Levitating) || chanceToHit(monster, null, Skill.BareHands) <= below(20) + 1) {
    say('Your kick does nothing at all.');
    return;
  }
  const boots = wornAt(Worn.Boots);
  let damage =
    (hero.abilities[Ability.Dexterity] + min(hero.abilities[Ability.Strength], 18)) / 15 + below(4);
  if (boots != null && boots.kind == Item.KickingBoots) damage += 5;
  if (hitMonster(monster, max(damage, 1))) say(`You kick ${theMonster(monster)}.`);
  answerHit(monster, null);
}

/** A thrown or fired thing arrives. True when it hit. */
export function strikeWithMissile(
  monster: Monster,
  missile: Thing,
  launcher: Thing | null,
  name: string,
): bool {
  const skill = skillOf(missile.kind);
  const isFired = launcher != null;
  provoke(monster);
  let chance = chanceToHit(monster, missile, skill) + (isFired ? 1 + launcher!.bonus : 0);
  if (ITEM_PART[missile.kind] == ItemPart.Missile && !isFired && skill == Skill.Bow) chance -= 4;
  if (chance <= below(20) + 1) {
    say(`${capital(name)} misses ${theMonster(monster)}.`);
    return false;
  }
  let damage = weaponDamage(missile, monster) + damageBonus(skill);
  if (!isFired) damage += strengthDamageBonus();
  practise(skill, 1);
  game.conduct[Conduct.WeaponHits]++;
  useThing(packName(missile));
  if (hitMonster(monster, max(damage, 1))) say(`${capital(name)} hits ${theMonster(monster)}.`);
  return true;
}
