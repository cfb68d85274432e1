// The hero's pack on the page, and what one may do with a thing in it.
import { BUILD, BUILD_5, BUILD_SLASHEM, ITEM_CLASS, Item, ItemClass } from '../../generated/tables';
import { game } from '../game';
import { kindName } from '../items/names';
import { CLASS_LETTERS, CLASS_ORDER, thingOfLetter } from '../items/pack';
import { ANY_ARMOUR, ANY_RING, Thing, Worn } from '../items/thing';
import { glyphOfThing } from '../items/thing-glyph';
import { wearingPlace } from '../items/wearing-place';
import { Menu, Pick } from '../port/menu';
import { ask } from '../port/screen';
import { refuse, say } from '../port/story';
import { counted } from '../words';
import { showSpells } from './casting';
import { addThings, chooseInAdvance } from './choose-thing';
import { commandNamed } from './command-list';
import { perform } from './perform';

/**
 * Character code of '$'. It serves twice in the gold line, as the identifier of the menu item and
 * as the key that picks it.
 */
const GOLD_LETTER: i32 = 36;

function fill(menu: Menu, things: Array<Thing>, withGold: bool): void {
  // The oldest build writes its headings like any other line.
  const isMarked = BUILD != BUILD_SLASHEM;
  // Gold is a plain number on the hero and not a thing in the pack, so its line has to be made by
  // hand. With no gold the heading is left out too.
  if (withGold && game.hero.gold > 0) {
    if (isMarked) menu.header('Coins');
    else menu.text('Coins');
    // This piece exists only so that glyphOfThing has something to draw. It never enters the pack.
    const gold = new Thing();
    gold.kind = Item.GoldPiece;
    menu.item(GOLD_LETTER, counted(game.hero.gold, 'gold piece'), GOLD_LETTER, glyphOfThing(gold));
  }
  addThings(menu, things, isMarked);
}

/** The newest build asks what to do with a chosen thing. */
class ActionMenu {
  /**
   * Links the identifier of a menu line to the name of the command behind it, because the menu
   * itself gives back only the number.
   */
  private commands: Map<i32, string> = new Map();

  constructor(private menu: Menu) {}

  /**
   * Identifiers must differ among the lines offered in one menu, since a second use would replace
   * the first command in the map. Where chooseAction repeats a number, as with 2 and 23, its
   * conditions let only one of the lines appear.
   */
  offer(identifier: i32, letter: string, text: string, command: string): void {
    this.menu.item(identifier, text, letter.charCodeAt(0));
    this.commands.set(identifier, command);
  }

  /** Empty when the player wants none. */
  chooseCommand(): string {
    const identifier = this.menu.choose();
    // The has test must come first: get on a missing key aborts the program in AssemblyScript.
    return this.commands.has(identifier) ? this.commands.get(identifier) : '';
  }
}

/**
 * Builds the menu from the thing's class and from where it is worn, then gives the name of the
 * chosen command, or an empty string. An unworn potion, for example, gets the quaff line beside
 * the general ones, but no line for reading or zapping.
 */
