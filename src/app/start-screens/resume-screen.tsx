/*
 * Shows the saves that can be resumed, in labelled sections, with a button to play and one to
 * delete beside it. The list takes its entries, the loading flag and the error from the app store
 * and keeps no state of its own, so a new read or a deletion shows as soon as the store changes.
 * Playing and deleting are handed to other modules with the whole save entry.
 */
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../i18n/locale';
import { appStore } from '../app-state';
import { ActionButton } from '../dialogs/action-button';
import type { SaveEntry } from '../saves/save-catalogue';
import { deleteSaveWithConfirmation, listResumableSections, readSaveList } from '../saves/save-list';
import { resumeSave } from './game-start';
import { StartDialog } from './start-dialog';
import { showPreviousStartScreen } from './start-steps';
import './resume-screen.css';

/** The saved games of the build. */
export function ResumeScreen() {
  const { app, common } = getLocaleStrings();
  return (
    <StartDialog
      step="resume"
      question={app.dialogs.startup.selectSavedGame}
      className="vrl-character-setup-dialog-resume"
    >
      <div className="vrl-choice-list vrl-choice-list-startup-resume" data-vrl-overflow-glow="">
        <SaveList />
      </div>
      <div className="vrl-menu-actions">
        <ActionButton kind="cancel" onClick={showPreviousStartScreen}>
          {common.back}
        </ActionButton>
      </div>
    </StartDialog>
  );
}

function SaveList() {
  const { saves: texts } = getLocaleStrings().app;
  const saveEntries = useStore(appStore, (state) => state.saveEntries);
  const isLoading = useStore(appStore, (state) => state.saveListLoading);
  const error = useStore(appStore, (state) => state.saveListError);
  const sections = listResumableSections(saveEntries);
  // Searched over all sections together, so that one row at most gets the focus, not one in each
  // section.
  const newest = findNewest(sections.flatMap(({ saves }) => saves));

  // Goes before the other cases: entries or an error that are still in the store stay hidden while
  // the list is read.
  if (isLoading) return <p className="vrl-save-list-note">{texts.loading}</p>;
  // Only a read without an error may claim that there are no saves. After a failed one, the alert
  // and its button stand above whatever sections the store still yields.
  if (error === null && sections.length === 0) {
    return <p className="vrl-save-list-note">{texts.noneFound}</p>;
  }
  return (
    <>
      {error !== null && (
        <div className="vrl-save-list-note" role="alert">
          <p>{texts.unreadable.listNote(error)}</p>
          <ActionButton onClick={() => void readSaveList()}>{texts.tryAgain}</ActionButton>
        </div>
      )}
      {sections.map(({ category, label, saves }) => (
        <section key={category} className="vrl-save-section" aria-label={label}>
          <h3 className="vrl-save-section-label">{label}</h3>
          {saves.map((save) => (
            <SaveRow key={save.key} save={save} isNewest={save === newest} />
          ))}
        </section>
      ))}
    </>
  );
}

/**
 * Gives one of the objects it was given, not a copy, because the rows are compared with it by
 * identity.
 */
function findNewest(saves: readonly SaveEntry[]): SaveEntry | undefined {
  // The sort works on a copy, so the sections keep their order. Of equal times the first in the
  // list wins, and an empty list gives undefined, which matches no row.
  return saves.toSorted((a, b) => b.timestamp.getTime() - a.timestamp.getTime())[0];
}

function SaveRow({ save, isNewest }: { save: SaveEntry; isNewest: boolean }) {
  const { saves: texts } = getLocaleStrings().app;
  // A save without a formatted date is labelled as damaged, but keeps both buttons.
  return (
    <div className="vrl-save-row">
      <button
        type="button"
        className="vrl-choice-button"
        // biome-ignore lint/a11y/noAutofocus: the list comes later than its screen, and anew after each deletion
        autoFocus={isNewest}
        onClick={() => void resumeSave(save)}
      >
        <span className="vrl-save-name">{save.displayName}</span>
        <span className="vrl-save-date">
          {save.dateFormatted ? texts.savedAt(save.dateFormatted) : texts.damaged}
        </span>
      </button>
      <button
        type="button"
        className="delete-button"
        aria-label={`Delete ${save.displayName}`}
        onClick={() => void deleteSaveWithConfirmation(save)}
      >
        X
      </button>
    </div>
  );
}
