import type { RuntimeVersion } from '../../config/runtime-version';
import type { StatusUpdateEvent } from '../../runtime/protocol';
import { getRuntimeStatusFieldMap } from '../../runtime/status-field-names';

// What a status field of the game says about the hero.

const STAT_KEYS = {
  BL_TITLE: 'name',
  BL_STR: 'strength',
  BL_DX: 'dexterity',
  BL_CO: 'constitution',
  BL_IN: 'intelligence',
  BL_WI: 'wisdom',
  BL_CH: 'charisma',
  BL_ALIGN: 'alignment',
  BL_SCORE: 'score',
  BL_HP: 'hp',
  BL_HPMAX: 'maxhp',
  BL_ENE: 'power',
  BL_ENEMAX: 'maxpower',
  BL_AC: 'armor',
  BL_XP: 'level',
  BL_HD: 'hitDice',
  BL_EXP: 'experience',
  BL_TIME: 'time',
  BL_HUNGER: 'hunger',
  BL_CAP: 'encumbrance',
  BL_LEVELDESC: 'levelDescriptor',
  BL_DNUM: 'dungeon',
  BL_DLEVEL: 'dlevel',
  BL_GOLD: 'gold',
} as const;

export type StatKey = (typeof STAT_KEYS)[keyof typeof STAT_KEYS];

const TEXT_STATS = new Set<StatKey>([
  'name',
  'alignment',
  'hunger',
  'encumbrance',
  'dungeon',
  'levelDescriptor',
]);

const CONDITION_FIELD = 22;

export function isConditionField({ field, fieldName }: StatusUpdateEvent): boolean {
  return fieldName === 'BL_CONDITION' || (!fieldName && field === CONDITION_FIELD);
}

/** The name decides; the number does where the name is missing or stands for no stat. */
export function resolveStatKey(
  { field, fieldName }: StatusUpdateEvent,
  version: RuntimeVersion,
): StatKey | null {
  return findStatKey(fieldName) ?? findStatKey(getRuntimeStatusFieldMap(version)[field]);
}

function findStatKey(fieldName: string | undefined): StatKey | null {
  return fieldName && Object.hasOwn(STAT_KEYS, fieldName)
    ? STAT_KEYS[fieldName as keyof typeof STAT_KEYS]
    : null;
}

/** The bit of the condition mask that says that the hero is blind. */
export function resolveStatusConditionBlindMask(version: RuntimeVersion): number {
  if (version === '5.0') return 2;
  return version === 'slashem' ? 16 : 32;
}

function parseFirstInteger(text: string): number | null {
  const match = /-?\d+/.exec(text);
  return match ? Number(match[0]) : null;
}

/** The amount may stand behind the glyph of a coin, as in "\G1A2B03E7:125". */
function parseGoldStatusValue(value: string): number | null {
  const text = value.trim();
  const encoded = /^\\G.*:(-?\d+)$/s.exec(text);
  return encoded ? Number(encoded[1]) : parseFirstInteger(text);
}

/** "18/50" is 18; null for a number that can't be read. */
export function convertStatusValue(key: StatKey, value: number | string): number | string | null {
  if (TEXT_STATS.has(key)) return String(value).trim();
  if (typeof value === 'number') return value;
  return key === 'gold' ? parseGoldStatusValue(value) : parseFirstInteger(value);
}

/** An unsigned number of 32 bits. */
export function parseStatusConditionMaskValue(value: number | string): number | null {
  const text = String(value).trim();
  const mask = /^0x[\da-f]+$/i.test(text) ? Number(text) : parseFirstInteger(text);
  return mask === null ? null : mask >>> 0;
}
