import { CanvasTexture, DataTexture, LinearFilter, NearestFilter, type Texture, Vector2 } from 'three';
import { isAndroidDevice } from '../../../config/device';
import type { SceneStage } from '../../scene/scene-stage';

/** The picture of a whole level's blood, changed cell by cell. */
export interface BloodSheet {
  texture: Texture;
  /** Shows `pixels` as the square whose pixel in the south-west is (x, y). */
  showSquare(x: number, y: number): void;
}

export interface BloodSheetSize {
  width: number;
  height: number;
  /** Of the squares in which it is changed. */
  squareSize: number;
}

const ANISOTROPY = 2;

export function createBloodSheet(
  stage: SceneStage,
  size: BloodSheetSize,
  pixels: Uint8ClampedArray<ArrayBuffer>,
): BloodSheet {
  return (isAndroidDevice() && createCanvasSheet(size, pixels)) || createDataSheet(stage, size, pixels);
}

/** Its memory begins empty and is never sent as a whole: a level takes up to a hundred megabytes. */
function createDataSheet(
  stage: SceneStage,
  { width, height, squareSize }: BloodSheetSize,
  pixels: Uint8ClampedArray<ArrayBuffer>,
): BloodSheet {
  const texture = new DataTexture(null, width, height);
  texture.source.dataReady = false;
  texture.needsUpdate = true;
  texture.magFilter = LinearFilter;
  texture.minFilter = LinearFilter;
  texture.anisotropy = Math.min(ANISOTROPY, stage.resolveTextureAnisotropyLevel());
  const square = new DataTexture(pixels, squareSize, squareSize);
  const place = new Vector2();
  return {
    texture,
    showSquare: (x, y) => stage.renderer.copyTextureToTexture(square, texture, null, place.set(x, y)),
  };
}

/** For devices that can't be trusted to change part of a texture. Null where the browser has no canvas left. */
function createCanvasSheet(
  { width, height, squareSize }: BloodSheetSize,
  pixels: Uint8ClampedArray<ArrayBuffer>,
): BloodSheet | null {
  const canvas = document.createElement('canvas');
  canvas.width = width;
  canvas.height = height;
  const context = canvas.getContext('2d');
  if (!context) return null;
  const texture = new CanvasTexture(canvas);
  texture.flipY = false;
  texture.generateMipmaps = false;
  texture.magFilter = NearestFilter;
  texture.minFilter = NearestFilter;
  const square = new ImageData(pixels, squareSize, squareSize);
  return {
    texture,
    showSquare: (x, y) => {
      context.putImageData(square, x, y);
      texture.needsUpdate = true;
    },
  };
}
