import type {
  PositionInputOrigin,
  QuestionEvent,
  RuntimeEventOf,
  RuntimeMenuItem,
  RuntimeStartFault,
  TestingMode,
} from '../../runtime/protocol';
import type { PlayerStats } from '../hero/player-stats';
import { createEmptyRunRecord, type RunRecord } from '../hero/run-record';
import type { DirectionPromptButtonId } from '../input/prompts/direction-prompt-buttons';
import type { WorldView } from '../world-view';

// What the view publishes and the interface shows. Lists and records are published as fresh copies and
// never changed afterwards.

export type RuntimeConnectionState = 'disconnected' | 'starting' | 'running' | 'error';

interface FloatingMessage {
  id: number;
  text: string;
  /** The next such message takes its place. */
  isPassing?: boolean;
}

/** A line of a game menu, made ready for the interface. */
export interface QuestionMenuItem extends Partial<RuntimeMenuItem> {
  text: string;
  accelerator: string;
  /** An image of the line's tile. */
  tilePreviewDataUrl?: string;
  /** The input that chooses the line; only on the lines of the current page. */
  selectionInput?: string;
}

export type QuestionActionButton = 'confirm' | 'select-all' | 'cancel';

export interface QuestionDialogState
  extends Pick<QuestionEvent, 'asks' | 'text' | 'keys' | 'defaultKey' | 'takesCount'> {
  /** The lines of the current page, or what the keys stand for. */
  menuItems: QuestionMenuItem[];
  selectedAccelerators: string[];
  /** By selection input. */
  selectedCounts: Record<string, number>;
  /** Null for all. */
  pendingSelectionCount: number | null;
  allPickupSelected: boolean;
  activeMenuSelectionInput: string | null;
  activeActionButton: QuestionActionButton | null;
  menuPageIndex: number;
  menuPageCount: number;
}

/**
 * Which of the interface's own dialogs lies over the game. The options take every key; others leave it to the view to
 * scroll them. While the player binds an input of a pad, the pad does nothing else.
 */
export type InterfaceDialog = 'options' | 'controller-binding' | 'other';

export interface InfoMenuState {
  title: string;
  lines: string[];
  /** Each line is a message of its own. The latest is the last, and seen first. */
  isMessageHistory?: boolean;
  /** The same lines with their pictures, where the text lists things. */
  items?: InventoryItem[];
}

/** An inventory line with the name of its object class. */
export interface InventoryItem extends QuestionMenuItem {
  className?: string;
}

export interface InventoryDialogState {
  visible: boolean;
  items: InventoryItem[];
  contextActionsEnabled: boolean;
}

export interface TextInputRequestState {
  text: string;
  contextMessage?: string;
  /** What the player has typed before he could see the question. */
  typedText?: string;
  maxLength: number;
  placeholder: string;
}

export interface TileContextAction {
  id: string;
  label: string;
  kind: 'quick' | 'extended' | 'contextual';
  value: string;
  /** In cells: the hero has to be this close. Absent for what can be done from afar. */
  reach?: number;
}

export interface TileContextMenuState {
  title: string;
  tileX: number;
  tileY: number;
  actions: TileContextAction[];
  autoDirectionFromFpsAim: boolean;
  /** Page pixels of the cell; only for the overhead menu. */
  anchorClientX?: number;
  anchorClientY?: number;
}

export interface NewGamePromptState {
  visible: boolean;
  /** Why the game ended. */
  reason: string | null;
  /** The player has ended it by saving, and the hero can be loaded again. */
  isHeroSaved?: boolean;
}

/** Why a game can't be played, or not any more. */
export interface GameFailure {
  kind:
    | RuntimeStartFault
    | 'not_started'
    | 'no_graphics'
    | 'page_outdated'
    | 'not_answering'
    | 'crashed'
    | 'left_unwritten';
  /** In the words of the browser or of the game; may be empty. */
  reason: string;
  /** The autosave of this name brings the hero back. */
  heroName?: string | null;
}

