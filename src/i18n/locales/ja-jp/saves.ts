/*
 * Provides the Japanese text for listing, loading, overwriting and deleting saved games, including
 * the warnings about storage and unreadable data. Functions insert names, dates and failure
 * reasons exactly as given.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/saves';

export const saves: PartialTree<typeof english.saves> = {
  sections: {
    manual: '手動セーブ',
    autosave: 'オートセーブ',
  },
  deleteTitle: 'セーブデータを削除しますか？',
  deleteMessage: (name) => `${name} を本当に削除しますか？`,
  overwriteTitle: 'セーブデータを上書きしますか？',
  overwriteMessage: (name) =>
    `"${name}" という名前のセーブデータがすでにあります。新しいキャラクターで上書きしますか？`,
  loadExisting: 'セーブデータを読み込む',
  tryAgain: '再試行',
  openElsewhere: {
    title: (build) => `${build} は別の場所で開かれています`,
    // A null, undefined or empty heroName falls back to the generic word without quotes. 'Aki'
    // yields '"Aki" は、…', the space being part of the named branch only.
    message: (heroName) =>
      `${heroName ? `"${heroName}" ` : 'キャラクター'}は、このブラウザーの別のタブかウィンドウでプレイ中です。そちらで続けるか、先にそのゲームを終了してください。`,
  },
  keep: {
    title: 'キャラクターを残すために',
    message:
      'キャラクターはこのブラウザーに保存されており、ディスクの空きが減ると削除されることがあります。このあと、サイトがデータを永続的に保存してよいかをブラウザーが確認します。許可すれば削除されません。',
    confirm: '続ける',
    decline: '許可しない',
  },
  unreadable: {
    title: 'セーブデータを読み込めませんでした',
    message: (reason) =>
      `新しいキャラクターで以前のデータが上書きされるおそれがあるため、ゲームを始めませんでした。理由: ${reason}`,
    listNote: (reason) => `一部のセーブデータを読み込めませんでした: ${reason}`,
  },
  loading: 'セーブデータを読み込み中...',
  noneFound: 'セーブデータが見つかりません。',
  // The date is inserted as it arrives, so it must already be formatted for display.
  savedAt: (date) => `保存日時: ${date}`,
  damaged: '破損しています',
};
