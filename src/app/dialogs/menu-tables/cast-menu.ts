import { getLocaleStrings } from '../../../i18n/locale';
import { isAbout } from '../../../runtime/question-texts';
import type { QuestionMenuItem } from '../../../view/interface/game-ui-state';
import { normalizeMenuText, splitMenuColumns, toTitleCaseWords } from '../menu-text';
import { canBeChosen, readMenuTable } from './menu-table';

// Reads the menus of spells: to cast one, or to look at them and sort them.

const { retention: retentionTexts } = getLocaleStrings().castMenu;

export interface SpellMenuLine {
  name: string;
  level: number;
  /** The school of magic, as the game writes it. */
  category: string;
  failPercent: number;
  /** How well the spell is remembered; not every build tells. */
  retention: string | null;
}

export interface SpellRetentionInfo {
  label: string;
  band: 'unknown' | 'gone' | 'full' | 'stable' | 'fading';
}

export interface CastMenuEntry extends Omit<SpellMenuLine, 'retention'> {
  menuItem: QuestionMenuItem;
  failBand: 'low' | 'medium' | 'high';
  retention: SpellRetentionInfo;
}

export interface CastMenuData {
  /** Otherwise the spells are only listed or sorted. */
  isForCasting: boolean;
  entries: CastMenuEntry[];
  /** A line that sorts the spells. */
  sortItem: QuestionMenuItem | undefined;
  /** How many can be cast: a spell that always fails can't. */
  availableCount: number;
  /** Of the spells that can be cast; of all if none can. */
  bestSuccessPercent: number;
  averageFailPercent: number;
  categoryCount: number;
  hasRetentionData: boolean;
}

const HEADINGS = ['name', 'level', 'category', 'fail'];
const SORT_ROW = /^\s*\[\s*sort spells\s*\]\s*$/i;
/** Such as "force bolt 1 attack 0% 100%". A star after the level marks a spell that the hero is at home with. */
const SPELL_LINE = /^(.+?) (\d+)\*? (\p{L}[\p{L}_-]*) (\d+)%(?: (.+))?$/u;

const STABLE_FROM_PERCENT = 45;

export function parseCastMenu(question: string, menuItems: readonly QuestionMenuItem[]): CastMenuData | null {
  if (!isAbout('spells', question)) return null;
  const sortItem = menuItems.find(({ text }) => SORT_ROW.test(text));
  const spells = menuItems.filter((item) => item !== sortItem);
  const lines = readMenuTable(spells, HEADINGS, parseCastMenuLine);
  if (!lines) return null;

  const entries = lines.map((line) => ({
    ...line,
    category: toTitleCaseWords(line.category),
    failPercent: clampPercent(line.failPercent),
    failBand: castFailureBand(line.failPercent),
    retention: classifySpellRetention(line.retention ?? ''),
  }));
  const available = entries.filter(({ menuItem, failPercent }) => canBeChosen(menuItem) && failPercent < 100);
  const failPercents = (available.length > 0 ? available : entries).map(({ failPercent }) => failPercent);
  const failSum = failPercents.reduce((sum, percent) => sum + percent, 0);
  return {
    isForCasting: isAbout('spellToCast', question),
    entries,
    sortItem,
    availableCount: available.length,
    bestSuccessPercent: 100 - Math.min(...failPercents),
    averageFailPercent: Math.round(failSum / failPercents.length),
    categoryCount: new Set(entries.map(({ category }) => category)).size,
    hasRetentionData: lines.some(({ retention }) => retention !== null),
  };
}

/** Null for a line that is no spell. */
export function parseCastMenuLine(text: string): SpellMenuLine | null {
  const columns = splitMenuColumns(text);
  const isTabbed = /^\d+\*?$/.test(columns[1]) && /^-?\d+%$/.test(columns[3]);
  const cells = isTabbed ? columns : SPELL_LINE.exec(normalizeMenuText(text))?.slice(1);
  if (!cells) return null;
  const [name, level, category, fail, retention = null] = cells;
  return {
    name,
    level: Number.parseInt(level, 10),
    category,
    failPercent: Number.parseInt(fail, 10),
    retention,
  };
}

/** The game says "100%", "(gone)", or between which bounds the memory lies, such as "76%-100%". */
export function classifySpellRetention(text: string): SpellRetentionInfo {
  if (text === '') return { label: retentionTexts.unknown, band: 'unknown' };
  if (/\(gone\)/i.test(text)) return { label: retentionTexts.gone, band: 'gone' };
  const bounds = /^(\d+)%(?: ?- ?(\d+)%)?$/.exec(text);
  if (!bounds) return { label: text, band: 'unknown' };
  const low = clampPercent(Number(bounds[1]));
  const high = clampPercent(Number(bounds[2] ?? low));
  if (Math.min(low, high) === 100) return { label: retentionTexts.full, band: 'full' };
  return {
    label: bounds[2] === undefined ? `${low}%` : `${low}% - ${high}%`,
    band: low >= STABLE_FROM_PERCENT ? 'stable' : 'fading',
  };
}

export function castFailureBand(failPercent: number): CastMenuEntry['failBand'] {
  if (failPercent <= 15) return 'low';
  return failPercent <= 40 ? 'medium' : 'high';
}

function clampPercent(percent: number): number {
  return Math.min(Math.max(0, percent), 100);
}
