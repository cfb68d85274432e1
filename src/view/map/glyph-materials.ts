import { MeshBasicMaterial, type MeshLambertMaterial } from 'three';
import type { GlyphCellClassification } from '../../glyphs/cell-classifier';
import { getCmapIndex } from '../../glyphs/glyph-registry';
import type { WorldView } from '../world-view';
import type { GlyphPicture } from './glyph-picture';
import type { SharedTexture } from './shared-textures';
import type { TileKey } from './tile-key';
import type { CellMesh, TileMeshRecord } from './tile-mesh-record';
import type { TilePicture } from './tile-textures';

/** A picture that one cell shows. The material is the cell's own: it fades and flashes alone. */
interface CellPicture {
  material: MeshBasicMaterial;
  shared: SharedTexture;
}

export interface GlyphOverlay {
  /** Of a floor, or of a block's upper face. */
  top: CellPicture;
  /** Of a block's four sides; null where these show the material of the cell's kind. */
  sides: CellPicture | null;
}

/** Sides are a little darker than what looks up, or a block would not stand out from the floor. */
const SIDE_SHADE = 0xc4c0c4;

type MaterialParts = Pick<WorldView, 'stage' | 'vignette' | 'tileTextures' | 'tilesetLoader'>;

/** Gives each cell's mesh its materials. */
export class GlyphMaterials {
  readonly glyphOverlayMap = new Map<TileKey, GlyphOverlay>();
  /** Materials of removed cells, for use in new ones: a new material takes the renderer long to prepare. */
  private readonly spareMaterials: MeshBasicMaterial[] = [];

  constructor(private readonly view: MaterialParts) {}

  clearLevel(): void {
    for (const key of this.glyphOverlayMap.keys()) this.disposeGlyphOverlay(key);
  }

  getMaterialByKind(kind: GlyphCellClassification['materialKind']): MeshLambertMaterial {
    return this.view.stage.materials[kind];
  }

  /** All that it needs stands in the mesh's record. */
  applyGlyphMaterial(key: TileKey, mesh: CellMesh): void {
    const record = mesh.userData;
    const isBlock = mesh.geometry === this.view.stage.wallGeometry;
    const known = this.glyphOverlayMap.get(key);
    const textures = this.acquireTextures(record, isBlock);
    const top = this.showTexture(known?.top, textures.top);
    const sides = textures.sides && this.showTexture(known?.sides, textures.sides);
    sides?.material.color.set(SIDE_SHADE);
    if (known?.sides && !sides) this.disposePicture(known.sides);
    this.glyphOverlayMap.set(key, { top, sides });
    mesh.material = isBlock
      ? [sides?.material ?? this.getMaterialByKind(record.materialKind), top.material]
      : top.material;
  }

  /** Both are held from here on. */
  private acquireTextures(
    record: TileMeshRecord,
    isBlock: boolean,
  ): { top: SharedTexture; sides: SharedTexture | null } {
    const { tileTextures, tilesetLoader } = this.view;
    const hasTile = record.tileIndex >= 0 || record.tileUseBackgroundReferenceTile;
    if (!hasTile || !tilesetLoader.isTileArtReady) {
      return { top: tileTextures.acquireGlyphPicture(this.describeGlyph(record)), sides: null };
    }
    const tile = describeTile(record);
    const side = {
      ...tile,
      tileIndex: resolveWallSideTileIndex(record.tileTextureSourceGlyph, tile.tileIndex),
    };
    return {
      top: tileTextures.acquireTilePicture(tile),
      sides: isBlock ? tileTextures.acquireTilePicture(side) : null,
    };
  }

  private describeGlyph(record: TileMeshRecord): GlyphPicture {
    return {
      glyphChar: record.drawnGlyphChar,
      textColor: record.glyphTextColor,
      baseColor: `#${this.getMaterialByKind(record.materialKind).color.getHexString()}`,
      backgroundColor: record.glyphBackgroundColor,
      darkenFactor: record.drawnDarkenFactor,
      hasBorder: record.hasGlyphBorder,
    };
  }

  private showTexture(known: CellPicture | null | undefined, shared: SharedTexture): CellPicture {
    // Only after the new one was acquired, or a texture that stays would be painted anew.
    if (known) this.view.tileTextures.releaseGlyphTexture(known.shared);
    const material = known?.material ?? this.takeMaterial();
    material.map = shared.texture;
    material.color.set(0xffffff);
    return { material, shared };
  }

  private takeMaterial(): MeshBasicMaterial {
    const spare = this.spareMaterials.pop();
    if (spare) {
      setOpacity(spare, 1);
      return spare;
    }
    const material = new MeshBasicMaterial();
    this.view.vignette.patchMaterialForVignette(material);
    return material;
  }

  private disposePicture({ material, shared }: CellPicture): void {
    this.view.tileTextures.releaseGlyphTexture(shared);
    this.spareMaterials.push(material);
  }

  /** Sets the opacity of a cell that is fading in. False for a cell without an overlay. */
  setRevealOpacity(key: TileKey, opacity: number): boolean {
    const overlay = this.glyphOverlayMap.get(key);
    if (!overlay) return false;
    setOpacity(overlay.top.material, opacity);
    if (overlay.sides) setOpacity(overlay.sides.material, opacity);
    return true;
  }

  disposeGlyphOverlay(key: TileKey): void {
    const overlay = this.glyphOverlayMap.get(key);
    if (!overlay) return;
    this.disposePicture(overlay.top);
    if (overlay.sides) this.disposePicture(overlay.sides);
    this.glyphOverlayMap.delete(key);
  }
}

/** Blending costs time in every frame, so only a cell that fades is blended. */
function setOpacity(material: MeshBasicMaterial, opacity: number): void {
  const isFading = opacity < 1;
  if (material.transparent !== isFading) material.needsUpdate = true;
  material.transparent = isFading;
  material.opacity = opacity;
}

function describeTile(record: TileMeshRecord): TilePicture {
  return {
    tileIndex: record.tileIndex,
    useBackgroundReferenceTile: record.tileUseBackgroundReferenceTile,
    floorUnderlay: record.floorUnderlay,
    darkenFactor: record.drawnDarkenFactor,
    isCutOut: record.floorUnderlay !== null,
  };
}

/** The pieces of a room's wall among the map symbols; every set of wall tiles has them in this order. */
const WALL_PIECES = { first: 1, horizontal: 2, last: 11 };

/**
 * Wall tiles show masonry from above, mitred where walls meet. From the side all pieces of a set look like the one
 * that runs across the screen.
 */
export function resolveWallSideTileIndex(glyph: number, tileIndex: number): number {
  const symbol = getCmapIndex(glyph);
  if (symbol === null || symbol < WALL_PIECES.first || symbol > WALL_PIECES.last) return tileIndex;
  return tileIndex - symbol + WALL_PIECES.horizontal;
}
