export type Colour = readonly [number, number, number];

/** Colours are counted in bins of 6 bits a channel: finer differences cannot be seen in a tile. */
const BITS = 6;
export const COLOUR_BINS = 1 << (3 * BITS);
const SHIFT = 8 - BITS;

export class ColourHistogram {
  readonly weights = new Float64Array(COLOUR_BINS);
  private readonly sums = new Float64Array(3 * COLOUR_BINS);

  add(red: number, green: number, blue: number, weight = 1): void {
    const bin = binOf(red, green, blue);
    this.weights[bin] += weight;
    this.sums[bin * 3] += red * weight;
    this.sums[bin * 3 + 1] += green * weight;
    this.sums[bin * 3 + 2] += blue * weight;
  }

  reduce(size: number): Colour[] {
    const samples: Sample[] = [];
    for (let bin = 0; bin < this.weights.length; bin++) {
      const weight = this.weights[bin];
      if (weight === 0) continue;
      const colour = [0, 1, 2].map((channel) => this.sums[bin * 3 + channel] / weight) as [
        number,
        number,
        number,
      ];
      // Rare colours are often the telling ones: an eye, a gem.
      samples.push({ colour, weight: Math.sqrt(weight) });
    }
    return reduceSamples(samples, size, 0).map((colour) => colour.map(Math.round) as unknown as Colour);
  }
}

interface Sample {
  colour: [number, number, number];
  weight: number;
}

/** Median cut, then a few rounds of k-means: every colour moves to the middle of those nearest to it. */
function reduceSamples(samples: Sample[], size: number, tolerance: number): [number, number, number][] {
  const spread = (group: Sample[]) => {
    const ranges = [0, 1, 2].map((channel) => {
      let low = 255;
      let high = 0;
      for (const { colour } of group) {
        low = Math.min(low, colour[channel]);
        high = Math.max(high, colour[channel]);
      }
      return (high - low) * [0.8, 1, 0.6][channel];
    });
    const range = Math.max(...ranges);
    const mass = group.reduce((sum, sample) => sum + sample.weight, 0);
    return { group, widest: ranges.indexOf(range), urgency: range <= tolerance ? 0 : range * mass ** 0.35 };
  };
  const groups = [spread(samples)];
  while (groups.length < size) {
    let next = 0;
    for (let i = 1; i < groups.length; i++) if (groups[i].urgency > groups[next].urgency) next = i;
    const { group, widest, urgency } = groups[next];
    if (urgency === 0) break;
    group.sort((a, b) => a.colour[widest] - b.colour[widest]);
    const half = group.reduce((sum, sample) => sum + sample.weight, 0) / 2;
    let cut = 1;
    for (let mass = group[0].weight; cut < group.length - 1 && mass < half; cut++) mass += group[cut].weight;
    groups.splice(next, 1, spread(group.slice(0, cut)), spread(group.slice(cut)));
  }
  let palette = groups.map(({ group }) => middleOf(group));
  for (let round = 0; round < 3; round++) {
    const members: Sample[][] = palette.map(() => []);
    for (const sample of samples) members[nearest(palette, ...sample.colour)].push(sample);
    palette = palette.map((colour, i) => (members[i].length ? middleOf(members[i]) : colour));
  }
  return palette;
}

function middleOf(group: readonly Sample[]): [number, number, number] {
  const mass = group.reduce((sum, sample) => sum + sample.weight, 0);
  return [0, 1, 2].map(
    (c) => group.reduce((sum, { colour, weight }) => sum + colour[c] * weight, 0) / mass,
  ) as [number, number, number];
}

export function binOf(red: number, green: number, blue: number): number {
  return ((red >> SHIFT) << (2 * BITS)) | ((green >> SHIFT) << BITS) | (blue >> SHIFT);
}

