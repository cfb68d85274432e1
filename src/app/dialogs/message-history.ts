import type { InfoMenuState } from '../../view/interface/game-ui-state';
import { isNetHackMessageInfoMenuTitle } from '../../view/interface/info-menu-lines';

const MAX_ENTRIES = 50;

/** The windows in which the game has put its messages, to be read again. */
export interface MessageHistory {
  /** Oldest first. */
  entries: readonly InfoMenuState[];
  /** The entry that is shown. */
  index: number;
}

export const EMPTY_MESSAGE_HISTORY: MessageHistory = { entries: [], index: 0 };

/** The same window again makes no new entry. Either way the latest one is shown. */
export function recordMessageWindow({ entries }: MessageHistory, window: InfoMenuState): MessageHistory {
  const isRepeated = JSON.stringify(entries.at(-1)) === JSON.stringify(window);
  const nextEntries = isRepeated ? entries : [...entries, window].slice(-MAX_ENTRIES);
  return { entries: nextEntries, index: nextEntries.length - 1 };
}

export function isMessageWindow(window: InfoMenuState): boolean {
  return isNetHackMessageInfoMenuTitle(window.title);
}
