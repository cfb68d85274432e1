/*
 * Assigns a recipe to each sound effect of the game: the function that makes it, how loud it plays
 * and how many variants it gets. Nothing is rendered here; the pack maker calls `make` with a
 * seeded `random` once per take and stores `volume` beside the result. Loudness is evened out
 * after `make`, so a sound is made softer through `volume` and not inside its function.
 */
import type { SoundEffectKey } from '../../src/sounds/sound-effects';
import * as body from './body-sounds';
import * as magic from './magic-sounds';
import { type Layer, mix, type Random, type Signal } from './signal';
import * as things from './thing-sounds';

interface PackedSound {
  make(random: Random): Signal;
  /** Among sounds of equal loudness. What is heard all the time is soft. */
  volume: number;
  /** How many differ a little from each other. */
  takes?: number;
}

/**
 * The record type demands an entry for each key, so a new sound effect doesn't compile until it
 * has one.
 */
export const DEFAULT_SOUNDS: Readonly<Record<SoundEffectKey, PackedSound>> = {
  'player-walk': { make: body.step, volume: 0.4, takes: 5 },
  hit: { make: body.blow, volume: 0.8, takes: 4 },
  'monster-killed': { make: body.monsterKilled, volume: 0.85, takes: 2 },
  'monster-killed-other': { make: body.monsterKilledByOther, volume: 0.5 },
  'missed-attack': { make: body.swing, volume: 0.5, takes: 2 },
  'thrown-weapon': { make: body.thrown, volume: 0.6 },
  'door-opens': { make: things.doorOpens, volume: 0.65 },
  'door-closes': { make: things.doorCloses, volume: 0.7 },
  'door-kick': { make: things.doorKick, volume: 0.85 },
  'door-smash': { make: things.doorSmash, volume: 0.9 },
  'door-resists': { make: things.doorResists, volume: 0.7 },
  'door-distant': { make: things.distantDoor, volume: 0.45 },
  'walk-down-stairs': { make: (random) => climb(random, [1.25, 1.1, 0.95, 0.8]), volume: 0.6 },
  'walk-up-stairs': { make: (random) => climb(random, [0.8, 0.95, 1.1, 1.25]), volume: 0.6 },
  eating: { make: body.eating, volume: 0.55 },
  drink: { make: body.drink, volume: 0.55 },
  'quaff-potion': { make: body.quaffPotion, volume: 0.6 },
  'pickup-gold': { make: things.pickUpGold, volume: 0.5 },
  'pickup-item': { make: body.pickUp, volume: 0.45 },
  'find-hidden': { make: magic.findHidden, volume: 0.65 },
  'level-up': { make: magic.levelUp, volume: 0.75 },
  unlock: { make: things.unlock, volume: 0.6 },
  'boulder-push': { make: things.boulderPush, volume: 0.75 },
  'boulder-blocked': { make: things.boulderBlocked, volume: 0.75 },
  splash: { make: things.splash, volume: 0.6 },
  searching: { make: body.searching, volume: 0.4 },
  'magic-cast': { make: magic.magicCast, volume: 0.7 },
  'magic-heal': { make: magic.magicHeal, volume: 0.65 },
  'magic-buff': { make: magic.magicBuff, volume: 0.7 },
};

/** The steps come nearer on the way up and go away on the way down. */
function climb(random: Random, firmness: readonly number[]): Signal {
  // `each` counts twice, inside the step and as the level of its layer: a heel at 1.25 gets 0.5 *
  // 1.25 * 1.25 = 0.78, one at 0.8 only 0.32. The four steps start at 0, 0.19, 0.38 and 0.57 s.
  const steps = firmness.map((each, index): Layer => [body.step(random, each), each, index * 0.19]);
  return mix(...steps);
}
