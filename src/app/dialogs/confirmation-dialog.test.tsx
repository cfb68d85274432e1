// @vitest-environment happy-dom
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { GlobalConfirmationDialog } from './confirmation-dialog';
import {
  type ConfirmationRequest,
  requestConfirmation,
  requestConfirmationChoice,
} from './confirmation-flow';

// `void` drops the render result, since Vitest gives a meaning to what `beforeEach` returns.
beforeEach(() => void render(<GlobalConfirmationDialog />));
// This unmounts the dialog but leaves the store alone, so each test has to answer its last
// question itself.
afterEach(cleanup);

/**
 * Starts the question inside `act`, so that the dialog is drawn on return. The promise is handed
 * back still open: awaiting it here would wait for a button that nobody has pressed yet.
 */
function ask<Answer>(start: () => Promise<Answer>): Promise<Answer> {
  let answer: Promise<Answer> | undefined;
  act(() => {
    answer = start();
  });
  return answer as Promise<Answer>;
}
const askChoice = (request: ConfirmationRequest) => ask(() => requestConfirmationChoice(request));
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));

test('the player answers a question with one of up to three buttons', async () => {
  const answer = askChoice({ message: ' Overwrite? ', confirmLabel: ' ', extraLabel: 'Load' });
  // The message is trimmed, and the blank confirm label gives way to the default one.
  expect(screen.getByRole('alertdialog').textContent).toBe('Overwrite?ConfirmLoadCancel');
  press('Load');
  expect(await answer).toBe('extra');
  expect(screen.queryByRole('alertdialog')).toBeNull();

  const isConfirmed = ask(() =>
    requestConfirmation({ message: 'Delete?', extraLabel: ' ', isDestructive: true }),
  );
  // The blank extra label leaves only two buttons.
  expect(screen.getAllByRole('button').map((button) => button.className)).toEqual([
    'vrl-menu-action-button vrl-menu-action-destructive',
    'vrl-menu-action-button',
  ]);
  expect(document.querySelector('[data-vrl-first-focus]')?.textContent).toBe('Cancel');
  press('Confirm');
  expect(await isConfirmed).toBe(true);
});

test('a question that nobody can answer any more counts as cancelled', async () => {
  expect(await askChoice({ title: 'Empty', message: ' ' })).toBe('cancel');
  expect(screen.queryAllByRole('button')).toEqual([]);

  // The second question cancels the first before it takes its place, so the first promise doesn't
  // stay open.
  const first = askChoice({ message: 'First?' });
  const second = askChoice({ message: 'Second?' });
  expect(await first).toBe('cancel');
  expect(screen.queryByText('Second?')).not.toBeNull();
  press('Cancel');
  expect(await second).toBe('cancel');
});
