/*
 * Asks the player what to do while the game has files it could not write, and shows a small notice
 * instead once the player has chosen to play on. The failed files come from gameUiStore, the
 * choice is kept in appStore, and the screen flags say whether the dialog shows. Escape and the
 * play-on button set the choice; a click on the notice takes it back.
 */
import { TriangleAlert } from 'lucide-react';
import { useEffect, useState } from 'react';
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../i18n/locale';
import type { UnwrittenFiles } from '../../view/interface/game-ui-state';
import { gameUiStore } from '../../view/interface/game-ui-store';
import { returnToStartScreens } from '../app-handlers';
import { appStore } from '../app-state';
import { useScreenFlags } from '../screen-flags';
import { ActionButton } from './action-button';
import { DecorativeIcon } from './decorative-icon';
import { TitledDialog } from './titled-dialog';
import './unwritten-files-dialog.css';

/** The game's files could not be written. The player makes room and tries again, or plays on with a notice in sight. */
export function UnwrittenFilesDialog() {
  const files = useStore(gameUiStore, (state) => state.unwrittenFiles);
  const { unwrittenFilesVisible } = useScreenFlags();
  const isNoticeVisible = files !== null && !unwrittenFilesVisible;
  const texts = getLocaleStrings().app.dialogs.unwrittenFiles;

  // Once nothing is unwritten the choice to play on is cleared, so a later failure does not meet
  // an old answer.
  useEffect(() => {
    if (!files) {
      setPlaysOn(false);
      return;
    }
    // The browser then asks before it closes the page.
    const warn = (event: Event) => event.preventDefault();
    window.addEventListener('beforeunload', warn);
    // Runs before the effect for the next files and on unmount, so listeners do not pile up over
    // repeated failures.
    return () => window.removeEventListener('beforeunload', warn);
  }, [files]);

  return (
    <>
      {isNoticeVisible && (
        <button type="button" className="vrl-unwritten-notice" onClick={() => setPlaysOn(false)}>
          <DecorativeIcon icon={TriangleAlert} size={16} />
          {texts.notice}
        </button>
      )}
      <TitledDialog
        id="unwritten-files-dialog"
        className="vrl-dialog-question"
        role="alertdialog"
        title={texts.title}
        open={unwrittenFilesVisible}
        onEscape={() => setPlaysOn(true)}
      >
        {files && <Content files={files} />}
      </TitledDialog>
    </>
  );
}

/** When the game has ended, the dialog stays. */
function setPlaysOn(playsOnUnwritten: boolean): void {
  appStore.setState({ playsOnUnwritten });
}

function Content({ files }: { files: UnwrittenFiles }) {
  const texts = getLocaleStrings().app.dialogs.unwrittenFiles;
  /** Each failed attempt is told anew, so these are the ones before the attempt that still runs. */
  const [triedFiles, setTriedFiles] = useState<UnwrittenFiles | null>(null);
  // Compares by identity: the click stores the current object, and a new failure brings another
  // one, which makes the button usable again. The initial null never matches, because the parent
  // draws this only with files.
  const isTrying = triedFiles === files;
  const tryAgain = () => {
    // The button is only marked with aria-disabled, which does not stop clicks, so a second one is
    // turned away here.
    if (isTrying) return;
    setTriedFiles(files);
    gameUiStore.getState().engineController?.retryFileWrite();
  };
  return (
    <>
      <p className="vrl-question-text">
        {files.isStorageFull ? texts.storageFull : texts.otherReason(files.reason)} {texts.stillInMemory}
      </p>
      <div className="vrl-menu-actions">
        <ActionButton kind="confirm" aria-disabled={isTrying} onClick={tryAgain}>
          {isTrying ? texts.trying : texts.tryAgain}
        </ActionButton>
        {files.hasGameEnded ? (
          <ActionButton kind="destructive" onClick={returnToStartScreens}>
            {texts.leaveWithoutSaving}
          </ActionButton>
        ) : (
          <ActionButton onClick={() => setPlaysOn(true)}>{texts.playOn}</ActionButton>
        )}
      </div>
    </>
  );
}
