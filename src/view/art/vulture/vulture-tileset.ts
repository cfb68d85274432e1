import type { RuntimeVersion } from '../../../config/runtime-version';
import { VULTURE_TILE_SIZE } from '../../../config/tilesets';
import { createDrawingContext, createReadableSquare, readPixels } from '../../../tilesets/drawing-context';
import {
  type VultureTileLookup,
  VultureTilesetTranslator,
} from '../../../tilesets/vulture/vulture-translator';
import type { Picture, SpritePicture } from '../cell-art';
import { measurePictureContent } from '../sprite-picture';
import { PrebakedProjections } from './prebaked-projections';
import type { SquareProjection } from './projection-profile';
import { reprojectVultureWallTexture } from './reprojection';

const SIZE = VULTURE_TILE_SIZE;
const FORMAT = { width: SIZE, height: SIZE, isPixelArt: false };
const THING_SIZE = 512;
/** Figures are drawn larger than the ground they stand on. */
const SPRITE_ENLARGEMENT = 1.4;

/** The isometric art for one build: a picture of it for whatever the translator finds. */
export class VultureTileset {
  readonly translator: VultureTilesetTranslator;
  private readonly prebaked: PrebakedProjections;
  /** What the translator can draw: its pictures arrive one by one. */
  private readonly loadedArt = new Set<string>();
  private readonly probe = createDrawingContext('picture probe', { width: 1, height: 1 });
  private onAssetReady = () => {};

  /** `onArtReady` is called whenever pictures have arrived that were not here when something was drawn. */
  constructor(
    private readonly dataRootUrl: string,
    runtimeVersion: RuntimeVersion,
    private readonly onArtReady: () => void,
  ) {
    this.prebaked = new PrebakedProjections(dataRootUrl);
    const onAssetReady = () => this.onAssetReady();
    this.translator = new VultureTilesetTranslator({ dataRootUrl, runtimeVersion, onAssetReady });
  }

  /** Afterwards grounds, walls and doors can be drawn. */
  async load(): Promise<void> {
    const config = new Promise<void>((resolve) => {
      this.onAssetReady = resolve;
    });
    this.translator.ensureAssetLoadingStarted();
    await Promise.all([config, this.prebaked.ensureVulturePrebakedProjectionManifest()]);
    this.onAssetReady = this.onArtReady;
    this.translator.prefetch();
  }

  /** For a face of the map. Null where there is no picture, or not yet. */
  pictureFace(lookup: VultureTileLookup, projection: SquareProjection, darkenFactor: number): Picture | null {
    if (!this.canDrawFace(lookup, projection)) return null;
    return {
      ...FORMAT,
      key: this.getKey(lookup, Object.values(projection).join(), darkenFactor),
      paint: () => {
        const context = createCanvas();
        this.drawFace(context, lookup, projection);
        darken(context, darkenFactor);
        return { canvas: context.canvas };
      },
    };
  }

  /** Upright, as it was painted, with holes. */
  pictureUpright(lookup: VultureTileLookup, darkenFactor: number): Picture | null {
    if (!this.isLoaded(lookup)) return null;
    return {
      ...FORMAT,
      hasHoles: true,
      key: this.getKey(lookup, 'upright', darkenFactor),
      paint: () => {
        const context = createCanvas();
        this.translator.drawLookupSourcePreview({ context, size: SIZE, lookup });
        darken(context, darkenFactor);
        return { canvas: context.canvas };
      },
    };
  }

  /** Something flat that lies on a floor, which is bare until the picture is here. */
  pictureFeature(feature: VultureTileLookup, floor: VultureTileLookup, darkenFactor: number): Picture | null {
    if (!this.canDrawFace(floor, { family: 'floor' })) return null;
    if (!this.isLoaded(feature)) {
      return this.translator.isOnItsWay(feature)
        ? this.pictureFace(floor, { family: 'floor' }, darkenFactor)
        : null;
    }
    return {
      ...FORMAT,
      key: this.getKey(feature, `on ${floor.name}`, darkenFactor),
      paint: () => {
        const context = createCanvas();
        this.drawFace(context, floor, { family: 'floor' });
        this.translator.drawLookupTile({ context, size: SIZE, lookup: feature, forBillboard: false });
        darken(context, darkenFactor);
        return { canvas: context.canvas };
      },
    };
  }

