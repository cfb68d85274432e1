import { useEffect } from 'react';
import { useStore } from 'zustand';
import { findTilesetByPath } from '../../config/tilesets';
import { type AppState, appStore } from '../app-state';
import { createEmptyTileAtlas, loadTileAtlas } from './tileset-atlas';

type AtlasSlot = 'activeTilesetAtlas' | 'tilesetManagerAtlas';

/** Keeps the image of a tileset in the App's state; an empty one while the path names none. */
export function useTilesetAtlas(slot: AtlasSlot, tilesetPath: string): void {
  const uploads = useStore(appStore, (state) => state.userTilesetRecords);

  // biome-ignore lint/correctness/useExhaustiveDependencies: an upload may have got another image
  useEffect(() => {
    const keep = (atlas: AppState[AtlasSlot]) => appStore.setState({ [slot]: atlas });
    keep(createEmptyTileAtlas());
    if (!findTilesetByPath(tilesetPath)) return;
    let isCurrent = true;
    void loadTileAtlas(tilesetPath).then((atlas) => {
      if (isCurrent) keep(atlas);
    });
    return () => {
      isCurrent = false;
    };
  }, [slot, tilesetPath, uploads]);
}
