/*
 * Holds the German texts of the character sheet as plain strings: a fallback title, headings,
 * names of attributes, and commands with a label and a line of detail. It is one section of the
 * German overlay and is merged over the English group of the same shape.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/character-sheet';

/**
 * The keys are shared with English and must not be translated; the type rejects one that English
 * lacks. The same key can stand in two groups with different words: `overview` is "Überblick" as a
 * heading and "Übersicht" as a command. Within a command, `label` and `detail` are optional on
 * their own, so a command with just one of them would show the other in English.
 */
export const characterSheet: PartialTree<typeof english.characterSheet> = {
  titleFallback: 'Charakterbogen',
  sectionTitles: {
    overview: 'Überblick',
    background: 'Hintergrund',
    basics: 'Grundwerte',
    characteristics: 'Aktuelle Eigenschaften',
    status: 'Aktueller Zustand',
    attributes: 'Aktuelle Attribute',
    starting: 'Zu Beginn',
    current: 'Aktuell',
    deities: 'Gottheiten',
  },
  statLabels: {
    strength: 'Stärke',
    dexterity: 'Geschicklichkeit',
    constitution: 'Konstitution',
    intelligence: 'Intelligenz',
    wisdom: 'Weisheit',
    charisma: 'Charisma',
  },
  commands: {
    enhance: {
      label: 'Verbessern',
      detail: 'Fertigkeiten steigern',
    },
    conduct: {
      label: 'Verhalten',
      detail: 'Herausforderungen anzeigen',
    },
    overview: {
      label: 'Übersicht',
      detail: 'Fortschritt im Dungeon anzeigen',
    },
    spells: {
      label: 'Zauber',
      detail: 'Bekannte Zauber ansehen',
    },
    seespells: {
      label: 'Zauberbuch',
      detail: 'Zaubervorrat auflisten',
    },
    technique: {
      label: 'Technik',
      detail: 'Fähigkeiten von Rolle und Volk nutzen',
    },
    known: {
      label: 'Entdeckungen',
      detail: 'Bekannte Gegenstände auflisten',
    },
    pray: {
      label: 'Beten',
      detail: 'Deine Gottheit um Hilfe bitten',
    },
  },
};
