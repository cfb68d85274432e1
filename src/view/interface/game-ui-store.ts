import { createStore } from 'zustand/vanilla';
import { DEFAULT_PLAYER_STATS } from '../hero/player-stats';
import type { WorldView } from '../world-view';
import {
  createEmptyGameOverState,
  type GameUiState,
  type InterfaceDialog,
  type UiAdapter,
} from './game-ui-state';

const MAX_FLOATING_MESSAGES = 12;

// Milliseconds: a floating message is shown, fades out and is removed a little after that.
const FLOATING_MESSAGE_FADE_DELAY_MS = 1500;
const FLOATING_MESSAGE_FADE_DURATION_MS = 520;
const FLOATING_MESSAGE_REMOVAL_SLACK_MS = 80;
const MIN_FLOATING_MESSAGE_FADE_DELAY_MS = 250;
const MIN_FLOATING_MESSAGE_FADE_DURATION_MS = 120;

/** Each replaces its slots and tells every subscriber before it returns. */
export interface GameUiSetters extends Omit<UiAdapter, 'setStatus'> {
  setStatusText(text: string): void;
  setUiBlockingVisible(visible: boolean): void;
  setInterfaceDialog(dialog: InterfaceDialog | null): void;
  removeFloatingMessage(id: number): void;
  /** For the messages that come after it. */
  setFloatingMessageTiming(fadeDelayMs: number, fadeDurationMs: number): void;
  setEngineController(view: WorldView | null): void;
}

const INITIAL_STATE: GameUiState = {
  loadingVisible: true,
  uiBlockingVisible: false,
  interfaceDialog: null,
  statusText: '',
  connectionState: 'disconnected',
  connectionText: 'Disconnected',
  gameMessages: [],
  floatingMessages: [],
  floatingMessageFadeDelayMs: FLOATING_MESSAGE_FADE_DELAY_MS,
  floatingMessageFadeDurationMs: FLOATING_MESSAGE_FADE_DURATION_MS,
  playerStats: { ...DEFAULT_PLAYER_STATS },
  question: null,
  directionQuestion: null,
  aimedDirection: null,
  numberPadModeEnabled: true,
  infoMenu: null,
  inventory: { visible: false, items: [], contextActionsEnabled: true },
  textInput: null,
  fpsCrosshairContext: null,
  repeatActionVisible: false,
  extendedCommands: [],
  positionRequest: null,
  positionInputActive: false,
  positionInputOrigin: null,
  newGamePrompt: { visible: false, reason: null },
  gameOver: createEmptyGameOverState(),
  gameFailure: null,
  unwrittenFiles: null,
  engineController: null,
  nextFloatingMessageId: 1,
};

/**
 * What the interface shows about the running game. It lives as long as the page, and the views of successive
 * games share it. Components read one slot each: `useStore(gameUiStore, (state) => state.question)`.
 */
export const gameUiStore = createStore<GameUiState & GameUiSetters>()((set, get) => ({
  ...INITIAL_STATE,

  setLoadingVisible: (loadingVisible) => set({ loadingVisible }),
  setUiBlockingVisible: (uiBlockingVisible) => set({ uiBlockingVisible }),
  setInterfaceDialog: (interfaceDialog) => set({ interfaceDialog }),
  setStatusText: (statusText) => set({ statusText }),
  setConnectionStatus: (connectionText, connectionState) => set({ connectionText, connectionState }),
  setGameMessages: (gameMessages) => set({ gameMessages }),

  pushFloatingMessage: (rawText, isPassing) => {
    const text = rawText.replace(/\s+/g, ' ').trim();
    if (!text) return;
    const state = get();
    const id = state.nextFloatingMessageId;
    const earlier = state.floatingMessages.filter((message) => !isPassing || !message.isPassing);
    set({
      nextFloatingMessageId: id + 1,
      floatingMessages: [{ id, text, isPassing }, ...earlier].slice(0, MAX_FLOATING_MESSAGES),
    });
    const shownMs = state.floatingMessageFadeDelayMs + state.floatingMessageFadeDurationMs;
    setTimeout(() => get().removeFloatingMessage(id), shownMs + FLOATING_MESSAGE_REMOVAL_SLACK_MS);
  },
  removeFloatingMessage: (id) =>
    set((state) => ({ floatingMessages: state.floatingMessages.filter((message) => message.id !== id) })),
  setFloatingMessageTiming: (fadeDelayMs, fadeDurationMs) =>
    set({
      floatingMessageFadeDelayMs: Math.max(MIN_FLOATING_MESSAGE_FADE_DELAY_MS, Math.round(fadeDelayMs)),
      floatingMessageFadeDurationMs: Math.max(
        MIN_FLOATING_MESSAGE_FADE_DURATION_MS,
        Math.round(fadeDurationMs),
      ),
    }),

  setPlayerStats: (playerStats) => set({ playerStats }),
  setQuestion: (question) => set({ question }),
  setDirectionQuestion: (directionQuestion) => set({ directionQuestion }),
  setAimedDirection: (aimedDirection) => set({ aimedDirection }),
  setNumberPadModeEnabled: (numberPadModeEnabled) => set({ numberPadModeEnabled }),
  setInfoMenu: (infoMenu) => set({ infoMenu }),
  setInventory: (inventory) => set({ inventory }),
  setTextInput: (textInput) => set({ textInput }),
  setFpsCrosshairContext: (fpsCrosshairContext) => set({ fpsCrosshairContext }),
  setRepeatActionVisible: (repeatActionVisible) => set({ repeatActionVisible }),
  setExtendedCommands: (extendedCommands) => set({ extendedCommands }),
  setPositionRequest: (positionRequest) => set({ positionRequest }),
  setPositionInputActive: (positionInputActive, origin = null) =>
    set({ positionInputActive, positionInputOrigin: positionInputActive ? origin : null }),
  setNewGamePrompt: (newGamePrompt) => set({ newGamePrompt }),
  setGameOver: (gameOver) => set({ gameOver }),
  setGameFailure: (gameFailure) => set({ gameFailure }),
  setUnwrittenFiles: (unwrittenFiles) => set({ unwrittenFiles }),
  setEngineController: (engineController) => set({ engineController }),
}));