function chooseAction(thing: Thing): string {
  const menu = new ActionMenu(new Menu(`Do what with the ${kindName(thing.kind)}?`));
  const itemClass = ITEM_CLASS[thing.kind];
  // A wielded thing does not count as on. Its own bit is tested further down, for the wield line.
  const isOn = (thing.worn & (ANY_ARMOUR | ANY_RING | Worn.Amulet | Worn.Eyes)) != 0;
  const isText = itemClass == ItemClass.Scroll || itemClass == ItemClass.Spellbook;
  const isJewel = itemClass == ItemClass.Ring || itemClass == ItemClass.Amulet;
  if (itemClass == ItemClass.Tool) menu.offer(2, 'a', 'Apply (use) this tool', 'apply');
  if (itemClass == ItemClass.Wand) menu.offer(2, 'a', 'Break this wand', 'apply');
  menu.offer(4, 'c', 'Name this specific object', 'name');
  menu.offer(5, 'C', 'Call the type for this object', 'call');
  menu.offer(6, 'd', 'Drop this object', 'drop');
  if (itemClass == ItemClass.Food) menu.offer(7, 'e', 'Eat this item', 'eat');
  menu.offer(8, 'E', 'Engrave on the floor with this object', 'engrave');
  menu.offer(10, 'i', 'Adjust inventory by assigning new letter', 'adjust');
  if (itemClass == ItemClass.Potion) menu.offer(14, 'q', 'Quaff (drink) this potion', 'quaff');
  if (itemClass == ItemClass.Weapon) menu.offer(15, 'Q', 'Quiver this object for easy throwing', 'quiver');
  if (isText) menu.offer(16, 'r', 'Read this', 'read');
  // The order matters: a ring already on a finger gets "Take off" and never reaches "Put on". Only
  // one line of this chain is offered, so two of them can share identifier 23.
  if (isOn) menu.offer(19, 'T', 'Take off this item', 'takeoff');
  else if (wearingPlace(thing.kind) != 0) menu.offer(23, 'W', 'Wear this item', 'wear');
  else if (isJewel) menu.offer(23, 'P', 'Put on this item', 'puton');
  menu.offer(18, 't', 'Throw this object', 'throw');
  if ((thing.worn & Worn.Weapon) != 0) menu.offer(1, 'w', 'Unwield this weapon', 'wield');
  else menu.offer(22, 'w', 'Wield this item', 'wield');
  if (itemClass == ItemClass.Wand) menu.offer(26, 'z', 'Zap this wand', 'zap');
  menu.offer(27, '/', 'Look up information about this', 'whatis');
  return menu.chooseCommand();
}

/**
 * Gives back what the chosen command returned, or false when the player leaves either menu without
 * choosing.
 */
export function openInventory(): bool {
  const hero = game.hero;
  // A hero with an empty pack but some gold still gets the list, with the coins alone in it.
  if (hero.pack.length == 0 && hero.gold == 0) return refuse('Not carrying anything.');
  const menu = new Menu(null);
  fill(menu, hero.pack, true);
  // The newest build lets the player pick a thing and then asks what to do with it.
  if (menu.show(BUILD == BUILD_5 ? Pick.One : Pick.None) <= 0) return false;
  // A picked letter with no thing behind it gives null. That becomes an empty command and ends
  // here, so the code below can count on a thing.
  const thing = thingOfLetter(menu.picked[0]);
  const command = thing == null ? '' : chooseAction(thing);
  if (command == '') return false;
  // The chosen thing is handed over through state kept in choose-thing, so it must be set before
  // the command runs and cleared after it. Left set, it could answer a later command's question.
  chooseInAdvance(thing);
  const isDone = perform(commandNamed(command));
  chooseInAdvance(null);
  return isDone;
}

/**
 * Lists the things of the pack that pass the test, in pack order, or says the given sentence when
 * none does. Gold is left out, and nothing can be picked.
 */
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

/**
 * Kept outside showClass because AssemblyScript has no closures: the test passed to showOnly
 * cannot read a local variable of the function around it.
 */
let wantedClass: i32 = 0;

/** "I": only one class, or the known spells. */
export function showClass(): void {
  const key = ask('Show things of which kind?', ')[%?+!=/("*`0_', 0);
  const letter = String.fromCharCode(key);
  if (letter == '+') showSpells();
  const place = CLASS_LETTERS.indexOf(letter);
  // Spells have been shown by now, so '+' stops here even if it also stands among the class
  // letters. A negative place means that the key names no class.
  if (letter == '+' || place < 0) return;
  // The two lists run in parallel: the class at a position belongs to the letter at the same
  // position, so a change to one needs the same change in the other.
  wantedClass = CLASS_ORDER[place];
  showOnly((thing) => ITEM_CLASS[thing.kind] == wantedClass, 'You carry nothing of that kind.');
}
