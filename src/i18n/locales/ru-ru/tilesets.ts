/*
 * Supplies the Russian text for managing uploaded tilesets and for the pickers that choose a tile
 * or a colour from an atlas image. The first table holds mostly validation and failure messages,
 * the second the titles, hints and readouts of the pickers. Tile numbers, glyphs, colours and
 * labels are inserted exactly as received.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/tilesets';

/**
 * `failedToLoadUploaded` ends with a colon because details are expected after it, while the other
 * failure messages are complete sentences. Both image size messages also state that the image was
 * not saved, so they fit only where the upload has been rejected. `currentSelectionFallback` is
 * lower case so that it can stand inside a sentence in place of a name.
 */
export const tilesets: PartialTree<typeof english.tilesets> = {
  userTileset: 'Свой тайлсет',
  currentSelectionFallback: 'этот тайлсет',
  deleteUploadedTitle: 'Удалить загруженный тайлсет?',
  // Single quotes mark where the label begins and ends; with the fallback above it reads «Удалить
  // 'этот тайлсет' из загруженных тайлсетов?»
  deleteUploadedMessage: (label) => `Удалить '${label}' из загруженных тайлсетов?`,
  failedToDelete: 'Не удалось удалить тайлсет.',
  chooseFile: 'Выберите файл тайлсета PNG/BMP/GIF/JPEG.',
  provideName: 'Укажите название этого тайлсета.',
  failedToSave: 'Не удалось сохранить тайлсет.',
  failedToLoadUploaded: 'Не удалось прочитать загруженные тайлсеты:',
  userTilesetSuffix: 'Свой тайлсет (польз.)',
  noTilesetsFound: 'Тайлсеты не найдены',
  failedToReadImage: 'Не удалось прочитать изображение тайлсета.',
  imageTooLarge: 'Это изображение намного больше любого тайлсета. Оно не сохранено.',
  imageTooSmall: 'Это изображение слишком мало для тайлсета. Оно не сохранено.',
};

/**
 * The titles come in plain and `WithLabel` forms, the latter adding a colon and the tileset's
 * name. The picker kinds keep separate closing labels, so a screen reader can tell which one is
 * being closed.
 */
export const tilePicker: PartialTree<typeof english.tilePicker> = {
  noAtlasAvailable: 'Нет доступного атласа тайлсета.',
  unableToLoadAtlas: 'Не удалось загрузить атлас тайлов.',
  atlasLoaded: 'Атлас тайлов загружен.',
  loadingAtlas: 'Загрузка атласа тайлов...',
  // Builds the same wording as `tileNumber` after a prefix: tile 12 gives «Выбрано: тайл #12».
  // Change both if the number format changes.
  selectedTile: (tile) => `Выбрано: тайл #${tile}`,
  glyph: (glyph) => `Глиф ${glyph}`,
  tile: (tile) => `Тайл ${tile}`,
  // Lower case and with a `#`, for use inside a sentence: 12 gives «тайл #12», whereas `tile`
  // gives the standalone «Тайл 12».
  tileNumber: (tile) => `тайл #${tile}`,
  defaultBadge: 'Исходный',
  resetToDefault: 'Вернуть по умолчанию',
  darkWallTitle: 'Выбор тайла тёмных стен',
  closeDarkWall: 'Закрыть выбор тайла тёмных стен',
  closeBackground: 'Закрыть выбор фонового тайла',
  backgroundHelper: 'Выберите пустой фоновый тайл. Его рисунок вырезается из монстров и предметов.',
  backgroundTitle: 'Выбор фонового тайла тайлсета',
  backgroundTitleWithLabel: (label) => `Выбор фонового тайла тайлсета: ${label}`,
  closeSolidColor: 'Закрыть выбор сплошного цвета',
  solidColorHelper: 'Наведите курсор на атлас и щёлкните по пикселю, чтобы выбрать цвет хромакея.',
  // The colour is shown as the text passed in, with no conversion between formats.
  selectedColor: (color) => `Выбранный цвет: ${color}`,
  solidColorTitle: 'Выбор сплошного цвета хромакея',
  solidColorTitleWithLabel: (label) => `Выбор сплошного цвета хромакея: ${label}`,
};
