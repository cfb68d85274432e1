// @vitest-environment happy-dom
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createDefaultSoundPackRecord, type SoundPackRecord } from '../../../sounds/sound-pack-records';
import { saveSoundPack } from '../../../sounds/sound-pack-save';
import { loadSoundPacks, selectActiveSoundPack } from '../../../sounds/sound-pack-store';
import { startFixtureGame } from '../../app-fixture';
import { requestConfirmation } from '../../dialogs/confirmation-flow';
import { confirmDiscardIfNeeded, saveIfNeeded } from './sound-pack-flow';
import { SoundPackManagerPanel } from './sound-pack-panel';

// Mocked without a factory, the functions of these modules return undefined until a test gives
// them a result. Vitest moves these calls above the imports, so the panel gets the mocks as well.
vi.mock('../../../sounds/sound-pack-store');
vi.mock('../../../sounds/sound-pack-save');
vi.mock('../../dialogs/confirmation-flow');

function createPack(name: string): SoundPackRecord {
  const pack = createDefaultSoundPackRecord(0);
  // Both packs get the same file for this sound, so a reset in "Mine" finds "hit.wav" in the
  // default pack.
  Object.assign(pack.sounds.hit, {
    enabled: true,
    source: 'user',
    path: 'p',
    fileName: 'hit.wav',
    volume: 0.5,
  });
  // The default pack keeps the id it was created with; another pack has its name as id, so "Mine"
  // serves as both.
  return name === 'Default' ? pack : { ...pack, id: name, name, isDefault: false };
}

async function openPanel(activePackId: string): Promise<void> {
  // Has to be set before rendering, because the panel loads the packs as soon as it is mounted.
  vi.mocked(loadSoundPacks).mockResolvedValue({ packs: ['Default', 'Mine'].map(createPack), activePackId });
  startFixtureGame();
  render(<SoundPackManagerPanel />);
  // The rows appear only after loading has given a draft, so finding this label means that the
  // panel is ready.
  await screen.findByText('Hit');
}

const click = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
const selectPack = (name: string) =>
  fireEvent.change(screen.getByRole('combobox'), { target: { value: name } });

// Clears the recorded calls, not the implementations that earlier tests have set.
beforeEach(() => void vi.clearAllMocks());
afterEach(cleanup);

test('edits are kept until they are saved, and given up only when the player agrees', async () => {
  await openPanel('Mine');
  const save = screen.getByRole<HTMLButtonElement>('button', { name: 'Save sound pack' });
  expect(save.disabled).toBe(true);
  fireEvent.change(screen.getByLabelText('Volume for Hit'), { target: { value: 20 } });
  // The player's answer is to keep editing, so the pack must not be switched.
  vi.mocked(requestConfirmation).mockResolvedValueOnce(false);
  selectPack('default-sound-pack');
  await vi.waitFor(() => expect(requestConfirmation).toHaveBeenCalled());
  expect(selectActiveSoundPack).not.toHaveBeenCalled();

  // The failed save keeps the draft and its edits, which lets the same button save them
  // afterwards. The alert shows the error's own message, not the general text.
  vi.mocked(saveSoundPack).mockRejectedValueOnce(new Error("A sound pack named 'Mine' already exists."));
  expect(await saveIfNeeded()).toBe(false);
  expect((await screen.findByRole('alert')).textContent).toContain('already exists');
  vi.mocked(saveSoundPack).mockImplementation(async (pack) => pack);
  fireEvent.click(save);
  expect((await screen.findByRole('status')).textContent).toBe("Saved sound pack 'Mine'.");
  // The slider's 20 has become 20 / 100 = 0.2 in the pack that was handed over.
  expect(vi.mocked(saveSoundPack).mock.lastCall?.[0].sounds.hit.volume).toBe(0.2);
  // Saving has loaded a fresh draft without edits, so the answer comes without a question. Had it
  // asked, the mock would have given undefined.
  expect(await confirmDiscardIfNeeded()).toBe(true);
});

test('a sound gets a file of the player, and goes back to the one it had', async () => {
  await openPanel('Mine');
  const row = screen.getByText('Hit').parentElement as HTMLElement;
  const picker = row.querySelector('input[type="file"]') as HTMLInputElement;
  // A file input does not accept a plain array as its files, so the property is defined anew on
  // this element.
  Object.defineProperty(picker, 'files', { value: [new File(['x'], 'bang.wav')] });
  fireEvent.change(picker);
  expect(row.textContent).toContain('bang.wav (pending save)');
  const press = (text: string) =>
    fireEvent.click(
      [...row.querySelectorAll('button')].find(({ textContent }) => textContent === text) as Element,
    );
  press('Reset');
  // The name comes from the default pack, and the suffix shows that the reset is pending.
  expect(row.textContent).toContain('hit.wav (default)');
  press('Play');
  expect((await screen.findByRole('alert')).textContent).toBe('No preview source available for this sound.');
});

test('of the default pack only switches and volumes can be changed', async () => {
  await openPanel('default-sound-pack');
  expect(screen.queryByText('Replace')).toBeNull();
  expect(screen.queryByText('Delete sound pack')).toBeNull();
  expect(screen.getByLabelText<HTMLInputElement>('Attribution for Hit').readOnly).toBe(true);
  click('Create New Sound Pack');
  // The field opens empty, so creating ends at the check of the name, before anything is stored.
  click('Create and save');
  expect((await screen.findByRole('alert')).textContent).toBe('Provide a sound pack name.');
});
