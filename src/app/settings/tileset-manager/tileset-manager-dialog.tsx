/*
 * Puts the editor, the list, the error and the buttons of the tileset manager into one dialog. The
 * store's tilesetManager drives it all: null means closed, and an object is handed to the parts as
 * their shared state. They change it through the flow functions, and the dialog renders again with
 * the result.
 */
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../../i18n/locale';
import { appStore } from '../../app-state';
import { ActionButton } from '../../dialogs/action-button';
import { ScrollFrame } from '../../dialogs/scroll-frame';
import { TitledDialog } from '../../dialogs/titled-dialog';
import { useTilesetAtlas } from '../../tiles/use-tileset-atlas';
import { SaveTilesetButton, TilesetEditor } from './tileset-editor';
import { TilesetList } from './tileset-list';
import { closeTilesetManager } from './tileset-manager-flow';
import './tileset-manager.css';

/** Imports, changes and deletes the player's own tilesets, and sets how each tileset is drawn. */
export function TilesetManagerDialog() {
  const { app, common } = getLocaleStrings();
  const texts = app.dialogs.tilesetManager;
  // Null also takes the contents away, so the parts below can rely on a manager being there.
  const manager = useStore(appStore, (state) => state.tilesetManager);
  // Ties the store's tilesetManagerAtlas to the edited tileset; the look settings and the
  // background pickers read it from there. It is called while the manager is closed, too, because
  // React needs the same hooks at each render.
  useTilesetAtlas('tilesetManagerAtlas', manager?.editedPath ?? '');
  return (
    <TitledDialog
      id="vrl-tileset-manager-dialog"
      title={texts.title}
      closeLabel={texts.closeLabel}
      open={manager !== null}
      onClose={closeTilesetManager}
    >
      {manager && (
        <>
          <p className="vrl-question-text vrl-tileset-manager-text">{texts.description}</p>
          <ScrollFrame className="vrl-tileset-manager-columns">
            <TilesetEditor manager={manager} />
            <TilesetList manager={manager} />
          </ScrollFrame>
          {manager.error && (
            <p className="vrl-tileset-error" role="alert">
              {manager.error}
            </p>
          )}
          <div className="vrl-menu-actions">
            <SaveTilesetButton manager={manager} />
            <ActionButton onClick={closeTilesetManager}>{common.done}</ActionButton>
          </div>
        </>
      )}
    </TitledDialog>
  );
}
