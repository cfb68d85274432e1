// What the next rank of a skill is, and what it costs.

const SKILL_RANK_NAMES = ['Unskilled', 'Basic', 'Skilled', 'Expert', 'Master', 'Grand Master'];

/** The form in which names of skills, ranks and groups are compared. */
export function normalizeSkillText(text: string): string {
  return text
    .trim()
    .toLowerCase()
    .replace(/[\s_-]+/g, ' ');
}

/** From 1; 0 for a rank that isn't known. */
function getRankNumber(rank: string): number {
  return SKILL_RANK_NAMES.findIndex((name) => normalizeSkillText(name) === normalizeSkillText(rank)) + 1;
}

/** Null after the last rank. */
export function getNextSkillRankName(rank: string): string | null {
  const number = getRankNumber(rank);
  return number > 0 ? (SKILL_RANK_NAMES[number] ?? null) : null;
}

/** Skill slots that the rank after this one costs. */
export function computeSkillSlotCost(groupTitle: string, skillName: string, rank: string): number {
  const number = getRankNumber(rank);
  return usesHalvedSlotCost(groupTitle, skillName) ? Math.floor((number + 1) / 2) : number;
}

/** Weapons cost the full price, and so do two of them at once. */
function usesHalvedSlotCost(groupTitle: string, skillName: string): boolean {
  const group = normalizeSkillText(groupTitle);
  if (group === 'fighting skills') return normalizeSkillText(skillName) !== 'two weapon combat';
  return group !== 'weapon skills';
}
