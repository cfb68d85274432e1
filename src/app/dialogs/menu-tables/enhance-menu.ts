/*
 * Turns a skills menu, or the plain lines of a text, into groups of skills with their
 * availability, next rank and slot cost. The lines are walked in order and the latest heading is
 * remembered, since both the grouping and the price of a rank depend on it. A line that is neither
 * heading nor legend has to parse as a skill: if it doesn't, it is skipped, unless it can be
 * chosen, which makes the whole result null. Counts and showSlotCost are worked out last, from the
 * finished entries.
 */
import { getLocaleStrings } from '../../../i18n/locale';
import { isAbout } from '../../../runtime/question-texts';
import type { QuestionMenuItem } from '../../../view/interface/game-ui-state';
import { normalizeMenuText, toTitleCaseWords } from '../menu-text';
import { canBeChosen } from './menu-table';
import { computeSkillSlotCost, getNextSkillRankName, normalizeSkillText } from './skill-ranks';

// Reads the game's list of skills, which comes as a menu or as a text.

const { defaultGroupTitle, availability: availabilityTexts } = getLocaleStrings().enhanceMenu;

/** Whether a skill can be advanced now, and if not, why. */
type SkillAvailability = keyof typeof availabilityTexts;

export interface EnhanceSkillEntry {
  menuItem: QuestionMenuItem;
  name: string;
  currentRank: string;
  nextRank: string | null;
  slotCostForNextRank: number | null;
  availability: SkillAvailability;
}

interface EnhanceSkillGroup {
  title: string;
  entries: EnhanceSkillEntry[];
}

export interface EnhanceMenuData {
  prompt: string;
  /** What the game says about its marks. */
  legendLines: string[];
  groups: EnhanceSkillGroup[];
  /** Costs that are all the same tell nothing. */
  showSlotCost: boolean;
  counts: Record<SkillAvailability, number>;
}

/**
 * Compared with the result of normalizeSkillText, so these have to be in lower case with single
 * blanks. They find the headings among lines that carry no isCategory.
 */
const ENHANCE_GROUP_HEADINGS = ['fighting skills', 'weapon skills', 'spellcasting skills'];
/**
 * Expects normalized text, as it allows just one blank between the parts. "* dagger [Basic]" gives
 * "*", "dagger" and "Basic"; without a mark the first group is undefined.
 */
const SKILL_LINE = /^(?:([*#]) )?(.+?) \[([^\]]+)\]$/;

/** Null for any other menu or text, and when a skill that can be advanced isn't understood. */
export function parseEnhanceMenu(
  prompt: string,
  lines: readonly (QuestionMenuItem | string)[],
): EnhanceMenuData | null {
  if (!isAbout('skills', prompt)) return null;
  const legendLines: string[] = [];
  const entriesByTitle = new Map<string, EnhanceSkillEntry[]>();
  // For skills that come before the first heading.
  let title = defaultGroupTitle;
  for (const [index, line] of lines.entries()) {
    // A line of a text gets no selectionInput, so canBeChosen is false for it and its skill can't
    // be available_now.
    const menuItem = typeof line === 'string' ? { text: line, accelerator: '', menuIndex: index } : line;
    const text = normalizeMenuText(menuItem.text);
    if (menuItem.isCategory || ENHANCE_GROUP_HEADINGS.includes(normalizeSkillText(text))) {
      title = text;
    } else if (/^\([Ss]kill/.test(text)) {
      // Takes off the brackets and a full stop after them: "(Skill slots are scarce)." becomes
      // "Skill slots are scarce".
      legendLines.push(text.slice(1).replace(/ ?\)\.?$/, ''));
    } else {
      const entry = parseEnhanceSkill(menuItem, title);
      // The map keeps the order in which titles first got a skill. A heading without skills makes
      // no group, and one that comes twice gathers its skills in one group.
      if (entry) entriesByTitle.set(title, [...(entriesByTitle.get(title) ?? []), entry]);
      else if (canBeChosen(menuItem)) return null;
    }
  }
  const skills = [...entriesByTitle.values()].flat();
  if (skills.length === 0) return null;
  const count = (availability: SkillAvailability) =>
    skills.filter((skill) => skill.availability === availability).length;
  // Skills without a next rank have no cost and mustn't count as a different one. Costs of 3, 2,
  // 2, 1 and 1 make a set of three, so they are shown; a single cost isn't.
  const costs = skills.map(({ slotCostForNextRank }) => slotCostForNextRank).filter((cost) => cost !== null);
  return {
    prompt: normalizeMenuText(prompt),
    legendLines,
    groups: Array.from(entriesByTitle, ([title, entries]) => ({ title, entries })),
    showSlotCost: new Set(costs).size > 1,
    counts: {
      available_now: count('available_now'),
      needs_experience: count('needs_experience'),
      needs_practice: count('needs_practice'),
      maxed_out: count('maxed_out'),
    },
  };
}

/** Such as "* dagger [Basic]": trained enough, but the hero lacks experience; "#" marks the highest rank. */
function parseEnhanceSkill(menuItem: QuestionMenuItem, groupTitle: string): EnhanceSkillEntry | null {
  // Without a match all four are undefined, which the check of skill then catches.
  const [, mark, skill, currentRank] = SKILL_LINE.exec(normalizeMenuText(menuItem.text)) ?? [];
  if (skill === undefined) return null;
  const availability = getAvailability(mark, menuItem);
  const nextRank = availability === 'maxed_out' ? null : getNextSkillRankName(currentRank);
  // Basic is rank 2, so the next one costs a weapon 2 slots and a spell floor((2 + 1) / 2) = 1.
  return {
    menuItem,
    name: toTitleCaseWords(skill),
    currentRank,
    nextRank,
    slotCostForNextRank: nextRank === null ? null : computeSkillSlotCost(groupTitle, skill, currentRank),
    availability,
  };
}

/**
 * Being choosable outweighs the mark, so the order of these checks matters.
 */
function getAvailability(mark: string | undefined, menuItem: QuestionMenuItem): SkillAvailability {
  if (canBeChosen(menuItem)) return 'available_now';
  if (mark === '*') return 'needs_experience';
  return mark === '#' ? 'maxed_out' : 'needs_practice';
}
