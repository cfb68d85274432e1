/*
 * Splits two word lists into arrays once, at load, so that a word's place is its field's number: 9
 * is BL_CAP in the first list and BL_HP in the second.
 */
import type { RuntimeVersion } from '../config/runtime-version';

// The names of the game's status fields, by number.

const FIELD_NAMES_367 =
  'TITLE STR DX CO IN WI CH ALIGN SCORE CAP GOLD ENE ENEMAX XP AC HD TIME HUNGER HP HPMAX LEVELDESC EXP CONDITION';
const FIELD_NAMES_50 =
  'TITLE STR DX CO IN WI CH ALIGN SCORE HP HPMAX ENE ENEMAX AC XP EXP TIME HUNGER CAP DNUM DLEVEL GOLD CONDITION FLUSH RESET CHARACTERISTICS';

const STATUS_FIELD_NAMES_367 = toFieldNames(FIELD_NAMES_367);
const STATUS_FIELD_NAMES_50 = toFieldNames(FIELD_NAMES_50);

function toFieldNames(names: string): readonly string[] {
  return names.split(' ').map((name) => `BL_${name}`);
}

/**
 * Every version but 5.0 gets the 367 list.
 */
export function getRuntimeStatusFieldMap(version: RuntimeVersion): readonly string[] {
  return version === '5.0' ? STATUS_FIELD_NAMES_50 : STATUS_FIELD_NAMES_367;
}
