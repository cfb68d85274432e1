import type { GameBuild } from '../../games/tables/game-build';
import type { Colour } from '../drawing/palette';
import {
  CLAY,
  DAWN,
  HAUNTED,
  MOSSY,
  NIGHT,
  PALE_JADE,
  PLAIN,
  type TerrainTheme,
  TORCHLIT,
} from '../terrain/theme';

/** What lies behind the things that the client cuts out. */
export type Background =
  | { kind: 'colour'; colour: Colour }
  /** A copy of this tile, pixel by pixel; `distance` is what keeps a pixel from being taken for background. */
  | { kind: 'tile'; tile: number; distance: number; alsoNot?: Colour }
  | { kind: 'clear' };

export interface Grade {
  saturation: number;
  contrast: number;
  /** Added to every channel, -255 to 255. */
  brightness: number;
}

export interface Tileset {
  /** Under public/assets/. */
  path: string;
  build: GameBuild;
  tileSize: number;
  columns: number;
  rows: number;
  theme: TerrainTheme;
  background: Background;
  outline: number;
  outlineColour: Colour;
  grade: Grade;
  /** Of the whole file. */
  colours: number;
  /** Of one figure; few enough to look painted, and to keep the files small. */
  figureColours: number;
}

const AS_DRAWN: Grade = { saturation: 1, contrast: 1, brightness: 0 };
const DARK_LINE: Colour = [20, 12, 22];

const LAYOUTS = {
  '3.6.7': { build: '3.6.7', columns: 40, rows: 37 },
  '5.0': { build: '5.0', columns: 40, rows: 58 },
  slashem: { build: 'slashem', columns: 38, rows: 37 },
} as const;

const NEVANDA = {
  tileSize: 32,
  theme: TORCHLIT,
  background: { kind: 'colour', colour: [0x46, 0x6d, 0x6c] },
  outline: 1,
  outlineColour: DARK_LINE,
  grade: AS_DRAWN,
  colours: 256,
  figureColours: 20,
} as const;

const VANILLA = {
  ...NEVANDA,
  tileSize: 16,
  theme: PLAIN,
  background: { kind: 'colour', colour: [0x47, 0x6c, 0x6c] },
  grade: { saturation: 1.25, contrast: 1.2, brightness: 8 },
  colours: 64,
} as const;

/** The eleven sets. The first of each build is its default and the one to draw for. */
export const TILESETS: readonly Tileset[] = [
  { path: '3.6/Nevanda.png', ...LAYOUTS['3.6.7'], ...NEVANDA },
  {
    path: '5.0/PixelHack.png',
    ...LAYOUTS['5.0'],
    ...NEVANDA,
    theme: MOSSY,
    background: { kind: 'tile', tile: 1291, distance: 1, alsoNot: PALE_JADE },
  },
  {
    path: 'slashem/Absurd.png',
    ...LAYOUTS.slashem,
    ...NEVANDA,
    tileSize: 40,
    figureColours: 13,
    outline: 1,
    background: { kind: 'clear' },
  },
  { path: '5.0/Nevanda.png', ...LAYOUTS['5.0'], ...NEVANDA },
  { path: '3.6/Vanilla NetHack Tiles.png', ...LAYOUTS['3.6.7'], ...VANILLA },
  { path: '5.0/Vanilla NetHack Tiles.png', ...LAYOUTS['5.0'], ...VANILLA },
  {
    path: '3.6/Absurdly Evil.png',
    ...LAYOUTS['3.6.7'],
    ...NEVANDA,
    tileSize: 64,
    theme: HAUNTED,
    outline: 1.4,
    background: { kind: 'clear' },
    grade: { saturation: 0.92, contrast: 1.08, brightness: -4 },
  },
  {
    path: '3.6/DawnHack.bmp',
    ...LAYOUTS['3.6.7'],
    ...NEVANDA,
    theme: DAWN,
    background: { kind: 'tile', tile: 869, distance: 40 },
    outlineColour: [70, 36, 58],
    grade: { saturation: 1.05, contrast: 0.94, brightness: 10 },
  },
  {
    path: '3.6/NetHack Modern.bmp',
    ...LAYOUTS['3.6.7'],
    ...NEVANDA,
    tileSize: 64,
    theme: NIGHT,
    background: { kind: 'colour', colour: [0, 0, 0] },
    outline: 1.2,
    outlineColour: [24, 28, 42],
    grade: { saturation: 1.2, contrast: 1.1, brightness: 6 },
  },
  {
    path: '3.6/RZTiles.bmp',
    ...LAYOUTS['3.6.7'],
    ...NEVANDA,
    theme: PLAIN,
    background: { kind: 'tile', tile: 869, distance: 40 },
    grade: { saturation: 1.2, contrast: 1.12, brightness: 4 },
  },
  {
    path: 'slashem/Abigaba.bmp',
    ...LAYOUTS.slashem,
    ...NEVANDA,
    tileSize: 24,
    theme: CLAY,
    outline: 0.9,
  },
];
