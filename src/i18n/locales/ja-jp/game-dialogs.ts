/*
 * Holds the Japanese text for in-game dialogs: text entry, questions, directions, information,
 * inventory, dropping items, choosing a position and the tile menu. Each dialog has its own table,
 * so its wording can change without touching the others. Functions appear where a number has to be
 * placed inside the sentence; they only format what they are given and do no arithmetic or range
 * checks.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/game-dialogs';

/**
 * The last two entries name the space and the erase-one-character keys, not messages.
 */
export const textInputDialog: PartialTree<typeof english.textInputDialog> = {
  cancelLabel: '文字入力をキャンセル',
  placeholder: '文字を入力',
  space: '空白',
  erase: '1 文字消す',
};

/**
 * The entries in `choices` are fixed answers, such as which ring finger to use or which group of
 * items to take. The paging hints differ in that the single-page one leaves out < and >, which
 * have nothing to switch to.
 */
export const questionDialog: PartialTree<typeof english.questionDialog> = {
  amount: '個数',
  amountDefault: '既定の個数',
  clearAmount: '個数を消去',
  cancelPrompt: '質問をキャンセル',
  selectAll: 'すべて選択',
  deselectAll: 'すべて解除',
  amountLabel: '個数',
  decreaseAmount: '個数を 1 減らす',
  increaseAmount: '個数を 1 増やす',
  // Current page first, then the total: 2 and 5 give "ページ 2 / 5". The page must already count from
  // 1.
  page: (page, count) => `ページ ${page} / ${count}`,
  pageHintMultiple: '< と > でページを切り替えます。ESC でキャンセル',
  pageHintSingle: 'ESC でキャンセル',
  choices: {
    leftRingFinger: '左手の薬指',
    rightRingFinger: '右手の薬指',
    here: 'ここ',
    onGround: '床の上',
    eligibleItems: '選べるアイテム',
    allInventory: 'すべての持ち物',
    gold: '金貨',
    bareHands: '素手',
    nothing: 'なし',
  },
};

/**
 * The < and > in the labels are the keys NetHack uses for going up and down, so they belong to the
 * text and are not decoration.
 */
export const directionDialog: PartialTree<typeof english.directionDialog> = {
  question: 'どの方向ですか？',
  cancelLabel: '方向の選択をキャンセル',
  up: '< 上',
  self: '自分',
  down: '> 下',
  wheel: 'マウスホイールで選択：',
};

/**
 * Serves both the character view and general information. Of the two closing hints, only
 * `closeHint` promises that Ctrl+M reopens the window, so `closeForGoodHint` is the one for
 * content that cannot be brought back.
 */
export const infoDialog: PartialTree<typeof english.infoDialog> = {
  closeCharacter: 'キャラクター画面を閉じる',
  closeInformation: '情報画面を閉じる',
  characterTitle: 'キャラクター',
  experienceProgress: '経験値の進み具合',
  levelLabel: (level) => `レベル ${level}`,
  // Drops the threshold and the remainder because no further level exists to count towards; only
  // the points are shown.
  xpAtMaxLevel: (points) => `XP ${points} (最大レベル到達)`,
  // All three values are printed as passed, and the remainder is not derived from the others. With
  // 15, 20 and 5 the text ends in "15 / 20 • 次まで 5"; the caller must keep them consistent.
  xpToNextLevel: (points, threshold, needed) => `XP ${points} / ${threshold} • 次まで ${needed}`,
  vitals: '主な数値',
  characteristics: '能力値',
  currentLimit: '現在 / 上限',
  armorClass: 'アーマークラス',
  currentStatus: '現在の状態',
  noActiveStatus: '特別な状態はありません。',
  currentAttributes: '現在の特性',
  noTemporaryAttributes: '一時的な特性はありません。',
  characterActions: 'キャラクターの行動',
  inventory: 'インベントリ',
  inventoryDetail: '持ち物を開く',
  closeHint: 'SPACE、ENTER、ESC のどれかで閉じます。Ctrl+M でもう一度開きます。',
  closeForGoodHint: 'SPACE、ENTER、ESC のどれかで閉じます。',
  infoTitleFallback: 'NetHack の情報',
  noDetails: '(詳細なし)',
};

/**
 * The two closing hints name the same keys, and the context version adds that selecting an item
 * opens its action menu. Double quotes surround them because the 'i' key is shown in single
 * quotes.
 */
export const inventoryDialog: PartialTree<typeof english.inventoryDialog> = {
  closeLabel: 'インベントリを閉じる',
  title: 'インベントリ',
  empty: '何も持っていません。',
  unknownItem: '不明なアイテム',
  closeHint: "ENTER、ESC、'i' のどれかで閉じます。",
  closeHintWithContext: "アイテムを選ぶと操作メニューが開きます。ENTER、ESC、'i' のどれかで閉じます。",
};

/**
 * `dropAmount` is the general choice by count, while `dropSpecificAmount` asks for an exact
 * number. The last entry explains why the choice can be unavailable: it needs a stack of identical
 * items.
 */
export const inventoryDropMenuDialog: PartialTree<typeof english.inventoryDropMenuDialog> = {
  title: '置く',
  dropType: '種類で置く',
  dropAmount: '個数で置く',
  dropSpecificAmount: '個数を決めて置く',
  onlyStackedItems: '同じ物が重なっているときだけ使えます',
};

export const inventoryDropCountDialog: PartialTree<typeof english.inventoryDropCountDialog> = {
  title: 'この束からいくつ置きますか？',
  // The lower bound of 1 is written into the text, so a stack of 7 reads "1 から 7". Allowing 0
  // would mean changing this sentence.
  chooseAmount: (largest) => `1 から ${largest} までの数を選んでください。`,
  ariaLabel: '置く数',
  setMinimum: '置く数を最小にする',
  decrease: '置く数を 1 減らす',
  increase: '置く数を 1 増やす',
  setMaximum: '置く数を最大にする',
};

/**
 * Desktop and mobile hints differ mainly in clicking against tapping, and the travel pair
 * describes going to a destination instead of just selecting one. In the ordinary desktop and
 * mobile hints a second click or tap on the chosen tile confirms, while the mobile travel hint
 * says that one tap moves there.
 */
export const positionPromptDialog: PartialTree<typeof english.positionPromptDialog> = {
  closeLabel: '位置の選択を閉じる',
  desktopHint:
    '移動操作かタイルのクリックで選択を動かします。選んだタイルをもう一度クリックするか、Enterキーを押すと決定します。',
  mobileHint:
    '移動操作かタイルのタップで選択を動かします。選んだタイルをもう一度タップするか、Enterキーを押すと決定します。',
  controllerHint: '方向パッドか左スティックで選択を動かします。',
  travelDesktopHint: '行き先をクリックするか、移動操作で選択を動かしてEnterキーを押します。',
  travelMobileHint: 'スワイプで選択を動かし、タップするとそこへ移動します。',
  firstPersonHint:
    '移動操作かマウスホイールで選択を動かします。クリックするか、Enterキーを押すと決定します。',
};

/**
 * The stairs entries show NetHack's own keys in brackets, < for up and > for down, next to the
 * Japanese verb.
 */
export const tileContextMenuDialog: PartialTree<typeof english.tileContextMenuDialog> = {
  goHere: 'ここへ移動',
  run: '走る',
  attack: '攻撃',
  force: 'こじ開ける',
  fire: '撃つ',
  close: '閉める',
  ascend: '上る (<)',
  descend: '下りる (>)',
};
