/*
 * Korean names for the hero's conditions, notices about changed values, and explanations of the
 * character's attributes. Only the change notices take arguments.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/hero-status';

/**
 * The values are short nouns rather than sentences. The keys name conditions, and close pairs such
 * as grabbed and held, or sleeping and unconscious, need different words.
 */
export const statusEffects: PartialTree<typeof english.statusEffects> = {
  turningToStone: '석화',
  slimed: '슬라임화',
  strangled: '목 졸림',
  foodPoisoning: '식중독',
  terminallyIll: '위독',
  blind: '실명',
  deaf: '난청',
  stunned: '어지러움',
  confused: '혼란',
  hallucinating: '환각',
  levitating: '공중 부양',
  flying: '비행',
  riding: '탑승',
  barehanded: '맨손',
  busy: '작업 중',
  iron: '철 접촉',
  glowingHands: '빛나는 손',
  grabbed: '휘감김',
  held: '붙잡힘',
  icy: '얼음 위',
  inLava: '용암 속',
  paralyzed: '마비',
  sleeping: '수면',
  slippery: '미끄러운 손',
  submerged: '물속',
  tethered: '사슬에 묶임',
  trapped: '함정에 걸림',
  unconscious: '기절',
  woundedLegs: '다리 부상',
  holding: '적 붙잡음',
};

export const heroChanges: PartialTree<typeof english.heroChanges> = {
  armorClass: '방어도',
  // No sign is added, so change must arrive with it: "힘" and "+1" give "힘 +1".
  stat: (name, change) => `${name} ${change}`,
  // Also expects a ready-made change, for example "+20" for "경험치 +20".
  experience: (change) => `경험치 ${change}`,
  // Unlike the line above, this takes the level reached and not a difference.
  experienceLevel: (level) => `경험 레벨 ${level}`,
};

/**
 * Lower armour class is better in NetHack, which runs against intuition, so the description says
 * so first.
 */
export const characterStats: PartialTree<typeof english.characterStats> = {
  armorClassDescription: '낮을수록 좋습니다. 방어도가 낮으면 적이 당신을 맞히기 어렵습니다.',
  descriptions: {
    strength: '근접 피해, 들 수 있는 무게, 힘으로 하는 행동에 영향을 줍니다.',
    dexterity: '명중률, 함정 다루기, 회피에 영향을 줍니다.',
    constitution: 'HP 성장과 독이나 흡수에 대한 저항에 영향을 줍니다.',
    intelligence: '읽기와 여러 주문의 성공률에 영향을 줍니다.',
    wisdom: '마력 성장과 주문 시전의 안정성에 영향을 줍니다.',
    charisma: '상점 거래, 반려동물 다루기, 사람들과의 관계에 영향을 줍니다.',
  },
};
