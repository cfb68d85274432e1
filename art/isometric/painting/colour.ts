/**
 * Turns "#rrggbb" strings into channel triples and keeps them by string, so repeated calls return
 * the same shared array.
 */
export type Rgb = readonly [red: number, green: number, blue: number];

const READ = new Map<string, Rgb>();

/** The channels of "#rrggbb". */
export function rgb(colour: string): Rgb {
  let channels = READ.get(colour);
  if (!channels) {
    const number = Number.parseInt(colour.slice(1), 16);
    channels = [number >> 16, (number >> 8) & 255, number & 255];
    READ.set(colour, channels);
  }
  return channels;
}
