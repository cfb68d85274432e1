import { getLocaleStrings } from '../../../i18n/locale';
import { collapseText } from '../../../sounds/sound-effects';
import { sanitizeSoundPackFileName } from '../../../sounds/sound-file-paths';
import { exportSoundPackArchive } from '../../../sounds/sound-pack-export';
import { importSoundPackArchive } from '../../../sounds/sound-pack-import';
import type { SoundPackRecord } from '../../../sounds/sound-pack-records';
import { saveSoundPack } from '../../../sounds/sound-pack-save';
import {
  createSoundPack,
  deleteSoundPack,
  loadSoundPacks,
  selectActiveSoundPack,
} from '../../../sounds/sound-pack-store';
import { appStore } from '../../app-state';
import { requestConfirmation } from '../../dialogs/confirmation-flow';
import { createDraft, type SoundPackDraft } from './sound-pack-draft';

// What the player does with sound packs. The panel's state lasts as long as the options dialog.

export interface SoundPackPanelState {
  packs: readonly SoundPackRecord[];
  /** The shown pack with the player's edits; null while there is none. */
  draft: SoundPackDraft | null;
  isLoading: boolean;
  /** Something is being stored, deleted, exported or imported. */
  isBusy: boolean;
  /** What has failed. */
  error: string;
  /** What has succeeded. */
  status: string;
  /** How much of the pack that is being imported is unpacked, in percent; null without one. */
  unpackedPercent: number | null;
  /** The name of the pack that is to be created; null while its field is closed. */
  newName: string | null;
}

const NO_TEXTS = { error: '', status: '' };

const getTexts = () => getLocaleStrings().app.soundPack;
const getPanel = () => appStore.getState().soundPackPanel;

/** Nothing while the options dialog is closed. */
export function changeSoundPackPanel(changes: Partial<SoundPackPanelState>): void {
  appStore.setState(({ soundPackPanel }) => ({
    soundPackPanel: soundPackPanel && { ...soundPackPanel, ...changes },
  }));
}

/** Reads the packs when the panel is shown for the first time. */
export function openSoundPackPanel(): void {
  if (getPanel()) return;
  appStore.setState({
    soundPackPanel: {
      packs: [],
      draft: null,
      isLoading: false,
      isBusy: false,
      ...NO_TEXTS,
      unpackedPercent: null,
      newName: null,
    },
  });
  void reloadFromStorage();
}

export function closeSoundPackPanel(): void {
  appStore.setState({ soundPackPanel: null });
}

/** Shows the given pack, else the active one. */
export async function reloadFromStorage(preferredId?: string): Promise<void> {
  changeSoundPackPanel({ isLoading: true });
  try {
    const { packs, activePackId } = await loadSoundPacks();
    showPack(packs, preferredId ?? activePackId);
  } catch (cause) {
    changeSoundPackPanel({ error: errorMessageOr(cause, getTexts().failedToLoadIndexedDb) });
  } finally {
    changeSoundPackPanel({ isLoading: false });
  }
}

function showPack(packs: readonly SoundPackRecord[], id: string): void {
  const shown = packs.find((pack) => pack.id === id) ?? packs[0];
  changeSoundPackPanel({ packs, draft: createDraft(shown), newName: null });
}

/** Returns whether it succeeded; if not, the panel says why. `work` gives the pack to show, if it changed the stored ones. */
async function runTask(
  failureText: string,
  work: () => Promise<{ shownId?: string; status: string }>,
): Promise<boolean> {
  changeSoundPackPanel({ isBusy: true, ...NO_TEXTS });
  try {
    const { shownId, status } = await work();
    if (shownId) await reloadFromStorage(shownId);
    changeSoundPackPanel({ status });
    return true;
  } catch (cause) {
    changeSoundPackPanel({ error: errorMessageOr(cause, failureText) });
    return false;
  } finally {
    changeSoundPackPanel({ isBusy: false });
  }
}

/** False when saving failed. */
export async function saveIfNeeded(): Promise<boolean> {
  const draft = getPanel()?.draft;
  if (!draft?.isDirty) return true;
  const texts = getTexts();
  return runTask(texts.failedToSave, async () => {
    const { id, name } = await saveSoundPack(draft.pack, draft.changes);
    return { shownId: id, status: texts.saved(name) };
  });
}

/** False when the player wants to go on editing. */
export async function confirmDiscardIfNeeded(): Promise<boolean> {
  if (!getPanel()?.draft?.isDirty) return true;
  const texts = getTexts();
  return requestConfirmation({
    title: texts.discardChangesTitle,
    message: texts.discardChangesMessage,
    confirmLabel: texts.discard,
    cancelLabel: texts.keepEditing,
    isDestructive: true,
  });
}

export function editPack(draft: SoundPackDraft): void {
  changeSoundPackPanel({ draft, ...NO_TEXTS });
}

export async function selectPack(id: string): Promise<void> {
  const panel = getPanel();
  if (!panel || id === '' || id === panel.draft?.pack.id || !(await confirmDiscardIfNeeded())) return;
  changeSoundPackPanel(NO_TEXTS);
  try {
    await selectActiveSoundPack(id);
    showPack(panel.packs, id);
  } catch (cause) {
    await reloadFromStorage();
    changeSoundPackPanel({ error: errorMessageOr(cause, getTexts().failedToSelectRequested) });
  }
}

/** The focus goes back to the button that has opened the field for the name. */
export function leaveNewPack(): void {
  document.querySelector<HTMLElement>('.vrl-soundpack-head [aria-expanded="true"]')?.focus();
  changeSoundPackPanel({ newName: null, ...NO_TEXTS });
}

export async function createPack(): Promise<void> {
  const texts = getTexts();
  const name = collapseText(getPanel()?.newName);
  if (name === '') {
    changeSoundPackPanel({ error: texts.provideName });
    return;
  }
  if (!(await confirmDiscardIfNeeded())) return;
  await runTask(texts.failedToCreate, async () => {
    const pack = await createSoundPack(name);
    return { shownId: pack.id, status: texts.created(pack.name) };
  });
}

export async function exportPack({ pack, changes }: SoundPackDraft): Promise<void> {
  const texts = getTexts();
  await runTask(texts.failedToExportZip, async () => {
    download(
      await exportSoundPackArchive(pack, changes),
      `${sanitizeSoundPackFileName(pack.name)}.soundpack.zip`,
    );
    return { status: texts.exported(pack.name) };
  });
}

export async function importPack(file: File): Promise<void> {
  if (!(await confirmDiscardIfNeeded())) return;
  const texts = getTexts();
  changeSoundPackPanel({ unpackedPercent: 0 });
  await runTask(texts.failedToImportZip, async () => {
    const onProgress = (share: number) => changeSoundPackPanel({ unpackedPercent: Math.floor(share * 100) });
    const pack = await importSoundPackArchive(file, { onProgress });
    return { shownId: pack.id, status: texts.imported(pack.name) };
  });
  changeSoundPackPanel({ unpackedPercent: null });
}

export async function deletePack({ pack: { id, name } }: SoundPackDraft): Promise<void> {
  const { common } = getLocaleStrings();
  const texts = getTexts();
  const isWanted = await requestConfirmation({
    title: texts.deleteTitle,
    message: texts.deleteMessage(name),
    confirmLabel: common.delete,
    cancelLabel: common.cancel,
    isDestructive: true,
  });
  if (!isWanted) return;
  await runTask(texts.failedToDelete, async () => ({
    shownId: await deleteSoundPack(id),
    status: texts.deleted(name),
  }));
}

export function errorMessageOr(error: unknown, fallback: string): string {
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
