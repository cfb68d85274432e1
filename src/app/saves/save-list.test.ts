// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import { appStore, createAppState } from '../app-state';
import { requestConfirmationChoice } from '../dialogs/confirmation-flow';
import { deleteSaveFiles, listResumableSaves, type SaveEntry } from './save-catalogue';
import { deleteSaveWithConfirmation, listResumableSections, openResumeScreen } from './save-list';

vi.mock('../dialogs/confirmation-flow');
vi.mock('./save-catalogue', () => ({ listResumableSaves: vi.fn(), deleteSaveFiles: vi.fn() }));

function createSave(name: string, changes: Partial<SaveEntry> = {}): SaveEntry {
  return {
    runtimeVersion: '3.6.7',
    key: `manual:${name}`,
    name,
    displayName: name,
    displayPlayMode: null,
    initOptions: [],
    category: 'manual',
    isResumable: true,
    timestamp: new Date(0),
    dateFormatted: '',
    files: [],
    ...changes,
  };
}

const shownNames = () => appStore.getState().saveEntries.map((save) => save.name);

beforeEach(() => {
  vi.clearAllMocks();
  // With `true` the state is replaced, not merged, so nothing of the test before is left in it.
  appStore.setState(createAppState(), true);
});

test('the list never shows the saves of another build', async () => {
  vi.mocked(listResumableSaves).mockResolvedValueOnce([createSave('Tarn')]);
  await openResumeScreen();
  expect(shownNames()).toEqual(['Tarn']);

  // The promise runs its function at once, so `finishSlowReading` is the real resolver before the
  // reading even begins.
  let finishSlowReading: (saves: SaveEntry[]) => void = () => {};
  vi.mocked(listResumableSaves).mockReturnValueOnce(
    new Promise((resolve) => {
      finishSlowReading = resolve;
    }),
  );
  appStore.setState({ selectedRuntimeVersion: '5.0' });
  const slow = openResumeScreen();
  // Checked without waiting for `slow`: the old build's saves must go before the reading first
  // pauses, not when it ends.
  expect(shownNames()).toEqual([]);

  vi.mocked(listResumableSaves).mockResolvedValueOnce([createSave('Hilda')]);
  appStore.setState({ selectedRuntimeVersion: 'slashem' });
  await openResumeScreen();
  // The slow reading ends last but is no longer the latest, so Merlin must not replace Hilda.
  finishSlowReading([createSave('Merlin')]);
  await slow;
  expect(shownNames()).toEqual(['Hilda']);
  expect(appStore.getState().saveListLoading).toBe(false);
});

test('after a deletion the list shows what is really left', async () => {
  const save = createSave('Tarn');
  // Each reading returns the save again, as if its deletion had failed.
  vi.mocked(listResumableSaves).mockResolvedValue([save]);
  await openResumeScreen();

  // The answers are used up in order: the first attempt is cancelled and must delete nothing, the
  // second goes through.
  vi.mocked(requestConfirmationChoice).mockResolvedValueOnce('cancel').mockResolvedValueOnce('confirm');
  await deleteSaveWithConfirmation(save);
  expect(deleteSaveFiles).not.toHaveBeenCalled();
  await deleteSaveWithConfirmation(save);
  expect(deleteSaveFiles).toHaveBeenCalledWith(save);
  expect(shownNames()).toEqual(['Tarn']);
});

test('only what can be resumed is offered, saved games first', () => {
  // The autosave is given first on purpose: the order of the sections must not depend on that of
  // the entries.
  const sections = listResumableSections([
    createSave('Autosaved', { category: 'autosave' }),
    createSave('Lost', { isResumable: false }),
    createSave('Saved'),
  ]);
  expect(sections.map(({ label, saves }) => [label, ...saves.map((save) => save.name)])).toEqual([
    ['Manual Saves', 'Saved'],
    ['Autosaves', 'Autosaved'],
  ]);
});
