import type { GroundTexture } from '../drawing/relief';
import { bar, line } from '../drawing/strokes';
import { tone } from '../drawing/tone';
import type { Picture } from './picture';
import { type Masonry, masonry, rubble, type Stone } from './stone';
import type { TerrainTheme } from './theme';

const COURSES: readonly Stone[] = [
  [2, 0, 13, 8],
  [15, 0, 19, 8],
  [-4, 8, 14, 8],
  [10, 8, 18, 8],
  [3, 16, 18, 8],
  [21, 16, 14, 8],
  [-6, 24, 13, 8],
  [7, 24, 19, 8],
];
const turnedStones = (stones: readonly Stone[]): Stone[] =>
  stones.map(([x, y, width, height]) => [y, x, height, width]);

const BIG_BLOCKS: readonly Stone[] = [
  [0, 0, 16, 11],
  [16, 0, 16, 11],
  [-8, 11, 16, 10],
  [8, 11, 16, 10],
  [0, 21, 16, 11],
  [16, 21, 16, 11],
];
const SMALL_BLOCKS: readonly Stone[] = [0, 1, 2, 3, 4, 5].flatMap((row) =>
  [0, 1, 2, 3].map((column): Stone => [column * 8 - (row % 2) * 4, row * (32 / 6), 8, 32 / 6]),
);

/**
 * Where walls meet, their courses turn the corner on square stones and run on into every neighbour: the part of the
 * square with stones laid up and down the map, and the quarters in which courses meet. In the game's order, behind the
 * two straight pieces.
 */
const MEETING_WALLS: ReadonlyArray<readonly [key: string, upAndDown: string, quarters: readonly Quarter[]]> =
  [
    ['tlcorn', 'M0 0V32H32Z', ['top left', 'bottom right']],
    ['trcorn', 'M32 0V32H0Z', ['top right', 'bottom left']],
    ['blcorn', 'M0 32V0H32Z', ['top right', 'bottom left']],
    ['brcorn', 'M32 32V0H0Z', ['top left', 'bottom right']],
    ['crwall', 'M0 0H32L0 32H32Z', ['top left', 'top right', 'bottom left', 'bottom right']],
    ['tuwall', 'M0 0H32L16 16Z', ['top left', 'top right']],
    ['tdwall', 'M0 32H32L16 16Z', ['bottom left', 'bottom right']],
    ['tlwall', 'M0 0H32V32H0L16 16Z', ['top left', 'bottom left']],
    ['trwall', 'M32 0H0V32H32L16 16Z', ['top right', 'bottom right']],
  ];
type Quarter = `${'top' | 'bottom'} ${'left' | 'right'}`;

/** The square stones where the courses of a quarter meet. */
function cornerStones(style: Omit<Masonry, 'seed'>, quarter: Quarter): string {
  const { stones, colour, joint, gap, variety } = style;
  const courses = new Map(stones.map(([, y, , height]) => [y, height]));
  return [...courses]
    .filter(([y, edge]) => (quarter.startsWith('top') ? y + edge / 2 <= 16 : y + edge / 2 >= 16))
    .map(([y, edge], i) => {
      const x = (quarter === 'top left') === quarter.startsWith('top') ? y : 32 - y - edge;
      const stone = tone(colour, (i % 2 ? -1 : 0.2) * variety);
      return (
        bar(x, y, edge, edge, joint) +
        `<rect x="${x + gap / 2}" y="${y + gap / 2}" width="${edge - gap}" height="${edge - gap}" rx="1.2" fill="${stone}"/>`
      );
    })
    .join('');
}

interface WallStyle {
  /** Masonry of a wall that runs up and down the map, seen from above. */
  lying: string;
  /** Masonry of a wall that runs across the map, which is also the face of every block. */
  standing: string;
  /** Laid over both where they meet; rough stones need nothing there. */
  corner?: (quarter: Quarter) => string;
  everyday?: boolean;
  texture: GroundTexture;
}

/** A wall block shows this tile on its top and its sides: light along the upper edge, soot and shade at the foot. */
const upright = (stones: string) =>
  `<defs><linearGradient id="foot" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#0c0610" stop-opacity="0"/><stop offset="1" stop-color="#0c0610" stop-opacity="0.5"/></linearGradient></defs>${stones}<rect width="32" height="1.3" fill="#fff4d8" opacity="0.22"/><rect y="17" width="32" height="15" fill="url(#foot)"/>`;

/** Seen from above, both long edges of a wall are worn bright. */
const coping = (stones: string) =>
  `${stones}<rect width="1.2" height="32" fill="#fff4d8" opacity="0.2"/><rect x="30.6" width="1.4" height="32" fill="#0c0610" opacity="0.35"/>`;

function wallSet(style: WallStyle): Picture[] {
  const across = upright(style.standing);
  const along = coping(style.lying);
  const meeting = (key: string, upAndDown: string, quarters: readonly Quarter[]) => {
    const corners = style.corner ? quarters.map(style.corner).join('') : '';
    return `${upright(style.standing + corners)}<clipPath id="${key}"><path d="${upAndDown}"/></clipPath><g clip-path="url(#${key})">${coping(style.lying + corners)}</g>`;
  };
  const texture = style.texture;
  return [
    { ground: { drawing: along, texture }, everyday: style.everyday },
    { ground: { drawing: across, texture }, everyday: style.everyday },
    ...MEETING_WALLS.map(([key, upAndDown, quarters]) => ({
      ground: { drawing: meeting(key, upAndDown, quarters), texture },
    })),
  ];
}

/** The room's own walls, then those of the mines, the underworld, the fort and the boulder puzzle. */
export function wallSets(theme: TerrainTheme): Picture[][] {
  const r = theme.relief;
  const texture: GroundTexture = { depth: 0.55 * r, grain: 0.16 * r, seed: 5 };
  const laid = (stones: readonly Stone[], colour: string, joint: string, variety: number, gap = 1.2) => ({
    standing: masonry({ stones, colour, joint, variety, gap, seed: 3 }),
    lying: masonry({ stones: turnedStones(stones), colour, joint, variety, gap, seed: 3 }),
    corner: (quarter: Quarter) => cornerStones({ stones, colour, joint, variety, gap }, quarter),
  });
  const embers = laid(SMALL_BLOCKS, '#6a3434', '#2c0c10', 0.16, 1.1);
  const glow = (drawing: string) => drawing + line('M0 5.3H6M12 16H21M24 26.7H32M4 21.3H9', '#ff6a24', 0.9);
  return [
    wallSet({ ...laid(COURSES, theme.wall, theme.wallJoint, 0.12), everyday: true, texture }),
    wallSet({
      standing: rubble('#7c6248', '#2a2018', 12),
      lying: rubble('#7c6248', '#2a2018', 18),
      texture: { ...texture, grain: 0.24 * r },
    }),
    wallSet({ ...embers, standing: glow(embers.standing), lying: glow(embers.lying), texture }),
    wallSet({ ...laid(BIG_BLOCKS, '#b09a68', '#4a3a20', 0.07), texture: { ...texture, grain: 0.08 * r } }),
    wallSet({ ...laid(BIG_BLOCKS, '#66809a', '#26303c', 0.1), texture: { ...texture, grain: 0.1 * r } }),
  ];
}
