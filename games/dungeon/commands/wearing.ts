// Weapons in the hand, armour on the body, rings on the fingers.

import { ITEM_CLASS, Item, ItemClass } from '../../generated/tables';
import { afflict } from '../creatures/harm';
import { Ability, Timer } from '../creatures/hero';
import { refreshWornPowers } from '../creatures/worn-powers';
import { game, Occupation } from '../game';
import { discover } from '../items/identify';
import { letterLine, packName, thingName, yourThing } from '../items/names';
import { wornAt } from '../items/pack';
import { ANY_ARMOUR, ANY_RING, ARMOUR_PLACES, Blessing, Thing, Worn } from '../items/thing';
import { dressingTurns, wearingPlace } from '../items/wearing-place';
import { hasOption } from '../options';
import { ask } from '../port/screen';
import { refuse, reportInventoryChange, say, spendTurn } from '../port/story';
import { chooseSome, chooseThing } from './choose-thing';
import { beginWork } from './occupation';

/**
 * Places are bits in the worn field of a thing, so this mask tests for all accessory places with a
 * single &.
 */
const ACCESSORIES: i32 = ANY_RING | Worn.Amulet | Worn.Eyes;

/**
 * Test and message in one: for a cursed thing it also makes the curse known and says why, so
 * callers add no text of their own. Anything else passes silently.
 */
function isStuck(thing: Thing, what: string): bool {
  if (thing.blessing != Blessing.Cursed) return false;
  thing.isBlessingKnown = true;
  say(what);
  return true;
}

/**
 * Both wieldThing and wear ask this, so a two-handed weapon and a shield exclude each other
 * whichever comes first. A kind missing from the list counts as one-handed.
 */
function isTwoHanded(kind: i32): bool {
  return (
    kind == Item.TwoHandedSword ||
    kind == Item.BattleAxe ||
    kind == Item.Quarterstaff ||
    kind == Item.DwarvishMattock ||
    kind == Item.Tsurugi
  );
}

/**
 * Only things of the weapon class can stick to the hand. An empty hand, or a cursed tool held in
 * it, doesn't hinder a change.
 */
function canChangeWeapon(): bool {
  const weapon = wornAt(Worn.Weapon);
  if (weapon == null || ITEM_CLASS[weapon.kind] != ItemClass.Weapon) return true;
  return !isStuck(weapon, "Your hand won't let go of the weapon!");
}

/**
 * Keeps one thing to a place. The former holder loses only this bit, while the new thing's worn is
 * overwritten, so it gives up any other place it had: a weapon wielded from the offhand leaves the
 * offhand empty.
 */
function setPlace(place: i32, thing: Thing | null): void {
  const former = wornAt(place);
  if (former != null) former.worn &= ~place;
  if (thing != null) thing.worn = place;
  reportInventoryChange();
}

export function wield(): bool {
  if (!canChangeWeapon()) return true;
  const choice = chooseSome(
    'wield',
    (thing) => ITEM_CLASS[thing.kind] == ItemClass.Weapon || ITEM_CLASS[thing.kind] == ItemClass.Tool,
    true,
  );
  // There are two kinds of nothing: a null choice ends the command without a change, while a
  // choice without a thing means bare hands.
  if (choice == null) return false;
  const thing = choice.thing;
  if (thing == null) {
    setPlace(Worn.Weapon, null);
    return spendTurn('You are empty handed.');
  }
  return wieldThing(thing);
}

function wieldThing(thing: Thing): bool {
  if ((thing.worn & Worn.Weapon) != 0) return refuse('You hold that already!');
  if ((thing.worn & (ANY_ARMOUR | ACCESSORIES)) != 0) return refuse('You cannot wield that!');
  if (isTwoHanded(thing.kind) && wornAt(Worn.Shield) != null)
    return refuse('That takes both hands, and one holds a shield.');
  // Has to be looked up before setPlace takes the weapon bit away. With pushweapon it moves to the
  // offhand; if the new weapon came from there, the two have changed places.
  const former = wornAt(Worn.Weapon);
  game.hero.isTwoWeapon = false;
  setPlace(Worn.Weapon, thing);
  say(letterLine(thing));
  if (hasOption('pushweapon') && former != null) {
    setPlace(Worn.Offhand, former);
    say(letterLine(former));
  }
  // The result is not needed: the thing is in the hand already, and the call is there to make a
  // curse known.
  isStuck(thing, 'It welds itself to your hand!');
  return true;
}

