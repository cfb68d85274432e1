// Names for creatures, things, kinds and levels, and writing on the floor.
import { ITEM_CLASS, Item, ItemClass, MONSTER_NAME } from '../../generated/tables';
import { canSpot } from '../creatures/perception';
import { Conduct, game } from '../game';
import { isKnown, kindName, lookOf, thingName } from '../items/names';
import { Menu } from '../port/menu';
import { ask, askText } from '../port/screen';
import { refuse, reportInventoryChange, say } from '../port/story';
import { Awaited } from '../port/window-port';
import { capital, withArticle } from '../words';
import { Engraving, engravingAt, isInside, monsterAt, terrainAt, topThingAt } from '../world/level';
import { Terrain } from '../world/terrain';
import { askForLetter, chooseSome, chooseThing } from './choose-thing';
import { askPosition } from './position';

/**
 * Lets the player attach text to monsters, single things, kinds of things, the level and the
 * floor, and give a carried thing another letter. A menu sends the player to one of several small
 * helpers, and the ways of naming a kind all end in callKind(), which stores the text in
 * game.called. The other texts go straight onto the monster, thing, level or engraving concerned.
 * An empty answer leaves the stored text as it was. Only writing on the floor can report that time
 * has passed; the other commands return false.
 */
const A_MONSTER: i32 = 109;
const ONE_THING: i32 = 105;
const CARRIED_KIND: i32 = 111;
const FLOOR_KIND: i32 = 102;
const KNOWN_KIND: i32 = 100;
const THIS_LEVEL: i32 = 97;

/**
 * Leaving the position prompt ends this without a word. A monster the hero can't spot gets the
 * same answer as an empty square, so trying to name it doesn't give it away.
 */
function nameMonster(): void {
  say('(For instructions type a ?)  Pick a monster to name.');
  const place = askPosition();
  if (place == null || !isInside(place.x, place.y)) return;
  const monster = monsterAt(game.level, place.x, place.y);
  if (monster == null || !canSpot(monster)) {
    say('Nobody stands there.');
    return;
  }
  const name = askText(`What do you want to call ${withArticle(MONSTER_NAME[monster.kind])}?`);
  if (name != '') monster.name = name;
}

function nameThing(): void {
  const thing = chooseThing('name', () => true);
  if (thing == null) return;
  const name = askText(`What do you want to name ${thingName(thing)}?`);
  if (name == '') return;
  // A single space takes an existing name off again, since an empty answer already means "change
  // nothing".
  thing.name = name == ' ' ? '' : name;
  reportInventoryChange();
}

/**
 * The name belongs to the kind, not to one thing, so it is stored by kind number. A kind already
 * known is turned away here, which covers callers that don't filter for it themselves, such as
 * callOnFloor().
 */
function callKind(kind: i32): void {
  if (isKnown(kind)) {
    say('Those have no secrets from you.');
    return;
  }
  say(`${capital(withArticle(lookOf(kind)))}, whatever it is.`);
  const name = askText(`Call ${withArticle(lookOf(kind))}:`);
  if (name == '') return;
  game.called[kind] = name;
  reportInventoryChange();
}

function callCarried(): void {
  const thing = chooseThing('call', (carried) => !isKnown(carried.kind));
  if (thing != null) callKind(thing.kind);
}

function callOnFloor(): void {
  say('Pick an object on the floor.');
  const place = askPosition();
  if (place == null || !isInside(place.x, place.y)) return;
  const thing = topThingAt(game.level, place.x, place.y);
  if (thing == null) say('Nothing lies there.');
  else callKind(thing.kind);
}

/**
 * Offers the kinds that already carry a called name. Kind numbers serve as menu ids, so the loop
 * starts at 1 and a choice of 0 or less can mean that nothing was picked.
 */
function callDiscovery(): void {
  const menu = new Menu('Pick an object to name');
  for (let kind = 1; kind < game.called.length; kind++) {
    if (game.called[kind] != '') menu.item(kind, kindName(kind));
  }
  if (menu.length == 0) {
    say('There are no such kinds on your list.');
    return;
  }
  const kind = menu.choose();
  if (kind > 0) callKind(kind);
}

export function annotate(): bool {
  const note = askText('What note do you leave about this level?');
  if (note != '') game.level.annotation = note;
  return false;
}

