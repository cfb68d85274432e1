// How English treats a noun: its article, its plural and its count.

export function capital(text: string): string {
  return text.charAt(0).toUpperCase() + text.substring(1);
}

/** Written with a vowel, spoken with a consonant. */
const SPOKEN_WITH_CONSONANT: StaticArray<string> = ['uni', 'ura', 'eu', 'one', 'use'];

export function withArticle(name: string): string {
  const word = name.toLowerCase();
  // Judged on a lowercase copy, while the result keeps the name's own capitals. The first letter
  // gives a first guess, which the list below can only turn from "an" to "a": "unicorn" begins
  // with "uni" and becomes "a unicorn".
  let isVowel = 'aeiou'.includes(word.charAt(0));
  for (let i = 0; i < SPOKEN_WITH_CONSONANT.length; i++) {
    if (word.startsWith(SPOKEN_WITH_CONSONANT[i])) isVowel = false;
  }
  return (isVowel ? 'an ' : 'a ') + name;
}

/** What follows the word that carries the plural. */
const JOINTS: StaticArray<string> = [' of ', ' called ', ' named ', ' labeled ', ' from ', ' de ', ' above'];

/** Endings and what becomes of them; the first that fits counts. */
const PLURAL_ENDINGS: StaticArray<StaticArray<string>> = [
  ['human', 'humans'],
  ['shaman', 'shamans'],
  ['man', 'men'],
  ['staff', 'staves'],
  ['knife', 'knives'],
  ['thief', 'thieves'],
  ['wolf', 'wolves'],
  ['elf', 'elves'],
  ['dwarf', 'dwarves'],
  ['leaf', 'leaves'],
  ['loaf', 'loaves'],
  ['tooth', 'teeth'],
  ['mouse', 'mice'],
  ['louse', 'lice'],
  ['vortex', 'vortices'],
  ['homunculus', 'homunculi'],
  ['cubus', 'cubi'],
  ['fungus', 'fungi'],
  ['larva', 'larvae'],
  ['mumak', 'mumakil'],
  ['djinni', 'djinn'],
  ['erinys', 'erinyes'],
  ['manes', 'manes'],
  ['fish', 'fish'],
  ['sheep', 'sheep'],
  ['samurai', 'samurai'],
  ['-hai', '-hai'],
  ['ki-rin', 'ki-rin'],
  ['Nazgul', 'Nazgul'],
  ['boots', 'boots'],
  ['shoes', 'shoes'],
  ['gloves', 'gloves'],
  ['gauntlets', 'gauntlets'],
  ['scales', 'scales'],
  ['lenses', 'lenses'],
  ['shuriken', 'shuriken'],
  ['ya', 'ya'],
  ['garlic', 'garlic'],
  ['ay', 'ays'],
  ['ey', 'eys'],
  ['oy', 'oys'],
  ['y', 'ies'],
  ['ch', 'ches'],
  ['sh', 'shes'],
  ['s', 'ses'],
  ['x', 'xes'],
];

export function plural(name: string): string {
  for (let i = 0; i < JOINTS.length; i++) {
    const place = name.indexOf(JOINTS[i]);
    // Only the part before the joint is made plural, and the rest is put back unchanged: "scroll
    // of light" gives "scrolls of light". The call on the shorter part strips further joints,
    // until the bare noun reaches the endings. Asking for a place above 0 keeps that part from
    // being empty.
    if (place > 0) return plural(name.substring(0, place)) + name.substring(place);
  }
  for (let i = 0; i < PLURAL_ENDINGS.length; i++) {
    // Order matters, because longer endings must come before the shorter ones they contain:
    // "human" before "man", "fish" before "sh", "ey" before "y". So "key" becomes "keys", but
    // "ruby" becomes "rubies".
    const ending = PLURAL_ENDINGS[i][0];
    if (name.endsWith(ending)) return name.substring(0, name.length - ending.length) + PLURAL_ENDINGS[i][1];
  }
  return `${name}s`;
}

/** "1 turn", "3 turns". */
export function counted(count: i32, name: string): string {
  // Zero takes the plural too: "0 turns".
  return `${count} ${count == 1 ? name : plural(name)}`;
}
