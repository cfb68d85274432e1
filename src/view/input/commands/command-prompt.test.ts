// @vitest-environment happy-dom
import { PerspectiveCamera } from 'three';
import { afterEach, describe, expect, it } from 'vitest';
import { FixtureInput } from '../input-fixture';

/**
 * The left edge is at 100, so a position that forgets the canvas's offset fails: the middle is 100
 * + 800 / 2 = 500.
 */
const canvas = { getBoundingClientRect: () => ({ left: 100, top: 0, width: 800, height: 600 }) };

/**
 * Returns with the prompt already open, so the tests go on from the key after "#".
 */
function openPrompt(commands: string, options?: ConstructorParameters<typeof FixtureInput>[0]) {
  const input = new FixtureInput(options);
  const camera = new PerspectiveCamera(75, 800 / 600, 0.1, 1000);
  // Opening the prompt places it at once, which reads the canvas and the camera; both must be
  // there before "#" is pressed.
  Object.assign(input.view, { stage: { renderer: { domElement: canvas } } });
  Object.assign(input.view.cameras, { getActiveCamera: () => camera });
  const { commandPrompt, keyboard } = input.view;
  // The names are matched when the prompt opens and at each change of the text, and the page is
  // updated only if the modal exists. Both therefore come before the first key.
  commandPrompt.availableExtendedCommands = commands.split(' ');
  commandPrompt.ensureMetaCommandModal();
  const press = (...keys: string[]) => {
    for (const key of keys) keyboard.handleKeyDown(new KeyboardEvent('keydown', { key, cancelable: true }));
  };
  press('#');
  const find = (name: string) => document.querySelector<HTMLElement>(`.vrl-meta-command${name}`);
  // Reads the page, not the prompt's fields. Trimming turns the no-break space of an empty prompt
  // into an empty text.
  const look = () => ({
    typed: find('-input-text')?.textContent?.trim(),
    completion: find('-input-ghost')?.hidden ? '' : find('-input-ghost')?.lastChild?.textContent,
    others: [...(find('-suggestions')?.children ?? [])].map(({ textContent }) => textContent),
    marked: find('-suggestion.is-active')?.textContent ?? null,
  });
  return { input, press, look, camera, modal: find('') as HTMLElement, prompt: commandPrompt };
}

// The helpers take the first match in the document, so a modal left by one test would be read by
// the next.
afterEach(() => document.body.replaceChildren());

const COMMANDS = 'wipe whip wield swipe';

describe('the prompt after "#"', () => {
  it('completes the name with the first Enter and sends it with the second', () => {
    const { input, press, look } = openPrompt(COMMANDS);
    // The capital is lowered and "+" is dropped, which leaves "wip"; the best match "wipe" then
    // adds "e".
    press('W', 'i', '+', 'p');
    expect(look()).toEqual({ typed: 'wip', completion: 'e', others: ['swipe', 'whip'], marked: null });
    press('Enter');
    expect(look()).toMatchObject({ typed: 'wipe', completion: '' });
    expect(input.takeSent()).toEqual([]);
    press('Enter');
    expect(input.takeSent()).toEqual([['#', ...'wipe', 'Enter']]);
    expect(input.view.inputState.metaCommandModeActive).toBe(false);
  });

  it('sends the completed name when the next key can only be meant for the game', () => {
    const { input, press } = openPrompt('pray prayer version versionshort');
    // After Enter has made "pray" of "pr", "e" still fits "prayer", so typing goes on and the next
    // Enter sends the longer name.
    press(...'pr', 'Enter', ...'er', 'Enter');
    expect(input.takeSent()).toEqual([['#', ...'prayer', 'Enter']]);
    // No command starts with "prayn", so "pray" is sent at once and "n" is held back for the game.
    press('#', ...'pr', 'Enter', 'n');
    expect(input.takeSent()).toEqual([['#', ...'pray', 'Enter']]);
    const replayed: string[] = [];
    const noteKey = ({ key }: KeyboardEvent) => replayed.push(key);
    document.addEventListener('keydown', noteKey);
    input.view.typeAhead.continue();
    document.removeEventListener('keydown', noteKey);
    expect(replayed).toEqual(['n']);
    // Without an Enter before it, "n" is just one more letter of the name.
    press('#', ...'prxn');
    expect(input.takeSent(), 'a name that was only mistyped').toEqual([]);
  });

  it('says that there is no such command, and leaves the game in peace', () => {
    const { input, press } = openPrompt(COMMANDS);
    press(...'xyzzy', 'Enter');
    expect([input.messages, input.takeSent()]).toEqual([['There is no command #xyzzy.'], []]);
    // "?" matches no name in the list either, but is exempt from the check for unknown commands.
    press('#', '?', 'Enter');
    expect(input.takeSent()).toEqual([['#', '?', 'Enter']]);
  });

  it('takes the marked suggestion, and the first one for Tab', () => {
    const { press, look } = openPrompt(COMMANDS);
    // The suggestions are "wipe", "swipe" and "whip", with the first marked at the start. Two
    // steps reach the last, and the third stays there.
    press('w', 'i', 'p', 'ArrowDown', 'ArrowDown', 'ArrowDown');
    expect(look().marked).toBe('whip');
    press('Enter');
    expect(look().typed).toBe('whip');
    press('Backspace', 'Backspace', 'Tab');
    expect(look().typed).toBe('whip');
  });

  it('keeps every key, and Escape leaves it without a word to the game', () => {
    const { input, press } = openPrompt(COMMANDS);
    // The first three keys aren't characters of a name and change nothing; "i" is typed, and
    // Escape throws it away.
    press('F5', ' ', '<', 'i', 'Escape');
    expect(input.view.inputState.metaCommandModeActive).toBe(false);
    expect(input.takeSent()).toEqual([]);
    // An empty name doesn't count as unknown, so the game gets the bare "#" and Enter.
    press('#', 'Enter');
    expect(input.takeSent()).toEqual([['#', 'Enter']]);
  });

  it('stays closed once the game has ended', () => {
    const { input, press } = openPrompt(COMMANDS);
    press('Escape');
    input.view.connection.hasEnded = true;
    press('#');
    expect(input.view.inputState.metaCommandModeActive).toBe(false);
  });

  it('stands above the hero while he can be seen', () => {
    const { modal, camera, prompt } = openPrompt(COMMANDS);
    const lookFrom = (z: number) => {
      camera.position.set(10, -5, z);
      camera.lookAt(10, -5, z - 1);
      // Projecting uses the camera's inverse world matrix, which setting the position and looking
      // elsewhere leave as it was.
      camera.updateMatrixWorld();
      prompt.updateMetaCommandModalPosition();
      return [modal.style.visibility, modal.style.left, modal.style.top];
    };
    // The hero is on the camera's axis, so he appears at the canvas's middle, 500 by 300, and the
    // prompt is 34 pixels higher.
    expect(lookFrom(20)).toEqual(['visible', '500px', '266px']);
    expect(lookFrom(-20)[0]).toBe('hidden');
  });

  it('stands in the upper part of the view in first person', () => {
    const { modal } = openPrompt(COMMANDS, { playMode: 'fps' });
    // A fifth of the height, 600 * 0.2 = 120, is more than the minimum of 54.
    expect([modal.style.left, modal.style.top]).toEqual(['500px', '120px']);
  });
});
