import { expect, test } from 'vitest';
import type { ClientOptions } from '../config/client-options';
import { normalizeClientOptions } from '../config/client-options-normaliser';
import { applyClientOptions } from './option-changes';
import { createRecordingView } from './recording-view-fixture';

const VULTURE_PATH = 'vulture:assets/vulture/win/vulture/gamedata';

const ALWAYS = ['publisher.refreshTilesetCompilationLoadingState'];

test.each<[string, Partial<ClientOptions>, Partial<ClientOptions>, string[]]>([
  ['nothing', {}, {}, []],
  ['a setting that is read where it is used', {}, { invertLookYAxis: true }, []],
  ['the field of view in the overhead view', {}, { fpsFov: 90 }, []],
  [
    'the smoothing of edges',
    {},
    { antialiasing: 'fxaa' },
    ['pipeline.initAntialiasingPipeline', 'pipeline.updateRendererResolution'],
  ],
  ['tones', {}, { gamma: 1, contrast: 0.1 }, ['pipeline.updateToneAdjustPostProcess']],
  [
    'the way of drawing cells',
    {},
    { tilesetMode: 'ascii', asciiColorMode: 'classic' },
    ['tileUpdateQueue.refreshTilesFromStateCache'],
  ],
  [
    'the colours of characters',
    { tilesetMode: 'ascii' },
    { asciiColorMode: 'classic' },
    ['tileUpdateQueue.refreshTilesFromStateCache'],
  ],
  [
    'first person together with the terminal, which has none',
    {},
    { fpsMode: true, tilesetMode: 'terminal' },
    ['tileUpdateQueue.refreshTilesFromStateCache'],
  ],
  [
    'isometric art',
    {},
    { tilesetPath: VULTURE_PATH },
    [
      'tilesetLoader.loadTilesetTexture',
      'tileUpdateQueue.refreshTilesFromStateCache',
      'cameras.setOverheadOrbit',
    ],
  ],
])('a change of %s runs just its own refreshes', (_, before, change, expected) => {
  const { view, core, calls } = createRecordingView(before);
  applyClientOptions(view, { ...core.clientOptions, ...change });
  expect(calls).toEqual([...expected, ...ALWAYS]);
  expect(core.clientOptions.fpsMode).toBe(core.isFpsMode());
});

test('the new settings are in force before any refresh and reach the shared uniforms', () => {
  const { view, core, vignette, calls } = createRecordingView({}, '5.0');
  applyClientOptions(view, {
    ...core.clientOptions,
    bloodStrength: 2,
    darkCorridorWallTileOverrideEnabled: true,
  });
  expect(vignette.vignetteUniforms.uBloodGroundStrength.value).toBe(2);
  expect(calls).toContain('tileUpdateQueue.refreshTilesFromStateCache');

  applyClientOptions(view, null);
  expect(core.clientOptions).toEqual(normalizeClientOptions());
});

test('leaving the terminal with first person on enters first person, and back again', () => {
  const { view, core, calls } = createRecordingView({ tilesetMode: 'terminal' });
  applyClientOptions(view, { ...core.clientOptions, tilesetMode: 'tiles', fpsMode: true });
  expect(core.playMode).toBe('fps');
  expect(core.characterCreationConfig.playMode).toBe('fps');
  expect(calls).toContain('cameras.enterFirstPerson');
  applyClientOptions(view, { ...core.clientOptions, fpsMode: false });
  expect(core.playMode).toBe('normal');
  expect(calls).toContain('cameras.leaveFirstPerson');
});
