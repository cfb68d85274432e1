import type { ObjectRecord } from '../../games/tables/objects';
import { GOLD } from '../drawing/materials';
import { line, path } from '../drawing/strokes';
import { tone } from '../drawing/tone';
import { APPEARANCE_COLOURS } from './appearance-colours';
import { ARMOUR_LOOKS, dragonHide, scaleRows, suit } from './armour';
import { HOUSEHOLD_LOOKS } from './household';
import * as i from './shapes';
import { WEAPON_LOOKS } from './weapons';

const DRAGON_COLOURS: Record<string, string> = {
  gray: '#a0a4ac',
  silver: '#e4eef8',
  red: '#e03a28',
  white: '#fafafa',
  orange: '#f08a28',
  black: '#4c4260',
  blue: '#3a68e0',
  green: '#3cb044',
  yellow: '#f0d430',
  gold: '#e0a81c',
  shimmering: '#70e0d8',
  deep: '#8a3ac0',
};

/** By appearance where a thing has one, else by name: what looks the same in the game has the same tile. */
const KNOWN_LOOKS: Record<string, string> = { ...WEAPON_LOOKS, ...ARMOUR_LOOKS, ...HOUSEHOLD_LOOKS };

const BAND_WITH_STONE = new Set(
  'granite,opal,coral,black onyx,moonstone,tiger eye,jade,agate,topaz,sapphire,ruby,diamond,pearl,emerald,engagement,rainbow'.split(
    ',',
  ),
);

const AMULET_SHAPES: Record<string, string> = {
  circular: 'M16 13.4A7.6 7.6 0 1 1 15.9 13.4Z',
  spherical: 'M16 12.4A8.6 8.6 0 1 1 15.9 12.4Z',
  oval: 'M16 13A5.6 8.4 0 1 1 15.9 13Z',
  triangular: 'M16 12L25 28H7Z',
  pyramidal: 'M16 11L26 24L16 29.6L6 24Z',
  square: 'M8.6 13.6H23.4V28.4H8.6Z',
  concave: 'M8 13Q16 18 24 13Q20 21 24 29Q16 24 8 29Q12 21 8 13Z',
  hexagonal: 'M16 12.6L23.6 17V25L16 29.4L8.4 25V17Z',
  octagonal: 'M12.6 13H19.4L24 17.6V24.4L19.4 29H12.6L8 24.4V17.6Z',
  perforated:
    'M16 12.6L18.6 16L23.4 15.4L22.6 20.4L25.6 24L21.4 26L19.6 30L16 27L12.4 30L10.6 26L6.4 24L9.4 20.4L8.6 15.4L13.4 16Z',
  cubical: 'M8 16L16 12.6L24 16V25.6L16 29.6L8 25.6Z',
  warped: 'M9 14Q17 10 23 15T22 27Q14 31 10 25T9 14Z',
  convex: 'M10 13Q16 10 22 13Q27 21 22 29Q16 32 10 29Q5 21 10 13Z',
};

/** Things that one can look through; everything else is solid. */
const SEE_THROUGH = /bow$|ring$|amulet|whip|sling$|harp$|lenses|leash|hoop|Amulet/;

export function isSeeThrough(object: ObjectRecord): boolean {
  return SEE_THROUGH.test(object.appearance || object.name);
}

const hash = (text: string) => [...text].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 9973, 7);

/** How an object looks to somebody who doesn't know it yet. */
export function objectLook(object: ObjectRecord): string {
  const look = object.appearance || object.name;
  const known = KNOWN_LOOKS[look];
  if (known) return known;
  const word = look
    .replace(/ (potion|scroll|spellbook|wand|ring|amulet|gem)$/, '')
    .replace(/^scroll labeled /, '');
  const colour = APPEARANCE_COLOURS[word] ?? '#b0a8a0';
  const chance = hash(word);
  switch (object.class) {
    case 'POTION':
      return i.potion(colour, chance);
    case 'SCROLL': {
      if (word === 'unlabeled') return i.scroll('#f0e4c0', 1).replace(/<path d="M16 12V20[^>]*>/, '');
      const seals = ['#d83a34', '#3a68d8', '#3aa050', '#8a3ac0', '#e0942c', '#2c9aa8', '#c83a8a'];
      const papers = ['#f0e4c0', '#e8d4a0', '#f4ecd8', '#dcd0a8'];
      return i.scroll(seals[chance % 7], Math.floor(chance / 7) % 6, papers[Math.floor(chance / 42) % 4]);
    }
    case 'SPBOOK':
      return i.book(colour, chance);
    case 'WAND':
      return i.wand(colour, chance, tone(colour, chance % 2 ? 0.5 : -0.25));
    case 'RING':
      return BAND_WITH_STONE.has(word)
        ? i.ring(chance % 2 ? GOLD : '#c8d0dc', colour, chance)
        : i.ring(colour, undefined, 0) +
            (word === 'twisted' || word === 'wire'
              ? line('M9 15L13 13M19 13L23 15M8 21L11 24', tone(colour, -0.5), 1)
              : '');
    case 'AMULET':
      return look === 'Amulet of Yendor'
        ? i.amulet('M16 11L19 16L25 17L21 21.6L22 28L16 25.4L10 28L11 21.6L7 17L13 16Z', '#f0c040', '#e02c5a')
        : i.amulet(
            AMULET_SHAPES[word] ?? AMULET_SHAPES.circular,
            ['#a8c0d8', '#e0b848', '#d08a60', '#dce0e8', '#8ab8a0'][chance % 5],
            APPEARANCE_COLOURS[['ruby', 'emerald', 'sapphire', 'topaz'][chance % 4]],
          );
    case 'GEM':
      return i.gem(colour, chance % 2);
    case 'ARMOR': {
      const dragon = /^(\w+) dragon (scale mail|scales)$/.exec(look);
      if (dragon) {
        const scale = DRAGON_COLOURS[dragon[1]];
        return dragon[2] === 'scales'
          ? dragonHide(scale)
          : suit(
              scale,
              scaleRows(tone(scale, -0.45)) + path('M7 4L3 1.6L9 2ZM25 4L29 1.6L23 2Z', tone(scale, 0.3)),
            );
      }
    }
  }
  throw new Error(`Nobody has drawn "${look}" yet.`);
}
