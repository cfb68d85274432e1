/*
 * Draws the panel for sound packs from the state in the app store: the choice of a pack, a form
 * for a new one, the name, the actions, the messages and the list of sounds. Handlers call the
 * flow module, which changes that state, and the panel is drawn again from it. Only the preview
 * lives in a component, so it ends when its part is unmounted. The default pack gets neither a
 * name field nor a delete button.
 */
import { Download, FolderInput, Plus, Save, Trash2 } from 'lucide-react';
import { useEffect } from 'react';
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../../i18n/locale';
import { appStore } from '../../app-state';
import { FileButton } from '../file-button';
import { OptionSelect } from '../option-select';
import { PackButton } from './pack-button';
import { SoundList } from './sound-list';
import { renamePack, type SoundPackDraft } from './sound-pack-draft';
import {
  changeSoundPackPanel,
  createPack,
  deletePack,
  editPack,
  exportPack,
  importPack,
  leaveNewPack,
  openSoundPackPanel,
  type SoundPackPanelState,
  saveIfNeeded,
  selectPack,
} from './sound-pack-flow';
import { useSoundPreview } from './sound-preview';
import './sound-pack-panel.css';

const ARCHIVE_FILES = '.zip,application/zip,application/x-zip-compressed';

/** Chooses, edits, shares and deletes sound packs. */
export function SoundPackManagerPanel() {
  const texts = getLocaleStrings().app.soundPack;
  const panel = useStore(appStore, (state) => state.soundPackPanel);
  // Nothing is drawn until this has put the panel's state into the store. If the state is already
  // there it does nothing, so showing the panel again keeps unsaved edits.
  useEffect(openSoundPackPanel, []);
  if (!panel) return null;
  return (
    <section className="vrl-soundpack-panel" aria-label={texts.title}>
      <PackChoice panel={panel} />
      {panel.newName !== null && <NewPackForm panel={panel} newName={panel.newName} />}
      {panel.draft && !panel.draft.pack.isDefault && <PackNameRow panel={panel} draft={panel.draft} />}
      {/* Another pack has sounds of its own, so the preview ends with this one. */}
      <PackSounds key={panel.draft?.pack.id} panel={panel} />
    </section>
  );
}

/**
 * Loading blocks as well as storing, because a finished load replaces the draft and would take
 * edits with it.
 */
const isInactive = ({ isBusy, isLoading }: SoundPackPanelState) => isBusy || isLoading;

/**
 * The select shows the pack of the draft, not the last click. If the player refuses to discard
 * edits, the draft stays and the select returns to its pack.
 */
function PackChoice({ panel }: { panel: SoundPackPanelState }) {
  const texts = getLocaleStrings().app.soundPack;
  // A null newName means that the form is closed, an empty string that it is open and blank. The
  // button switches between the two, and leaveNewPack finds it by aria-expanded to give the focus
  // back.
  const { packs, draft, newName } = panel;
  return (
    <div className="vrl-soundpack-head">
      {/* biome-ignore lint/a11y/noLabelWithoutControl: the select is one */}
      <label className="vrl-soundpack-field">
        <span>{texts.activePack}</span>
        <OptionSelect
          choices={packs.map(({ id, name }) => ({ value: id, label: name }))}
          disabled={isInactive(panel) || packs.length === 0}
          value={draft?.pack.id ?? ''}
          onChange={(event) => void selectPack(event.target.value)}
        />
        <small>{texts.activePackDescription}</small>
      </label>
      <PackButton
        icon={Plus}
        label={texts.createNew}
        disabled={isInactive(panel)}
        aria-expanded={newName !== null}
        onClick={() => changeSoundPackPanel({ newName: newName === null ? '' : null, error: '', status: '' })}
      />
    </div>
  );
}

/**
 * The name is passed apart from the panel because it is surely a string here, while the panel's
 * may be null.
 */
