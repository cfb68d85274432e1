/*
 * Frames a start screen as a dialog that opens and closes by the app store's current step. Several
 * of them can be mounted at once: they compare their own step with the stored one, so changing the
 * step closes one and opens another.
 */
import type { ReactNode } from 'react';
import { useStore } from 'zustand';
import { getRuntimeDisplayName } from '../../config/runtime-version';
import { appStore, type StartupStep } from '../app-state';
import { AnimatedDialog } from '../dialogs/animated-dialog';
import { useScreenFlags } from '../screen-flags';
import { showPreviousStartScreen } from './start-steps';
import './start-dialog.css';

interface StartDialogProps {
  step: StartupStep;
  question: string;
  className?: string;
  children: ReactNode;
}

/** One of the screens before a game: the build, a question, and what answers it. */
export function StartDialog({ step, question, className = '', children }: StartDialogProps) {
  // Selecting the comparison instead of the step spares a dialog from rendering when the step
  // moves between two other screens.
  const isCurrentStep = useStore(appStore, (state) => state.startupStep === step);
  const hasBeenShown = useStore(appStore, (state) => state.startScreensShownOnce);
  const runtimeVersion = useStore(appStore, (state) => state.selectedRuntimeVersion);
  const { startScreensVisible, updateDialogVisible } = useScreenFlags();
  // The step in the id keeps the label of one mounted dialog from naming another.
  const questionId = `character-setup-question-${step}`;
  // The update dialog only covers the step and doesn't change it, so the same screen returns
  // afterwards.
  const isOpen = startScreensVisible && isCurrentStep && !updateDialogVisible;

  return (
    <AnimatedDialog
      id={`character-setup-dialog-${step}`}
      className={`vrl-dialog vrl-dialog-question vrl-dialog-fixed-actions startup vrl-character-setup-dialog ${className}`}
      aria-labelledby={questionId}
      open={isOpen}
      disableAnimations={!hasBeenShown}
      onEscape={showPreviousStartScreen}
    >
      <header className="vrl-character-setup-heading">
        {step !== 'variant' && (
          <div className="vrl-dialog-context-label vrl-dialog-context-label-startup">
            {getRuntimeDisplayName(runtimeVersion)}
          </div>
        )}
        <h2 id={questionId} className="vrl-question-text">
          {question}
        </h2>
      </header>
      {children}
    </AnimatedDialog>
  );
}
