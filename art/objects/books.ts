/*
 * Draws books from a small table of text. `book` asks `describe` for the words of a look, which
 * are a cover colour, a sign and sometimes a special, and joins the strokes that SIGNS and
 * SPECIALS return for them, while SIZES may stretch the result. In a row, a colon with a space
 * ends the name; the colon inside a special has no space after it, so it survives until `book`
 * splits it. The rows are parsed once, when the module loads, and a look without a row makes
 * `describe` throw.
 */
import { INK } from '../drawing/relief';
import { dot, line, path, plain } from '../drawing/strokes';
import { tone } from '../drawing/tone';
import { describedByWord } from './by-word';

/** Looks: cover, sign on it and what else is special. */
const describe = describedByWord(`
parchment: #d8b468 tower
vellum: #e0b488 key band:#8a3a2c
ragged: #a08058 moon torn
dog eared: #c8985c eye ear
mottled: #8e7a50 sun spots:#5c4c30
stained: #9a7448 moon spots:#4c2c1c
cloth: #d08c9c plain weave
leathery: #6e3e22 skull
white: #f8f8f8 eye band:#c82c34
pink: #f490c4 heart
red: #d82c2c sun
orange: #f08a24 key
yellow: #f4dc34 moon
velvet: #7a1c58 crown
light green: #8ae06a leaf
dark green: #1e6a34 tower
turquoise: #38c8b0 star
cyan: #28b8e0 drop
light blue: #88b8f8 moon
dark blue: #24348c star
indigo: #4a34a8 eye
magenta: #e034b8 skull
purple: #8c34c0 sun
violet: #a878f8 leaf
tan: #e0a068 tower
plaid: #b83a3c plain plaid:#2c5c3c
light brown: #b4824c star band:#3c7a4c
dark brown: #54341c crown
gray: #a0a8b4 skull
wrinkled: #b09878 plain waves
dusty: #8a8878 drop dust
bronze: #b87838 key corners
copper: #d8683a drop corners
silver: #c8d4e4 moon corners
gold: #f0b828 crown corners
glittering: #f4e48c star sparks
shining: #fff0a8 sun sparks
dull: #5c5a58 plain
thin: #c8bc9c heart thin
thick: #9a6e48 leaf thick
plain: #f0ead8 plain
paperback: #5888e8 plain novel
papyrus: #c8a85c skull band:#2c6ac8
checkered: #f0f0f0 plain checks:#2c2834
generic: #a8a4a8 plain
dark: #38303c moon
black: #28222c skull
leather: #8a5430 plain band:#e8b848
wide: #b8a890 eye wide
big: #98a0ac sun thick
fuzzy: #a87c58 heart fur
deep: #d8c8a0 drop thick
spotted: #f4ece0 plain spots:#d8402c
long: #e0d0a8 key thin
torn: #b0c898 star torn
faded: #b4b8b8 leaf
ochre: #d89a30 crown
canvas: #a89868 moon weave
hardcover: #7c5034 tower corners
rainbow: #f4f4f4 plain rainbow
tattered: #8a6a58 skull torn
colorful: #fafafa plain blots
tartan: #c8282c plain plaid:#f0d040
stylish: #2c2834 heart corners
psychedelic: #f060c8 plain swirl
spiral-bound: #e8ecf0 leaf spiral
left-handed: #d0e0c8 hand
stapled: #b8dcf0 plain staples
`);

/**
 * The second word of a row has to be one of these names, because `book` calls the entry without a
 * fallback; a book with nothing on its cover therefore says `plain`. A sign is drawn in `gold` and
 * gets the cover's colour as well, to paint what should look like a hole.
 */
