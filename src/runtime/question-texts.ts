// What only the words of a question or a text tell. All else comes with it: `QuestionEvent`.

const WORDS = {
  wish: /^for what do you wish/i,
  /** "-" then stands for nothing, and not for the hands. */
  quiver: /\bto ready\?/i,
  options: /^set what options\?/i,
  saving: /^really save\?/i,

  // Tables
  spellToCast: /\bspell\b.*\bcast\b|\bcast\b.*\bspell\b/i,
  spells: /\bspell\b.*\bcast\b|\bcast\b.*\bspell\b|known spells|reordering spells/i,
  skills: /pick a skill to advance|current skills/i,
  techniques: /technique/i,

  // What is told of a life that is over
  possessions: /^do you want (?:your possessions identified|to see what you had when you )/i,
  attributes: /attribute/i,
  vanquished: /vanquished/i,
  conduct: /voluntary challenges|conduct/i,
  dungeonOverview: /dungeon overview/i,
} as const;

export function isAbout(subject: keyof typeof WORDS, text: string): boolean {
  return WORDS[subject].test(text.trim());
}
