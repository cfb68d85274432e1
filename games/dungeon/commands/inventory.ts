// The hero's pack on the page, and what one may do with a thing in it.
import { BUILD, BUILD_5, BUILD_SLASHEM, ITEM_CLASS, Item, ItemClass } from '../../generated/tables';
import { game } from '../game';
import { kindName } from '../items/names';
import { thingOfLetter } from '../items/pack';
import { ANY_ARMOUR, ANY_RING, Thing, Worn } from '../items/thing';
import { glyphOfThing } from '../items/thing-glyph';
import { wearingPlace } from '../items/wearing-place';
import { Menu, Pick } from '../port/menu';
import { ask } from '../port/screen';
import { say } from '../port/story';
import { counted } from '../words';
import { addThings } from './choose-thing';
import { Command } from './command-list';

const GOLD_LETTER: i32 = 36;

function fill(menu: Menu, things: Array<Thing>, withGold: bool): void {
  // The oldest build writes its headings like any other line.
  const isMarked = BUILD != BUILD_SLASHEM;
  if (withGold && game.hero.gold > 0) {
    if (isMarked) menu.header('Coins');
    else menu.text('Coins');
    const gold = new Thing();
    gold.kind = Item.GoldPiece;
    menu.item(GOLD_LETTER, counted(game.hero.gold, 'gold piece'), GOLD_LETTER, glyphOfThing(gold));
  }
  addThings(menu, things, isMarked);
}

/** Lines of the menu that the newest build shows for a chosen thing. */
class ThingAction {
  constructor(
    readonly identifier: i32,
    readonly letter: string,
    readonly text: string,
    readonly command: i32,
  ) {}
}

function actionsFor(thing: Thing): Array<ThingAction> {
  const actions: Array<ThingAction> = [];
  const itemClass = ITEM_CLASS[thing.kind];
  const isOn = (thing.worn & (ANY_ARMOUR | ANY_RING | Worn.Amulet | Worn.Eyes)) != 0;
  if (itemClass == ItemClass.Tool)
    actions.push(new ThingAction(2, 'a', 'Apply (use) this tool', Command.Apply));
  if (itemClass == ItemClass.Wand) actions.push(new ThingAction(2, 'a', 'Break this wand', Command.Apply));
  actions.push(new ThingAction(4, 'c', 'Name this specific object', Command.Name));
  actions.push(new ThingAction(5, 'C', 'Call the type for this object', Command.Call));
  actions.push(new ThingAction(6, 'd', 'Drop this object', Command.Drop));
  if (itemClass == ItemClass.Food) actions.push(new ThingAction(7, 'e', 'Eat this item', Command.Eat));
  actions.push(new ThingAction(8, 'E', 'Engrave on the floor with this object', Command.Engrave));
  actions.push(new ThingAction(10, 'i', 'Adjust inventory by assigning new letter', Command.Adjust));
  if (itemClass == ItemClass.Potion)
    actions.push(new ThingAction(14, 'q', 'Quaff (drink) this potion', Command.Quaff));
  if (itemClass == ItemClass.Weapon)
    actions.push(new ThingAction(15, 'Q', 'Quiver this object for easy throwing', Command.Quiver));
  if (itemClass == ItemClass.Scroll || itemClass == ItemClass.Spellbook) {
    actions.push(new ThingAction(16, 'r', 'Read this', Command.Read));
  }
  if (isOn) actions.push(new ThingAction(19, 'T', 'Take off this item', Command.TakeOff));
  else if (wearingPlace(thing.kind) != 0)
    actions.push(new ThingAction(23, 'W', 'Wear this item', Command.Wear));
  else if (itemClass == ItemClass.Ring || itemClass == ItemClass.Amulet) {
    actions.push(new ThingAction(23, 'P', 'Put on this item', Command.PutOn));
  }
  actions.push(new ThingAction(18, 't', 'Throw this object', Command.Throw));
  if ((thing.worn & Worn.Weapon) != 0)
    actions.push(new ThingAction(1, 'w', 'Unwield this weapon', Command.Wield));
  else actions.push(new ThingAction(22, 'w', 'Wield this item', Command.Wield));
  if (itemClass == ItemClass.Wand) actions.push(new ThingAction(26, 'z', 'Zap this wand', Command.Zap));
  actions.push(new ThingAction(27, '/', 'Look up information about this', Command.WhatIs));
  return actions;
}

/** A thing and what to do with it, chosen from the inventory; taken up by the next command. */
class ChosenAction {
  constructor(
    readonly thing: Thing,
    readonly command: i32,
  ) {}
}

function chooseAction(thing: Thing): ChosenAction | null {
  const actions = actionsFor(thing);
  const menu = new Menu(`Do what with the ${kindName(thing.kind)}?`);
  for (let i = 0; i < actions.length; i++) {
    menu.item(actions[i].identifier, actions[i].text, actions[i].letter.charCodeAt(0));
  }
  const identifier = menu.choose();
  for (let i = 0; i < actions.length; i++) {
    if (identifier == actions[i].identifier) return new ChosenAction(thing, actions[i].command);
  }
  return null;
}

export function showInventory(): ChosenAction | null {
  const hero = game.hero;
  if (hero.pack.length == 0 && hero.gold == 0) {
    say('Not carrying anything.');
    return null;
  }
  const menu = new Menu(null);
  fill(menu, hero.pack, true);
  // The newest build lets the player pick a thing and then asks what to do with it.
  if (menu.show(BUILD == BUILD_5 ? Pick.One : Pick.None) <= 0) return null;
  const thing = thingOfLetter(menu.picked[0]);
  return thing == null ? null : chooseAction(thing);
}

function showOnly(fits: (thing: Thing) => bool, nothing: string): void {
  const things: Array<Thing> = [];
  for (let i = 0; i < game.hero.pack.length; i++) {
    if (fits(game.hero.pack[i])) things.push(game.hero.pack[i]);
  }
  if (things.length == 0) {
    say(nothing);
    return;
  }
  const menu = new Menu(null);
  fill(menu, things, false);
  menu.show(Pick.None);
}

export function showInUse(): void {
  showOnly((thing) => thing.worn != 0, 'You wear nothing, and your hands are empty.');
}

const CLASS_LETTERS: string = ')[%?+!=/("*`0_';
const CLASSES: StaticArray<i32> = [
  ItemClass.Weapon,
  ItemClass.Armour,
  ItemClass.Food,
  ItemClass.Scroll,
  ItemClass.Spellbook,
  ItemClass.Potion,
  ItemClass.Ring,
  ItemClass.Wand,
  ItemClass.Tool,
  ItemClass.Amulet,
  ItemClass.Gem,
  ItemClass.Rock,
  ItemClass.Ball,
  ItemClass.Chain,
];

let wantedClass: i32 = 0;

/** "I": only one class. The answer "+" is taken for the known spells by the caller. */
export function showClass(): bool {
  const key = ask('Show things of which kind?', CLASS_LETTERS, 0);
  const letter = String.fromCharCode(key);
  if (letter == '+') return true;
  const place = CLASS_LETTERS.indexOf(letter);
  if (place < 0) return false;
  wantedClass = CLASSES[place];
  showOnly((thing) => ITEM_CLASS[thing.kind] == wantedClass, 'You carry nothing of that kind.');
  return false;
}