const SIGNS: Record<string, (gold: string, cover: string) => string> = {
  plain: () => '',
  sun: (gold, cover) =>
    plain(
      'M17.6 5.6L19 9L22.6 7.6L21.2 11.2L24.6 12.6L21.2 14L22.6 17.6L19 16.2L17.6 19.6L16.2 16.2L12.6 17.6L14 14L10.6 12.6L14 11.2L12.6 7.6L16.2 9Z',
      gold,
    ) + dot(17.6, 12.6, 2, cover),
  moon: (gold) => plain('M20.4 6.6Q13 7.6 13.4 13T20.4 18.8Q12 20.8 10.8 12.8T20.4 6.6Z', gold),
  key: (gold, cover) =>
    dot(17.6, 8.4, 3.2, gold) +
    dot(17.6, 8.4, 1.3, cover) +
    line('M17.6 11V19M17.6 15H20.6M17.6 18.4H21', gold, 1.7),
  // Three layers, each smaller than the last: the almond in gold, a disc in the cover's colour and
  // a gold pupil. In another order the larger ones would hide the smaller.
  eye: (gold, cover) =>
    plain('M10.8 12.6Q17.6 5.4 24.4 12.6Q17.6 19.8 10.8 12.6Z', gold) +
    dot(17.6, 12.6, 2.6, cover) +
    dot(17.6, 12.6, 1, gold),
  skull: (gold, cover) =>
    plain('M12 11Q12 6.4 17.6 6.4T23.2 11Q23.2 14.4 20.8 15.2V18.6H14.4V15.2Q12 14.4 12 11Z', gold) +
    dot(15.2, 11.6, 1.4, cover) +
    dot(20, 11.6, 1.4, cover) +
    line('M17.6 16V18.4', cover, 0.8),
  heart: (gold) =>
    plain('M17.6 19.4L11.4 12.4Q10.6 7 14.6 7Q16.8 7 17.6 9.4Q18.4 7 20.6 7Q24.6 7 23.8 12.4Z', gold),
  crown: (gold) => plain('M11.4 18L10.6 8L14.4 12L17.6 6.4L20.8 12L24.6 8L23.8 18Z', gold),
  leaf: (gold, cover) =>
    plain('M11.4 19Q10.6 7.4 23.8 6.4Q24 18.6 11.4 19Z', gold) + line('M12 18.6L21.6 8.6', cover, 1),
  tower: (gold) =>
    plain('M12.4 6.4H14.6V8.4H16.4V6.4H18.8V8.4H20.6V6.4H22.8V11.4H21.4V19H13.8V11.4H12.4Z', gold),
  star: (gold) =>
    plain(
      'M17.6 5.4L19.4 10.4L24.6 10.6L20.6 13.8L22 19L17.6 16L13.2 19L14.6 13.8L10.6 10.6L15.8 10.4Z',
      gold,
    ),
  drop: (gold) => plain('M17.6 5.4Q23.6 13 22.4 16Q21 19.4 17.6 19.4T12.8 16Q11.6 13 17.6 5.4Z', gold),
  hand: (gold) =>
    plain(
      'M12 19V11.4L10.6 8.6L12 8L14.2 11V6.4H15.8V10.4H16.6V5.4H18.2V10.4H19V6.2H20.6V11H21.4V8H22.8V19Z',
      gold,
    ),
};

/**
 * These lie over the cover but under the sign, so they may fill the whole front. `band`, `spots`,
 * `plaid` and `checks` draw in the colour written after the colon, so a row that uses one of them
 * has to supply it.
 */
