/*
 * Korean text for the client options, the controller remapping panel, the tileset manager and the
 * controller prompt. Most entries are fixed strings, while functions build titles and detail lines
 * around an option, file or layout name. Some strings are fragments meant to follow other text,
 * and their leading space is part of the value.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/option-dialogs';

/**
 * Most of the hints begin with a space because they continue a preceding description; trimming it
 * would run two sentences together. languageAfterGame has no such space and reads as a sentence of
 * its own.
 */
export const clientOptionsDialog: PartialTree<typeof english.clientOptionsDialog> = {
  closeLabel: 'Vorlith 옵션 닫기',
  title: 'Vorlith 클라이언트 옵션',
  categoriesLabel: '설정 분류',
  // Placing the option name before a colon keeps the phrase correct for names with any final
  // sound, since no particle touches the name.
  informationAbout: (option) => `${option}: 설명`,
  resetPrompt: 'Vorlith 옵션을 기본값으로 재설정할까요? 직접 추가한 타일셋은 유지됩니다.',
  notStored: {
    title: '옵션이 저장되지 않았습니다.',
    message: '이 페이지를 닫을 때까지만 적용됩니다. 이 기기에 남은 공간이 없을 수도 있습니다.',
  },
  updates: {
    checkOnLaunchLabel: '시작할 때 업데이트 확인',
    checkOnLaunchDescription: '클라이언트를 시작할 때 GitHub에서 새 릴리스를 찾습니다.',
    title: '게임 업데이트',
    description: '이 버전을 GitHub의 최신 릴리스와 비교합니다.',
    idle: '업데이트 확인을 누르면 이 빌드를 GitHub 릴리스와 비교합니다.',
    button: '업데이트 확인',
    notSetUp: '이 빌드에는 확인할 릴리스가 없습니다',
    openGitHubReleases: 'GitHub 릴리스 열기',
  },
  buttons: {
    manageTileSets: '타일셋 관리',
    remapController: '컨트롤러 다시 할당',
    resetControllerDefaults: '컨트롤러 기본값으로 재설정',
  },
  hints: {
    darkWallsAlwaysEnabled: ' Vulture 타일을 쓰는 동안에는 항상 켜져 있습니다.',
    darkWallsDisabledByVulture: ' Vulture 타일을 쓰는 동안에는 사용할 수 없습니다.',
    enableDarkWallsFirst: ' 먼저 이전 버전의 어두운 통로 벽이나 NetHack 5.0 어두운 벽 바꾸기를 켜세요.',
    enableFpsFirst: ' 먼저 화면 탭에서 1인칭 모드를 켜세요.',
    languageAfterGame: '이 게임에서 나가면 바로 새 언어로 표시됩니다.',
  },
  darkWallControls: {
    normal: '일반',
    fps: '1인칭',
    normalAria: '어두운 벽 단색(일반 모드)',
    fpsAria: '어두운 벽 단색(1인칭 모드)',
    gridLines: '격자선',
    intensity: '강도',
  },
  controllerRemap: {
    title: '컨트롤러 할당',
    closeLabel: '컨트롤러 할당 닫기',
    hint: '슬롯을 선택한 뒤 버튼을 누르거나 스틱을 움직이세요. 동작마다 슬롯이 2개 있습니다.',
    // The slot is printed as received, whereas slotLabel in the controller text adds one. To name
    // the same slot in both places, pass a number already counted from 1: slot 2 shows "슬롯 2".
    listeningFor: (action, slot) => `${action} 입력 대기 중(슬롯 ${slot}). 취소하려면 ESC를 누르세요.`,
  },
};

/**
 * selectedSuffix and editingSuffix are appended to a name and so start with a space: a tileset
 * called "A" becomes "A (선택됨)".
 */
export const tilesetManagerDialog: PartialTree<typeof english.tilesetManagerDialog> = {
  closeLabel: '타일셋 관리자 닫기',
  title: '타일셋 관리',
  description: '원하는 타일셋을 가져오고 각각의 표시 방식을 조절합니다.',
  createTitle: '새 타일셋',
  editTitle: '타일셋 편집',
  // The variant of editTitle for a known name; the plain title has no dangling colon when there is
  // none.
  editTitleWithName: (label) => `타일셋 편집: ${label}`,
  tileSetName: '타일셋 이름',
  tileSetPlaceholder: '내 타일셋',
  builtInNamesLocked: '내장 타일셋의 이름은 바꿀 수 없습니다.',
  tileLayoutVersion: '타일 레이아웃',
  layout367: 'NetHack 3.6.7 레이아웃',
  layout5: 'NetHack 5.0 레이아웃',
  tileLayoutDescription: '이미지가 어느 게임의 타일 순서를 따르는지 선택합니다.',
  tileImage: '타일 이미지',
  tileImageOptional: '새 타일 이미지(선택 사항)',
  // Describes a newly picked file, in contrast to currentFile, which names the one already in use.
  selectedFile: (file) => `선택됨: ${file}`,
  currentFile: (file) => `현재 파일: ${file}`,
  uploadedImage: '업로드한 이미지',
  weaponSpriteFlip: 'FPS 무기 스프라이트 뒤집기',
  weaponSpriteFlipDescription: '손에 든 무기가 반대 방향을 향하면 좌우를 뒤집습니다.',
  backgroundRemovalDescription:
    '배경 타일이나 한 가지 색을 기준으로 몬스터와 아이템의 타일 배경을 제거합니다.',
  backgroundTileRemoval: '배경 타일 제거',
  backgroundTileRemovalDescription: '선택한 배경 타일과 같아 보이는 부분을 제거합니다.',
  solidChromaKey: '단색 크로마 키',
  solidChromaKeyDescription: '이 색과 정확히 같은 픽셀을 모두 제거합니다.',
  clickToPickFromAtlas: '클릭하여 아틀라스에서 선택',
  saveFirstThenEdit: '먼저 타일셋을 만든 뒤 표시 방식을 조절하세요.',
  createTileSet: '타일셋 만들기',
  saveTileSet: '타일셋 저장',
  saveTileSettings: '타일 설정 저장',
  importNewTileSet: '+ 새 타일셋 가져오기',
  noUploadedTilesets: '업로드한 타일셋이 없습니다.',
  selectedSuffix: ' (선택됨)',
  editingSuffix: ' (편집 중)',
  // File first, then origin, then layout: "a.png" and "5.0" give "a.png | 업로드됨 | 레이아웃 5.0".
  uploadedDetails: (file, layout) => `${file} | 업로드됨 | 레이아웃 ${layout}`,
  // Shows the layout without the word 레이아웃 in front, so the argument has to make sense by itself.
  builtInDetails: (layout) => `${layout} | 내장`,
};

export const controllerSupportDialog: PartialTree<typeof english.controllerSupportDialog> = {
  prompt: '컨트롤러가 감지되었습니다. 컨트롤러 지원을 사용할까요?',
};
