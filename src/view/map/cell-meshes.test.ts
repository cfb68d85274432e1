import { Color, type Material, MeshBasicMaterial, Scene } from 'three';
import { expect, test, vi } from 'vitest';
import type { BlockPictures, Picture } from '../art/cell-art';
import { createBaseMaterials } from '../scene/base-materials';
import { CellMeshes } from './cell-meshes';
import type { TileMeshRecord } from './tile-mesh-record';

function createMeshes() {
  const stage = {
    scene: new Scene(),
    materials: createBaseMaterials(),
    configureTilesetTextureSampling: () => {},
  };
  const view = { stage, vignette: { patchMaterialForVignette: () => {} } };
  const meshes = new CellMeshes(view as unknown as ConstructorParameters<typeof CellMeshes>[0]);
  const painted: string[] = [];
  const picture = (key: string): Picture => ({
    key,
    width: 32,
    height: 32,
    isPixelArt: true,
    paint: () => {
      if (key === 'broken') throw new Error('no drawing context');
      painted.push(key);
      return { canvas: {} as HTMLCanvasElement };
    },
  });
  return { meshes, stage, painted, picture };
}

const CELL = { tileX: 3, tileY: 4, materialKind: 'wall' } as TileMeshRecord;

test('cells with the same picture share one texture, which goes with the last of them', () => {
  const { meshes, stage, painted, picture } = createMeshes();
  const { textures } = meshes.textures;
  meshes.drawFloor('1,1', CELL, picture('floor'));
  meshes.drawFloor('2,1', CELL, picture('floor'));
  meshes.drawFloor('2,1', CELL, picture('floor'));
  expect(painted).toEqual(['floor']);
  expect([...textures.values()].map(({ refCount }) => refCount)).toEqual([2]);

  meshes.drawFloor('2,1', CELL, picture('stairs'));
  const dispose = vi.spyOn(textures.get('floor')?.texture ?? { dispose() {} }, 'dispose');
  meshes.removeCell('1,1');
  expect(dispose).toHaveBeenCalledOnce();
  expect([[...textures.keys()], stage.scene.children.length]).toEqual([['stairs'], 1]);
  meshes.clearLevel();
  expect([textures.size, stage.scene.children.length]).toEqual([0, 0]);
  expect(meshes.setRevealOpacity('1,1', 0.5)).toBe(false);
});

test('a block fades as a whole and has its plain colour where no picture is', () => {
  const { meshes, stage, picture } = createMeshes();
  const plain = { north: null, east: null, south: null, west: null, bottom: null };
  const side = picture('side');
  const tiled: BlockPictures = { ...plain, north: side, east: side, south: side, west: side, top: side };
  const mesh = meshes.drawBlock('1,1', CELL, tiled);
  const facesOf = () => mesh.material as Material[];
  expect(facesOf().every((face) => face instanceof MeshBasicMaterial)).toBe(true);
  meshes.setRevealOpacity('1,1', 0.25);
  meshes.drawBlock('1,1', CELL, tiled);
  expect(facesOf().map(({ opacity }) => opacity)).toEqual([0.25, 0.25]);

  const [, top] = facesOf();
  meshes.drawBlock('1,1', CELL, { ...plain, top: picture('character') });
  expect(facesOf()).toEqual([stage.materials.wall, top]);
});

test('a tint lasts until the cell is drawn again', () => {
  const { meshes, picture } = createMeshes();
  const draw = () => meshes.drawFloor('1,1', CELL, picture('beam')).material as MeshBasicMaterial;
  const material = draw();
  meshes.setTint('1,1', new Color(0x123456));
  expect(material.color.getHexString()).toBe('123456');
  expect(draw().color.getHexString()).toBe('ffffff');
});

test('a picture that can’t be painted leaves the cell as it was', () => {
  const { meshes, stage, picture } = createMeshes();
  expect(() => meshes.drawFloor('1,1', CELL, picture('broken'))).toThrow();
  expect(stage.scene.children).toHaveLength(0);
  const { userData } = meshes.drawFloor('1,1', CELL, picture('floor'));
  expect(() => meshes.drawFloor('1,1', { ...CELL, tileX: 9 }, picture('broken'))).toThrow();
  expect([stage.scene.children[0].userData, [...meshes.textures.textures.keys()]]).toEqual([
    userData,
    ['floor'],
  ]);
});
