// @vitest-environment happy-dom
import 'fake-indexeddb/auto';
import { act, cleanup, fireEvent, render, screen, within } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clientOptionDefaults } from '../../../config/client-options';
import { normalizeClientOptions } from '../../../config/client-options-normaliser';
import { startFixtureGame } from '../../app-fixture';
import { appStore } from '../../app-state';
import { resolveConfirmation } from '../../dialogs/confirmation-flow';
import { handleAppEscapeKey } from '../../escape-key';
import { loadClientOptions } from '../client-settings-store';
import { confirmDiscardIfNeeded, saveIfNeeded } from '../sound-packs/sound-pack-flow';
import { updateClientOptions } from '../stored-settings';
import { placeExplanation } from './option-info';
import { OptionsDialog } from './options-dialog';
import { openOptionsDialog } from './options-dialog-flow';
import { listTilesetChoices } from './tileset-choices';

// The spy option keeps the real functions and only wraps them, so a single test can replace one
// result while the others run the true flow.
vi.mock('../sound-packs/sound-pack-flow', { spy: true });

// Each test starts with the dialog open over a fixture game. Every fetch answers 404, so no test
// depends on the network.
beforeEach(() => {
  vi.stubGlobal('fetch', async () => new Response('', { status: 404 }));
  startFixtureGame();
  render(<OptionsDialog />);
  act(openOptionsDialog);
});
afterEach(async () => {
  // They would still come in when the page is gone.
  await vi.waitFor(() => expect(screen.queryByText('Loading sound packs...')).toBeNull());
  cleanup();
  // The stub outlives the unmounting, so nothing that is still mounted can reach the real fetch.
  vi.unstubAllGlobals();
});

const state = () => appStore.getState();
const options = () => screen.getByRole('dialog', { name: 'Vorlith Client Options' });
/**
 * The async act also flushes promise steps that follow the click. The dialog's handlers drop their
 * promises, so there is nothing else to await.
 */
const press = (name: string) => act(async () => fireEvent.click(screen.getByRole('button', { name })));
const goTo = (name: string) => fireEvent.click(screen.getByRole('tab', { name }));
const getSwitch = (name: string) => screen.getByRole<HTMLButtonElement>('switch', { name });
const isOn = (name: string) => getSwitch(name).getAttribute('aria-checked') === 'true';
const change = (name: string, value: string) =>
  fireEvent.change(screen.getByLabelText(name), { target: { value } });

test('edits count when they are confirmed, and are gone when they are cancelled', async () => {
  const { appliedClientOptions: before } = state();
  const edit = () => {
    change('Display mode', 'ascii');
    change('Gamma', '2.2');
    fireEvent.click(getSwitch('Minimap'));
    goTo('Combat');
    change('Blood mist color', '#00ff00');
    fireEvent.click(getSwitch('Damage numbers'));
  };
  edit();
  // The check is for the same object, not an equal one: until Confirm, no edit may even replace
  // the applied options.
  expect(state().appliedClientOptions).toBe(before);
  await press('Cancel');
  expect(state()).toMatchObject({ optionsDialogOpen: false, appliedClientOptions: before });

  act(openOptionsDialog);
  expect(screen.getByRole('tab', { selected: true }).textContent).toBe('Display');
  // Closing copies the applied options back into the draft, so the reopened dialog shows 1.5 and
  // not the 2.2 that was cancelled.
  expect(screen.getByLabelText<HTMLInputElement>('Gamma').value).toBe('1.5');
  edit();
  await press('Confirm');
  expect(state().optionsDialogOpen).toBe(false);
  // Spreading the earlier options makes this check both ways: the five edits arrived, and nothing
  // else changed with them.
  expect(state().appliedClientOptions).toEqual({
    ...before,
    tilesetMode: 'ascii',
    gamma: 2.2,
    minimap: false,
    bloodMistColorHex: '#00ff00',
    damageNumbers: false,
  });
});

