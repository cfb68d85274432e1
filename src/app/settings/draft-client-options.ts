/*
 * Writes edits into the draft options in the app store. Each setter ends in changeDraft, which
 * merges a partial result into the newest draft, mostly after the value was read by
 * CLIENT_OPTION_TABLE or clamped. Options that belong to a tileset live in two places: a map keyed
 * by path, and a plain field for the tileset in use. setForTileset keeps the two in step, and
 * selectOptionsDraftTileset lets the normaliser build the draft anew when the path changes.
 */
import type { TilesetOptionRow, TilesetRules } from '../../config/client-option-rows';
import { CLIENT_OPTION_TABLE } from '../../config/client-option-table';
import {
  CLIENT_OPTION_ROWS,
  type ClientOptions,
  type OptionKeyOf,
  resolveFpsModeForTilesetMode,
  type TilesetMap,
} from '../../config/client-options';
import { normalizeClientOptions } from '../../config/client-options-normaliser';
import { appStore } from '../app-state';
import type { SelectOptionKey, SliderOptionKey, ToggleOptionKey } from './client-option-schema';

// Edits of the options dialog's working copy.

export function changeDraft(change: (draft: ClientOptions) => Partial<ClientOptions>): void {
  // The merge is shallow: a nested value such as a map has to be handed over whole, or its other
  // entries are lost.
  appStore.setState(({ draftClientOptions }) => ({
    draftClientOptions: { ...draftClientOptions, ...change(draftClientOptions) },
  }));
}

/**
 * Stores the value as given, without the table's read, so the caller has to pass a valid one.
 */
export function setDraftClientOption<Key extends keyof ClientOptions>(
  key: Key,
  value: ClientOptions[Key],
): void {
  changeDraft(() => ({ [key]: value }));
}

export function setToggleClientOption(key: ToggleOptionKey, enabled: boolean): void {
  // These two overrides exclude each other and are kept by tileset, so a plain write to the field
  // would miss both rules.
  if (key === 'darkCorridorWallTileOverrideEnabled') setDarkWallTileOverrideEnabled(enabled);
  else if (key === 'darkCorridorWallSolidColorOverrideEnabled') setDarkWallSolidColorOverrideEnabled(enabled);
  else setDraftClientOption(key, enabled);
}

export function setSliderClientOption(key: SliderOptionKey, value: number): void {
  // Where read yields null or undefined, the draft keeps the value it had.
  changeDraft((draft) => ({ [key]: CLIENT_OPTION_TABLE[key].read(value) ?? draft[key] }));
}

export function handleClientOptionSelectChange(key: SelectOptionKey, choice: string): void {
  if (key === 'tilesetPath') {
    // A new tileset changes more than its own field, so it does not take the path below.
    selectOptionsDraftTileset(choice);
    return;
  }
  const { read, strayChoice } = CLIENT_OPTION_TABLE[key];
  changeDraft((draft) => {
    const changed = { ...draft, [key]: read(choice) ?? strayChoice };
    // Resolved from the changed copy, so the FPS mode is matched to the tileset mode whichever of
    // the two was just chosen.
    return { ...changed, fpsMode: resolveFpsModeForTilesetMode(changed.fpsMode, changed.tilesetMode) };
  });
}

// Options that each tileset has for itself. Where a path is left out, the tileset in use is meant.

/** The tileset in use by the copy from now on, with what the player set for it. */
export function selectOptionsDraftTileset(path: string): void {
  // The plain fields of these rows still hold the former tileset's values. They go to the
  // normaliser as undefined, so that it cannot take them for values of the new tileset.
  const forgotten = CLIENT_OPTION_ROWS.filter(([, row]) => row.byTileset?.withoutEntry === 'stored');
  changeDraft((draft) =>
    normalizeClientOptions({
      ...draft,
      ...Object.fromEntries(forgotten.map(([key]) => [key, undefined])),
      tilesetPath: path,
    }),
  );
}

type TilesetOptionKey = OptionKeyOf<TilesetOptionRow<unknown>>;

