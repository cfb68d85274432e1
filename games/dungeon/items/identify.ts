/*
 * Records what the hero has learned: `game.known` holds it for a whole kind, while blessing and
 * bonus are marked on the single thing, so identifying one thing reveals only the kind of its
 * fellows.
 */
import { ITEM_LOOK } from '../../generated/tables';
import { game } from '../game';
import { reportInventoryChange, say } from '../port/story';
import { letterLine } from './names';
import { Thing } from './thing';

export function discover(kind: i32): void {
  if (game.known[kind] != 0) return;
  game.known[kind] = 1;
  // A kind with an empty look counts as known anyway in `isFullyKnown`.
  if (ITEM_LOOK[kind] != '') reportInventoryChange();
}

export function identify(thing: Thing): void {
  discover(thing.kind);
  thing.isBlessingKnown = true;
  thing.isBonusKnown = true;
  reportInventoryChange();
}

export function isFullyKnown(thing: Thing): bool {
  return (
    thing.isBlessingKnown &&
    thing.isBonusKnown &&
    (game.known[thing.kind] != 0 || ITEM_LOOK[thing.kind] == '')
  );
}

export function identifyAll(isTold: bool): void {
  const pack = game.hero.pack;
  for (let i = 0; i < pack.length; i++) {
    if (isFullyKnown(pack[i])) continue;
    identify(pack[i]);
    if (isTold) say(letterLine(pack[i]));
  }
}
