// @vitest-environment happy-dom
import { cleanup, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { BrokenPage } from './broken-page';
import { ErrorBoundary } from './error-boundary';

afterEach(() => {
  cleanup();
  vi.restoreAllMocks();
});

function Broken(): never {
  throw new Error('no such tile');
}

test('an interface that cannot be drawn says so, and offers to load the page again', async () => {
  // React reports errors from drawing on the console even when a boundary catches them; this keeps
  // the test's output quiet.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // The spy counts the call and keeps the page from really loading again.
  const reload = vi.spyOn(location, 'reload').mockImplementation(() => {});
  render(
    <ErrorBoundary fallback={(reason) => <BrokenPage reason={reason} />}>
      <Broken />
    </ErrorBoundary>,
  );
  expect(screen.getByRole('alertdialog').textContent).toContain('no such tile');
  screen.getByRole('button', { name: 'Reload the page' }).click();
  // Waits and retries, so the reload need not come within the click itself.
  await vi.waitFor(() => expect(reload).toHaveBeenCalledOnce());
});
