/*
 * Paints a figure as blocks on a grid of 16 by 16. All parts go through one helper that scales
 * whole pixel positions to the drawing grid, and mirrored parts through a second that calls it
 * twice. The body is laid down first, then head, hat, face and weapon, each over what came before.
 */
import { STEEL, WOOD } from '../drawing/materials';
import { GRID_SIZE, INK } from '../drawing/relief';
import { bar } from '../drawing/strokes';
import { tone } from '../drawing/tone';
import type { Figure } from './figure';

/** The tiles that such a figure is for have as many pixels a side. */
const TILE_SIZE = 16;
const PIXEL = GRID_SIZE / TILE_SIZE;

const pixels = (x: number, y: number, width: number, height: number, colour: string) =>
  bar(x * PIXEL, y * PIXEL, width * PIXEL, height * PIXEL, colour);
/**
 * The twin's left edge is 16 - x - width: legs at x 5 with width 2 return at 9, so they cover
 * columns 5, 6, 9 and 10.
 */
const pair = (x: number, y: number, width: number, height: number, colour: string) =>
  pixels(x, y, width, height, colour) + pixels(TILE_SIZE - x - width, y, width, height, colour);

function drawHat({ hat, hatColour, hair, skin }: Figure): string {
  const colour = hatColour ?? STEEL;
  if (hat === 'gnome')
    return pixels(7, 1, 2, 1, colour) + pixels(6, 2, 4, 1, colour) + pixels(5, 3, 6, 2, colour);
  if (hat === 'tall') return pixels(6, 1, 4, 2, colour) + pixels(4, 3, 8, 1, tone(colour, -0.3));
  // Any other kind of hat shares this cap, so a new one still shows.
  if (hat) return pixels(6, 3, 4, 1, colour) + pixels(5, 4, 6, 1, colour);
  return hair ? pixels(6, 3, 4, 1, hair) + pixels(5, 4, 6, 1, hair) : pixels(6, 3, 4, 1, skin);
}

function drawFace({ face, skin, eyes, beard }: Figure): string {
  const seen = pair(6, 6, 1, 1, eyes ?? INK);
  // A beard wins over snout, tusks and fangs, whose pixels it would cover.
  if (beard) return seen + pixels(5, 7, 6, 2, beard) + pixels(6, 9, 4, 1, beard);
  if (face === 'snout') return seen + pixels(7, 7, 2, 2, tone(skin, 0.35));
  if (face === 'tusks' || face === 'fangs') return seen + pair(6, 8, 1, 1, '#ffffff');
  return seen;
}

function drawWeapon({ weapon, weaponColour }: Figure): string {
  if (!weapon) return '';
  const colour = weaponColour ?? STEEL;
  if (weapon === 'dagger') return pixels(12, 8, 1, 3, colour);
  return pixels(13, 5, 1, 8, WOOD) + pixels(12, 4, 3, 2, colour);
}

/** A small person of few pixels, each of one colour: a smaller picture of all details would only be a blot. */
export function coarseFigure(figure: Figure): string {
  const { skin, ears } = figure;
  const clothes = figure.clothes ?? skin;
  const chest = figure.outfit === 'bare' ? skin : clothes;
  // Bare figures show skin on chest and legs, but the belt still takes its tone from clothes.
  const legs = figure.outfit === 'bare' ? skin : (figure.legs ?? tone(clothes, -0.35));
  return (
    pair(5, 13, 2, 2, legs) +
    pair(4, 9, 1, 2, tone(chest, -0.2)) +
    pair(4, 11, 1, 1, skin) +
    pixels(5, 9, 6, 4, chest) +
    pixels(5, 12, 6, 1, tone(clothes, -0.4)) +
    (ears === 'large' ? pair(3, 4, 2, 2, skin) : '') +
    pixels(5, 4, 6, 5, skin) +
    drawHat(figure) +
    drawFace(figure) +
    drawWeapon(figure)
  );
}
