/*
 * Turns a hero's hunger, burden and condition bits into short rated words, and rates lines of text
 * by the same facts. Hunger and burden arrive as free text and are looked up in lower case, while
 * conditions are decoded from the mask according to the build. Both exported functions share the
 * hunger and condition lookups, so a line gets the severity that its badge has. Nothing is kept
 * between calls.
 */
import type { RuntimeVersion } from '../../config/runtime-version';
import { getLocaleStrings } from '../../i18n/locale';
import type { PlayerStats } from '../../view/hero/player-stats';
import { CONDITIONS, listConditions, type StatusSeverity } from './conditions';

/** One word on how the hero fares. */
export interface StatusBadge {
  label: string;
  severity: StatusSeverity;
}

export type HeroCondition = Pick<PlayerStats, 'hunger' | 'encumbrance' | 'conditionMask'>;

const HUNGER_SEVERITIES: Readonly<Record<string, StatusSeverity>> = {
  satiated: 'good',
  hungry: 'warning',
  weak: 'danger',
  fainting: 'danger',
  fainted: 'danger',
  starved: 'danger',
};

/** In the order in which they are looked for. */
const BURDEN_SEVERITIES: readonly (readonly [string, StatusSeverity])[] = [
  ['unencumbered', 'good'],
  ['burdened', 'warning'],
  ['stressed', 'warning'],
  ['strained', 'danger'],
  ['overtaxed', 'danger'],
  ['overloaded', 'danger'],
];

function getHungerBadge(hunger: string): StatusBadge | null {
  const label = hunger.trim();
  const word = label.toLowerCase();
  if (word === '' || word === 'not hungry') return null;
  // An unknown word still shows, as a warning: "Peckish" isn't in the table and becomes "Peckish
  // warning". The label keeps the case it came in.
  return { label, severity: HUNGER_SEVERITIES[word] ?? 'warning' };
}

function getEncumbranceBadge(encumbrance: string): StatusBadge | null {
  const label = encumbrance.trim();
  if (label === '') return null;
  return { label, severity: findBurden(label)?.[1] ?? 'warning' };
}

function findBurden(encumbrance: string) {
  const text = encumbrance.toLowerCase();
  // Looks for the word anywhere in the text, unlike hunger, which has to match as a whole.
  return BURDEN_SEVERITIES.find(([word]) => text.includes(word));
}

function getConditionBadges(conditionMask: number, runtimeVersion: RuntimeVersion): StatusBadge[] {
  const { statusEffects } = getLocaleStrings().app;
  return listConditions(conditionMask, runtimeVersion).map((condition) => ({
    label: statusEffects[condition],
    severity: CONDITIONS[condition].severity,
  }));
}

/** Hunger first, then the burden, then the conditions; nothing twice. */
export function buildStatusBadges(hero: HeroCondition, runtimeVersion: RuntimeVersion): StatusBadge[] {
  const badges = [
    getHungerBadge(hero.hunger),
    getEncumbranceBadge(hero.encumbrance),
    ...getConditionBadges(hero.conditionMask, runtimeVersion),
  ].filter((badge) => badge !== null);
  const labels = badges.map(({ label }) => label.toLowerCase());
  // Keeps the first of equal labels, whatever their case. With the burden "BLIND" and the
  // condition Blind, the second finds its label at index 0 rather than 1 and goes, so "BLIND"
  // stays.
  return badges.filter((_badge, index) => labels.indexOf(labels[index]) === index);
}

/** Rates a line of the game's page about the hero, such as "You are stunned.", by what the hero's status says. */
export function getStatusLineSeverity(
  line: string,
  hero: HeroCondition,
  runtimeVersion: RuntimeVersion,
): StatusSeverity | null {
  // Runs of white space become one blank, or "You  are stressed" would miss phrases of several
  // words. The phrases are compared as they stand, so one with a capital would never be found.
  const text = line.replace(/\s+/g, ' ').toLowerCase();

  const hunger = getHungerBadge(hero.hunger);
  if (hunger && containsPhrase(text, hunger.label.toLowerCase())) return hunger.severity;

  const burden = findBurden(hero.encumbrance);
  if (burden && containsPhrase(text, burden[0])) return burden[1];

  const condition = listConditions(hero.conditionMask, runtimeVersion).find((each) =>
    CONDITIONS[each].phrases.some((phrase) => containsPhrase(text, phrase)),
  );
  return condition ? CONDITIONS[condition].severity : null;
}

/** "Weak" is not in "weakened". */
function containsPhrase(text: string, phrase: string): boolean {
  let start = text.indexOf(phrase);
  while (start >= 0) {
    // At the start or end of the text charAt gives an empty string, which counts as a border. In
    // "hungrylooking" the "l" after "hungry" rules the match out.
    const neighbours = text.charAt(start - 1) + text.charAt(start + phrase.length);
    if (!/\w/.test(neighbours)) return true;
    // A later occurrence may still stand alone, so the search goes on one character further.
    start = text.indexOf(phrase, start + 1);
  }
  return false;
}
