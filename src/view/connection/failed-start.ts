import type { GameFailure } from '../interface/game-ui-state';

/** Longer the player does not wait to hear why his game has not begun, ms. */
const TIMEOUT_MS = 5000;

/** For code that could not load or start: fails again, and names an update of the site if that is the reason. */
export async function blameUpdate(failure: unknown): Promise<never> {
  const isExplained = failure instanceof Error && failure.cause !== undefined;
  if (!isExplained && (await isPageOutdated())) throw new Error('', { cause: 'page_outdated' });
  throw failure;
}

export function describeFailedStart(error: unknown): GameFailure {
  if (!(error instanceof Error)) return { kind: 'not_started', reason: String(error).trim() };
  const cause = error.cause as GameFailure['kind'] | undefined;
  return { kind: cause ?? 'not_started', reason: error.message.trim() };
}

/** An update takes away the files that a page from before it has yet to load. */
async function isPageOutdated(): Promise<boolean> {
  try {
    const signal = AbortSignal.timeout(TIMEOUT_MS);
    const response = await fetch(location.pathname, { cache: 'no-store', signal });
    const present = new DOMParser().parseFromString(await response.text(), 'text/html');
    const scripts = listScripts(present);
    return response.ok && scripts !== '' && scripts !== listScripts(document);
  } catch {
    // Without a connection nobody can tell.
    return false;
  }
}

/** Their names change with every update. */
function listScripts(page: Document): string {
  const scripts = page.querySelectorAll('script[type="module"][src]');
  return [...scripts].map((script) => script.getAttribute('src')).join(' ');
}
