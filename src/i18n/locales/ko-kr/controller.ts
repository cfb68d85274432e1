/*
 * Korean text for showing and remapping gamepad controls. Fixed strings sit beside small functions
 * that place a number or a button name into a sentence. The nested groups are keyed by action id,
 * by numeric button or axis index, or by stick direction, so a key identifies an entry and must
 * not be translated.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/controller';

/**
 * The function parameters carry no annotations; their types come from the English signatures
 * through the declared type. The numeric keys of buttonLabels and axisLabels follow the standard
 * gamepad mapping, where button 0 is the bottom face button and axes 0 and 1 belong to the left
 * stick. Reordering the lines changes nothing, but renumbering a key attaches its label to another
 * physical control.
 */
export const controller: PartialTree<typeof english.controller> = {
  unbound: '할당 안 됨',
  // Prints the raw axis number without shifting it, so axis 4, the first one past the entries in
  // axisLabels, reads "축 4".
  axisFallback: (axis) => `축 ${axis}`,
  // Uses the raw index as well: 17, one past the last buttonLabels key, gives "버튼 17".
  buttonFallback: (button) => `버튼 ${button}`,
  // Takes a zero-based index and adds one for display, so index 0 reads "슬롯 1" and index 1 reads
  // "슬롯 2".
  slotLabel: (index) => `슬롯 ${index + 1}`,
  listening: '입력 대기 중...',
  clear: '지우기',
  // Korean nouns need no plural form here, so 1 and 3 share this sentence and no branch on count
  // is needed.
  controllerDetected: (count) => `컨트롤러 ${count}개가 감지되었습니다.`,
  noControllerDetected: '감지된 컨트롤러가 없습니다.',
  groups: {
    movement: '이동',
    lookAndCamera: '시점과 카메라',
    actions: '동작',
    dialogs: '대화상자',
    system: '시스템',
  },
  actions: {
    dpad_up: {
      label: '방향 패드 위',
      description: '위로 한 걸음 이동합니다. 대화상자에서는 선택을 위로 옮깁니다.',
    },
    dpad_down: {
      label: '방향 패드 아래',
      description: '아래로 한 걸음 이동합니다. 대화상자에서는 선택을 아래로 옮깁니다.',
    },
    dpad_left: {
      label: '방향 패드 왼쪽',
      description: '왼쪽으로 한 걸음 이동합니다. 대화상자에서는 선택을 왼쪽으로 옮깁니다.',
    },
    dpad_right: {
      label: '방향 패드 오른쪽',
      description: '오른쪽으로 한 걸음 이동합니다. 대화상자에서는 선택을 오른쪽으로 옮깁니다.',
    },
    left_stick_up: {
      label: '왼쪽 스틱 위',
      description: '다음 걸음을 위로 겨누고, 확인을 누르면 이동합니다. 1인칭 모드에서는 앞으로 걷습니다.',
    },
    left_stick_down: {
      label: '왼쪽 스틱 아래',
      description: '다음 걸음을 아래로 겨누고, 확인을 누르면 이동합니다. 1인칭 모드에서는 뒤로 걷습니다.',
    },
    left_stick_left: {
      label: '왼쪽 스틱 왼쪽',
      description:
        '다음 걸음을 왼쪽으로 겨누고, 확인을 누르면 이동합니다. 1인칭 모드에서는 왼쪽으로 걷습니다.',
    },
    left_stick_right: {
      label: '왼쪽 스틱 오른쪽',
      description:
        '다음 걸음을 오른쪽으로 겨누고, 확인을 누르면 이동합니다. 1인칭 모드에서는 오른쪽으로 걷습니다.',
    },
    right_stick_up: {
      label: '오른쪽 스틱 위',
      description: '카메라를 위로 움직입니다. 1인칭 모드에서는 위를 봅니다.',
    },
    right_stick_down: {
      label: '오른쪽 스틱 아래',
      description: '카메라를 아래로 움직입니다. 1인칭 모드에서는 아래를 봅니다.',
    },
    right_stick_left: {
      label: '오른쪽 스틱 왼쪽',
      description: '카메라를 왼쪽으로 움직입니다. 1인칭 모드에서는 왼쪽을 봅니다.',
    },
    right_stick_right: {
      label: '오른쪽 스틱 오른쪽',
      description: '카메라를 오른쪽으로 움직입니다. 1인칭 모드에서는 오른쪽을 봅니다.',
    },
    confirm: {
      label: '확인 / 클릭',
      description: '겨눈 방향으로 이동하거나 서 있는 타일에서 행동합니다. 대화상자에서는 클릭합니다.',
    },
    search: {
      label: '탐색',
      description: '한 턴 동안 주변 타일을 탐색합니다. 대화 상자에서는 확인 버튼으로 이동합니다.',
    },
    cancel_or_context: {
      label: '취소 / 상황별 메뉴',
      description: '겨눈 타일에서 할 수 있는 행동을 엽니다. 대화상자에서는 뒤로 갑니다.',
    },
    action_menu: {
      label: '동작 메뉴',
      description: '원형 동작 메뉴를 열거나 닫습니다.',
    },
    run_modifier: {
      label: '달리기',
      description: '누르고 있으면 이동하는 방향으로 달리고 카메라도 더 빨리 움직입니다.',
    },
    zoom_in: {
      label: '확대/축소(홀드)',
      description: '누른 채 왼쪽 스틱으로 확대/축소하고 오른쪽 스틱으로 카메라를 돌립니다.',
    },
    recenter_camera: {
      label: '카메라 중앙 맞추기',
      description: '카메라를 캐릭터에 맞춥니다.',
    },
    toggle_large_minimap: {
      label: '큰 미니맵 전환',
      description: '작은 미니맵과 큰 미니맵을 전환합니다.',
    },
    pause_menu: {
      label: '일시 정지 메뉴',
      description: '일시 정지 메뉴를 엽니다. 대화상자에서는 뒤로 갑니다.',
    },
    open_inventory: {
      label: '인벤토리',
      description: '인벤토리를 열거나 닫습니다.',
    },
    open_character: {
      label: '캐릭터 시트',
      description: '캐릭터 시트를 엽니다.',
    },
  },
  hints: {
    choose: '선택',
    mark: '표시',
    amount: '수량',
    turnPage: '페이지 넘기기',
    goOn: '계속',
    // The particle attaches to the fixed word 버튼 and not to the inserted name, so the grammar
    // holds whatever button is passed.
    goTo: (button) => `"${button}" 버튼으로 이동`,
  },
  buttonLabels: {
    0: 'A 버튼',
    1: 'B 버튼',
    2: 'X 버튼',
    3: 'Y 버튼',
    4: '왼쪽 범퍼',
    5: '오른쪽 범퍼',
    6: '왼쪽 트리거',
    7: '오른쪽 트리거',
    8: '뒤로 / 보기',
    9: '시작 / 메뉴',
    10: '왼쪽 스틱 클릭',
    11: '오른쪽 스틱 클릭',
    12: '방향 패드 위',
    13: '방향 패드 아래',
    14: '방향 패드 왼쪽',
    15: '방향 패드 오른쪽',
    16: '홈 버튼',
  },
  axisLabels: {
    0: '왼쪽 스틱 X축',
    1: '왼쪽 스틱 Y축',
    2: '오른쪽 스틱 X축',
    3: '오른쪽 스틱 Y축',
  },
  directions: {
    leftStickLeft: '왼쪽 스틱 왼쪽',
    leftStickRight: '왼쪽 스틱 오른쪽',
    leftStickUp: '왼쪽 스틱 위',
    leftStickDown: '왼쪽 스틱 아래',
    rightStickLeft: '오른쪽 스틱 왼쪽',
    rightStickRight: '오른쪽 스틱 오른쪽',
    rightStickUp: '오른쪽 스틱 위',
    rightStickDown: '오른쪽 스틱 아래',
  },
};
