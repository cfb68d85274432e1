import { parseStackCount } from '../../../runtime/question';
import { gameUiStore } from '../../../view/interface/game-ui-store';
import { appStore } from '../../app-state';
import { findInventoryRow } from './inventory-rows';
import type { InventoryContextAction } from './item-actions';

// What opens over the inventory: an item's menu, the ways to drop it, and the question how many. Each of them
// belongs to what lies below it and closes with that.

export interface InventoryContextMenuState {
  /** The item's letter. */
  accelerator: string;
  itemText: string;
  /** Where on the line the player pressed, in pixels of the window; null for a key. */
  pressX: number | null;
}

export interface DropCountDialogState {
  accelerator: string;
  itemText: string;
  /** The size of the stack. */
  maxCount: number;
}

export function openInventoryContextMenu(letter: string, itemText: string, pressX: number | null): void {
  const accelerator = letter.trim();
  if (!accelerator || !gameUiStore.getState().inventory.contextActionsEnabled) return;
  appStore.setState({ dropTypeMenuOpen: false, inventoryContextMenu: { accelerator, itemText, pressX } });
}

export function closeInventoryContextMenu({ restoreItemFocus = false } = {}): void {
  const { inventoryContextMenu } = appStore.getState();
  if (!inventoryContextMenu) return;
  // Before the menu closes, or the focus would go to the first line of the list.
  if (restoreItemFocus) findInventoryRow(inventoryContextMenu.accelerator)?.focus();
  appStore.setState({ dropTypeMenuOpen: false, inventoryContextMenu: null });
}

export function closeInventoryMenus(): void {
  appStore.setState({ dropTypeMenuOpen: false, inventoryContextMenu: null, dropCountDialog: null });
}

/** For Escape: the ways to drop an item lie over its menu. */
export function closeInnermostMenu(): void {
  if (appStore.getState().dropTypeMenuOpen) closeDropTypeMenu();
  else closeInventoryContextMenu({ restoreItemFocus: true });
}

/** The view closes the inventory by itself. */
export function runInventoryContextAction(action: InventoryContextAction): void {
  const { inventoryContextMenu } = appStore.getState();
  const view = gameUiStore.getState().engineController;
  closeInventoryContextMenu();
  if (!inventoryContextMenu || !view) return;
  const { accelerator } = inventoryContextMenu;
  const { id, value } = action;
  if (value) view.runInventoryItemExtendedCommand(value, accelerator);
  else view.runInventoryItemAction(id, accelerator);
}

// --- ways to drop

export function openDropTypeMenu(): void {
  appStore.setState({ dropTypeMenuOpen: true });
}

export function closeDropTypeMenu(): void {
  appStore.setState({ dropTypeMenuOpen: false });
}

/** The game asks which kinds of items. */
export function runDropTypeCommand(): void {
  closeInventoryContextMenu();
  gameUiStore.getState().engineController?.runExtendedCommand('droptype');
}

/** Asks how many; only a stack can be divided. */
export function openDropCountDialog({ accelerator, itemText }: InventoryContextMenuState): void {
  const maxCount = parseStackCount(itemText);
  if (maxCount === null) return;
  closeInventoryContextMenu();
  appStore.setState({ dropCountDialog: { accelerator, itemText, maxCount } });
}

export function closeDropCountDialog(): void {
  appStore.setState({ dropCountDialog: null });
}

export function confirmDropCount(count: number): void {
  const { dropCountDialog } = appStore.getState();
  closeDropCountDialog();
  if (!dropCountDialog) return;
  gameUiStore.getState().engineController?.runInventoryItemDropCount(dropCountDialog.accelerator, count);
}
