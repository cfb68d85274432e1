/*
 * Shows and changes how one tileset is drawn, with a switch for flipped weapons and two for
 * removing the background. Values are read from the draft options for the given path, and each
 * click writes back through a setter with that path, after which the store renders the new state.
 * The two background switches are views of a single mode, so turning one on turns the other off.
 * Their pickers are opened through the store and work on the tileset in the manager.
 */
import { type ReactNode, useId } from 'react';
import { useStore } from 'zustand';
import { CLIENT_OPTION_TABLE } from '../../../config/client-option-table';
import { isPixelHackTileset } from '../../../config/tileset-defaults';
import type { BackgroundRemovalMode } from '../../../config/tileset-table';
import { getLocaleStrings } from '../../../i18n/locale';
import { appStore } from '../../app-state';
import {
  getTilesetOption,
  setDraftWeaponSpriteFlip,
  setTilesetBackgroundRemovalMode,
} from '../draft-client-options';
import { OptionSwitch } from '../option-switch';
import { ColorSwatch } from '../tile-pickers/color-swatch';
import { TileButton } from '../tile-pickers/tile-button';
import { openTilePicker } from '../tile-pickers/tile-picker-flow';
import '../option-row.css';

/** How the view draws a tileset: which way weapons point, and what counts as the background of things. */
export function TilesetLook({ path }: { path: string }) {
  const { dialogs, tilePicker } = getLocaleStrings().app;
  const texts = dialogs.tilesetManager;
  const options = useStore(appStore, (state) => state.draftClientOptions);
  // The atlas of the tileset in the manager, not of the one in use, so the button shows the
  // background tile from the right image.
  const atlas = useStore(appStore, (state) => state.tilesetManagerAtlas);

  const isFlipped = getTilesetOption(options, 'fpsHeldWeaponSpriteFlipX', path);
  const mode = getTilesetOption(options, 'tilesetBackgroundRemovalMode', path);
  // Upper case is for display only; the stored option isn't changed by it.
  const colorHex = getTilesetOption(options, 'tilesetSolidChromaKeyColorHex', path).toUpperCase();
  // Disables both background switches, as they set the same mode. The weapon switch stays free.
  const isModeFixed = CLIENT_OPTION_TABLE.tilesetBackgroundRemovalMode.byTileset.isFixed(path);
  // Its art needs both, one after the other.
  const isPixelHack = isPixelHackTileset(path);
  // A click on the active mode turns removal off, and on the other one replaces it: in mode
  // 'tile', 'tile' gives 'none' and 'solid' gives 'solid'.
  const toggleMode = (wanted: BackgroundRemovalMode) =>
    setTilesetBackgroundRemovalMode(mode === wanted ? 'none' : wanted, path);
  // With isPixelHack, the colour switch shows as on whatever the mode says, and both picker
  // buttons are disabled. Otherwise each of them is enabled only in its own mode.
  return (
    <div className="vrl-tileset-look">
      <LookSwitch
        label={texts.weaponSpriteFlip}
        description={texts.weaponSpriteFlipDescription}
        isOn={isFlipped}
        onClick={() => setDraftWeaponSpriteFlip(!isFlipped, path)}
      />
      <p className="vrl-tileset-manager-text">{texts.backgroundRemovalDescription}</p>
      <LookSwitch
        label={texts.backgroundTileRemoval}
        description={texts.backgroundTileRemovalDescription}
        isOn={mode === 'tile'}
        disabled={isModeFixed}
        onClick={() => toggleMode('tile')}
      >
        <TileButton
          picker="background"
          label={tilePicker.backgroundTitle}
          atlas={atlas}
          tileId={getTilesetOption(options, 'tilesetBackgroundTileId', path)}
          disabled={mode !== 'tile' || isPixelHack}
        />
      </LookSwitch>
      <LookSwitch
        label={texts.solidChromaKey}
        description={texts.solidChromaKeyDescription}
        isOn={mode === 'solid' || isPixelHack}
        disabled={isModeFixed}
        onClick={() => toggleMode('solid')}
      >
        <button
          type="button"
          className="vrl-tile-button"
          aria-haspopup="dialog"
          disabled={mode !== 'solid' || isPixelHack}
          onClick={() => openTilePicker('solid-color')}
        >
          <ColorSwatch colorHex={colorHex} />
          {texts.clickToPickFromAtlas}
        </button>
        <input
          type="text"
          className="vrl-tileset-color"
          aria-label={texts.solidChromaKey}
          readOnly
          value={colorHex}
        />
      </LookSwitch>
    </div>
  );
}

interface LookSwitchProps {
  label: string;
  description: string;
  isOn: boolean;
  /**
   * Locks the switch alone. Controls among the children aren't reached by it and need their own
   * disabled.
   */
  disabled?: boolean;
  /**
   * Gets no new value, so the caller works it out from the present one, as in !isFlipped.
   */
  onClick: () => void;
  /** What is removed; without effect while the switch is off. */
  children?: ReactNode;
}

/**
 * Holds no state: the switch moves only when the caller passes a new isOn. A row is dimmed only if
 * it has children and is off, so the weapon row never is.
 */
function LookSwitch({ label, description, isOn, disabled, onClick, children }: LookSwitchProps) {
  // The row appears several times on a page, so a fixed id would tie each label and note to the
  // first one.
  const id = useId();
  return (
    <div className={`vrl-option-row ${children && !isOn ? 'is-dimmed' : ''}`}>
      <div>
        <label className="vrl-option-label" htmlFor={id}>
          {label}
        </label>
        <small id={`${id}-note`} className="vrl-tileset-note">
          {description}
        </small>
      </div>
      <OptionSwitch
        id={id}
        aria-describedby={`${id}-note`}
        isOn={isOn}
        disabled={disabled}
        onClick={onClick}
      />
      {children && <div className="vrl-tileset-removed">{children}</div>}
    </div>
  );
}
