/*
 * Holds the Chinese texts for the menus of spells, techniques and skills, with headings, states
 * and summary counts. Chinese words do not change with number, so the counting formatters need no
 * pluralizer: 1 and 5 get the same words.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/spells-and-skills';

export const castMenu: PartialTree<typeof english.castMenu> = {
  schoolLabel: '学派：',
  headings: {
    name: '名称',
    level: '等级',
    category: '学派',
    fail: '失败率',
    retention: '记忆',
  },
  summary: {
    known: (count) => `已知 ${count} 个`,
    castable: (count) => `可施法 ${count} 个`,
    // The percent sign is added here, so the caller passes the bare number: 85 gives "最佳成功率 85%".
    bestSuccess: (percent) => `最佳成功率 ${percent}%`,
    averageFail: (percent) => `平均失败率 ${percent}%`,
    schoolCount: (count) => `${count} 个学派`,
  },
  retention: {
    unknown: '未知',
    gone: '已遗忘',
    full: '100%',
  },
};

export const techniqueMenu: PartialTree<typeof english.techniqueMenu> = {
  status: '状态',
  level: (level) => `等级 ${level}`,
  summary: {
    known: (count) => `已知 ${count} 项`,
    ready: (count) => `可用 ${count} 项`,
    active: (count) => `生效中 ${count} 项`,
  },
};

export const enhanceMenu: PartialTree<typeof english.enhanceMenu> = {
  defaultGroupTitle: '技能',
  maxLabel: '已满',
  // The availability keys below are identifiers with underscores shared with English; only their
  // values are shown.
  slotCount: (count) => `${count} 个槽位`,
  availability: {
    available_now: '可用',
    needs_experience: '经验/槽位不足',
    needs_practice: '需要练习',
    maxed_out: '已满',
  },
  summary: {
    available: (count) => `${count} 项可用`,
    gated: (count) => `${count} 项受经验/槽位限制`,
    practice: (count) => `${count} 项需要练习`,
    maxed: (count) => `${count} 项已满`,
  },
};
