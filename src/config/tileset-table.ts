import type { RuntimeVersion } from './runtime-version';

/** Whose numbering of tiles an atlas follows; "unknown" only for uploads. */
export type TileLayoutVersion = '3.6.7' | '5.0' | 'slashem' | '3.4.3' | 'unknown';

/** Pixels made transparent: none, those of the chroma-key colour, or those that match the background tile. */
export type BackgroundRemovalMode = 'none' | 'solid' | 'tile';

export interface BuiltinTilesetDefinition {
  readonly label: string;
  /** Relative to the page, so that the client can be served from any folder. */
  readonly path: string;
  /** Edge of a tile, in pixels. */
  readonly tileSize: number;
  readonly tileLayoutVersion: Exclude<TileLayoutVersion, 'unknown'>;
}

const atlas = (
  tileLayoutVersion: BuiltinTilesetDefinition['tileLayoutVersion'],
  path: string,
  label: string,
  tileSize: number,
): BuiltinTilesetDefinition => ({ label, path, tileSize, tileLayoutVersion });

/** A label that occurs twice is the same art in the layouts of two builds. */
export const BUILTIN_TILESET_DEFINITIONS: readonly BuiltinTilesetDefinition[] = [
  atlas('slashem', 'assets/slashem/Abigaba.bmp', 'Abigaba', 24),
  atlas('slashem', 'assets/slashem/Absurd.png', 'Absurd', 128),
  atlas('3.6.7', 'assets/3.6/Absurdly Evil.png', 'Absurdly Evil', 64),
  atlas('3.6.7', 'assets/3.6/DawnHack.bmp', 'DawnHack', 32),
  atlas('3.6.7', 'assets/3.6/NetHack Modern.bmp', 'NetHack Modern', 64),
  atlas('3.6.7', 'assets/3.6/Nevanda.png', 'Nevanda', 32),
  atlas('3.6.7', 'assets/3.6/RZTiles.bmp', 'RZTiles', 32),
  atlas('3.6.7', 'assets/3.6/Vanilla NetHack Tiles.png', 'Vanilla NetHack Tiles', 16),
  atlas('5.0', 'assets/5.0/Nevanda.png', 'Nevanda', 32),
  atlas('5.0', 'assets/5.0/PixelHack.png', 'PixelHack', 32),
  atlas('5.0', 'assets/5.0/Vanilla NetHack Tiles.png', 'Vanilla NetHack Tiles', 16),
];

export const PIXELHACK_TILESET_PATH = 'assets/5.0/PixelHack.png';

/** The tileset of a fresh client. */
export const DEFAULT_TILESET_PATH = 'assets/3.6/Nevanda.png';

export const DEFAULT_TILESET_PATHS_BY_RUNTIME: Readonly<Record<RuntimeVersion, string>> = {
  '3.6.7': DEFAULT_TILESET_PATH,
  '5.0': PIXELHACK_TILESET_PATH,
  slashem: 'assets/slashem/Absurd.png',
};

/** By label: the atlas tile that shows nothing but background. */
export const TILESET_BACKGROUND_TILE_IDS: ReadonlyMap<string, number> = new Map([
  ['Absurdly Evil', 869],
  ['DawnHack', 869],
  ['Nevanda', 1476],
  ['PixelHack', 2304],
  ['Vanilla NetHack Tiles', 1476],
  ['NetHack Modern', 850],
]);

/** By label. */
export const TILESET_CHROMA_KEY_COLORS: ReadonlyMap<string, string> = new Map([
  ['Absurdly Evil', '#466d6c'],
  ['DawnHack', '#466d6c'],
  ['Nevanda', '#466d6c'],
  ['PixelHack', '#83aba2'],
  ['Vanilla NetHack Tiles', '#476C6C'],
  ['NetHack Modern', '#000000'],
]);

/** By path. */
export const TILESET_TILES_PER_ROW: ReadonlyMap<string, number> = new Map([
  ['assets/slashem/Abigaba.bmp', 38],
  ['assets/slashem/Absurd.png', 38],
]);

/** By path. */
export const TILESET_BACKGROUND_REMOVAL_MODES: ReadonlyMap<string, BackgroundRemovalMode> = new Map([
  ['assets/slashem/Absurd.png', 'none'],
  ['assets/5.0/PixelHack.png', 'tile'],
  ['assets/3.6/Nevanda.png', 'solid'],
  ['assets/3.6/NetHack Modern.bmp', 'solid'],
  ['assets/3.6/DawnHack.bmp', 'tile'],
  ['assets/3.6/RZTiles.bmp', 'tile'],
  ['assets/3.6/Absurdly Evil.png', 'none'],
  ['assets/3.6/Vanilla NetHack Tiles.png', 'solid'],
]);

/** By path: false for art whose weapons already point the way the hand holds them. None does so far. */
export const TILESET_WEAPON_SPRITE_FLIP_X: ReadonlyMap<string, boolean> = new Map();
