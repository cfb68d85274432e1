/*
 * Provides the Russian text of the client settings screen. The config branch mixes plain strings
 * for group and section headings with one object per setting, which carries a label and a
 * description. Settings with a fixed list of choices add an options map from each stored choice
 * key to its displayed name. The tabs branch uses the same label and description pair for the
 * screen's tabs. Several descriptions mention other settings by their visible label, so some
 * strings depend on each other although no code links them.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/client-options';

/**
 * Some wording has to change together. The descriptions of inventoryTileOnlyMotion and
 * inventoryFixedTileSize quote the label of reduceInventoryMotion, and tilesetPath quotes the
 * "Тайлы" choice of tilesetMode; renaming one side alone would send players looking for a setting
 * that no longer has that name. The text of overrideNh5DarkCorridorWallTiles speaks of the
 * replacements "below", so it relies on the two wall override settings being displayed after it.
 * Keys inside options, such as ascii or veryLow, identify choices and are never translated. The
 * description of darkCorridorWalls367 uses double quotes because Slash'EM contains an apostrophe.
 */
export const clientOptions: PartialTree<typeof english.clientOptions> = {
  config: {
    groupControls: 'Управление',
    groupInterface: 'Интерфейс',
    groupSound: 'Звук',
    groupMobileControls: 'Мобильное управление',
    groupCombat: 'Бой',
    groupCompatibility: 'Совместимость',
    sectionControlsController: 'Контроллер',
    sectionControlsLook: 'Обзор',
    sectionControlsMovement: 'Движение',
    sectionDisplayCamera: 'Камера',
    sectionDisplayGraphics: 'Графика',
    sectionDisplayInterface: 'Интерфейс',
    sectionDisplayMessages: 'Сообщения',
    sectionMobileSafeZone: 'Безопасная зона',
    sectionDisplayMinimap: 'Миникарта',
    sectionDisplayInventory: 'Инвентарь',
    sectionCombatBlood: 'Эффекты крови',
    manualMobileBottomSafeZonePreview: 'Безопасная зона снизу',
    manualMobileRightSafeZonePreview: 'Безопасная зона справа',
    controllerEnabled: {
      label: 'Включить контроллер',
      description: 'Играть и управлять диалогами с контроллера.',
    },
    invertLookYAxis: {
      label: 'Инвертировать обзор по вертикали',
      description: 'Менять местами верх и низ при обзоре мышью и касанием.',
    },
    fpsLookSensitivityX: {
      label: 'Чувствительность по горизонтали',
      description: 'Задать скорость FPS-обзора влево и вправо.',
    },
    fpsLookSensitivityY: {
      label: 'Чувствительность по вертикали',
      description: 'Задать скорость FPS-обзора вверх и вниз.',
    },
    snapCameraYawToNearest45: {
      label: 'Выравнивать камеру по 45°',
      description: 'Поворачивать камеру вида сверху к ближайшим 45°, когда вы её отпускаете.',
    },
    cameraRelativeMovement: {
      label: 'Движение относительно камеры',
      description:
        'Поворачивать клавиши движения и свайпы вместе с камерой вида сверху, чтобы «вверх» всегда вело от вас.',
    },
    fpsWasdKeyboardMovementEnabled: {
      label: 'WASD-движение',
      description:
        'Ходить клавишами W, A, S и D в режиме от первого лица. Отключите, чтобы они остались командами NetHack.',
    },
    controllerFpsMoveRepeatMs: {
      label: 'Повтор левого стика в FPS',
      description: 'Задать паузу между шагами, пока вы держите левый стик в режиме от первого лица.',
    },
    fpsMode: {
      label: 'Режим от первого лица',
      description: 'Видеть подземелье глазами персонажа.',
    },
    fpsFlattenEntityBillboards: {
      label: 'Плоская обстановка под существами',
      description:
        'При виде сверху лестницы, фонтаны и алтари лежат под существами плашмя. От первого лица предметы и существа наклоняются к взгляду, а не стоят прямо. Тайлы Vulture всегда стоят вертикально.',
    },
    fpsHeldWeaponVisible: {
      label: 'Показывать оружие в FPS',
      description: 'Показывать оружие в руке в режиме от первого лица.',
    },
    showItemsUnderPlayerInOverheadTilesMode: {
      label: 'Показывать предметы под игроком',
      description: 'Показывать на виде сверху, что лежит под вашим персонажем.',
    },
    fpsFov: {
      label: 'Поле зрения',
      description: 'Задать, какую часть подземелья охватывает вид от первого лица.',
    },
    tilesetPath: {
      label: 'Тайлсет',
      description: 'Выбрать графику для режима отображения «Тайлы».',
    },
    lightingEnabled: {
      label: 'Динамическое освещение',
      description: 'Освещать подземелье вокруг персонажа и затемнять остальное.',
    },
    blockAmbientOcclusion: {
      label: 'Затенение углов',
      description: 'Рисовать мягкие тени там, где стены встречаются с полом.',
    },
    brightness: {
      label: 'Яркость',
      description: 'Сделать подземелье светлее или темнее.',
    },
    contrast: {
      label: 'Контраст',
      description: 'Задать разницу между светлым и тёмным.',
    },
    gamma: {
      label: 'Гамма',
      description: 'Поднять или опустить средние тона, не трогая чёрный и белый.',
    },
    uiFontScale: {
      label: 'Размер текста интерфейса',
      description: 'Менять размер текста в меню, диалогах и панелях.',
    },
    animatedMovement: {
      label: 'Плавное движение',
      description: 'Существа плавно переходят с клетки на клетку.',
    },
    disableAnimatedTransitions: {
      label: 'Отключить анимацию переходов',
      description: 'Открывать и закрывать диалоги сразу, без плавного появления.',
    },
    uiTileBackgroundRemoval: {
      label: 'Убирать фон значков',
      description: 'Вырезать фон тайлов из значков в меню и инвентаре.',
    },
    desktopMessageLogWindowScale: {
      label: 'Размер журнала сообщений',
      description: 'Менять размер окна журнала сообщений на ПК.',
    },
    liveMessageLog: {
      label: 'Живой журнал сообщений',
      description: 'Показывать сообщения игры в прокручиваемом журнале.',
    },
    showPersistentMobileMessageLog: {
      label: 'Не скрывать журнал сообщений',
      description: 'Держать последние сообщения на виду во время игры. Кнопка Журнал открывает весь журнал.',
    },
    rumbleEnabled: {
      label: 'Вибрация',
      description: 'Коротко вибрировать от нанесенного и полученного урона.',
    },
    manualMobileBottomSafeZoneEnabled: {
      label: 'Безопасная зона вручную',
      description: 'Задать свободное место у краёв экрана самостоятельно, а не по данным устройства.',
    },
    manualMobileBottomSafeZoneVerticalPx: {
      label: 'Безопасная зона снизу (вертикально)',
      description: 'Оставлять столько места свободным внизу при вертикальном экране.',
    },
    manualMobileBottomSafeZoneHorizontalPx: {
      label: 'Безопасная зона снизу (горизонтально)',
      description: 'Оставлять столько места свободным внизу при горизонтальном экране.',
    },
    manualMobileRightSafeZoneHorizontalPx: {
      label: 'Безопасная зона справа (горизонтально)',
      description: 'Оставлять столько места свободным справа при горизонтальном экране.',
    },
    liveMessageDisplayTimeMs: {
      label: 'Время показа сообщений',
      description: 'Задать, как долго текст живого сообщения виден полностью.',
    },
    liveMessageFadeOutTimeMs: {
      label: 'Время угасания сообщений',
      description: 'Задать, как долго угасает текст живого сообщения.',
    },
    liveMessageLogFontScale: {
      label: 'Размер живых сообщений',
      description: 'Менять размер текста живых сообщений и журнала сообщений.',
    },
    minimap: {
      label: 'Миникарта',
      description: 'Показывать маленькую карту всего уровня.',
    },
    minimapScale: {
      label: 'Размер миникарты',
      description: 'Менять размер миникарты.',
    },
    reduceInventoryMotion: {
      label: 'Меньше движения в инвентаре',
      description: 'Держать инвентарь неподвижным, не увеличивая строки возле указателя.',
    },
    inventoryTileOnlyMotion: {
      label: 'Увеличивать только значки',
      description:
        'Увеличивать значки возле указателя, но не их строки. Для этого отключите «Меньше движения в инвентаре».',
    },
    soundEnabled: {
      label: 'Включить звук',
      description: 'Воспроизводить звуковые эффекты. Без них медленному устройству может стать легче.',
    },
    invertTouchPanningDirection: {
      label: 'Инвертировать сдвиг камеры',
      description: 'Менять направление, в котором перетаскивание двигает камеру.',
    },
    damageNumbers: {
      label: 'Числа урона',
      description: 'Показывать урон и лечение всплывающими числами.',
    },
    displayStatChangesAbovePlayer: {
      label: 'Изменения характеристик',
      description: 'Показывать изменения характеристик над вашим персонажем.',
    },
    displayXpGainsAbovePlayer: {
      label: 'Полученный опыт',
      description: 'Показывать полученный опыт над вашим персонажем.',
    },
    tileShakeOnHit: {
      label: 'Тряска от ударов',
      description: 'Трясти тайл, на который приходится удар.',
    },
    blood: {
      label: 'Кровь',
      description: 'Показывать кровь, когда по существу попадают.',
    },
    bloodMist: {
      label: 'Кровавый туман',
      description: 'Разбрызгивать капли крови в воздухе при ударе.',
    },
    bloodGround: {
      label: 'Брызги крови',
      description: 'Оставлять пятна крови на полу.',
    },
    bloodStrength: {
      label: 'Насыщенность крови',
      description: 'Задать, насколько кровь густая и красная.',
    },
    bloodColorLightHex: {
      label: 'Цвет светлой крови',
      description: 'Выбрать цвет свежих пятен крови.',
    },
    bloodColorDarkHex: {
      label: 'Цвет тёмной крови',
      description: 'Выбрать цвет густых пятен крови.',
    },
    bloodMistColorHex: {
      label: 'Цвет кровавого тумана',
      description: 'Выбрать цвет крови в воздухе.',
    },
    monsterShatter: {
      label: 'Разлет монстров на куски',
      description: 'Разбивать побеждённых монстров на куски.',
    },
    monsterShatterBloodBorders: {
      label: 'Кровавые края',
      description: 'Окрашивать края кусков в кроваво-красный цвет.',
    },
    darkCorridorWalls367: {
      label: 'Стены тёмных коридоров',
      description: "Рисовать стены тёмных коридоров, которых не показывают NetHack 3.6.7 и Slash'EM.",
    },
    overrideNh5DarkCorridorWallTiles: {
      label: 'Замена тёмных стен NetHack 5.0',
      description: 'Использовать замены ниже и для стен тёмных коридоров NetHack 5.0.',
    },
    darkCorridorWallTileOverrideEnabled: {
      label: 'Свой тайл тёмных стен',
      description: 'Рисовать стены тёмных коридоров выбранным вами тайлом.',
    },
    darkCorridorWallSolidColorOverrideEnabled: {
      label: 'Свой цвет тёмных стен',
      description: 'Рисовать стены тёмных коридоров сплошным цветом.',
    },
    locale: {
      label: 'Язык',
      description: 'Выбрать язык интерфейса. Чтобы его показать, страница перезагрузится.',
      options: {
        en: 'Английский',
      },
    },
    tilesetMode: {
      label: 'Режим отображения',
      description: 'Показывать подземелье как 3D-символы, графические тайлы или классический терминал.',
      options: {
        ascii: 'ASCII-графика',
        tiles: 'Тайлы',
        terminal: 'Терминал',
      },
    },
    asciiColorMode: {
      label: 'Цвета ASCII',
      description:
        'Цветовая схема ASCII-глифов. Классический режим использует собственные цвета NetHack на тёмном фоне и выделяет питомцев инверсией. Режим Vorlith оставляет отображение клиента без изменений.',
      options: {
        vorlith: 'Vorlith',
        classic: 'Классический',
        terminal: 'Терминал',
      },
    },
    antialiasing: {
      label: 'Сглаживание',
      description: 'Сглаживать края 3D-рендеринга. FXAA нагружает устройство меньше, чем TAA.',
      options: {
        taa: 'TAA',
        fxaa: 'FXAA',
      },
    },
    desktopTouchInterfaceMode: {
      label: 'Сенсорный интерфейс на ПК',
      description: 'Показывать сенсорное управление на ПК в вертикальной или горизонтальной раскладке.',
      options: {
        off: 'Выкл.',
        portrait: 'Вертикальная',
        landscape: 'Горизонтальная',
      },
    },
    minimapColorMode: {
      label: 'Цвета мини-карты',
      description: 'Показывать мини-карту в цветах Vorlith или терминала NetHack.',
      options: {
        vorlith: 'Vorlith',
        terminal: 'Терминал',
      },
    },
    inventoryFixedTileSize: {
      label: 'Постоянный размер значков',
      description: 'Задать размер значков инвентаря, пока включено «Меньше движения в инвентаре».',
      options: {
        none: 'Без значков',
        small: 'Маленькие',
        medium: 'Средние',
        large: 'Большие',
      },
    },
    bloodDetail: {
      label: 'Детализация крови',
      description: 'Задать, насколько тонко рисуются пятна крови. Чем ниже, тем быстрее.',
      options: {
        veryLow: 'Очень низкая',
        low: 'Низкая',
        medium: 'Средняя',
        high: 'Высокая',
      },
    },
  },
  tabs: {
    display: {
      label: 'Отображение',
      description: 'Настройки интерфейса и отображения.',
    },
    mobile: {
      label: 'Мобильные',
      description: 'Настройки интерфейса и игры для мобильных устройств.',
    },
    controls: {
      label: 'Управление',
      description: 'Назначения контроллера, режим FPS и обзор.',
    },
    sound: {
      label: 'Звук',
      description: 'Вывод звука и настройки, влияющие на скорость.',
    },
    combat: {
      label: 'Бой',
      description: 'Отклик и видимые эффекты ударов.',
    },
    compatibility: {
      label: 'Совместимость',
      description: 'Совместимость runtime и особенности поведения NetHack.',
    },
    updates: {
      label: 'Обновления',
      description: 'Искать обновления игры в сети и показывать ожидающие.',
    },
  },
};
