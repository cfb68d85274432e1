import { encodePng, type IndexedImage } from '../../atlas/image-files';
import type { Painting } from '../painting/light';
import { CELL } from '../projection';
import { indexColours, indexPainting } from './indexed-painting';

/** Files by their paths below the data folder, and what the tables say of them. */
export interface DrawnArt {
  files: Map<string, Uint8Array>;
  /** Names such as "floor.FLOOR_ICE_0_0", with the file and where its corner lies from the middle of the cell. */
  assets: Map<string, { path: string; hotspot: readonly [x: number, y: number] }>;
  /** Names of faces with their files. */
  faces: Map<string, string>;
}

export const nothingDrawn = (): DrawnArt => ({ files: new Map(), assets: new Map(), faces: new Map() });

export function mergeArt(all: DrawnArt, part: DrawnArt): void {
  for (const [path, file] of part.files) all.files.set(path, file);
  for (const [name, asset] of part.assets) all.assets.set(name, asset);
  for (const [key, path] of part.faces) all.faces.set(key, path);
}

function addFile({ files }: DrawnArt, path: string, image: IndexedImage): string {
  files.set(path, encodePng(image));
  return path;
}

function addAsset(
  art: DrawnArt,
  entry: string,
  image: IndexedImage,
  hotspot: readonly [number, number],
): void {
  const path = addFile(art, `tiles/${entry.toLowerCase()}.png`, image);
  art.assets.set(entry, { path, hotspot });
}

/** A picture that fills a cell or leans over it: its middle is the middle of the cell. */
export function addCentred(art: DrawnArt, entry: string, painting: Painting): void {
  addAsset(art, entry, indexPainting(painting), [-CELL / 2, -painting.height / 2]);
}

/** Light that fills a cell, and lets the ground be seen where it fades. */
export function addGlow(art: DrawnArt, entry: string, painting: Painting): void {
  addAsset(art, entry, indexColours(painting), [-CELL / 2, -CELL / 2]);
}

/** A picture that stands on its lower edge. */
export function addStanding(art: DrawnArt, entry: string, painting: Painting): void {
  addAsset(art, entry, indexPainting(painting), [-painting.width / 2, -painting.height]);
}

export function addStandingGlow(art: DrawnArt, entry: string, painting: Painting): void {
  addAsset(art, entry, indexColours(painting), [-painting.width / 2, -painting.height]);
}

/** A picture as it is seen on faces of the map, by its file's name and the names of the faces. */
export function addFace(art: DrawnArt, file: string, painting: Painting, keys: readonly string[]): void {
  const path = addFile(art, `prebaked/projection/${file}.png`, indexPainting(painting));
  for (const key of keys) art.faces.set(key, path);
}
