/*
 * Decides which actions the menu of an inventory item offers. The full list is built once from the
 * game commands, and each request filters it in two steps: first by what the item's category rules
 * out, then by a test of the item's text for those actions that have one. Both steps look actions
 * up by id, while the order of the commands is kept. An item in the main hand gets "unwield" in
 * the place of "wield".
 */
import { GAME_COMMANDS } from '../../../config/game-commands';
import type { RuntimeVersion } from '../../../config/runtime-version';
import { getLocaleStrings } from '../../../i18n/locale';
import { isWieldedWeaponText } from '../../../view/hero/wielded-weapon';
import type { QuestionMenuItem } from '../../../view/interface/game-ui-state';
import { findItemCategory, type InventoryItemCategory } from './item-categories';
import { isWornText } from './item-text';

/** What the player can do with an item. */
export interface InventoryContextAction {
  /**
   * The exclusion lists and ITEM_TESTS refer to this as a plain string. The compiler doesn't
   * notice a misspelt or renamed id there, and its rule then silently stops working.
   */
  id: string;
  label: string;
  /** Runs the extended command of this name; the others have a command key. */
  value?: string;
}

/**
 * Read once when the module loads. The wide type lets any labelKey be looked up, so a missing text
 * shows up only as an undefined label.
 */
const labels: Readonly<Record<string, string>> = getLocaleStrings().app.inventoryContextActions;

/** In the order of the menu. */
export const INVENTORY_CONTEXT_ACTIONS: readonly InventoryContextAction[] = Object.values(GAME_COMMANDS)
  .filter(({ itemAction }) => itemAction && itemAction !== 'unlisted-key')
  .map(({ id, labelKey, name, itemAction }) => {
    const action = { id, label: labels[labelKey] };
    return itemAction === 'key' ? action : { ...action, value: name };
  });

/** Takes the place of "wield" for what is in the hand. */
const UNWIELD: InventoryContextAction = { id: 'unwield', label: labels.unwield };

/**
 * Null is allowed only so that includes() accepts the category of an unknown item; for the lists
 * here the answer is then false.
 */
type Names = readonly (string | null)[];
/**
 * Split at single blanks: a second blank in a row would add an empty name.
 */
const names = (list: string): Names => list.split(' ');

/** Actions that make no sense for any item of a category. */
const INVENTORY_CATEGORY_EXCLUDED_ACTIONS: Readonly<Record<InventoryItemCategory, Names>> = {
  illegal_objects: names('quaff wear take-off put-on remove zap engrave'),
  weapons: names('quaff eat read wear take-off put-on remove zap'),
  armor: names('quaff eat read engrave put-on remove zap wield'),
  rings: names('quaff wear take-off zap read eat wield'),
  amulets: names('quaff wear take-off zap read eat wield'),
  tools: names('quaff wear take-off zap read put-on remove eat'),
  comestibles: names('quaff read engrave wield wear take-off put-on remove zap'),
  potions: names('wear take-off put-on remove zap engrave read eat'),
  scrolls: names('quaff wear take-off put-on remove zap engrave eat wield'),
  spellbooks: names('quaff wear take-off put-on remove zap engrave eat wield'),
  wands: names('quaff wear take-off put-on remove wield'),
  coins: names('quaff wear take-off put-on remove zap engrave read dip wield'),
  gems_stones: names('quaff wear take-off put-on remove zap eat read wield'),
  boulders_statues: names('quaff wear take-off put-on remove zap engrave eat wield'),
  iron_balls: names('quaff wear take-off put-on remove zap engrave eat read wield'),
  chains: names('quaff wear take-off put-on remove zap engrave read wield'),
  venoms: names('wear take-off put-on remove zap'),
  bagged_boxed_items: [],
};

/**
 * Whole words only: "a bag" and "2 bags" match, "baggage" doesn't.
 */
