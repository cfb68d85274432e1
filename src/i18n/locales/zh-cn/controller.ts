/*
 * Supplies the Chinese text for controller setup: binding slots, action names with descriptions,
 * on-screen hints, and names for buttons, axes and stick directions. Buttons and axes are looked
 * up by number, actions and directions by identifier. Functions cover text that includes a number
 * or a button name. Many action descriptions hold two sentences, because the same input does one
 * thing in the dungeon and another in dialogs or first-person mode.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/controller';

/**
 * The number keys of `buttonLabels` and `axisLabels` follow the standard layout of the browser
 * Gamepad API, where 0 is the bottom face button, 12 to 15 are the directional pad and axes 0 and
 * 1 belong to the left stick. They are positions, not a list to sort or renumber: shifting one
 * entry would mislabel the buttons after it.
 */
export const controller: PartialTree<typeof english.controller> = {
  unbound: '未绑定',
  // Shows the raw axis index, so axis 4, which has no entry in `axisLabels`, reads “轴 4”.
  // `buttonFallback` treats its number the same way.
  axisFallback: (axis) => `轴 ${axis}`,
  buttonFallback: (button) => `按钮 ${button}`,
  // Turns a zero-based index into the number people read: index 0 gives “槽位 1” and index 1 gives
  // “槽位 2”. Callers must not add 1 themselves. The two fallbacks above leave their numbers as they
  // are.
  slotLabel: (index) => `槽位 ${index + 1}`,
  listening: '请按下按键...',
  clear: '清除',
  // Chinese nouns do not change with number, so one sentence serves 1 and 3 alike. Zero has its
  // own message in `noControllerDetected`.
  controllerDetected: (count) => `检测到 ${count} 个控制器。`,
  noControllerDetected: '未检测到控制器。',
  groups: {
    movement: '移动',
    lookAndCamera: '视角与镜头',
    actions: '操作',
    dialogs: '对话框',
    system: '系统',
  },
  actions: {
    dpad_up: {
      label: '方向键上',
      description: '向上走一步。在对话框中向上移动选择。',
    },
    dpad_down: {
      label: '方向键下',
      description: '向下走一步。在对话框中向下移动选择。',
    },
    dpad_left: {
      label: '方向键左',
      description: '向左走一步。在对话框中向左移动选择。',
    },
    dpad_right: {
      label: '方向键右',
      description: '向右走一步。在对话框中向右移动选择。',
    },
    left_stick_up: {
      label: '左摇杆上',
      description: '把下一步对准上方，按确认键迈步。在第一人称模式中向前走。',
    },
    left_stick_down: {
      label: '左摇杆下',
      description: '把下一步对准下方，按确认键迈步。在第一人称模式中向后退。',
    },
    left_stick_left: {
      label: '左摇杆左',
      description: '把下一步对准左方，按确认键迈步。在第一人称模式中向左走。',
    },
    left_stick_right: {
      label: '左摇杆右',
      description: '把下一步对准右方，按确认键迈步。在第一人称模式中向右走。',
    },
    right_stick_up: {
      label: '右摇杆上',
      description: '向上移动镜头。在第一人称模式中向上看。',
    },
    right_stick_down: {
      label: '右摇杆下',
      description: '向下移动镜头。在第一人称模式中向下看。',
    },
    right_stick_left: {
      label: '右摇杆左',
      description: '向左移动镜头。在第一人称模式中向左看。',
    },
    right_stick_right: {
      label: '右摇杆右',
      description: '向右移动镜头。在第一人称模式中向右看。',
    },
    confirm: {
      label: '确认 / 点击',
      description: '朝对准的方向走一步，或在脚下的格子上行动。在对话框中点击。',
    },
    search: {
      label: '搜索',
      description: '花一回合搜索周围的格子。在对话框中，转到确认按钮。',
    },
    cancel_or_context: {
      label: '取消 / 快捷菜单',
      description: '打开对准的格子上可用的操作。在对话框中返回。',
    },
    action_menu: {
      label: '操作菜单',
      description: '打开或关闭操作轮盘。',
    },
    run_modifier: {
      label: '奔跑',
      description: '按住后朝移动方向奔跑，镜头也移动得更快。',
    },
    zoom_in: {
      label: '缩放（按住）',
      description: '按住后用左摇杆缩放，用右摇杆旋转镜头。',
    },
    recenter_camera: {
      label: '镜头回中',
      description: '让镜头回到你的角色身上。',
    },
    toggle_large_minimap: {
      label: '切换大地图',
      description: '在小号和大号的小地图之间切换。',
    },
    pause_menu: {
      label: '暂停菜单',
      description: '打开暂停菜单。在对话框中返回。',
    },
    open_inventory: {
      label: '物品栏',
      description: '打开或关闭物品栏。',
    },
    open_character: {
      label: '角色面板',
      description: '打开角色面板。',
    },
  },
  hints: {
    choose: '选择',
    mark: '标记',
    amount: '数量',
    turnPage: '翻页',
    goOn: '继续',
    // Takes the caption of the target button and adds the quotation marks itself: `goTo('确认')`
    // gives “转到“确认””.
    goTo: (button) => `转到“${button}”`,
  },
  buttonLabels: {
    0: 'A',
    1: 'B',
    2: 'X',
    3: 'Y',
    4: '左肩键',
    5: '右肩键',
    6: '左扳机',
    7: '右扳机',
    8: '返回 / 视图',
    9: '开始 / 菜单',
    10: '左摇杆按下',
    11: '右摇杆按下',
    12: '方向键上',
    13: '方向键下',
    14: '方向键左',
    15: '方向键右',
    16: '主页键',
  },
  axisLabels: {
    0: '左摇杆 X',
    1: '左摇杆 Y',
    2: '右摇杆 X',
    3: '右摇杆 Y',
  },
  directions: {
    leftStickLeft: '左摇杆左',
    leftStickRight: '左摇杆右',
    leftStickUp: '左摇杆上',
    leftStickDown: '左摇杆下',
    rightStickLeft: '右摇杆左',
    rightStickRight: '右摇杆右',
    rightStickUp: '右摇杆上',
    rightStickDown: '右摇杆下',
  },
};
