/*
 * Provides the Japanese names of status conditions, the short notices shown when a value changes,
 * and explanations of the abilities. The three tables are separate: one labels a state, one
 * formats a change, one describes what an ability affects.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/hero-status';

/**
 * Labels are kept to a word or two rather than sentences. `held` and `holding` are opposites, the
 * hero being restrained against the hero gripping something, so their translations must not be
 * merged.
 */
export const statusEffects: PartialTree<typeof english.statusEffects> = {
  turningToStone: '石化',
  slimed: 'スライム化',
  strangled: '窒息',
  foodPoisoning: '食中毒',
  terminallyIll: '重病',
  blind: '盲目',
  deaf: '聴覚喪失',
  stunned: 'めまい',
  confused: '混乱',
  hallucinating: '幻覚',
  levitating: '浮遊',
  flying: '飛行',
  riding: '騎乗',
  barehanded: '素手',
  busy: '作業中',
  iron: '鉄に接触',
  glowingHands: '光る手',
  grabbed: '巻きつき',
  held: '拘束',
  icy: '氷上',
  inLava: '溶岩の中',
  paralyzed: '麻痺',
  sleeping: '睡眠',
  slippery: '滑る手',
  submerged: '水中',
  tethered: '足かせ',
  trapped: '罠',
  unconscious: '気絶',
  woundedLegs: '足の負傷',
  holding: '組みつき',
};

export const heroChanges: PartialTree<typeof english.heroChanges> = {
  armorClass: 'アーマークラス',
  // No sign is added here: '強さ' with '+1' gives "強さ +1", but a plain 1 gives "強さ 1", which reads
  // as a value and not as a gain.
  stat: (name, change) => `${name} ${change}`,
  experience: (change) => `経験値 ${change}`,
  // Shows the level itself, unlike `experience` above, which shows a change: 5 gives "経験レベル 5".
  experienceLevel: (level) => `経験レベル ${level}`,
};

/**
 * The six keys under `descriptions` are the same as those of `statLabels` in the character sheet
 * table, so a name and its explanation can be found with one key. The armour class text opens by
 * saying that lower is better, since players would otherwise expect the reverse.
 */
export const characterStats: PartialTree<typeof english.characterStats> = {
  armorClassDescription: '低いほど有利です。Armor Class が低いと、敵の攻撃が当たりにくくなります。',
  descriptions: {
    strength: '近接攻撃のダメージ、持てる重さ、力ずくの行動に影響します。',
    dexterity: '攻撃の命中率、罠の扱い、身のこなしに影響します。',
    constitution: 'HP の伸びと、毒や吸収への抵抗に影響します。',
    intelligence: '本の読解と、多くの呪文の成功率に影響します。',
    wisdom: '魔力の伸びと、詠唱の確かさに影響します。',
    charisma: '店での取引、ペットの扱い、人付き合いに影響します。',
  },
};