const CONTAINER = /\b(?:sack|bag|box|chest)s?\b/i;
const LAMP = /\b(?:lamp|lantern)s?\b/i;
const TOUCHSTONE = /\b(?:gray stone|luckstone|loadstone|touchstone)s?\b|\bflint\b/i;
const POWERFUL =
  /\b(?:crystal ball|magic lamp|oil lamp|brass lantern|mirror|bell of opening|candelabrum of invocation|book of the dead|amulet of yendor)\b/i;
const OFFERING = /\b(?:corpse|amulet of yendor)\b/i;
const TRAP_REMEDY = /\b(?:can of grease|potions? of oil)\b/i;

// The categories whose things can be invoked, or called by a name, or may hold others.
const INVOKABLE = names('weapons armor rings amulets tools spellbooks');
const CALLABLE = names('scrolls potions wands rings amulets gems_stones spellbooks armor tools');
const MAY_HOLD_ITEMS = names('tools bagged_boxed_items');

type ItemTest = (itemText: string, category: InventoryItemCategory | null) => boolean;

/** Actions that only some items of a kind allow. */
const ITEM_TESTS: ReadonlyMap<string, ItemTest> = new Map<string, ItemTest>([
  ['rub', isRubbable],
  ['tip', (text, category) => /\bhorn of plenty\b/i.test(text) || isContainer(text, category)],
  ['loot', isContainer],
  ['invoke', (text, category) => POWERFUL.test(text) || INVOKABLE.includes(category)],
  ['offer', (text) => OFFERING.test(text)],
  ['untrap', (text) => TRAP_REMEDY.test(text)],
  ['call', (_text, category) => CALLABLE.includes(category)],
  ['quiver', (_text, category) => category === 'weapons'],
  ['wear', (text) => !isWornText(text)],
  ['put-on', (text) => !isWornText(text)],
  // With one piece worn the game takes that off, and asks for none.
  ['take-off', isWornText],
  ['remove', isWornText],
]);

function isContainer(itemText: string, category: InventoryItemCategory | null): boolean {
  // A text alone isn't enough, since boots can be "a bag of rubber boots". An item of unknown
  // category is therefore never taken for a container.
  return MAY_HOLD_ITEMS.includes(category) && CONTAINER.test(itemText);
}

function isRubbable(itemText: string, category: InventoryItemCategory | null): boolean {
  if (category === 'tools') return LAMP.test(itemText);
  if (category === 'gems_stones') return TOUCHSTONE.test(itemText);
  // Where the category doesn't tell lamps from stones, either pattern will do. Any other category,
  // such as armor, can't be rubbed whatever its text says.
  const mayBeEither = category === null || category === 'bagged_boxed_items';
  return mayBeEither && (LAMP.test(itemText) || TOUCHSTONE.test(itemText));
}

/** What the menu of an item offers. */
export function buildInventoryContextActions(
  letter: string,
  itemText: string,
  items: readonly QuestionMenuItem[],
  runtimeVersion: RuntimeVersion,
): InventoryContextAction[] {
  const category = findItemCategory(letter, items);
  // An unknown category rules nothing out, so such an item keeps every action that its text
  // doesn't forbid.
  const excluded = category ? INVENTORY_CATEGORY_EXCLUDED_ACTIONS[category] : [];
  const isOffered = ({ id }: InventoryContextAction) => {
    // That build has no such command.
    if (id === 'tip' && runtimeVersion === 'slashem') return false;
    // An action without a test is offered unless excluded. For "a cloak (being worn)" under Armor,
    // "put-on" falls to the exclusions, "wear" to its test, and "take-off" passes both.
    return !excluded.includes(id) && (ITEM_TESTS.get(id)?.(itemText, category) ?? true);
  };
  const isWielded = isWieldedWeaponText(itemText);
  // The swap comes after the filter, which knows only the id "wield": a category that excludes it
  // offers no "unwield" either.
  return INVENTORY_CONTEXT_ACTIONS.filter(isOffered).map((action) =>
    action.id === 'wield' && isWielded ? UNWIELD : action,
  );
}
