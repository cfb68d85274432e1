import { findNextInOrder, focusIfAny } from '../../../view/input/dialogs/dialog-focus';
import type { NavigationDirection } from '../../../view/input/dialogs/navigation-keys';

// The lines of the inventory on the page.

function listInventoryRows(): HTMLElement[] {
  return [...document.querySelectorAll<HTMLElement>('#inventory-dialog .vrl-inventory-item')];
}

export function findInventoryRow(letter: string): HTMLElement | undefined {
  return listInventoryRows().find((row) => row.dataset.vrlAccelerator === letter);
}

/** Wraps around at both ends. From outside the list it goes to the first or the last line. */
export function moveInventoryRowFocus(from: HTMLElement | null, direction: NavigationDirection): void {
  const rows = listInventoryRows().filter((row) => row.tabIndex === 0);
  focusIfAny(findNextInOrder(rows, from, direction));
}
