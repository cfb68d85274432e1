/*
 * Holds the Chinese texts for a game that fails to start, crashes or cannot write its files. Under
 * failures, each kind of failure is a group of a title and an explanation, found by a key that has
 * to stay as it is in English. The explanations also tell the player what became of the saves, so
 * a change of wording there changes a promise about data.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/game-failures';

export const gameFailureDialog: PartialTree<typeof english.gameFailureDialog> = {
  failures: {
    not_started: {
      title: 'NetHack 启动失败。',
      explanation: '你的存档没有变化。',
    },
    no_graphics: {
      title: '此浏览器无法显示 3D 图形。',
      explanation: '请在浏览器设置中开启硬件加速，然后重新启动浏览器。你的存档没有变化。',
    },
    page_outdated: {
      title: 'Vorlith 已更新。',
      explanation: '网站在此页面打开期间已更新。请重新加载页面以开始游戏。你的存档没有变化。',
    },
    not_answering: {
      title: '游戏没有响应。',
      explanation: '如果网速较慢，稍等即可：数据到齐后，游戏会自动开始。',
    },
    storage_refused: {
      title: '浏览器不为此网站保存任何数据。',
      explanation: '关闭页面后，你的角色就会丢失。请允许此页面保存网站数据，或离开无痕窗口，然后重试。',
    },
    files_unreadable: {
      title: '无法读取你的存档。',
      explanation: '为避免存档被覆盖，没有开始游戏。存档没有变化。',
    },
    save_damaged: {
      title: '游戏无法加载这个存档。',
      explanation: '存档文件保持原样。',
    },
    crashed: {
      title: '游戏崩溃了。',
      explanation: '上一个检查点之后的进度已经丢失。',
    },
    left_unwritten: {
      title: '游戏的最后一段进度未能保存。',
      explanation: '之前保存的内容仍然都在。',
    },
  },
  reason: (text) => `原因：${text}`,
  tryAgain: '重试',
  pageBroken: '此页面出现了故障。',
  reloadPage: '重新加载页面',
  playWithoutSaving: '不保存，直接玩',
  backToSaves: '返回存档列表',
  continueFromCheckpoint: '从上一个检查点继续',
};

export const unwrittenFilesDialog: PartialTree<typeof english.unwrittenFilesDialog> = {
  title: '你的游戏还没有保存',
  storageFull: '存储空间不足。请在此设备上腾出一些空间，然后重试。',
  // The reason is inserted as it comes, so it stays in whatever language the caller has it.
  otherReason: (reason) => `浏览器无法保存：${reason}`,
  stillInMemory: '只要不关闭此页面，就不会丢失任何进度。',
  tryAgain: '重试',
  trying: '正在重试...',
  playOn: '继续玩',
  leaveWithoutSaving: '不保存并退出',
  notice: '未保存',
};
