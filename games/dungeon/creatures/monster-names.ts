/*
 * Turns a monster into the words that messages and death notices use. Messages depend on what the
 * hero perceives, so an unseen monster is "it", while the killer's name comes from the kind alone
 * and stays exact.
 */
import { MONSTER_FLAGS, MONSTER_NAME, MonsterFlag } from '../../generated/tables';
import { game, KillerFormat } from '../game';
import { capital } from '../words';
import { Timer } from './hero';
import { Monster } from './monster';
import { canSenseMonsters, canSpot } from './perception';

/**
 * Needs both the Once flag and a capital or a leading "the ", which keeps theMonster from adding a
 * second article.
 */
function hasProperName(kind: i32): bool {
  const name = MONSTER_NAME[kind];
  const first = name.charCodeAt(0);
  const isProper = (first >= 65 && first <= 90) || name.startsWith('the ');
  return (MONSTER_FLAGS[kind] & MonsterFlag.Once) != 0 && isProper;
}

/** "the jackal", "your little dog", "Fang", or "it" for somebody unseen. */
export function theMonster(monster: Monster): string {
  if (!canSpot(monster) && !canSenseMonsters()) return 'it';
  if (monster.name != '') return monster.name;
  if (hasProperName(monster.kind)) return MONSTER_NAME[monster.kind];
  const article = monster.isTame && game.hero.timers[Timer.Hallucinating] == 0 ? 'your ' : 'the ';
  return article + MONSTER_NAME[monster.kind];
}

export function monsterSubject(monster: Monster): string {
  return capital(theMonster(monster));
}

/**
 * Female wins over the rest; otherwise a capitalised kind is "his" and any other "its".
 */
export function his(monster: Monster): string {
  const first = MONSTER_NAME[monster.kind].charCodeAt(0);
  if (monster.isFemale) return 'her';
  return first >= 65 && first <= 90 ? 'his' : 'its';
}

/** The monster as the cause of a death; `killerFormat` tells whether an article goes before it. */
export function killerName(monster: Monster): string {
  return MONSTER_NAME[monster.kind];
}

export function killerFormat(monster: Monster): i32 {
  return (MONSTER_FLAGS[monster.kind] & MonsterFlag.Once) != 0 ? KillerFormat.Name : KillerFormat.Article;
}
