/*
 * Reads a menu of techniques whose columns are parted by tabs or just by blanks. readMenuTable
 * hands the lines other than the header to parseTechniqueMenuLine and gives up if a choosable one
 * isn't understood. The rows then get a band from their status, and the counts are taken from the
 * bands.
 */
import { isAbout } from '../../../runtime/question-texts';
import type { QuestionMenuItem } from '../../../view/interface/game-ui-state';
import { normalizeMenuText, splitMenuColumns } from '../menu-text';
import { readMenuTable } from './menu-table';

// Reads SLASH'EM's menu of techniques.

export interface TechniqueMenuLine {
  name: string;
  level: number;
  /** Such as "Prepared", or "Soon(12)" with the turns left. */
  status: string;
}

type TechniqueStatusBand = 'ready' | 'active' | 'soon' | 'limit' | 'locked' | 'unknown';

interface TechniqueMenuEntry extends TechniqueMenuLine {
  menuItem: QuestionMenuItem;
  statusBand: TechniqueStatusBand;
}

export interface TechniqueMenuData {
  entries: TechniqueMenuEntry[];
  readyCount: number;
  activeCount: number;
}

/**
 * The keys are in lower case for the lookup and also go into TECHNIQUE_LINE, so they must hold
 * nothing that has a meaning in a regular expression.
 */
const TECHNIQUE_STATUS_BANDS: ReadonlyMap<string, TechniqueStatusBand> = new Map([
  ['beyond recall', 'locked'],
  ['not ready', 'locked'],
  ['prepared', 'ready'],
  ['active', 'active'],
  ['limit', 'limit'],
  ['soon', 'soon'],
]);

/**
 * In lower case, because readMenuTable looks for them in lowered text.
 */
const HEADINGS = ['name', 'level', 'status'];
const STATUS_WORDS = [...TECHNIQUE_STATUS_BANDS.keys()].join('|');
/**
 * "reinforce memory 1X Prepared(0)" gives "reinforce memory", "1" and "Prepared(0)"; the X is
 * dropped.
 */
const TECHNIQUE_LINE = new RegExp(`^(.+?) (-?\\d+)X? ((?:${STATUS_WORDS})(?:\\(\\d+\\))?)$`, 'i');

export function parseTechniqueMenu(
  question: string,
  menuItems: readonly QuestionMenuItem[],
): TechniqueMenuData | null {
  if (!isAbout('techniques', question)) return null;
  const lines = readMenuTable(menuItems, HEADINGS, parseTechniqueMenuLine);
  if (!lines) return null;
  const entries = lines.map((line) => ({ ...line, statusBand: techniqueStatusBand(line.status) }));
  const count = (band: TechniqueStatusBand) => entries.filter(({ statusBand }) => statusBand === band).length;
  return { entries, readyCount: count('ready'), activeCount: count('active') };
}

/** Null for a line that is no technique. */
export function parseTechniqueMenuLine(text: string): TechniqueMenuLine | null {
  const [firstColumn, secondColumn, ...rest] = splitMenuColumns(text);
  // Takes at least three cells with a number in the second. Otherwise the line is matched as a
  // whole.
  const isTabbed = rest.length > 0 && /^-?\d/.test(secondColumn);
  const cells = isTabbed
    ? [firstColumn, secondColumn, rest.join(' ')]
    : TECHNIQUE_LINE.exec(normalizeMenuText(text))?.slice(1);
  if (!cells) return null;
  const [name, level, status] = cells;
  return { name, level: Number.parseInt(level, 10), status };
}

export function techniqueStatusBand(status: string): TechniqueStatusBand {
  // "Soon(12)" is looked up as "soon"; a status that isn't in the map becomes unknown.
  return TECHNIQUE_STATUS_BANDS.get(status.toLowerCase().replace(/\(\d+\)$/, '')) ?? 'unknown';
}
