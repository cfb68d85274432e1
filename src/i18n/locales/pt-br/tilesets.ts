/*
 * Holds the Brazilian Portuguese text for managing uploaded tilesets and for the pickers that
 * choose a tile or a colour from an atlas. One object covers file handling, with its errors and
 * confirmations; the other covers the pickers. Functions insert names, numbers and colours
 * unchanged, so any formatting belongs to the caller.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/tilesets';

/**
 * `failedToLoadUploaded` ends with a colon because error details are meant to follow it, unlike
 * the other failure messages, which are complete sentences. Both image size messages also say that
 * nothing was saved.
 */
export const tilesets: PartialTree<typeof english.tilesets> = {
  userTileset: 'Tileset do usuário',
  currentSelectionFallback: 'este tileset',
  deleteUploadedTitle: 'Excluir tileset enviado?',
  // Adds the quotation marks itself: 'Meu tileset' gives "Excluir "Meu tileset" dos tilesets
  // enviados?"
  deleteUploadedMessage: (label) => `Excluir "${label}" dos tilesets enviados?`,
  failedToDelete: 'Falha ao excluir o tileset.',
  chooseFile: 'Escolha um arquivo de tileset PNG/BMP/GIF/JPEG.',
  provideName: 'Informe um nome para este tileset.',
  failedToSave: 'Falha ao salvar o tileset.',
  failedToLoadUploaded: 'Falha ao carregar os tilesets enviados:',
  userTilesetSuffix: 'Tileset do usuário (usuário)',
  noTilesetsFound: 'Nenhum tileset encontrado',
  failedToReadImage: 'Falha ao ler a imagem do tileset.',
  imageTooLarge: 'Esta imagem é muito maior do que qualquer tileset. Ela não foi salva.',
  imageTooSmall: 'Esta imagem é pequena demais para um tileset. Ela não foi salva.',
};

/**
 * The background picker and the solid colour picker each have a plain title and a `WithLabel`
 * version that adds the tileset's name. Reword the two together so the heading stays the same
 * whether or not a name is available.
 */
export const tilePicker: PartialTree<typeof english.tilePicker> = {
  noAtlasAvailable: 'Nenhum atlas de tiles disponível.',
  unableToLoadAtlas: 'Não foi possível carregar o atlas de tiles.',
  atlasLoaded: 'Atlas de tiles carregado.',
  loadingAtlas: 'Carregando atlas de tiles...',
  selectedTile: (tile) => `Selecionado: tile #${tile}`,
  glyph: (glyph) => `Glifo ${glyph}`,
  // Capitalised and without "#", so it can stand alone as a label: 12 gives "Tile 12".
  tile: (tile) => `Tile ${tile}`,
  // Lower case with "#", to fit inside a sentence: 12 gives "tile #12", the same form
  // `selectedTile` uses after its colon.
  tileNumber: (tile) => `tile #${tile}`,
  defaultBadge: 'Padrão',
  resetToDefault: 'Restaurar padrão',
  darkWallTitle: 'Seletor de tile de parede escura',
  closeDarkWall: 'Fechar seletor de tile de parede escura',
  closeBackground: 'Fechar seletor de tile de fundo',
  backgroundHelper: 'Escolha um tile de fundo vazio. O desenho dele é recortado dos monstros e itens.',
  backgroundTitle: 'Seletor de tile de fundo do tileset',
  backgroundTitleWithLabel: (label) => `Seletor de tile de fundo do tileset: ${label}`,
  closeSolidColor: 'Fechar seletor de cor sólida',
  solidColorHelper: 'Passe o ponteiro pelo atlas e clique em um pixel para escolher a cor do chroma key.',
  // The colour is shown as received: '#ff00ff' gives "Cor selecionada: #ff00ff".
  selectedColor: (color) => `Cor selecionada: ${color}`,
  solidColorTitle: 'Seletor de chroma key de cor sólida',
  solidColorTitleWithLabel: (label) => `Seletor de chroma key de cor sólida: ${label}`,
};
