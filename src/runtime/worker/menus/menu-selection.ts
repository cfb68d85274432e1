import type { RuntimeMenuItem } from '../../protocol';
import { isMultiSelectLootQuestion } from '../../question-texts';
import type { GameHost } from '../game/game-host';
import type { GameMemory } from '../game/game-memory';
import type { CallbackAnswer, InputRequests } from '../input/input-requests';
import { decodeMenuSelectionCount, decodeMenuSelectionIndex } from '../input/input-tokens';
import type { PositionInput } from '../input/position-input';
import type { InputTokenSource } from '../input/runtime-input-broker';
import type { PlayerTileRefresh } from '../map/player-tile-refresh';
import type { TileRefresh } from '../map/tile-refresh';
import type { AskedQuestion } from '../state/asked-question';
import type { ShownMenu } from '../state/shown-menu';
import type { GameOverSequence } from '../texts/game-over-sequence';
import type { AutomaticChoice, InventoryContextActions } from './inventory-context-actions';
import { getPrintableAcceleratorCharacter } from './menu-lines';
import { type MenuSelectionEntry, writeMenuSelectionResult } from './menu-selection-result';
import { isLookAtMapMenuSelection, leadsToMapPosition } from './menu-targets';

const PICK_ONE = 1;
const PICK_ANY = 2;
const CANCELLED = -1;

interface MenuSelectionParts {
  host: GameHost;
  memory: GameMemory;
  menus: ShownMenu;
  question: AskedQuestion;
  input: InputRequests;
  position: Pick<PositionInput, 'setPendingLookMenuFarLookArm'>;
  inventoryActions: InventoryContextActions;
  playerTile: Pick<
    PlayerTileRefresh,
    | 'armPendingPostActionPlayerTileRefreshForMenuInteraction'
    | 'armPendingPostActionPlayerTileRefreshForQuestion'
  >;
  tileRefresh: Pick<TileRefresh, 'maybeFlushDeferredTileRefreshes'>;
  gameOver: Pick<GameOverSequence, 'pendingGameOverPossessionsInventoryFlow' | 'setPossessionsInventoryFlow'>;
}

/**
 * Asks the player to choose lines of the shown menu, and passes them to the game. The game waits for any key
 * after the menu's end, and then reads the chosen lines with `shim_select_menu`.
 */
export class MenuSelection {
  /** The chosen lines, in the order in which each was first chosen. */
  readonly menuSelections = new Map<number, MenuSelectionEntry>();
  /** Several lines can be chosen: keys select and unselect them until "Enter". */
  isInMultiPickup = false;
  /** A choice that was confirmed before the game asked for it: its number of lines, or -1. */
  menuSelectionReadyCount: number | null = null;
  /** "Escape" was pressed in a waiting menu. */
  lastMenuInteractionCancelled = false;

  constructor(private readonly parts: MenuSelectionParts) {}

  /** For the start of a menu. */
  forgetSelection(): void {
    this.menuSelections.clear();
    this.isInMultiPickup = false;
    this.menuSelectionReadyCount = null;
    this.parts.menus.pendingMenuSelection = null;
    this.lastMenuInteractionCancelled = false;
  }

  beginMultiPickup(): void {
    this.isInMultiPickup = true;
  }

  private selectOnly(item: RuntimeMenuItem, count?: number): void {
    this.menuSelections.clear();
    this.menuSelections.set(item.menuIndex, createSelectionEntryFromMenuItem(item, count));
    this.lastMenuInteractionCancelled = false;
  }

  /** Shows the menu and waits until a key wakes the game. */
  askMenuQuestion(question: string): CallbackAnswer {
    const { host, input, menus } = this.parts;
    menus.currentMenuQuestionText = question;
    const isMultiPickup = isMultiSelectLootQuestion(question);
    if (isMultiPickup) this.beginMultiPickup();
    // A menu of several choices stays open until it is confirmed, whatever was typed before.
    if (isMultiPickup || !input.hasQueuedAnswer()) {
      const menuItems = menus.currentMenuItems;
      host.emit({ type: 'question', text: question, choices: '', default: '', menuItems });
    } else {
      this.chooseByQueuedKey();
    }
    return input.waitForQuestionInput();
  }

