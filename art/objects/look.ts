/*
 * Turns an object record into the drawing of its unidentified look. The look is the appearance or,
 * without one, the name; a drawing kept from before is used first, then the table of known looks,
 * and last a drawing by class from the sibling modules. New drawings are fitted into the tile once
 * and kept under the look.
 */
import type { ObjectRecord } from '../../games/tables/objects';
import { fitIntoTile } from '../drawing/fit';
import { path } from '../drawing/strokes';
import { tone } from '../drawing/tone';
import { ARMOUR_LOOKS, dragonHide, scaleRows, suit } from './armour';
import { book } from './books';
import { HOUSEHOLD_LOOKS } from './household';
import { amulet, ring } from './jewellery';
import { potion } from './potions';
import { scroll } from './scrolls';
import * as i from './shapes';
import { wand } from './wands';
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

/**
 * The white here is the exact string that the gem drawing tests for in order to swap it for a
 * bluer one; change both together.
 */
const GEM_COLOURS: Record<string, string> = {
  white: '#fafafa',
  red: '#d83030',
  orange: '#f08a24',
  blue: '#2c60f0',
  black: '#3a3444',
  green: '#30c050',
  yellow: '#f4dc34',
  'yellowish brown': '#c8902c',
  violet: '#a868f0',
};

/** Things that one can look through; everything else is solid. */
const SEE_THROUGH = /bow$|ring$|^ring of|amulet|whip|sling$|harp$|lenses|leash|hoop|Amulet/;

/**
 * The pattern is case-sensitive and partly anchored: "bow" counts at the end of a look, so
 * "crossbow" matches and "bowl" doesn't.
 */
export function isSeeThrough(object: ObjectRecord): boolean {
  return SEE_THROUGH.test(object.appearance || object.name);
}

/**
 * The key is the look alone, without the class, so a look has to settle the picture by itself.
 */
const DRAWN = new Map<string, string>();

/** How an object looks to somebody who doesn't know it yet. */
export function objectLook(object: ObjectRecord): string {
  const look = object.appearance || object.name;
  // The known looks go before any drawing by class, and the class is not consulted when one is
  // found.
  const drawing = DRAWN.get(look) ?? fitIntoTile(KNOWN_LOOKS[look] ?? drawKind(object, look));
  DRAWN.set(look, drawing);
  return drawing;
}

function drawKind(object: ObjectRecord, look: string): string {
  // Cuts the look down to the key of the tables: "tiger eye ring" becomes "tiger eye", and "potion
  // of generic" becomes "generic". "Amulet of Yendor" passes unchanged and is a key as it stands.
  const word = look
    .replace(/ (potion|spellbook|book|wand|ring|amulet|gem)$/, '')
    .replace(/^.* of (?=generic$)/, '');
  switch (object.class) {
    case 'POTION':
      return potion(word);
    case 'SCROLL':
      return scroll(word);
    case 'SPBOOK':
      return book(word);
    case 'WAND':
      return wand(word);
    case 'RING':
      return ring(word);
    case 'AMULET':
      return amulet(word);
    case 'GEM':
      return i.gem(GEM_COLOURS[word]);
    case 'ARMOR': {
      // For "blue dragon scale mail" the groups are "blue" and "scale mail", which gives a suit
      // with darker rows of scales and lighter spikes. Other armour that gets here leaves the
      // switch and ends at the error below.
      const dragon = /^(\w+) dragon (scale mail|scales)$/.exec(look);
      if (dragon) {
        const scale = DRAGON_COLOURS[dragon[1]];
        return dragon[2] === 'scales'
          ? dragonHide(scale)
          : suit(
              scale,
              scaleRows(tone(scale, -0.45)) +
                path('M10.6 4.6L5 1.2L6.4 7.2ZM21.4 4.6L27 1.2L25.6 7.2Z', tone(scale, 0.3)),
            );
      }
    }
  }
  throw new Error(`Nobody has drawn "${look}" yet.`);
}
