/*
 * Draws the small picture beside a menu or inventory line. A preview that the item carries wins
 * over a tile cut from the active atlas, and with neither the glyph character is written instead,
 * or "?" when that is blank. The outer component only decides whether to draw, so the inner one's
 * hooks, which cut and encode the tile, don't run for lines that show no picture.
 */
import { useMemo } from 'react';
import { useStore } from 'zustand';
import type { QuestionMenuItem } from '../../view/interface/game-ui-state';
import { appStore, getActiveRuntimeVersion } from '../app-state';
import { renderAtlasTileDataUrl } from './atlas-tile-images';
import { remapTileIndexForRuntime } from './tile-characters';
import './tile-icon.css';

export type PicturedItem = Pick<
  QuestionMenuItem,
  'isTileApplicable' | 'tileIndex' | 'tilePreviewDataUrl' | 'glyphChar'
>;

/** The picture of a line in a menu or in the inventory. Nothing while the map is drawn without pictures. */
export function TileIcon({ item }: { item: PicturedItem }) {
  const showsTiles = useStore(appStore, (state) => state.appliedClientOptions.tilesetMode === 'tiles');
  return showsTiles && item.isTileApplicable ? <ShownTileIcon item={item} /> : null;
}

function ShownTileIcon({ item }: { item: PicturedItem }) {
  const tileImage = useAtlasTileImage(item.tileIndex ?? null);
  const isPixelAtlas = useStore(appStore, (state) => state.activeTilesetAtlas.state.tileSourceSize <= 32);
  const { tilePreviewDataUrl } = item;
  // An atlas with tiles of up to 32 pixels counts as pixel art, but a preview is not cut from it,
  // so the atlas says nothing about how that should be scaled.
  const isPixelArt = isPixelAtlas && !tilePreviewDataUrl;
  const image = tilePreviewDataUrl ?? tileImage;
  return (
    <span className="vrl-question-item-icon-shell" aria-hidden>
      {image ? (
        <img
          className={`vrl-question-item-icon-art ${isPixelArt ? 'is-pixel-art' : ''}`}
          src={image}
          alt=""
          draggable={false}
        />
      ) : (
        <span className="vrl-question-item-icon-fallback">{item.glyphChar?.trim() || '?'}</span>
      )}
    </span>
  );
}

function useAtlasTileImage(tileIndex: number | null): string | null {
  const atlas = useStore(appStore, (state) => state.activeTilesetAtlas);
  const runtimeVersion = useStore(appStore, getActiveRuntimeVersion);
  const options = useStore(appStore, (state) => state.appliedClientOptions);
  // Cutting a tile and encoding it as a data address is repeated only when the index, atlas, build
  // or options object changes.
  return useMemo(() => {
    if (tileIndex === null) return null;
    // The item counts tiles as the running build does, so its index must be remapped before the
    // atlas is asked for it.
    const index = remapTileIndexForRuntime(runtimeVersion, tileIndex, atlas.state.tileCount);
    return renderAtlasTileDataUrl(atlas, index, options.uiTileBackgroundRemoval ? options : undefined);
  }, [tileIndex, atlas, runtimeVersion, options]);
}
