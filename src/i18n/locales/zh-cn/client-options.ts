/*
 * Supplies the Chinese text for the client options screen. The `config` part mixes plain strings
 * for group and section headings with one object per setting, holding a label, a description and,
 * for settings with named choices, an `options` map. The `tabs` part names and describes the tabs.
 * The keys are identifiers shared with the English table, so translating or renaming one would
 * detach its text from the setting, while the values can be reworded freely apart from the places
 * where one text quotes another.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/client-options';

/**
 * Some descriptions depend on other entries. `inventoryFixedTileSize` quotes “减少物品栏动画”, the label
 * of `reduceInventoryMotion`, so renaming that setting means editing both. That size applies while
 * motion is reduced, whereas `inventoryTileOnlyMotion` is described as working while it is not.
 * `overrideNh5DarkCorridorWallTiles` speaks of the replacement settings "below", which holds as
 * long as the screen lists them after it. Inside `options`, the keys are stored choices such as
 * `veryLow` or `portrait`, and just the values on the right are shown. The bottom safe zone has
 * separate portrait and landscape texts, while the right one has landscape alone.
 */
export const clientOptions: PartialTree<typeof english.clientOptions> = {
  config: {
    groupControls: '控制',
    groupInterface: '界面',
    groupSound: '声音',
    groupMobileControls: '移动端控制',
    groupCombat: '战斗',
    groupCompatibility: '兼容性',
    sectionControlsController: '控制器',
    sectionControlsLook: '视角',
    sectionControlsMovement: '移动',
    sectionDisplayCamera: '镜头',
    sectionDisplayGraphics: '画面',
    sectionDisplayInterface: '界面',
    sectionDisplayMessages: '消息',
    sectionMobileSafeZone: '安全区',
    sectionDisplayMinimap: '小地图',
    sectionDisplayInventory: '物品栏',
    sectionCombatBlood: '血液效果',
    manualMobileBottomSafeZonePreview: '底部安全区',
    manualMobileRightSafeZonePreview: '右侧安全区',
    controllerEnabled: {
      label: '启用控制器',
      description: '用控制器玩游戏和操作对话框。',
    },
    invertLookYAxis: {
      label: '反转垂直视角',
      description: '反转鼠标和触摸视角的上下方向。',
    },
    fpsLookSensitivityX: {
      label: '水平视角灵敏度',
      description: '设置第一人称视角左右转动的速度。',
    },
    fpsLookSensitivityY: {
      label: '垂直视角灵敏度',
      description: '设置第一人称视角上下转动的速度。',
    },
    snapCameraYawToNearest45: {
      label: '镜头对齐到 45 度',
      description: '松手后，俯视镜头会转到最接近的 45 度方向。',
    },
    cameraRelativeMovement: {
      label: '相对镜头移动',
      description: '移动键和滑动的方向随俯视镜头转动，向上始终是朝画面远处走。',
    },
    fpsWasdKeyboardMovementEnabled: {
      label: 'WASD 键盘移动',
      description: '在第一人称模式中用 W、A、S、D 移动。关闭后，这些键用作 NetHack 命令。',
    },
    controllerFpsMoveRepeatMs: {
      label: '第一人称左摇杆连走间隔',
      description: '设置在第一人称模式中推住左摇杆时，每两步之间的时间。',
    },
    fpsMode: {
      label: '第一人称模式',
      description: '透过角色的眼睛看地牢。',
    },
    fpsFlattenEntityBillboards: {
      label: '平放生物脚下的地形',
      description:
        '俯视时，生物脚下的楼梯、喷泉和祭坛平铺在地面上。第一人称视角下，物品和生物会向视线倾斜，而不是直立。Vulture 瓦片始终直立。',
    },
    fpsHeldWeaponVisible: {
      label: '显示第一人称武器',
      description: '在第一人称模式中显示手中的武器。',
    },
    showItemsUnderPlayerInOverheadTilesMode: {
      label: '显示玩家脚下的物品',
      description: '在俯视视角中显示角色脚下的东西。',
    },
    fpsFov: {
      label: '视野',
      description: '设置第一人称视角能看到多宽的范围。',
    },
    tilesetPath: {
      label: '瓦片集',
      description: '选择瓦片显示模式使用的图像。',
    },
    lightingEnabled: {
      label: '动态光照',
      description: '照亮角色周围的地牢，其余部分变暗。',
    },
    blockAmbientOcclusion: {
      label: '环境光遮蔽',
      description: '在墙壁与地面相接处绘制柔和的阴影。',
    },
    brightness: {
      label: '亮度',
      description: '让地牢更亮或更暗。',
    },
    contrast: {
      label: '对比度',
      description: '设置明暗之间的差距。',
    },
    gamma: {
      label: '伽马',
      description: '提高或降低中间调，不影响纯黑和纯白。',
    },
    uiFontScale: {
      label: '界面文字大小',
      description: '调整菜单、对话框和面板的文字大小。',
    },
    animatedMovement: {
      label: '移动动画',
      description: '让生物在格子之间平滑移动。',
    },
    disableAnimatedTransitions: {
      label: '禁用过渡动画',
      description: '立即打开和关闭对话框，没有淡入淡出。',
    },
    uiTileBackgroundRemoval: {
      label: '去除图标背景',
      description: '去除菜单和物品栏图标中的瓦片背景。',
    },
    desktopMessageLogWindowScale: {
      label: '消息日志大小',
      description: '调整桌面端消息日志窗口的大小。',
    },
    liveMessageLog: {
      label: '实时消息日志',
      description: '在滚动日志中显示游戏消息。',
    },
    showPersistentMobileMessageLog: {
      label: '始终显示消息日志',
      description: '游戏时一直显示最新的消息。点“日志”按钮可打开完整日志。',
    },
    rumbleEnabled: {
      label: '振动',
      description: '造成或受到伤害时短暂振动。',
    },
    manualMobileBottomSafeZoneEnabled: {
      label: '手动安全区',
      description: '自己设置屏幕边缘的留白，不使用设备报告的数值。',
    },
    manualMobileBottomSafeZoneVerticalPx: {
      label: '底部安全区（竖屏）',
      description: '竖屏时在底部留出这么多空间。',
    },
    manualMobileBottomSafeZoneHorizontalPx: {
      label: '底部安全区（横屏）',
      description: '横屏时在底部留出这么多空间。',
    },
    manualMobileRightSafeZoneHorizontalPx: {
      label: '右侧安全区（横屏）',
      description: '横屏时在右侧留出这么多空间。',
    },
    liveMessageDisplayTimeMs: {
      label: '消息显示时间',
      description: '设置浮动消息完整显示多久。',
    },
    liveMessageFadeOutTimeMs: {
      label: '消息淡出时间',
      description: '设置浮动消息用多久淡出。',
    },
    liveMessageLogFontScale: {
      label: '浮动消息文字大小',
      description: '调整浮动消息和消息日志的文字大小。',
    },
    minimap: {
      label: '小地图',
      description: '显示整层的小地图。',
    },
    minimapScale: {
      label: '小地图大小',
      description: '调整小地图的大小。',
    },
    reduceInventoryMotion: {
      label: '减少物品栏动画',
      description: '让物品栏保持静止，不放大指针附近的行。',
    },
    inventoryTileOnlyMotion: {
      label: '仅放大图标',
      description: '只放大指针附近的图标，不放大整行。仅在未减少物品栏动画时有效。',
    },
    soundEnabled: {
      label: '启用声音',
      description: '播放音效。在较慢的设备上，关闭音效可以让游戏更流畅。',
    },
    invertTouchPanningDirection: {
      label: '反转平移方向',
      description: '反转拖动时镜头移动的方向。',
    },
    damageNumbers: {
      label: '伤害数字',
      description: '用浮动数字显示伤害和治疗。',
    },
    displayStatChangesAbovePlayer: {
      label: '能力值变化',
      description: '在角色上方显示能力值的变化。',
    },
    displayXpGainsAbovePlayer: {
      label: '经验获得',
      description: '在角色上方显示获得的经验。',
    },
    tileShakeOnHit: {
      label: '格子震动',
      description: '攻击命中时，目标所在的格子会震动。',
    },
    blood: {
      label: '血液',
      description: '生物被击中时显示血液。',
    },
    bloodMist: {
      label: '血雾',
      description: '击中时血滴在空中飞溅。',
    },
    bloodGround: {
      label: '血迹',
      description: '在地上留下血迹。',
    },
    bloodStrength: {
      label: '血液浓度',
      description: '设置血液有多浓、多红。',
    },
    bloodColorLightHex: {
      label: '浅血色',
      description: '选择新鲜血迹的颜色。',
    },
    bloodColorDarkHex: {
      label: '深血色',
      description: '选择浓重血迹的颜色。',
    },
    bloodMistColorHex: {
      label: '血雾颜色',
      description: '选择空中血液的颜色。',
    },
    monsterShatter: {
      label: '怪物碎裂',
      description: '被击败的怪物会碎成碎片。',
    },
    monsterShatterBloodBorders: {
      label: '带血的边缘',
      description: '把碎片的断口染成血红色。',
    },
    darkCorridorWalls367: {
      label: '旧版暗走廊墙壁',
      description: "画出 NetHack 3.6.7 和 Slash'EM 不显示的暗走廊墙壁。",
    },
    overrideNh5DarkCorridorWallTiles: {
      label: 'NetHack 5.0 暗墙替换',
      description: '对 NetHack 5.0 的暗走廊墙壁也使用下面的替换设置。',
    },
    darkCorridorWallTileOverrideEnabled: {
      label: '替换暗墙瓦片',
      description: '用你选择的瓦片绘制暗走廊墙壁。',
    },
    darkCorridorWallSolidColorOverrideEnabled: {
      label: '替换暗墙颜色',
      description: '用纯色绘制暗走廊墙壁。',
    },
    locale: {
      label: '语言',
      description: '选择界面语言。切换语言时页面会重新加载。',
      options: {
        en: '英语',
      },
    },
    tilesetMode: {
      label: '显示模式',
      description: '用 3D 文字、图形瓦片或经典终端的样式显示地牢。',
      options: {
        ascii: 'ASCII',
        tiles: '瓦片',
        terminal: '终端',
      },
    },
    asciiColorMode: {
      label: 'ASCII 颜色',
      description:
        'ASCII 字形的配色方案。经典在深色背景上使用 NetHack 自己的颜色，并用反色突出宠物；终端在黑色背景上使用同样的颜色；Vorlith 保留应用自己的配色。',
      options: {
        vorlith: 'Vorlith',
        classic: '经典',
        terminal: '终端',
      },
    },
    antialiasing: {
      label: '抗锯齿',
      description: '让 3D 画面的边缘更平滑。FXAA 的开销比 TAA 小。',
      options: {
        taa: 'TAA',
        fxaa: 'FXAA',
      },
    },
    desktopTouchInterfaceMode: {
      label: '桌面触摸界面',
      description: '在桌面端以竖屏或横屏布局显示触摸控件。',
      options: {
        off: '关',
        portrait: '竖屏',
        landscape: '横屏',
      },
    },
    minimapColorMode: {
      label: '小地图颜色',
      description: '用 Vorlith 自己的颜色或 NetHack 终端的颜色显示小地图。',
      options: {
        vorlith: 'Vorlith',
        terminal: '终端',
      },
    },
    inventoryFixedTileSize: {
      label: '固定图标大小',
      description: '设置“减少物品栏动画”开启时物品栏图标的大小。',
      options: {
        none: '无图标',
        small: '小',
        medium: '中',
        large: '大',
      },
    },
    bloodDetail: {
      label: '血液细节',
      description: '设置血迹画得多精细。越低越快。',
      options: {
        veryLow: '很低',
        low: '低',
        medium: '中',
        high: '高',
      },
    },
  },
  tabs: {
    display: {
      label: '显示',
      description: '界面和显示设置。',
    },
    mobile: {
      label: '移动端',
      description: '移动端专用的界面和游戏设置。',
    },
    controls: {
      label: '控制',
      description: '控制器映射、第一人称模式和视角设置。',
    },
    sound: {
      label: '声音',
      description: '声音输出和与性能有关的声音设置。',
    },
    combat: {
      label: '战斗',
      description: '战斗打击感和视觉效果。',
    },
    compatibility: {
      label: '兼容性',
      description: '运行时兼容性和 NetHack 行为开关。',
    },
    updates: {
      label: '更新',
      description: '在线检查游戏更新并查看待更新内容。',
    },
  },
};