  // --- the player's answers

  /** A token of the page that names a line by its place. */
  handleMenuSelectionToken(input: string, source: InputTokenSource): boolean {
    const item = this.resolveMenuItemFromSelectionInput(input);
    if (!item) return false;
    const count = decodeMenuSelectionCount(input);
    if (this.isInMultiPickup) {
      this.toggleSelection(item, count);
      return true;
    }
    this.selectOnly(item, count);
    if (this.parts.input.awaitingQuestionInput) {
      this.armPlayerTileRefresh();
      this.parts.input.enqueueInputKeys([this.getMenuSelectionWakeInput(item)], source, ['event']);
    }
    return true;
  }

  private resolveMenuItemFromSelectionInput(input: string): RuntimeMenuItem | null {
    const index = decodeMenuSelectionIndex(input);
    const isNamed = (item: RuntimeMenuItem) =>
      !item.isCategory && item.isSelectable && item.menuIndex === index;
    return this.parts.menus.currentMenuItems.find(isNamed) ?? null;
  }

  /** A chosen line is dropped again, unless a count comes with it. */
  private toggleSelection(item: RuntimeMenuItem, count?: number): void {
    const isDropped = this.menuSelections.has(item.menuIndex) && count === undefined;
    if (isDropped) this.menuSelections.delete(item.menuIndex);
    else this.menuSelections.set(item.menuIndex, createSelectionEntryFromMenuItem(item, count));
  }

  /** True when the key is used up; otherwise it goes on to the game and wakes it. */
  handleMenuKey(key: string, source: InputTokenSource): boolean {
    if (this.isInMultiPickup) return this.handleMultiPickupKey(key, source);
    if (!this.parts.input.awaitingQuestionInput) return false;
    const gameKey = this.chooseByKey(key, source);
    if (gameKey === key) return false;
    this.parts.input.enqueueInputKeys([gameKey], source, ['event']);
    return true;
  }

  /** A key that was typed before the menu opened answers it as if it were typed now. */
  private chooseByQueuedKey(): void {
    const { inputBroker } = this.parts.input;
    const token = inputBroker.dequeueToken('event');
    if (token) inputBroker.prependToken({ ...token, key: this.chooseByKey(token.key, token.source) });
  }

  /** Records a key's line as the only answer; gives the key that wakes the game. */
  private chooseByKey(key: string, source: InputTokenSource): string {
    const { host, inventoryActions, menus } = this.parts;
    const items = menus.currentMenuItems.filter((item) => !item.isCategory);
    if (key === 'Escape' && items.length > 0) {
      this.lastMenuInteractionCancelled = true;
      inventoryActions.clearPendingInventoryContextSelection('menu interaction cancelled');
    }
    const item = key.length === 1 ? items.find(({ accelerator }) => accelerator === key) : undefined;
    if (!item || this.isKeyOfContextAction(source)) return key;
    this.selectOnly(item);
    this.armPlayerTileRefresh();
    const opensMap = isLookAtMapMenuSelection(item, menus.currentMenuQuestionText, host.runtimeVersion);
    return opensMap ? ';' : key;
  }

  /** Whether the key belongs to an action whose item has been chosen already. */
  private isKeyOfContextAction(source: InputTokenSource): boolean {
    const hasChoice = this.menuSelections.size > 0;
    const { inventoryActions, menus } = this.parts;
    return (
      source === 'synthetic' &&
      hasChoice &&
      inventoryActions.hasPendingInventoryContextSelection() &&
      menus.isQuestionlessInventory(menus.lastEndedMenuWindow)
    );
  }

  private handleMultiPickupKey(key: string, source: InputTokenSource): boolean {
    const { inventoryActions, menus } = this.parts;
    if (key === 'Enter') {
      this.armPlayerTileRefresh();
      this.lastMenuInteractionCancelled = false;
      this.closeMultiPickup(this.menuSelections.size, key, source);
      return true;
    }
    if (key === 'Escape') {
      this.closeMultiPickup(CANCELLED, key, source);
      inventoryActions.clearPendingInventoryContextSelection('multi-select menu interaction cancelled');
      return true;
    }
    if (key.length !== 1) return false;
    const item = menus.currentMenuItems.find(
      ({ isCategory, accelerator }) => !isCategory && accelerator === key,
    );
    if (item) this.toggleSelection(item);
    else console.log('No line of the open menu has the key', key);
    return true;
  }

