// @vitest-environment happy-dom
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, test } from 'vitest';
import { clearDebugSessionLogs, logDebugSessionEvent } from '../../view/debug-log/debug-session-log';
import { BuildLabel } from './build-label';
import { DebugLogsDialog } from './debug-logs-dialog';

// The stored sessions outlive the components, so they are emptied separately.
afterEach(() => {
  cleanup();
  clearDebugSessionLogs();
});

test('ten presses on the version switch a log on, which can be read and emptied', () => {
  render(
    <>
      <BuildLabel />
      <DebugLogsDialog />
    </>,
  );
  // Looked up anew for every press by the start of its label, since the rest of the label changes
  // with the count.
  const tap = () => fireEvent.click(screen.getByRole('button', { name: /^Build v1/ }));
  // Nine presses stay one below the limit, so there is no toast yet.
  for (let taps = 1; taps <= 9; taps++) tap();
  expect(screen.queryByText('Debug log enabled')).toBeNull();
  expect(screen.getByRole('button', { name: /9 of 10/ })).toBeDefined();
  tap();
  expect(screen.getByText('Debug log enabled')).toBeDefined();
  expect(screen.getByRole('button', { name: /0 of 10/ })).toBeDefined();

  // Logged before the dialog is opened, because an open one reads the list again only on
  // refreshing or clearing.
  logDebugSessionEvent('test', 'a door creaks');
  fireEvent.click(screen.getByText('View debug logs'));
  expect(screen.getByRole('button', { name: / - active$/ })).toBeDefined();
  expect(screen.getByText(/EVENT test: a door creaks/)).toBeDefined();
  // Clearing starts a session of its own, so the old entry is gone but the note about the clearing
  // is there.
  fireEvent.click(screen.getByText('Clear Logs'));
  expect(screen.queryByText(/a door creaks/)).toBeNull();
  expect(screen.getByText(/Stored debug logs cleared by user\./)).toBeDefined();
});
