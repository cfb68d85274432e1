/*
 * Joins the rules of the startup options with their texts from the locale and offers the result
 * for each game build. The joining happens once, when the module loads. Each call then filters
 * that shared list, first by option and then by the choices within an option.
 */
import { getLocaleStrings } from '../i18n/locale';
import type { RuntimeVersion } from './runtime-version';
import {
  type BooleanOptionRule,
  type NumberOptionRule,
  type OptionChoice,
  type SelectOptionRule,
  STARTUP_OPTION_RULES,
  type StartupOptionKey,
  type StartupOptionRule,
  type TextOptionRule,
} from './startup-option-table';
import { isStartupInitOptionSupported } from './startup-options';

interface OptionTexts {
  readonly label: string;
  readonly description: string;
}

/** One option as the start screens show it. */
export type StartupInitOptionDefinition =
  | (BooleanOptionRule & OptionTexts)
  | (Omit<SelectOptionRule, 'options'> &
      OptionTexts & { readonly options: readonly StartupInitOptionChoice[] })
  | (TextOptionRule & OptionTexts & { readonly placeholder: string })
  | (NumberOptionRule & OptionTexts);

interface StartupInitOptionChoice extends OptionChoice {
  readonly label: string;
}

interface CatalogueRecord extends OptionTexts {
  readonly options?: Readonly<Record<string, string>>;
  readonly placeholder?: string;
}

/** The keys of choices' texts in the catalogue, where they differ from the choices' values. */
const CHOICE_TEXT_KEYS: Partial<Record<StartupOptionKey, Readonly<Record<string, string>>>> = {
  number_pad: { '1': 'numeric', '0': 'vi' },
  symset: { '': 'default', IBMgraphics: 'ibm', DECgraphics: 'dec' },
  pettype: { '': 'default' },
};

/**
 * The type asks for texts under every option key, so describeOption can take a record apart
 * without checking that it exists.
 */
const optionTexts: Readonly<Record<StartupOptionKey, CatalogueRecord>> =
  getLocaleStrings().startupInitOptions.options;

/**
 * This must stay below the two tables of texts: describeOption is hoisted, but it reads both while
 * this line runs.
 */
const startupInitOptionDefinitions: readonly StartupInitOptionDefinition[] =
  STARTUP_OPTION_RULES.map(describeOption);

function describeOption(rule: StartupOptionRule): StartupInitOptionDefinition {
  const { label, description, options: choiceTexts = {}, placeholder = '' } = optionTexts[rule.key];
  if (rule.control === 'text') return { ...rule, label, description, placeholder };
  if (rule.control !== 'select') return { ...rule, label, description };
  const textKeys = CHOICE_TEXT_KEYS[rule.key] ?? {};
  // For number_pad the choice "1" is looked up as "numeric". A choice without an entry in the
  // table is looked up by its own value, and that value is also its label when the catalogue has
  // no text for it.
  const options = rule.options.map((choice) => ({
    ...choice,
    label: choiceTexts[textKeys[choice.value] ?? choice.value] ?? choice.value,
  }));
  return { ...rule, label, description, options };
}

/** The options that a game build knows, with the choices that it takes; all of them when no build is given. */
export function getStartupInitOptionsForRuntime(
  version?: RuntimeVersion | null,
): readonly StartupInitOptionDefinition[] {
  // One test serves both options and their choices, so its parameter takes its type from the
  // function that it calls.
  const isSupported = (each: Parameters<typeof isStartupInitOptionSupported>[0]) =>
    isStartupInitOptionSupported(each, version);
  return startupInitOptionDefinitions.filter(isSupported).map((definition) => {
    if (definition.control !== 'select') return definition;
    // A copy is returned because the definitions are shared: narrowing the choices in place would
    // take them from other builds as well.
    return { ...definition, options: definition.options.filter(isSupported) };
  });
}
