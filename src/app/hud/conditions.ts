/*
 * Turns the status number of a build into named conditions. Each condition has one entry with its
 * colour and its phrases, shared by all builds, while a separate table per build says which bit
 * means which condition. The lookup joins a mask with the table of its build, so the same number
 * can mean different things in two builds. What comes out are ids, which also serve as keys into
 * the locale's texts.
 */
import type { RuntimeVersion } from '../../config/runtime-version';
import type { getLocaleStrings } from '../../i18n/locale';

// What can be wrong with the hero, or go well. The builds number the conditions in three different ways.

/** How a state of the hero is coloured. */
export type StatusSeverity = 'good' | 'warning' | 'danger';

/**
 * Taken from the keys of the locale's status texts, so a condition can't be named here without
 * having a text there.
 */
export type ConditionId = keyof ReturnType<typeof getLocaleStrings>['app']['statusEffects'];

/**
 * Severity and phrases don't depend on the build; only the bit positions do.
 */
interface Condition {
  severity: StatusSeverity;
  /** How the game's page about the hero puts it. */
  phrases: readonly string[];
}

/**
 * The record type demands an entry for each id: a status text added to the locale without one here
 * fails the type check.
 */
export const CONDITIONS: Readonly<Record<ConditionId, Condition>> = {
  turningToStone: {
    severity: 'danger',
    phrases: ['turn to stone', 'turning to stone', 'petrify', 'petrified', 'petrifying'],
  },
  slimed: { severity: 'danger', phrases: ['slimed', 'sliming'] },
  strangled: { severity: 'danger', phrases: ['strangled', 'strangling'] },
  foodPoisoning: { severity: 'danger', phrases: ['food poison', 'food poisoning', 'food poisoned'] },
  terminallyIll: { severity: 'danger', phrases: ['terminally ill'] },
  grabbed: { severity: 'danger', phrases: ['grabbed'] },
  inLava: { severity: 'danger', phrases: ['in lava', 'lava'] },
  paralyzed: { severity: 'danger', phrases: ['paralysed', 'paralyzed'] },
  unconscious: { severity: 'danger', phrases: ['unconscious'] },
  blind: { severity: 'warning', phrases: ['blind'] },
  deaf: { severity: 'warning', phrases: ['deaf'] },
  stunned: { severity: 'warning', phrases: ['stunned'] },
  confused: { severity: 'warning', phrases: ['confused'] },
  hallucinating: { severity: 'warning', phrases: ['hallucinating', 'hallucination'] },
  barehanded: { severity: 'warning', phrases: ['bare-handed', 'bare handed'] },
  busy: { severity: 'warning', phrases: ['busy'] },
  iron: { severity: 'warning', phrases: ['iron ball', 'chained'] },
  glowingHands: { severity: 'warning', phrases: ['glowing hand', 'glowing hands'] },
  held: { severity: 'warning', phrases: ['held'] },
  icy: { severity: 'warning', phrases: ['icy'] },
  sleeping: { severity: 'warning', phrases: ['sleeping', 'asleep'] },
  slippery: { severity: 'warning', phrases: ['slippery'] },
  submerged: { severity: 'warning', phrases: ['submerged'] },
  tethered: { severity: 'warning', phrases: ['tethered'] },
  trapped: { severity: 'warning', phrases: ['trapped'] },
  woundedLegs: { severity: 'warning', phrases: ['wounded leg', 'wounded legs', 'limping'] },
  holding: { severity: 'warning', phrases: ['holding'] },
  levitating: { severity: 'good', phrases: ['levitating', 'levitation'] },
  flying: { severity: 'good', phrases: ['can fly', 'flying'] },
  riding: { severity: 'good', phrases: ['riding'] },
};

/** By the bit that stands for each in the status of a build, from the lowest on. */
const CONDITION_BITS: Readonly<Record<RuntimeVersion, readonly ConditionId[]>> = {
  '3.6.7': [
    'turningToStone',
    'slimed',
    'strangled',
    'foodPoisoning',
    'terminallyIll',
    'blind',
    'deaf',
    'stunned',
    'confused',
    'hallucinating',
    'levitating',
    'flying',
    'riding',
  ],
  '5.0': [
    'barehanded',
    'blind',
    'busy',
    'confused',
    'deaf',
    'iron',
    'flying',
    'foodPoisoning',
    'glowingHands',
    'grabbed',
    'hallucinating',
    'held',
    'icy',
    'inLava',
    'levitating',
    'paralyzed',
    'riding',
    'sleeping',
    'slimed',
    'slippery',
    'turningToStone',
    'strangled',
    'stunned',
    'submerged',
    'terminallyIll',
    'tethered',
    'trapped',
    'unconscious',
    'woundedLegs',
    'holding',
  ],
  slashem: [
    'levitating',
    'confused',
    'foodPoisoning',
    'terminallyIll',
    'blind',
    'stunned',
    'hallucinating',
    'slimed',
    'held',
  ],
};

/**
 * The result follows the order of the bits, not the severity. A mask of 33 has bits 0 and 5 set:
 * for '3.6.7' that gives turningToStone and blind, for '5.0' barehanded and iron, for slashem
 * levitating and stunned. A mask of 0 gives an empty list, and set bits beyond the end of the
 * table are ignored.
 */
export function listConditions(conditionMask: number, runtimeVersion: RuntimeVersion): ConditionId[] {
  // The place in the table is the shift, so an entry put in or taken out in the middle renames the
  // conditions after it. Shift counts wrap at 32; the longest table has 30 entries and stays below
  // that.
  return CONDITION_BITS[runtimeVersion].filter((_condition, bit) => (conditionMask >>> bit) & 1);
}
