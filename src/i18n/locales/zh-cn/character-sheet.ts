/*
 * Supplies the Chinese labels for the character sheet: section headings, the six ability scores
 * and the commands offered from the sheet. The table is fixed text without functions, typed from
 * its English counterpart.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/character-sheet';

/**
 * Keys under `commands` are identifiers and stay in English; the visible words are `label` and
 * `detail`. `overview` occurs twice with different meanings, a section of the sheet under
 * `sectionTitles` and the dungeon overview under `commands`, so the two translations should not be
 * merged. `spells` and `seespells` are likewise separate entries with their own labels.
 */
export const characterSheet: PartialTree<typeof english.characterSheet> = {
  titleFallback: '角色面板',
  sectionTitles: {
    overview: '概览',
    background: '背景',
    basics: '基本信息',
    characteristics: '当前能力值',
    status: '当前状态',
    attributes: '当前特性',
    starting: '初始',
    current: '当前',
    deities: '神祇',
  },
  statLabels: {
    strength: '力量',
    dexterity: '敏捷',
    constitution: '体质',
    intelligence: '智力',
    wisdom: '感知',
    charisma: '魅力',
  },
  commands: {
    enhance: {
      label: '提升技能',
      detail: '把练熟的技能升一级',
    },
    conduct: {
      label: '戒律',
      detail: '查看挑战进度',
    },
    overview: {
      label: '地牢概览',
      detail: '查看地牢探索进度',
    },
    spells: {
      label: '法术',
      detail: '查看已学会的法术',
    },
    seespells: {
      label: '法术书',
      detail: '列出可用的法术',
    },
    technique: {
      label: '绝技',
      detail: '使用职业/种族能力',
    },
    known: {
      label: '发现',
      detail: '列出已认识的物品',
    },
    pray: {
      label: '祈祷',
      detail: '向神祈祷',
    },
  },
};
