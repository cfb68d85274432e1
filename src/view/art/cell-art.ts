import type { BillboardLook } from '../map/billboard-look';
import type { TileKey } from '../map/tile-key';
import type { TileMeshRecord } from '../map/tile-mesh-record';
import type { CellFace } from '../scene/cell-faces';

/** A picture that is still to be painted. */
export interface Picture<Painted extends PaintedPicture = PaintedPicture> {
  /** Names all that the picture is made from: equal keys, equal pictures. */
  key: string;
  /** In pixels. */
  width: number;
  height: number;
  /** Its pixels stay squares when it is seen from near by. */
  isPixelArt: boolean;
  /** On the faces of cells, one looks through its transparent parts; those of other pictures are black. */
  hasHoles?: boolean;
  /** On a canvas of its own. */
  paint(): Painted;
}

export interface PaintedPicture {
  canvas: HTMLCanvasElement;
}

/** Which part of a picture is drawn on; the rest is transparent. */
export interface PictureContent {
  /** From the top of the picture down to the lowest pixel, as a share of its height. */
  lowest: number;
  /** The same for where it touches the ground, when that isn't the lowest pixel: a puddle spreads around it. */
  ground?: number;
  /** As a share of the picture's width. */
  width: number;
}

export interface PaintedSprite extends PaintedPicture {
  content: PictureContent;
}

export interface SpritePicture extends Picture<PaintedSprite> {
  /** How much larger it is shown than others; 1 when left out. */
  enlargement?: number;
  /** It can't be read when something hides a part of it. */
  isLetter?: true;
  /** It is empty, as the real one will be here at any moment. */
  isPlaceholder?: true;
}

/** The faces of a block, by the directions of the map. Null is a face in the plain colour of the cell's material. */
export interface BlockPictures {
  north: Picture | null;
  east: Picture | null;
  south: Picture | null;
  west: Picture | null;
  top: Picture;
  /** From 0, black, to 1, as its picture is, which is also what counts where nothing is said. */
  topBrightness?: number;
  /** Of cut corners; the picture of the south side when left out. */
  bevel?: Picture | null;
  /** It is cut off near the ground, so that one sees what lies behind. */
  isLow?: boolean;
}

/** A picture that stands on a floor. */
export interface UprightPicture {
  shape: CellFace;
  picture: Picture;
}

export type MapCells = ReadonlyMap<TileKey, TileMeshRecord>;

/** A style in which the map is drawn: which picture shows what stands on a cell. */
export interface CellArt {
  /** The block looks different when a cell beside it changes. */
  followsSurroundings?(block: TileMeshRecord): boolean;
  pictureFloor(cell: TileMeshRecord): Picture;
  pictureBlock(cell: TileMeshRecord, cells: MapCells): BlockPictures;
  /** A door that stands on the cell's floor, in place of a block; null where there is none. */
  pictureDoor?(cell: TileMeshRecord): readonly UprightPicture[] | null;
  /** Iron bars, in the same way. */
  pictureBars?(cell: TileMeshRecord, cells: MapCells): readonly UprightPicture[] | null;
  pictureSprite(look: BillboardLook): SpritePicture;
  /** Of magic, the gas that fills the air over its cell; null for what shines on the ground. */
  pictureGas?(look: BillboardLook): SpritePicture | null;
}
