/*
 * Korean text for the screens around a game: pausing and quitting, debug logs, updates, character
 * setup, start errors and the return to the main menu. Each screen has its own object, and the few
 * functions insert a version, a game name or a range of log entries.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/start-dialogs';

/**
 * cannotSave and heroIsLost serve the case where the browser keeps no data: one states the cause,
 * the other the consequence of leaving. saveBeforeQuit asks a question that only makes sense when
 * saving is possible.
 */
export const pauseMenuDialog: PartialTree<typeof english.pauseMenuDialog> = {
  saveBeforeQuit: '나가기 전에 저장할까요?',
  cannotSave: '게임을 저장할 수 없습니다. 브라우저가 이 사이트의 데이터를 보관하지 않습니다.',
  heroIsLost: '나가면 캐릭터가 사라집니다.',
  title: '게임 일시 정지',
  resume: '계속하기',
  options: '옵션',
  saveGame: '게임 저장',
  exitToMainMenu: '메인 메뉴로 나가기',
  quitGame: '게임 종료',
};

export const debugLogsDialog: PartialTree<typeof english.debugLogsDialog> = {
  closeLabel: '디버그 로그 닫기',
  title: '저장된 디버그 로그',
  hint: '로그는 숨겨진 디버그 로그 전환을 켠 뒤에만 기록됩니다.',
  // The arguments come as count then start, but the Korean sentence names the start first. With
  // count 20 and start 41 it reads "41부터 20개 항목을 표시하고 있습니다."; swapping them would still compile if
  // both are numbers.
  showingEntries: (count, start) => `${start}부터 ${count}개 항목을 표시하고 있습니다.`,
  noneSaved: '아직 저장된 디버그 로그가 없습니다.',
  refresh: '새로 고침',
  clearLogs: '로그 지우기',
};

/**
 * Separate texts cover an update being found, none being found, a download in progress and an
 * update that first needs a newer client, so a summary should not promise a download by itself.
 */
export const startupUpdateDialog: PartialTree<typeof english.startupUpdateDialog> = {
  maintenanceNotice: '업데이트하기 전에 게임을 저장하세요.',
  summaryAvailable: '게임 업데이트가 있습니다.',
  summaryNone: '게임 업데이트가 없습니다.',
  // Adds no prefix to the version; "1.2.0" is shown exactly so.
  currentVersion: (version) => `현재 버전: ${version}`,
  latestVersion: (version) => `최신 GitHub 릴리스: ${version}`,
  disableAtStartup: '시작할 때 이 알림을 다시 표시하지 않기',
  disabledNotice: '시작할 때 표시하는 릴리스 알림을 껐습니다. 옵션에서 다시 켤 수 있습니다.',
  clientUpgradeRequired: '이 업데이트에는 더 새로운 클라이언트 버전이 필요합니다.',
  progressTitle: '업데이트 다운로드 중',
  canceling: '취소 중...',
  noActiveTransfer: '진행 중인 다운로드가 없습니다.',
  waitingForUpdater: '업데이트 프로그램 대기 중...',
  pendingUpdates: '대기 중인 업데이트',
  payloadAvailable: '업데이트를 다운로드할 수 있습니다.',
  downloadUpdates: '업데이트 다운로드',
  hideDetails: '자세한 내용 숨기기',
  moreDetails: '자세한 내용 보기',
  cancelDownload: '다운로드 취소',
};

export const startupDialog: PartialTree<typeof english.startupDialog> = {
  chooseVariant: 'NetHack 종류를 선택하세요:',
  // The inserted game name is the one being replaced by the small dungeon, as 대신 means "instead
  // of".
  smallDungeon: (game) => `${game} 대신 작은 던전을 플레이합니다.`,
  gameSaved: '게임을 저장했습니다.',
  falseColours:
    '이 브라우저는 페이지가 그린 그림을 페이지에서 읽지 못하게 하므로 지도가 색 줄무늬로 보입니다. 주소 표시줄의 그림 아이콘에서 허용한 다음 페이지를 새로 고치세요.',
  options: 'Vorlith 옵션',
  quitGame: '게임 종료',
  chooseSetup: '캐릭터 설정 방법을 선택하세요:',
  randomCharacter: '무작위 캐릭터',
  createCharacter: '캐릭터 만들기',
  loadGame: '게임 불러오기',
  selectSavedGame: '저장된 게임을 선택하세요:',
  enterRandomName: '무작위 캐릭터의 이름을 입력하세요:',
  createCharacterPrompt: '캐릭터를 만드세요:',
  name: '이름',
  role: '직업',
  race: '종족',
  gender: '성별',
  alignment: '성향',
  startGame: '게임 시작',
};

/**
 * Both entries have the same wording but separate keys, one for the close control and one for the
 * return button, so either can change alone.
 */
export const runtimeStartErrorDialog: PartialTree<typeof english.runtimeStartErrorDialog> = {
  closeLabel: '메인 메뉴로 돌아가기',
  returnToMainMenu: '메인 메뉴로 돌아가기',
};

/**
 * reasonFallback is a generic "game over" wording that does not name how the game ended.
 */
export const newGamePromptDialog: PartialTree<typeof english.newGamePromptDialog> = {
  closeLabel: '새 게임 안내 닫기',
  title: '메인 메뉴로 돌아갈까요?',
  reasonFallback: '게임 오버',
};
