import type {
  PositionInputOrigin,
  QuestionEvent,
  RuntimeEventOf,
  RuntimeMenuItem,
  RuntimeStartFault,
  TestingMode,
} from '../../runtime/protocol';
import { DEFAULT_PLAYER_STATS, type PlayerStats } from '../hero/player-stats';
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

/** What of the interface's own lies over the game. While the player binds an input of a pad, the pad does nothing else. */
export type InterfaceDialog = 'controller-binding' | 'other';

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

/** What is shown of one game. The next one begins with these values. */
export function createGameSlots() {
  return {
    loadingVisible: true,
    statusText: '',
    connectionState: 'disconnected' as RuntimeConnectionState,
    connectionText: 'Disconnected',
    /** Newest first, at most 100. */
    gameMessages: [] as string[],
    /** Newest first, at most 12. */
    floatingMessages: [] as FloatingMessage[],
    playerStats: { ...DEFAULT_PLAYER_STATS } as PlayerStats,
    question: null as QuestionDialogState | null,
    directionQuestion: null as string | null,
    /** In first person: what a click would answer. Null for a question that only takes what lies on the map. */
    aimedDirection: null as DirectionPromptButtonId | null,
    numberPadModeEnabled: true,
    infoMenu: null as InfoMenuState | null,
    inventory: { visible: false, items: [], contextActionsEnabled: true } as InventoryDialogState,
    textInput: null as TextInputRequestState | null,
    fpsCrosshairContext: null as TileContextMenuState | null,
    repeatActionVisible: false,
    extendedCommands: [] as string[],
    positionRequest: null as string | null,
    positionInputActive: false,
    positionInputOrigin: null as PositionInputOrigin | null,
    newGamePrompt: { visible: false, reason: null } as NewGamePromptState,
    gameOver: createEmptyGameOverState(),
    gameFailure: null as GameFailure | null,
    unwrittenFiles: null as UnwrittenFiles | null,
  };
}

/** What lasts as long as the page. */
export function createPageSlots() {
  return {
    /** The App's own loading overlay is up. */
    uiBlockingVisible: false,
    interfaceDialog: null as InterfaceDialog | null,
    floatingMessageFadeDelayMs: 1500,
    floatingMessageFadeDurationMs: 520,
    nextFloatingMessageId: 1,
    engineController: null as WorldView | null,
  };
}

type GameSlots = ReturnType<typeof createGameSlots>;
type PageSlots = ReturnType<typeof createPageSlots>;
export type GameUiState = GameSlots & PageSlots;

/** One for each slot, such as "setQuestion". */
type SlotSetters<Slots> = {
  [Slot in keyof Slots & string as `set${Capitalize<Slot>}`]: (value: Slots[Slot]) => void;
};

/** What writes several slots, or more than it is given. */
interface SlotOperations {
  setConnectionStatus(text: string, state: RuntimeConnectionState): void;
  pushFloatingMessage(text: string, isPassing?: boolean): void;
  setPositionInputActive(active: boolean, origin?: PositionInputOrigin | null): void;
  /** Nothing that was shown of a game may still stand when the next one begins. */
  clearGame(): void;
}

/** Each replaces its slots and tells every subscriber before it returns. */
export type GameUiSetters = Omit<SlotSetters<GameSlots & PageSlots>, keyof SlotOperations> &
  SlotOperations & {
    removeFloatingMessage(id: number): void;
    /** For the messages that come after it. */
    setFloatingMessageTiming(fadeDelayMs: number, fadeDurationMs: number): void;
  };

/** How the view fills the interface's store. */
export type UiAdapter = Omit<SlotSetters<GameSlots>, keyof SlotOperations> &
  SlotOperations & { setStatus(text: string): void };
