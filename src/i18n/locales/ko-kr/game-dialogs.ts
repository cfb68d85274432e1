/*
 * Korean text for the dialogs shown during play: text entry, questions, directions, character
 * information, inventory, dropping, position picking and the tile menu. Each dialog has its own
 * exported object, so the same word can be repeated and reworded independently. Where a sentence
 * holds a changing value, the entry is a function that returns the finished string and keeps no
 * state.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/game-dialogs';

/**
 * The ok, space and erase entries are key captions, so they are kept to one short word each.
 */
export const textInputDialog: PartialTree<typeof english.textInputDialog> = {
  cancelLabel: '글자 입력 취소',
  placeholder: '글자 입력',
  ok: '확인',
  space: '공백',
  erase: '지우기',
};

/**
 * The amount entries include visible captions and longer phrases that name a single step, such as
 * lowering the count by one. Under choices, the keys name the meaning of an answer and only the
 * values are displayed.
 */
export const questionDialog: PartialTree<typeof english.questionDialog> = {
  cancelPrompt: '질문 취소',
  selectAll: '모두 선택',
  deselectAll: '모두 선택 해제',
  amountLabel: '개수',
  amount: '개수',
  amountDefault: '기본 개수',
  clearAmount: '개수 지우기',
  decreaseAmount: '개수 하나 줄이기',
  increaseAmount: '개수 하나 늘리기',
  // Both numbers are printed as given, so the caller supplies a page counted from 1: page 2 of 5
  // reads "페이지 2 / 5".
  page: (page, count) => `페이지 ${page} / ${count}`,
  pageHintMultiple: '< 와 > 로 페이지를 넘기세요. 취소하려면 ESC를 누르세요',
  pageHintSingle: '취소하려면 ESC를 누르세요',
  choices: {
    leftRingFinger: '왼손 약지',
    rightRingFinger: '오른손 약지',
    here: '여기',
    onGround: '바닥',
    eligibleItems: '고를 수 있는 아이템',
    allInventory: '인벤토리 전체',
    gold: '금화',
    bareHands: '맨손',
    nothing: '없음',
  },
};

/**
 * The up and down labels contain the literal < and > keys, placed before the word; keep the
 * symbols when rewording.
 */
export const directionDialog: PartialTree<typeof english.directionDialog> = {
  question: '어느 방향으로 하시겠습니까?',
  cancelLabel: '방향 선택 취소',
  up: '< 위',
  self: '자신',
  down: '> 아래',
  wheel: '마우스 휠로 선택하세요:',
};

/**
 * There are two closing hints: closeHint also tells the player that Ctrl+M reopens the window,
 * while closeForGoodHint leaves that out.
 */
export const infoDialog: PartialTree<typeof english.infoDialog> = {
  closeCharacter: '캐릭터 창 닫기',
  closeInformation: '정보 창 닫기',
  characterTitle: '캐릭터',
  experienceProgress: '경험치 진행',
  // Word first, number second: 7 gives "레벨 7".
  levelLabel: (level) => `레벨 ${level}`,
  // Takes only the points, because at the top level there is no threshold left to show.
  xpAtMaxLevel: (points) => `경험치 ${points} (최대 레벨 도달)`,
  // Nothing is calculated here, so needed must already be the difference: 15, 20 and 5 give "경험치
  // 15 / 20 • 다음 레벨까지 5".
  xpToNextLevel: (points, threshold, needed) => `경험치 ${points} / ${threshold} • 다음 레벨까지 ${needed}`,
  vitals: '주요 수치',
  characteristics: '능력치',
  currentLimit: '현재 / 한계',
  armorClass: '방어도',
  currentStatus: '현재 상태',
  noActiveStatus: '특별한 상태가 없습니다.',
  currentAttributes: '현재 특성',
  noTemporaryAttributes: '일시적인 특성 효과가 없습니다.',
  characterActions: '캐릭터 행동',
  inventory: '인벤토리',
  inventoryDetail: '가진 아이템 열기',
  closeHint: '닫으려면 SPACE, ENTER 또는 ESC를 누르세요. 다시 열려면 Ctrl+M을 누르세요.',
  closeForGoodHint: '닫으려면 SPACE, ENTER 또는 ESC를 누르세요.',
  infoTitleFallback: 'NetHack 정보',
  noDetails: '(세부 정보 없음)',
};

/**
 * The hints that mention the 'i' key use double quotes so that the apostrophes need no escaping.
 */
export const inventoryDialog: PartialTree<typeof english.inventoryDialog> = {
  closeLabel: '인벤토리 닫기',
  title: '인벤토리',
  empty: '인벤토리가 비어 있습니다.',
  unknownItem: '알 수 없는 아이템',
  closeHint: "닫으려면 ENTER, ESC 또는 'i'를 누르세요.",
  closeHintWithContext:
    "아이템을 선택하면 할 수 있는 행동이 열립니다. 닫으려면 ENTER, ESC 또는 'i'를 누르세요",
};

export const inventoryDropMenuDialog: PartialTree<typeof english.inventoryDropMenuDialog> = {
  title: '떨구기',
  dropType: '종류별로 떨구기',
  dropAmount: '개수 정해 떨구기',
  dropSpecificAmount: '정한 개수만큼 떨구기',
  onlyStackedItems: '겹쳐 있는 아이템만 가능',
};

export const inventoryDropCountDialog: PartialTree<typeof english.inventoryDropCountDialog> = {
  title: '이 묶음에서 몇 개를 떨굴까요?',
  // The lower bound of 1 is part of the sentence and only the upper bound varies; a stack of 12
  // reads "1에서 12 사이의 개수를 선택하세요."
  chooseAmount: (largest) => `1에서 ${largest} 사이의 개수를 선택하세요.`,
  ariaLabel: '떨굴 개수',
  setMinimum: '떨굴 개수를 최소로 설정',
  decrease: '떨굴 개수 하나 줄이기',
  increase: '떨굴 개수 하나 늘리기',
  setMaximum: '떨굴 개수를 최대로 설정',
};

/**
 * Desktop and mobile hints describe the same steps but say click or tap respectively, and the
 * travel variants describe going to the spot instead of confirming a choice.
 */
export const positionPromptDialog: PartialTree<typeof english.positionPromptDialog> = {
  closeLabel: '위치 선택 닫기',
  desktopHint:
    '이동 조작이나 타일 클릭으로 선택을 옮기세요. 선택한 타일을 다시 클릭하거나 Enter를 누르면 확정됩니다.',
  mobileHint:
    '이동 조작이나 타일 탭으로 선택을 옮기세요. 선택한 타일을 다시 탭하거나 Enter를 누르면 확정됩니다.',
  controllerHint: '방향 패드나 왼쪽 스틱으로 선택을 옮기세요.',
  travelDesktopHint: '가고 싶은 곳을 클릭하거나, 이동 조작으로 선택을 옮기고 Enter를 누르세요.',
  travelMobileHint: '화면을 밀어 선택을 옮긴 다음 탭하면 그곳으로 갑니다.',
  firstPersonHint: '이동 조작이나 마우스 휠로 선택을 옮기세요. 클릭하거나 Enter를 누르면 확정됩니다.',
};

/**
 * The stair labels end with their keys, < for up and > for down, matching the symbols in
 * directionDialog.
 */
export const tileContextMenuDialog: PartialTree<typeof english.tileContextMenuDialog> = {
  goHere: '여기로 가기',
  run: '달리기',
  attack: '공격',
  force: '억지로 열기',
  fire: '발사',
  close: '닫기',
  ascend: '올라가기 (<)',
  descend: '내려가기 (>)',
};
