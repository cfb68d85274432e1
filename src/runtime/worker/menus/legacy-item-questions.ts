import { expandLegacyQuestionChoiceSpec, getQuestionBracketChoiceSpec } from '../../choice-letters';
import type { RuntimeMenuItem } from '../../protocol';

// SLASH'EM asks for an item of the inventory with a question that lists letters, such as "[a-dg or ?*]".

/** The inventory lines that the question offers, with their headers; none when a letter has no line. */
export function buildLegacySlashEmInventoryQuestionMenuItems(
  question: string,
  choices: string,
  inventory: readonly RuntimeMenuItem[],
): RuntimeMenuItem[] {
  const spec = `${choices} ${getQuestionBracketChoiceSpec(question)}`;
  if (!/[?*]/.test(spec)) return [];
  const letters = expandLegacyQuestionChoiceSpec(spec.replace(/[?*]/g, ''));
  if (letters.length === 0) return [];

  const lines: RuntimeMenuItem[] = [];
  const missing = new Set(letters);
  let header: RuntimeMenuItem | null = null;
  for (const item of inventory) {
    if (item.isCategory) header = item;
    const letter = item.accelerator.trim();
    if (item.isCategory || !letters.includes(letter)) continue;
    if (header) lines.push({ ...header });
    header = null;
    lines.push({ ...item });
    missing.delete(letter);
  }
  return missing.size === 0 ? lines : [];
}
