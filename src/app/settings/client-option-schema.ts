/*
 * Joins the option table with the texts of the active language into the rows and tabs of the
 * options dialog. The rows are built once, when the module loads, and keep the order of the table,
 * because a row belongs to the last group heading before it. A tab names such a group, and its
 * rows are found by walking the list. The module holds no option values; it only formats those of
 * sliders.
 */
import type {
  ColorRow,
  HeadingRow,
  SelectRow,
  SliderRow,
  SliderUnit,
  ToggleRow,
} from '../../config/client-option-rows';
import { CLIENT_OPTION_TABLE } from '../../config/client-option-table';
import type { ClientOptions, OptionKeyOf } from '../../config/client-options';
import { getFormattingLocale, getLocaleOptions, getLocaleStrings } from '../../i18n/locale';

// What the options dialog shows: the table of options with the texts of the active language.

export type ToggleOptionKey = OptionKeyOf<ToggleRow>;
export type SliderOptionKey = OptionKeyOf<SliderRow>;
export type SelectOptionKey = OptionKeyOf<SelectRow<string>>;

interface OptionTexts {
  readonly label: string;
  readonly description: string;
}

interface SelectOption {
  readonly value: string;
  readonly label: string;
}

/** A heading, or the control of the option that the key names. */
export type ClientOptionSchemaRow =
  | (HeadingRow & { readonly key: string; readonly label: string })
  | (ToggleRow & OptionTexts & { readonly key: ToggleOptionKey })
  | (SliderRow & OptionTexts & { readonly key: SliderOptionKey })
  | (SelectRow<string> & OptionTexts & { readonly key: SelectOptionKey; readonly options: SelectOption[] })
  | (ColorRow & OptionTexts & { readonly key: OptionKeyOf<ColorRow> });

/** The options that have a row. */
export type OptionRowKey = OptionKeyOf<ToggleRow | SliderRow | SelectRow<string> | ColorRow>;
/** Languages bear their own names, and the tilesets depend on the build. */
type ChoiceTextKey = Exclude<SelectOptionKey, 'locale' | 'tilesetPath'>;

/**
 * Read once at import, so rows and tabs keep these texts for the life of the module. These three
 * constants must stay above the schema, whose construction already uses them.
 */
const { config, tabs } = getLocaleStrings().app.clientOptions;
/**
 * The annotation makes the type check fail when an option with a row has no label or description.
 */
const optionTexts: Readonly<Record<OptionRowKey, OptionTexts>> = config;
/**
 * Likewise, each choice of a select must have a text, or the assignment doesn't compile.
 */
const choiceTexts: {
  readonly [Key in ChoiceTextKey]: { readonly options: Readonly<Record<ClientOptions[Key], string>> };
} = config;

/**
 * Table entries without a type have no control in the dialog and are dropped here.
 */
export const CLIENT_OPTION_SCHEMA: readonly ClientOptionSchemaRow[] = Object.entries(
  CLIENT_OPTION_TABLE,
).flatMap(([key, row]) => ('type' in row ? [describeRow(key, row)] : []));

function describeRow(
  key: string,
  row: HeadingRow | ToggleRow | SliderRow | SelectRow<string> | ColorRow,
): ClientOptionSchemaRow {
  // Only headings carry a labelKey. They return early, as they have no description and their own
  // key need not occur among the texts.
  if ('labelKey' in row) return { ...row, key, label: config[row.labelKey] };
  const { label, description } = optionTexts[key as OptionRowKey];
  // False for other types, and spreading false adds nothing, so only selects get options.
  const options = row.type === 'select' && { options: listChoices(key as SelectOptionKey, row.choices) };
  // The cast is needed because the compiler can't tie the key, a plain string here, to the type of
  // its row.
  return { ...row, ...options, key, label, description } as ClientOptionSchemaRow;
}

/** The dialog itself fills in the tilesets. */
function listChoices(key: SelectOptionKey, choices: readonly string[]): SelectOption[] {
  if (key === 'locale') return getLocaleOptions();
  if (key === 'tilesetPath') return [];
  const labels: Readonly<Record<string, string>> = choiceTexts[key].options;
  return choices.map((value) => ({ value, label: labels[value] }));
}

/** The rows below a group's own, up to the next group. */
export function listClientOptionSchemaRows(groupKey: string): ClientOptionSchemaRow[] {
  // Rows before the first group belong to the empty key. A key that no group bears gives an empty
  // list.
  let currentGroup = '';
  const rows: ClientOptionSchemaRow[] = [];
  for (const row of CLIENT_OPTION_SCHEMA) {
    // Only a group heading switches the current group. Headings of sections fall through to the
    // other branch and are listed with their group.
    if (row.type === 'group') currentGroup = row.key;
    else if (currentGroup === groupKey) rows.push(row);
  }
  return rows;
}

/**
 * A factor keeps two decimals in the format of the locale, so 1.5 reads "1.50x" in English. Other
 * units are rounded to whole numbers, with "%" taking a fraction: 0.29 reads "29%".
 */
export function formatSliderValue(value: number, unit: SliderUnit): string {
  if (unit === 'x') {
    const digits = { minimumFractionDigits: 2, maximumFractionDigits: 2 };
    return `${value.toLocaleString(getFormattingLocale(), digits)}x`;
  }
  return `${Math.round(unit === '%' ? value * 100 : value)}${unit}`;
}

// Tabs

export type ClientOptionsTabId = keyof typeof tabs;

/**
 * Label and description come from the catalogue entry of the same id, which createTab spreads in.
 */
export interface ClientOptionsTab {
  id: ClientOptionsTabId;
  label: string;
  description: string;
  /** The group of rows that the tab shows; that of the updates has none. */
  groupKey: string;
}

export const CLIENT_OPTION_TABS: readonly ClientOptionsTab[] = [
  createTab('display', 'group-interface'),
  createTab('controls', 'group-controls'),
  createTab('mobile', 'group-mobile'),
  createTab('sound', 'group-sound'),
  createTab('combat', 'group-combat'),
  createTab('compatibility', 'group-compatibility'),
  createTab('updates', 'group-updates'),
];

function createTab(id: ClientOptionsTabId, groupKey: string): ClientOptionsTab {
  return { id, ...tabs[id], groupKey };
}

export const DEFAULT_CLIENT_OPTION_TAB: ClientOptionsTabId = 'display';
