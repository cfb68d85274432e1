import { cleanText, parseIntegerField } from '../stored-values';

/** Null when the text is no date. A day without a time begins where the player lives, not in Greenwich. */
export function parseDateMs(text: string): number | null {
  const time = Date.parse(isCalendarDate(text) ? `${text}T00:00` : text);
  return Number.isNaN(time) ? null : time;
}

export function isCalendarDate(text: string): boolean {
  return /^\d{4}-\d{2}-\d{2}$/.test(text);
}

/** The game writes 20260131. */
export function formatNetHackDate(value: unknown): string {
  return cleanText(value).replace(/^(\d{4})(\d{2})(\d{2})$/, '$1-$2-$3');
}

export function epochSecondsToIso(value: unknown): string {
  const seconds = parseIntegerField(value) ?? 0;
  return seconds > 0 ? toIsoText(seconds * 1000) : '';
}

export function isoToUtcDate(text: string): string {
  const time = parseDateMs(text);
  return time === null ? '' : toIsoText(time).slice(0, 10);
}

function localDateFromMs(milliseconds: number): string {
  // Swedes write dates like that.
  return new Date(milliseconds).toLocaleDateString('sv-SE');
}

/** The day of any date, as the game's own score lines name it. */
export function normalizeDateKey(text: string): string {
  const time = parseDateMs(formatNetHackDate(text));
  return time === null ? '' : localDateFromMs(time);
}

/** Empty for a time that no date can hold: a damaged score line must not cost the others. */
function toIsoText(milliseconds: number): string {
  const date = new Date(milliseconds);
  return Number.isNaN(date.getTime()) ? '' : date.toISOString();
}
