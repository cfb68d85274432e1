// @vitest-environment happy-dom
import { act, cleanup, fireEvent, render, screen, within } from '@testing-library/react';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { appStore, createAppState, getStartupInitOptionEntries } from '../app-state';
import { CreateScreen } from './create-screen';
import { RandomScreen } from './random-screen';

beforeEach(() => {
  const hydrated = {
    clientOptionsHydrated: true,
    characterPreferencesHydrated: true,
    startupInitOptionsHydrated: true,
  };
  // The store outlives a test, so a fresh state is laid over it; otherwise the options set in one
  // test would reach the next.
  appStore.setState({
    ...createAppState(),
    ...hydrated,
    startupStep: 'create',
    initOptionsPanelExpanded: true,
  });
  // Both screens are mounted, and the step in the store decides which of them is open.
  render(
    <>
      <RandomScreen />
      <CreateScreen />
    </>,
  );
});
afterEach(cleanup);

test('the game starts with the options that the player sets, as far as its build knows them', () => {
  const getRow = (name: string) => screen.getByLabelText<HTMLInputElement>(name);
  // The build selected at first has no such option. The query returns null where a getter would
  // throw.
  expect(screen.queryByLabelText('Tutorial')).toBeNull();
  fireEvent.click(getRow('Autopickup'));
  fireEvent.change(getRow('Pile limit'), { target: { value: '12' } });
  fireEvent.change(getRow('Pickup types'), { target: { value: '$?!' } });
  fireEvent.change(getRow('Movement keys'), { target: { value: '0' } });
  // Other entries may be in the list too. An option that is switched off is written with an
  // exclamation mark before its name.
  expect(getStartupInitOptionEntries(appStore.getState())).toEqual(
    expect.arrayContaining(['!autopickup', 'pile_limit:12', 'pickup_types:$?!', 'number_pad:0']),
  );
  // An emptied number field reports its default instead of nothing, hence the 5.
  fireEvent.change(getRow('Pile limit'), { target: { value: '' } });
  expect(getRow('Pile limit').value).toBe('5');

  // The store changes outside of any event here, so act is needed for the components to render
  // before the next check.
  act(() => appStore.setState({ selectedRuntimeVersion: '5.0', startupStep: 'random' }));
  const random = within(screen.getByRole('dialog', { name: /random character/ }));
  expect(random.getByLabelText('Tutorial')).toBeDefined();
  // The option values belong to no build: what was switched off under the first one is still off
  // under this one.
  expect(random.getByLabelText('Autopickup').getAttribute('aria-checked')).toBe('false');
  fireEvent.click(random.getByText('Reset to defaults'));
  expect(random.getByLabelText('Autopickup').getAttribute('aria-checked')).toBe('true');
});

test('the panel names what differs from the defaults, also while it is folded', () => {
  const [panel] = document.querySelectorAll('.vrl-startup-init-options-changes');
  expect(panel.textContent).toBe('');
  fireEvent.change(screen.getByLabelText('Play mode'), { target: { value: 'explore' } });
  fireEvent.click(screen.getByLabelText('Autopickup'));
  expect(panel.textContent).toBe('Play mode: Explore · Autopickup: No');
  // Only the build changes, yet the play mode leaves the text, because the text goes through the
  // options of the chosen build.
  act(() => appStore.setState({ selectedRuntimeVersion: 'slashem' }));
  expect(panel.textContent).toBe('Autopickup: No');
});
