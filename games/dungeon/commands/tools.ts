// Applying tools: digging, unlocking, light, and the odd gadget.
import { ITEM_CLASS, ITEM_NAME, Item, ItemClass, MONSTER_NAME } from '../../generated/tables';
import { afflict, healHero, hurtHero, lasts } from '../creatures/harm';
import { Ability, Power, Timer } from '../creatures/hero';
import { freeCellNear } from '../creatures/make-monster';
import { monsterSubject } from '../creatures/monster-names';
import { hasPower } from '../creatures/powers';
import { game, Occupation } from '../game';
import { discover } from '../items/identify';
import { digAlong } from '../items/magic';
import { findThing, randomKind } from '../items/make-thing';
import { theThing, thingName, yourThing, yourThingDoes } from '../items/names';
import { takeIntoPack, useUp, wornAt } from '../items/pack';
import { Blessing, Thing, Worn } from '../items/thing';
import { wearingPlace } from '../items/wearing-place';
import { confirm } from '../port/screen';
import { refuse, reportInventoryChange, say, spendTurn } from '../port/story';
import { below, between, oneIn, percent } from '../random';
import { capital } from '../words';
import { isInside, monsterAt, placeMonster, setTerrain, terrainAt, thingsAt } from '../world/level';
import { isWall, Terrain } from '../world/terrain';
import { chooseThing } from './choose-thing';
import { askDirection, Direction, isHere, targetX, targetY } from './keys';
import { beginWork } from './occupation';
import { isContainer, openContainer } from './pickup';
import { putOn, wield } from './wearing';

/**
 * Set by dig and read by finishDigging, which works out the target cell only when the work is
 * done.
 */
let digging: Direction | null = null;
/**
 * The door being worked on; finishUnlocking looks at this cell only while lockedBox is null.
 */
let lockX: i32 = 0;
let lockY: i32 = 0;
/**
 * The box that pickLock or force has chosen. For finishUnlocking, null means that the work is on a
 * door.
 */
let lockedBox: Thing | null = null;

/**
 * Takes the tool in hand, checks the aim and starts the work; the map itself changes only in
 * finishDigging.
 */
function dig(tool: Thing): bool {
  const direction = askDirection('Dig in what direction?');
  if (direction == null || isHere(direction)) return false;
  // Wielding comes before the target is checked, so the tool stays in hand even if the rock turns
  // out to be out of reach. A cursed weapon blocks the change and ends the attempt here.
  if ((tool.worn & Worn.Weapon) == 0) {
    const weapon = wornAt(Worn.Weapon);
    if (weapon != null && weapon.blessing == Blessing.Cursed)
      return spendTurn("Your hand won't let go of the weapon!");
    // The old weapon gives up its place first, so that two things are not marked as wielded at
    // once.
    if (weapon != null) weapon.worn = 0;
    tool.worn = Worn.Weapon;
    reportInventoryChange();
    say(`You are now wielding the ${ITEM_NAME[tool.kind]}.`);
  }
  // Only digging sideways needs rock, a wall or a shut door as its target; up and down skip this
  // test.
  if (direction.dz == 0) {
    const terrain = terrainAt(game.level, targetX(direction), targetY(direction));
    const isHard =
      terrain == Terrain.Stone ||
      isWall(terrain) ||
      terrain == Terrain.SecretDoor ||
      terrain == Terrain.ClosedDoor ||
      terrain == Terrain.LockedDoor;
    if (!isHard) return refuse('You cannot reach the rock from here.');
  }
  digging = direction;
  say(`You start digging${direction.dz > 0 ? ' downward.' : '.'}`);
  beginWork(Occupation.Digging, direction.dz > 0 ? 10 : 5, tool);
  return true;
}

/**
 * Carries out the dig that was started earlier, and does nothing if no direction was ever stored.
 */
export function finishDigging(): void {
  const direction = digging;
  if (direction == null) return;
  // Vertical digging is left to digAlong and does not touch the neighbouring cells handled below.
  if (direction.dz != 0) {
    digAlong(0, 0, direction.dz);
    return;
  }
  const x = targetX(direction);
  const y = targetY(direction);
  // Only columns 2 to 76 and rows 2 to 19 can be dug, which keeps a border around the map: x = 1
  // is refused and x = 2 gives way. The test stands before the terrain is read or changed.
  if (x < 2 || x > 76 || y < 2 || y > 19) {
    say('This rock is harder than your tool.');
    return;
  }
  const terrain = terrainAt(game.level, x, y);
  // Stone turns into corridor; whatever else stood there, such as a wall or a shut door, becomes
  // an open doorway.
  setTerrain(game.level, x, y, terrain == Terrain.Stone ? Terrain.Corridor : Terrain.Doorway);
  say(terrain == Terrain.Stone ? 'You dig a way through the rock.' : 'You dig a way through the wall.');
}

