/*
 * Holds, for three builds of the game, which races, genders and alignments go with which role and
 * race. Each build has one table of role limits and one of race limits; createTable adds the name
 * lists taken from their keys, and CHARACTER_CREATION_CONSTRAINTS picks the result by runtime
 * version. A role names its races outright, while genders and alignments are limited from both
 * sides, so a combination fits only if it satisfies the role's entry and the race's entry.
 */
import type { RuntimeVersion } from '../../config/runtime-version';

/**
 * The full sets that an absent `genders` or `aligns` stands for. The limits below are plain
 * strings, so the compiler does not notice one spelled otherwise than here.
 */
export const GENDER_CHOICES: readonly string[] = ['male', 'female'];
export const ALIGNMENT_CHOICES: readonly string[] = ['lawful', 'neutral', 'chaotic'];

interface RaceConstraint {
  /** Absent: every gender. */
  readonly genders?: readonly string[];
  /** Absent: every alignment. */
  readonly aligns?: readonly string[];
}

interface RoleConstraint extends RaceConstraint {
  readonly races: readonly string[];
}

export interface CharacterCreationTable {
  /** In display order. */
  readonly roles: readonly string[];
  readonly races: readonly string[];
  /**
   * Keyed by the names in `roles`; any other name gives undefined at run time.
   */
  readonly roleConstraints: Readonly<Record<string, RoleConstraint>>;
  readonly raceConstraints: Readonly<Record<string, RaceConstraint>>;
}

/**
 * Entries of several roles, races and builds share these very arrays, so changing one in place
 * would change them all.
 */
const LAWFUL = ['lawful'];
const NEUTRAL = ['neutral'];
const CHAOTIC = ['chaotic'];
const NOT_CHAOTIC = ['lawful', 'neutral'];
const NOT_LAWFUL = ['neutral', 'chaotic'];

/**
 * Every race listed here needs an entry in NETHACK_RACES and at least one alignment in common with
 * the role. A dwarf Valkyrie, for example, has lawful or neutral from her role and lawful from her
 * race, which leaves lawful.
 */
const NETHACK_ROLES: CharacterCreationTable['roleConstraints'] = {
  Archeologist: { races: ['human', 'dwarf', 'gnome'], aligns: NOT_CHAOTIC },
  Barbarian: { races: ['human', 'orc'], aligns: NOT_LAWFUL },
  Caveman: { races: ['human', 'dwarf', 'gnome'], aligns: NOT_CHAOTIC },
  Healer: { races: ['human', 'gnome'], aligns: NEUTRAL },
  Knight: { races: ['human'], aligns: LAWFUL },
  Monk: { races: ['human'] },
  Priest: { races: ['human', 'elf'] },
  Rogue: { races: ['human', 'orc'], aligns: CHAOTIC },
  Ranger: { races: ['human', 'elf', 'gnome', 'orc'], aligns: NOT_LAWFUL },
  Samurai: { races: ['human'], aligns: LAWFUL },
  Tourist: { races: ['human'], aligns: NEUTRAL },
  Valkyrie: { races: ['human', 'dwarf'], genders: ['female'], aligns: NOT_CHAOTIC },
  Wizard: { races: ['human', 'elf', 'gnome', 'orc'], aligns: NOT_LAWFUL },
};

const NETHACK_RACES: CharacterCreationTable['raceConstraints'] = {
  human: {},
  elf: { aligns: CHAOTIC },
  dwarf: { aligns: LAWFUL },
  gnome: { aligns: NEUTRAL },
  orc: { aligns: CHAOTIC },
};

