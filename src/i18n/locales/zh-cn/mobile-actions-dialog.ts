/*
 * Holds the Chinese labels for the mobile actions dialog, along with a name and a description for
 * the wizard mode commands. A general description is there as a fallback for a command without one
 * of its own.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/mobile-actions-dialog';

/**
 * The keys under wizardCommandDetails, such as wizwish or levelchange, are command names and must
 * not be translated. mergeLocaleOverlay works down to the single leaf: an entry with a name but no
 * description would get the Chinese name and keep the English description. A misspelt key would
 * not replace anything; it would be added beside the English one, and the translation test would
 * report its path as a text that English lacks. Repeated words, such as those for closing and for
 * the inventory, are separate leaves here and in the other dialogs, so a change to one leaves the
 * others alone.
 */
export const mobileActionsDialog: PartialTree<typeof english.mobileActionsDialog> = {
  extendedCommands: '扩展命令',
  commonCommands: '常用命令',
  allCommands: '所有命令',
  actions: '操作',
  menu: '菜单',
  close: '关闭',
  wizardCommands: '巫师命令',
  wizard: '巫师',
  wizardCommandFallbackDescription: '执行这个巫师模式专用的调试命令。',
  repeat: '重复',
  character: '角色',
  inventory: '物品栏',
  log: '日志',
  pickUp: '捡起',
  search: '搜索',
  closeMessageLog: '关闭消息日志',
  wizardCommandDetails: {
    levelchange: {
      name: '改变等级',
      description: '设置角色的经验等级。',
    },
    lightsources: {
      name: '光源',
      description: '显示移动的光源。',
    },
    migratemons: {
      name: '迁移中的怪物',
      description: '显示正在楼层之间移动的怪物。',
    },
    panic: {
      name: '崩溃测试',
      description: '测试 panic 处理并结束这局游戏。',
    },
    polyself: {
      name: '自身变形',
      description: '改变角色当前的形态。',
    },
    seenv: {
      name: '可见方向',
      description: '显示可见方向的调试地图。',
    },
    stats: {
      name: '内存统计',
      description: '显示运行时的内存统计。',
    },
    timeout: {
      name: '计时队列',
      description: '显示有时限的效果和特性。',
    },
    vanquished: {
      name: '已击败的怪物',
      description: '显示死亡怪物的数量。',
    },
    vision: {
      name: '视野数组',
      description: '显示当前的视野数组。',
    },
    wizbury: {
      name: '掩埋附近物品',
      description: '掩埋 3x3 范围内地上的物品。',
    },
    wizdetect: {
      name: '探测隐藏事物',
      description: '显示角色附近隐藏的东西。',
    },
    wizgenesis: {
      name: '创造怪物',
      description: '按名称或种类创造怪物。',
    },
    wizidentify: {
      name: '鉴定物品栏',
      description: '鉴定物品栏中的每件物品。',
    },
    wizintrinsic: {
      name: '设置特性',
      description: '调整选定的限时特性。',
    },
    wizlevelport: {
      name: '楼层传送',
      description: '传送到其他楼层或分支。',
    },
    wizmakemap: {
      name: '重建楼层',
      description: '重新生成当前楼层。',
    },
    wizmap: {
      name: '显示楼层地图',
      description: '显示本层的地图和陷阱。',
    },
    wizrumorcheck: {
      name: '检查传闻',
      description: '检查真假传闻文件。',
    },
    wizsmell: {
      name: '嗅闻怪物',
      description: '嗅闻选定的怪物。',
    },
    wizwhere: {
      name: '特殊楼层',
      description: '显示特殊楼层的位置。',
    },
    wizwish: {
      name: '许愿',
      description: '创造物品、陷阱或地形。',
    },
    wmode: {
      name: '墙壁模式',
      description: '显示墙壁模式的调试数据。',
    },
  },
};
