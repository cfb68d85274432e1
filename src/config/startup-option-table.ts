import type { LocaleStrings } from '../i18n/locale-strings';
import type { RuntimeVersion } from './runtime-version';

/** NetHack's own name of an option. */
export type StartupOptionKey = keyof LocaleStrings['startupInitOptions']['options'];

interface OptionRule {
  readonly key: StartupOptionKey;
  /** The game builds that know the option; absent means every build. */
  readonly supportedRuntimeVersions?: readonly RuntimeVersion[];
}

export interface BooleanOptionRule extends OptionRule {
  readonly control: 'boolean';
  readonly defaultValue: boolean;
}

export interface OptionChoice {
  readonly value: string;
  /** The game builds that take it; absent means all that know the option. */
  readonly supportedRuntimeVersions?: readonly RuntimeVersion[];
}

export interface SelectOptionRule extends OptionRule {
  readonly control: 'select';
  readonly defaultValue: string;
  readonly options: readonly OptionChoice[];
}

export interface TextOptionRule extends OptionRule {
  readonly control: 'text';
  readonly defaultValue: string;
  /** In UTF-16 code units. */
  readonly maxLength: number;
}

export interface NumberOptionRule extends OptionRule {
  readonly control: 'number';
  readonly defaultValue: number;
  readonly min: number;
  readonly max: number;
  readonly step: 1;
}

/** What values an option takes, without its texts: the worker needs no more than this. */
export type StartupOptionRule = BooleanOptionRule | SelectOptionRule | TextOptionRule | NumberOptionRule;

const NETHACK: readonly RuntimeVersion[] = ['3.6.7', '5.0'];

const toggle = (
  key: StartupOptionKey,
  defaultValue: boolean,
  supportedRuntimeVersions?: readonly RuntimeVersion[],
): BooleanOptionRule => ({ key, control: 'boolean', defaultValue, supportedRuntimeVersions });

const select = (
  key: StartupOptionKey,
  defaultValue: string,
  choices: readonly (string | OptionChoice)[],
  supportedRuntimeVersions?: readonly RuntimeVersion[],
): SelectOptionRule => ({
  key,
  control: 'select',
  defaultValue,
  options: choices.map((choice) => (typeof choice === 'string' ? { value: choice } : choice)),
  supportedRuntimeVersions,
});

const text = (
  key: StartupOptionKey,
  defaultValue: string,
  maxLength: number,
  supportedRuntimeVersions?: readonly RuntimeVersion[],
): TextOptionRule => ({ key, control: 'text', defaultValue, maxLength, supportedRuntimeVersions });

const number = (
  key: StartupOptionKey,
  defaultValue: number,
  [min, max]: readonly [number, number],
  supportedRuntimeVersions?: readonly RuntimeVersion[],
): NumberOptionRule => ({
  key,
  control: 'number',
  defaultValue,
  min,
  max,
  step: 1,
  supportedRuntimeVersions,
});

/** The options offered before a new game, in the order in which the start screens and the game get them. */
export const STARTUP_OPTION_RULES: readonly StartupOptionRule[] = [
  select('playmode', 'normal', ['normal', 'explore', 'debug'], NETHACK),
  toggle('tutorial', true, ['5.0']),
  select('number_pad', '1', ['1', '0']),
  toggle('autopickup', true),
  text('pickup_types', '$', 20),
  toggle('pickup_thrown', true),
  select('pickup_burden', 'n', ['u', 'b', 's', 'n', 't', 'l']),
  number('pile_limit', 5, [0, 50], NETHACK),
  toggle('autoquiver', false),
  toggle('autoopen', true, NETHACK),
  toggle('autodig', false),
  toggle('cmdassist', true),
  toggle('confirm', true),
  toggle('safe_pet', true),
  toggle('help', true),
  toggle('legacy', true),
  toggle('rest_on_space', false),
  toggle('pushweapon', false),
  toggle('extmenu', false),
  toggle('fixinv', true),
  toggle('implicit_uncursed', true, NETHACK),
  toggle('mention_walls', false, NETHACK),
  toggle('hilite_pet', true),
  toggle('hilite_pile', true, NETHACK),
  toggle('use_inverse', true),
  select('symset', 'IBMgraphics', ['', 'IBMgraphics', 'DECgraphics'], ['3.6.7', '5.0', 'slashem']),
  select('sortloot', 'l', ['f', 'l', 'n'], NETHACK),
  toggle('sortpack', true),
  number('msghistory', 20, [20, 500]),
  text('dogname', '', 30),
  text('catname', '', 30),
  text('horsename', '', 30),
  select('pettype', '', ['', 'cat', 'dog', { value: 'horse', supportedRuntimeVersions: NETHACK }, 'none']),
  text('fruit', '', 31),
  text('packorder', '', 20),
  text('paranoid_confirmation', '', 64, NETHACK),
  toggle('sparkle', true),
  toggle('standout', true),
  toggle('tombstone', true),
  toggle('verbose', true),
];

/**
 * The rule of an option by its lower-cased name. A map, because the names looked up are typed by players: a
 * plain record would answer to "constructor".
 */
export const STARTUP_INIT_OPTIONS_BY_KEY: ReadonlyMap<string, StartupOptionRule> = new Map(
  STARTUP_OPTION_RULES.map((rule) => [rule.key.toLowerCase(), rule]),
);
