/*
 * Draws the pause menu and, in the same dialog, the question whether to save before leaving. Two
 * flags of appStore choose what shows: one opens the dialog, the other swaps the entries for the
 * question. The only state kept here remembers that the question was shown, so that the focus can
 * return to the button that led to it. Whether the hero can be stored decides the way out: with
 * storage, the exit to the main menu leads to the save question; without it, exit and quit both go
 * through giveUpHero.
 */
import { DoorOpen, Play, Power, Save, SlidersHorizontal } from 'lucide-react';
import { useState } from 'react';
import { useStore } from 'zustand';
import { getRuntimeDisplayName } from '../../config/runtime-version';
import { getLocaleStrings } from '../../i18n/locale';
import {
  askToSaveBeforeExit,
  closePauseMenu,
  giveUpHero,
  returnToStartScreens,
  saveGame,
} from '../app-handlers';
import { appStore, getActiveRuntimeVersion } from '../app-state';
import { quitApplication } from '../host-application';
import { openOptionsDialog } from '../settings/options-dialog/options-dialog-flow';
import { ChoiceButton } from '../start-screens/choice-button';
import { ActionButton } from './action-button';
import { AnimatedDialog } from './animated-dialog';
import './pause-menu.css';

export function PauseMenu() {
  const isOpen = useStore(appStore, (state) => state.pauseMenuOpen);
  const asksToSave = useStore(appStore, (state) => state.pauseExitConfirmationOpen);
  /** Who then stays finds the focus on the button that led to the question. */
  const [hasAsked, setHasAsked] = useState(false);
  // Set while drawing, so that the entries never appear with the old value. It turns true with the
  // question, stays true after a cancel because the menu is still open, and falls back to false
  // when the menu closes. After each change both sides agree, so the extra render happens once and
  // doesn't loop.
  if (hasAsked !== (isOpen && (hasAsked || asksToSave))) setHasAsked(!hasAsked);
  return (
    <AnimatedDialog
      id="pause-menu-dialog"
      className="vrl-dialog vrl-dialog-question vrl-dialog-fixed-actions vrl-dialog-veiled"
      aria-labelledby="pause-menu-title"
      aria-modal
      open={isOpen}
      onEscape={asksToSave ? () => askToSaveBeforeExit(false) : closePauseMenu}
    >
      {asksToSave ? <SaveQuestion /> : <MenuEntries isBackFromExit={hasAsked} />}
    </AnimatedDialog>
  );
}

function MenuEntries({ isBackFromExit }: { isBackFromExit: boolean }) {
  const texts = getLocaleStrings().app.dialogs.pauseMenu;
  const runtimeVersion = useStore(appStore, getActiveRuntimeVersion);
  // Without a running game there is no config, and the missing value counts as being able to save.
  const canSave = useStore(appStore, (state) => !state.characterCreationConfig?.playsWithoutStorage);
  const quit = async () => {
    // With storage giveUpHero isn't called at all; without it, a refusal resolves to something
    // falsy and the application stays open.
    if (canSave || (await giveUpHero())) await quitApplication();
  };
  return (
    <>
      <div id="pause-menu-title" className="vrl-options-title vrl-pause-menu-title">
        <span className="vrl-dialog-context-label">{getRuntimeDisplayName(runtimeVersion)}</span>
        <span className="vrl-pause-menu-title-separator" aria-hidden>
          —
        </span>
        <span className="vrl-pause-menu-title-text">{texts.title}</span>
      </div>
      <div className="vrl-choice-list" data-vrl-overflow-glow="">
        <ChoiceButton icon={Play} label={texts.resume} onClick={closePauseMenu} />
        <ChoiceButton icon={SlidersHorizontal} label={texts.options} onClick={openOptionsDialog} />
        {canSave && <ChoiceButton icon={Save} label={texts.saveGame} onClick={() => saveGame()} />}
        <ChoiceButton
          icon={DoorOpen}
          label={texts.exitToMainMenu}
          hasFirstFocus={isBackFromExit}
          onClick={() => (canSave ? askToSaveBeforeExit(true) : giveUpHero())}
        />
        <ChoiceButton icon={Power} label={texts.quitGame} onClick={quit} />
      </div>
    </>
  );
}

/**
 * Takes the place of the entries and reuses their title id, so the dialog's aria-labelledby finds
 * a label in either state. Only one of the two may be drawn at a time. Cancel does the same as
 * Escape does here: it goes back to the entries and leaves the menu open.
 */
function SaveQuestion() {
  const { app, common } = getLocaleStrings();
  return (
    <>
      <div id="pause-menu-title" className="vrl-question-text">
        {app.dialogs.pauseMenu.saveBeforeQuit}
      </div>
      <div className="vrl-menu-actions">
        <ActionButton kind="confirm" onClick={() => saveGame({ isConfirmed: true })}>
          {common.yes}
        </ActionButton>
        <ActionButton onClick={returnToStartScreens}>{common.no}</ActionButton>
        <ActionButton kind="cancel" onClick={() => askToSaveBeforeExit(false)}>
          {common.cancel}
        </ActionButton>
      </div>
    </>
  );
}
