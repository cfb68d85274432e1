import { appStore } from '../../app-state';
import {
  POPOVER_ANCHOR_GAP_X,
  POPOVER_ANCHOR_GAP_Y,
  type Point,
  placeAnchoredPopover,
  placePopoverAboveAnchor,
} from '../popover';
import { findInventoryRow } from './inventory-rows';

// The menus follow their line while the list moves. Their elements are moved directly: a render for each frame
// would be too slow.

/** Below the item's line, under the place that was pressed. */
export function placeInventoryContextMenu(): void {
  const menu = document.querySelector<HTMLElement>('.vrl-inventory-context-menu.is-visible');
  const { inventoryContextMenu } = appStore.getState();
  const row = inventoryContextMenu && findInventoryRow(inventoryContextMenu.accelerator);
  if (!menu || !row) return;
  const { left, right, bottom } = row.getBoundingClientRect();
  const anchor = {
    x: right + POPOVER_ANCHOR_GAP_X,
    y: bottom + POPOVER_ANCHOR_GAP_Y,
    anchorCenterX: Math.min(right, Math.max(left, inventoryContextMenu.pressX)),
  };
  moveTo(menu, placeAnchoredPopover(anchor, menu.offsetWidth, menu.offsetHeight, getInventoryPopoverBoundary()));
  placeDropTypeMenu();
}

/** A finger needs the room of the whole dialog. */
function getInventoryPopoverBoundary(): DOMRect | undefined {
  const dialog = document.querySelector('#inventory-dialog');
  const list = dialog?.querySelector('.vrl-inventory-items');
  return (appStore.getState().isCoarsePointer ? dialog : list)?.getBoundingClientRect();
}

export function placeDropTypeMenu(): void {
  const menu = document.querySelector<HTMLElement>('.vrl-inventory-drop-type-menu');
  const dropButton = document.querySelector('.vrl-inventory-context-menu [aria-haspopup="menu"]');
  if (!menu || !dropButton) return;
  const anchor = dropButton.getBoundingClientRect();
  moveTo(menu, placePopoverAboveAnchor(anchor, menu.offsetWidth, menu.offsetHeight));
}

function moveTo(menu: HTMLElement, { x, y }: Point): void {
  menu.style.left = `${x}px`;
  menu.style.top = `${y}px`;
}
