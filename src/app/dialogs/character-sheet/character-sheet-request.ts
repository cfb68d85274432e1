import { useEffect, useMemo } from 'react';
import { useStore } from 'zustand';
import { OPEN_CHARACTER_SHEET_EVENT } from '../../../config/window-events';
import type { InfoMenuState } from '../../../view/interface/game-ui-state';
import { gameUiStore } from '../../../view/interface/game-ui-store';
import { appStore } from '../../app-state';
import { closeCommandPanels } from '../../hud/action-wheel/command-panels';
import { type CharacterSheet, parseCharacterSheet } from './character-sheet';

// The game shows its page about the hero as plain text. The character sheet takes its place only on request.

export function requestCharacterSheet(): void {
  runUiExtendedCommand('attributes');
}

/** For the buttons that name a command of the game. */
export function runUiExtendedCommand(command: string): void {
  const asksForSheet = command.trim().toLowerCase() === 'attributes';
  closeCommandPanels();
  appStore.setState({ characterSheetRequested: asksForSheet, characterSheetPending: asksForSheet });
  gameUiStore.getState().engineController?.runExtendedCommand(command);
}

export function dropCharacterSheetRequest(): void {
  appStore.setState({ characterSheetRequested: false, characterSheetPending: false });
}

/** The sheet to show in place of the window's text. The first window with another text ends the request. */
export function useRequestedCharacterSheet(window: InfoMenuState | null): CharacterSheet | null {
  const isRequested = useStore(appStore, (state) => state.characterSheetRequested);
  const sheet = useMemo(() => (window ? parseCharacterSheet(window) : null), [window]);

  useEffect(() => {
    if (!isRequested) return;
    if (window) appStore.setState({ characterSheetRequested: sheet !== null, characterSheetPending: false });
    else if (!appStore.getState().characterSheetPending) dropCharacterSheetRequest();
  }, [window, sheet, isRequested]);

  return isRequested ? sheet : null;
}

/** The view asks for the sheet by an event; unanswered, it shows the game's text. Returns what ends the answering. */
export function answerCharacterSheetRequests(): () => void {
  const answer = (event: Event) => {
    if (gameUiStore.getState().uiBlockingVisible) return;
    event.preventDefault();
    requestCharacterSheet();
  };
  window.addEventListener(OPEN_CHARACTER_SHEET_EVENT, answer);
  return () => window.removeEventListener(OPEN_CHARACTER_SHEET_EVENT, answer);
}
