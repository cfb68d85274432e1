/*
 * Builds the sounds of doors, boulders, water and gold out of noise, tones and struck partials.
 * Private makers give the raw parts, and each exported function lays them over one another with a
 * level and a start in seconds. All but the gold then pass through one reverb after the mix, so
 * that the parts share a room. Nothing is kept between calls: chance comes from the random passed
 * in, whose draws are used up in call order, so reordering layers changes the sound even when
 * random repeats its numbers.
 */
import {
  amplify,
  envelope,
  filter,
  type Layer,
  mix,
  noise,
  normalize,
  type Random,
  reverb,
  SAMPLE_RATE,
  type Signal,
  strike,
  tone,
} from './signal';

// Doors, stone, water and metal.

/** A thick door, struck. */
function wood(random: Random, weight = 1): Signal {
  // A greater weight lowers all the pitches: at 1.25 the deepest falls from 92 to about 74, before
  // a chance of 6 percent either way.
  const vary = (value: number) => (value / weight) * (0.94 + random() * 0.12);
  const planks = strike([
    { pitch: vary(92), level: 1, ring: 0.28 },
    { pitch: vary(171), level: 0.8, ring: 0.22 },
    { pitch: vary(263), level: 0.6, ring: 0.17 },
    { pitch: vary(418), level: 0.45, ring: 0.12 },
    { pitch: vary(705), level: 0.3, ring: 0.08 },
  ]);
  const surface = envelope(filter(noise(0.06, random), 'low', 2100), 0.001, 0.05);
  return mix([planks, 0.6], [surface, 0.9]);
}

function latch(random: Random): Signal {
  const vary = (value: number) => value * (0.95 + random() * 0.1);
  const metal = strike([
    { pitch: vary(1320), level: 0.5, ring: 0.07 },
    { pitch: vary(2270), level: 0.5, ring: 0.06 },
    { pitch: vary(3950), level: 0.3, ring: 0.04 },
  ]);
  return mix([metal, 0.7], [envelope(filter(noise(0.015, random), 'high', 1500), 0.0005, 0.012), 0.6]);
}

/** A dry hinge sticks and slips, faster and slower. */
function creak(random: Random, seconds: number, from: number, to: number): Signal {
  // The phase grows by the share of a slip due in one sample. On reaching 1 the hinge slips, a
  // loud sample of 0.7 to 1; between slips there is only a faint hiss. Going from 62 to 118, the
  // rate is 90 slips a second halfway.
  let phase = 0;
  let strain = 0;
  const slips = noise(seconds, random).map((sample, index) => {
    const time = index / SAMPLE_RATE;
    // The strain wanders at random but is drawn back towards zero at every sample, so the rate
    // wavers without running off.
    strain += (random() - 0.5) * 0.05 - strain * 0.003;
    phase += ((from + ((to - from) * time) / seconds) * (1 + strain)) / SAMPLE_RATE;
    if (phase < 1) return sample * 0.01;
    // Taking off 1 instead of setting zero keeps the remainder, so whole samples do not slow the
    // rate.
    phase -= 1;
    return 0.7 + random() * 0.3;
  });
  const panel = mix(
    [filter(slips, 'band', 480, 7), 1],
    [filter(slips, 'band', 1130, 9), 0.8],
    [filter(slips, 'band', 1940, 9), 0.5],
  );
  return amplify(normalize(panel), (time) => Math.sin((Math.PI * time) / seconds) ** 0.8);
}

export function doorOpens(random: Random): Signal {
  const sound = mix(
    [latch(random), 0.5],
    [creak(random, 0.62, 62, 118), 0.75, 0.07],
    [wood(random), 0.18, 0.66],
  );
  return reverb(sound, 0.3, 0.18, random);
}

export function doorCloses(random: Random): Signal {
  const sound = mix([creak(random, 0.3, 105, 74), 0.5], [wood(random), 1, 0.28], [latch(random), 0.4, 0.31]);
  return reverb(sound, 0.35, 0.2, random);
}

export function doorKick(random: Random): Signal {
  const rattle: Layer[] = [0.07, 0.12, 0.16].map((delay, index) => [
    latch(random),
    0.24 - index * 0.06,
    delay,
  ]);
  return reverb(mix([wood(random, 1.15), 1.2], ...rattle), 0.35, 0.2, random);
}

export function doorSmash(random: Random): Signal {
  // Splinter 0 comes at 0.01 seconds with level 1.5, splinter 13 anywhere up to 0.66 with about
  // 0.42, so the cracks thin out and fade.
  const splinters: Layer[] = Array.from({ length: 14 }, (_, index) => {
    const pitch = 700 + random() * 2200;
    const crack = envelope(filter(noise(0.05, random), 'band', pitch, 3), 0.0005, 0.02 + random() * 0.05);
    return [crack, 1.5 * (1 - index / 18), 0.01 + random() * 0.05 * index];
  });
  return reverb(mix([wood(random, 1.25), 1.3], ...splinters, [wood(random), 0.4, 0.38]), 0.4, 0.2, random);
}

