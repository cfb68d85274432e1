/*
 * Makes display text from the raw figures of a run. Counts and dates follow the formatting locale,
 * while durations and hit points are put together the same way everywhere. A date text that can't
 * be parsed is shown as it stands.
 */
import { getFormattingLocale } from '../../../i18n/locale';
import { isCalendarDate, parseDateMs } from './score-dates';

// How the figures of a run are written. What is not known shows as two dashes, or not at all.

const NOTHING_KNOWN = '--';

export function hasDisplayValue(text: string): boolean {
  return !['', NOTHING_KNOWN].includes(text.trim());
}

export function textOrDash(text: string): string {
  return text.trim() || NOTHING_KNOWN;
}

export function formatCount(count: number | null | undefined): string {
  return Number.isFinite(count)
    ? Math.trunc(Number(count)).toLocaleString(getFormattingLocale())
    : NOTHING_KNOWN;
}

export function formatDateTimeText(text: string): string {
  // A day without a time skips parsing and is returned as written, as midnight would be a time
  // nobody recorded.
  const time = isCalendarDate(text) ? null : parseDateMs(text);
  return time === null ? text || NOTHING_KNOWN : new Date(time).toLocaleString(getFormattingLocale());
}

export function formatShortDate(text: string): string {
  const time = parseDateMs(text);
  if (time === null) return text || NOTHING_KNOWN;
  return new Date(time).toLocaleDateString(getFormattingLocale(), {
    day: 'numeric',
    month: 'short',
    year: 'numeric',
  });
}

export function formatDurationSeconds(duration: number | null): string {
  if (duration === null || !Number.isFinite(duration) || duration < 0) return NOTHING_KNOWN;
  // 3725 seconds give 1 hour, 2 minutes and 5 seconds: "1h 2m 5s". Leading units that are zero are
  // left out.
  const hours = Math.trunc(duration / 3600);
  const minutes = Math.trunc(duration / 60) % 60;
  const seconds = `${Math.trunc(duration) % 60}s`;
  if (hours > 0) return `${hours}h ${minutes}m ${seconds}`;
  return minutes > 0 ? `${minutes}m ${seconds}` : seconds;
}

export function formatHitPointsText(hp: number | null, maxHp: number | null): string {
  const [current, maximum] = [hp, maxHp].map((points) =>
    points === null ? NOTHING_KNOWN : String(Math.trunc(points)),
  );
  // Without a maximum the current points stand alone; with only the maximum known, it reads
  // "--/20".
  return maximum === NOTHING_KNOWN ? current : `${current}/${maximum}`;
}
