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

/** By `Occupation`; nobody is told that he stops to wait. */
const NAMES: StaticArray<string> = [
  '',
  'eating',
  'studying',
  'changing',
  'changing',
  'digging',
  'working on the lock',
  'working on the lock',
  '',
  '',
];

function finishWork(): void {
  const occupation = game.occupation;
  const thing = game.busyWith;
  game.occupation = Occupation.None;
  game.busyWith = null;
  if (occupation == Occupation.Eating) finishMeal(thing!);
  else if (occupation == Occupation.Studying) finishStudy(thing!);
  else if (occupation == Occupation.Dressing || occupation == Occupation.Undressing)
    finishDressing(thing!, occupation == Occupation.Dressing);
  else if (occupation == Occupation.Digging) finishDigging();
  else if (occupation == Occupation.Unlocking) finishUnlocking();
  else if (occupation == Occupation.Forcing) finishForcing();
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
    if (NAMES[game.occupation] != '') say(`You stop ${NAMES[game.occupation]}.`);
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
