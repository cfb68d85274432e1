import { isPlainObject } from './plain-object';
import type { RuntimeVersion } from './runtime-version';
import {
  type NumberOptionRule,
  type OptionChoice,
  type SelectOptionRule,
  STARTUP_OPTION_RULES,
  type StartupOptionKey,
  type StartupOptionRule,
  type TextOptionRule,
} from './startup-option-table';

export type StartupInitOptionValue = boolean | string | number;

/** What the player chose for each option; stored with the client's settings. */
export type StartupInitOptionValues = Record<StartupOptionKey, StartupInitOptionValue>;

/** One option in NetHack's own syntax: "autopickup", "!autopickup" or "fruit:slime mold". Holds no comma. */
export type StartupOptionEntry = string;

export function isRuntimeVersionSupported(
  version: RuntimeVersion | null | undefined,
  supported: readonly RuntimeVersion[] | undefined,
): boolean {
  return !version || !supported?.length || supported.includes(version);
}

export function isStartupInitOptionSupported(
  rule: Pick<StartupOptionRule | OptionChoice, 'supportedRuntimeVersions'>,
  version?: RuntimeVersion | null,
): boolean {
  return isRuntimeVersionSupported(version, rule.supportedRuntimeVersions);
}

export function createDefaultStartupInitOptionValues(): StartupInitOptionValues {
  return collectValues((rule) => rule.defaultValue);
}

/** Makes any stored value a complete record. A missing text is empty, not the default: the player cleared it. */
export function normalizeStartupInitOptionValues(stored: unknown): StartupInitOptionValues {
  const values = isPlainObject(stored) ? stored : {};
  return collectValues((rule) => sanitizeStartupInitOptionValue(rule, values[rule.key]));
}

/** Each new hero begins in normal mode: the mode is a part of a hero, not a setting. */
export function forgetTestingMode(values: StartupInitOptionValues): StartupInitOptionValues {
  return { ...values, playmode: createDefaultStartupInitOptionValues().playmode };
}

function collectValues(choose: (rule: StartupOptionRule) => StartupInitOptionValue): StartupInitOptionValues {
  return Object.fromEntries(
    STARTUP_OPTION_RULES.map((rule) => [rule.key, choose(rule)]),
  ) as StartupInitOptionValues;
}

export function sanitizeStartupInitOptionValue(
  rule: StartupOptionRule,
  value: unknown,
  version?: RuntimeVersion | null,
): StartupInitOptionValue {
  switch (rule.control) {
    case 'boolean':
      return typeof value === 'boolean' ? value : rule.defaultValue;
    case 'select':
      return sanitizeChoice(rule, value, version);
    case 'text':
      return sanitizeText(rule, value);
    case 'number':
      return sanitizeNumber(rule, value);
  }
}

function sanitizeChoice(rule: SelectOptionRule, value: unknown, version?: RuntimeVersion | null): string {
  if (typeof value !== 'string') return rule.defaultValue;
  const wanted = value.trim().toLowerCase();
  const choice = rule.options.find(
    (option) => option.value.toLowerCase() === wanted && isStartupInitOptionSupported(option, version),
  );
  return choice?.value ?? rule.defaultValue;
}

function sanitizeText(rule: TextOptionRule, value: unknown): string {
  return typeof value === 'string' ? cleanOptionText(value).slice(0, rule.maxLength) : '';
}

/** A comma would end the entry and start another option. */
export function cleanOptionText(text: string): string {
  // biome-ignore lint/suspicious/noControlCharactersInRegex: they are what must go
  const blanked = text.replace(/[\u0000-\u001f\u007f,]/g, ' ');
  return blanked.replace(/\s+/g, ' ').trim();
}

function sanitizeNumber(rule: NumberOptionRule, value: unknown): number {
  const number = typeof value === 'string' ? Number(value) : value;
  if (typeof number !== 'number' || !Number.isFinite(number)) return rule.defaultValue;
  return Math.min(rule.max, Math.max(rule.min, Math.round(number)));
}

/** The game's option entries for what the player chose. */
export function buildStartupInitOptionEntries(
  values: Readonly<Partial<StartupInitOptionValues>>,
  version?: RuntimeVersion | null,
): StartupOptionEntry[] {
  return STARTUP_OPTION_RULES.filter((rule) => isStartupInitOptionSupported(rule, version)).flatMap(
    (rule) => {
      const value = sanitizeStartupInitOptionValue(rule, values[rule.key], version);
      if (typeof value === 'boolean') return value ? rule.key : `!${rule.key}`;

      // Trimmed again: the cut to the longest length may have ended on a blank.
      const text = String(value).trim();
      if (!text) return [];
      // SLASH'EM predates symbol sets and knows each of them as an option of its own.
      return version === 'slashem' && rule.key === 'symset' ? text : `${rule.key}:${text}`;
    },
  );
}
