/*
 * Decides which picture stands at each place of a tileset, without lighting or scaling anything.
 * The plan is filled by walking the glyphs of a build: the glyph tables give the tile and the
 * meaning, and the meaning selects a creature, an object or a piece of terrain. Places that are
 * set by number, such as the further walls, follow after that walk and replace what it put there.
 * The drawings are strings, so they are combined by joining them, with later parts on top.
 */
import type { GameBuild } from '../../games/tables/game-build';
import { glyphMeaning, glyphTile, maxGlyph } from '../../games/tables/glyph-layout';
import { MAP_SYMBOLS } from '../../games/tables/map-symbols';
import { MONSTERS, type MonsterRecord } from '../../games/tables/monsters';
import { OBJECTS, objectIndex } from '../../games/tables/objects';
import { creatureLook } from '../creatures/look';
import { box, line, scaled } from '../drawing/strokes';
import { isSeeThrough, objectLook } from '../objects/look';
import { beamPicture, blastPicture, warningPicture } from '../terrain/effects';
import { ALTARS } from '../terrain/floor-things';
import { terrainPictures } from '../terrain/map-symbols';
import type { Picture } from '../terrain/picture';
import type { TerrainTheme } from '../terrain/theme';
import { wallSets } from '../terrain/walls';

/** Tiles of a layout in their order; a place without a picture shows the bare background. */
export type TilePlan = (Picture | undefined)[];

/** Women with a picture of their own. */
const FEMALE_NAMES: Record<string, string> = {
  caveman: 'cavewoman',
  priest: 'priestess',
  'amorous demon': 'succubus',
};

/**
 * A female name from the table wins over the '@ ' form; a female without an entry there gets the
 * same look as the male. So a female 'caveman' is looked up as 'cavewoman'.
 */
export function monsterLook(monster: MonsterRecord, female = false, isCoarse = false): string {
  const isHumanShape = monster.identifier.startsWith('HUMAN_WERE');
  const name = (female && FEMALE_NAMES[monster.name]) || (isHumanShape ? `@ ${monster.name}` : monster.name);
  return creatureLook(name, isCoarse);
}

/**
 * The curve is drawn twice, broad and dark first, then narrower and pale, which leaves a dark rim.
 * The dot is in the pale stroke alone.
 */
export const UNSEEN =
  line('M9 11Q9 3.6 16 3.6T23 11Q23 15 18.6 17.4Q16 19 16 22.6', '#1c1430', 6) +
  line('M9 11Q9 3.6 16 3.6T23 11Q23 15 18.6 17.4Q16 19 16 22.6M16 28V28.1', '#8ab0f8', 3.8);

export const onPlinth = (thing: string) =>
  box(5, 26.6, 22, 3.6, '#c0bcb4', 0.6) + scaled(thing, 0.86, 16, 27.4);

/** What every tile of a build's layout shows. Coarse drawings are for tiles of 16 pixels. */
export function planTiles(
  build: GameBuild,
  theme: TerrainTheme,
  tileCount: number,
  isCoarse = false,
): TilePlan {
  const symbols = terrainPictures(theme);
  const walls = wallSets(theme);
  // Array.from fills the places with real undefined values. With holes instead, the map over the
  // plan in planWork would skip them and lose their tiles.
  const plan: TilePlan = Array.from({ length: tileCount });
  const wallPicture = (index: number, set: number) => walls[set][index - 1];
  for (let glyph = 0; glyph < maxGlyph(build); glyph++) {
    const tile = glyphTile(build, glyph);
    // Several glyphs may share a tile, and the first one with a picture decides it.
    if (plan[tile]) continue;
    const meaning = glyphMeaning(build, glyph);
    if (!meaning) continue;
    const { index, part } = meaning;
    if (meaning.subject === 'object' || meaning.kind === 'body') {
      // Bodies look like the one corpse object, whichever monster they come from. They are caught
      // here so that the monster branch below can't draw the living creature.
      const object = OBJECTS[build][meaning.kind === 'body' ? objectIndex(build, 'CORPSE') : index];
      plan[tile] = { thing: objectLook(object), finish: isSeeThrough(object) ? 'open' : 'solid' };
    } else if (meaning.kind === 'swallow') {
      // The eight parts run row by row and leave out the middle: part 3 is sw_ml, part 4 is sw_mr.
      plan[tile] = symbols[['sw_tl', 'sw_tc', 'sw_tr', 'sw_ml', 'sw_mr', 'sw_bl', 'sw_bc', 'sw_br'][part]];
    } else if (meaning.subject === 'monster') {
      const thing = monsterLook(MONSTERS[build][index], meaning.female, isCoarse);
      plan[tile] =
        meaning.kind === 'statue' ? { thing: onPlinth(thing), finish: 'stone' } : { thing, isFigure: true };
    } else if (meaning.kind === 'cmap') {
      const { key } = MAP_SYMBOLS[build][index];
      // For walls the part is the number of the wall set, for altars the kind of altar.
      if (index >= 1 && index <= 11) plan[tile] = wallPicture(index, part);
      else if (key === 'altar') plan[tile] = { thing: ALTARS[part] };
      else plan[tile] = symbols[key];
      if (!plan[tile]) throw new Error(`Nobody has drawn the map symbol ${key} yet.`);
    } else if (meaning.kind === 'invis') plan[tile] = { thing: UNSEEN, isFigure: true };
    else if (meaning.kind === 'explode') plan[tile] = blastPicture(symbols.room, index);
    else if (meaning.kind === 'zap')
      plan[tile] = index < 32 ? beamPicture(symbols.room, index) : symbols[LOOSE_BEAMS[index - 32]];
    else if (meaning.kind === 'warning') plan[tile] = warningPicture(index);
    else plan[tile] = symbols.stone;
  }
  if (build === '3.6.7') Object.assign(plan, drawGuests());
  const furtherWalls = FURTHER_WALLS[build];
  // Four sets of eleven walls, from set 1 on. In 3.6.7, i = 13 fills tile 1051 with wall index 3
  // of set 2.
  for (let i = 0; i < 44; i++) plan[furtherWalls + i] = wallPicture((i % 11) + 1, 1 + Math.floor(i / 11));
  return plan;
}

/** The 5.0 build brings mail, and may be played with a tileset of the oldest layout, which has places for it. */
function drawGuests(): Record<number, Picture> {
  const daemon = creatureLook('mail daemon');
  const letter = OBJECTS['5.0'][objectIndex('5.0', 'SCR_MAIL')];
  return {
    318: { thing: daemon, isFigure: true },
    735: { thing: objectLook(letter) },
    1400: { thing: onPlinth(daemon), finish: 'stone' },
  };
}

/** Beams without a direction follow the directed ones in the second build. */
const LOOSE_BEAMS = [
  'digbeam',
  'flashbeam',
  'boomleft',
  'boomright',
  'ss1',
  'ss2',
  'ss3',
  'ss4',
  'poisoncloud',
  'goodpos',
];

/**
 * Tile numbers, not glyphs. Each run takes 44 places, so that of slashem ends at 1403, within its
 * 38 by 37 layout.
 */
const FURTHER_WALLS: Record<GameBuild, number> = { '3.6.7': 1038, '5.0': 1471, slashem: 1360 };
