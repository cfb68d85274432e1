import { DEFAULT_PLAYER_STATS, type PlayerStats } from '../../view/hero/player-stats';

/** Game turns for which a changed value stands out. */
const HIGHLIGHT_TURNS = 20;

export const CORE_STAT_IDS = [
  'strength',
  'dexterity',
  'constitution',
  'intelligence',
  'wisdom',
  'charisma',
  'armor',
] as const;

export type CoreStatId = (typeof CORE_STAT_IDS)[number];

/** Which of the hero's main values have changed lately. */
export interface StatHighlight {
  /** The values seen last, and their turn. */
  lastStats: PlayerStats;
  /** The game tells one value after the other, so the first status is complete only when this turn is over. */
  firstTurn: number;
  /** The turn at which each changed value is an ordinary one again. */
  endTurns: Partial<Record<CoreStatId, number>>;
}

/** A turn that goes back means that another game was started. */
export function followStats(highlight: StatHighlight | null, stats: PlayerStats): StatHighlight | null {
  if (stats === highlight?.lastStats) return highlight;
  if (isDefaultStatus(stats)) return null;
  if (!highlight || stats.time < highlight.lastStats.time) {
    return { lastStats: stats, firstTurn: stats.time, endTurns: {} };
  }
  const { lastStats, firstTurn } = highlight;
  const changed = CORE_STAT_IDS.filter((id) => stats.time > firstTurn && stats[id] !== lastStats[id]);
  const newEndTurns = Object.fromEntries(changed.map((id) => [id, stats.time + HIGHLIGHT_TURNS]));
  return { lastStats: stats, firstTurn, endTurns: { ...highlight.endTurns, ...newEndTurns } };
}

export function isStatHighlighted(highlight: StatHighlight | null, id: CoreStatId): boolean {
  return highlight !== null && (highlight.endTurns[id] ?? 0) > highlight.lastStats.time;
}

/** The game has not said anything yet. */
function isDefaultStatus(stats: PlayerStats): boolean {
  return (['time', 'name', ...CORE_STAT_IDS] as const).every((id) => stats[id] === DEFAULT_PLAYER_STATS[id]);
}
