/*
 * Checks the level thresholds and the percentages at the borders of the formula, and how missing
 * or odd numbers are cleaned.
 */
import { expect, test } from 'vitest';
import { computeExperienceProgress, formatExperienceNumber } from './experience-progress';

// Level 5 runs from 160 to 320 points, so 200 points are 40 of 160, or 25 percent. Points below
// the level's start or above its end are held at 0 and 100.
test.each([
  { level: 1, experience: 0, next: 20, missing: 20, percent: 0 },
  { level: 5, experience: 200, next: 320, missing: 120, percent: 25 },
  { level: 10, experience: 5120, next: 10_000, missing: 4880, percent: 0 },
  { level: 20, experience: 99e6, next: 10_000_000, missing: 0, percent: 100 },
  { level: 5, experience: 3, next: 320, missing: 317, percent: 0 },
  { level: 31, experience: 2e8, next: 110_000_000, missing: 0, percent: 100 },
])('level $level with $experience points', ({ level, experience, next, missing, percent }) => {
  expect(computeExperienceProgress({ level, experience })).toEqual({
    level,
    experiencePoints: experience,
    isMaxLevel: level >= 30,
    nextLevelThreshold: next,
    toNextLevel: missing,
    progressPercent: percent,
  });
});

test('numbers that the game has not sent yet are none', () => {
  expect(computeExperienceProgress({ level: Number.NaN, experience: Number.NaN })).toMatchObject({
    level: 1,
    experiencePoints: 0,
  });
  // Fractions are cut off, not rounded: 1234567.8 ends in 567.
  expect([1234567.8, -5, Number.NaN].map(formatExperienceNumber)).toEqual(['1,234,567', '0', '0']);
});
