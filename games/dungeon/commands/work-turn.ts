// Work that takes several turns: it goes on by itself until it is done or something disturbs the hero.

import { lasts } from '../creatures/harm';
import { Timer } from '../creatures/hero';
import { game, Occupation } from '../game';
import { say } from '../port/story';
import { searchAround } from '../world/searching';
import { finishStudy } from './casting';
import { finishMeal, leaveMeal } from './eating';
import { finishDigging, finishForcing, finishUnlocking } from './tools';
import { finishDressing } from './wearing';

function nameOfWork(): string {
  switch (game.occupation) {
    case Occupation.Eating:
      return 'eating';
    case Occupation.Studying:
      return 'studying';
    case Occupation.Digging:
      return 'digging';
    case Occupation.Searching:
      return 'searching';
    case Occupation.Resting:
      return 'waiting';
    case Occupation.Unlocking:
    case Occupation.Forcing:
      return 'working on the lock';
    default:
      return 'changing';
  }
}

function finishWork(): void {
  const occupation = game.occupation;
  const thing = game.busyWith;
  game.occupation = Occupation.None;
  game.busyWith = null;
  switch (occupation) {
    case Occupation.Eating:
      if (thing != null) finishMeal(thing);
      break;
    case Occupation.Studying:
      if (thing != null) finishStudy(thing);
      break;
    case Occupation.Dressing:
    case Occupation.Undressing:
      if (thing != null) finishDressing(thing, occupation == Occupation.Dressing);
      break;
    case Occupation.Digging:
      finishDigging();
      break;
    case Occupation.Unlocking:
      finishUnlocking();
      break;
    case Occupation.Forcing:
      finishForcing();
      break;
    default:
      break;
  }
}

/** Clothes stay half on otherwise, so nothing short of danger to life stops a change. */
function canBeStopped(): bool {
  return game.occupation != Occupation.Dressing && game.occupation != Occupation.Undressing;
}

/** One turn's worth. False when there is nothing to go on with. */
export function goOnWorking(): bool {
  if (game.occupation == Occupation.None) return false;
  const isDisturbed = game.isInterrupted && canBeStopped();
  if (isDisturbed || lasts(Timer.Paralysed)) {
    if (game.occupation != Occupation.Searching && game.occupation != Occupation.Resting) {
      say(`You stop ${nameOfWork()}.`);
    }
    if (game.occupation == Occupation.Eating && game.busyWith != null) leaveMeal(game.busyWith!);
    game.occupation = Occupation.None;
    game.busyWith = null;
    return false;
  }
  if (game.occupation == Occupation.Searching) searchAround();
  game.busyTurns--;
  if (game.busyTurns <= 0) finishWork();
  return true;
}
