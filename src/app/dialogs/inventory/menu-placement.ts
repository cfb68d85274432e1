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

/** Under the place that was pressed: below the item's line, or above it where only there is room. */
export function placeInventoryContextMenu(): void {
  const menu = document.querySelector<HTMLElement>('.vrl-inventory-context-menu.is-visible');
  const { inventoryContextMenu } = appStore.getState();
  const row = inventoryContextMenu && findInventoryRow(inventoryContextMenu.accelerator);
  if (!menu || !row) return;
  const { offsetWidth: width, offsetHeight: height } = menu;
  const boundary = getInventoryPopoverBoundary();
  const { left, right, top, bottom } = row.getBoundingClientRect();
  const below = bottom + POPOVER_ANCHOR_GAP_Y;
  const above = top - POPOVER_ANCHOR_GAP_Y - height;
  const fitsOnlyAbove = boundary && below + height > boundary.bottom && above >= boundary.top;
  const anchor = {
    x: right + POPOVER_ANCHOR_GAP_X,
    y: fitsOnlyAbove ? above : below,
    anchorCenterX: Math.min(right, Math.max(left, inventoryContextMenu.pressX ?? right)),
  };
  moveTo(menu, placeAnchoredPopover(anchor, width, height, boundary));
  placeDropTypeMenu();
}

/** The area in which menus may open. Touch menus are larger and get the whole dialog, not only the list. */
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
