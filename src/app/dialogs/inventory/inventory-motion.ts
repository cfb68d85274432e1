/*
 * Decides how the inventory list moves and connects that motion to the list element. Options are
 * reduced to one of three kinds of motion; two of them create an InventoryMagnifier, the third
 * only keeps an open menu beside its line. Changes of the items or the menu ask the magnifier for
 * another step, as they can happen without the pointer moving.
 */
import { type RefObject, useEffect, useRef } from 'react';
import { useStore } from 'zustand';
import type { ClientOptions } from '../../../config/client-options';
import { gameUiStore } from '../../../view/interface/game-ui-store';
import { appStore } from '../../app-state';
import { InventoryMagnifier } from './inventory-magnifier';
import { openInventoryContextMenu } from './inventory-menus';
import { placeInventoryContextMenu } from './menu-placement';
import { correctSlippedPresses } from './slipped-press';

/** What grows near the pointer: nothing, the pictures, or the lines with them. */
export type InventoryMotion = 'reduced' | 'tile-only' | 'full';

export function getInventoryMotion({
  tilesetMode,
  reduceInventoryMotion,
  inventoryTileOnlyMotion,
}: ClientOptions): InventoryMotion {
  // These win over the option for tiles only: without tiles, or with motion reduced,
  // inventoryTileOnlyMotion has no effect.
  if (tilesetMode !== 'tiles' || reduceInventoryMotion) return 'reduced';
  return inventoryTileOnlyMotion ? 'tile-only' : 'full';
}

/** Of the pictures while nothing grows, in pixels. */
export const FIXED_ICON_SIZES: Readonly<Record<ClientOptions['inventoryFixedTileSize'], number>> = {
  none: 0,
  small: 20,
  medium: 35,
  large: 50,
};

/** Keeps the list moving with the pointer, and the open menu with its line. */
export function useInventoryMotion(listRef: RefObject<HTMLElement | null>, motion: InventoryMotion): void {
  const items = useStore(gameUiStore, (state) => state.inventory.items);
  const menu = useStore(appStore, (state) => state.inventoryContextMenu);
  const magnifier = useRef<InventoryMagnifier | null>(null);

  useEffect(() => {
    const list = listRef.current;
    if (!list) return;
    // No magnifier exists here to place the menu again after scrolling, so the scroll event does
    // it directly.
    if (motion === 'reduced') {
      list.addEventListener('scroll', placeInventoryContextMenu, { passive: true });
      return () => list.removeEventListener('scroll', placeInventoryContextMenu);
    }
    magnifier.current = new InventoryMagnifier(list);
    // Presses are corrected only in 'full', where the lines themselves change size under the
    // pointer.
    const stopCorrecting = motion === 'full' ? correctSlippedPresses(list, openMenuOfRow) : undefined;
    // Runs when the motion changes or the list goes away. The ref is cleared so that a later
    // change of items doesn't ask a disposed magnifier for a step.
    return () => {
      magnifier.current?.dispose();
      magnifier.current = null;
      stopCorrecting?.();
    };
  }, [listRef, motion]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: it has to run again when these change
  useEffect(() => magnifier.current?.requestStep(), [items, menu]);
}

/**
 * Finds the item by the letter stored on the line and opens its menu. Category headings are
 * skipped, and if a letter occurs twice, the first item with it is taken. A line whose item is no
 * longer in the store opens nothing.
 */
export function openMenuOfRow(row: HTMLElement, pressX: number | null): void {
  const letter = row.dataset.vrlAccelerator ?? '';
  const item = gameUiStore
    .getState()
    .inventory.items.find(({ isCategory, accelerator }) => !isCategory && accelerator.trim() === letter);
  if (item) openInventoryContextMenu(letter, item.text, pressX);
}
