/*
 * Holds the Chinese texts for what surrounds a game: the pause menu, saved debug logs, update
 * notices, character creation and the return to the main menu. Fixed labels are strings. Versions,
 * counts and the name of the game come in through formatters, which insert them unchanged.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/start-dialogs';

export const pauseMenuDialog: PartialTree<typeof english.pauseMenuDialog> = {
  saveBeforeQuit: '要在退出前保存吗？',
  cannotSave: '游戏无法保存：浏览器不为此网站保存任何数据。',
  heroIsLost: '如果退出，你的角色就会丢失。',
  title: '游戏已暂停',
  resume: '继续',
  options: '选项',
  saveGame: '保存游戏',
  exitToMainMenu: '退出到主菜单',
  quitGame: '退出游戏',
};

export const debugLogsDialog: PartialTree<typeof english.debugLogsDialog> = {
  closeLabel: '关闭调试日志',
  title: '已保存的调试日志',
  hint: '只有打开隐藏的调试日志开关后，才会记录日志。',
  // The sentence names the start before the count, the reverse of the parameters. A count of 20
  // and a start of 41 give "正在显示从 41 开始的 20 条记录。", so swapping the arguments still reads well but
  // is wrong.
  showingEntries: (count, start) => `正在显示从 ${start} 开始的 ${count} 条记录。`,
  noneSaved: '还没有已保存的调试日志。',
  refresh: '刷新',
  clearLogs: '清除日志',
};

export const startupUpdateDialog: PartialTree<typeof english.startupUpdateDialog> = {
  maintenanceNotice: '更新前请先保存游戏。',
  summaryAvailable: '有可用的游戏更新。',
  summaryNone: '没有可用的游戏更新。',
  currentVersion: (version) => `当前版本：${version}`,
  // The version is inserted as it stands, with no prefix added.
  latestVersion: (version) => `最新 GitHub 发行版：${version}`,
  disableAtStartup: '启动时不再显示这些通知。',
  disabledNotice: '启动时的发行版通知已关闭。你可以在选项中重新启用。',
  clientUpgradeRequired: '此更新需要更新版本的客户端。',
  progressTitle: '正在下载更新',
  canceling: '正在取消...',
  noActiveTransfer: '没有正在进行的下载。',
  waitingForUpdater: '正在等待更新程序...',
  pendingUpdates: '待处理的更新',
  payloadAvailable: '有更新可以下载。',
  downloadUpdates: '下载更新',
  hideDetails: '隐藏详情',
  moreDetails: '更多详情',
  cancelDownload: '取消下载',
};

export const startupDialog: PartialTree<typeof english.startupDialog> = {
  chooseVariant: '选择你的 NetHack 版本：',
  // The name of the game goes in the middle of the sentence, with a blank before it that separates
  // it from the Chinese words.
  smallDungeon: (game) => `这里由小型地牢代替 ${game}。`,
  gameSaved: '你的游戏已保存。',
  falseColours:
    '此浏览器不让页面读取自己绘制的图像，地图会变成彩色条纹。请点击地址栏中的图片图标允许读取，然后重新加载页面。',
  options: 'Vorlith 选项',
  quitGame: '退出游戏',
  chooseSetup: '选择你的角色创建方式：',
  randomCharacter: '随机角色',
  createCharacter: '创建角色',
  loadGame: '加载游戏',
  selectSavedGame: '选择已保存的游戏：',
  enterRandomName: '输入随机角色的名字：',
  createCharacterPrompt: '创建你的角色：',
  name: '名字',
  role: '职业',
  race: '种族',
  gender: '性别',
  alignment: '阵营',
  startGame: '开始游戏',
};

export const runtimeStartErrorDialog: PartialTree<typeof english.runtimeStartErrorDialog> = {
  closeLabel: '返回主菜单',
  returnToMainMenu: '返回主菜单',
};

export const newGamePromptDialog: PartialTree<typeof english.newGamePromptDialog> = {
  closeLabel: '关闭新游戏提示',
  title: '返回主菜单？',
  reasonFallback: '游戏结束',
};
