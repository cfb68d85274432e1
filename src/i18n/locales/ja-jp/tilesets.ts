/*
 * Contains the Japanese text for managing uploaded tilesets and for picking a tile or a colour
 * from an atlas. The first constant is mostly prompts and failure messages, and the second holds
 * picker captions with small functions for numbers, colours and labels.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/tilesets';

/**
 * The message for failing to load uploaded tilesets ends in a colon, unlike the other failures,
 * because a detail is expected to follow it.
 */
export const tilesets: PartialTree<typeof english.tilesets> = {
  userTileset: 'ユーザータイルセット',
  currentSelectionFallback: 'このタイルセット',
  deleteUploadedTitle: 'アップロード済みタイルセットを削除しますか？',
  // Quotes are added around the label here, so pass it unquoted.
  deleteUploadedMessage: (label) => `アップロード済みタイルセットから '${label}' を削除しますか？`,
  failedToDelete: 'タイルセットを削除できませんでした。',
  chooseFile: 'PNG / BMP / GIF / JPEG のタイルセットファイルを選んでください。',
  provideName: 'タイルセットの名前を入力してください。',
  failedToSave: 'タイルセットを保存できませんでした。',
  failedToLoadUploaded: 'アップロード済みタイルセットを読み込めませんでした:',
  userTilesetSuffix: 'ユーザータイルセット (user)',
  noTilesetsFound: 'タイルセットが見つかりません',
  failedToReadImage: 'タイルセットの画像を読み込めませんでした。',
  imageTooLarge: 'この画像はどのタイルセットよりもはるかに大きいため、保存しませんでした。',
  imageTooSmall: 'この画像はタイルセットとしては小さすぎるため、保存しませんでした。',
};

export const tilePicker: PartialTree<typeof english.tilePicker> = {
  noAtlasAvailable: 'タイルセットのアトラスがありません。',
  unableToLoadAtlas: 'タイルアトラスを読み込めません。',
  atlasLoaded: 'タイルアトラスを読み込みました。',
  loadingAtlas: 'タイルアトラスを読み込み中...',
  selectedTile: (tile) => `選択中: タイル #${tile}`,
  glyph: (glyph) => `グリフ ${glyph}`,
  // Omits the number sign that tileNumber adds: 12 gives 'タイル 12' here and 'タイル #12' there.
  tile: (tile) => `タイル ${tile}`,
  tileNumber: (tile) => `タイル #${tile}`,
  defaultBadge: 'デフォルト',
  resetToDefault: 'デフォルトに戻す',
  darkWallTitle: '暗い壁のタイル選択',
  closeDarkWall: '暗い壁のタイル選択を閉じる',
  closeBackground: '背景タイル選択を閉じる',
  backgroundHelper:
    '何も載っていない背景タイルを選んでください。その模様をモンスターやアイテムから切り抜きます。',
  backgroundTitle: 'タイルセット背景タイル選択',
  // Repeats backgroundTitle and appends the label, so the two titles should be reworded together.
  backgroundTitleWithLabel: (label) => `タイルセット背景タイル選択: ${label}`,
  closeSolidColor: '単色選択を閉じる',
  solidColorHelper: 'アトラス上にポインターを置き、ピクセルをクリックしてクロマキーの色を選びます。',
  selectedColor: (color) => `選択中の色: ${color}`,
  solidColorTitle: '単色クロマキー選択',
  solidColorTitleWithLabel: (label) => `単色クロマキー選択: ${label}`,
};
