/*
 * Builds the English texts of the character sheet: section titles, attribute names and the
 * commands offered there, each with a label and a short detail. Two groups of texts from another
 * module are spread in, one at the top level and one among the section titles.
 */
import { unshownTexts } from './unshown-texts';

/**
 * The spreads come first, so a key written out below wins over one of the same name. The merge is
 * shallow: a sectionTitles, statLabels or commands in the spread object would be replaced whole,
 * not combined, which is why further section titles need their own spread inside sectionTitles.
 */
export const characterSheet = {
  ...unshownTexts.characterSheet,
  sectionTitles: {
    ...unshownTexts.characterSheetSections,
    overview: 'Overview',
    background: 'Background',
    starting: 'Starting',
    current: 'Current',
    deities: 'Deities',
  },
  statLabels: {
    strength: 'Strength',
    dexterity: 'Dexterity',
    constitution: 'Constitution',
    intelligence: 'Intelligence',
    wisdom: 'Wisdom',
    charisma: 'Charisma',
  },
  commands: {
    enhance: {
      label: 'Enhance',
      detail: 'Level up skills',
    },
    technique: {
      label: 'Technique',
      detail: 'Use role/race abilities',
    },
    conduct: {
      label: 'Conduct',
      detail: 'Show challenge progress',
    },
    overview: {
      label: 'Overview',
      detail: 'Show dungeon progress',
    },
    spells: {
      label: 'Spells',
      detail: 'Review known spells',
    },
    seespells: {
      label: 'Spellbook',
      detail: 'List spell inventory',
    },
    known: {
      label: 'Discoveries',
      detail: 'Known object list',
    },
    pray: {
      label: 'Pray',
      detail: 'Attempt prayer',
    },
  },
};
