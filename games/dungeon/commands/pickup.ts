// Picking up and putting down.

import { BUILD, BUILD_SLASHEM, ITEM_CLASS, ITEM_WEIGHT, Item, ItemClass } from '../../generated/tables';
import { packWeight, weightOf } from '../creatures/burden';
import { Conduct, game } from '../game';
import { packName, theThing, thingName } from '../items/names';
import {
  CLASS_LETTERS,
  CLASS_ORDER,
  isNewToHero,
  isSameKind,
  splitThing,
  takeFromPack,
  takeIntoPack,
  thingOfLetter,
} from '../items/pack';
import { ANY_ARMOUR, ANY_RING, Blessing, Thing, Worn } from '../items/thing';
import { glyphOfThing } from '../items/thing-glyph';
import { hasOption, optionValue } from '../options';
import { Menu, Pick } from '../port/menu';
import { confirm } from '../port/screen';
import { refuse, reportTaken, say, spendTurn } from '../port/story';
import { counted } from '../words';
import { putDown, takeUp } from '../world/ground';
import { terrainAt, thingsAt } from '../world/level';
import { Terrain } from '../world/terrain';
import { addThings, chooseSome, headingOf } from './choose-thing';

/**
 * Moves things between the floor, the hero's pack and containers. Picking up and taking out follow
 * the same path: split off a part if a smaller count was asked for, remove the thing from where it
 * lay, try the pack, and put it back if the pack is full. Dropping and putting in both ask
 * canLetGo() before anything leaves the pack. Gold is carried as a number on the hero, so it has
 * its own way down to the floor. A count of -1 stands for the whole stack.
 */
const MAX_WEIGHT: i32 = 1400;

/** "f - a dagger." or "$ - 40 gold pieces." Of a stack, `count` of them are taken. */
export function tellTaken(taken: Thing, count: i32, isNew: bool): void {
  if (taken.kind == Item.GoldPiece) {
    const amount = counted(count, 'gold piece');
    say(BUILD == BUILD_SLASHEM ? `${amount}.` : `$ - ${amount}.`);
    return;
  }
  // packName() reads the count from the thing, so the count is swapped for a moment and then
  // restored. If 3 daggers join 5 in the pack, the name is made for 3 and "(8 in total)" follows.
  const all = taken.count;
  taken.count = count;
  const name = packName(taken);
  taken.count = all;
  const total = count < all ? ` (${all} in total)` : '';
  reportTaken(name, isNew);
  say(`${String.fromCharCode(taken.letter)} - ${name}${total}.`);
}

/** False when it is too heavy or the pack is full. */
function pickUp(thing: Thing, count: i32 = -1): bool {
  const level = game.level;
  if (thing.kind == Item.Boulder || ITEM_WEIGHT[thing.kind] > MAX_WEIGHT)
    return refuse(`There is ${thingName(thing)} here, but you cannot lift any more.`);
  // A load of exactly 1400 still passes: 1390 carried plus 10 is accepted, plus 20 is refused.
  // Gold skips this test.
  if (thing.kind != Item.GoldPiece && packWeight() + weightOf(thing) > MAX_WEIGHT)
    return refuse('That is more than your back can bear.');
  // Only a count from 1 up to one less than the stack splits it. In that case the rest stays on
  // the floor, so takeUp() is called just for whole stacks.
  const isPart = count > 0 && count < thing.count;
  const part = isPart ? splitThing(thing, count) : thing;
  if (!isPart) takeUp(level, thing);
  // Amount and novelty are read before the thing enters the pack, because there it may join a
  // stack and the returned thing then carries the larger count.
  const amount = part.count;
  const isNew = isNewToHero(part);
  const taken = takeIntoPack(part);
  if (taken == null) {
    say('Your pack is full.');
    // A part that was split off comes back to the hero's square too, so nothing is lost.
    putDown(level, part, game.hero.x, game.hero.y);
    return false;
  }
  tellTaken(taken, amount, isNew);
  // Sets one bit and keeps the others, so taking it up a second time changes nothing.
  if (taken.kind == Item.AmuletOfYendor) game.achievements |= 32;
  return true;
}

export function autoPickup(): void {
  const here = thingsAt(game.level, game.hero.x, game.hero.y);
  for (let i = 0; i < here.length; i++) {
    const thing = here[i];
    // An empty pickup_types lets gold through but no other class. Once it has letters, gold needs
    // a "$" among them and other things need their class letter. A thing marked as thrown can come
    // along regardless, if pickup_thrown is set.
    const isWanted =
      thing.kind == Item.GoldPiece
        ? optionValue('pickup_types') == '' || optionValue('pickup_types').includes('$')
        : optionValue('pickup_types') != '' && optionValue('pickup_types').includes(classLetter(thing));
    if (isWanted || (thing.isThrown && hasOption('pickup_thrown'))) pickUp(thing);
  }
}

/**
 * Classes that CLASS_ORDER doesn't list share the backquote, so the caller always gets a letter to
 * look for.
 */
function classLetter(thing: Thing): string {
  const place = CLASS_ORDER.indexOf(ITEM_CLASS[thing.kind]);
  return place < 0 ? '`' : CLASS_LETTERS.charAt(place);
}

