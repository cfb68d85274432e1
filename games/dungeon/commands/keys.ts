// Directions, in both layouts of the movement keys.

import { game } from '../game';
import { hasOption } from '../options';
import { ask } from '../port/screen';
import { Awaited } from '../port/window-port';

export class Direction {
  constructor(
    readonly dx: i32,
    readonly dy: i32,
    /** -1 up, 1 down; for stairs, ceilings and floors. */
    readonly dz: i32 = 0,
  ) {}
}

/** The eight neighbours, north-west first, row by row. */
const LETTERS: string = 'ykuhlbjn';
const DIGITS: string = '78946123';
const STEPS_X: StaticArray<i32> = [-1, 0, 1, -1, 1, -1, 0, 1];
const STEPS_Y: StaticArray<i32> = [-1, -1, -1, 0, 0, 1, 1, 1];

function stepOf(place: i32): Direction | null {
  return place < 0 ? null : new Direction(STEPS_X[place], STEPS_Y[place]);
}

export function directionOfKey(key: i32): Direction | null {
  return stepOf((hasOption('number_pad') ? DIGITS : LETTERS).indexOf(String.fromCharCode(key)));
}

/** Shifted letters run; with digits for steps, letters keep their old meaning of running. */
export function runOfKey(key: i32): Direction | null {
  if (hasOption('number_pad')) return null;
  return stepOf(LETTERS.toUpperCase().indexOf(String.fromCharCode(key)));
}

const ESCAPE: i32 = 27;

/** Null when the player thinks better of it, or points nowhere. */
export function askDirection(question: string = 'In what direction?'): Direction | null {
  const key = ask(question, '', 0, Awaited.Direction);
  if (key == ESCAPE) return null;
  const letter = String.fromCharCode(key);
  if (letter == '.' || letter == 's' || letter == '5') return new Direction(0, 0);
  if (letter == '<') return new Direction(0, 0, -1);
  if (letter == '>') return new Direction(0, 0, 1);
  const direction = directionOfKey(key);
  if (direction != null) return direction;
  // A page may answer in the other layout.
  return stepOf((hasOption('number_pad') ? LETTERS : DIGITS).indexOf(letter));
}

export function isHere(direction: Direction): bool {
  return direction.dx == 0 && direction.dy == 0 && direction.dz == 0;
}

export function targetX(direction: Direction): i32 {
  return game.hero.x + direction.dx;
}

export function targetY(direction: Direction): i32 {
  return game.hero.y + direction.dy;
}
