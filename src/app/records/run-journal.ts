/*
 * Builds the timeline of a running game from the status values and message lines it is given.
 * `noteStatus` compares each status with the one before and notes new places, gold and levels;
 * `noteMessages` finds the lines that are new and picks out kills and an escape. These and
 * `noteEnd` pass their events to `add`, which drops repeats and keeps the timeline sorted. The
 * journal holds the last status and the last messages between calls, so calls have to come in the
 * order of the game.
 */
import type { RuntimeVersion } from '../../config/runtime-version';
import { collapseText } from '../../sounds/sound-effects';
import { formatStatusLocation } from '../../view/hero/level-names';
import { DEFAULT_PLAYER_STATS, type PlayerStats } from '../../view/hero/player-stats';
import { capitalizeRunTelemetryLabel } from '../../view/hero/run-telemetry-texts';
import { type HeroOrigin, readHeroGreeting } from './hero-origin';
import type { RunTimelineEvent } from './run-snapshot';

/**
 * The word boundary lets "You escape the dungeon" through but not "You escaped".
 */
const ESCAPE_MESSAGE = /^you escape\b/i;
/** Whom a barbarian smites may well live on. */
const KILL_MESSAGE = /^you (?:kill|destroy|defeat|dispatch|slay|annihilate|murder|vaporize|disintegrate)\b/i;

/** What happened in one game, as far as the interface hears of it. */
export class RunJournal {
  /** By turn, then by label. Replaced with each new event. */
  timeline: readonly RunTimelineEvent[] = [];
  /** As the game has greeted him. */
  hero: HeroOrigin | null = null;
  /**
   * Grows together with `timeline`: one signature for each event in it.
   */
  private readonly eventSignatures = new Set<string>();
  private readonly reachedLocations = new Set<string>();
  private lastStats: PlayerStats | null = null;
  private lastMessages: readonly string[] = [];

  constructor(private readonly runtimeVersion: RuntimeVersion) {}

  noteStatus(stats: PlayerStats): void {
    // The game has not told anything of its hero yet.
    if (stats.name === DEFAULT_PLAYER_STATS.name) return;
    // The old status must be taken before it is overwritten, since the gold and level steps need
    // the difference between the two.
    const last = this.lastStats;
    this.lastStats = stats;
    const location = formatStatusLocation(stats);
    const locationKey = getStatusLocationKey(stats, this.runtimeVersion);
    if (!this.reachedLocations.has(locationKey)) {
      // A place is noted on its first visit. Going back there later adds nothing, even after the
      // hero's name has changed.
      this.reachedLocations.add(locationKey);
      const summary = `Reached ${location}.`;
      this.add({ turn: stats.time, kind: 'location', label: 'Reached new depth', summary, location });
    }
    // False for the first status, for another hero, and when the turn count goes back. Comparing
    // numbers across such a break would invent gold or levels, so the new status becomes the
    // starting point.
    const isSameLife = last && getHeroName(stats) === getHeroName(last) && stats.time >= last.time;
    if (!isSameLife) return;
    this.noteGold(stats, last, location);
    this.noteLevel(stats, last, location);
  }

  private noteGold({ gold: total, time: turn }: PlayerStats, last: PlayerStats, location: string): void {
    const amount = total - last.gold;
    // Going from 120 to 135 gold gives "+15 gold" with a total of 135. Spending or losing gold
    // makes no event.
    if (amount <= 0) return;
    const summary = `Picked up ${amount} gold ${amount === 1 ? 'piece' : 'pieces'}.`;
    this.add({ turn, kind: 'gold', label: `+${amount} gold`, summary, amount, total, location });
  }

  private noteLevel({ level: total, time: turn }: PlayerStats, last: PlayerStats, location: string): void {
    const amount = total - last.level;
    // Both directions count: falling from level 5 to 4 notes "Slipped to experience level 4." with
    // the amount -1.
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

  /** The newest first. */
  noteMessages(messages: readonly string[], stats: PlayerStats): void {
    const newLines = takeNewLines(messages, this.lastMessages);
    this.lastMessages = messages;
    const turn = stats.time;
    const location = formatStatusLocation(stats);
    // Reversed so that the oldest new line is handled first. `map` has already made a copy, so the
    // caller's list keeps its order.
    for (const line of newLines.map(collapseText).reverse()) {
      // The first greeting that can be read wins; later lines are not even tried.
      this.hero ??= readHeroGreeting(line);
      const told = { summary: capitalizeRunTelemetryLabel(line), detail: location, location };
      if (ESCAPE_MESSAGE.test(line)) this.add({ turn, kind: 'escape', label: 'Escaped', ...told });
      if (KILL_MESSAGE.test(line)) this.add({ turn, kind: 'kill', label: 'Enemy defeated', ...told });
    }
  }

  noteEnd(deathMessage: string | null, stats: PlayerStats): void {
    // Uses `||`, so that a blank message also falls back to "Run ended.", not just a missing one.
    const summary = capitalizeRunTelemetryLabel(deathMessage?.trim() || 'Run ended.');
    const location = formatStatusLocation(stats);
    this.add({ turn: stats.time, kind: 'death', label: 'Run ended', summary, location });
  }

  /** The same event again is no news. */
  private add(event: Omit<RunTimelineEvent, 'id'>): void {
    // Made before the id is added, as the id would make every event look new. The turn is part of
    // it, so the same words on a later turn are a new event.
    const signature = JSON.stringify(event).toLowerCase();
    if (this.eventSignatures.has(signature)) return;
    this.eventSignatures.add(signature);
    // The number is the timeline's length before the event joins it, so the first event could be
    // "location-1-0". It only grows, which keeps ids apart.
    const id = `${event.kind}-${event.turn}-${this.timeline.length}`;
    // A new array is assigned instead of changing the old one, so whoever holds an earlier
    // timeline sees it unchanged.
    this.timeline = [...this.timeline, { id, ...event }].sort(
      (one, other) => one.turn - other.turn || one.label.localeCompare(other.label),
    );
  }
}

/** Without the rank, which changes with the hero's level. */
function getHeroName({ name }: PlayerStats): string {
  // "Ann the Digger" and "Ann the Excavator" both give "Ann". A name without " the " is returned
  // whole.
  return name.split(' the ')[0].trim();
}

/** In SLASH'EM the branches are told apart by their depth alone. */
function getStatusLocationKey(stats: PlayerStats, runtimeVersion: RuntimeVersion): string {
  if (runtimeVersion === 'slashem') return `slashem-depth:${stats.dlevel}`;
  // Depth alone is not enough here, because two branches can have a level of the same depth.
  // Without a dungeon name, the displayed location serves as the key.
  return stats.dungeon
    ? `${stats.dungeon.toLowerCase()}:${stats.dlevel}`
    : formatStatusLocation(stats).toLowerCase();
}

/** Both lists begin with the newest line. The log drops its oldest ones. */
export function takeNewLines(lines: readonly string[], lastLines: readonly string[]): readonly string[] {
  // With lines c, b, a now and b, a before, the tail from index 1 matches, so c is new. If a has
  // been dropped, the tail b still matches the start of the old list, and the answer is the same.
  const isKnownFrom = (first: number) => lines.slice(first).every((line, index) => line === lastLines[index]);
  let newCount = 0;
  // Ends at the latest when the tail is empty, as `every` is true for an empty list. All lines
  // then count as new.
  while (!isKnownFrom(newCount)) newCount += 1;
  return lines.slice(0, newCount);
}