/** Things without letters of their own, numbered from 1 in a menu. */
function addNumbered(menu: Menu, things: Array<Thing>): void {
  let heading = '';
  for (let i = 0; i < things.length; i++) {
    if (headingOf(things[i]) != heading) {
      heading = headingOf(things[i]);
      menu.header(heading);
    }
    menu.item(
      i + 1,
      thingName(things[i]),
      things[i].kind == Item.GoldPiece ? 36 : 0,
      glyphOfThing(things[i]),
    );
  }
}

export function pickUpHere(): bool {
  const hero = game.hero;
  const here = thingsAt(game.level, hero.x, hero.y);
  if (here.length == 0) {
    const terrain = terrainAt(game.level, hero.x, hero.y);
    if (terrain == Terrain.Throne) say('That is much too heavy!');
    else if (terrain == Terrain.Sink) say('Pipes hold it to the floor.');
    else if (terrain == Terrain.Altar) say('Gods dislike altars that walk.');
    else say('Nothing lies here.');
    return false;
  }
  // A single thing is taken without a menu, and its result decides whether time passes. After a
  // menu the answer is true, even if some of the picks were refused.
  if (here.length == 1) return pickUp(here[0]);
  const menu = new Menu('Pick up what?');
  addNumbered(menu, here);
  if (menu.show(Pick.Any) <= 0) return false;
  const picked = menu.picked.slice(0);
  const counts = menu.counts.slice(0);
  for (let i = 0; i < picked.length; i++) {
    // Menu numbers start at 1, so a pick of 2 means here[1]. Numbers outside the list are ignored.
    if (picked[i] > 0 && picked[i] <= here.length) pickUp(here[picked[i] - 1], counts[i]);
  }
  return true;
}

/** A worn thing must come off first, and a cursed one doesn't leave the hand. */
function canLetGo(thing: Thing): bool {
  // One mask covers all worn places except the weapon, which can be dropped as long as it isn't
  // cursed.
  if ((thing.worn & (ANY_ARMOUR | ANY_RING | Worn.Amulet | Worn.Eyes)) != 0)
    return refuse('You cannot drop something you are wearing.');
  if ((thing.worn & Worn.Weapon) != 0 && thing.blessing == Blessing.Cursed) {
    // The failed attempt teaches the hero that the weapon is cursed.
    thing.isBlessingKnown = true;
    return refuse("Your hand won't let go of the weapon!");
  }
  return true;
}

function letGo(thing: Thing, count: i32 = -1): bool {
  if (!canLetGo(thing)) return false;
  const hero = game.hero;
  // From here on the thing belongs to no pack and no level, so each way out has to place it or let
  // it go for good.
  const dropped = takeFromPack(thing, count);
  const terrain = terrainAt(game.level, hero.x, hero.y);
  // An altar shows amber for blessed and black for cursed. A plain thing gives no flash, but its
  // state becomes known all the same. Using the altar also counts against the conduct of asking no
  // god.
  if (terrain == Terrain.Altar) {
    const glow = dropped.blessing == Blessing.Blessed ? 'An amber' : 'A black';
    if (dropped.blessing != Blessing.Plain) say(`${glow} flash greets ${thingName(dropped)} on the altar.`);
    dropped.isBlessingKnown = true;
    game.conduct[Conduct.Atheism]++;
  }
  // The ring is not put down on the level; it is gone.
  if (terrain == Terrain.Sink && ITEM_CLASS[dropped.kind] == ItemClass.Ring)
    return spendTurn(`The drain swallows ${thingName(dropped)}.`);
  say(`You drop ${thingName(dropped)}.`);
  putDown(game.level, dropped, hero.x, hero.y);
  return true;
}

function dropGold(count: i32): bool {
  const hero = game.hero;
  const gold = new Thing();
  gold.kind = Item.GoldPiece;
  // A negative count means all of it, and a larger one is capped: asking for 60 with 40 in the
  // purse drops 40.
  gold.count = count < 0 ? hero.gold : min(count, hero.gold);
  hero.gold -= gold.count;
  say(`You drop ${thingName(gold)}.`);
  putDown(game.level, gold, hero.x, hero.y);
  return true;
}

export function drop(): bool {
  const choice = chooseSome('drop', () => true);
  if (choice == null || choice.thing == null) return false;
  return letGo(choice.thing!, choice.count);
}

const GOLD_ITEM: i32 = 36;

/** Many at once, of all classes. */
export function dropMany(): bool {
  const hero = game.hero;
  if (hero.pack.length == 0 && hero.gold == 0) return refuse('Your pack is empty.');
  const menu = new Menu('What would you like to drop?');
  if (hero.gold > 0) menu.item(GOLD_ITEM, counted(hero.gold, 'gold piece'), GOLD_ITEM);
  addThings(menu, hero.pack);
  if (menu.show(Pick.Any) <= 0) return false;
  const picked = menu.picked.slice(0);
  const counts = menu.counts.slice(0);
  const things: Array<Thing | null> = [];
  // All letters are looked up before the first drop, while the pack is still unchanged. Unmatched
  // ones stay in the list as null, which keeps things, picked and counts in step.
  for (let i = 0; i < picked.length; i++) things.push(thingOfLetter(picked[i]));
  for (let i = 0; i < picked.length; i++) {
    if (picked[i] == GOLD_ITEM) dropGold(counts[i]);
    else if (things[i] != null) letGo(things[i]!, counts[i]);
  }
  return true;
}

