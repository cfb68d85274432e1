// What wears off, sets in or kills with time.
import { game, How, KillerFormat } from '../game';
import { say } from '../port/story';
import { between, oneIn } from '../random';
import { flitHero } from './attack-effects';
import { burdenState, Hunger, hungerState } from './burden';
import { afflict, endGame, hurtHero, interrupt, killHero, lasts } from './harm';
import { Ability, Power, Timer } from './hero';
import { hasPower } from './powers';

/** By `Timer`: what the hero notices when it is over. */
const ENDS: StaticArray<string> = [
  'You can see again.',
  'You feel less confused now.',
  'You feel a bit steadier now.',
  'The colours settle down again.',
  'You can hear again.',
  'The ground has you back.',
  'Your steps are no longer than before.',
  'You are no longer invisible.',
  '',
  'You can move again.',
  'You wake up.',
  '',
  '',
  '',
  '',
  '',
  'Your legs feel better.',
  '',
  'The golden light around you fades.',
];

/**
 * Gets the count after this turn's step, so a timer set to 5 gives its first warning on the next
 * run.
 */
function warnOfPetrifying(turnsLeft: i32): void {
  if (turnsLeft == 4) say('Your limbs are stiffening.');
  else if (turnsLeft == 3) say('Arms and legs are stone now.');
  else if (turnsLeft == 2) say('You are a statue now.');
}

/**
 * Runs once, when a timer reaches 0. The first five cases are deadly; the rest interrupt the hero
 * and take their words from `ENDS`, where an empty entry passes in silence.
 */
function finish(timer: i32): void {
  switch (timer) {
    case Timer.Stoning:
      killHero(How.Petrified, 'petrification', KillerFormat.Name);
      return;
    case Timer.Slimed:
      say('Nothing is left of you but slime.');
      killHero(How.Slimed, 'slime', KillerFormat.Name);
      return;
    case Timer.FoodPoisoned:
      say('You die from the bad food.');
      killHero(How.Poisoned, 'food poisoning', KillerFormat.Name);
      return;
    case Timer.Ill:
      say('You die from the fever.');
      killHero(How.Poisoned, 'a terminal illness', KillerFormat.Name);
      return;
    case Timer.Strangled:
      say('You suffocate.');
      killHero(How.Choked, 'strangulation', KillerFormat.Name);
      return;
    default:
      interrupt();
      // Prayer holds the hero with the same timer as paralysis, so its end needs other words.
      if (timer == Timer.Paralysed && game.isPraying) say('You finish your prayer.');
      else if (ENDS[timer] != '') say(ENDS[timer]);
  }
}

function runTimers(): void {
  const timers = game.hero.timers;
  for (let timer = 0; timer < Timer.Count; timer++) {
    // Timers at rest are skipped; otherwise `finish` would be reached again for what is long over.
    if (timers[timer] <= 0) continue;
    timers[timer]--;
    if (timer == Timer.Stoning) warnOfPetrifying(timers[timer]);
    if (timers[timer] == 0) finish(timer);
  }
}

function digest(): void {
  const hero = game.hero;
  const before = hungerState();
  // Nutrition falls by 1 a turn, or by 1 in twenty turns with slow digestion. The three lines
  // below each add 1 every second turn: over twenty turns that is 20 without any of them and 50
  // with all.
  if (!hasPower(Power.SlowDigestion) || game.turn % 20 == 0) hero.nutrition--;
  if (hasPower(Power.Hunger) && game.turn % 2 == 0) hero.nutrition--;
  if (hasPower(Power.Regeneration) && game.turn % 2 == 0) hero.nutrition--;
  if (burdenState() > 1 && game.turn % 2 == 0) hero.nutrition--;
  const after = hungerState();
  // Speaks only when the state changes, not on every hungry turn.
  if (after != before) {
    interrupt();
    if (after == Hunger.Hungry) say('Your stomach growls.');
    if (after == Hunger.Weak) say('Hunger makes you weak.');
  }
  if (after != Hunger.Fainting) return;
  // Constitution moves the limit: with 12 the hero starves once nutrition is below -220.
  if (hero.nutrition < -100 - 10 * hero.abilities[Ability.Constitution]) {
    say('You die from starvation.');
    endGame(How.Starved, 'starvation', KillerFormat.Name);
    hero.health = 0;
  } else if (!lasts(Timer.Asleep) && oneIn(20)) {
    afflict(Timer.Asleep, between(3, 10), 'Hunger takes your senses.');
  }
}

function regenerate(): void {
  const hero = game.hero;
  if (hero.health < hero.maxHealth && hero.health > 0) {
    // Turns per point of health: 11 at level 1 (42 / 3 - 3), 4 from level 4 on, and 3 from level
    // 10 on. The regeneration power ignores the pause.
    const pause = hero.level > 9 ? 3 : max(42 / (hero.level + 2) - 3, 4);
    if (hasPower(Power.Regeneration) || game.turn % pause == 0) hero.health++;
    if (hero.health == hero.maxHealth) interrupt();
  }
  // Level and Wisdom shorten the wait for energy, down to 4 turns: level 1 with Wisdom 10 waits
  // 27.
  const rest = max(38 - hero.level - hero.abilities[Ability.Wisdom], 4);
  if (hero.energy < hero.maxEnergy && game.turn % rest == 0) hero.energy++;
}

/** Once a turn. */
export function passHeroTurn(): void {
  // Timers come first, and a set `game.ending` stops the turn after them and again after
  // digestion, so that a finished hero is neither starved nor healed.
  runTimers();
  if (game.ending != null) return;
  digest();
  if (game.ending != null) return;
  regenerate();
  if (hasPower(Power.Teleporting) && oneIn(85)) flitHero();
  if (lasts(Timer.Strangled) && oneIn(3)) say('You gasp for air.');
  // Luck, good or bad, drifts one step towards 0 whenever the turn is a multiple of 600.
  if (game.hero.luck != 0 && game.turn % 600 == 0) game.hero.luck += game.hero.luck > 0 ? -1 : 1;
}

/**
 * Resistance takes away all of the damage, not a part.
 */
export function burn(damage: i32, killer: string): void {
  if (hasPower(Power.FireResistance)) say('You feel mildly warm.');
  else hurtHero(damage, killer, How.Burned);
}
