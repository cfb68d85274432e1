import { Item } from '../../generated/tables';
import { game } from '../game';

/** How far the hero sees in the dark: an arm's length, further with a lamp. */
export function lightRadius(): i32 {
  const pack = game.hero.pack;
  let radius = 1;
  for (let i = 0; i < pack.length; i++) {
    if (!pack[i].isLit) continue;
    const isCandle = pack[i].kind == Item.TallowCandle || pack[i].kind == Item.WaxCandle;
    radius = max(radius, isCandle ? 2 : 3);
  }
  return radius;
}
