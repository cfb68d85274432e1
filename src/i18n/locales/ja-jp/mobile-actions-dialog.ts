/*
 * Supplies the Japanese text of the mobile actions dialog as one constant object of plain strings,
 * with no functions and no state. Both imports are type-only, so they vanish at compile time and
 * this module loads no English text at runtime. Short labels sit at the top level, and a nested
 * map pairs a name and a description with each wizard command key.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/mobile-actions-dialog';

/**
 * Only the values are text to translate; keys such as levelchange or wizwish must match the
 * English object, whose type this constant is built from. The fallback description names no
 * command, so it reads correctly for a command that has no details of its own. The panic
 * description tells the player that the current game ends, a consequence the short name alone does
 * not reveal, so keep it when rewording.
 */
export const mobileActionsDialog: PartialTree<typeof english.mobileActionsDialog> = {
  extendedCommands: '拡張コマンド',
  commonCommands: 'よく使うコマンド',
  allCommands: 'すべてのコマンド',
  actions: '行動',
  menu: 'メニュー',
  close: '閉じる',
  wizardCommands: 'ウィザードコマンド',
  wizard: 'ウィザード',
  wizardCommandFallbackDescription: 'ウィザードモード専用のデバッグコマンドを実行します。',
  repeat: '繰り返し',
  character: 'キャラ',
  inventory: '持ち物',
  log: 'ログ',
  pickUp: '拾う',
  search: '探す',
  closeMessageLog: 'メッセージログを閉じる',
  wizardCommandDetails: {
    levelchange: {
      name: 'レベル変更',
      description: 'キャラクターの経験レベルを変えます。',
    },
    lightsources: {
      name: '光源',
      description: '動く光源を表示します。',
    },
    migratemons: {
      name: '移動中のモンスター',
      description: '階から階へ移動しているモンスターを表示します。',
    },
    panic: {
      name: 'パニックのテスト',
      description: 'パニック処理を試し、このゲームを終了します。',
    },
    polyself: {
      name: '自分の変身',
      description: 'キャラクターの姿を変えます。',
    },
    seenv: {
      name: '見えた方向',
      description: '見えた方向のデバッグ地図を表示します。',
    },
    stats: {
      name: 'メモリ統計',
      description: 'ランタイムのメモリ統計を表示します。',
    },
    timeout: {
      name: 'タイマー一覧',
      description: '時間制限のある効果と特性を表示します。',
    },
    vanquished: {
      name: '倒したモンスター',
      description: '死んだモンスターの数を表示します。',
    },
    vision: {
      name: '視界データ',
      description: '現在の視界の配列を表示します。',
    },
    wizbury: {
      name: '周囲の物を埋める',
      description: '3x3 の範囲で、床にある物を埋めます。',
    },
    wizdetect: {
      name: '隠れた物を探知',
      description: 'キャラクターの近くに隠れた物を明らかにします。',
    },
    wizgenesis: {
      name: 'モンスターを作成',
      description: '名前か種類を指定してモンスターを作ります。',
    },
    wizidentify: {
      name: '持ち物を識別',
      description: 'すべての持ち物を識別します。',
    },
    wizintrinsic: {
      name: '特性の設定',
      description: '時間制限のある特性を選んで変えます。',
    },
    wizlevelport: {
      name: '階のテレポート',
      description: '別の階や分岐へテレポートします。',
    },
    wizmakemap: {
      name: '階の作り直し',
      description: '現在の階をもう一度生成します。',
    },
    wizmap: {
      name: '階の地図',
      description: '階の地図と罠を明らかにします。',
    },
    wizrumorcheck: {
      name: '噂の確認',
      description: '本当の噂と嘘の噂のファイルを確認します。',
    },
    wizsmell: {
      name: 'モンスターの匂い',
      description: '選んだモンスターの匂いを嗅ぎます。',
    },
    wizwhere: {
      name: '特別な階',
      description: '特別な階がどこにあるかを表示します。',
    },
    wizwish: {
      name: '願い',
      description: 'アイテム、罠、地形を作ります。',
    },
    wmode: {
      name: '壁モード',
      description: '壁モードのデバッグデータを表示します。',
    },
  },
};
