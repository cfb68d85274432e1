// What sounds are made of. A signal is a list of samples from -1 to 1; times are in seconds, pitches in hertz.

export const SAMPLE_RATE = 22_050;

export type Signal = Float32Array;
/** From 0 to 1, evenly; each sound begins its own, so that every build gives the same one. */
export type Random = () => number;

/** Either a number or its course over time. */
type Course = number | ((time: number) => number);

export function createRandom(seed: number): Random {
  let state = seed | 0;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

function at(course: Course, time: number): number {
  return typeof course === 'number' ? course : course(time);
}

export function render(seconds: number, sample: (time: number) => number): Signal {
  return Float32Array.from({ length: Math.ceil(seconds * SAMPLE_RATE) }, (_, index) =>
    sample(index / SAMPLE_RATE),
  );
}

// --- sources

export function noise(seconds: number, random: Random): Signal {
  return render(seconds, () => random() * 2 - 1);
}

export function tone(seconds: number, pitch: Course, harmonics: readonly number[] = [1]): Signal {
  let phase = 0;
  return render(seconds, (time) => {
    phase += (2 * Math.PI * at(pitch, time)) / SAMPLE_RATE;
    return harmonics.reduce((sum, level, index) => sum + level * Math.sin(phase * (index + 1)), 0);
  });
}

interface Mode {
  pitch: number;
  level: number;
  /** Until it has faded to a thousandth. */
  ring: number;
}

/** Modal synthesis of something struck: each body rings in pitches of its own. */
export function strike(modes: readonly Mode[]): Signal {
  const longest = Math.max(...modes.map(({ ring }) => ring));
  return render(longest, (time) =>
    modes.reduce((sum, { pitch, level, ring }) => {
      return sum + level * Math.sin(2 * Math.PI * pitch * time) * 10 ** ((-3 * time) / ring);
    }, 0),
  );
}

// --- shaping

/** Rises in `attack` and falls to a thousandth in `decay`. */
export function envelope(signal: Signal, attack: number, decay: number): Signal {
  return signal.map((sample, index) => {
    const time = index / SAMPLE_RATE;
    const rise = attack > 0 ? Math.min(time / attack, 1) : 1;
    return sample * rise * 10 ** ((-3 * Math.max(time - attack, 0)) / decay);
  });
}

export function amplify(signal: Signal, level: Course): Signal {
  return signal.map((sample, index) => sample * at(level, index / SAMPLE_RATE));
}

type FilterKind = 'low' | 'band' | 'high';

/** A state variable filter; a `q` of 0.7 has no resonance. It works twice, or noise would keep its hiss. */
export function filter(signal: Signal, kind: FilterKind, pitch: Course, q = 0.7): Signal {
  return filterOnce(filterOnce(signal, kind, pitch, q), kind, pitch, q);
}

function filterOnce(signal: Signal, kind: FilterKind, pitch: Course, q: number): Signal {
  let low = 0;
  let band = 0;
  return signal.map((sample, index) => {
    // Oversampling keeps it stable up to high pitches.
    const step = Math.min(Math.sin((Math.PI * at(pitch, index / SAMPLE_RATE)) / (2 * SAMPLE_RATE)) * 2, 1);
    let high = 0;
    for (let half = 0; half < 2; half += 1) {
      low += step * band;
      high = sample - low - band / q;
      band += step * high;
    }
    return { low, band: band / q, high }[kind];
  });
}

/** Makes the highest peak 1. */
export function normalize(signal: Signal): Signal {
  const peak = signal.reduce((highest, sample) => Math.max(highest, Math.abs(sample)), 1e-6);
  return signal.map((sample) => sample / peak);
}

// --- joining

export type Layer = [signal: Signal, level?: number, delay?: number];

export function mix(...layers: Layer[]): Signal {
  const starts = layers.map(([, , delay = 0]) => Math.round(delay * SAMPLE_RATE));
  const mixed = new Float32Array(Math.max(...layers.map(([signal], index) => signal.length + starts[index])));
  layers.forEach(([signal, level = 1], layer) => {
    signal.forEach((sample, index) => {
      mixed[index + starts[layer]] += sample * level;
    });
  });
  return mixed;
}

/** The answer of stone walls, darker than the sound itself. */
export function reverb(signal: Signal, seconds: number, level: number, random: Random): Signal {
  const darker = filter(signal, 'low', 2400);
  const reflections: Layer[] = [[signal]];
  for (let delay = 0.009; delay < seconds; delay += 0.004 + random() * 0.014) {
    const sign = random() < 0.5 ? -1 : 1;
    reflections.push([darker, sign * 0.7 * level * 10 ** ((-2 * delay) / seconds), delay]);
  }
  return mix(...reflections);
}

// --- finishing

const LOUDNESS_WINDOW = 0.06;
const TARGET_LOUDNESS = 0.13;
const HIGHEST_PEAK = 0.89;
const SILENCE = 0.0008;

/** Brings all sounds to one loudness, without a clipped peak, a click at the end or silence around them. */
export function finish(signal: Signal): Signal {
  const withoutOffset = filter(signal, 'high', 35);
  const gain = TARGET_LOUDNESS / measureLoudness(withoutOffset);
  const levelled = withoutOffset.map((sample) => HIGHEST_PEAK * Math.tanh((sample * gain) / HIGHEST_PEAK));
  const end = levelled.findLastIndex((sample) => Math.abs(sample) > SILENCE) + 1;
  const fade = Math.min(0.02 * SAMPLE_RATE, end);
  return levelled.subarray(0, end).map((sample, index) => sample * Math.min((end - index) / fade, 1));
}

/** RMS of the loudest moment. The ear hears the middle of the range best. */
function measureLoudness(signal: Signal): number {
  const heard = mix([filter(signal, 'band', 1800, 0.5)], [signal, 0.45]);
  const length = Math.round(LOUDNESS_WINDOW * SAMPLE_RATE);
  let loudest = 0;
  for (let start = 0; start < heard.length; start += length / 2) {
    const part = heard.subarray(start, start + length);
    loudest = Math.max(loudest, part.reduce((sum, sample) => sum + sample ** 2, 0) / length);
  }
  return Math.sqrt(loudest);
}
