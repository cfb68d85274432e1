/*
 * Turns the arrow and circle images into finished textures, one for each icon and visual state,
 * and words into label textures. The images are loaded first and then handed to the baking step,
 * where each becomes a silhouette, the silhouette yields a white outline, and both are combined
 * with the tint and glow of each state. Nothing is kept here between calls, so the caller holds
 * the textures and has to dispose of them.
 */
import { CanvasTexture, type Texture } from 'three';
import { resolveAppAssetUrl } from '../../../config/app-asset-url';
import { createDrawingContext } from '../../../tilesets/drawing-context';
import { createDamageNumberCanvas } from '../../entities/effects/number-canvas';

// How the direction buttons look: a tinted icon with a white outline, brighter the closer it is to being chosen.

const TEXTURE_SIZE = 256;
/**
 * In pixels of the texture. It has to stay below each icon's padding, or the canvas edge would cut
 * the outline: the arrow's 18 leave 3 to spare.
 */
const OUTLINE_WIDTH = 15;
const GLOW_COLOR = 'rgba(255, 223, 92, 0.98)';

export type DirectionPromptButtonVisualState = 'normal' | 'preview' | 'hover' | 'pressed';

interface Look {
  fillStyle: string;
  fillAlpha: number;
  glowAlpha: number;
  glowBlurPx: number;
}

interface Icon {
  fileName: string;
  /** The margin around the icon, in pixels; outline and glow reach into it. */
  padding: number;
  looks: Record<DirectionPromptButtonVisualState, Look>;
}

/**
 * Checked with `satisfies` instead of a type annotation, so that the keys stay literal and
 * `DirectionPromptIcon` is derived from them.
 */
const ICONS = {
  arrow: {
    fileName: 'arrow.svg',
    padding: 18,
    looks: {
      normal: { fillStyle: '#ffd83d', fillAlpha: 0.5, glowAlpha: 0, glowBlurPx: 0 },
      preview: { fillStyle: '#ffe255', fillAlpha: 0.64, glowAlpha: 0.2, glowBlurPx: 14 },
      hover: { fillStyle: '#ffeb73', fillAlpha: 0.8, glowAlpha: 0.34, glowBlurPx: 20 },
      pressed: { fillStyle: '#fff1a0', fillAlpha: 0.95, glowAlpha: 0.48, glowBlurPx: 28 },
    },
  },
  circle: {
    fileName: 'circle.svg',
    padding: 24,
    looks: {
      normal: { fillStyle: '#ffd83d', fillAlpha: 0.5, glowAlpha: 0.08, glowBlurPx: 12 },
      preview: { fillStyle: '#ffe255', fillAlpha: 0.64, glowAlpha: 0.18, glowBlurPx: 16 },
      hover: { fillStyle: '#ffeb73', fillAlpha: 0.8, glowAlpha: 0.3, glowBlurPx: 22 },
      pressed: { fillStyle: '#fff1a0', fillAlpha: 0.95, glowAlpha: 0.44, glowBlurPx: 28 },
    },
  },
} satisfies Record<string, Icon>;

export type DirectionPromptIcon = keyof typeof ICONS;
export type DirectionPromptImages = Record<DirectionPromptIcon, HTMLImageElement>;
export type DirectionPromptTextures = Record<
  DirectionPromptIcon,
  Record<DirectionPromptButtonVisualState, Texture>
>;

// --- images

export async function loadDirectionPromptImages(): Promise<DirectionPromptImages> {
  // The results keep the order of the list, whichever image arrives first. If one fails, the whole
  // call rejects.
  const [arrow, circle] = await Promise.all([ICONS.arrow, ICONS.circle].map(loadImage));
  return { arrow, circle };
}

async function loadImage({ fileName }: Icon): Promise<HTMLImageElement> {
  const image = new Image();
  image.src = resolveAppAssetUrl(`assets/ui/${fileName}`);
  // Waits until the image can be drawn, and rejects if it can't be loaded or decoded.
  await image.decode();
  return image;
}

// --- drawing

/** Each button is drawn from hundreds of copies of its image, so this is done once and the result is kept. */
export function bakeDirectionPromptTextures(images: DirectionPromptImages): DirectionPromptTextures {
  return { arrow: bakeIcon(images.arrow, ICONS.arrow), circle: bakeIcon(images.circle, ICONS.circle) };
}

