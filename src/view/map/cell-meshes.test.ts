/*
 * Checks the quads that `CellMeshes` writes into a real three.js scene, with no renderer.
 * `createMeshes` supplies a small view, and `seeFaces` turns the quads of each visible mesh into
 * strings that the tests compare. A picture is filled with the number in its key, so the number
 * read back from the texture tells which picture a face points to. All cells lie in row 1, which
 * is y = -1 in the world, as y is turned round.
 */
import '../scene/display-color';

import { Color, type DataArrayTexture, PerspectiveCamera, Scene } from 'three';
import { beforeEach, expect, test } from 'vitest';
import type { BlockPictures, Picture } from '../art/cell-art';
import { createBaseMaterials } from '../scene/base-colors';
import { createNarrowedBlock } from '../scene/block-shapes';
import { QuadMesh } from '../scene/quad-mesh';
import { CellMeshes } from './cell-meshes';
import { getTileKey } from './tile-key';
import type { TileMeshRecord } from './tile-mesh-record';

let painted: string[] = [];
beforeEach(() => {
  painted = [];
});

/** All its pixels are the number in its key. */
function picture(key: string): Picture {
  // Two by two pixels of four bytes make the 16 bytes of a layer, which `describeFace` counts on.
  return {
    key,
    width: 2,
    height: 2,
    isPixelArt: true,
    paint: () => {
      if (key === 'broken') throw new Error('no drawing context');
      // Noted at each painting, so a picture painted twice would be listed twice.
      painted.push(key);
      const data = new Uint8Array(16).fill(Number.parseInt(key, 10));
      return { canvas: { getContext: () => ({ getImageData: () => ({ data }) }) } as never };
    },
  };
}

function createMeshes() {
  const scene = new Scene();
  const materials = createBaseMaterials();
  const camera = new PerspectiveCamera();
  const view = {
    stage: { scene, materials, configureTilesetTextureSampling: () => {} },
    vignette: { patchMaterialForVignette: () => {} },
    cameras: { camera, getActiveCamera: () => camera },
  };
  const meshes = new CellMeshes(view as unknown as ConstructorParameters<typeof CellMeshes>[0]);
  // Just the fields that `CellMeshes` itself reads from a record.
  const record = (tileX: number, tileY: number) => ({ tileX, tileY, materialKind: 'wall' }) as TileMeshRecord;
  const drawFloor = (x: number, key: string) =>
    meshes.drawFloor(getTileKey(x, 1), record(x, 1), picture(key));
  const drawBlock = (x: number, pictures: BlockPictures) =>
    meshes.drawBlock(getTileKey(x, 1), record(x, 1), pictures);
  /** By mesh, where the middle of each face is, the number of its picture, its colour and its opacity. */
  const seeFaces = () => {
    // Drawing merely marks cells as changed; their quads are written here. A mesh without quads
    // must not be visible, or the unused fading mesh of each sheet would add an empty list.
    meshes.update();
    return scene.children
      .filter((mesh): mesh is QuadMesh => mesh instanceof QuadMesh && mesh.visible)
      .map((mesh) => Array.from({ length: mesh.quadCount }, (_, quad) => describeFace(mesh, quad)));
  };
  return { scene, meshes, materials, camera, drawFloor, drawBlock, seeFaces };
}

function describeFace({ geometry, material }: QuadMesh, quad: number): string {
  const { position, color, pictureLayer } = geometry.attributes;
  // A quad has four corners in a row, and 0 and 2 lie opposite each other, so their mean is the
  // middle.
  const middle = [0, 1, 2].map(
    (axis) => (position.getComponent(4 * quad, axis) + position.getComponent(4 * quad + 2, axis)) / 2,
  );
  if (!pictureLayer) return `${middle} plain`;
  const shader = { uniforms: {} as Record<string, { value: DataArrayTexture }> };
  // Called by hand, as three.js would before compiling. The spread copies `shader` but shares its
  // `uniforms`, so the texture put there can be read below.
  material.onBeforeCompile({ ...shader, vertexShader: '', fragmentShader: '' } as never, {} as never);
  // The first byte of the layer: layer 3, for instance, begins at byte 48. One corner is enough,
  // since `writeFace` gives all four the same layer and colour.
  const number = shader.uniforms.pictures.value.image.data?.[16 * pictureLayer.getX(4 * quad)];
  const tint = new Color(color.getX(4 * quad), color.getY(4 * quad), color.getZ(4 * quad)).getHexString();
  return `${middle} ${number} ${tint} ${color.getW(4 * quad).toFixed(1)}`;
}

/**
 * For each side that is null `drawBlock` makes a plain face, but for `bottom` none at all.
 */
const PLAIN = { north: null, east: null, south: null, west: null, bottom: null };

