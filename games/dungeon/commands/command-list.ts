// Every command by name, with the key that gives it and what does it. The page reads the same table from memory.

import { BUILD, BUILD_SLASHEM } from '../../generated/tables';
import { endGame } from '../creatures/harm';
import { How, KillerFormat } from '../game';
import { mapLevel } from '../items/reading';
import { redraw } from '../port/screen';
import { say } from '../port/story';
import { displayFile, showPreviousMessages } from '../port/window-port';
import { cast, showSpells } from './casting';
import { closeDoor, openDoor } from './doors';
import { eat } from './eating';
import { offer, pray, turnUndead } from './faith';
import { openInventory, showClass, showInUse } from './inventory';
import { kick } from './kicking';
import { glance, lookHere, whatIs } from './look';
import { adjust, annotate, engrave, nameSomething } from './naming';
import {
  showAttributes,
  showConduct,
  showDiscoveries,
  showExtendedCommands,
  showOverview,
  showVanquished,
} from './pages';
import {
  explore,
  fight,
  performExtended,
  quit,
  rest,
  save,
  search,
  tellVersion,
  toggleAutoPickup,
} from './perform';
import { drop, dropMany, loot, pickUpHere } from './pickup';
import { ride } from './riding';
import { enhance } from './skills-menu';
import {
  changeOptions,
  chat,
  chooseNumberPad,
  dip,
  help,
  invoke,
  jump,
  teleport,
  untrap,
  whatDoes,
  wipeFace,
} from './small-talk';
import { goDown, goUp } from './stairs';
import { useTechnique } from './techniques';
import { fire, throwThing } from './throwing';
import { apply, force, rub, tip } from './tools';
import { travel } from './travel';
import { quaff, read, sit } from './using';
import {
  fillQuiver,
  putOn,
  removeAccessory,
  swapWeapons,
  takeOff,
  takeOffAll,
  toggleTwoWeapon,
  wear,
  wield,
} from './wearing';
import { wish } from './wishing';
import {
  changeLevelOfHero,
  detectAll,
  identifyPack,
  makeMonsterByName,
  makeTrap,
  portLevel,
  showAnything,
  showSpecialLevels,
  showTimers,
} from './wizard';
import { zap } from './zapping';

/**
 * Added to an ASCII letter, this sets the eighth bit, so no such key can equal a plain one.
 */
const META: i32 = 128;
/**
 * Negative, because control keys lie 64 below their capitals: A to Z become 1 to 26.
 */
const CONTROL: i32 = -64;

/** Shown in the list of commands that need no key of their own. */
const LISTED: i32 = 2;
/** Only in debug mode. */
export const DEBUG_ONLY: i32 = 4;

/**
 * One row of the table. Rows made by add have act and no show, those made by tell have show and no
 * act, so a caller must test which of the two is there before calling it. A key of 0 means that no
 * key gives the command and it can be reached by name only. The flags are bits, LISTED and
 * DEBUG_ONLY.
 */
export class Command {
  constructor(
    readonly name: string,
    readonly key: i32,
    readonly flags: i32,
    readonly description: string,
    /** Gives whether time passes; null for a command that only shows something. */
    readonly act: (() => bool) | null,
    readonly show: (() => void) | null,
  ) {}
}

function key(letter: string): i32 {
  return letter.charCodeAt(0);
}

/**
 * Capital and small letters stay apart: 'r' gives 114 + 128 = 242 and 'R' gives 82 + 128 = 210,
 * which is how rub and ride can share a letter.
 */
function meta(letter: string): i32 {
  return letter.charCodeAt(0) + META;
}

/**
 * Takes capitals only. 'D' gives 68 - 64 = 4, but a small 'd' would give 36, the code of a plain
 * dollar sign.
 */
function control(letter: string): i32 {
  return letter.charCodeAt(0) + CONTROL;
}

/**
 * Empty until listCommands has run. Both lookups below walk it from the front, so where two rows
 * share a key or a name, the earlier one wins.
 */
export const COMMANDS: Array<Command> = [];

/**
 * For commands whose function itself tells whether time passed. Flags that are given replace
 * LISTED and are not added to it, so a row with DEBUG_ONLY is not LISTED unless both bits are
 * passed.
 */
function add(name: string, act: () => bool, keyCode: i32, description: string, flags: i32 = LISTED): void {
  COMMANDS.push(new Command(name, keyCode, flags, description, act, null));
}

/** No time passes. */
function tell(name: string, show: () => void, keyCode: i32, description: string, flags: i32 = LISTED): void {
  // The function goes into show and act stays null, so there is no result that could cost a turn.
  COMMANDS.push(new Command(name, keyCode, flags, description, null, show));
}

