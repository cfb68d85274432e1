/*
 * Builds the Korean app section from a few strings of its own and the groups imported from sibling
 * modules, which are placed unchanged under their import names.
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
  unknownTime: '알 수 없는 시간',
  // The number sign is added here, so pass the bare name: 'foo' gives '#foo 명령은 없습니다.'.
  unknownCommand: (name) => `#${name} 명령은 없습니다.`,
  noSafeWay: '그곳으로 가는 안전한 길이 없습니다.',
  firstPersonTouch: '왼쪽을 밀면 걷고, 오른쪽을 밀면 둘러봅니다.',
  debugSession: {
    possibleCrash: '충돌 가능성',
    active: '진행 중',
  },
  debugLogs: {
    // The build comes first, then progress as done over needed: 3 and 7 end in '3/7.'.
    buildLabelAria: (build, taps, needed) =>
      `빌드 ${build}. 숨겨진 디버그 로그 전환 진행 상황 ${taps}/${needed}.`,
    enabledToast: '디버그 로그 활성화됨',
    enabledLogEntry: '시작 화면의 빌드 표시에 숨겨진 기능으로 디버그 로그를 켰습니다.',
    openLink: '디버그 로그 보기',
    clearedLogEntry: '사용자가 저장된 디버그 로그를 지웠습니다.',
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
