/*
 * Describes in Japanese the NetHack options that can be set before a new game. One part labels the
 * collapsible panel, and the other maps each option key to a label and a description. Options with
 * a fixed set of choices also carry a nested options map from choice key to caption. Nothing here
 * sets or validates a value; the object only explains them.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/startup-init-options';

/**
 * Backticks inside these single-quoted strings are ordinary characters, so the dollar sign in the
 * pickup_types example is never interpolated; turning that string into a template literal would
 * need escaping. Choice keys are local to their option: n is one burden level under pickup_burden
 * but 'none' under sortloot. Blank input differs too: pickup_types then means every kind, while
 * the pet names and fruit fall back to a default. For pile_limit the text says 'fewer than', so
 * with 5 a pile of 4 is listed and a pile of 5 is not, while 0 always lists.
 */
export const startupInitOptions: PartialTree<typeof english.startupInitOptions> = {
  accordion: {
    summary: '開始時のオプション（任意）',
    description: '新しいゲームを始めるときの NetHack の `OPTIONS` を選びます。',
    resetToDefaults: 'デフォルトに戻す',
  },
  options: {
    playmode: {
      label: 'プレイモード',
      description:
        '探検モードでは死を拒めますが、ハイスコアには残りません。Wizard モード (`playmode:debug`) では、NetHack のデバッグコマンドも使えます。',
      options: {
        normal: '通常',
        explore: '探検',
        debug: 'Wizard / Debug',
      },
    },
    tutorial: {
      label: 'チュートリアル',
      description: 'チュートリアルの階から始めます。オフ (`!tutorial`) にすると、すぐに迷宮から始まります。',
    },
    number_pad: {
      label: '移動キー',
      description: 'テンキーの数字 (`number_pad:1`) か、hjkl / yubn (`number_pad:0`) で移動します。',
      options: {
        numeric: 'テンキー',
        vi: 'vi キー',
      },
    },
    autopickup: {
      label: '自動で拾う',
      description: '下の pickup types で選んだ種類のアイテムを、上を歩くだけで拾います。',
    },
    pickup_types: {
      label: '拾う種類',
      description:
        '拾うアイテムの種類を NetHack の記号で並べます。例: `$"=/!?+`。空欄にすると、すべての種類を拾います。',
    },
    pickup_thrown: {
      label: '投げた物を拾う',
      description: '自分で投げた物も、種類に関係なく拾います。',
    },
    pickup_burden: {
      label: '拾うときの重さの上限',
      description: '拾うとこれより重い状態になるアイテムは、拾う前に確認します。',
      options: {
        u: '負担なし (u)',
        b: 'よろめき (b)',
        s: '圧迫 (s)',
        n: '限界 (n)',
        t: '荷重 (t)',
        l: '超過 (l)',
      },
    },
    pile_limit: {
      label: '足元の一覧の上限',
      description: '足元のアイテムがこの数より少ないときだけ、一覧を表示します。0 ならいつも表示します。',
    },
    autoquiver: {
      label: '矢筒を自動で補充',
      description: '矢筒が空のまま撃とうとすると、適した飛び道具を入れます。',
    },
    autoopen: {
      label: '歩いて扉を開ける',
      description: '閉じた扉に向かって歩くと、扉を開けます。',
    },
    autodig: {
      label: '歩いて掘る',
      description: '掘る道具を構えて壁に向かって歩くと、壁を掘ります。',
    },
    cmdassist: {
      label: 'コマンドの補助',
      description: '方向キーの間違いなど、よくあるミスを説明します。',
    },
    confirm: {
      label: '攻撃の確認',
      description: '友好的なモンスターを攻撃する前に確認します。',
    },
    safe_pet: {
      label: 'ペットを守る',
      description: '見えているペットは攻撃しません。',
    },
    help: {
      label: '詳しい情報の案内',
      description: '何かを調べたとき、ほかに分かる情報も見るかどうかを尋ねます。',
    },
    legacy: {
      label: '冒頭の物語',
      description: 'ゲームの初めに、旅立ちのいきさつを語ります。',
    },
    rest_on_space: {
      label: 'Space で休む',
      description: 'Space キーで 1 ターン休みます。',
    },
    pushweapon: {
      label: '前の武器を予備にする',
      description: '新しい武器を構えると、それまでの武器が予備の武器になります。',
    },
    extmenu: {
      label: '拡張コマンドのメニュー',
      description: '拡張コマンドを、打ち込む代わりにメニューから選びます。',
    },
    fixinv: {
      label: '持ち物の文字を固定',
      description: 'ほかの物を手放しても、それぞれの持ち物の文字が変わりません。',
    },
    implicit_uncursed: {
      label: "'uncursed' を省略",
      description: "言わなくても分かるときは、'uncursed' という語を省きます。",
    },
    mention_walls: {
      label: '壁の知らせ',
      description: '壁に向かって歩くと、メッセージを表示します。',
    },
    sortloot: {
      label: 'アイテム一覧の並べ替え',
      description: '名前順に並べるアイテム一覧を選びます。',
      options: {
        f: 'すべての一覧',
        l: '拾うときの一覧のみ',
        n: 'なし',
      },
    },
    sortpack: {
      label: 'インベントリの整理',
      description: '持ち物を種類ごとにまとめます。',
    },
    msghistory: {
      label: 'メッセージの履歴',
      description: 'NetHack が残しておく過去のメッセージの数を決めます。',
    },
    dogname: {
      label: '犬の名前',
      description: '最初に連れている犬の名前です。空欄にすると既定の名前になります。',
    },
    catname: {
      label: '猫の名前',
      description: '最初に連れている猫の名前です。空欄にすると既定の名前になります。',
    },
    horsename: {
      label: '馬の名前',
      description: '最初に連れている馬の名前です。空欄にすると既定の名前になります。',
    },
    pettype: {
      label: '最初のペット',
      description: '最初に連れていくペットを選びます。ペットが決まっている職業もあります。',
      options: {
        default: 'ゲームのデフォルト',
        cat: '猫',
        dog: '犬',
        horse: '馬',
        none: 'ペットなし',
      },
    },
    fruit: {
      label: '好きな果物',
      description: '迷宮で見つかる果物の名前です。空欄にすると既定の名前になります。',
    },
    packorder: {
      label: '持ち物の並び順',
      description:
        'インベントリに並べたい順に、アイテムの種類を NetHack の記号で書きます。空欄にすると既定の順になります。',
    },
    paranoid_confirmation: {
      label: '念入りな確認',
      description: '念入りに確認してほしい危険な行動を、空白で区切って書きます。',
    },
    hilite_pet: {
      label: 'ペットを強調',
      description: 'ペットにハートを付けます。ターミナル表示モードでは色を反転します (`hilite_pet`)。',
    },
    hilite_pile: {
      label: 'アイテムの山を強調',
      description: 'ターミナル表示モードで、重なったアイテムの色を反転します (`hilite_pile`)。',
    },
    use_inverse: {
      label: '反転で強調',
      description:
        'ターミナル表示モードで、見えないけれど感じ取ったモンスターの色を反転します (`use_inverse`)。',
    },
    symset: {
      label: 'シンボルセット',
      description:
        '地図のグリフに使う NetHack のシンボルセット (`symset`) です。IBMgraphics と DECgraphics は、ASCII 表示モードとターミナル表示モードで壁を罫線文字で描きます。',
      options: {
        default: 'デフォルト（普通の ASCII）',
        ibm: 'IBMgraphics',
        dec: 'DECgraphics',
      },
    },
    sparkle: {
      label: '魔法のきらめき',
      description: '誰かが魔法に抵抗すると、きらめきを表示します。',
    },
    standout: {
      label: 'モンスター / More を強調',
      description: 'モンスターと --More-- の表示を太字にします。',
    },
    tombstone: {
      label: '墓石',
      description: '死んだときに墓石を表示します。',
    },
    verbose: {
      label: '詳しいメッセージ',
      description: '出来事をより詳しい言葉で伝えます。',
    },
  },
};
