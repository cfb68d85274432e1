/*
 * Supplies the Russian text for the client options dialog, the tileset manager and the controller
 * support prompt. Entries are either fixed strings or small functions that place a caller's value
 * inside a sentence. The shape of each table comes from the English module, which is imported as a
 * type, so it adds no runtime import here and serves just to check keys and function parameters.
 * Nothing is computed at load time, and a function's text is built afresh on each call.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/option-dialogs';

/**
 * Some sentences here quote labels that appear elsewhere, so the wording has to change in both
 * places. The `updates.idle` text names the button «Проверить обновления», which is
 * `updates.button` word for word, and the dark wall and first-person hints name options by their
 * visible titles. The `hints` strings up to `enableFirst` start with a space that is part of the
 * text, so they can follow another sentence directly; trimming it would glue the two together.
 * `languageAfterGame` has no such space and reads as a sentence of its own.
 */
export const clientOptionsDialog: PartialTree<typeof english.clientOptionsDialog> = {
  closeLabel: 'Закрыть параметры Vorlith',
  title: 'Параметры клиента Vorlith',
  categoriesLabel: 'Категории настроек',
  // The option name goes first and is not declined: «Звук» gives «Звук: сведения». Putting it
  // inside a Russian phrase would call for a case ending the function cannot produce.
  informationAbout: (option) => `${option}: сведения`,
  resetPrompt: 'Сбросить параметры Vorlith? Ваши собственные тайлсеты сохранятся.',
  notStored: {
    title: 'Ваши параметры не сохранены.',
    message:
      'Они действуют, только пока открыта эта страница. Возможно, на этом устройстве не осталось места.',
  },
  languageNotStored: {
    title: 'Язык останется прежним.',
    message: 'Чтобы сменить его, страницу нужно перезагрузить, а этот браузер не смог сохранить ваш выбор.',
  },
  updates: {
    checkOnLaunchLabel: 'Проверять обновления при запуске',
    checkOnLaunchDescription: 'Искать новые релизы на GitHub при запуске клиента.',
    title: 'Обновления игры',
    description: 'Сравнить эту версию с последним релизом на GitHub.',
    idle: 'Нажмите «Проверить обновления», чтобы сравнить эту сборку с релизами GitHub.',
    button: 'Проверить обновления',
    notSetUp: 'У этой сборки нет релизов для проверки',
    openGitHubReleases: 'Открыть релизы GitHub',
  },
  buttons: {
    manageTileSets: 'Управление тайлсетами',
    remapController: 'Настроить контроллер',
    resetControllerDefaults: 'Сбросить контроллер',
  },
  hints: {
    darkWallsAlwaysEnabled: ' Всегда включено, пока активны тайлы Vulture.',
    darkWallsDisabledByVulture: ' Отключено, пока активны тайлы Vulture.',
    enableDarkWallsFirst: ' Сначала включите «Стены тёмных коридоров» или «Замена тёмных стен NetHack 5.0».',
    enableFpsFirst: ' Сначала включите «Режим от первого лица» на вкладке «Отображение».',
    notInTerminal: ' Недоступно в режиме отображения «Терминал».',
    // Wraps the name in guillemets and keeps the leading space of its neighbours:
    // `enableFirst('Кровь')` gives ` Сначала включите «Кровь».` The caller should pass the label
    // without quotes of its own, or they will be doubled.
    enableFirst: (option) => ` Сначала включите «${option}».`,
    languageAfterGame: 'Новый язык появится, как только вы выйдете из этой игры.',
  },
  darkWallControls: {
    normal: 'Обычный вид',
    fps: 'От первого лица',
    normalAria: 'Сплошной цвет тёмных стен (обычный режим)',
    fpsAria: 'Сплошной цвет тёмных стен (режим FPS)',
    gridLines: 'Линии сетки',
    intensity: 'Интенсивность',
  },
  controllerRemap: {
    title: 'Настройка контроллера',
    closeLabel: 'Закрыть настройку контроллера',
    hint: 'Выберите слот, затем нажмите кнопку или наклоните стик. У каждого действия два слота.',
    // `slot` is printed as received, with nothing added, so a caller holding a zero-based index
    // has to convert it first: slot 2 reads «(слот 2)», and index 0 would read «(слот 0)».
    listeningFor: (action, slot) => `Ожидание ввода для ${action} (слот ${slot}). Нажмите ESC для отмены.`,
  },
};

