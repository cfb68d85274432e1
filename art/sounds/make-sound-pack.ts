// Makes the sounds of the default pack and packs them, the same bytes each time.

import { mkdirSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { SOUND_EFFECT_KEYS, type SoundEffectKey } from '../../src/sounds/sound-effects';
import { BASE_VARIATION_ID } from '../../src/sounds/sound-file-paths';
import { buildSoundPackArchive } from '../../src/sounds/sound-pack-archive';
import {
  buildSoundSlotFromEntries,
  createDefaultSoundPackRecord,
  createEmptySoundSlot,
  mapSounds,
  type SoundVariation,
} from '../../src/sounds/sound-pack-records';
import { DEFAULT_SOUNDS } from './default-pack';
import { createRandom, finish } from './signal';
import { encodeWaveFile } from './wave-file';

const FOLDER = fileURLToPath(new URL('../../public/soundpacks/', import.meta.url));
// Archives write local times, and none before 1980.
process.env.TZ = 'UTC';
/**
 * A fixed date, because the clock would change the bytes with each run.
 */
const PACKED_AT = Date.UTC(2020, 0, 1);

/**
 * Filled by `makeEntries` and read again while the archive is built, under the same `key/id`.
 */
const files = new Map<string, Blob>();

function makeEntries(key: SoundEffectKey): SoundVariation[] {
  const { make, volume, takes = 1 } = DEFAULT_SOUNDS[key];
  return Array.from({ length: takes }, (_, take) => {
    const id = take === 0 ? BASE_VARIATION_ID : `${key}-${take + 1}`;
    // Gives each take a seed of its own as long as a key has at most 100: the second take of the
    // key at index 2 gets 202. Moving a key in `SOUND_EFFECT_KEYS` therefore changes how its sound
    // comes out.
    const seed = SOUND_EFFECT_KEYS.indexOf(key) * 100 + take + 1;
    const wave = encodeWaveFile(finish(make(createRandom(seed))));
    files.set(`${key}/${id}`, new Blob([wave], { type: 'audio/wav' }));
    return {
      id,
      key,
      enabled: true,
      volume,
      fileName: take === 0 ? `${key}.wav` : `${id}.wav`,
      mimeType: 'audio/wav',
      path: '',
      source: 'user',
      attribution: 'Made for Vorlith',
    };
  });
}

/**
 * Renders everything as a side effect, so it has to come before the archive, which would find
 * `files` empty.
 */
const pack = {
  ...createDefaultSoundPackRecord(PACKED_AT),
  sounds: mapSounds((key) => buildSoundSlotFromEntries(key, makeEntries(key), createEmptySoundSlot(key))),
};
const archive = await buildSoundPackArchive(
  pack,
  ({ key, id }) => files.get(`${key}/${id}`) ?? null,
  PACKED_AT,
);
mkdirSync(FOLDER, { recursive: true });
// `FOLDER` already ends in a slash.
writeFileSync(`${FOLDER}Default.soundpack.zip`, archive);
