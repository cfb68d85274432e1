/*
 * Builds the `app` branch of the Japanese strings by combining a few texts written here with
 * tables imported from neighbouring modules. The imported tables are placed by reference under
 * their own names, so an edit in one of those modules shows up here without further work.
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

/**
 * A new imported table has to be listed in this object as well; importing it alone leaves its
 * strings out of the overlay.
 */
export const app: PartialTree<typeof english.app> = {
  unknownTime: '日時不明',
  // Adds the # itself, so the name must come without one: 'foo' gives "#foo", while '#foo' would
  // show two signs.
  unknownCommand: (name) => `#${name} というコマンドはありません。`,
  noSafeWay: 'そこへ安全に行ける道はありません。',
  firstPersonTouch: '左側のスワイプで歩き、右側のスワイプで見回します。',
  debugSession: {
    possibleCrash: 'クラッシュの可能性',
    active: '実行中',
  },
  debugLogs: {
    // Spells out the progress for screen readers; 3 taps of 7 needed reads as "3/7" after the
    // build name.
    buildLabelAria: (build, taps, needed) =>
      `ビルド ${build}。隠しデバッグログスイッチの進み具合 ${taps}/${needed}。`,
    enabledToast: 'デバッグログを有効にしました',
    enabledLogEntry: '開始画面のビルド表示に隠された機能でデバッグログを有効にしました。',
    openLink: 'デバッグログを表示',
    clearedLogEntry: '保存済みのデバッグログをユーザーが消去しました。',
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
