import { expect, it } from 'vitest';
import { RUNTIME_VERSIONS } from '../src/config/runtime-version';
import { runSavesTrial } from './saves-trial';

const LIVES = 8;

it.each(RUNTIME_VERSIONS)(
  `every hero of %s is where the player was told, after ${LIVES} random ends`,
  async (version) => {
    expect(await runSavesTrial(version, LIVES)).toMatchObject({ lives: LIVES });
  },
  60_000,
);