  private closeMultiPickup(count: number, key: string, source: InputTokenSource): void {
    const { input } = this.parts;
    this.resolveMenuSelection(count);
    if (input.inputBroker.hasPendingRequests('event')) input.enqueueInputKeys([key], source, ['event']);
  }

  /** The item under the hero is looked up after some answers. */
  private armPlayerTileRefresh(): void {
    const { input, menus, playerTile, question } = this.parts;
    const ynQuestion =
      input.awaitingQuestionInput && question.activeYnPrompt ? question.lastQuestionText : null;
    const menuQuestion = menus.currentMenuQuestionText;
    const answered = menuQuestion.trim() === '' ? (ynQuestion ?? '') : menuQuestion;
    playerTile.armPendingPostActionPlayerTileRefreshForQuestion(answered);
  }

  /** Ends a menu of several choices with a number of lines, or -1; the game may ask for it only later. */
  resolveMenuSelection(count: number): void {
    const { menus, tileRefresh } = this.parts;
    const pending = menus.pendingMenuSelection;
    this.isInMultiPickup = false;
    this.menuSelectionReadyCount = count;
    if (pending) {
      menus.pendingMenuSelection = null;
      this.menuSelectionReadyCount = null;
      pending.resolver(this.writeSelections(pending.menuListPtrPtr, count));
    }
    if (count <= 0) this.menuSelections.clear();
    if (pending) tileRefresh.maybeFlushDeferredTileRefreshes();
  }

  // --- automatic answers

  /** Chooses a line without asking. If a question waits, the caller must send the key that ends it. */
  chooseAutomatically({ line, reason, count }: AutomaticChoice): void {
    this.selectOnly(line, count);
    this.isInMultiPickup = false;
    console.log(`Auto-selected menu item via ${reason}: ${line.accelerator} (${line.text})`);
    const context = `for auto-selected menu item via ${reason}`;
    const question = this.parts.menus.currentMenuQuestionText;
    this.parts.playerTile.armPendingPostActionPlayerTileRefreshForMenuInteraction(question, line, context);
  }

  /** An action that the player has started on an item answers the menus that follow; false when it can't. */
  chooseForContextAction(reason: string): boolean {
    const choice = this.parts.inventoryActions.findAutomaticChoice(reason);
    if (choice) this.chooseAutomatically(choice);
    return choice !== null;
  }

  /** The game may have asked for the item before the page named it. */
  answerOpenMenuForContextAction(source: InputTokenSource): void {
    const { input, menus } = this.parts;
    const hasChoices = menus.currentMenuItems.some((item) => !item.isCategory);
    if (!input.awaitingQuestionInput || !hasChoices) return;
    const isAnswered = this.chooseForContextAction('context action (armed during active menu wait)');
    if (isAnswered) this.wakeQuestion(source);
  }

  private wakeQuestion(source: InputTokenSource): void {
    const { host, input, menus } = this.parts;
    const [entry] = this.menuSelections.values();
    if (!entry || !input.inputBroker.hasPendingRequests('event')) return;
    const item = menus.currentMenuItems.find(
      (line) => !line.isCategory && line.menuIndex === entry.menuIndex,
    );
    const entryKey = getPrintableAcceleratorCharacter(entry.originalAccelerator, host.runtimeVersion);
    const key = item ? this.getMenuSelectionWakeInput(item) : entry.menuChar || entryKey || 'Enter';
    console.log('Waking pending menu input after auto-selection with', key);
    input.enqueueInputKeys([key], source, ['event']);
  }

  /** The key that ends the question's wait for a line. */
  private getMenuSelectionWakeInput(item: RuntimeMenuItem): string {
    const { host, menus, position } = this.parts;
    if (leadsToMapPosition(item, menus.currentMenuQuestionText, host.runtimeVersion)) {
      position.setPendingLookMenuFarLookArm(true);
      return ';';
    }
    return (
      item.accelerator ||
      getPrintableAcceleratorCharacter(item.originalAccelerator, host.runtimeVersion) ||
      'Enter'
    );
  }

