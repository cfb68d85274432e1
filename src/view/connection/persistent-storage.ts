let hasAsked = false;

/** Without this the browser may delete the heroes when the disk gets full. It may ask the player, so once is enough. */
export async function askForPersistentStorage(): Promise<void> {
  if (hasAsked) return;
  hasAsked = true;
  try {
    const { storage } = navigator;
    if (!(await storage?.persisted?.())) await storage?.persist?.();
  } catch (error) {
    console.warn('The browser was not asked to keep the saved games:', error);
  }
}
