import type { RunTelemetryHiddenFindEvent, RunTelemetryLootEvent } from './run-telemetry-snapshot';
import { isWieldedWeaponText } from './wielded-weapon';

// What the game's messages tell of finds and spells. They take a text without runs of white space.

type Told<Event> = Omit<Event, 'id' | 'turn' | 'location'>;

export function capitalizeRunTelemetryLabel(text: string): string {
  return text.charAt(0).toUpperCase() + text.slice(1);
}

// --- items

/** Notes such as "(weapon in hand)" and "(unpaid, 4 zorkmids)". */
const TRAILING_NOTES = /(?: \([^)]*\))+$/;
const LAST_NOTE = /\([^)]*\)$/;
const ANY_GOLD = /\b(?:gold pieces?|zorkmids?|coins?)\b/i;
/** What one can take without having it afterwards. */
const NO_THING = /^(?:off|an? (?:sip|picture)|.*\bdamage)\b/i;

/** Before the inventory line of what a burdened hero picks up or takes out. */
const BURDENED_LIFTING = /^you have .*\b(?:trouble|difficulty) (?:lifting|removing) (?=\S - )/i;

export function stripInventoryTelemetryStateSuffixes(itemText: string): string {
  return itemText.replace(TRAILING_NOTES, '');
}

/** What something costs doesn't make it gold. */
export function isGoldLootTelemetryLabel(label: string): boolean {
  return ANY_GOLD.test(stripInventoryTelemetryStateSuffixes(label));
}

/** Such a line tells that the hero now uses an item, which he has had before. */
function isOfItemPutToUse(itemText: string): boolean {
  const note = LAST_NOTE.exec(itemText)?.[0] ?? '';
  return (
    isWieldedWeaponText(note) || /^\((?:being worn|on (?:left|right) |alternate weapon|wielded)/i.test(note)
  );
}

/** "a - a dagger (weapon in hand)." without its letter and full stop; null for other messages. */
export function readInventoryLine(message: string): string | null {
  const item = /^\S - (.+)$/.exec(message)?.[1];
  return item ? withoutEndMark(item) : null;
}

function withoutEndMark(text: string): string {
  return text.replace(/ ?[.?!] ?$/, '');
}

export function resolveLootTelemetryFromMessage(message: string): Told<RunTelemetryLootEvent> | null {
  const listed = readInventoryLine(message.replace(BURDENED_LIFTING, ''));
  if (listed !== null) {
    const loot = isOfItemPutToUse(listed) ? null : parseLootTelemetryLabel(listed);
    return loot && { ...loot, detail: 'Picked up from inventory assignment.' };
  }
  const taken = /\byou (?:pick up|pickup|collect|take) (.+)$/i.exec(message)?.[1];
  const loot = taken && !NO_THING.test(taken) ? parseLootTelemetryLabel(withoutEndMark(taken)) : null;
  return loot && { ...loot, detail: message };
}

/** Null for gold, which the status line counts. */
function parseLootTelemetryLabel(itemText: string): Told<RunTelemetryLootEvent> | null {
  const [, count = '1', label] = /^(?:(?:(\d+)|an?|the) )?(.+)$/i.exec(itemText) ?? [];
  if (!label || isGoldLootTelemetryLabel(label)) return null;
  return { label, quantity: Math.max(1, Number(count)) };
}

// --- traps, and what was hidden

/** By the game's own numbers, from 1. */
const TRAPS = [
  'arrow trap',
  'dart trap',
  'falling rock trap',
  'squeaky board',
  'bear trap',
  'land mine',
  'rolling boulder trap',
  'sleeping gas trap',
  'rust trap',
  'fire trap',
  'pit',
  'spiked pit',
  'hole',
  'trap door',
  'teleportation trap',
  'level teleporter',
  'magic portal',
  'web',
  'statue trap',
  'magic trap',
  'anti-magic field',
  'polymorph trap',
  'vibrating square',
];

/** They only lead somewhere, or show a place. */
const HARMLESS_TRAPS = ['magic portal', 'vibrating square'];

/** Null for what does no harm. */
export function labelSprungTrap(kind: number): string | null {
  const name = TRAPS[kind - 1];
  return HARMLESS_TRAPS.includes(name) ? null : capitalizeRunTelemetryLabel(name ?? 'trap');
}

export function resolveHiddenFindTelemetryFromMessage(
  message: string,
): Told<RunTelemetryHiddenFindEvent> | null {
  const found = /^you find an? (.+)\.$/i.exec(message)?.[1].toLowerCase() ?? '';
  const label = capitalizeRunTelemetryLabel(found);
  if (found === 'hidden door') return { label, category: 'door', detail: message };
  if (found === 'hidden passage') return { label, category: 'passage', detail: message };
  return TRAPS.includes(found) ? { label, category: 'trap', detail: message } : null;
}

// --- spells

const LEARNED_SPELL_PHRASES = [
  /\b(?:learn|learned|memorize|memorized) (?:the )?["']([^"']+)["']/i,
  /\b(?:learn|learned|memorize|memorized) (?:the )?([a-z][a-z' -]+?) spell\b/i,
  /\badd(?:ed)? (?:the )?["']([^"']+)["'] (?:spell )?to your repertoire\b/i,
];

/** Null for other messages. */
export function extractLearnedSpellName(message: string): string | null {
  for (const phrase of LEARNED_SPELL_PHRASES) {
    const name = phrase.exec(message)?.[1].trim();
    if (name) return name;
  }
  return null;
}
