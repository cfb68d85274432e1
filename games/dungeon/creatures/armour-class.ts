/*
 * Works out the hero's armour class: from 10, every worn piece takes off its table value plus its
 * bonus, and a running Protected timer takes off 2.
 */
import { ITEM_VALUE } from '../../generated/tables';
import { game } from '../game';
import { ANY_ARMOUR } from '../items/thing';
import { Timer } from './hero';

/** 10 for bare skin; lower is better. */
export function armourClass(): i32 {
  const pack = game.hero.pack;
  let value = 10;
  for (let i = 0; i < pack.length; i++) {
    const thing = pack[i];
    if ((thing.worn & ANY_ARMOUR) != 0) value -= ITEM_VALUE[thing.kind] + thing.bonus;
  }
  if (game.hero.timers[Timer.Protected] > 0) value -= 2;
  return value;
}
