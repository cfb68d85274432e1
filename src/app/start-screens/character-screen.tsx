/*
 * Draws the form for a new hero, shared by the random and the create step, along with the text and
 * choice fields that go into it. The panel state, runtime version and init option values come from
 * the app store, while the fields hold nothing themselves: they show the value they are given and
 * report changes to their parent. Submitting the form calls the start function of the caller.
 */
import type { ReactNode } from 'react';
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../i18n/locale';
import { appStore } from '../app-state';
import { ActionButton } from '../dialogs/action-button';
import { ControllerHints } from '../dialogs/controller-hints';
import { OptionSelect } from '../settings/option-select';
import { openOptionsDialog } from '../settings/options-dialog/options-dialog-flow';
import { DEFAULT_PLAYER_NAME, MAX_PLAYER_NAME_LENGTH, sanitizePlayerName } from './player-name';
import { resetStartupInitOptionValues, updateStartupInitOptionValue } from './start-choices';
import { StartDialog } from './start-dialog';
import { showPreviousStartScreen } from './start-steps';
import { StartupInitOptionsAccordion } from './startup-init-options';
import './character-screen.css';

interface CharacterScreenProps {
  /**
   * Also goes into the form's id and, for "random", centres the fields.
   */
  step: 'random' | 'create';
  question: string;
  /**
   * Called on submit. Its promise is not awaited here, so the caller has to deal with failures
   * itself.
   */
  start: () => Promise<void>;
  /** The fields of the form. */
  children: ReactNode;
}

/** A form about the new hero, and the way into the dungeon. */
export function CharacterScreen({ step, question, start, children }: CharacterScreenProps) {
  const { app, common, controller } = getLocaleStrings();
  const { startup } = app.dialogs;
  // The start button stands outside the form element and submits it through this id, so both
  // places must use the same value. Pressing Enter in a field takes the same path.
  const formId = `character-setup-form-${step}`;
  // Each value is selected on its own, so the screen renders again only when one of these changes
  // and not on every store update.
  const expanded = useStore(appStore, (state) => state.initOptionsPanelExpanded);
  const runtimeVersion = useStore(appStore, (state) => state.selectedRuntimeVersion);
  const initOptionValues = useStore(appStore, (state) => state.startupInitOptionValues);
  return (
    <StartDialog
      step={step}
      question={question}
      className={expanded ? 'vrl-startup-init-expanded' : undefined}
    >
      <div className="vrl-startup-config-fields" data-vrl-overflow-glow="">
        <form
          id={formId}
          className={`vrl-startup-config-grid ${step === 'random' ? 'centered' : ''}`}
          onSubmit={(event) => {
            // Without this the browser would submit the form itself and load the page anew, losing
            // the app's state.
            event.preventDefault();
            void start();
          }}
        >
          {children}
        </form>
        <StartupInitOptionsAccordion
          expanded={expanded}
          runtimeVersion={runtimeVersion}
          values={initOptionValues}
          onExpandedChange={(initOptionsPanelExpanded) => appStore.setState({ initOptionsPanelExpanded })}
          onOptionValueChange={updateStartupInitOptionValue}
          onResetDefaults={resetStartupInitOptionValues}
        />
      </div>
      <div className="vrl-menu-actions">
        <ActionButton type="submit" form={formId} kind="confirm">
          {startup.startGame}
        </ActionButton>
        <ActionButton kind="cancel" onClick={showPreviousStartScreen}>
          {common.back}
        </ActionButton>
        <ActionButton onClick={openOptionsDialog}>{startup.options}</ActionButton>
      </div>
      {expanded && <ControllerHints hints={[[['search'], controller.hints.goTo(startup.startGame)]]} />}
    </StartDialog>
  );
}

/**
 * Common to both fields. The parent owns the value and must pass the changed one back in, or the
 * input falls back to the old text.
 */
interface FieldProps {
  label: string;
  value: string;
  onChange: (value: string) => void;
}

/**
 * A text field for the player name that sanitises on leaving rather than at each keystroke, so
 * typing is not disturbed. A blank value is not sanitised; when it is empty, the placeholder shows
 * the default name.
 */
export function NameField({ label, value, onChange }: FieldProps) {
  return (
    <label className="vrl-startup-config-field">
      <span>{label}</span>
      <input
        className="vrl-startup-config-input"
        data-vrl-takes-typing=""
        type="text"
        maxLength={MAX_PLAYER_NAME_LENGTH}
        placeholder={DEFAULT_PLAYER_NAME}
        autoComplete="off"
        spellCheck={false}
        value={value}
        onChange={(event) => onChange(event.target.value)}
        // Typing replaces the preset name.
        onFocus={(event) => event.target.select()}
        // A click into the field that has the focus already would end the selection.
        onMouseDown={(event) => {
          // The mouse button goes down before the focus moves, so this is true only if the field
          // had the focus before the click. The first click is let through and focuses the field,
          // which selects the text.
          const isFocused = document.activeElement === event.currentTarget;
          // Limited to the preset name: in a name of the player's own, a click still has to place
          // the cursor.
          if (isFocused && value === DEFAULT_PLAYER_NAME) event.preventDefault();
        }}
        // Shows what the game has no room for.
        onBlur={() => value.trim() && onChange(sanitizePlayerName(value))}
      />
    </label>
  );
}

/**
 * Each option string serves as both value and visible text, so what is shown is exactly what
 * onChange reports. The value should be among the options, as the select has no entry for anything
 * else.
 */
export function ChoiceField({
  label,
  value,
  options,
  onChange,
}: FieldProps & { options: readonly string[] }) {
  return (
    // biome-ignore lint/a11y/noLabelWithoutControl: the select is one
    <label className="vrl-startup-config-field">
      <span>{label}</span>
      <OptionSelect
        className="vrl-startup-config-select"
        choices={options.map((option) => ({ value: option, label: option }))}
        value={value}
        onChange={(event) => onChange(event.target.value)}
      />
    </label>
  );
}