  // --- what the game is told

  /** The callback `shim_select_menu`: the number of chosen lines, or -1. The first rule that applies holds. */
  handleSelectMenu(window: unknown, how: unknown, menuListPtrPtr: unknown): CallbackAnswer {
    const { memory, menus } = this.parts;
    const slot = memory.normalizeWasmPointer(menuListPtrPtr, { alignment: 4, minBytes: 4 }) ?? 0;
    const picks = Number(how);
    const hasChoice = this.menuSelections.size > 0;

    if (picks === PICK_ANY && this.menuSelectionReadyCount !== null) {
      return this.finishMenu(slot, this.menuSelectionReadyCount);
    }
    if (picks === PICK_ANY && this.isInMultiPickup) return this.waitForConfirmation(slot);
    if (picks === PICK_ANY && hasChoice) return this.finishMenu(slot, this.menuSelections.size);
    if (picks === PICK_ONE && hasChoice) return this.finishMenu(slot, 1);
    if (picks === PICK_ONE && menus.isQuestionlessInventory(window)) return this.pickFromInventory(slot);
    if (picks === PICK_ONE || picks === PICK_ANY) return this.finishUnchosenMenu(slot);
    return this.finishMenu(slot, 0);
  }

  private waitForConfirmation(menuListPtrPtr: number): Promise<number> {
    return new Promise((resolver) => {
      this.parts.menus.pendingMenuSelection = { resolver, menuListPtrPtr };
    });
  }

  private finishMenu(slot: number, count: number): number {
    const result = this.writeSelections(slot, count);
    this.forgetSelection();
    return result;
  }

  private finishUnchosenMenu(slot: number): number {
    const isCancelled = this.lastMenuInteractionCancelled;
    if (isCancelled) {
      this.parts.inventoryActions.clearPendingInventoryContextSelection('menu interaction cancelled');
    }
    return this.finishMenu(slot, isCancelled ? CANCELLED : 0);
  }

  /** The game would read lines that it never got, so a failed write counts as no choice. */
  private writeSelections(slot: number, count: number): number {
    const chosen = [...this.menuSelections.values()].slice(0, Math.max(0, count));
    const isWritten = writeMenuSelectionResult(this.parts, slot, chosen);
    return isWritten ? count : Math.min(0, count);
  }

  /** An inventory that the game shows without a question: it wants a choice only after an action on an item. */
  private pickFromInventory(slot: number): CallbackAnswer {
    const { gameOver, inventoryActions } = this.parts;
    if (gameOver.pendingGameOverPossessionsInventoryFlow) {
      gameOver.setPossessionsInventoryFlow(false);
      return this.finishMenu(slot, 0);
    }
    if (!inventoryActions.hasPendingInventoryContextSelection()) return this.finishMenu(slot, 0);
    const choice = inventoryActions.findChoiceInQuestionlessInventory();
    if (choice) {
      this.chooseAutomatically(choice);
      return this.finishMenu(slot, 1);
    }
    const code = this.askMenuQuestion('Choose an inventory item:');
    const finish = () =>
      this.menuSelections.size > 0 ? this.finishMenu(slot, 1) : this.finishUnchosenMenu(slot);
    return code instanceof Promise ? code.then(finish) : finish();
  }

  /** When the session closes: a menu that still waits gets no choice. */
  reset(): void {
    const pending = this.parts.menus.pendingMenuSelection;
    this.forgetSelection();
    try {
      pending?.resolver(0);
    } catch (error) {
      console.log('Menu selection resolver shutdown error:', error);
    }
  }
}

function createSelectionEntryFromMenuItem(item: RuntimeMenuItem, count?: number): MenuSelectionEntry {
  const { accelerator, originalAccelerator, identifier, menuIndex, text } = item;
  const entry = { menuChar: accelerator, originalAccelerator, identifier, menuIndex, text };
  return count !== undefined && count > 0 ? { ...entry, count: Math.trunc(count) } : entry;
}