export function swapWeapons(): bool {
  if (!canChangeWeapon()) return true;
  // Both are looked up before either is changed, since a lookup in between could find the weapon
  // just moved. A lone weapon still moves, and leaves the hand empty.
  const weapon = wornAt(Worn.Weapon);
  const second = wornAt(Worn.Offhand);
  game.hero.isTwoWeapon = false;
  if (weapon != null) weapon.worn = Worn.Offhand;
  if (second != null) second.worn = Worn.Weapon;
  reportInventoryChange();
  say(second == null ? 'You are empty handed.' : letterLine(second));
  if (weapon != null) say(letterLine(weapon));
  else say('You have no second weapon at hand.');
  return true;
}

export function toggleTwoWeapon(): bool {
  const hero = game.hero;
  if (hero.isTwoWeapon) {
    hero.isTwoWeapon = false;
    return spendTurn('You take your first weapon again.');
  }
  if (wornAt(Worn.Weapon) == null || wornAt(Worn.Offhand) == null) say('Your hands are empty.');
  else if (wornAt(Worn.Shield) != null) say('One of your hands holds a shield.');
  else {
    hero.isTwoWeapon = true;
    return spendTurn('You take a weapon in each hand.');
  }
  return false;
}

export function fillQuiver(): bool {
  const choice = chooseSome(
    'ready',
    (thing) => ITEM_CLASS[thing.kind] == ItemClass.Weapon || ITEM_CLASS[thing.kind] == ItemClass.Gem,
    true,
  );
  if (choice == null) return false;
  // A thing already in the quiver passes, since its bit is masked out. One held or worn elsewhere
  // is refused, because setPlace would strip it of that place without further checks.
  if (choice.thing != null && (choice.thing!.worn & ~Worn.Quiver) != 0)
    return refuse('You are using that already.');
  setPlace(Worn.Quiver, choice.thing);
  return refuse(choice.thing == null ? 'Your quiver is empty now.' : letterLine(choice.thing!));
}

export function wear(): bool {
  const armour = chooseThing(
    'wear',
    (thing) => ITEM_CLASS[thing.kind] == ItemClass.Armour && thing.worn == 0,
  );
  if (armour == null) return false;
  const place = wearingPlace(armour.kind);
  if (
    place == Worn.Eyes ||
    ITEM_CLASS[armour.kind] == ItemClass.Ring ||
    ITEM_CLASS[armour.kind] == ItemClass.Amulet
  ) {
    return putOnThing(armour);
  }
  if (place == 0) return refuse('You cannot wear that!');
  if (wornAt(place) != null) return refuse(`You are already wearing ${thingName(wornAt(place)!)}.`);
  if (place == Worn.BodyArmour && wornAt(Worn.Cloak) != null)
    return refuse('The cloak has to come off first.');
  if (place == Worn.Shield && wornAt(Worn.Weapon) != null && isTwoHanded(wornAt(Worn.Weapon)!.kind))
    return refuse('Your weapon takes both hands, and none is left for a shield.');
  // Slow pieces become work over several turns, quick ones are finished at once. This method
  // leaves worn alone; finishDressing sets it.
  const turns = dressingTurns(armour.kind);
  if (turns > 1) beginWork(Occupation.Dressing, turns, armour);
  else finishDressing(armour, true);
  return true;
}

/**
 * Ends both dressing and undressing. In both halves worn changes before refreshWornPowers and the
 * inventory report, and that order must stay. The special effects at the end belong to putting on
 * alone, as the other half has returned by then.
 */
