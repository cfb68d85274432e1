/*
 * Gives the Japanese messages for a game that fails to start, stops or cannot write its files. The
 * first table maps a failure key to a title and an explanation and adds the buttons for going on;
 * the second covers progress that is still unsaved. Several messages tell the player what became
 * of the save data, so they must stay true to what the game does.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/game-failures';

/**
 * The explanations differ on purpose about what is lost. `files_unreadable` says the game was not
 * started so that nothing gets overwritten, `crashed` admits that progress after the last
 * checkpoint is gone, and `left_unwritten` says earlier saves remain. Do not copy one explanation
 * to another key without checking that its promise holds there.
 */
export const gameFailureDialog: PartialTree<typeof english.gameFailureDialog> = {
  failures: {
    not_started: {
      title: 'NetHack を起動できませんでした。',
      explanation: 'セーブデータは元のままです。',
    },
    no_graphics: {
      title: 'このブラウザーでは 3D グラフィックスを表示できません。',
      explanation:
        'ブラウザーの設定でハードウェアアクセラレーションを有効にし、ブラウザーを再起動してください。セーブデータは元のままです。',
    },
    page_outdated: {
      title: 'Vorlith が更新されました。',
      explanation:
        'このページを開いている間にサイトが更新されました。ページを再読み込みするとプレイできます。セーブデータは元のままです。',
    },
    not_answering: {
      title: 'ゲームが応答しません。',
      explanation: '回線が遅い場合は、そのままお待ちください。データがそろいしだい自動で始まります。',
    },
    storage_refused: {
      title: 'このブラウザーは、このサイトのデータを保存しません。',
      explanation:
        'ページを閉じるとキャラクターが失われてしまいます。このページにサイトデータの保存を許可するか、プライベートウィンドウを閉じてから、もう一度お試しください。',
    },
    files_unreadable: {
      title: 'セーブデータを読み込めませんでした。',
      explanation: '上書きを防ぐため、ゲームは始めていません。セーブデータは元のままです。',
    },
    save_damaged: {
      title: 'このセーブデータは読み込めません。',
      explanation: 'ファイルはそのまま残してあります。',
    },
    crashed: {
      title: 'ゲームが異常終了しました。',
      explanation: '最後のチェックポイントより後の進行は失われました。',
    },
    left_unwritten: {
      title: 'ゲームの最後の部分を保存できませんでした。',
      explanation: 'それより前に保存した分は残っています。',
    },
  },
  // The text follows the Japanese label unchanged, so a technical message in English stays in
  // English.
  reason: (text) => `理由: ${text}`,
  tryAgain: '再試行',
  pageBroken: 'このページで問題が発生しました。',
  reloadPage: 'ページを再読み込み',
  playWithoutSaving: '保存せずにプレイ',
  backToSaves: 'セーブデータ一覧に戻る',
  continueFromCheckpoint: '最後のチェックポイントから続ける',
};

/**
 * A full disk gets its own message because the player can act on it by freeing space.
 * `stillInMemory` limits its promise to the time the page stays open, and `leaveWithoutSaving` is
 * the choice that gives the unsaved part up.
 */
export const unwrittenFilesDialog: PartialTree<typeof english.unwrittenFilesDialog> = {
  title: 'ゲームが保存されていません',
  storageFull: '保存する空き容量がありません。この端末の容量を空けてから、もう一度お試しください。',
  // Used for causes other than lack of space; the browser's reason is appended as received,
  // without translation.
  otherReason: (reason) => `ブラウザーが保存できませんでした: ${reason}`,
  stillInMemory: 'このページを開いている間は、何も失われません。',
  tryAgain: '再試行',
  trying: '再試行中...',
  playOn: 'プレイを続ける',
  leaveWithoutSaving: '保存せずに終了',
  notice: '未保存',
};
