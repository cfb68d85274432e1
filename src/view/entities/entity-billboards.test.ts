import { PerspectiveCamera, Scene, Texture } from 'three';
import { expect, test } from 'vitest';
import type { GlyphCellClassification } from '../../glyphs/cell-classifier';
import { getGlyphKindRange } from '../../glyphs/glyph-registry';
import type { BillboardLook } from '../map/billboard-look';
import { isBoulderGlyphByCatalog } from '../map/boulder-glyphs';
import { getPlayerUnderlayBillboardKey } from '../map/tile-key';
import { measurePictureContent } from './billboard-picture';
import { EntityBillboards } from './entity-billboards';

/** Four by four pixels, drawn where the text has a "#". */
function createPicture(rows: string[]) {
  const data = new Uint8ClampedArray(4 * 4 * 4);
  [...rows.join('')].forEach((pixel, i) => {
    data[i * 4 + 3] = pixel === '#' ? 255 : 0;
  });
  return { data, width: 4, height: 4 };
}

const CROUCHING = createPicture(['    ', ' ## ', ' ## ', '    ']);

function createBillboards(isFps = false) {
  const scene = new Scene();
  const clientOptions = { fpsFlattenEntityBillboards: true };
  const core = { clientOptions, isFpsMode: () => isFps };
  const terminalDisplay = { terminalRenderOptionStates: { hilitePet: true } };
  const camera = new PerspectiveCamera();
  const disposed: number[] = [];
  const view = {
    core,
    terminalDisplay,
    stage: { scene },
    vignette: { patchMaterialForVignette: () => {} },
    cameras: { camera },
    tilesetLoader: { isTileArtReady: true },
    tileTextures: {
      getTilePictureKey: ({ tileIndex }: { tileIndex: number }) => `tile:${tileIndex}`,
      createTileTexture: ({ tileIndex }: { tileIndex: number }) => {
        const image = { width: 4, height: 4, getContext: () => ({ getImageData: () => CROUCHING }) };
        const texture = new Texture(image as unknown as HTMLCanvasElement);
        texture.addEventListener('dispose', () => disposed.push(tileIndex));
        return texture;
      },
    },
  };
  const billboards = new EntityBillboards(
    view as unknown as ConstructorParameters<typeof EntityBillboards>[0],
  );
  // Shadows need a canvas to draw on.
  Object.assign(billboards, {
    shadows: { ensureEntityBlobShadow() {}, removeEntityBlobShadow() {}, followSpriteFeet() {}, clear() {} },
  });
  const stand = (key: string, look: Partial<BillboardLook> = {}) => {
    billboards.ensureMonsterBillboard(key, 3, 7, {
      glyphChar: 'd',
      textColor: '#ffffff',
      tileIndex: 10,
      entityType: 'monster',
      isWall: false,
      sourceGlyph: 10,
      materialKind: 'monster_hostile',
      showPetHeart: false,
      renderOrderOffset: 0,
      ...look,
    });
    const sprite = billboards.monsterBillboards.get(key);
    if (!sprite) throw new Error('no sprite');
    return sprite;
  };
  return { billboards, stand, scene, camera, clientOptions, terminalDisplay, disposed };
}

test('a picture is measured by what is drawn on it', () => {
  expect(measurePictureContent(CROUCHING)).toEqual({ lowest: 0.75, width: 0.5 });
  expect(measurePictureContent(createPicture(['    ', '    ', '    ', '    ']))).toEqual({
    lowest: 1,
    width: 0,
  });
});

test('the lowest pixel of a sprite rests on the floor, or on the wall that it stands on', () => {
  const { stand } = createBillboards();
  const sprite = stand('3,7');
  const lowestPixelZ = () => sprite.position.z + (0.5 - 0.75) * sprite.scale.y;
  expect(sprite.position.toArray().slice(0, 2)).toEqual([3, -7]);
  expect(lowestPixelZ()).toBeCloseTo(0.028);
  stand('3,7', { isWall: true });
  expect(lowestPixelZ()).toBeCloseTo(1.03);
});