/** What holds for a tileset, be it in use or not. */
export function getTilesetOption<Key extends TilesetOptionKey>(
  options: ClientOptions,
  key: Key,
  path: string,
): ClientOptions[Key] {
  const { isFixed, getDefault } = CLIENT_OPTION_TABLE[key].byTileset as TilesetRules<ClientOptions[Key]>;
  const entries = options[`${key}ByTileset`] as TilesetMap<ClientOptions[Key]>;
  // A fixed tileset ignores its entry. A stored false or 0 counts as an entry, because only null
  // and undefined fall through to the default.
  return (isFixed(path) ? undefined : entries[path]) ?? getDefault(path);
}

/** Makes the value the tileset's entry and, when the copy uses the tileset, the plain field's value. */
function setForTileset<Key extends TilesetOptionKey>(
  draft: ClientOptions,
  key: Key,
  wanted: ClientOptions[Key],
  givenPath = '',
): Partial<ClientOptions> {
  const ownPath = draft.tilesetPath.trim();
  const path = givenPath.trim() || ownPath;
  const { read, defaultValue, byTileset } = CLIENT_OPTION_TABLE[key];
  // With no path at all, or a fixed tileset, the empty result leaves the draft as it is.
  if (!path || byTileset.isFixed(path)) return {};
  const entriesKey = `${key}ByTileset` as const;
  const value = read(wanted) ?? defaultValue;
  return {
    [entriesKey]: { ...draft[entriesKey], [path]: value },
    ...(path === ownPath && { [key]: value }),
  };
}

function tilesetSetter<Key extends TilesetOptionKey>(key: Key) {
  return (value: ClientOptions[Key], path?: string): void =>
    changeDraft((draft) => setForTileset(draft, key, value, path));
}

export const setDraftDarkWallSolidColor = tilesetSetter('darkCorridorWallSolidColorHex');
export const setDraftDarkWallSolidColorFps = tilesetSetter('darkCorridorWallSolidColorHexFps');
export const setDraftDarkWallGridEnabled = tilesetSetter('darkCorridorWallSolidColorGridEnabled');
export const setDarkWallGridDarknessPercent = tilesetSetter('darkCorridorWallSolidColorGridDarknessPercent');
export const setTilesetBackgroundRemovalMode = tilesetSetter('tilesetBackgroundRemovalMode');
export const setDraftTilesetChromaKeyColor = tilesetSetter('tilesetSolidChromaKeyColorHex');
export const setDraftWeaponSpriteFlip = tilesetSetter('fpsHeldWeaponSpriteFlipX');

/**
 * Both changes go into one store update, so no reader sees the two overrides on together.
 * Switching off leaves the other one alone.
 */
export function setDarkWallTileOverrideEnabled(enabled: boolean): void {
  changeDraft((draft) => ({
    ...setForTileset(draft, 'darkCorridorWallTileOverrideEnabled', enabled),
    ...(enabled && setForTileset(draft, 'darkCorridorWallSolidColorOverrideEnabled', false)),
  }));
}

export function setDarkWallSolidColorOverrideEnabled(enabled: boolean): void {
  changeDraft((draft) => ({
    ...setForTileset(draft, 'darkCorridorWallSolidColorOverrideEnabled', enabled),
    ...(enabled && setForTileset(draft, 'darkCorridorWallTileOverrideEnabled', false)),
  }));
}

/** Of the atlas in use, which has no tiles while no game runs. */
export function setDraftDarkWallTileId(tileId: number): void {
  const value = clampTileId(tileId, appStore.getState().activeTilesetAtlas.state.tileCount);
  // The plain field is set even where setForTileset returns nothing; otherwise its value, spread
  // later, wins.
  changeDraft((draft) => ({
    darkCorridorWallTileOverrideTileId: value,
    ...setForTileset(draft, 'darkCorridorWallTileOverrideTileId', value),
  }));
}

/** The number of tiles is that of the given tileset's atlas; 0 where it is not known. */
export function setTilesetBackgroundTileId(tileId: number, path: string, tileCount: number): void {
  const value = clampTileId(tileId, tileCount);
  changeDraft((draft) => setForTileset(draft, 'tilesetBackgroundTileId', value, path));
}

function clampTileId(tileId: number, tileCount: number): number {
  // With 10 tiles, 12.7 becomes 9 and -3 becomes 0. With a count of 0 there is no upper limit, so
  // 500 stays 500.
  const lastTileId = tileCount > 0 ? tileCount - 1 : Number.MAX_SAFE_INTEGER;
  return Math.min(lastTileId, Math.max(0, Math.trunc(tileId)));
}
