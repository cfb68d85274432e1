import { ChevronDown, Download, FolderInput, Plus, Save, Trash2 } from 'lucide-react';
import { type ChangeEvent, useCallback, useEffect, useRef, useState } from 'react';
import { getLocaleStrings } from '../../../i18n/locale';
import { collapseText } from '../../../sounds/sound-effects';
import { pendingSoundFileKey, sanitizeSoundPackFileName } from '../../../sounds/sound-file-paths';
import { findPendingSoundFile } from '../../../sounds/sound-pack-archive';
import { exportSoundPackArchive } from '../../../sounds/sound-pack-export';
import { importSoundPackArchive } from '../../../sounds/sound-pack-import';
import type { SoundPackRecord, SoundVariation } from '../../../sounds/sound-pack-records';
import { saveSoundPack } from '../../../sounds/sound-pack-save';
import {
  createSoundPack,
  deleteSoundPack,
  loadSoundPacks,
  readUserSoundBlob,
  selectActiveSoundPack,
} from '../../../sounds/sound-pack-store';
import {
  ConfirmationDialog,
  type ConfirmationRequest,
  useConfirmationDialog,
} from '../../dialogs/confirmation-dialog';
import { DecorativeIcon } from '../../dialogs/decorative-icon';
import { SoundList } from './sound-list';
import { createDraft, renamePack, type SoundPackDraft } from './sound-pack-draft';
import { useSoundPreview } from './sound-preview';
import './sound-pack-panel.css';

const ARCHIVE_FILES = '.zip,application/zip,application/x-zip-compressed';

/** What the dialog around the panel does with it before it closes. */
export interface SoundPackPanelActions {
  /** False when saving failed; the panel shows why. */
  saveIfNeeded(): Promise<boolean>;
  /** False when the player wants to go on editing. */
  confirmDiscardIfNeeded(): Promise<boolean>;
  reloadFromStorage(): Promise<void>;
}

interface SoundPackManagerPanelProps {
  /** Hidden, the panel keeps what was edited. */
  visible: boolean;
  requestConfirmation?: (request: ConfirmationRequest) => Promise<boolean>;
  onDialogActionsChange?: (actions: SoundPackPanelActions | null) => void;
}

