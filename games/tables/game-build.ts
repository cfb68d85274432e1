/** The three builds of the game; everything in these tables comes once for each. */
export type GameBuild = '3.6.7' | '5.0' | 'slashem';

export const GAME_BUILDS: readonly GameBuild[] = ['3.6.7', '5.0', 'slashem'];

/** The lines of a table that is written as text, without its blank first and last lines. */
export function tableLines(text: string): string[] {
  return text.split('\n').filter((line) => line.length > 0);
}

/** A constant's name for a thing: upper case, with one underscore for whatever lies between its words. */
export function constantName(name: string): string {
  return name
    .toUpperCase()
    .replace(/[^A-Z0-9]+/g, '_')
    .replace(/^_|_$/g, '');
}

/** The names in a line that lists known things. */
export function listedNames(line: string): string[] {
  return line.split(/, ?/).filter(Boolean);
}

export function takeKnown<Known>(known: ReadonlyMap<string, Known>, key: string): Known {
  const found = known.get(key);
  if (!found) throw new Error(`The tables have no ${key}`);
  return found;
}
