import { focusIfAny } from '../dialog-focus';

// The lines of the inventory on the page.

export function listInventoryRows(): HTMLElement[] {
  return [...document.querySelectorAll<HTMLElement>('#inventory-dialog .vrl-inventory-item')];
}

export function findInventoryRow(letter: string): HTMLElement | undefined {
  return listInventoryRows().find((row) => row.dataset.vrlAccelerator === letter);
}

/** Round and round; from outside the list to its nearer end. */
export function moveInventoryRowFocus(from: HTMLElement | null, direction: 'previous' | 'next'): boolean {
  const rows = listInventoryRows().filter((row) => row.tabIndex === 0);
  const index = from ? rows.indexOf(from) : -1;
  if (direction === 'next') return focusIfAny(rows[(index + 1) % rows.length]);
  return focusIfAny(rows.at(index < 0 ? -1 : index - 1));
}
