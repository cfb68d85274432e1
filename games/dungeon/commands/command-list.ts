// Every command by name, with the key that gives it. The page reads the same table from memory.
import { BUILD, BUILD_SLASHEM } from '../../generated/tables';

export enum Command {
  None,
  Extended,
  ExtendedList,
  Help,
  Adjust,
  Annotate,
  Apply,
  Attributes,
  AutoPickup,
  Call,
  Cast,
  Chat,
  Close,
  Conduct,
  Dip,
  Down,
  Drop,
  DropTypes,
  Eat,
  Engrave,
  Enhance,
  ExploreMode,
  Fight,
  Fire,
  Force,
  Glance,
  History,
  Inventory,
  InventoryClass,
  Invoke,
  Jump,
  Kick,
  Known,
  Look,
  Loot,
  Monster,
  Name,
  Offer,
  Open,
  Options,
  Overview,
  Pay,
  Pickup,
  Pray,
  PreviousMessage,
  PutOn,
  Quaff,
  Quit,
  Quiver,
  Read,
  Redraw,
  Remove,
  Ride,
  Rub,
  Save,
  Search,
  SeeAll,
  Sit,
  Spells,
  Swap,
  TakeOff,
  TakeOffAll,
  Technique,
  Teleport,
  Throw,
  Tip,
  Travel,
  Turn,
  TwoWeapon,
  Untrap,
  Up,
  Vanquished,
  Version,
  Wait,
  Wear,
  WhatDoes,
  WhatIs,
  Wield,
  Wipe,
  Zap,
  NumberPad,
  LevelChange,
  Timeout,
  WizardDetect,
  WizardGenesis,
  WizardIdentify,
  WizardLevelPort,
  WizardMap,
  WizardWhere,
  WizardWish,
  WizardShow,
  WizardTrap,
  Panic,
}

const META: i32 = 128;
const CONTROL: i32 = -64;

/** Shown in the list of commands that need no key of their own. */
const LISTED: i32 = 2;
/** Only in debug mode. */
export const DEBUG_ONLY: i32 = 4;

class CommandEntry {
  constructor(
    readonly name: string,
    readonly command: i32,
    readonly key: i32,
    readonly flags: i32,
    readonly description: string,
  ) {}
}

function key(letter: string): i32 {
  return letter.charCodeAt(0);
}

function meta(letter: string): i32 {
  return letter.charCodeAt(0) + META;
}

function control(letter: string): i32 {
  return letter.charCodeAt(0) + CONTROL;
}

const entries: Array<CommandEntry> = [];

function add(name: string, command: i32, keyCode: i32, description: string, flags: i32 = LISTED): void {
  entries.push(new CommandEntry(name, command, keyCode, flags, description));
}

