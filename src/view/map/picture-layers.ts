import { DataArrayTexture, type IUniform, LinearFilter, LinearMipmapLinearFilter } from 'three';
import { readPixels } from '../../tilesets/drawing-context';
import type { Picture } from '../art/cell-art';
import type { WorldView } from '../world-view';

/** A picture's place in the texture. Who shows it keeps this record and gives it back. */
export interface PictureLayer {
  readonly key: string;
  readonly index: number;
  /** How many show it. */
  refCount: number;
}

const FIRST_CAPACITY = 16;
const BYTES_PER_PIXEL = 4;
/** More can't be seen on smooth pictures, and makes a frame half as slow again without a GPU. */
const SMOOTH_ANISOTROPY = 2;

/** A texture array: pictures of one size in one texture, each painted once, however many faces show it. */
export class PictureLayers {
  /** By the keys of their pictures. One that is no longer shown stays until its place is needed. */
  private readonly layers = new Map<string, PictureLayer>();
  private shownCount = 0;
  /** For the materials: a texture can't grow, so another takes its place. */
  readonly texture: IUniform<DataArrayTexture>;

  constructor(
    private readonly view: Pick<WorldView, 'stage'>,
    private readonly format: Pick<Picture, 'width' | 'height' | 'isPixelArt'>,
  ) {
    this.texture = { value: this.createTexture(FIRST_CAPACITY) };
  }

  /** A picture of it is on the map. */
  get isShown(): boolean {
    return this.shownCount > 0;
  }

  acquire(picture: Picture): PictureLayer {
    const layer = this.layers.get(picture.key) ?? this.addLayer(picture);
    if (layer.refCount === 0) this.shownCount += 1;
    layer.refCount += 1;
    return layer;
  }

  release(layer: PictureLayer): void {
    layer.refCount -= 1;
    if (layer.refCount > 0) return;
    this.shownCount -= 1;
    if (this.shownCount === 0) this.clear();
  }

  /** Frees the memory until a picture is shown again. */
  clear(): void {
    this.layers.clear();
    this.shownCount = 0;
    this.texture.value.dispose();
    this.texture.value = this.createTexture(FIRST_CAPACITY);
  }

  private addLayer(picture: Picture): PictureLayer {
    const { data } = readPixels(picture.paint().canvas);
    const layer = { key: picture.key, index: this.takeIndex(), refCount: 0 };
    this.layers.set(layer.key, layer);
    const { value } = this.texture;
    value.image.data?.set(data, layer.index * data.length);
    value.addLayerUpdate(layer.index);
    value.needsUpdate = true;
    return layer;
  }

  private takeIndex(): number {
    const { size } = this.layers;
    if (size < this.texture.value.image.depth) return size;
    for (const { key, index, refCount } of this.layers.values()) {
      if (refCount > 0) continue;
      this.layers.delete(key);
      return index;
    }
    this.grow();
    return size;
  }

  private grow(): void {
    const { value } = this.texture;
    const larger = this.createTexture(2 * value.image.depth);
    if (value.image.data) larger.image.data?.set(value.image.data);
    for (let index = 0; index < value.image.depth; index += 1) larger.addLayerUpdate(index);
    value.dispose();
    this.texture.value = larger;
  }

  private createTexture(capacity: number): DataArrayTexture {
    const { width, height, isPixelArt } = this.format;
    const data = new Uint8Array(capacity * width * height * BYTES_PER_PIXEL);
    const texture = new DataArrayTexture(data, width, height, capacity);
    if (isPixelArt) {
      this.view.stage.configureTilesetTextureSampling(texture);
    } else {
      texture.magFilter = LinearFilter;
      texture.minFilter = LinearMipmapLinearFilter;
      texture.generateMipmaps = true;
      texture.anisotropy = Math.min(SMOOTH_ANISOTROPY, this.view.stage.resolveTextureAnisotropyLevel());
    }
    return texture;
  }
}
