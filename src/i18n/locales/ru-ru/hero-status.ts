/*
 * Gives Russian names to the hero's conditions, short texts for changes to the hero, and
 * explanations of the attributes. Conditions and explanations are fixed strings looked up by key.
 * The change texts are small functions that join a name or prefix to a value from the caller,
 * without calculating any difference themselves.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/hero-status';

/**
 * These are short captions and not full sentences, so they mix nouns such as "Слепота" with
 * phrases such as "В ловушке". held and holding are opposites: in the first something holds the
 * hero, in the second the hero holds an enemy.
 */
export const statusEffects: PartialTree<typeof english.statusEffects> = {
  turningToStone: 'Окаменение',
  slimed: 'Превращение в слизь',
  strangled: 'Удушение',
  foodPoisoning: 'Отравление пищей',
  terminallyIll: 'Смертельная болезнь',
  blind: 'Слепота',
  deaf: 'Глухота',
  stunned: 'Оглушение',
  confused: 'Замешательство',
  hallucinating: 'Галлюцинации',
  levitating: 'Левитация',
  flying: 'Полёт',
  riding: 'Верхом',
  barehanded: 'Голые руки',
  busy: 'За делом',
  iron: 'Железо',
  glowingHands: 'Светящиеся руки',
  grabbed: 'В захвате',
  held: 'Вас держат',
  icy: 'На льду',
  inLava: 'В лаве',
  paralyzed: 'Паралич',
  sleeping: 'Сон',
  slippery: 'Скользкие руки',
  submerged: 'Под водой',
  tethered: 'На цепи',
  trapped: 'В ловушке',
  unconscious: 'Без сознания',
  woundedLegs: 'Ранены ноги',
  holding: 'Враг в захвате',
};

/**
 * armorClass is a plain name, so it can serve as the name argument of stat in the same way as an
 * attribute label.
 */
export const heroChanges: PartialTree<typeof english.heroChanges> = {
  armorClass: 'Класс брони',
  // Joins the two parts with a space: "Сила" and -1 give "Сила -1". No plus sign is added for a
  // gain, so a sign the player should see has to be part of the change passed in.
  stat: (name, change) => `${name} ${change}`,
  // Shows an amount of experience, not a total, and adds no sign of its own: 20 gives "XP 20".
  experience: (change) => `XP ${change}`,
  // Unlike the two entries above, this takes the level itself and not a difference, so reaching
  // level 5 is passed as 5 and reads "Уровень опыта 5".
  experienceLevel: (level) => `Уровень опыта ${level}`,
};

/**
 * The keys under descriptions are the same six used for the attribute names on the character
 * sheet, which lets a name and its explanation be found with one key. Armor class has its own
 * entry, whose text first states that lower is better, the reverse of what players may expect.
 */
export const characterStats: PartialTree<typeof english.characterStats> = {
  armorClassDescription: 'Меньше — лучше. Класс брони снижает шанс врагов попасть по вам.',
  descriptions: {
    strength: 'Влияет на урон в ближнем бою, переносимый вес и взлом силой.',
    dexterity: 'Влияет на шанс попадания, обращение с ловушками и уклонение.',
    constitution: 'Влияет на прирост HP и стойкость к яду и истощению.',
    intelligence: 'Влияет на чтение и успех многих заклинаний.',
    wisdom: 'Влияет на прирост магической энергии и надёжность заклинаний.',
    charisma: 'Влияет на торговлю, отношения с питомцами и исход встреч.',
  },
};
