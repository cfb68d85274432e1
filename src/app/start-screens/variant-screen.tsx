/*
 * Offers the builds as buttons, with a way to quit below them. Choosing one stores it, fills in
 * the hero's name where it has none and moves on to the next step, which closes this dialog.
 */
import { LogOut, Save } from 'lucide-react';
import { useStore } from 'zustand';
import { isSmallDungeon, type RuntimeVersion } from '../../config/runtime-version';
import { getLocaleStrings } from '../../i18n/locale';
import { appStore } from '../app-state';
import { quitApplication } from '../host-application';
import { ChoiceButton } from './choice-button';
import { FalseColoursNote } from './false-colours-note';
import { selectRuntimeVersion } from './start-choices';
import { StartDialog } from './start-dialog';
import { StartNote } from './start-note';

/**
 * The buttons appear in this order. The labels are names and therefore don't come from the
 * locale's texts.
 */
const BUILDS: ReadonlyArray<readonly [RuntimeVersion, label: string]> = [
  ['5.0', 'NetHack 5.0'],
  ['3.6.7', 'NetHack 3.6.7'],
  ['slashem', "SLASH'EM"],
];

/** Which NetHack to play. Whoever only presses Enter plays the last build again, at first the default one. */
export function VariantScreen() {
  const { startup } = getLocaleStrings().app.dialogs;
  // Set again after a reload that followed a saved game. Moving to another step clears it, so the
  // note is gone when the player comes back.
  const hasSavedGame = useStore(appStore, (state) => state.hasSavedGame);
  // Its button gets the first focus; a version that isn't in the list would leave all of them
  // without it.
  const lastVersion = useStore(appStore, (state) => state.selectedRuntimeVersion);
  return (
    <StartDialog step="variant" question={startup.chooseVariant}>
      {hasSavedGame && <StartNote icon={Save} text={startup.gameSaved} />}
      <FalseColoursNote />
      <div className="vrl-choice-list vrl-choice-list-startup-choose" data-vrl-overflow-glow="">
        {BUILDS.map(([version, label]) => (
          <ChoiceButton
            key={version}
            kind="build"
            label={label}
            note={isSmallDungeon(version) ? startup.smallDungeon(label) : undefined}
            hasFirstFocus={version === lastVersion}
            onClick={() => selectRuntimeVersion(version)}
          />
        ))}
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
