// Commands that mostly end in a sentence.
import { ITEM_CLASS, Item, ItemClass } from '../../generated/tables';
import { flitHero } from '../creatures/attack-effects';
import { Power, Timer } from '../creatures/hero';
import { monsterSubject } from '../creatures/monster-names';
import { hasPower } from '../creatures/powers';
import { game } from '../game';
import { discover } from '../items/identify';
import { yourThingDoes } from '../items/names';
import { useUp, wornAt } from '../items/pack';
import { Blessing, Worn } from '../items/thing';
import { options } from '../options';
import { Menu } from '../port/menu';
import { ask, confirm } from '../port/screen';
import { setNumberPadFlag } from '../port/shared-variables';
import { say } from '../port/story';
import { Awaited, displayFile, setNumberPad } from '../port/window-port';
import { percent } from '../random';
import { isInside, monsterAt, TrapKind, terrainAt, trapAt } from '../world/level';
import { Terrain } from '../world/terrain';
import { trapName } from '../world/trap-names';
import { chooseThing } from './choose-thing';
import { COMMANDS } from './command-list';
import { askDirection, isHere, targetX, targetY } from './keys';
import { askPosition } from './position';

export function chat(): bool {
  const direction = askDirection('In what direction stands your listener?');
  if (direction == null) return false;
  const monster = monsterAt(game.level, targetX(direction), targetY(direction));
  if (isHere(direction)) say('You have nothing to tell yourself.');
  else if (monster == null) say('There is nobody there to talk to.');
  else if (monster.isTame)
    say(monsterSubject(monster) + (monster.fondness > 8 ? ' purrs.' : ' looks at you.'));
  else if (monster.isPeaceful) say(`${monsterSubject(monster)} talks about the weather down here.`);
  else say(`${monsterSubject(monster)} growls at you.`);
  return true;
}

export function dip(): bool {
  const choice = chooseThing('dip', () => true);
  if (choice == null || choice.thing == null) return false;
  const thing = choice.thing!;
  if (
    terrainAt(game.level, game.hero.x, game.hero.y) == Terrain.Fountain &&
    confirm('Dip it into this fountain?')
  ) {
    say(
      percent(30) && !thing.isRusty
        ? `${yourThingDoes(thing, 'gets', 'get')} wet.`
        : 'A shimmer runs over the water.',
    );
    return true;
  }
  const other = chooseThing('dip into', (potion) => ITEM_CLASS[potion.kind] == ItemClass.Potion);
  if (other == null || other.thing == null || other.thing === thing) return false;
  const potion = other.thing!;
  if (potion.kind == Item.PotionWater && potion.blessing != Blessing.Plain) {
    thing.blessing =
      potion.blessing == Blessing.Blessed ? min(thing.blessing + 1, 1) : max(thing.blessing - 1, -1);
    say(
      potion.blessing == Blessing.Blessed
        ? `${yourThingDoes(thing, 'shines', 'shine')} with a pale blue light.`
        : `${yourThingDoes(thing, 'grows', 'grow')} darker for a while.`,
    );
    discover(potion.kind);
    useUp(potion);
  } else if (potion.kind == Item.PotionSickness && ITEM_CLASS[thing.kind] == ItemClass.Weapon) {
    thing.isPoisoned = true;
    say(`${yourThingDoes(thing, 'is', 'are')} now poisoned.`);
    useUp(potion);
  } else say('Interesting...');
  return true;
}

export function untrap(): bool {
  const direction = askDirection();
  if (direction == null) return false;
  const x = targetX(direction);
  const y = targetY(direction);
  const trap = isInside(x, y) ? trapAt(game.level, x, y) : null;
  if (trap == null || !trap.isSeen) {
    say('You have seen no trap there.');
    return false;
  }
  const isEasy =
    trap.kind == TrapKind.Arrow ||
    trap.kind == TrapKind.Dart ||
    trap.kind == TrapKind.SqueakyBoard ||
    trap.kind == TrapKind.Bear;
  if (!isEasy) {
    say('That trap is beyond your skill.');
    return false;
  }
  if (percent(40)) {
    say(`You disarm the ${trapName(trap.kind)}.`);
    game.level.traps.splice(game.level.traps.indexOf(trap), 1);
  } else say('Whoops...  The trap resists.');
  return true;
}