function pickLock(tool: Thing): bool {
  const direction = askDirection();
  if (direction == null) return false;
  // A box left over from earlier work has to be forgotten, or finishUnlocking would turn its lock
  // instead of the door's.
  lockedBox = null;
  if (isHere(direction)) {
    const here = thingsAt(game.level, game.hero.x, game.hero.y);
    for (let i = 0; i < here.length; i++) {
      if (here[i].kind != Item.Chest && here[i].kind != Item.LargeBox) continue;
      const question = here[i].isLocked ? 'unlock it?' : 'lock it?';
      if (!confirm(`There is ${thingName(here[i])} here; ${question}`)) return false;
      lockedBox = here[i];
    }
    if (lockedBox == null) return refuse('There is no lock here.');
  } else {
    lockX = targetX(direction);
    lockY = targetY(direction);
    // A place off the map counts as stone, so it ends in the refusal below without being looked
    // up.
    const terrain = isInside(lockX, lockY) ? terrainAt(game.level, lockX, lockY) : Terrain.Stone;
    if (terrain != Terrain.ClosedDoor && terrain != Terrain.LockedDoor)
      return refuse(
        terrain == Terrain.OpenDoor ? 'The door has to be shut for that.' : 'You see no door there.',
      );
    if (!confirm(terrain == Terrain.LockedDoor ? 'Unlock it?' : 'Lock it?')) return false;
  }
  // A skeleton key has an upper bound of 5 where the other tools have 12, so it tends to finish
  // sooner.
  beginWork(Occupation.Unlocking, between(2, tool.kind == Item.SkeletonKey ? 5 : 12), tool);
  return true;
}

/**
 * Turns the lock the other way, going by its state at the end of the work and not by the question
 * asked at the start.
 */
export function finishUnlocking(): void {
  if (lockedBox != null) {
    lockedBox!.isLocked = !lockedBox!.isLocked;
    // The flag has already been flipped here, so true means that the box was just locked.
    say(`You succeed in ${lockedBox!.isLocked ? 'locking' : 'unlocking'} it.`);
    return;
  }
  // Remembered before the terrain changes, because both the new terrain and the message depend on
  // the old state.
  const wasLocked = terrainAt(game.level, lockX, lockY) == Terrain.LockedDoor;
  setTerrain(game.level, lockX, lockY, wasLocked ? Terrain.ClosedDoor : Terrain.LockedDoor);
  say(`You succeed in ${wasLocked ? 'unlocking' : 'locking'} it.`);
}

export function force(): bool {
  const weapon = wornAt(Worn.Weapon);
  if (weapon == null) return refuse('That takes a tool in your hand.');
  const here = thingsAt(game.level, game.hero.x, game.hero.y);
  for (let i = 0; i < here.length; i++) {
    // Boxes that are already open to the hand are passed over, so the question concerns the first
    // locked one. Answering no ends the command without asking about others.
    if ((here[i].kind != Item.Chest && here[i].kind != Item.LargeBox) || !here[i].isLocked) continue;
    if (!confirm(`Break the lock of ${theThing(here[i])}?`)) return false;
    lockedBox = here[i];
    say(`You set your ${ITEM_NAME[weapon.kind]} under the lid and lean on it.`);
    beginWork(Occupation.Forcing, between(3, 10), weapon);
    return true;
  }
  return refuse('Nothing here has a lock to break.');
}

/**
 * Unlike finishUnlocking this only clears the lock and cannot set it, so a box that was unlocked
 * meanwhile stays unlocked.
 */
export function finishForcing(): void {
  if (lockedBox != null) lockedBox!.isLocked = false;
  say('The lock gives way.');
}

/**
 * A burning lamp can be put out whatever its age, since that case comes first; lighting one needs
 * an age above 0. A refusal leaves before the inventory report, as nothing has changed.
 */
function toggleLight(lamp: Thing): bool {
  if (lamp.isLit) {
    lamp.isLit = false;
    say(`${yourThingDoes(lamp, 'is', 'are')} now off.`);
  } else if (lamp.age <= 0) {
    return refuse(`${yourThingDoes(lamp, 'is', 'are')} spent.`);
  } else {
    lamp.isLit = true;
    say(`${yourThingDoes(lamp, 'is', 'are')} now on.`);
  }
  reportInventoryChange();
  return true;
}

/**
 * Eases one trouble per use, the first in the list that is running, so the order of the list is
 * the order of urgency.
 */
