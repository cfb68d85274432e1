/*
 * Supplies short Chinese words reused across the interface, such as button captions and progress
 * labels.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/common';

/**
 * `delete` works as a property name, but destructuring it needs a new variable name because the
 * word is reserved.
 */
export const common: PartialTree<typeof english.common> = {
  appName: 'Vorlith',
  confirm: '确认',
  cancel: '取消',
  close: '关闭',
  back: '返回',
  yes: '是',
  no: '否',
  delete: '删除',
  edit: '编辑',
  done: '完成',
  resetToDefaults: '恢复默认值',
  later: '稍后',
  checking: '正在检查...',
  downloading: '正在下载...',
  canceling: '正在取消...',
  none: '无',
  off: '关',
  normal: '普通',
  fps: '第一人称',
};
