import { getLocaleStrings } from '../../i18n/locale';
import type { StatKey } from './status-fields';

/** What a new value of a stat means to the player, to be shown or heard where the hero stands. */
export type StatusFeedback =
  | { kind: 'damage'; amount: number; hitPointsBefore: number }
  | { kind: 'healing'; amount: number }
  | { kind: 'core-stat'; label: string; isGood: boolean }
  | { kind: 'experience'; change: number }
  | { kind: 'level-gain'; level: number }
  | { kind: 'gold-gain' };

const { characterSheet, app } = getLocaleStrings();
const { heroChanges } = app;
const CORE_STAT_DISPLAY_NAMES: Partial<Record<StatKey, string>> = {
  ...characterSheet.statLabels,
  armor: heroChanges.armorClass,
};

export function resolveStatusFeedback(key: StatKey, before: number, after: number): StatusFeedback | null {
  const change = after - before;
  if (change === 0) return null;
  const coreStatName = CORE_STAT_DISPLAY_NAMES[key];
  if (coreStatName) {
    const label = heroChanges.stat(coreStatName, formatChange(change));
    // The lower the armor class, the harder the hero is to hit.
    return { kind: 'core-stat', label, isGood: key === 'armor' ? change < 0 : change > 0 };
  }
  if (key === 'experience') return { kind: 'experience', change };
  if (key === 'hp' && change < 0) return { kind: 'damage', amount: -change, hitPointsBefore: before };
  if (change < 0) return null;
  if (key === 'hp') return { kind: 'healing', amount: change };
  if (key === 'level') return { kind: 'level-gain', level: after };
  return key === 'gold' ? { kind: 'gold-gain' } : null;
}

export function formatChange(change: number): string {
  return change > 0 ? `+${change}` : String(change);
}