export function nearest(
  palette: readonly (readonly number[])[],
  red: number,
  green: number,
  blue: number,
  allowed?: (colour: readonly number[]) => boolean,
): number {
  let best = 0;
  let least = Number.POSITIVE_INFINITY;
  for (let i = 0; i < palette.length; i++) {
    const colour = palette[i];
    const dr = colour[0] - red;
    const dg = colour[1] - green;
    const db = colour[2] - blue;
    // A wrong hue shows more than a wrong brightness: grey stone must not get green spots.
    const light = dr * 0.3 + dg * 0.59 + db * 0.11;
    const distance =
      light * light * 2 + (dr - light) * (dr - light) * 2.4 + (db - light) * (db - light) * 1.4;
    if (distance < least && (!allowed || allowed(colour))) {
      least = distance;
      best = i;
    }
  }
  return best;
}

/**
 * Leaves a picture a few clean colours, as a painter of small tiles would. Half-transparent edges stay as they are.
 * Colours closer than `tolerance` are never told apart.
 */
export function posterise(pixels: Uint8ClampedArray, size: number, tolerance: number): void {
  const weights = new Map<number, number>();
  for (let p = 0; p < pixels.length; p += 4) {
    if (pixels[p + 3] < 255) continue;
    const bin = binOf(pixels[p], pixels[p + 1], pixels[p + 2]);
    weights.set(bin, (weights.get(bin) ?? 0) + 1);
  }
  if (weights.size === 0) return;
  const samples = [...weights].map(([bin, weight]): Sample => ({ colour: middleOfBin(bin), weight }));
  const palette = reduceSamples(samples, size, tolerance).map((colour) => colour.map(Math.round));
  const matches = new Map(
    samples.map(({ colour }) => [binOf(...colour), palette[nearest(palette, ...colour)]] as const),
  );
  for (let p = 0; p < pixels.length; p += 4) {
    if (pixels[p + 3] < 255) continue;
    const match = matches.get(binOf(pixels[p], pixels[p + 1], pixels[p + 2]));
    if (!match) continue;
    pixels[p] = match[0];
    pixels[p + 1] = match[1];
    pixels[p + 2] = match[2];
  }
}

const luminance = ([red, green, blue]: readonly number[]) => red * 0.3 + green * 0.59 + blue * 0.11;

/** How near the tones next to the lightest come to it, so that it fades out softly. */
const HALO = [0.3, 0.12];
/** Added to red and blue in turn: tones this close in light would else become one in the palette. */
const TINGES = [
  [0, 0],
  [5, 5],
  [-5, 5],
  [5, -5],
  [-5, -5],
];

/** How much lighter each tone is than the next, out of 255. */
const TONE_STEP = 0.9;

/**
 * Histogram equalisation: a whole square gets as many tones of one light, each about as common as the next. What is
 * lit and what lies in shade stays, but only just. The lightest is exactly the colour given, and the most common.
 */
export function equaliseTones(pixels: Uint8ClampedArray, size: number, lightest: Colour): void {
  const lightAt = (p: number) => luminance([pixels[p], pixels[p + 1], pixels[p + 2]]);
  const places = Array.from({ length: pixels.length / 4 }, (_, i) => i * 4);
  const middle = places.reduce((sum, p) => sum + lightAt(p), 0) / places.length;
  places.sort((a, b) => lightAt(b) - lightAt(a));
  const share = Math.floor((places.length - 1) / size);
  const rest = places.splice(places.length - share * (size - 1));
  for (let i = 0; i < size - 1; i++) {
    const group = rest.slice(i * share, (i + 1) * share);
    const mean = [0, 1, 2].map((c) => group.reduce((sum, p) => sum + pixels[p + c], 0) / group.length);
    const shift = middle + TONE_STEP * (size / 2 - i) - luminance(mean);
    const [red, blue] = TINGES[i % TINGES.length];
    const halo = HALO[i] ?? 0;
    const tone = [mean[0] + red, mean[1], mean[2] + blue].map(
      (colour, c) => (colour + shift) * (1 - halo) + lightest[c] * halo,
    );
    for (const p of group) pixels.set(tone, p);
  }
  for (const p of places) pixels.set(lightest, p);
}

function middleOfBin(bin: number): [number, number, number] {
  const mask = (1 << BITS) - 1;
  const middle = 1 << (SHIFT - 1);
  return [
    ((bin >> (2 * BITS)) << SHIFT) | middle,
    (((bin >> BITS) & mask) << SHIFT) | middle,
    ((bin & mask) << SHIFT) | middle,
  ];
}