function useHorn(): void {
  const hero = game.hero;
  const troubles: StaticArray<i32> = [
    Timer.Ill,
    Timer.FoodPoisoned,
    Timer.Blind,
    Timer.Hallucinating,
    Timer.Confused,
    Timer.Stunned,
  ];
  for (let i = 0; i < troubles.length; i++) {
    if (hero.timers[troubles[i]] <= 0) continue;
    // The timer is cut to 1, not cleared. With Ill at 20 and Blind at 50, one use leaves Ill at 1
    // and Blind at 50, and a later use reaches Blind only once Ill is down to 0.
    hero.timers[troubles[i]] = 1;
    say('This makes you feel better!');
    return;
  }
  say('Nothing happens.');
}

function useCamera(camera: Thing): bool {
  const direction = askDirection();
  if (direction == null) return false;
  // The direction is asked before the charges are looked at, so the player learns that the camera
  // is empty only after aiming.
  if (camera.bonus <= 0) return spendTurn('Nothing happens.');
  // The charge is spent whether the flash meets the hero, a monster or an empty place.
  camera.bonus--;
  const monster = monsterAt(game.level, targetX(direction), targetY(direction));
  if (isHere(direction)) {
    afflict(Timer.Blind, between(5, 20), 'You take a picture.  The flash blinds you!');
  } else if (monster != null) {
    monster.blinded = between(10, 40);
    monster.fleeing = between(5, 20);
    say(`${monsterSubject(monster)} blinks in the flash, and sees nothing more!`);
  } else say('The flash lights up an empty place.');
  return true;
}

function listenTo(): bool {
  const direction = askDirection();
  if (direction == null) return false;
  const monster = monsterAt(game.level, targetX(direction), targetY(direction));
  if (isHere(direction)) say('Your heart beats.');
  else if (monster == null) say('You hear nothing special.');
  else {
    say(
      `Status of ${MONSTER_NAME[monster.kind]}: level ${monster.level}, HP ${monster.health}(${monster.maxHealth}).`,
    );
  }
  // Listening gives false on every path, while a camera flash gives true.
  return false;
}

function playMusic(tool: Thing): void {
  const monsters = game.level.monsters;
  if (tool.kind == Item.TinWhistle) say('A shrill whistle rings out.');
  else if (tool.kind == Item.MagicWhistle) {
    say('A whistle rings out, and somebody listens.');
    discover(tool.kind);
    for (let i = 0; i < monsters.length; i++) {
      // A cell of -1 stands both for a monster that is not tame and for a tame one that finds no
      // room; either stays where it is. The cell is sought anew for each pet, after the one before
      // has been placed.
      const cell = monsters[i].isTame ? freeCellNear(game.level, game.hero.x, game.hero.y, 3) : -1;
      if (cell < 0) continue;
      placeMonster(monsters[i], cell);
    }
  } else if (tool.kind == Item.LeatherDrum || tool.kind == Item.DrumOfEarthquake) {
    afflict(Timer.Deaf, between(5, 20), 'The walls shake with your drumming!');
    // The drum frightens the whole level, tame monsters included, with no regard to distance.
    for (let i = 0; i < monsters.length; i++) monsters[i].fleeing = between(5, 15);
  } else if (tool.kind == Item.Bell || tool.kind == Item.BellOfOpening) say('The bell rings.');
  else say('You produce a pleasant melody.');
}

/**
 * Lets through two whole classes and two single kinds; wands are among them because applying one
 * means breaking it.
 */
function isTool(thing: Thing): bool {
  const itemClass = ITEM_CLASS[thing.kind];
  return (
    itemClass == ItemClass.Tool ||
    itemClass == ItemClass.Wand ||
    thing.kind == Item.CreamPie ||
    thing.kind == Item.Axe
  );
}

/**
 * Sorts the chosen thing from the special to the general: containers and eyewear first, then
 * single kinds, then wands. A tool that nothing has claimed by the end is played as an instrument,
 * so a new tool needs its own case to avoid that.
 */
