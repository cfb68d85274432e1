/*
 * Renders a foldable panel with a row for each option of the chosen build, and names the changed
 * ones in its summary line. The values and the folded state belong to the parent: a control
 * reports its key and new value upwards, and the panel shows what comes back in the props. The
 * option definitions decide which control a row gets, its limits and its default, so a further
 * option of a known kind needs no change here.
 */
import { useId } from 'react';
import type { RuntimeVersion } from '../../config/runtime-version';
import {
  getStartupInitOptionsForRuntime,
  type StartupInitOptionDefinition,
} from '../../config/startup-option-definitions';
import type { StartupOptionKey } from '../../config/startup-option-table';
import type { StartupInitOptionValue, StartupInitOptionValues } from '../../config/startup-options';
import { getLocaleStrings } from '../../i18n/locale';
import { ActionButton } from '../dialogs/action-button';
import { OptionSelect } from '../settings/option-select';
import { OptionSwitch } from '../settings/option-switch';
import '../settings/option-row.css';
import './startup-init-options.css';

type ReportChange = (key: StartupOptionKey, value: StartupInitOptionValue) => void;

/**
 * Values may hold options that the chosen build lacks; these are neither shown nor named as
 * changed.
 */
interface StartupInitOptionsAccordionProps {
  expanded: boolean;
  runtimeVersion: RuntimeVersion;
  values: StartupInitOptionValues;
  onExpandedChange: (expanded: boolean) => void;
  onOptionValueChange: ReportChange;
  onResetDefaults: () => void;
}

/** The game's own options, as the chosen build knows them, for the game that is about to begin. */
export function StartupInitOptionsAccordion({
  expanded,
  runtimeVersion,
  values,
  onExpandedChange,
  onOptionValueChange,
  onResetDefaults,
}: StartupInitOptionsAccordionProps) {
  const texts = getLocaleStrings().startupInitOptions.accordion;
  // React's ids can contain colons, which would need escaping in a CSS selector. The prefix also
  // keeps two mounted panels from sharing element ids.
  const prefix = useId().replaceAll(':', '');
  // The browser folds the element by itself on a click, so the toggle event has to report the new
  // state, or the parent's value would fall behind what is seen.
  return (
    <details
      className="vrl-startup-init-options"
      open={expanded}
      onToggle={(event) => onExpandedChange(event.currentTarget.open)}
    >
      <summary
        id={`${prefix}-summary`}
        className="vrl-startup-init-options-summary"
        aria-controls={`${prefix}-panel`}
      >
        {texts.summary}
        <span className="vrl-startup-init-options-changes">
          {describeChangedOptions(runtimeVersion, values).join(' · ')}
        </span>
      </summary>
      <section
        id={`${prefix}-panel`}
        className="vrl-startup-init-options-body"
        aria-labelledby={`${prefix}-summary`}
      >
        <p className="vrl-option-description">
          <TextWithCode text={texts.description} />
        </p>
        <div className="vrl-startup-init-options-list">
          {getStartupInitOptionsForRuntime(runtimeVersion).map((definition) => (
            <OptionRow
              key={definition.key}
              definition={definition}
              value={values[definition.key]}
              prefix={prefix}
              onChange={onOptionValueChange}
            />
          ))}
        </div>
        <div className="vrl-startup-init-options-actions">
          <ActionButton onClick={onResetDefaults}>{texts.resetToDefaults}</ActionButton>
        </div>
      </section>
    </details>
  );
}

/** What differs from the defaults, such as "Play mode: Explore". */
function describeChangedOptions(runtimeVersion: RuntimeVersion, values: StartupInitOptionValues): string[] {
  // The comparison is strict: the text "5" would count as a change from the number 5, so a control
  // must report the same type as its default.
  return getStartupInitOptionsForRuntime(runtimeVersion)
    .filter(({ key, defaultValue }) => values[key] !== defaultValue)
    .map((definition) => `${definition.label}: ${describeValue(definition, values[definition.key])}`);
}

/**
 * Gives the words that the player sees in the control: yes or no, the label of a choice, or else
 * the value itself.
 */
