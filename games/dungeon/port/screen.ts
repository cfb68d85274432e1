// Brings the page up to date, and asks the player. Whatever waits for him shows first what has happened.
import { clearMap, showCursor, showMap } from './map-view';
import { showStatus } from './status-line';
import { tellStory } from './story';
import {
  Awaited,
  askKey,
  askLine,
  createWindow,
  destroyWindow,
  displayWindow,
  pause,
  putLine,
  TEXT_WINDOW,
} from './window-port';

export function showGame(): void {
  showMap();
  tellStory();
  showStatus();
  showCursor();
}

export function redraw(): void {
  clearMap();
  showGame();
}

/** A step of a run or a flight that the player shall see. */
export function showStep(): void {
  showGame();
  pause();
}

export function ask(question: string, choices: string, defaultKey: i32, awaited: i32 = Awaited.Choice): i32 {
  showGame();
  return askKey(question, choices, defaultKey, awaited);
}

export function confirm(question: string): bool {
  return ask(question, 'yn', 110) == 121;
}

/** An empty text when the player cancels. */
export function askText(prompt: string): string {
  showGame();
  const line = askLine(prompt);
  return line.startsWith('\x1b') ? '' : line.trim();
}

export function showPage(lines: Array<string>, window: i32 = TEXT_WINDOW): void {
  showGame();
  createWindow(window);
  for (let i = 0; i < lines.length; i++) putLine(window, 0, lines[i]);
  displayWindow(window, true);
  destroyWindow(window);
}
