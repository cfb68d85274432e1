/*
 * Holds fixed data for drawing people: skin colours by name, and for each species the parts of a
 * figure that its members share. An entry in `SPECIES` splits the work in two: `colours` lists the
 * parts whose colour is given from outside, and `figure` holds the settled ones. The tables are
 * built once on loading and are shared by whoever imports them, so copy an entry before changing
 * it.
 */
import type { Figure } from './figure';

/** What people of one kind have in common; a row of the creature tables says the rest. */
export interface Species {
  /** The parts that the colours behind the species' name are for. */
  colours: readonly ('skin' | 'clothes' | 'hair' | 'beard' | 'hatColour')[];
  /**
   * Being partial, it may leave out any part without a type error. `golem` and `bandaged`, for
   * instance, name no clothes either here or in `colours`.
   */
  figure: Partial<Figure>;
}

/** Colours of skin by name. */
export const SKINS: Record<string, string> = {
  pale: '#f0c8a4',
  tan: '#d89a6c',
  brown: '#9a6240',
  bone: '#f0ead8',
};

/**
 * Must stay below `SKINS`, whose values are read while this table is being built. Both are keyed
 * by plain strings, so a misspelt name such as `SKINS.pael` can pass the type check and yield
 * undefined. `gnoll` lists skin and clothes in `colours` and sets both in `figure` as well, so the
 * two halves may overlap; an empty `colours` means that no part takes a colour from outside.
 */
export const SPECIES: Record<string, Species> = {
  person: { colours: ['skin', 'clothes'], figure: {} },
  gnome: {
    colours: ['clothes', 'hatColour'],
    figure: { build: 'small', skin: '#e0aa80', hat: 'gnome', face: 'nose' },
  },
  dwarf: {
    colours: ['clothes', 'beard'],
    figure: { build: 'small', skin: '#dca078', outfit: 'armour', hat: 'helmet', weapon: 'axe' },
  },
  kobold: {
    colours: ['skin', 'clothes'],
    figure: { build: 'small', ears: 'large', face: 'snout', eyes: '#ffe050' },
  },
  orc: {
    colours: ['skin', 'clothes'],
    figure: { ears: 'pointed', face: 'tusks', eyes: '#ffd040', outfit: 'armour', weapon: 'scimitar' },
  },
  gnoll: {
    colours: ['skin', 'clothes'],
    figure: {
      skin: '#b0844c',
      clothes: '#6a4a34',
      ears: 'large',
      face: 'snout',
      eyes: '#ffd040',
      outfit: 'armour',
    },
  },
  elf: {
    colours: ['clothes', 'hair'],
    figure: { skin: SKINS.pale, ears: 'pointed', hairStyle: 'long', weapon: 'bow' },
  },
  giant: {
    colours: ['skin', 'clothes'],
    figure: { build: 'broad', outfit: 'bare', weapon: 'club' },
  },
  troll: {
    colours: ['skin', 'hair'],
    figure: {
      build: 'broad',
      clothes: '#5c4430',
      outfit: 'bare',
      face: 'nose',
      hairStyle: 'wild',
      eyes: '#ff5a30',
    },
  },
  golem: {
    colours: ['skin'],
    figure: { build: 'broad', outfit: 'armour', eyes: '#ffe050', oneColour: true },
  },
  soldier: {
    colours: [],
    figure: {
      skin: SKINS.pale,
      clothes: '#5a7a4a',
      outfit: 'armour',
      hat: 'helmet',
      hatColour: '#7a9468',
      weapon: 'spear',
    },
  },
  kop: {
    colours: [],
    figure: { skin: SKINS.pale, clothes: '#3a58c0', hat: 'police', hatColour: '#2a3e94', weapon: 'club' },
  },
  lich: {
    colours: ['clothes'],
    figure: { skin: SKINS.bone, outfit: 'robe', face: 'skull', eyes: '#ff4030', hat: 'hood' },
  },
  demon: {
    colours: ['skin'],
    figure: {
      clothes: '#4a2430',
      outfit: 'bare',
      face: 'fangs',
      eyes: '#ffe050',
      horns: '#ece0c4',
      tail: 'skin',
    },
  },
  lord: {
    colours: ['skin'],
    figure: {
      build: 'broad',
      clothes: '#4a2430',
      outfit: 'bare',
      face: 'fangs',
      eyes: '#ffe050',
      horns: '#ece0c4',
    },
  },
  robed: { colours: ['clothes'], figure: { skin: SKINS.pale, outfit: 'robe' } },
  bandaged: { colours: [], figure: { skin: '#dccb98', outfit: 'wraps', face: 'wraps' } },
  rotten: { colours: [], figure: { skin: '#9cb48a', clothes: '#84705a', eyes: '#fcfcd8' } },
};
