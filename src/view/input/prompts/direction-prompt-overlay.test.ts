/*
 * Tests the buttons around the hero in a real three.js scene, with only the loading and baking of
 * their textures replaced. The overlay is updated for a camera and a hero's cell, then asked which
 * button lies under a screen point, or its visible meshes are read back by texture name and scale.
 * Fake timers control when images arrive and when a failed load is repeated. Each test gets a
 * fresh scene and overlay.
 */
import { type Mesh, type MeshBasicMaterial, PerspectiveCamera, Raycaster, Scene, Texture } from 'three';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { WorldView } from '../../world-view';
import { DirectionPromptOverlay } from './direction-prompt-overlay';
import { bakeDirectionPromptTextures, loadDirectionPromptImages } from './direction-prompt-textures';

vi.mock('./direction-prompt-textures', () => ({
  loadDirectionPromptImages: vi.fn(),
  bakeDirectionPromptTextures: vi.fn(),
  // The texture is named after its words, which lets getDrawnButtons tell labels from buttons.
  bakeDirectionPromptLabel: (text: string) =>
    Object.assign(new Texture({ width: 1, height: 1 }), { name: text }),
}));

const createLooks = (icon: string) => {
  const looks = ['normal', 'preview', 'hover', 'pressed'].map((state) => {
    return [state, Object.assign(new Texture(), { name: `${icon} ${state}` })];
  });
  return Object.fromEntries(looks);
};

let scene: Scene;
let core: { disposed: boolean };
let overlay: DirectionPromptOverlay;
beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  // The reset drops the rejection and the calls of an earlier test, so call counts start at zero.
  vi.mocked(loadDirectionPromptImages)
    .mockReset()
    .mockResolvedValue({} as never);
  vi.mocked(bakeDirectionPromptTextures)
    .mockReset()
    .mockImplementation(() => ({ arrow: createLooks('arrow'), circle: createLooks('circle') }));
  scene = new Scene();
  core = { disposed: false };
  const stage = { scene, renderer: { domElement: { clientWidth: 400 } } };
  const frameClock = { requestFrame: () => {} };
  overlay = new DirectionPromptOverlay({ core, stage, frameClock } as unknown as WorldView);
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/**
 * Lets settled promises run their callbacks without moving the clock, so a load can finish but no
 * retry comes due.
 */
const settle = () => vi.advanceTimersByTimeAsync(0);

const LABELS = ['< Up', '> Down'];

function getDrawnButtons() {
  const drawn: { texture?: string; scale: number }[] = [];
  // Skips whatever is hidden or lies in a hidden group. Groups have no material and are passed
  // over below.
  scene.traverseVisible((node) => {
    const { material, scale } = node as Mesh<never, MeshBasicMaterial>;
    const texture = material?.map?.name ?? '';
    if (material && !LABELS.includes(texture)) drawn.push({ texture, scale: scale.x });
  });
  return drawn;
}

