/*
 * Draws the form for a new or existing tileset, and the button that submits it from outside. What
 * is typed or chosen goes into the manager's state in the store at once, so saving takes no values
 * from the form: it calls saveTilesetManagerEntry, which reads them from there. The look of a
 * tileset is edited in the draft options instead, and the same save commits it. Which fields
 * appear depends on whether the tileset is new, uploaded or built in.
 */
import { FolderInput } from 'lucide-react';
import { type FormEvent, type ReactNode, useLayoutEffect, useRef } from 'react';
import { useStore } from 'zustand';
import { findTilesetByPath } from '../../../config/tilesets';
import { getLocaleStrings } from '../../../i18n/locale';
import { appStore } from '../../app-state';
import { ActionButton } from '../../dialogs/action-button';
import { FileButton } from '../file-button';
import { OptionSelect } from '../option-select';
import { listTileLayoutChoices } from '../options-dialog/tileset-choices';
import { normalizeUserTilesetLayoutVersion } from '../user-tileset-store';
import { TilesetLook } from './tileset-look';
import {
  changeTilesetManager,
  findEditedUpload,
  saveTilesetManagerEntry,
  selectTilesetUploadFile,
  type TilesetManagerState,
} from './tileset-manager-flow';

/**
 * Links the save button to the form through its form attribute, since the button isn't inside it.
 * Without the shared id, a click would submit nothing.
 */
const EDITOR_ID = 'vrl-tileset-editor';
/**
 * The wildcard also offers image types beyond the endings named before it.
 */
const IMAGE_FILES = '.png,.bmp,.gif,.jpg,.jpeg,image/*';

/** A new tileset, or one that is there already. Of those that come with the client only the look can be changed. */
export function TilesetEditor({ manager }: { manager: TilesetManagerState }) {
  const texts = getLocaleStrings().app.dialogs.tilesetManager;
  const { editedPath, name } = manager;
  // Reduced to a boolean, so a reloaded record that is still there doesn't cause a render by
  // itself.
  const isUpload = useStore(appStore, (state) => findEditedUpload(state) !== undefined);
  const isNew = editedPath === null;
  // A new tileset has no record yet and so needs its own case. For one that is neither new nor
  // uploaded, the name is read-only and the upload fields are left out.
  const isOwn = isNew || isUpload;

  const heading = useRef<HTMLHeadingElement>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: on a phone the list stands below, where a tileset is chosen
  useLayoutEffect(() => {
    // Does nothing if the heading is already in view, so on a wide screen choosing another tileset
    // needn't move the page.
    heading.current?.scrollIntoView({ block: 'nearest' });
  }, [editedPath]);

  const save = (event: FormEvent) => {
    // Otherwise the browser would submit the form itself and load the page anew.
    event.preventDefault();
    // Nothing waits for the promise: if storing fails, runTask catches it and puts the message in
    // the manager's error.
    void saveTilesetManagerEntry();
  };
  return (
    <form id={EDITOR_ID} className="vrl-tileset-editor" onSubmit={save}>
      <h3 ref={heading}>
        {isNew
          ? texts.createTitle
          : texts.editTitleWithName(findTilesetByPath(editedPath)?.label ?? editedPath)}
      </h3>
      <Field id="vrl-tileset-name" label={texts.tileSetName} note={isOwn ? '' : texts.builtInNamesLocked}>
        <input
          id="vrl-tileset-name"
          type="text"
          aria-describedby="vrl-tileset-name-note"
          placeholder={texts.tileSetPlaceholder}
          autoComplete="off"
          readOnly={!isOwn}
          value={name}
          onChange={(event) => changeTilesetManager({ name: event.target.value })}
        />
      </Field>
      {isOwn && <UploadFields manager={manager} />}
      {isNew ? (
        <p className="vrl-tileset-manager-text">{texts.saveFirstThenEdit}</p>
      ) : (
        <TilesetLook path={editedPath} />
      )}
    </form>
  );
}

/** It stands at the foot of the dialog, always in sight. */
export function SaveTilesetButton({ manager: { editedPath, isBusy } }: { manager: TilesetManagerState }) {
  const texts = getLocaleStrings().app.dialogs.tilesetManager;
  // Chooses between the last two labels: an upload is saved as a whole, while a built-in tileset
  // has only its settings to save. The null path of a new one is checked first.
  const isUpload = useStore(appStore, (state) => findEditedUpload(state) !== undefined);
  return (
    <ActionButton type="submit" form={EDITOR_ID} kind="confirm" data-vrl-first-focus="" disabled={isBusy}>
      {editedPath === null ? texts.createTileSet : isUpload ? texts.saveTileSet : texts.saveTileSettings}
    </ActionButton>
  );
}

function UploadFields({ manager }: { manager: TilesetManagerState }) {
  const { dialogs, tilesets } = getLocaleStrings().app;
  const texts = dialogs.tilesetManager;
  const { editedPath, file, layoutVersion } = manager;
  // Undefined for a new tileset, as no record's path equals null.
  const stored = useStore(appStore, findEditedUpload);
  // A newly chosen file comes before the stored one, in the same order in which saving picks the
  // image. With neither, the text asks for a file.
  const fileText = file
    ? texts.selectedFile(file.name)
    : stored
      ? texts.currentFile(stored.fileName)
      : tilesets.chooseFile;
  return (
    <>
      <Field id="vrl-tileset-version" label={texts.tileLayoutVersion} note={texts.tileLayoutDescription}>
        <OptionSelect
          id="vrl-tileset-version"
          aria-describedby="vrl-tileset-version-note"
          choices={listTileLayoutChoices()}
          value={layoutVersion}
          onChange={({ target }) =>
            changeTilesetManager({ layoutVersion: normalizeUserTilesetLayoutVersion(target.value) })
          }
        />
      </Field>
      <div className="vrl-tileset-field">
        <FileButton
          id="vrl-tileset-upload-file"
          icon={FolderInput}
          label={editedPath === null ? texts.tileImage : texts.tileImageOptional}
          className="vrl-tileset-file"
          accept={IMAGE_FILES}
          aria-describedby="vrl-tileset-upload-name"
          onChoose={selectTilesetUploadFile}
        />
        <small id="vrl-tileset-upload-name" className="vrl-tileset-note">
          {fileText}
        </small>
      </div>
    </>
  );
}

interface FieldProps {
  /** Of the control. */
  id: string;
  label: string;
  /**
   * May be empty. The element is drawn all the same, so that the control's aria-describedby has
   * something to point to.
   */
  note: string;
  children: ReactNode;
}

/**
 * Expects the child control to carry the same id, and to name the note as its description where it
 * has one: vrl-tileset-name goes with vrl-tileset-name-note.
 */
function Field({ id, label, note, children }: FieldProps) {
  return (
    <div className="vrl-tileset-field">
      <label htmlFor={id}>{label}</label>
      {children}
      <small id={`${id}-note`} className="vrl-tileset-note">
        {note}
      </small>
    </div>
  );
}
