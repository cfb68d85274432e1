/*
 * Loads the glyph catalogue of the running build and turns it into a function from tile number to
 * readable name. The effect fetches the records, and the memo remaps their tile numbers to the
 * atlas and builds the lookup, so a new tile count alone needs no new load.
 */
import { useEffect, useMemo, useState } from 'react';
import { useStore } from 'zustand';
import type { GlyphCatalogEntry } from '../../glyphs/glyph-catalog';
import { loadGlyphCatalogRecords } from '../../glyphs/glyph-registry';
import { appStore, getActiveRuntimeVersion } from '../app-state';
import { buildTileCharacterMap, describeGlyphCharacter, remapTileIndexForRuntime } from './tile-characters';
import type { LoadedTileAtlas } from './tileset-atlas';

/** Names the tiles of an atlas by the characters that the game has for them. Null until the characters are known. */
export function useTileGlyphs({
  state: { tileCount },
}: LoadedTileAtlas): ((tileId: number) => string) | null {
  const runtimeVersion = useStore(appStore, getActiveRuntimeVersion);
  const [catalogue, setCatalogue] = useState<readonly GlyphCatalogEntry[] | null>(null);
  const hasTiles = tileCount > 0;

  useEffect(() => {
    if (!hasTiles) return;
    // Records that arrive after the build has changed or the component has gone are dropped.
    let isCurrent = true;
    const keep = (records: readonly GlyphCatalogEntry[]) => {
      if (isCurrent) setCatalogue(records);
    };
    // A failed load counts as an empty catalogue: the caller then gets a function that calls each
    // tile "space", not a lasting null.
    loadGlyphCatalogRecords(runtimeVersion).then(keep, () => keep([]));
    return () => {
      isCurrent = false;
    };
  }, [runtimeVersion, hasTiles]);

  return useMemo(() => {
    if (!catalogue) return null;
    const entries = catalogue.map(({ tileIndex, ch, ttychar }) => ({
      tileIndex: remapTileIndexForRuntime(runtimeVersion, tileIndex, tileCount),
      ch,
      ttychar,
    }));
    const characters = buildTileCharacterMap(entries);
    return (tileId: number) => describeGlyphCharacter(characters.get(tileId) ?? ' ');
  }, [catalogue, runtimeVersion, tileCount]);
}
