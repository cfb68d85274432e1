import type { RuntimeVersion } from '../../../config/runtime-version';
import type { RuntimeMenuItem } from '../../protocol';
import { truncatedOrNull } from '../game/runtime-numbers';

// What the lines of a menu tell: the key of a line, and what kind of menu the lines make.

/** A page of information. */
export interface MenuPage {
  title: string;
  lines: string[];
  items?: RuntimeMenuItem[];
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

function isPrintableAccelerator(accelerator: unknown, version: RuntimeVersion): boolean {
  return getPrintableAcceleratorCharacter(accelerator, version) !== '';
}

/** The key of a selectable line that the game gave none; they repeat after the 52nd such line. */
export function getAutomaticAccelerator(
  collectedItems: readonly RuntimeMenuItem[],
  version: RuntimeVersion,
): string {
  const count = collectedItems.filter(
    (item) => item.isSelectable && !isPrintableAccelerator(item.originalAccelerator, version),
  ).length;
  return LETTERS[count % LETTERS.length];
}

function isInventorySnapshotEntry({ isSelectable, isTileApplicable }: RuntimeMenuItem): boolean {
  return isSelectable || isTileApplicable;
}

/** The lines of a menu in which nothing is to be chosen. */
export function buildMenuPage(menu: readonly RuntimeMenuItem[], question: string): MenuPage {
  const page = buildTextPage(menu, question);
  if (!menu.some(({ isTileApplicable }) => isTileApplicable)) return page;
  const items = menu.filter(({ text }) => text !== page.title);
  return { ...page, items: items.length > 0 ? items : [...menu] };
}

function buildTextPage(items: readonly RuntimeMenuItem[], question: string): MenuPage {
  const readTexts = (lines: readonly RuntimeMenuItem[]) =>
    lines.map(readLineText).filter((text) => text !== '');
  const allTexts = readTexts(items);
  const plainTexts = readTexts(items.filter((item) => !item.isCategory));
  const categories = readTexts(items.filter((item) => item.isCategory));

  if (plainTexts.some((text) => text.toLowerCase().includes('extended commands list'))) {
    return { title: 'NetHack Message', lines: plainTexts };
  }
  if (question.trim() !== '') return { title: question.trim(), lines: allTexts };
  const [first, ...rest] = allTexts;
  if (categories.length > 1 || (categories.length === 1 && (first !== categories[0] || rest.length === 0))) {
    return { title: 'NetHack Information', lines: allTexts };
  }
  return { title: first ?? 'NetHack Information', lines: rest.length > 0 ? rest : allTexts };
}

/** An item is shown with its letter, by which the player knows it. */
function readLineText(item: RuntimeMenuItem): string {
  const text = item.text.replaceAll('\r', '').trimEnd();
  return item.accelerator && text ? `${item.accelerator} - ${text}` : text;
}

/** Marks the headers of an inventory whose build doesn't: a plain line right before an item. */
export function inferQuestionlessInventoryCategories(items: RuntimeMenuItem[]): RuntimeMenuItem[] {
  if (items.some((item) => item.isCategory)) return items;
  const hasText = (item: RuntimeMenuItem) => readPlainText(item).trim() !== '';
  return items.map((item, index) => {
    if (!hasText(item) || /^\s/.test(readPlainText(item)) || isInventorySnapshotEntry(item)) return item;
    const next = items.slice(index + 1).find(hasText);
    if (!next || !isInventorySnapshotEntry(next)) return item;
    const { tileIndex: _, ...header } = item;
    return { ...header, isCategory: true, isSelectable: false, isTileApplicable: false };
  });
}

function readPlainText(item: RuntimeMenuItem): string {
  return item.text.replaceAll('\0', '');
}
