/*
 * Checks how EntityBillboards places sprites, shares their textures and swaps a sprite for a plate
 * in the scene when its stance asks for one. Each test gets a fresh set from createBillboards and
 * puts sprites up through stand, then reads the results from the sprite, its userData, the scene
 * and the texture map.
 */
import { PerspectiveCamera, Scene } from 'three';
import { expect, test } from 'vitest';
import type { SpritePicture } from '../art/cell-art';
import type { BillboardLook } from '../map/billboard-look';
import { getPlayerUnderlayBillboardKey } from '../map/tile-key';
import { EntityBillboards } from './entity-billboards';

/** The lower quarter of its picture is empty. */
const pictureCrouching = (key: string): SpritePicture => ({
  key,
  width: 4,
  height: 4,
  isPixelArt: true,
  // The canvas is an empty object, so nothing here may draw on it; only the content shares matter.
  paint: () => ({ canvas: {} as HTMLCanvasElement, content: { lowest: 0.75, width: 0.5 } }),
});

function createBillboards() {
  const scene = new Scene();
  const camera = new PerspectiveCamera();
  const view = {
    stage: { scene, configureTilesetTextureSampling: () => {} },
    vignette: { patchMaterialForVignette: () => {} },
    cameras: { camera },
    cellMeshes: { hiddenCells: { hold: () => false } },
  };
  const billboards = new EntityBillboards(
    view as unknown as ConstructorParameters<typeof EntityBillboards>[0],
  );
  // Shadows need a canvas to draw on, and so do sprites that are drawn together.
  Object.assign(billboards, {
    meshes: { canDraw: () => false, draw() {}, clear() {} },
    shadows: { ensureEntityBlobShadow() {}, removeEntityBlobShadow() {}, followSpriteFeet() {}, clear() {} },
  });
  // A second call with a known key changes the sprite that is there. The picture's name is also
  // its texture key, so two keys with 'dog' ask for the same texture.
  const stand = (key: string, look: Partial<BillboardLook> = {}, picture = 'dog') => {
    const dog: BillboardLook = {
      glyphChar: 'd',
      textColor: '#ffffff',
      tileIndex: 10,
      sourceGlyph: 10,
      materialKind: 'monster_hostile',
      showPetHeart: false,
      isFaint: false,
      rider: null,
      place: 'ground',
      isWall: false,
      size: 1,
      stance: 'facing',
      renderOrderOffset: 0,
    };
    // The cell is 3, 7 whatever the key says: '1,1' and '2,1' tell entries apart, not places.
    billboards.ensureMonsterBillboard(key, 3, 7, { ...dog, ...look }, pictureCrouching(picture));
    const sprite = billboards.monsterBillboards.get(key);
    if (!sprite) throw new Error('no sprite');
    return sprite;
  };
  return { billboards, stand, scene, camera };
}

test('the lowest pixel of a sprite rests on the floor, or on the wall that it stands on', () => {
  const { stand } = createBillboards();
  const sprite = stand('3,7');
  // Shares count from the top of the picture and the sprite hangs by its middle, so the lowest
  // pixel lies a quarter of the height below position.z.
  const lowestPixelZ = () => sprite.position.z + (0.5 - 0.75) * sprite.scale.y;
  expect(sprite.position.toArray().slice(0, 2)).toEqual([3, -7]);
  expect(lowestPixelZ()).toBeCloseTo(0.028);
  stand('3,7', { isWall: true, size: 0.5 });
  expect(lowestPixelZ()).toBeCloseTo(1.03);
});

test('equal sprites share a texture, which goes with the last of them, also when that has left the map', () => {
  const { billboards, stand, scene } = createBillboards();
  const { textures } = billboards.monsterBillboardTextures;
  const texture = stand('1,1').material.map;
  expect(stand('2,1').material.map).toBe(texture);
  stand('2,1', {}, 'cat');
  billboards.removeMonsterBillboard('2,1');
  // The removed sprite was the last with this picture, yet its texture is still there for a
  // newcomer before the next update.
  const cat = textures.get('cat')?.texture;
  expect(stand('3,1', {}, 'cat').material.map, 'it has only moved').toBe(cat);
  billboards.removeMonsterBillboard('3,1');
  // Textures that no sprite uses go in this call, not on removal.
  billboards.updateMonsterBillboardPitchLockState();
  expect([...textures.keys()]).toEqual(['dog']);

  // A detached sprite keeps its hold on the texture, so 'dog' outlives clearLevel until the sprite
  // is disposed of and another update has run.
  const gliding = billboards.detachMonsterBillboard('1,1');
  billboards.clearLevel();
  expect([[...textures.keys()], scene.children]).toEqual([['dog'], []]);
  if (gliding) billboards.disposeDetachedMonsterBillboard(gliding);
  billboards.updateMonsterBillboardPitchLockState();
  expect(textures.size).toBe(0);
});

test('a feature that lies flat has a plate in its place, and goes with who stands on it', () => {
  const { billboards, stand, scene } = createBillboards();
  const underlayKey = getPlayerUnderlayBillboardKey('3,7');
  stand('3,7');
  const fountain = stand(underlayKey, { stance: 'flat' });
  // Kept here because the next stand takes the plate out of the scene, and the test must still be
  // able to name it.
  const { proxy } = fountain.userData;
  expect(fountain.visible).toBe(false);
  expect(proxy?.position.z).toBeCloseTo(0.03);

  stand(underlayKey);
  expect(fountain.visible).toBe(true);
  expect(scene.children).not.toContain(proxy);

  // Removal works one way: the underlay goes alone, but removing '3,7' below takes its underlay
  // along.
  billboards.removeMonsterBillboard(underlayKey);
  expect([...billboards.monsterBillboards.keys()]).toEqual(['3,7']);
  stand(underlayKey);
  billboards.removeMonsterBillboard('3,7');
  expect(scene.children).toEqual([]);
});

test('upright sprites turn about their foot to the eye and flash with their sprite', () => {
  const { billboards, stand, camera } = createBillboards();
  const sprite = stand('3,7', { stance: 'upright' });
  // The eye is 5 units from the sprite along negative y and high above it. A plate that only turns
  // about its foot faces (0, -1, 0), without tilting up.
  camera.position.set(3, -12, 9);
  sprite.material.color.set(0xff0000);
  billboards.updateMonsterBillboardPitchLockState();
  const { proxy } = sprite.userData;
  // The cloned vector is only a place for the result; its old values are overwritten.
  const facing = proxy?.getWorldDirection(camera.position.clone());
  expect(facing?.y).toBeCloseTo(-1);
  expect(facing?.z).toBeCloseTo(0);
  expect(proxy?.material.color.getHex()).toBe(0xff0000);
});
