/*
 * Makes the magical sounds from bells, chords and filtered noise. Notes are given as semitones
 * above D4 and become pitches in `semitones`; `melody` strikes them one after another as bells,
 * `chord` holds them together. Each exported sound mixes such parts with its own noise or sweep
 * and sends the whole through `reverb` once, at the end.
 */
import {
  amplify,
  envelope,
  filter,
  type Layer,
  mix,
  noise,
  type Random,
  reverb,
  type Signal,
  strike,
  tone,
} from './signal';

// Bells and chords for what words can't say. All of them stand in D, so that two at once agree.

const D4 = 293.66;
/**
 * 0 is D4 itself, 12 the octave above at 587.32 Hz, 19 a fifth above that; negative counts go
 * down.
 */
const semitones = (count: number) => D4 * 2 ** (count / 12);

/** Soft, like glass rubbed at its rim, with a bell's strike at the start. */
function bell(pitch: number, ring: number): Signal {
  // The upper partials lie slightly off whole multiples and fade sooner, so the bell starts bright
  // and ends almost pure.
  return strike([
    { pitch, level: 0.6, ring },
    { pitch: pitch * 2.003, level: 0.25, ring: ring * 0.7 },
    { pitch: pitch * 3.01, level: 0.12, ring: ring * 0.4 },
    { pitch: pitch * 5.43, level: 0.06, ring: ring * 0.15 },
  ]);
}

function chord(notes: readonly number[], seconds: number, attack: number): Signal {
  // Each note sounds twice, 0.2 percent below and above its pitch. The pair beats slowly, about
  // 1.2 times a second at D4.
  const voices: Layer[] = notes.flatMap((note): Layer[] => [
    [tone(seconds, semitones(note) * 0.998, [1, 0.35, 0.12]), 0.3],
    [tone(seconds, semitones(note) * 1.002, [1, 0.3, 0.1]), 0.3],
  ]);
  return amplify(mix(...voices), (time) => Math.min(time / attack, 1) * (1 - time / seconds) ** 1.5);
}

function melody(notes: readonly number[], interval: number, ring: number): Signal {
  return mix(...notes.map((note, index): Layer => [bell(semitones(note), ring), 0.8, index * interval]));
}

export function findHidden(random: Random): Signal {
  const stone = envelope(filter(noise(0.3, random), 'low', 420), 0.03, 0.3);
  return reverb(mix([stone, 0.9], [melody([12, 19], 0.13, 0.6), 0.7, 0.1]), 0.5, 0.16, random);
}

export function levelUp(random: Random): Signal {
  const rise = melody([0, 7, 12, 16, 19], 0.085, 0.7);
  return reverb(mix([rise, 0.8], [chord([0, 12, 16, 19], 1, 0.1), 0.35, 0.34]), 0.6, 0.14, random);
}

/** Air gathers, then lets go. */
export function magicCast(random: Random): Signal {
  const gather = filter(noise(0.34, random), 'band', (time) => 500 + 7500 * time ** 1.4, 4);
  const rise = tone(0.34, (time) => semitones(0) * 2 ** (3 * time), [1, 0.4, 0.25]);
  const release = envelope(
    filter(noise(0.3, random), 'band', (time) => 2600 * Math.exp(-6 * time) + 250, 1),
    0.002,
    0.3,
  );
  // Reaches full level at 0.34 s, just as `release` and the bell come in at 0.33.
  const swell = (time: number) => (time / 0.34) ** 1.6;
  return reverb(
    mix(
      [amplify(gather, swell), 1],
      [amplify(rise, swell), 0.3],
      [release, 1, 0.33],
      [bell(semitones(12), 0.4), 0.4, 0.33],
    ),
    0.4,
    0.16,
    random,
  );
}

export function magicHeal(random: Random): Signal {
  return reverb(
    mix([chord([0, 7, 16], 0.95, 0.16), 0.8], [melody([19, 24], 0.16, 0.6), 0.35, 0.12]),
    0.5,
    0.14,
    random,
  );
}

export function magicBuff(random: Random): Signal {
  // Climbs a fifth in the first 0.25 s, from 147 to 220 Hz, and then holds.
  const surge = tone(
    0.5,
    (time) => semitones(-12) * (1 + 0.5 * Math.min(time / 0.25, 1)),
    [1, 0.7, 0.5, 0.3, 0.2],
  );
  const strength = envelope(
    filter(surge, 'low', (time) => 400 + 3600 * time, 1.4),
    0.05,
    0.8,
  );
  return reverb(mix([strength, 0.5], [melody([7, 12, 19], 0.07, 0.45), 0.5, 0.16]), 0.4, 0.14, random);
}
