import type { RuntimeCommandMenuItem, RuntimeMenuItem } from '../../runtime/protocol';
import { isAbout } from '../../runtime/question-texts';
import { collapseText } from '../../sounds/sound-effects';
import { listSpellNames } from '../input/commands/spell-names';
import type { WorldView } from '../world-view';
import { formatStatusLocation } from './level-names';
import {
  compareRunTelemetryBreakdownEntries,
  createEmptyRunTelemetrySnapshot,
  type RunTelemetrySnapshot,
} from './run-telemetry-snapshot';
import {
  extractLearnedSpellName,
  labelSprungTrap,
  readInventoryLine,
  resolveHiddenFindTelemetryFromMessage,
  resolveLootTelemetryFromMessage,
  stripInventoryTelemetryStateSuffixes,
} from './run-telemetry-texts';
import { isWieldedWeaponText } from './wielded-weapon';

const HERO_ID = 0;

const EVENT_ID_PREFIXES = {
  lootEvents: 'loot',
  trapEvents: 'trap',
  hiddenFindEvents: 'hidden-find',
  spellLearnedEvents: 'spell',
  petKillEvents: 'pet-kill',
} as const;

type EventList = keyof typeof EVENT_ID_PREFIXES;
type NewEvent<List extends EventList> = Omit<RunTelemetrySnapshot[List][number], 'id' | 'turn' | 'location'>;
type KillList = 'weaponKills' | 'spellKills' | 'petKills';

type TelemetryParts = Pick<
  WorldView,
  'playerStatus' | 'monsterTracker' | 'actionNotes' | 'heldWeapon' | 'inventory'
>;

/** Writes down what happens in a run besides its score, from what the view is told anyway. */
export class RunTelemetry {
  /** Replaced as a whole, as are its lists. */
  private runTelemetry = createEmptyRunTelemetrySnapshot();
  /** What a message has said of the hero's weapon, and the inventory that was known then: a newer one is right. */
  private toldWeapon: { text: string; inventory: unknown } | null = null;

  constructor(private readonly view: TelemetryParts) {}

  buildRunTelemetrySnapshot(): RunTelemetrySnapshot {
    return this.runTelemetry;
  }

  /** Of a hero who is loaded. */
  continue(telemetry: RunTelemetrySnapshot): void {
    this.runTelemetry = telemetry;
  }

  // --- messages and menus

  captureRunTelemetryFromMessage(message: string): void {
    const text = collapseText(message);
    this.noteWeapon(text);
    const loot = resolveLootTelemetryFromMessage(text);
    if (loot) this.addEvent('lootEvents', loot);
    const find = resolveHiddenFindTelemetryFromMessage(text);
    if (find) this.addHiddenFind(find);
    const spell = extractLearnedSpellName(text);
    if (spell) this.addRunTelemetrySpellLearnedEvent(spell, 'Learned from an in-game message.');
  }

  /** The spells that a hero has from the start are seen in the first casting menu. */
  captureKnownSpellsFromQuestionMenu(
    question: string,
    items: readonly (RuntimeMenuItem | RuntimeCommandMenuItem)[],
  ): void {
    if (!isAbout('spellToCast', question)) return;
    for (const spell of listSpellNames(items)) {
      this.addRunTelemetrySpellLearnedEvent(spell, 'First seen in the spellbook list.');
    }
  }

  private addRunTelemetrySpellLearnedEvent(spell: string, detail: string): void {
    const isKnown = this.runTelemetry.spellLearnedEvents.some(
      (event) => event.spell.toLowerCase() === spell.toLowerCase(),
    );
    if (!isKnown) this.addEvent('spellLearnedEvents', { spell, detail });
  }

  /** Once a turn. */
  private addHiddenFind(find: NewEvent<'hiddenFindEvents'>): void {
    const { time } = this.view.playerStatus.playerStats;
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
    const id = `${EVENT_ID_PREFIXES[list]}-${turn}-${events.length + 1}`;
    const location = formatStatusLocation(playerStats);
    this.runTelemetry = { ...this.runTelemetry, [list]: [...events, { id, turn, ...event, location }] };
  }

  // --- kills

  /** Before the killer is forgotten, who may be the slain. */
  recordRunKillTelemetryFromRuntimeEvent(killerId: number | null): void {
    if (killerId === HERO_ID) {
      const spell = this.view.actionNotes.resolveRecentSpellKillAttribution();
      if (spell) this.addRunTelemetryBreakdownCount('spellKills', spell, 'kills');
      else this.addRunTelemetryBreakdownCount('weaponKills', this.resolveHeldWeaponTelemetryLabel(), 'kills');
    } else if (killerId !== null && this.view.monsterTracker.isRuntimeMonsterPetById(killerId)) {
      const label = 'Pet ally';
      this.addRunTelemetryBreakdownCount('petKills', label, 'kills witnessed by the player');
      this.addEvent('petKillEvents', { label, count: 1, detail: 'Kill witnessed by the player' });
    }
  }

  private addRunTelemetryBreakdownCount(list: KillList, label: string, detail: string): void {
    const kills = this.runTelemetry[list];
    const known = kills.find((entry) => entry.label.toLowerCase() === label.toLowerCase());
    const entry = { label, detail, ...known, count: (known?.count ?? 0) + 1 };
    const others = kills.filter((other) => other !== known);
    const sorted = [...others, entry].sort(compareRunTelemetryBreakdownEntries);
    this.runTelemetry = { ...this.runTelemetry, [list]: sorted };
  }

  private resolveHeldWeaponTelemetryLabel(): string {
    const { heldWeapon, inventory } = this.view;
    const isNewest = this.toldWeapon?.inventory === inventory.currentInventory;
    const text = isNewest ? this.toldWeapon?.text : heldWeapon.findHeldWeaponInventoryItem()?.text;
    return stripInventoryTelemetryStateSuffixes(collapseText(text)) || 'Unarmed / other';
  }

  /** Seen from above, the game is not asked for the inventory after each change. */
  private noteWeapon(message: string): void {
    const item = readInventoryLine(message);
    const isEmptyHanded = /^you are (?:empty|bare) handed\b/i.test(message);
    if (!isEmptyHanded && !(item && isWieldedWeaponText(item))) return;
    this.toldWeapon = { text: item ?? '', inventory: this.view.inventory.currentInventory };
  }
}
