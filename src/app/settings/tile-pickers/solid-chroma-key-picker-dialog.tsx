import { getLocaleStrings } from '../../../i18n/locale';
import { AnimatedDialog } from '../../dialogs/animated-dialog';
import { handleInfoDialogKeyDown } from '../../dialogs/dialog-keyboard';
import { MobileDialogCloseButton } from '../../dialogs/mobile-dialog-close-button';
import type { LoadedTileAtlas } from '../../tiles/tileset-atlas';
import { AtlasColors } from './atlas-colors';
import { ColorSwatch } from './color-swatch';
import './tile-picker-dialog.css';

interface SolidChromaKeyPickerProps {
  visible: boolean;
  dialogId: string;
  title: string;
  closeLabel: string;
  atlas: LoadedTileAtlas;
  /** Shown while the atlas can't be. */
  statusText: string;
  selectedColorHex: string;
  onSelectColorHex: (color: string) => void;
  onDone: () => void;
}

/** Lets the player pick one colour of an atlas. */
export function SolidChromaKeyPickerDialog(props: SolidChromaKeyPickerProps) {
  const { dialogId, atlas, selectedColorHex, onSelectColorHex, onDone } = props;
  const { app, common } = getLocaleStrings();
  const texts = app.tilePicker;
  return (
    <AnimatedDialog
      id={dialogId}
      className="vrl-dialog vrl-dialog-fixed-actions vrl-dialog-veiled vrl-tile-picker"
      aria-labelledby={`${dialogId}-title`}
      aria-modal
      open={props.visible}
      disableAnimations
      onKeyDown={handleInfoDialogKeyDown}
    >
      <MobileDialogCloseButton label={props.closeLabel} onClose={onDone} />
      <div id={`${dialogId}-title`} className="vrl-options-title">
        {props.title}
      </div>
      <p className="vrl-question-text vrl-tile-picker-note">{texts.solidColorHelper}</p>
      <div className="vrl-tile-picker-selected" role="status">
        <ColorSwatch colorHex={selectedColorHex} />
        <strong>{texts.selectedColor(selectedColorHex.toUpperCase())}</strong>
      </div>
      {atlas.image ? (
        <div className="vrl-atlas-scroller" data-vrl-overflow-glow="">
          <AtlasColors
            key={atlas.image.src}
            atlas={atlas}
            image={atlas.image}
            onSelectColorHex={onSelectColorHex}
          />
        </div>
      ) : (
        <p className="vrl-tile-picker-note">{props.statusText}</p>
      )}
      <div className="vrl-menu-actions">
        <button
          type="button"
          className="vrl-menu-action-button vrl-menu-action-confirm"
          data-vrl-first-focus=""
          onClick={onDone}
        >
          {common.done}
        </button>
      </div>
    </AnimatedDialog>
  );
}
