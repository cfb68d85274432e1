import type { GameHost } from '../game/game-host';
import type { GameMemory } from '../game/game-memory';
import type { GameModule } from '../game/game-module';
import type { MenuItemLayout } from '../game/pointer-contracts';
import type { MenuAnswer } from './chosen-item';

// Hands the chosen lines of a menu to the game, as the array that it expects in its memory.

/** What the game takes for no count. */
const WHOLE_STACK = -1;

/** False when the game got no array, so that it must not be told of any choice. */
export function writeMenuSelectionResult(
  { host, memory }: { host: GameHost; memory: GameMemory },
  menuListPtrPtr: number,
  chosen: readonly MenuAnswer[],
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
function writeMenuItems(module: GameModule, layout: MenuItemLayout, chosen: readonly MenuAnswer[]): number {
  const size = chosen.length * layout.stride;
  const items = module._malloc?.(size) ?? 0;
  // Reserving memory may have replaced the view of it.
  if (!items || !module.HEAPU8 || !module.setValue) throw new Error(`No room for ${size} bytes`);
  module.HEAPU8.fill(0, items, items + size);
  for (const [index, { identifier, count = WHOLE_STACK }] of chosen.entries()) {
    const address = items + index * layout.stride;
    module.setValue(address, identifier, 'i32');
    module.setValue(address + layout.countOffset, count, 'i32');
  }
  return items;
}

function isUsableOffset(offset: number, layout: MenuItemLayout): boolean {
  return Number.isInteger(offset) && offset >= 0 && offset + 4 <= layout.stride;
}
