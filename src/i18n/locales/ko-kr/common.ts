/*
 * Korean versions of short words and phrases with no dialog-specific context, such as confirm,
 * cancel and the progress notes, held in one flat object typed by its English counterpart.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/common';

export const common: PartialTree<typeof english.common> = {
  appName: '보를리스',
  confirm: '확인',
  cancel: '취소',
  close: '닫기',
  back: '뒤로',
  yes: '예',
  no: '아니요',
  delete: '삭제',
  edit: '편집',
  done: '완료',
  resetToDefaults: '기본값으로 재설정',
  later: '나중에',
  checking: '확인 중...',
  downloading: '다운로드 중...',
  canceling: '취소 중...',
  none: '없음',
  off: '끔',
  normal: '일반',
  fps: '1인칭',
};
