import { cleanGameText } from './window-text';

// The tombstone of a dead hero, and the text on it that says how the hero died.

/** By the game's number for the kind of death; the numbers that follow are no deaths. */
const DEATH_PREFIXES = [
  'killed by ',
  'choked on ',
  'poisoned by ',
  'died of ',
  'drowned in ',
  'burned by ',
  'dissolved in ',
  'crushed to death by ',
  'petrified by ',
  'turned to slime by ',
  'killed by ',
];

const TEMPLATE = [
  '               ----------',
  '              /          \\',
  '             /    REST    \\',
  '            /      IN      \\',
  '           /     PEACE      \\',
  '          /                  \\',
  '          |                  |',
  '          |                  |',
  '          |                  |',
  '          |                  |',
  '          |                  |',
  '          |                  |',
  '          |       1001       |',
  '         *|     *  *  *      | *',
  String.raw`_________)/\\_//(\/(/\)/\//\/|_)_______`,
];

const NAME_LINE = 6;
const GOLD_LINE = 7;
const FIRST_DEATH_LINE = 8;
const YEAR_LINE = 12;
const DEATH_LINES = 4;
const DEATH_LINE_LENGTH = 16;

export interface TombstoneTexts {
  name: string;
  gold: string;
  death: string;
  year: number;
}

export function writeTombstone({ name, gold, death, year }: TombstoneTexts): string[] {
  const lines = [...TEMPLATE];
  const write = (index: number, text: string): void => {
    lines[index] = fillTombstoneLine(lines[index], text);
  };
  write(NAME_LINE, name);
  write(GOLD_LINE, gold);
  for (const [index, line] of wrapDeathText(death).entries()) write(FIRST_DEATH_LINE + index, line);
  write(YEAR_LINE, String(year));
  return lines;
}

/** For a hero who has left the dungeon alive: the same without the stone. */
export function writeFarewell(farewell: string, { name, gold, death, year }: TombstoneTexts): string[] {
  const lines = [farewell || name, '', gold, ...wrapDeathText(death), String(year)];
  const width = Math.max(...lines.map((line) => line.length));
  return lines.map((line) => line && ' '.repeat(Math.floor((width - line.length) / 2)) + line);
}

/** Centres the text between the first and the last bar of the line. */
export function fillTombstoneLine(line: string, text: string): string {
  const first = line.indexOf('|');
  const last = line.lastIndexOf('|');
  const width = last - first - 1;
  const inscription = cleanGameText(text).slice(0, Math.max(0, width));
  if (inscription === '') return line;
  const indented = ' '.repeat(Math.floor((width - inscription.length) / 2)) + inscription;
  return line.slice(0, first + 1) + indented.padEnd(width) + line.slice(last);
}

/** At most four lines; only a word that begins the text or follows a full line is broken. */
export function wrapDeathText(text: string): string[] {
  const lines: string[] = [];
  let line = '';
  for (const word of cleanGameText(text).split(/\s+/)) {
    const longer = line === '' ? word : `${line} ${word}`;
    if (longer.length <= DEATH_LINE_LENGTH) {
      line = longer;
    } else if (line !== '') {
      lines.push(line);
      line = word;
    } else {
      lines.push(word.slice(0, DEATH_LINE_LENGTH));
      line = word.slice(DEATH_LINE_LENGTH);
    }
  }
  if (line !== '') lines.push(line);
  return lines.slice(0, DEATH_LINES);
}

/** With `format` 0 the killer's name gets an article, with 2 it stands alone. */
export function describeDeath(how: number, killerName: string, format: number): string {
  if (killerName === '' || format === 2) return killerName;
  const prefix = DEATH_PREFIXES[how] ?? '';
  if (format !== 0) return prefix + killerName;
  return `${prefix}${/^[aeiou]/i.test(killerName) ? 'an' : 'a'} ${killerName}`;
}

/** "killed by ..." as it stands in a line of the game, or an empty text. */
export function extractGameOverDeathSummary(line: unknown): string {
  const text = cleanGameText(line);
  const lowerCase = text.toLowerCase();
  const phrase = DEATH_PREFIXES.find((prefix) => lowerCase.includes(prefix));
  if (!phrase) return '';
  return text
    .slice(lowerCase.indexOf(phrase))
    .replace(/[.!]+$/, '')
    .trim();
}
