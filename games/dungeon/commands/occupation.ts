import { game } from '../game';
import { Thing } from '../items/thing';

/** Work that takes several turns; `work-turn.ts` goes on with it. */
export function beginWork(occupation: i32, turns: i32, thing: Thing | null = null): void {
  game.occupation = occupation;
  game.busyTurns = turns;
  game.busyWith = thing;
  game.isInterrupted = false;
}
