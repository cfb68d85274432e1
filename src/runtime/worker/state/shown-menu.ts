import type { RuntimeMenuItem } from '../../protocol';
import { isInventoryWindow } from '../game/window-ids';

/** A `shim_select_menu` that waits until the player has confirmed several lines. */
export interface PendingMenuSelection {
  resolver: (count: number) => void;
  /** The slot for the address of the chosen lines; 0 when it was invalid. */
  menuListPtrPtr: number;
}

/** The game's menu as the player sees it, and the inventory as it was last shown. */
export class ShownMenu {
  /** The lines of the menu being built or last ended. */
  currentMenuItems: RuntimeMenuItem[] = [];
  /** The window whose lines are collected. */
  currentWindow: number | null = null;
  /** The menu's question: the game's, or the one that the host put in its place. */
  currentMenuQuestionText = '';
  lastEndedMenuWindow: number | null = null;
  lastEndedMenuHadQuestion = false;
  /** What the inventory window held: the hero's things, or a page of information. */
  lastEndedInventoryMenuKind: 'inventory' | 'info_menu' | null = null;
  /** Null unless the game waits for the chosen lines. */
  pendingMenuSelection: PendingMenuSelection | null = null;
  /** The hero's inventory as last shown. */
  latestInventoryItems: RuntimeMenuItem[] = [];

  begin(window: number): void {
    this.currentMenuItems = [];
    this.currentWindow = window;
    this.currentMenuQuestionText = '';
    this.lastEndedMenuWindow = null;
    this.lastEndedMenuHadQuestion = false;
    this.lastEndedInventoryMenuKind = null;
  }

  /** Takes the lines of a question that has some; the page answers with the place of the chosen line. */
  offerLines(items: RuntimeMenuItem[]): void {
    this.currentMenuItems = items;
    this.currentMenuQuestionText = '';
  }

  /** The hero's inventory, shown without a question: the game expects a choice only after an action on an item. */
  isQuestionlessInventory(window: unknown): boolean {
    return (
      isInventoryWindow(window) &&
      this.lastEndedMenuWindow === Number(window) &&
      !this.lastEndedMenuHadQuestion &&
      this.lastEndedInventoryMenuKind === 'inventory' &&
      this.currentMenuItems.some((item) => !item.isCategory)
    );
  }
}
