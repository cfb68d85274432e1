/** A call such as WEAPON("arrow", None, 1). */
export interface MacroCall {
  macro: string;
  /** As written, without the white space around them. */
  args: string[];
}

/** White space, comments, and lines for the preprocessor. */
const TRIVIA = /(?:\s|\/\*[\s\S]*?\*\/|\/\/.*|#.*)*/y;
const IDENTIFIER = /\w+/y;
/** What may hide a bracket stands before the brackets. */
const GROUP_TOKENS = /"(?:\\.|[^"\\])*"|'(?:\\.|[^'\\])*'|\/\*[\s\S]*?\*\/|\/\/.*|[()]/g;
const ARGUMENT_TOKENS = /"(?:\\.|[^"\\])*"|'(?:\\.|[^'\\])*'|[(),]/g;

/** The entries of a table written in C. A call that no comma follows is none: it belongs to a definition. */
export function listMacroCalls(text: string): MacroCall[] {
  const calls: MacroCall[] = [];
  let position = 0;
  const take = (pattern: RegExp): string => {
    pattern.lastIndex = position;
    const taken = pattern.exec(text)?.[0] ?? '';
    position += taken.length;
    return taken;
  };
  while (position < text.length) {
    take(TRIVIA);
    const macro = take(IDENTIFIER);
    if (!macro) {
      position += 1;
      continue;
    }
    take(TRIVIA);
    if (text[position] !== '(') continue;
    const end = findGroupEnd(text, position, GROUP_TOKENS);
    if (end < 0) break;
    const args = splitArguments(text.slice(position + 1, end));
    position = end + 1;
    take(TRIVIA);
    if (text[position] === ',') calls.push({ macro, args });
  }
  return calls;
}

/** Where the bracket closes that opens at `start`; -1 when it never does. Other tokens than brackets are passed over. */
export function findGroupEnd(text: string, start: number, tokens: RegExp): number {
  let depth = 0;
  tokens.lastIndex = start;
  for (let token = tokens.exec(text); token; token = tokens.exec(text)) {
    if ('({'.includes(token[0])) depth += 1;
    else if (')}'.includes(token[0])) depth -= 1;
    if (depth === 0) return token.index;
  }
  return -1;
}

export function splitArguments(text: string): string[] {
  const args: string[] = [];
  let depth = 0;
  let start = 0;
  for (const { 0: token, index } of text.matchAll(ARGUMENT_TOKENS)) {
    if (token === '(') depth += 1;
    else if (token === ')') depth -= 1;
    else if (token === ',' && depth === 0) {
      args.push(text.slice(start, index).trim());
      start = index + 1;
    }
  }
  const last = text.slice(start).trim();
  return last ? [...args, last] : args;
}