/** The game lives on in memory, but its files could not be written. */
export type UnwrittenFiles = Omit<RuntimeEventOf<'files_unwritten'>, 'type'>;

export type GameOverPostmortemReportKind = 'attributes' | 'vanquished' | 'conduct' | 'dungeonOverview';
export type GameOverPostmortemReports = Record<GameOverPostmortemReportKind, string[] | null>;

export interface GameOverState {
  active: boolean;
  deathMessage: string | null;
  /** The new-game prompt may be shown. */
  promptReady: boolean;
  tombstoneLines: string[] | null;
  /** Null for an ordinary game. */
  testingMode: TestingMode | null;
  postmortemReports: GameOverPostmortemReports;
  run: RunRecord;
}

export function createEmptyGameOverPostmortemReports(): GameOverPostmortemReports {
  return { attributes: null, vanquished: null, conduct: null, dungeonOverview: null };
}

export function createEmptyGameOverState(): GameOverState {
  return {
    active: false,
    deathMessage: null,
    promptReady: false,
    tombstoneLines: null,
    testingMode: null,
    postmortemReports: createEmptyGameOverPostmortemReports(),
    run: createEmptyRunRecord(),
  };
}

export interface GameUiState {
  loadingVisible: boolean;
  /** The App's own loading overlay is up. */
  uiBlockingVisible: boolean;
  interfaceDialog: InterfaceDialog | null;
  statusText: string;
  connectionState: RuntimeConnectionState;
  connectionText: string;
  /** Newest first, at most 100. */
  gameMessages: string[];
  /** Newest first, at most 12. */
  floatingMessages: FloatingMessage[];
  floatingMessageFadeDelayMs: number;
  floatingMessageFadeDurationMs: number;
  playerStats: PlayerStats;
  question: QuestionDialogState | null;
  directionQuestion: string | null;
  /** In first person: what a click would answer. Null for a question that only takes what lies on the map. */
  aimedDirection: DirectionPromptButtonId | null;
  numberPadModeEnabled: boolean;
  infoMenu: InfoMenuState | null;
  inventory: InventoryDialogState;
  textInput: TextInputRequestState | null;
  fpsCrosshairContext: TileContextMenuState | null;
  repeatActionVisible: boolean;
  extendedCommands: string[];
  positionRequest: string | null;
  positionInputActive: boolean;
  positionInputOrigin: PositionInputOrigin | null;
  newGamePrompt: NewGamePromptState;
  gameOver: GameOverState;
  gameFailure: GameFailure | null;
  unwrittenFiles: UnwrittenFiles | null;
  engineController: WorldView | null;
  nextFloatingMessageId: number;
}

/** How the view fills the interface's store. */
export interface UiAdapter {
  setStatus(text: string): void;
  setConnectionStatus(text: string, state: RuntimeConnectionState): void;
  setLoadingVisible(visible: boolean): void;
  setGameMessages(messages: string[]): void;
  pushFloatingMessage(text: string, isPassing?: boolean): void;
  setPlayerStats(stats: PlayerStats): void;
  setQuestion(question: QuestionDialogState | null): void;
  setDirectionQuestion(text: string | null): void;
  setAimedDirection(direction: DirectionPromptButtonId | null): void;
  setNumberPadModeEnabled(enabled: boolean): void;
  setInfoMenu(menu: InfoMenuState | null): void;
  setInventory(inventory: InventoryDialogState): void;
  setTextInput(request: TextInputRequestState | null): void;
  setExtendedCommands(commands: string[]): void;
  setPositionRequest(text: string | null): void;
  setPositionInputActive(active: boolean, origin?: PositionInputOrigin | null): void;
  setFpsCrosshairContext(context: TileContextMenuState | null): void;
  setRepeatActionVisible(visible: boolean): void;
  setNewGamePrompt(prompt: NewGamePromptState): void;
  setGameOver(state: GameOverState): void;
  setGameFailure(failure: GameFailure | null): void;
  setUnwrittenFiles(files: UnwrittenFiles | null): void;
}