const SPECIALS: Record<string, (cover: string, colour: string) => string> = {
  band: (_, colour) => plain('M10 14.8H26.4V19.4H10Z', colour),
  weave: (cover) =>
    line('M10.6 6H25.6M10.6 9.4H25.6M10.6 12.8H25.6M10.6 16.2H25.6M10.6 19.4H25.6', tone(cover, -0.35), 0.8) +
    line('M13 3.6V21M16.4 3.6V21M19.8 3.6V21M23.2 3.6V21', tone(cover, 0.4), 0.8),
  // Uses the same colour as the pages in `book`, so the corner looks torn off with paper showing
  // behind it. Change the two together.
  torn: () => path('M26.9 2.4V10.4L23.6 9.4L23.4 6.4L19.8 6L18 2.4Z', '#f2ead2'),
  ear: (cover) => path('M26.6 2.6V9.6L19.6 2.6Z', tone(cover, 0.5)),
  spots: (_, colour) =>
    dot(12.4, 7.4, 2, colour) +
    dot(21.4, 6.6, 2.4, colour) +
    dot(23.4, 14.4, 1.9, colour) +
    dot(15, 16.6, 2.5, colour) +
    dot(20.4, 19, 1.4, colour),
  plaid: (_, colour) =>
    line('M13.4 3.4V21.4M21.6 3.4V21.4M10 8H26M10 16.4H26', colour, 2.2) +
    line('M17.6 3.4V21.4M10 12.2H26', '#f4f0e0', 0.8),
  waves: (cover) =>
    line(
      'M10.6 7Q13 4.6 15.6 7T20.6 7T25.6 7M10.6 12Q13 9.6 15.6 12T20.6 12T25.6 12M10.6 17Q13 14.6 15.6 17T20.6 17T25.6 17',
      tone(cover, -0.4),
      1.2,
    ),
  dust: () =>
    dot(12, 5, 1, '#f4f0e8') +
    dot(23.6, 8, 1.2, '#f4f0e8') +
    dot(12.6, 18.6, 1.2, '#f4f0e8') +
    dot(24, 18, 0.9, '#f4f0e8'),
  // Compares strings, not numbers: as digits sort before letters, a lowercase cover colour comes
  // before '#8' when its red part is below 0x80. '#7c5034' is toned by 0.6 and '#b87838' by -0.35,
  // so the corners stand out on dark and light covers alike.
  corners: (cover) =>
    path('M26.8 3V7.6L22.2 3ZM26.8 21.8V17.2L22.2 21.8Z', tone(cover, cover < '#8' ? 0.6 : -0.35)) +
    line('M10 8H12.6M10 17H12.6', tone(cover, -0.4), 1.4),
  sparks: () =>
    plain(
      'M23 3.6l0.8 2.2 2.2 0.8-2.2 0.8-0.8 2.2-0.8-2.2-2.2-0.8 2.2-0.8zM12.4 16l0.7 1.8 1.8 0.7-1.8 0.7-0.7 1.8-0.7-1.8-1.8-0.7 1.8-0.7z',
      '#ffffff',
    ),
  // Counts through four columns and five rows and keeps the cells where column plus row is even,
  // ten in all. Cell 5 is column 1, row 1, and lands at (14.1, 7.1). Four cells of 4.1 reach from
  // the spine at 10 to the cover's edge at 26.4.
  checks: (_, colour) => {
    const squares = Array.from({ length: 20 }, (_unused, i) => [i % 4, Math.floor(i / 4)]).filter(
      ([x, y]) => (x + y) % 2 === 0,
    );
    return plain(squares.map(([x, y]) => `M${10 + x * 4.1} ${3.4 + y * 3.7}h4.1v3.7h-4.1Z`).join(''), colour);
  },
  // The shaggy outline is larger than the cover and drawn in the same colour, so it hides the
  // straight edges and the spine line beneath it.
  fur: (cover) =>
    path(
      'M7 4L9 1.6L11 4L13.4 1.4L15.6 4L18 1.4L20.4 4L23 1.6L25 4L28.6 4.4L26.4 7.4L29 10L26.4 12.4L29 15.4L26.4 17.6L28.6 21L24 21.4L9 21Z',
      cover,
    ) +
    plain(
      'M17.6 18L12.6 12.4Q12 8.4 15 8.4Q16.8 8.4 17.6 10.4Q18.4 8.4 20.2 8.4Q23.2 8.4 22.6 12.4Z',
      '#f4d060',
    ),
  // Six stripes of 3.1 fill the cover from 3.4 down to 22, its lower edge, so another colour would
  // need thinner stripes.
  rainbow: () =>
    ['#e03a34', '#f0a030', '#f4e040', '#48b850', '#3a78e0', '#9048d0']
      .map((colour, i) => plain(`M10 ${3.4 + i * 3.1}H26.4V${6.5 + i * 3.1}H10Z`, colour))
      .join(''),
  blots: () =>
    dot(13.4, 7.4, 3, '#e03a34') +
    dot(21.6, 8.4, 3.4, '#3a78e0') +
    dot(15, 16, 3.2, '#48b850') +
    dot(22.4, 17, 2.6, '#f0c030'),
  swirl: () =>
    line('M17.6 12.4Q20 10 21 13T16 17.4T11.4 11T19.4 5.6T25.4 14', '#40e8d0', 2) +
    line('M12 20Q18 22 24 19', '#f4e040', 1.6),
  // Each ring is drawn twice, 2 wide in ink and then 1 wide in grey, which leaves a dark outline
  // of 0.5 on either side of the wire.
  spiral: () =>
    [5, 8.4, 11.8, 15.2, 18.6]
      .map((y) => line(`M6 ${y}H10.4`, INK, 2) + line(`M6 ${y}H10.4`, '#c8d0d8', 1))
      .join(''),
  staples: () =>
    line('M9.6 6V9.4M9.6 15V18.4', '#8a94a4', 1.6) + line('M13 7H23M13 10H23M13 13H20', '#8a94a4', 1),
  novel: () =>
    plain('M10.4 5H26V10.4H10.4Z', '#f4e060') +
    dot(18.4, 16, 3, '#f4d8c0') +
    plain('M14.6 21.8Q18.4 16.6 22.4 21.8Z', '#d83a5c'),
};

