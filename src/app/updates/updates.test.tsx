// @vitest-environment happy-dom
import 'fake-indexeddb/auto';
import { act, cleanup, fireEvent, render, screen, within } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { startFixtureGame } from '../app-fixture';
import { appStore } from '../app-state';
import { OptionsDialog } from '../settings/options-dialog/options-dialog';
import { openOptionsDialog, selectOptionsTab } from '../settings/options-dialog/options-dialog-flow';
import { updateClientOptions } from '../settings/stored-settings';
import { VariantScreen } from '../start-screens/variant-screen';
import { useLaunchReleaseCheck } from './release-check';
import { UpdateDialog } from './update-dialog';

// Hoisted above the imports, because KNOWS_RELEASES is a constant that is settled when its module
// loads. Stubs set in beforeEach would come too late for it.
vi.hoisted(() => {
  vi.stubEnv('VITE_RELEASE_REPOSITORY_OWNER', 'someone');
  vi.stubEnv('VITE_RELEASE_REPOSITORY_NAME', 'client');
  vi.stubEnv('VITE_RELEASES_API_URL', 'https://releases.test');
});

/**
 * Holds one sample of each thing the notes must handle: a comment that must vanish, one web link
 * that stays a link, a script link and a relative link that must not, a table, a raw image tag
 * that must not become an element, and a Markdown image of which only the text remains.
 */
const NOTES = `
<!-- made by a script -->
[The list](https://releases.test/list) and [a trap](javascript:alert(1)) and [a page](/somewhere)

| Build | Size |
| ----- | ---- |
| 5.0   | 4 MB |

<img src="x" onerror="alert(1)">

![A picture](https://releases.test/picture.png)
`;

const release = (tag_name: string, more = {}) => ({ tag_name, ...more });
/**
 * One entry for each request to the release feed, in the order they were made. Calling an entry
 * answers that request, and the length tells how many were sent. The answer is given inside act,
 * so the page is up to date when the awaited call returns.
 */
const answers: ((feed: unknown) => Promise<void>)[] = [];

beforeEach(() => {
  answers.length = 0;
  vi.stubGlobal('fetch', (address: URL) => {
    // Requests to other hosts fail as if offline and are not counted. The address must be a URL
    // object, since a plain string has no hostname and would be rejected too.
    if (address.hostname !== 'releases.test') return Promise.reject(new TypeError('Offline'));
    return new Promise((resolve) => {
      answers.push((feed) => act(async () => resolve(Response.json(feed))));
    });
  });
  startFixtureGame();
  // Set back to false, so that startClient can raise the flag after the page has been rendered.
  appStore.setState({ characterCreationConfig: null, startupInitOptionsHydrated: false });
});
afterEach(() => {
  cleanup();
  // Takes back the stubbed fetch only. The environment stays as it was stubbed, for every test.
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

function Page() {
  useLaunchReleaseCheck();
  return (
    <>
      <UpdateDialog />
      <VariantScreen />
      <OptionsDialog />
    </>
  );
}

const startClient = () => {
  render(<Page />);
  act(() => appStore.setState({ startupInitOptionsHydrated: true, startScreensShownOnce: true }));
};
/**
 * Looks at the class because a dialog can be in the document without being visible. The ids come
 * in document order, which is the order of the dialogs in Page.
 */
const listDialogs = () =>
  screen
    .queryAllByRole('dialog')
    .flatMap(({ id, className }) => (className.includes('is-visible') ? id : []));
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));

test('at the start the newer releases take the place of the first screen, until later', async () => {
  startClient();
  expect(listDialogs()).toEqual(['character-setup-dialog-variant']);
  // The running version counts as v1.5.0, so both releases are newer: the title says 2, and the
  // first of them is named as the latest.
  await answers[0]([
    release('v1.6.0', { html_url: 'https://releases.test/v1.6.0', body: NOTES }),
    release('v1.5.1', { html_url: 'javascript:alert(1)' }),
  ]);
  expect(listDialogs()).toEqual(['vrl-startup-update-dialog']);
  // The answer outlives the step: the dialog goes while the step is "create" and returns with
  // "variant", without a second request.
  act(() => appStore.setState({ startupStep: 'create' }));
  expect(listDialogs(), 'it waits while a character is made').toEqual([]);
  act(() => appStore.setState({ startupStep: 'variant' }));
  const dialog = screen.getByRole('dialog', {
    name: '2 newer game versions are available. Would you like to update?',
  });
  expect(dialog.textContent).toContain('Current version: v1.5.0Latest GitHub release: v1.6.0');

  press('More Details');
  // The code for the notes is fetched first.
  await within(dialog).findByRole('table', {}, { timeout: 10_000 });
  // Of the four addresses that could become links here, the release's own page and "The list" are
  // left. The script address and the relative one in the notes lose their links.
  const links = within(dialog).getAllByRole<HTMLAnchorElement>('link');
  expect(links.map(({ textContent }) => textContent)).toEqual(['v1.6.0', 'The list']);
  expect(links.every(({ rel, target }) => rel === 'noopener noreferrer' && target === '_blank')).toBe(true);
  expect(dialog.querySelector('img')).toBeNull();
  expect(dialog.textContent).toContain('A picture');
  expect(dialog.textContent).not.toContain('made by a script');

  fireEvent.click(screen.getByRole('checkbox'));
  expect(dialog.textContent).toContain('Startup release notifications are now off.');
  // Both copies must change. If the draft still said true, applying it later would turn the
  // notifications on again.
  const { appliedClientOptions, draftClientOptions } = appStore.getState();
  expect([appliedClientOptions, draftClientOptions]).toEqual([
    expect.objectContaining({ showVersionNotificationsOnLaunch: false }),
    expect.objectContaining({ showVersionNotificationsOnLaunch: false }),
  ]);

  press('Later');
  expect(listDialogs()).toEqual(['character-setup-dialog-variant']);
});

