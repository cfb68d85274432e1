/*
 * Checks which textures and materials the cells' meshes get, and how long shared textures live.
 * The first test runs against real glyph catalogues; the others build a GlyphMaterials on a real
 * TileTextures whose two painting methods are replaced, so caching and reference counts are
 * genuine while nothing is drawn. The stubs log each painting, which tells a reused texture from a
 * new one.
 */
import { type Material, Mesh, MeshBasicMaterial, PlaneGeometry, Texture } from 'three';
import { afterAll, expect, test } from 'vitest';
import {
  getGlyphCatalogEntry,
  getGlyphForCmapIndex,
  setActiveGlyphCatalog,
} from '../../glyphs/glyph-registry';
import { createBaseMaterials } from '../scene/base-materials';
import { createUprightWallBlockGeometry } from '../scene/cell-geometry';
import { GlyphMaterials, resolveWallSideTileIndex } from './glyph-materials';
import type { CellMesh, TileMeshRecord } from './tile-mesh-record';
import { TileTextures } from './tile-textures';

// The catalogue is shared state that the cases below switch, so the last one's must not stay
// active.
afterAll(() => setActiveGlyphCatalog('3.6.7'));

test.each(['3.6.7', '5.0', 'slashem'])(
  'in %s the sides of all wall pieces show the piece that runs across the screen',
  async (version) => {
    await setActiveGlyphCatalog(version);
    const tileOf = (symbol: number) =>
      getGlyphCatalogEntry(getGlyphForCmapIndex(symbol) ?? -1)?.tileIndex ?? -1;
    // The tile index can be given separately, to put the same symbol into another set of tiles.
    const sideOf = (symbol: number, tileIndex = tileOf(symbol)) =>
      resolveWallSideTileIndex(getGlyphForCmapIndex(symbol) ?? -1, tileIndex);
    // Each piece steps back to the second of its set: tile index - symbol + 2. This holds only
    // while the tiles lie in the same order as the symbols.
    for (let piece = 1; piece <= 11; piece += 1) expect(sideOf(piece)).toBe(tileOf(2));
    // The mines and other branches have wall tiles of their own, further back in the atlas.
    expect(sideOf(5, 2000)).toBe(1997);
    // Symbols beyond 11 are not wall pieces and keep their own tile.
    const closedDoor = 15;
    expect(sideOf(closedDoor)).toBe(tileOf(closedDoor));
  },
);

/**
 * The loader and the options are returned as the same objects that the materials read, so a test
 * can change them between two calls.
 */
function createMaterials() {
  const tilesetLoader = { isTileArtReady: true };
  const clientOptions = { tilesetBackgroundTileId: 7, tilesetBackgroundRemovalMode: 'tile' };
  const parts = {
    core: { clientOptions },
    stage: { materials: createBaseMaterials(), wallGeometry: createUprightWallBlockGeometry() },
    vignette: { patchMaterialForVignette: () => {} },
    tilesetLoader,
  };
  const tileTextures = new TileTextures(parts as unknown as ConstructorParameters<typeof TileTextures>[0]);
  const painted: string[] = [];
  const paint = (kind: string) => () => {
    painted.push(kind);
    return new Texture() as ReturnType<TileTextures['createTileTexture']>;
  };
  // Set on the instance before GlyphMaterials gets it, so every texture that the cache lacks comes
  // from these stubs.
  Object.assign(tileTextures, { createTileTexture: paint('tile'), createGlyphTexture: paint('glyph') });
  const view = { ...parts, tileTextures };
  const materials = new GlyphMaterials(view as unknown as ConstructorParameters<typeof GlyphMaterials>[0]);
  const createMesh = (isBlock: boolean, record: Partial<TileMeshRecord>) => {
    // A block is recognised by its geometry being the very object on the stage; an equal copy
    // would count as a floor.
    const mesh = new Mesh(isBlock ? parts.stage.wallGeometry : new PlaneGeometry()) as unknown as CellMesh;
    const floor = {
      tileIndex: 869,
      floorUnderlay: null,
      tileTextureSourceGlyph: -1,
      materialKind: 'floor',
      drawnDarkenFactor: 1,
    };
    // The given record comes last, so that it overrides the defaults of a plain floor tile.
    Object.assign(mesh.userData, floor, { drawnGlyphChar: '.', glyphTextColor: '#ffffff' }, record);
    return mesh;
  };
  return {
    materials,
    tileTextures,
    tilesetLoader,
    clientOptions,
    painted,
    createMesh,
    base: parts.stage.materials,
  };
}

test('cells with the same picture share one texture, which goes with the last of them', () => {
  const { materials, tileTextures, clientOptions, painted, createMesh } = createMaterials();
  const cache = tileTextures.glyphTextureCache;
  materials.applyGlyphMaterial('1,1', createMesh(false, {}));
  const mesh = createMesh(false, {});
  materials.applyGlyphMaterial('2,1', mesh);
  // Applying again acquires before it releases: the count goes from 2 to 3 and back to 2, and
  // nothing is painted anew.
  materials.applyGlyphMaterial('2,1', mesh);
  expect(painted).toEqual(['tile']);
  expect([...cache.values()].map(({ refCount }) => refCount)).toEqual([2]);

  // The floor under a fountain is another picture once the player chose another background tile.
  mesh.userData.tileUseBackgroundReferenceTile = true;
  materials.applyGlyphMaterial('2,1', mesh);
  clientOptions.tilesetBackgroundTileId = 8;
  // The third painting. The second cell lets go of its former picture, which no other cell holds,
  // so the cache keeps two: the first cell's floor and this one.
  materials.applyGlyphMaterial('2,1', mesh);
  expect(painted).toHaveLength(3);
  expect(cache.size).toBe(2);

  // Releases both cells' pictures and forgets their overlays, so there is nothing left to fade.
  materials.clearLevel();
  expect(cache.size).toBe(0);
  expect(materials.setRevealOpacity('1,1', 0.5)).toBe(false);
});

test('a wall has tiles on all faces, or a character on top of its plain colour, and fades in as a whole', () => {
  const { materials, tilesetLoader, painted, createMesh, base } = createMaterials();
  const mesh = createMesh(true, { materialKind: 'wall' });
  materials.applyGlyphMaterial('1,1', mesh);
  const faces = mesh.material as Material[];
  expect(faces.every((face) => face instanceof MeshBasicMaterial)).toBe(true);
  expect(materials.setRevealOpacity('1,1', 0.25)).toBe(true);
  // A known cell keeps its materials when it is drawn again, and with them the opacity of a fade
  // that is under way. Only a material taken from the spare ones is set back to 1.
  materials.applyGlyphMaterial('1,1', mesh);
  expect((mesh.material as Material[]).map(({ opacity }) => opacity)).toEqual([0.25, 0.25]);

  // No tileset, no tiles, whatever the player chose.
  tilesetLoader.isTileArtReady = false;
  materials.applyGlyphMaterial('1,1', mesh);
  expect(painted.at(-1)).toBe('glyph');
  // The sides fall back to the shared material of the wall kind, while the top keeps the cell's
  // own material and only changes its texture.
  expect(mesh.material).toEqual([base.wall, faces[1]]);
});
