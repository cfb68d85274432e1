/*
 * Turns a stick once around the circle and counts how often each step comes out. An angle goes
 * through the real sampler, readStick and getStickStep, so a distortion in any of them shows in
 * the counts.
 */
import { expect, test } from 'vitest';
import { defaultControllerBindings } from '../../../config/controller-bindings';
import { ControllerSampler, readStick } from './controller-snapshot';
import { createFixtureGamepad } from './gamepad-fixture';
import { getStickStep } from './stick-directions';

const sampler = new ControllerSampler();

function findStep(degrees: number, deflection: number): string {
  const angle = (degrees * Math.PI) / 180;
  const axes = [deflection * Math.cos(angle), deflection * Math.sin(angle), 0, 0];
  const snapshot = sampler.sample(defaultControllerBindings, [createFixtureGamepad({ axes })]);
  const step = getStickStep(readStick(snapshot, 'left_stick'));
  return step ? `${step.dx},${step.dy}` : 'none';
}

// At 0.7, a dead zone of 0.35 cut from each axis by itself would swallow the smaller axis up to 30
// degrees and widen the straight directions.
test.each([1, 0.7])(
  'a stick that is pushed by %d finds each of the eight directions as easily',
  (deflection) => {
    const counts: Record<string, number> = {};
    for (let degrees = 0.5; degrees < 360; degrees += 1) {
      const step = findStep(degrees, deflection);
      counts[step] = (counts[step] ?? 0) + 1;
    }
    expect(Object.keys(counts)).toHaveLength(8);
    // 360 samples over eight directions make 45 each. The borders, such as 22.5 degrees, are
    // sampled exactly, so rounding may give either neighbour one more.
    for (const count of Object.values(counts)) expect(Math.abs(count - 45)).toBeLessThanOrEqual(1);
    expect(findStep(45, 0.3), 'a worn stick that lies askew').toBe('none');
  },
);
