// @vitest-environment happy-dom
import 'fake-indexeddb/auto';
import { Blob as NodeBlob, File as NodeFile } from 'node:buffer';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { normalizeClientOptions } from '../../../config/client-options-normaliser';
import { PIXELHACK_TILESET_PATH } from '../../../config/tileset-table';
import { startFixtureGame } from '../../app-fixture';
import { appStore } from '../../app-state';
import { requestConfirmationChoice } from '../../dialogs/confirmation-flow';
import { handleAppEscapeKey } from '../../escape-key';
import { setDraftClientOption } from '../draft-client-options';
import { OptionsDialog } from '../options-dialog/options-dialog';
import { openOptionsDialog } from '../options-dialog/options-dialog-flow';
import { updateClientOptions } from '../stored-settings';
import { editTileset } from './tileset-manager-flow';

// With the spy option the real confirmation flow still runs, but a single call can be given a
// canned answer through mockResolvedValueOnce.
vi.mock('../../dialogs/confirmation-flow', { spy: true });

const DAWNHACK = 'assets/3.6/DawnHack.bmp';

/**
 * Read whenever decode runs, so a test can flip it between two saves of the same form.
 */
let isImageReadable = true;
/** Forty tiles of 16 pixels a row. */
let imageSize = { naturalWidth: 640, naturalHeight: 592 };

/**
 * Stands in for the browser's image. The size is copied from imageSize when an instance is made,
 * so a test has to set it before the code under test creates the image.
 */
class FakeImage {
  src = '';
  readonly naturalWidth = imageSize.naturalWidth;
  readonly naturalHeight = imageSize.naturalHeight;
  /**
   * Assigning the handler is what triggers it, one microtask later, whatever src holds. An image
   * therefore reports its size even while isImageReadable is false; only decode fails then.
   */
  set onload(tell: () => void) {
    queueMicrotask(tell);
  }
  async decode(): Promise<void> {
    if (!isImageReadable) throw new Error('no image');
  }
}

