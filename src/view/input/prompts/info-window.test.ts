/*
 * Checks what text the info window publishes and when closing it sends a key to the game. Each
 * test drives a fresh fixture, then compares the last published menu with the keys sent.
 */
import { expect, it } from 'vitest';
import { FixtureInput } from '../input-fixture';

it('lets the game go on once, when the player has read what it waits for', () => {
  const input = new FixtureInput();
  const { infoWindow } = input.view;
  infoWindow.showInfoMenuDialog('Things here', ['a rock'], { blocking: true });
  expect(input.getPublished('setInfoMenu')).toEqual({ title: 'Things here', lines: ['a rock'] });
  infoWindow.hideInfoMenuDialog();
  // The first closing has already cleared the blocking flag, so this one sends nothing. The help
  // window never blocked, so the single space comes from the first window alone.
  infoWindow.hideInfoMenuDialog();
  infoWindow.showInfoMenuDialog('Help', []);
  infoWindow.hideInfoMenuDialog();
  expect(input.takeSent()).toEqual([' ']);
  expect(input.getPublished('setInfoMenu')).toBeNull();
});

it('puts a text below the list that the game has shown right before it', () => {
  const input = new FixtureInput();
  const { infoWindow } = input.view;
  infoWindow.showInfoMenuDialog('Who you are', ['A hero']);
  infoWindow.showInfoMenuDialog('NetHack Message', ['You are fast.'], { blocking: true });
  expect(input.getPublished('setInfoMenu')).toEqual({
    title: 'Who you are',
    lines: ['A hero', '', 'You are fast.'],
  });
  infoWindow.release();
  infoWindow.showInfoMenuDialog('Help', ['Read this.']);
  // This window does not block, so release leaves it open and only ends the joining; without it,
  // the next text would appear below "Read this." under the title "Help".
  infoWindow.release();
  infoWindow.showInfoMenuDialog('Fame', ['Nobody']);
  expect(input.getPublished('setInfoMenu')).toEqual({ title: 'Fame', lines: ['Nobody'] });
});

it('shows the last message again', () => {
  const input = new FixtureInput();
  const { infoWindow } = input.view;
  infoWindow.toggleInfoMenuDialog();
  expect(input.messages).toEqual(['No recent NetHack message to reopen.']);
  infoWindow.lastMessageInfoMenu = { title: 'NetHack Message', lines: ['You hear a noise.'] };
  infoWindow.toggleInfoMenuDialog();
  expect(input.getPublished('setInfoMenu')).toEqual(infoWindow.lastMessageInfoMenu);
  infoWindow.toggleInfoMenuDialog();
  expect([input.getPublished('setInfoMenu'), input.takeSent()]).toEqual([null, []]);
});
