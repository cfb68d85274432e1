/*
 * Carries the Japanese text for the dialogs around starting, pausing and leaving a game, plus the
 * debug log viewer and the launch-time update notice. Each dialog has its own constant, so a
 * caption such as the one for quitting is repeated in each dialog that shows it. A few functions
 * insert versions, counts or a game name.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/start-dialogs';

/**
 * The saving question, the notice that saving is impossible and the warning about losing the
 * character are separate sentences, so each must make sense on its own.
 */
export const pauseMenuDialog: PartialTree<typeof english.pauseMenuDialog> = {
  saveBeforeQuit: '終了する前に保存しますか？',
  cannotSave: 'ゲームは保存できません。このブラウザーは、このサイトのデータを保存しません。',
  heroIsLost: '終了すると、キャラクターは失われます。',
  title: 'ポーズ中',
  resume: '再開',
  options: 'オプション',
  saveGame: 'ゲームを保存',
  exitToMainMenu: 'メインメニューに戻る',
  quitGame: 'ゲームを終了',
};

export const debugLogsDialog: PartialTree<typeof english.debugLogsDialog> = {
  closeLabel: 'デバッグログを閉じる',
  title: '保存済みデバッグログ',
  hint: 'ログは、隠しスイッチでデバッグログを有効にした後だけ記録されます。',
  // The text uses the arguments in reverse order: a count of 50 and a start of 101 give '101 からの
  // 50 件を表示しています。'. Swapping them would still compile if both are numbers.
  showingEntries: (count, start) => `${start} からの ${count} 件を表示しています。`,
  noneSaved: '保存済みのデバッグログはまだありません。',
  refresh: '再表示',
  clearLogs: 'ログを消去',
};

export const startupUpdateDialog: PartialTree<typeof english.startupUpdateDialog> = {
  maintenanceNotice: '更新する前にゲームを保存してください。',
  summaryAvailable: 'ゲームの更新があります。',
  summaryNone: 'ゲームの更新はありません。',
  // The version is appended unchanged; an empty value would leave only the label and its colon.
  currentVersion: (version) => `現在のバージョン: ${version}`,
  latestVersion: (version) => `最新の GitHub リリース: ${version}`,
  disableAtStartup: '今後、起動時にこの通知を表示しない。',
  disabledNotice: '起動時のリリース通知をオフにしました。オプションでいつでもオンに戻せます。',
  clientUpgradeRequired: 'この更新には、新しいバージョンのクライアントが必要です。',
  progressTitle: '更新をダウンロード中',
  canceling: 'キャンセル中...',
  noActiveTransfer: '実行中のダウンロードはありません。',
  waitingForUpdater: '更新プログラムを待機中...',
  pendingUpdates: '未適用の更新',
  payloadAvailable: '更新をダウンロードできます。',
  downloadUpdates: '更新をダウンロード',
  hideDetails: '詳細を隠す',
  moreDetails: '詳細を表示',
  cancelDownload: 'ダウンロードをキャンセル',
};

export const startupDialog: PartialTree<typeof english.startupDialog> = {
  chooseVariant: 'NetHack の種類を選択:',
  // The argument is the game being replaced, not the small dungeon itself.
  smallDungeon: (game) => `${game} の代わりに小さなダンジョンで遊びます。`,
  gameSaved: 'ゲームを保存しました。',
  falseColours:
    'このブラウザーは描いた画像をページから読めないようにしているため、マップが色の縞模様になります。アドレスバーの画像アイコンから許可して、ページを再読み込みしてください。',
  options: 'Vorlith オプション',
  quitGame: 'ゲームを終了',
  chooseSetup: 'キャラクターの決め方を選択:',
  randomCharacter: 'ランダムなキャラクター',
  createCharacter: 'キャラクターを作成',
  loadGame: 'ゲームを再開',
  selectSavedGame: 'セーブデータを選択:',
  enterRandomName: 'ランダムなキャラクターの名前を入力:',
  createCharacterPrompt: 'キャラクターを作成:',
  name: '名前',
  role: '職業',
  race: '種族',
  gender: '性別',
  alignment: '属性',
  startGame: 'ゲームを開始',
};

/**
 * Both entries share the same wording, since closing this dialog and pressing its button are
 * described as the same action; change them together.
 */
export const runtimeStartErrorDialog: PartialTree<typeof english.runtimeStartErrorDialog> = {
  closeLabel: 'メインメニューに戻る',
  returnToMainMenu: 'メインメニューに戻る',
};

export const newGamePromptDialog: PartialTree<typeof english.newGamePromptDialog> = {
  closeLabel: '新しいゲームの確認を閉じる',
  title: 'メインメニューに戻りますか？',
  reasonFallback: 'ゲームオーバー',
};
