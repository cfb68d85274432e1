/*
 * Draws one line of the inventory: a category header as plain text, or an item with its icon, key
 * letter, name and state. A line with a menu is a button that opens the menu by click or context
 * menu, and a click on the line whose menu is open closes it. The trimmed letter in the data
 * attribute ties these together: the click handler compares it with the store, and
 * findInventoryRow finds the element by it.
 */
import type { CSSProperties, MouseEvent } from 'react';
import { getLocaleStrings } from '../../../i18n/locale';
import type { InventoryItem } from '../../../view/interface/game-ui-state';
import { appStore } from '../../app-state';
import { TileIcon } from '../../tiles/tile-icon';
import { closeInventoryContextMenu } from './inventory-menus';
import { openMenuOfRow } from './inventory-motion';
import { splitItemText } from './item-text';

interface InventoryRowProps {
  item: InventoryItem;
  /** From 0. */
  place: number;
  /** Its menu is open. */
  isActive: boolean;
  /** It has a menu. */
  isEnabled: boolean;
}

export function InventoryRow({ item, place, isActive, isEnabled }: InventoryRowProps) {
  if (item.isCategory) return <div className="vrl-inventory-category">{item.text}</div>;
  // The state keeps its leading blank, so "a cloak (being worn)" gives the name "a cloak", the
  // state " (being worn)" and isInUse true.
  const { name, state, isInUse } = splitItemText(item.text);
  const className = [
    'vrl-inventory-item',
    isInUse && 'vrl-inventory-item-in-use',
    isActive && 'vrl-inventory-item-active',
    !isEnabled && 'vrl-inventory-item-disabled',
  ];
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: the dialog has the keys of all lines
    // biome-ignore lint/a11y/noStaticElementInteractions: only a line with a menu is a button
    <div
      className={className.filter(Boolean).join(' ')}
      data-vrl-accelerator={item.accelerator.trim()}
      role={isEnabled ? 'button' : undefined}
      aria-haspopup={isEnabled ? 'menu' : undefined}
      tabIndex={isEnabled ? 0 : -1}
      style={{ '--vrl-inv-row-order': String(place + 1) } as CSSProperties}
      onClick={isEnabled ? toggleMenu : undefined}
      onContextMenu={isEnabled ? openMenu : undefined}
    >
      <span className="vrl-inventory-item-leading">
        <span className="vrl-inventory-icon-anchor" aria-hidden>
          <TileIcon item={item} />
        </span>
        {item.isSelectable !== false && (
          <span className="vrl-inventory-key">{`${item.accelerator.trim() || '?'})`}</span>
        )}
      </span>
      <span className={item.className}>
        {name || getLocaleStrings().app.dialogs.inventory.unknownItem}
        {state && <span className="vrl-inventory-item-state">{state}</span>}
      </span>
    </div>
  );
}

function openMenu(event: MouseEvent<HTMLElement>): void {
  // Without this a right click would bring up the browser's own menu as well.
  event.preventDefault();
  openMenuOfRow(event.currentTarget, event.clientX);
}

/** A mouse press has closed any open menu before the click. Only a controller's click finds one open. */
function toggleMenu(event: MouseEvent<HTMLElement>): void {
  // With no menu open this is undefined, which never equals the row's attribute, so the click
  // opens one.
  const openLetter = appStore.getState().inventoryContextMenu?.accelerator;
  if (openLetter === event.currentTarget.dataset.vrlAccelerator) closeInventoryContextMenu();
  else openMenu(event);
}
