/** One of the map's eight directions, and the keys that lead there. */
export interface Direction {
  id: string;
  /** The step on the map; rows grow downward. */
  dx: number;
  dy: number;
  /** Moves while the game's number pad mode is off; its capital runs. */
  viKey: string;
  /** Moves while the mode is on. */
  digit: string;
  /** The arrow or navigation key, and the number pad's key with the digit. */
  keyName: string;
  numpadCode: string;
}

/** The cells around another are searched in this order: those beside it before those at its corners. */
export const DIRECTIONS = [
  { id: 'east', dx: 1, dy: 0, viKey: 'l', digit: '6', keyName: 'ArrowRight', numpadCode: 'Numpad6' },
  { id: 'west', dx: -1, dy: 0, viKey: 'h', digit: '4', keyName: 'ArrowLeft', numpadCode: 'Numpad4' },
  { id: 'south', dx: 0, dy: 1, viKey: 'j', digit: '2', keyName: 'ArrowDown', numpadCode: 'Numpad2' },
  { id: 'north', dx: 0, dy: -1, viKey: 'k', digit: '8', keyName: 'ArrowUp', numpadCode: 'Numpad8' },
  { id: 'southeast', dx: 1, dy: 1, viKey: 'n', digit: '3', keyName: 'PageDown', numpadCode: 'Numpad3' },
  { id: 'northeast', dx: 1, dy: -1, viKey: 'u', digit: '9', keyName: 'PageUp', numpadCode: 'Numpad9' },
  { id: 'southwest', dx: -1, dy: 1, viKey: 'b', digit: '1', keyName: 'End', numpadCode: 'Numpad1' },
  { id: 'northwest', dx: -1, dy: -1, viKey: 'y', digit: '7', keyName: 'Home', numpadCode: 'Numpad7' },
] as const satisfies readonly Direction[];

export type DirectionId = (typeof DIRECTIONS)[number]['id'];

/** What the game reads as the direction. */
export function getDirectionKey({ viKey, digit }: Direction, numberPadMode: boolean): string {
  return numberPadMode ? digit : viKey;
}
