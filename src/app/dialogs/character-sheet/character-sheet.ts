import { getLocaleStrings } from '../../../i18n/locale';
import type { InfoMenuState } from '../../../view/interface/game-ui-state';
import { normalizeMenuText } from '../menu-text';

// Reads the game's page about the hero, so that it can be shown in an order of its own.

const { characterSheet: texts } = getLocaleStrings();

export type CharacterStatId = keyof typeof texts.statLabels;

export const CHARACTER_STAT_IDS = Object.keys(texts.statLabels) as CharacterStatId[];

export interface CharacterStatEntry {
  id: CharacterStatId;
  value: string | null;
  /** The highest value that the hero's race allows. */
  limit: string | null;
}

interface CharacterSheetSection {
  /** Null for a section that the sheet has no place of its own for. */
  id: KnownSectionId | null;
  title: string;
  lines: string[];
}

interface CharacterPage {
  variant: 'default';
  background: string[];
  vitals: string[];
  characteristics: string[];
  stats: CharacterStatEntry[];
  status: string[];
  attributes: string[];
  extraSections: CharacterSheetSection[];
}

/** SLASH'EM tells only who the hero is; the rest stands in the status line. In debug and explore mode it tells more. */
interface SlashemBaseAttributes {
  variant: 'slashem_base_attributes';
  starting: string[];
  current: string[];
  deities: string[];
  attributes: string[];
}

export type CharacterSheet = CharacterPage | SlashemBaseAttributes;

const SECTION_IDS = ['background', 'basics', 'characteristics', 'status', 'attributes'] as const;
type KnownSectionId = (typeof SECTION_IDS)[number];

/** Null for any other window. */
export function parseCharacterSheet({ title, lines: rawLines }: InfoMenuState): CharacterSheet | null {
  const lines = rawLines.map(normalizeMenuText).filter(Boolean);
  if (/base attributes/i.test(normalizeMenuText(title))) return parseSlashemBaseAttributesSheet(lines);
  return isCharacterPage(title, lines) ? parseCharacterPage(lines) : null;
}

function isCharacterPage(title: string, lines: readonly string[]): boolean {
  if (lines.some((line) => findSectionId(getHeader(line) ?? ''))) return true;
  const text = lines.join('\n').toLowerCase();
  if (!['strength', 'dexterity', 'constitution'].every((stat) => text.includes(`your ${stat} is`)))
    return false;
  if (/attribute|character/i.test(title)) return true;
  return text.includes('you are ') && /armor class|experience points|dungeon/.test(text);
}

function parseCharacterPage(lines: readonly string[]): CharacterPage {
  const sections = splitCharacterSheetSections(lines);
  const getLines = (id: KnownSectionId) =>
    sections.flatMap((section) => (section.id === id ? section.lines : []));
  const background = getLines('background');
  const basics = getLines('basics');
  const characteristics = getLines('characteristics');
  const orAll = (found: string[]) => (found.length > 0 ? found : lines);
  const findLine = (candidates: readonly string[], pattern: RegExp) =>
    candidates.filter((line) => pattern.test(line)).slice(0, 1);
  const vitals = [
    ...findLine(orAll(basics), /hit points/i),
    ...findLine(orAll(basics), /energy points|spell power/i),
    ...findLine(orAll(basics), /armor class/i),
    ...findLine(orAll(background), /experience points?\b/i),
    ...findLine(orAll(background), /^your score is /i),
    ...findLine(orAll(basics), /wallet/i),
    ...findLine(orAll(basics), /autopickup/i),
  ];
  return {
    variant: 'default',
    background:
      background.length > 0
        ? background.filter((line) => !vitals.includes(line))
        : findLine(lines, /^you are (?:an?|the) /i),
    vitals,
    characteristics,
    stats: CHARACTER_STAT_IDS.map((id) => buildCharacterStatEntry(orAll(characteristics), id)),
    status: getLines('status'),
    attributes: getLines('attributes'),
    extraSections: sections.filter(({ id }) => id === null),
  };
}

/** In the order of the page; without those that hold nothing. */
function splitCharacterSheetSections(lines: readonly string[]): CharacterSheetSection[] {
  const sections: CharacterSheetSection[] = [{ id: null, title: texts.sectionTitles.overview, lines: [] }];
  for (const line of lines) {
    const header = getHeader(line);
    const { lines: sectionLines } = sections[sections.length - 1];
    if (header !== null) {
      sections.push({ id: findSectionId(header), title: header, lines: [] });
    } else if (/^[a-z]/.test(line) && sectionLines.length > 0) {
      // The sentence about the hero's god and those who oppose him takes two lines.
      sectionLines.push(`${sectionLines.pop()} ${line}`);
    } else {
      sectionLines.push(line);
    }
  }
  return sections.filter((section) => section.lines.length > 0);
}

/** The text of a line such as "Current Status:". A hero's name may stand in a line that only looks like one. */
function getHeader(line: string): string | null {
  return /^([a-z][a-z ]*):$/i.exec(line)?.[1].trim() ?? null;
}

/** Such as of "Current Status"; after the game that is "Final Status". */
function findSectionId(header: string): KnownSectionId | null {
  const name = header.toLowerCase().replace(/^(?:current|final) /, '');
  return SECTION_IDS.find((id) => id === name) ?? null;
}

function buildCharacterStatEntry(lines: readonly string[], id: CharacterStatId): CharacterStatEntry {
  const sentence = new RegExp(`^your ${id} is ([^.]*)`, 'i');
  const text = lines.map((line) => sentence.exec(line)?.[1].trim()).find(Boolean);
  return { id, ...parseStatCurrentAndLimit(text ?? '') };
}

/** Such as "16 (current; innate limit:18)". */
export function parseStatCurrentAndLimit(text: string): Pick<CharacterStatEntry, 'value' | 'limit'> {
  const [, value, remark] = /^(.+?)\s*\((.*)\)$/.exec(text) ?? [];
  if (value === undefined) return { value: text || null, limit: null };
  const limit = /(?:^|[,;])\s*(?:innate\s+)?limit\s*:\s*([^,;]+)/i.exec(remark);
  return { value, limit: limit?.[1].trim() ?? null };
}

function parseSlashemBaseAttributesSheet(lines: readonly string[]): SlashemBaseAttributes | null {
  const blocks = {
    starting: [],
    current: [],
    deities: [],
    'current attributes:': [],
  } as Record<string, string[]>;
  let block: string[] | null = null;
  for (const line of lines) {
    const title = line.toLowerCase();
    if (Object.hasOwn(blocks, title)) block = blocks[title];
    else block?.push(line);
  }
  const { starting, current, deities } = blocks;
  if (starting.length + current.length + deities.length === 0) return null;
  const attributes = blocks['current attributes:'];
  return { variant: 'slashem_base_attributes', starting, current, deities, attributes };
}

export interface CharacterField {
  label: string;
  value: string;
  /** Marked by the game as what holds now. */
  isCurrent: boolean;
}

/** Such as "alignment : Lawful (s,c)": "s" means at the start, "c" means now. */
export function parseCharacterFieldLine(line: string): CharacterField | null {
  const [, label, value, marks = ''] =
    /^([^:]+?)\s*:\s*(.+?)(?:\s+\(([sc](?:\s*,\s*[sc])*)\))?$/i.exec(line) ?? [];
  if (!label) return null;
  return {
    label: label.charAt(0).toUpperCase() + label.slice(1),
    value,
    isCurrent: marks.toLowerCase().includes('c'),
  };
}
