/*
 * Supplies the French text of the character sheet: its fallback title, section headings, ability
 * names and command buttons. All entries are fixed strings, so the code that draws the sheet looks
 * them up by key and has nothing to format.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/character-sheet';

/**
 * Each entry under commands pairs a short label with a longer detail line. The keys are
 * identifiers and stay in English even where the French differs, as with known, shown as
 * "Découvertes". The key overview occurs twice, as a section title and as a command; both now read
 * "Vue d'ensemble" but are separate strings, so changing one leaves the other alone.
 */
export const characterSheet: PartialTree<typeof english.characterSheet> = {
  titleFallback: 'Fiche de personnage',
  sectionTitles: {
    overview: "Vue d'ensemble",
    background: 'Origines',
    basics: 'Bases',
    characteristics: 'Caractéristiques actuelles',
    status: 'État actuel',
    attributes: 'Attributs actuels',
    starting: 'Au départ',
    current: 'Actuellement',
    deities: 'Divinités',
  },
  statLabels: {
    strength: 'Force',
    dexterity: 'Dextérité',
    constitution: 'Endurance',
    intelligence: 'Intellect',
    wisdom: 'Sagesse',
    charisma: 'Charisme',
  },
  commands: {
    enhance: {
      label: 'Améliorer',
      detail: 'Progresser dans vos compétences',
    },
    conduct: {
      label: 'Conduite',
      detail: "Voir l'état des défis",
    },
    overview: {
      label: "Vue d'ensemble",
      detail: 'Voir la progression dans le donjon',
    },
    spells: {
      label: 'Sorts',
      detail: 'Revoir les sorts connus',
    },
    seespells: {
      label: 'Livre de sorts',
      detail: 'Lister la réserve de sorts',
    },
    technique: {
      label: 'Technique',
      detail: 'Utiliser les dons de votre profession ou espèce',
    },
    known: {
      label: 'Découvertes',
      detail: 'Lister les objets connus',
    },
    pray: {
      label: 'Prier',
      detail: "Demander l'aide de votre dieu",
    },
  },
};
