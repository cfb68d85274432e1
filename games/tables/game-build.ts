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
