import type { QuestionMenuItem } from '../../../view/interface/game-ui-state';

export type InventoryItemCategory =
  | 'illegal_objects'
  | 'weapons'
  | 'armor'
  | 'rings'
  | 'amulets'
  | 'tools'
  | 'comestibles'
  | 'potions'
  | 'scrolls'
  | 'spellbooks'
  | 'wands'
  | 'coins'
  | 'gems_stones'
  | 'boulders_statues'
  | 'iron_balls'
  | 'chains'
  | 'venoms'
  | 'bagged_boxed_items';

/** How the game heads each kind of item in its list. The first match counts. */
const CATEGORY_HEADERS: readonly (readonly [RegExp, InventoryItemCategory])[] = [
  [/illegal object/i, 'illegal_objects'],
  [/^weapon/i, 'weapons'],
  [/^armor/i, 'armor'],
  [/^ring/i, 'rings'],
  [/^amulet/i, 'amulets'],
  [/^tool/i, 'tools'],
  [/^comestible/i, 'comestibles'],
  [/^potion/i, 'potions'],
  [/^scroll/i, 'scrolls'],
  [/^spellbook/i, 'spellbooks'],
  [/^wand/i, 'wands'],
  [/^coin/i, 'coins'],
  [/gem|stone/i, 'gems_stones'],
  [/boulder|statue/i, 'boulders_statues'],
  [/iron ball/i, 'iron_balls'],
  [/chain/i, 'chains'],
  [/venom/i, 'venoms'],
  [/bagged|boxed/i, 'bagged_boxed_items'],
];

function detectInventoryCategory(header: string): InventoryItemCategory | null {
  return CATEGORY_HEADERS.find(([pattern]) => pattern.test(header))?.[1] ?? null;
}

/** The category under whose header the item stands. */
export function findItemCategory(
  letter: string,
  items: readonly QuestionMenuItem[],
): InventoryItemCategory | null {
  const index = items.findLastIndex((item) => !item.isCategory && item.accelerator.trim() === letter);
  const header = items.slice(0, Math.max(0, index)).findLast((item) => item.isCategory);
  return header ? detectInventoryCategory(header.text.trim()) : null;
}
