/*
 * Pins the colour arithmetic with fixed hex colours, one call of turnColor per row.
 */
import { expect, test } from 'vitest';
import { turnColor } from './color-steps';

// Twelve steps of 10 degrees make a third of the circle, so red turns green.
test.each<[color: string, hueSteps: number, brightnessSteps: number, turned: string]>([
  ['#ff0000', 12, 0, '#00ff00'],
  ['#ff0000', -12, 0, '#0000ff'],
  ['#c70700', 36, 0, '#c70700'],
  ['#c7daff', 0, 0, '#c7daff'],
  ['#ff0000', 0, -10, '#800000'],
  ['#ff0000', 0, 3, '#ff0000'],
  ['#808080', 0, 1, '#8d8d8d'],
  ['#808080', 12, 0, '#408040'],
])('%s, turned by %i and brightened by %i', (color, hueSteps, brightnessSteps, turned) => {
  expect(turnColor(color, hueSteps, brightnessSteps)).toBe(turned);
});
