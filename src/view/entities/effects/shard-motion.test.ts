/*
 * Throws one piece through moveShard with a stubbed world at four frame rates and expects the same
 * end each time: settled, flat and on the floor. The stub records landing speeds instead of
 * painting blood.
 */
import { Quaternion, Vector2, Vector3 } from 'three';
import { expect, test } from 'vitest';
import type { WorldView } from '../../world-view';
import { type MonsterBillboardShardParticle, moveShard } from './shard-motion';

test.each([144, 60, 10, 4])('at %i frames a second a piece falls, bleeds and lies flat', (frameRate) => {
  const landings: number[] = [];
  const view = {
    tileRenderer: { tileMap: new Map() },
    bloodGround: {
      paintBloodGroundFromShardImpact: (_shard: unknown, speed: number) => landings.push(speed),
    },
  } as unknown as WorldView;
  const flat = new Quaternion().setFromAxisAngle(new Vector3(0, 0, 1), 1);
  const pose = {
    position: new Vector3(5, -5, 0.8),
    quaternion: new Quaternion().setFromAxisAngle(new Vector3(1, 0, 0), 2),
  };
  const shard: MonsterBillboardShardParticle = {
    piece: 0,
    pose,
    velocity: new Vector3(2, 0, 2),
    ageMs: 0,
    radius: 0.1,
    baseScale: new Vector2(0.3, 0.3),
    size: new Vector2(0.3, 0.3),
    opacity: 1,
    angularVelocity: new Vector3(4, 5, 3),
    floorContactMs: 0,
    settled: false,
    flatOrientation: flat,
    groundImpactCount: 0,
    persistOnGround: true,
  };
  // One and a half seconds pass at each rate: 216 frames at 144 a second, but 6 at 4, where
  // moveShard cuts each quarter of a second into four steps.
  for (let frame = 0; frame < 1.5 * frameRate; frame += 1) moveShard(view, shard, 1 / frameRate, 1);
  expect(shard.settled).toBe(true);
  expect(pose.quaternion.angleTo(flat)).toBeCloseTo(0);
  expect(pose.position.z).toBeCloseTo(0.02);
  expect(pose.position.x).toBeGreaterThan(5.2);
  // The speed is taken before touchFloor damps it; without drag, this throw lands at about 6.3.
  expect(landings[0]).toBeGreaterThan(2);
});
