// What each calling and people learns as it grows.
import { game } from '../game';
import { say } from '../port/story';
import { Power } from './hero';

class Gain {
  constructor(
    readonly role: i32,
    readonly level: i32,
    readonly power: i32,
    readonly message: string,
  ) {}
}

/**
 * The first number is an index into ROLES, so 5 is the Monk; reordering that table would hand
 * these powers to other callings. One entry may carry several powers joined by bits.
 */
const GAINS: StaticArray<Gain> = [
  new Gain(0, 1, Power.Speed, ''),
  new Gain(1, 1, Power.PoisonResistance, ''),
  new Gain(1, 7, Power.Speed, 'You feel quick!'),
  new Gain(1, 15, Power.Stealth, 'You feel stealthy!'),
  new Gain(2, 7, Power.Speed, 'You feel quick!'),
  new Gain(2, 15, Power.Warning, 'You feel sensitive!'),
  new Gain(3, 1, Power.PoisonResistance, ''),
  new Gain(3, 15, Power.SleepResistance, 'You feel awake!'),
  new Gain(4, 7, Power.Speed, 'You feel quick!'),
  new Gain(5, 1, Power.Speed | Power.SleepResistance | Power.SeeInvisible, ''),
  new Gain(5, 3, Power.PoisonResistance, 'You feel healthy!'),
  new Gain(5, 5, Power.Stealth, 'You feel stealthy!'),
  new Gain(5, 7, Power.Warning, 'You feel sensitive!'),
  new Gain(5, 9, Power.Searching, 'You feel perceptive!'),
  new Gain(5, 11, Power.FireResistance, 'You feel cool!'),
  new Gain(5, 13, Power.ColdResistance, 'You feel warm!'),
  new Gain(6, 15, Power.Warning, 'You feel sensitive!'),
  new Gain(7, 1, Power.Stealth, ''),
  new Gain(7, 10, Power.Searching, 'You feel perceptive!'),
  new Gain(8, 1, Power.Searching, ''),
  new Gain(8, 7, Power.Stealth, 'You feel stealthy!'),
  new Gain(8, 15, Power.SeeInvisible, 'Your vision becomes sharp!'),
  new Gain(9, 1, Power.Speed, ''),
  new Gain(9, 15, Power.Stealth, 'You feel stealthy!'),
  new Gain(10, 10, Power.Searching, 'You feel perceptive!'),
  new Gain(10, 20, Power.PoisonResistance, 'You feel hardy!'),
  new Gain(11, 1, Power.ColdResistance | Power.Stealth, ''),
  new Gain(11, 7, Power.Speed, 'You feel quick!'),
  new Gain(12, 15, Power.Warning, 'You feel sensitive!'),
  new Gain(12, 17, Power.TeleportControl, 'You feel in control!'),
];

/**
 * Goes through the whole table and not only the level just reached, so several levels gained at
 * once are caught up in one call, and calling it again changes nothing. Nothing is taken away here
 * when the level falls.
 */
export function gainRolePowers(): void {
  const hero = game.hero;
  for (let i = 0; i < GAINS.length; i++) {
    const gain = GAINS[i];
    // The whole mask is compared, because an entry can hold several powers: a hero who has just
    // one of the three still gets the others. Only his own powers are looked at, so a power lent
    // by something he wears doesn't hold back the lasting one.
    if (gain.role != hero.role || gain.level > hero.level || (hero.powers & gain.power) == gain.power)
      continue;
    hero.powers |= gain.power;
    if (gain.message != '') say(gain.message);
  }
}
