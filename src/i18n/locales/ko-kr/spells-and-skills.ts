/*
 * Korean text for the spell, technique and skill menus. Each menu pairs fixed headings or states
 * with summary functions that take one number and return a finished phrase. The functions add the
 * counter word or percent sign, so callers pass bare values.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/spells-and-skills';

export const castMenu: PartialTree<typeof english.castMenu> = {
  schoolLabel: '학파:',
  headings: {
    name: '이름',
    level: '레벨',
    category: '분류',
    fail: '실패율',
    retention: '기억',
  },
  summary: {
    // The counter 개 fits one or many: 1 gives "알고 있는 주문 1개" and 8 only changes the digit.
    known: (count) => `알고 있는 주문 ${count}개`,
    castable: (count) => `시전 가능 ${count}개`,
    // The percent sign is added here, so pass 85 and not "85%".
    bestSuccess: (percent) => `최고 성공률 ${percent}%`,
    // This is a failure rate while the line above is a success rate, so a high number is good
    // there and bad here.
    averageFail: (percent) => `평균 실패율 ${percent}%`,
    schoolCount: (count) => `학파 ${count}개`,
  },
  retention: {
    unknown: '알 수 없음',
    gone: '잊음',
    full: '완전',
  },
};

export const techniqueMenu: PartialTree<typeof english.techniqueMenu> = {
  status: '상태',
  level: (level) => `레벨 ${level}`,
  summary: {
    known: (count) => `알고 있는 기술 ${count}개`,
    ready: (count) => `사용 가능 ${count}개`,
    active: (count) => `발동 중 ${count}개`,
  },
};

/**
 * The four availability states and the four summary counts describe the same groups under
 * different keys: available_now goes with available, needs_experience with gated, needs_practice
 * with practice, and maxed_out with maxed. Change their wording together.
 */
export const enhanceMenu: PartialTree<typeof english.enhanceMenu> = {
  defaultGroupTitle: '기술',
  maxLabel: '최대',
  slotCount: (count) => `슬롯 ${count}개`,
  availability: {
    available_now: '사용 가능',
    needs_experience: '경험치/슬롯 필요',
    needs_practice: '연습 필요',
    maxed_out: '최대치',
  },
  summary: {
    available: (count) => `사용 가능 ${count}개`,
    gated: (count) => `경험치/슬롯 부족 ${count}개`,
    practice: (count) => `연습 필요 ${count}개`,
    maxed: (count) => `최대치 ${count}개`,
  },
};
