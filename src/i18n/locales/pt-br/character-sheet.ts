/*
 * Holds the Portuguese wording of the character sheet: its section titles, the six ability names
 * and the command entries. Each command pairs a short label with a detail line saying what it
 * does. The object is plain data with no functions, and its shape is taken from the English sheet.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/character-sheet';

/**
 * The key overview appears twice with the same text but different meanings: under sectionTitles it
 * heads a part of the sheet, under commands it shows dungeon progress. In the same way, spells and
 * seespells are separate commands, so their labels have to stay distinguishable. Keys are
 * identifiers and stay in English; only the values are translated.
 */
export const characterSheet: PartialTree<typeof english.characterSheet> = {
  titleFallback: 'Ficha do personagem',
  sectionTitles: {
    overview: 'Visão geral',
    background: 'Antecedentes',
    basics: 'Dados básicos',
    characteristics: 'Características atuais',
    status: 'Estado atual',
    attributes: 'Atributos atuais',
    starting: 'Inicial',
    current: 'Atual',
    deities: 'Divindades',
  },
  statLabels: {
    strength: 'Força',
    dexterity: 'Destreza',
    constitution: 'Constituição',
    intelligence: 'Inteligência',
    wisdom: 'Sabedoria',
    charisma: 'Carisma',
  },
  commands: {
    enhance: {
      label: 'Aprimorar',
      detail: 'Evolui suas perícias',
    },
    conduct: {
      label: 'Conduta',
      detail: 'Mostra o progresso dos desafios',
    },
    overview: {
      label: 'Visão geral',
      detail: 'Mostra o progresso na masmorra',
    },
    spells: {
      label: 'Magias',
      detail: 'Mostra as magias conhecidas',
    },
    seespells: {
      label: 'Livro de magias',
      detail: 'Lista suas magias',
    },
    technique: {
      label: 'Técnica',
      detail: 'Usa habilidades da classe ou raça',
    },
    known: {
      label: 'Descobertas',
      detail: 'Lista os objetos identificados',
    },
    pray: {
      label: 'Orar',
      detail: 'Pede ajuda ao seu deus',
    },
  },
};
