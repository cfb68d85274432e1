/*
 * Builds SVG elements as plain strings from coordinates and a colour, so a drawing is made by
 * joining them, and what is joined later is painted on top. Shapes that go through outlined get a
 * fill with an ink line round it, while the wrappers at the end put finished markup into a group
 * that moves, turns, scales or flips it.
 */
import { INK } from './relief';

/** Width of the lines between the parts of a drawing, in grid units. */
const LINE = 0.85;

const outlined = (colour: string) =>
  `fill="${colour}" stroke="${INK}" stroke-width="${LINE}" stroke-linejoin="round"`;

export const path = (d: string, colour: string) => `<path d="${d}" ${outlined(colour)}/>`;
export const plain = (d: string, colour: string) => `<path d="${d}" fill="${colour}"/>`;
export const line = (d: string, colour: string, width: number) =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;
/** A thick coloured stroke with an ink line on both sides: limbs, tails, shafts. */
export const limb = (d: string, colour: string, width: number) =>
  line(d, INK, width + LINE * 1.6) + line(d, colour, width);
export const oval = (x: number, y: number, rx: number, ry: number, colour: string) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" ${outlined(colour)}/>`;
export const disc = (x: number, y: number, r: number, colour: string) => oval(x, y, r, r, colour);
export const dot = (x: number, y: number, r: number, colour: string) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${colour}"/>`;
export const box = (x: number, y: number, width: number, height: number, colour: string, round = 0.5) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${round}" ${outlined(colour)}/>`;
export const bar = (x: number, y: number, width: number, height: number, colour: string) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${colour}"/>`;

export const moved = (shape: string, dx: number, dy: number) =>
  `<g transform="translate(${dx} ${dy})">${shape}</g>`;
export const turned = (shape: string, degrees: number, x = 16, y = 16) =>
  `<g transform="rotate(${degrees} ${x} ${y})">${shape}</g>`;
/**
 * The point (x, y) goes to the origin, the shape is scaled there and goes back, so that point
 * stays put. With the defaults and a scale of 0.5, (16, 10) lands at (16, 20).
 */
export const scaled = (shape: string, scale: number, x = 16, y = 30) =>
  `<g transform="translate(${x} ${y}) scale(${scale}) translate(${-x} ${-y})">${shape}</g>`;
/**
 * Turns x into 32 - x, so 10 becomes 22 and the line x = 16 stays where it is.
 */
export const mirrored = (shape: string) => `<g transform="translate(32 0) scale(-1 1)">${shape}</g>`;
