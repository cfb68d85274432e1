import type { RuntimeVersion } from '../../../config/runtime-version';
import type { RuntimeMenuItem } from '../../protocol';
import { truncatedOrNull } from '../game/runtime-numbers';

// What the lines of a menu tell: the key of a line, and what kind of menu the lines make.

export interface MenuClassification {
  kind: 'inventory' | 'info_menu';
  title?: string;
  lines: string[];
}

const LETTERS = 'abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ';

/** "3.6.7" and "slashem" may give a line's key as a character; "5.0" always gives its code. */
export function isLegacyMenuAcceleratorRuntime(version: RuntimeVersion): boolean {
  return version !== '5.0';
}

/** The character by which a line can be picked, or "". */
export function getPrintableAcceleratorCharacter(accelerator: unknown, version: RuntimeVersion): string {
  if (typeof accelerator !== 'string') {
    const code = truncatedOrNull(accelerator) ?? 0;
    return code > 32 && code < 127 ? String.fromCharCode(code) : '';
  }
  if (!isLegacyMenuAcceleratorRuntime(version)) return '';
  const characters = [...accelerator].filter((character) => character >= ' ' && character !== '\u007f');
  return characters.length === 1 && /^[!-~]$/.test(characters[0]) ? characters[0] : '';
}

export function isPrintableAccelerator(accelerator: unknown, version: RuntimeVersion): boolean {
  return getPrintableAcceleratorCharacter(accelerator, version) !== '';
}

/** The key of a selectable line that the game gave none; they repeat after the 52nd. */
export function getAutomaticAccelerator(collectedItems: readonly RuntimeMenuItem[]): string {
  const count = collectedItems.filter((item) => item.isSelectable && !item.isCategory).length;
  return LETTERS[count % LETTERS.length];
}

function hasIdentifier({ identifier }: RuntimeMenuItem): boolean {
  return typeof identifier === 'number' && Number.isFinite(identifier) && identifier !== 0;
}

export function hasSelectableInventoryWindowEntries(
  items: readonly RuntimeMenuItem[],
  version: RuntimeVersion,
): boolean {
  return items.some((item) => {
    return (
      !item.isCategory && (hasIdentifier(item) || isPrintableAccelerator(item.originalAccelerator, version))
    );
  });
}

export function isInventorySnapshotEntry(item: RuntimeMenuItem, version: RuntimeVersion): boolean {
  if (item.isCategory) return false;
  const hasTile = item.isTileApplicable || Number.isFinite(item.tileIndex);
  return (
    item.isSelectable ||
    hasTile ||
    hasIdentifier(item) ||
    isPrintableAccelerator(item.originalAccelerator, version)
  );
}

/** Tells the hero's inventory from a page of information in the same window. */
export function classifyInventoryWindowMenu(
  items: readonly RuntimeMenuItem[],
  prompt: string,
  version: RuntimeVersion,
): MenuClassification {
  const readTexts = (lines: readonly RuntimeMenuItem[]) =>
    lines.map(readLineText).filter((text) => text !== '');
  const allTexts = readTexts(items);
  const plainTexts = readTexts(items.filter((item) => !item.isCategory));
  const categories = readTexts(items.filter((item) => item.isCategory));

  if (items.length === 0) return { kind: 'inventory', lines: [] };
  if (plainTexts.some((text) => text.toLowerCase().includes('extended commands list'))) {
    return { kind: 'info_menu', title: 'NetHack Message', lines: plainTexts };
  }
  if (hasSelectableInventoryWindowEntries(items, version)) return { kind: 'inventory', lines: [] };
  if (prompt.trim() !== '') return { kind: 'info_menu', title: prompt, lines: allTexts };
  if (categories.length === 0) return { kind: 'info_menu', lines: plainTexts };
  const isTitled = categories.length === 1 && allTexts.length >= 2 && allTexts[0] === categories[0];
  if (isTitled) return { kind: 'info_menu', title: allTexts[0], lines: allTexts.slice(1) };
  return { kind: 'info_menu', title: 'NetHack Information', lines: allTexts };
}

function readLineText(item: RuntimeMenuItem): string {
  return item.text.replaceAll('\r', '').trimEnd();
}

/** Marks the headers of an inventory whose build doesn't: a plain line right before an item. */
export function inferQuestionlessInventoryCategories(
  items: RuntimeMenuItem[],
  version: RuntimeVersion,
): RuntimeMenuItem[] {
  if (items.some((item) => item.isCategory)) return items;
  const hasText = (item: RuntimeMenuItem) => readPlainText(item).trim() !== '';
  return items.map((item, index) => {
    if (!hasText(item) || /^\s/.test(readPlainText(item)) || isInventorySnapshotEntry(item, version))
      return item;
    const next = items.slice(index + 1).find(hasText);
    if (!next || !isInventorySnapshotEntry(next, version)) return item;
    const { tileIndex: _, ...header } = item;
    return { ...header, isCategory: true, isSelectable: false, isTileApplicable: false };
  });
}

function readPlainText(item: RuntimeMenuItem): string {
  return item.text.replaceAll('\0', '');
}

/** The question that the host puts to a menu which the game shows without one. */
export function chooseMenuQuestion(items: readonly RuntimeMenuItem[]): string {
  const mentions = (...words: string[]) =>
    items.some((item) => words.some((word) => item.text.includes(word)));
  if (mentions('gold pieces', 'corpse', 'here')) return 'What would you like to pick up?';
  if (mentions('spell', 'magic')) return 'Which spell would you like to cast?';
  if (mentions('wear', 'wield', 'armor')) return 'What would you like to use?';
  return 'Please select an option:';
}

/** Title and lines of a page of information; the first line serves as the title when there is none. */
export function buildInfoMenuContent({ title, lines }: MenuClassification): {
  title: string;
  lines: string[];
} {
  const ownTitle = title?.trim();
  if (ownTitle) return { title: ownTitle, lines };
  const [first, ...rest] = lines;
  if (first === undefined) return { title: 'NetHack Information', lines: [] };
  return { title: first, lines: rest.length > 0 ? rest : [first] };
}
