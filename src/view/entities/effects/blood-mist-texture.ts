/*
 * Draws one soft round drop on a small canvas and hands it over as a texture, in the colour and
 * strength that the client options give. A radial gradient runs from nearly the plain colour in
 * the middle to a dark and fully clear rim.
 */
import { CanvasTexture, Color, MathUtils, NearestFilter } from 'three';
import type { ClientOptions } from '../../../config/client-options';
import { createDrawingContext } from '../../../tilesets/drawing-context';

const SIZE = 10;
/**
 * Leaves 1.6 of the 10 pixels clear on each side, so the square that carries the drop shows no
 * edge.
 */
const RADIUS = 3.4;
/** From the middle to the rim: where, how far from the colour to a dark one, and how opaque. */
const STOPS = [
  [0, 0.08, 1],
  [0.22, 0.42, 0.99],
  [0.58, 0.78, 0.73],
  [0.9, 1, 0.13],
  [1, 1, 0],
];
const DARKNESS = 0.26;

/** One drop of blood in the air. */
export function createBloodMistTexture({
  bloodMistColorHex,
  bloodStrength,
}: Pick<ClientOptions, 'bloodMistColorHex' | 'bloodStrength'>): CanvasTexture {
  const context = createDrawingContext('blood mist canvas', { width: SIZE, height: SIZE });
  const light = new Color(bloodMistColorHex);
  const dark = light.clone().multiplyScalar(DARKNESS);
  // A strength of 2.5 keeps the opacities of STOPS as they are. At the upper bound 0.73 becomes
  // 1.168, which the canvas cuts to 1, so the drop looks fuller.
  const strength = MathUtils.clamp(bloodStrength / 2.5, 0.3, 1.6);
  const middle = SIZE / 2;
  const gradient = context.createRadialGradient(middle, middle, 0.15, middle, middle, RADIUS);
  for (const [place, darkness, opacity] of STOPS) {
    const parts = new Color().lerpColors(light, dark, darkness).toArray();
    const [red, green, blue] = parts.map((part) => Math.round(255 * part));
    gradient.addColorStop(place, `rgba(${red}, ${green}, ${blue}, ${(opacity * strength).toFixed(3)})`);
  }
  context.fillStyle = gradient;
  context.fillRect(0, 0, SIZE, SIZE);
  const texture = new CanvasTexture(context.canvas);
  texture.magFilter = NearestFilter;
  texture.minFilter = NearestFilter;
  texture.generateMipmaps = false;
  return texture;
}
