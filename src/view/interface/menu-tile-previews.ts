import { toTableIndex } from '../../glyphs/glyph-registry';
import { createDrawingContext } from '../../tilesets/drawing-context';
import type { VultureTilesetTranslator } from '../../tilesets/vulture/vulture-translator';
import type { WorldView } from '../world-view';
import type { QuestionMenuItem } from './game-ui-state';

/**
 * Pictures for the lines of menus. The interface cuts them out of an atlas by itself, but art that has none is drawn
 * here.
 */
export class MenuTilePreviews {
  /** By all that a picture is made from, so that they never have to be thrown away. */
  private readonly menuTilePreviewDataUrlCache = new Map<string, string>();

  constructor(private readonly view: Pick<WorldView, 'core' | 'tilesetLoader'>) {}

  /** The lines, with pictures where there are any. */
  normalizeMenuItemsForUi<Item extends QuestionMenuItem>(items: readonly Item[]): Item[] {
    const { core, tilesetLoader } = this.view;
    const showsTiles = core.clientOptions.tilesetMode === 'tiles';
    const translator = showsTiles ? tilesetLoader.vultureTileset?.translator : undefined;
    if (!translator) return [...items];
    return items.map((item) => {
      const tilePreviewDataUrl = this.resolveMenuItemTilePreviewDataUrl(item, translator);
      return tilePreviewDataUrl ? { ...item, tilePreviewDataUrl } : item;
    });
  }

  private resolveMenuItemTilePreviewDataUrl(
    item: QuestionMenuItem,
    translator: VultureTilesetTranslator,
  ): string | undefined {
    if (item.isCategory || item.isTileApplicable === false) return undefined;
    const glyph = typeof item.glyph === 'number' ? toTableIndex(item.glyph) : null;
    const tileIndex = toTableIndex(item.tileIndex);
    if (glyph === null && tileIndex === null) return undefined;
    const { core } = this.view;
    const key = [core.clientOptions.tilesetPath, core.resolveRuntimeVersion(), glyph, tileIndex].join('|');
    const preview =
      this.menuTilePreviewDataUrlCache.get(key) ?? this.paintPreview(translator, glyph ?? -1, tileIndex);
    if (preview) this.menuTilePreviewDataUrlCache.set(key, preview);
    return preview;
  }

  /** Nothing for a picture that is still on its way. */
  private paintPreview(
    translator: VultureTilesetTranslator,
    glyph: number,
    tileIndex: number | null,
  ): string | undefined {
    const lookup = translator.resolveLookupForTile({ glyph, tileIndex, forBillboard: true });
    const size = translator.nominalTileSize;
    const context = createDrawingContext('menu tile preview', { width: size, height: size });
    context.imageSmoothingEnabled = false;
    const isDrawn = lookup !== null && translator.drawLookupSourcePreview({ context, size, lookup });
    return isDrawn ? context.canvas.toDataURL() : undefined;
  }
}
