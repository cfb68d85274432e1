import { Vector3 } from 'three';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { MapCell } from '../view-core';
import { ViewCameras } from './view-cameras';

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['performance'] });
});
afterEach(() => {
  vi.useRealTimers();
});

function createCameras(playMode = 'normal') {
  const core = {
    playMode,
    playerPos: { x: 10, y: 5 },
    positionCursor: null as MapCell | null,
    hasSeenPlayerPosition: true,
    clientOptions: { fpsFov: 62 },
    // Reads the mode at each call, so a test switches modes by assigning `core.playMode`.
    isFpsMode: () => core.playMode === 'fps',
    isTerminalDisplayMode: () => false,
  };
  const cameras = new ViewCameras({
    core,
    stepClock: { lastSharedStepMotionDurationMs: 92 },
  } as unknown as ConstructorParameters<typeof ViewCameras>[0]);
  cameras.createCamera({ width: 800, height: 600 });
  // This is the camera's own vector, which changes with every frame; a test that needs an earlier
  // place has to clone it.
  const { position } = cameras.camera;
  const passTime = (milliseconds: number) => {
    vi.advanceTimersByTime(milliseconds);
    cameras.updateCamera(milliseconds / 1000);
  };
  const lookDirection = () => cameras.camera.getWorldDirection(new Vector3());
  return { cameras, core, position, passTime, lookDirection };
}

test('the overhead camera stands behind its point, looks up the map at yaw pi and trails after a step', () => {
  const { cameras, core, position, passTime, lookDirection } = createCameras();
  cameras.setOverheadOrbit({ distance: 10, pitch: Math.PI / 6, yaw: Math.PI });
  passTime(16);
  expect(position.x).toBeCloseTo(10);
  expect(position.y, 'south of the hero').toBeCloseTo(-5 - 10 * Math.cos(Math.PI / 6));
  expect(position.z).toBeCloseTo(5);
  expect(lookDirection().y).toBeCloseTo(Math.cos(Math.PI / 6));

  core.playerPos = { x: 11, y: 5 };
  cameras.followPlayerStep();
  passTime(0);
  expect(position.x).toBeCloseTo(10);
  // 150 ms is the half-life while a step is followed, so half of the one cell is done.
  passTime(150);
  expect(position.x).toBeCloseTo(10.5);
  // These frames bring the camera within 0.02 of the hero, which ends the slow following. The next
  // move is not announced as a step, so 85 ms covers half of it.
  for (let frame = 0; frame < 10; frame += 1) passTime(100);
  core.playerPos = { x: 12, y: 5 };
  passTime(85);
  expect(position.x, 'faster once the step is over').toBeCloseTo(11.5, 1);

  cameras.setOverheadOrbit({ pitch: 2, yaw: 0 });
  expect(cameras.cameraPitch).toBeLessThan(Math.PI / 2);
});

test('the overhead camera is at once where the hero enters a level, and trails behind the cursor', () => {
  const { cameras, core, position, passTime } = createCameras();
  core.hasSeenPlayerPosition = false;
  core.playerPos = { x: 0, y: 0 };
  passTime(16);
  core.hasSeenPlayerPosition = true;
  core.playerPos = { x: 10, y: 5 };
  passTime(16);
  expect(position.x, 'the first level').toBeCloseTo(10);

  // The dropped level is remembered by its position object. The camera jumps once the target is
  // more than two cells away, and a new object ends the waiting.
  cameras.clearLevel();
  passTime(16);
  expect(position.x, 'until the hero is there').toBeCloseTo(10);
  core.playerPos = { x: 40, y: 5 };
  cameras.followPlayerStep();
  passTime(16);
  expect(position.x).toBeCloseTo(40);

  core.positionCursor = { x: 50, y: 5 };
  passTime(85);
  expect(position.x).toBeGreaterThan(42);
  expect(position.x).toBeLessThan(48);
});

test('a pan glides to its target and is dropped with the next step', () => {
  const { cameras, position, passTime } = createCameras();
  // While the camera counts as centred, the pan does not glide at all.
  cameras.isCameraCenteredOnPlayer = false;
  cameras.cameraPanTargetX = 4;
  cameras.updateCameraPanInertia(0.135);
  expect(cameras.cameraPanX).toBeCloseTo(2);
  passTime(16);
  expect(position.x).toBeCloseTo(12);
  cameras.followPlayerStep();
  expect([cameras.cameraPanX, cameras.cameraPanTargetX, cameras.isCameraCenteredOnPlayer]).toEqual([
    0,
    0,
    true,
  ]);
});

test('the eye glides from cell to cell, but is at once where magic, a fall or a new level brings the hero', () => {
  const { cameras, core, position, passTime, lookDirection } = createCameras('fps');
  passTime(16);
  expect(position.toArray()).toEqual([10, -5, 0.62]);
  expect(lookDirection().y).toBeCloseTo(1);

  core.playerPos = { x: 11, y: 6 };
  passTime(0);
  expect(position.x).toBeCloseTo(10);
  passTime(46);
  // Half of the 92 ms have passed, and the easing gives 1 - 0.5 ** 3 = 0.875 of the way.
  expect(position.x).toBeCloseTo(10 + 0.875);
  passTime(46);
  expect(position.toArray()).toEqual([11, -6, 0.62]);

  core.playerPos = { x: 40, y: 6 };
  passTime(0);
  expect(position.x).toBe(40);
  cameras.clearLevel();
  // One cell would pass for a step, but dropping the level cleared the eye's target, so it jumps.
  core.playerPos = { x: 41, y: 6 };
  passTime(0);
  expect(position.x).toBe(41);

  cameras.cameraYaw = Math.PI / 2;
  cameras.cameraPitch = Math.PI / 4;
  passTime(0);
  expect(lookDirection().x, 'towards lower columns').toBeCloseTo(-Math.SQRT1_2);
  expect(lookDirection().z).toBeCloseTo(Math.SQRT1_2);
});

test('a change of mode blends from where the camera is into the other pose', () => {
  const { cameras, core, position, passTime } = createCameras();
  passTime(16);
  const overhead = position.clone();
  core.playMode = 'fps';
  cameras.beginPlayModeCameraTransition();
  cameras.enterFirstPerson();
  passTime(0);
  expect(position.distanceTo(overhead)).toBeCloseTo(0);
  expect(cameras.camera.fov).toBe(62);
  // One half-life of the blend: the height is midway between the two poses.
  passTime(120);
  expect(position.z).toBeCloseTo((overhead.z + 0.62) / 2);
  for (let frame = 0; frame < 20; frame += 1) passTime(100);
  expect(position.toArray()).toEqual([10, -5, 0.62]);
});

test('a phone shows cells as large when it lies as when it stands', () => {
  vi.stubGlobal('matchMedia', () => ({ matches: true }));
  const { cameras } = createCameras();
  expect(cameras.camera.fov).toBeLessThan(75);
  const measureCell = (width: number, height: number) => {
    cameras.setAspect(width / height);
    // Proportional to the pixels that a cell covers at a fixed distance; dividing by 360 halves
    // the angle as well as turning it into radians.
    return height / Math.tan((cameras.camera.fov * Math.PI) / 360);
  };
  expect(measureCell(844, 390)).toBeCloseTo(measureCell(390, 844));
  vi.unstubAllGlobals();
  cameras.setAspect(844 / 390);
  expect(cameras.camera.fov).toBe(75);
});