beforeEach(() => {
  // Not awaited: IndexedDB handles requests for the same name in order, so a later open waits for
  // the deletion.
  indexedDB.deleteDatabase('vrl-user-tilesets');
  isImageReadable = true;
  vi.stubGlobal('fetch', async () => new Response('', { status: 404 }));
  vi.stubGlobal('Image', FakeImage);
  // The fake database can't hold those of the fake page.
  vi.stubGlobal('Blob', NodeBlob);
  vi.stubGlobal('File', NodeFile);
  let made = 0;
  // Numbered addresses keep the uploads of one test apart, and the count starts again for the next
  // test.
  vi.spyOn(URL, 'createObjectURL').mockImplementation(() => `blob:upload-${++made}`);
  startFixtureGame();
  // Has to come before the dialog opens, so that the manager starts on a built-in tileset. The
  // Escape test relies on this path being the edited one.
  updateClientOptions((options) => normalizeClientOptions({ ...options, tilesetPath: DAWNHACK }));
  render(<OptionsDialog />);
  act(openOptionsDialog);
  click('Manage Tile Sets');
});
afterEach(() => {
  cleanup();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

/**
 * Fetches the state anew at each call, since a state object held across an action would show old
 * values.
 */
const state = () => appStore.getState();
const click = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
const getField = (name: string) => screen.getByLabelText<HTMLInputElement>(name);
const chooseFile = (name: string) =>
  fireEvent.change(document.querySelector('#vrl-tileset-upload-file') as Element, {
    target: { files: [new File(['atlas'], name, { type: 'image/png' })] },
  });
/** Presses the main button and waits until all is stored. */
async function save(name: string): Promise<void> {
  // The async act lets React work through updates that follow the click. Storing can outlast it,
  // hence the wait for the busy flag, which needs the manager to stay open: without one the flag
  // is undefined and the wait times out.
  await act(async () => click(name));
  await vi.waitFor(() => expect(state().tilesetManager?.isBusy).toBe(false));
}

test('an image becomes a tileset that can be chosen, changed and deleted', async () => {
  click('+ Import New Tile Set');
  await save('Create Tile Set');
  expect(screen.getByRole('alert').textContent).toBe('Choose a PNG/BMP/GIF/JPEG tileset file.');
  chooseFile('castle.tiles.png');
  // Only the last extension is dropped, so castle.tiles.png becomes castle.tiles.
  expect(getField('Tile set name').value).toBe('castle.tiles');
  fireEvent.change(getField('Tile set name'), { target: { value: 'Mine (user)' } });
  isImageReadable = false;
  await save('Create Tile Set');
  // The failed attempt must store nothing yet leave the form filled in, because the next save
  // succeeds without choosing the file again.
  expect(screen.getByRole('alert').textContent).toBe('Failed to read tileset image.');
  expect(state().userTilesetRecords).toEqual([]);

  isImageReadable = true;
  await save('Create Tile Set');
  // The field shows the bare name while the record carries the suffix. Typing "Mine (user)" must
  // not lead to a doubled suffix. The tile size follows from the width: 640 pixels at forty tiles
  // a row make 16.
  expect(getField('Tile set name').value).toBe('Mine');
  const [{ id, label, tileSize }] = state().userTilesetRecords;
  expect([label, tileSize]).toEqual(['Mine (user)', 16]);
  expect(screen.getByRole('option', { name: 'Mine (user)' })).toBeDefined();

  fireEvent.change(getField('Tile layout'), { target: { value: '5.0' } });
  fireEvent.change(getField('Tile set name'), { target: { value: 'Yours' } });
  // No file is chosen for this change, so the record must keep its id and its file name.
  await save('Save Tile Set');
  expect(state().userTilesetRecords).toEqual([
    expect.objectContaining({
      id,
      label: 'Yours (user)',
      tileLayoutVersion: '5.0',
      fileName: 'castle.tiles.png',
    }),
  ]);
});

// The last column counts decodes. 24,000 by 20,000 is 480 million points, above the limit of 100
// million, so it is refused before unpacking. The single row is decoded, then fails because 16
// pixels of height are less than nine rows of 16, which is 144.
test.each([
  [
    'that no device could hold',
    { naturalWidth: 24_000, naturalHeight: 20_000 },
    /^This image is far larger/,
    0,
  ],
  ['of a single point', { naturalWidth: 1, naturalHeight: 1 }, /^This image is too small/, 1],
  ['of one row', { naturalWidth: 640, naturalHeight: 16 }, /^This image is too small/, 1],
])('a picture %s is no tileset', async (_, size, message, timesUnpacked) => {
  const usualSize = imageSize;
  imageSize = size;
  // The images are made inside the code under test, so the spy sits on the prototype. It still
  // calls the real method.
  const unpack = vi.spyOn(FakeImage.prototype, 'decode');
  click('+ Import New Tile Set');
  chooseFile('picture.png');
  await save('Create Tile Set');
  // Put back before the assertions, so that a failing one doesn't pass this size on to the next
  // test.
  imageSize = usualSize;
  expect(screen.getByRole('alert').textContent).toMatch(message);
  expect(unpack).toHaveBeenCalledTimes(timesUnpacked);
  expect(state().userTilesetRecords).toEqual([]);
});

test('a deleted tileset is gone from the options too, unless the player thinks better of it', async () => {
  click('+ Import New Tile Set');
  chooseFile('castle.png');
  await save('Create Tile Set');
  // After a successful import the manager edits the new tileset, which is how the test learns its
  // path.
  const path = state().tilesetManager?.editedPath ?? '';
  updateClientOptions((options) => ({ ...options, tilesetPath: path }));

  vi.mocked(requestConfirmationChoice).mockResolvedValueOnce('cancel');
  // The helper serves for deleting too, as that ends with the same busy flag. A cancelled
  // confirmation leaves the record in place.
  await save('Delete castle (user)');
  expect(state().userTilesetRecords).toHaveLength(1);
  vi.mocked(requestConfirmationChoice).mockResolvedValueOnce('confirm');
  await save('Delete castle (user)');
  await vi.waitFor(() => expect(state().userTilesetRecords).toEqual([]));
  // The deleted tileset was the one in use, so both the applied option and the manager have to
  // move to a tileset that exists.
  expect(state().appliedClientOptions.tilesetPath).toBe('assets/3.6/Nevanda.png');
  expect(state().tilesetManager?.editedPath).toBe('assets/3.6/Nevanda.png');
});

test('how a tileset is drawn counts as soon as it is saved, everything else waits for the options dialog', async () => {
  expect(getField('Tile set name').readOnly).toBe(true);
  expect(document.querySelector('#vrl-tileset-upload-file')).toBeNull();
  // An unsaved change in the options dialog, there to show that saving in the manager neither
  // applies nor discards it.
  act(() => setDraftClientOption('gamma', 2.2));
  const removal = (name: string) => screen.getByRole('switch', { name });
  fireEvent.click(removal('Solid chroma key'));
  // The two switches exclude each other: turning one on turns the other off. Until the save this
  // is visible in the form only.
  expect(removal('Background tile removal').getAttribute('aria-checked')).toBe('false');
  expect(state().appliedClientOptions.tilesetBackgroundRemovalMode).toBe('tile');
  await save('Save Tile Settings');
  expect(state().appliedClientOptions).toMatchObject({ tilesetBackgroundRemovalMode: 'solid', gamma: 1.5 });
  expect(state().draftClientOptions.gamma).toBe(2.2);
  expect(state().userTilesetRecords).toEqual([]);

  // Each press closes just the innermost layer: first the tile picker, then the manager, then the
  // options dialog. The last one drops the drafted gamma of 2.2 but keeps the removal mode that
  // was saved.
  const pressEscape = () => act(async () => handleAppEscapeKey());
  click('Click to pick from the atlas');
  await pressEscape();
  expect(state()).toMatchObject({ openTilePicker: null, tilesetManager: { editedPath: DAWNHACK } });
  await pressEscape();
  expect(state()).toMatchObject({ tilesetManager: null, optionsDialogOpen: true });
  await pressEscape();
  expect(state().appliedClientOptions).toMatchObject({ tilesetBackgroundRemovalMode: 'solid', gamma: 1.5 });
});

test('art that needs its backgrounds removed in its own way leaves no choice', () => {
  act(() => editTileset(PIXELHACK_TILESET_PATH));
  for (const name of ['Background tile removal', 'Solid chroma key']) {
    // Both switches are on at once here, which a player can't reach by hand, and being disabled
    // they can't be changed.
    const removal = screen.getByRole<HTMLButtonElement>('switch', { name });
    expect([removal.disabled, removal.getAttribute('aria-checked')]).toEqual([true, 'true']);
  }
});