/**
 * Decides what loot() will offer to open.
 */
export function isContainer(kind: i32): bool {
  return (
    kind == Item.LargeBox ||
    kind == Item.Chest ||
    kind == Item.IceBox ||
    kind == Item.Sack ||
    kind == Item.OilskinSack ||
    kind == Item.BagOfHolding
  );
}

function takeOut(box: Thing): bool {
  const menu = new Menu('Take out what?');
  addNumbered(menu, box.contents);
  if (menu.show(Pick.Any) <= 0) return false;
  // The things themselves are collected first, because removing one shifts the numbers of those
  // behind it. With the first and third of three picked, the third moves from index 2 to 1 once
  // the first is out.
  const chosen: Array<Thing> = [];
  const counts: Array<i32> = [];
  for (let i = 0; i < menu.picked.length; i++) {
    chosen.push(box.contents[menu.picked[i] - 1]);
    counts.push(menu.counts[i]);
  }
  for (let i = 0; i < chosen.length; i++) {
    const thing = chosen[i];
    const isPart = counts[i] > 0 && counts[i] < thing.count;
    const part = isPart ? splitThing(thing, counts[i]) : thing;
    if (!isPart) box.contents.splice(box.contents.indexOf(thing), 1);
    const amount = part.count;
    const isNew = isNewToHero(part);
    const taken = takeIntoPack(part);
    if (taken == null) {
      // Goes back into the box, and the picks after it are left where they are. A part split off
      // before returns as an entry of its own.
      box.contents.push(part);
      return spendTurn('Your pack is full.');
    }
    tellTaken(taken, amount, isNew);
  }
  return true;
}

/**
 * Offers the pack only, so gold can't be put in. Things that are worn, or a cursed weapon in hand,
 * are passed over with a message while the others still go in.
 */
function putIn(box: Thing): bool {
  const menu = new Menu('Put in what?');
  addThings(menu, game.hero.pack);
  if (menu.show(Pick.Any) <= 0) return false;
  const chosen: Array<Thing> = [];
  const counts: Array<i32> = menu.counts.slice(0);
  for (let i = 0; i < menu.picked.length; i++) {
    const thing = thingOfLetter(menu.picked[i]);
    if (thing != null) chosen.push(thing);
  }
  for (let i = 0; i < chosen.length; i++) {
    // Without this test a carried bag could end up among its own contents and vanish from the
    // pack.
    if (chosen[i] === box) {
      say("It can't hold itself.");
      continue;
    }
    if (!canLetGo(chosen[i])) continue;
    const part = takeFromPack(chosen[i], counts[i]);
    say(`You put ${thingName(part)} into ${thingName(box)}.`);
    let isJoined = false;
    // Joins the first stack of the same kind, so 2 put to 5 make one entry of 7. Only when none
    // matches does the part become a new entry.
    for (let j = 0; j < box.contents.length && !isJoined; j++) {
      if (!isSameKind(box.contents[j], part)) continue;
      box.contents[j].count += part.count;
      isJoined = true;
    }
    if (!isJoined) box.contents.push(part);
  }
  return true;
}

const TAKE_OUT: i32 = 111;
const PUT_IN: i32 = 105;
const BOTH: i32 = 98;

/** Opens a box or a bag and lets the player take out and put in. */
export function openContainer(box: Thing): bool {
  if (box.isLocked) return spendTurn('It is locked.');
  say(`You carefully open ${thingName(box)}...`);
  const isEmpty = box.contents.length == 0;
  if (isEmpty) say('It is empty.');
  const menu = new Menu(`Do what with ${thingName(box)}?`);
  if (!isEmpty) menu.item(TAKE_OUT, 'take something out', TAKE_OUT);
  if (game.hero.pack.length > 0) menu.item(PUT_IN, 'put something in', PUT_IN);
  if (!isEmpty && game.hero.pack.length > 0) menu.item(BOTH, 'both of the above', BOTH);
  // Happens with an empty box and an empty pack. Opening it has taken the turn anyway.
  if (menu.length == 0) return true;
  const what = menu.choose();
  // For both, taking out comes first, so what has just come out can be put back in.
  if (what == TAKE_OUT || what == BOTH) takeOut(box);
  if (what == PUT_IN || what == BOTH) putIn(box);
  return true;
}

export function loot(): bool {
  const here = thingsAt(game.level, game.hero.x, game.hero.y);
  // Asks about the first container found and no further one; a refusal ends the command without
  // spending time.
  for (let i = 0; i < here.length; i++) {
    if (!isContainer(here[i].kind)) continue;
    if (confirm(`Look into ${theThing(here[i])}?`)) return openContainer(here[i]);
    return false;
  }
  return refuse("You don't find anything here to loot.");
}
