// What time does to the dead.
import { Beast, Item } from '../../generated/tables';
import { game } from '../game';
import { yourThingDoes } from '../items/names';
import { takeFromPack } from '../items/pack';
import { Thing } from '../items/thing';
import { say } from '../port/story';
import { takeUp } from './ground';

const CORPSE_TURNS: i32 = 250;

function isRottenAway(thing: Thing): bool {
  const kind = thing.monsterKind;
  if (thing.kind != Item.Corpse || kind == Beast.Lizard || kind == Beast.Lichen) return false;
  // A corpse whose age is turn 1000 still lies there on turn 1250 and counts as rotten from 1251
  // on.
  return game.turn - thing.age > CORPSE_TURNS;
}

export function rotCorpses(): void {
  const lying = game.level.things;
  // Runs from the end because takeUp removes from this same array, and the indexes still to come
  // must not shift.
  for (let i = lying.length - 1; i >= 0; i--) {
    if (isRottenAway(lying[i])) takeUp(game.level, lying[i]);
  }
  const pack = game.hero.pack;
  for (let i = pack.length - 1; i >= 0; i--) {
    const thing = pack[i];
    // The thing the hero is busy with is spared for now; a later call can still remove it.
    if (!isRottenAway(thing) || thing === game.busyWith) continue;
    say(`${yourThingDoes(thing, 'rots', 'rot')} away.`);
    takeFromPack(thing);
  }
}
