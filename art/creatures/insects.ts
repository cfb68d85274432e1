/*
 * Each function colours one insect by handing `icon` a named picture, a body colour and extra
 * strokes painted in the other colours. With the colours as parameters, several creatures can
 * share a shape and still look different. Where a place is accepted, it goes to `icon` as `at`.
 */
import { icon } from '../drawing/icon';
import { dot, line, path, plain } from '../drawing/strokes';

// Insects of one kind differ in their colours.

type Place = readonly [left: number, top: number, edge: number];

export const WINGS = '#dff0f4';
export const CROWN = path('M22 9L21.4 3L24 5.6L26 2.4L27.6 5.8L30.6 4L29 10Z', '#ffd040');

/**
 * Without an abdomen colour, the patch takes the body's colour.
 */
export const ant = (colour: string, abdomen = colour) =>
  icon('ant', colour, { paint: plain('M11 19H21V31H11Z', abdomen) });

export const bee = (body: string, wings: string, stripes: string, at?: Place) =>
  icon('bee', body, {
    at,
    paint: plain('M1 1H16V14H1Z', wings) + line('M10 19L15 27M14 16.6L19 25M6.6 22L10 29', stripes, 1.9),
  });

export const beetle = (body: string, wingCase: string, marks = '') =>
  icon('scarab-beetle', body, { paint: plain('M8 12H24V31H8Z', wingCase) + marks });

/** Its tail shines. */
export const lamplighter = (body: string, lamp: string) =>
  icon('flying-beetle', body, { paint: plain('M10 20H22V31H10Z', lamp), at: [4, 4, 24] });

/** It sits and sparkles. */
export const sparkler = (body: string, spark: string, at: Place = [6, 9, 20]) =>
  icon('spotted-bug', body, { at, paint: dot(16, 19, 2.4, spark) });