function describeValue(definition: StartupInitOptionDefinition, value: StartupInitOptionValue): string {
  const { common } = getLocaleStrings();
  if (definition.control === 'boolean') return value ? common.yes : common.no;
  const choices = definition.control === 'select' ? definition.options : [];
  // A value without a matching choice is shown as it is. The dash stands for an emptied text; a
  // zero becomes the string "0", which isn't empty, and so stays a zero.
  return choices.find((choice) => choice.value === value)?.label ?? (String(value) || '–');
}

interface OptionRowProps {
  definition: StartupInitOptionDefinition;
  value: StartupInitOptionValue;
  prefix: string;
  onChange: ReportChange;
}

function OptionRow(props: OptionRowProps) {
  const { definition, prefix } = props;
  // The control works out the same ids from the same prefix and key. If the two differed, label
  // and description would lose their control.
  const ids = optionElementIds(prefix, definition.key);
  const isToggle = definition.control === 'boolean';
  return (
    <div className={`vrl-option-row ${isToggle ? 'vrl-option-row-inline-toggle' : ''}`}>
      <div className="vrl-option-copy">
        <label id={ids.label} className="vrl-option-label" htmlFor={ids.control}>
          {definition.label}
        </label>
        <div id={ids.description} className="vrl-option-description">
          <TextWithCode text={definition.description} />
        </div>
      </div>
      <OptionControl {...props} />
    </div>
  );
}

/**
 * Turns what the store holds into what the element needs, and the element's event back into a
 * value for the store.
 */
function OptionControl({ definition, value, prefix, onChange }: OptionRowProps) {
  const { key } = definition;
  const ids = optionElementIds(prefix, key);
  const attributes = { id: ids.control, 'aria-labelledby': ids.label, 'aria-describedby': ids.description };
  switch (definition.control) {
    case 'boolean':
      // A missing value counts as off, so the first click reports true.
      return <OptionSwitch {...attributes} isOn={Boolean(value)} onClick={() => onChange(key, !value)} />;
    case 'select':
      // Only a missing value falls back to the default; an empty string stays and is looked up
      // among the choices.
      return (
        <OptionSelect
          {...attributes}
          choices={definition.options}
          value={String(value ?? definition.defaultValue)}
          onChange={(event) => onChange(key, event.target.value)}
        />
      );
    case 'text':
      // An empty text is a value of its own here, so the player can clear the field without the
      // default coming back.
      return (
        <input
          {...attributes}
          type="text"
          className="vrl-startup-config-input"
          maxLength={definition.maxLength}
          placeholder={definition.placeholder}
          autoComplete="off"
          spellCheck={false}
          value={String(value ?? definition.defaultValue)}
          onChange={(event) => onChange(key, event.target.value)}
        />
      );
    case 'number':
      // Number.isFinite converts nothing: a number kept as a string, like NaN or a missing value,
      // makes the field show the default.
      return (
        <input
          {...attributes}
          type="number"
          className="vrl-startup-config-input"
          min={definition.min}
          max={definition.max}
          step={definition.step}
          value={Number.isFinite(value) ? Number(value) : definition.defaultValue}
          onChange={({ target }) => {
            // The browser gives NaN for an empty field or one it can't read as a number. The
            // default is reported in its place, so NaN never reaches the stored values.
            const { valueAsNumber } = target;
            onChange(key, Number.isNaN(valueAsNumber) ? definition.defaultValue : valueAsNumber);
          }}
        />
      );
  }
}

function optionElementIds(prefix: string, key: string) {
  // Whatever isn't a letter, digit, underscore or hyphen becomes a hyphen. With the prefix r1, a
  // key pile_limit gives r1-option-pile_limit-label. Keys that differ only in replaced characters
  // would share their ids.
  const id = `${prefix}-option-${key.replace(/[^\w-]/g, '-')}`;
  return { label: `${id}-label`, description: `${id}-description`, control: `${id}-control` };
}

/** The catalogue marks what is to be typed by backticks. */
function TextWithCode({ text }: { text: string }) {
  // Parts with an odd index stood between backticks: "Type `all` here" splits into "Type ", "all"
  // and " here". This also holds for a text that begins with a backtick, as its first part is then
  // empty.
  const parts = text.split('`');
  // biome-ignore lint/suspicious/noArrayIndexKey: the parts of a text never change places
  return parts.map((part, index) => (index % 2 === 0 ? part : <code key={index}>{part}</code>));
}
