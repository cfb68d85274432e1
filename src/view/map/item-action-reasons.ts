/** What the player does with items, as far as it changes what lies under the hero. */
export type ItemAction = 'pickup' | 'drop' | 'eat';

const ACTIONS_BY_KEY = new Map<string, ItemAction>([
  [',', 'pickup'],
  ['d', 'drop'],
  ['e', 'eat'],
]);

/** The reason that a key gives for looking at the hero's cell again. */
export function getPlayerTileRefreshReasonForItemCommandInput(input: string): string | null {
  const action = ACTIONS_BY_KEY.get(input);
  return action ? `${action}-input` : null;
}

/** Questions such as "Pick up what?" and "What would you like to drop?". */
const QUESTION_PATTERNS: readonly (readonly [ItemAction, RegExp])[] = [
  ['pickup', /pick up what|what (?:do you want|would you like) to pick up/i],
  ['drop', /drop what|what (?:do you want|would you like) to drop/i],
  ['eat', /eat what|what (?:do you want|would you like) to eat/i],
];

export function getQuestionSelectionTileRefreshAction(question: string): ItemAction | null {
  return QUESTION_PATTERNS.find(([, pattern]) => pattern.test(question))?.[0] ?? null;
}
