/*
 * Holds the Simplified Chinese texts for the dialogs shown during play, from text input and
 * questions to the inventory, position prompts and the menu of a tile. Each table is an overlay
 * typed against the English table of the same name. mergeLocaleOverlay replaces the leaves given
 * here and keeps the English for a key that is absent. English is imported as a type only, so this
 * module loads none of its texts. Plain strings are finished texts, while the functions put values
 * from their caller into a sentence.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/game-dialogs';

export const textInputDialog: PartialTree<typeof english.textInputDialog> = {
  cancelLabel: '取消文字输入',
  placeholder: '输入文字',
  ok: '确定',
  space: '空格',
  erase: '删除',
};

export const questionDialog: PartialTree<typeof english.questionDialog> = {
  cancelPrompt: '取消提问',
  selectAll: '全选',
  deselectAll: '取消全选',
  amountLabel: '数量',
  amount: '数量',
  amountDefault: '默认数量',
  clearAmount: '清除数量',
  decreaseAmount: '数量减一',
  increaseAmount: '数量加一',
  // The caller supplies both numbers ready for display, since nothing is added here: page 2 of 5
  // reads "第 2 / 5 页".
  page: (page, count) => `第 ${page} / ${count} 页`,
  pageHintMultiple: '用 < 和 > 翻页。按 ESC 取消',
  pageHintSingle: '按 ESC 取消',
  choices: {
    leftRingFinger: '左手无名指',
    rightRingFinger: '右手无名指',
    here: '这里',
    onGround: '地上',
    eligibleItems: '可选物品',
    allInventory: '全部物品',
    gold: '金币',
    bareHands: '徒手',
    nothing: '不选',
  },
};

/**
 * The < and > in the labels are the characters for up and down and stay as they are; only the
 * words beside them are translated.
 */
export const directionDialog: PartialTree<typeof english.directionDialog> = {
  question: '朝哪个方向？',
  cancelLabel: '取消选择方向',
  up: '< 上',
  self: '自己',
  down: '> 下',
  wheel: '滚动鼠标滚轮选择：',
};

export const infoDialog: PartialTree<typeof english.infoDialog> = {
  closeCharacter: '关闭角色窗口',
  closeInformation: '关闭信息窗口',
  characterTitle: '角色',
  experienceProgress: '经验进度',
  levelLabel: (level) => `等级 ${level}`,
  xpAtMaxLevel: (points) => `经验 ${points}（已达到最高等级）`,
  // The missing points come from the caller and are not worked out here. With 15, 20 and 5 the
  // text ends in "15 / 20 · 距离下一级还差 5", so needed has to agree with the other two.
  xpToNextLevel: (points, threshold, needed) => `经验 ${points} / ${threshold} · 距离下一级还差 ${needed}`,
  vitals: '主要数值',
  characteristics: '能力值',
  currentLimit: '当前 / 上限',
  armorClass: '护甲等级',
  currentStatus: '当前状态',
  noActiveStatus: '没有特殊状态。',
  currentAttributes: '当前特性',
  noTemporaryAttributes: '没有临时特性。',
  characterActions: '角色操作',
  inventory: '物品栏',
  inventoryDetail: '打开携带的物品',
  closeHint: '按 SPACE、ENTER 或 ESC 关闭。按 Ctrl+M 重新打开。',
  closeForGoodHint: '按 SPACE、ENTER 或 ESC 关闭。',
  infoTitleFallback: 'NetHack 信息',
  noDetails: '（没有详细信息）',
};

export const inventoryDialog: PartialTree<typeof english.inventoryDialog> = {
  closeLabel: '关闭物品栏',
  title: '物品栏',
  empty: '你的物品栏是空的。',
  unknownItem: '未知物品',
  closeHint: '按 ENTER、ESC 或 `i` 关闭。',
  closeHintWithContext: '选择物品可打开相关命令。按 ENTER、ESC 或 `i` 关闭',
};

export const inventoryDropMenuDialog: PartialTree<typeof english.inventoryDropMenuDialog> = {
  title: '放下',
  dropType: '按种类放下',
  dropAmount: '按数量放下',
  dropSpecificAmount: '放下指定的数量',
  onlyStackedItems: '仅适用于成堆的物品',
};

export const inventoryDropCountDialog: PartialTree<typeof english.inventoryDropCountDialog> = {
  title: '从这一堆中放下多少？',
  // The lower bound of 1 is part of the sentence and only the upper one varies: for a stack of 7
  // it asks for an amount from 1 to 7.
  chooseAmount: (largest) => `请选择 1 到 ${largest} 之间的数量。`,
  ariaLabel: '放下数量',
  setMinimum: '将放下数量设为最小',
  decrease: '将放下数量减一',
  increase: '将放下数量加一',
  setMaximum: '将放下数量设为最大',
};

export const positionPromptDialog: PartialTree<typeof english.positionPromptDialog> = {
  closeLabel: '关闭位置选择',
  desktopHint: '用移动操作或点击格子来移动选择。再次点击选中的格子或按 Enter 确认。',
  mobileHint: '用移动操作或轻触格子来移动选择。再次轻触选中的格子或按 Enter 确认。',
  controllerHint: '用方向键或左摇杆移动选择。',
  travelDesktopHint: '点击要去的地方，或用移动操作移动选择并按 Enter。',
  travelMobileHint: '滑动来移动选择，然后轻触即可前往。',
  firstPersonHint: '用移动操作或鼠标滚轮来移动选择。点击或按 Enter 确认。',
};

export const tileContextMenuDialog: PartialTree<typeof english.tileContextMenuDialog> = {
  goHere: '走到这里',
  run: '跑过去',
  attack: '攻击',
  force: '撬开',
  fire: '发射',
  close: '关闭',
  ascend: '上楼（<）',
  descend: '下楼（>）',
};
