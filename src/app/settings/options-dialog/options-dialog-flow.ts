import { clientOptionDefaults } from '../../../config/client-options';
import { normalizeClientOptions } from '../../../config/client-options-normaliser';
import { resetDefaultSoundPackVolumes } from '../../../sounds/sound-pack-import';
import { type AppState, appStore } from '../../app-state';
import { type ClientOptionsTabId, DEFAULT_CLIENT_OPTION_TAB } from '../client-option-schema';
import { updateClientOptions } from '../stored-settings';
import { closeTilesetManager } from '../tileset-manager/tileset-manager-flow';
import {
  cancelControllerBindingCapture,
  closeControllerRemapDialog,
} from './controller-remap/binding-capture';

// How the options dialog opens and ends. New options in force reach the view and the settings store by themselves.

/** What lies over the dialog never outlasts it. */
const CLOSED_LAYERS: Partial<AppState> = {
  explainedOption: null,
  safeZonePreview: null,
  resetOptionsConfirmationOpen: false,
  controllerRemapDialogOpen: false,
  controllerBindingCapture: null,
  tilesetManager: null,
  openTilePicker: null,
};

export function openOptionsDialog(): void {
  appStore.setState(({ appliedClientOptions }) => ({
    ...CLOSED_LAYERS,
    draftClientOptions: appliedClientOptions,
    optionsDialogTab: DEFAULT_CLIENT_OPTION_TAB,
    optionsDialogOpen: true,
  }));
}

/** Drops what was edited. */
export function closeOptionsDialog(): void {
  appStore.setState(({ appliedClientOptions }) => ({
    ...CLOSED_LAYERS,
    draftClientOptions: appliedClientOptions,
    optionsDialogOpen: false,
  }));
}

export async function confirmOptionsDialog(): Promise<void> {
  const { soundPackPanelActions } = appStore.getState();
  if (soundPackPanelActions && !(await soundPackPanelActions.saveIfNeeded())) {
    // Only there the player sees why.
    selectOptionsTab('sound');
    return;
  }
  appStore.setState(({ draftClientOptions }) => ({
    appliedClientOptions: normalizeClientOptions(draftClientOptions),
  }));
  closeOptionsDialog();
}

export async function cancelOptionsDialog(): Promise<void> {
  const { soundPackPanelActions } = appStore.getState();
  if (soundPackPanelActions && !(await soundPackPanelActions.confirmDiscardIfNeeded())) return;
  closeOptionsDialog();
}

/** The dialog stays open and shows the defaults, which are in force at once. */
export async function resetClientOptionsToDefaults(): Promise<void> {
  appStore.setState(CLOSED_LAYERS);
  const { soundPackPanelActions } = appStore.getState();
  if (soundPackPanelActions && !(await soundPackPanelActions.confirmDiscardIfNeeded())) return;
  const { locale, ...defaults } = normalizeClientOptions(clientOptionDefaults);
  updateClientOptions((options) => ({ ...defaults, locale: options.locale }));
  await resetDefaultSoundPackVolumes().catch((error) => {
    console.warn('Failed to reset default sound-pack volume levels to defaults:', error);
  });
  await soundPackPanelActions?.reloadFromStorage().catch((error) => {
    console.warn('Failed to reload sound-pack state after resetting defaults:', error);
  });
  // Last, because another language can reload the page.
  updateClientOptions((options) => ({ ...options, locale }));
}

export function selectOptionsTab(optionsDialogTab: ClientOptionsTabId): void {
  appStore.setState({ optionsDialogTab, explainedOption: null });
}

/** For Escape: closes the uppermost layer over the dialog, if there is one. */
export function closeInnermostOptionsLayer(): boolean {
  const { explainedOption, resetOptionsConfirmationOpen, controllerBindingCapture } = appStore.getState();
  const { controllerRemapDialogOpen, openTilePicker, tilesetManager } = appStore.getState();
  if (explainedOption) {
    document.querySelector<HTMLElement>('.vrl-option-info[aria-expanded="true"]')?.focus();
    appStore.setState({ explainedOption: null });
  } else if (controllerBindingCapture) {
    cancelControllerBindingCapture();
  } else if (controllerRemapDialogOpen) {
    closeControllerRemapDialog();
  } else if (resetOptionsConfirmationOpen) {
    appStore.setState({ resetOptionsConfirmationOpen: false });
  } else if (openTilePicker) {
    appStore.setState({ openTilePicker: null });
  } else if (tilesetManager) {
    closeTilesetManager();
  } else {
    return false;
  }
  return true;
}
