/*
 * Connects the three picker dialogs to the app store: which one is open, what is selected, and
 * where a choice is written. The dark wall picker works on the active tileset's atlas, the two
 * background pickers on the atlas and path of the tileset in the manager. Choices go into the
 * draft options through setters, and the dialogs show them when the store changes. Closing clears
 * the open picker and leaves the choices as they are.
 */
import { useStore } from 'zustand';
import { clientOptionDefaults } from '../../../config/client-options';
import { getTilesetDefaultBackgroundTileId } from '../../../config/tileset-defaults';
import { findTilesetByPath } from '../../../config/tilesets';
import { getLocaleStrings } from '../../../i18n/locale';
import { appStore } from '../../app-state';
import type { LoadedTileAtlas } from '../../tiles/tileset-atlas';
import {
  getTilesetOption,
  setDraftDarkWallTileId,
  setDraftTilesetChromaKeyColor,
  setTilesetBackgroundTileId,
} from '../draft-client-options';
import { SolidChromaKeyPickerDialog } from './solid-chroma-key-picker-dialog';
import { TilePickerDialog } from './tile-picker-dialog';
import { closeTilePicker, type TilePickerId } from './tile-picker-flow';

/** What can be picked from the image of a tileset. */
export function TilePickers() {
  // All three are rendered all the time and get their visibility from the store. It holds a single
  // picker name, so opening one closes another.
  return (
    <>
      <DarkWallTilePicker />
      <BackgroundTilePicker />
      <BackgroundColorPicker />
    </>
  );
}

/**
 * Selects a boolean and not the name itself, so a dialog isn't rendered again by this when one of
 * the other pickers opens or closes.
 */
function useIsOpen(picker: TilePickerId): boolean {
  return useStore(appStore, (state) => state.openTilePicker === picker);
}

function DarkWallTilePicker() {
  const texts = getLocaleStrings().app.tilePicker;
  const isOpen = useIsOpen('dark-wall');
  // False if the drafted path belongs to no known tileset. The status text then says that there is
  // no atlas, where it would otherwise speak of loading or of a failure.
  const hasTileset = useStore(
    appStore,
    (state) => findTilesetByPath(state.draftClientOptions.tilesetPath) !== null,
  );
  const atlas = useStore(appStore, (state) => state.activeTilesetAtlas);
  const tileId = useStore(appStore, (state) => state.draftClientOptions.darkCorridorWallTileOverrideTileId);
  return (
    <TilePickerDialog
      visible={isOpen}
      dialogId="vrl-dark-wall-tile-picker-dialog"
      title={texts.darkWallTitle}
      closeLabel={texts.closeDarkWall}
      atlas={atlas}
      statusText={hasTileset ? describeMissingTiles(atlas) : texts.noAtlasAvailable}
      selectedTileId={tileId}
      defaultTileId={clientOptionDefaults.darkCorridorWallTileOverrideTileId}
      onSelectTile={setDraftDarkWallTileId}
      onDone={closeTilePicker}
    />
  );
}

/** Of the tileset in the manager. */
function useEditedTileset() {
  // The path is missing while the manager is closed and null for a new tileset; both fall back to
  // one string, so callers needn't check. Each part is selected on its own, because a selector
  // that built the returned object would give a new one each time, which zustand takes for a
  // change.
  const path = useStore(appStore, (state) => state.tilesetManager?.editedPath ?? '');
  const atlas = useStore(appStore, (state) => state.tilesetManagerAtlas);
  const options = useStore(appStore, (state) => state.draftClientOptions);
  return { path, atlas, options, label: findTilesetByPath(path)?.label ?? '' };
}

function BackgroundTilePicker() {
  const texts = getLocaleStrings().app.tilePicker;
  const isOpen = useIsOpen('background');
  const { path, atlas, options, label } = useEditedTileset();
  return (
    <TilePickerDialog
      visible={isOpen}
      dialogId="vrl-tileset-background-tile-picker-dialog"
      title={texts.backgroundTitleWithLabel(label)}
      note={texts.backgroundHelper}
      closeLabel={texts.closeBackground}
      atlas={atlas}
      statusText={describeMissingTiles(atlas)}
      selectedTileId={getTilesetOption(options, 'tilesetBackgroundTileId', path)}
      defaultTileId={getTilesetDefaultBackgroundTileId(path)}
      onSelectTile={selectBackgroundTile}
      onDone={closeTilePicker}
    />
  );
}

/**
 * Stands outside the component so that the grid gets the same function at each render and its
 * memoized blocks can be skipped. For that reason it reads the path and the tile count from the
 * store at the time of the click, instead of closing over them.
 */
function selectBackgroundTile(tileId: number): void {
  const { tilesetManager, tilesetManagerAtlas } = appStore.getState();
  setTilesetBackgroundTileId(tileId, tilesetManager?.editedPath ?? '', tilesetManagerAtlas.state.tileCount);
}

function BackgroundColorPicker() {
  const texts = getLocaleStrings().app.tilePicker;
  const isOpen = useIsOpen('solid-color');
  // Here the path is taken from the render, in an inline function: the colour dialog doesn't ask
  // for a stable one, as the tile dialog does.
  const { path, atlas, options, label } = useEditedTileset();
  return (
    <SolidChromaKeyPickerDialog
      visible={isOpen}
      dialogId="vrl-tileset-solid-color-picker-dialog"
      title={texts.solidColorTitleWithLabel(label)}
      closeLabel={texts.closeSolidColor}
      atlas={atlas}
      statusText={describeMissingTiles(atlas)}
      selectedColorHex={getTilesetOption(options, 'tilesetSolidChromaKeyColorHex', path)}
      onSelectColorHex={(color) => setDraftTilesetChromaKeyColor(color, path)}
      onDone={closeTilePicker}
    />
  );
}

/**
 * Used only where there are no tiles to show, so whatever hasn't failed is described as loading.
 */
function describeMissingTiles({ state }: LoadedTileAtlas): string {
  const { unableToLoadAtlas, loadingAtlas } = getLocaleStrings().app.tilePicker;
  return state.failed ? unableToLoadAtlas : loadingAtlas;
}
