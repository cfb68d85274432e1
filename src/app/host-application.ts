import { quitShell } from '../foreign/native-shells';

export async function quitApplication(): Promise<void> {
  if (await quitShell()) return;
  // Browsers don't let a page close the tab that the player opened for it. There it gives way to an empty one.
  window.close();
  if (!window.closed) window.location.assign('about:blank');
}

/** Whether the page comes from the developer's own machine, where it also shows options for developers. */
export function isLocalDevelopmentHost(): boolean {
  if (typeof window === 'undefined') return false;
  return ['localhost', '127.0.0.1', '::1', '[::1]'].includes(window.location.hostname.trim().toLowerCase());
}
