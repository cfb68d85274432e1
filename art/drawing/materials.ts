/**
 * Colours as hex strings, ready to use in SVG markup.
 */
export const STEEL = '#c6ccd8';
export const WOOD = '#9a6238';
export const GOLD = '#f0c040';
