import { Color, MathUtils } from 'three';
import type { ClientOptions } from '../../../config/client-options';
import { MAX_BLOOD_DENSITY } from './blood-grid';

const { smoothstep } = MathUtils;

type BloodColorOptions = Pick<ClientOptions, 'bloodStrength' | 'bloodColorLightHex' | 'bloodColorDarkHex'>;

/**
 * The pixel, as four bytes in one number, for each density. The edge of a stain is sharp, as that of any liquid, and
 * the floor shows through it; where blood is thick, it is nearly black.
 */
export function createBloodGroundColorLut(options: BloodColorOptions): Uint32Array {
  const light = new Color(options.bloodColorLightHex);
  const dark = new Color(options.bloodColorDarkHex);
  const color = new Color();
  const bytes = new Uint8ClampedArray(4 * (MAX_BLOOD_DENSITY + 1));
  for (let density = 1; density <= MAX_BLOOD_DENSITY; density += 1) {
    const thickness = Math.min(1, (density * options.bloodStrength) / MAX_BLOOD_DENSITY);
    color.lerpColors(light, dark, 0.84 * smoothstep(thickness, 0.22, 0.99));
    color.multiplyScalar(0.72 - 0.38 * smoothstep(thickness, 0.04, 0.6));
    const alpha = 0.56 * smoothstep(thickness, 0.008, 0.075) + 0.36 * smoothstep(thickness, 0.05, 0.5);
    bytes.set([255 * color.r, 255 * color.g, 255 * color.b, 255 * alpha], 4 * density);
  }
  return new Uint32Array(bytes.buffer);
}
