import type { UiAdapter } from './game-ui-state';
import { gameUiStore } from './game-ui-store';

/** The adapter that publishes into the page's store. One serves every view. */
export function createUiAdapter(): UiAdapter {
  const store = () => gameUiStore.getState();
  return {
    setStatus: (text) => store().setStatusText(text),
    setConnectionStatus: (text, state) => store().setConnectionStatus(text, state),
    setLoadingVisible: (visible) => store().setLoadingVisible(visible),
    setGameMessages: (messages) => store().setGameMessages(messages),
    pushFloatingMessage: (...message) => store().pushFloatingMessage(...message),
    setPlayerStats: (stats) => store().setPlayerStats(stats),
    setQuestion: (question) => store().setQuestion(question),
    setDirectionQuestion: (text) => store().setDirectionQuestion(text),
    setAimedDirection: (direction) => store().setAimedDirection(direction),
    setNumberPadModeEnabled: (enabled) => store().setNumberPadModeEnabled(enabled),
    setInfoMenu: (menu) => store().setInfoMenu(menu),
    setInventory: (inventory) => store().setInventory(inventory),
    setTextInput: (request) => store().setTextInput(request),
    setExtendedCommands: (commands) => store().setExtendedCommands(commands),
    setPositionRequest: (text) => store().setPositionRequest(text),
    setPositionInputActive: (active, origin) => store().setPositionInputActive(active, origin),
    setFpsCrosshairContext: (context) => store().setFpsCrosshairContext(context),
    setRepeatActionVisible: (visible) => store().setRepeatActionVisible(visible),
    setNewGamePrompt: (prompt) => store().setNewGamePrompt(prompt),
    setGameOver: (state) => store().setGameOver(state),
    setGameFailure: (failure) => store().setGameFailure(failure),
    setUnwrittenFiles: (files) => store().setUnwrittenFiles(files),
  };
}
