// Each build numbers the bits of its condition mask in its own way; 0 where a build knows no such condition.
import { BUILD, BUILD_5, BUILD_367 } from '../../generated/tables';
import { Timer } from '../creatures/hero';

/**
 * The arguments go by build: `BUILD_367`, `BUILD_5`, then any other. Blindness is thus 32, 2 or
 * 16.
 */
function choose(plain: i32, newest: i32, oldest: i32): i32 {
  return BUILD == BUILD_367 ? plain : BUILD == BUILD_5 ? newest : oldest;
}

/**
 * Within one build each nonzero value is a different single bit, so results can be joined with OR,
 * and a 0 adds nothing. Keep that when adding a timer.
 */
export function conditionBit(timer: i32): i32 {
  switch (timer) {
    case Timer.Stoning:
      return choose(1, 1048576, 0);
    case Timer.Slimed:
      return choose(2, 262144, 128);
    case Timer.Strangled:
      return choose(4, 2097152, 0);
    case Timer.FoodPoisoned:
      return choose(8, 128, 4);
    case Timer.Ill:
      return choose(16, 16777216, 8);
    case Timer.Blind:
      return choose(32, 2, 16);
    case Timer.Deaf:
      return choose(64, 16, 0);
    case Timer.Stunned:
      return choose(128, 4194304, 32);
    case Timer.Confused:
      return choose(256, 8, 2);
    case Timer.Hallucinating:
      return choose(512, 1024, 64);
    case Timer.Levitating:
      return choose(1024, 16384, 1);
    case Timer.Paralysed:
      // This and the next two timers have a bit in `BUILD_5` alone.
      return choose(0, 32768, 0);
    case Timer.Asleep:
      return choose(0, 131072, 0);
    case Timer.WoundedLegs:
      return choose(0, 268435456, 0);
    default:
      return 0;
  }
}
