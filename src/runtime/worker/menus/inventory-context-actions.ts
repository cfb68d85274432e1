import type { RuntimeMenuItem } from '../../protocol';
import {
  isCallRootQuestion,
  isInventoryActionChoiceQuestion,
  isLookAtMenuQuestion,
  isNameRootQuestion,
} from '../../question-texts';
import { isAnyInventoryContextSelectionInput, parseInventoryContextToken } from '../input/input-tokens';
import type { InputTokenSource } from '../input/runtime-input-broker';
import type { LocalNetHackSession } from '../local-nethack-session';
import { findInventoryActionLine } from './inventory-action-table';
import {
  resolveCallInventoryRouteMenuItem,
  resolveInventoryListEverythingMenuItem,
  resolveLookInventoryRouteMenuItem,
  resolveLookMapRouteMenuItem,
  resolveNameInventoryRouteMenuItem,
} from './inventory-routes';

/** An item chosen in the page's inventory, whose action comes next as a command of the game. */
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

/** How long the action's command may take to follow its item, ms. */
const SELECTION_LIFETIME_MS = 3000;

/** Answers the game's menus for an action on an item that the player has chosen already. */
export class InventoryContextActions {
  pendingInventoryContextSelection: PendingInventoryContextSelection | null = null;

  constructor(private readonly session: LocalNetHackSession) {}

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

  /** The game may have asked for the item before the page named it. */
  applyToOpenMenu(source: InputTokenSource): void {
    const { input, menus, menuSelection } = this.session;
    const hasChoices = menus.currentMenuItems.some((item) => !item.isCategory);
    if (!input.awaitingQuestionInput || !hasChoices) return;
    const isAnswered = this.tryAutoHandlePendingInventoryContextSelection(
      menus.currentMenuQuestionText,
      menus.currentMenuItems,
      'context action (armed during active menu wait)',
    );
    if (isAnswered) menuSelection.wakeAwaitingQuestionInputForAutoSelection(source);
  }