/** Once, before anybody asks for a command. */
export function listCommands(): void {
  // The same function is entered under a different name in each build: '2weapon' here, 'twoweapon'
  // further down for the others. Code that asks for it by name must use the spelling of the
  // running build, as commandNamed finds nothing else.
  if (BUILD == BUILD_SLASHEM) {
    add('2weapon', toggleTwoWeapon, meta('2'), 'toggle two-weapon combat');
  } else {
    add('#', performExtended, key('#'), 'perform an extended command', 0);
    // This row has the name '?' but no key, since the key '?' belongs to help below. Its flags are
    // 0, as are those of '#', so neither counts as LISTED.
    tell('?', showExtendedCommands, 0, 'list all extended commands', 0);
  }
  add('adjust', adjust, meta('a'), 'adjust inventory letters');
  add('annotate', annotate, meta('A'), 'name current level');
  add('apply', apply, key('a'), 'apply (use) a tool');
  tell('attributes', () => showAttributes(), control('X'), 'show your attributes');
  tell('autopickup', toggleAutoPickup, key('@'), 'pick things up by walking, or not');
  // Shares its function with 'name' below; only the argument differs, so a change to nameSomething
  // touches both commands.
  add('call', () => nameSomething(true), key('C'), 'call (name) something');
  add('cast', cast, key('Z'), 'zap (cast) a spell');
  add('chat', chat, meta('c'), 'talk to someone');
  add('close', closeDoor, key('c'), 'close a door');
  tell('conduct', showConduct, meta('C'), 'what you have done without');
  add('dip', dip, meta('d'), 'dip one thing into another');
  add('down', goDown, key('>'), 'go down a staircase');
  add('drop', drop, key('d'), 'drop an item');
  add('droptype', dropMany, key('D'), 'drop specific item types');
  add('eat', eat, key('e'), 'eat something');
  add('engrave', engrave, key('E'), 'write on the floor');
  add('enhance', enhance, meta('e'), 'your skills, and which can be advanced');
  add('exploremode', explore, key('X'), 'enter explore mode');
  add('fight', fight, key('F'), 'strike at a place, whoever may be there');
  add('fire', fire, key('f'), 'fire ammunition from quiver');
  add('force', force, meta('f'), 'force a lock');
  add('glance', glance, key(';'), 'what a symbol on the map means');
  add('help', help, key('?'), 'give a help message');
  tell('history', () => displayFile('history', true), key('V'), 'where this game comes from');
  add('inventory', openInventory, key('i'), 'show your inventory');
  tell('inventtype', showClass, key('I'), 'inventory specific item types');
  add('invoke', invoke, meta('i'), "call on a thing's own power");
  add('jump', jump, meta('j'), 'jump to another location');
  add('kick', kick, control('D'), 'kick something');
  tell('known', showDiscoveries, key('\\'), 'what kinds of things you know');
  tell('look', () => lookHere(true), key(':'), 'what lies here');
  add('loot', loot, meta('l'), 'look into a box on the floor');
  // The answer is always this one sentence, so it stands here as a small function of its own. The
  // same goes for 'pay'.
  tell(
    'monster',
    () => say('In your own shape you have no such gift!'),
    meta('m'),
    "use monster's special ability",
  );
  add('name', () => nameSomething(false), meta('n'), 'give somebody or something a name');
  add('offer', offer, meta('o'), 'lay something on an altar');
  add('open', openDoor, key('o'), 'open a door');
  add('options', changeOptions, key('O'), 'show option settings');
  tell('overview', showOverview, control('O'), 'what you have seen of the dungeon');
  tell('pay', () => say('Nobody here wants your money.'), key('p'), 'pay your shopping bill');
  add('pickup', pickUpHere, key(','), 'pick up what lies here');
  add('pray', pray, meta('p'), 'call your god for help');
  tell('prevmsg', showPreviousMessages, control('P'), 'view recent game messages');
  add('puton', putOn, key('P'), 'put on a ring or an amulet');
  add('quaff', quaff, key('q'), 'quaff (drink) something');
  add('quit', quit, meta('q'), 'give up this game');
  add('quiver', fillQuiver, key('Q'), 'select ammunition for quiver');
  add('read', read, key('r'), 'read something');
  tell('redraw', redraw, control('R'), 'redraw screen');
  add('remove', removeAccessory, key('R'), 'take off a ring or an amulet');
  add('ride', ride, meta('R'), 'mount a steed, or get off');
  add('rub', rub, meta('r'), 'rub something');
  add('save', save, key('S'), 'go on another time');
  add('search', search, key('s'), 'look for what is hidden beside you');
  tell('seeall', showInUse, key('*'), 'what you wear and hold');
  add('sit', sit, meta('s'), 'sit down');
  tell('spells', showSpells, key('+'), 'list known spells');
  add('swap', swapWeapons, key('x'), 'change your two weapons');
  add('takeoff', takeOff, key('T'), 'take off armor');
  add('takeoffall', takeOffAll, key('A'), 'remove all armor');
  // Technique and turn both want Meta with t, code 244. In this build technique gets it and turn
  // is entered with key 0, which leaves turn to be called by name. Giving turn the key here as
  // well would have no effect, because the earlier row is found first.
  if (BUILD == BUILD_SLASHEM) add('technique', useTechnique, meta('t'), 'perform a technique');
  add('teleport', teleport, control('T'), 'teleport around the level');
  add('throw', throwThing, key('t'), 'throw something');
  add('tip', tip, meta('T'), 'empty a container');
  add('travel', travel, key('_'), 'go to a place on the map');
  add('turn', turnUndead, BUILD == BUILD_SLASHEM ? 0 : meta('t'), 'turn undead away');
  if (BUILD != BUILD_SLASHEM) add('twoweapon', toggleTwoWeapon, meta('2'), 'toggle two-weapon combat');
  add('untrap', untrap, meta('u'), 'untrap something');
  add('up', goUp, key('<'), 'go up a staircase');
  tell('vanquished', showVanquished, meta('V'), 'list vanquished monsters');
  tell('version', tellVersion, meta('v'), 'how this game was made');
  add('wait', rest, key('.'), 'let a turn pass');
  add('wear', wear, key('W'), 'put on armor');
  add('whatdoes', whatDoes, key('&'), 'what a key does');
  add('whatis', whatIs, key('/'), 'what a symbol means');
  add('wield', wield, key('w'), 'take a weapon in hand');
  add('wipe', wipeFace, meta('w'), 'wipe off your face');
  add('zap', zap, key('z'), 'zap a wand');
  // Has no key but keeps the default LISTED, unlike the debug commands after it.
  add('numberpad', chooseNumberPad, 0, 'choose between digits and letters for moving');
  // From here on each row carries DEBUG_ONLY. The table only marks them: they are entered in every
  // game, and whoever runs a command has to look at the flag.
  tell('levelchange', changeLevelOfHero, 0, 'change experience level', DEBUG_ONLY);
  // Entered with tell though it does far more than show something: endGame gives no answer about
  // time that act could pass on.
  tell(
    'panic',
    () => endGame(How.Panicked, 'panic', KillerFormat.Alone),
    0,
    'test the panic routine',
    DEBUG_ONLY,
  );
  tell('timeout', showTimers, 0, 'look at timeout queue', DEBUG_ONLY);
  tell('wizdetect', detectAll, control('E'), 'reveal hidden things', DEBUG_ONLY);
  add('wizgenesis', makeMonsterByName, control('G'), 'create a monster', DEBUG_ONLY);
  tell('wizidentify', identifyPack, control('I'), 'know all that you carry', DEBUG_ONLY);
  // Control with V is 86 - 64 = 22, so it does not clash with the plain V (86) of history or the
  // Meta V (214) of vanquished.
  add('wizlevelport', portLevel, control('V'), 'teleport to another level', DEBUG_ONLY);
  tell('wizmap', () => mapLevel(true), control('F'), 'map the level', DEBUG_ONLY);
  tell('wizshow', showAnything, 0, 'bring up any question, menu, text or ending', DEBUG_ONLY);
  tell('wiztrap', makeTrap, 0, 'make a trap here', DEBUG_ONLY);
  tell('wizwhere', showSpecialLevels, 0, 'where the special levels are', DEBUG_ONLY);
  tell('wizwish', wish, control('W'), 'wish for an item', DEBUG_ONLY);
}

/**
 * Gives null for a key that no row has. Flags are not looked at, so a DEBUG_ONLY row comes back
 * like any other.
 */
export function commandOfKey(keyCode: i32): Command | null {
  for (let i = 0; i < COMMANDS.length; i++) {
    // Without the test for 0, a key code of 0 would match the first row that has no key.
    if (COMMANDS[i].key == keyCode && keyCode != 0) return COMMANDS[i];
  }
  return null;
}

/**
 * For names known to be in the table of this build. There is no null for a miss as in
 * commandOfKey: the loop stops only at a match, so a wrong name, or a call before listCommands,
 * runs past the end of the array.
 */
export function commandNamed(name: string): Command {
  let place = 0;
  while (COMMANDS[place].name != name) place++;
  return COMMANDS[place];
}
