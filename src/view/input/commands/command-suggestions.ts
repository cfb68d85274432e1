const MAX_SUGGESTIONS = 6;

/** A command name as it is typed: other characters are dropped. */
export function normalizeMetaCommandValue(text: string): string {
  return text.toLowerCase().replace(/[^a-z0-9_?-]/g, '');
}

/** Names that begin with the typed text, then those that contain it, then likely misspellings. */
export function getRankedMetaCommandSuggestions(typedText: string, commands: readonly string[]): string[] {
  const typed = normalizeMetaCommandValue(typedText);
  if (typed === '') return [];
  const names = new Set(commands.map(normalizeMetaCommandValue).filter((name) => name !== ''));
  const ranked = [...names].map((name) => ({ name, rank: rankCommand(name, typed) }));
  return ranked
    .filter(({ rank }) => rank < Number.POSITIVE_INFINITY)
    .sort((a, b) => a.rank - b.rank || a.name.localeCompare(b.name))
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

/** The lower, the better. No name has a hundred letters. */
function rankCommand(name: string, typed: string): number {
  const lengthDifference = Math.abs(name.length - typed.length);
  const position = name.indexOf(typed);
  if (position >= 0) return 100 * position + lengthDifference;
  const distance = computeLevenshteinDistance(typed, name);
  const isSimilar = distance <= Math.max(1, Math.floor(typed.length / 3));
  return isSimilar ? 10_000 * distance + lengthDifference : Number.POSITIVE_INFINITY;
}
