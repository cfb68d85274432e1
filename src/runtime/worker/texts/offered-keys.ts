import type { QuestionEvent } from '../../protocol';

// Which keys a question offers.

const ESCAPE = '\u001b';

/**
 * Of the choices that the game gives apart from the question. After an Escape come those that it doesn't show, and "#"
 * stands for a number.
 */
export function readChoices(choices: string): Pick<QuestionEvent, 'keys' | 'quietKeys' | 'takesCount'> {
  const [shown, hidden = ''] = choices.split(ESCAPE);
  const keys = [...shown.replace(' or ', '').replaceAll(' ', '')];
  return { keys: keys.filter((key) => key !== '#'), quietKeys: [...hidden], takesCount: keys.includes('#') };
}

/** "What do you want to eat?" and f, g, ? and * of "What do you want to eat? [fg or ?*]". */
export function splitQuestion(question: string): Pick<QuestionEvent, 'text' | 'keys'> {
  const [, text, letters] = /^(.*?)\??\s*\[([^\]]*)\]/.exec(question) ?? [];
  return letters === undefined
    ? { text: question, keys: [] }
    : { text: `${text}?`, keys: listLetters(letters) };
}

/** Each once; "a-d" stands for the whole range, and a dash in front for itself. */
function listLetters(letters: string): string[] {
  const characters = letters.replace(/ or /g, '').replaceAll(' ', '');
  const ranges = characters.match(/^-|[a-z]-[a-z]|[A-Z]-[A-Z]|\d-\d|[^-]/g) ?? [];
  return [...new Set(ranges.flatMap((range) => (range.length === 3 ? listRange(range) : [range])))];
}

function listRange(range: string): string[] {
  const first = range.charCodeAt(0);
  const count = range.charCodeAt(2) - first + 1;
  return Array.from({ length: count }, (_, offset) => String.fromCharCode(first + offset));
}
