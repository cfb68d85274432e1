/*
 * Lists the tilesets that can be edited and starts the actions on them: a new entry, an edit or a
 * deletion. Each action goes to the manager's flow, which changes the store; the new state then
 * comes back through the manager prop and the subscriptions of each line. Nothing is kept here.
 */
import { useStore } from 'zustand';
import { getUserTilesetPath, type TilesetEntry } from '../../../config/tilesets';
import { getLocaleStrings } from '../../../i18n/locale';
import { appStore, getActiveRuntimeVersion } from '../../app-state';
import { ActionButton } from '../../dialogs/action-button';
import { DismissButton } from '../../dialogs/dismiss-button';
import { isLocalDevelopmentHost } from '../../host-application';
import {
  getTileLayoutLabel,
  getTileLayoutShortLabel,
  listAtlasTilesets,
} from '../options-dialog/tileset-choices';
import {
  deleteUploadedTileset,
  editTileset,
  startNewTilesetEntry,
  type TilesetManagerState,
} from './tileset-manager-flow';

/** The player's tilesets for the chosen build. A developer sees those that come with the client, too. */
export function TilesetList({ manager }: { manager: TilesetManagerState }) {
  const texts = getLocaleStrings().app.dialogs.tilesetManager;
  const runtimeVersion = useStore(appStore, getActiveRuntimeVersion);
  // Worked out anew at each render. A finished save or deletion clears isBusy, which makes a new
  // manager object and so brings such a render after the records were reloaded.
  const tilesets = listAtlasTilesets(runtimeVersion).filter(
    ({ source }) => source === 'user' || isLocalDevelopmentHost(),
  );
  return (
    <div className="vrl-tileset-list">
      <ActionButton disabled={manager.isBusy} onClick={startNewTilesetEntry}>
        {texts.importNewTileSet}
      </ActionButton>
      {tilesets.length === 0 && <p className="vrl-tileset-manager-text">{texts.noUploadedTilesets}</p>}
      <ul>
        {tilesets.map((tileset) => (
          <TilesetLine key={tileset.path} tileset={tileset} manager={manager} />
        ))}
      </ul>
    </div>
  );
}

interface TilesetLineProps {
  tileset: TilesetEntry;
  manager: TilesetManagerState;
}

/**
 * Shows one tileset with its marks and buttons. Being selected and being edited are separate, so a
 * line can carry both suffixes, one or none.
 */
function TilesetLine({ tileset, manager }: TilesetLineProps) {
  const { app, common } = getLocaleStrings();
  const texts = app.dialogs.tilesetManager;
  const { path, label, tileLayoutVersion } = tileset;
  // Compares with the draft, so the mark follows a choice in the options that hasn't been saved
  // yet.
  const isSelected = useStore(appStore, (state) => state.draftClientOptions.tilesetPath === path);
  // Found by the path that is made from the record's id. A built-in tileset has no record, so it
  // gets the other description and no delete button. The whole record is kept, because deleting
  // needs its id and label.
  const upload = useStore(appStore, (state) =>
    state.userTilesetRecords.find(({ id }) => getUserTilesetPath(id) === path),
  );
  // False for each line while a new tileset is put together, since editedPath is null then.
  const isEdited = manager.editedPath === path;
  return (
    <li className={isEdited ? 'is-edited' : ''}>
      <span>
        {label}
        {isSelected && texts.selectedSuffix}
        {isEdited && texts.editingSuffix}
        <small className="vrl-tileset-note">
          {upload
            ? texts.uploadedDetails(upload.fileName, getTileLayoutShortLabel(tileLayoutVersion))
            : texts.builtInDetails(getTileLayoutLabel(tileLayoutVersion))}
        </small>
      </span>
      <button type="button" className="vrl-tileset-edit" onClick={() => editTileset(path)}>
        {common.edit}
      </button>
      {upload && (
        <DismissButton
          label={`${common.delete} ${label}`}
          disabled={manager.isBusy}
          onClick={() => void deleteUploadedTileset(upload)}
        />
      )}
    </li>
  );
}
