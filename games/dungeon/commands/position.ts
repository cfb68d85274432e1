// The player picks a place on the map, by keys or by a click.

import { game } from '../game';
import { showGame } from '../port/screen';
import { Awaited, MAP_WINDOW, moveCursor, nextInput } from '../port/window-port';
import { CELLS, COLUMNS, cellAt, ROWS } from '../world/level';
import { Terrain } from '../world/terrain';
import { directionOfKey, runOfKey } from './keys';

export class Position {
  constructor(
    readonly x: i32,
    readonly y: i32,
    /** The key that chose it; 0 for a click. */
    readonly key: i32,
  ) {}
}

const ESCAPE: i32 = 27;
const ENTER: i32 = 13;
const JUMP: i32 = 8;

/** The next place after a cell that a single key jumps to, as far as the hero has seen one; -1 for none. */
function landmark(letter: string, from: i32): i32 {
  const level = game.level;
  if (letter == '@') return cellAt(game.hero.x, game.hero.y);
  for (let step = 1; step <= CELLS; step++) {
    const cell = (from + step) % CELLS;
    if (level.remembered[cell] == 0) continue;
    const terrain = <i32>level.terrain[cell];
    const isFound =
      (letter == '<' && (terrain == Terrain.StairsUp || terrain == Terrain.LadderUp)) ||
      (letter == '>' && (terrain == Terrain.StairsDown || terrain == Terrain.LadderDown)) ||
      (letter == '_' && terrain == Terrain.Altar);
    if (isFound) return cell;
  }
  return -1;
}

/** Null when the player gives up. The cursor begins on the hero, or where it stood before. */
export function askPosition(last: Position | null = null): Position | null {
  let x = last == null ? game.hero.x : last.x;
  let y = last == null ? game.hero.y : last.y;
  showGame();
  while (true) {
    moveCursor(MAP_WINDOW, x, y);
    const input = nextInput(Awaited.Position);
    if (input.key == 0) return new Position(input.x, input.y, 0);
    if (input.key == ESCAPE) return null;
    const letter = String.fromCharCode(input.key);
    if (input.key == ENTER || letter == '.' || letter == ',' || letter == ';' || letter == ':') {
      return new Position(x, y, input.key);
    }
    const small = directionOfKey(input.key);
    const large = runOfKey(input.key);
    const direction = small != null ? small : large;
    if (direction == null) {
      const cell = landmark(letter, cellAt(x, y));
      if (cell < 0) continue;
      x = cell % COLUMNS;
      y = cell / COLUMNS;
      continue;
    }
    const reach = small != null ? 1 : JUMP;
    x = min(max(x + direction.dx * reach, 1), COLUMNS - 1);
    y = min(max(y + direction.dy * reach, 1), ROWS - 1);
  }
}