export function finishDressing(armour: Thing, isOn: bool): void {
  if (!isOn) {
    armour.worn = 0;
    refreshWornPowers();
    reportInventoryChange();
    say(`You finish taking off ${yourThing(armour)}.`);
    return;
  }
  armour.worn = wearingPlace(armour.kind);
  armour.isBonusKnown = true;
  refreshWornPowers();
  reportInventoryChange();
  say(`You are now wearing ${thingName(armour)}.`);
  if (armour.kind == Item.SpeedBoots) {
    say('Your feet grow light, and you speed up.');
    discover(armour.kind);
  } else if (armour.kind == Item.LevitationBoots) {
    say('Your feet leave the ground!');
    discover(armour.kind);
  } else if (armour.kind == Item.HelmOfOppositeAlignment) {
    game.hero.alignment = -game.hero.alignment;
    say('Your mind oscillates briefly.');
    discover(armour.kind);
  } else if (armour.kind == Item.DunceCap) {
    game.hero.abilities[Ability.Intelligence] = 6;
    say('You feel giddy.');
  }
}

/**
 * Asks only when there is a real choice: no match gives null, and a single one is returned at
 * once.
 */
function chooseWorn(verb: string, places: i32): Thing | null {
  const pack = game.hero.pack;
  let only: Thing | null = null;
  let count = 0;
  for (let i = 0; i < pack.length; i++) {
    if ((pack[i].worn & places) == 0) continue;
    only = pack[i];
    count++;
  }
  if (count <= 1) return only;
  // AssemblyScript functions can't capture locals, so the filters can't use places. Each mask has
  // its own filter over a constant, and any value other than ANY_ARMOUR is treated as ACCESSORIES.
  return places == ANY_ARMOUR
    ? chooseThing(verb, (thing) => (thing.worn & ANY_ARMOUR) != 0)
    : chooseThing(verb, (thing) => (thing.worn & ACCESSORIES) != 0);
}

export function takeOff(): bool {
  const armour = chooseWorn('take off', ANY_ARMOUR);
  if (armour == null) return refuse('Not wearing any armor.');
  return takeOffThing(armour);
}

function takeOffThing(armour: Thing): bool {
  if ((armour.worn & ANY_ARMOUR) == 0) return refuse("You don't have that on.");
  if (armour.worn == Worn.BodyArmour && wornAt(Worn.Cloak) != null)
    return refuse('The cloak has to come off first.');
  // Comes after the cloak test, so body armour under a cloak doesn't give away its curse. The
  // attempt returns true though nothing came off.
  if (isStuck(armour, "You can't.  It is cursed.")) return true;
  const turns = dressingTurns(armour.kind);
  if (turns > 1) beginWork(Occupation.Undressing, turns, armour);
  else finishDressing(armour, false);
  return true;
}

export function takeOffAll(): bool {
  let isAny = false;
  // Pieces come off at once, without the turns that takeOffThing asks for, in the order of
  // ARMOUR_PLACES. A cursed one is named and skipped, and the loop goes on.
  for (let i = 0; i < ARMOUR_PLACES.length; i++) {
    const armour = wornAt(ARMOUR_PLACES[i]);
    if (armour == null || isStuck(armour, `You can't take off ${yourThing(armour)}.  It is cursed.`))
      continue;
    finishDressing(armour, false);
    isAny = true;
  }
  if (!isAny) say('Not wearing any armor.');
  return isAny;
}

export function putOn(): bool {
  const chosen = chooseThing('put on', (thing) => {
    const itemClass = ITEM_CLASS[thing.kind];
    const isAccessory =
      itemClass == ItemClass.Ring || itemClass == ItemClass.Amulet || wearingPlace(thing.kind) == Worn.Eyes;
    return isAccessory && thing.worn == 0;
  });
  return chosen == null ? false : putOnThing(chosen);
}

