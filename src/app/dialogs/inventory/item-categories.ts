import { getGlyphCatalogEntry } from '../../../glyphs/glyph-registry';
import type { QuestionMenuItem } from '../../../view/interface/game-ui-state';

/** How the game heads each kind of item in its list, where the first match counts, and the symbol of its things. */
const CATEGORIES = [
  [/illegal object/i, ']', 'illegal_objects'],
  [/^weapon/i, ')', 'weapons'],
  [/^armor/i, '[', 'armor'],
  [/^ring/i, '=', 'rings'],
  [/^amulet/i, '"', 'amulets'],
  [/^tool/i, '(', 'tools'],
  [/^comestible/i, '%', 'comestibles'],
  [/^potion/i, '!', 'potions'],
  [/^scroll/i, '?', 'scrolls'],
  [/^spellbook/i, '+', 'spellbooks'],
  [/^wand/i, '/', 'wands'],
  [/^coin/i, '$', 'coins'],
  [/gem|stone/i, '*', 'gems_stones'],
  [/boulder|statue/i, '`', 'boulders_statues'],
  [/iron ball/i, '0', 'iron_balls'],
  [/chain/i, '_', 'chains'],
  [/venom/i, '.', 'venoms'],
  [/bagged|boxed/i, '', 'bagged_boxed_items'],
] as const;

export type InventoryItemCategory = (typeof CATEGORIES)[number][2];

/** The category under whose header the item stands. An unsorted list has none: there its picture tells. */
export function findItemCategory(
  letter: string,
  items: readonly QuestionMenuItem[],
): InventoryItemCategory | null {
  const index = items.findLastIndex((item) => !item.isCategory && item.accelerator.trim() === letter);
  const header = items.slice(0, Math.max(0, index)).findLast((item) => item.isCategory);
  const category = header
    ? CATEGORIES.find(([pattern]) => pattern.test(header.text.trim()))
    : findByGlyph(items[index]?.glyph);
  return category?.[2] ?? null;
}

function findByGlyph(glyph: unknown) {
  const { kind, asciiChar } = (typeof glyph === 'number' && getGlyphCatalogEntry(glyph)) || {};
  if (kind === 'statue') return CATEGORIES.find(([, , category]) => category === 'boulders_statues');
  return CATEGORIES.find(([, symbol]) => symbol !== '' && symbol === asciiChar);
}
