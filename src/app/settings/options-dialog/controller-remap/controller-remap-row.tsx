/*
 * Draws an option row whose button opens the controller remap dialog.
 */
import { getLocaleStrings } from '../../../../i18n/locale';
import { ActionButton } from '../../../dialogs/action-button';
import { openControllerRemapDialog } from './binding-capture';

/** Leads from the options to the inputs of the pad. */
export function ControllerRemapRow() {
  // Title and hint are the same texts that the dialog itself shows, so new wording for one has to
  // suit the other.
  const { buttons, controllerRemap } = getLocaleStrings().app.dialogs.clientOptions;
  return (
    <div className="vrl-option-row">
      <div>
        <div className="vrl-option-label">{controllerRemap.title}</div>
        <div className="vrl-option-description">{controllerRemap.hint}</div>
      </div>
      <ActionButton onClick={openControllerRemapDialog}>{buttons.remapController}</ActionButton>
    </div>
  );
}