/**
 * Character codes of r and l, the two keys offered in the question below.
 */
const RIGHT: i32 = 114;
const LEFT: i32 = 108;

function putOnThing(thing: Thing): bool {
  const itemClass = ITEM_CLASS[thing.kind];
  if (itemClass == ItemClass.Ring) {
    // With one finger free the ring goes there unasked: left taken means right, otherwise left.
    // Only with both free does the player decide, and an answer other than r or l leaves before
    // anything has changed.
    let place = wornAt(Worn.LeftRing) == null ? Worn.LeftRing : Worn.RightRing;
    if (wornAt(Worn.LeftRing) != null && wornAt(Worn.RightRing) != null)
      return refuse('Both your ring-fingers are taken.');
    if (wornAt(Worn.LeftRing) == null && wornAt(Worn.RightRing) == null) {
      const answer = ask('Which ring-finger, Right or Left?', 'rl', 0);
      if (answer == RIGHT) place = Worn.RightRing;
      else if (answer != LEFT) return false;
    }
    thing.worn = place;
  } else if (itemClass == ItemClass.Amulet) {
    if (wornAt(Worn.Amulet) != null) return refuse('You are already wearing an amulet.');
    thing.worn = Worn.Amulet;
    applyAmulet(thing);
  } else if (wearingPlace(thing.kind) == Worn.Eyes) {
    thing.worn = Worn.Eyes;
    if (thing.kind != Item.Lenses) {
      say('Everything goes dark.');
      game.hero.timers[Timer.Blind] = 100000;
    }
  } else return refuse('You cannot put that on!');
  applyRing(thing, 1);
  refreshWornPowers();
  reportInventoryChange();
  return spendTurn(letterLine(thing));
}

function applyAmulet(amulet: Thing): void {
  if (amulet.kind == Item.AmuletOfStrangulation) {
    afflict(Timer.Strangled, 6, 'It constricts your throat!');
    discover(amulet.kind);
  } else if (amulet.kind == Item.AmuletOfRestfulSleep) afflict(Timer.Asleep, 10);
  else if (amulet.kind == Item.AmuletOfChange) {
    game.hero.isFemale = !game.hero.isFemale;
    say(`You are a ${game.hero.isFemale ? 'woman' : 'man'} now!`);
    discover(amulet.kind);
  }
}

/**
 * Direction is 1 for putting on and -1 for removing. A ring with bonus -2 lowers the ability by 2
 * and later gives the 2 back, which balances only if the bonus stays the same while it is worn.
 */
function applyRing(ring: Thing, direction: i32): void {
  const abilities = game.hero.abilities;
  if (ring.kind == Item.RingGainStrength) abilities[Ability.Strength] += direction * ring.bonus;
  else if (ring.kind == Item.RingGainConstitution) abilities[Ability.Constitution] += direction * ring.bonus;
  else if (ring.kind == Item.RingAdornment) abilities[Ability.Charisma] += direction * ring.bonus;
  else return;
  ring.isBonusKnown = true;
  discover(ring.kind);
}

export function removeAccessory(): bool {
  const thing = chooseWorn('remove', ACCESSORIES);
  if (thing == null) return refuse('Not wearing any accessories.');
  if ((thing.worn & ACCESSORIES) == 0) return refuse("You don't have that on.");
  if (isStuck(thing, "You can't remove it.  It is cursed.")) return true;
  // Undoes the very long blindness set by putOnThing, which lenses don't cause. The timer gets 1
  // rather than 0, so it still has a turn to run, while strangling is cleared at once.
  if (thing.worn == Worn.Eyes && thing.kind != Item.Lenses) game.hero.timers[Timer.Blind] = 1;
  if (thing.kind == Item.AmuletOfStrangulation) game.hero.timers[Timer.Strangled] = 0;
  applyRing(thing, -1);
  thing.worn = 0;
  refreshWornPowers();
  reportInventoryChange();
  return spendTurn(`You were wearing ${packName(thing)}.`);
}
