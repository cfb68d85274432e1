import { game } from '../game';

/** The hero's own powers and those of what he wears; the latter are gathered when something is put on or off. */
let worn: i32 = 0;

export function setWornPowers(powers: i32): void {
  worn = powers;
}

export function hasPower(power: i32): bool {
  return ((game.hero.powers | worn) & power) != 0;
}
