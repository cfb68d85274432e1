/*
 * Turns the configured tilesets and the known tile layouts into value and label pairs for choice
 * lists, with texts from the current locale. Each call reads both anew and keeps nothing, so the
 * lists follow a change of language.
 */
import type { RuntimeVersion } from '../../../config/runtime-version';
import type { TileLayoutVersion } from '../../../config/tileset-table';
import { listTilesetsForRuntime, type TilesetEntry } from '../../../config/tilesets';
import { getLocaleStrings } from '../../../i18n/locale';

/** The tilesets that are cut from one image. */
export function listAtlasTilesets(runtimeVersion: RuntimeVersion): TilesetEntry[] {
  return listTilesetsForRuntime(runtimeVersion).filter(({ source }) => source !== 'vulture');
}

/** Labels name the layout where the tilesets differ in it. */
export function listTilesetChoices(runtimeVersion: RuntimeVersion): { value: string; label: string }[] {
  const tilesets = listTilesetsForRuntime(runtimeVersion);
  // An empty list still yields one choice, whose value is the empty string and not a tileset path.
  if (tilesets.length === 0) {
    return [{ value: '', label: getLocaleStrings().app.tilesets.noTilesetsFound }];
  }
  // A set holds each layout once: 3.6.7, 3.6.7 and 5.0 give size 2, so all three labels get their
  // layout in brackets.
  const hasSeveralLayouts = new Set(tilesets.map((tileset) => tileset.tileLayoutVersion)).size > 1;
  return tilesets.map(({ path, label, tileLayoutVersion }) => ({
    value: path,
    label: hasSeveralLayouts ? `${label} (${getTileLayoutShortLabel(tileLayoutVersion)})` : label,
  }));
}

export function getTileLayoutShortLabel(layout: TileLayoutVersion): string {
  return layout === 'slashem' ? "Slash'EM" : layout;
}

/** The layouts that an upload can have. */
export function listTileLayoutChoices(): { value: TileLayoutVersion; label: string }[] {
  const texts = getLocaleStrings().app.dialogs.tilesetManager;
  return [
    { value: 'slashem', label: texts.layoutSlashem },
    { value: '3.4.3', label: texts.layout343 },
    { value: '3.6.7', label: texts.layout367 },
    { value: '5.0', label: texts.layout5 },
  ];
}

export function getTileLayoutLabel(layout: TileLayoutVersion): string {
  // A layout outside the list is shown by its raw value.
  return listTileLayoutChoices().find(({ value }) => value === layout)?.label ?? layout;
}
