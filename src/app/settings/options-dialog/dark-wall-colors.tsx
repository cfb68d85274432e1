/*
 * Draws the controls for the solid colours of dark corridor walls and for the grid on them. The
 * inputs show the plain fields of the draft options. Each setter is called without a path, so a
 * change is kept for the tileset in use and returns to the input through the store.
 */
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../../i18n/locale';
import { appStore } from '../../app-state';
import {
  setDarkWallGridDarknessPercent,
  setDraftDarkWallGridEnabled,
  setDraftDarkWallSolidColor,
  setDraftDarkWallSolidColorFps,
} from '../draft-client-options';
import { getOptionState, type OptionSchemaRow } from './option-state';

/** How the walls of dark corridors look when they have one colour; each tileset has its own. */
export function DarkWallColors({ row }: { row: OptionSchemaRow }) {
  const texts = getLocaleStrings().app.dialogs.clientOptions.darkWallControls;
  // The whole draft is selected because getOptionState takes all of it, not just the fields shown
  // here.
  const options = useStore(appStore, (state) => state.draftClientOptions);
  const hasGrid = options.darkCorridorWallSolidColorGridEnabled;
  // A disabled fieldset disables the inputs inside it, so a dimmed row locks all four. The
  // percentage is also locked by itself while the grid is off.
  return (
    <fieldset className="vrl-option-extras" disabled={getOptionState(row, options).isDimmed}>
      <label>
        {texts.normal}
        <input
          type="color"
          aria-label={texts.normalAria}
          value={options.darkCorridorWallSolidColorHex}
          onChange={(event) => setDraftDarkWallSolidColor(event.target.value)}
        />
      </label>
      <label>
        {texts.fps}
        <input
          type="color"
          aria-label={texts.fpsAria}
          value={options.darkCorridorWallSolidColorHexFps}
          onChange={(event) => setDraftDarkWallSolidColorFps(event.target.value)}
        />
      </label>
      <label>
        <input
          type="checkbox"
          checked={hasGrid}
          onChange={(event) => setDraftDarkWallGridEnabled(event.target.checked)}
        />
        {texts.gridLines}
      </label>
      <label>
        {texts.intensity}
        <input
          type="number"
          min={0}
          max={100}
          step={1}
          disabled={!hasGrid}
          value={options.darkCorridorWallSolidColorGridDarknessPercent}
          onChange={(event) => setDarkWallGridDarknessPercent(Number(event.target.value))}
        />
        %
      </label>
    </fieldset>
  );
}
