/*
 * Supplies the Spanish wording of the character sheet: a fallback title, section headings, the
 * names of the six attributes, and a label with a longer detail line for each command offered
 * there. It holds plain data with no functions, so readers can print every leaf as it is.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/character-sheet';

/**
 * Only the values are translated; the keys are identifiers shared with the English table and have
 * to stay as they are, including command keys such as seespells. The key overview occurs twice,
 * once as a section heading and once as a command. Both read "Resumen" but are separate entries,
 * so changing one leaves the other alone. The sheet's current and starting headings are likewise
 * independent of longer titles such as "Atributos actuales".
 */
export const characterSheet: PartialTree<typeof english.characterSheet> = {
  titleFallback: 'Hoja de personaje',
  sectionTitles: {
    overview: 'Resumen',
    background: 'Trasfondo',
    basics: 'Datos básicos',
    characteristics: 'Características actuales',
    status: 'Estado actual',
    attributes: 'Atributos actuales',
    starting: 'Inicial',
    current: 'Actual',
    deities: 'Deidades',
  },
  statLabels: {
    strength: 'Fuerza',
    dexterity: 'Destreza',
    constitution: 'Constitución',
    intelligence: 'Inteligencia',
    wisdom: 'Sabiduría',
    charisma: 'Carisma',
  },
  commands: {
    enhance: {
      label: 'Mejorar',
      detail: 'Subir de nivel las habilidades',
    },
    conduct: {
      label: 'Conducta',
      detail: 'Ver el progreso de los retos',
    },
    overview: {
      label: 'Resumen',
      detail: 'Ver el progreso en la mazmorra',
    },
    spells: {
      label: 'Hechizos',
      detail: 'Repasar los hechizos conocidos',
    },
    seespells: {
      label: 'Libro de hechizos',
      detail: 'Ver la lista de hechizos',
    },
    technique: {
      label: 'Técnica',
      detail: 'Usar las capacidades del rol o la raza',
    },
    known: {
      label: 'Descubrimientos',
      detail: 'Ver los objetos identificados',
    },
    pray: {
      label: 'Rezar',
      detail: 'Pedir ayuda a su dios',
    },
  },
};
