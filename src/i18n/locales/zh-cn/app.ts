/*
 * Gathers the Chinese interface text that lives under the `app` key, adding a few general messages
 * of its own. Larger sections are imported from sibling modules and attached under their own
 * names, so a lookup such as `app.saves` reaches the table exported by the saves module.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/app';
import { clientOptions } from './client-options';
import { directionHelp, inventoryContextActions, mobileActions } from './commands';
import { dialogs } from './dialogs';
import { characterStats, heroChanges, statusEffects } from './hero-status';
import { saves } from './saves';
import { soundPack } from './sound-packs';
import { tilePicker, tilesets } from './tilesets';
import { update } from './updates';

export const app: PartialTree<typeof english.app> = {
  unknownTime: '时间未知',
  // The `#` is added here, so the name must come without it: `unknownCommand('foo')` gives “没有
  // #foo 这个命令。”
  unknownCommand: (name) => `没有 #${name} 这个命令。`,
  noSafeWay: '没有安全的路通往那里。',
  firstPersonTouch: '在左侧滑动行走，在右侧滑动环顾四周。',
  debugSession: {
    possibleCrash: '可能崩溃',
    active: '进行中',
  },
  debugLogs: {
    // Spoken label for the build number, with tap progress towards the hidden log switch: 3 taps
    // of 5 needed reads “进度 3/5”. Both counts are numbers, so their order matters.
    buildLabelAria: (build, taps, needed) => `版本 ${build}。隐藏的调试日志开关进度 ${taps}/${needed}。`,
    enabledToast: '调试日志已启用',
    enabledLogEntry: '通过开始界面版本标签的彩蛋启用了调试日志。',
    openLink: '查看调试日志',
    clearedLogEntry: '用户清除了已保存的调试日志。',
  },
  statusEffects,
  characterStats,
  heroChanges,
  directionHelp,
  inventoryContextActions,
  mobileActions,
  clientOptions,
  update,
  saves,
  tilesets,
  tilePicker,
  soundPack,
  dialogs,
};
