import type { RuntimeMenuItem } from '../../protocol';
import type { CallbackAnswer } from '../input/input-requests';
import { decodeMenuSelectionCount, decodeMenuSelectionIndex } from '../input/input-tokens';
import type { InputTokenSource } from '../input/runtime-input-broker';
import type { LocalNetHackSession } from '../local-nethack-session';
import { getPrintableAcceleratorCharacter } from './menu-lines';
import { type MenuSelectionEntry, writeMenuSelectionResult } from './menu-selection-result';
import { isLookAtMapMenuSelection, leadsToMapPosition } from './menu-targets';
import { resolveRuntime5TileContextAutoPickMenuItem } from './tile-context-menu';

const PICK_ONE = 1;
const PICK_ANY = 2;
const CANCELLED = -1;

/** A `shim_select_menu` that waits until the player has confirmed several lines. */
export interface PendingMenuSelection {
  resolver: (count: number) => void;
  /** The slot for the address of the chosen lines; 0 when it was invalid. */
  menuListPtrPtr: number;
}

/** Which lines of the waiting menu are chosen, by the player or by a rule, and what the game is told of them. */
export class MenuSelection {
  /** The chosen lines, in the order in which each was first chosen. */
  readonly menuSelections = new Map<number, MenuSelectionEntry>();
  /** Keys choose and drop lines until "Enter". */
  isInMultiPickup = false;
  pendingMenuSelection: PendingMenuSelection | null = null;
  /** A choice that was confirmed before the game asked for it: its number of lines, or -1. */
  menuSelectionReadyCount: number | null = null;
  /** "Escape" was pressed in a waiting menu. */
  lastMenuInteractionCancelled = false;

  constructor(private readonly session: LocalNetHackSession) {}

  /** For the start of a menu. */
  forgetSelection(): void {
    this.menuSelections.clear();
    this.isInMultiPickup = false;
    this.menuSelectionReadyCount = null;
    this.pendingMenuSelection = null;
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
    if (this.session.input.awaitingQuestionInput) {
      this.armPlayerTileRefresh();
      this.session.input.enqueueInputKeys([this.getMenuSelectionWakeInput(item)], source, ['event']);
    }
    return true;
  }

  resolveMenuItemFromSelectionInput(input: string): RuntimeMenuItem | null {
    const index = decodeMenuSelectionIndex(input);
    const isNamed = (item: RuntimeMenuItem) =>
      !item.isCategory && item.isSelectable && item.menuIndex === index;
    return this.session.menus.currentMenuItems.find(isNamed) ?? null;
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
    if (!this.session.input.awaitingQuestionInput) return false;
    const gameKey = this.chooseByKey(key, source);
    if (gameKey === key) return false;
    this.session.input.enqueueInputKeys([gameKey], source, ['event']);
    return true;
  }

  /** A key that was typed before the menu opened answers it as if it were typed now. */
  chooseByQueuedKey(): void {
    const { inputBroker } = this.session.input;
    const token = inputBroker.dequeueToken('event');
    if (token) inputBroker.prependToken({ ...token, key: this.chooseByKey(token.key, token.source) });
  }

  /** Records a key's line as the only answer; gives the key that wakes the game. */
  private chooseByKey(key: string, source: InputTokenSource): string {
    const { inventoryActions, menus, runtimeVersion } = this.session;
    const items = menus.currentMenuItems.filter((item) => !item.isCategory);
    if (key === 'Escape' && items.length > 0) {
      this.lastMenuInteractionCancelled = true;
      inventoryActions.clearPendingInventoryContextSelection('menu interaction cancelled');
    }
    const item = key.length === 1 ? items.find(({ accelerator }) => accelerator === key) : undefined;
    if (!item || this.isKeyOfContextAction(source)) return key;
    this.selectOnly(item);
    this.armPlayerTileRefresh();
    return isLookAtMapMenuSelection(item, menus.currentMenuQuestionText, runtimeVersion) ? ';' : key;
  }

  /** The key belongs to the action on an item that has been chosen already. */
  private isKeyOfContextAction(source: InputTokenSource): boolean {
    const hasChoice = this.menuSelections.size > 0;
    const { inventoryActions, menus } = this.session;
    return (
      source === 'synthetic' &&
      hasChoice &&
      inventoryActions.hasPendingInventoryContextSelection() &&
      menus.isQuestionlessInventory(menus.lastEndedMenuWindow)
    );
  }

  private handleMultiPickupKey(key: string, source: InputTokenSource): boolean {
    const { inventoryActions, menus } = this.session;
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
    const { input } = this.session;
    this.resolveMenuSelection(count);
    if (input.inputBroker.hasPendingRequests('event')) input.enqueueInputKeys([key], source, ['event']);
  }

  private armPlayerTileRefresh(): void {
    const { menus, playerTile } = this.session;
    const question = playerTile.resolvePostActionPlayerTileRefreshQuestionContext(
      menus.currentMenuQuestionText,
    );
    playerTile.armPendingPostActionPlayerTileRefreshForQuestion(question);
  }

  /** Ends a menu of several choices with a number of lines, or -1; the game may ask for it only later. */
  resolveMenuSelection(count: number): void {
    const pending = this.pendingMenuSelection;
    this.isInMultiPickup = false;
    this.menuSelectionReadyCount = count;
    if (pending) {
      this.pendingMenuSelection = null;
      this.menuSelectionReadyCount = null;
      pending.resolver(this.writeSelections(pending.menuListPtrPtr, count));
    }
    if (count <= 0) this.menuSelections.clear();
    if (pending) this.session.tileRefresh.maybeFlushDeferredTileRefreshes();
  }

  // --- automatic answers

