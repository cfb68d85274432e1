import { isWieldedWeaponText } from '../../../view/hero/wielded-weapon';

/** The remark at the end of a line, such as " (being worn)" or " (on left hand)". */
const STATE =
  /\s*\((?:being worn|on (?:left|right)|weapon in|tethered|wielded|alternate weapon|in quiver|at the ready|lit|in use|embedded)[^)]*\)\s*$/i;
/** What has grown into the skin doesn't come off. */
const WORN = /\((?:being (?:worn|donned|doffed)|on (?:left|right) )/i;
const IN_USE = /\((?:being worn|on (?:left|right)|embedded|lit)/i;

export interface ItemText {
  name: string;
  /** With the blank before it; empty for what just lies in the pack. */
  state: string;
  /** Worn, wielded or burning. */
  isInUse: boolean;
}

export function splitItemText(text: string): ItemText {
  const state = STATE.exec(text)?.[0] ?? '';
  return {
    name: text.slice(0, text.length - state.length),
    state,
    isInUse: IN_USE.test(state) || isWieldedWeaponText(state),
  };
}

/** Whether an inventory line names something that the hero wears, and can take off. */
export function isWornText(text: string): boolean {
  return WORN.test(text);
}
