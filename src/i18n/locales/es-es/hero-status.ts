/*
 * Supplies the Spanish names for the hero's conditions, short messages about changed values, and
 * explanations of the character's attributes. The conditions and explanations are fixed strings
 * looked up by key, while three small functions assemble the change messages from values the
 * caller has prepared. The English module serves as a type alone, to check keys and signatures.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/hero-status';

/**
 * Some neighbouring entries are easy to mix up: held ("Sujeto") means something holds the hero,
 * while holding ("Sujetando") means the hero does the holding. slippery speaks of the hands, not
 * of the floor, which icy covers.
 */
export const statusEffects: PartialTree<typeof english.statusEffects> = {
  turningToStone: 'Petrificándose',
  slimed: 'Cubierto de limo',
  strangled: 'Estrangulado',
  foodPoisoning: 'Intoxicado',
  terminallyIll: 'Enfermo terminal',
  blind: 'Ciego',
  deaf: 'Sordo',
  stunned: 'Aturdido',
  confused: 'Confundido',
  hallucinating: 'Alucinando',
  levitating: 'Levitando',
  flying: 'Volando',
  riding: 'Montado',
  barehanded: 'Manos desnudas',
  busy: 'Ocupado',
  iron: 'Hierro',
  glowingHands: 'Manos brillantes',
  grabbed: 'Agarrado',
  held: 'Sujeto',
  icy: 'Sobre hielo',
  inLava: 'En lava',
  paralyzed: 'Paralizado',
  sleeping: 'Dormido',
  slippery: 'Manos resbaladizas',
  submerged: 'Sumergido',
  tethered: 'Encadenado',
  trapped: 'Atrapado',
  unconscious: 'Inconsciente',
  woundedLegs: 'Piernas heridas',
  holding: 'Sujetando',
};

export const heroChanges: PartialTree<typeof english.heroChanges> = {
  armorClass: 'Clase de armadura',
  // No sign is added, so change must already carry it: "Fuerza" and "+1" give "Fuerza +1", while a
  // bare 1 would lose the plus.
  stat: (name, change) => `${name} ${change}`,
  // Here the amount comes before the unit, and again the sign has to be part of the argument:
  // "+20" gives "+20 XP".
  experience: (change) => `${change} XP`,
  // Takes the level itself and not the difference, so reaching level 8 gives "Nivel de experiencia
  // 8".
  experienceLevel: (level) => `Nivel de experiencia ${level}`,
};

/**
 * Armor class runs against intuition, which is why it gets a description of its own: a hero with 3
 * is harder to hit than one with 8. The six attributes sit one level deeper, under descriptions,
 * with the English attribute names as keys.
 */
export const characterStats: PartialTree<typeof english.characterStats> = {
  armorClassDescription:
    'Cuanto más baja, mejor. Con una clase de armadura baja, a tus enemigos les cuesta más acertarte.',
  descriptions: {
    strength: 'Influye en el daño cuerpo a cuerpo, en el peso que puede llevar y en las acciones de fuerza.',
    dexterity: 'Influye en la puntería, en el manejo de trampas y en la agilidad para defenderse.',
    constitution: 'Influye en el aumento de HP y en la resistencia al veneno y al drenaje.',
    intelligence: 'Influye en la lectura y en el éxito de muchas acciones con hechizos.',
    wisdom: 'Influye en el aumento de la energía mágica y en la fiabilidad de los hechizos.',
    charisma: 'Influye en el trato con tenderos, mascotas y otros personajes.',
  },
};