  /** Chooses a line without asking. Whoever does so while a question waits must wake it. */
  tryAutoSelectMenuItem(
    item: RuntimeMenuItem | null,
    reason: string,
    count?: number,
    question = this.session.menus.currentMenuQuestionText,
  ): boolean {
    if (!item) return false;
    this.selectOnly(item, count);
    this.isInMultiPickup = false;
    console.log(`Auto-selected menu item via ${reason}: ${item.accelerator} (${item.text})`);
    const context = `for auto-selected menu item via ${reason}`;
    this.session.playerTile.armPendingPostActionPlayerTileRefreshForMenuInteraction(question, item, context);
    return true;
  }

  wakeAwaitingQuestionInputForAutoSelection(source: InputTokenSource): void {
    const { input, menus, runtimeVersion } = this.session;
    if (!input.awaitingQuestionInput || !input.inputBroker.hasPendingRequests('event')) return;
    const [entry] = this.menuSelections.values();
    if (!entry) return;
    const item = menus.currentMenuItems.find(
      (line) => !line.isCategory && line.menuIndex === entry.menuIndex,
    );
    const entryKey = getPrintableAcceleratorCharacter(entry.originalAccelerator, runtimeVersion);
    const key = item ? this.getMenuSelectionWakeInput(item) : entry.menuChar || entryKey || 'Enter';
    console.log('Waking pending menu input after auto-selection with', key);
    input.enqueueInputKeys([key], source, ['event']);
  }

  /** The key that ends the question's wait for a line. */
  getMenuSelectionWakeInput(item: RuntimeMenuItem): string {
    const { menus, position, runtimeVersion } = this.session;
    if (leadsToMapPosition(item, menus.currentMenuQuestionText, runtimeVersion)) {
      position.setPendingLookMenuFarLookArm(true);
      return ';';
    }
    return (
      item.accelerator ||
      getPrintableAcceleratorCharacter(item.originalAccelerator, runtimeVersion) ||
      'Enter'
    );
  }

  /** Picks an action for a click on the map that has just been delivered, on "5.0". */
  tryAutoPickRuntime5TileContextMenuItem(question: string, lines: readonly RuntimeMenuItem[]): boolean {
    const { input, inventoryActions, runtimeVersion } = this.session;
    const isAsked = question.toLowerCase().includes('what do you want to do');
    const isInTime = Date.now() <= input.runtime5TileContextAutoPickFirstUntilMs;
    if (runtimeVersion !== '5.0' || !isAsked || !isInTime) return false;
    if (inventoryActions.hasPendingInventoryContextSelection()) return false;
    const item = resolveRuntime5TileContextAutoPickMenuItem(lines);
    if (!item) return false;
    input.closeTileContextAutoPickWindow();
    return this.tryAutoSelectMenuItem(item, 'runtime 5.0 tile context menu auto-pick', undefined, question);
  }

  // --- what the game is told

  /** The callback `shim_select_menu`: the number of chosen lines, or -1. The first rule that applies holds. */
  handleSelectMenu(window: unknown, how: unknown, menuListPtrPtr: unknown): CallbackAnswer {
    const slot = this.session.memory.normalizeWasmPointer(menuListPtrPtr, { alignment: 4, minBytes: 4 }) ?? 0;
    const picks = Number(how);
    const hasChoice = this.menuSelections.size > 0;

    if (picks === PICK_ANY && this.menuSelectionReadyCount !== null) {
      return this.finishMenu(slot, this.menuSelectionReadyCount);
    }
    if (picks === PICK_ANY && this.isInMultiPickup) return this.waitForConfirmation(slot);
    if (picks === PICK_ANY && hasChoice) return this.finishMenu(slot, this.menuSelections.size);
    if (picks === PICK_ONE && hasChoice) return this.finishMenu(slot, 1);
    if (picks === PICK_ONE && this.session.menus.isQuestionlessInventory(window))
      return this.pickFromInventory(slot);
    if (picks === PICK_ONE || picks === PICK_ANY) return this.finishUnchosenMenu(slot);
    return this.finishMenu(slot, 0);
  }

  private waitForConfirmation(menuListPtrPtr: number): Promise<number> {
    return new Promise((resolver) => {
      this.pendingMenuSelection = { resolver, menuListPtrPtr };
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
      this.session.inventoryActions.clearPendingInventoryContextSelection('menu interaction cancelled');
    }
    return this.finishMenu(slot, isCancelled ? CANCELLED : 0);
  }

  /** The game would read lines that it never got, so a failed write counts as no choice. */
  private writeSelections(slot: number, count: number): number {
    const chosen = [...this.menuSelections.values()].slice(0, Math.max(0, count));
    const isWritten = writeMenuSelectionResult(this.session, slot, chosen);
    return isWritten ? count : Math.min(0, count);
  }

  /** An inventory that the game shows without a question: it wants a choice only after an action on an item. */
  private pickFromInventory(slot: number): CallbackAnswer {
    const { gameOver, inventoryActions, menus } = this.session;
    if (gameOver.pendingGameOverPossessionsInventoryFlow) {
      gameOver.setPossessionsInventoryFlow(false);
      return this.finishMenu(slot, 0);
    }
    if (!inventoryActions.hasPendingInventoryContextSelection()) return this.finishMenu(slot, 0);
    if (inventoryActions.selectFromQuestionlessInventory(menus.currentMenuItems))
      return this.finishMenu(slot, 1);

    const code = menus.askMenuQuestion('Choose an inventory item:');
    const finish = () =>
      this.menuSelections.size > 0 ? this.finishMenu(slot, 1) : this.finishUnchosenMenu(slot);
    return code instanceof Promise ? code.then(finish) : finish();
  }

  /** When the session closes: a menu that still waits gets no choice. */
  reset(): void {
    const pending = this.pendingMenuSelection;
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
