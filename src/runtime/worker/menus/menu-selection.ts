import type { RuntimeMenuItem } from '../../protocol';
import type { GameHost } from '../game/game-host';
import type { GameMemory } from '../game/game-memory';
import type { FarLookGuess } from '../input/far-look-guess';
import type { CallbackAnswer, InputRequests } from '../input/input-requests';
import { decodeMenuSelectionCount, decodeMenuSelectionIndex } from '../input/input-tokens';
import type { InputTokenSource } from '../input/runtime-input-broker';
import type { AskedQuestion } from '../state/asked-question';
import type { ShownMenu } from '../state/shown-menu';
import type { AutomaticChoice, InventoryContextActions } from './inventory-context-actions';
import { getPrintableAcceleratorCharacter } from './menu-lines';
import { type MenuSelectionEntry, writeMenuSelectionResult } from './menu-selection-result';
import { isLookAtMapMenuSelection, leadsToMapPosition } from './menu-targets';

const CANCELLED = -1;

interface MenuSelectionParts {
  host: GameHost;
  memory: GameMemory;
  menus: ShownMenu;
  question: AskedQuestion;
  input: InputRequests;
  farLook: Pick<FarLookGuess, 'setPendingLookMenuFarLookArm'>;
  inventoryActions: InventoryContextActions;
}

/** Lets the player choose lines of the shown menu, and passes them to the game. */
export class MenuSelection {
  /** The chosen lines, in the order in which each was first chosen. */
  readonly menuSelections = new Map<number, MenuSelectionEntry>();
  /** Several lines can be chosen: keys select and unselect them until "Enter". */
  isInMultiPickup = false;
  /** "Escape" was pressed in a waiting menu. */
  private lastMenuInteractionCancelled = false;
  /** Where the game wants the address of the chosen lines; 0 when that was invalid. */
  private menuListPtrPtr = 0;

  constructor(private readonly parts: MenuSelectionParts) {}

  /** The game asks for the chosen lines of its menu. */
  begin(menuListPtrPtr: unknown): void {
    const { memory } = this.parts;
    this.forgetSelection();
    this.menuListPtrPtr = memory.normalizeWasmPointer(menuListPtrPtr, { alignment: 4, minBytes: 4 }) ?? 0;
  }

  private forgetSelection(): void {
    this.menuSelections.clear();
    this.isInMultiPickup = false;
    this.lastMenuInteractionCancelled = false;
  }

  private selectOnly(item: RuntimeMenuItem, count?: number): void {
    this.menuSelections.clear();
    this.menuSelections.set(item.menuIndex, createSelectionEntryFromMenuItem(item, count));
    this.lastMenuInteractionCancelled = false;
  }

  /** Shows the menu and waits for the player; gives the number of chosen lines, or -1. */
  ask(question: string, takesSeveral: boolean): CallbackAnswer {
    const { host, input, menus } = this.parts;
    menus.currentMenuQuestionText = question;
    this.isInMultiPickup = takesSeveral;
    for (const item of menus.currentMenuItems) {
      if (takesSeveral && item.isSelected) this.toggleSelection(item);
    }
    if (takesSeveral) this.chooseByQueuedKeys();
    if (takesSeveral && !this.isInMultiPickup) return this.finish();
    if (takesSeveral || !input.hasQueuedAnswer()) {
      const menuItems = menus.currentMenuItems;
      host.emit({ type: 'question', text: question, choices: '', default: '', menuItems, takesSeveral });
    } else {
      this.chooseByQueuedKey();
    }
    const code = input.waitForQuestionInput();
    return code instanceof Promise ? code.then(() => this.finish()) : this.finish();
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
    const opensMap = isLookAtMapMenuSelection(item, menus.currentMenuQuestionText, host.runtimeVersion);
    return opensMap ? ';' : key;
  }

  /** Whether the key belongs to an action whose item has been chosen already. */
  private isKeyOfContextAction(source: InputTokenSource): boolean {
    const hasChoice = this.menuSelections.size > 0;
    return (
      source === 'synthetic' && hasChoice && this.parts.inventoryActions.hasPendingInventoryContextSelection()
    );
  }

  /** Only these two keys close the menu. */
  private handleMultiPickupKey(key: string, source: InputTokenSource): boolean {
    const { input, inventoryActions, menus } = this.parts;
    if (key === 'Enter' || key === 'Escape') {
      this.isInMultiPickup = false;
      if (key === 'Escape') {
        this.lastMenuInteractionCancelled = true;
        inventoryActions.clearPendingInventoryContextSelection('multi-select menu interaction cancelled');
      }
      if (input.inputBroker.hasPendingRequests('event')) input.enqueueInputKeys([key], source, ['event']);
      return true;
    }
    const item = menus.currentMenuItems.find(
      ({ isCategory, accelerator }) => !isCategory && accelerator === key,
    );
    if (item) this.toggleSelection(item);
    else console.log('No line of the open menu has the key', key);
    return true;
  }

  /** Keys that were typed before a menu of several choices opened mark its lines, and may confirm it. */
  private chooseByQueuedKeys(): void {
    const { inputBroker } = this.parts.input;
    while (this.isInMultiPickup) {
      const token = inputBroker.dequeueToken('event');
      if (!token) return;
      this.handleMultiPickupKey(token.key, token.source);
    }
  }

  // --- automatic answers

  /** Chooses a line without asking. If a question waits, the caller must send the key that ends it. */
  chooseAutomatically({ line, reason, count }: AutomaticChoice): void {
    this.selectOnly(line, count);
    this.isInMultiPickup = false;
    console.log(`Auto-selected menu item via ${reason}: ${line.accelerator} (${line.text})`);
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
    const { farLook, host, menus } = this.parts;
    if (leadsToMapPosition(item, menus.currentMenuQuestionText, host.runtimeVersion)) {
      farLook.setPendingLookMenuFarLookArm(true);
      return ';';
    }
    return (
      item.accelerator ||
      getPrintableAcceleratorCharacter(item.originalAccelerator, host.runtimeVersion) ||
      'Enter'
    );
  }

  // --- what the game is told

  /** Hands the chosen lines to the game; gives their number, or -1. The game would read lines that it never got. */
  finish(): number {
    const chosen = this.lastMenuInteractionCancelled ? [] : [...this.menuSelections.values()];
    const count = this.lastMenuInteractionCancelled ? CANCELLED : chosen.length;
    const isWritten = writeMenuSelectionResult(this.parts, this.menuListPtrPtr, chosen);
    this.forgetSelection();
    return isWritten ? count : Math.min(0, count);
  }

  /** When the session closes: a menu that still waits gets no choice. */
  reset(): void {
    this.forgetSelection();
  }
}

function createSelectionEntryFromMenuItem(item: RuntimeMenuItem, count?: number): MenuSelectionEntry {
  const { accelerator, originalAccelerator, identifier, menuIndex, text } = item;
  const entry = { menuChar: accelerator, originalAccelerator, identifier, menuIndex, text };
  return count !== undefined && count > 0 ? { ...entry, count: Math.trunc(count) } : entry;
}
