/*
 * Holds the Chinese names of the hero's conditions, the short notices about changed values and the
 * descriptions of the characteristics. The keys are shared with the English tables and only the
 * values are translated.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/hero-status';

export const statusEffects: PartialTree<typeof english.statusEffects> = {
  turningToStone: '石化中',
  slimed: '史莱姆化',
  strangled: '窒息',
  foodPoisoning: '食物中毒',
  terminallyIll: '病危',
  blind: '失明',
  deaf: '失聪',
  stunned: '眩晕',
  confused: '混乱',
  hallucinating: '幻觉',
  levitating: '悬浮',
  flying: '飞行',
  riding: '骑乘',
  barehanded: '空手',
  busy: '忙碌',
  iron: '触铁',
  glowingHands: '双手发光',
  grabbed: '被缠住',
  held: '被抓住',
  icy: '冰面',
  inLava: '陷入熔岩',
  paralyzed: '麻痹',
  sleeping: '沉睡',
  slippery: '手滑',
  submerged: '水下',
  tethered: '被拴住',
  trapped: '被困',
  unconscious: '昏迷',
  woundedLegs: '腿部受伤',
  holding: '抓住敌人',
};

export const heroChanges: PartialTree<typeof english.heroChanges> = {
  armorClass: '护甲等级',
  // The change is printed as given, so a plus sign appears only if the caller passes one: "力量" and
  // "+1" give "力量 +1".
  stat: (name, change) => `${name} ${change}`,
  experience: (change) => `经验 ${change}`,
  // Takes the level itself, whereas the two formatters above take a change.
  experienceLevel: (level) => `经验等级 ${level}`,
};

export const characterStats: PartialTree<typeof english.characterStats> = {
  armorClassDescription: '越低越好。护甲等级越低，敌人越难击中你。',
  descriptions: {
    strength: '影响近战伤害、负重和用力的动作。',
    dexterity: '影响命中率、应对陷阱和闪避。',
    constitution: '影响生命值成长，以及对毒素和吸取的抵抗。',
    intelligence: '影响阅读，以及许多法术的成功率。',
    wisdom: '影响法力成长和施法的稳定性。',
    charisma: '影响商店价格、驯养宠物和与人交往。',
  },
};
