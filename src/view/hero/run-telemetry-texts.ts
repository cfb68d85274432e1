import type { RunTelemetryHiddenFindEvent, RunTelemetryLootEvent } from './run-telemetry-snapshot';

// What the game's texts tell of things, traps and what was hidden. They take one without runs of white space.

export function capitalizeRunTelemetryLabel(text: string): string {
  return text.charAt(0).toUpperCase() + text.slice(1);
}

// --- items

/** Notes such as "(weapon in hand)" and "(unpaid, 4 zorkmids)", and a weight such as "{40}". */
const TRAILING_NOTES = /(?: \([^)]*\)| \{\d+\})+$/;
const ANY_GOLD = /\b(?:gold pieces?|zorkmids?|coins?)\b/i;

export function stripInventoryTelemetryStateSuffixes(itemText: string): string {
  return itemText.replace(TRAILING_NOTES, '');
}

/** What something costs doesn't make it gold. */
export function isGoldLootTelemetryLabel(label: string): boolean {
  return ANY_GOLD.test(stripInventoryTelemetryStateSuffixes(label));
}

/** Null for gold, which the status line counts. */
export function parseLootTelemetryLabel(
  itemText: string,
): Pick<RunTelemetryLootEvent, 'label' | 'quantity'> | null {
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
): Omit<RunTelemetryHiddenFindEvent, 'id' | 'turn' | 'location'> | null {
  const found = /^you find an? (.+)\.$/i.exec(message)?.[1].toLowerCase() ?? '';
  const label = capitalizeRunTelemetryLabel(found);
  if (found === 'hidden door') return { label, category: 'door', detail: message };
  if (found === 'hidden passage') return { label, category: 'passage', detail: message };
  return TRAPS.includes(found) ? { label, category: 'trap', detail: message } : null;
}
