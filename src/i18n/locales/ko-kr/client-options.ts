/*
 * Provides the Korean text of the client options screen as static data. The config part holds
 * group and section headings as plain strings, followed by settings that each have a label and a
 * description; settings with fixed choices also map each choice key to a caption. The tabs part
 * names and describes the pages of the screen. No defaults, ranges or behaviour are defined here,
 * so a description is only correct while the setting it explains behaves that way.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/client-options';

/**
 * Some descriptions quote another setting's label. Both inventoryTileOnlyMotion and
 * inventoryFixedTileSize repeat the label of reduceInventoryMotion, one requiring it off and the
 * other on, so renaming it means editing three places. The NetHack 5.0 wall text refers to the
 * settings below it and holds only while it is displayed above them. Labels such as
 * disableAnimatedTransitions are worded negatively, so switching them on removes an effect; a
 * positive translation would reverse the toggle's meaning. Double quotes are used where the text
 * contains an apostrophe or a quoted label, which would end a single-quoted string.
 */
export const clientOptions: PartialTree<typeof english.clientOptions> = {
  config: {
    groupControls: '조작',
    groupInterface: '인터페이스',
    groupSound: '사운드',
    groupMobileControls: '모바일 조작',
    groupCombat: '전투',
    groupCompatibility: '호환성',
    sectionControlsController: '컨트롤러',
    sectionControlsLook: '시점',
    sectionControlsMovement: '이동',
    sectionDisplayCamera: '카메라',
    sectionDisplayGraphics: '그래픽',
    sectionDisplayInterface: '인터페이스',
    sectionDisplayMessages: '메시지',
    sectionMobileSafeZone: '안전 영역',
    sectionDisplayMinimap: '미니맵',
    sectionDisplayInventory: '인벤토리',
    sectionCombatBlood: '피 효과',
    manualMobileBottomSafeZonePreview: '아래쪽 안전 영역',
    manualMobileRightSafeZonePreview: '오른쪽 안전 영역',
    controllerEnabled: {
      label: '컨트롤러 사용',
      description: '컨트롤러로 게임과 대화상자를 조작합니다.',
    },
    invertLookYAxis: {
      label: '상하 시점 반전',
      description: '마우스와 터치로 시점을 움직일 때 위아래를 뒤집습니다.',
    },
    fpsLookSensitivityX: {
      label: '좌우 시점 감도',
      description: '1인칭 시점이 좌우로 도는 속도를 정합니다.',
    },
    fpsLookSensitivityY: {
      label: '상하 시점 감도',
      description: '1인칭 시점이 위아래로 도는 속도를 정합니다.',
    },
    snapCameraYawToNearest45: {
      label: '카메라를 45도에 맞추기',
      description: '손을 떼면 내려다보는 카메라가 가장 가까운 45도 방향으로 돌아갑니다.',
    },
    cameraRelativeMovement: {
      label: '카메라 기준 이동',
      description: '이동 키와 밀기 방향을 내려다보는 카메라에 맞춰, 위쪽이 항상 화면 안쪽이 되게 합니다.',
    },
    fpsWasdKeyboardMovementEnabled: {
      label: 'WASD 키보드 이동',
      description: '1인칭 모드에서 W/A/S/D로 이동합니다. 끄면 이 키들을 NetHack 명령으로 사용합니다.',
    },
    controllerFpsMoveRepeatMs: {
      label: '1인칭 왼쪽 스틱 반복',
      description: '1인칭 모드에서 왼쪽 스틱을 기울이고 있을 때 걸음 사이의 시간을 정합니다.',
    },
    fpsMode: {
      label: '1인칭 모드',
      description: '캐릭터의 눈으로 던전을 봅니다.',
    },
    fpsFlattenEntityBillboards: {
      label: '생물 아래 지형 눕히기',
      description:
        '위에서 보면 생물 아래의 계단, 분수, 제단이 바닥에 눕습니다. 1인칭에서는 아이템과 생물이 똑바로 서지 않고 시선 쪽으로 기울어집니다. Vulture 타일은 항상 서 있습니다.',
    },
    fpsHeldWeaponVisible: {
      label: 'FPS 무기 표시',
      description: '1인칭 모드에서 손에 든 무기를 표시합니다.',
    },
    showItemsUnderPlayerInOverheadTilesMode: {
      label: '플레이어 아래 아이템 표시',
      description: '내려다보는 시점에서 캐릭터 아래에 놓인 것을 표시합니다.',
    },
    fpsFov: {
      label: '시야각',
      description: '1인칭 시점에 던전이 얼마나 넓게 들어올지 정합니다.',
    },
    tilesetPath: {
      label: '타일셋',
      description: '타일 표시 모드에 쓸 그림을 선택합니다.',
    },
    lightingEnabled: {
      label: '동적 조명',
      description: '캐릭터 주위의 던전을 밝히고 나머지는 어둡게 합니다.',
    },
    blockAmbientOcclusion: {
      label: '앰비언트 오클루전',
      description: '벽과 바닥이 만나는 곳에 부드러운 그림자를 그립니다.',
    },
    brightness: {
      label: '밝기',
      description: '던전을 더 밝게 또는 더 어둡게 합니다.',
    },
    contrast: {
      label: '대비',
      description: '밝은 곳과 어두운 곳의 차이를 정합니다.',
    },
    gamma: {
      label: '감마',
      description: '검은색과 흰색은 그대로 두고 중간 밝기를 올리거나 내립니다.',
    },
    uiFontScale: {
      label: 'UI 글자 크기',
      description: '메뉴, 대화상자, 패널의 글자 크기를 조절합니다.',
    },
    animatedMovement: {
      label: '움직임 애니메이션',
      description: '생물이 칸에서 칸으로 미끄러지듯 움직입니다.',
    },
    disableAnimatedTransitions: {
      label: '전환 애니메이션 끄기',
      description: '서서히 나타나거나 사라지는 효과 없이 대화상자를 바로 열고 닫습니다.',
    },
    uiTileBackgroundRemoval: {
      label: '아이콘 배경 제거',
      description: '메뉴와 인벤토리 아이콘에서 타일 배경을 제거합니다.',
    },
    desktopMessageLogWindowScale: {
      label: '메시지 로그 크기',
      description: '데스크톱의 메시지 로그 창 크기를 조절합니다.',
    },
    liveMessageLog: {
      label: '실시간 메시지 로그',
      description: '게임 메시지를 스크롤되는 로그에 표시합니다.',
    },
    showPersistentMobileMessageLog: {
      label: '메시지 로그 항상 표시',
      description: '플레이하는 동안 최신 메시지를 계속 보여 줍니다. 로그 버튼을 누르면 전체 로그가 열립니다.',
    },
    rumbleEnabled: {
      label: '진동',
      description: '피해를 주거나 받을 때 짧게 진동합니다.',
    },
    manualMobileBottomSafeZoneEnabled: {
      label: '수동 안전 영역',
      description: '기기가 알려 주는 값 대신 화면 가장자리에 비워 둘 공간을 직접 정합니다.',
    },
    manualMobileBottomSafeZoneVerticalPx: {
      label: '아래쪽 안전 영역(세로)',
      description: '세로 화면에서 아래쪽에 이만큼 공간을 비워 둡니다.',
    },
    manualMobileBottomSafeZoneHorizontalPx: {
      label: '아래쪽 안전 영역(가로)',
      description: '가로 화면에서 아래쪽에 이만큼 공간을 비워 둡니다.',
    },
    manualMobileRightSafeZoneHorizontalPx: {
      label: '오른쪽 안전 영역(가로)',
      description: '가로 화면에서 오른쪽에 이만큼 공간을 비워 둡니다.',
    },
    liveMessageDisplayTimeMs: {
      label: '메시지 표시 시간',
      description: '떠오르는 메시지가 또렷하게 보이는 시간을 정합니다.',
    },
    liveMessageFadeOutTimeMs: {
      label: '메시지 사라지는 시간',
      description: '떠오르는 메시지가 서서히 사라지는 데 걸리는 시간을 정합니다.',
    },
    liveMessageLogFontScale: {
      label: '떠오르는 메시지 글자 크기',
      description: '떠오르는 메시지와 메시지 로그의 글자 크기를 조절합니다.',
    },
    minimap: {
      label: '미니맵',
      description: '층 전체를 보여 주는 작은 지도를 표시합니다.',
    },
    minimapScale: {
      label: '미니맵 크기',
      description: '미니맵의 크기를 조절합니다.',
    },
    reduceInventoryMotion: {
      label: '인벤토리 움직임 줄이기',
      description: '포인터 근처의 줄을 키우지 않고 인벤토리를 가만히 둡니다.',
    },
    inventoryTileOnlyMotion: {
      label: '아이콘만 확대',
      description:
        "포인터 근처에서 줄은 그대로 두고 아이콘만 확대합니다. '인벤토리 움직임 줄이기'를 꺼야 합니다.",
    },
    soundEnabled: {
      label: '사운드 사용',
      description: '효과음을 재생합니다. 느린 기기에서는 끄면 도움이 될 수 있습니다.',
    },
    invertTouchPanningDirection: {
      label: '화면 이동 방향 반전',
      description: '끌어서 카메라를 움직이는 방향을 뒤집습니다.',
    },
    damageNumbers: {
      label: '피해 숫자',
      description: '피해와 회복을 떠오르는 숫자로 표시합니다.',
    },
    displayStatChangesAbovePlayer: {
      label: '능력치 변화',
      description: '캐릭터 위에 능력치 변화를 표시합니다.',
    },
    displayXpGainsAbovePlayer: {
      label: 'XP 획득',
      description: '캐릭터 위에 XP 획득을 표시합니다.',
    },
    tileShakeOnHit: {
      label: '타일 흔들림',
      description: '공격이 맞은 타일을 흔듭니다.',
    },
    blood: {
      label: '피',
      description: '생물이 맞으면 피를 표시합니다.',
    },
    bloodMist: {
      label: '피 안개',
      description: '공격이 맞으면 핏방울이 공중에 흩날립니다.',
    },
    bloodGround: {
      label: '핏자국 튐',
      description: '바닥에 핏자국을 남깁니다.',
    },
    bloodStrength: {
      label: '피의 진하기',
      description: '피가 얼마나 짙고 붉은지 정합니다.',
    },
    bloodColorLightHex: {
      label: '밝은 피 색',
      description: '갓 생긴 핏자국의 색을 고릅니다.',
    },
    bloodColorDarkHex: {
      label: '어두운 피 색',
      description: '짙은 핏자국의 색을 고릅니다.',
    },
    bloodMistColorHex: {
      label: '피 안개 색',
      description: '공중에 흩날리는 피의 색을 고릅니다.',
    },
    monsterShatter: {
      label: '몬스터 부서짐',
      description: '쓰러뜨린 몬스터가 산산조각 납니다.',
    },
    monsterShatterBloodBorders: {
      label: '피 묻은 가장자리',
      description: '조각의 깨진 가장자리를 핏빛으로 물들입니다.',
    },
    darkCorridorWalls367: {
      label: '이전 버전의 어두운 통로 벽',
      description: "NetHack 3.6.7과 Slash'EM이 생략하는 어두운 통로의 벽을 그립니다.",
    },
    overrideNh5DarkCorridorWallTiles: {
      label: 'NetHack 5.0 어두운 벽 바꾸기',
      description: '아래 설정을 NetHack 5.0의 어두운 통로 벽에도 사용합니다.',
    },
    darkCorridorWallTileOverrideEnabled: {
      label: '어두운 벽 타일 바꾸기',
      description: '어두운 통로의 벽을 원하는 타일로 그립니다.',
    },
    darkCorridorWallSolidColorOverrideEnabled: {
      label: '어두운 벽 색 바꾸기',
      description: '어두운 통로의 벽을 단색으로 그립니다.',
    },
    locale: {
      label: '언어',
      description: '인터페이스 언어를 선택합니다. 언어를 바꾸면 페이지를 다시 불러옵니다.',
      options: {
        en: '영어',
      },
    },
    tilesetMode: {
      label: '표시 모드',
      description: '던전을 3D 문자, 그림 타일 또는 고전 터미널로 그립니다.',
      options: {
        ascii: '문자',
        tiles: '타일',
        terminal: '터미널',
      },
    },
    asciiColorMode: {
      label: 'ASCII 색상',
      description:
        'ASCII 글리프의 색 구성입니다. 클래식은 어두운 배경에 NetHack 고유의 색을 쓰고 반려동물을 반전하여 강조합니다. Vorlith는 앱의 기존 표시를 그대로 사용합니다.',
      options: {
        vorlith: 'Vorlith',
        classic: '클래식',
        terminal: '터미널',
      },
    },
    antialiasing: {
      label: '안티앨리어싱',
      description: '3D 화면의 가장자리를 부드럽게 합니다. 빠른 근사 방식이 시간 축 방식보다 가볍습니다.',
      options: {
        taa: '시간 축 안티앨리어싱',
        fxaa: '빠른 근사 안티앨리어싱',
      },
    },
    desktopTouchInterfaceMode: {
      label: '데스크톱 터치 인터페이스',
      description: '데스크톱에서 터치 조작 버튼을 세로 또는 가로 배치로 표시합니다.',
      options: {
        off: '끔',
        portrait: '세로',
        landscape: '가로',
      },
    },
    minimapColorMode: {
      label: '미니맵 색상',
      description: '미니맵을 Vorlith 고유의 색이나 NetHack 터미널의 색으로 그립니다.',
      options: {
        vorlith: 'Vorlith',
        terminal: '터미널',
      },
    },
    inventoryFixedTileSize: {
      label: '고정 아이콘 크기',
      description: "'인벤토리 움직임 줄이기'를 켰을 때 인벤토리 아이콘의 크기를 정합니다.",
      options: {
        none: '아이콘 없음',
        small: '작게',
        medium: '보통',
        large: '크게',
      },
    },
    bloodDetail: {
      label: '피의 세밀함',
      description: '핏자국을 얼마나 세밀하게 그릴지 정합니다. 낮을수록 빠릅니다.',
      options: {
        veryLow: '매우 낮음',
        low: '낮음',
        medium: '보통',
        high: '높음',
      },
    },
  },
  tabs: {
    display: {
      label: '화면',
      description: '인터페이스와 화면 설정입니다.',
    },
    mobile: {
      label: '모바일',
      description: '모바일 전용 인터페이스와 게임 설정입니다.',
    },
    controls: {
      label: '조작',
      description: '컨트롤러 할당, 1인칭 모드, 시점 설정입니다.',
    },
    sound: {
      label: '사운드',
      description: '소리 출력과 성능에 관련된 사운드 설정입니다.',
    },
    combat: {
      label: '전투',
      description: '타격감과 시각 효과 설정입니다.',
    },
    compatibility: {
      label: '호환성',
      description: '런타임 호환성과 NetHack 동작 설정입니다.',
    },
    updates: {
      label: '업데이트',
      description: '온라인 게임 업데이트를 확인하고 내용을 살펴봅니다.',
    },
  },
};