  pictureSprite(lookup: VultureTileLookup): SpritePicture | null {
    if (!this.isLoaded(lookup)) return null;
    return {
      ...FORMAT,
      key: this.getKey(lookup, 'sprite', 1),
      enlargement: SPRITE_ENLARGEMENT,
      paint: () => {
        const canvas = this.paintSprite(lookup);
        return { canvas, content: measurePictureContent(readPixels(canvas)) };
      },
    };
  }

  /** A thing in the hero's hand, large and smooth; null while its picture is on its way. */
  paintThing(tileIndex: number): HTMLCanvasElement | null {
    const lookup = this.translator.resolveLookupForTile({ glyph: -1, tileIndex, forBillboard: true });
    if (!lookup) return null;
    // Weapons have larger pictures for this: the one that lies on the floor would be a blur so near to the eye.
    const large = { ...lookup, category: 'held' } as const;
    const shown = this.isLoaded(large) || this.translator.isOnItsWay(large) ? large : lookup;
    if (!this.isLoaded(shown)) return null;
    const context = createDrawingContext('thing in the hand', { width: THING_SIZE, height: THING_SIZE });
    context.imageSmoothingQuality = 'high';
    this.translator.drawLookupSourcePreview({ context, size: THING_SIZE, lookup: shown });
    return context.canvas;
  }

  dispose(): void {
    this.translator.dispose();
    this.prebaked.dispose();
  }

  private getKey({ category, name }: VultureTileLookup, use: string, darkenFactor: number): string {
    return [`vulture:${category}.${name}`, use, darkenFactor.toFixed(3), this.dataRootUrl].join('|');
  }

  private canDrawFace(lookup: VultureTileLookup, projection: SquareProjection): boolean {
    return this.prebaked.find(lookup, projection) !== null || this.isLoaded(lookup);
  }

  /** Asks for the picture if that was never done. */
  private isLoaded(lookup: VultureTileLookup): boolean {
    const art = `${lookup.category}.${lookup.name}`;
    if (this.loadedArt.has(art)) return true;
    const isLoaded = this.translator.drawLookupSourcePreview({ context: this.probe, size: 1, lookup });
    if (isLoaded) this.loadedArt.add(art);
    return isLoaded;
  }

  private paintSprite(lookup: VultureTileLookup): HTMLCanvasElement {
    const context = createCanvas();
    this.translator.drawLookupTile({ context, size: SIZE, lookup, forBillboard: true });
    return context.canvas;
  }

  private drawFace(
    context: CanvasRenderingContext2D,
    lookup: VultureTileLookup,
    projection: SquareProjection,
  ): void {
    const prebaked = this.prebaked.find(lookup, projection);
    if (prebaked) {
      context.drawImage(prebaked, 0, 0, SIZE, SIZE);
      return;
    }
    this.translator.drawLookupSourcePreview({ context, size: SIZE, lookup });
    const { data } = readPixels(context.canvas);
    context.putImageData(new ImageData(reprojectVultureWallTexture(data, SIZE, projection), SIZE), 0, 0);
  }
}

function createCanvas(): CanvasRenderingContext2D {
  const context = createReadableSquare('isometric picture', SIZE);
  context.imageSmoothingEnabled = false;
  return context;
}

/** What is see-through stays so. */
function darken(context: CanvasRenderingContext2D, factor: number): void {
  if (factor >= 1) return;
  context.globalCompositeOperation = 'source-atop';
  context.fillStyle = `rgba(0, 0, 0, ${1 - factor})`;
  context.fillRect(0, 0, SIZE, SIZE);
}
