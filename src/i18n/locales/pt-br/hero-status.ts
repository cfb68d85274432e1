/*
 * Holds the Brazilian Portuguese wording for the hero's condition: short status labels, messages
 * about changed values, and explanations of the character's attributes. The three objects are
 * independent of each other and are typed against the English ones. Only the change messages are
 * functions, because they combine a label with a value from the caller.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/hero-status';

/**
 * Adjectives use the masculine form throughout, as in "Cego" and "Montado", to agree with "herói";
 * keep new labels consistent with that.
 */
export const statusEffects: PartialTree<typeof english.statusEffects> = {
  turningToStone: 'Petrificando',
  slimed: 'Virando gosma',
  strangled: 'Estrangulado',
  foodPoisoning: 'Intoxicado',
  terminallyIll: 'Doente terminal',
  blind: 'Cego',
  deaf: 'Surdo',
  stunned: 'Atordoado',
  confused: 'Confuso',
  hallucinating: 'Alucinando',
  levitating: 'Levitando',
  flying: 'Voando',
  riding: 'Montado',
  barehanded: 'Mãos nuas',
  busy: 'Ocupado',
  iron: 'Ferro',
  glowingHands: 'Mãos brilhantes',
  grabbed: 'Agarrado',
  held: 'Retido',
  icy: 'No gelo',
  inLava: 'Na lava',
  paralyzed: 'Paralisado',
  sleeping: 'Dormindo',
  slippery: 'Mãos escorregadias',
  submerged: 'Submerso',
  tethered: 'Acorrentado',
  trapped: 'Preso',
  unconscious: 'Inconsciente',
  woundedLegs: 'Pernas feridas',
  holding: 'Segurando',
};

export const heroChanges: PartialTree<typeof english.heroChanges> = {
  armorClass: 'Classe de armadura',
  // No sign is added here, so `change` must already carry it: ('Força', '+1') gives "Força +1".
  stat: (name, change) => `${name} ${change}`,
  // The value comes before the unit, the reverse of `stat`: '+20' gives "+20 XP".
  experience: (change) => `${change} XP`,
  // Takes the level itself rather than a difference: 5 gives "Nível de experiência 5".
  experienceLevel: (level) => `Nível de experiência ${level}`,
};

/**
 * Armor class has its own entry outside `descriptions`, and its text says first that lower is
 * better, since a falling number could otherwise be read as a loss.
 */
export const characterStats: PartialTree<typeof english.characterStats> = {
  armorClassDescription:
    'Quanto menor, melhor. Uma classe de armadura baixa reduz a chance de os inimigos acertarem você.',
  descriptions: {
    strength: 'Afeta o dano corpo a corpo, a capacidade de carga e as ações de força.',
    dexterity: 'Afeta a chance de acerto, o manejo de armadilhas e a agilidade na defesa.',
    constitution: 'Afeta o ganho de PV e a resistência a veneno e drenagem.',
    intelligence: 'Afeta a leitura e o sucesso em muitas ações com magias.',
    wisdom: 'Afeta o ganho de energia mágica e a confiabilidade das magias.',
    charisma: 'Afeta o trato com lojistas, mascotes e outros personagens.',
  },
};
