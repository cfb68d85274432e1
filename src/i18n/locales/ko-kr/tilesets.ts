/*
 * Korean text for managing uploaded tilesets and for picking a tile or colour from an atlas. The
 * first object covers naming, saving, loading and image-size errors, and the second covers the
 * pickers, with functions for numbers, colours and titles.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/tilesets';

export const tilesets: PartialTree<typeof english.tilesets> = {
  userTileset: '사용자 타일셋',
  currentSelectionFallback: '이 타일셋',
  deleteUploadedTitle: '업로드한 타일셋을 삭제할까요?',
  // Writes the particle as 을(를) since the label's last sound is unknown, and quotes the label so
  // that its end stays visible.
  deleteUploadedMessage: (label) => `업로드한 타일셋에서 '${label}'을(를) 삭제할까요?`,
  failedToDelete: '타일셋을 삭제하지 못했습니다.',
  chooseFile: 'PNG/BMP/GIF/JPEG 타일셋 파일을 선택하세요.',
  provideName: '이 타일셋의 이름을 입력하세요.',
  failedToSave: '타일셋을 저장하지 못했습니다.',
  failedToLoadUploaded: '업로드한 타일셋을 불러오지 못했습니다:',
  userTilesetSuffix: '사용자 타일셋(사용자)',
  noTilesetsFound: '타일셋 없음',
  failedToReadImage: '타일셋 이미지를 읽지 못했습니다.',
  imageTooLarge: '이 이미지는 어떤 타일셋보다도 훨씬 큽니다. 저장하지 않았습니다.',
  imageTooSmall: '이 이미지는 타일셋으로 쓰기에 너무 작습니다. 저장하지 않았습니다.',
};

export const tilePicker: PartialTree<typeof english.tilePicker> = {
  noAtlasAvailable: '사용할 수 있는 타일셋 아틀라스가 없습니다.',
  unableToLoadAtlas: '타일 아틀라스를 불러올 수 없습니다.',
  atlasLoaded: '타일 아틀라스를 불러왔습니다.',
  loadingAtlas: '타일 아틀라스 불러오는 중...',
  // The tile number is shown unshifted, so tile 0 reads "선택됨: 타일 #0".
  selectedTile: (tile) => `선택됨: 타일 #${tile}`,
  // Glyph and tile numbers are separate numberings in NetHack, so this label must not be merged
  // with the tile ones.
  glyph: (glyph) => `글리프 ${glyph}`,
  tile: (tile) => `타일 ${tile}`,
  // Differs from tile only by the # sign: 12 gives "타일 #12" here and "타일 12" there.
  tileNumber: (tile) => `타일 #${tile}`,
  defaultBadge: '기본값',
  resetToDefault: '기본값으로 재설정',
  darkWallTitle: '어두운 벽 타일 선택기',
  closeDarkWall: '어두운 벽 타일 선택기 닫기',
  closeBackground: '배경 타일 선택기 닫기',
  backgroundHelper: '비어 있는 배경 타일을 선택하세요. 그 무늬가 몬스터와 아이템에서 제거됩니다.',
  backgroundTitle: '타일셋 배경 타일 선택기',
  // Repeats backgroundTitle before the colon, so rewording the title means changing both lines.
  backgroundTitleWithLabel: (label) => `타일셋 배경 타일 선택기: ${label}`,
  closeSolidColor: '단색 선택기 닫기',
  solidColorHelper: '아틀라스 위로 포인터를 옮기고 픽셀을 클릭해 크로마 키 색을 정하세요.',
  selectedColor: (color) => `선택한 색: ${color}`,
  solidColorTitle: '단색 크로마 키 선택기',
  solidColorTitleWithLabel: (label) => `단색 크로마 키 선택기: ${label}`,
};
