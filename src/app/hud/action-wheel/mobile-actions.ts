/*
 * Builds the list of actions from the table of game commands and the texts of the locale. Its
 * order is the order in the grid and on the wheel, where the first entry is the one chosen on
 * opening.
 */
import { GAME_COMMANDS } from '../../../config/game-commands';
import { getLocaleStrings } from '../../../i18n/locale';

/**
 * Must stand above the list, which is built at load and reads it through the hoisted functions
 * below.
 */
const { mobileActions } = getLocaleStrings().app;

/** An action of the touch sheet and of the controller's wheel. */
export interface MobileAction {
  id: string;
  label: string;
  /** Which of the view's operations runs it. */
  kind: 'quick' | 'extended';
  value: string;
}

export const MOBILE_ACTIONS: readonly MobileAction[] = [
  quick('wait'),
  extended('zap'),
  extended('cast'),
  extended('kick'),
  extended('read'),
  extended('quaff'),
  extended('eat'),
  extended('glance'),
  quick('loot'),
  quick('open'),
  extended('wield'),
  extended('wear'),
  extended('puton'),
  extended('takeoff'),
  quick('#'),
];

function quick(name: keyof typeof GAME_COMMANDS): MobileAction {
  // Takes id and label from the other form and replaces the rest. A command without a quickAction
  // is sent by its own name.
  return { ...extended(name), kind: 'quick', value: GAME_COMMANDS[name].quickAction ?? name };
}

function extended(name: keyof typeof GAME_COMMANDS): MobileAction {
  const { id, labelKey } = GAME_COMMANDS[name];
  const labels: Readonly<Record<string, string>> = mobileActions;
  return { id, label: labels[labelKey], kind: 'extended', value: name };
}
