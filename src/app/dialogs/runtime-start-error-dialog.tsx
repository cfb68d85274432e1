/*
 * Builds an alert dialog from the stored failure, or from a substitute made of recent messages
 * when none is stored. The failure's kind selects the title and explanation, the buttons that lead
 * on, and what closing does. Whether the dialog is open comes from a separate screen flag, so a
 * failure is worked out on each render, even while nothing is shown.
 */
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../i18n/locale';
import type { GameFailure } from '../../view/interface/game-ui-state';
import { gameUiStore } from '../../view/interface/game-ui-store';
import { returnToStartScreens, startGameAgain } from '../app-handlers';
import { openResumeScreen } from '../saves/save-list';
import { useScreenFlags } from '../screen-flags';
import { ActionButton } from './action-button';
import { TitledDialog } from './titled-dialog';
import './runtime-start-error-dialog.css';

/** The game did not start, or broke down. Says why and what can be done. */
export function RuntimeStartErrorDialog() {
  const { app, common } = getLocaleStrings();
  const { runtimeStartError, gameFailure } = app.dialogs;
  const { runtimeStartErrorVisible } = useScreenFlags();
  const failure = useShownFailure();
  const { title, explanation } = gameFailure.failures[failure.kind];
  // This one is about a game that was left already, and the next may have begun.
  const isOfFormerGame = failure.kind === 'left_unwritten';
  // Shared by the dialog's own close and the last button, so that both do the same. Forgetting
  // only clears the store and leaves the present screen alone.
  const close = isOfFormerGame ? forgetFailure : returnToStartScreens;
  return (
    <TitledDialog
      id="runtime-start-error-dialog"
      className="vrl-dialog-question vrl-dialog-has-mobile-close vrl-dialog-runtime-start-error"
      role="alertdialog"
      title={title}
      closeLabel={isOfFormerGame ? common.close : runtimeStartError.closeLabel}
      open={runtimeStartErrorVisible}
      onClose={close}
    >
      <p className="vrl-runtime-start-error-copy">{explanation}</p>
      {failure.reason && <p className="vrl-runtime-start-error-copy">{gameFailure.reason(failure.reason)}</p>}
      <div className="vrl-menu-actions">
        <WayOn failure={failure} />
        <ActionButton onClick={close}>
          {isOfFormerGame ? common.close : runtimeStartError.returnToMainMenu}
        </ActionButton>
      </div>
    </TitledDialog>
  );
}

/** Where nobody has said what failed, the last message tells it. */
function useShownFailure(): GameFailure {
  const failure = useStore(gameUiStore, (state) => state.gameFailure);
  // With no messages yet, index 0 is undefined, and so is the result. The selectors give plain
  // strings, so only a changed text renders the dialog again.
  const lastMessage = useStore(gameUiStore, (state) => state.gameMessages[0]?.trim());
  const statusText = useStore(gameUiStore, (state) => state.statusText.trim());
  const { runtimeStoppedBeforeStartup } = getLocaleStrings().app.update;
  // The `||` also passes over empty strings: no message and a blank status text end at the
  // localized sentence.
  return failure ?? { kind: 'not_started', reason: lastMessage || statusText || runtimeStoppedBeforeStartup };
}

/** The answers that lead on rather than back. */
function WayOn({ failure: { kind, heroName } }: { failure: GameFailure }) {
  const texts = getLocaleStrings().app.dialogs.gameFailure;
  // The order counts, because the first entry becomes the confirm button. For storage_refused that
  // is trying again, with playing without saving second.
  const answers: [label: string, act: () => void][] = [];
  if (kind === 'crashed') {
    // A crash without a hero's name adds nothing here, which leaves only the button back to the
    // main menu.
    if (heroName) {
      const checkpoint = { mode: 'resume', resumeCategory: 'autosave', name: heroName } as const;
      answers.push([texts.continueFromCheckpoint, () => startGameAgain(checkpoint)]);
    }
  } else if (kind === 'save_damaged') {
    answers.push([texts.backToSaves, returnToSaves]);
  } else if (kind === 'page_outdated') {
    answers.push([texts.reloadPage, () => location.reload()]);
  } else if (kind !== 'left_unwritten') {
    // Stands here bare because the buttons call act() without arguments; otherwise the click event
    // would arrive as the options.
    answers.push([texts.tryAgain, startGameAgain]);
  }
  if (kind === 'storage_refused') {
    answers.push([texts.playWithoutSaving, () => startGameAgain({ playsWithoutStorage: true })]);
  }
  return answers.map(([label, act], index) => (
    <ActionButton key={label} kind={index === 0 ? 'confirm' : undefined} onClick={() => act()}>
      {label}
    </ActionButton>
  ));
}

function forgetFailure(): void {
  gameUiStore.getState().setGameFailure(null);
}

/**
 * The start screens come first, and the list of saves opens on top of them.
 */
function returnToSaves(): void {
  returnToStartScreens();
  void openResumeScreen();
}
