import type { RuntimeVersion } from '../../config/runtime-version';
import { collapseText } from '../../sounds/sound-effects';
import type { WorldView } from '../world-view';
import { withoutRank } from './hero-name';
import { type HeroOrigin, readHeroGreeting } from './hero-origin';
import { formatStatusLocation } from './level-names';
import { DEFAULT_PLAYER_STATS, type PlayerStats } from './player-stats';
import type { RunRecord } from './run-record';
import { capitalizeRunTelemetryLabel } from './run-telemetry-texts';
import type { RunTimelineEvent } from './run-timeline-event';

const ESCAPE_MESSAGE = /^you escape\b/i;
/** Whom a barbarian smites may well live on. */
const KILL_MESSAGE = /^you (?:kill|destroy|defeat|dispatch|slay|annihilate|murder|vaporize|disintegrate)\b/i;

/** Dates what happens in a life, as far as the status and the messages tell it. */
export class RunJournal {
  /** By turn, then by label. Replaced with each new event. */
  private timeline: readonly RunTimelineEvent[] = [];
  private hero: HeroOrigin | null = null;
  private readonly reachedLocations = new Set<string>();
  private lastStats: PlayerStats | null = null;
  private countedFromTurn: number | null = null;
  /** The first turn that the game tells is the one from which is counted. */
  private beginsLate = false;

  constructor(private readonly view: Pick<WorldView, 'core'>) {}

  write(): Omit<RunRecord, 'telemetry'> {
    const { timeline, hero, countedFromTurn } = this;
    return { timeline, hero, reachedLocations: [...this.reachedLocations], countedFromTurn };
  }

  continue({ timeline, hero, reachedLocations, countedFromTurn }: RunRecord): void {
    this.timeline = timeline;
    this.hero = hero;
    this.countedFromTurn = countedFromTurn;
    for (const location of reachedLocations) this.reachedLocations.add(location);
  }

  /** For a hero of whom nothing was written down. */
  beginLate(): void {
    this.beginsLate = true;
  }

  noteStatus(status: PlayerStats): void {
    // The game has not told anything of its hero yet.
    if (status.name === DEFAULT_PLAYER_STATS.name) return;
    const stats = { ...status };
    if (this.beginsLate) this.countedFromTurn = stats.time;
    this.beginsLate = false;
    const last = this.lastStats;
    this.lastStats = stats;
    const location = formatStatusLocation(stats);
    const locationKey = getStatusLocationKey(stats, this.view.core.resolveRuntimeVersion());
    if (!this.reachedLocations.has(locationKey)) {
      this.reachedLocations.add(locationKey);
      const summary = `Reached ${location}.`;
      this.add({ turn: stats.time, kind: 'location', label: 'Reached new depth', summary, location });
    }
    const isSameLife = last && withoutRank(stats.name) === withoutRank(last.name) && stats.time >= last.time;
    if (!isSameLife) return;
    this.noteGold(stats, last, location);
    this.noteLevel(stats, last, location);
  }

  private noteGold({ gold: total, time: turn }: PlayerStats, last: PlayerStats, location: string): void {
    const amount = total - last.gold;
    if (amount <= 0) return;
    const summary = `Picked up ${amount} gold ${amount === 1 ? 'piece' : 'pieces'}.`;
    this.add({ turn, kind: 'gold', label: `+${amount} gold`, summary, amount, total, location });
  }

  private noteLevel({ level: total, time: turn }: PlayerStats, last: PlayerStats, location: string): void {
    const amount = total - last.level;
    if (amount === 0) return;
    const summary = `${amount > 0 ? 'Reached' : 'Slipped to'} experience level ${total}.`;
    const label = `Level ${total}`;
    this.add({
      turn,
      kind: 'experience-level',
      label,
      summary,
      detail: location,
      amount,
      total,
      location,
    });
  }

  noteMessage(message: string, stats: PlayerStats): void {
    const turn = stats.time;
    const line = collapseText(message);
    this.hero ??= readHeroGreeting(line);
    const isKill = KILL_MESSAGE.test(line);
    if (!isKill && !ESCAPE_MESSAGE.test(line)) return;
    const location = formatStatusLocation(stats);
    const told = { summary: capitalizeRunTelemetryLabel(line), detail: location, location };
    if (isKill) this.add({ turn, kind: 'kill', label: 'Enemy defeated', ...told });
    else this.add({ turn, kind: 'escape', label: 'Escaped', ...told });
  }

  /** May be told again while the hero's life is reported on. */
  noteEnd(deathMessage: string | null, stats: PlayerStats): void {
    if (this.timeline.some(({ kind }) => kind === 'death')) return;
    const summary = capitalizeRunTelemetryLabel(deathMessage?.trim() || 'Run ended.');
    const location = formatStatusLocation(stats);
    this.add({ turn: stats.time, kind: 'death', label: 'Run ended', summary, location });
  }

  private add(event: Omit<RunTimelineEvent, 'id'>): void {
    const id = `${event.kind}-${event.turn}-${this.timeline.length}`;
    this.timeline = [...this.timeline, { id, ...event }].sort(
      (one, other) => one.turn - other.turn || one.label.localeCompare(other.label),
    );
  }
}

/** In SLASH'EM the branches are told apart by their depth alone. */
function getStatusLocationKey(stats: PlayerStats, runtimeVersion: RuntimeVersion): string {
  if (runtimeVersion === 'slashem') return `slashem-depth:${stats.dlevel}`;
  return stats.dungeon
    ? `${stats.dungeon.toLowerCase()}:${stats.dlevel}`
    : formatStatusLocation(stats).toLowerCase();
}
