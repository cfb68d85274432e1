/*
 * Offers the plain drop and, beside it, a menu with the other ways to drop. Both components share
 * the dropTypeMenuOpen flag of the app store: the button sets it after a mouse enters or a press
 * lasts long enough, and the menu shows itself while it is set. The commands themselves are run by
 * the functions of inventory-menus.
 */
import { type PointerEvent, useEffect, useLayoutEffect, useRef } from 'react';
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../../i18n/locale';
import { parseStackCount } from '../../../runtime/question';
import { appStore } from '../../app-state';
import { ContextMenuButton } from '../context-menu';
import {
  type InventoryContextMenuState,
  openDropCountDialog,
  openDropTypeMenu,
  runDropTypeCommand,
  runInventoryContextAction,
} from './inventory-menus';
import type { InventoryContextAction } from './item-actions';
import { placeDropTypeMenu } from './menu-placement';

/**
 * In milliseconds. Letting go or leaving the button sooner cancels the wait, and the click drops
 * the item as usual.
 */
const LONG_PRESS_MS = 260;

/** Drops the item. Resting the mouse on the button or a long press shows the other ways to drop. */
export function DropButton({ action }: { action: InventoryContextAction }) {
  const isMenuOpen = useStore(appStore, (state) => state.dropTypeMenuOpen);
  const timer = useRef(0);
  /** The release of a long press clicks, too. */
  const wasLongPress = useRef(false);
  const stopWaiting = () => window.clearTimeout(timer.current);
  // Without this a wait still running when the button goes away would set the flag afterwards.
  useEffect(() => () => window.clearTimeout(timer.current), []);

  const handlePointerDown = ({ button }: PointerEvent) => {
    stopWaiting();
    // A long press that is released elsewhere may bring no click to reset this, and the next plain
    // click would then be swallowed.
    wasLongPress.current = false;
    if (button !== 0) return;
    timer.current = window.setTimeout(() => {
      wasLongPress.current = true;
      openDropTypeMenu();
    }, LONG_PRESS_MS);
  };
  const handleClick = () => {
    // After a long press the click only clears the mark, so the item isn't dropped while the
    // player is choosing another way.
    if (!wasLongPress.current) runInventoryContextAction(action);
    wasLongPress.current = false;
  };
  return (
    <ContextMenuButton
      aria-haspopup="menu"
      aria-expanded={isMenuOpen}
      className={`vrl-context-menu-button ${isMenuOpen ? 'is-drop-type-open' : ''}`}
      // A tap sends this event too, but only a mouse can rest on the button.
      onPointerEnter={({ pointerType }) => pointerType === 'mouse' && openDropTypeMenu()}
      onPointerDown={handlePointerDown}
      onPointerUp={stopWaiting}
      onPointerCancel={stopWaiting}
      onPointerLeave={stopWaiting}
      onClick={handleClick}
    >
      {action.label}
    </ContextMenuButton>
  );
}

/** Several kinds of things at once, or only some of a stack. */
export function DropTypeMenu({ menu }: { menu: InventoryContextMenuState }) {
  const isOpen = useStore(appStore, (state) => state.dropTypeMenuOpen);
  // The menu has to be in the page before it can be placed, and a layout effect does so before the
  // browser paints. The early return has to stay below the hooks, which React needs to run in the
  // same order on every render.
  useLayoutEffect(() => {
    if (isOpen) placeDropTypeMenu();
  }, [isOpen]);
  if (!isOpen) return null;
  const texts = getLocaleStrings().app.dialogs.inventoryDropMenu;
  // For an item that isn't a stack the entry stays visible but disabled, and its title tells why.
  const isStack = parseStackCount(menu.itemText) !== null;
  return (
    <div
      role="menu"
      aria-label={texts.title}
      className="vrl-context-menu vrl-inventory-drop-type-menu"
      onContextMenu={(event) => event.preventDefault()}
    >
      <div className="vrl-context-menu-title">{texts.title}</div>
      <div className="vrl-context-menu-actions">
        <ContextMenuButton onClick={runDropTypeCommand}>{texts.dropType}</ContextMenuButton>
        <ContextMenuButton
          title={isStack ? texts.dropSpecificAmount : texts.onlyStackedItems}
          disabled={!isStack}
          onClick={() => openDropCountDialog(menu)}
        >
          {texts.dropAmount}
        </ContextMenuButton>
      </div>
    </div>
  );
}
