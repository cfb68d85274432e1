/*
 * Names the hero's conditions in German, words the short notices about changed values, and
 * explains what the character's attributes do. The condition names and explanations are fixed
 * strings. The notices are built by functions that join a label and a value with a space, leaving
 * signs and number formatting to the caller.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/hero-status';

/**
 * The labels are mostly uninflected adjectives or participles, so they can stand alone without a
 * subject. Two similar keys point in opposite directions: held means the hero is being held, while
 * holding means the hero holds something.
 */
export const statusEffects: PartialTree<typeof english.statusEffects> = {
  turningToStone: 'Wird zu Stein',
  slimed: 'Verschleimt',
  strangled: 'Gewürgt',
  foodPoisoning: 'Lebensmittelvergiftung',
  terminallyIll: 'Todkrank',
  blind: 'Blind',
  deaf: 'Taub',
  stunned: 'Benommen',
  confused: 'Verwirrt',
  hallucinating: 'Halluzinierend',
  levitating: 'Schwebend',
  flying: 'Fliegend',
  riding: 'Reitend',
  barehanded: 'Unbewaffnet',
  busy: 'Beschäftigt',
  iron: 'Eisen',
  glowingHands: 'Leuchtende Hände',
  grabbed: 'Gepackt',
  held: 'Festgehalten',
  icy: 'Auf Eis',
  inLava: 'In Lava',
  paralyzed: 'Gelähmt',
  sleeping: 'Schlafend',
  slippery: 'Rutschige Hände',
  submerged: 'Untergetaucht',
  tethered: 'Angekettet',
  trapped: 'Gefangen',
  unconscious: 'Bewusstlos',
  woundedLegs: 'Verletzte Beine',
  holding: 'Hält fest',
};

export const heroChanges: PartialTree<typeof english.heroChanges> = {
  armorClass: 'Rüstungsklasse',
  // No sign is added here, so change must already carry it. "Stärke" with "+1" gives "Stärke +1",
  // while a plain 1 would give "Stärke 1" and look like the new value.
  stat: (name, change) => `${name} ${change}`,
  // Takes a difference, as stat does: "+20" gives "EP +20".
  experience: (change) => `EP ${change}`,
  // Unlike the two entries above, this shows the level itself and not a difference, so 5 gives
  // "Erfahrungsstufe 5".
  experienceLevel: (level) => `Erfahrungsstufe ${level}`,
};

/**
 * Armor class has its own entry outside descriptions because its scale runs the other way: in
 * NetHack a lower value protects better, and the text says so first.
 */
export const characterStats: PartialTree<typeof english.characterStats> = {
  armorClassDescription: 'Niedriger ist besser. Die Rüstungsklasse senkt die Trefferchance deiner Gegner.',
  descriptions: {
    strength: 'Beeinflusst Nahkampfschaden, Tragkraft und das Aufbrechen von Türen und Truhen.',
    dexterity: 'Beeinflusst Trefferchance, Umgang mit Fallen und Ausweichen.',
    constitution: 'Beeinflusst den Zuwachs an HP und den Widerstand gegen Gift und Entkräftung.',
    intelligence: 'Beeinflusst das Lesen und den Erfolg vieler Zauber.',
    wisdom: 'Beeinflusst den Zuwachs an Zauberenergie und die Zuverlässigkeit beim Zaubern.',
    charisma: 'Beeinflusst Ladenpreise, den Umgang mit Haustieren und Begegnungen.',
  },
};
