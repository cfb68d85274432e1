/*
 * Holds the Chinese texts for the list of saved games and for the questions and warnings around
 * it: deleting, overwriting, a game open elsewhere, storage that may be cleared and saves that
 * cannot be read.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/saves';

export const saves: PartialTree<typeof english.saves> = {
  sections: {
    manual: '手动存档',
    autosave: '自动存档',
  },
  deleteTitle: '删除已保存游戏？',
  deleteMessage: (name) => `你确定要删除 ${name} 吗？`,
  overwriteTitle: '覆盖已保存游戏？',
  overwriteMessage: (name) => `名为“${name}”的已保存游戏已经存在。要用新角色覆盖它吗？`,
  loadExisting: '加载已保存游戏',
  tryAgain: '重试',
  openElsewhere: {
    title: (build) => `${build} 已在别处打开`,
    // An absent or empty name falls back to "有一个角色", so the sentence keeps a subject; a name is
    // set in quotation marks.
    message: (heroName) =>
      `${heroName ? `“${heroName}”` : '有一个角色'}正在此浏览器的另一个标签页或窗口中游戏。请到那里继续，或先退出那边的游戏。`,
  },
  keep: {
    title: '保留你的角色',
    message:
      '你的角色保存在此浏览器中，磁盘空间不足时可能会被浏览器删除。浏览器接下来会询问是否允许本网站永久存储数据：允许后，角色就会保留。',
    confirm: '继续',
    decline: '不用了',
  },
  unreadable: {
    title: '无法读取你的存档',
    message: (reason) => `新角色可能会覆盖旧角色，因此没有开始游戏。原因：${reason}`,
    // A note beside the list when some saves are unreadable, whereas the message above says that
    // no game was started.
    listNote: (reason) => `部分存档无法读取：${reason}`,
  },
  loading: '正在加载存档...',
  noneFound: '没有找到已保存的游戏。',
  savedAt: (date) => `保存于：${date}`,
  damaged: '已损坏',
};
