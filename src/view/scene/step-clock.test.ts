/*
 * Drives the clock through faked time: each reservation measures its gap from the one before, so
 * the order of the calls decides every expected number.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { StepClock } from './step-clock';

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['performance', 'Date'] });
});
afterEach(() => {
  vi.useRealTimers();
});

test('a step is seen as long as the pace of the hero leaves time for it, and the same by all', () => {
  const clock = new StepClock();
  const stepAfter = (gapMs: number) => {
    vi.advanceTimersByTime(gapMs);
    return clock.reserveSharedStepMotionDurationMs();
  };
  // A gap of 60 ms gives 0.75 * 60 = 45; one of 10 ms gives 7.5, which is raised to 28.
  expect([0, 100, 60, 40, 10].map(stepAfter)).toEqual([92, 92, 45, 30, 28]);
  expect(clock.getPreferredEntityMoveDurationMs()).toBe(28);
  vi.advanceTimersByTime(300);
  expect(clock.getPreferredEntityMoveDurationMs()).toBe(92);
  clock.lastRunLikeInputAtMs = Date.now();
  expect([100, 100, 100].map(stepAfter)).toEqual([46, 46, 92]);
});