test('cells share a picture that is painted once, and show their own after any number of changes', () => {
  const { meshes, drawFloor, seeFaces } = createMeshes();
  drawFloor(1, '7');
  drawFloor(2, '7');
  drawFloor(3, '8');
  expect(seeFaces()).toEqual([['1,-1,0 7 ffffff 1.0', '2,-1,0 7 ffffff 1.0', '3,-1,0 8 ffffff 1.0']]);
  // For a moment no cell shows 8, yet its picture must still be there when the cell returns to it.
  drawFloor(3, '7');
  drawFloor(3, '8');
  expect(painted).toEqual(['7', '8']);

  // More than the first texture and the first mesh hold.
  for (let x = 4; x < 100; x += 1) drawFloor(x, String(x));
  // Cells 4 to 89 change to the numbers 104 to 189, which still fit in a byte; 90 to 99 keep
  // theirs.
  for (let x = 4; x < 90; x += 1) drawFloor(x, String(x + 100));
  meshes.removeCell('50,1');
  const [faces] = seeFaces();
  // Sorted, as the order of quads in a mesh isn't part of what is promised after removals.
  expect(faces.toSorted()).toEqual(
    Array.from({ length: 99 }, (_, index) => index + 1)
      .filter((x) => x !== 50)
      .map((x) => `${x},-1,0 ${x < 3 ? 7 : x === 3 ? 8 : x < 90 ? x + 100 : x} ffffff 1.0`)
      .toSorted(),
  );
  meshes.clearLevel();
  expect(seeFaces()).toEqual([]);
  expect(meshes.setRevealOpacity('1,1', 0.5)).toBe(false);
  drawFloor(1, '9');
  expect(seeFaces()).toEqual([['1,-1,0 9 ffffff 1.0']]);
});

test.each([0.08, -0.08])('in first person no gap opens beside a cell that shakes by %s', (shift) => {
  const { scene, meshes, drawFloor, seeFaces } = createMeshes();
  drawFloor(2, '7');
  meshes.moveCell('2,1', shift, 0);
  // Called for its update alone, which writes the shifted corners.
  seeFaces();
  const { position } = (scene.children[0] as QuadMesh).geometry.attributes;
  const corners = [0, 1, 2, 3].map((corner) => ({ x: position.getX(corner), z: position.getZ(corner) }));
  const edge = corners.reduce((nearest, corner) => (corner.x < nearest.x ? corner : nearest));
  const eye = { x: 1, z: 0.62 };
  // Follows the line from the eye past the raised edge down to z = 0. With a shift of 0.08 the
  // cell grows to 1.19, its edge lies at 1.485 and the line lands near 1.488, short of the border
  // at 1.5. Without the extra overlap the edge would be at 1.5 and the line would land near 1.503,
  // in the gap.
  const seenBeneathEdge = eye.x + ((edge.x - eye.x) * eye.z) / (eye.z - edge.z);
  expect(seenBeneathEdge, 'on the floor of the hero’s cell').toBeLessThan(1.5);
});

test('a block has plain sides where no picture is, and none towards a block beside it', () => {
  const { meshes, drawFloor, drawBlock, seeFaces } = createMeshes();
  const side = picture('5');
  drawBlock(1, { ...PLAIN, top: picture('7') });
  drawBlock(2, { ...PLAIN, north: side, east: side, south: side, west: side, top: side });
  // The mesh with pictures comes first because `drawBlock` creates the top before the sides.
  const [pictures, plain] = seeFaces();
  // North, south and west: the side towards the block in cell 2 is left out. The list below lacks
  // that block's west side likewise.
  expect(plain).toEqual(['1,-0.5,0.5 plain', '1,-1.5,0.5 plain', '0.5,-1,0.5 plain']);
  expect(pictures).toEqual([
    '1,-1,1 7 ffffff 1.0',
    '2,-1,1 5 ffffff 1.0',
    '2,-0.5,0.5 5 c4c0c4 1.0',
    '2.5,-1,0.5 5 c4c0c4 1.0',
    '2,-1.5,0.5 5 c4c0c4 1.0',
  ]);
  // Cell 1 isn't drawn again here. Its side returns because a cell that stops being a block also
  // marks the blocks beside it as changed, and so does one that is removed.
  drawFloor(2, '7');
  expect(seeFaces()[1]).toContain('1.5,-1,0.5 plain');
  drawBlock(2, { ...PLAIN, top: side });
  expect(seeFaces()[1]).not.toContain('1.5,-1,0.5 plain');
  meshes.removeCell('2,1');
  expect(seeFaces()[1]).toContain('1.5,-1,0.5 plain');
});

test('a low block shows the lower part of its pictures and leaves the higher one beside it in sight', () => {
  const { drawBlock, seeFaces } = createMeshes();
  drawBlock(1, { ...PLAIN, top: picture('7') });
  drawBlock(2, { ...PLAIN, top: picture('8'), isLow: true });
  const [tops, plain] = seeFaces();
  expect(tops).toEqual(['1,-1,1 7 ffffff 1.0', '2,-1,0.25 8 ffffff 1.0']);
  expect(plain).toContain('1.5,-1,0.5 plain');
  expect(plain).toContain('2.5,-1,0.125 plain');
  // The lower side is wholly covered by the full block, so it is hidden although the higher one is
  // not.
  expect(plain).not.toContain('1.5,-1,0.125 plain');
  drawBlock(2, { ...PLAIN, top: picture('8') });
  expect(seeFaces()[1]).not.toContain('1.5,-1,0.5 plain');
});