/**
 * Creating and editing share this table, which is why several entries come in pairs: `createTitle`
 * with `editTitle`, `tileImage` with `tileImageOptional`, `createTileSet` with `saveTileSet`. The
 * image is marked optional in the second form because it speaks of a new image for a tileset.
 * `selectedSuffix` and `editingSuffix` begin with a space so that they can be attached straight to
 * a name.
 */
export const tilesetManagerDialog: PartialTree<typeof english.tilesetManagerDialog> = {
  closeLabel: 'Закрыть управление тайлсетами',
  title: 'Управление тайлсетами',
  description: 'Импортируйте свои тайлсеты и настройте вид каждого из них.',
  createTitle: 'Новый тайлсет',
  editTitle: 'Редактировать тайлсет',
  // Puts the label after a colon, so it stays exactly as the user typed it. `editTitle` is the
  // same heading without a name.
  editTitleWithName: (label) => `Редактировать тайлсет: ${label}`,
  tileSetName: 'Название тайлсета',
  tileSetPlaceholder: 'Мой тайлсет',
  builtInNamesLocked: 'Названия встроенных тайлсетов изменить нельзя.',
  tileLayoutVersion: 'Раскладка тайлов',
  layoutSlashem: "Раскладка Slash'EM",
  layout343: 'Раскладка NetHack 3.4.3',
  layout367: 'Раскладка NetHack 3.6.7',
  layout5: 'Раскладка NetHack 5.0',
  tileLayoutDescription: 'Выберите игру, порядку тайлов которой следует изображение.',
  tileImage: 'Изображение тайлов',
  tileImageOptional: 'Новое изображение тайлов (необязательно)',
  // Names a newly picked file, whereas `currentFile` names the one in place; both insert the file
  // name unchanged.
  selectedFile: (file) => `Выбрано: ${file}`,
  currentFile: (file) => `Текущий: ${file}`,
  uploadedImage: 'загруженное изображение',
  weaponSpriteFlip: 'Отразить спрайт оружия в FPS',
  weaponSpriteFlipDescription: 'Отразить оружие в руке, если оно направлено не в ту сторону.',
  backgroundRemovalDescription:
    'Вырезать фон тайлов вокруг монстров и предметов: по фоновому тайлу или по одному цвету.',
  backgroundTileRemoval: 'Удаление по фоновому тайлу',
  backgroundTileRemovalDescription: 'Убирать всё, что похоже на выбранный фоновый тайл.',
  solidChromaKey: 'Сплошной хромакей',
  solidChromaKeyDescription: 'Убирать каждый пиксель точно этого цвета.',
  clickToPickFromAtlas: 'Щёлкните, чтобы выбрать из атласа',
  saveFirstThenEdit: 'Сначала создайте тайлсет, затем настройте его вид.',
  createTileSet: 'Создать тайлсет',
  saveTileSet: 'Сохранить тайлсет',
  saveTileSettings: 'Сохранить настройки тайлов',
  importNewTileSet: '+ Импортировать тайлсет',
  noUploadedTilesets: 'Загруженных тайлсетов нет.',
  selectedSuffix: ' (выбран)',
  editingSuffix: ' (редактируется)',
  // Joins three facts with ` | `: `uploadedDetails('a.png', '3.6.7')` gives «a.png | загружено |
  // раскладка 3.6.7». The word «раскладка» is added here, so a layout string that already contains
  // it would repeat it.
  uploadedDetails: (file, layout) => `${file} | загружено | раскладка ${layout}`,
  // Puts the layout first and without the word «раскладка», unlike `uploadedDetails`, so the same
  // layout argument reads differently in the two lines.
  builtInDetails: (layout) => `${layout} | встроенный`,
};

export const controllerSupportDialog: PartialTree<typeof english.controllerSupportDialog> = {
  prompt: 'Обнаружен контроллер. Включить поддержку контроллера?',
};
