import {
  buildVultureProjectionProfileSignature,
  VULTURE_PROJECTION_PROFILE,
} from '../../../src/view/art/vulture/projection-profile';
import { CELL } from '../projection';
import { WALLS } from '../walls/walls';
import type { DrawnArt } from './drawn-art';

/** Art for one face of a wall serves for the opposite one, and that for a whole wall for a low one. */
const SAME_FACE: Readonly<Record<string, string>> = { W: 'E', E: 'E', N: 'S', S: 'S' };

export const wallName = (style: string, height: string, face: string) =>
  `wall.WALL_${style}_${height}_${face}`;

const WALL_REDIRECTS = Object.keys(WALLS)
  .flatMap((style) =>
    ['F', 'H'].flatMap((height) =>
      Object.entries(SAME_FACE).map(([face, same]) => [
        wallName(style, height, face),
        wallName(style, 'F', same),
      ]),
    ),
  )
  .filter(([name, target]) => name !== target);

/** The configuration that tells the client where the picture for a name is. */
export function writeConfiguration(art: DrawnArt, sameObjects: ReadonlyMap<string, string>): string {
  const assets = [...art.assets]
    .map(([name, { path, hotspot }]) => `${name} = "${path}" ${hotspot.join(' ')}`)
    .sort();
  const objects = [...sameObjects].flatMap((names) =>
    ['object', 'held'].map((category) => names.map((name) => `${category}.${name}`)),
  );
  const redirects = [...WALL_REDIRECTS, ...objects].map(([name, target]) => `${name} => ${target}`);
  return [
    '# Made by the set-up step. Name = "picture" left top, from the middle of the cell.',
    ...assets,
    '',
    '# Names that show the picture of another.',
    ...redirects,
    'object.default => object.STRANGE_OBJECT',
    'statue.default => object.STATUE',
    '',
  ].join('\n');
}

/** Names the pictures that are already cut to the faces of the map. */
export function writeManifest({ faces }: DrawnArt): string {
  const manifest = {
    formatVersion: 1,
    generatedAt: new Date().toISOString(),
    tileSize: CELL,
    sourceConfigPath: 'config/vulture_tiles.conf',
    profile: VULTURE_PROJECTION_PROFILE,
    profileSignature: buildVultureProjectionProfileSignature(),
    entries: Object.fromEntries([...faces].sort(([a], [b]) => (a < b ? -1 : 1))),
  };
  return `${JSON.stringify(manifest, null, 1)}\n`;
}