if (BUILD == BUILD_SLASHEM) {
  add('2weapon', Command.TwoWeapon, meta('2'), 'toggle two-weapon combat');
} else {
  add('#', Command.Extended, key('#'), 'perform an extended command', 0);
  add('?', Command.ExtendedList, 0, 'list all extended commands', 0);
}
add('adjust', Command.Adjust, meta('a'), 'adjust inventory letters');
add('annotate', Command.Annotate, meta('A'), 'name current level');
add('apply', Command.Apply, key('a'), 'apply (use) a tool');
add('attributes', Command.Attributes, control('X'), 'show your attributes');
add('autopickup', Command.AutoPickup, key('@'), 'pick things up by walking, or not');
add('call', Command.Call, key('C'), 'call (name) something');
add('cast', Command.Cast, key('Z'), 'zap (cast) a spell');
add('chat', Command.Chat, meta('c'), 'talk to someone');
add('close', Command.Close, key('c'), 'close a door');
add('conduct', Command.Conduct, meta('C'), 'what you have done without');
add('dip', Command.Dip, meta('d'), 'dip one thing into another');
add('down', Command.Down, key('>'), 'go down a staircase');
add('drop', Command.Drop, key('d'), 'drop an item');
add('droptype', Command.DropTypes, key('D'), 'drop specific item types');
add('eat', Command.Eat, key('e'), 'eat something');
add('engrave', Command.Engrave, key('E'), 'write on the floor');
add('enhance', Command.Enhance, meta('e'), 'your skills, and which can be advanced');
add('exploremode', Command.ExploreMode, key('X'), 'enter explore mode');
add('fight', Command.Fight, key('F'), 'strike at a place, whoever may be there');
add('fire', Command.Fire, key('f'), 'fire ammunition from quiver');
add('force', Command.Force, meta('f'), 'force a lock');
add('glance', Command.Glance, key(';'), 'what a symbol on the map means');
add('help', Command.Help, key('?'), 'give a help message');
add('history', Command.History, key('V'), 'where this game comes from');
add('inventory', Command.Inventory, key('i'), 'show your inventory');
add('inventtype', Command.InventoryClass, key('I'), 'inventory specific item types');
add('invoke', Command.Invoke, meta('i'), "call on a thing's own power");
add('jump', Command.Jump, meta('j'), 'jump to another location');
add('kick', Command.Kick, control('D'), 'kick something');
add('known', Command.Known, key('\\'), 'what kinds of things you know');
add('look', Command.Look, key(':'), 'what lies here');
add('loot', Command.Loot, meta('l'), 'look into a box on the floor');
add('monster', Command.Monster, meta('m'), "use monster's special ability");
add('name', Command.Name, meta('n'), 'give somebody or something a name');
add('offer', Command.Offer, meta('o'), 'lay something on an altar');
add('open', Command.Open, key('o'), 'open a door');
add('options', Command.Options, key('O'), 'show option settings');
add('overview', Command.Overview, control('O'), 'what you have seen of the dungeon');
add('pay', Command.Pay, key('p'), 'pay your shopping bill');
add('pickup', Command.Pickup, key(','), 'pick up what lies here');
add('pray', Command.Pray, meta('p'), 'call your god for help');
add('prevmsg', Command.PreviousMessage, control('P'), 'view recent game messages');
add('puton', Command.PutOn, key('P'), 'put on a ring or an amulet');
add('quaff', Command.Quaff, key('q'), 'quaff (drink) something');
add('quit', Command.Quit, meta('q'), 'give up this game');
add('quiver', Command.Quiver, key('Q'), 'select ammunition for quiver');
add('read', Command.Read, key('r'), 'read something');
add('redraw', Command.Redraw, control('R'), 'redraw screen');
add('remove', Command.Remove, key('R'), 'take off a ring or an amulet');
add('ride', Command.Ride, meta('R'), 'mount a steed, or get off');
add('rub', Command.Rub, meta('r'), 'rub something');
add('save', Command.Save, key('S'), 'go on another time');
add('search', Command.Search, key('s'), 'look for what is hidden beside you');
add('seeall', Command.SeeAll, key('*'), 'what you wear and hold');
add('sit', Command.Sit, meta('s'), 'sit down');
add('spells', Command.Spells, key('+'), 'list known spells');
add('swap', Command.Swap, key('x'), 'change your two weapons');
add('takeoff', Command.TakeOff, key('T'), 'take off armor');
add('takeoffall', Command.TakeOffAll, key('A'), 'remove all armor');
if (BUILD == BUILD_SLASHEM) add('technique', Command.Technique, meta('t'), 'perform a technique');
add('teleport', Command.Teleport, control('T'), 'teleport around the level');
add('throw', Command.Throw, key('t'), 'throw something');
add('tip', Command.Tip, meta('T'), 'empty a container');
add('travel', Command.Travel, key('_'), 'go to a place on the map');
add('turn', Command.Turn, BUILD == BUILD_SLASHEM ? 0 : meta('t'), 'turn undead away');
if (BUILD != BUILD_SLASHEM) add('twoweapon', Command.TwoWeapon, meta('2'), 'toggle two-weapon combat');
add('untrap', Command.Untrap, meta('u'), 'untrap something');
add('up', Command.Up, key('<'), 'go up a staircase');
add('vanquished', Command.Vanquished, meta('V'), 'list vanquished monsters');
add('version', Command.Version, meta('v'), 'how this game was made');
add('wait', Command.Wait, key('.'), 'let a turn pass');
add('wear', Command.Wear, key('W'), 'put on armor');
add('whatdoes', Command.WhatDoes, key('&'), 'what a key does');
add('whatis', Command.WhatIs, key('/'), 'what a symbol means');
add('wield', Command.Wield, key('w'), 'take a weapon in hand');
add('wipe', Command.Wipe, meta('w'), 'wipe off your face');
add('zap', Command.Zap, key('z'), 'zap a wand');
add('numberpad', Command.NumberPad, 0, 'choose between digits and letters for moving');
add('levelchange', Command.LevelChange, 0, 'change experience level', DEBUG_ONLY);
add('panic', Command.Panic, 0, 'test the panic routine', DEBUG_ONLY);
add('timeout', Command.Timeout, 0, 'look at timeout queue', DEBUG_ONLY);
add('wizdetect', Command.WizardDetect, control('E'), 'reveal hidden things', DEBUG_ONLY);
add('wizgenesis', Command.WizardGenesis, control('G'), 'create a monster', DEBUG_ONLY);
add('wizidentify', Command.WizardIdentify, control('I'), 'know all that you carry', DEBUG_ONLY);
add('wizlevelport', Command.WizardLevelPort, control('V'), 'teleport to another level', DEBUG_ONLY);
add('wizmap', Command.WizardMap, control('F'), 'map the level', DEBUG_ONLY);
add('wizshow', Command.WizardShow, 0, 'bring up any question, menu, text or ending', DEBUG_ONLY);
add('wiztrap', Command.WizardTrap, 0, 'make a trap here', DEBUG_ONLY);
add('wizwhere', Command.WizardWhere, 0, 'where the special levels are', DEBUG_ONLY);
add('wizwish', Command.WizardWish, control('W'), 'wish for an item', DEBUG_ONLY);

export const COMMANDS: Array<CommandEntry> = entries;

export function commandOfKey(keyCode: i32): i32 {
  for (let i = 0; i < entries.length; i++) {
    if (entries[i].key == keyCode && keyCode != 0) return entries[i].command;
  }
  return Command.None;
}
