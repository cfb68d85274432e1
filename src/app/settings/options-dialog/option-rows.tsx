/*
 * Turns a row of the option schema into a heading or a labelled control for the draft options. The
 * row's type picks the control, which shows the value from the store and sends changes back
 * through the draft setters, so no control keeps a value of its own. getOptionState supplies the
 * dimmed and inactive states and a hint that is added to the explanation. OPTION_EXTRAS may put a
 * further component below the row.
 */
import { useMemo } from 'react';
import { useStore } from 'zustand';
import { useShallow } from 'zustand/react/shallow';
import { isVultureTilesActive } from '../../../config/tilesets';
import { appStore, getActiveRuntimeVersion } from '../../app-state';
import { type ClientOptionSchemaRow, formatSliderValue } from '../client-option-schema';
import {
  handleClientOptionSelectChange,
  setDraftClientOption,
  setSliderClientOption,
  setToggleClientOption,
} from '../draft-client-options';
import { OptionSelect } from '../option-select';
import { OptionSwitch } from '../option-switch';
import { OPTION_EXTRAS } from './option-extras';
import { OptionInfoPopover } from './option-info';
import { getOptionState, type OptionSchemaRow } from './option-state';
import { hideSafeZonePreview, SAFE_ZONE_SIDES, showSafeZonePreview } from './safe-zone-preview';
import { listTilesetChoices } from './tileset-choices';
import '../option-row.css';

/** A heading, or an option of the working copy with its control and what belongs to it. */
export function ClientOptionRow({ row }: { row: ClientOptionSchemaRow }) {
  // Returning here also narrows the row's type, so the code below can rely on its key.
  if ('labelKey' in row) return <h4 className="vrl-options-section">{row.label}</h4>;
  const Extras = OPTION_EXTRAS[row.key];
  return (
    <>
      <OptionLine row={row} />
      {Extras && <Extras row={row} />}
    </>
  );
}

function OptionLine({ row }: { row: OptionSchemaRow }) {
  const { key, type, label, description } = row;
  // The result is compared field by field. Compared as an object, a newly built one would count as
  // a change even with equal contents.
  const { isInactive, isDimmed, hint } = useStore(
    appStore,
    useShallow((state) => getOptionState(row, state.draftClientOptions)),
  );
  // Joins the label to its control, so each control has to put this id on the element that takes
  // the input.
  const id = `vrl-option-${key}`;
  return (
    <div className={`vrl-option-row is-${type} ${isDimmed ? 'is-dimmed' : ''}`}>
      <div className="vrl-option-copy">
        <label className="vrl-option-label" htmlFor={id}>
          {label}
        </label>
        <OptionInfoPopover option={key} label={label} description={`${description} ${hint.trim()}`.trim()} />
      </div>
      <OptionControl row={row} id={id} disabled={isInactive} />
    </div>
  );
}

interface OptionControlProps<Row = OptionSchemaRow> {
  row: Row;
  id: string;
  disabled: boolean;
}

/**
 * Picks the schema rows of one type, so that a control can use fields such as min or options that
 * others lack.
 */
type RowOfType<Type extends OptionSchemaRow['type']> = Extract<OptionSchemaRow, { type: Type }>;

function OptionControl({ row, ...attributes }: OptionControlProps) {
  const value = useStore(appStore, (state) => state.draftClientOptions[row.key]);
  const hasVultureTiles = useStore(appStore, (state) => isVultureTilesActive(state.draftClientOptions));
  // The cases narrow the row but not the value, which was read before them, so each converts it to
  // what its control takes.
  switch (row.type) {
    case 'boolean': {
      // This art always has these walls.
      const isAlwaysOn = row.key === 'darkCorridorWalls367' && hasVultureTiles;
      // isAlwaysOn affects only what is drawn; the draft keeps its own value.
      return (
        <OptionSwitch
          {...attributes}
          isOn={isAlwaysOn || Boolean(value)}
          onClick={() => setToggleClientOption(row.key, !value)}
        />
      );
    }
    case 'slider':
      return <SliderControl {...attributes} row={row} value={Number(value)} />;
    case 'select':
      return <SelectControl {...attributes} row={row} value={String(value)} />;
    case 'color':
      return (
        <input
          {...attributes}
          type="color"
          value={String(value)}
          onChange={(event) => setDraftClientOption(row.key, event.target.value)}
        />
      );
  }
}

function SliderControl({
  row,
  value,
  ...attributes
}: OptionControlProps<RowOfType<'slider'>> & { value: number }) {
  const { key, min, max, step, unit } = row;
  // The visible text is hidden from screen readers because the slider already announces it as its
  // value text.
  const text = formatSliderValue(value, unit);
  // Only sliders for a side of the safe zone have an entry. For the others side and preview are
  // undefined, and the handlers below stay unset.
  const side = SAFE_ZONE_SIDES[key];
  // Reads the store when called instead of using the value prop, which during a change event is
  // still that of the last render.
  const preview = side && (() => showSafeZonePreview(side, appStore.getState().draftClientOptions[key]));
  return (
    <>
      <input
        {...attributes}
        type="range"
        min={min}
        max={max}
        step={step}
        value={value}
        aria-valuetext={text}
        onChange={(event) => {
          // Has to come before the preview, which shows what the draft holds by then.
          setSliderClientOption(key, Number(event.target.value));
          preview?.();
        }}
        onFocus={preview}
        onPointerDown={preview}
        onBlur={side && hideSafeZonePreview}
      />
      <span className="vrl-option-value" aria-hidden>
        {text}
      </span>
    </>
  );
}

function SelectControl({
  row,
  disabled,
  ...attributes
}: OptionControlProps<RowOfType<'select'>> & { value: string }) {
  const runtimeVersion = useStore(appStore, getActiveRuntimeVersion);
  const uploads = useStore(appStore, (state) => state.userTilesetRecords);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the registry holds the uploads too
  const tilesets = useMemo(() => listTilesetChoices(runtimeVersion), [runtimeVersion, uploads]);
  // Tilesets are listed at run time, as uploads can add to them; other selects have their choices
  // in the schema.
  const choices = row.key === 'tilesetPath' ? tilesets : row.options;
  return (
    <OptionSelect
      {...attributes}
      choices={choices}
      disabled={disabled || choices[0]?.value === ''}
      onChange={(event) => handleClientOptionSelectChange(row.key, event.target.value)}
    />
  );
}