/** A spell that finds no hold. */
export function doorResists(random: Random): Signal {
  // The hum sinks from 147 to 137 against a steady 155.5, so the gap widens from 8.5 to 18.5 and
  // the beating quickens.
  const hum = tone(0.5, (time) => 147 - 20 * time, [1, 0.5, 0.6, 0.2, 0.3]);
  const beating = tone(0.5, 155.5, [1, 0.4, 0.5]);
  const spark = envelope(filter(noise(0.06, random), 'high', 2500), 0.001, 0.05);
  return reverb(
    mix([wood(random), 0.7], [envelope(mix([hum], [beating, 0.8]), 0.02, 0.6), 0.35], [spark, 0.4]),
    0.4,
    0.2,
    random,
  );
}

/** Around many corners. */
export function distantDoor(random: Random): Signal {
  const sound = mix([creak(random, 0.35, 80, 66), 0.7], [wood(random, 1.1), 1, 0.33]);
  return reverb(filter(sound, 'low', 620), 0.9, 0.75, random);
}

/** Stone over stone: grains under a great weight. */
function grind(random: Random, seconds: number): Signal {
  let drag = 0;
  const rough = noise(seconds, random).map((sample) => {
    // About one sample in 250 catches, and a catch fades by half in some 460 samples. The 0.35
    // below keeps the stone sounding between catches.
    if (random() < 0.004) drag = 0.5 + random();
    drag *= 0.9985;
    return sample * (0.35 + drag);
  });
  const low = filter(rough, 'low', 210, 1.2);
  const grains = filter(rough, 'band', 760, 1.1);
  // The sound swells for 0.07 seconds and fades over the last 0.12, so anything shorter than 0.19
  // would not reach its full level.
  return amplify(normalize(mix([low, 1.6], [grains, 0.9])), (time) =>
    Math.min(time / 0.07, 1, (seconds - time) / 0.12),
  );
}

export function boulderPush(random: Random): Signal {
  return reverb(grind(random, 0.75), 0.25, 0.15, random);
}

export function boulderBlocked(random: Random): Signal {
  const thud = envelope(
    tone(0.3, (time) => 74 * Math.exp(-3 * time)),
    0.003,
    0.28,
  );
  const stone = envelope(filter(noise(0.08, random), 'low', 1100), 0.001, 0.07);
  return reverb(mix([grind(random, 0.22), 0.8], [thud, 1.3, 0.2], [stone, 1.2, 0.2]), 0.3, 0.18, random);
}

export function splash(random: Random): Signal {
  const plunge = envelope(
    filter(noise(0.5, random), 'band', (time) => 2600 * Math.exp(-4 * time) + 500, 0.8),
    0.012,
    0.45,
  );
  const drops: Layer[] = Array.from({ length: 9 }, (_, index) => {
    const from = 500 + random() * 900;
    const drop = envelope(
      tone(0.05, (time) => from + 9000 * time),
      0.002,
      0.05,
    );
    return [drop, 0.5 * (1 - index / 12), 0.1 + 0.055 * index + random() * 0.03];
  });
  return reverb(mix([plunge, 1.2], ...drops), 0.3, 0.2, random);
}

export function unlock(random: Random): Signal {
  const bolt = envelope(tone(0.08, 190), 0.001, 0.07);
  return reverb(
    mix([latch(random), 0.4], [latch(random), 0.5, 0.09], [latch(random), 0.9, 0.24], [bolt, 0.8, 0.24]),
    0.15,
    0.15,
    random,
  );
}

function coin(random: Random): Signal {
  // One draw moves the whole coin, so its ratios hold. The highest partial comes to about 7100 at
  // most, below the 8000 where pickUpGold filters.
  const pitch = 2900 * (0.9 + random() * 0.25);
  return strike([
    { pitch, level: 0.5, ring: 0.3 },
    { pitch: pitch * 1.52, level: 0.4, ring: 0.22 },
    { pitch: pitch * 2.13, level: 0.25, ring: 0.14 },
  ]);
}

export function pickUpGold(random: Random): Signal {
  const coins: Layer[] = [0, 0.045, 0.08, 0.15, 0.19, 0.27].map((delay, index) => [
    coin(random),
    0.9 - index * 0.11,
    delay + random() * 0.012,
  ]);
  return filter(mix(...coins), 'low', 8000);
}
