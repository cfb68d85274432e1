/*
 * Finds the menu line that leads from a command's first menu to the hero's items, to the map, or
 * to the full list in an item chooser. The naming, calling and carried-item lookups share one
 * search driven by a `MenuRoute`: first by the wording of the line, then by a fixed key if the
 * rest of the menu is recognised. The map and "list everything" lookups have their own rules.
 * Headers are skipped throughout, and null means that no line fits, so the caller has to go on
 * without one.
 */
import type { RuntimeVersion } from '../../../config/runtime-version';
import type { RuntimeMenuItem } from '../../protocol';
import { normalizeQuestionText } from '../../question-texts';
import { getPrintableAcceleratorCharacter } from './menu-lines';
import { isLookAtMapMenuSelection } from './menu-targets';

// The lines that lead from the first menu of a command to the list of the hero's items.

interface MenuRoute {
  /** Sets of texts. The line is the one that contains all texts of any set. */
  lineTexts: readonly (readonly string[])[];
  /** Two of these in the menu show that it is the expected one, even when the line reads differently. */
  menuTexts: readonly string[];
  /**
   * Write it in lower case: it is compared with the line's key after that has been lowered.
   */
  fallbackKey: string;
}

/**
 * Shared by the naming and calling routes; each adds the line that the other one looks for. Only
 * the menu's text is normalized before the comparison, so route texts must already have the form
 * that `normalizeQuestionText` returns.
 */
const NAMING_MENU_TEXTS = [
  'a monster',
  'the type of an object upon the floor',
  'the type of an object on discoveries list',
  'record an annotation for the current level',
];

const NAME_INVENTORY_ROUTE: MenuRoute = {
  lineTexts: [['particular object in inventory']],
  menuTexts: [...NAMING_MENU_TEXTS, 'the type of an object in inventory'],
  fallbackKey: 'i',
};

/**
 * All three words are needed. "the type of an object upon the floor" lacks "inventory", and "a
 * particular object in inventory" lacks "type".
 */
const CALL_INVENTORY_ROUTE: MenuRoute = {
  lineTexts: [['inventory', 'type', 'object']],
  menuTexts: [...NAMING_MENU_TEXTS, 'a particular object in inventory'],
  fallbackKey: 'o',
};

const LOOK_INVENTORY_ROUTE: MenuRoute = {
  lineTexts: [["something you're carrying"]],
  menuTexts: ['something on the map', 'something else (by symbol or name)'],
  fallbackKey: 'i',
};

export function resolveNameInventoryRouteMenuItem(lines: readonly RuntimeMenuItem[]): RuntimeMenuItem | null {
  return findRouteLine(lines, NAME_INVENTORY_ROUTE);
}

export function resolveCallInventoryRouteMenuItem(lines: readonly RuntimeMenuItem[]): RuntimeMenuItem | null {
  return findRouteLine(lines, CALL_INVENTORY_ROUTE);
}

export function resolveLookInventoryRouteMenuItem(lines: readonly RuntimeMenuItem[]): RuntimeMenuItem | null {
  return findRouteLine(lines, LOOK_INVENTORY_ROUTE);
}

export function resolveLookMapRouteMenuItem(
  lines: readonly RuntimeMenuItem[],
  question: string,
  version: RuntimeVersion,
): RuntimeMenuItem | null {
  const choices = lines.filter((line) => !line.isCategory);
  // The wording wins over the more general test, even when a line that passes only the latter
  // stands earlier.
  return (
    choices.find((line) => holdsAll(line, ['something on the map'])) ??
    choices.find((line) => isLookAtMapMenuSelection(line, question, version)) ??
    null
  );
}

/** The line with which an item chooser offers the whole inventory. */
export function resolveInventoryListEverythingMenuItem(
  lines: readonly RuntimeMenuItem[],
  version: RuntimeVersion,
): RuntimeMenuItem | null {
  const choices = lines.filter((line) => !line.isCategory);
  // Looks at the key on display and at the one the game sent, which may be a character code.
  const hasStarKey = ({ accelerator, originalAccelerator }: RuntimeMenuItem) => {
    return (
      accelerator.trim() === '*' || getPrintableAcceleratorCharacter(originalAccelerator, version) === '*'
    );
  };
  // A "*" key anywhere in the menu goes before a line that merely reads "list everything".
  return choices.find(hasStarKey) ?? choices.find((line) => holdsAll(line, ['list everything'])) ?? null;
}

function findRouteLine(lines: readonly RuntimeMenuItem[], route: MenuRoute): RuntimeMenuItem | null {
  const choices = lines.filter((line) => !line.isCategory);
  const line = choices.find((choice) => route.lineTexts.some((texts) => holdsAll(choice, texts)));
  if (line) return line;
  const knownTexts = route.menuTexts.filter((text) => choices.some((choice) => holdsAll(choice, [text])));
  // One familiar text is too little to trust the key, since "i" or "o" can mean something else in
  // another menu. With "a monster" and "a particular object in inventory" present, two texts are
  // known, and the calling route may take the line with the key "o".
  if (knownTexts.length < 2) return null;
  return choices.find((choice) => choice.accelerator.toLowerCase() === route.fallbackKey) ?? null;
}

/**
 * An empty set of texts would match any line, because `every` is true for an empty list.
 */
function holdsAll(line: RuntimeMenuItem, texts: readonly string[]): boolean {
  const lineText = normalizeQuestionText(line.text);
  return texts.every((text) => lineText.includes(text));
}
