import { getLocaleStrings } from '../../i18n/locale';
import { requestConfirmationChoice } from '../dialogs/confirmation-flow';

const ASKED_STORAGE_KEY = 'vrl-lasting-storage-asked-v1';

/**
 * Without this the browser may delete the heroes when the disk gets full. Most decide about it by themselves; Firefox
 * asks the player, who has to know why, and is asked only once.
 */
export async function askToKeepHeroes(): Promise<void> {
  const { permissions, storage, userAgent } = navigator;
  try {
    if (!storage?.persist || (await storage.persisted())) return;
    if (userAgent.includes('Firefox/')) {
      const { state } = await permissions.query({ name: 'persistent-storage' });
      if (state === 'denied' || localStorage.getItem(ASKED_STORAGE_KEY)) return;
      localStorage.setItem(ASKED_STORAGE_KEY, 'yes');
      const { title, message, confirm, decline } = getLocaleStrings().app.saves.keep;
      const question = { title, message, confirmLabel: confirm, cancelLabel: decline };
      if ((await requestConfirmationChoice(question)) !== 'confirm') return;
    }
    // The game doesn't wait for the answer.
    storage.persist().catch(warn);
  } catch (error) {
    warn(error);
  }
}

function warn(error: unknown): void {
  console.warn('The browser was not asked to keep the saved games:', error);
}
