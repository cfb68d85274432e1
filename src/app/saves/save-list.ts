/*
 * Fills the list of saves in the app's store and deletes saves from it on request. A reading
 * empties the list if it belongs to another build, waits for workers that are still ending, and
 * then asks the catalogue. Readings may overlap, so each takes a number, and only the latest may
 * write its result. A deletion needs the player's consent and the lock on the build, and ends with
 * a new reading.
 */
import { getLocaleStrings } from '../../i18n/locale';
import { describeStorageFault } from '../../runtime/worker/files/storage-faults';
import { waitForEndingWorkers } from '../../view/connection/runtime-worker-bridge';
import { appStore } from '../app-state';
import { requestConfirmationChoice } from '../dialogs/confirmation-flow';
import { showStartScreen } from '../start-screens/start-steps';
import { lockBuildOrExplain, unlockBuild } from './build-lock';
import { deleteSaveFiles, listResumableSaves, type SaveEntry } from './save-catalogue';

/** The number of the latest reading of the list. An earlier one that finishes later is dropped. */
let lastReading = 0;

export async function openResumeScreen(): Promise<void> {
  showStartScreen('resume');
  await readSaveList();
}

export async function readSaveList(): Promise<void> {
  // Taken before the first `await`, so that a reading started later always has the higher number.
  const reading = ++lastReading;
  const { selectedRuntimeVersion, saveEntriesRuntimeVersion } = appStore.getState();
  appStore.setState({ saveListLoading: true });
  // Another build's saves would be started as this build's.
  if (saveEntriesRuntimeVersion !== selectedRuntimeVersion) {
    appStore.setState({ saveEntries: [], saveEntriesRuntimeVersion: selectedRuntimeVersion });
  }
  try {
    // The game just left may still be writing its files.
    await waitForEndingWorkers();
    // Set by the callback while the catalogue goes on with the other databases. A list can
    // therefore come with an error, and of several errors the last one is shown.
    let saveListError: string | null = null;
    const saveEntries = await listResumableSaves(selectedRuntimeVersion, (error) => {
      saveListError = describeStorageFault(error);
    });
    if (reading === lastReading) appStore.setState({ saveEntries, saveListError });
  } finally {
    // An outdated reading must not end the loading state while the latest one is still under way.
    // When the latest fails, the state still ends here.
    if (reading === lastReading) appStore.setState({ saveListLoading: false });
  }
}

export async function deleteSaveWithConfirmation(entry: SaveEntry): Promise<void> {
  const { app, common } = getLocaleStrings();
  const choice = await requestConfirmationChoice({
    title: app.saves.deleteTitle,
    message: app.saves.deleteMessage(entry.displayName),
    confirmLabel: common.delete,
    isDestructive: true,
    cancelLabel: common.cancel,
  });
  if (choice !== 'confirm') return;
  // Asked for after the confirmation, as it may open a dialog of its own when another tab has the
  // build.
  if (!(await lockBuildOrExplain(entry.runtimeVersion))) return;
  try {
    await deleteSaveFiles(entry);
  } finally {
    // Has to happen even on a failure: other tabs would stay shut out, and this tab's next lock
    // would wait for this one to be given back.
    unlockBuild();
  }
  // Read again rather than dropped from the list: a failed deletion must show.
  await readSaveList();
}

export interface SaveSection {
  category: SaveEntry['category'];
  label: string;
  saves: SaveEntry[];
}

export function listResumableSections(entries: readonly SaveEntry[]): SaveSection[] {
  const { sections } = getLocaleStrings().app.saves;
  const resumable = entries.filter((entry) => entry.isResumable);
  // This array sets the order of the sections; the entries keep their own order within each. A
  // section without saves is left out, label and all.
  return (['manual', 'autosave'] as const)
    .map((category) => ({
      category,
      label: sections[category],
      saves: resumable.filter((entry) => entry.category === category),
    }))
    .filter(({ saves }) => saves.length > 0);
}
