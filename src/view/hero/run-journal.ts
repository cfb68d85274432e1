/*
 * Builds the timeline of a hero's life by comparing each status with the one before and by quoting
 * messages. Each kind of event ends in `add`, which dates and places it and sorts it in. A kill or
 * an escape quotes the last message, so that message has to be noted before the kill. `write` and
 * `continue` carry the record from one session to the next; the last status and message are not
 * part of it, so the first status after loading serves only as a new basis for gold and level.
 */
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

/**
 * Tested against collapsed text, so one space is enough. The word boundary keeps "You escaped"
 * out.
 */
const ESCAPE_MESSAGE = /^you escape\b/i;

/** Dates what happens in a life, as far as the status and the messages tell it. */
export class RunJournal {
  /** By turn, then by label. Replaced with each new event. */
  private timeline: readonly RunTimelineEvent[] = [];
  /**
   * The first message that reads as a greeting sets it; later ones don't replace it, nor one that
   * came with a stored record.
   */
  private hero: HeroOrigin | null = null;
  /**
   * Holds keys from `getStatusLocationKey`, such as "gnomish mines:3", not the labels that are
   * shown.
   */
  private readonly reachedLocations = new Set<string>();
  private lastStats: PlayerStats | null = null;
  private lastMessage = '';
  private countedFromTurn: number | null = null;
  /** The first turn that the game tells is the one from which is counted. */
  private beginsLate = false;

  constructor(private readonly view: Pick<WorldView, 'core'>) {}

  /**
   * The timeline can be handed out as it is, because `add` replaces the array and doesn't change
   * it. The set becomes an array.
   */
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
    // Only a mark: the turn isn't known until the next status that names the hero, which also
    // clears it.
    this.beginsLate = true;
  }

  noteStatus(status: PlayerStats): void {
    // The game has not told anything of its hero yet.
    if (status.name === DEFAULT_PLAYER_STATS.name) return;
    // A copy, since the caller may go on changing the same object, as PlayerStatus does with its
    // stats. Without it the last status would change along with the new one, and the differences
    // would be zero.
    const stats = { ...status };
    if (this.beginsLate) this.countedFromTurn = stats.time;
    this.beginsLate = false;
    const last = this.lastStats;
    this.lastStats = stats;
    const locationKey = getStatusLocationKey(stats, this.view.core.resolveRuntimeVersion());
    // Comes before the check for the same life, so the place counts for a first status, too.
    if (!this.reachedLocations.has(locationKey)) {
      this.reachedLocations.add(locationKey);
      const summary = `Reached ${formatStatusLocation(stats)}.`;
      this.add(stats, { kind: 'location', label: 'Reached new depth', summary });
    }
    // The rank is left out because it changes with the level: "Tarn the Digger" and "Tarn the
    // Investigator" are one life. A turn that goes back means another one, whose gold and level
    // can't be compared.
    const isSameLife = last && withoutRank(stats.name) === withoutRank(last.name) && stats.time >= last.time;
    if (!isSameLife) return;
    this.noteGold(stats, stats.gold - last.gold);
    this.noteLevel(stats, stats.level - last.level);
  }

  private noteGold(stats: PlayerStats, amount: number): void {
    if (amount <= 0) return;
    const summary = `Picked up ${amount} gold ${amount === 1 ? 'piece' : 'pieces'}.`;
    this.add(stats, { kind: 'gold', label: `+${amount} gold`, summary, amount, total: stats.gold });
  }

  private noteLevel(stats: PlayerStats, amount: number): void {
    if (amount === 0) return;
    const total = stats.level;
    const summary = `${amount > 0 ? 'Reached' : 'Slipped to'} experience level ${total}.`;
    const detail = formatStatusLocation(stats);
    this.add(stats, { kind: 'experience-level', label: `Level ${total}`, summary, detail, amount, total });
  }

  noteMessage(message: string, stats: PlayerStats): void {
    const line = collapseText(message);
    // An empty field alone is filled, so a greeting heard after loading leaves the stored origin
    // as it was.
    this.hero ??= readHeroGreeting(line);
    // Has to be set before the test for an escape, as `addTold` takes its summary from here.
    this.lastMessage = capitalizeRunTelemetryLabel(line);
    if (ESCAPE_MESSAGE.test(line)) this.addTold(stats, 'escape', 'Escaped');
  }

  /** By the hero: the last message has told how. */
  noteKill(stats: PlayerStats): void {
    this.addTold(stats, 'kill', 'Enemy defeated');
  }

  private addTold(stats: PlayerStats, kind: 'escape' | 'kill', label: string): void {
    this.add(stats, { kind, label, summary: this.lastMessage, detail: formatStatusLocation(stats) });
  }

  /** May be told again while the hero's life is reported on. */
  noteEnd(deathMessage: string | null, stats: PlayerStats): void {
    // Looks at the whole timeline, a continued one included, so the first death stays as it was
    // told.
    if (this.timeline.some(({ kind }) => kind === 'death')) return;
    // A blank message counts as none: `||` also passes over the empty string that trimming leaves.
    const summary = capitalizeRunTelemetryLabel(deathMessage?.trim() || 'Run ended.');
    this.add(stats, { kind: 'death', label: 'Run ended', summary });
  }

  private add(stats: PlayerStats, event: Omit<RunTimelineEvent, 'id' | 'turn' | 'location'>): void {
    const turn = stats.time;
    // The length before adding makes the id unique, as the timeline only grows: the first event at
    // turn 5 ends in "-5-0".
    const id = `${event.kind}-${turn}-${this.timeline.length}`;
    const location = formatStatusLocation(stats);
    // Sorts a new array, so a timeline that was written out before stays as it was. Events with
    // the same turn and label keep the order in which they came.
    this.timeline = [...this.timeline, { id, turn, ...event, location }].sort(
      (one, other) => one.turn - other.turn || one.label.localeCompare(other.label),
    );
  }
}

/** In SLASH'EM the branches are told apart by their depth alone. */
function getStatusLocationKey(stats: PlayerStats, runtimeVersion: RuntimeVersion): string {
  if (runtimeVersion === 'slashem') return `slashem-depth:${stats.dlevel}`;
  // Lower case keeps one place from counting twice for its spelling. Without a dungeon name the
  // shown location serves as the key.
  return stats.dungeon
    ? `${stats.dungeon.toLowerCase()}:${stats.dlevel}`
    : formatStatusLocation(stats).toLowerCase();
}
