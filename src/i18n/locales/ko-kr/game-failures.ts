/*
 * Korean messages for a game that cannot start, stops working or cannot be written to storage.
 * Each failure pairs a title that says what happened with an explanation of what became of the
 * player's progress or what to do next. The surrounding entries supply button labels and a line
 * for the technical reason.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/game-failures';

/**
 * The keys under failures are identifiers and stay in English. Take care with the explanations:
 * some tell the player that saved games are untouched, while crashed and storage_refused speak of
 * lost progress, so texts cannot be swapped between entries.
 */
export const gameFailureDialog: PartialTree<typeof english.gameFailureDialog> = {
  failures: {
    not_started: {
      title: 'NetHack을 시작하지 못했습니다.',
      explanation: '저장된 게임은 그대로 있습니다.',
    },
    no_graphics: {
      title: '이 브라우저는 3D 그래픽을 표시하지 못합니다.',
      explanation:
        '브라우저 설정에서 하드웨어 가속을 켠 다음 브라우저를 다시 시작하세요. 저장된 게임은 그대로 있습니다.',
    },
    page_outdated: {
      title: 'Vorlith가 업데이트되었습니다.',
      explanation:
        '이 페이지가 열려 있는 동안 사이트가 바뀌었습니다. 페이지를 새로 고치면 플레이할 수 있습니다. 저장된 게임은 그대로 있습니다.',
    },
    not_answering: {
      title: '게임이 응답하지 않습니다.',
      explanation: '연결이 느리면 그대로 기다리세요. 데이터가 모두 도착하면 저절로 시작됩니다.',
    },
    storage_refused: {
      title: '브라우저가 이 사이트의 데이터를 보관하지 않습니다.',
      explanation:
        '페이지를 닫으면 캐릭터가 사라집니다. 이 페이지의 사이트 데이터를 허용하거나 시크릿 창에서 나온 뒤 다시 시도하세요.',
    },
    files_unreadable: {
      title: '저장된 게임을 읽지 못했습니다.',
      explanation: '덮어쓰지 않도록 게임을 시작하지 않았습니다. 저장된 게임은 그대로 있습니다.',
    },
    save_damaged: {
      title: '이 저장된 게임은 불러올 수 없습니다.',
      explanation: '파일은 그대로 두었습니다.',
    },
    crashed: {
      title: '게임이 비정상적으로 종료되었습니다.',
      explanation: '마지막 체크포인트 이후의 진행은 사라졌습니다.',
    },
    left_unwritten: {
      title: '게임의 마지막 부분을 저장하지 못했습니다.',
      explanation: '그 전에 저장한 내용은 그대로 있습니다.',
    },
  },
  // The text is appended after a colon, which avoids a particle that would have to agree with
  // unknown wording.
  reason: (text) => `이유: ${text}`,
  tryAgain: '다시 시도',
  pageBroken: '이 페이지에 문제가 생겼습니다.',
  reloadPage: '페이지 새로 고침',
  playWithoutSaving: '저장하지 않고 플레이',
  backToSaves: '저장된 게임으로 돌아가기',
  continueFromCheckpoint: '마지막 체크포인트부터 계속하기',
};

/**
 * Covers a failed write while play can still go on: stillInMemory tells the player to keep the
 * page open, and leaveWithoutSaving names the choice that gives the progress up.
 */
export const unwrittenFilesDialog: PartialTree<typeof english.unwrittenFilesDialog> = {
  title: '게임이 저장되지 않았습니다!',
  storageFull: '저장할 공간이 없습니다. 이 기기의 공간을 비운 뒤 다시 시도하세요.',
  // For causes other than a full disk, which has its own text in storageFull; the reason is
  // inserted unchanged and so may not be Korean.
  otherReason: (reason) => `브라우저가 저장하지 못했습니다: ${reason}`,
  stillInMemory: '이 페이지를 열어 두는 동안에는 아무것도 사라지지 않습니다.',
  tryAgain: '다시 시도',
  trying: '다시 시도하는 중...',
  playOn: '계속 플레이',
  leaveWithoutSaving: '저장하지 않고 나가기',
  notice: '저장 안 됨',
};
