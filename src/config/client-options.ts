import type { HeadingRow, OptionRow, TilesetOptionRow } from './client-option-rows';
import { CLIENT_OPTION_TABLE } from './client-option-table';

type Table = typeof CLIENT_OPTION_TABLE;

/** The options whose rows are of one kind. */
export type OptionKeyOf<Row> = {
  [Key in keyof Table]: Table[Key] extends Row ? Key : never;
}[keyof Table];

/** By tileset path: what the player set for that tileset. */
export type TilesetMap<Value> = Record<string, Value>;

type ValueOf<Row> = Row extends OptionRow<infer Value> ? Value : never;

// Mapped over a part of the rows' own keys, so that an editor shows a row's comment wherever the option is used.
type PlainFields<Rows, Key extends keyof Rows> = { [Field in Key]: ValueOf<Rows[Field]> };
type TilesetFields<Rows, Key extends keyof Rows & string> = {
  [Field in Key as `${Field}ByTileset`]: TilesetMap<ValueOf<Rows[Field]>>;
};

/**
 * The player's settings, as the table lists them. Only what comes out of the normaliser is handed round, so
 * every field is there and valid. Colours are "#rrggbb".
 */
export interface ClientOptions
  extends PlainFields<Table, OptionKeyOf<OptionRow<unknown>>>,
    TilesetFields<Table, OptionKeyOf<TilesetOptionRow<unknown>>> {}

export type TilesetMode = ClientOptions['tilesetMode'];

/** The table without its headings. */
export const CLIENT_OPTION_ROWS: readonly (readonly [key: string, row: OptionRow<unknown>])[] =
  Object.entries<OptionRow<unknown> | HeadingRow>(CLIENT_OPTION_TABLE).flatMap(([key, row]) =>
    'read' in row ? [[key, row] as const] : [],
  );

export const clientOptionDefaults = Object.fromEntries(
  CLIENT_OPTION_ROWS.flatMap(([key, { defaultValue, byTileset }]) => [
    [key, defaultValue],
    ...(byTileset ? [[`${key}ByTileset`, byTileset.defaultEntries]] : []),
  ]),
) as Readonly<ClientOptions>;

/** The terminal has no first-person view. */
export function resolveFpsModeForTilesetMode(fpsMode: boolean, tilesetMode: TilesetMode): boolean {
  return tilesetMode !== 'terminal' && fpsMode;
}
