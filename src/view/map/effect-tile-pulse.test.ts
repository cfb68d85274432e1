import type { Color } from 'three';
import { expect, test } from 'vitest';
import { EffectTilePulse } from './effect-tile-pulse';
import type { TileKey } from './tile-key';

test('cells pulse in their own colours, out of step with each other, and come to rest', () => {
  const tints = new Map<TileKey, Color>();
  // The pulse reuses one Color for all cells, so without a copy each entry would show the last
  // tint.
  const cellMeshes = { setTint: (key: TileKey, color: Color) => tints.set(key, color.clone()) };
  const entityBillboards = { monsterBillboards: new Map() };
  const pulse = new EffectTilePulse({ cellMeshes, entityBillboards } as unknown as ConstructorParameters<
    typeof EffectTilePulse
  >[0]);
  const tintsAt = (timeMs: number) => {
    tints.clear();
    pulse.updateEffectAnimations(timeMs);
    return Object.fromEntries(tints);
  };
  pulse.setEffect('4,4', { x: 4, y: 4 }, 'swallow');
  pulse.setEffect('5,4', { x: 5, y: 4 }, 'swallow');
  pulse.setEffect('6,4', { x: 6, y: 4 }, 'warning');
  pulse.setEffect('7,4', { x: 7, y: 4 }, null);
  const start = tintsAt(0);
  expect(Object.keys(start)).toEqual(['4,4', '5,4']);
  // At time 0 and x = y the wave is 0, which leaves 1 - 0.28 = 0.72. One cell to the east it is
  // sin(0.2), about 0.2, and the brightness about 0.78.
  expect(start['4,4'].b).toBeCloseTo(0.72);
  expect(start['4,4'].r).toBe(start['4,4'].b);
  expect(start['5,4'].b).toBeGreaterThan(start['4,4'].b);
  expect(tintsAt(240 * (Math.PI / 2))['4,4'].b).toBeCloseTo(1);
  pulse.setEffect('4,4', { x: 4, y: 4 }, null);
  expect(Object.keys(tintsAt(0))).toEqual(['5,4']);

  expect(pulse.updateEffectAnimations(20_000)).toBe(false);
  expect(tints.get('5,4')?.b).toBe(1);
  pulse.setEffect('4,4', { x: 4, y: 4 }, 'zap');
  expect(pulse.updateEffectAnimations(20_100)).toBe(true);
});