  /** The first input after the token is the action's command; a second one means something else. */
  expireBeforeInput(input: string, source: InputTokenSource): void {
    const selection = this.pendingInventoryContextSelection;
    if (!selection || this.session.input.awaitingQuestionInput) return;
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
   * True when a line was chosen, so that nobody needs to be asked. The steps run in this order: the first menu
   * of the naming and look commands, the menu of actions, the item's letter, the way to the whole inventory.
   */
  tryAutoHandlePendingInventoryContextSelection(
    question: string,
    lines: readonly RuntimeMenuItem[],
    reason: string,
  ): boolean {
    const isLookQuestion = isLookAtMenuQuestion(question);
    const isMapRoutePending = isLookQuestion && this.session.input.pendingContextualLookMapRouteSelection;
    if (!this.hasPendingInventoryContextSelection() && !isMapRoutePending) return false;

    const select = (line: RuntimeMenuItem | null, route: string) => {
      return this.session.menuSelection.tryAutoSelectMenuItem(
        line,
        `${reason} (${route})`,
        undefined,
        question,
      );
    };
    const isCalling = this.getPendingInventoryContextActionId() === 'call' || isCallRootQuestion(question);
    if (isCalling && select(resolveCallInventoryRouteMenuItem(lines), '#call inventory route')) return true;
    const isNaming = isNameRootQuestion(question);
    if (isNaming && select(resolveNameInventoryRouteMenuItem(lines), '#name inventory route')) return true;
    if (isMapRoutePending && this.takeLookMapRoute(question, lines, reason)) return true;
    if (!this.hasPendingInventoryContextSelection()) return false;
    if (isLookQuestion && select(resolveLookInventoryRouteMenuItem(lines), 'look inventory route'))
      return true;

    const actionId = this.getPendingInventoryContextActionId();
    if (actionId && isInventoryActionChoiceQuestion(question)) {
      const line = findInventoryActionLine(actionId, lines, this.session.runtimeVersion);
      const outcome = line ? 'selected' : 'unavailable on inventory action menu';
      this.clearPendingInventoryContextSelection(`${actionId} action route ${outcome}`);
      return select(line, `#${actionId} action route`);
    }
    if (this.selectItem(question, lines, reason)) return true;
    this.clearUnmatchedSelection();
    return false;
  }

  private takeLookMapRoute(question: string, lines: readonly RuntimeMenuItem[], reason: string): boolean {
    const { input, menuSelection, runtimeVersion } = this.session;
    if (Date.now() > input.contextualLookInfoProbeMouseDeadlineMs) {
      input.clearContextualLookInfoAutoFlow('look map route expired');
      return false;
    }
    const line = resolveLookMapRouteMenuItem(lines, question, runtimeVersion);
    if (menuSelection.tryAutoSelectMenuItem(line, `${reason} (look map route)`, undefined, question))
      return true;
    input.clearContextualLookInfoAutoFlow('look map route unavailable');
    return false;
  }

  /** An inventory without a question; on "5.0" the menu of actions may follow the item. */
  selectFromQuestionlessInventory(lines: readonly RuntimeMenuItem[]): boolean {
    const { menus } = this.session;
    const reason = 'context action (questionless PICK_ONE)';
    if (this.selectItem(menus.currentMenuQuestionText, lines, reason, true)) return true;
    this.clearUnmatchedSelection(' for questionless PICK_ONE', ' (questionless PICK_ONE)');
    return false;
  }

  /** The item by its letter, or the line that lists everything, after which the game shows the item. */
  private selectItem(
    question: string,
    lines: readonly RuntimeMenuItem[],
    reason: string,
    preserveActionRoute = false,
  ): boolean {
    const match = this.consumePendingInventoryContextSelection(lines, { preserveActionRoute });
    if (match) {
      return this.session.menuSelection.tryAutoSelectMenuItem(match.line, reason, match.count, question);
    }
    return this.tryAutoRoutePendingInventoryContextSelectionThroughListEverything(lines, reason, question);
  }

  /** A miss leaves the selection pending. */
  consumePendingInventoryContextSelection(
    lines: readonly RuntimeMenuItem[],
    { preserveActionRoute = false } = {},
  ): { line: RuntimeMenuItem; count?: number } | null {
    const selection = this.pendingInventoryContextSelection;
    if (!selection) return null;
    const choices = lines.filter((line) => !line.isCategory);
    const letter = selection.accelerator;
    const exact = choices.find((line) => line.accelerator === letter);
    const line = exact ?? choices.find((choice) => choice.accelerator.toLowerCase() === letter.toLowerCase());
    if (!line) return null;
    const match = exact ? 'exact' : 'case-insensitive';
    if (preserveActionRoute && this.session.runtimeVersion === '5.0' && selection.actionId) {
      const item = exact ? 'exact item match' : 'case-insensitive item match';
      console.log(`Preserving pending inventory context selection after ${item} for 5.0 action routing`);
    } else {
      this.clearPendingInventoryContextSelection(`consumed ${match} match`);
    }
    return { line, count: selection.count };
  }

  private tryAutoRoutePendingInventoryContextSelectionThroughListEverything(
    lines: readonly RuntimeMenuItem[],
    reason: string,
    question: string,
  ): boolean {
    const selection = this.pendingInventoryContextSelection;
    const line = resolveInventoryListEverythingMenuItem(lines, this.session.runtimeVersion);
    if (!selection || selection.listEverythingFallbackUsed || !line) return false;
    selection.listEverythingFallbackUsed = true;
    console.log('Routing pending inventory context selection through * list everything fallback via', reason);
    const route = `${reason} (* list everything fallback)`;
    return this.session.menuSelection.tryAutoSelectMenuItem(line, route, undefined, question);
  }

  private clearUnmatchedSelection(context = '', fallbackContext = ''): void {
    const wasListed = this.pendingInventoryContextSelection?.listEverythingFallbackUsed;
    const reason = wasListed
      ? `no matching menu item after * list everything fallback${fallbackContext}`
      : `no matching menu item${context}`;
    this.clearPendingInventoryContextSelection(reason);
  }
}
