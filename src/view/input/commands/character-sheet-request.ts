import { OPEN_CHARACTER_SHEET_EVENT } from '../../../config/window-events';
import type { WorldView } from '../../world-view';

/** The interface may show the sheet in its own way; else the game shows its text. */
export function openCharacterSheet({ commands }: Pick<WorldView, 'commands'>): void {
  const event = new CustomEvent(OPEN_CHARACTER_SHEET_EVENT, { bubbles: true, cancelable: true });
  if (window.dispatchEvent(event)) commands.runExtendedCommand('attributes');
}