// Each body nests 2500 levels deep: one quote mark, list dash or pair of bold marks makes one
// level. Notes this deep must still show their text.
test.each([
  ['quotes', `${'>'.repeat(2500)} The end`],
  ['lists', `${'- '.repeat(2500)}The end`],
  ['bold words', `The end ${'**a '.repeat(2500)}${' b**'.repeat(2500)}`],
])('notes with thousands of %s in each other are cut', async (_, body) => {
  startClient();
  await answers[0]([release('v1.6.0', { body })]);
  press('More Details');
  const notes = await screen.findByText(/The end/, {}, { timeout: 10_000 });
  // Searches all ancestors, so the text may not stand inside an is-plain element at any depth.
  expect(notes.closest('.is-plain')).toBeNull();
});

test('a player who wants no news, or has begun to play, is not disturbed', async () => {
  updateClientOptions((options) => ({ ...options, showVersionNotificationsOnLaunch: false }));
  startClient();
  // Turning the option on after the start must not make up for the skipped check, hence no request
  // at all.
  act(() => updateClientOptions((options) => ({ ...options, showVersionNotificationsOnLaunch: true })));
  expect(answers).toHaveLength(0);

  // Unmounts the first page but leaves the store, so the second start finds the option on and does
  // send a request.
  cleanup();
  startClient();
  // The game begins while the request is still open. Its answer must then be dropped, not kept for
  // later: leaving the game shows the first screen, and no new request follows.
  act(() => appStore.setState({ characterCreationConfig: { mode: 'random', playMode: 'normal' } }));
  await answers[0]([release('v1.6.0')]);
  act(() => appStore.setState({ characterCreationConfig: null }));
  expect(listDialogs()).toEqual(['character-setup-dialog-variant']);
  expect(answers).toHaveLength(1);
});

test('the options dialog checks when it is asked to, and a failure forgets nothing', async () => {
  // With the launch check off, answers[0] belongs to the first press of the button.
  updateClientOptions((options) => ({ ...options, showVersionNotificationsOnLaunch: false }));
  startClient();
  act(openOptionsDialog);
  act(() => selectOptionsTab('updates'));
  const panel = screen.getByRole('tabpanel');
  expect(panel.textContent).toContain('Press Check for Updates');

  press('Check for Updates');
  // The same button under its changed label. The second press must not send another request.
  press('Checking...');
  expect(answers).toHaveLength(1);
  await answers[0]([release('v1.6.0')]);
  expect(panel.textContent).toContain('A newer game version is available.');
  expect(
    within(panel)
      .getAllByRole('listitem')
      .map(({ textContent }) => textContent),
  ).toEqual(['v1.6.0']);
  // A manual check that finds something also opens the startup dialog, behind the options.
  expect(listDialogs()).toEqual(['vrl-startup-update-dialog', 'vrl-client-options-dialog']);

  press('Check for Updates');
  // Valid JSON, but no list of releases, so it fails on its content and not on parsing.
  await answers[1]('nonsense');
  expect(panel.textContent).toContain('GitHub release check failed: GitHub releases response was invalid.');
  expect(panel.textContent).not.toContain('Latest GitHub release');
  // The failure clears the versions on the page, yet the earlier finding and its dialog stay.
  expect(appStore.getState()).toMatchObject({
    launchReleaseCheckResult: { latestVersion: 'v1.6.0' },
    startupUpdateDialogVisible: true,
  });

  press('Check for Updates');
  // Equal to the running version, so nothing is newer: a successful check, unlike the failed one,
  // does withdraw the startup dialog.
  await answers[2]([release('v1.5.0')]);
  expect(panel.textContent).toContain('You already have the newest game version.');
  expect(listDialogs()).toEqual(['character-setup-dialog-variant', 'vrl-client-options-dialog']);
});
