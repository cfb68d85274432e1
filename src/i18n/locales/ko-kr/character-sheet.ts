/*
 * Supplies the Korean text of the character sheet: section titles, ability names and the commands
 * offered there. It is plain data with no functions, and each command pairs a short label with a
 * line of detail.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/character-sheet';

/**
 * The key overview appears twice with different meanings: as a section title it covers the
 * character, while as a command it is the dungeon overview. Translate each in its own group rather
 * than sharing one string.
 */
export const characterSheet: PartialTree<typeof english.characterSheet> = {
  titleFallback: '캐릭터 시트',
  sectionTitles: {
    overview: '개요',
    background: '배경',
    basics: '기본 정보',
    characteristics: '현재 능력치',
    status: '현재 상태',
    attributes: '현재 특성',
    starting: '시작 시',
    current: '현재',
    deities: '신',
  },
  statLabels: {
    strength: '힘',
    dexterity: '민첩',
    constitution: '건강',
    intelligence: '지능',
    wisdom: '지혜',
    charisma: '매력',
  },
  commands: {
    enhance: {
      label: '기술 향상',
      detail: '기술 등급 올리기',
    },
    conduct: {
      label: '서약',
      detail: '도전 과제 진행 보기',
    },
    overview: {
      label: '던전 개요',
      detail: '던전 탐험 진행 보기',
    },
    spells: {
      label: '주문',
      detail: '아는 주문 살펴보기',
    },
    seespells: {
      label: '주문서',
      detail: '주문 목록 보기',
    },
    technique: {
      label: '특기',
      detail: '직업/종족 능력 사용하기',
    },
    known: {
      label: '발견한 물건',
      detail: '정체를 아는 물건 목록',
    },
    pray: {
      label: '기도',
      detail: '신에게 기도하기',
    },
  },
};
