import { isPlainObject } from '../../config/plain-object';
import type { WorldView } from '../world-view';
import type { HeroOrigin } from './hero-origin';
import { createEmptyRunTelemetrySnapshot, type RunTelemetrySnapshot } from './run-telemetry-snapshot';
import type { RunTimelineEvent } from './run-timeline-event';

/** What is written down of a whole life, however often the hero is loaded: it is stored with him. */
export interface RunRecord {
  /** By turn, then by label. */
  timeline: readonly RunTimelineEvent[];
  telemetry: RunTelemetrySnapshot;
  /** As the game has greeted him. */
  hero: HeroOrigin | null;
  /** Such as "gnomish mines:3". */
  reachedLocations: readonly string[];
  /** Set for a hero who was once loaded without a record: what came before this turn is missing. */
  countedFromTurn: number | null;
}

type RecordingParts = Pick<WorldView, 'runJournal' | 'runTelemetry'>;

export function createEmptyRunRecord(): RunRecord {
  return {
    timeline: [],
    telemetry: createEmptyRunTelemetrySnapshot(),
    hero: null,
    reachedLocations: [],
    countedFromTurn: null,
  };
}

export function writeRunRecord({ runJournal, runTelemetry }: RecordingParts): RunRecord {
  return { ...runJournal.write(), telemetry: runTelemetry.buildRunTelemetrySnapshot() };
}

/** For a hero who is loaded. Before his game goes on; `stored` is what `writeRunRecord` gave once, if anything. */
export function continueRunRecord({ runJournal, runTelemetry }: RecordingParts, stored: unknown): void {
  if (!isPlainObject(stored)) {
    runJournal.beginLate();
    return;
  }
  const record: RunRecord = { ...createEmptyRunRecord(), ...stored };
  runJournal.continue(record);
  runTelemetry.continue({ ...createEmptyRunTelemetrySnapshot(), ...record.telemetry });
}
