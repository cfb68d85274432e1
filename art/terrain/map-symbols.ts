/*
 * Puts together the table of pictures for one dungeon, from symbol name to ground, figure and
 * finish. A few grounds are made first and shared by many entries, with drawings laid on top. The
 * table is then filled in steps that depend on their order: the main entries, the changes to some
 * of them, the floor things that have no entry yet, and last the gullet and the beams. Colours and
 * strength of relief come from the theme, while the seeds are fixed, so the same theme gives the
 * same pictures.
 */
import type { GroundTexture } from '../drawing/relief';
import { bar, dot, line, turned } from '../drawing/strokes';
import { tone } from '../drawing/tone';
import { BEAM_COLOURS, beam, gullet, windowOf } from './effects';
import { ENGRAVING, LADDER_DOWN, LYING, stairsDown, standing } from './floor-things';
import { closedDoor, DOOR_SWING, FLAGSTONES, openDoorAcross, openDoorAlong, planks, waves } from './ground';
import { lava } from './lava';
import type { Picture } from './picture';
import { fill, masonry, pebbles, rubble } from './stone';
import type { TerrainTheme } from './theme';

/** Every map symbol, by the game's short name for it, on the stone of one dungeon. */
export function terrainPictures(theme: TerrainTheme): Record<string, Picture> {
  const r = theme.relief;
  const texture: GroundTexture = { depth: 0.42 * r, grain: 0.14 * r, seed: 8 };
  // Later values win: what a symbol passes in replaces the common depth, grain or seed, and the
  // rest stays.
  const ground = (drawing: string, more: Partial<GroundTexture> = {}) => ({
    ground: { drawing, texture: { ...texture, ...more } },
  });
  const paved = (colour: string, joint: string, more: Partial<GroundTexture> = {}) => {
    // With the joint in the colour of the stone the floor is meant to be one plain face. Any
    // variety would bring the separate slabs back into sight.
    const variety = colour === joint ? 0 : theme.floorVariety;
    const slabs = masonry({ stones: FLAGSTONES, colour, joint, variety, gap: 0.9, seed: 9 });
    return ground(slabs, {
      depth: texture.depth * theme.floorRelief,
      grain: texture.grain * theme.floorRelief,
      ...more,
    });
  };
  // The lit floor has the last word on its texture, even over the floor relief. The dark room
  // passes nothing of the kind.
  const room = paved(theme.floor, theme.floorJoint, theme.litFloor);
  const earth = (colour: string) =>
    fill(colour) + pebbles(tone(colour, -0.16), 25, 16, 2.4) + pebbles(tone(colour, 0.02), 21, 22, 1.3);
  // Both corridors share their seed and their pebbles and differ only in colour, so nothing shifts
  // when a stretch is lit.
  const corridor = ground(earth(theme.corridor), { grain: 0.3 * r, seed: 31 });
  const litCorridor = ground(earth(theme.litCorridor), { grain: 0.3 * r, seed: 31 });
  // The posts take 4 units on the left and right; turned, they stand at the top and bottom, for a
  // wall that runs up and down.
  const jambs = (across: boolean) => {
    const posts =
      bar(0, 0, 4, 32, tone(theme.wall, -0.1)) +
      bar(28, 0, 4, 32, tone(theme.wall, -0.1)) +
      line('M4.4 0V32M27.6 0V32', theme.wallJoint, 0.9);
    return across ? turned(posts, 90) : posts;
  };
  const slab = masonry({
    stones: [
      [0, 0, 32, 16],
      [0, 16, 32, 16],
    ],
    colour: tone(theme.floor, 0.06),
    joint: theme.floorJoint,
    variety: 0.04,
    gap: 1,
    seed: 4,
  });
  const pictures: Record<string, Picture> = {
    stone: ground(rubble(theme.rock, tone(theme.rock, -0.5), 44), { depth: 0.55 * r, grain: 0.3 * r }),
    ndoor: ground(slab + line('M0 1H4M28 1H32M0 31H4M28 31H32', theme.wall, 3)),
    vodoor: { ...ground(slab + DOOR_SWING + jambs(true)), thing: openDoorAcross(theme.wood) },
    hodoor: { ...ground(slab + jambs(false)), thing: openDoorAlong(theme.wood) },
    vcdoor: ground(closedDoor(theme, 'left'), { depth: 0.6 * r }),
    hcdoor: ground(closedDoor(theme, 'right'), { depth: 0.6 * r }),
    room,
    darkroom: paved(theme.darkFloor, theme.darkJoint),
    corr: corridor,
    litcorr: litCorridor,
    engroom: { ...room, thing: ENGRAVING },
    engrcorr: { ...corridor, thing: ENGRAVING },
    dnstair: { ...room, thing: stairsDown(theme.wall) },
    brdnstair: { ...room, thing: stairsDown(theme.wall, '#d83a48') },
    dnladder: { ...room, thing: LADDER_DOWN },
    brdnladder: { ...room, thing: LADDER_DOWN + dot(16, 5.6, 1.6, '#f0c040') },
    pool: ground(waves(theme.water, 2), { grain: 0.05 }),
    water: ground(waves(tone(theme.water, -0.2), 7), { grain: 0.05 }),
    ice: ground(
      fill('#a8d4e4') +
        line('M3 6L12 11L10 19M12 11L22 7L29 13M22 24L28 21M6 28L14 25L20 29', '#e8fcff', 1) +
        line('M16 18L24 16M4 14L8 20', '#7ab4cc', 0.9),
      { grain: 0.06 },
    ),
    lava: ground(lava(theme.lava, 14), { grain: 0.08 }),
    lavawall: ground(
      lava(tone(theme.lava, 0.1), 15) + line('M6 0V9M14 0V16M22 0V7M28 0V12', '#ffe070', 2.2),
      { grain: 0.08 },
    ),
    vodbridge: ground(planks(theme.wood, false)),
    hodbridge: ground(planks(theme.wood, true)),
    vcdbridge: ground(planks(theme.wood, false) + line('M6 0V32M26 0V32', '#4a4a54', 2.6)),
    hcdbridge: ground(planks(theme.wood, true) + line('M0 6H32M0 26H32', '#4a4a54', 2.6)),
    // Whole levels are made of them: whatever catches the eye would be seen hundreds of times.
    air: ground(fill('#74aad6'), { grain: 0.05 }),
    cloud: ground(fill('#bcc6d5'), { grain: 0.09 }),
    ...standing(theme),
  };
  // The client knows other fixtures and stands them up; this one it lays on the ground as it is.
  pictures.toilet = { ...room, ...pictures.toilet };
  // A copy takes the flag, not the shared object. Set on room itself, it would pass to every trap
  // and beam that is spread from room further down. Names listed here must already be in the
  // table.
  for (const key of ['stone', 'room', 'darkroom', 'corr', 'litcorr', 'ndoor', 'pool'])
    pictures[key] = { ...pictures[key], everyday: true };
  // Only names still free are filled, so a floor thing cannot replace an entry made above.
  for (const [key, thing] of Object.entries(LYING)) pictures[key] ??= { ...room, thing };
  // Drawn once and cut into the eight tiles round the middle; column 1 of row 1 has no entry.
  const mouth = gullet();
  const sides = {
    sw_tl: [0, 0],
    sw_tc: [1, 0],
    sw_tr: [2, 0],
    sw_ml: [0, 1],
    sw_mr: [2, 1],
    sw_bl: [0, 2],
    sw_bc: [1, 2],
    sw_br: [2, 2],
  } as const;
  // A relief of its own would part each of them from the next.
  for (const [key, [column, row]] of Object.entries(sides))
    pictures[key] = ground(windowOf(mouth, column, row), { depth: 0, grain: 0.1 });
  // The same four directions as in beamPicture, always in the first pair of colours and on the
  // floor of a lit room.
  for (const [key, d] of Object.entries({
    vbeam: 'M16 -4V36',
    hbeam: 'M-4 16H36',
    lslant: 'M-4 -4L36 36',
    rslant: 'M36 -4L-4 36',
  }))
    pictures[key] = { ...room, finish: 'glow', thing: beam(d, BEAM_COLOURS[0]) };
  return pictures;
}
