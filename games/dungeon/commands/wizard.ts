// Debug mode: makes, shows and changes anything, so that every part of the page can be tried.

import { Item, MONSTER_COUNT, MONSTER_NAME } from '../../generated/tables';
import { raiseLevel } from '../creatures/experience';
import { afflict, endGame, killHero } from '../creatures/harm';
import { FULL_MEMORY, SKILL_COUNT, Spell, Timer } from '../creatures/hero';
import { freeCellNear, makeMonster, placeHero } from '../creatures/make-monster';
import { rankOf, skillLimit } from '../creatures/skills';
import { game, How, KillerFormat, ResumeFault } from '../game';
import { senseMonsters } from '../items/drinking';
import { identifyAll } from '../items/identify';
import { makeGold, makeThing } from '../items/make-thing';
import { genocide, mapLevel, teleportLevel } from '../items/reading';
import { glyphOfThing } from '../items/thing-glyph';
import { chooseBetween, Menu, Pick } from '../port/menu';
import { ask, askText, confirm, showGame, showPage } from '../port/screen';
import { note, refuse, say, shout } from '../port/story';
import {
  Awaited,
  displayFile,
  INFO_WINDOW,
  nextKey,
  showMenuMessage,
  showPreviousMessages,
  TEXT_WINDOW,
} from '../port/window-port';
import { writeCheckpoint } from '../saving/save';
import { counted } from '../words';
import { DOOM_LEVELS } from '../world/dungeon-plan';
import { addTrap } from '../world/generator';
import { putDown } from '../world/ground';
import { COLUMNS, isInside, monsterAt, setTerrain, TrapKind, terrainAt } from '../world/level';
import { Terrain } from '../world/terrain';
import { trapName } from '../world/terrain-names';
import { askForLetter } from './choose-thing';

/** In turns: time enough to look around. */
const LONG: i32 = 100;

export function makeMonsterByName(): bool {
  const text = askText('Who shall appear? [type the name]').toLowerCase();
  if (text == '') return false;
  const isTame = text.startsWith('tame ');
  const isPeaceful = text.startsWith('peaceful ');
  const name = text.replace('tame ', '').replace('peaceful ', '');
  for (let kind = 0; kind < MONSTER_COUNT; kind++) {
    if (MONSTER_NAME[kind].toLowerCase() != name) continue;
    const cell = freeCellNear(game.level, game.hero.x, game.hero.y, 3);
    if (cell < 0) return false;
    const monster = makeMonster(kind, cell % COLUMNS, cell / COLUMNS);
    monster.isTame = isTame;
    monster.isPeaceful = isPeaceful;
    monster.disguise = 0;
    monster.hungryAt = game.turn + 1000;
    monster.fondness = 10;
    game.level.monsters.push(monster);
    return false;
  }
  return refuse('Nobody here is called that.');
}

export function changeLevelOfHero(): void {
  const text = askText('Which experience level shall it be?');
  const wanted = <i32>parseInt(text, 10);
  while (game.hero.level < wanted && game.hero.level < 30) raiseLevel(true);
}

export function showTimers(): void {
  const lines: Array<string> = ['Timeout queue:', ''];
  for (let timer = 0; timer < Timer.Count; timer++) {
    if (game.hero.timers[timer] > 0)
      lines.push(`condition ${timer} ends in ${counted(game.hero.timers[timer], 'turn')}`);
  }
  if (lines.length == 2) lines.push('nothing');
  showPage(lines);
}

export function showSpecialLevels(): void {
  showPage([
    'Special levels:',
    '',
    'The mines branch off on level 2.',
    `The Amulet lies on level ${DOOM_LEVELS}.`,
  ]);
}

export function detectAll(): void {
  mapLevel(true);
  senseMonsters(20);
  for (let i = 0; i < game.level.traps.length; i++) game.level.traps[i].isSeen = true;
}

export function identifyPack(): void {
  identifyAll(true);
}

export function makeTrap(): void {
  const menu = new Menu('Make what kind of trap?');
  for (let kind = 0; kind <= TrapKind.Magic; kind++) menu.item(kind + 1, trapName(kind));
  const kind = menu.choose() - 1;
  if (kind >= 0) addTrap(game.level, kind, game.hero.x, game.hero.y).isSeen = true;
}

export function portLevel(): bool {
  teleportLevel(true);
  // Levels change between turns.
  return game.nextDungeon >= 0;
}

