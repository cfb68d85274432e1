/*
 * Holds the Chinese texts for the form that sets NetHack options before a new game. The accordion
 * group labels the section as a whole. The options group has an entry for each setting, with a
 * label, a description and, where the setting needs them, a placeholder or a nested group that
 * names its choices. Only what the player reads is translated: the keys identify settings and
 * choices and are shared with the English table. A merge goes down through these levels, so a
 * setting or a single choice that is absent here keeps its English text.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/startup-init-options';

/**
 * Keys such as number_pad and pickup_burden are NetHack's own option names, and short ones such as
 * u, b or f stand for choices, so renaming one detaches its text from the setting. Text in
 * backticks, such as `number_pad:1` or `!tutorial`, is option syntax and stays literal. So do the
 * placeholders for symbols and for paranoid_confirmation, which show what the player can type: a
 * translated "confirm quit attack pray" would suggest words that NetHack does not know. The burden
 * labels repeat their letter, as in "负重 (b)". A leaf that reads the same as in English has to be
 * listed in the fixture of the translation test, or that test fails.
 */
export const startupInitOptions: PartialTree<typeof english.startupInitOptions> = {
  accordion: {
    summary: '初始选项（可选）',
    description: '选择新游戏开始时使用的 NetHack `OPTIONS`。',
    resetToDefaults: '恢复默认值',
  },
  options: {
    playmode: {
      label: '游戏模式',
      description:
        '探索模式允许你拒绝死亡，但成绩不会进入排行榜。巫师模式（`playmode:debug`）增加 NetHack 调试命令。',
      options: {
        normal: '普通',
        explore: '探索',
        debug: '巫师/调试',
      },
    },
    tutorial: {
      label: '教程',
      description: '从教程关卡开始。关闭（`!tutorial`）则直接从地牢开始。',
    },
    number_pad: {
      label: '移动键',
      description: '用小键盘数字（`number_pad:1`）或 hjkl/yubn（`number_pad:0`）移动。',
      options: {
        numeric: '小键盘',
        vi: 'vi 键位',
      },
    },
    autopickup: {
      label: '自动拾取',
      description: '走过时自动捡起下面所选种类的物品。',
    },
    pickup_types: {
      label: '拾取种类',
      description: '用 NetHack 符号列出要捡起的物品种类，例如 `$"=/!?+`。留空则捡起所有种类。',
      placeholder: '$"=/!?+',
    },
    pickup_thrown: {
      label: '捡回投出的物品',
      description: '也捡起你投出的物品，不论种类。',
    },
    pickup_burden: {
      label: '拾取负重上限',
      description: '如果捡起物品会让负重超过这一级，先询问你。',
      options: {
        u: '无负担 (u)',
        b: '负重 (b)',
        s: '吃力 (s)',
        n: '重压 (n)',
        t: '过重 (t)',
        l: '超载 (l)',
      },
    },
    pile_limit: {
      label: '物品堆上限',
      description: '脚下的物品少于这个数量时才逐一列出。0 表示始终列出。',
    },
    autoquiver: {
      label: '自动补充箭袋',
      description: '发射时如果箭袋是空的，自动装入合适的投射物。',
    },
    autoopen: {
      label: '走动开门',
      description: '走向关着的门时把门打开。',
    },
    autodig: {
      label: '走动挖掘',
      description: '手持挖掘工具走向墙壁时自动挖掘。',
    },
    cmdassist: {
      label: '命令帮助',
      description: '解释常见的错误，例如按错方向键。',
    },
    confirm: {
      label: '攻击确认',
      description: '攻击和平的怪物之前先询问。',
    },
    safe_pet: {
      label: '保护宠物',
      description: '绝不攻击你看得见的宠物。',
    },
    help: {
      label: '提供更多信息',
      description: '查看某个东西时，询问是否显示游戏知道的其他信息。',
    },
    legacy: {
      label: '开场故事',
      description: '游戏开始时讲述你踏上旅程的缘由。',
    },
    rest_on_space: {
      label: '空格键休息',
      description: '按空格键休息一回合。',
    },
    pushweapon: {
      label: '保留上一件武器',
      description: '手持新武器时，把旧武器设为备用武器。',
    },
    extmenu: {
      label: '扩展命令菜单',
      description: '从菜单中选择扩展命令，不必输入。',
    },
    fixinv: {
      label: '固定物品字母',
      description: '其他物品离开背包后，每件物品的字母保持不变。',
    },
    implicit_uncursed: {
      label: '隐藏“uncursed”',
      description: '不言自明时，省略“uncursed”一词。',
    },
    mention_walls: {
      label: '撞墙提示',
      description: '走向墙壁时显示一条消息。',
    },
    sortloot: {
      label: '物品列表排序',
      description: '选择哪些物品列表按名称排序。',
      options: {
        f: '所有列表',
        l: '仅拾取列表',
        n: '无',
      },
    },
    sortpack: {
      label: '整理物品栏',
      description: '把背包里的物品按种类分组。',
    },
    msghistory: {
      label: '消息历史',
      description: '设置 NetHack 保留多少条过去的消息。',
    },
    dogname: {
      label: '狗的名字',
      description: '给开局时带着的狗起名。留空则使用默认值。',
      placeholder: 'Fido',
    },
    catname: {
      label: '猫的名字',
      description: '给开局时带着的猫起名。留空则使用默认值。',
      placeholder: 'Morris',
    },
    horsename: {
      label: '马的名字',
      description: '给开局时带着的马起名。留空则使用默认值。',
      placeholder: 'Silver',
    },
    pettype: {
      label: '初始宠物',
      description: '选择开局时带着的宠物。有些职业总是带着自己的宠物。',
      options: {
        default: '游戏默认',
        cat: '猫',
        dog: '狗',
        horse: '马',
        none: '不带宠物',
      },
    },
    fruit: {
      label: '最喜欢的水果',
      description: '给一种会在地牢里出现的水果起名。留空则使用默认值。',
      placeholder: 'slime mold',
    },
    packorder: {
      label: '背包顺序',
      description: '用 NetHack 符号按物品栏的显示顺序列出物品种类。留空则使用默认值。',
      placeholder: '")[%?+/=!(*0_`',
    },
    paranoid_confirmation: {
      label: '额外确认',
      description: '写出需要额外确认的危险操作，用空格分隔。',
      placeholder: 'confirm quit attack pray',
    },
    hilite_pet: {
      label: '突出显示宠物',
      description: '用爱心标记宠物，在终端显示模式中则用反色（`hilite_pet`）。',
    },
    hilite_pile: {
      label: '突出显示物品堆',
      description: '在终端显示模式中用反色显示物品堆（`hilite_pile`）。',
    },
    use_inverse: {
      label: '反色突出显示',
      description: '在终端显示模式中用反色显示感知到但看不见的怪物（`use_inverse`）。',
    },
    symset: {
      label: '符号集',
      description:
        'NetHack 用于地图字形的符号集（`symset`）。IBMgraphics 和 DECgraphics 在 ASCII 和终端显示模式中用线条字符画墙。',
      options: {
        default: '默认（普通 ASCII）',
        ibm: 'IBMgraphics',
        dec: 'DECgraphics',
      },
    },
    sparkle: {
      label: '闪光',
      description: '生物抵抗魔法时显示闪光。',
    },
    standout: {
      label: '突出怪物/More',
      description: '用粗体显示怪物和 --More-- 提示。',
    },
    tombstone: {
      label: '墓碑',
      description: '死亡时显示墓碑。',
    },
    verbose: {
      label: '详细消息',
      description: '用更多文字描述事件。',
    },
  },
};
