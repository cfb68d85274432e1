import gameIcons from '@iconify-json/game-icons/icons.json';

const ICONS: Record<string, { body: string } | undefined> = gameIcons.icons;
const ICON_SIZE = 512;

export interface IconOptions {
  /** Shapes in grid units that colour parts of the icon; cut off at its edge. */
  paint?: string;
  /** Shapes behind the icon that show through its holes, such as glowing eyes. */
  behind?: string;
  /** Left, top and edge of the icon on the grid. */
  at?: readonly [number, number, number];
  turn?: number;
  mirror?: boolean;
}

let masks = 0;

/** A vector icon as one solid thing in its own colour. */
export function icon(name: string, colour: string, options: IconOptions = {}): string {
  const found = ICONS[name];
  if (!found) throw new Error(`There is no icon named ${name}.`);
  const [left, top, edge] = options.at ?? [1.4, 1.4, 29.2];
  const scale = edge / ICON_SIZE;
  const middle = ICON_SIZE / 2;
  const turn = options.turn ? `rotate(${options.turn} ${middle} ${middle})` : '';
  const mirror = options.mirror ? `translate(${ICON_SIZE} 0) scale(-1 1)` : '';
  const place = (body: string) =>
    `<g transform="translate(${left} ${top}) scale(${scale}) ${turn} ${mirror}">${body}</g>`;
  const shape = place(found.body.replaceAll('currentColor', colour));
  if (!options.paint) return (options.behind ?? '') + shape;
  const id = `icon-${masks++}`;
  const stencil = place(found.body.replaceAll('currentColor', '#fff'));
  return `${options.behind ?? ''}${shape}<mask id="${id}" maskUnits="userSpaceOnUse" x="0" y="0" width="32" height="32">${stencil}</mask><g mask="url(#${id})">${options.paint}</g>`;
}
