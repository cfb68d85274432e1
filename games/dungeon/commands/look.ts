// Looking: at what lies here, at a place on the map, and up in the lore.

import { BUILD, BUILD_SLASHEM, EMPTY_GLYPH, MONSTER_LETTER, MONSTER_NAME } from '../../generated/tables';
import { RACE_ADJECTIVES } from '../creatures/create-hero';
import { canSenseMonsters, canSpot } from '../creatures/perception';
import { roleName } from '../creatures/roles';
import { game } from '../game';
import { packName, thingName } from '../items/names';
import { optionValue } from '../options';
import { plainCharacterOf } from '../port/glyphs';
import { isThingGlyph, shownGlyphAt } from '../port/map-view';
import { Menu } from '../port/menu';
import { ask, askText, confirm, showPage } from '../port/screen';
import { say } from '../port/story';
import { capital, withArticle } from '../words';
import { engravingAt, isInside, monsterAt, thingsAt, topThingAt, trapAt } from '../world/level';
import { placeSentence, terrainName, trapName } from '../world/terrain-names';
import { chooseThing } from './choose-thing';
import { loreOf } from './lore';
import { askPosition, Position } from './position';

/** Before the first letter come the digits of a count. */
const LETTERS: i32 = 65;

/** `isAsked` when the player wants to know, else after a step. */
export function lookHere(isAsked: bool): void {
  const level = game.level;
  const hero = game.hero;
  const here = thingsAt(level, hero.x, hero.y);
  const place = placeSentence(level, hero.x, hero.y);
  const trap = trapAt(level, hero.x, hero.y);
  if (isAsked && trap != null && trap.isSeen) say(`There is ${withArticle(trapName(trap.kind))} here.`);
  const words = engravingAt(level, hero.x, hero.y);
  if (words != null) {
    say(words.isBurned ? 'Words are cut into the headstone.' : 'Somebody has written in the dust.');
    const isEnded = words.text.endsWith('.') || words.text.endsWith('!') || words.text.endsWith('?');
    say(`You read: "${words.text}${isEnded ? '"' : '".'}`);
  }
  if (here.length == 0) {
    if (place != '') say(place);
    else if (isAsked) say('You see no objects here.');
    return;
  }
  if (here.length == 1) {
    if (place != '') say(place);
    say(`You see here ${thingName(here[0])}.`);
    return;
  }
  const pileLimit = <i32>parseInt(optionValue('pile_limit', '5'), 10);
  if (!isAsked && pileLimit > 0 && here.length >= pileLimit) {
    if (place != '') say(place);
    say(`There are ${here.length < 10 ? 'several' : 'many'} objects here.`);
    return;
  }
  const lines: Array<string> = [];
  // Pages take a doorway's line for a part of the list; with any other line they would make a dialog of it.
  if (place.includes('doorway')) {
    lines.push(place);
    lines.push('');
  } else if (place != '') say(place);
  lines.push('Things that are here:');
  for (let i = 0; i < here.length; i++) lines.push(thingName(here[i]));
  showPage(lines);
}

/** What stands, lies or is at a place, as far as the hero knows: "a newt", "floor of a room". */
export function describe(x: i32, y: i32): string {
  const name = nameAt(x, y);
  const isWhole =
    name.startsWith('a ') ||
    name.startsWith('an ') ||
    name.startsWith('floor ') ||
    name.startsWith('dark part ') ||
    name == 'ice' ||
    name == 'water' ||
    name == 'solid stone' ||
    name == 'molten lava';
  return isWhole || name.charCodeAt(0) < LETTERS ? name : withArticle(name);
}

function nameAt(x: i32, y: i32): string {
  const level = game.level;
  const hero = game.hero;
  if (x == hero.x && y == hero.y)
    return `${RACE_ADJECTIVES[hero.race]} ${roleName().toLowerCase()} called ${game.name}`;
  const monster = monsterAt(level, x, y);
  if (monster != null && monster.disguise == 0 && (canSpot(monster) || canSenseMonsters())) {
    const name = MONSTER_NAME[monster.kind];
    const state = monster.isTame ? 'tame ' : monster.isPeaceful ? 'peaceful ' : '';
    return (
      state +
      name +
      (monster.name != '' ? ` called ${monster.name}` : '') +
      (monster.trapped > 0 ? ', trapped' : '')
    );
  }
  const glyph = shownGlyphAt(x, y);
  if (glyph == EMPTY_GLYPH) return 'dark part of a room';
  const thing = topThingAt(level, x, y);
  if (isThingGlyph(glyph) || thing != null) return thing != null ? thingName(thing) : 'strange object';
  const trap = trapAt(level, x, y);
  if (trap != null && trap.isSeen) return trapName(trap.kind);
  return terrainName(level, x, y);
}

function tell(x: i32, y: i32): void {
  const symbol = String.fromCharCode(plainCharacterOf(shownGlyphAt(x, y)));
  say(`${symbol}       ${describe(x, y)}`);
}

/** ";": one look, one line. */
export function glance(): bool {
  say('Pick an object.');
  const place = askPosition();
  if (place != null && isInside(place.x, place.y)) tell(place.x, place.y);
  return false;
}

function showLore(name: string): void {
  const lines = loreOf(name);
  if (lines.length > 0) showPage(lines);
  else say('Nothing is written about that.');
}

const ON_THE_MAP: i32 = 47;
const CARRIED: i32 = 105;
const BY_NAME: i32 = 63;

/** Keys that choose a place: the one ends the looking, the other wants all there is to know. */
const ONCE: i32 = 59;
const ALL: i32 = 58;

function lookOnMap(): void {
  say("Choose something that you don't know yet.");
  let last: Position | null = null;
  while (true) {
    const place = askPosition(last);
    if (place == null || !isInside(place.x, place.y)) return;
    last = place;
    tell(place.x, place.y);
    const monster = monsterAt(game.level, place.x, place.y);
    const name =
      monster != null && canSpot(monster) ? MONSTER_NAME[monster.kind] : describe(place.x, place.y);
    if (place.key == ONCE) return;
    if (loreOf(name).length > 0 && (place.key == ALL || confirm('More info?'))) showLore(name);
  }
}

function lookByName(): void {
  const text = askText('What shall be looked up?');
  if (text == '') return;
  if (text.length > 1) {
    showLore(text);
    return;
  }
  for (let kind = 0; kind < MONSTER_LETTER.length; kind++) {
    if (<i32>MONSTER_LETTER[kind] != text.charCodeAt(0)) continue;
    say(`${text}       ${withArticle(MONSTER_NAME[kind])} or another of its kind`);
    return;
  }
  say('Nothing is written about that.');
}

/** "/": on the map, in the pack, or by name. */
export function whatIs(): bool {
  if (BUILD == BUILD_SLASHEM) {
    const answer = ask('Specify unknown object by cursor?', 'ynq', 113);
    if (answer == 121) lookOnMap();
    else if (answer == 110) lookByName();
    return false;
  }
  const menu = new Menu('What do you want to look at:');
  menu.item(ON_THE_MAP, 'something on the map', ON_THE_MAP);
  menu.item(CARRIED, "something you're carrying", CARRIED);
  menu.item(BY_NAME, 'something else (by symbol or name)', BY_NAME);
  const what = menu.choose();
  if (what == ON_THE_MAP) lookOnMap();
  else if (what == CARRIED) {
    const thing = chooseThing('look up', () => true);
    if (thing != null) {
      say(`${capital(packName(thing))}.`);
      showLore(thingName(thing));
    }
  } else if (what == BY_NAME) lookByName();
  return false;
}
