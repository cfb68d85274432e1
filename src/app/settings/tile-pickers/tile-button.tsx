/*
 * Draws a button with the image, glyph and number of the picked tile. A click only puts the
 * picker's name in the app store through openTilePicker; the dialog that watches for that name
 * then shows itself.
 */
import { getLocaleStrings } from '../../../i18n/locale';
import { AtlasTile, getAtlasStyle } from '../../tiles/atlas-tile';
import type { LoadedTileAtlas } from '../../tiles/tileset-atlas';
import { useTileGlyphs } from '../../tiles/use-tile-glyphs';
import { openTilePicker, type TilePickerId } from './tile-picker-flow';
import './tile-button.css';

interface TileButtonProps {
  /** What it opens. */
  picker: TilePickerId;
  /** What the tile is for. */
  label: string;
  atlas: LoadedTileAtlas;
  tileId: number;
  disabled?: boolean;
}

/** Shows the tile that was picked, and lets the player pick another one. */
export function TileButton({ picker, label, atlas, tileId, disabled }: TileButtonProps) {
  const texts = getLocaleStrings().app.tilePicker;
  // While this gives no function, the glyph line is left out and only the number is shown.
  const describeGlyph = useTileGlyphs(atlas);
  // The image is held within the atlas but the text is not: with 1000 tiles, id 1200 draws tile
  // 999 and still reads as 1200.
  const { loaded, columns, tileCount } = atlas.state;
  return (
    <button
      type="button"
      className="vrl-tile-button"
      aria-label={`${label}: ${texts.tileNumber(tileId)}`}
      aria-haspopup="dialog"
      disabled={disabled}
      style={getAtlasStyle(atlas)}
      onClick={() => openTilePicker(picker)}
    >
      {loaded && <AtlasTile tileId={Math.min(tileId, tileCount - 1)} columns={columns} />}
      <span>
        {describeGlyph && <span>{texts.glyph(describeGlyph(tileId))}</span>}
        <span>{texts.tileNumber(tileId)}</span>
      </span>
    </button>
  );
}
