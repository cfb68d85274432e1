/*
 * Draws a dialog that shows the selected colour and, below it, the colours of an atlas to choose
 * from. The colour comes in as a prop and a choice goes out through onSelectColorHex, so no
 * selection is held here and a new one shows once the caller renders again. Until the atlas has an
 * image, the status text stands in place of the colours.
 */
import { getLocaleStrings } from '../../../i18n/locale';
import { ActionButton } from '../../dialogs/action-button';
import { TitledDialog } from '../../dialogs/titled-dialog';
import { AtlasColors } from './atlas-colors';
import { ColorSwatch } from './color-swatch';
import type { AtlasPickerProps } from './tile-picker-dialog';
import './tile-picker-dialog.css';

interface SolidChromaKeyPickerProps extends AtlasPickerProps {
  selectedColorHex: string;
  /**
   * Goes straight to AtlasColors. onDone carries no colour, so a choice has to be taken over here
   * and not when the dialog closes.
   */
  onSelectColorHex: (color: string) => void;
}

/** Lets the player pick one colour of an atlas. */
export function SolidChromaKeyPickerDialog(props: SolidChromaKeyPickerProps) {
  // onDone serves both the Done button and the dialog's own onClose, so the two ways out have the
  // same effect.
  const { atlas, selectedColorHex, onSelectColorHex, onDone } = props;
  const { app, common } = getLocaleStrings();
  const texts = app.tilePicker;
  return (
    <TitledDialog
      id={props.dialogId}
      className="vrl-tile-picker"
      title={props.title}
      closeLabel={props.closeLabel}
      open={props.visible}
      disableAnimations
      onClose={onDone}
    >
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
        <ActionButton kind="confirm" data-vrl-first-focus="" onClick={onDone}>
          {common.done}
        </ActionButton>
      </div>
    </TitledDialog>
  );
}