export function jump(): bool {
  const boots = wornAt(Worn.Boots);
  const canJump = game.hero.role == 4 || (boots != null && boots.kind == Item.JumpingBoots);
  if (!canJump) {
    say('Your legs are not made for that.');
    return false;
  }
  say('Jump to which place?');
  const place = askPosition();
  if (place == null || !isInside(place.x, place.y)) return false;
  const distance = max(abs(place.x - game.hero.x), abs(place.y - game.hero.y));
  if (
    distance > 3 ||
    terrainAt(game.level, place.x, place.y) != Terrain.Floor ||
    monsterAt(game.level, place.x, place.y) != null
  ) {
    say('You cannot jump there.');
    return false;
  }
  game.hero.x = place.x;
  game.hero.y = place.y;
  return true;
}

export function teleport(): bool {
  const canTeleport = game.isDebugMode || (hasPower(Power.Teleporting) && game.hero.level >= 12);
  if (!canTeleport) {
    say('That is not in your power.');
    return false;
  }
  flitHero();
  return true;
}

export function wipeFace(): bool {
  if (game.hero.timers[Timer.Blind] > 0 && wornAt(Worn.Eyes) == null)
    game.hero.timers[Timer.Blind] = max(game.hero.timers[Timer.Blind] - 4, 1);
  say('Your face is already clean.');
  return true;
}

export function invoke(): bool {
  const choice = chooseThing('invoke', () => true);
  if (choice == null || choice.thing == null) return false;
  say('Nothing happens.');
  return true;
}

export function chooseNumberPad(): bool {
  const key = ask('Select number_pad mode:', '012', 48);
  if (key < 48 || key > 50) return false;
  options.numberPad = key != 48;
  setNumberPadFlag(options.numberPad);
  setNumberPad(key - 48);
  return false;
}

const TOGGLES: StaticArray<string> = [
  'autopickup',
  'autoopen',
  'confirm',
  'safe_pet',
  'mention_walls',
  'number_pad',
];

function isToggled(place: i32): bool {
  if (place == 0) return options.autoPickup;
  if (place == 1) return options.autoOpen;
  if (place == 2) return options.confirm;
  if (place == 3) return options.safePet;
  return place == 4 ? options.mentionWalls : options.numberPad;
}

export function changeOptions(): bool {
  const menu = new Menu('Set what options?');
  menu.header('On or off (choose one to change it):');
  for (let i = 0; i < TOGGLES.length; i++)
    menu.item(i + 1, `${TOGGLES[i].padEnd(16)} [${isToggled(i) ? 'true' : 'false'}]`);
  const place = menu.choose() - 1;
  if (place == 0) options.autoPickup = !options.autoPickup;
  else if (place == 1) options.autoOpen = !options.autoOpen;
  else if (place == 2) options.confirm = !options.confirm;
  else if (place == 3) options.safePet = !options.safePet;
  else if (place == 4) options.mentionWalls = !options.mentionWalls;
  else if (place == 5) chooseNumberPad();
  return false;
}

const HELP_FILES: StaticArray<string> = [
  'help',
  'hh',
  'shelp',
  'history',
  'optionfile',
  'keyhelp',
  'wizhelp',
  'port_help',
];
const HELP_LINES: StaticArray<string> = [
  'The game and its commands, at length.',
  'List of game commands.',
  'What each key does.',
  'About the history of the game.',
  'The options, at length.',
  'Notes on keys that a system may keep for itself.',
  'List of debug mode commands.',
  'Help specific to the port.',
];

export function help(): bool {
  const menu = new Menu('Select one item:');
  for (let i = 0; i < HELP_FILES.length; i++) menu.item(i + 1, HELP_LINES[i]);
  const place = menu.choose() - 1;
  if (place >= 0) displayFile(HELP_FILES[place], true);
  return false;
}

export function whatDoes(): bool {
  const key = ask('What command?', '', 0, Awaited.Key);
  for (let i = 0; i < COMMANDS.length; i++) {
    if (COMMANDS[i].key != key || key == 0) continue;
    say(`${String.fromCharCode(key)}       ${COMMANDS[i].description} (#${COMMANDS[i].name}).`);
    return false;
  }
  say('There is no such command.');
  return false;
}
