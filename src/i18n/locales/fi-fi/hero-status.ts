/*
 * Provides Finnish labels for the hero's conditions, for changes in the hero's numbers and for the
 * explanations of the attributes. Conditions and explanations are fixed strings, while changes are
 * built by functions from the values passed in.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/hero-status';

/**
 * Labels are short states and not sentences, and several near-synonyms stand for separate
 * conditions: held and grabbed, or paralyzed, sleeping and unconscious. Keep their translations
 * distinct so the player can tell them apart.
 */
export const statusEffects: PartialTree<typeof english.statusEffects> = {
  turningToStone: 'Kivettymässä',
  slimed: 'Limautumassa',
  strangled: 'Kuristumassa',
  foodPoisoning: 'Ruokamyrkytys',
  terminallyIll: 'Kuolemansairas',
  blind: 'Sokea',
  deaf: 'Kuuro',
  stunned: 'Pökertynyt',
  confused: 'Sekava',
  hallucinating: 'Hallusinoi',
  levitating: 'Leijuu',
  flying: 'Lentää',
  riding: 'Ratsailla',
  barehanded: 'Paljain käsin',
  busy: 'Kiireinen',
  iron: 'Rauta',
  glowingHands: 'Hehkuvat kädet',
  grabbed: 'Napattu',
  held: 'Otteessa',
  icy: 'Jäällä',
  inLava: 'Laavassa',
  paralyzed: 'Halvaantunut',
  sleeping: 'Nukkuu',
  slippery: 'Liukkaat kädet',
  submerged: 'Upoksissa',
  tethered: 'Kahlittu',
  trapped: 'Ansassa',
  unconscious: 'Tajuton',
  woundedLegs: 'Jalat haavoilla',
  holding: 'Pitelee',
};

export const heroChanges: PartialTree<typeof english.heroChanges> = {
  armorClass: 'Panssariluokka',
  // No sign is added here, so a plus appears only if change already carries it: "Voima" with "+1"
  // gives "Voima +1".
  stat: (name, change) => `${name} ${change}`,
  // The amount comes before the unit, as in "+20 XP", again with the sign taken from the argument.
  experience: (change) => `${change} XP`,
  // This is the level reached, not the size of the change: 5 gives "Kokemustaso 5".
  experienceLevel: (level) => `Kokemustaso ${level}`,
};

/**
 * Armor class runs opposite to the other numbers, as lower is better in NetHack, so its
 * description says that first.
 */
export const characterStats: PartialTree<typeof english.characterStats> = {
  armorClassDescription:
    'Mitä pienempi, sen parempi. Pieni panssariluokka saa viholliset osumaan sinuun harvemmin.',
  descriptions: {
    strength: 'Vaikuttaa lähitaistelun vahinkoon, kantokykyyn ja voimaa vaativiin tekoihin.',
    dexterity: 'Vaikuttaa osumiseen, ansojen käsittelyyn ja väistämiseen.',
    constitution: 'Vaikuttaa HP:n kasvuun sekä myrkkyjen ja elinvoiman imemisen sietoon.',
    intelligence: 'Vaikuttaa lukemiseen ja onnistumiseen monissa loitsuihin liittyvissä teoissa.',
    wisdom: 'Vaikuttaa loitsuenergian kasvuun ja loitsimisen varmuuteen.',
    charisma: 'Vaikuttaa kaupankäyntiin, lemmikkeihin ja muihin kohtaamisiin.',
  },
};
