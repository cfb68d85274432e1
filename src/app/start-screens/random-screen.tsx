/*
 * Asks for the hero's name and nothing else, then leaves the start to the surrounding screen,
 * which gets startRandomGame for it.
 */
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../i18n/locale';
import { appStore } from '../app-state';
import { CharacterScreen, NameField } from './character-screen';
import { startRandomGame } from './game-start';
import { getCharacterPreferences, updateCharacterPreferences } from './start-choices';

/** A name is all that the player gives. */
export function RandomScreen() {
  const { startup } = getLocaleStrings().app.dialogs;
  // The field has no state of its own: what is typed goes to the store and comes back from here.
  const { randomName } = useStore(appStore, getCharacterPreferences);
  return (
    <CharacterScreen step="random" question={startup.enterRandomName} start={startRandomGame}>
      <NameField
        label={startup.name}
        value={randomName}
        onChange={(name) => updateCharacterPreferences({ randomName: name })}
      />
    </CharacterScreen>
  );
}
