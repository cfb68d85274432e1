/*
 * Korean text for the mobile action menu: section headings, general buttons, and a name with a
 * description for each listed wizard-mode command. The command details are nested by command id,
 * so the displayed name can change without touching the id.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/mobile-actions-dialog';

/**
 * The keys of wizardCommandDetails are NetHack's own command names in lower case, such as
 * levelchange or wizwish, and must keep that spelling to be found by id. Each entry needs a short
 * name for the button and one sentence on the effect. The generic wizardCommandFallbackDescription
 * names no particular command, so it can stand for one with no entry here. The panic description
 * also warns that the command ends the game, which a shorter rewording should not lose.
 */
export const mobileActionsDialog: PartialTree<typeof english.mobileActionsDialog> = {
  extendedCommands: '확장 명령',
  commonCommands: '자주 쓰는 명령',
  allCommands: '모든 명령',
  actions: '동작',
  menu: '메뉴',
  close: '닫기',
  wizardCommands: '위저드 명령',
  wizard: '위저드',
  wizardCommandFallbackDescription: '위저드 모드 전용 디버그 명령을 실행합니다.',
  repeat: '반복',
  character: '캐릭터',
  inventory: '인벤토리',
  log: '로그',
  pickUp: '줍기',
  search: '탐색',
  closeMessageLog: '메시지 로그 닫기',
  wizardCommandDetails: {
    levelchange: {
      name: '레벨 변경',
      description: '캐릭터의 경험 레벨을 설정합니다.',
    },
    lightsources: {
      name: '광원',
      description: '움직이는 광원을 표시합니다.',
    },
    migratemons: {
      name: '이동 중인 몬스터',
      description: '층 사이를 이동하는 몬스터를 표시합니다.',
    },
    panic: {
      name: '패닉 시험',
      description: '패닉 처리를 시험하고 이 게임을 끝냅니다.',
    },
    polyself: {
      name: '자신 변신',
      description: '캐릭터의 현재 모습을 바꿉니다.',
    },
    seenv: {
      name: '본 방향',
      description: '본 방향을 담은 디버그 지도를 표시합니다.',
    },
    stats: {
      name: '메모리 통계',
      description: '런타임 메모리 통계를 표시합니다.',
    },
    timeout: {
      name: '시간제한 목록',
      description: '시간제한이 있는 효과와 특성을 표시합니다.',
    },
    vanquished: {
      name: '처치한 몬스터',
      description: '죽은 몬스터의 수를 표시합니다.',
    },
    vision: {
      name: '시야 배열',
      description: '현재 시야 배열을 표시합니다.',
    },
    wizbury: {
      name: '근처 물건 묻기',
      description: '3x3 범위에서 바닥의 물건을 묻습니다.',
    },
    wizdetect: {
      name: '숨은 것 탐지',
      description: '캐릭터 근처에 숨은 것을 드러냅니다.',
    },
    wizgenesis: {
      name: '몬스터 생성',
      description: '이름이나 종류로 몬스터를 만듭니다.',
    },
    wizidentify: {
      name: '인벤토리 감정',
      description: '인벤토리의 모든 아이템을 감정합니다.',
    },
    wizintrinsic: {
      name: '특성 설정',
      description: '시간제한이 있는 특성을 골라 조절합니다.',
    },
    wizlevelport: {
      name: '층 순간 이동',
      description: '다른 층이나 갈래로 순간 이동합니다.',
    },
    wizmakemap: {
      name: '층 다시 만들기',
      description: '현재 층을 다시 생성합니다.',
    },
    wizmap: {
      name: '층 지도',
      description: '층의 지도와 함정을 드러냅니다.',
    },
    wizrumorcheck: {
      name: '소문 확인',
      description: '참 소문과 거짓 소문 파일을 검사합니다.',
    },
    wizsmell: {
      name: '몬스터 냄새 맡기',
      description: '선택한 몬스터의 냄새를 맡습니다.',
    },
    wizwhere: {
      name: '특별한 층',
      description: '특별한 층이 어디에 있는지 표시합니다.',
    },
    wizwish: {
      name: '소원',
      description: '아이템, 함정 또는 지형을 만듭니다.',
    },
    wmode: {
      name: '벽 모드',
      description: '벽 모드 디버그 데이터를 표시합니다.',
    },
  },
};