test('options that cannot be stored are in force, and the player hears of it until they stand', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  // Every attempt to open the database throws, so storing keeps failing until the mock is
  // restored.
  const opening = vi.spyOn(indexedDB, 'open').mockImplementation(() => {
    throw new DOMException('', 'QuotaExceededError');
  });
  const { locale } = state().appliedClientOptions;
  change('Gamma', '2.2');
  change('Language', 'fi');
  await press('Confirm');
  await vi.waitFor(() => expect(state().confirmation?.title).toBe('Your options are not stored.'));
  expect(state().confirmation?.message).toMatch(/The language stays as it is\.$/);
  // The dialog has closed and the gamma counts although nothing was stored. Confirming applies all
  // options but the language before it tries to store them.
  expect(state()).toMatchObject({ optionsDialogOpen: false, appliedClientOptions: { gamma: 2.2 } });
  expect(state().appliedClientOptions.locale, 'the page would reload and lose them').toBe(locale);
  // Confirming here means trying again. The database still fails, so the loop has to ask a second
  // time.
  act(() => resolveConfirmation('confirm'));
  await vi.waitFor(() => expect(state().confirmation).not.toBeNull());

  opening.mockRestore();
  act(() => resolveConfirmation('confirm'));
  // Reading back from the store shows that the retry really wrote the options. The language may
  // follow only after that.
  await vi.waitFor(async () => expect((await loadClientOptions('')).options).toMatchObject({ gamma: 2.2 }));
  await vi.waitFor(() => expect(state().appliedClientOptions.locale).toBe('fi'));
  expect(state().confirmation).toBeNull();
});

test('what has no effect cannot be changed, and says what would help', () => {
  const explain = (name: string) => {
    fireEvent.click(screen.getByRole('button', { name: `${name}: information` }));
    return screen.getByRole('tooltip').textContent;
  };
  change('Display mode', 'terminal');
  // In terminal mode the switch has to read as off and also be locked.
  expect([isOn('First-person mode'), getSwitch('First-person mode').disabled]).toEqual([false, true]);
  // This option would be active in ascii mode, so the hint blames the display mode instead of
  // naming another option to turn on.
  expect(explain('First-person mode')).toMatch(/character\. Not available in the Terminal display mode\.$/);
  change('Display mode', 'tiles');
  goTo('Mobile');
  expect(explain('Bottom safe zone (portrait)')).toMatch(/ Turn on 'Manual safe zone' first\.$/);
  goTo('Controls');
  expect(explain('Vertical look sensitivity')).toMatch(/ Enable First-person mode in Display first\.$/);
  expect(getSwitch('Invert vertical look').disabled).toBe(true);
  expect(explain('Invert vertical look')).toMatch(/look\. Enable First-person mode in Display first\.$/);
  fireEvent.pointerDown(screen.getByRole('tooltip'));
  expect(screen.queryByRole('tooltip'), 'any click closes it').toBeNull();
  expect(getSwitch('WASD keyboard movement').disabled).toBe(true);
  goTo('Display');
  // The switch changes only the draft, yet the rows in Controls unlock at once: their state is
  // worked out from the working copy, without a Confirm.
  fireEvent.click(getSwitch('First-person mode'));
  goTo('Controls');
  expect(getSwitch('Invert vertical look').disabled).toBe(false);
  expect(getSwitch('WASD keyboard movement').disabled).toBe(false);

  // This sets the options in force directly, with the wall option stored as false, to show that
  // the switch displays the effect and not the stored value.
  act(() => updateClientOptions((all) => ({ ...all, tilesetPath: 'vulture:', darkCorridorWalls367: false })));
  goTo('Compatibility');
  expect(isOn('Legacy dark corridor walls'), 'this art always has them').toBe(true);
  expect(getSwitch('Legacy dark corridor walls').disabled).toBe(true);
  // A disabled fieldset locks the controls inside it without setting their own disabled property,
  // so the check has to look at the fieldset.
  expect(screen.getByLabelText('Grid lines').closest('fieldset')?.disabled).toBe(true);
});

test('Escape closes one layer after the other', async () => {
  // This calls the app's Escape handler directly; no key event is sent through the page.
  const pressEscape = () => act(async () => handleAppEscapeKey());
  await press('Gamma: information');
  await pressEscape();
  expect(screen.queryByRole('tooltip')).toBeNull();
  // Focus returns to the information button, which is looked up while it is still marked as
  // expanded, before the explanation closes.
  expect(document.activeElement?.getAttribute('aria-label')).toMatch(/^Gamma/);
  await press('Reset to Defaults');
  await pressEscape();
  expect(state()).toMatchObject({ resetOptionsConfirmationOpen: false, optionsDialogOpen: true });
  goTo('Sound');
  const create = await screen.findByRole('button', { name: 'Create New Sound Pack' });
  await vi.waitFor(() => expect(create).toHaveProperty('disabled', false));
  await press('Create New Sound Pack');
  // The form closes first because focus lies inside it. Focus then goes back to the create button,
  // so the next Escape falls through to cancelling the dialog.
  await pressEscape();
  expect(screen.queryByLabelText('New sound pack name')).toBeNull();
  expect(document.activeElement).toBe(create);
  await pressEscape();
  expect(state().optionsDialogOpen).toBe(false);
});

