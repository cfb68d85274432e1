// Does what a command says, and the commands about the game itself.

import { BUILD, BUILD_5 } from '../../generated/tables';
import { endGame } from '../creatures/harm';
import { saveAndLeave } from '../ending';
import { game, How, KillerFormat, Occupation } from '../game';
import { changeOption, hasOption } from '../options';
import { confirm } from '../port/screen';
import { refuse, say } from '../port/story';
import { askExtendedCommand } from '../port/window-port';
import { searchAround } from '../world/searching';
import { COMMANDS, Command, DEBUG_ONLY } from './command-list';
import { askDirection } from './keys';
import { fightAt } from './movement';
import { beginWork } from './occupation';

/** Gives whether time passes. */
export function perform(command: Command): bool {
  // Tested here as well as in performExtended(), since commands can arrive without passing through
  // that one.
  if (command.flags == DEBUG_ONLY && !game.isDebugMode) return refuse('Unavailable command.');
  const act = command.act;
  // A command with an act decides for itself whether time passes. One without must have a show,
  // which is called unchecked and never costs a turn.
  if (act != null) return act();
  command.show!();
  return false;
}

export function performExtended(): bool {
  const index = askExtendedCommand();
  // An index outside the list, such as a negative one, means that no command was chosen.
  if (index < 0 || index >= COMMANDS.length) return false;
  const command = COMMANDS[index];
  if (command.flags == DEBUG_ONLY && !game.isDebugMode)
    return refuse(`Unavailable command '${command.name}'.`);
  // Drops any repeat count, so a search or rest started this way lasts a single turn.
  game.repeats = 0;
  return command.name == '#' ? false : perform(command);
}

export function quit(): bool {
  if (confirm('Really quit?')) endGame(How.Quit, 'quit', KillerFormat.Alone);
  return false;
}

export function save(): bool {
  if (confirm('Really save?')) saveAndLeave();
  return false;
}

export function explore(): bool {
  if (game.isExploreMode) return refuse('You explore already.');
  if (!confirm('Explore from now on, without a score?')) return false;
  game.isExploreMode = true;
  return refuse('From now on you explore, and no score is kept.');
}

/** Several turns of it are cut short by whatever comes up. */
function keepBusy(occupation: i32): bool {
  // The current turn counts as the first, so a count of 20 leaves 19 for the occupation. Counts of
  // 0 and 1 start none.
  if (game.repeats > 1) beginWork(occupation, game.repeats - 1);
  return true;
}

export function search(): bool {
  // The first search happens right now; the occupation covers only the turns after it.
  searchAround();
  return keepBusy(Occupation.Searching);
}

export function rest(): bool {
  return keepBusy(Occupation.Resting);
}

export function fight(): bool {
  const direction = askDirection();
  // Without a direction no time passes; otherwise fightAt() decides.
  return direction == null ? false : fightAt(direction.dx, direction.dy);
}

export function toggleAutoPickup(): void {
  changeOption('autopickup', !hasOption('autopickup'));
  // Reads the option again after the change, so the message tells what is really set.
  say(`Autopickup: ${hasOption('autopickup') ? 'ON' : 'OFF'}.`);
}

export function tellVersion(): void {
  say(`A small dungeon, version ${BUILD == BUILD_5 ? '5.0' : '3'}, for pages that show the great ones.`);
}
