/*
 * Builds the sounds of steps, blows, voices, eating and handling from short layers of noise and
 * tone, which are filtered, given an envelope and laid over each other with `mix`. Larger sounds
 * reuse smaller ones: both deaths contain `blow` and `dyingVoice`, and `gulp` serves eating,
 * drinking and potions. All chance comes from the `random` that is handed in, so the order of the
 * calls is part of the result, and one more draw changes whatever is drawn after it. Levels above
 * 1 are fine here, because `mix` doesn't clip and `finish` settles the loudness later.
 */
import {
  amplify,
  envelope,
  filter,
  mix,
  noise,
  normalize,
  type Random,
  render,
  reverb,
  type Signal,
  strike,
  tone,
} from './signal';

// Steps, blows, breath and throat.

/** A boot on stone: heel, sole, and grit under it. `firmness` is 1 for a plain step. */
export function step(random: Random, firmness = 1): Signal {
  const vary = (value: number) => value * (0.9 + random() * 0.2);
  // Drawn once, outside the tone's callback, which runs for each sample and would otherwise turn
  // the pitch into noise.
  const heelPitch = vary(105);
  const heel = envelope(
    tone(0.12, (time) => heelPitch * (1 - 3 * time)),
    0.002,
    0.11,
  );
  const knock = envelope(filter(noise(0.05, random), 'band', vary(620), 1.6), 0.001, 0.045);
  const grit = filter(noise(0.13, random), 'band', vary(2900), 0.9);
  const grains = amplify(grit, () => (random() < 0.1 ? 1 : 0.25));
  const toe = envelope(filter(noise(0.06, random), 'band', vary(900), 1.2), 0.004, 0.05);
  // `firmness` scales only heel and knock. Grit and toe keep their level, so a soft step sounds
  // scrapier and not merely quieter.
  const sound = mix(
    [heel, 0.5 * firmness],
    [knock, 2.2 * firmness],
    [envelope(grains, 0.012, 0.12), 0.4, 0.012],
    [toe, 1.1, vary(0.075)],
  );
  return reverb(sound, 0.16, 0.16, random);
}

/** A weapon that meets a body in leather and rings for a moment. */
export function blow(random: Random): Signal {
  const vary = (value: number) => value * (0.88 + random() * 0.24);
  const depth = vary(150);
  const body = envelope(
    tone(0.2, (time) => depth * Math.exp(-7 * time)),
    0.002,
    0.18,
  );
  const flesh = envelope(
    filter(noise(0.12, random), 'low', (time) => 2600 * Math.exp(-22 * time) + 300),
    0.001,
    0.1,
  );
  // The pitches vary separately and are no whole multiples of each other (2940 / 1870 is about
  // 1.57), which makes this metal and not a musical note.
  const steel = strike([
    { pitch: vary(1870), level: 0.5, ring: 0.2 },
    { pitch: vary(2940), level: 0.35, ring: 0.14 },
    { pitch: vary(4410), level: 0.2, ring: 0.09 },
  ]);
  const crack = envelope(filter(noise(0.02, random), 'high', 1800), 0.0005, 0.014);
  return reverb(mix([body, 1.1], [flesh, 1.3], [steel, 0.16], [crack, 0.7]), 0.18, 0.12, random);
}

/** A throat that gives out: the pitch sinks, the voice breaks into breath. */
function dyingVoice(random: Random, pitch: number, seconds: number): Signal {
  let wobble = 0;
  const voice = tone(
    seconds,
    (time) => {
      // A random walk, one small push per sample. The pull of 0.004 back towards zero keeps the
      // pitch from drifting off for good.
      wobble += (random() - 0.5) * 0.02 - wobble * 0.004;
      // Sinks to 45 percent by the end, whatever the length: a voice that starts at 150 Hz ends
      // near 67.
      return pitch * (1 - (0.55 * time) / seconds) * (1 + wobble + 0.03 * Math.sin(2 * Math.PI * 23 * time));
    },
    [1, 0.8, 0.66, 0.5, 0.42, 0.3, 0.24, 0.16, 0.12, 0.1],
  );
  const breath = amplify(noise(seconds, random), (time) => 0.25 + time / seconds);
  const throat = mix([voice, 0.5], [breath, 0.5]);
  const spoken = mix(
    [filter(throat, 'band', (time) => 640 - (260 * time) / seconds, 4), 1],
    [filter(throat, 'band', (time) => 1250 - (350 * time) / seconds, 5), 0.6],
    [filter(throat, 'low', 300), 0.5],
  );
  // Normalized before it fades, so that the levels the callers give don't depend on how much the
  // filters let through.
  return amplify(normalize(spoken), (time) => Math.min(time / 0.03, 1) * (1 - time / seconds) ** 1.4);
}

export function monsterKilled(random: Random): Signal {
  const voice = dyingVoice(random, 150 + random() * 40, 0.55);
  // Lands at 0.4 s in the mix below, while the voice still sounds until 0.59 s.
  const fall = envelope(
    tone(0.22, (time) => 80 * Math.exp(-5 * time)),
    0.004,
    0.2,
  );
  const cloth = envelope(filter(noise(0.16, random), 'low', 900), 0.006, 0.14);
  return reverb(
    mix([blow(random), 0.9], [voice, 0.7, 0.04], [fall, 1, 0.4], [cloth, 0.8, 0.4]),
    0.25,
    0.15,
    random,
  );
}

