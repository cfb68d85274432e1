/*
 * Supplies the French names of the hero's conditions, the short notices about changed values and
 * the explanations of the characteristics. The three objects are independent of each other and
 * take their types from the English ones. Only the change notices are functions, because they
 * contain values known during play.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/hero-status';

/**
 * Adjectives such as `Étourdi` or `Confus` are in the masculine singular whatever the hero's
 * gender, because these entries are plain strings and receive nothing to agree with.
 */
export const statusEffects: PartialTree<typeof english.statusEffects> = {
  turningToStone: 'Pétrification',
  slimed: 'Englué',
  strangled: 'Étranglé',
  foodPoisoning: 'Intoxication alimentaire',
  terminallyIll: 'Maladie mortelle',
  blind: 'Aveugle',
  deaf: 'Sourd',
  stunned: 'Étourdi',
  confused: 'Confus',
  hallucinating: 'Hallucinations',
  levitating: 'Lévitation',
  flying: 'En vol',
  riding: 'En selle',
  barehanded: 'Mains nues',
  busy: 'Occupé',
  iron: 'Fer',
  glowingHands: 'Mains lumineuses',
  grabbed: 'Agrippé',
  held: 'Immobilisé',
  icy: 'Sur la glace',
  inLava: 'Dans la lave',
  paralyzed: 'Paralysé',
  sleeping: 'Endormi',
  slippery: 'Mains glissantes',
  submerged: "Sous l'eau",
  tethered: 'Enchaîné',
  trapped: 'Piégé',
  unconscious: 'Inconscient',
  woundedLegs: 'Jambes blessées',
  holding: 'Retient un monstre',
};

export const heroChanges: PartialTree<typeof english.heroChanges> = {
  armorClass: "Classe d'armure",
  // Adds no sign of its own, so a plus must already be in `change`: `Force` and `+1` give `Force
  // +1`. The name is also printed as received and has to be in French beforehand.
  stat: (name, change) => `${name} ${change}`,
  experience: (change) => `XP ${change}`,
  // Unlike the line above, this takes the level itself and not a difference: 5 gives `Niveau
  // d'expérience 5`.
  experienceLevel: (level) => `Niveau d'expérience ${level}`,
};

/**
 * The armor class text stands outside `descriptions` and starts by saying that lower is better,
 * since the number runs against what a new player expects.
 */
export const characterStats: PartialTree<typeof english.characterStats> = {
  armorClassDescription:
    "Plus elle est basse, mieux c'est. La classe d'armure réduit les chances qu'ont les ennemis de vous toucher.",
  descriptions: {
    strength: 'Influe sur les dégâts au corps à corps, la charge portée et les serrures à forcer.',
    dexterity: "Influe sur les chances de toucher, le maniement des pièges et l'esquive.",
    constitution: 'Influe sur la progression des PV et la résistance aux poisons et aux drains.',
    intelligence: 'Influe sur la lecture et la réussite de nombreux sorts.',
    wisdom: "Influe sur la progression de l'énergie magique et la fiabilité des sorts.",
    charisma: 'Influe sur les boutiques, les animaux et les rencontres.',
  },
};
