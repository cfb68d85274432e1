// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test } from 'vitest';
import {
  type Confirmation,
  ConfirmationDialog,
  type ConfirmationRequest,
  useConfirmationDialog,
} from './confirmation-dialog';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
let root: Root;
let confirmation: Confirmation;

function Owner() {
  confirmation = useConfirmationDialog();
  const { dialog, resolveConfirmation } = confirmation;
  return (
    <ConfirmationDialog
      dialogId="confirmation"
      dialog={dialog}
      onConfirm={() => resolveConfirmation('confirm')}
      onCancel={() => resolveConfirmation('cancel')}
      onExtra={() => resolveConfirmation('extra')}
    />
  );
}

beforeEach(async () => {
  root = createRoot(document.body.appendChild(document.createElement('div')));
  await act(async () => root.render(<Owner />));
});
afterEach(async () => {
  await act(async () => root.unmount());
  document.body.replaceChildren();
});

async function ask<Answer>(start: () => Promise<Answer>): Promise<{ answer: Promise<Answer> }> {
  let answer: Promise<Answer> | undefined;
  await act(async () => {
    answer = start();
  });
  return { answer: answer as Promise<Answer> };
}
const askChoice = (request: ConfirmationRequest) =>
  ask(() => confirmation.requestConfirmationChoice(request));
const buttons = () => [...document.querySelectorAll('button')];
const press = (index: number) => act(async () => buttons()[index]?.click());

test('the player answers a question with one of up to three buttons', async () => {
  const { answer } = await askChoice({ message: ' Overwrite? ', confirmLabel: ' ', extraLabel: 'Load' });
  expect(document.getElementById('confirmation')?.textContent).toBe('Overwrite?ConfirmLoadCancel');
  await press(1);
  expect(await answer).toBe('extra');
  expect(document.getElementById('confirmation')).toBeNull();

  const { answer: isConfirmed } = await ask(() =>
    confirmation.requestConfirmation({ message: 'Delete?', extraLabel: ' ', confirmClassName: 'danger' }),
  );
  expect(buttons().map((button) => button.className)).toEqual([
    'vrl-menu-action-button danger',
    'vrl-menu-action-button',
  ]);
  await press(0);
  expect(await isConfirmed).toBe(true);
});

test('a question that nobody can answer any more counts as cancelled', async () => {
  expect(await (await askChoice({ title: 'Empty', message: ' ' })).answer).toBe('cancel');
  expect(buttons()).toEqual([]);

  const first = await askChoice({ message: 'First?' });
  const second = await askChoice({ message: 'Second?' });
  expect(await first.answer).toBe('cancel');
  expect(document.body.textContent).toContain('Second?');
  await act(async () => root.unmount());
  expect(await second.answer).toBe('cancel');
  root = createRoot(document.body);
});