const SLASHEM_ROLES: CharacterCreationTable['roleConstraints'] = {
  Archeologist: {
    races: ['doppelganger', 'dwarf', 'elf', 'gnome', 'hobbit', 'human'],
    aligns: NOT_CHAOTIC,
  },
  Barbarian: {
    races: ['doppelganger', 'drow', 'elf', 'human', 'lycanthrope', 'orc', 'vampire'],
    aligns: NOT_LAWFUL,
  },
  Caveman: { races: ['doppelganger', 'dwarf', 'gnome', 'human'], aligns: NOT_CHAOTIC },
  'Flame Mage': { races: ['doppelganger', 'drow', 'elf', 'gnome', 'hobbit', 'human', 'orc'] },
  Healer: { races: ['doppelganger', 'elf', 'gnome', 'hobbit', 'human'], aligns: NEUTRAL },
  'Ice Mage': { races: ['doppelganger', 'drow', 'elf', 'gnome', 'hobbit', 'human', 'orc', 'vampire'] },
  Knight: { races: ['human'], aligns: LAWFUL },
  Monk: { races: ['doppelganger', 'hobbit', 'human'] },
  Necromancer: { races: ['doppelganger', 'drow', 'human', 'orc', 'vampire'], aligns: CHAOTIC },
  Priest: { races: ['doppelganger', 'drow', 'elf', 'hobbit', 'human'] },
  Rogue: { races: ['doppelganger', 'human', 'lycanthrope', 'orc', 'vampire'], aligns: CHAOTIC },
  Ranger: {
    races: ['doppelganger', 'drow', 'elf', 'gnome', 'hobbit', 'human', 'lycanthrope', 'orc'],
    aligns: NOT_LAWFUL,
  },
  Samurai: { races: ['human'], aligns: LAWFUL },
  Tourist: { races: ['doppelganger', 'hobbit', 'human'], aligns: NEUTRAL },
  'Undead Slayer': {
    races: ['doppelganger', 'drow', 'elf', 'gnome', 'hobbit', 'human', 'lycanthrope', 'orc'],
  },
  Valkyrie: { races: ['doppelganger', 'dwarf', 'human'], genders: ['female'], aligns: NOT_CHAOTIC },
  Wizard: {
    races: ['doppelganger', 'drow', 'elf', 'gnome', 'hobbit', 'human', 'orc', 'vampire'],
    aligns: NOT_LAWFUL,
  },
  Yeoman: { races: ['elf', 'hobbit', 'human'], genders: ['male'], aligns: LAWFUL },
};

/**
 * Not the same limits as in NETHACK_RACES: an elf is chaotic there, but lawful or neutral here. An
 * elf Barbarian is therefore neutral, the one alignment that his role and his race share.
 */
const SLASHEM_RACES: CharacterCreationTable['raceConstraints'] = {
  doppelganger: { aligns: NOT_LAWFUL },
  drow: { aligns: CHAOTIC },
  dwarf: { aligns: LAWFUL },
  elf: { aligns: NOT_CHAOTIC },
  gnome: { aligns: NEUTRAL },
  hobbit: { aligns: NOT_CHAOTIC },
  human: {},
  lycanthrope: { aligns: CHAOTIC },
  orc: { aligns: CHAOTIC },
  vampire: { aligns: CHAOTIC },
};

/**
 * createTable can be called above its declaration because functions are hoisted, but the constants
 * passed to it must already be initialised.
 */
const NETHACK_TABLE = createTable(NETHACK_ROLES, NETHACK_RACES);

/** Who may be what, by build. */
export const CHARACTER_CREATION_CONSTRAINTS: Readonly<Record<RuntimeVersion, CharacterCreationTable>> = {
  '3.6.7': NETHACK_TABLE,
  '5.0': NETHACK_TABLE,
  slashem: createTable(SLASHEM_ROLES, SLASHEM_RACES),
};

function createTable(
  roleConstraints: CharacterCreationTable['roleConstraints'],
  raceConstraints: CharacterCreationTable['raceConstraints'],
): CharacterCreationTable {
  // Object.keys keeps the order in which such names are written, so moving an entry in a table
  // moves it in the display too.
  return {
    roles: Object.keys(roleConstraints),
    races: Object.keys(raceConstraints),
    roleConstraints,
    raceConstraints,
  };
}
