/*
 * Shows the menu from which the player goes on to a random hero, a new hero, a saved game, the top
 * scores or the options, or back. It reads the build and the current step from the app store; the
 * buttons call step changes or flows that live elsewhere, and the top scores open for the build
 * selected at that moment.
 */
import { ArrowLeft, Dices, Feather, FolderOpen, SlidersHorizontal, Trophy } from 'lucide-react';
import { useState } from 'react';
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../i18n/locale';
import { appStore } from '../app-state';
import { openTopScores } from '../records/top-scores/top-scores-flow';
import { openResumeScreen } from '../saves/save-list';
import { openOptionsDialog } from '../settings/options-dialog/options-dialog-flow';
import { ChoiceButton } from './choice-button';
import { StartDialog } from './start-dialog';
import { showPreviousStartScreen, showStartScreen } from './start-steps';

/** How to come by a hero. */
export function ChooseScreen() {
  const { app, common } = getLocaleStrings();
  const { startup } = app.dialogs;
  const runtimeVersion = useStore(appStore, (state) => state.selectedRuntimeVersion);
  const step = useStore(appStore, (state) => state.startupStep);
  /** Who comes back from a screen finds the focus on the button that led there. */
  const [lastStep, setLastStep] = useState(step);
  // Setting state while rendering makes React render again at once, and the comparison with
  // lastStep ends that after one round. "choose" is left out so that the step before it is
  // remembered: after "create" and back, lastStep is still "create" and that button gets the
  // focus. This works only while the component stays mounted between steps.
  if (step !== 'choose' && step !== lastStep) setLastStep(step);
  return (
    <StartDialog step="choose" question={startup.chooseSetup}>
      <div className="vrl-choice-list vrl-choice-list-startup-choose" data-vrl-overflow-glow="">
        <ChoiceButton
          icon={Dices}
          label={startup.randomCharacter}
          hasFirstFocus={lastStep === 'random'}
          onClick={() => showStartScreen('random')}
        />
        <ChoiceButton
          icon={Feather}
          label={startup.createCharacter}
          hasFirstFocus={lastStep === 'create'}
          onClick={() => showStartScreen('create')}
        />
        <ChoiceButton
          icon={FolderOpen}
          label={startup.loadGame}
          hasFirstFocus={lastStep === 'resume'}
          onClick={() => void openResumeScreen()}
        />
        <ChoiceButton icon={Trophy} label="Top Scores" onClick={() => void openTopScores(runtimeVersion)} />
        <ChoiceButton icon={SlidersHorizontal} label={startup.options} onClick={openOptionsDialog} />
        <ChoiceButton kind="way-out" icon={ArrowLeft} label={common.back} onClick={showPreviousStartScreen} />
      </div>
    </StartDialog>
  );
}