function showMenus(what: string): bool {
  if (what == 'menu-any') {
    const menu = new Menu('Pick up what?');
    menu.header('Weapons');
    menu.item(1, '12 arrows', 0, glyphOfThing(makeThing(Item.Arrow)));
    menu.item(2, 'a dagger', 0, glyphOfThing(makeThing(Item.Dagger)));
    menu.header('Coins');
    menu.item(3, '40 gold pieces', 36);
    const picked = menu.show(Pick.Any);
    say(`You picked ${picked} lines.`);
    for (let i = 0; i < menu.picked.length; i++) {
      say(`Line ${menu.picked[i]}, count ${menu.counts[i]}.`);
    }
  } else if (what == 'menu-page') {
    const menu = new Menu(null);
    menu.header('A page');
    menu.text('with two lines');
    menu.text('and nothing to pick.');
    menu.show(Pick.None);
  } else if (what == 'menu-tile') {
    say(
      `You chose line ${chooseBetween('What do you want to do?', 'Talk to Fang', 'Swap places with Fang')}.`,
    );
  } else if (what == 'menu-trap') {
    say(`You chose line ${chooseBetween('What do you want to do?', 'Examine trap', 'Move on')}.`);
  } else if (what == 'menu-gold' || what == 'menu-other') {
    const isGold = what == 'menu-gold';
    const first = isGold ? '40 gold pieces' : 'the left door';
    const second = isGold ? 'something else' : 'the right door';
    say(`You chose line ${chooseBetween(null, first, second, TEXT_WINDOW)}.`);
  } else if (what == 'menu-spell' || what == 'menu-armor') {
    const first = what == 'menu-spell' ? 'a spell of light' : 'leather armor';
    say(`You chose line ${chooseBetween(null, first, 'something else', INFO_WINDOW)}.`);
  } else return false;
  return true;
}

function showQuestions(what: string): bool {
  if (what == 'yn') say(confirm('Really attack the newt?') ? 'Yes.' : 'No.');
  else if (what == 'ynq') say(`Answer ${ask('Do you want to add to the current engraving?', 'ynq', 121)}.`);
  else if (what == 'direction') say(`Answer ${ask('In what direction?', '', 0, Awaited.Direction)}.`);
  else if (what == 'letter')
    say(`Answer ${askForLetter('What do you want to wear? [bd or ?*]', Awaited.Item)}.`);
  else if (what == 'cursor') say(`Answer ${ask('Specify unknown object by cursor?', 'ynq', 113)}.`);
  else if (what == 'more') say(`Answer ${ask('More info?', 'yn', 110)}.`);
  else if (what == 'text') say(`You typed "${askText('What do you want to write in the dust here?')}".`);
  else if (what == 'call') {
    say('This scroll glows for a moment.');
    say(`You typed "${askText('Call a scroll:')}".`);
  } else if (what == 'genocide') genocide();
  else if (what == 'key') {
    say('Press any key.');
    showGame();
    say(`You pressed ${nextKey()}.`);
  } else return false;
  return true;
}

/** On the way down, wherever this level has it. */
function standOnStairs(): void {
  const cell = game.level.terrain.indexOf(<u16>Terrain.StairsDown);
  if (cell < 0) {
    say('There are no stairs down here.');
    return;
  }
  const hero = game.hero;
  const monster = monsterAt(game.level, cell % COLUMNS, cell / COLUMNS);
  if (monster != null) {
    monster.x = hero.x;
    monster.y = hero.y;
  }
  placeHero(cell);
}

/** On the piece of floor nearest to the hero, so that it can be seen at once. */
function furnishNearby(terrain: i32): void {
  const x = game.hero.x;
  const y = game.hero.y;
  for (let reach = 1; reach < COLUMNS; reach++) {
    for (let dy = -reach; dy <= reach; dy++) {
      for (let dx = reach; dx >= -reach; dx--) {
        if (!isInside(x + dx, y + dy) || terrainAt(game.level, x + dx, y + dy) != Terrain.Floor) continue;
        setTerrain(game.level, x + dx, y + dy, terrain);
        return;
      }
    }
  }
}

/** From all schools; the first is remembered best, the last is forgotten. */
function knowSpells(): void {
  const books: Array<i32> = [
    Item.SpellForceBolt,
    Item.SpellHealing,
    Item.SpellLight,
    Item.SpellSleep,
    Item.SpellProtection,
    Item.SpellHasteSelf,
    Item.SpellFireball,
    Item.SpellDig,
    Item.SpellFingerOfDeath,
  ];
  game.hero.spells = [];
  for (let i = 0; i < books.length; i++) {
    game.hero.spells.push(new Spell(books[i], FULL_MEMORY - i * 2500));
  }
}

