// Recognises the game's questions by fixed phrases in them.

/** The form in which all questions are compared. */
export function normalizeQuestionText(question: unknown): string {
  return typeof question === 'string' ? question.trim().toLowerCase() : '';
}

const COUNTABLE_PHRASES = [
  'pick up what',
  'what do you want to pick up',
  'what do you want to drop',
  'what would you like to drop',
  'take out what',
  'what do you want to take out',
  'what would you like to take out',
  'put in what',
  'what do you want to put in',
  'what would you like to put in',
  'put in, then take out what',
  'take out, then put in what',
];

export function isGameOverPossessionsIdentifyQuestion(question: unknown): boolean {
  return (
    containsAny(question, ['do you want your possessions identified']) ||
    beginsWithAny(question, ['do you want to see what you had when you '])
  );
}

export function isContainerLootTypeQuestion(question: unknown): boolean {
  return (
    containsAny(question, ['what types of objects', 'what type of objects']) &&
    containsAny(question, ['take out', 'put in'])
  );
}

/** Questions that take a number before the answer: how many of the item are meant. */
export function isCountableInventorySelectionQuestion(question: unknown): boolean {
  return containsAny(question, COUNTABLE_PHRASES) && !isObjectTypeCategoryQuestion(question);
}

/** Menus whose lines stand for whole groups of items. */
export function isObjectTypeCategoryQuestion(question: unknown): boolean {
  return containsAny(question, ['what type']) && containsAny(question, ['object', 'item', 'thing']);
}

export function isLookAtMenuQuestion(question: unknown): boolean {
  return containsAny(question, ['what do you want to look at']);
}

export function isNameRootQuestion(question: unknown): boolean {
  return beginsWithAny(question, ['what do you want to name']);
}

export function isCallRootQuestion(question: unknown): boolean {
  return beginsWithAny(question, ['what do you want to call', 'call what']);
}

/** Asks what to do with one item of the inventory. */
export function isInventoryActionChoiceQuestion(question: unknown): boolean {
  return containsAny(question, [
    'do what with',
    'what do you want to do with',
    'what would you like to do with',
  ]);
}

export function isSpellCastQuestionText(question: unknown): boolean {
  return containsAny(question, ['spell']) && containsAny(question, ['cast']);
}

/** Lists the hero's spells, to cast one or to sort them. */
export function isSpellListQuestion(question: unknown): boolean {
  return isSpellCastQuestionText(question) || containsAny(question, ['known spells', 'reordering spells']);
}

/** Whether "-", for bare hands, is an answer. No list of items contains it. */
export function offersBareHands(question: unknown): boolean {
  return containsAny(question, ['[-']);
}

export function isNumberPadModeQuestion(question: unknown): boolean {
  return beginsWithAny(question, ['select number_pad mode']);
}

function containsAny(question: unknown, phrases: readonly string[]): boolean {
  const text = normalizeQuestionText(question);
  return phrases.some((phrase) => text.includes(phrase));
}

function beginsWithAny(question: unknown, phrases: readonly string[]): boolean {
  const text = normalizeQuestionText(question);
  return phrases.some((phrase) => text.startsWith(phrase));
}
