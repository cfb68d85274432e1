import { OPEN_CHARACTER_SHEET_EVENT } from '../../../config/window-events';
import type { WorldView } from '../../world-view';

/** Lets the interface show the character sheet; if it doesn't, the game shows its own text. */
export function openCharacterSheet({ commands }: Pick<WorldView, 'commands'>): void {
  const event = new CustomEvent(OPEN_CHARACTER_SHEET_EVENT, { bubbles: true, cancelable: true });
  if (window.dispatchEvent(event)) commands.runExtendedCommand('attributes');
}
