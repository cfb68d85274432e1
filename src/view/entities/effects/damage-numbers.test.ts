// @vitest-environment happy-dom
import { Vector3 } from 'three';
import { expect, test, vi } from 'vitest';
import type { ClientOptions } from '../../../config/client-options';
import { describeCanvas } from '../../played/canvas-fixture';
import { startGame } from '../../played/played-view-fixture';

/**
 * A drawn number is described by its text and its fill colour.
 */
const RED_TWELVE = '-12 #ff3a3a';

async function startFight(clientOptions: Partial<ClientOptions> = {}) {
  const played = await startGame({ clientOptions });
  const { game, player, view } = played;
  game.heroArrivesAt(10, 5);
  // A second passes first, so that the tests begin when the arrival is over.
  await view.passTime(1000);
  const { damageNumbers, frameClock } = player.controls;
  const spawn = (act: (numbers: typeof damageNumbers) => void) => {
    act(damageNumbers);
    // The numbers are started here by hand and not by an event of the game, so the frame that
    // shows them has to be asked for.
    frameClock.requestFrame();
    view.passFrames();
  };
  return { ...played, spawn };
}

/** What stands on the page over the hero, the lowest first. */
function listLabels() {
  // The height is the second length in the canvas's transform. On the page y grows downward, so
  // sorting from the largest y puts the lowest label first.
  const labels = [...document.querySelectorAll<HTMLCanvasElement>('.vrl-player-ui-number-layer canvas')];
  return labels
    .map((canvas) => ({
      text: describeCanvas(canvas),
      y: Number(/, ([-\d.]+)px/.exec(canvas.style.transform)?.[1]),
      opacity: Number(canvas.style.opacity),
    }))
    .sort((one, other) => other.y - one.y);
}

test('a number leaps off the hurt hero, falls back, fades and leaves nothing', async () => {
  const { view, player, spawn } = await startFight();
  // Of some leaps no frame shows the moment on the ground.
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  // Taken before the number exists, to show at the end that all it held has been given back.
  const memory = view.gpuMemory;
  spawn((numbers) => numbers.spawnPlayerDamageNumberParticle(10, 5, 11.6));
  expect(view.thingsAt(10, 5)).toContain(RED_TWELVE);
  // In the scene, numbers of damage are told from everything else by their render order.
  const number = player.controls.stage.scene.children.find(({ renderOrder }) => renderOrder === 940);
  const heights: number[] = [];
  for (let frame = 0; frame < 80; frame += 1) {
    // Noted before the frame passes, so the first entry is the height at which the number came up.
    heights.push(number?.position.z ?? 0);
    view.passFrames();
  }
  const highest = Math.max(...heights);
  expect(highest).toBeGreaterThan(2);
  // The top comes after more than twenty frames, so the number is seen to rise and doesn't start
  // at its highest point.
  expect(heights.indexOf(highest)).toBeGreaterThan(20);
  expect(Math.min(...heights.slice(40)), 'it lands').toBeLessThan(0.1);
  await view.passTime(1000);
  expect([number?.parent, view.gpuMemory]).toEqual([null, memory]);
  vi.restoreAllMocks();
});

test('seen through his eyes, it keeps its place before them while he looks around', async () => {
  const { view, player, spawn } = await startFight({ fpsMode: true });
  const { cameras, stage } = player.controls;
  cameras.turnEye(0, 0.9);
  spawn((numbers) => numbers.spawnPlayerDamageNumberParticle(10, 5, 12));
  const number = stage.scene.children.find(({ renderOrder }) => renderOrder === 940);
  // Projecting changes the vector itself, so a copy is used and the number stays where it is. The
  // result runs from -1 to 1 across the picture; a y above -0.8 is clear of the lower edge.
  const findPlace = () => number?.position.clone().project(cameras.camera);
  const before = findPlace();
  expect(before?.y).toBeGreaterThan(-0.8);
  cameras.turnEye(2, -1);
  view.passFrames();
  expect(findPlace()?.x).toBeCloseTo(before?.x ?? 0);
  // One decimal allows a difference of up to 0.05, while x above must agree within 0.005.
  expect(findPlace()?.y).toBeCloseTo(before?.y ?? 0, 1);
  await view.passTime(2000);
  expect(number?.parent).toBeNull();
});

test.each([false, true])(
  'the numbers of several blows never cover each other (first person: %s)',
  async (fpsMode) => {
    const { view, player, spawn } = await startFight({ fpsMode });
    // All leap the same way.
    vi.spyOn(Math, 'random').mockReturnValue(0.5);
    // Each blow gets a frame of its own, so the numbers start one frame apart and would nearly
    // coincide if nothing kept them from each other.
    for (const amount of [6, 6, 4]) {
      spawn((numbers) => numbers.spawnPlayerDamageNumberParticle(10, 5, amount));
    }
    view.passFrames(20);
    const { cameras, stage } = player.controls;
    const numbers = stage.scene.children.filter(({ renderOrder }) => renderOrder === 940);
    // Heights are measured along the camera's own upward direction, because what counts is the
    // distance in the picture, whichever way the camera looks.
    const up = new Vector3(0, 1, 0).applyQuaternion(cameras.getActiveCamera().quaternion);
    const heights = numbers.map(({ position }) => position.dot(up)).sort((one, other) => one - other);
    const [{ scale }] = numbers;
    // Three numbers leave two gaps, and each must be more than half the height of a number.
    const areApart = heights.slice(1).map((height, index) => height - heights[index] > 0.5 * scale.y);
    expect(areApart).toEqual([true, true]);
    vi.restoreAllMocks();
  },
);

