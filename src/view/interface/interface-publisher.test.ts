/*
 * Checks what InterfacePublisher passes on to the adapter, with bare objects in place of the view.
 * Each adapter function only collects its calls, so the lists show repeated and swallowed calls
 * too.
 */
import { expect, it } from 'vitest';
import type { WorldView } from '../world-view';
import type { NewGamePromptState } from './game-ui-state';
import { InterfacePublisher } from './interface-publisher';

it('shows the loading overlay until both the game and the tileset are ready', () => {
  const shown: boolean[] = [];
  const clientOptions = { tilesetMode: 'tiles' };
  const uiAdapter = { setLoadingVisible: (visible: boolean) => shown.push(visible) };
  const publisher = new InterfacePublisher({ core: { clientOptions, uiAdapter } } as unknown as WorldView);
  // The game counts as loading from the start, so this publishes true. The repeat is swallowed,
  // the game's false still gives true because of the tileset, and the refresh does nothing in
  // tiles mode: two calls in all.
  publisher.setTilesetCompilationLoadingVisible(true);
  publisher.setTilesetCompilationLoadingVisible(true);
  publisher.setLoadingVisible(false);
  publisher.refreshTilesetCompilationLoadingState();
  expect(shown).toEqual([true, true]);
  // Changed in place, since the publisher holds this same object.
  clientOptions.tilesetMode = 'ascii';
  publisher.refreshTilesetCompilationLoadingState();
  publisher.setLoadingVisible(false);
  expect(shown).toEqual([true, true, false, false]);
});

it('gives a blank reason for the end of a game as none', () => {
  const prompts: NewGamePromptState[] = [];
  const uiAdapter = { setNewGamePrompt: (prompt: NewGamePromptState) => prompts.push(prompt) };
  const publisher = new InterfacePublisher({ core: { uiAdapter } } as unknown as WorldView);
  publisher.setNewGamePrompt(true, '  ');
  publisher.setNewGamePrompt(true, ' You die. ');
  expect(prompts.map((prompt) => prompt.reason)).toEqual([null, 'You die.']);
});
