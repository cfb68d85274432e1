import type { QuestionMenuItem } from '../../interface/game-ui-state';

/** A name, its level, its school and the chance to fail, such as "force bolt  1  attack  5%". */
const SPELL_LINE = /^(.+?) \d+\*? \p{L}[\p{L}_-]* \d+%(?: |$)/u;

/** The spells of a casting menu; one of its lines sorts them. */
export function listSpellNames(items: readonly QuestionMenuItem[]): string[] {
  return items
    .filter(({ isCategory }) => !isCategory)
    .map(({ text }) => extractSpellNameFromMenuItemText(text))
    .filter((name) => name !== '' && !name.toLowerCase().includes('[sort spells]'));
}

export function extractSpellNameFromMenuItemText(text: string): string {
  const columns = text
    .split('\t')
    .map((column) => column.replace(/\s+/g, ' ').trim())
    .filter((column) => column !== '');
  if (columns.length !== 1) return columns[0] ?? '';
  return SPELL_LINE.exec(columns[0])?.[1] ?? columns[0];
}