export function apply(): bool {
  const tool = chooseThing('use or apply', isTool);
  if (tool == null) return false;
  if (isContainer(tool.kind)) return openContainer(tool);
  if (wearingPlace(tool.kind) == Worn.Eyes) {
    return putOn();
  }
  switch (tool.kind) {
    case Item.PickAxe:
    case Item.DwarvishMattock:
      return dig(tool);
    case Item.SkeletonKey:
    case Item.LockPick:
    case Item.CreditCard:
      return pickLock(tool);
    case Item.OilLamp:
    case Item.BrassLantern:
    case Item.MagicLamp:
    case Item.TallowCandle:
    case Item.WaxCandle:
      return toggleLight(tool);
    case Item.UnicornHorn:
      useHorn();
      return true;
    case Item.ExpensiveCamera:
      return useCamera(tool);
    case Item.Stethoscope:
      return listenTo();
    case Item.Mirror:
      // Blindness hides the face altogether; otherwise the answer turns on a third of full health.
      // With a maximum of 30, 9 looks awful and 10 does not.
      say(
        lasts(Timer.Blind)
          ? "You can't see your face."
          : `You look ${game.hero.health < game.hero.maxHealth / 3 ? 'awful' : 'as beautiful as ever'}.`,
      );
      return true;
    case Item.CrystalBall:
      // The higher the intelligence, the fewer rolls exceed it, so a clever hero is confused less
      // often.
      if (below(20) > game.hero.abilities[Ability.Intelligence]) {
        afflict(Timer.Confused, 10, 'You gaze too deeply, and your head spins.');
      } else say('You see something in the crystal ball: a door, a stair, and yourself beyond.');
      return true;
    case Item.BagOfTricks: {
      // The bonus serves as the number of charges here, as it does for the camera, the horn of
      // plenty and wands; at 0 or below nothing happens and none is taken.
      if (tool.bonus <= 0) return spendTurn('Nothing happens.');
      tool.bonus--;
      say('It bites you!');
      hurtHero(between(1, 10), 'bag of tricks');
      return true;
    }
    case Item.HornOfPlenty: {
      if (tool.bonus <= 0) return spendTurn('Nothing happens.');
      tool.bonus--;
      const food = findThing(randomKind(ItemClass.Food));
      say(`${capital(thingName(food))} ${food.count == 1 ? 'spills' : 'spill'} out.`);
      takeIntoPack(food);
      return true;
    }
    case Item.Towel:
      return spendTurn('Your face feels clean now.');
    case Item.CanOfGrease:
      return spendTurn('Your hands are greasy now.');
    case Item.TinningKit:
    case Item.TinOpener:
      return refuse('You have nothing to open or to tin here.');
    case Item.Axe:
      return wield();
    case Item.MagicMarker:
      return refuse('You have nothing to write on.');
    default:
      break;
  }
  if (ITEM_CLASS[tool.kind] == ItemClass.Wand) return breakWand(tool);
  if (ITEM_CLASS[tool.kind] != ItemClass.Tool) return refuse('Nobody has told you what that is good for.');
  playMusic(tool);
  return true;
}

function breakWand(wand: Thing): bool {
  if (!confirm(`Break ${yourThing(wand)} for good?`)) return false;
  say('You break the wand over your knee!');
  // Read before the wand is used up, so the blast does not depend on what useUp leaves of it.
  const charges = wand.bonus;
  useUp(wand);
  if (charges <= 0) say('But nothing else happens...');
  else {
    say('Its force crashes down around you!');
    // Each charge is worth 4 points of damage, so a wand with 5 charges deals 20. Magic resistance
    // spares the hero all of it, though the wand is still lost.
    if (!hasPower(Power.MagicResistance)) hurtHero(charges * 4, 'magical explosion');
  }
  return true;
}

export function rub(): bool {
  const thing = chooseThing(
    'rub',
    (lamp) =>
      lamp.kind == Item.OilLamp ||
      lamp.kind == Item.MagicLamp ||
      lamp.kind == Item.BrassLantern ||
      ITEM_CLASS[lamp.kind] == ItemClass.Gem,
  );
  if (thing == null) return false;
  // A magic lamp heals one time in three; in the other cases it falls through to the same even
  // chance of smoke as an ordinary lamp or a gem.
  if (thing.kind == Item.MagicLamp && oneIn(3)) {
    say('Smoke curls out.  It smells of far lands.');
    healHero(10);
  } else say(percent(50) ? 'Smoke curls out.' : 'Nothing happens.');
  return true;
}

export function tip(): bool {
  const box = chooseThing('tip', (thing) => isContainer(thing.kind));
  if (box == null) return false;
  // The kind is tested again here, so that contents are read only from a container.
  if (!isContainer(box.kind)) return refuse('Nothing happens.');
  if (box.contents.length == 0) return spendTurn('It is empty.');
  say('Objects spill out:');
  for (let i = 0; i < box.contents.length; i++) {
    const thing = box.contents[i];
    say(`${thingName(thing)},`);
    spill(thing);
  }
  // Emptied only after the loop, because the loop walks this same list. Without this step the
  // things would lie on the floor and still be in the box.
  box.contents.length = 0;
  return true;
}

/**
 * Puts a thing on the floor under the hero, clearing its letter and setting its place before the
 * level takes it in. It does not remove the thing from its container; tip does that afterwards.
 */
function spill(thing: Thing): void {
  thing.letter = 0;
  thing.x = game.hero.x;
  thing.y = game.hero.y;
  game.level.things.push(thing);
}
