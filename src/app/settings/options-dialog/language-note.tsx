import { useStore } from 'zustand';
import { getCurrentLocale, getLocaleStrings } from '../../../i18n/locale';
import { appStore } from '../../app-state';

/** A running game keeps its language, because the page has to reload for another one. */
export function LanguageNote() {
  const isDelayed = useStore(
    appStore,
    (state) =>
      state.characterCreationConfig !== null && state.draftClientOptions.locale !== getCurrentLocale(),
  );
  if (!isDelayed) return null;
  return (
    <p className="vrl-option-note" role="status">
      {getLocaleStrings().app.dialogs.clientOptions.hints.languageAfterGame}
    </p>
  );
}
