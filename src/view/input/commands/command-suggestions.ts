const MAX_SUGGESTIONS = 6;

interface RankedCommand {
  name: string;
  /** Compared one after the other, the lower number first. */
  rank: readonly number[];
}

/** A command name as it is typed: other characters are dropped. */
export function normalizeMetaCommandValue(text: string): string {
  return text.toLowerCase().replace(/[^a-z0-9_?-]/g, '');
}

/** Names that begin with the typed text, then those that contain it, then likely misspellings. */
export function getRankedMetaCommandSuggestions(typedText: string, commands: readonly string[]): string[] {
  const typed = normalizeMetaCommandValue(typedText);
  if (typed === '') return [];
  const names = new Set(commands.map(normalizeMetaCommandValue).filter((name) => name !== ''));
  const ranked = [...names].map((name) => rankCommand(name, typed)).filter((command) => command !== null);
  return ranked
    .sort(compareRanks)
    .slice(0, MAX_SUGGESTIONS)
    .map(({ name }) => name);
}

/** How many letters must be added, dropped or exchanged to make one text of the other. */
export function computeLevenshteinDistance(from: string, to: string): number {
  let distances = Array.from({ length: to.length + 1 }, (_, length) => length);
  for (let row = 1; row <= from.length; row++) {
    const previous = distances;
    distances = [row];
    for (let column = 1; column <= to.length; column++) {
      const exchanged = previous[column - 1] + (from[row - 1] === to[column - 1] ? 0 : 1);
      distances.push(Math.min(exchanged, previous[column] + 1, distances[column - 1] + 1));
    }
  }
  return distances[to.length];
}

function rankCommand(name: string, typed: string): RankedCommand | null {
  const lengthDifference = Math.abs(name.length - typed.length);
  const position = name.indexOf(typed);
  if (position === 0) return { name, rank: [0, 0, lengthDifference] };
  if (position > 0) return { name, rank: [1, position, lengthDifference] };
  const distance = computeLevenshteinDistance(typed, name);
  const isSimilar = distance <= Math.max(1, Math.floor(typed.length / 3));
  return isSimilar ? { name, rank: [2, distance, lengthDifference] } : null;
}

function compareRanks(a: RankedCommand, b: RankedCommand): number {
  const difference = a.rank.map((value, index) => value - b.rank[index]).find((value) => value !== 0);
  return difference ?? a.name.localeCompare(b.name);
}
