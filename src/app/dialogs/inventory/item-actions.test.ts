/*
 * Checks which actions the item menu offers, by comparing the joined labels with the expected
 * text, so the order of the menu is tested along with its content. The helpers build a small
 * inventory list around one item, with or without a category header, and pass it to
 * buildInventoryContextActions. Further tests cover the category found through a glyph, the labels
 * of the actions, and the count of a stack.
 */
import { expect, test } from 'vitest';
import { loadGlyphCatalogModule, setActiveGlyphCatalog } from '../../../glyphs/glyph-registry';
import { parseStackCount } from '../../../runtime/question';
import type { QuestionMenuItem } from '../../../view/interface/game-ui-state';
import { buildInventoryContextActions, INVENTORY_CONTEXT_ACTIONS } from './item-actions';

/**
 * The item stands after an amulet and its header, so a lookup that took the first header of the
 * list instead of the nearest one above would fail.
 */
const list = (header: string, text: string): QuestionMenuItem[] => [
  { text: 'Amulets', accelerator: '', isCategory: true },
  { text: 'a circular amulet', accelerator: 'b' },
  ...(header ? [{ text: header, accelerator: '', isCategory: true }] : []),
  { text, accelerator: 'a' },
];

function listActions(header: string, text: string, build: '3.6.7' | 'slashem' = '3.6.7'): string {
  const items = header ? list(header, text) : [{ text, accelerator: 'a' }];
  return buildInventoryContextActions('a', text, items, build)
    .map(({ label }) => label)
    .join(', ');
}

/**
 * HAND is replaced by "Wield" or "Unwield" in each test.
 */
const FOR_WEAPONS = 'Apply, Invoke, Drop, Throw, HAND, Quiver, Name, Adjust, Engrave, Dip, Info';

// Only the main hand counts: an alternate weapon or one in the other hand can still be wielded,
// and a given name that merely reads like the remark changes nothing.
test.each([
  ['a long sword (weapon in hand)', 'Unwield'],
  ['a two-handed sword (weapon in hands)', 'Unwield'],
  ['an aklys (tethered weapon in right hand)', 'Unwield'],
  ['12 daggers (wielded)', 'Unwield'],
  ['a dagger (alternate weapon; not wielded)', 'Wield'],
  ['a dagger (wielded in other hand)', 'Wield'],
  ['a dagger named weapon in hand', 'Wield'],
])('%s offers "%s"', (text, action) => {
  expect(listActions('Weapons', text)).toBe(FOR_WEAPONS.replace('HAND', action));
});

test('what an item offers depends on its kind', () => {
  expect(listActions('Coins', '27 gold pieces')).toBe('Apply, Drop, Eat, Throw, Name, Adjust, Info');
  expect(listActions('Comestibles', 'a lichen corpse')).toContain('Offer');
  // The pattern for offerings wants the whole word "corpse", so a stack doesn't match.
  expect(listActions('Comestibles', '2 lichen corpses')).not.toContain('Offer');
  expect(listActions('Tools', 'a horn of plenty')).toContain('Tip');
  expect(listActions('Tools', 'a horn of plenty', 'slashem')).not.toContain('Tip');
  expect(listActions('Tools', 'a bag')).toMatch(/Tip, Loot/);
  expect(listActions('Gems/Stones', 'a gray stone')).toContain('Rub');
  // "bag" fits the container pattern, but the category armor keeps Loot away.
  expect(listActions('Armor', 'a bag of rubber boots')).not.toMatch(/Rub|Loot|Quaff/);
  // Nothing is known about it, so nearly everything is offered.
  expect(listActions('', 'an oil lamp')).toMatch(/Quaff, Read, Rub, Throw, Wield, Wear/);
});

test.each([
  ['Armor', 'a cloak', 'Wear', 'Take Off'],
  ['Armor', 'a cloak (being worn)', 'Take Off', 'Wear'],
  ['Rings', 'a ring of hunger', 'Put On', 'Remove'],
  ['Rings', 'a ring of hunger (on left hand)', 'Remove', 'Put On'],
])('%s: %s offers "%s" and not "%s"', (header, text, offered, missing) => {
  const actions = listActions(header, text).split(', ');
  expect(actions).toContain(offered);
  expect(actions).not.toContain(missing);
});

test('in a list without headers a thing has its actions, too', async () => {
  await setActiveGlyphCatalog('3.6.7');
  const { GLYPH_CATALOG } = await loadGlyphCatalogModule('3.6.7');
  // Monsters may share the character, so the kind is checked too. The symbol ")" then leads to the
  // category weapons.
  const glyph = GLYPH_CATALOG.find(({ kind, asciiChar }) => kind === 'obj' && asciiChar === ')')?.glyph;
  const items = [{ text: 'a long sword', accelerator: 'a', glyph }];
  const labels = buildInventoryContextActions('a', 'a long sword', items, '3.6.7').map(({ label }) => label);
  expect(labels.join(', ')).toBe(FOR_WEAPONS.replace('HAND', 'Wield'));
});

test('every action has a label', () => {
  // Comparing the filtered list with an empty one makes a failure show the actions that lack a
  // label.
  expect(INVENTORY_CONTEXT_ACTIONS.filter(({ label }) => !label)).toEqual([]);
});

test.each([
  ['12 daggers', 12],
  ['1 dagger', null],
  ['a +2 dagger', null],
  ['3rd of its name', null],
])('"%s" is a stack of %s', (text, count) => {
  expect(parseStackCount(text)).toBe(count);
});
