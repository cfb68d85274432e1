import type { CharacterCreationConfig } from '../../view/view-core';
import { appStore, type StartupStep } from '../app-state';

// The way through the start screens, and into a game.

export function showStartScreen(startupStep: StartupStep, { hasSavedGame = false } = {}): void {
  appStore.setState({ startupStep, hasSavedGame });
}

/** What they say stays over the reload, and only over this one. */
export function reloadStartScreens(): void {
  history.replaceState({ hasSavedGame: appStore.getState().hasSavedGame }, '');
  location.reload();
}

export function returnFromReload(): void {
  if (history.state?.hasSavedGame) showStartScreen('variant', { hasSavedGame: true });
  history.replaceState(null, '');
}

/** The view follows: it runs this game in place of the last one, or none. */
export function switchGame(characterCreationConfig: CharacterCreationConfig | null): void {
  appStore.setState({ characterCreationConfig });
}

/** Every other screen is reached from the one where the player chooses how to come by a hero. */
export function showPreviousStartScreen(): void {
  const { startupStep } = appStore.getState();
  if (startupStep !== 'variant') showStartScreen(startupStep === 'choose' ? 'variant' : 'choose');
}
