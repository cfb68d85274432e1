/*
 * Holds the Japanese messages for loading the game and for checking, downloading, cancelling and
 * applying updates. Most are fixed status lines; functions cover file progress, several available
 * updates and a failed check.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/updates';

export const update: PartialTree<typeof english.update> = {
  loading: {
    startupData: '起動データを読み込み中...',
    tileset: 'タイルセットを読み込み中...',
    runtime: 'ローカルランタイムを起動中...',
  },
  runtimeStoppedBeforeStartup: 'ローカルの NetHack ランタイムが、起動の途中で停止しました。',
  preparingDownload: 'ダウンロードを準備中...',
  idleStatus: '実行中の更新はありません。',
  // Both numbers are shown as passed, so 2 and 5 give 'ファイル 2 / 5'. Counting must start at 1 for
  // the last file to read 5 / 5.
  fileProgress: (number, count) => `ファイル ${number} / ${count}`,
  unexpectedCheckFailure: '更新の確認で予期しないエラーが発生しました。',
  cancelRequested: '更新をキャンセル中...',
  stoppingActiveDownloadTask: 'ダウンロードを停止中...',
  unableToCancelDownload: 'ダウンロードをキャンセルできません。',
  noActiveDownloadToCancel: 'キャンセルするダウンロードがありません。',
  startingDownload: 'ダウンロードを開始中...',
  canceled: '更新をキャンセルしました。',
  unableToDownloadAndApply: '更新をダウンロードして適用できません。',
  failed: '更新に失敗しました。',
  latestAlreadyInstalled: '最新の更新はインストール済みです。',
  downloadComplete: 'ダウンロードが完了しました。',
  nothingAppliedTryAgain: '何も更新されませんでした。もう一度お試しください。',
  noFilesApplied: '更新されたファイルはありません。',
  unexpectedFailure: '更新で予期しないエラーが発生しました。',
  checkingForUpdates: 'GitHub のリリースを確認中...',
  unsupportedPlatform: 'このプラットフォームでは更新を利用できません。',
  latestAlreadyInstalledOptions: 'すでに最新のゲームバージョンです。',
  oneUpdateAvailable: '新しいゲームバージョンがあります。更新しますか？',
  // A single update has its own sentence above without a number, so this one suits counts of two
  // or more.
  manyUpdatesAvailable: (count) => `${count} 件の新しいゲームバージョンがあります。更新しますか？`,
  updateCheckFailed: (reason) => `GitHub のリリースを確認できませんでした: ${reason}`,
};
