import type { RuntimeMenuItem } from '../../protocol';
import {
  isCallRootQuestion,
  isInventoryActionChoiceQuestion,
  isLookAtMenuQuestion,
  isNameRootQuestion,
} from '../../question-texts';
import type { GameHost } from '../game/game-host';
import type { CellLook } from '../input/cell-look';
import type { InputRequests } from '../input/input-requests';
import { isAnyInventoryContextSelectionInput, parseInventoryContextToken } from '../input/input-tokens';
import type { InputTokenSource } from '../input/runtime-input-broker';
import type { ShownMenu } from '../state/shown-menu';
import { findInventoryActionLine } from './inventory-action-table';
import {
  resolveCallInventoryRouteMenuItem,
  resolveInventoryListEverythingMenuItem,
  resolveLookInventoryRouteMenuItem,
  resolveLookMapRouteMenuItem,
  resolveNameInventoryRouteMenuItem,
} from './inventory-routes';

/** An item that the player has chosen in the page's inventory. The command of the action on it comes next. */
export interface PendingInventoryContextSelection {
  /** The item's letter; "-" is bare hands. */
  accelerator: string;
  /** How many of the stack; absent for all. */
  count?: number;
  actionId: string | null;
  /** The menu's "list everything" line has been chosen once. */
  listEverythingFallbackUsed: boolean;
  /** Milliseconds since 1970. */
  armedAtMs: number;
  /** When the action's command came; 0 before. */
  commandIssuedAtMs: number;
}

/** A menu line that the host chooses without asking the player. */
export interface AutomaticChoice {
  line: RuntimeMenuItem;
  /** For the log. */
  reason: string;
  /** How many of the stack; absent for all. */
  count?: number;
}

interface ContextActionParts {
  host: GameHost;
  menus: ShownMenu;
  input: Pick<InputRequests, 'awaitingQuestionInput'>;
  cellLook: Pick<CellLook, 'endQuestion' | 'isQuestionClickInTime' | 'wantsMapLine'>;
}

/** How long the action's command may take to follow its item, ms. */
const SELECTION_LIFETIME_MS = 3000;

/** Remembers the item that the player wants to act on, and finds it in the game's menus. */
export class InventoryContextActions {
  pendingInventoryContextSelection: PendingInventoryContextSelection | null = null;

  constructor(private readonly parts: ContextActionParts) {}

  hasPendingInventoryContextSelection(): boolean {
    return this.pendingInventoryContextSelection !== null;
  }

  getPendingInventoryContextActionId(): string {
    return this.pendingInventoryContextSelection?.actionId ?? '';
  }

  clearPendingInventoryContextSelection(reason = ''): void {
    if (!this.pendingInventoryContextSelection) return;
    this.pendingInventoryContextSelection = null;
    if (reason) console.log('Cleared pending inventory context selection:', reason);
  }

  // --- the page's token

  /** True when the input names an item to act on. */
  armInventoryContextSelectionFromInput(input: string): boolean {
    const token = parseInventoryContextToken(input);
    if (!token) return false;
    this.pendingInventoryContextSelection = {
      ...token,
      listEverythingFallbackUsed: false,
      armedAtMs: Date.now(),
      commandIssuedAtMs: 0,
    };
    console.log('Armed inventory context selection accelerator', token);
    return true;
  }

  /** Forgets an item that is too old, or at the second input after it: only the first is its command. */
  expireBeforeInput(input: string, source: InputTokenSource): void {
    const selection = this.pendingInventoryContextSelection;
    if (!selection || this.parts.input.awaitingQuestionInput) return;
    if (isAnyInventoryContextSelectionInput(input)) return;
    const now = Date.now();
    if (now - selection.armedAtMs > SELECTION_LIFETIME_MS) {
      this.clearPendingInventoryContextSelection('stale after user input');
    } else if (source !== 'system' && selection.commandIssuedAtMs > 0) {
      this.clearPendingInventoryContextSelection('superseded by subsequent user input');
    } else if (source !== 'system') {
      selection.commandIssuedAtMs = now;
    }
  }

  // --- the game's menus

