// Sprites are cut out of tiles that were drawn on a background. Pixels are red, green, blue and alpha bytes.

/** A pixel this near to the background belongs to it, and one this far from it doesn't; between, it fades. */
const BACKGROUND_DIFFERENCE = 12;
const FOREGROUND_DIFFERENCE = 40;

export function applySolidColorChromaKey(pixels: Uint8ClampedArray, colorHex: string): void {
  const color = Number.parseInt(colorHex.slice(1), 16);
  for (let i = 0; i < pixels.length; i += 4) {
    if ((pixels[i] << 16) + (pixels[i + 1] << 8) + pixels[i + 2] === color) pixels[i + 3] = 0;
  }
}

/** Removes what looks like the tile that shows nothing but background; with `isExact` only what equals it. */
export function applyTilesetBackgroundRemoval(
  pixels: Uint8ClampedArray,
  background: Uint8ClampedArray,
  isExact: boolean,
): void {
  for (let i = 0; i < pixels.length; i += 4) {
    // Such a tileset has no background, but maybe black outlines.
    if (background[i + 3] === 0) continue;
    const difference = Math.max(
      Math.abs(pixels[i] - background[i]),
      Math.abs(pixels[i + 1] - background[i + 1]),
      Math.abs(pixels[i + 2] - background[i + 2]),
    );
    const coverage = isExact ? Math.sign(difference) : resolveCoverage(difference);
    pixels[i + 3] = Math.round(pixels[i + 3] * coverage);
    if (pixels[i + 3] === 0) pixels.fill(0, i, i + 3);
  }
}

function resolveCoverage(difference: number): number {
  const share = (difference - BACKGROUND_DIFFERENCE) / (FOREGROUND_DIFFERENCE - BACKGROUND_DIFFERENCE);
  return Math.min(1, Math.max(0, share));
}
