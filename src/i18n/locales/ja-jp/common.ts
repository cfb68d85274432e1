/*
 * Supplies short Japanese words for buttons and states that recur across the interface, such as
 * confirm, cancel and off.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/common';

/**
 * These words are not tied to one screen, so they should stay neutral. The product name and 'FPS'
 * are left in Latin letters.
 */
export const common: PartialTree<typeof english.common> = {
  appName: 'Vorlith',
  confirm: '決定',
  cancel: 'キャンセル',
  close: '閉じる',
  back: '戻る',
  yes: 'はい',
  no: 'いいえ',
  delete: '削除',
  edit: '編集',
  done: '完了',
  resetToDefaults: 'デフォルトに戻す',
  later: '後で',
  checking: '確認中...',
  downloading: 'ダウンロード中...',
  canceling: 'キャンセル中...',
  none: 'なし',
  off: 'オフ',
  normal: '通常',
  fps: 'FPS',
};
