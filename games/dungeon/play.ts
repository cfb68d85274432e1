// The game's own loop: show, ask, do, and let the others move.

import { reportSpells } from './commands/casting';
import { click } from './commands/clicks';
import { Command, commandNamed, commandOfKey } from './commands/command-list';
import { Direction, directionOfKey, runOfKey } from './commands/keys';
import { fightAt, step } from './commands/movement';
import { perform, performExtended, rest } from './commands/perform';
import { run } from './commands/travel';
import { goOnWorking } from './commands/work-turn';
import { isOver, lasts } from './creatures/harm';
import { Timer } from './creatures/hero';
import { finishGame } from './ending';
import { game } from './game';
import { teach } from './lessons';
import { hasOption, setOption } from './options';
import { showGame } from './port/screen';
import { setCheckpointFlag } from './port/shared-variables';
import { refuse } from './port/story';
import { Awaited, goOnWaiting, handleEvents, Input, nextInput } from './port/window-port';
import { writeCheckpoint } from './saving/save';
import { start } from './start';
import { passTime, refreshSight } from './turn';

const ESCAPE: i32 = 27;
/** The page's answer instead of a key. */
const WRITE_CHECKPOINT: i32 = -1;
/**
 * The cap is applied after every digit, so a long row of digits stays at 1000 and can't overflow.
 */
const MAX_COUNT: i32 = 1000;

function isDigit(key: i32): bool {
  return key >= 48 && key <= 57;
}

/** Keys that mean something else while digits are steps, and their commands. */
const NUMBER_PAD_KEYS: string = 'hjklNu-0';
/**
 * Paired by position with the characters of `NUMBER_PAD_KEYS`: "k" stands at 2 and gives "kick".
 * Change both together.
 */
const NUMBER_PAD_COMMANDS: StaticArray<string> = [
  'help',
  'jump',
  'kick',
  'loot',
  'name',
  'untrap',
  'fight',
  'inventory',
];

function commandOf(key: i32): Command | null {
  const place = hasOption('number_pad') ? NUMBER_PAD_KEYS.indexOf(String.fromCharCode(key)) : -1;
  return place < 0 ? commandOfKey(key) : commandNamed(NUMBER_PAD_COMMANDS[place]);
}

/** A number before a command: typed as it is, or behind an "n" while digits are steps. */
function readCount(first: Input): i32 {
  const isPrefixed = hasOption('number_pad') && first.key == 110;
  // A leading 0 (key 48) starts no count, so it stays a key of its own. A result of 0 means that
  // no count was given.
  if (!isPrefixed && (hasOption('number_pad') || !isDigit(first.key) || first.key == 48)) return 0;
  let count = isPrefixed ? 0 : first.key - 48;
  while (true) {
    const next = nextInput();
    if (!isDigit(next.key)) {
      // The key that ends the number is the command itself, so it is written into the caller's
      // `first`. For "20s" the count goes 2, 20, then `first` becomes the "s" and 20 is returned.
      first.key = next.key;
      first.x = next.x;
      first.y = next.y;
      first.button = next.button;
      return count;
    }
    count = min(count * 10 + next.key - 48, MAX_COUNT);
  }
}

/**
 * Reads one more key for the direction; one that is no direction drops the prefix and costs no
 * time. Letters other than "F" and "m" run.
 */
function followPrefix(letter: string): bool {
  const direction = directionOfKey(nextInput(Awaited.Direction).key);
  if (direction == null) return false;
  if (letter == 'F') return fightAt(direction.dx, direction.dy);
  if (letter != 'm') return run(direction.dx, direction.dy);
  // Pickup is off for this one step and then put back as it was. `setOption` is used since
  // `changeOption` would report the switch to the page as the player's choice.
  const isOn = hasOption('autopickup');
  setOption('autopickup', false);
  const isDone = step(direction.dx, direction.dy);
  setOption('autopickup', isOn);
  return isDone;
}

function walk(direction: Direction, count: i32): bool {
  return count > 1 ? run(direction.dx, direction.dy, count) : step(direction.dx, direction.dy);
}

/**
 * Gives whether time passes. The count must be read first, since that replaces `input` with the
 * key after the digits. Directions are tried before commands, so a key that is both moves the
 * hero.
 */
function obey(input: Input): bool {
  const count = readCount(input);
  if (input.key == 0) return click(input);
  if (input.key == ESCAPE) return false;
  const letter = String.fromCharCode(input.key);
  const direction = directionOfKey(input.key);
  if (direction != null) return walk(direction, count);
  const wayToRun = runOfKey(input.key);
  if (wayToRun != null) return run(wayToRun.dx, wayToRun.dy);
  const isRunKey = letter == 'G' || (letter == '5' && hasOption('number_pad'));
  if (letter == 'F' || letter == 'm' || isRunKey) return followPrefix(letter);
  // Only reached by keys that are no movement; `walk` gets its count as an argument instead.
  game.repeats = count;
  if (letter == ' ') return hasOption('rest_on_space') ? rest() : false;
  // Not every build lists this key among the commands.
  if (letter == '#') return performExtended();
  const command = commandOf(input.key);
  if (command != null) return perform(command);
  // Control keys are shown with a caret: key 24 becomes "^X", as 24 + 64 is the code of "X".
  return refuse(`Unknown command '${input.key < 32 ? `^${String.fromCharCode(input.key + 64)}` : letter}'.`);
}

function isHelpless(): bool {
  return lasts(Timer.Paralysed) || lasts(Timer.Asleep);
}

function nextCommand(): Input {
  reportSpells();
  // What takes no time may have changed something, too.
  setCheckpointFlag(hasOption('checkpoint'));
  // A request for a checkpoint is not a command: it is served here, and the wait goes on until
  // there is an input to obey. The flag is up only during this wait, not while a command asks its
  // own questions.
  let input = nextInput();
  if (input.key == WRITE_CHECKPOINT) {
    writeCheckpoint();
    input = goOnWaiting();
  }
  setCheckpointFlag(false);
  return input;
}

/** One thing the hero does, or one turn in which he can't. Gives whether time passes. */
function act(): bool {
  // A helpless hero does not get as far as `goOnWorking`, so work stands still meanwhile.
  if (isHelpless() || goOnWorking()) {
    // Whoever can only watch still sees the others move.
    showGame();
    handleEvents();
    return true;
  }
  // Both flags outlast helpless and working turns, and end when the hero is next free to act.
  game.isProtected = false;
  game.isPraying = false;
  teach();
  showGame();
  const input = nextCommand();
  // Cleared after the wait, so an earlier interruption does not stop the new command.
  game.isInterrupted = false;
  return obey(input);
}

export function play(): void {
  start();
  refreshSight();
  while (true) {
    const isTimePassing = act();
    // Without passing time the sight is still refreshed, as a free action may have changed what is
    // visible.
    if (isTimePassing && !isOver()) passTime();
    else refreshSight();
    // Asked again because the hero's end may also come during `passTime`.
    if (isOver()) finishGame();
  }
}