test('in first person things have their sizes, and a boulder fills its cell', () => {
  const { stand } = createBillboards(true);
  const objects = getGlyphKindRange('obj') ?? { start: 0, endExclusive: 0 };
  let boulder = objects.start;
  while (boulder < objects.endExclusive && !isBoulderGlyphByCatalog(boulder)) boulder += 1;
  expect(stand('1,1').scale.x).toBe(0.75);
  expect(stand('1,1', { entityType: 'loot', sourceGlyph: objects.start + 5 }).scale.x).toBe(0.5);
  expect(stand('1,1', { entityType: 'loot', sourceGlyph: boulder }).scale.x).toBe(1);
});

test('equal sprites share a texture, also beyond the emptying of the cache', () => {
  const { billboards, stand, scene, disposed } = createBillboards();
  const texture = stand('1,1').material.map;
  expect(stand('2,1').material.map).toBe(texture);
  stand('2,1', { tileIndex: 11 });
  billboards.removeMonsterBillboard('2,1');
  expect(disposed).toEqual([11]);

  const gliding = billboards.detachMonsterBillboard('1,1');
  billboards.clearLevel();
  expect(stand('1,1').material.map).not.toBe(texture);
  if (gliding) billboards.disposeDetachedMonsterBillboard(gliding);
  expect(disposed).toEqual([11, 10]);
  expect(billboards.monsterBillboardTextures.get('tile:10|plain')?.refCount).toBe(1);

  billboards.clearLevel();
  expect(disposed).toEqual([11, 10, 10]);
  expect(scene.children).toEqual([]);
});

test('the feature under a monster lies flat if so wanted, goes with the monster, and stands alone without it', () => {
  const { billboards, stand, scene, clientOptions } = createBillboards();
  const underlayKey = getPlayerUnderlayBillboardKey('3,7');
  stand('3,7');
  const fountain = stand(underlayKey, { tileIndex: 12 });
  const { proxy } = fountain.userData;
  expect(fountain.visible).toBe(false);
  expect(proxy?.position.z).toBeCloseTo(0.03);

  clientOptions.fpsFlattenEntityBillboards = false;
  billboards.updateMonsterBillboardPitchLockState();
  expect(fountain.visible).toBe(true);
  expect(scene.children).not.toContain(proxy);

  billboards.removeMonsterBillboard(underlayKey);
  expect([...billboards.monsterBillboards.keys()]).toEqual(['3,7']);
  stand(underlayKey);
  billboards.removeMonsterBillboard('3,7');
  expect(scene.children).toEqual([]);
});

test('standing sprites turn about their foot to the eye and flash with their sprite', () => {
  const { billboards, stand, camera, clientOptions } = createBillboards(true);
  clientOptions.fpsFlattenEntityBillboards = false;
  const sprite = stand('3,7');
  camera.position.set(3, -12, 9);
  sprite.material.color.set(0xff0000);
  billboards.updateMonsterBillboardPitchLockState();
  const { proxy } = sprite.userData;
  const facing = proxy?.getWorldDirection(camera.position.clone());
  expect(facing?.y).toBeCloseTo(-1);
  expect(facing?.z).toBeCloseTo(0);
  expect(proxy?.material.color.getHex()).toBe(0xff0000);
});

test('pets have a heart while the game highlights pets', () => {
  const { billboards, terminalDisplay } = createBillboards();
  const classified = (kind: string) => ({ effective: { kind } }) as GlyphCellClassification;
  expect(billboards.shouldShowPetHighlightHeart(classified('pet'), null)).toBe(true);
  expect(billboards.shouldShowPetHighlightHeart(classified('mon'), 8)).toBe(true);
  expect(billboards.shouldShowPetHighlightHeart(classified('mon'), 64)).toBe(false);
  terminalDisplay.terminalRenderOptionStates.hilitePet = false;
  expect(billboards.shouldShowPetHighlightHeart(classified('pet'), 8)).toBe(false);
});
