/*
 * Feeds series of status changes through the highlighter and checks which of the hero's main
 * values stand out after the last one.
 */
import { expect, test } from 'vitest';
import { DEFAULT_PLAYER_STATS, type PlayerStats } from '../../view/hero/player-stats';
import { CORE_STAT_IDS, followStats, isStatHighlighted, type StatHighlight } from './stat-highlight';

/** Shows one status after the other; returns what stands out at the end. */
function watch(...changes: Partial<PlayerStats>[]): string[] {
  // Each change is laid over the status before it, as the highlighter compares whole statuses.
  let stats: PlayerStats = DEFAULT_PLAYER_STATS;
  let highlight: StatHighlight | null = null;
  for (const change of changes) {
    stats = { ...stats, ...change };
    highlight = followStats(highlight, stats);
  }
  return CORE_STAT_IDS.filter((id) => isStatHighlighted(highlight, id));
}

const HERO = { time: 99, name: 'Tarn', strength: 16, armor: 7 };

// The step to turn 100 ends the first turn, in which changes don't count. Armor changed at 100
// then stands out until 120: still at 119, no longer at 120.
test.each<[string, string[], Partial<PlayerStats>[]]>([
  ['a change stands out', ['armor'], [HERO, { time: 100 }, { armor: 5 }, { time: 119 }]],
  ['for twenty turns', [], [HERO, { time: 100 }, { armor: 5 }, { time: 120 }]],
  ['gold is no news', [], [HERO, { time: 100 }, { gold: 50, experience: 3 }]],
  ['the first status comes in pieces', [], [{ strength: 16 }, { armor: 7 }, { time: 99 }]],
  ['an older turn is another game', [], [HERO, { time: 100 }, { armor: 5 }, { time: 1, strength: 9 }]],
])('%s', (_name, highlighted, changes) => {
  expect(watch(...changes)).toEqual(highlighted);
});
