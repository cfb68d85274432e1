// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import type { RuntimeMenuItem } from '../../../../runtime/protocol';
import { startGame } from '../../../played/played-view-fixture';

const SWORD = { text: 'a long sword (weapon in hand)', tileIndex: 431 } as RuntimeMenuItem;
/**
 * The same keys open the panel and close it.
 */
const SHORTCUT = { code: 'KeyA', ctrlKey: true, altKey: true, shiftKey: true };

/**
 * Looked up at each use, as the panel is null on the page before it is opened and after it is
 * closed.
 */
const findPanel = () => document.querySelector<HTMLElement>('.vrl-fps-held-weapon-animation-debug');

/** The controls of a row; those of the switches by their captions. */
function findRow(caption: string) {
  // `ControlPanel` puts the caption of each row into its `aria-label`, which makes it the handle
  // for the tests.
  const row = findPanel()?.querySelector<HTMLElement>(`.vrl-control-row[aria-label="${caption}"]`);
  if (!row) throw new Error(`There is no row "${caption}"`);
  return row;
}
/**
 * Takes the first match of the row: X in a row of axes, Flip X among the flips, Slo-mo 5x in the
 * preview row.
 */
const findInput = (caption: string, type = 'number') =>
  findRow(caption).querySelector(`[type="${type}"]`) as HTMLInputElement;

/**
 * Returns what the field shows afterwards, which is the value that was stored and not always the
 * one typed.
 */
function type(input: HTMLInputElement, value: string): string {
  input.focus();
  input.value = value;
  // The first event stores the number, the second makes the field show what stands. Both are
  // needed, since a focused field is left alone by refreshes.
  input.dispatchEvent(new Event('input', { bubbles: true }));
  input.dispatchEvent(new Event('change', { bubbles: true }));
  return input.value;
}

function pickFrom(caption: string, text: string): void {
  const list = findRow(caption).querySelector('select') as HTMLSelectElement;
  list.value = [...list.options].find((option) => option.text === text)?.value ?? '';
  list.dispatchEvent(new Event('change', { bubbles: true }));
}

/** Returns what the panel says to it. */
async function press(text: string) {
  const buttons = [...(findPanel()?.querySelectorAll('button') ?? [])];
  buttons.find(({ textContent }) => textContent === text)?.click();
  // The click handler awaits its act even when that is synchronous, so the status appears only
  // after pending promises have run.
  await vi.advanceTimersByTimeAsync(0);
  // The status is the last thing added to the panel. A paragraph added after it would be read here
  // instead.
  return findPanel()?.querySelector('p:last-child')?.textContent;
}

async function openEditor(fpsMode = true) {
  const played = await startGame({ clientOptions: { fpsMode } });
  played.game.heroStepsTo(10, 5);
  played.game.tells({ type: 'inventory_update', items: [SWORD], window: 4 });
  await played.view.passTime(2000);
  const atRest = played.view.motionAt(10, 4);
  // Empties what the game has heard so far, so that a later look shows only what the panel let
  // through.
  played.game.takeHeard();
  played.player.presses('A', SHORTCUT);
  await played.view.passTime(100);
  return { ...played, atRest };
}

test('the weapon shows what is tuned, until the panel is closed', async () => {
  const { game, view, player, atRest } = await openEditor();
  expect(view.motionAt(10, 4)).not.toBe(atRest);
  findInput('Preview', 'checkbox').click();
  expect(await press('Play')).toBe('Previewing Melee Swipe 1.');
  pickFrom('Animation', 'Weapon Idle Offset');
  // The idle offset is no animation, so the rows that need one are hidden but remain in the
  // document.
  expect(findRow('Weight').hidden).toBe(true);
  await view.passTime(100);
  // With the idle offset chosen and not yet changed, the weapon must be exactly where it was
  // before the panel opened.
  expect(view.motionAt(10, 4)).toBe(atRest);
  type(findInput('Position Offset (camera local)'), '0.3');
  await view.passTime(100);
  expect(view.motionAt(10, 4)).not.toBe(atRest);
  player.presses('A', SHORTCUT);
  // Neither the typing nor the shortcut may reach the game as a command.
  expect([findPanel(), game.takeHeard()]).toEqual([null, []]);
});

test('numbers that make no sense give way to the nearest that does', async () => {
  await openEditor(false);
  // -1 is raised to the minimum of 0. The x is no number, so the 0 stored before it remains.
  expect([type(findInput('Weight'), '-1'), type(findInput('Weight'), 'x')]).toEqual(['0', '0']);
  // 0 is raised to the minimum of 1, and 2.5 is rounded to 3 because durations have a step of 1.
  expect([type(findInput('Duration'), '0'), type(findInput('Duration'), '2.5')]).toEqual(['1', '3']);
  expect(await press('Add After')).toBe('Added keyframe after 2.');
  expect([...findRow('Keyframe').querySelectorAll('option')].map(({ text }) => text)).toEqual([
    'Keyframe 1 (3 ms)',
    'Keyframe 2 (3 ms)',
    'Keyframe 3 (170 ms)',
    'Keyframe 4 (400 ms)',
  ]);
  expect(await press('Play')).toBe('Enter FPS mode to preview held-weapon animations.');
});

test('changed flips are counted, copied, and forgotten when they are taken back', async () => {
  const { player } = await openEditor();
  const writeText = vi.spyOn(navigator.clipboard, 'writeText').mockResolvedValue();
  findInput('Preview Tile', 'checkbox').click();
  expect(findInput('Preview Tile').value).toBe('431');
  expect(await press('Copy Tile Flips')).toBe('No held-weapon tile flip overrides have been adjusted yet.');
  // Flip X is on by default for this tile, so the click turns it off and makes an override.
  findInput('Tile Flips', 'checkbox').click();
  expect(findRow('Preview Tile').textContent).toContain('Default X/Y/D: on/off/off | Session Overrides: 1');
  expect(await press('Copy Tile Flips')).toBe('Copied 1 held-weapon tile flip override to clipboard.');
  // Stored by tileset and then by tile, with all three flips and not just the changed one.
  expect(JSON.parse(writeText.mock.calls[0][0])).toEqual({
    'assets/3.6/Nevanda.png': { 431: { flipX: false, flipY: false, flipDiagonal: false } },
  });
  // Back at the default there is nothing left to override, so the entry goes away instead of being
  // counted.
  findInput('Tile Flips', 'checkbox').click();
  expect(findRow('Preview Tile').textContent).toContain('Session Overrides: 0');
  player.changes({ tilesetMode: 'ascii' });
  expect(findRow('Preview Tile').textContent).toContain('Tiles mode is required');
  expect(findInput('Tile Flips', 'checkbox').disabled).toBe(true);
});
