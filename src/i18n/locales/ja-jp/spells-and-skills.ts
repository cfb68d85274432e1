/*
 * Gives the Japanese text for the spell, technique and skill menus. Each menu has a summary group
 * whose functions turn one number into a short phrase; one template serves every count because the
 * Japanese wording does not change for singular or plural.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/spells-and-skills';

export const castMenu: PartialTree<typeof english.castMenu> = {
  schoolLabel: '系統:',
  headings: {
    name: '名前',
    level: 'レベル',
    category: '系統',
    fail: '失敗率',
    retention: '記憶',
  },
  summary: {
    known: (count) => `${count} 件習得`,
    castable: (count) => `${count} 件詠唱可能`,
    // The percent sign is added here, so pass a bare number: 85 gives '最高成功率 85%'.
    bestSuccess: (percent) => `最高成功率 ${percent}%`,
    averageFail: (percent) => `平均失敗率 ${percent}%`,
    schoolCount: (count) => `${count} 系統`,
  },
  retention: {
    unknown: '不明',
    gone: '忘却',
  },
};

export const techniqueMenu: PartialTree<typeof english.techniqueMenu> = {
  status: '状態',
  level: (level) => `レベル ${level}`,
  summary: {
    known: (count) => `${count} 件習得`,
    ready: (count) => `${count} 件使用可能`,
    active: (count) => `${count} 件発動中`,
  },
};

/**
 * The availability keys and the summary keys describe the same four states under different names,
 * for example needs_experience and gated, so keep their wording in step.
 */
export const enhanceMenu: PartialTree<typeof english.enhanceMenu> = {
  defaultGroupTitle: '技能',
  maxLabel: '最大',
  slotCount: (count) => `${count} スロット`,
  availability: {
    available_now: '利用可能',
    needs_experience: '経験値 / スロット不足',
    needs_practice: '練習不足',
    maxed_out: '最大',
  },
  summary: {
    available: (count) => `${count} 件利用可能`,
    gated: (count) => `${count} 件は経験値 / スロット不足`,
    practice: (count) => `${count} 件は練習が必要`,
    maxed: (count) => `${count} 件は最大`,
  },
};
