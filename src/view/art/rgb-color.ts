/*
 * Colour arithmetic on channels from 0 to 1: hex strings are parsed, scaled or mixed, and rounded
 * to bytes only when formatted, so repeated scaling gathers no rounding error.
 */
import { rgbToHexColor } from '../../config/hex-color';

/** From 0 to 1 each. */
export interface RgbColor {
  red: number;
  green: number;
  blue: number;
}

/** Of "#rrggbb". */
export function parseRgbColor(hex: string): RgbColor {
  const color = Number.parseInt(hex.slice(1), 16);
  return { red: (color >> 16) / 255, green: ((color >> 8) & 255) / 255, blue: (color & 255) / 255 };
}

export function formatRgbColor({ red, green, blue }: RgbColor): string {
  return rgbToHexColor(Math.round(255 * red), Math.round(255 * green), Math.round(255 * blue));
}

/**
 * Nothing is clamped: a factor above 1 can push a channel past 1.
 */
export function scaleRgbColor({ red, green, blue }: RgbColor, factor: number): RgbColor {
  return { red: red * factor, green: green * factor, blue: blue * factor };
}

/** From 1, the same, to 21, black on white. */
export function contrastRatio(color: RgbColor, other: RgbColor): number {
  // Sorting makes the order of the arguments irrelevant.
  const [darker, lighter] = [relativeLuminance(color), relativeLuminance(other)].sort((a, b) => a - b);
  // The 0.05 keeps black from dividing by zero: 1.05 / 0.05 = 21.
  return (lighter + 0.05) / (darker + 0.05);
}

function relativeLuminance({ red, green, blue }: RgbColor): number {
  return 0.2126 * toLinearLight(red) + 0.7152 * toLinearLight(green) + 0.0722 * toLinearLight(blue);
}

/**
 * Undoes the sRGB curve, since luminance weights hold for linear light only.
 */
function toLinearLight(component: number): number {
  return component <= 0.03928 ? component / 12.92 : ((component + 0.055) / 1.055) ** 2.4;
}

/**
 * A share of 0 gives `hex`, 1 gives `otherHex`; black with 0.25 of white has channels of 64.
 */
export function mixHexColors(hex: string, otherHex: string, share: number): string {
  const [color, other] = [parseRgbColor(hex), parseRgbColor(otherHex)];
  return formatRgbColor({
    red: color.red + (other.red - color.red) * share,
    green: color.green + (other.green - color.green) * share,
    blue: color.blue + (other.blue - color.blue) * share,
  });
}
