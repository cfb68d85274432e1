/*
 * Provides the Japanese text for controller support: bindable actions, button and axis names,
 * binding slots and on-screen hints. Actions are keyed by identifiers such as `dpad_up`, while
 * physical inputs are keyed by their numeric index, so the two sets can be combined freely when a
 * binding is shown. Fallback functions produce a generic name for an input from its index.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/controller';

/**
 * Action names and input names overlap in wording but not in role: `actions.dpad_up` names what is
 * done, `buttonLabels` 12 the button pressed, and both read the same in Japanese. Button keys 4 to
 * 15 and axis keys 0 to 3 follow the standard gamepad layout of the browser's Gamepad API, so the
 * numbers must not be renumbered. Buttons 0 to 3 have no entry in `buttonLabels`. Many
 * descriptions cover two or three situations at once, such as the overhead view, first person and
 * dialogs.
 */
export const controller: PartialTree<typeof english.controller> = {
  unbound: '未割り当て',
  // Names an axis by its raw index, for example 5 gives "軸 5"; only 0 to 3 have proper names in
  // `axisLabels`.
  axisFallback: (axis) => `軸 ${axis}`,
  // Names a button by its raw index, with no shift to counting from 1: 16 gives "ボタン 16". This
  // matches the numbering of the keys in `buttonLabels`.
  buttonFallback: (button) => `ボタン ${button}`,
  // Takes a zero-based index and shows it counted from 1, so index 0 reads "スロット 1". Passing an
  // already shifted number would put every label one too high.
  slotLabel: (index) => `スロット ${index + 1}`,
  listening: '入力待機中...',
  clear: '解除',
  // Japanese needs no plural, so one form serves both 1 and 2. For zero, `noControllerDetected`
  // gives a more natural sentence than "0 個".
  controllerDetected: (count) => `${count} 個のコントローラーを検出しました。`,
  noControllerDetected: 'コントローラーが見つかりません。',
  groups: {
    movement: '移動',
    lookAndCamera: '視点とカメラ',
    actions: 'アクション',
    dialogs: 'ダイアログ',
    system: 'システム',
  },
  actions: {
    dpad_up: {
      label: '方向パッド上',
      description: '上へ 1 歩進みます。ダイアログでは選択を上に動かします。',
    },
    dpad_down: {
      label: '方向パッド下',
      description: '下へ 1 歩進みます。ダイアログでは選択を下に動かします。',
    },
    dpad_left: {
      label: '方向パッド左',
      description: '左へ 1 歩進みます。ダイアログでは選択を左に動かします。',
    },
    dpad_right: {
      label: '方向パッド右',
      description: '右へ 1 歩進みます。ダイアログでは選択を右に動かします。',
    },
    left_stick_up: {
      label: '左スティック上',
      description: '次の一歩を上に向け、決定で進みます。一人称モードでは前に歩きます。',
    },
    left_stick_down: {
      label: '左スティック下',
      description: '次の一歩を下に向け、決定で進みます。一人称モードでは後ろに歩きます。',
    },
    left_stick_left: {
      label: '左スティック左',
      description: '次の一歩を左に向け、決定で進みます。一人称モードでは左に歩きます。',
    },
    left_stick_right: {
      label: '左スティック右',
      description: '次の一歩を右に向け、決定で進みます。一人称モードでは右に歩きます。',
    },
    right_stick_up: {
      label: '右スティック上',
      description: 'カメラを上に動かします。一人称モードでは上を向きます。',
    },
    right_stick_down: {
      label: '右スティック下',
      description: 'カメラを下に動かします。一人称モードでは下を向きます。',
    },
    right_stick_left: {
      label: '右スティック左',
      description: 'カメラを左に動かします。一人称モードでは左を向きます。',
    },
    right_stick_right: {
      label: '右スティック右',
      description: 'カメラを右に動かします。一人称モードでは右を向きます。',
    },
    confirm: {
      label: '決定 / クリック',
      description: '狙った方向へ進むか、今いるタイルで行動します。ダイアログではクリックします。',
    },
    search: {
      label: '探す',
      description: '周りのタイルを 1 ターンかけて探します。ダイアログでは決定ボタンへ移動します。',
    },
    cancel_or_context: {
      label: 'キャンセル / コンテキスト',
      description: '狙ったタイルの操作メニューを開きます。ダイアログでは前に戻ります。',
    },
    action_menu: {
      label: 'アクションメニュー',
      description: 'アクションホイールを開閉します。',
    },
    run_modifier: {
      label: '走る',
      description: '押している間は移動方向へ走り、カメラも速く動きます。',
    },
    zoom_in: {
      label: 'ズーム（長押し）',
      description: '押しながら、左スティックでズームし、右スティックでカメラを回します。',
    },
    recenter_camera: {
      label: 'カメラを中央に戻す',
      description: 'キャラクターがカメラの中央に来るようにします。',
    },
    toggle_large_minimap: {
      label: 'ミニマップの大小切り替え',
      description: '小さいミニマップと大きいミニマップを切り替えます。',
    },
    pause_menu: {
      label: 'ポーズメニュー',
      description: 'ポーズメニューを開きます。ダイアログでは前に戻ります。',
    },
    open_inventory: {
      label: 'インベントリ',
      description: 'インベントリを開閉します。',
    },
    open_character: {
      label: 'キャラクターシート',
      description: 'キャラクターシートを開きます。',
    },
  },
  hints: {
    choose: '選ぶ',
    mark: '印を付ける',
    amount: '個数',
    turnPage: 'ページ切り替え',
    goOn: '続ける',
    // Puts the button's text in double quotes before the verb, so 'はい' gives "はい" in quotes
    // followed by "へ移動". The text should be the one displayed on the button, or the hint will not
    // match the screen.
    goTo: (button) => `"${button}" へ移動`,
  },
  buttonLabels: {
    4: '左バンパー',
    5: '右バンパー',
    6: '左トリガー',
    7: '右トリガー',
    8: '戻る / View',
    9: 'Start / Menu',
    10: '左スティック押し込み',
    11: '右スティック押し込み',
    12: '方向パッド上',
    13: '方向パッド下',
    14: '方向パッド左',
    15: '方向パッド右',
  },
  axisLabels: {
    0: '左スティック X',
    1: '左スティック Y',
    2: '右スティック X',
    3: '右スティック Y',
  },
  directions: {
    leftStickLeft: '左スティック左',
    leftStickRight: '左スティック右',
    leftStickUp: '左スティック上',
    leftStickDown: '左スティック下',
    rightStickLeft: '右スティック左',
    rightStickRight: '右スティック右',
    rightStickUp: '右スティック上',
    rightStickDown: '右スティック下',
  },
};
