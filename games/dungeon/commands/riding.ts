import { MONSTER_LETTER } from '../../generated/tables';
import { removeMonster } from '../creatures/killing';
import { freeCellNear } from '../creatures/make-monster';
import { Monster } from '../creatures/monster';
import { monsterSubject, theMonster } from '../creatures/monster-names';
import { canSpot } from '../creatures/perception';
import { rankOf, Skill } from '../creatures/skills';
import { game } from '../game';
import { refuse, say, spendTurn } from '../port/story';
import { monsterAt, placeMonster } from '../world/level';
import { askDirection, targetX, targetY } from './keys';

/** Class of the horses: "u". */
const HORSES: i32 = 117;

function dismount(steed: Monster): bool {
  const hero = game.hero;
  const cell = freeCellNear(game.level, hero.x, hero.y, 1);
  if (cell < 0) return refuse('There is no room to get off.');
  placeMonster(steed, cell);
  game.level.monsters.push(steed);
  hero.steed = null;
  return spendTurn(`You get off ${theMonster(steed)}.`);
}

/** Mounts a tame horse beside the hero, or gets off. */
export function ride(): bool {
  const hero = game.hero;
  if (hero.steed != null) return dismount(hero.steed!);
  const direction = askDirection();
  if (direction == null) return false;
  const steed = monsterAt(game.level, targetX(direction), targetY(direction));
  if (steed == null || !canSpot(steed)) return refuse('Nobody there would carry you.');
  if (!steed.isTame || <i32>MONSTER_LETTER[steed.kind] != HORSES || steed.trapped > 0)
    return refuse(`${monsterSubject(steed)} can't carry you.`);
  if (rankOf(Skill.Riding) == 0) return refuse('Nobody has ever taught you to ride.');
  say(`You mount ${theMonster(steed)}.`);
  removeMonster(steed);
  hero.steed = steed;
  hero.x = steed.x;
  hero.y = steed.y;
  hero.trapped = 0;
  return true;
}
