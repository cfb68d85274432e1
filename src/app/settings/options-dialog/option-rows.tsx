import { type ReactNode, useMemo } from 'react';
import { useStore } from 'zustand';
import { useShallow } from 'zustand/react/shallow';
import { normalizeHexColor } from '../../../config/hex-color';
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
import { getOptionState, type OptionSchemaRow, type OptionState } from './option-state';
import { hideSafeZonePreview, SAFE_ZONE_SIDES, showSafeZonePreview } from './safe-zone-preview';
import { listTilesetChoices } from './tileset-choices';
import '../option-row.css';

type RowOfType<Type extends OptionSchemaRow['type']> = Extract<OptionSchemaRow, { type: Type }>;

/** A heading, or an option of the working copy with its control and what belongs to it. */
export function ClientOptionRow({ row }: { row: ClientOptionSchemaRow }) {
  if ('labelKey' in row) return <h4 className="vrl-options-section">{row.label}</h4>;
  const Extras = OPTION_EXTRAS[row.key];
  return (
    <>
      <OptionControl row={row} />
      {Extras && <Extras row={row} />}
    </>
  );
}

function OptionControl({ row }: { row: OptionSchemaRow }) {
  switch (row.type) {
    case 'boolean':
      return <ToggleOption row={row} />;
    case 'slider':
      return <SliderOption row={row} />;
    case 'select':
      return <SelectOption row={row} />;
    case 'color':
      return <ColorOption row={row} />;
  }
}

function useDraftOption<Row extends OptionSchemaRow>({ key }: Row) {
  return useStore(appStore, (state) => state.draftClientOptions[key as Row['key']]);
}

function useOptionState(row: OptionSchemaRow): OptionState {
  return useStore(
    appStore,
    useShallow((state) => getOptionState(row, state.draftClientOptions)),
  );
}

function getControlId({ key }: OptionSchemaRow): string {
  return `vrl-option-${key}`;
}

interface OptionLineProps {
  row: OptionSchemaRow;
  state: OptionState;
  isDimmed?: boolean;
  children: ReactNode;
}

function OptionLine({ row, state: { isInactive, hint }, isDimmed = isInactive, children }: OptionLineProps) {
  return (
    <div className={`vrl-option-row is-${row.type} ${isDimmed ? 'is-dimmed' : ''}`}>
      <div className="vrl-option-copy">
        <label className="vrl-option-label" htmlFor={getControlId(row)}>
          {row.label}
        </label>
        <OptionInfoPopover
          option={row.key}
          label={row.label}
          description={`${row.description} ${hint.trim()}`.trim()}
        />
      </div>
      {children}
    </div>
  );
}

function ToggleOption({ row }: { row: RowOfType<'boolean'> }) {
  const { key } = row;
  const value = useDraftOption(row);
  const state = useOptionState(row);
  const isOverride =
    key === 'darkCorridorWallTileOverrideEnabled' || key === 'darkCorridorWallSolidColorOverrideEnabled';
  return (
    <OptionLine row={row} state={state} isDimmed={state.isInactive || (isOverride && !value)}>
      <OptionSwitch
        id={getControlId(row)}
        // The art that makes this row inactive always has these walls.
        isOn={value || (key === 'darkCorridorWalls367' && state.isInactive)}
        disabled={state.isInactive}
        onClick={() => setToggleClientOption(key, !value)}
      />
    </OptionLine>
  );
}

function SliderOption({ row }: { row: RowOfType<'slider'> }) {
  const { key, min, max, step, unit } = row;
  const value = useDraftOption(row);
  const state = useOptionState(row);
  const text = formatSliderValue(value, unit);
  const side = SAFE_ZONE_SIDES[key];
  const preview = side && (() => showSafeZonePreview(side, appStore.getState().draftClientOptions[key]));
  return (
    <OptionLine row={row} state={state}>
      <input
        id={getControlId(row)}
        type="range"
        min={min}
        max={max}
        step={step}
        value={value}
        aria-valuetext={text}
        disabled={state.isInactive}
        onChange={(event) => {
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
    </OptionLine>
  );
}

function SelectOption({ row }: { row: RowOfType<'select'> }) {
  const value = useDraftOption(row);
  const state = useOptionState(row);
  const tilesets = useTilesetChoices();
  const choices = row.key === 'tilesetPath' ? tilesets : row.options;
  return (
    <OptionLine row={row} state={state}>
      <OptionSelect
        id={getControlId(row)}
        value={value}
        choices={choices}
        disabled={state.isInactive || choices[0]?.value === ''}
        onChange={(event) => handleClientOptionSelectChange(row.key, event.target.value)}
      />
    </OptionLine>
  );
}

function useTilesetChoices() {
  const runtimeVersion = useStore(appStore, getActiveRuntimeVersion);
  const uploads = useStore(appStore, (state) => state.userTilesetRecords);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the registry holds the uploads too
  return useMemo(() => listTilesetChoices(runtimeVersion), [runtimeVersion, uploads]);
}

function ColorOption({ row }: { row: RowOfType<'color'> }) {
  const value = useDraftOption(row);
  const state = useOptionState(row);
  return (
    <OptionLine row={row} state={state}>
      <input
        id={getControlId(row)}
        type="color"
        value={normalizeHexColor(value)}
        disabled={state.isInactive}
        onChange={(event) =>
          setDraftClientOption(row.key, normalizeHexColor(event.target.value, normalizeHexColor(value)))
        }
      />
    </OptionLine>
  );
}
