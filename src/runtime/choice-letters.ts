// A question can name its answers in words of its own, such as "[a-dg or ?*]".

/** The letters that the question itself offers. */
export function getQuestionBracketChoiceSpec(question: string): string {
  return /\[([^\]]*)\]/.exec(question)?.[1].trim() ?? '';
}

/** "What do you want to eat?" of "What do you want to eat? [fg or ?*]"; empty for a question without such a list. */
export function getItemQuestion(question: string): string {
  return /^(.*?) *\[[^\]]*\*[^\]]*\]/.exec(question)?.[1] ?? '';
}

/** Each offered character once; "a-d" stands for the whole range, in either direction. */
export function expandLegacyQuestionChoiceSpec(spec: string): string[] {
  const characters = [...spec]
    .filter((character) => character >= ' ' && character !== '\u007f')
    .join('')
    .replace(/\s+or(?=\s)/gi, ' ')
    .replace(/[\s,/|[\]]/g, '');
  const letters = new Set<string>();
  for (let index = 0; index < characters.length; index += 1) {
    const from = characters[index];
    const to = characters[index + 2];
    if (characters[index + 1] === '-' && to !== undefined && isSameClass(from, to)) {
      for (const letter of listRange(from, to)) letters.add(letter);
      index += 2;
    } else if (from !== '-') {
      letters.add(from);
    }
  }
  return [...letters];
}

function isSameClass(a: string, b: string): boolean {
  return [/[a-z]/, /[A-Z]/, /\d/].some((characters) => characters.test(a) && characters.test(b));
}

function listRange(from: string, to: string): string[] {
  const first = from.charCodeAt(0);
  const step = Math.sign(to.charCodeAt(0) - first);
  const length = Math.abs(to.charCodeAt(0) - first) + 1;
  return Array.from({ length }, (_, offset) => String.fromCharCode(first + step * offset));
}
