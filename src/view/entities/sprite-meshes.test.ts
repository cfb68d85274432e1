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
  // Stubs for just the parts that `SpriteMeshes` picks from the view. Nothing is rendered, so the
  // mist needs no colour, and a clarity of 1 leaves the pictures unveiled.
  const view = {
    stage: { scene, configureTilesetTextureSampling: () => {} },
    vignette: { patchMaterialForVignette: () => {} },
    cameras: { camera },
    mist: { getClarity: () => 1 },
  };
  const meshes = new SpriteMeshes(view as unknown as ConstructorParameters<typeof SpriteMeshes>[0]);
  const paintedKeys: string[] = [];
  // Rows grow southwards while the world's y grows northwards, hence the minus sign. Without a
  // proxy the sprite turns to the camera, and `litPlace` then holds its own position in all four
  // corners, from which `describeSprite` reads the row.
  const stand = (key: string, y: number, renderOrder = 0, { size = SIZE, stance = 'facing' } = {}) => {
    const sprite = new Sprite(new SpriteMaterial()) as EntityBillboard;
    sprite.position.set(0, -y, 0.5);
    sprite.renderOrder = renderOrder;
    const getImageData = () => {
      // Noting the key at each read of the pixels shows whether a picture is painted again or its
      // layer is reused.
      paintedKeys.push(key);
      return { data: new Uint8Array(4 * size ** 2) };
    };
    const painted = { canvas: { getContext: () => ({ getImageData }) } } as unknown as PaintedSprite;
    const picture = { key, width: size, height: size, isPixelArt: true, paint: () => painted };
    Object.assign(sprite.userData, { picture, shared: { painted }, proxy: null, floorZ: 0, stance });
    return sprite;
  };
  const draw = (...sprites: EntityBillboard[]) => meshes.draw(sprites, 910);
  /** By mesh, in the order in which they are drawn, the row on which each sprite stands, the number of its picture, and how it flashes and fades. */
  const seeSprites = () =>
    scene.children
      .filter((mesh): mesh is QuadMesh => mesh instanceof QuadMesh && mesh.visible)
      .sort((one, other) => one.renderOrder - other.renderOrder)
      .map(({ geometry, quadCount }) =>
        Array.from({ length: quadCount }, (_, quad) => describeSprite(geometry, 4 * quad)),
      );
  return { meshes, stand, draw, seeSprites, paintedKeys };
}

function describeSprite({ attributes }: BufferGeometry, corner: number): string {
  const { litPlace, pictureLayer, color } = attributes;
  // Green is stored inverted, so a flash is 1 minus it. One decimal hides the rounding to bytes:
  // an opacity of 0.5 becomes 128 / 255, about 0.502.
  const [flash, opacity] = [1 - color.getY(corner), color.getW(corner)].map((share) => share.toFixed(1));
  return `row ${-litPlace.getY(corner)} picture ${pictureLayer.getX(corner)} ${flash} ${opacity}`;
}

test('sprites are drawn together, the farthest first, each with its own picture, flash and opacity', () => {
  const { meshes, stand, draw, seeSprites, paintedKeys } = createMeshes();
  const [near, far, other] = [stand('ant', 3), stand('bat', 1), stand('ant', 2)];
  // Pure red has no green, which `describeSprite` reports as a flash of 1.0.
  near.material.color.set(0xff0000);
  far.material.opacity = 0.5;
  // All pictures share one size and sampling, so a single mesh holds them. Layers are numbered in
  // drawing order: the bat in row 1 comes first and gets 0, and both ants share 1.
  const expected = [['row 1 picture 0 0.0 0.5', 'row 2 picture 1 0.0 1.0', 'row 3 picture 1 1.0 1.0']];
  draw(near, far, other);
  expect(seeSprites()).toEqual(expected);
  draw(other, far, near);
  expect(seeSprites()).toEqual(expected);
  // This frame releases the bat's layer, yet the cat gets layer 2 in the next. The ant keeps layer
  // 1 without repainting, because `draw` acquires the new frame's pictures before it releases
  // those of the last.
  draw(other);
  draw(other, stand('cat', 5));
  expect(seeSprites()).toEqual([['row 2 picture 1 0.0 1.0', 'row 5 picture 2 0.0 1.0']]);
  expect(paintedKeys, 'each once').toEqual(['bat', 'ant', 'cat']);
  meshes.clear();
  expect(seeSprites()).toEqual([]);
});

test('who stands on something, and what lies at his feet, is still behind who stands nearer', () => {
  const { stand, draw, seeSprites } = createMeshes();
  // Row 1.25 rounds to the cell of row 1, so there the render orders 0, 0.1 and 0.2 decide:
  // stairs, creature, ring. Row 2 is another cell, nearer to the camera, and follows them despite
  // its order of 0.
  const [stairs, onStairs, nearer] = [stand('stairs', 1), stand('ant', 1.25, 0.1), stand('bat', 2)];
  // Its larger picture needs a sheet of its own. That splits the batch: the bat after it goes back
  // to the first sheet, but into a third mesh with a higher order, as it would otherwise be drawn
  // before the ring.
  const thing = stand('ring', 1, 0.2, { size: 2 * SIZE });
  // What lies flat is drawn before all that stands, even from the nearest row.
  const trap = stand('trap', 3, 0, { stance: 'flat' });
  draw(thing, nearer, onStairs, trap, stairs);
  const rows = seeSprites().map((mesh) => mesh.map((sprite) => sprite.split(' ')[1]));
  expect(rows).toEqual([['3', '1', '1.25'], ['1'], ['2']]);
});

test('in first person one sees creatures as soon as no wall stands before them', async () => {
  const { game, view } = await startGame({ clientOptions: { fpsMode: true } });
  game.heroArrivesAt(10, 5);
  for (let x = 8; x <= 12; x += 1) {
    for (let y = 3; y <= 7; y += 1) {
      const isWall = x === 8 || x === 12 || y === 3 || y === 7;
      // The hero's own cell is left out, so that floor doesn't replace him there.
      if (x !== 10 || y !== 5) game.showCell(x, y, symbol(isWall ? 1 : SYMBOL.floor));
    }
  }
  game.showCell(11, 5, monster(4));
  game.showCell(15, 5, monster(4));
  await view.passTime(1000);
  const isSeen = (x: number) => view.thingsAt(x, 5).some((thing) => thing.includes('Nevanda'));
  expect([isSeen(11), isSeen(15)]).toEqual([true, false]);
  // The opening lies in row 5, straight between the hero at column 10 and the creature at 15. That
  // creature isn't shown again, so the change of the wall alone has to reveal it.
  game.showCell(12, 5, symbol(SYMBOL.floor));
  view.passFrames();
  expect(isSeen(15)).toBe(true);
});
