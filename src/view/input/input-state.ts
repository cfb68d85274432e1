import type { QuestionEvent } from '../../runtime/protocol';
import type { InfoMenuState, InterfaceDialog } from '../interface/game-ui-state';
import { gameUiStore } from '../interface/game-ui-store';

/** What is open and what the game waits for. Everybody reads it; each field has the one writer that it names. */
export class InputState {
  /** The question or menu of the game that waits for its answer. `QuestionPrompt` */
  question: QuestionEvent | null = null;
  /** The game asks for a direction. `DirectionQuestion` */
  isInDirectionQuestion = false;
  /** The player has typed the beginning of a count: how often the next command is to be done. The game's events */
  isTypingCount = false;
  /** The game waits for a place on the map. `PositionInput` */
  positionInputModeActive = false;
  /** The game asks for a line of text. `TextRequest` */
  isTextInputActive = false;

  /** A text of the game is shown. `InfoWindow` */
  isInfoDialogVisible = false;
  /** The game waits until that text is closed. `InfoWindow` */
  infoMenuBlockingActive = false;
  /** `InventoryPanel` */
  isInventoryDialogVisible = false;
  /** The player sees what can be done at a cell. `TileContextMenu` */
  isTileContextMenuOpen = false;
  /** The player types the name of a command. `CommandPrompt` */
  metaCommandModeActive = false;

  /** The hero's game is over, and the game only shows its closing texts. `GameOver` */
  isGameOver = false;
  /** A question about the dead hero waits until the player has seen the death. `GameOver` */
  isQuestionHeldBack = false;

  /** The game still deals with the last input. The connection to the game */
  isGameBusy: () => boolean = () => false;
  /** The player watches what it does, such as a journey of the hero. The connection to the game */
  isShowingSteps: () => boolean = () => false;

  /** Called when a question or text of the game has closed, so that what waited for it can be shown. */
  onClosed: () => void = () => {};

  /** Something loads, and an overlay covers everything. The interface, through its store */
  get isUiInputBlocked(): boolean {
    const { loadingVisible, uiBlockingVisible } = gameUiStore.getState();
    return loadingVisible || uiBlockingVisible;
  }

  /** Which text of the game is shown. `InfoWindow`, through the interface's store */
  get openText(): InfoMenuState | null {
    return gameUiStore.getState().infoMenu;
  }

  /** One of the interface's own dialogs lies over the game. The interface, through its store */
  get interfaceDialog(): InterfaceDialog | null {
    return gameUiStore.getState().interfaceDialog;
  }
}
