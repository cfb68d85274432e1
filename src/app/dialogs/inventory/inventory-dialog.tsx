/*
 * Shows the inventory as a list of lines and turns keys pressed in it into moves of the focus or
 * an item's menu. The game's UI store decides whether the list is visible, what it holds and
 * whether items can be acted on; the app store holds the options and the open menu. Closing goes
 * through the engine controller instead of changing the store here. The content is mounted only
 * while the list is visible, and the motion of its lines starts and ends with it.
 */
import { type CSSProperties, type KeyboardEvent, useEffect, useRef } from 'react';
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../../i18n/locale';
import { isPressKey } from '../../../view/input/devices/key-names';
import { mapKeyToMenuDirection } from '../../../view/input/dialogs/navigation-keys';
import { gameUiStore } from '../../../view/interface/game-ui-store';
import { appStore } from '../../app-state';
import { ActionButton } from '../action-button';
import { AnimatedDialog } from '../animated-dialog';
import { DialogHint, listWindowHints } from '../controller-hints';
import { MobileDialogCloseButton } from '../mobile-dialog-close-button';
import { closeInventoryMenus } from './inventory-menus';
import { FIXED_ICON_SIZES, getInventoryMotion, openMenuOfRow, useInventoryMotion } from './inventory-motion';
import { InventoryRow } from './inventory-row';
import { moveInventoryRowFocus } from './inventory-rows';
import '../game-dialog-placement.css';
import './inventory-dialog.css';

/** What the hero carries. A line opens the menu of what can be done with the item. */
export function InventoryDialog() {
  const { visible, contextActionsEnabled } = useStore(gameUiStore, (state) => state.inventory);
  const options = useStore(appStore, (state) => state.appliedClientOptions);
  const motion = getInventoryMotion(options);

  // The menus are kept in the app store and wouldn't vanish with the list. They are closed as soon
  // as the list is hidden or its items can no longer be acted on.
  useEffect(() => {
    if (!visible || !contextActionsEnabled) closeInventoryMenus();
  }, [visible, contextActionsEnabled]);

  // Conditions that don't hold leave false in the array, which is filtered out before joining.
  // 'full' adds no class of its own.
  const className = [
    'vrl-dialog vrl-dialog-inventory vrl-dialog-beside-hero vrl-dialog-fixed-actions vrl-dialog-has-mobile-close',
    motion === 'reduced' && 'vrl-dialog-inventory-reduced-motion',
    motion === 'tile-only' && 'vrl-dialog-inventory-tile-motion-only',
    options.tilesetMode !== 'tiles' && 'vrl-dialog-inventory-ascii',
  ];
  return (
    <AnimatedDialog
      id="inventory-dialog"
      className={className.filter(Boolean).join(' ')}
      aria-labelledby="inventory-title"
      open={visible}
      isOfGame
      onKeyDown={handleKeyDown}
    >
      {visible && <InventoryContent />}
    </AnimatedDialog>
  );
}

/**
 * Without an engine controller this does nothing; the dialog stays open until the store's visible
 * flag changes.
 */
function closeInventory(): void {
  gameUiStore.getState().engineController?.closeInventoryDialog();
}

function InventoryContent() {
  const { app, common, controller } = getLocaleStrings();
  const texts = app.dialogs.inventory;
  const { items, contextActionsEnabled } = useStore(gameUiStore, (state) => state.inventory);
  const options = useStore(appStore, (state) => state.appliedClientOptions);
  // Undefined while no menu is open, which equals no letter, so no line is marked active. The
  // stored letter is already trimmed, hence the trim of the item's letter in the comparison below.
  const openLetter = useStore(appStore, (state) => state.inventoryContextMenu?.accelerator);
  const list = useRef<HTMLDivElement>(null);
  const motion = getInventoryMotion(options);
  // The list element is rendered together with this component, so the ref is filled by the time
  // the hook's effect looks for it.
  useInventoryMotion(list, motion);
  // The option 'medium', for example, gives "35px". It is handed to the style sheet only when
  // motion is 'reduced'.
  const iconSize = `${FIXED_ICON_SIZES[options.inventoryFixedTileSize]}px`;
  const fixedStyle = { '--vrl-inv-fixed-icon-size-px': iconSize } as CSSProperties;
  return (
    <>
      <MobileDialogCloseButton label={texts.closeLabel} onClose={closeInventory} />
      <div id="inventory-title" className="vrl-inventory-title">
        {texts.title}
      </div>
      <div className="vrl-overflow-glow-frame vrl-overflow-glow-shell-fill">
        <div
          ref={list}
          className={`vrl-inventory-items ${motion === 'reduced' ? 'vrl-inventory-items-fixed-size' : ''}`}
          style={motion === 'reduced' ? fixedStyle : undefined}
          data-vrl-overflow-glow=""
          data-vrl-overflow-glow-host="parent"
          data-vrl-inv-fixed-size={options.inventoryFixedTileSize}
        >
          {items.length === 0 && <div className="vrl-inventory-empty">{texts.empty}</div>}
          {items.map((item, index) => (
            <InventoryRow
              // The place tells lines apart: letters may repeat, such as that of gold among shop goods.
              // biome-ignore lint/suspicious/noArrayIndexKey: see above
              key={index}
              item={item}
              place={index}
              isActive={!item.isCategory && item.accelerator.trim() === openLetter}
              isEnabled={contextActionsEnabled}
            />
          ))}
        </div>
      </div>
      <div className="vrl-inventory-footer">
        <DialogHint
          className="vrl-inventory-close"
          keys={contextActionsEnabled ? texts.closeHintWithContext : texts.closeHint}
          controller={
            contextActionsEnabled
              ? [[['confirm'], controller.hints.choose], ...listWindowHints()]
              : listWindowHints()
          }
        />
        <div className="vrl-menu-actions">
          <ActionButton kind="cancel" onClick={closeInventory}>
            {common.close}
          </ActionButton>
        </div>
      </div>
    </>
  );
}

/** Other keys go on to the game's key handling, which closes the list and begins a command. */
function handleKeyDown(event: KeyboardEvent<HTMLElement>): void {
  const { nativeEvent, target } = event;
  // When items can't be acted on, the list takes no keys at all, not even arrows.
  if (!gameUiStore.getState().inventory.contextActionsEnabled) return;
  // Null if the focus is on something else in the dialog, such as the close button. Directions
  // still work from there, but a press key is left to that element.
  const row = (target as Element).closest<HTMLElement>('.vrl-inventory-item');
  const direction = mapKeyToMenuDirection(nativeEvent);
  const opensMenu = row !== null && isPressKey(event.key);
  if (!direction && !opensMenu) return;
  // Both calls come only once it is clear that the key is used here; before that, the returns let
  // it pass on untouched.
  event.preventDefault();
  event.stopPropagation();
  if (direction) {
    // A direction wins over opening the menu if a key should count as both.
    moveInventoryRowFocus(row, direction);
  } else if (row && !event.repeat) {
    // A held key is still swallowed above but opens the menu only at its first press. The null
    // says that no pointer was involved, so there is no place on the line to go by.
    openMenuOfRow(row, null);
  }
}