/** Some skills have reached their highest rank, some lack practice, and the slots don't do for all others. */
function trainSkills(): void {
  const hero = game.hero;
  for (let skill = 0; skill < SKILL_COUNT; skill++) {
    if (rankOf(skill) == 0) continue;
    hero.skills[skill] = skill % 5 == 0 ? skillLimit(skill) : min(1 + (skill % 3), skillLimit(skill));
    hero.training[skill] = skill % 4 == 1 ? 0 : 1000;
  }
  hero.skillSlots = 1;
}

function showTexts(what: string): bool {
  if (what == 'page5') showPage(['A text', 'on window 5.'], TEXT_WINDOW);
  else if (what == 'page6') showPage(['A text', 'on window 6.'], INFO_WINDOW);
  else if (what == 'here') showPage(['Things that are here:', 'a dagger', 'an apple']);
  else if (what == 'doorway')
    showPage(['There is a doorway here.', '', 'Things that are here:', 'a dagger', 'an apple']);
  else if (what == 'bold') shout('Something very important.');
  else if (what == 'topline') note('A line through the message window.');
  else if (what == 'message-menu') showMenuMessage(97, 1, 'a - a dagger (a menu of one line).');
  else if (what == 'history') showPreviousMessages();
  else if (what == 'hurt') game.hero.health = 3;
  else if (what == 'conditions') {
    afflict(Timer.Blind, 5);
    afflict(Timer.Confused, 8);
    afflict(Timer.Stunned, 8);
  } else if (what == 'blind') afflict(Timer.Blind, LONG);
  else if (what == 'confused') afflict(Timer.Confused, LONG);
  else if (what == 'hallucinating') afflict(Timer.Hallucinating, LONG);
  else if (what == 'spells') knowSpells();
  else if (what == 'skills') trainSkills();
  else if (what == 'altar') furnishNearby(Terrain.Altar);
  else if (what == 'throne') furnishNearby(Terrain.Throne);
  else if (what == 'pile') {
    putDown(game.level, makeThing(Item.Arrow, 12), game.hero.x, game.hero.y);
    putDown(game.level, makeThing(Item.Dagger), game.hero.x, game.hero.y);
    putDown(game.level, makeGold(40), game.hero.x, game.hero.y);
  } else if (what == 'boulder') putDown(game.level, makeThing(Item.Boulder), game.hero.x + 1, game.hero.y);
  else if (what == 'forget') game.level.remembered.fill(0);
  else if (what == 'stairs') standOnStairs();
  else if (what.startsWith('file ')) displayFile(what.substring(5), true);
  else return false;
  return true;
}

/** The next start finds the checkpoint, but can't have it resumed beforehand. */
function setResumeFault(fault: i32): void {
  game.resumeFault = fault;
  writeCheckpoint();
}

function showEndings(what: string): bool {
  if (what == 'die') killHero(How.Killed, 'orc');
  else if (what == 'drown') killHero(How.Drowned, 'a pool of water', KillerFormat.Name);
  else if (what == 'starve') killHero(How.Starved, 'starvation', KillerFormat.Name);
  else if (what == 'quit') endGame(How.Quit, 'quit', KillerFormat.Alone);
  else if (what == 'escape') endGame(How.Escaped, 'escaped', KillerFormat.Alone);
  else if (what == 'ascend') endGame(How.Ascended, 'ascended', KillerFormat.Alone);
  else if (what == 'panic') endGame(How.Panicked, 'panic', KillerFormat.Alone);
  else if (what == 'crash') unreachable();
  else if (what == 'resume-refused') setResumeFault(ResumeFault.Refused);
  else if (what == 'resume-crash') setResumeFault(ResumeFault.Crash);
  else return false;
  return true;
}

const NAMES: string =
  'yn ynq direction letter cursor more text call genocide key|menu-any menu-page menu-gold menu-spell menu-armor menu-other menu-tile menu-trap|page5 page6 here doorway bold topline message-menu history file <name>|hurt conditions blind confused hallucinating|spells skills|altar throne pile boulder forget stairs|die drown starve quit escape ascend panic crash|resume-refused resume-crash';

/** One word brings up one thing; see games/README.md. */
export function showAnything(): void {
  const what = askText('Show what? (? lists the words)');
  if (what == '?') showPage(NAMES.split('|'));
  else if (what != '' && !showQuestions(what) && !showMenus(what) && !showTexts(what) && !showEndings(what)) {
    say(`There is nothing called "${what}".`);
  }
}
