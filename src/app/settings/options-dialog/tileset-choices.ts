import type { RuntimeVersion } from '../../../config/runtime-version';
import type { TileLayoutVersion } from '../../../config/tileset-table';
import { listTilesetsForRuntime } from '../../../config/tilesets';
import { getLocaleStrings } from '../../../i18n/locale';

/** What the build can draw. Labels name the layout where the tilesets differ in it. */
export function listTilesetChoices(runtimeVersion: RuntimeVersion): { value: string; label: string }[] {
  // The view can't draw the Vulture art yet.
  const tilesets = listTilesetsForRuntime(runtimeVersion).filter(({ source }) => source !== 'vulture');
  if (tilesets.length === 0) {
    return [{ value: '', label: getLocaleStrings().app.tilesets.noTilesetsFound }];
  }
  const hasSeveralLayouts = new Set(tilesets.map((tileset) => tileset.tileLayoutVersion)).size > 1;
  return tilesets.map(({ path, label, tileLayoutVersion }) => ({
    value: path,
    label: hasSeveralLayouts ? `${label} (${getTileLayoutShortLabel(tileLayoutVersion)})` : label,
  }));
}

function getTileLayoutShortLabel(layout: TileLayoutVersion): string {
  return layout === 'slashem' ? "Slash'EM" : layout;
}
