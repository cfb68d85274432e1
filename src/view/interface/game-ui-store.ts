/*
 * Builds the page's one store from a set of starting slots and a setter made for each of them.
 * Hand-written actions take the place of the plain setters where one call must change several
 * slots or check its input. A floating message gets its id from the state and starts a timer that
 * removes it by that id, so messages pushed in between don't disturb it.
 */
import { createStore } from 'zustand/vanilla';
import { createGameSlots, createPageSlots, type GameUiSetters, type GameUiState } from './game-ui-state';

const MAX_FLOATING_MESSAGES = 12;

// Milliseconds: a floating message is removed a little after it has faded out.
const FLOATING_MESSAGE_REMOVAL_SLACK_MS = 80;
const MIN_FLOATING_MESSAGE_FADE_DELAY_MS = 250;
const MIN_FLOATING_MESSAGE_FADE_MS = 120;

/**
 * What the interface shows about the running game. It lives as long as the page, and the views of successive
 * games share it. Components read one slot each: `useStore(gameUiStore, (state) => state.question)`.
 */
export const gameUiStore = createStore<GameUiState & GameUiSetters>()((set, get) => {
  const slots: GameUiState = { ...createGameSlots(), ...createPageSlots() };
  // The setters come from the names of the slots, so `question` gets `setQuestion`. A slot that is
  // missing from the starting object would get none.
  const setters = Object.keys(slots).map((slot) => [
    `set${slot[0].toUpperCase()}${slot.slice(1)}`,
    (value: unknown) => set({ [slot]: value }),
  ]);
  // The order counts: actions written out below replace made setters of the same name.
  return {
    ...slots,
    ...(Object.fromEntries(setters) as GameUiSetters),

    // `set` merges, so the other slots and all the actions stay.
    clearGame: () => set(createGameSlots()),
    setConnectionStatus: (connectionText, connectionState) => set({ connectionText, connectionState }),
    setPositionInputActive: (positionInputActive, origin = null) =>
      set({ positionInputActive, positionInputOrigin: positionInputActive ? origin : null }),

    pushFloatingMessage: (rawText, isPassing) => {
      const text = rawText.replace(/\s+/g, ' ').trim();
      if (!text) return;
      const state = get();
      const id = state.nextFloatingMessageId;
      // A passing message drops the earlier passing ones; any other keeps them all.
      const earlier = state.floatingMessages.filter((message) => !isPassing || !message.isPassing);
      set({
        nextFloatingMessageId: id + 1,
        floatingMessages: [{ id, text, isPassing }, ...earlier].slice(0, MAX_FLOATING_MESSAGES),
      });
      // The timing is read at the push, so a later change doesn't move this removal.
      const shownMs = state.floatingMessageFadeDelayMs + state.floatingMessageFadeDurationMs;
      setTimeout(() => get().removeFloatingMessage(id), shownMs + FLOATING_MESSAGE_REMOVAL_SLACK_MS);
    },
    removeFloatingMessage: (id) =>
      set((state) => ({ floatingMessages: state.floatingMessages.filter((message) => message.id !== id) })),
    setFloatingMessageTiming: (fadeDelayMs, fadeDurationMs) =>
      set({
        floatingMessageFadeDelayMs: Math.max(MIN_FLOATING_MESSAGE_FADE_DELAY_MS, Math.round(fadeDelayMs)),
        floatingMessageFadeDurationMs: Math.max(MIN_FLOATING_MESSAGE_FADE_MS, Math.round(fadeDurationMs)),
      }),
  };
});