/** Somebody else's work, some way off. */
export function monsterKilledByOther(random: Random): Signal {
  const sound = mix([blow(random), 0.5], [dyingVoice(random, 190 + random() * 50, 0.45), 1, 0.05]);
  return reverb(filter(sound, 'low', 1300), 0.5, 0.4, random);
}

/** A blade through air. */
export function swing(random: Random): Signal {
  const seconds = 0.24 + random() * 0.04;
  const highest = 1500 + random() * 500;
  const arc = (time: number) => Math.sin((Math.PI * time) / seconds);
  const air = filter(noise(seconds, random), 'band', (time) => 350 + highest * arc(time) ** 2, 2.2);
  const edge = filter(noise(seconds, random), 'band', (time) => 1200 + 2 * highest * arc(time) ** 2, 3);
  // Both layers start at 0 and last `seconds`, so `arc` stays at or above zero. A delayed layer
  // would run past that, and a negative number to the power 2.5 is NaN.
  return amplify(mix([air], [edge, 0.35]), (time) => arc(time) ** 2.5);
}

/** It turns over in the air. */
export function thrown(random: Random): Signal {
  const seconds = 0.42;
  const turns = 15 + random() * 4;
  const air = filter(noise(seconds, random), 'band', (time) => 1500 - 1600 * time, 1.8);
  // The squared sine peaks once per 1 / `turns` seconds, which gives 6 to 8 whirls in 0.42 s.
  const turning = (time: number) => 0.35 + 0.65 * Math.sin(Math.PI * turns * time) ** 2;
  return amplify(air, (time) => turning(time) * Math.min(time / 0.04, 1) * (1 - time / seconds) ** 1.3);
}

function bite(random: Random): Signal {
  const crunch = filter(noise(0.13, random), 'band', 1500 + random() * 700, 0.9);
  // A crust breaks in many small cracks.
  let level = 0;
  // About 23 cracks fall in 0.13 s, at 0.8 percent per sample. Each resets `level`, which then
  // halves in roughly 6 ms.
  const cracks = crunch.map((sample) => {
    if (random() < 0.008) level = 0.4 + random() * 0.6;
    level *= 0.995;
    return sample * level;
  });
  const jaw = envelope(tone(0.08, 170), 0.01, 0.08);
  return mix([envelope(cracks, 0.004, 0.2), 2], [jaw, 0.25]);
}

export function eating(random: Random): Signal {
  return mix(
    [bite(random)],
    [bite(random), 0.75, 0.24],
    [bite(random), 0.55, 0.46],
    [gulp(random), 0.4, 0.72],
  );
}

function gulp(random: Random): Signal {
  const from = 230 + random() * 40;
  const bubble = tone(0.1, (time) => from + 2600 * time + 9000 * time ** 2, [1, 0.3]);
  const wet = envelope(filter(noise(0.05, random), 'band', 900, 1.5), 0.004, 0.05);
  return mix([envelope(bubble, 0.012, 0.13)], [wet, 0.4]);
}

export function drink(random: Random): Signal {
  return mix([gulp(random), 0.8], [gulp(random), 1, 0.2], [gulp(random), 0.8, 0.39]);
}

/** The cork first. */
export function quaffPotion(random: Random): Signal {
  const pop = envelope(
    tone(0.07, (time) => 420 + 5200 * time),
    0.001,
    0.06,
  );
  const fizz = amplify(
    filter(noise(0.5, random), 'high', 4200),
    (time) => (random() < 0.03 ? 1 : 0.08) * (1 - 2 * time),
  );
  return mix([pop, 1.1], [drink(random), 1, 0.16], [fizz, 0.25, 0.1]);
}

/** Hands over a wall: strokes, and knuckles that try it. */
export function searching(random: Random): Signal {
  const stroke = (seconds: number) =>
    amplify(
      filter(noise(seconds, random), 'band', 2100 + random() * 600, 0.8),
      (time) => Math.sin((Math.PI * time) / seconds) ** 2,
    );
  // Made once and used twice, so both knocks are the same, while each stroke draws noise of its
  // own.
  const knock = envelope(filter(noise(0.05, random), 'band', 420, 3), 0.001, 0.06);
  return reverb(
    mix([stroke(0.2), 0.5], [stroke(0.24), 0.45, 0.2], [knock, 1.6, 0.44], [knock, 1.3, 0.56]),
    0.15,
    0.15,
    random,
  );
}

/** Cloth, and a strap that closes. */
export function pickUp(random: Random): Signal {
  const rustle = filter(noise(0.17, random), 'band', (time) => 1700 + 5000 * time, 0.9);
  // Has to be as long as `rustle`, since the two are multiplied sample by sample and a missing
  // value would give NaN.
  const folds = render(
    0.17,
    (time) => Math.sin((Math.PI * time) / 0.17) * (0.6 + 0.4 * Math.sin(180 * time)),
  );
  const tap = strike([
    { pitch: 780 + random() * 120, level: 0.6, ring: 0.07 },
    { pitch: 1900 + random() * 200, level: 0.3, ring: 0.04 },
  ]);
  return mix([rustle.map((sample, index) => sample * folds[index]), 0.8], [tap, 0.7, 0.12]);
}
