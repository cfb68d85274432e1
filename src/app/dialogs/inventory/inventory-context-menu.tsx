/*
 * Shows the menu of one inventory item and keeps it placed and closable while it is open. The app
 * store's inventoryContextMenu says which item it belongs to; the entries are built from that
 * item, the current inventory and the runtime version. Choosing an entry goes through
 * inventory-menus, which closes the menu and passes the command on. The menu of ways to drop is
 * rendered next to this one, not inside it, which the handling of presses has to take into
 * account.
 */
import { useLayoutEffect, useMemo } from 'react';
import { useStore } from 'zustand';
import { CLOSE_INVENTORY_CONTEXT_MENU_EVENT } from '../../../config/window-events';
import { getLocaleStrings } from '../../../i18n/locale';
import { parseStackCount } from '../../../runtime/question';
import { gameUiStore } from '../../../view/interface/game-ui-store';
import { appStore, getActiveRuntimeVersion } from '../../app-state';
import { AnimatedDialog } from '../animated-dialog';
import { ContextMenuButton, ContextMenuTitle, handleContextMenuKeyDown } from '../context-menu';
import { DropButton, DropTypeMenu } from './drop-type-menu';
import {
  closeDropTypeMenu,
  closeInnermostMenu,
  closeInventoryContextMenu,
  type InventoryContextMenuState,
  openDropCountDialog,
  runInventoryContextAction,
} from './inventory-menus';
import { buildInventoryContextActions } from './item-actions';
import { placeInventoryContextMenu } from './menu-placement';
import './inventory-menus.css';

/** What can be done with the item that was chosen in the inventory. */
export function InventoryContextMenu() {
  const menu = useStore(appStore, (state) => state.inventoryContextMenu);
  // Runs for every new menu object, so choosing another item places the menu again. The returned
  // cleanup removes the window listeners before the next run and when the menu closes; with no
  // menu there are none.
  useLayoutEffect(() => {
    if (!menu) return;
    placeInventoryContextMenu();
    return closeOnOccasion();
  }, [menu]);

  return (
    <>
      <AnimatedDialog
        className="vrl-context-menu vrl-inventory-context-menu vrl-overflow-glow-frame"
        role="menu"
        aria-label={menu?.itemText}
        open={menu !== null}
        leavesOthersUsable
        // The game's commands work over the inventory.
        isOfGame
        onEscape={closeInnermostMenu}
        onKeyDown={handleContextMenuKeyDown}
        onContextMenu={(event) => event.preventDefault()}
      >
        {menu && <MenuContent key={menu.accelerator} menu={menu} />}
      </AnimatedDialog>
      {menu && <DropTypeMenu menu={menu} />}
    </>
  );
}

/**
 * The caller keys this by the item's letter, so a menu for another letter is mounted afresh
 * instead of taking over the old one's state.
 */
function MenuContent({ menu }: { menu: InventoryContextMenuState }) {
  const items = useStore(gameUiStore, (state) => state.inventory.items);
  const runtimeVersion = useStore(appStore, getActiveRuntimeVersion);
  const { accelerator, itemText, pressX } = menu;
  // False for a menu opened by key, where pressX is null, for coarse pointers and while the
  // controller is enabled. A stack then gets its own entry for the amount, since the menu beside
  // "Drop" may be out of reach.
  const canRestOnDrop = useStore(
    appStore,
    (state) => pressX !== null && !state.isCoarsePointer && !state.appliedClientOptions.controllerEnabled,
  );
  // The letter and text come from the opened menu, the items from the live inventory, so the
  // entries are built again if the inventory changes while the menu is open.
  const actions = useMemo(
    () => buildInventoryContextActions(accelerator, itemText, items, runtimeVersion),
    [accelerator, itemText, items, runtimeVersion],
  );
  return (
    <div
      className="vrl-inventory-context-menu-scroll"
      data-vrl-overflow-glow=""
      data-vrl-overflow-glow-host="parent"
    >
      <ContextMenuTitle text={`${itemText} (${accelerator})`} />
      <div className="vrl-context-menu-actions vrl-context-menu-actions-inventory">
        {actions.map((action) =>
          action.id === 'drop' ? (
            <DropButton key={action.id} action={action} />
          ) : (
            <ContextMenuButton
              key={action.id}
              onMouseEnter={closeDropTypeMenu}
              onClick={() => runInventoryContextAction(action)}
            >
              {action.label}
            </ContextMenuButton>
          ),
        )}
        {/* Only a mouse can rest on "Drop". */}
        {!canRestOnDrop && parseStackCount(itemText) !== null && (
          <ContextMenuButton onMouseEnter={closeDropTypeMenu} onClick={() => openDropCountDialog(menu)}>
            {getLocaleStrings().app.dialogs.inventoryDropMenu.dropAmount}
          </ContextMenuButton>
        )}
      </div>
    </div>
  );
}

/** A press beside the menu closes it, and so does the controller. Returns what ends that. */
function closeOnOccasion(): () => void {
  const handlePress = ({ target }: PointerEvent) => {
    // Has to come first: the ways to drop lie outside the item's menu, so a press on them would
    // otherwise count as one beside it and close both before the click arrives.
    if (!(target instanceof Element) || target.closest('.vrl-inventory-drop-type-menu')) return;
    // A press inside the item's menu closes only the ways to drop and leaves the item's menu open
    // for the click.
    if (target.closest('.vrl-inventory-context-menu')) closeDropTypeMenu();
    else closeInventoryContextMenu();
  };
  // The controller has no pointer to go on with, so the focus returns to the item's line. A press
  // elsewhere leaves the focus alone.
  const closeByController = () => closeInventoryContextMenu({ restoreItemFocus: true });
  // Capturing at the window hears the press before the elements below it, even if one of them
  // stops the event. A press on another line thus closes the old menu before the click can open a
  // new one.
  window.addEventListener('pointerdown', handlePress, { capture: true });
  window.addEventListener(CLOSE_INVENTORY_CONTEXT_MENU_EVENT, closeByController);
  window.addEventListener('resize', placeInventoryContextMenu);
  // A listener is removed only if the same function and the same capture setting are given again.
  return () => {
    window.removeEventListener('pointerdown', handlePress, { capture: true });
    window.removeEventListener(CLOSE_INVENTORY_CONTEXT_MENU_EVENT, closeByController);
    window.removeEventListener('resize', placeInventoryContextMenu);
  };
}
