/** One of the map's eight directions, and the keys that lead there. */
export interface Direction {
  id: string;
  /** The step on the map; rows grow downward. */
  dx: number;
  dy: number;
  /** Moves while letters are directions; its capital runs. */
  viKey: string;
  /** The arrow or navigation key, and the number pad's key. */
  keyName: string;
  numpadCode: string;
}

/** The cells around another are searched in this order: those beside it before those at its corners. */
export const DIRECTIONS = [
  { id: 'east', dx: 1, dy: 0, viKey: 'l', keyName: 'ArrowRight', numpadCode: 'Numpad6' },
  { id: 'west', dx: -1, dy: 0, viKey: 'h', keyName: 'ArrowLeft', numpadCode: 'Numpad4' },
  { id: 'south', dx: 0, dy: 1, viKey: 'j', keyName: 'ArrowDown', numpadCode: 'Numpad2' },
  { id: 'north', dx: 0, dy: -1, viKey: 'k', keyName: 'ArrowUp', numpadCode: 'Numpad8' },
  { id: 'southeast', dx: 1, dy: 1, viKey: 'n', keyName: 'PageDown', numpadCode: 'Numpad3' },
  { id: 'northeast', dx: 1, dy: -1, viKey: 'u', keyName: 'PageUp', numpadCode: 'Numpad9' },
  { id: 'southwest', dx: -1, dy: 1, viKey: 'b', keyName: 'End', numpadCode: 'Numpad1' },
  { id: 'northwest', dx: -1, dy: -1, viKey: 'y', keyName: 'Home', numpadCode: 'Numpad7' },
] as const satisfies readonly Direction[];

export type DirectionId = (typeof DIRECTIONS)[number]['id'];

/**
 * The game's option number_pad: above 0 digits are directions, else letters. With -1, "y" and "z" have changed places;
 * with 3 and 4 the digits lie as on a phone.
 */
export type NumberPadSetting = -1 | 0 | 1 | 2 | 3 | 4;

const PLACES_OF_Y_AND_Z = new Map([...'yzYZ'].map((key, place) => [key, 'zyZY'[place]]));

/** Where the game has what is usually on this key, and the other way round. */
export function getCommandKey(key: string, numberPad: NumberPadSetting): string {
  return (numberPad === -1 && PLACES_OF_Y_AND_Z.get(key)) || key;
}

/** What the game reads as the direction. */
export function getDirectionKey({ dx, dy, viKey }: Direction, numberPad: NumberPadSetting): string {
  if (numberPad <= 0) return getCommandKey(viKey, numberPad);
  // They lie in rows of three around the 5.
  return String(5 + dx + (numberPad < 3 ? -3 : 3) * dy);
}

/** The direction that an input stands for, be it a character or the name of a key. Capital letters run there. */
export function findDirection(input: string, numberPad: NumberPadSetting): Direction | undefined {
  // Where digits are directions, it is the digit that counts and not its place on the number pad.
  const typed = numberPad > 0 ? input.replace(/^Numpad/, '') : input;
  const key = typed.length === 1 ? typed.toLowerCase() : typed;
  return DIRECTIONS.find((each: Direction) =>
    [each.keyName, each.numpadCode, getDirectionKey(each, numberPad)].includes(key),
  );
}
