/**
 * Names the hero's conditions, the changes that are announced during play, and the explanations of
 * the character values. The condition labels and explanations are fixed strings found by key,
 * while most announcements are functions that combine a name or number with its wording. Nothing
 * is calculated here: differences, signs and levels arrive ready from the caller.
 */
export const statusEffects = {
  turningToStone: 'Turning to Stone',
  slimed: 'Slimed',
  strangled: 'Strangled',
  foodPoisoning: 'Food Poisoning',
  terminallyIll: 'Terminally Ill',
  blind: 'Blind',
  deaf: 'Deaf',
  stunned: 'Stunned',
  confused: 'Confused',
  hallucinating: 'Hallucinating',
  levitating: 'Levitating',
  flying: 'Flying',
  riding: 'Riding',
  barehanded: 'Barehanded',
  busy: 'Busy',
  iron: 'Iron',
  glowingHands: 'Glowing Hands',
  grabbed: 'Grabbed',
  held: 'Held',
  icy: 'Icy',
  inLava: 'In Lava',
  paralyzed: 'Paralyzed',
  sleeping: 'Sleeping',
  slippery: 'Slippery',
  submerged: 'Submerged',
  tethered: 'Tethered',
  trapped: 'Trapped',
  unconscious: 'Unconscious',
  woundedLegs: 'Wounded Legs',
  holding: 'Holding',
};

/** What floats up from the hero. */
export const heroChanges = {
  armorClass: 'Armor Class',
  /** The change has its sign. */
  stat: (name: string, change: string) => `${name} ${change}`,
  // Takes the change as finished text and adds no sign: "+20" gives "XP +20", while "20" would
  // give "XP 20".
  experience: (change: string) => `XP ${change}`,
  // Expects the level itself and not the difference: reaching level 5 gives "Experience Level 5".
  experienceLevel: (level: number) => `Experience Level ${level}`,
};

/**
 * Armor Class has its own entry beside the six attributes in descriptions, so a loop over
 * descriptions does not include it. Its text also states the reversed scale: going from 5 to 3 is
 * an improvement.
 */
export const characterStats = {
  armorClassDescription: 'Lower is better. Armor Class reduces enemy hit chance against you.',
  descriptions: {
    strength: 'Affects melee damage, carrying capacity, and forcing actions.',
    dexterity: 'Affects hit chance, trap interaction, and defensive agility.',
    constitution: 'Affects HP growth and resistance to poison and drain effects.',
    intelligence: 'Affects reading and success with many spell-related actions.',
    wisdom: 'Affects spell energy growth and spell-casting reliability.',
    charisma: 'Affects shop interactions, pet handling, and social outcomes.',
  },
};
