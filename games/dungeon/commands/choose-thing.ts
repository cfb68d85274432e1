// "What do you want to wear?": one thing of the pack, by menu or, on the oldest build, by its letter.

import { BUILD, BUILD_SLASHEM } from '../../generated/tables';
import { game } from '../game';
import { packName } from '../items/names';
import { listPlace, thingOfLetter } from '../items/pack';
import { Thing } from '../items/thing';
import { glyphOfThing } from '../items/thing-glyph';
import { hasOption } from '../options';
import { Menu, Pick } from '../port/menu';
import { ask } from '../port/screen';
import { say } from '../port/story';
import { Awaited } from '../port/window-port';

const EVERYTHING: i32 = 42;
const BARE_HANDS: i32 = 45;
const QUESTION_MARK: i32 = 63;
const COMMA: i32 = 44;
const ESCAPE: i32 = 27;
const UNKNOWN_LETTER: string = 'Nothing in your pack has that letter.';

export const CLASS_HEADINGS: StaticArray<string> = [
  'Coins',
  'Amulets',
  'Weapons',
  'Armor',
  'Comestibles',
  'Scrolls',
  'Spellbooks',
  'Potions',
  'Rings',
  'Wands',
  'Tools',
  'Gems/Stones',
  'Boulders/Statues',
  'Iron balls',
  'Chains',
  'Venoms',
];

export function headingOf(thing: Thing): string {
  return CLASS_HEADINGS[listPlace(thing.kind)];
}

class Choice {
  constructor(
    /** Null for bare hands. */
    readonly thing: Thing | null,
    /** How many of the stack; -1 for all. */
    readonly count: i32,
  ) {}
}

/** Lists things under the headings of their classes, or by their letters alone when the pack isn't sorted. */
export function addThings(menu: Menu, things: Array<Thing>, areHeadingsMarked: bool = true): void {
  // The letters of the alphabet follow each other so, the small ones first.
  const listed = hasOption('sortpack')
    ? things
    : things.slice(0).sort((one, other) => (one.letter ^ 32) - (other.letter ^ 32));
  let heading = '';
  for (let i = 0; i < listed.length; i++) {
    const thing = listed[i];
    if (hasOption('sortpack') && headingOf(thing) != heading) {
      heading = headingOf(thing);
      if (areHeadingsMarked) menu.header(heading);
      else menu.text(heading);
    }
    menu.item(thing.letter, packName(thing), thing.letter, glyphOfThing(thing));
  }
}

function fromMenu(verb: string, fitting: Array<Thing>, withHands: bool): Choice | null {
  const pack = game.hero.pack;
  let listed = fitting;
  while (true) {
    const menu = new Menu(`What do you want to ${verb}?`);
    if (withHands) menu.item(BARE_HANDS, 'your bare hands', BARE_HANDS);
    addThings(menu, listed);
    if (listed.length < pack.length) menu.item(EVERYTHING, '(list everything)', EVERYTHING);
    if (menu.show(Pick.One, Awaited.CountedItem) <= 0) return null;
    const letter = menu.picked[0];
    if (letter == BARE_HANDS) return new Choice(null, -1);
    const thing = thingOfLetter(letter);
    if (thing != null) return new Choice(thing, menu.counts[0]);
    if (letter == EVERYTHING) listed = pack;
    else say(UNKNOWN_LETTER);
  }
}

/** "[bd or ?*]", with ranges for longer rows of letters. */
function letterList(fitting: Array<Thing>, withHands: bool): string {
  let letters = withHands ? '- ' : '';
  for (let i = 0; i < fitting.length; i++) letters += String.fromCharCode(fitting[i].letter);
  return letters + (fitting.length > 0 ? ' or ?*' : '*');
}

/** A question for a letter of the pack, which the page learns first. */
export function askForLetter(question: string, awaited: i32): i32 {
  const pack = new Menu(null);
  addThings(pack, game.hero.pack);
  pack.list();
  return ask(question, '', 0, awaited);
}

function fromLetters(verb: string, fitting: Array<Thing>, withHands: bool): Choice | null {
  for (let attempt = 0; attempt < 3; attempt++) {
    const question = `What do you want to ${verb}? [${letterList(fitting, withHands)}]`;
    const key = askForLetter(question, Awaited.Item);
    if (key == ESCAPE || key == 0) return null;
    if (key == BARE_HANDS && withHands) return new Choice(null, -1);
    let letter = key;
    let count = -1;
    if (key == QUESTION_MARK || key == EVERYTHING || key == COMMA) {
      const menu = new Menu(`What do you want to ${verb}?`);
      addThings(menu, key == QUESTION_MARK || fitting.length > 0 ? fitting : game.hero.pack);
      if (menu.show(Pick.One, Awaited.Item) <= 0) return null;
      letter = menu.picked[0];
      count = menu.counts[0];
    }
    const thing = thingOfLetter(letter);
    if (thing != null) return new Choice(thing, count);
    say(UNKNOWN_LETTER);
  }
  return null;
}

let preset: Thing | null = null;

/** The next question for a thing is answered with this one, which the player has chosen beforehand. */
export function chooseInAdvance(thing: Thing | null): void {
  preset = thing;
}

/** Null when the player has nothing that fits or thinks better of it. */
export function chooseThing(verb: string, fits: (thing: Thing) => bool): Thing | null {
  const choice = chooseSome(verb, fits);
  return choice == null ? null : choice.thing;
}

/** The same, where bare hands or a number may be chosen. */
export function chooseSome(
  verb: string,
  fits: (thing: Thing) => bool,
  withHands: bool = false,
): Choice | null {
  const chosen = preset;
  preset = null;
  if (chosen != null) return new Choice(chosen, -1);
  const pack = game.hero.pack;
  const fitting: Array<Thing> = [];
  for (let i = 0; i < pack.length; i++) {
    if (fits(pack[i])) fitting.push(pack[i]);
  }
  if (fitting.length == 0 && !withHands) {
    say(`You carry nothing to ${verb}.`);
    return null;
  }
  return BUILD == BUILD_SLASHEM ? fromLetters(verb, fitting, withHands) : fromMenu(verb, fitting, withHands);
}
