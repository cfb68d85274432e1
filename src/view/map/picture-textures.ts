import { CanvasTexture } from 'three';
import type { PaintedPicture, Picture } from '../art/cell-art';
import type { WorldView } from '../world-view';

/** A picture's texture. Who shows it keeps this record and gives it back. */
export interface SharedTexture<Painted extends PaintedPicture = PaintedPicture> {
  readonly key: string;
  readonly texture: CanvasTexture;
  readonly painted: Painted;
  /** How many show it. */
  refCount: number;
}

/** Paints each picture once, however many cells or sprites show it. */
export class PictureTextures<Painted extends PaintedPicture = PaintedPicture> {
  /** By the keys of the pictures that are shown now. */
  readonly textures = new Map<string, SharedTexture<Painted>>();
  /** Nobody shows them now, but what moves from cell to cell will at once. */
  private readonly releasedTextures = new Set<SharedTexture<Painted>>();

  constructor(private readonly view: Pick<WorldView, 'stage'>) {}

  acquire(picture: Picture<Painted>): SharedTexture<Painted> {
    let shared = this.textures.get(picture.key);
    if (!shared) {
      shared = this.createTexture(picture);
      this.textures.set(picture.key, shared);
    }
    shared.refCount += 1;
    return shared;
  }

  release(shared: SharedTexture<Painted>): void {
    shared.refCount -= 1;
    if (shared.refCount === 0) this.releasedTextures.add(shared);
  }

  /** For every frame. */
  disposeReleased(): void {
    for (const shared of this.releasedTextures) {
      if (shared.refCount > 0) continue;
      shared.texture.dispose();
      this.textures.delete(shared.key);
    }
    this.releasedTextures.clear();
  }

  private createTexture(picture: Picture<Painted>): SharedTexture<Painted> {
    const painted = picture.paint();
    const texture = new CanvasTexture(painted.canvas);
    if (picture.isPixelArt) this.view.stage.configureTilesetTextureSampling(texture);
    else texture.anisotropy = this.view.stage.resolveTextureAnisotropyLevel();
    return { key: picture.key, texture, painted, refCount: 0 };
  }
}
