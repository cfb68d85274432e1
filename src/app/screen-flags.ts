import { useStore } from 'zustand';
import { useShallow } from 'zustand/react/shallow';
import { findTilesetByPath } from '../config/tilesets';
import type { GameUiState } from '../view/interface/game-ui-state';
import { gameUiStore } from '../view/interface/game-ui-store';
import { type AppState, appStore } from './app-state';

/** Which screen, overlay and heads-up layer shows. */
export function deriveScreenFlags(app: AppState, game: GameUiState) {
  const hasGame = app.characterCreationConfig !== null;
  const isRunning = hasGame && game.connectionState === 'running' && !game.loadingVisible;
  const usesTouch = app.isCoarsePointer || app.appliedClientOptions.desktopTouchInterfaceMode !== 'off';

  const isStartupDataRead =
    app.clientOptionsHydrated && app.characterPreferencesHydrated && app.startupInitOptionsHydrated;
  const startupDataLoading = !isRunning && !isStartupDataRead;
  const startScreensReady = !isRunning && isStartupDataRead;
  const startScreensVisible = startScreensReady && !hasGame;
  // The player need not wait for a game that doesn't answer.
  const runtimeLoading = hasGame && game.loadingVisible && game.gameFailure?.kind !== 'not_answering';
  // The map of a game that runs waits only for its pictures. The options dialog can do without those of a tileset that
  // was just picked in it.
  const tilesetLoading =
    (runtimeLoading && game.connectionState === 'running') ||
    (hasGame && !app.optionsDialogOpen && isTilesetLoading(app));
  const blockingOverlayVisible = startupDataLoading || runtimeLoading || tilesetLoading;

  const isGameFinished = game.newGamePrompt.visible || (isReadyForPrompt(game) && !blockingOverlayVisible);
  const isNothingLeftToRead = !app.gameOverPromptDeferred && !game.infoMenu && !game.question;
  const newGamePromptVisible = isGameFinished && isNothingLeftToRead;
  const tombstoneVisible = newGamePromptVisible && (game.gameOver.tombstoneLines?.length ?? 0) > 0;
  return {
    touchHudActive: isRunning && usesTouch,
    desktopHudActive: isRunning && !usesTouch,
    /** The map is drawn as a terminal, with the messages in a column beside it. */
    terminalDesktopGutterActive:
      isRunning && !usesTouch && app.appliedClientOptions.tilesetMode === 'terminal',
    startScreensReady,
    startupDataLoading,
    tilesetLoading,
    blockingOverlayVisible,
    startScreensVisible,
    /** It takes the place of the first two start screens. */
    updateDialogVisible:
      startScreensVisible &&
      app.startupUpdateDialogVisible &&
      (app.startupStep === 'variant' || app.startupStep === 'choose'),
    logoVisible:
      (startScreensReady &&
        !runtimeLoading &&
        !app.gameOverPromptDeferred &&
        // Its map is still to be seen.
        game.gameFailure?.kind !== 'crashed') ||
      tombstoneVisible,
    newGamePromptVisible,
    tombstoneVisible,
    // An ended game leaves the connection in error too, but then the prompt for a new game shows.
    runtimeStartErrorVisible:
      !blockingOverlayVisible &&
      (game.gameFailure !== null ||
        (hasGame && game.connectionState === 'error' && !isGameFinished && isNothingLeftToRead)),
    unwrittenFilesVisible:
      hasGame && game.unwrittenFiles !== null && (game.unwrittenFiles.hasGameEnded || !app.playsOnUnwritten),
  };
}

/** Whether the game waits for an answer, so that it would take a command for one. */
export function isGameAsking({
  question,
  directionQuestion,
  textInput,
  positionRequest,
  positionInputActive,
}: GameUiState): boolean {
  return Boolean(question || directionQuestion || textInput || positionRequest || positionInputActive);
}

/** The hero's end has been told to its last page. */
function isReadyForPrompt(game: GameUiState): boolean {
  return game.gameOver.active && game.gameOver.promptReady && !hasMoreToShow(game);
}

/** Of what the game tells and asks after a death. */
export function hasMoreToShow({
  question,
  infoMenu,
  textInput,
  directionQuestion,
  inventory,
}: GameUiState): boolean {
  return Boolean(question || infoMenu || textInput || directionQuestion || inventory.visible);
}

/** Until the atlas is there, or is known to be missing, the interface has no tile pictures. */
function isTilesetLoading(app: AppState): boolean {
  const { loaded, failed } = app.activeTilesetAtlas.state;
  return !loaded && !failed && findTilesetByPath(app.draftClientOptions.tilesetPath) !== null;
}

/** The flags of this moment, for components. */
export function useScreenFlags() {
  const app = useStore(appStore);
  return useStore(
    gameUiStore,
    useShallow((game) => deriveScreenFlags(app, game)),
  );
}
