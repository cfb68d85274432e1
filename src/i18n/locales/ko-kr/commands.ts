/*
 * Korean wording for direction prompts and for the short action labels on items and touch
 * controls. The three objects are plain data, typed by the English module of the same name, whose
 * import is type-only and so adds no runtime dependency.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/commands';

/**
 * One text per input style. The numpad and viKeys texts differ only in the movement keys they
 * quote, 1-4,6-9 against hjkl/yubn, so a change to one usually belongs in the other.
 */
export const directionHelp: PartialTree<typeof english.directionHelp> = {
  controller: '왼쪽 스틱으로 조준한 뒤 확인하거나, 방향 패드를 누르세요.',
  numpad:
    '방향을 클릭하세요. 가운데 원은 자신을 가리킵니다. 숫자 키패드(1-4,6-9), 화살표 키, <, >, s도 사용할 수 있습니다. 취소하려면 ESC를 누르세요.',
  viKeys:
    '방향을 클릭하세요. 가운데 원은 자신을 가리킵니다. hjkl/yubn, 화살표 키, <, >, s도 사용할 수 있습니다. 취소하려면 ESC를 누르세요.',
  fps: '시선으로 조준하세요. 왼쪽 클릭이나 W로 확인합니다. S는 자신을 가리킵니다. A/D나 오른쪽 클릭으로 취소합니다.',
  fpsController: '시선으로 조준한 뒤 확인하세요.',
  touch: '방향을 탭하세요. 가운데 원은 자신입니다.',
  fpsTouch: '시선으로 조준한 뒤 탭하세요.',
};

/**
 * Near-synonyms must stay distinct: name is for naming an item, call for naming its kind, and
 * wear/takeOff use other verbs than putOn/remove.
 */
export const inventoryContextActions: PartialTree<typeof english.inventoryContextActions> = {
  apply: '사용하기',
  invoke: '발동하기',
  tip: '쏟기',
  loot: '획득',
  drop: '떨구기',
  eat: '먹기',
  quaff: '마시기',
  read: '읽기',
  rub: '문지르기',
  throw: '던지기',
  wield: '손에 들기',
  quiver: '화살통에 넣기',
  wear: '입기',
  takeOff: '벗기',
  putOn: '착용하기',
  remove: '빼기',
  zap: '지팡이 사용',
  untrap: '함정 해제',
  offer: '바치기',
  name: '이름 짓기',
  call: '종류 이름 짓기',
  adjust: '글자 바꾸기',
  engrave: '새기기',
  dip: '담그기',
  info: '정보',
  unwield: '무기 거두기',
};

/**
 * Labels such as zap, read and loot repeat those of inventoryContextActions as separate strings,
 * so rewording one means editing both.
 */
export const mobileActions: PartialTree<typeof english.mobileActions> = {
  wait: '기다리기',
  zap: '지팡이 사용',
  cast: '시전',
  kick: '차기',
  read: '읽기',
  quaff: '마시기',
  eat: '먹기',
  glance: '살펴보기',
  loot: '획득',
  open: '열기',
  wield: '손에 들기',
  wear: '입기',
  putOn: '착용하기',
  takeOff: '벗기',
  extended: '확장',
};
