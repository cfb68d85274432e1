/*
 * Two controls that accompany options: a button that opens the tileset manager, and a tile button
 * for the walls of dark corridors. The second takes its tile from the draft options and its
 * picture from the active atlas.
 */
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../../i18n/locale';
import { appStore } from '../../app-state';
import { ActionButton } from '../../dialogs/action-button';
import { TileButton } from '../tile-pickers/tile-button';
import { openTilesetManager } from '../tileset-manager/tileset-manager-flow';
import { getOptionState, type OptionSchemaRow } from './option-state';

export function ManageTilesetsButton() {
  return (
    <div className="vrl-option-extras">
      <ActionButton aria-haspopup="dialog" onClick={openTilesetManager}>
        {getLocaleStrings().app.dialogs.clientOptions.buttons.manageTileSets}
      </ActionButton>
    </div>
  );
}

/** The tile that the walls of dark corridors are drawn with; each tileset has its own. */
export function DarkWallTile({ row }: { row: OptionSchemaRow }) {
  const options = useStore(appStore, (state) => state.draftClientOptions);
  const atlas = useStore(appStore, (state) => state.activeTilesetAtlas);
  // A disabled fieldset disables the form controls inside it, so a dimmed row needs no property of
  // its own on the tile button.
  return (
    <fieldset className="vrl-option-extras" disabled={getOptionState(row, options).isDimmed}>
      <TileButton
        picker="dark-wall"
        label={getLocaleStrings().app.tilePicker.darkWallTitle}
        atlas={atlas}
        tileId={options.darkCorridorWallTileOverrideTileId}
      />
    </fieldset>
  );
}