test('one sees past a block that doesn’t fill its cell', () => {
  const { meshes, drawBlock, seeFaces } = createMeshes();
  const pictures = { ...PLAIN, top: picture('7') };
  drawBlock(1, pictures);
  drawBlock(2, pictures);
  const record = { tileX: 2, tileY: 1, materialKind: 'wall' } as TileMeshRecord;
  // The south side moves in by a quarter, from y = -1.5 to -1.25, and the ground shows in the
  // strip left free.
  const faces = createNarrowedBlock({ north: 0, east: 0, south: 0.25, west: 0 });
  meshes.drawCutBlock('2,1', record, pictures, { faces, ground: picture('8'), bevelKind: 'floor' });
  const [shown, plain] = seeFaces();
  expect(shown).toContain('2,-1,0 8 ffffff 1.0');
  expect(plain).toContain('1.5,-1,0.5 plain');
  expect(plain).toContain('2,-1.25,0.5 plain');
  // A whole block again, so it covers its neighbor's side once more.
  drawBlock(2, pictures);
  expect(seeFaces()[1]).not.toContain('1.5,-1,0.5 plain');
});

test('one looks through a row of bars, with none across it', () => {
  const { meshes, drawBlock, seeFaces } = createMeshes();
  const [wall, bars] = [picture('7'), { ...picture('5'), hasHoles: true }];
  drawBlock(1, { ...PLAIN, top: wall });
  const faces = createNarrowedBlock({ north: 0, east: 0, south: 0, west: 0 });
  for (const x of [2, 3]) {
    const record = { tileX: x, tileY: 1, materialKind: 'wall' } as TileMeshRecord;
    // `hasHoles` of the top picture counts for the whole block.
    const pictures = { north: bars, east: bars, south: bars, west: bars, top: bars, bottom: null };
    meshes.drawCutBlock(getTileKey(x, 1), record, pictures, { faces, ground: wall, bevelKind: 'wall' });
  }
  const seen = seeFaces().flat();
  expect(seen).toContain('1.5,-1,0.5 plain');
  expect(seen).toContain('2,-1,0 7 ffffff 1.0');
  // Neither block draws the side they share, since both are cut and have holes. The wall has none,
  // so its side towards the bars stays.
  expect(seen.filter((face) => face.startsWith('2.5,'))).toEqual([]);
  expect(seen).toContain('3.5,-1,0.5 5 c4c0c4 1.0');
});

test('cells that fade are blended from the farthest to the nearest, also when they are drawn anew', () => {
  const { meshes, camera, drawFloor, seeFaces } = createMeshes();
  // Cell 1 is at a squared distance of 64 and cell 3 at 36, so 1 must come first, although 3 began
  // to fade before it.
  camera.position.set(9, -1, 5);
  for (const x of [3, 1, 2]) drawFloor(x, '7');
  meshes.setRevealOpacity('3,1', 0.4);
  meshes.setRevealOpacity('1,1', 0.2);
  // Drawing a known cell anew keeps its opacity, so it stays among those that fade.
  drawFloor(1, '8');
  const solid = ['2,-1,0 7 ffffff 1.0'];
  expect(seeFaces()).toEqual([solid, ['1,-1,0 8 ffffff 0.2', '3,-1,0 7 ffffff 0.4']]);
  meshes.setRevealOpacity('3,1', 1);
  meshes.setRevealOpacity('1,1', 1);
  // At full opacity all three are back in the solid mesh, and the fading one has no quads left.
  expect(seeFaces().map((faces) => faces.length)).toEqual([3]);
});

test('a tint lasts until the cell is drawn again', () => {
  const { meshes, drawFloor, seeFaces } = createMeshes();
  drawFloor(1, '7');
  meshes.setTint('1,1', new Color(0x123456));
  expect(seeFaces()).toEqual([['1,-1,0 7 123456 1.0']]);
  // The same picture again is enough: each drawing sets the tint back to white.
  drawFloor(1, '7');
  expect(seeFaces()).toEqual([['1,-1,0 7 ffffff 1.0']]);
});

test('a picture that can’t be painted leaves the cell as it was', () => {
  const { drawFloor, seeFaces } = createMeshes();
  expect(() => drawFloor(1, 'broken')).toThrow();
  // The sheet for this format may exist by now, but no cell was recorded and no quad added.
  expect(seeFaces()).toEqual([]);
  drawFloor(1, '7');
  const before = seeFaces();
  // The new faces are created before the old ones are given up, so a failure in between changes
  // nothing that is shown.
  expect(() => drawFloor(1, 'broken')).toThrow();
  expect(seeFaces()).toEqual(before);
});
