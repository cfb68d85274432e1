/*
 * Supplies the Chinese text for choosing a direction, for actions on an inventory item and for the
 * mobile action buttons. The direction help is split by input method, since each one names
 * different keys or gestures. The two action tables repeat several commands and use the same
 * Chinese word for each shared key.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/commands';

/**
 * The key names in these sentences describe real controls, so a change to the bindings has to be
 * reflected here. S, for instance, means choosing yourself in the first-person text, where A and D
 * cancel.
 */
export const directionHelp: PartialTree<typeof english.directionHelp> = {
  controller: '用左摇杆瞄准后确认，或直接按方向键。',
  numpad: '点击一个方向。中间的圆圈表示自己。也可以用小键盘（1-4、6-9）、方向键、<、> 或 s。按 ESC 取消。',
  viKeys: '点击一个方向。中间的圆圈表示自己。也可以用 hjkl/yubn、方向键、<、> 或 s。按 ESC 取消。',
  fps: '用视线瞄准。左键或 W 确认，S 选择自己，A/D 或右键取消。',
  fpsController: '用视线瞄准，然后确认。',
  touch: '点按一个方向。中间的圆圈是你自己。',
  fpsTouch: '用视线瞄准，然后点按。',
};

/**
 * Pairs are kept distinct on purpose of meaning: clothing uses 穿上 and 脱下, accessories use 戴上 and
 * 摘下. `name` labels one item and `call` a whole kind, hence 命名 against 命名种类. `throw` is a reserved
 * word but valid as a property name.
 */
export const inventoryContextActions: PartialTree<typeof english.inventoryContextActions> = {
  apply: '使用',
  invoke: '激发',
  tip: '倒空',
  loot: '翻找',
  drop: '放下',
  eat: '吃',
  quaff: '喝',
  read: '阅读',
  rub: '擦拭',
  throw: '投掷',
  wield: '手持',
  quiver: '放入箭袋',
  wear: '穿上',
  takeOff: '脱下',
  putOn: '戴上',
  remove: '摘下',
  zap: '使用魔杖',
  untrap: '解除陷阱',
  offer: '献祭',
  name: '命名',
  call: '命名种类',
  adjust: '更换字母',
  engrave: '刻字',
  dip: '浸泡',
  info: '信息',
  unwield: '收起武器',
};

/**
 * Shared keys such as `zap`, `loot` and `wield` match the inventory table; edit both so that a
 * command keeps one name.
 */
export const mobileActions: PartialTree<typeof english.mobileActions> = {
  wait: '等待',
  zap: '使用魔杖',
  cast: '施法',
  kick: '踢',
  read: '阅读',
  quaff: '喝',
  eat: '吃',
  glance: '查看',
  loot: '翻找',
  open: '打开',
  wield: '手持',
  wear: '穿上',
  putOn: '戴上',
  takeOff: '脱下',
  extended: '扩展',
};
