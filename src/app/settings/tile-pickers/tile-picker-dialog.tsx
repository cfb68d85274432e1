/*
 * Draws a dialog for picking one tile from an atlas: the current choice on top, a grid of all
 * tiles below, and buttons to go back to the default or to finish. The selection is owned by the
 * caller: a click in the grid calls onSelectTile, and the new id comes back down as a prop. The
 * grid is cut into memoized blocks, so a changed selection renders only the blocks it leaves and
 * enters. This works only while the functions handed down stay the same from one render to the
 * next.
 */
import { memo, useLayoutEffect, useRef } from 'react';
import { getLocaleStrings } from '../../../i18n/locale';
import { focusIfAny } from '../../../view/input/dialogs/dialog-focus';
import { ActionButton } from '../../dialogs/action-button';
import { ScrollFrame } from '../../dialogs/scroll-frame';
import { TitledDialog } from '../../dialogs/titled-dialog';
import { AtlasTile, getAtlasStyle, getAtlasTileStyle } from '../../tiles/atlas-tile';
import type { LoadedTileAtlas } from '../../tiles/tileset-atlas';
import { useTileGlyphs } from '../../tiles/use-tile-glyphs';
import './tile-picker-dialog.css';

export interface AtlasPickerProps {
  visible: boolean;
  dialogId: string;
  title: string;
  closeLabel: string;
  atlas: LoadedTileAtlas;
  /** Shown while the atlas can't be. */
  statusText: string;
  onDone: () => void;
}

interface TilePickerProps extends AtlasPickerProps {
  note?: string;
  /**
   * May lie beyond the atlas. The preview then draws the last tile, while the text keeps this
   * number and no cell in the grid is marked as pressed.
   */
  selectedTileId: number;
  defaultTileId: number;
  /** The same function each time, or all tiles would be made anew. */
  onSelectTile: (tileId: number) => void;
}

/** Lets the player pick one tile of an atlas. */
export function TilePickerDialog(props: TilePickerProps) {
  return (
    <TitledDialog
      id={props.dialogId}
      className="vrl-tile-picker"
      title={props.title}
      closeLabel={props.closeLabel}
      open={props.visible}
      disableAnimations
      onClose={props.onDone}
    >
      <TilePicker {...props} />
    </TitledDialog>
  );
}

/**
 * Shows the grid only once the atlas is loaded and its glyphs can be described; until then the
 * status text takes its place. The preview and the buttons are there in both cases.
 */
function TilePicker(props: TilePickerProps) {
  const { dialogId, note, atlas, selectedTileId, defaultTileId } = props;
  const { app, common } = getLocaleStrings();
  const texts = app.tilePicker;
  const describeGlyph = useTileGlyphs(atlas);
  const { loaded, columns, tileCount } = atlas.state;
  // Decides two things: the suffix behind the tile's name, and whether the reset button is
  // disabled.
  const isDefault = selectedTileId === defaultTileId;

  // The default cell can be looked up right after the call, without waiting for a render, because
  // its class depends on defaultTileId and not on the selection. If the grid isn't shown or the
  // default lies beyond the atlas, the query finds nothing and undefined is passed on.
  const selectDefault = () => {
    props.onSelectTile(defaultTileId);
    // The button is of no use now, so it can't keep the focus.
    focusIfAny(document.querySelector<HTMLElement>(`#${dialogId} .vrl-tile-cell.is-default`) ?? undefined);
  };
  return (
    <>
      {note && <p className="vrl-question-text vrl-tile-picker-note">{note}</p>}
      <div className="vrl-tile-picker-selected" style={getAtlasStyle(atlas)}>
        {loaded && <AtlasTile tileId={Math.min(selectedTileId, tileCount - 1)} columns={columns} />}
        <div role="status">
          <strong>
            {texts.selectedTile(selectedTileId)}
            {isDefault && app.soundPack.defaultSuffix}
          </strong>
          {describeGlyph && <span>{texts.glyph(describeGlyph(selectedTileId))}</span>}
        </div>
      </div>
      {loaded && describeGlyph ? (
        <ScrollFrame className="vrl-tile-picker-list">
          <TileGrid {...props} describeGlyph={describeGlyph} />
        </ScrollFrame>
      ) : (
        <p className="vrl-tile-picker-note">{props.statusText}</p>
      )}
      <div className="vrl-menu-actions">
        <ActionButton disabled={isDefault} onClick={selectDefault}>
          {texts.resetToDefault}
        </ActionButton>
        <ActionButton kind="confirm" onClick={props.onDone}>
          {common.done}
        </ActionButton>
      </div>
    </>
  );
}