test.each([false, true])(
  'gains rise over the hero, one above the other (first person: %s)',
  async (fpsMode) => {
    const { view, player, spawn } = await startFight({ fpsMode });
    // In first person they may come up far enough apart to stand side by side.
    vi.spyOn(Math, 'random').mockReturnValue(0.5);
    // Both gains come within one frame, so they would start at the same place if the second didn't
    // make room for the first.
    spawn((numbers) => {
      numbers.spawnPlayerHealNumberParticle(10, 5, 2.5);
      numbers.spawnPlayerHealNumberParticle(10, 5, 1, { label: 'XP +5', fillStyle: '#7ebfff', scale: 0.68 });
    });
    const first = listLabels();
    // The older gain stands higher, so the list from below begins with the experience. The 2.5 is
    // shown as +3, since halves are rounded up.
    expect(first.map(({ text }) => text)).toEqual(['XP +5 #7ebfff', '+3 #72ec9e']);
    expect(first[0].y - first[1].y).toBeGreaterThan(30);
    await view.passTime(1200);
    const later = listLabels();
    expect(later[0].y).toBeLessThan(first[0].y);
    expect(later[0].opacity).toBeLessThan(first[0].opacity);
    await view.passTime(1000);
    expect(listLabels()).toEqual([]);
    // The numbers are already gone; leaving must also take away the layer that held them.
    player.leaves();
    expect(view.remains.elements).toEqual([]);
    vi.restoreAllMocks();
  },
);

test('many gains at once stay below the messages over the hero', async () => {
  const { spawn } = await startFight();
  spawn((numbers) => numbers.spawnPlayerHealNumberParticle(10, 5, 8));
  const [alone] = listLabels();
  const layer = document.querySelector<HTMLElement>('.vrl-player-ui-number-layer');
  // The layer's upper padding marks where the messages end. Set to the very height at which a lone
  // number stands, it leaves no room above, so three numbers have to move down.
  layer?.style.setProperty('padding-top', `${alone.y}px`);
  spawn((numbers) => {
    numbers.spawnPlayerHealNumberParticle(10, 5, 1, { label: 'XP +5', scale: 0.68 });
    numbers.spawnPlayerHealNumberParticle(10, 5, 1, { label: 'Experience Level 2' });
  });
  const heights = listLabels().map(({ y }) => y);
  expect(heights).toHaveLength(3);
  expect(Math.min(...heights)).toBeGreaterThan(alone.y);
});

test('with a new level all numbers go', async () => {
  const { game, view, spawn } = await startFight();
  spawn((numbers) => {
    numbers.spawnPlayerDamageNumberParticle(10, 5, 12);
    numbers.spawnPlayerHealNumberParticle(10, 5, 3);
  });
  // Arriving counts as a new level even on the same cell, so the numbers go although the hero's
  // place hasn't changed.
  game.heroArrivesAt(10, 5);
  view.passFrames(2);
  expect([listLabels(), view.thingsAt(10, 5)]).toEqual([[], expect.not.arrayContaining([RED_TWELVE])]);
});

test('whoever wants little motion sees the numbers stand still', async () => {
  // Set up before the game starts, so that whoever asks just once at the start gets this answer
  // too. Other media queries don't match.
  vi.stubGlobal('matchMedia', (query: string) => ({
    matches: query.includes('reduced-motion'),
    addEventListener: () => {},
  }));
  const { view, spawn } = await startFight();
  spawn((numbers) => {
    numbers.spawnPlayerDamageNumberParticle(10, 5, 12);
    numbers.spawnPlayerHealNumberParticle(10, 5, 3);
  });
  const [{ y }] = listLabels();
  view.passFrames(30);
  // The same height after thirty frames would also fit a number that was never drawn, so the one
  // in the world must still be there.
  expect([listLabels()[0].y, view.thingsAt(10, 5)]).toEqual([y, expect.arrayContaining([RED_TWELVE])]);
});

test('a browser that can draw no number is told of once, and the game goes on', async () => {
  const { spawn } = await startFight();
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  // Replaced after the start, so the game itself has got its canvases and just the numbers fail.
  // Both kinds share one flag, hence a single warning for two failures.
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue(null);
  spawn((numbers) => {
    numbers.spawnPlayerDamageNumberParticle(10, 5, 12);
    numbers.spawnPlayerHealNumberParticle(10, 5, 3);
  });
  expect([warn.mock.calls.length, listLabels()]).toEqual([1, []]);
});
