/*
 * Contains the Japanese names and explanations for the client's settings screen. The `config` part
 * mixes flat strings for group headings, section headings and safe zone previews with one nested
 * entry per setting, while `tabs` names the pages of the screen. A setting entry carries a label
 * and a description, and those with a fixed set of choices add an `options` map from choice key to
 * displayed text. The table holds wording only: defaults, ranges and the behaviour described are
 * not set here, so a change in what a setting does needs its description updated too.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/client-options';

/**
 * Some texts lean on others. The descriptions of `inventoryTileOnlyMotion` and
 * `inventoryFixedTileSize` quote the label of `reduceInventoryMotion` word for word, the first
 * applying when that setting is off and the second when it is on, so renaming it means editing all
 * three. `overrideNh5DarkCorridorWallTiles` speaks of the settings below it, which holds only
 * while the dark wall tile and colour settings are displayed under it. Under `options`, translate
 * the values and leave the keys, since keys such as `veryLow` or `fxaa` identify the choice.
 * 'English' stays in its own language so its speakers can recognise it.
 */
export const clientOptions: PartialTree<typeof english.clientOptions> = {
  config: {
    groupControls: '操作',
    groupInterface: 'インターフェース',
    groupSound: 'サウンド',
    groupMobileControls: 'モバイル操作',
    groupCombat: '戦闘',
    groupCompatibility: '互換性',
    sectionControlsController: 'コントローラー',
    sectionControlsLook: '視点',
    sectionControlsMovement: '移動',
    sectionDisplayCamera: 'カメラ',
    sectionDisplayGraphics: 'グラフィック',
    sectionDisplayInterface: 'インターフェース',
    sectionDisplayMessages: 'メッセージ',
    sectionMobileSafeZone: 'セーフエリア',
    sectionDisplayMinimap: 'ミニマップ',
    sectionDisplayInventory: 'インベントリ',
    sectionCombatBlood: '血の表現',
    manualMobileBottomSafeZonePreview: '下のセーフエリア',
    manualMobileRightSafeZonePreview: '右のセーフエリア',
    controllerEnabled: {
      label: 'コントローラーを有効化',
      description: 'ゲームとダイアログをコントローラーで操作します。',
    },
    invertLookYAxis: {
      label: '上下の視点操作を反転',
      description: 'マウスとタッチで視点を動かすときの上下を逆にします。',
    },
    fpsLookSensitivityX: {
      label: '左右の視点感度',
      description: '一人称視点が左右に回る速さを決めます。',
    },
    fpsLookSensitivityY: {
      label: '上下の視点感度',
      description: '一人称視点が上下に動く速さを決めます。',
    },
    snapCameraYawToNearest45: {
      label: 'カメラを 45 度単位でそろえる',
      description: '手を離すと、見下ろしカメラが最も近い 45 度単位の向きにそろいます。',
    },
    cameraRelativeMovement: {
      label: 'カメラ基準の移動',
      description: '移動キーとスワイプの向きを見下ろしカメラに合わせ、上がいつも画面の奥になるようにします。',
    },
    fpsWasdKeyboardMovementEnabled: {
      label: 'WASD キーで移動',
      description:
        '一人称モードで W、A、S、D を使って移動します。オフにすると、これらのキーは NetHack のコマンドになります。',
    },
    controllerFpsMoveRepeatMs: {
      label: '一人称の連続移動の間隔',
      description: '一人称モードで左スティックを倒し続けたとき、次の一歩までの時間を決めます。',
    },
    fpsMode: {
      label: '一人称モード',
      description: 'キャラクターの目で迷宮を見ます。',
    },
    fpsFlattenEntityBillboards: {
      label: 'モンスターの下の地形を寝かせる',
      description:
        '上から見ると、モンスターの下にある階段や泉、祭壇が床に寝ます。一人称では、アイテムとモンスターがまっすぐ立たず、視線の方へ傾きます。Vulture のタイルはいつも立ったままです。',
    },
    fpsHeldWeaponVisible: {
      label: 'FPS武器を表示',
      description: '一人称モードで、手に持った武器を表示します。',
    },
    showItemsUnderPlayerInOverheadTilesMode: {
      label: '足元のアイテムを表示',
      description: '見下ろし視点で、キャラクターの足元にある物を表示します。',
    },
    fpsFov: {
      label: '視野角',
      description: '一人称視点で見渡せる広さを決めます。',
    },
    tilesetPath: {
      label: 'タイルセット',
      description: 'タイル表示モードで使う絵柄を選びます。',
    },
    lightingEnabled: {
      label: '動的ライティング',
      description: 'キャラクターの周りを照らし、ほかの場所を暗くします。',
    },
    blockAmbientOcclusion: {
      label: 'アンビエントオクルージョン',
      description: '壁と床の境目に柔らかい影を描きます。',
    },
    brightness: {
      label: '明るさ',
      description: '迷宮を明るくしたり暗くしたりします。',
    },
    contrast: {
      label: 'コントラスト',
      description: '明るい所と暗い所の差を決めます。',
    },
    gamma: {
      label: 'ガンマ',
      description: '黒と白はそのままに、中間の明るさを上げ下げします。',
    },
    uiFontScale: {
      label: 'UI の文字サイズ',
      description: 'メニュー、ダイアログ、パネルの文字の大きさを変えます。',
    },
    animatedMovement: {
      label: '移動のアニメーション',
      description: '生き物がマスからマスへ滑らかに動きます。',
    },
    disableAnimatedTransitions: {
      label: '画面切り替えの動きを無効化',
      description: 'フェードなしで、ダイアログをすぐに開閉します。',
    },
    uiTileBackgroundRemoval: {
      label: 'アイコンの背景を除去',
      description: 'メニューとインベントリのアイコンから、タイルの背景を切り抜きます。',
    },
    desktopMessageLogWindowScale: {
      label: 'メッセージログのサイズ',
      description: 'デスクトップのメッセージログの大きさを変えます。',
    },
    liveMessageLog: {
      label: 'ライブメッセージログ',
      description: 'ゲームのメッセージを、流れていくログに表示します。',
    },
    showPersistentMobileMessageLog: {
      label: 'メッセージログを常に表示',
      description: 'プレイ中、最新のメッセージを表示し続けます。ログボタンで全体を開けます。',
    },
    rumbleEnabled: {
      label: '振動',
      description: 'ダメージを与えたときや受けたときに、短く振動します。',
    },
    manualMobileBottomSafeZoneEnabled: {
      label: 'セーフエリアを手動で設定',
      description: 'Android端末などが知らせる値を使わず、画面の端に空ける余白を自分で決めます。',
    },
    manualMobileBottomSafeZoneVerticalPx: {
      label: '下のセーフエリア（縦向き）',
      description: '縦向きのとき、画面の下に空けておく余白です。',
    },
    manualMobileBottomSafeZoneHorizontalPx: {
      label: '下のセーフエリア（横向き）',
      description: '横向きのとき、画面の下に空けておく余白です。',
    },
    manualMobileRightSafeZoneHorizontalPx: {
      label: '右のセーフエリア（横向き）',
      description: '横向きのとき、画面の右に空けておく余白です。',
    },
    liveMessageDisplayTimeMs: {
      label: 'メッセージの表示時間',
      description: '画面に浮かぶメッセージが、薄れずに見えている時間を決めます。',
    },
    liveMessageFadeOutTimeMs: {
      label: 'メッセージが消える時間',
      description: '画面に浮かぶメッセージが、薄れて消えるまでの時間を決めます。',
    },
    liveMessageLogFontScale: {
      label: '浮かぶメッセージの文字サイズ',
      description: '画面に浮かぶメッセージとメッセージログの文字の大きさを変えます。',
    },
    minimap: {
      label: 'ミニマップ',
      description: '階全体の小さな地図を表示します。',
    },
    minimapScale: {
      label: 'ミニマップのサイズ',
      description: 'ミニマップの大きさを変えます。',
    },
    reduceInventoryMotion: {
      label: 'インベントリの動きの軽減',
      description: 'ポインターに近い行を拡大せず、インベントリを静止させます。',
    },
    inventoryTileOnlyMotion: {
      label: 'アイコンのみ拡大',
      description:
        'ポインターの近くで、行全体ではなくタイルのアイコンだけを拡大します。インベントリの動きの軽減がオフのときに働きます。',
    },
    soundEnabled: {
      label: 'サウンドを有効化',
      description: '効果音を鳴らします。オフにすると、遅い端末では動作が軽くなることがあります。',
    },
    invertTouchPanningDirection: {
      label: 'ドラッグの向きを反転',
      description: 'ドラッグでカメラが動く向きを逆にします。',
    },
    damageNumbers: {
      label: 'ダメージの数値',
      description: 'ダメージと回復を、浮かび上がる数字で表示します。',
    },
    displayStatChangesAbovePlayer: {
      label: '能力値の変化',
      description: '能力値が変わると、キャラクターの頭上に表示します。',
    },
    displayXpGainsAbovePlayer: {
      label: '経験値の獲得',
      description: '経験値を得ると、キャラクターの頭上に表示します。',
    },
    tileShakeOnHit: {
      label: 'タイルの揺れ',
      description: '攻撃が当たったタイルを揺らします。',
    },
    blood: {
      label: '血',
      description: '攻撃が当たったときに血を表示します。',
    },
    bloodMist: {
      label: '血しぶき',
      description: '攻撃が当たると、血のしずくが宙に飛び散ります。',
    },
    bloodGround: {
      label: '血痕',
      description: '床に血の跡を残します。',
    },
    bloodStrength: {
      label: '血の濃さ',
      description: '血の濃さと赤さを設定します。',
    },
    bloodColorLightHex: {
      label: '明るい血の色',
      description: '新しい血痕の色を選びます。',
    },
    bloodColorDarkHex: {
      label: '暗い血の色',
      description: '濃い血痕の色を選びます。',
    },
    bloodMistColorHex: {
      label: '血しぶきの色',
      description: '宙に舞う血の色を選びます。',
    },
    bloodDetail: {
      label: '血の細かさ',
      description: '血痕をどれだけ細かく描くかを設定します。低いほど速くなります。',
      options: {
        veryLow: '非常に低い',
        low: '低い',
        medium: '普通',
        high: '高い',
      },
    },
    monsterShatter: {
      label: 'モンスターの粉砕',
      description: '倒したモンスターが粉々に砕けます。',
    },
    monsterShatterBloodBorders: {
      label: '血に染まる破片',
      description: '砕けた破片の縁を血の色で染めます。',
    },
    darkCorridorWalls367: {
      label: '暗い通路の壁を補う',
      description: "NetHack 3.6.7 と Slash'EM では描かれない、暗い通路の壁を表示します。",
    },
    overrideNh5DarkCorridorWallTiles: {
      label: 'NetHack 5.0 の暗い壁を変更',
      description: '下の設定を、NetHack 5.0 の暗い通路の壁にも使います。',
    },
    darkCorridorWallTileOverrideEnabled: {
      label: '暗い壁のタイルを変更',
      description: '暗い通路の壁を、好きなタイルで描きます。',
    },
    darkCorridorWallSolidColorOverrideEnabled: {
      label: '暗い壁の色を変更',
      description: '暗い通路の壁を、好きな色で塗ります。',
    },
    locale: {
      label: '言語',
      description: '画面に表示する言語を選びます。変更するとページが再読み込みされます。',
      options: {
        en: 'English',
      },
    },
    tilesetMode: {
      label: '表示モード',
      description: '迷宮を、3D の文字、タイルの絵、昔ながらのターミナルのどれかで表示します。',
      options: {
        ascii: 'ASCII',
        tiles: 'タイル',
        terminal: 'ターミナル',
      },
    },
    asciiColorMode: {
      label: 'ASCII の配色',
      description:
        'ASCII グリフの配色です。クラシックは暗い背景に NetHack 本来の色を使い、ペットを反転表示で目立たせます。Vorlith はこれまでどおりの表示です。',
      options: {
        vorlith: 'Vorlith',
        classic: 'クラシック',
        terminal: 'ターミナル',
      },
    },
    antialiasing: {
      label: 'アンチエイリアス',
      description: '3D 画面の輪郭を滑らかにします。FXAA は TAA より軽く動きます。',
      options: {
        taa: 'TAA',
        fxaa: 'FXAA',
      },
    },
    desktopTouchInterfaceMode: {
      label: 'デスクトップのタッチ操作',
      description: 'デスクトップにもタッチ用のボタンを、縦向きか横向きの配置で表示します。',
      options: {
        off: 'オフ',
        portrait: '縦向き',
        landscape: '横向き',
      },
    },
    minimapColorMode: {
      label: 'ミニマップの配色',
      description: 'ミニマップを Vorlith 独自の色か、NetHack のターミナルの色で表示します。',
      options: {
        vorlith: 'Vorlith',
        terminal: 'ターミナル',
      },
    },
    inventoryFixedTileSize: {
      label: 'アイコンの固定サイズ',
      description: 'インベントリの動きの軽減がオンのとき、アイコンをどの大きさで表示するかを決めます。',
      options: {
        none: 'アイコンなし',
        small: '小',
        medium: '中',
        large: '大',
      },
    },
  },
  tabs: {
    display: {
      label: '表示',
      description: '画面と表示の設定です。',
    },
    mobile: {
      label: 'モバイル',
      description: 'モバイル端末向けの画面と操作の設定です。',
    },
    controls: {
      label: '操作',
      description: 'コントローラーの割り当て、FPS モード、視点操作の設定です。',
    },
    sound: {
      label: 'サウンド',
      description: '音の出力と、動作の軽さに関わる設定です。',
    },
    combat: {
      label: '戦闘',
      description: '戦闘の手応えと見た目の設定です。',
    },
    compatibility: {
      label: '互換性',
      description: 'ランタイムの互換性と NetHack の動作の設定です。',
    },
    updates: {
      label: '更新',
      description: 'ゲームの更新を確認し、内容を見ます。',
    },
  },
};
