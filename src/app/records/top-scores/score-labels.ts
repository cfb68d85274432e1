// What the bits of a score line stand for, from the lowest.

export const CONDUCT_LABELS = [
  'Foodless',
  'Vegan',
  'Vegetarian',
  'Atheist',
  'Weaponless',
  'Pacifist',
  'Illiterate',
  'Polypileless',
  'Polyselfless',
  'Wishless',
  'Artifact-wishless',
  'Genocideless',
] as const;

export const ACHIEVEMENT_LABELS = [
  'Bell of Opening',
  'Entered Gehennom',
  'Candelabrum of Invocation',
  'Book of the Dead',
  'Invocation',
  'Amulet of Yendor',
  'Entered Endgame',
  'Reached Astral Plane',
  'Ascended',
  'Mines luckstone',
  'Finished Sokoban',
  'Killed Medusa',
  'Blindfolded roleplay',
  'Nudist roleplay',
] as const;

const TESTING_LABELS = ['Wizard/debug', 'Explore'] as const;

export const RUN_FLAG_LABELS = [...TESTING_LABELS, 'Bones disabled'] as const;

/** Whether nobody could die in the run, or everything be had for a wish. */
export function isTestingLabel(label: string): boolean {
  return (TESTING_LABELS as readonly string[]).includes(label);
}

export function decodeHexFlagLabels(text: string, labels: readonly string[]): string[] {
  const [, digits] = /^(?:0x)?([0-9a-f]*)/i.exec(text.trim()) ?? [];
  const bits = digits ? Number.parseInt(digits, 16) : 0;
  return labels.filter((_label, index) => (bits >> index) & 1);
}