/** Height of the block of pages and width of the cover for books that are not like others. */
const SIZES: Record<string, string> = {
  thin: 'translate(3.4 1.6) scale(0.8 0.94)',
  thick: 'translate(-1 -1.4) scale(1.07)',
  wide: 'translate(-2.4 4.6) scale(1.14 0.84)',
};

export function book(looks: string): string {
  const [cover, sign, special = ''] = describe(looks);
  // `band:#c82c34` gives the kind `band` and its colour, while `torn` has no colour. `thin`,
  // `thick` and `wide` have no entry in SPECIALS, which is why the call below is optional; they
  // work through SIZES.
  const [kind, colour = ''] = special.split(':');
  // Looks at red and green alone, and both have to be above their limits of 208 and 176. '#f4dc34'
  // has 244 and 220, so its sign turns brown, whereas '#88b8f8' has a red of 136 and keeps the
  // bright gold.
  const isPale =
    Number.parseInt(cover.slice(1, 3), 16) > 0xd0 && Number.parseInt(cover.slice(3, 5), 16) > 0xb0;
  const gold = isPale ? '#a8641c' : '#f8d868';
  const pages = '#f2ead2';
  const extra = kind === 'thick' ? line('M9 23.2H25.8M9 27H25.8', tone(pages, -0.3), 0.5) : '';
  // Painted from back to front: pages, cover, spine, special, sign. The lines on the pages may
  // come last because they lie below row 22, where the cover ends.
  const drawn =
    path('M6 24Q6 20.6 9.4 20.6H26.4V28.4H9.4Q6 28.4 6 24Z', pages) +
    path('M6 25V6Q6 2.8 9.4 2.8H26.4V22H9.4Q6 22 6 25.2Z', cover) +
    line('M9.6 3.4V21.4', tone(cover, -0.35), 1) +
    (SPECIALS[kind]?.(cover, colour) ?? '') +
    SIGNS[sign](gold, cover) +
    line('M9 25.2H25.8', tone(pages, -0.3), 0.6) +
    extra;
  // The transform wraps the finished drawing, sign and pages included. It scales first and then
  // moves: `thin` takes the sides from 6 and 26.4 to 8.2 and about 24.5, which keeps the book near
  // the middle.
  return SIZES[kind] ? `<g transform="${SIZES[kind]}">${drawn}</g>` : drawn;
}