interface TileGridProps extends TilePickerProps {
  /**
   * Required here, unlike in TilePicker, which mounts the grid only when it has such a function.
   */
  describeGlyph: (tileId: number) => string;
}

/**
 * Cuts the tiles into blocks of BLOCK_SIZE and tells each block only what concerns it.
 */
function TileGrid({ atlas, selectedTileId, defaultTileId, describeGlyph, onSelectTile }: TileGridProps) {
  const grid = useRef<HTMLDivElement>(null);
  // Runs once, when the grid is mounted and before it is painted, so the list opens at the
  // selected tile. With the selection as a dependency, the list would jump at each click.
  useLayoutEffect(() => {
    const selected = grid.current?.querySelector<HTMLElement>('[aria-pressed="true"]');
    // Focusing would scroll by itself; that is held back so that the next line alone decides the
    // position, in the middle of the list.
    selected?.focus({ preventScroll: true });
    selected?.scrollIntoView({ block: 'center' });
  }, []);
  const { columns, tileCount } = atlas.state;
  return (
    <div ref={grid} className="vrl-tile-grid" style={getAtlasStyle(atlas)}>
      {Array.from({ length: Math.ceil(tileCount / BLOCK_SIZE) }, (_, block) => {
        // 250 tiles make three blocks, starting at 0, 120 and 240; the last one holds the
        // remaining 10.
        const firstTileId = block * BLOCK_SIZE;
        // Keeps the props of untouched blocks equal. When the selection moves from 130 to 300,
        // block 1 goes from 130 to null and block 2 from null to 300, while the others get null
        // both times and are skipped.
        const findHere = (tileId: number) =>
          tileId >= firstTileId && tileId < firstTileId + BLOCK_SIZE ? tileId : null;
        return (
          <TileBlock
            key={firstTileId}
            firstTileId={firstTileId}
            tileCount={Math.min(BLOCK_SIZE, tileCount - firstTileId)}
            columns={columns}
            selectedTileId={findHere(selectedTileId)}
            defaultTileId={findHere(defaultTileId)}
            describeGlyph={describeGlyph}
            onSelectTile={onSelectTile}
          />
        );
      })}
    </div>
  );
}

/** Full lines, in whichever number of columns the style sheet arranges them. */
const BLOCK_SIZE = 120;

/**
 * memo compares these one by one with the previous ones, so each must be a plain value or a
 * function that stays the same. An object or an inline function made during the render would
 * defeat it.
 */
interface TileBlockProps {
  firstTileId: number;
  tileCount: number;
  /** Of the atlas. */
  columns: number;
  /** Null where it is in another block. */
  selectedTileId: number | null;
  /**
   * No tile id equals null, so a block without the default tile shows no badge.
   */
  defaultTileId: number | null;
  describeGlyph: (tileId: number) => string;
  onSelectTile: (tileId: number) => void;
}

/** An atlas has thousands of tiles: only the blocks in sight are laid out, and only changed ones are made anew. */
const TileBlock = memo(function TileBlock(props: TileBlockProps) {
  const { firstTileId, tileCount, columns, selectedTileId, defaultTileId, describeGlyph } = props;
  const texts = getLocaleStrings().app.tilePicker;
  return (
    <div className="vrl-tile-block">
      {Array.from({ length: tileCount }, (_, index) => {
        // Ids count through the whole atlas: index 5 in the block that starts at 120 is tile 125.
        const tileId = firstTileId + index;
        const isDefault = tileId === defaultTileId;
        return (
          <button
            key={tileId}
            type="button"
            className={`vrl-atlas-tile vrl-tile-cell ${isDefault ? 'is-default' : ''}`}
            style={getAtlasTileStyle({ tileId, columns })}
            aria-pressed={tileId === selectedTileId}
            onClick={() => props.onSelectTile(tileId)}
          >
            {`${texts.glyph(describeGlyph(tileId))}\n${texts.tile(tileId)}`}
            {isDefault && <span className="vrl-tile-badge">{texts.defaultBadge}</span>}
          </button>
        );
      })}
    </div>
  );
});