/** Chooses, edits, shares and deletes sound packs. */
export function SoundPackManagerPanel({
  visible,
  requestConfirmation,
  onDialogActionsChange,
}: SoundPackManagerPanelProps) {
  const { app, common } = getLocaleStrings();
  const texts = app.soundPack;
  const ownConfirmation = useConfirmationDialog();
  const ask = requestConfirmation ?? ownConfirmation.requestConfirmation;
  const preview = useSoundPreview();
  const [packs, setPacks] = useState<SoundPackRecord[]>([]);
  const [draft, setDraft] = useState<SoundPackDraft | null>(null);
  const [isLoading, setLoading] = useState(false);
  const [isBusy, setBusy] = useState(false);
  const [error, setError] = useState('');
  const [status, setStatus] = useState('');
  /** How much of the pack that is being imported is unpacked, in percent; null without one. */
  const [unpackedPercent, setUnpackedPercent] = useState<number | null>(null);
  /** The name of the pack that is to be created; null while its field is closed. */
  const [newName, setNewName] = useState<string | null>(null);

  const clearTexts = useCallback(() => {
    setError('');
    setStatus('');
  }, []);

  const { stop: stopPreview } = preview;
  const show = useCallback(
    (shownPacks: SoundPackRecord[], id: string) => {
      const pack = shownPacks.find((each) => each.id === id) ?? shownPacks[0];
      setPacks(shownPacks);
      setDraft(pack ? createDraft(pack) : null);
      setNewName(null);
      stopPreview();
    },
    [stopPreview],
  );

  /** Shows the given pack, else the active one. */
  const load = useCallback(
    async (preferredId?: string) => {
      setLoading(true);
      try {
        const { packs: loadedPacks, activePackId } = await loadSoundPacks();
        const hasPreferred = loadedPacks.some(({ id }) => id === preferredId);
        show(loadedPacks, hasPreferred && preferredId ? preferredId : activePackId);
      } catch (cause) {
        setError(errorMessageOr(cause, texts.failedToLoadIndexedDb));
      } finally {
        setLoading(false);
      }
    },
    [show, texts],
  );

  const hasLoaded = useRef(false);
  useEffect(() => {
    if (!visible || hasLoaded.current) return;
    hasLoaded.current = true;
    void load();
  }, [visible, load]);

  /** Does one thing at a time. `work` gives the pack to show afterwards, if it changed the stored ones. */
  const run = useCallback(
    async (fallbackText: string, work: () => Promise<{ shownId?: string; status: string }>) => {
      setBusy(true);
      clearTexts();
      try {
        const result = await work();
        if (result.shownId) await load(result.shownId);
        setStatus(result.status);
        return true;
      } catch (cause) {
        setError(errorMessageOr(cause, fallbackText));
        return false;
      } finally {
        setBusy(false);
      }
    },
    [clearTexts, load],
  );

  const saveIfNeeded = useCallback(async () => {
    if (!draft?.isDirty) return true;
    return run(texts.failedToSave, async () => {
      const { id, name } = await saveSoundPack(draft.pack, draft.changes);
      return { shownId: id, status: texts.saved(name) };
    });
  }, [draft, run, texts]);

  const confirmDiscardIfNeeded = useCallback(async () => {
    if (!draft?.isDirty) return true;
    return ask({
      title: texts.discardChangesTitle,
      message: texts.discardChangesMessage,
      confirmLabel: texts.discard,
      cancelLabel: texts.keepEditing,
      isDestructive: true,
    });
  }, [draft, ask, texts]);

  useEffect(() => {
    onDialogActionsChange?.({ saveIfNeeded, confirmDiscardIfNeeded, reloadFromStorage: () => load() });
  }, [onDialogActionsChange, saveIfNeeded, confirmDiscardIfNeeded, load]);
  useEffect(() => () => onDialogActionsChange?.(null), [onDialogActionsChange]);

  if (!visible) return null;

  const edit = (changed: SoundPackDraft) => {
    clearTexts();
    setDraft(changed);
  };

  const select = async (id: string) => {
    if (id === '' || id === draft?.pack.id || !(await confirmDiscardIfNeeded())) return;
    clearTexts();
    try {
      await selectActiveSoundPack(id);
      show(packs, id);
    } catch (cause) {
      await load();
      setError(errorMessageOr(cause, texts.failedToSelectRequested));
    }
  };

  const create = async () => {
    const name = collapseText(newName);
    if (name === '') {
      setError(texts.provideName);
      return;
    }
    if (!(await confirmDiscardIfNeeded())) return;
    await run(texts.failedToCreate, async () => {
      const pack = await createSoundPack(name);
      return { shownId: pack.id, status: texts.created(pack.name) };
    });
  };

  const exportPack = ({ pack, changes }: SoundPackDraft) =>
    run(texts.failedToExportZip, async () => {
      const archive = await exportSoundPackArchive(pack, changes);
      download(archive, `${sanitizeSoundPackFileName(pack.name)}.soundpack.zip`);
      return { status: texts.exported(pack.name) };
    });

  const importPack = async ({ target }: ChangeEvent<HTMLInputElement>) => {
    const [file] = target.files ?? [];
    target.value = '';
    if (!file || !(await confirmDiscardIfNeeded())) return;
    setUnpackedPercent(0);
    await run(texts.failedToImportZip, async () => {
      const whenUnpacked = (share: number) => setUnpackedPercent(Math.floor(share * 100));
      const pack = await importSoundPackArchive(file, { whenUnpacked });
      return { shownId: pack.id, status: texts.imported(pack.name) };
    });
    setUnpackedPercent(null);
  };

  const deletePack = async ({ pack: { id, name } }: SoundPackDraft) => {
    const isWanted = await ask({
      title: texts.deleteTitle,
      message: texts.deleteMessage(name),
      confirmLabel: common.delete,
      cancelLabel: common.cancel,
      isDestructive: true,
    });
    if (!isWanted) return;
    await run(texts.failedToDelete, async () => ({
      shownId: await deleteSoundPack(id),
      status: texts.deleted(name),
    }));
  };

  const play = async (entry: SoundVariation) => {
    setError('');
    const { key, id, source, path, volume } = entry;
    const change = draft && findPendingSoundFile(draft.changes, key, id);
    const stored = change === undefined && source === 'user' ? await readUserSoundBlob(path) : null;
    const sound = change ?? stored ?? (change === null || source === 'user' ? '' : path);
    if (sound === '') {
      setError(texts.noPreviewSource);
      return;
    }
    const showFailure = (cause?: unknown) => setError(errorMessageOr(cause, texts.unableToPreview));
    await preview.play(pendingSoundFileKey(key, id), sound, volume, showFailure).catch(showFailure);
  };

  const isInactive = isBusy || isLoading;
  const isOwnPack = draft !== null && !draft.pack.isDefault;
  return (
    <section className="vrl-soundpack-panel" aria-label={texts.title}>
      <div className="vrl-soundpack-head">
        <label className="vrl-soundpack-field">
          <span>{texts.activePack}</span>
          <span className="vrl-soundpack-select">
            <select
              disabled={isInactive || packs.length === 0}
              value={draft?.pack.id ?? ''}
              onChange={(event) => void select(event.target.value)}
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
          disabled={isInactive}
          aria-expanded={newName !== null}
          onClick={() => {
            clearTexts();
            setNewName(newName === null ? '' : null);
          }}
        >
          <DecorativeIcon icon={Plus} />
          {texts.createNew}
        </button>
      </div>

      {newName !== null && (
        <form
          className="vrl-soundpack-head"
          onSubmit={(event) => {
            event.preventDefault();
            void create();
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
              onChange={(event) => setNewName(event.target.value)}
            />
          </label>
          <button type="submit" className="vrl-soundpack-button is-main" disabled={isBusy}>
            {texts.createAndSave}
          </button>
          <button
            type="button"
            className="vrl-soundpack-button"
            disabled={isBusy}
            onClick={() => setNewName(null)}
          >
            {common.cancel}
          </button>
        </form>
      )}

      {isOwnPack && (
        <div className="vrl-soundpack-head">
          <label className="vrl-soundpack-field">
            <span>{texts.packName}</span>
            <input
              type="text"
              value={draft.pack.name}
              onChange={(event) => edit(renamePack(draft, event.target.value))}
            />
            <small>{texts.packNameDescription}</small>
          </label>
          <button
            type="button"
            className="vrl-soundpack-button is-main"
            disabled={isInactive || !draft.isDirty}
            onClick={() => void saveIfNeeded()}
          >
            <DecorativeIcon icon={Save} />
            {texts.savePack}
          </button>
        </div>
      )}

      <div className="vrl-soundpack-actions">
        <button
          type="button"
          className="vrl-soundpack-button"
          disabled={isInactive || !draft}
          onClick={() => draft && void exportPack(draft)}
        >
          <DecorativeIcon icon={Download} />
          {texts.export}
        </button>
        <label className="vrl-soundpack-button" aria-disabled={isInactive}>
          <DecorativeIcon icon={FolderInput} />
          {texts.import}
          <input type="file" accept={ARCHIVE_FILES} disabled={isInactive} onChange={importPack} />
        </label>
        {isOwnPack && (
          <button
            type="button"
            className="vrl-soundpack-button is-danger"
            disabled={isInactive}
            onClick={() => void deletePack(draft)}
          >
            <DecorativeIcon icon={Trash2} />
            {texts.deletePack}
          </button>
        )}
        {preview.playingKey && (
          <button type="button" className="vrl-soundpack-button" onClick={stopPreview}>
            {texts.stopPreview}
          </button>
        )}
      </div>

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

      {draft && (
        <SoundList
          draft={draft}
          defaultPack={packs.find(({ isDefault }) => isDefault)}
          isBusy={isBusy}
          playingKey={preview.playingKey}
          onChange={edit}
          onPlay={(entry) => void play(entry)}
          onStop={stopPreview}
        />
      )}

      {!requestConfirmation && (
        <ConfirmationDialog
          dialogId="vrl-soundpack-confirmation-dialog"
          dialog={ownConfirmation.dialog}
          onConfirm={() => ownConfirmation.resolveConfirmation('confirm')}
          onCancel={() => ownConfirmation.resolveConfirmation('cancel')}
        />
      )}
    </section>
  );
}

function errorMessageOr(error: unknown, fallback: string): string {
  return error instanceof Error && error.message ? error.message : fallback;
}

function download(content: Blob, fileName: string): void {
  const link = document.createElement('a');
  link.href = URL.createObjectURL(content);
  link.download = fileName;
  link.rel = 'noopener';
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href));
}
