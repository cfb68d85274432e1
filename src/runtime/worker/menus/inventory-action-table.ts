/*
 * Finds the line for a given action in the game's item menu. A fixed table gives each action a
 * key, some phrases and often a numeric identifier, and the search tries these on the menu lines
 * from the most exact sign to the loosest. An unknown action or a menu without a fitting line
 * gives null.
 */
import type { RuntimeVersion } from '../../../config/runtime-version';
import type { RuntimeMenuItem } from '../../protocol';
import { normalizeQuestionText } from '../../question-texts';
import { getPrintableAcceleratorCharacter } from './menu-lines';

// The actions on an item, and how each is found in the game's own menu of them.

interface InventoryAction {
  /** Its key in that menu. */
  accelerator: string;
  /** Its identifier in the menu of "5.0". */
  identifier?: number;
  /** Texts that its line may hold. */
  phrases: readonly string[];
}

/**
 * Keys and identifiers aren't unique: apply and dip share "a", take-off and remove share 19.
 * Phrases are compared with normalised text, so they must be written in the form that
 * normalizeQuestionText yields.
 */
const INVENTORY_ACTIONS: Record<string, InventoryAction> = {
  apply: { accelerator: 'a', identifier: 2, phrases: ['apply', 'use'] },
  invoke: { accelerator: 'V', identifier: 21, phrases: ['invoke'] },
  tip: { accelerator: 'T', identifier: 20, phrases: ['tip'] },
  loot: { accelerator: 'l', phrases: ['loot'] },
  drop: { accelerator: 'd', identifier: 6, phrases: ['drop'] },
  eat: { accelerator: 'e', identifier: 7, phrases: ['eat'] },
  quaff: { accelerator: 'q', identifier: 14, phrases: ['quaff', 'drink'] },
  read: { accelerator: 'r', identifier: 16, phrases: ['read'] },
  rub: { accelerator: 'R', identifier: 17, phrases: ['rub'] },
  throw: { accelerator: 't', identifier: 18, phrases: ['throw'] },
  wield: { accelerator: 'w', identifier: 22, phrases: ['wield'] },
  unwield: { accelerator: 'w', identifier: 1, phrases: ['unwield', 'wield'] },
  wear: { accelerator: 'W', identifier: 23, phrases: ['wear'] },
  'take-off': { accelerator: 'T', identifier: 19, phrases: ['take off', 'remove'] },
  'put-on': { accelerator: 'P', identifier: 23, phrases: ['put on'] },
  remove: { accelerator: 'R', identifier: 19, phrases: ['remove'] },
  zap: { accelerator: 'z', identifier: 26, phrases: ['zap'] },
  cast: { accelerator: 'Z', phrases: ['cast'] },
  quiver: { accelerator: 'Q', identifier: 15, phrases: ['quiver'] },
  untrap: { accelerator: 'u', phrases: ['untrap'] },
  offer: { accelerator: 'O', identifier: 12, phrases: ['offer'] },
  name: { accelerator: 'c', identifier: 4, phrases: ['rename', 'name'] },
  call: { accelerator: 'C', identifier: 5, phrases: ['the type for', 're-call', 'un-call'] },
  adjust: {
    accelerator: 'i',
    identifier: 10,
    phrases: ['adjust inventory', 'assigning new letter', 'splitting this stack'],
  },
  engrave: { accelerator: 'E', identifier: 8, phrases: ['engrave'] },
  dip: { accelerator: 'a', identifier: 3, phrases: ['dip'] },
  info: { accelerator: '/', identifier: 27, phrases: ['look up information', 'information'] },
};

/** The line of an action in the menu that asks what to do with an item. */
export function findInventoryActionLine(
  actionId: string,
  lines: readonly RuntimeMenuItem[],
  version: RuntimeVersion,
): RuntimeMenuItem | null {
  const id = normalizeQuestionText(actionId);
  // A plain lookup would also find inherited names such as "constructor", which are no actions.
  if (!Object.hasOwn(INVENTORY_ACTIONS, id)) return null;
  const action = INVENTORY_ACTIONS[id];
  // Headings are dropped first, as their text could hold a phrase too.
  const choices = lines.filter((line) => !line.isCategory);
  const hasIdentifier = (line: RuntimeMenuItem) => {
    // The numbers hold for "5.0" alone. Loot, cast and untrap have none, and the test for
    // undefined keeps them from matching a line that lacks an identifier as well.
    return version === '5.0' && action.identifier !== undefined && line.identifier === action.identifier;
  };
  const hasKey = (line: RuntimeMenuItem) => {
    const ownKey = getPrintableAcceleratorCharacter(line.originalAccelerator, version);
    // The key shown on the line and the one the game gave it may differ, so either counts.
    return line.accelerator.trim() === action.accelerator || ownKey === action.accelerator;
  };
  const hasPhrase = (line: RuntimeMenuItem) => {
    return action.phrases.some((phrase) => normalizeQuestionText(line.text).includes(phrase));
  };
  // Each sign is tried on all choices before the next: a line with the right identifier wins over
  // an earlier one that merely has the key. Phrases come last because they match inside words too,
  // as "eat" does in "great".
  return choices.find(hasIdentifier) ?? choices.find(hasKey) ?? choices.find(hasPhrase) ?? null;
}
