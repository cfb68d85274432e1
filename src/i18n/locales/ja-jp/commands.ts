/*
 * Gives the Japanese wording for command input: hints for choosing a direction, item actions and
 * the labels of mobile buttons. The three tables are independent and contain only fixed strings,
 * so choosing the right hint or label is left to whoever reads them.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/commands';

/**
 * One hint per input style. The numpad text lists 1-4 and 6-9 because 5 is the centre and points
 * nowhere, and the vi text lists hjkl / yubn for the same eight directions. These hints name real
 * keys, so they have to follow any change in the controls.
 */
export const directionHelp: PartialTree<typeof english.directionHelp> = {
  controller: '左スティックで狙って決定するか、方向パッドを押します。',
  numpad:
    '方向をクリックします。中央の円は自分を対象にします。テンキー (1-4,6-9)、矢印キー、<、>、s も使えます。ESC でキャンセル。',
  viKeys:
    '方向をクリックします。中央の円は自分を対象にします。hjkl / yubn、矢印キー、<、>、s も使えます。ESC でキャンセル。',
  fps: '視線で狙いを定めます。左クリックか W で決定、S で自分を対象にします。A / D か右クリックでキャンセル。',
  fpsController: '視線で狙いを定めて決定します。',
  touch: '方向をタップします。中央の円は自分です。',
  fpsTouch: '視線で狙いを定めてタップします。',
};

/**
 * `name` and `call` are distinct NetHack actions: the first names one object, the second a whole
 * type, which the Japanese for `call` says outright. `wear` and `putOn` likewise keep separate
 * verbs, for armour and for accessories.
 */
export const inventoryContextActions: PartialTree<typeof english.inventoryContextActions> = {
  apply: '使う',
  invoke: '発動する',
  tip: '中身を出す',
  loot: 'あさる',
  drop: '置く',
  eat: '食べる',
  quaff: '飲む',
  read: '読む',
  rub: 'こする',
  throw: '投げる',
  wield: '構える',
  quiver: '矢筒に入れる',
  wear: '着る',
  takeOff: '脱ぐ',
  putOn: '身につける',
  remove: 'はずす',
  zap: '振る',
  untrap: '罠をはずす',
  offer: '捧げる',
  name: '名付ける',
  call: '種類を名付ける',
  adjust: '文字を変える',
  engrave: '刻む',
  dip: '浸す',
  info: '情報',
  unwield: '武器をしまう',
};

/**
 * Shares nine keys, among them `zap`, `quaff` and `takeOff`, with `inventoryContextActions`, and
 * uses the same words for them. The copies are separate, so a reworded verb must be changed in
 * both tables to stay consistent.
 */
export const mobileActions: PartialTree<typeof english.mobileActions> = {
  wait: '待つ',
  zap: '振る',
  cast: '唱える',
  kick: '蹴る',
  read: '読む',
  quaff: '飲む',
  eat: '食べる',
  glance: '見る',
  loot: 'あさる',
  open: '開ける',
  wield: '構える',
  wear: '着る',
  putOn: '身につける',
  takeOff: '脱ぐ',
  extended: '拡張',
};
