/*
 * Korean text for the saved-game list and its warnings: deleting, overwriting, a game open in
 * another tab, lasting storage and unreadable saves. Functions insert names, dates and reasons as
 * given.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/saves';

export const saves: PartialTree<typeof english.saves> = {
  sections: {
    manual: '수동 저장',
    autosave: '자동 저장',
  },
  deleteTitle: '저장된 게임을 삭제할까요?',
  // The object particle is written as 을(를) because its form depends on the final sound of a name
  // not known in advance.
  deleteMessage: (name) => `${name}을(를) 정말 삭제할까요?`,
  overwriteTitle: '저장된 게임을 덮어쓸까요?',
  overwriteMessage: (name) => `"${name}"이라는 저장된 게임이 이미 있습니다. 새 캐릭터로 덮어쓸까요?`,
  loadExisting: '저장된 게임 불러오기',
  tryAgain: '다시 시도',
  openElsewhere: {
    title: (build) => `다른 곳에서 열려 있는 ${build}`,
    // With a hero name, the quoted name and its trailing space are inserted before 캐릭터를; with an
    // empty or absent name both vanish, leaving a normal sentence without a gap or empty quotes.
    message: (heroName) =>
      `이 브라우저의 다른 탭이나 창에서 ${heroName ? `"${heroName}" ` : ''}캐릭터를 플레이하고 있습니다. 그곳에서 계속하거나 먼저 그 게임에서 나오세요.`,
  },
  keep: {
    title: '캐릭터 지키기',
    message:
      '캐릭터는 이 브라우저에 저장되며, 디스크가 가득 차면 브라우저가 지울 수 있습니다. 곧 브라우저가 이 사이트의 데이터를 영구 저장해도 되는지 묻습니다. 허용하면 캐릭터가 지워지지 않습니다.',
    confirm: '계속',
    decline: '허용 안 함',
  },
  unreadable: {
    title: '저장된 게임을 읽지 못했습니다',
    message: (reason) =>
      `새 캐릭터가 예전 캐릭터를 덮어쓸 수 있어 게임을 시작하지 않았습니다. 이유: ${reason}`,
    listNote: (reason) => `일부 저장된 게임을 읽지 못했습니다: ${reason}`,
  },
  loading: '저장 데이터 불러오는 중...',
  noneFound: '저장된 게임이 없습니다.',
  savedAt: (date) => `저장됨: ${date}`,
  damaged: '손상됨',
};