test('a reset brings the defaults into force and leaves the dialog open', async () => {
  act(() => updateClientOptions((all) => ({ ...all, gamma: 2, uiFontScale: 1.4 })));
  await press('Reset to Defaults');
  await press('No');
  expect(state().appliedClientOptions.gamma).toBe(2);
  await press('Reset to Defaults');
  await press('Yes');
  const defaults = normalizeClientOptions(clientOptionDefaults);
  // The language is set last, after the asynchronous reset of the sound volumes, so full equality
  // may take a moment.
  await vi.waitFor(() => expect(state().appliedClientOptions).toEqual(defaults));
  expect(state().draftClientOptions).toEqual(defaults);
  expect(within(options()).getByLabelText<HTMLInputElement>('Gamma').value).toBe('1.5');
});

test('sounds that are not saved keep the dialog open', async () => {
  // Saving is refused once and discarding twice, first for Cancel and then for the reset. Later
  // calls run the real functions again.
  vi.mocked(saveIfNeeded).mockResolvedValueOnce(false);
  vi.mocked(confirmDiscardIfNeeded).mockResolvedValueOnce(false).mockResolvedValueOnce(false);
  change('Gamma', '2.2');
  await press('Cancel');
  expect(state().optionsDialogOpen).toBe(true);
  await press('Reset to Defaults');
  await press('Yes');
  // A refused discard ends the reset before it touches any options, so the edited 2.2 survives in
  // the draft.
  expect(state().draftClientOptions.gamma).toBe(2.2);
  await press('Confirm');
  // A failed save leads to the sound tab and leaves the applied gamma at 1.5.
  expect(state()).toMatchObject({ optionsDialogOpen: true, optionsDialogTab: 'sound' });
  expect(state().appliedClientOptions.gamma).toBe(1.5);
});

test('a safe zone shows at the edge of the screen while it is set', () => {
  vi.useFakeTimers();
  goTo('Mobile');
  fireEvent.click(getSwitch('Manual safe zone'));
  change('Right safe zone (landscape)', '37');
  // Once the text is gone, the optional chaining yields undefined rather than null, which the
  // checks below rely on.
  const band = () => screen.queryByText('Right safe zone')?.parentElement;
  expect(band()?.style.getPropertyValue('--vrl-mobile-safe-zone-preview-size')).toBe('37px');
  // The steps of 1199 and 1 ms pin the end of the preview to exactly 1200 ms.
  act(() => vi.advanceTimersByTime(1199));
  expect(band()).toBeDefined();
  act(() => vi.advanceTimersByTime(1));
  expect(band()).toBeUndefined();
  vi.useRealTimers();
});

test('an explanation stands below its button, or above it at the foot of the list', () => {
  const viewport = { width: 390, height: 844 };
  const panel = { width: 310, height: 96 };
  // From 200, a panel 310 wide would end at 510, past the 390 of the screen. It moves left to 390
  // - 310 - 8 = 72 and stands 7 below the button, at 137.
  expect(placeExplanation({ left: 200, top: 100, bottom: 130 }, panel, viewport)).toEqual({
    left: 72,
    top: 137,
  });
  // Below the button it would end at 770 + 7 + 96 = 873, past 844, so it goes above: 740 - 7 - 96
  // = 637. The left edge is held at 8.
  expect(placeExplanation({ left: 4, top: 740, bottom: 770 }, panel, viewport)).toEqual({
    left: 8,
    top: 637,
  });
});

test('tilesets name their layout where a build can draw several', () => {
  const labels = listTilesetChoices('5.0').map(({ label }) => label);
  expect(labels).toEqual(expect.arrayContaining(['Nevanda (3.6.7)', 'Nevanda (5.0)', 'PixelHack (5.0)']));
  // For this build the same art carries no layout in its label.
  expect(listTilesetChoices('3.6.7')).toContainEqual({ value: 'assets/3.6/Nevanda.png', label: 'Nevanda' });
  const offersIsometricArt = (['3.6.7', '5.0', 'slashem'] as const).map((build) =>
    listTilesetChoices(build).some(({ value }) => value.startsWith('vulture:')),
  );
  expect(offersIsometricArt).toEqual([true, true, false]);
});
