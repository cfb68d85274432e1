/*
 * Holds the Chinese texts for loading the game and for checking, downloading and applying updates.
 * They cover progress, cancelling, failure and the case where nothing is new.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/updates';

export const update: PartialTree<typeof english.update> = {
  loading: {
    startupData: '正在加载启动数据...',
    tileset: '正在加载瓦片集...',
    runtime: '正在启动本地运行时...',
  },
  runtimeStoppedBeforeStartup: '本地 NetHack 运行时在启动完成前停止了。',
  preparingDownload: '正在准备下载...',
  idleStatus: '当前没有更新在进行。',
  // The number is the position of the file and the count is the total: 3 and 12 give "文件 3 / 12".
  fileProgress: (number, count) => `文件 ${number} / ${count}`,
  unexpectedCheckFailure: '检查更新时发生意外错误。',
  cancelRequested: '正在取消更新...',
  stoppingActiveDownloadTask: '正在停止下载...',
  unableToCancelDownload: '无法取消下载。',
  noActiveDownloadToCancel: '没有可取消的下载。',
  startingDownload: '正在开始下载...',
  canceled: '更新已取消。',
  unableToDownloadAndApply: '无法下载并应用更新。',
  failed: '更新失败。',
  latestAlreadyInstalled: '最新的更新已经安装。',
  downloadComplete: '下载完成。',
  nothingAppliedTryAgain: '没有更新任何内容。请重试。',
  noFilesApplied: '没有更新任何文件。',
  unexpectedFailure: '更新时发生意外错误。',
  checkingForUpdates: '正在检查 GitHub 发行版...',
  unsupportedPlatform: '此平台不支持更新。',
  latestAlreadyInstalledOptions: '游戏已经是最新版本。',
  oneUpdateAvailable: '发现较新的游戏版本。要更新吗？',
  // A single update has its own sentence above, so choosing between the two is up to the caller;
  // this one prints whatever count it gets.
  manyUpdatesAvailable: (count) => `发现 ${count} 个较新的游戏版本。要更新吗？`,
  updateCheckFailed: (reason) => `GitHub 发行版检查失败：${reason}`,
};
