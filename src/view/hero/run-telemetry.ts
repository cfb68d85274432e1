/*
 * Sorts what it is told into the lists of one snapshot: dated events through `addEvent`, counts of
 * kills through `addRunTelemetryBreakdownCount`. Both put a new snapshot in place of the old one,
 * so one that was handed out stays as it was. Turn and place are read from the player's status
 * when the event is noted, so the status has to be up to date by then. A loaded hero's snapshot
 * must be set before new events, as it replaces everything gathered so far.
 */
import type { RuntimeEventOf } from '../../runtime/protocol';
import { collapseText } from '../../sounds/sound-effects';
import type { WorldView } from '../world-view';
import { formatStatusLocation } from './level-names';
import {
  compareRunTelemetryBreakdownEntries,
  createEmptyRunTelemetrySnapshot,
  type RunTelemetrySnapshot,
} from './run-telemetry-snapshot';
import {
  labelSprungTrap,
  parseLootTelemetryLabel,
  resolveHiddenFindTelemetryFromMessage,
  stripInventoryTelemetryStateSuffixes,
} from './run-telemetry-texts';

/**
 * The lists that `addEvent` can fill. The prefixes end up in stored ids, so a changed one would
 * differ from those in older records.
 */
const EVENT_ID_PREFIXES = {
  lootEvents: 'loot',
  trapEvents: 'trap',
  hiddenFindEvents: 'hidden-find',
  spellLearnedEvents: 'spell',
  petKillEvents: 'pet-kill',
} as const;

type EventList = keyof typeof EVENT_ID_PREFIXES;
/**
 * An event without the three fields that `addEvent` fills in itself.
 */
type NewEvent<List extends EventList> = Omit<RunTelemetrySnapshot[List][number], 'id' | 'turn' | 'location'>;
type KillList = 'weaponKills' | 'spellKills' | 'petKills';

/** Writes down what happens in a run besides its score, from what the view is told anyway. */
export class RunTelemetry {
  /** Replaced as a whole, as are its lists. */
  private runTelemetry = createEmptyRunTelemetrySnapshot();

  constructor(private readonly view: Pick<WorldView, 'playerStatus'>) {}

  /**
   * Hands out the present snapshot without copying it. This holds only while each change builds
   * new lists: a `push` here would alter records already given away.
   */
  buildRunTelemetrySnapshot(): RunTelemetrySnapshot {
    return this.runTelemetry;
  }

  /** Of a hero who is loaded. */
  continue(telemetry: RunTelemetrySnapshot): void {
    this.runTelemetry = telemetry;
  }

  // --- messages, things and spells

  captureRunTelemetryFromMessage(message: string): void {
    // The patterns for finds expect single spaces, so the white space is collapsed first.
    const text = collapseText(message);
    const find = resolveHiddenFindTelemetryFromMessage(text);
    if (find) this.addHiddenFind(find);
  }

  /** Of something that the hero has never had before. */
  noteFind(name: string): void {
    // Null for gold, which then leaves no event.
    const loot = parseLootTelemetryLabel(name);
    if (loot) this.addEvent('lootEvents', { ...loot, detail: 'Picked up from inventory assignment.' });
  }

  /** May be told again of a hero who is loaded. */
  noteSpell(spell: string, isLearned: boolean): void {
    // Searches the continued list as well, so a spell from an earlier session isn't added again.
    // Whichever telling comes first decides the detail.
    const isKnown = this.runTelemetry.spellLearnedEvents.some(
      (event) => event.spell.toLowerCase() === spell.toLowerCase(),
    );
    const detail = isLearned ? 'Learned from an in-game message.' : 'First seen in the spellbook list.';
    if (!isKnown) this.addEvent('spellLearnedEvents', { spell, detail });
  }

  /** Once a turn. */
  private addHiddenFind(find: NewEvent<'hiddenFindEvents'>): void {
    const { time } = this.view.playerStatus.playerStats;
    // The same message in the same turn counts once, even if it tells of two finds; a turn later
    // it counts again.
    const isKnown = this.runTelemetry.hiddenFindEvents.some(
      ({ turn, label, detail }) => turn === time && label === find.label && detail === find.detail,
    );
    if (!isKnown) this.addEvent('hiddenFindEvents', find);
  }

  noteSprungTrap(kind: number): void {
    const label = labelSprungTrap(kind);
    if (label) this.addEvent('trapEvents', { label });
  }

  private addEvent<List extends EventList>(list: List, event: NewEvent<List>): void {
    const { playerStats } = this.view.playerStatus;
    const turn = playerStats.time;
    const events = this.runTelemetry[list];
    // Numbered within its own list: the first find at turn 40 is "loot-40-1", and a trap in that
    // turn is "trap-40-1".
    const id = `${EVENT_ID_PREFIXES[list]}-${turn}-${events.length + 1}`;
    const location = formatStatusLocation(playerStats);
    this.runTelemetry = { ...this.runTelemetry, [list]: [...events, { id, turn, ...event, location }] };
  }

  // --- kills

  noteDefeat({ by, name }: RuntimeEventOf<'foe_defeated'>): void {
    if (by === 'spell') this.addRunTelemetryBreakdownCount('spellKills', name, 'kills');
    if (by === 'thing') {
      // Collapsed before the notes are cut off, as their pattern expects one space before each. An
      // empty name, or one with nothing left, gets the common label.
      const label = stripInventoryTelemetryStateSuffixes(collapseText(name)) || 'Unarmed / other';
      this.addRunTelemetryBreakdownCount('weaponKills', label, 'kills');
    }
    // Spells and things are done here; only a pet's kill also becomes a dated event.
    if (by !== 'pet') return;
    const label = 'Pet ally';
    this.addRunTelemetryBreakdownCount('petKills', label, 'kills witnessed by the player');
    this.addEvent('petKillEvents', { label, count: 1, detail: 'Kill witnessed by the player' });
  }

  private addRunTelemetryBreakdownCount(list: KillList, label: string, detail: string): void {
    const kills = this.runTelemetry[list];
    const known = kills.find((entry) => entry.label.toLowerCase() === label.toLowerCase());
    // The order matters: a known entry overrides the new label and detail, so the first spelling
    // stays, and the count comes last so that the old one doesn't win. A new label starts at 1.
    const entry = { label, detail, ...known, count: (known?.count ?? 0) + 1 };
    // Takes out the old entry by identity, so that the raised one replaces it. For a new label
    // nothing is removed.
    const others = kills.filter((other) => other !== known);
    const sorted = [...others, entry].sort(compareRunTelemetryBreakdownEntries);
    this.runTelemetry = { ...this.runTelemetry, [list]: sorted };
  }
}
