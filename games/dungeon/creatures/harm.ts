// Whatever takes or gives back the hero's health. The end itself waits until the turn is over.
import { Item } from '../../generated/tables';
import { Ending, game, How, KillerFormat } from '../game';
import { carries, useUp, wornAt } from '../items/pack';
import { Worn } from '../items/thing';
import { say } from '../port/story';
import { between } from '../random';
import { Timer } from './hero';

export function isOver(): bool {
  return game.ending != null;
}

export function interrupt(): void {
  game.isInterrupted = true;
}

export function endGame(how: i32, killer: string, format: i32 = KillerFormat.Article): void {
  // The first ending stands: a second deadly blow in the same turn changes neither cause nor
  // killer.
  if (game.ending == null) game.ending = new Ending(how, killer, format);
}

/** An amulet that saves a life crumbles; debug and explore mode let the hero refuse to die later on. */
function isSaved(): bool {
  const amulet = wornAt(Worn.Amulet);
  if (amulet == null || amulet.kind != Item.AmuletOfLifeSaving) return false;
  say('But wait...');
  say('Your medallion feels warm!');
  say('You feel much better!');
  say('The amulet has spent itself and is gone!');
  // Marks the whole kind as known, so later amulets of this sort are recognised.
  game.known[amulet.kind] = 1;
  useUp(amulet);
  revive();
  return true;
}

export function revive(): void {
  const hero = game.hero;
  hero.health = hero.maxHealth;
  // Lifts a hungry hero to 900 but takes nothing from one who has eaten more.
  hero.nutrition = max(hero.nutrition, 900);
  endDeadlyConditions();
}

const DEADLY: StaticArray<i32> = [
  Timer.Stoning,
  Timer.Slimed,
  Timer.Strangled,
  Timer.FoodPoisoned,
  Timer.Ill,
];

export function hasDeadlyCondition(): bool {
  return DEADLY.some((timer) => lasts(timer));
}

export function endDeadlyConditions(): void {
  for (let i = 0; i < DEADLY.length; i++) game.hero.timers[DEADLY[i]] = 0;
}

/**
 * Kills whatever health is left. Health drops to 0 first because a worn life-saving amulet refills
 * it through `revive`; only without one is the ending set, and callers go on running either way.
 */
export function killHero(how: i32, killer: string, format: i32 = KillerFormat.Article): void {
  game.hero.health = 0;
  interrupt();
  if (!isSaved()) endGame(how, killer, format);
}

export function hurtHero(
  damage: i32,
  killer: string,
  how: i32 = How.Killed,
  format: i32 = KillerFormat.Article,
): void {
  // Zero damage doesn't even interrupt, and nothing hurts a hero whose ending is already set.
  if (damage <= 0 || isOver()) return;
  interrupt();
  game.hero.health -= damage;
  // Both limits must hold. With a maximum of 12 the warning needs health below 3; with 60 the
  // fixed limit counts, so 5 or less.
  if (game.hero.health <= 0) killHero(how, killer, format);
  else if (game.hero.health < 6 && game.hero.health < game.hero.maxHealth / 6 + 1) warnOfDeath();
}

/**
 * Far enough back that a warning on turn 0 passes the 30-turn pause.
 */
let warnedAt: i32 = -100;

function warnOfDeath(): void {
  if (game.turn - warnedAt < 30) return;
  warnedAt = game.turn;
  say(
    carries(Item.AmuletOfYendor) == null ? 'Far away a hound begins to howl...' : 'You feel death close by.',
  );
}

export function healHero(amount: i32, extraMaximum: i32 = 0): void {
  const hero = game.hero;
  hero.health += amount;
  // The maximum grows only when healing overflows it: 28 of 30, healed by 8 with 2 extra, ends at
  // 32 of 32.
  if (hero.health > hero.maxHealth) {
    hero.maxHealth += extraMaximum;
    hero.health = hero.maxHealth;
  }
}

/** A condition sets in or lasts longer. */
export function afflict(timer: i32, turns: i32, message: string = ''): void {
  if (message != '') say(message);
  // Adds to the turns left: 10 remaining and 5 new make 15.
  game.hero.timers[timer] += turns;
  interrupt();
}

export function lasts(timer: i32): bool {
  return game.hero.timers[timer] > 0;
}

export function poisonHero(ability: i32, abilityName: string, killer: string, isDeadly: bool): void {
  if (isDeadly && between(1, 30) == 1) {
    say('The poison was deadly...');
    killHero(How.Poisoned, killer);
    return;
  }
  const abilities = game.hero.abilities;
  const loss = between(1, 3);
  say(`You feel ${abilityName == 'strength' ? 'weaker' : 'very sick'}!`);
  // Above 18 strength counts hundredths, so the loss is taken from 18: 118 with a loss of 2
  // becomes 16. Nothing falls below 3.
  abilities[ability] = max(abilities[ability] > 18 ? 18 - loss : abilities[ability] - loss, 3);
}
