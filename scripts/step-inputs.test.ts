/*
 * Checks which files count as a build step's inputs by walking the project's real sources, so
 * moving a file named here breaks a test.
 */
import { expect, it } from 'vitest';
import { readInputs } from './step-inputs.mjs';

it.each([
  ['what its modules import', 'art/draw-isometric-art.ts', 'src/view/art/vulture/projection-profile.ts'],
  ['the entry that it bundles', 'games/build-loaders.ts', 'src/runtime/glue/suspension.ts'],
  ['the scripts of its threads', 'games/build.ts', 'games/compile-game.mjs'],
])('makes a program anew after a change of %s', (_, program, changed) => {
  expect([...readInputs({ program: [program], inputs: [] }).keys()]).toContain(changed);
});

it('leaves it alone after a change of tests, or of modules that give it nothing but types', () => {
  const paths = [...readInputs({ program: ['art/draw-isometric-art.ts'], inputs: ['art'] }).keys()];
  // Without a file that must be there, the two absences below would also pass on an empty result.
  expect(paths).toContain('art/atlas/tile-plan.ts');
  expect(paths).not.toContain('art/atlas/tilesets.test.ts');
  expect(paths).not.toContain('src/config/client-options.ts');
});
