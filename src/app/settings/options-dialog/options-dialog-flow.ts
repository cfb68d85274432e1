import { type ClientOptions, clientOptionDefaults } from '../../../config/client-options';
import { normalizeClientOptions } from '../../../config/client-options-normaliser';
import { getLocaleStrings } from '../../../i18n/locale';
import { resetDefaultSoundPackVolumes } from '../../../sounds/sound-pack-import';
import { appStore } from '../../app-state';
import { requestConfirmation } from '../../dialogs/confirmation-flow';
import {
  type ClientOptionsTabId,
  DEFAULT_CLIENT_OPTION_TAB,
  type OptionRowKey,
} from '../client-option-schema';
import { changeDraft } from '../draft-client-options';
import {
  closeSoundPackPanel,
  confirmDiscardIfNeeded,
  leaveNewPack,
  reloadFromStorage,
  saveIfNeeded,
} from '../sound-packs/sound-pack-flow';
import { storeClientOptions, updateClientOptions } from '../stored-settings';
import { closeTilesetManager } from '../tileset-manager/tileset-manager-flow';
import { closeControllerRemapDialog } from './controller-remap/binding-capture';
import { hideSafeZonePreview } from './safe-zone-preview';

// How the options dialog opens and ends. New options in force reach the view and the settings store by themselves.

/** What lies over the dialog never outlasts it. */
function closeLayers(): void {
  closeControllerRemapDialog();
  closeTilesetManager();
  hideSafeZonePreview();
  appStore.setState({ explainedOption: null, resetOptionsConfirmationOpen: false });
}

export function openOptionsDialog(): void {
  closeOptionsDialog();
  appStore.setState({ optionsDialogTab: DEFAULT_CLIENT_OPTION_TAB, optionsDialogOpen: true });
}

/** Drops what was edited. */
export function closeOptionsDialog(): void {
  closeLayers();
  closeSoundPackPanel();
  changeDraft(() => appStore.getState().appliedClientOptions);
  appStore.setState({ optionsDialogOpen: false });
}

export async function confirmOptionsDialog(): Promise<void> {
  if (!(await saveIfNeeded())) {
    // Only there the player sees why.
    selectOptionsTab('sound');
    return;
  }
  const { locale, ...options } = normalizeClientOptions(appStore.getState().draftClientOptions);
  updateClientOptions((current) => ({ ...options, locale: current.locale }));
  closeOptionsDialog();
  if (await storeOrExplain(locale)) updateLocale(locale);
}

/** Comes last: another language can reload the page. */
function updateLocale(locale: ClientOptions['locale']): void {
  updateClientOptions((options) => ({ ...options, locale }));
}

/** False when the player leaves the options unstored. They would not outlast the reload for another language. */
async function storeOrExplain(chosenLocale: ClientOptions['locale']): Promise<boolean> {
  const { app, common } = getLocaleStrings();
  const { notStored, languageNotStored } = app.dialogs.clientOptions;
  const isNewLanguage = chosenLocale !== appStore.getState().appliedClientOptions.locale;
  while (!(await storeClientOptions())) {
    const isToTryAgain = await requestConfirmation({
      title: notStored.title,
      message: isNewLanguage ? `${notStored.message} ${languageNotStored.title}` : notStored.message,
      confirmLabel: app.saves.tryAgain,
      cancelLabel: common.close,
    });
    if (!isToTryAgain) return false;
  }
  return true;
}

export async function cancelOptionsDialog(): Promise<void> {
  if (!(await confirmDiscardIfNeeded())) return;
  closeOptionsDialog();
}

/** The dialog stays open and shows the defaults, which are in force at once. */
export async function resetClientOptionsToDefaults(): Promise<void> {
  closeLayers();
  if (!(await confirmDiscardIfNeeded())) return;
  const { locale, ...defaults } = normalizeClientOptions(clientOptionDefaults);
  updateClientOptions((options) => ({ ...defaults, locale: options.locale }));
  await resetDefaultSoundPackVolumes().catch((error) => {
    console.warn('Failed to reset default sound-pack volume levels to defaults:', error);
  });
  if (appStore.getState().soundPackPanel) await reloadFromStorage();
  updateLocale(locale);
}

export function selectOptionsTab(optionsDialogTab: ClientOptionsTabId): void {
  appStore.setState({ optionsDialogTab, explainedOption: null });
}

export function explainOption(explainedOption: OptionRowKey | null): void {
  appStore.setState({ explainedOption });
}

export function askToResetOptions(resetOptionsConfirmationOpen: boolean): void {
  appStore.setState({ resetOptionsConfirmationOpen });
}

/** For Escape: an explanation closes first, and so does the form for a new sound pack while it is used. */
export function leaveOptionsDialog(): void {
  if (appStore.getState().explainedOption !== null) {
    document.querySelector<HTMLElement>('.vrl-option-info[aria-expanded="true"]')?.focus();
    explainOption(null);
  } else if (document.activeElement?.closest('.vrl-soundpack-panel form')) {
    leaveNewPack();
  } else {
    void cancelOptionsDialog();
  }
}
