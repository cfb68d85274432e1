// A few lines on some creatures and things, for those who ask.

class Entry {
  /**
   * The word must be in lower case, because loreOf lowers only the name it is asked about. In the
   * text, '|' marks where a new line begins.
   */
  constructor(
    readonly word: string,
    readonly text: string,
  ) {}
}

/**
 * Order counts, since the first entry whose word occurs in the name wins. A more special word has
 * to stand before a shorter one that it contains, or it would never be found.
 */
const ENTRIES: StaticArray<Entry> = [
  new Entry(
    'newt',
    'A small wet creature of ponds and cellars.|It bites because it is afraid, and it is always afraid.',
  ),
  new Entry('jackal', 'Jackals hunt in company. Stand in a doorway,|and they must come one by one.'),
  new Entry(
    'floating eye',
    'It does nothing. It only looks at you.|Those who struck it with a blade were found standing still.',
  ),
  new Entry('cockatrice', 'Half cock, half snake. Wear gloves.|Better still, be elsewhere.'),
  new Entry(
    'dwarf',
    'Dwarves dig where they please and mind their own|business, unless their business is you.',
  ),
  new Entry('gnome', 'The gnomes of the mines live by candlelight|and quarrel about everything but gold.'),
  new Entry(
    'kitten',
    'Feed it, and it will follow you into the deep.|Forget it on a staircase, and it will remember.',
  ),
  new Entry(
    'little dog',
    'Feed it, and it will follow you into the deep.|Forget it on a staircase, and it will remember.',
  ),
  new Entry(
    'amulet of yendor',
    'It is said to lie at the bottom of the dungeon,|and that nobody who took it ever slept well again.',
  ),
  new Entry('altar', 'What is dropped on an altar shows whether a god|has touched it, or something worse.'),
  new Entry(
    'fountain',
    'The water is clear and cold. Old adventurers|drink from it, young ones drink twice.',
  ),
  new Entry('dagger', 'Good in the hand, better in the air.'),
  new Entry('long sword', "A knight's weapon. Honest, heavy, and long."),
  new Entry('boulder', "It rolls where you push it, until it doesn't."),
  new Entry('mimic', 'If the chest is too good to be true,|it may be looking back at you.'),
];

/** Empty when nothing is written about it. */
export function loreOf(name: string): Array<string> {
  const wanted = name.toLowerCase();
  // The word may stand anywhere in the name, so articles and additions do no harm: "a tame Newt
  // called Altar" finds "newt", which stands before "altar" in the list.
  for (let i = 0; i < ENTRIES.length; i++) {
    // A text without '|', such as that of the dagger, comes back as a single line.
    if (wanted.includes(ENTRIES[i].word)) return ENTRIES[i].text.split('|');
  }
  // Callers test the length of the list to learn whether there is anything to show.
  return [];
}
