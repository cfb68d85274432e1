/*
 * Holds the Chinese texts for managing uploaded tilesets and for picking tiles and colours from an
 * atlas. The first table covers choosing, saving and deleting a tileset, the second the pickers.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/tilesets';

/**
 * A text that ends in a colon has no blank after it, because the translation test rejects trailing
 * blanks.
 */
export const tilesets: PartialTree<typeof english.tilesets> = {
  userTileset: '用户瓦片集',
  currentSelectionFallback: '这个瓦片集',
  deleteUploadedTitle: '删除已上传的瓦片集？',
  deleteUploadedMessage: (label) => `要从已上传的瓦片集中删除“${label}”吗？`,
  failedToDelete: '无法删除瓦片集。',
  chooseFile: '请选择 PNG/BMP/GIF/JPEG 瓦片集文件。',
  provideName: '请为这个瓦片集输入名称。',
  failedToSave: '无法保存瓦片集。',
  failedToLoadUploaded: '无法加载已上传的瓦片集：',
  userTilesetSuffix: '用户瓦片集（用户）',
  noTilesetsFound: '没有找到瓦片集',
  failedToReadImage: '无法读取瓦片集图像。',
  imageTooLarge: '此图像远大于任何瓦片集，因此没有保存。',
  imageTooSmall: '此图像太小，不能用作瓦片集，因此没有保存。',
};

export const tilePicker: PartialTree<typeof english.tilePicker> = {
  noAtlasAvailable: '没有可用的瓦片集图集。',
  unableToLoadAtlas: '无法加载瓦片图集。',
  atlasLoaded: '瓦片图集已加载。',
  loadingAtlas: '正在加载瓦片图集...',
  selectedTile: (tile) => `已选择：瓦片 #${tile}`,
  glyph: (glyph) => `字形 ${glyph}`,
  tile: (tile) => `瓦片 ${tile}`,
  // Differs from the formatter above only in the number sign: tile 12 reads "瓦片 #12" here and "瓦片
  // 12" there.
  tileNumber: (tile) => `瓦片 #${tile}`,
  defaultBadge: '默认',
  resetToDefault: '恢复默认',
  darkWallTitle: '暗墙瓦片选择器',
  closeDarkWall: '关闭暗墙瓦片选择器',
  closeBackground: '关闭背景瓦片选择器',
  backgroundHelper: '选择一个空的背景瓦片。它的图案会从怪物和物品中去除。',
  backgroundTitle: '瓦片集背景瓦片选择器',
  // The label variant is a text of its own, so a change to the plain title has to be made here as
  // well.
  backgroundTitleWithLabel: (label) => `瓦片集背景瓦片选择器：${label}`,
  closeSolidColor: '关闭纯色选择器',
  solidColorHelper: '在图集上移动指针，点击一个像素来设置色键颜色。',
  selectedColor: (color) => `已选颜色：${color}`,
  solidColorTitle: '纯色色键选择器',
  solidColorTitleWithLabel: (label) => `纯色色键选择器：${label}`,
};
