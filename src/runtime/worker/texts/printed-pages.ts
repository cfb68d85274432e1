/** Words spread up to the right margin go on in the next line. Columns have wider gaps, and rules have none. */
const FULL_LINE = /^(?=.{75}$)(?!.*\S {5}).*\S +\S/;
/** A paragraph's first line, and the explanation of a term, begin so much further right. */
const INDENT = 5;

/** The footer of a page, the edge of the paper, and a header with the next page's number. */
const PAGE_EDGE = /\n+ +\S.*\n(?:\n{5} .* {9}\d+\n+|\s*$)/g;
const NEW_PAGE = '\f';

/** A short term with its explanation beside it; a section's number isn't one. */
const TERM = /^(?!\d+\.)(?=.{4} \S)(\S+) +/;

interface Paragraph {
  indent: number;
  text: string;
}

/** Makes a text for any width of one that was set for paper: whole paragraphs, and neither pages nor divided words. */
export function readPrintedPages(printed: string): string {
  const pages = printed.replace(PAGE_EDGE, `\n${NEW_PAGE}\n`).replace(/^\n+/, '');
  const margin = Math.min(...Array.from(pages.matchAll(/^ +(?=\S)/gm), ([blanks]) => blanks.length));
  const paragraphs: Paragraph[] = [];
  let isGoingOn = false;
  for (const line of pages.split('\n')) {
    if (line === NEW_PAGE && isGoingOn) continue;
    const isFull = FULL_LINE.test(line);
    const text = isFull ? line.trim().replace(/ +/g, ' ') : line.trim();
    const indent = Math.max(0, line.length - line.trimStart().length - margin);
    const last = paragraphs[paragraphs.length - 1];
    if (isGoingOn && text) Object.assign(last, { indent, text: joinLines(last.text, text, printed) });
    else if (last?.text) paragraphs.push({ indent, text });
    else paragraphs.push(...beginParagraph(line.slice(margin), { indent, text }, paragraphs.at(-2)));
    isGoingOn = isFull;
  }
  return paragraphs.map(({ indent, text }) => ' '.repeat(indent) + text).join('\n');
}

function beginParagraph(line: string, { indent, text }: Paragraph, before?: Paragraph): Paragraph[] {
  const term = TERM.exec(line)?.[1];
  if (!term) return [{ indent: indent === INDENT && before?.indent === 0 ? 0 : indent, text }];
  return [
    { indent, text: term },
    { indent: INDENT, text: text.slice(term.length).trim() },
  ];
}

/** A word with a hyphen of its own also stands undivided somewhere. */
function joinLines(before: string, after: string, printed: string): string {
  if (!/[a-z]-$/i.test(before)) return `${before} ${after}`;
  const word = `${before.split(' ').at(-1)}${/^\w*/.exec(after)?.[0]}`;
  return `${printed.includes(word) ? before : before.slice(0, -1)}${after}`;
}
