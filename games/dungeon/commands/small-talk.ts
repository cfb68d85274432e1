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
import { changeOption, hasOption } from '../options';
import { Menu } from '../port/menu';
import { ask, confirm } from '../port/screen';
import { setNumberPadFlag } from '../port/shared-variables';
import { refuse, say, spendTurn } from '../port/story';
import { Awaited, displayFile, setNumberPad } from '../port/window-port';
import { percent } from '../random';
import { isInside, monsterAt, TrapKind, terrainAt, trapAt } from '../world/level';
import { Terrain } from '../world/terrain';
import { trapName } from '../world/terrain-names';
import { chooseThing } from './choose-thing';
import { COMMANDS } from './command-list';
import { askDirection, isHere, targetX, targetY } from './keys';
import { askPosition } from './position';

/**
 * Gives true once a direction is chosen, even when nobody stands there; only giving up the
 * question returns false.
 */
export function chat(): bool {
  const direction = askDirection('In what direction stands your listener?');
  if (direction == null) return false;
  const monster = monsterAt(game.level, targetX(direction), targetY(direction));
  // The hero's own place is tested before the monster found above, so talking to oneself gets its
  // own answer.
  if (isHere(direction)) say('You have nothing to tell yourself.');
  else if (monster == null) say('There is nobody there to talk to.');
  else if (monster.isTame)
    say(monsterSubject(monster) + (monster.fondness > 8 ? ' purrs.' : ' looks at you.'));
  else if (monster.isPeaceful) say(`${monsterSubject(monster)} talks about the weather down here.`);
  else say(`${monsterSubject(monster)} growls at you.`);
  return true;
}

/**
 * Offers a fountain underfoot first, and asks for a potion only if there is none or the player
 * declines it. Water that is not plain shifts the blessing, sickness poisons a weapon, and other
 * pairs use nothing up.
 */
export function dip(): bool {
  const thing = chooseThing('dip', () => true);
  if (thing == null) return false;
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
  const potion = chooseThing('dip into', (other) => ITEM_CLASS[other.kind] == ItemClass.Potion);
  // This compares the objects, not their kinds: a potion cannot go into itself, but it can go into
  // another potion of the same kind.
  if (potion == null || potion === thing) return false;
  if (potion.kind == Item.PotionWater && potion.blessing != Blessing.Plain) {
    // One dip moves the blessing a single step and holds it within -1 to 1. A thing at -1 dipped
    // into blessed water comes to 0 and needs a second dip to reach 1.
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
  // A direction taken at the edge can point off the map, so the place is checked before the lookup
  // and counts as having no trap.
  const trap = isInside(x, y) ? trapAt(game.level, x, y) : null;
  // A hidden trap gets the same answer as no trap, so the refusal does not give it away.
  if (trap == null || !trap.isSeen) return refuse('You have seen no trap there.');
  const isEasy =
    trap.kind == TrapKind.Arrow ||
    trap.kind == TrapKind.Dart ||
    trap.kind == TrapKind.SqueakyBoard ||
    trap.kind == TrapKind.Bear;
  if (!isEasy) return refuse('That trap is beyond your skill.');
  if (percent(40)) {
    say(`You disarm the ${trapName(trap.kind)}.`);
    // This relies on trapAt handing back the very object held in the list. For a copy, indexOf
    // would give -1, and splice would then take out the last trap.
    game.level.traps.splice(game.level.traps.indexOf(trap), 1);
  } else say('Whoops...  The trap resists.');
  return true;
}

export function jump(): bool {
  const boots = wornAt(Worn.Boots);
  const canJump = game.hero.role == 4 || (boots != null && boots.kind == Item.JumpingBoots);
  if (!canJump) return refuse('Your legs are not made for that.');
  say('Jump to which place?');
  const place = askPosition();
  // A click brings its own coordinates, so the place is checked before the level is read there.
  if (place == null || !isInside(place.x, place.y)) return false;
  // The larger of the two offsets counts, so a diagonal step is worth 1. Three across and two down
  // is a distance of 3 and allowed; four across is too far whatever the other offset.
  const distance = max(abs(place.x - game.hero.x), abs(place.y - game.hero.y));
  if (
    distance > 3 ||
    terrainAt(game.level, place.x, place.y) != Terrain.Floor ||
    monsterAt(game.level, place.x, place.y) != null
  )
    return refuse('You cannot jump there.');
  game.hero.x = place.x;
  game.hero.y = place.y;
  return true;
}

export function teleport(): bool {
  // Debug mode passes by both the power and the level; otherwise the hero needs the power and at
  // least level 12.
  const canTeleport = game.isDebugMode || (hasPower(Power.Teleporting) && game.hero.level >= 12);
  if (!canTeleport) return refuse('That is not in your power.');
  flitHero();
  return true;
}

export function wipeFace(): bool {
  // Wiping takes 4 off the blindness but stops at 1, so 10 becomes 6 and 3 becomes 1. It cannot
  // end the blindness by itself, and it does nothing while something is worn over the eyes.
  if (game.hero.timers[Timer.Blind] > 0 && wornAt(Worn.Eyes) == null)
    game.hero.timers[Timer.Blind] = max(game.hero.timers[Timer.Blind] - 4, 1);
  return spendTurn('Your face is already clean.');
}

export function invoke(): bool {
  const thing = chooseThing('invoke', () => true);
  if (thing == null) return false;
  return spendTurn('Nothing happens.');
}

export function chooseNumberPad(): bool {
  const key = ask('Select number_pad mode:', '012', 48);
  // 48 to 50 are the character codes of "0" to "2"; another answer leaves the settings as they
  // were.
  if (key < 48 || key > 50) return false;
  // The option knows only on and off, so modes 1 and 2 both turn it on; the exact mode goes to
  // setNumberPad below. The shared flag is read back from the option and therefore has to come
  // after this change.
  changeOption('number_pad', key != 48);
  setNumberPadFlag(hasOption('number_pad'));
  setNumberPad(key - 48);
  return false;
}

const TOGGLES: StaticArray<string> = ['autopickup', 'autoopen', 'confirm', 'safe_pet', 'mention_walls'];

export function changeOptions(): bool {
  const menu = new Menu('Set what options?');
  menu.header('On or off (choose one to change it):');
  for (let i = 0; i < TOGGLES.length; i++)
    menu.item(i + 1, `${TOGGLES[i].padEnd(16)} [${hasOption(TOGGLES[i]) ? 'true' : 'false'}]`);
  // This entry follows the five toggles as number 6. It leads to a question about the mode instead
  // of being flipped, which is why place 5 is caught before TOGGLES is indexed below.
  menu.item(TOGGLES.length + 1, `number_pad       [${hasOption('number_pad') ? 'true' : 'false'}]`);
  const place = menu.choose() - 1;
  if (place == TOGGLES.length) return chooseNumberPad();
  if (place >= 0) changeOption(TOGGLES[place], !hasOption(TOGGLES[place]));
  return false;
}

/**
 * Runs parallel to HELP_LINES: the line at a place describes the file at the same place, so both
 * lists must change together.
 */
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
    // A key of 0 matches nothing, not even a command that is listed with key 0.
    if (COMMANDS[i].key != key || key == 0) continue;
    return refuse(`${String.fromCharCode(key)}       ${COMMANDS[i].description} (#${COMMANDS[i].name}).`);
  }
  return refuse('There is no such command.');
}
