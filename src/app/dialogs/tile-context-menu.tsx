/*
 * Shows the menu described by fpsCrosshairContext in the store and passes the chosen action to the
 * engine controller. It keeps no open state of its own: a press beside it only asks the controller
 * to dismiss it, and it closes when the store's entry becomes null. Placing happens after each
 * render with a new menu, since it needs the measured size.
 */
import { useEffect, useLayoutEffect, useRef } from 'react';
import { useStore } from 'zustand';
import type { TileContextAction, TileContextMenuState } from '../../view/interface/game-ui-state';
import { gameUiStore } from '../../view/interface/game-ui-store';
import { AnimatedDialog } from './animated-dialog';
import { ContextMenuButton, ContextMenuTitle, handleContextMenuKeyDown } from './context-menu';
import { placeTileContextMenu } from './popover';
import './tile-context-menu.css';

/**
 * As PointerEvent.button counts, where 0 is the main button and 1 the middle one.
 */
const SECONDARY_BUTTON = 2;

/** What can be done at a cell of the map. In first person it stands beside the crosshair. */
export function TileContextMenu() {
  const menu = useStore(gameUiStore, (state) => state.fpsCrosshairContext);
  const element = useRef<HTMLDivElement>(null);
  // Runs before the browser paints, so that the menu isn't seen at its former place first.
  useLayoutEffect(() => {
    if (menu && element.current) place(element.current, menu);
  }, [menu]);
  const isOpen = menu !== null;
  // Depends on isOpen rather than on the menu, so one listener stays while one open menu replaces
  // another.
  useEffect(() => (isOpen ? closeOnPressBeside(element.current) : undefined), [isOpen]);

  const hasPlace = menu?.anchorClientX !== undefined;
  return (
    <AnimatedDialog
      ref={element}
      className={`vrl-context-menu ${hasPlace ? 'vrl-tile-context-menu' : 'vrl-fps-crosshair-context'}`}
      role="menu"
      aria-label={menu?.title}
      open={isOpen}
      isOfGame
      leavesOthersUsable
      onKeyDown={handleContextMenuKeyDown}
    >
      {menu && (
        <>
          <ContextMenuTitle text={menu.title} />
          {/* Another first action is a new list, so that the focus goes there. */}
          <div key={menu.actions[0]?.id} className="vrl-context-menu-actions">
            {menu.actions.map((action) => (
              <ContextMenuButton
                key={`${action.kind}:${action.id}`}
                onClick={() => runTileContextMenuAction(menu, action)}
              >
                {action.label}
              </ContextMenuButton>
            ))}
          </div>
        </>
      )}
    </AnimatedDialog>
  );
}

/** The style sheet places a menu that has no cell of its own. */
function place({ style, offsetWidth, offsetHeight }: HTMLElement, menu: TileContextMenuState): void {
  const { anchorClientX: x, anchorClientY: y } = menu;
  const hasPlace = x !== undefined && y !== undefined;
  const corner = hasPlace ? placeTileContextMenu({ x, y }, offsetWidth, offsetHeight) : null;
  // An empty string removes the inline value. Without that, the corner of an earlier anchored menu
  // would override the style sheet.
  style.left = corner ? `${corner.x}px` : '';
  style.top = corner ? `${corner.y}px` : '';
}

function runTileContextMenuAction(
  menu: TileContextMenuState,
  { kind, value, reach }: TileContextAction,
): void {
  // Read at the click, not while rendering, so the action goes to the present controller. Without
  // one nothing happens.
  const view = gameUiStore.getState().engineController;
  const tile = { x: menu.tileX, y: menu.tileY };
  const options = { autoDirectionFromFpsAim: menu.autoDirectionFromFpsAim, tile, reach };
  // A contextual action gets the bare cell, the others the cell within the options. Whatever is
  // neither contextual nor quick runs as an extended command.
  if (kind === 'contextual') view?.runContextualAction(value, tile);
  else if (kind === 'quick') view?.runQuickAction(value, options);
  else view?.runExtendedCommand(value, options);
}

/** Returns what ends that. */
function closeOnPressBeside(menu: HTMLElement | null): () => void {
  // A press inside with another button is left alone, so that the click after it can run the
  // action. Without a menu element, every press counts as beside it.
  const handlePress = ({ button, target }: PointerEvent) => {
    // The button that opens the menu also closes it, wherever the mouse is.
    if (button !== SECONDARY_BUTTON && target instanceof Node && menu?.contains(target)) return;
    gameUiStore.getState().engineController?.dismissFpsCrosshairContextMenu();
  };
  // Capturing at the window hears the press before the elements under it can stop it. The removal
  // must name the same function and capture setting, or the listener stays.
  window.addEventListener('pointerdown', handlePress, { capture: true });
  return () => window.removeEventListener('pointerdown', handlePress, { capture: true });
}