/** A word that stands beside a button. */
export function bakeDirectionPromptLabel(text: string): CanvasTexture<HTMLCanvasElement> {
  return createTexture(createDamageNumberCanvas(text, { fillStyle: '#fff' }));
}

/**
 * The padding is taken off both sides, so the arrow is drawn 256 - 2 * 18 = 220 pixels wide.
 * Silhouette and outline are the same for all four looks and are made once.
 */
function bakeIcon(image: HTMLImageElement, { padding, looks }: Icon): DirectionPromptTextures['arrow'] {
  const silhouette = createContext();
  const size = TEXTURE_SIZE - 2 * padding;
  silhouette.drawImage(image, padding, padding, size, size);
  const outline = drawOutline(silhouette.canvas);
  const bake = (look: Look) => bakeDirectionPromptButtonTexture(silhouette.canvas, outline, look);
  return {
    normal: bake(looks.normal),
    preview: bake(looks.preview),
    hover: bake(looks.hover),
    pressed: bake(looks.pressed),
  };
}

function bakeDirectionPromptButtonTexture(
  silhouette: HTMLCanvasElement,
  outline: HTMLCanvasElement,
  { fillStyle, fillAlpha, glowAlpha, glowBlurPx }: Look,
): Texture {
  const tint = createContext();
  tint.drawImage(silhouette, 0, 0);
  fillCovered(tint, fillStyle, fillAlpha);

  const button = createContext();
  button.drawImage(outline, 0, 0);
  // This pass is for the glow, as the canvas multiplies a shadow by the global alpha. With a glow
  // alpha of 0 it draws nothing.
  button.globalAlpha = glowAlpha;
  button.shadowColor = GLOW_COLOR;
  button.shadowBlur = glowBlurPx;
  button.drawImage(tint.canvas, 0, 0);
  // Both are reset, or the fill would be faint and cast a second glow.
  button.globalAlpha = 1;
  button.shadowColor = 'transparent';
  button.drawImage(tint.canvas, 0, 0);

  return createTexture(button.canvas);
}

/**
 * The overlay's material blends with `OneFactor`, which relies on the premultiplied alpha set
 * here.
 */
function createTexture(canvas: HTMLCanvasElement): CanvasTexture<HTMLCanvasElement> {
  const texture = new CanvasTexture(canvas);
  // Keeps the transparent parts from darkening the outline when the texture is drawn smaller.
  texture.premultiplyAlpha = true;
  return texture;
}

/** The dilated silhouette, less the silhouette itself. */
function drawOutline(silhouette: HTMLCanvasElement): HTMLCanvasElement {
  const outline = createContext();
  for (let y = -OUTLINE_WIDTH; y <= OUTLINE_WIDTH; y++) {
    for (let x = -OUTLINE_WIDTH; x <= OUTLINE_WIDTH; x++) {
      // Stamps the silhouette at each offset within a disc, which widens it evenly all round. The
      // extra 0.2 lets in offsets such as (15, 1), at 15.03, so that the disc has no single-pixel
      // tips.
      if (Math.hypot(x, y) <= OUTLINE_WIDTH + 0.2) outline.drawImage(silhouette, x, y);
    }
  }
  fillCovered(outline, '#ffffff', 1);
  // Erases by the silhouette's alpha, at full strength only because `fillCovered` has just left
  // the global alpha at 1.
  outline.globalCompositeOperation = 'destination-out';
  outline.drawImage(silhouette, 0, 0);
  return outline.canvas;
}

/** Fills everything that is drawn already with another colour. */
function fillCovered(context: CanvasRenderingContext2D, fillStyle: string, alpha: number): void {
  // Keeps the alpha that is there, multiplied by the given one. The changed settings stay on the
  // context, so whoever draws on it afterwards has to set its own.
  context.globalCompositeOperation = 'source-in';
  context.globalAlpha = alpha;
  context.fillStyle = fillStyle;
  context.fillRect(0, 0, TEXTURE_SIZE, TEXTURE_SIZE);
}

function createContext(): CanvasRenderingContext2D {
  const size = { width: TEXTURE_SIZE, height: TEXTURE_SIZE };
  return createDrawingContext('direction prompt overlay', { ...size, willReadFrequently: true });
}
