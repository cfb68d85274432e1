// What rings, amulets and armour do for the hero while he wears them.
import { Item } from '../../generated/tables';
import { game } from '../game';
import { ANY_ARMOUR, ANY_RING, Thing, Worn } from '../items/thing';
import { Power } from './hero';
import { setWornPowers } from './powers';

function powersOf(thing: Thing): i32 {
  switch (thing.kind) {
    case Item.RingRegeneration:
      return Power.Regeneration;
    case Item.RingSearching:
      return Power.Searching;
    case Item.RingStealth:
    case Item.ElvenCloak:
    case Item.ElvenBoots:
      return Power.Stealth;
    case Item.RingLevitation:
    case Item.LevitationBoots:
      return Power.Levitation;
    case Item.RingHunger:
      return Power.Hunger;
    case Item.RingAggravateMonster:
      return Power.Aggravation;
    case Item.RingConflict:
      return Power.Conflict;
    case Item.RingWarning:
      return Power.Warning;
    case Item.RingPoisonResistance:
    case Item.AmuletVersusPoison:
    case Item.GreenDragonScaleMail:
    case Item.GreenDragonScales:
      return Power.PoisonResistance;
    case Item.RingFireResistance:
    case Item.RedDragonScaleMail:
    case Item.RedDragonScales:
      return Power.FireResistance;
    case Item.RingColdResistance:
    case Item.WhiteDragonScaleMail:
    case Item.WhiteDragonScales:
      return Power.ColdResistance;
    case Item.RingShockResistance:
    case Item.BlueDragonScaleMail:
    case Item.BlueDragonScales:
      return Power.ShockResistance;
    case Item.OrangeDragonScaleMail:
    case Item.OrangeDragonScales:
      return Power.SleepResistance;
    case Item.YellowDragonScaleMail:
    case Item.YellowDragonScales:
      return Power.StoneResistance;
    case Item.RingFreeAction:
      return Power.FreeAction;
    case Item.RingSlowDigestion:
      return Power.SlowDigestion;
    case Item.RingTeleportation:
      return Power.Teleporting;
    case Item.RingTeleportControl:
      return Power.TeleportControl;
    case Item.RingPolymorphControl:
      return Power.PolymorphControl;
    case Item.RingInvisibility:
    case Item.CloakOfInvisibility:
      return Power.Invisibility;
    case Item.RingSeeInvisible:
      return Power.SeeInvisible;
    case Item.AmuletOfEsp:
    case Item.HelmOfTelepathy:
      return Power.Telepathy;
    case Item.AmuletOfLifeSaving:
      return Power.LifeSaving;
    case Item.AmuletOfReflection:
    case Item.ShieldOfReflection:
    case Item.SilverDragonScaleMail:
    case Item.SilverDragonScales:
      return Power.Reflection;
    case Item.CloakOfMagicResistance:
    case Item.GrayDragonScaleMail:
    case Item.GrayDragonScales:
      return Power.MagicResistance;
    case Item.SpeedBoots:
      return Power.Speed;
    default:
      return 0;
  }
}

export function refreshWornPowers(): void {
  const pack = game.hero.pack;
  let powers = 0;
  for (let i = 0; i < pack.length; i++) {
    const thing = pack[i];
    if ((thing.worn & (ANY_ARMOUR | ANY_RING | Worn.Amulet)) != 0) powers |= powersOf(thing);
  }
  setWornPowers(powers);
}
