// What rings, amulets and armour do for the hero while he wears them.
import { ITEM_NAME } from '../../generated/tables';
import { game } from '../game';
import { ANY_ARMOUR, ANY_RING, Thing, Worn } from '../items/thing';
import { Power } from './hero';
import { setWornPowers } from './powers';

class Gift {
  constructor(
    readonly power: i32,
    /** Words in the names of the things that grant it. */
    readonly words: string,
  ) {}
}

/**
 * The phrases are parted by commas without spaces, as the pieces are not trimmed, and they must
 * match the case of the item names. A longer phrase such as one with "ring of" keeps a power from
 * going to other things that share the last word.
 */
const GIFTS: StaticArray<Gift> = [
  new Gift(Power.Regeneration, 'regeneration'),
  new Gift(Power.Searching, 'searching'),
  new Gift(Power.Stealth, 'stealth,elven cloak,elven boots'),
  new Gift(Power.Levitation, 'levitation'),
  new Gift(Power.Hunger, 'hunger'),
  new Gift(Power.Aggravation, 'aggravate monster'),
  new Gift(Power.Conflict, 'conflict'),
  new Gift(Power.Warning, 'warning'),
  new Gift(Power.PoisonResistance, 'poison resistance,versus poison,green dragon'),
  new Gift(Power.FireResistance, 'fire resistance,red dragon'),
  new Gift(Power.ColdResistance, 'cold resistance,white dragon'),
  new Gift(Power.ShockResistance, 'ring of shock resistance,blue dragon'),
  new Gift(Power.SleepResistance, 'orange dragon'),
  new Gift(Power.StoneResistance, 'yellow dragon'),
  new Gift(Power.FreeAction, 'free action'),
  new Gift(Power.SlowDigestion, 'slow digestion'),
  new Gift(Power.Teleporting, 'ring of teleportation'),
  new Gift(Power.TeleportControl, 'teleport control'),
  new Gift(Power.PolymorphControl, 'polymorph control'),
  new Gift(Power.Invisibility, 'ring of invisibility,cloak of invisibility'),
  new Gift(Power.SeeInvisible, 'see invisible'),
  new Gift(Power.Telepathy, 'ESP,telepathy'),
  new Gift(Power.LifeSaving, 'life saving'),
  new Gift(Power.Reflection, 'reflection,silver dragon'),
  new Gift(Power.MagicResistance, 'magic resistance,gray dragon'),
  new Gift(Power.Speed, 'speed boots'),
];

/**
 * Works from the name in the item table. Every phrase found in it adds its bit, so one thing can
 * grant several powers, and two phrases for the same power do no harm.
 */
function powersOf(thing: Thing): i32 {
  const name = ITEM_NAME[thing.kind];
  let powers = 0;
  for (let i = 0; i < GIFTS.length; i++) {
    const words = GIFTS[i].words.split(',');
    for (let j = 0; j < words.length; j++) if (name.includes(words[j])) powers |= GIFTS[i].power;
  }
  return powers;
}

/**
 * Call it after any change in what is worn. The set is built anew from nothing, so taking off one
 * of two things that grant the same power leaves that power in place.
 */
export function refreshWornPowers(): void {
  const pack = game.hero.pack;
  let powers = 0;
  for (let i = 0; i < pack.length; i++) {
    const thing = pack[i];
    // Carrying a thing is not enough: it must be worn as armour, ring or amulet. Any other bit in
    // worn is ignored.
    if ((thing.worn & (ANY_ARMOUR | ANY_RING | Worn.Amulet)) != 0) powers |= powersOf(thing);
  }
  // Replaces the former set as a whole, which is how the powers of things taken off disappear. The
  // hero's own powers are kept apart and stay untouched.
  setWornPowers(powers);
}
