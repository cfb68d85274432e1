import { BufferGeometry, type Material, Mesh, MeshBasicMaterial, MeshLambertMaterial } from 'three';
import { expect, test } from 'vitest';
import { BLOCK_MATERIAL_SLOTS } from '../scene/cell-geometry';
import { EffectTilePulse } from './effect-tile-pulse';
import type { TileKey } from './tile-key';

test('cells pulse in the colour of their effect and turn white when it is over', () => {
  const tileMap = new Map<TileKey, Mesh>();
  const pulse = new EffectTilePulse({
    tileRenderer: { tileMap },
  } as unknown as ConstructorParameters<typeof EffectTilePulse>[0]);
  const addCell = (key: TileKey, effectKind: string | null, isBlock = false) => {
    const overlay = new MeshBasicMaterial({ color: 0x123456 });
    const block: Material[] = [new MeshLambertMaterial(), new MeshLambertMaterial()];
    block[BLOCK_MATERIAL_SLOTS.top] = overlay;
    const mesh = new Mesh(new BufferGeometry(), isBlock ? block : overlay);
    mesh.userData.effectKind = effectKind;
    tileMap.set(key, mesh);
    pulse.activeEffectTileKeys.add(key);
    return overlay;
  };
  const zapped = addCell('0,0', 'zap');
  const explodingWall = addCell('1,0', 'explode', true);
  const calm = addCell('2,0', null);
  pulse.activeEffectTileKeys.add('9,9');

  pulse.updateEffectAnimations(0);
  expect(zapped.color.b).toBeCloseTo(0.72);
  expect(explodingWall.color.r).toBeCloseTo(0.72);
  expect(calm.color.getHex()).toBe(0xffffff);
  expect([...pulse.activeEffectTileKeys]).toEqual(['0,0', '1,0']);
  pulse.updateEffectAnimations(240 * (Math.PI / 2));
  expect(zapped.color.b).toBeCloseTo(1);
});
