import type { GameHost } from '../game/game-host';
import type { GameMemory } from '../game/game-memory';
import type { GameModule } from '../game/game-module';
import type { MenuItemLayout } from '../game/pointer-contracts';

// Hands the chosen lines of a menu to the game, as the array that it expects in its memory.

/** One chosen line. */
export interface MenuSelectionEntry {
  /** The line's shown key, or "". */
  menuChar: string;
  originalAccelerator: string | number;
  identifier: number | null;
  menuIndex: number;
  text: string;
  /** How many of the stack; absent when the player gave none. */
  count?: number;
}

const WHOLE_STACK = -1;

/** False when the game got no array, so that it must not be told of any choice. */
export function writeMenuSelectionResult(
  { host, memory }: { host: GameHost; memory: GameMemory },
  menuListPtrPtr: number,
  chosen: readonly MenuSelectionEntry[],
): boolean {
  const module = host.nethackModule;
  if (!module?.setValue || menuListPtrPtr === 0) return false;
  if (memory.normalizeWasmPointer(menuListPtrPtr, { alignment: 4, minBytes: 4 }) === null) {
    console.log(`Skipping menu selection write: invalid menuListPtrPtr=${menuListPtrPtr}`);
    return false;
  }
  const layout = memory.getRuntimePointerContract().menuItem;
  if (layout.stride < 8 || !isUsableOffset(layout.countOffset, layout)) {
    const message = 'menu_item layout is invalid; skipping menu selection write.';
    memory.notePointerContractViolation('menu-item-layout-write', message);
    return false;
  }
  try {
    const items = chosen.length > 0 ? writeMenuItems(module, layout, chosen) : 0;
    module.setValue(menuListPtrPtr, items, '*');
    return true;
  } catch (error) {
    console.log('Error writing selections to NetHack memory:', error);
    return false;
  }
}

/** Returns the array's address. From then on the array belongs to the game. */
function writeMenuItems(
  module: GameModule,
  layout: MenuItemLayout,
  chosen: readonly MenuSelectionEntry[],
): number {
  const size = chosen.length * layout.stride;
  const items = module._malloc?.(size) ?? 0;
  // Reserving memory may have replaced the view of it.
  if (!items || !module.HEAPU8 || !module.setValue) throw new Error(`No room for ${size} bytes`);
  module.HEAPU8.fill(0, items, items + size);
  for (const [index, entry] of chosen.entries()) {
    const address = items + index * layout.stride;
    const identifier = readEntryIdentifier(entry);
    if (identifier === null) {
      console.log(`Skipping item ${index}: it has no identifier`, entry);
      continue;
    }
    module.setValue(address, identifier, 'i32');
    module.setValue(address + layout.countOffset, getEntryCount(entry), 'i32');
  }
  return items;
}

function isUsableOffset(offset: number, layout: MenuItemLayout): boolean {
  return Number.isInteger(offset) && offset >= 0 && offset + 4 <= layout.stride;
}

function readEntryIdentifier({
  identifier,
  originalAccelerator,
  menuChar,
}: MenuSelectionEntry): number | null {
  if (typeof identifier === 'number') return identifier;
  if (typeof originalAccelerator === 'number') return originalAccelerator;
  return menuChar.length === 1 ? menuChar.charCodeAt(0) : null;
}

function getEntryCount(entry: MenuSelectionEntry): number {
  if (entry.count !== undefined) return entry.count;
  const mode = globalThis.process?.env?.NH_MENU_COUNT_MODE ?? 'auto';
  const takesAll = mode === 'all' || (mode === 'auto' && shouldUseAllCountForMenuItem(entry));
  return takesAll ? WHOLE_STACK : 1;
}

/** A stack, or gold: without a count the player means all of it. */
export function shouldUseAllCountForMenuItem({ text }: Pick<MenuSelectionEntry, 'text'>): boolean {
  return /^\d+\s|\(\d+\)$|\bgold pieces?\b/i.test(text.trim());
}
