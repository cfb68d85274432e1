// What happened in a run besides its score. Event ids are the event's prefix, its turn and its number.

interface RunTelemetryEvent {
  /**
   * Unique within its list as long as entries are only added, since the number is the entry's
   * place, counted from 1.
   */
  id: string;
  turn: number;
  location?: string;
}

export interface RunTelemetryLootEvent extends RunTelemetryEvent {
  label: string;
  /**
   * At least 1, even if the game's text gives a count of 0.
   */
  quantity: number;
  category?: string;
  detail?: string;
}

interface RunTelemetryTrapEvent extends RunTelemetryEvent {
  label: string;
  detail?: string;
}

interface RunTelemetrySearchEvent extends RunTelemetryEvent {
  count: number;
}

export interface RunTelemetryHiddenFindEvent extends RunTelemetryEvent {
  label: string;
  /** "other" only in stored records. */
  category: 'door' | 'passage' | 'trap' | 'other';
  detail?: string;
}

interface RunTelemetrySpellLearnedEvent extends RunTelemetryEvent {
  spell: string;
  detail?: string;
}

export interface RunTelemetryPetKillEvent extends RunTelemetryEvent {
  label: string;
  /**
   * RunTelemetry writes 1 here for each kill; the sum is kept in `petKills`.
   */
  count: number;
  detail?: string;
}

/**
 * One entry for each label, whatever its case; further kills raise the count.
 */
export interface RunTelemetryBreakdownEntry {
  label: string;
  count: number;
  detail?: string;
}

export interface RunTelemetrySnapshot {
  searches: number;
  lootEvents: RunTelemetryLootEvent[];
  trapEvents: RunTelemetryTrapEvent[];
  searchEvents: RunTelemetrySearchEvent[];
  hiddenFindEvents: RunTelemetryHiddenFindEvent[];
  spellLearnedEvents: RunTelemetrySpellLearnedEvent[];
  petKillEvents: RunTelemetryPetKillEvent[];
  weaponKills: RunTelemetryBreakdownEntry[];
  spellKills: RunTelemetryBreakdownEntry[];
  petKills: RunTelemetryBreakdownEntry[];
}

/**
 * Gives new lists at each call. `continueRunRecord` lays a stored record over it, so a list that
 * the record lacks starts empty.
 */
export function createEmptyRunTelemetrySnapshot(): RunTelemetrySnapshot {
  return {
    searches: 0,
    lootEvents: [],
    trapEvents: [],
    searchEvents: [],
    hiddenFindEvents: [],
    spellLearnedEvents: [],
    petKillEvents: [],
    weaponKills: [],
    spellKills: [],
    petKills: [],
  };
}

/** The most first. */
export function compareRunTelemetryBreakdownEntries(
  one: RunTelemetryBreakdownEntry,
  other: RunTelemetryBreakdownEntry,
): number {
  // With counts of 2 and 1 the difference is -1, which puts the 2 first. Equal counts go by label,
  // so the order doesn't depend on which came first.
  return other.count - one.count || one.label.localeCompare(other.label);
}
