import type { Colour } from '../drawing/palette';
import type { GroundTexture } from '../drawing/relief';

/** Colours of the stone, earth and wood of one dungeon. */
export interface TerrainTheme {
  wall: string;
  wallJoint: string;
  floor: string;
  floorJoint: string;
  /** The unlit part of a room. */
  darkFloor: string;
  darkJoint: string;
  corridor: string;
  litCorridor: string;
  rock: string;
  wood: string;
  water: string;
  lava: string;
  /** Strength of relief and grain; 0 is flat. */
  relief: number;
  /** The same for the floors of rooms, which some sets keep plain. */
  floorRelief: number;
  /** How far single slabs darken, 0 to 1. */
  floorVariety: number;
  /** Where light lies on the floor of a room in another way than on all the rest. */
  litFloor?: Partial<GroundTexture>;
}

/** Brown stone by torchlight. */
export const TORCHLIT: TerrainTheme = {
  wall: '#94806a',
  wallJoint: '#2b2320',
  floor: '#665240',
  floorJoint: '#453628',
  darkFloor: '#3f332b',
  darkJoint: '#2a221e',
  corridor: '#44372c',
  litCorridor: '#62503e',
  rock: '#4a3e38',
  wood: '#8a5a34',
  water: '#2a5c9c',
  lava: '#e0501c',
  relief: 1,
  floorRelief: 1,
  floorVariety: 0.07,
};

/** The client takes this colour out of the figures of the set that stands on such a floor. */
export const PALE_JADE: Colour = [0x83, 0xab, 0xa2];

/** Worn slabs of a damp vault, with moss in the joints and pale light on their edges. */
export const MOSSY: TerrainTheme = {
  ...TORCHLIT,
  wall: '#8c8a78',
  wallJoint: '#2c3430',
  floor: '#5a6f66',
  floorJoint: '#3f5244',
  darkFloor: '#33423e',
  darkJoint: '#1e2a26',
  corridor: '#464032',
  litCorridor: '#645e48',
  rock: '#4c544c',
  floorVariety: 0.04,
  litFloor: { depth: 1.2, grain: 0.05, glint: PALE_JADE },
};

/** Slate and violet shadow. */
export const HAUNTED: TerrainTheme = {
  ...TORCHLIT,
  wall: '#746a80',
  wallJoint: '#1e1826',
  floor: '#484054',
  floorJoint: '#2e2838',
  darkFloor: '#2c2734',
  darkJoint: '#1e1a26',
  corridor: '#322b34',
  litCorridor: '#4a4048',
  rock: '#332c3a',
  wood: '#6c3c38',
  water: '#2c4a78',
  lava: '#d8341c',
};

/** Rose sandstone in the first light. */
export const DAWN: TerrainTheme = {
  ...TORCHLIT,
  wall: '#c8a08c',
  wallJoint: '#5c4048',
  floor: '#a88a94',
  floorJoint: '#876c7a',
  darkFloor: '#6c5a70',
  darkJoint: '#544660',
  corridor: '#705a60',
  litCorridor: '#947880',
  rock: '#5c4a5c',
  wood: '#a86c44',
  water: '#5a8cc0',
  lava: '#f0682c',
  floorRelief: 0.7,
};

/** Dark steel, almost without grain. */
export const NIGHT: TerrainTheme = {
  ...TORCHLIT,
  wall: '#5a6a84',
  wallJoint: '#161a24',
  floor: '#424c60',
  floorJoint: '#2c3444',
  darkFloor: '#1b1f28',
  darkJoint: '#12151c',
  corridor: '#242424',
  litCorridor: '#3a3836',
  rock: '#20242c',
  wood: '#8a5c3c',
  water: '#1c54a8',
  relief: 0.6,
  floorRelief: 0.4,
};

/** Grey blocks on a plain floor. */
export const PLAIN: TerrainTheme = {
  ...TORCHLIT,
  wall: '#8e9094',
  wallJoint: '#34363c',
  floor: '#565a5e',
  floorJoint: '#565a5e',
  darkFloor: '#383b40',
  darkJoint: '#383b40',
  corridor: '#4a4640',
  litCorridor: '#68625a',
  rock: '#44464a',
  relief: 0.8,
  floorRelief: 0,
};

/** Red clay deep under the ground. */
export const CLAY: TerrainTheme = {
  ...TORCHLIT,
  wall: '#a8744e',
  wallJoint: '#38201a',
  floor: '#5e4a44',
  floorJoint: '#42322e',
  corridor: '#4c342a',
  litCorridor: '#6c4c3c',
  rock: '#543c32',
  // Painted, or its doors would vanish in such walls.
  wood: '#3f7c74',
};
