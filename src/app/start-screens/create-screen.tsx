/*
 * Lets the player put a hero together from choices that fit one another. The stored preferences
 * are resolved against the selected build at each render; the fields show the resolved values but
 * write the raw choice back to the preferences, which leads to the next render. The name takes no
 * part in this, and startCreatedGame resolves the same preferences again for itself.
 */
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../i18n/locale';
import { appStore } from '../app-state';
import { getCreateSelection, resolveCharacterCreationSelection } from './character-rules';
import { CharacterScreen, ChoiceField, NameField } from './character-screen';
import { startCreatedGame } from './game-start';
import { getCharacterPreferences, updateCharacterPreferences } from './start-choices';

/** Name, role, race, gender and alignment; each choice leaves only what goes with it. */
export function CreateScreen() {
  const { startup } = getLocaleStrings().app.dialogs;
  const preferences = useStore(appStore, getCharacterPreferences);
  const runtimeVersion = useStore(appStore, (state) => state.selectedRuntimeVersion);
  // A stored choice may not fit the others or the build, so the fields must show `selection` and
  // not `preferences`. The rest of the result holds the option lists, one for each of the four
  // choice fields.
  const { selection, ...options } = resolveCharacterCreationSelection(
    getCreateSelection(preferences),
    runtimeVersion,
  );
  return (
    <CharacterScreen step="create" question={startup.createCharacterPrompt} start={startCreatedGame}>
      <NameField
        label={startup.name}
        value={preferences.createName}
        onChange={(createName) => updateCharacterPreferences({ createName })}
      />
      <ChoiceField
        label={startup.role}
        value={selection.role}
        options={options.roleOptions}
        onChange={(createRole) => updateCharacterPreferences({ createRole })}
      />
      <ChoiceField
        label={startup.race}
        value={selection.race}
        options={options.raceOptions}
        onChange={(createRace) => updateCharacterPreferences({ createRace })}
      />
      <ChoiceField
        label={startup.gender}
        value={selection.gender}
        options={options.genderOptions}
        onChange={(createGender) => updateCharacterPreferences({ createGender })}
      />
      <ChoiceField
        label={startup.alignment}
        value={selection.align}
        options={options.alignOptions}
        onChange={(createAlign) => updateCharacterPreferences({ createAlign })}
      />
    </CharacterScreen>
  );
}
