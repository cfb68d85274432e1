// @vitest-environment happy-dom
import { act, cleanup, fireEvent, render, screen, within } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { appStore, createAppState } from '../../app-state';
import { handleAppEscapeKey } from '../../escape-key';
import { RunDetailDialog } from './run-detail-dialog';
import { createRunSnapshot, createTimelineEvent, createTopScoreEntry } from './run-fixture';
import { loadTopScoreEntries } from './top-score-ledger';
import { TopScoresDialog } from './top-scores-dialog';
import { openTopScores } from './top-scores-flow';

// Only the ledger is replaced, so each test decides what a reading gives, while the flow, the
// store and the dialogs are the real ones.
vi.mock('./top-score-ledger', () => ({ loadTopScoreEntries: vi.fn() }));

beforeEach(() => {
  // `true` replaces the whole state instead of merging into it, so no open dialog or sort key is
  // carried over from the test before.
  appStore.setState(createAppState(), true);
  render(
    <>
      <TopScoresDialog />
      <RunDetailDialog />
    </>,
  );
});

afterEach(cleanup);

const press = (name: string | RegExp) => fireEvent.click(screen.getByRole('button', { name }));
const listNames = () => screen.getAllByRole('heading', { level: 3 }).map(({ textContent }) => textContent);

test('a player looks through the list and follows one run', async () => {
  const timeline = [
    createTimelineEvent('location', 1, { label: 'Reached new depth' }),
    createTimelineEvent('kill', 20, { label: 'Enemy defeated', summary: 'You kill the newt!' }),
    createTimelineEvent('death', 50, { label: 'Run ended' }),
  ];
  // Points fall from 100 to 89 while turns rise from 0 to 11, so sorting by turns turns the score
  // order around. Twelve runs fill one page of ten and leave two for the next.
  const entries = Array.from({ length: 12 }, (_, index) =>
    createTopScoreEntry(
      { name: `Hero ${index + 1}`, points: String(100 - index), turns: String(index) },
      { id: String(index), rank: index + 1, detail: createRunSnapshot({ timeline }) },
    ),
  );
  vi.mocked(loadTopScoreEntries).mockResolvedValue(entries);
  await openTopScores('5.0');

  expect(await screen.findAllByText('Open run breakdown')).toHaveLength(10);
  press('Next');
  expect(listNames()).toEqual(['Hero 11', 'Hero 12']);
  // Sorting also goes back to the first page, so the runs with 11 and 10 turns now lead.
  press('Turns');
  expect(listNames().slice(0, 2)).toEqual(['Hero 12', 'Hero 11']);

  fireEvent.click(screen.getAllByText('Open run breakdown')[0]);
  // The rank in the title is that of the score, not the position in the list: Hero 12 stands first
  // here and is still #12.
  const run = within(screen.getByRole('dialog', { name: '#12 Hero 12' }));
  expect(run.getByText('Run ended')).toBeDefined();
  fireEvent.focus(run.getByRole('button', { name: 'Kills at Turn 20' }));
  expect(run.getByText('You kill the newt!')).toBeDefined();

  // Pressing the filter takes the kill out of the timeline and leaves the other events.
  fireEvent.click(run.getByRole('button', { name: /^Kills ?1$/ }));
  expect(run.queryByRole('button', { name: 'Kills at Turn 20' })).toBeNull();
  expect(run.getByText('Run ended')).toBeDefined();

  const { topScores } = appStore.getState();
  expect([topScores.runtimeVersion, topScores.openEntry?.name]).toEqual(['5.0', 'Hero 12']);
  // The first Escape closes only the run, and the second one the list beneath it.
  act(() => void handleAppEscapeKey());
  expect(appStore.getState().topScores).toMatchObject({ runtimeVersion: '5.0', openEntry: null });
  act(() => void handleAppEscapeKey());
  expect(appStore.getState().topScores.runtimeVersion).toBeNull();
});

test('says why there is no list, and never shows that of another build', async () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  // Filled in as soon as the promise below is created, since its executor runs at once. Calling it
  // ends the first reading.
  let finishSlowReading: (entries: never[]) => void = () => {};
  vi.mocked(loadTopScoreEntries).mockReturnValueOnce(
    new Promise((resolve) => {
      finishSlowReading = resolve;
    }),
  );
  const slow = openTopScores('3.6.7');
  vi.mocked(loadTopScoreEntries).mockRejectedValueOnce(new Error('The disk is full.'));
  await openTopScores('5.0');
  // The older reading now ends last, with an empty list and no error. If it were not dropped, it
  // would wipe out the message checked below.
  finishSlowReading([]);
  await slow;
  expect((await screen.findByRole('alert')).textContent).toBe('The disk is full.');
  expect(warn).toHaveBeenCalledWith('Failed to load top scores:', expect.any(Error));
  warn.mockRestore();
});
