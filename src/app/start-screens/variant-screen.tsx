import { LogOut } from 'lucide-react';
import { getLocaleStrings } from '../../i18n/locale';
import { quitApplication } from '../host-application';
import { ChoiceButton } from './choice-button';
import { selectRuntimeVersion } from './start-choices';
import { StartDialog } from './start-dialog';

/** Which NetHack to play. */
export function VariantScreen() {
  const { startup } = getLocaleStrings().app.dialogs;
  return (
    <StartDialog step="variant" question={startup.chooseVariant}>
      <div className="vrl-choice-list vrl-choice-list-startup-choose" data-vrl-overflow-glow="">
        <ChoiceButton kind="build" label="NetHack 5.0" onClick={() => selectRuntimeVersion('5.0')} />
        <ChoiceButton kind="build" label="NetHack 3.6.7" onClick={() => selectRuntimeVersion('3.6.7')} />
        <ChoiceButton kind="build" label="SLASH'EM" onClick={() => selectRuntimeVersion('slashem')} />
        <ChoiceButton
          kind="way-out"
          icon={LogOut}
          label={startup.quitGame}
          onClick={() => void quitApplication()}
        />
      </div>
    </StartDialog>
  );
}
