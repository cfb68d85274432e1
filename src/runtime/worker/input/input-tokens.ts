import { DIRECTIONS } from '../../../config/directions';
import { RUNTIME_INPUT_TOKENS } from '../../protocol';

// Reads the input strings of the page: which are tokens, which are keys, and what a token says.

const TOKENS = RUNTIME_INPUT_TOKENS;

const KEY_NAMES = new Set([
  'Enter',
  'Escape',
  'Backspace',
  'Space',
  'Spacebar',
  'Tab',
  'Delete',
  'Numpad5',
  'NumpadDecimal',
  ...DIRECTIONS.flatMap(({ keyName, numpadCode }) => [keyName, numpadCode]),
]);

/** Keys of the keyboard that mean nothing to the game. */
const UNUSED_KEY_NAME = /^(Insert|F[1-9]|F1[0-2])$/;

export interface InventoryContextToken {
  /** The item's letter. */
  accelerator: string;
  count?: number;
  actionId: string | null;
}

export function isMetaInput(input: string): boolean {
  return hasTokenWithContent(input, TOKENS.metaInputPrefix);
}

export function isCtrlInput(input: string): boolean {
  return hasTokenWithContent(input, TOKENS.ctrlInputPrefix);
}

/** The character pressed with Alt, Meta or Ctrl. */
export function getModifiedCharacter(input: string): string {
  return input.charAt(input.indexOf(':') + 1);
}

/** The code that Ctrl gives a character; 0 when it gives none. */
export function getControlCode(character: string): number {
  return isGameCharacter(character) ? character.charCodeAt(0) & 31 : 0;
}

/** The code that Alt gives a character; 0 when it gives none. */
export function getMetaCode(character: string): number {
  return isGameCharacter(character) ? character.charCodeAt(0) | 128 : 0;
}

export function isTextInputCommand(input: string): boolean {
  return input.startsWith(TOKENS.textInputPrefix);
}

export function getTextInput(input: string): string {
  return input.slice(TOKENS.textInputPrefix.length);
}

export function isMenuSelectionInput(input: string): boolean {
  return input.startsWith(TOKENS.menuSelectionInputPrefix);
}

/** The `menuIndex` of the chosen line. */
export function decodeMenuSelectionIndex(input: string): number | null {
  const [index] = splitMenuSelection(input);
  return index !== undefined && /^-?\d+$/.test(index) ? Number.parseInt(index, 10) : null;
}

/** 0 for none, undefined for all. */
export function decodeMenuSelectionCount(input: string): number | undefined {
  const count = splitMenuSelection(input)[1] ?? '';
  return /^\d+$/.test(count) ? Number(count) : undefined;
}

function splitMenuSelection(input: string): string[] {
  return isMenuSelectionInput(input)
    ? input.slice(TOKENS.menuSelectionInputPrefix.length).trim().split(':')
    : [];
}

function isInventoryContextSelectionInput(input: string): boolean {
  return hasTokenWithContent(input, TOKENS.inventoryContextSelectionPrefix);
}

function isInventoryContextSelectionWithCountInput(input: string): boolean {
  return hasTokenWithContent(input, TOKENS.inventoryContextSelectionCountPrefix);
}

/** Null for any other input, and for a token without a usable letter or count. */
export function parseInventoryContextToken(input: string): InventoryContextToken | null {
  const hasCount = isInventoryContextSelectionWithCountInput(input);
  if (!hasCount && !isInventoryContextSelectionInput(input)) return null;
  const [letter, ...parts] = input
    .slice(input.indexOf(':') + 1)
    .trim()
    .split(':');
  const accelerator = letter.trim();
  const count = hasCount ? parseCount(parts.shift()?.trim()) : undefined;
  if (accelerator.length !== 1 || (hasCount && count === undefined)) return null;
  const action = parts.join(':').trim().toLowerCase();
  const actionId = /^[a-z0-9_-]+$/.test(action) ? action : null;
  return count === undefined ? { accelerator, actionId } : { accelerator, count, actionId };
}

/** A text of several characters that is neither a key nor a token. */
export function isLiteralTextInput(input: string): boolean {
  return input.length > 1 && !KEY_NAMES.has(input) && !isUnusedKey(input) && !beginsWithToken(input);
}

export function beginsWithToken(input: string): boolean {
  return Object.values(TOKENS).some((token) => input.startsWith(token));
}

/**
 * Whether the game can't read the key. A character outside ASCII would end the game, since the answer to a
 * question must be a code from 0 to 127.
 */
export function isUnusedKey(input: string): boolean {
  return UNUSED_KEY_NAME.test(input) || (input.length === 1 && !isGameCharacter(input));
}

function isGameCharacter(character: string): boolean {
  return character.length === 1 && character.charCodeAt(0) <= 127;
}

function hasTokenWithContent(input: string, prefix: string): boolean {
  return input.startsWith(prefix) && input.length > prefix.length;
}

/** A decimal number of at least 1. */
function parseCount(text: string | undefined): number | undefined {
  if (text === undefined || !/^\d+$/.test(text)) return undefined;
  const count = Number.parseInt(text, 10);
  return count >= 1 ? count : undefined;
}