function NewPackForm({ panel, newName }: { panel: SoundPackPanelState; newName: string }) {
  const { app, common } = getLocaleStrings();
  const texts = app.soundPack;
  return (
    <form
      className="vrl-soundpack-head"
      onSubmit={(event) => {
        // Otherwise the browser would submit the form itself and load the page anew. Handling the
        // submission, not a click, lets the Enter key create the pack too.
        event.preventDefault();
        void createPack();
      }}
    >
      <label className="vrl-soundpack-field">
        <span>{texts.createNameLabel}</span>
        <input
          id="vrl-soundpack-new-name"
          type="text"
          // biome-ignore lint/a11y/noAutofocus: the player has just asked for it
          autoFocus
          placeholder={texts.createPlaceholder}
          value={newName}
          onChange={(event) => changeSoundPackPanel({ newName: event.target.value })}
        />
      </label>
      <PackButton type="submit" label={texts.createAndSave} look="is-main" disabled={panel.isBusy} />
      <PackButton label={common.cancel} disabled={panel.isBusy} onClick={leaveNewPack} />
    </form>
  );
}

/**
 * Each keystroke makes a new draft that counts as edited, which enables the save button. The list
 * of packs keeps showing the stored name until saving has loaded the packs again.
 */
function PackNameRow({ panel, draft }: { panel: SoundPackPanelState; draft: SoundPackDraft }) {
  const texts = getLocaleStrings().app.soundPack;
  return (
    <div className="vrl-soundpack-head">
      <label className="vrl-soundpack-field">
        <span>{texts.packName}</span>
        <input
          type="text"
          value={draft.pack.name}
          onChange={(event) => editPack(renamePack(draft, event.target.value))}
        />
        <small>{texts.packNameDescription}</small>
      </label>
      <PackButton
        icon={Save}
        label={texts.savePack}
        look="is-main"
        disabled={isInactive(panel) || !draft.isDirty}
        onClick={() => void saveIfNeeded()}
      />
    </div>
  );
}

/** What can be done with the shown pack, what has become of it, and its sounds. */
function PackSounds({ panel }: { panel: SoundPackPanelState }) {
  // One preview is shared by the stop button here and the rows below, so both know what is
  // playing. The pack's id is the key of this component: choosing another pack mounts it anew,
  // while saving the same pack leaves it in place.
  const preview = useSoundPreview();
  const { draft } = panel;
  return (
    <>
      <div className="vrl-soundpack-actions">
        <PackActions panel={panel} />
        {preview.playingKey && (
          <PackButton label={getLocaleStrings().app.soundPack.stopPreview} onClick={preview.stop} />
        )}
      </div>
      <Notes panel={panel} />
      {draft && <SoundList panel={panel} draft={draft} preview={preview} />}
    </>
  );
}

/**
 * Export gets the draft with its pending files, so unsaved edits are handed over without being
 * saved first. It needs a draft, whereas import works without one.
 */
function PackActions({ panel }: { panel: SoundPackPanelState }) {
  const texts = getLocaleStrings().app.soundPack;
  const { draft } = panel;
  return (
    <>
      <PackButton
        icon={Download}
        label={texts.export}
        disabled={isInactive(panel) || !draft}
        onClick={() => draft && void exportPack(draft)}
      />
      <FileButton
        icon={FolderInput}
        label={texts.import}
        className="vrl-soundpack-button"
        accept={ARCHIVE_FILES}
        disabled={isInactive(panel)}
        onChoose={(file) => void importPack(file)}
      />
      {draft && !draft.pack.isDefault && (
        <PackButton
          icon={Trash2}
          label={texts.deletePack}
          look="is-danger"
          disabled={isInactive(panel)}
          onClick={() => void deletePack(draft)}
        />
      )}
    </>
  );
}

function Notes({ panel }: { panel: SoundPackPanelState }) {
  const texts = getLocaleStrings().app.soundPack;
  // The percentage is rounded down, so a share of 0.997 gives 99 and still shows a value; only the
  // full share reaches 100. A task clears status and error when it starts, so its result does not
  // stand beside an older one.
  const { isLoading, unpackedPercent, status, error } = panel;
  return (
    <>
      {isLoading && <p className="vrl-soundpack-note">{texts.loading}</p>}
      {unpackedPercent !== null && (
        <label className="vrl-soundpack-note vrl-soundpack-progress">
          {texts.importing}
          {/* Without a value it shows that all is unpacked and being stored. */}
          <progress max={100} value={unpackedPercent < 100 ? unpackedPercent : undefined} />
        </label>
      )}
      {status && (
        <p className="vrl-soundpack-note is-good" role="status">
          {status}
        </p>
      )}
      {error && (
        <p className="vrl-soundpack-note is-bad" role="alert">
          {error}
        </p>
      )}
    </>
  );
}
