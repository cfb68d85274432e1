// The end of a monster: what it leaves behind and what its killer gains.
import {
  Beast,
  MONSTER_FLAGS,
  MONSTER_LETTER,
  MONSTER_NAME,
  MONSTER_SIZE,
  MonsterFlag,
} from '../../generated/tables';
import { Conduct, game } from '../game';
import { makeCorpse, randomThing } from '../items/make-thing';
import { reportDeath, reportDefeat, reportPetKill, say } from '../port/story';
import { dice, oneIn } from '../random';
import { putDown } from '../world/ground';
import { terrainAt } from '../world/level';
import { isDeep } from '../world/terrain';
import { experienceOf, gainExperience } from './experience';
import { hurtHero } from './harm';
import { Monster } from './monster';
import { monsterSubject, theMonster } from './monster-names';
import { canSenseMonsters, canSpot } from './perception';

/** Id of the hero among attackers and killers. */
export const HERO: i32 = 0;

function leaveThings(monster: Monster): void {
  const level = game.level;
  for (let i = 0; i < monster.pack.length; i++) putDown(level, monster.pack[i], monster.x, monster.y);
  monster.pack.length = 0;
}

function leaveCorpse(monster: Monster): void {
  const kind = monster.kind;
  const letter = <i32>MONSTER_LETTER[kind];
  // Ghosts, vortices, lights, elementals and golems leave nothing to eat.
  const isHollow =
    letter == 32 || letter == 118 || letter == 121 || letter == 69 || letter == 39 || letter == 101;
  if (isHollow || isDeep(terrainAt(game.level, monster.x, monster.y))) return;
  const isBig = MONSTER_SIZE[kind] >= 3;
  if (!isBig && !oneIn(kind == Beast.Lizard || kind == Beast.FloatingEye ? 1 : 2)) return;
  putDown(game.level, makeCorpse(kind), monster.x, monster.y);
}

export function removeMonster(monster: Monster): void {
  const monsters = game.level.monsters;
  const index = monsters.indexOf(monster);
  if (index >= 0) monsters.splice(index, 1);
}

/** Without a word about it: the caller tells what happened, after this has told the page who died. */
export function die(monster: Monster, killerId: i32): void {
  monster.health = 0;
  game.vanquished[monster.kind]++;
  reportDeath(monster.id, killerId, monster.x, monster.y);
  removeMonster(monster);
  leaveThings(monster);
  leaveCorpse(monster);
  if (killerId != HERO) return;
  game.conduct[Conduct.Kills]++;
  if (oneIn(6) && (MONSTER_FLAGS[monster.kind] & MonsterFlag.Mindless) == 0) {
    putDown(game.level, randomThing(), monster.x, monster.y);
  }
}

function verbOf(monster: Monster): string {
  const flags = MONSTER_FLAGS[monster.kind];
  const letter = <i32>MONSTER_LETTER[monster.kind];
  return (flags & MonsterFlag.Undead) != 0 || letter == 39 || letter == 118 ? 'destroy' : 'kill';
}

export function killByHero(monster: Monster): void {
  const hero = game.hero;
  const name = theMonster(monster);
  die(monster, HERO);
  say(
    'You ' +
      verbOf(monster) +
      ' ' +
      (!monster.isTame
        ? name
        : monster.name == ''
          ? `the poor ${MONSTER_NAME[monster.kind]}`
          : `poor ${name}`) +
      '!',
  );
  reportDefeat();
  if (monster.isTame) {
    hero.virtue -= 15;
    hero.luck -= 5;
    say('Somebody mourns a friend, loudly!');
  } else if (monster.isPeaceful) {
    hero.virtue -= 5;
    hero.luck -= 5;
    say('You murderer!');
  } else {
    hero.virtue++;
  }
  if (monster.kind == Beast.GasSpore) explodeSpore(monster);
  gainExperience(experienceOf(monster));
}

function explodeSpore(spore: Monster): void {
  if (max(abs(spore.x - game.hero.x), abs(spore.y - game.hero.y)) > 1) return;
  say('The gas spore takes you along as it bursts!');
  hurtHero(dice(4, 6), "gas spore's explosion");
}

/** Another monster; without one a trap or a lost fight with the world. */
export function killByOther(monster: Monster, killer: Monster | null = null): void {
  const isSeen = canSpot(monster);
  const isNoticed = isSeen || canSenseMonsters();
  const subject = monsterSubject(monster);
  die(monster, killer == null ? -1 : killer.id);
  if (!isNoticed) {
    if (monster.isTame) say('For a moment you miss somebody.');
    return;
  }
  say(`${subject} is ${verbOf(monster)}ed!`);
  if (isSeen && killer != null && killer.isTame) reportPetKill();
}
