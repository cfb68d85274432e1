import { rgbToHexColor } from '../../../config/hex-color';
import { setInputValue } from './slider-steps';

// The browser's own dialog for a colour can only be worked with a mouse or the keys.

/** In degrees of the colour circle. */
const HUE_STEP = 10;
const BRIGHTNESS_STEP = 0.05;

export function isColorField(element: EventTarget | null): element is HTMLInputElement {
  return element instanceof HTMLInputElement && element.type === 'color' && !element.disabled;
}

export function stepColorValue(field: HTMLInputElement, hueSteps: number, brightnessSteps: number): void {
  setInputValue(field, turnColor(field.value, hueSteps, brightnessSteps));
}

/** Round the colour circle, and between black and the colour's full brightness. */
export function turnColor(hexColor: string, hueSteps: number, brightnessSteps: number): string {
  const channels = [1, 3, 5].map((start) => Number.parseInt(hexColor.slice(start, start + 2), 16) / 255);
  const [red, green, blue] = channels;
  const strongest = Math.max(...channels);
  const range = strongest - Math.min(...channels);
  // In sixths of the circle, from red on.
  const span = range || 1;
  let hue = 4 + (red - green) / span;
  if (strongest === red) hue = (green - blue) / span;
  else if (strongest === green) hue = 2 + (blue - red) / span;

  // A grey has no hue that could be turned.
  const saturation = range > 0 ? range / strongest : hueSteps === 0 ? 0 : 0.5;
  const brightness = Math.min(1, Math.max(BRIGHTNESS_STEP, strongest + brightnessSteps * BRIGHTNESS_STEP));
  const turned = hue + (hueSteps * HUE_STEP) / 60 + 12;
  const [r, g, b] = [5, 3, 1].map((offset) => {
    const part = (offset + turned) % 6;
    const share = Math.max(0, Math.min(part, 4 - part, 1));
    return Math.round(255 * brightness * (1 - saturation * share));
  });
  return rgbToHexColor(r, g, b);
}
