/*
 * Supplies the English wording for the menus of spells, techniques and skills. Summaries are
 * functions of a count or a percentage; where the wording itself changes with the count, they go
 * through the pluralizer created here for English. That one pluralizer is shared by castMenu and
 * enhanceMenu.
 */
import { createPluralizer } from '../../plurals';

const pluralize = createPluralizer('en');

export const castMenu = {
  schoolLabel: 'School:',
  headings: {
    name: 'Name',
    level: 'Level',
    category: 'Category',
    fail: 'Fail',
    retention: 'Retention',
  },
  summary: {
    known: (count: number) => `${count} known`,
    castable: (count: number) => `${count} castable`,
    // Expects a percentage from 0 to 100 and not a fraction: 85 gives "Best success 85%", while
    // 0.85 would give "Best success 0.85%". No rounding takes place, and averageFail works the
    // same way.
    bestSuccess: (percent: number) => `Best success ${percent}%`,
    averageFail: (percent: number) => `Avg fail ${percent}%`,
    // English needs only the forms one and other: 1 counts as one, while 0 and 2 both count as
    // other.
    schoolCount: (count: number) => pluralize(count, { one: 'school', other: 'schools' }),
  },
  retention: {
    unknown: 'Unknown',
    gone: 'Gone',
    full: '100%',
  },
};

/** The techniques of SLASH'EM. */
export const techniqueMenu = {
  status: 'Status',
  level: (level: number) => `Lvl ${level}`,
  summary: {
    known: (count: number) => `${count} known`,
    ready: (count: number) => `${count} ready`,
    active: (count: number) => `${count} active`,
  },
};

export const enhanceMenu = {
  defaultGroupTitle: 'Skills',
  maxLabel: 'Max',
  slotCount: (count: number) => pluralize(count, { one: 'slot', other: 'slots' }),
  availability: {
    available_now: 'Available',
    needs_experience: 'Exp/Slots',
    needs_practice: 'Practice',
    maxed_out: 'Maxed',
  },
  summary: {
    available: (count: number) => `${count} available`,
    gated: (count: number) => `${count} gated by experience/slots`,
    // Here the verb changes and not a noun: one skill "needs practice", several "need practice".
    practice: (count: number) => pluralize(count, { one: 'needs practice', other: 'need practice' }),
    maxed: (count: number) => `${count} maxed`,
  },
};