  /**
   * The line of the shown menu that leads to the chosen item or acts on it; null when the player has to choose.
   * The steps run in this order: the first menu of the naming and look commands, the menu of actions, the item's
   * letter, the way to the whole inventory.
   */
  findAutomaticChoice(reason: string): AutomaticChoice | null {
    const { cellLook, host, menus } = this.parts;
    const { currentMenuItems: lines, currentMenuQuestionText: question } = menus;
    const isLookQuestion = isLookAtMenuQuestion(question);
    const wantsMapLine = isLookQuestion && cellLook.wantsMapLine;
    if (!this.hasPendingInventoryContextSelection() && !wantsMapLine) return null;

    const choose = (line: RuntimeMenuItem, route: string): AutomaticChoice => {
      return { line, reason: `${reason} (${route})` };
    };
    const isCalling = this.getPendingInventoryContextActionId() === 'call' || isCallRootQuestion(question);
    const callLine = isCalling ? resolveCallInventoryRouteMenuItem(lines) : null;
    if (callLine) return choose(callLine, '#call inventory route');
    const nameLine = isNameRootQuestion(question) ? resolveNameInventoryRouteMenuItem(lines) : null;
    if (nameLine) return choose(nameLine, '#name inventory route');
    const mapLine = wantsMapLine ? this.findMapLine() : null;
    if (mapLine) return choose(mapLine, 'look map route');
    if (!this.hasPendingInventoryContextSelection()) return null;
    const carriedLine = isLookQuestion ? resolveLookInventoryRouteMenuItem(lines) : null;
    if (carriedLine) return choose(carriedLine, 'look inventory route');

    const actionId = this.getPendingInventoryContextActionId();
    if (actionId && isInventoryActionChoiceQuestion(question)) {
      const line = findInventoryActionLine(actionId, lines, host.runtimeVersion);
      const outcome = line ? 'selected' : 'unavailable on inventory action menu';
      this.clearPendingInventoryContextSelection(`${actionId} action route ${outcome}`);
      return line && choose(line, `#${actionId} action route`);
    }
    const itemChoice = this.findItem(reason);
    if (!itemChoice) this.clearUnmatchedSelection();
    return itemChoice;
  }

  private findMapLine(): RuntimeMenuItem | null {
    const { cellLook, host, menus } = this.parts;
    if (!cellLook.isQuestionClickInTime()) {
      cellLook.endQuestion('look map route expired');
      return null;
    }
    const { currentMenuItems: lines, currentMenuQuestionText: question } = menus;
    const line = resolveLookMapRouteMenuItem(lines, question, host.runtimeVersion);
    if (!line) cellLook.endQuestion('look map route unavailable');
    return line;
  }

  /** For an inventory without a question; on "5.0" the menu of actions may follow the item. */
  findChoiceInQuestionlessInventory(): AutomaticChoice | null {
    const choice = this.findItem('context action (questionless PICK_ONE)', true);
    if (!choice) this.clearUnmatchedSelection(' for questionless PICK_ONE', ' (questionless PICK_ONE)');
    return choice;
  }

  /** The item by its letter, or the line that lists everything, after which the game shows the item. */
  private findItem(reason: string, preserveActionRoute = false): AutomaticChoice | null {
    const item = this.takeItemByLetter(preserveActionRoute);
    return item ? { ...item, reason } : this.findListEverythingLine(reason);
  }

  /** Finds the item by its letter. When there is no such line, the selection stays pending. */
  private takeItemByLetter(preserveActionRoute: boolean): Omit<AutomaticChoice, 'reason'> | null {
    const selection = this.pendingInventoryContextSelection;
    if (!selection) return null;
    const choices = this.parts.menus.currentMenuItems.filter((line) => !line.isCategory);
    const letter = selection.accelerator;
    const exact = choices.find((line) => line.accelerator === letter);
    const line = exact ?? choices.find((choice) => choice.accelerator.toLowerCase() === letter.toLowerCase());
    if (!line) return null;
    const match = exact ? 'exact' : 'case-insensitive';
    if (preserveActionRoute && this.parts.host.runtimeVersion === '5.0' && selection.actionId) {
      const item = exact ? 'exact item match' : 'case-insensitive item match';
      console.log(`Preserving pending inventory context selection after ${item} for 5.0 action routing`);
    } else {
      this.clearPendingInventoryContextSelection(`consumed ${match} match`);
    }
    return { line, count: selection.count };
  }

  private findListEverythingLine(reason: string): AutomaticChoice | null {
    const selection = this.pendingInventoryContextSelection;
    const { host, menus } = this.parts;
    const line = resolveInventoryListEverythingMenuItem(menus.currentMenuItems, host.runtimeVersion);
    if (!selection || selection.listEverythingFallbackUsed || !line) return null;
    selection.listEverythingFallbackUsed = true;
    console.log('Routing pending inventory context selection through * list everything fallback via', reason);
    return { line, reason: `${reason} (* list everything fallback)` };
  }

  private clearUnmatchedSelection(context = '', fallbackContext = ''): void {
    const wasListed = this.pendingInventoryContextSelection?.listEverythingFallbackUsed;
    const reason = wasListed
      ? `no matching menu item after * list everything fallback${fallbackContext}`
      : `no matching menu item${context}`;
    this.clearPendingInventoryContextSelection(reason);
  }
}
