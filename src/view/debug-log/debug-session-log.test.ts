// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { formatDebugLogMessage, formatDebugSession } from './debug-log-text';
import {
  clearDebugSessionLogs,
  listDebugSessions,
  logDebugSessionEvent,
  startDebugSessionLog,
} from './debug-session-log';
import { DEBUG_SESSION_LOG_STORAGE_KEY } from './debug-session-store';

/**
 * Set before any session starts, because the hooks are installed once and keep the console
 * function that they find. A spy set later would replace the hook, and nothing would be recorded.
 */
const output = vi.spyOn(console, 'warn').mockImplementation(() => {});

beforeEach(() => localStorage.clear());
// Also forgets the active session, without which the next test's startDebugSessionLog would return
// at once.
afterEach(clearDebugSessionLogs);

/**
 * New sessions are put in front, so the first is the latest.
 */
const getLatest = () => listDebugSessions()[0];
const getMessages = () => getLatest().entries.map(({ message }) => message);

test('what the console shows is kept from the start of a session on, the newest lines of it', () => {
  console.warn('before');
  expect(listDebugSessions()).toEqual([]);
  startDebugSessionLog({ buildLabel: ' v1 ' });
  console.warn('low', { hp: 3 });
  // An assertion that holds leaves no entry, as the next check shows.
  console.assert(true, 'fine');
  expect(getMessages()).toEqual(['Session started for v1', 'low {"hp":3}']);
  expect(output).toHaveBeenLastCalledWith('low', { hp: 3 });

  // The 2 entries from before and these 320 make 322, so the two oldest fall out and '1' comes
  // first. The empty source is stored as 'app'.
  for (let line = 1; line <= 320; line++) logDebugSessionEvent('', line);
  expect([getMessages().length, getMessages()[0], getMessages().at(-1)]).toEqual([320, '1', '320']);
  expect(getLatest().entries[0]).toMatchObject({ level: 'event', source: 'app' });
});

test('a session that the page did not close counts as a crash, and only six are kept', () => {
  for (let run = 1; run <= 7; run++) {
    startDebugSessionLog({ buildLabel: `run ${run}` });
    // Plays a page that dies: clearing forgets the active session but empties the store too, so
    // the text is saved before and put back after, with the session still open in it.
    const stored = localStorage.getItem(DEBUG_SESSION_LOG_STORAGE_KEY) ?? '';
    clearDebugSessionLogs();
    localStorage.setItem(DEBUG_SESSION_LOG_STORAGE_KEY, stored);
  }
  const sessions = listDebugSessions();
  expect(sessions.map(({ buildLabel }) => buildLabel)).toEqual([7, 6, 5, 4, 3, 2].map((run) => `run ${run}`));
  // Runs 2 to 6 were closed by the start that followed each; run 7 is closed by listDebugSessions,
  // as no session is active then.
  expect(sessions.every(({ closeReason }) => closeReason === 'abrupt-stop')).toBe(true);
});

test('a player who stays on the page after all is recorded further', () => {
  startDebugSessionLog();
  window.dispatchEvent(new Event('beforeunload'));
  expect(getLatest()).toMatchObject({ closeReason: 'beforeunload', endedAt: expect.any(String) });
  // Any entry after beforeunload opens the session again.
  console.warn('still here');
  expect(getLatest()).toMatchObject({ closeReason: 'active', endedAt: null });

  window.dispatchEvent(new Event('pagehide'));
  // Dropped, since a hidden page records nothing, so the session stays closed.
  console.warn('too late');
  expect(getLatest().closeReason).toBe('pagehide');
  window.dispatchEvent(new Event('pageshow'));
  console.warn('back');
  // A plain Event has no persisted field, hence the undefined. 'too late' is missing between the
  // two.
  expect(getMessages().slice(-2)).toEqual(['persisted=undefined', 'back']);
});

test('an unreadable store is empty, and a session with missing fields can be read', () => {
  // The version alone makes this store unreadable; its session would be complete enough.
  localStorage.setItem(DEBUG_SESSION_LOG_STORAGE_KEY, '{"version":2,"sessions":[{"id":"a","entries":[]}]}');
  expect(listDebugSessions()).toEqual([]);
  localStorage.setItem(
    DEBUG_SESSION_LOG_STORAGE_KEY,
    '{"version":1,"sessions":[7,{"id":"b"},{"id":"a","entries":[null,{"level":"warn"}]}]}',
  );
  // Of the three, the number and the session without entries are left out.
  expect(listDebugSessions().map(formatDebugSession)).toEqual([
    expect.stringMatching(/^Session: a\nBuild: unknown/),
  ]);
});

test('any value becomes one short line', () => {
  const shared = { a: 1 };
  const button = document.createElement('button');
  let message = '';
  button.addEventListener('click', (event) => {
    message = formatDebugLogMessage([event]);
  });
  button.click();
  expect(message).toBe('[Event click target=button]');
  // Makes JSON.stringify throw, so that the fallback to the object's type is reached.
  const failing = { toJSON: () => JSON.parse('{') };
  const cases: [unknown[], string][] = [
    [[], '(empty)'],
    [[' a\n\tb ', null, undefined, 4n], 'a b null undefined 4'],
    [[{ one: shared, two: shared }], '{"one":{"a":1},"two":"[Circular]"}'],
    [[{ run: () => {} }], '{"run":"[Function run]"}'],
    [[failing], '[object Object]'],
    [['x'.repeat(900)], 'x'.repeat(900)],
    [['x'.repeat(901)], `${'x'.repeat(900)}...`],
  ];
  // In the cases above, a shared object counts as circular the second time even without a cycle,
  // and 900 characters are the longest text that stays whole.
  for (const [values, text] of cases) expect(formatDebugLogMessage(values)).toBe(text);
});