/** "name" and "call" share their list, as players mix the two up. */
export function nameSomething(isCall: bool): bool {
  // Each constant is both the id that choose() gives back and the key handed to the entry, so the
  // two can't drift apart. An id that matches no branch does nothing.
  const menu = new Menu(`What do you want to ${isCall ? 'call' : 'name'}?`);
  menu.item(A_MONSTER, 'a monster', A_MONSTER);
  menu.item(ONE_THING, 'a particular object in inventory', ONE_THING);
  menu.item(CARRIED_KIND, 'the type of an object in inventory', CARRIED_KIND);
  menu.item(FLOOR_KIND, 'the type of an object upon the floor', FLOOR_KIND);
  menu.item(KNOWN_KIND, 'the type of an object on discoveries list', KNOWN_KIND);
  menu.item(THIS_LEVEL, 'record an annotation for the current level', THIS_LEVEL);
  const what = menu.choose();
  if (what == A_MONSTER) nameMonster();
  else if (what == ONE_THING) nameThing();
  else if (what == CARRIED_KIND) callCarried();
  else if (what == FLOOR_KIND) callOnFloor();
  else if (what == KNOWN_KIND) callDiscovery();
  else if (what == THIS_LEVEL) annotate();
  return false;
}

export function adjust(): bool {
  const thing = chooseThing('adjust', () => true);
  if (thing == null) return false;
  const key = askForLetter('Adjust letter to what [a-zA-Z]?', Awaited.Letter);
  // Accepts the codes of a-z (97 to 122) and A-Z (65 to 90). Any other key gives up without a
  // change.
  const isLetter = (key >= 97 && key <= 122) || (key >= 65 && key <= 90);
  if (!isLetter) return false;
  const pack = game.hero.pack;
  // Whoever holds the wanted letter gets the old one of the chosen thing. Moving c to a turns the
  // former a into c. This must come before thing.letter is overwritten, or both would end up with
  // the same letter.
  for (let i = 0; i < pack.length; i++) {
    if (pack[i].letter == key) pack[i].letter = thing.letter;
  }
  thing.letter = key;
  reportInventoryChange();
  return refuse(`${String.fromCharCode(key)} - ${thingName(thing)}.`);
}

export function engrave(): bool {
  const hero = game.hero;
  const terrain = terrainAt(game.level, hero.x, hero.y);
  if (terrain != Terrain.Floor && terrain != Terrain.Corridor && terrain != Terrain.Ice)
    return refuse("You can't write here.");
  const choice = chooseSome(
    'write with',
    (thing) => {
      const itemClass = ITEM_CLASS[thing.kind];
      return (
        itemClass == ItemClass.Weapon ||
        itemClass == ItemClass.Wand ||
        itemClass == ItemClass.Gem ||
        thing.kind == Item.MagicMarker
      );
    },
    true,
  );
  if (choice == null) return false;
  // Answering q (113) leaves everything as it was, and n (110) wipes the old words at once, before
  // any new text is asked for.
  const old = engravingAt(game.level, hero.x, hero.y);
  if (old != null) {
    const answer = ask('Do you want to add to the current engraving?', 'ynq', 121);
    if (answer == 113) return false;
    if (answer == 110) {
      say('You smooth the dust.');
      game.level.engravings.splice(game.level.engravings.indexOf(old), 1);
    }
  }
  // A choice without a thing stands for writing with the bare finger, which is different from no
  // choice at all.
  const tool = choice.thing == null ? 'your fingertip' : thingName(choice.thing!);
  say(`You write in the dust with ${tool}.`);
  const text = askText('What do you want to write in the dust here?');
  // The turn is spent even when nothing gets written, and the conduct counter stays untouched.
  if (text == '') return true;
  game.conduct[Conduct.Reading]++;
  // Looked up afresh because the old engraving may just have been removed. If it is still there,
  // "Elb" followed by "ereth" becomes "Elbereth"; otherwise a new engraving is added at the hero's
  // square.
  const before = engravingAt(game.level, hero.x, hero.y);
  if (before != null) before.text += text;
  else {
    const words = new Engraving();
    words.x = hero.x;
    words.y = hero.y;
    words.text = text;
    game.level.engravings.push(words);
  }
  return true;
}
