import { type KeyboardEvent, useLayoutEffect, useMemo } from 'react';
import { useStore } from 'zustand';
import { CLOSE_INVENTORY_CONTEXT_MENU_EVENT } from '../../../config/window-events';
import { isPressKey } from '../../../view/input/devices/key-names';
import { listFocusableElements } from '../../../view/input/dialogs/dialog-elements';
import { findNextInLines, focusIfAny } from '../../../view/input/dialogs/dialog-focus';
import { mapKeyToMenuDirection } from '../../../view/input/dialogs/navigation-keys';
import { gameUiStore } from '../../../view/interface/game-ui-store';
import { appStore, getActiveRuntimeVersion } from '../../app-state';
import { AnimatedDialog } from '../animated-dialog';
import { useTitleMarquee } from '../title-marquee';
import { DropButton, DropTypeMenu } from './drop-type-menu';
import {
  closeDropTypeMenu,
  closeInventoryContextMenu,
  type InventoryContextMenuState,
  runInventoryContextAction,
} from './inventory-menus';
import { buildInventoryContextActions } from './item-actions';
import { placeInventoryContextMenu } from './menu-placement';
import '../context-menu.css';
import './inventory-menus.css';

/** What can be done with the item that was chosen in the inventory. */
export function InventoryContextMenu() {
  const menu = useStore(appStore, (state) => state.inventoryContextMenu);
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
        onKeyDown={handleKeyDown}
        onContextMenu={(event) => event.preventDefault()}
      >
        {menu && <MenuContent key={menu.accelerator} menu={menu} />}
      </AnimatedDialog>
      {menu && <DropTypeMenu menu={menu} />}
    </>
  );
}

function MenuContent({ menu }: { menu: InventoryContextMenuState }) {
  const items = useStore(gameUiStore, (state) => state.inventory.items);
  const runtimeVersion = useStore(appStore, getActiveRuntimeVersion);
  const { accelerator, itemText } = menu;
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
      <MenuTitle text={`${itemText} (${accelerator})`} />
      <div className="vrl-context-menu-actions vrl-context-menu-actions-inventory">
        {actions.map((action) =>
          action.id === 'drop' ? (
            <DropButton key={action.id} action={action} />
          ) : (
            <button
              key={action.id}
              type="button"
              role="menuitem"
              className="vrl-context-menu-button"
              onMouseEnter={closeDropTypeMenu}
              onClick={() => runInventoryContextAction(action)}
            >
              {action.label}
            </button>
          ),
        )}
      </div>
    </div>
  );
}

function MenuTitle({ text }: { text: string }) {
  const { containerRef, primaryTextRef, shouldScroll, style } = useTitleMarquee(text, true);
  return (
    <div ref={containerRef} className="vrl-context-menu-title" style={style} title={text}>
      {shouldScroll ? (
        <div className="vrl-context-menu-title-scroll-track">
          <span ref={primaryTextRef}>{text}</span>
          <span aria-hidden>{text}</span>
        </div>
      ) : (
        <span ref={primaryTextRef} className="vrl-context-menu-title-text">
          {text}
        </span>
      )}
    </div>
  );
}

function handleKeyDown(event: KeyboardEvent<HTMLElement>): void {
  const direction = mapKeyToMenuDirection(event.nativeEvent);
  // The key that opened the menu may still be held down and repeat.
  const isHeldOver = event.repeat && isPressKey(event.key);
  if (!direction && !isHeldOver) return;
  event.preventDefault();
  event.stopPropagation();
  if (!direction) return;
  const buttons = listFocusableElements(event.currentTarget);
  focusIfAny(findNextInLines(buttons, document.activeElement, direction));
}

/** A press beside the menu closes it, and so does the controller. Returns what ends that. */
function closeOnOccasion(): () => void {
  const handlePress = ({ target }: PointerEvent) => {
    if (!(target instanceof Element) || target.closest('.vrl-inventory-drop-type-menu')) return;
    if (target.closest('.vrl-inventory-context-menu')) closeDropTypeMenu();
    else closeInventoryContextMenu();
  };
  const closeByController = () => closeInventoryContextMenu({ restoreItemFocus: true });
  window.addEventListener('pointerdown', handlePress, { capture: true });
  window.addEventListener(CLOSE_INVENTORY_CONTEXT_MENU_EVENT, closeByController);
  window.addEventListener('resize', placeInventoryContextMenu);
  return () => {
    window.removeEventListener('pointerdown', handlePress, { capture: true });
    window.removeEventListener(CLOSE_INVENTORY_CONTEXT_MENU_EVENT, closeByController);
    window.removeEventListener('resize', placeInventoryContextMenu);
  };
}
