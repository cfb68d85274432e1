import { appStore, type StartupStep } from '../app-state';

// The way through the start screens.

export function showStartScreen(startupStep: StartupStep): void {
  appStore.setState({ startupStep, hasSavedGame: false });
}

/** Every other screen is reached from the one where the player chooses how to come by a hero. */
export function showPreviousStartScreen(): void {
  const { startupStep } = appStore.getState();
  if (startupStep !== 'variant') showStartScreen(startupStep === 'choose' ? 'variant' : 'choose');
}
