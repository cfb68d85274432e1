import { ChevronDown, Download, FolderInput, Plus, Save, Trash2 } from 'lucide-react';
import { type ChangeEvent, useEffect } from 'react';
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../../i18n/locale';
import { pendingSoundFileKey } from '../../../sounds/sound-file-paths';
import { findPendingSoundFile } from '../../../sounds/sound-pack-archive';
import type { SoundVariation } from '../../../sounds/sound-pack-records';
import { readUserSoundBlob } from '../../../sounds/sound-pack-store';
import { appStore } from '../../app-state';
import { DecorativeIcon } from '../../dialogs/decorative-icon';
import { SoundList } from './sound-list';
import { renamePack, type SoundPackDraft } from './sound-pack-draft';
import {
  changeSoundPackPanel,
  createPack,
  deletePack,
  editPack,
  errorMessageOr,
  exportPack,
  importPack,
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

const isInactive = ({ isBusy, isLoading }: SoundPackPanelState) => isBusy || isLoading;

function PackChoice({ panel }: { panel: SoundPackPanelState }) {
  const texts = getLocaleStrings().app.soundPack;
  const { packs, draft, newName } = panel;
  return (
    <div className="vrl-soundpack-head">
      <label className="vrl-soundpack-field">
        <span>{texts.activePack}</span>
        <span className="vrl-soundpack-select">
          <select
            disabled={isInactive(panel) || packs.length === 0}
            value={draft?.pack.id ?? ''}
            onChange={(event) => void selectPack(event.target.value)}
          >
            {packs.map(({ id, name }) => (
              <option key={id} value={id}>
                {name}
              </option>
            ))}
          </select>
          <DecorativeIcon icon={ChevronDown} />
        </span>
        <small>{texts.activePackDescription}</small>
      </label>
      <button
        type="button"
        className="vrl-soundpack-button"
        disabled={isInactive(panel)}
        aria-expanded={newName !== null}
        onClick={() => changeSoundPackPanel({ newName: newName === null ? '' : null, error: '', status: '' })}
      >
        <DecorativeIcon icon={Plus} />
        {texts.createNew}
      </button>
    </div>
  );
}

function NewPackForm({ panel, newName }: { panel: SoundPackPanelState; newName: string }) {
  const { app, common } = getLocaleStrings();
  const texts = app.soundPack;
  return (
    <form
      className="vrl-soundpack-head"
      onSubmit={(event) => {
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
      <button type="submit" className="vrl-soundpack-button is-main" disabled={panel.isBusy}>
        {texts.createAndSave}
      </button>
      <button
        type="button"
        className="vrl-soundpack-button"
        disabled={panel.isBusy}
        onClick={() => changeSoundPackPanel({ newName: null })}
      >
        {common.cancel}
      </button>
    </form>
  );
}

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
      <button
        type="button"
        className="vrl-soundpack-button is-main"
        disabled={isInactive(panel) || !draft.isDirty}
        onClick={() => void saveIfNeeded()}
      >
        <DecorativeIcon icon={Save} />
        {texts.savePack}
      </button>
    </div>
  );
}

/** What can be done with the shown pack, what has become of it, and its sounds. */
function PackSounds({ panel }: { panel: SoundPackPanelState }) {
  const texts = getLocaleStrings().app.soundPack;
  const preview = useSoundPreview();
  const { draft, packs, isBusy } = panel;

  const play = async (entry: SoundVariation) => {
    const showFailure = (cause?: unknown) =>
      changeSoundPackPanel({ error: errorMessageOr(cause, texts.unableToPreview) });
    const sound = draft && (await findSound(draft, entry));
    changeSoundPackPanel({ error: sound ? '' : texts.noPreviewSource });
    if (!sound) return;
    await preview
      .play(pendingSoundFileKey(entry.key, entry.id), sound, entry.volume, showFailure)
      .catch(showFailure);
  };

  return (
    <>
      <div className="vrl-soundpack-actions">
        <PackActions panel={panel} />
        {preview.playingKey && (
          <button type="button" className="vrl-soundpack-button" onClick={preview.stop}>
            {texts.stopPreview}
          </button>
        )}
      </div>
      <Notes panel={panel} />
      {draft && (
        <SoundList
          draft={draft}
          defaultPack={packs.find(({ isDefault }) => isDefault)}
          isBusy={isBusy}
          playingKey={preview.playingKey}
          onChange={editPack}
          onPlay={(entry) => void play(entry)}
          onStop={preview.stop}
        />
      )}
    </>
  );
}

/** The player's file or its address; null without a sound. */
async function findSound(draft: SoundPackDraft, entry: SoundVariation): Promise<Blob | string | null> {
  const { key, id, source, path } = entry;
  const change = findPendingSoundFile(draft.changes, key, id);
  if (change !== undefined) return change;
  return source === 'user' ? readUserSoundBlob(path) : path || null;
}

function PackActions({ panel }: { panel: SoundPackPanelState }) {
  const texts = getLocaleStrings().app.soundPack;
  const { draft } = panel;
  const chooseArchive = ({ target }: ChangeEvent<HTMLInputElement>) => {
    const [file] = target.files ?? [];
    target.value = '';
    if (file) void importPack(file);
  };
  return (
    <>
      <button
        type="button"
        className="vrl-soundpack-button"
        disabled={isInactive(panel) || !draft}
        onClick={() => draft && void exportPack(draft)}
      >
        <DecorativeIcon icon={Download} />
        {texts.export}
      </button>
      <label className="vrl-soundpack-button" aria-disabled={isInactive(panel)}>
        <DecorativeIcon icon={FolderInput} />
        {texts.import}
        <input type="file" accept={ARCHIVE_FILES} disabled={isInactive(panel)} onChange={chooseArchive} />
      </label>
      {draft && !draft.pack.isDefault && (
        <button
          type="button"
          className="vrl-soundpack-button is-danger"
          disabled={isInactive(panel)}
          onClick={() => void deletePack(draft)}
        >
          <DecorativeIcon icon={Trash2} />
          {texts.deletePack}
        </button>
      )}
    </>
  );
}

function Notes({ panel }: { panel: SoundPackPanelState }) {
  const texts = getLocaleStrings().app.soundPack;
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
