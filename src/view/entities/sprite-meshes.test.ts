// @vitest-environment happy-dom
import { type BufferGeometry, PerspectiveCamera, Scene, Sprite, SpriteMaterial } from 'three';
import { expect, test } from 'vitest';
import type { PaintedSprite } from '../art/cell-art';
import { monster, SYMBOL, startGame, symbol } from '../played/played-view-fixture';
import { QuadMesh } from '../scene/quad-mesh';
import type { EntityBillboard } from './entity-billboards';
import { SpriteMeshes } from './sprite-meshes';

const SIZE = 4;

/** From above the map, with its upper edge towards the north. */
function createMeshes() {
  const scene = new Scene();
  const camera = new PerspectiveCamera();
  camera.position.set(0, -10, 10);
  camera.up.set(0, 0, 1);
  camera.lookAt(0, 0, 0);
  const view = {
    stage: { scene, configureTilesetTextureSampling: () => {} },
    vignette: { patchMaterialForVignette: () => {} },
    cameras: { camera },
  };
  const meshes = new SpriteMeshes(view as unknown as ConstructorParameters<typeof SpriteMeshes>[0]);
  const paintedKeys: string[] = [];
  const stand = (key: string, y: number, renderOrder = 910) => {
    const sprite = new Sprite(new SpriteMaterial()) as EntityBillboard;
    sprite.position.set(0, -y, 0.5);
    sprite.renderOrder = renderOrder;
    const getImageData = () => {
      paintedKeys.push(key);
      return { data: new Uint8Array(4 * SIZE ** 2) };
    };
    const painted = { canvas: { getContext: () => ({ getImageData }) } } as unknown as PaintedSprite;
    const picture = { key, width: SIZE, height: SIZE, isPixelArt: true, paint: () => painted };
    Object.assign(sprite.userData, { picture, shared: { painted }, proxy: null });
    return sprite;
  };
  /** By mesh, the row on which each sprite stands, the number of its picture, and how it flashes and fades. */
  const seeSprites = () =>
    scene.children
      .filter((mesh): mesh is QuadMesh => mesh instanceof QuadMesh && mesh.visible)
      .map(({ geometry, quadCount }) =>
        Array.from({ length: quadCount }, (_, quad) => describeSprite(geometry, 4 * quad)),
      );
  return { meshes, stand, seeSprites, paintedKeys };
}

function describeSprite({ attributes }: BufferGeometry, corner: number): string {
  const { litPlace, pictureLayer, color } = attributes;
  const [flash, opacity] = [1 - color.getY(corner), color.getW(corner)].map((share) => share.toFixed(1));
  return `row ${-litPlace.getY(corner)} picture ${pictureLayer.getX(corner)} ${flash} ${opacity}`;
}

test('sprites are drawn together, the farthest first, each with its own picture, flash and opacity', () => {
  const { meshes, stand, seeSprites, paintedKeys } = createMeshes();
  const [near, far, other, above] = [stand('ant', 3), stand('bat', 1), stand('ant', 2), stand('ant', 1, 911)];
  near.material.color.set(0xff0000);
  far.material.opacity = 0.5;
  const expected = [
    ['row 1 picture 0 0.0 0.5', 'row 2 picture 1 0.0 1.0', 'row 3 picture 1 1.0 1.0'],
    ['row 1 picture 1 0.0 1.0'],
  ];
  meshes.draw([near, far, other, above]);
  expect(seeSprites()).toEqual(expected);
  meshes.draw([above, other, far, near]);
  expect(seeSprites()).toEqual(expected);
  meshes.draw([other]);
  meshes.draw([other, stand('cat', 5)]);
  expect(seeSprites()).toEqual([['row 2 picture 1 0.0 1.0', 'row 5 picture 2 0.0 1.0']]);
  expect(paintedKeys, 'each once').toEqual(['bat', 'ant', 'cat']);
  meshes.clear();
  expect(seeSprites()).toEqual([]);
});

test('in first person one sees creatures as soon as no wall stands before them', async () => {
  const { game, view } = await startGame({ clientOptions: { fpsMode: true } });
  game.heroArrivesAt(10, 5);
  for (let x = 8; x <= 12; x += 1) {
    for (let y = 3; y <= 7; y += 1) {
      const isWall = x === 8 || x === 12 || y === 3 || y === 7;
      if (x !== 10 || y !== 5) game.showCell(x, y, symbol(isWall ? 1 : SYMBOL.floor));
    }
  }
  game.showCell(11, 5, monster(4));
  game.showCell(15, 5, monster(4));
  await view.passTime(1000);
  const isSeen = (x: number) => view.thingsAt(x, 5).some((thing) => thing.includes('Nevanda'));
  expect([isSeen(11), isSeen(15)]).toEqual([true, false]);
  game.showCell(12, 5, symbol(SYMBOL.floor));
  view.passFrames();
  expect(isSeen(15)).toBe(true);
});
