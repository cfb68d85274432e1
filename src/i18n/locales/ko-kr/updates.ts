/*
 * Supplies the Korean wording for the update flow: startup loading, the release check, the
 * download, cancelling and the final result. Most entries are fixed sentences, while three are
 * functions that place a number or a reason into a sentence. Both imports are type-only, so the
 * English module shapes the object at compile time and is not loaded from here at run time.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/updates';

export const update: PartialTree<typeof english.update> = {
  loading: {
    startupData: '시작 데이터 불러오는 중...',
    tileset: '타일셋 불러오는 중...',
    runtime: '로컬 런타임 시작 중...',
  },
  runtimeStoppedBeforeStartup: '로컬 NetHack 런타임이 시작을 마치기 전에 멈췄습니다.',
  preparingDownload: '다운로드 준비 중...',
  idleStatus: '진행 중인 업데이트가 없습니다.',
  // Both values are inserted unchanged, so counting from one is up to the caller: (2, 5) gives "파일
  // 2/5".
  fileProgress: (number, count) => `파일 ${number}/${count}`,
  unexpectedCheckFailure: '업데이트를 확인하는 중 예기치 않은 오류가 발생했습니다.',
  cancelRequested: '업데이트 취소 중...',
  stoppingActiveDownloadTask: '다운로드 중지 중...',
  unableToCancelDownload: '다운로드를 취소할 수 없습니다.',
  noActiveDownloadToCancel: '취소할 다운로드가 없습니다.',
  startingDownload: '다운로드 시작 중...',
  canceled: '업데이트를 취소했습니다.',
  unableToDownloadAndApply: '업데이트를 다운로드하여 적용할 수 없습니다.',
  failed: '업데이트하지 못했습니다.',
  latestAlreadyInstalled: '최신 업데이트가 이미 설치되어 있습니다.',
  downloadComplete: '다운로드를 마쳤습니다.',
  nothingAppliedTryAgain: '업데이트된 내용이 없습니다. 다시 시도하세요.',
  noFilesApplied: '업데이트된 파일이 없습니다.',
  unexpectedFailure: '업데이트하는 중 예기치 않은 오류가 발생했습니다.',
  checkingForUpdates: 'GitHub 릴리스 확인 중...',
  unsupportedPlatform: '이 플랫폼에서는 업데이트를 사용할 수 없습니다.',
  latestAlreadyInstalledOptions: '이미 최신 게임 버전입니다.',
  oneUpdateAvailable: '새로운 게임 버전이 있습니다. 업데이트하시겠습니까?',
  // The counter 개 stays the same for every number, so no plural branch is needed: 3 gives "새로운 게임
  // 버전 3개가 있습니다" and then the question. A single update has its own sentence in
  // oneUpdateAvailable.
  manyUpdatesAvailable: (count) => `새로운 게임 버전 ${count}개가 있습니다. 업데이트하시겠습니까?`,
  // The reason is appended as received, without translation; an empty one leaves the text ending
  // after the colon.
  updateCheckFailed: (reason) => `GitHub 릴리스 확인 실패: ${reason}`,
};
