import type {
  RunTelemetryHiddenFindEvent,
  RunTelemetryLootEvent,
  RunTelemetryTrapEvent,
} from './run-telemetry-snapshot';
import { isWieldedWeaponText } from './wielded-weapon';

// What the game's messages tell of finds, traps and spells. They take a text without runs of white space.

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

// --- what was hidden

const HIDDEN_TRAPS = [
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

export function resolveHiddenFindTelemetryFromMessage(
  message: string,
): Told<RunTelemetryHiddenFindEvent> | null {
  const found = /^you find an? (.+)\.$/i.exec(message)?.[1].toLowerCase() ?? '';
  const label = capitalizeRunTelemetryLabel(found);
  if (found === 'hidden door') return { label, category: 'door', detail: message };
  if (found === 'hidden passage') return { label, category: 'passage', detail: message };
  return HIDDEN_TRAPS.includes(found) ? { label, category: 'trap', detail: message } : null;
}

// --- traps

/** The hero is in one already, or got away. */
const NO_NEW_TRAP =
  /\b(?:you escape|still|stuck|trapped in|caught in a bear trap|already on the edge|can't reach|cannot reach|prevents you|free your)\b/i;

/** The first that fits counts. */
const TRAP_PHRASES: readonly [phrase: RegExp, label: string][] = [
  [
    /\b(?:fall|plunge|dive|stumble|move|step|land)s? (?:over debris )?(?:into|in|on) (?:(?:an?|the|your) )?(?:spiked )?pit\b/i,
    'Pit trap',
  ],
  [/\byou stumble over debris\b/i, 'Pit trap'],
  [/\bpit (?:full of spikes )?opens up under you\b/i, 'Pit trap'],
  [/\btrap door opens up under you\b|\bfall through .*\btrap door\b/i, 'Trap door'],
  [/\bbear trap closes\b/i, 'Bear trap'],
  [/\b(?:triggered|sets?) .*\bland mine\b|\bkaablamm\b/i, 'Land mine'],
  [/\brolling boulder trap\b/i, 'Rolling boulder trap'],
  [/\bdart trap\b/i, 'Dart trap'],
  [/\barrow trap\b/i, 'Arrow trap'],
  [/\bteleport(?:ation)? trap\b/i, 'Teleport trap'],
  [/\banti-magic trap\b/i, 'Anti-magic trap'],
  [/\bmagic trap\b/i, 'Magic trap'],
  [/\bsqueaky board\b/i, 'Squeaky board'],
  [/\b(?:caught in|(?:walk(?:ed)?|stumble) into) .*\bweb\b/i, 'Web trap'],
  [/\bpolymorph trap\b/i, 'Polymorph trap'],
  [/\bsleeping gas trap\b/i, 'Sleeping gas trap'],
  [/\brust trap\b/i, 'Rust trap'],
  [/\bfire trap\b/i, 'Fire trap'],
  [/\bice trap\b/i, 'Ice trap'],
  [/\bboard beneath you squeaks\b/i, 'Squeaky board'],
];

const ANY_TRAP = /\btrap\b/i;
const ANY_EFFECT =
  /\b(?:trigger(?:s|ed)?|set off|sprung|opens? up under you|closes? on your|puts you|hits? you|enveloped|covered)\b/i;

export function resolveTrapTelemetryFromMessage(message: string): Told<RunTelemetryTrapEvent> | null {
  if (!/\byou\b/i.test(message) || NO_NEW_TRAP.test(message)) return null;
  const [, label] = TRAP_PHRASES.find(([phrase]) => phrase.test(message)) ?? [];
  if (label) return { label, detail: message };
  const isSprung = ANY_TRAP.test(message) && ANY_EFFECT.test(message);
  return isSprung ? { label: 'Trap triggered', detail: message } : null;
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
