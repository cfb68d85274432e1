/** What the desktop shell puts on the page's window. */
interface DesktopHost {
  signalAppRendered?(): void;
  quitGame?(): unknown;
}

/** What the Android shell puts there. */
interface AndroidHost {
  quitGame?(): void;
}

interface HostWindow {
  vrlElectron?: DesktopHost;
  vrlAndroid?: AndroidHost;
}

function getHostWindow(): HostWindow {
  return globalThis as HostWindow;
}

/** Tells the shell that the page is drawn; it then shows its window. */
export function signalAppRendered(): void {
  getHostWindow().vrlElectron?.signalAppRendered?.();
}

export async function quitApplication(): Promise<void> {
  const { vrlElectron, vrlAndroid } = getHostWindow();
  if (vrlElectron?.quitGame) await vrlElectron.quitGame();
  else if (vrlAndroid?.quitGame) vrlAndroid.quitGame();
  else leavePage();
}

/** Browsers don't let a page close the tab that the player opened for it. There it gives way to an empty one. */
function leavePage(): void {
  window.close();
  if (!window.closed) window.location.assign('about:blank');
}

/** Whether the page comes from the developer's own machine, where it also shows options for developers. */
export function isLocalDevelopmentHost(): boolean {
  if (typeof window === 'undefined') return false;
  return ['localhost', '127.0.0.1', '::1', '[::1]'].includes(window.location.hostname.trim().toLowerCase());
}
