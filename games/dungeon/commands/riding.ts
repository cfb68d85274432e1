import { MONSTER_LETTER } from '../../generated/tables';
import { removeMonster } from '../creatures/killing';
import { freeCellNear } from '../creatures/make-monster';
import { Monster } from '../creatures/monster';
import { monsterSubject, theMonster } from '../creatures/monster-names';
import { canSpot } from '../creatures/perception';
import { rankOf, Skill } from '../creatures/skills';
import { game } from '../game';
import { say } from '../port/story';
import { COLUMNS, monsterAt } from '../world/level';
import { askDirection, targetX, targetY } from './keys';

/** Class of the horses: "u". */
const HORSES: i32 = 117;

function dismount(steed: Monster): bool {
  const hero = game.hero;
  const cell = freeCellNear(game.level, hero.x, hero.y, 1);
  if (cell < 0) {
    say('There is no room to get off.');
    return false;
  }
  steed.x = cell % COLUMNS;
  steed.y = cell / COLUMNS;
  game.level.monsters.push(steed);
  hero.steed = null;
  say(`You get off ${theMonster(steed)}.`);
  return true;
}

/** Mounts a tame horse beside the hero, or gets off. */
export function ride(): bool {
  const hero = game.hero;
  if (hero.steed != null) return dismount(hero.steed!);
  const direction = askDirection();
  if (direction == null) return false;
  const steed = monsterAt(game.level, targetX(direction), targetY(direction));
  if (steed == null || !canSpot(steed)) {
    say('Nobody there would carry you.');
    return false;
  }
  if (!steed.isTame || <i32>MONSTER_LETTER[steed.kind] != HORSES || steed.trapped > 0) {
    say(`${monsterSubject(steed)} can't carry you.`);
    return false;
  }
  if (rankOf(Skill.Riding) == 0) {
    say('Nobody has ever taught you to ride.');
    return false;
  }
  say(`You mount ${theMonster(steed)}.`);
  removeMonster(steed);
  hero.steed = steed;
  hero.x = steed.x;
  hero.y = steed.y;
  hero.trapped = 0;
  return true;
}
