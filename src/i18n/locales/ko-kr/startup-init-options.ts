/*
 * Korean labels and descriptions for the NetHack options that can be set before a new game. The
 * accordion part words the panel itself, and the options part is keyed by NetHack option name. An
 * entry has a label and a description, plus a placeholder for free text or a nested options map
 * for a fixed set of choices. Those inner keys are choice values, so translation changes only the
 * text beside them and leaves the setting itself alone.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/startup-init-options';

/**
 * Text in backticks, such as `number_pad:1` or `!tutorial`, quotes NetHack syntax and stays
 * untranslated. The backticks sit inside ordinary quoted strings; turning one into a template
 * literal would end it at the first inner backtick. Symbol lists such as $"=/!?+ are literal
 * examples whose characters each name an item class, so punctuation must not be tidied. The
 * pickup_burden labels repeat their key in brackets, as in u with "무부담 (u)". Special values are
 * explained in words: for pile_limit, 0 means the list is always shown, and an empty pickup_types
 * means all classes.
 */
export const startupInitOptions: PartialTree<typeof english.startupInitOptions> = {
  accordion: {
    summary: '초기화 옵션(선택 사항)',
    description: '새 게임을 시작할 때 쓸 NetHack `OPTIONS`를 선택합니다.',
    resetToDefaults: '기본값으로 재설정',
  },
  options: {
    playmode: {
      label: '플레이 모드',
      description:
        '탐험 모드에서는 죽음을 거부할 수 있지만 최고 점수에 오르지 못합니다. Wizard 모드에서는 NetHack의 디버그 명령도 쓸 수 있습니다(`playmode:debug`).',
      options: {
        normal: '일반',
        explore: '탐험',
        debug: '위저드/디버그',
      },
    },
    tutorial: {
      label: '튜토리얼',
      description: '튜토리얼 층에서 시작합니다. 끄면(`!tutorial`) 바로 던전에서 시작합니다.',
    },
    number_pad: {
      label: '이동 키',
      description: '숫자 키패드의 숫자(`number_pad:1`)나 hjkl/yubn 키(`number_pad:0`)로 이동합니다.',
      options: {
        numeric: '숫자 키패드',
        vi: 'vi 키',
      },
    },
    autopickup: {
      label: '자동 줍기',
      description: '아래에서 정한 종류의 아이템을 밟고 지나가면 줍습니다.',
    },
    pickup_types: {
      label: '주울 종류',
      description:
        '주울 아이템 종류를 NetHack 기호로 나열하세요. 예: `$"=/!?+`. 비워 두면 모든 종류를 줍습니다.',
      placeholder: '예: $"=/!?+',
    },
    pickup_thrown: {
      label: '던진 아이템 줍기',
      description: '직접 던진 것은 종류와 관계없이 줍습니다.',
    },
    pickup_burden: {
      label: '줍기 무게 한도',
      description: '주우면 이보다 더 무거워질 아이템은 줍기 전에 묻습니다.',
      options: {
        u: '무부담 (u)',
        b: '부담 (b)',
        s: '압박 (s)',
        n: '무리 (n)',
        t: '과중 (t)',
        l: '과적 (l)',
      },
    },
    pile_limit: {
      label: '아이템 더미 한도',
      description: '밟은 아이템이 이 수보다 적을 때만 목록을 보여 줍니다. 0이면 항상 보여 줍니다.',
    },
    autoquiver: {
      label: '화살통 자동 채우기',
      description: '쏠 때 화살통이 비어 있으면 알맞은 발사체로 채웁니다.',
    },
    autoopen: {
      label: '걸어서 문 열기',
      description: '닫힌 문으로 걸어가면 문을 엽니다.',
    },
    autodig: {
      label: '걸어서 파기',
      description: '파는 도구를 들고 벽으로 걸어가면 벽을 팝니다.',
    },
    cmdassist: {
      label: '명령 도움말',
      description: '잘못된 방향 키처럼 흔한 실수를 설명합니다.',
    },
    confirm: {
      label: '공격 확인',
      description: '평화로운 몬스터를 공격하기 전에 묻습니다.',
    },
    safe_pet: {
      label: '반려동물 보호',
      description: '눈에 보이는 반려동물은 절대 공격하지 않습니다.',
    },
    help: {
      label: '추가 정보 제안',
      description: '무언가를 찾아볼 때 게임이 아는 다른 정보도 볼지 묻습니다.',
    },
    legacy: {
      label: '도입부 이야기',
      description: '게임을 시작할 때 모험의 배경 이야기를 들려줍니다.',
    },
    rest_on_space: {
      label: '스페이스 바로 쉬기',
      description: '스페이스 바를 누르면 한 턴 쉽니다.',
    },
    pushweapon: {
      label: '이전 무기 준비해 두기',
      description: '새 무기를 들면 쓰던 무기를 보조 무기로 둡니다.',
    },
    extmenu: {
      label: '확장 명령 메뉴',
      description: '확장 명령을 입력하는 대신 메뉴에서 선택합니다.',
    },
    fixinv: {
      label: '인벤토리 글자 고정',
      description: '다른 아이템이 없어져도 각 아이템의 글자를 그대로 둡니다.',
    },
    implicit_uncursed: {
      label: "'uncursed' 숨기기",
      description: "굳이 말하지 않아도 될 때 'uncursed'라는 말을 생략합니다.",
    },
    mention_walls: {
      label: '벽 알림',
      description: '벽으로 걸어가면 메시지를 표시합니다.',
    },
    sortloot: {
      label: '전리품 목록 정렬',
      description: '이름순으로 정렬할 아이템 목록을 선택합니다.',
      options: {
        f: '모든 목록',
        l: '전리품만',
        n: '없음',
      },
    },
    sortpack: {
      label: '인벤토리 정렬',
      description: '가진 아이템을 종류별로 묶습니다.',
    },
    msghistory: {
      label: '메시지 기록',
      description: 'NetHack이 지난 메시지를 몇 개나 보관할지 정합니다.',
    },
    dogname: {
      label: '개 이름',
      description: '함께 시작하는 개의 이름을 짓습니다. 비워 두면 기본값을 씁니다.',
      placeholder: '바둑이',
    },
    catname: {
      label: '고양이 이름',
      description: '함께 시작하는 고양이의 이름을 짓습니다. 비워 두면 기본값을 씁니다.',
      placeholder: '나비',
    },
    horsename: {
      label: '말 이름',
      description: '함께 시작하는 말의 이름을 짓습니다. 비워 두면 기본값을 씁니다.',
      placeholder: '은별',
    },
    pettype: {
      label: '시작 반려동물',
      description: '함께 시작할 반려동물을 선택합니다. 어떤 직업은 늘 정해진 동물을 데려옵니다.',
      options: {
        default: '게임 기본값',
        cat: '고양이',
        dog: '개',
        horse: '말',
        none: '반려동물 없음',
      },
    },
    fruit: {
      label: '좋아하는 과일',
      description: '던전에서 발견할 과일의 이름을 짓습니다. 비워 두면 기본값을 씁니다.',
      placeholder: '슬라임 몰드',
    },
    packorder: {
      label: '인벤토리 순서',
      description:
        '인벤토리에 표시할 순서대로 아이템 종류를 NetHack 기호로 나열하세요. 비워 두면 기본값을 씁니다.',
      placeholder: '예: ")[%?+/=!(*0_`',
    },
    paranoid_confirmation: {
      label: '추가 확인',
      description: '한 번 더 확인할 위험한 행동을 공백으로 구분해 적으세요.',
      placeholder: '예: confirm quit attack pray',
    },
    hilite_pet: {
      label: '펫 강조',
      description: '펫에 하트를 표시하고, 터미널 표시 모드에서는 색을 반전합니다 (`hilite_pet`).',
    },
    hilite_pile: {
      label: '더미 강조',
      description: '터미널 표시 모드에서 아이템 더미를 반전된 색으로 표시합니다 (`hilite_pile`).',
    },
    use_inverse: {
      label: '반전 강조',
      description:
        '터미널 표시 모드에서 보이지 않지만 감지한 몬스터를 반전된 색으로 표시합니다 (`use_inverse`).',
    },
    symset: {
      label: '기호 집합',
      description:
        '지도 글리프에 쓰는 NetHack의 기호 집합입니다 (`symset`). IBMgraphics와 DECgraphics는 ASCII 및 터미널 표시 모드에서 벽을 선 문자로 그립니다.',
      options: {
        default: '기본값 (일반 ASCII)',
        ibm: 'IBMgraphics',
        dec: 'DECgraphics',
      },
    },
    sparkle: {
      label: '반짝임',
      description: '생물이 마법에 저항하면 반짝임을 표시합니다.',
    },
    standout: {
      label: '강조 몬스터/More',
      description: '몬스터와 --More-- 표시를 굵게 보여 줍니다.',
    },
    tombstone: {
      label: '묘비',
      description: '죽으면 묘비를 표시합니다.',
    },
    verbose: {
      label: '자세한 메시지',
      description: '일어난 일을 더 자세히 설명합니다.',
    },
  },
};
