import type { LocaleStrings } from '../i18n/locale-strings';
import type { ClientOptions, TilesetMap } from './client-options';
import { readHexColor } from './hex-color';

// What a row of the table of client options can be. The options dialog shows the rows that have a type.

export interface OptionRow<Value> {
  readonly defaultValue: Value;
  /** Checks a stored or an entered value: undefined for what is no value of the option. */
  readonly read: (value: unknown) => Value | undefined;
  /** What older records call the option. */
  readonly formerKey?: string;
  readonly byTileset?: TilesetRules<Value>;
}

interface ControlRules {
  /** While this holds, the dialog shows the option but does not let it be changed. */
  readonly inactive?: (options: ClientOptions) => boolean;
}

export interface ToggleRow extends OptionRow<boolean>, ControlRules {
  readonly type: 'boolean';
}

export interface SliderRow extends OptionRow<number>, ControlRules {
  readonly type: 'slider';
  readonly min: number;
  readonly max: number;
  readonly step: number;
  readonly unit: SliderUnit;
}

/** As it stands behind the number. Percentages are stored as fractions. */
export type SliderUnit = 'x' | '%' | '°' | 'ms' | 'px';

export interface SelectRow<Choice extends string> extends OptionRow<Choice>, ControlRules {
  readonly type: 'select';
  readonly choices: readonly Choice[];
  /** Taken for a choice that is none of these. */
  readonly strayChoice: Choice;
}

export interface ColorRow extends OptionRow<string>, ControlRules {
  readonly type: 'color';
}

/** A group is the content of one tab of the dialog, a section a heading within it. */
export interface HeadingRow {
  readonly type: 'group' | 'section';
  readonly labelKey: HeadingLabelKey;
}

type ConfigTexts = LocaleStrings['app']['clientOptions']['config'];
type HeadingLabelKey = {
  [Key in keyof ConfigTexts]: ConfigTexts[Key] extends string ? Key : never;
}[keyof ConfigTexts];

/**
 * An option that each tileset has for itself. What the player chose for any tileset is an entry of the field
 * "...ByTileset"; the plain field holds the value in force for the tileset in use.
 */
export interface TilesetOptionRow<Value> extends OptionRow<Value> {
  readonly byTileset: TilesetRules<Value>;
}

export interface TilesetRules<Value> {
  readonly getDefault: (path: string) => Value;
  readonly defaultEntries: TilesetMap<Value>;
  /** For entries that are not read as the plain field is; undefined drops the entry. */
  readonly readEntry?: (value: unknown, path: string) => Value | undefined;
  /**
   * What holds for a tileset without an entry: its default; a stored plain value, but the default as soon as
   * the player picks another tileset; or the plain value, whichever tileset it was set for.
   */
  readonly withoutEntry: 'default' | 'stored' | 'unchanged';
  /** The tileset's default holds, whatever the player chose. */
  readonly isFixed: (path: string) => boolean;
}

export function group(labelKey: HeadingLabelKey): HeadingRow & { readonly type: 'group' } {
  return { type: 'group', labelKey };
}

export function section(labelKey: HeadingLabelKey): HeadingRow & { readonly type: 'section' } {
  return { type: 'section', labelKey };
}

/** An option that the dialog's rows leave out. */
export function unlisted<Value>(defaultValue: Value, read: OptionRow<Value>['read']): OptionRow<Value> {
  return { defaultValue, read };
}

export function toggle(
  defaultValue: boolean,
  rules: ControlRules & Pick<ToggleRow, 'formerKey'> = {},
): ToggleRow {
  return { type: 'boolean', defaultValue, read: readBoolean, ...rules };
}

export function slider(
  defaultValue: number,
  [min, max]: readonly [number, number],
  step: number,
  unit: SliderUnit,
  rules: ControlRules = {},
): SliderRow {
  const decimals = unit === 'x' || unit === '%' ? 2 : 0;
  const read = numberReader(min, max, decimals);
  return { type: 'slider', defaultValue, read, min, max, step, unit, ...rules };
}

export function select<const Choice extends string>(
  defaultValue: NoInfer<Choice>,
  choices: readonly Choice[],
  rules: ControlRules & Partial<Pick<SelectRow<NoInfer<Choice>>, 'read' | 'strayChoice'>> = {},
): SelectRow<Choice> {
  const read = choiceReader(choices);
  return { type: 'select', defaultValue, read, choices, strayChoice: defaultValue, ...rules };
}

export function color(defaultValue: string, rules: ControlRules = {}): ColorRow {
  return { type: 'color', defaultValue, read: readHexColor, ...rules };
}

export function perTileset<Row extends OptionRow<unknown>>(
  row: Row,
  rules: Partial<TilesetRules<Row['defaultValue']>> = {},
): Row & TilesetOptionRow<Row['defaultValue']> {
  const byTileset: TilesetRules<Row['defaultValue']> = {
    getDefault: () => row.defaultValue,
    defaultEntries: {},
    withoutEntry: 'default',
    isFixed: () => false,
    ...rules,
  };
  return { ...row, byTileset };
}

export function readBoolean(value: unknown): boolean | undefined {
  return typeof value === 'boolean' ? value : undefined;
}

export function numberReader(min: number, max: number, decimals: number) {
  return (value: unknown): number | undefined => {
    if (typeof value !== 'number' || !Number.isFinite(value)) return undefined;
    return Number(Math.min(max, Math.max(min, value)).toFixed(decimals));
  };
}

export function choiceReader<Choice>(choices: readonly Choice[]) {
  return (value: unknown): Choice | undefined => choices.find((choice) => choice === value);
}
