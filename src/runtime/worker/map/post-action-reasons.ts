/*
 * Sorts questions, menu lines, answers and printed lines of the game into reasons for looking up
 * the item under the hero, each reason having a number that ranks it against the others. The
 * matchers for questions and menu lines share one normalising step, so case and outer blanks don't
 * count and a value that isn't a string matches nothing. No state is kept; null means that the
 * text gives no reason.
 */
import type { RuntimeMenuItem } from '../../protocol';

/** Why the item under the hero is looked up once the game has carried an action out. */
export type PostActionPlayerTileRefreshReason =
  | 'move-onto-lootlike-tile'
  | 'pickup-current-player-tile'
  | 'autopickup-raw-print'
  | 'pickup-question'
  | 'drop-question'
  | 'eat-question'
  | 'pickup-auto-menu'
  | 'drop-auto-menu'
  | 'eat-auto-menu'
  | 'eat-confirm-question'
  | 'monster-like-vacated-tile';

/** A reason never displaces one of a higher priority. */
const REASON_PRIORITIES: Readonly<Record<PostActionPlayerTileRefreshReason, number>> = {
  'move-onto-lootlike-tile': 100,
  'pickup-current-player-tile': 100,
  'autopickup-raw-print': 100,
  'pickup-question': 80,
  'drop-question': 80,
  'eat-question': 80,
  'pickup-auto-menu': 80,
  'drop-auto-menu': 80,
  'eat-auto-menu': 80,
  'eat-confirm-question': 80,
  'monster-like-vacated-tile': 20,
};

/**
 * Phrases are compared with lower-cased text, so they must be written in lower case. The first
 * entry with a hit wins.
 */
const QUESTION_PHRASES: readonly [PostActionPlayerTileRefreshReason, readonly string[]][] = [
  ['pickup-question', ['pick up what', 'what do you want to pick up', 'what would you like to pick up']],
  ['drop-question', ['drop what', 'what do you want to drop', 'what would you like to drop']],
  ['eat-question', ['eat what', 'what do you want to eat', 'what would you like to eat']],
];

export function getPostActionPlayerTileRefreshReasonPriority(
  reason: PostActionPlayerTileRefreshReason,
): number {
  return REASON_PRIORITIES[reason];
}

export function getPostActionPlayerTileRefreshReasonForQuestion(
  question: unknown,
): PostActionPlayerTileRefreshReason | null {
  const text = normalizeText(question);
  // A phrase may stand anywhere in the text: "What do you want to eat? [fg or ?*]" gives
  // eat-question.
  const match = QUESTION_PHRASES.find(([, phrases]) => phrases.some((phrase) => text.includes(phrase)));
  return match?.[0] ?? null;
}

export function getPostActionPlayerTileRefreshReasonForMenuItem(
  item: Pick<RuntimeMenuItem, 'text'> | null | undefined,
): PostActionPlayerTileRefreshReason | null {
  const text = normalizeText(item?.text);
  if (text.startsWith('pick up')) return 'pickup-auto-menu';
  // The trailing space keeps out longer words such as "dropped".
  if (text.startsWith('drop ') || text === 'drop items') return 'drop-auto-menu';
  return text.startsWith('eat ') ? 'eat-auto-menu' : null;
}

export function getPostActionPlayerTileRefreshReasonForAnsweredYnQuestion(
  question: unknown,
  answer: unknown,
): PostActionPlayerTileRefreshReason | null {
  // Only "y" or "Y" confirms, blanks aside; any other answer gives null, whatever the question
  // was.
  const isYes = normalizeText(answer) === 'y';
  return isYes && normalizeText(question).includes('eat it') ? 'eat-confirm-question' : null;
}

/** A line that names the inventory letter of a picked-up item, such as "f - a dagger." */
export function isAutopickupInventoryAssignmentRawPrint(text: unknown, isSlashEm: boolean): boolean {
  const line = typeof text === 'string' ? text.trim() : '';
  // Five characters are the least that the letter pattern below can match, as in "f - a".
  if (line.length < 5) return false;
  // Gold counts without a letter here, as in "30 gold pieces." or "a gold piece.", and the full
  // stop must end the line.
  if (isSlashEm && /^(\d+|an?)\s+gold pieces?\.$/i.test(line)) return true;
  return /^\S - \S/.test(line);
}

function normalizeText(text: unknown): string {
  return typeof text === 'string' ? text.trim().toLowerCase() : '';
}
