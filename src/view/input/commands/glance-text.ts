import type { TileContextHint } from '../prompts/tile-actions';

// Reads what the game says of a cell.

const MAX_LINES = 8;

export function sanitizeFpsCrosshairGlanceText(text: string): string {
  return text.replace(/[\s\p{Cc}]+/gu, ' ').trim();
}

/**
 * What is there. The game first tells all that the symbol can stand for: "- a wall or an open door (wall)". A line that
 * tells only one thing, or doesn't begin with a symbol, has no such bracket.
 */
export function readGlanceAnswer(line: string): string {
  const answer = /^\S .*\(((?:[^()]|\([^()]*\))+)\)(?: \[[^\]]*\])?$/.exec(line);
  return answer ? answer[1] : line;
}

export function isPickPrompt(message: string): boolean {
  const text = sanitizeFpsCrosshairGlanceText(message).toLowerCase();
  return /^pick (?:((an?|the) ?)?object\b|(a )?location\b|.*monster, object or location)/.test(text);
}

/** Whether the line only asks for the cell. */
export function shouldIgnoreFpsCrosshairGlanceText(line: string): boolean {
  return (
    isPickPrompt(line) ||
    /^please move the cursor|^\(for instructions type|what do you want to look at/i.test(line)
  );
}

/** The newest lines, each of them once. */
export function mergeGlanceLine(lines: readonly string[], line: string): readonly string[] {
  const isKnown = lines.some((each) => each.toLowerCase() === line.toLowerCase());
  return isKnown ? lines : [...lines, line].slice(-MAX_LINES);
}

/** The first that matches decides. */
const HINT_PATTERNS: readonly (readonly [TileContextHint, RegExp])[] = [
  [
    'stairs_up',
    /\b(staircase|stairs|stairway|ladder)\b.*\bup\b|\bup\b.*\b(staircase|stairs|stairway|ladder)\b/,
  ],
  [
    'stairs_down',
    /\b(staircase|stairs|stairway|ladder)\b.*\bdown\b|\bdown\b.*\b(staircase|stairs|stairway|ladder)\b/,
  ],
  ['door', /\bdoor\b/],
  ['trap', /\btrap\b/],
  ['water', /\b(fountain|sink|pool|water|moat|lava)\b/],
  ['feature', /\b(altar|throne|grave|headstone|tree|bars|boulder|statue)\b/],
  ['wall', /\b(wall|rock)\b/],
  [
    'loot',
    /you see here|there is|lying here|on the floor|\b(gold|coin|corpse|potion|scroll|ring|wand|spellbook|weapon|armor|amulet|gem|food)\b/,
  ],
  ['monster', /\b(peaceful|hostile|tame|asleep|sleeping|fleeing)\b|is here/],
  ['floor', /\b(floor|room|corridor|passage)\b/],
];

export function inferHintFromGlanceText(lines: readonly string[]): TileContextHint {
  const text = lines.join('\n').toLowerCase();
  return HINT_PATTERNS.find(([, pattern]) => pattern.test(text))?.[0] ?? 'unknown';
}
