/*
 * Provides the Japanese text for the character sheet: section headings, the six ability names and
 * the command entries. It is pure data checked against the type of the English table.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/character-sheet';

/**
 * Command entries pair `label` with `detail`, not with the `description` used in the settings
 * tables. The key `overview` occurs twice with different meanings: a sheet section under
 * `sectionTitles`, and the dungeon overview under `commands`.
 */
export const characterSheet: PartialTree<typeof english.characterSheet> = {
  titleFallback: 'キャラクターシート',
  sectionTitles: {
    overview: '概要',
    background: '経歴',
    basics: '基本情報',
    characteristics: '現在の能力値',
    status: '現在の状態',
    attributes: '現在の特性',
    starting: '開始時',
    current: '現在',
    deities: '神々',
  },
  statLabels: {
    strength: '強さ',
    dexterity: '素早さ',
    constitution: '耐久力',
    intelligence: '知力',
    wisdom: '賢さ',
    charisma: '魅力',
  },
  commands: {
    enhance: {
      label: '技能強化',
      detail: '技能の段階を上げる',
    },
    conduct: {
      label: '行動',
      detail: '縛りプレイの状況を見る',
    },
    overview: {
      label: '迷宮の概要',
      detail: '迷宮の探索状況を見る',
    },
    spells: {
      label: '呪文',
      detail: '覚えた呪文を確認する',
    },
    seespells: {
      label: '呪文書',
      detail: '使える呪文の一覧を見る',
    },
    technique: {
      label: '特技',
      detail: '職業/種族の能力を使う',
    },
    known: {
      label: '発見した物',
      detail: '正体の分かった物の一覧',
    },
    pray: {
      label: '祈る',
      detail: '神に祈りを捧げる',
    },
  },
};