describe('with its images', () => {
  const camera = new PerspectiveCamera(60, 1);
  const NOTHING = { hoveredButtonId: null, pressedButtonId: null, previewedButtonId: null };

  beforeEach(async () => {
    overlay.addToScene();
    overlay.setVisible(true);
    // The load has been mocked to succeed, but its promise can't be handled before the next await,
    // so nothing is drawn yet.
    expect(getDrawnButtons()).toEqual([]);
    await settle();
    // Straight above the hero's cell (4, 7), which lies at y = -7 in the scene and so in the
    // middle of the screen.
    camera.position.set(4, -7, 10);
    camera.lookAt(4, -7, 0);
    camera.updateMatrixWorld();
    overlay.update(camera, 4, 7);
    // The raycaster works with world matrices, which are stale after an update until they are
    // computed again.
    scene.updateMatrixWorld();
  });

  it('finds the button under a point', () => {
    const cells: [number, number, string | null][] = [
      [4, 7, 'self'],
      [5, 7, 'east'],
      [3, 6, 'northwest'],
      [4, 8, 'south'],
      [4, 5, null],
    ];
    const find = (x: number, y: number) => {
      // Projects the middle of a cell on the floor to screen coordinates from -1 to 1, as hitTest
      // takes them.
      const point = camera.position.clone().set(x, -y, 0).project(camera);
      return overlay.hitTest(point.x, point.y, camera, new Raycaster());
    };
    expect(cells.map(([x, y]) => find(x, y))).toEqual(cells.map(([, , id]) => id));
    // Both ways lie 2.18 cells to the right of the hero, 0.42 above and below his row. Their
    // words, farther out, can be hit as well.
    expect([find(6.18, 6.58), find(6.18, 7.42)]).toEqual(['up', 'down']);
    expect([find(6.18, 6), find(6.18, 8)], 'by their words').toEqual(['up', 'down']);
    overlay.setVisible(false);
    expect(find(4, 7)).toBeNull();
  });

  it('keeps its buttons far enough apart for a finger, however small the map is', () => {
    const findBeside = (pixels: number) => {
      overlay.update(camera, 4, 7);
      scene.updateMatrixWorld();
      // The canvas is 400 pixels wide, so 200 pixels from the middle make 1: 48 pixels become
      // 0.24.
      return overlay.hitTest((2 * pixels) / 400, 0, camera, new Raycaster());
    };
    camera.position.z = 60;
    camera.updateMatrixWorld();
    // From a height of 60 the view is about 69 cells wide and a cell under 6 pixels, so 6 pixels
    // reach the eastern cell and 48 lie beyond all buttons.
    expect([findBeside(6), findBeside(48)]).toEqual(['east', null]);
    // Any media query now matches, as on a touch screen, and the same points hit buttons that are
    // spread wider. The next update inside findBeside takes this into account.
    vi.stubGlobal('matchMedia', () => ({ matches: true }));
    expect([findBeside(6), findBeside(48)]).toEqual(['self', 'east']);
    camera.position.z = 5;
    camera.updateMatrixWorld();
    // From a height of 5 a cell measures about 69 pixels, so the button needs no shift.
    expect(findBeside(69), 'on its cell, where that is large enough').toBe('east');
  });

  it.each([10, 30, 120])('covers no cell beside the hero with words, seen from a height of %s', (height) => {
    camera.position.z = height;
    camera.updateMatrixWorld();
    overlay.update(camera, 4, 7);
    scene.updateMatrixWorld();
    // 25 points up to 1.4 cells from the hero's centre, all within the block of three by three
    // cells around him.
    const places = [2.6, 3, 4, 5, 5.4].flatMap((x) => [5.6, 6, 7, 8, 8.4].map((y) => [x, y]));
    const hits = places.map(([x, y]) => {
      const point = camera.position.clone().set(x, -y, 0).project(camera);
      return overlay.hitTest(point.x, point.y, camera, new Raycaster());
    });
    expect(hits).not.toContain('up');
    expect(hits).not.toContain('down');
  });

  it('keeps the ways up and down on the screen, however large the map is', () => {
    camera.position.z = 3.2;
    camera.updateMatrixWorld();
    overlay.update(camera, 4, 7);
    scene.updateMatrixWorld();
    // From 3.2 the screen ends about 1.85 cells from the hero, so ways 2.18 cells away would be
    // outside. They are expected near the right edge instead, with a gap between them.
    const column = [0.25, 0, -0.25].map((y) => overlay.hitTest(0.9, y, camera, new Raycaster()));
    expect(column).toEqual(['up', null, 'down']);
  });

  it('shows what is pressed before what is pointed at', () => {
    // Eight directions, the hero's own cell, and the ways up and down.
    expect(getDrawnButtons()).toHaveLength(11);
    overlay.setInteractionState({
      hoveredButtonId: 'self',
      pressedButtonId: 'self',
      previewedButtonId: 'up',
    });
    expect(getDrawnButtons().filter(({ scale }) => scale > 1)).toEqual([
      { texture: 'circle pressed', scale: 1.16 },
      { texture: 'arrow preview', scale: 1.05 },
    ]);
    // Hides even the pressed button, and without a preview nothing remains.
    overlay.setDisplayMode('single_preview');
    expect(getDrawnButtons()).toEqual([{ texture: 'arrow preview', scale: 1.05 }]);
    overlay.setInteractionState(NOTHING);
    expect(getDrawnButtons()).toEqual([]);
  });
});

it('tries again for images that are missing, less and less often, and then gives up', async () => {
  vi.mocked(loadDirectionPromptImages).mockRejectedValue(new Error('missing'));
  overlay.setVisible(true);
  const times: number[] = [];
  for (let ms = 0; ms < 20_000; ms += 10) {
    const attempts = vi.mocked(loadDirectionPromptImages).mock.calls.length;
    await vi.advanceTimersByTimeAsync(10);
    // Notes the end of the slice of 10 ms in which a load was started. The first attempt comes
    // before the loop and isn't listed.
    if (vi.mocked(loadDirectionPromptImages).mock.calls.length > attempts) times.push(ms + 10);
  }
  // The waits are 220, 440, 880 and 1760 ms, doubling each time, and then 2000. Nothing follows in
  // the rest of the 20 seconds.
  expect(times).toEqual([220, 660, 1540, 3300, 5300]);
});

it('does nothing with images that arrive after its end', async () => {
  overlay.addToScene();
  // No await stands between adding and disposing, so images can arrive only in settle, after the
  // end.
  core.disposed = true;
  overlay.dispose();
  await settle();
  expect(bakeDirectionPromptTextures).not.toHaveBeenCalled();
  expect(scene.children).toEqual([]);
});
