// Whom the hero notices.
import { game } from '../game';
import { cellAt } from '../world/level';
import { inSight } from '../world/vision';
import { Power, Timer } from './hero';
import { Monster } from './monster';
import { hasPower } from './powers';

export function isHeroBlind(): bool {
  return game.hero.timers[Timer.Blind] > 0;
}

/** With the eyes. */
export function canSpot(monster: Monster): bool {
  // The cell must be in sight and the hero's eyes must work before anything about the monster
  // itself matters. Seeing invisible things does not help a blind hero.
  if (inSight[cellAt(monster.x, monster.y)] == 0 || isHeroBlind()) return false;
  return !monster.isInvisible || hasPower(Power.SeeInvisible);
}

/** By other means, through walls. */
export function canSenseMonsters(): bool {
  if (game.hero.timers[Timer.Detecting] > 0) return true;
  // Telepathy counts only during blindness, just when canSpot fails for every monster.
  return hasPower(Power.Telepathy) && isHeroBlind();
}
