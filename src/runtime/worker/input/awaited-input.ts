import { readGlobalValue } from '../game/game-globals';

/** What the player gives in a `shim_nh_poskey`: a command, a place on the map, or the direction of a command's prefix. */
export type AwaitedChoice = 'command' | 'position' | 'direction';

/** By the game's numbers. */
const CHOICES: readonly AwaitedChoice[] = ['command', 'position', 'direction'];

/** Null on older builds, which don't tell. */
export function readAwaitedChoice(): AwaitedChoice | null {
  const number = readGlobalValue('awaited_input');
  return typeof number === 'number' ? (CHOICES[number] ?? 'command') : null;
}
