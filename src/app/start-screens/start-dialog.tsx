import { type ReactNode, useEffect } from 'react';
import { useStore } from 'zustand';
import { COARSE_POINTER_QUERY, matchesMediaQuery } from '../../config/device';
import { getRuntimeDisplayName } from '../../config/runtime-version';
import { appStore, type StartupStep } from '../app-state';
import { AnimatedDialog } from '../dialogs/animated-dialog';
import { useDialogKeyboard } from '../dialogs/dialog-keyboard';
import { focusTopmostOverlay } from '../dialogs/overlay-focus';
import { useScreenFlags } from '../screen-flags';
import './start-dialog.css';

interface StartDialogProps {
  step: StartupStep;
  question: string;
  className?: string;
  children: ReactNode;
}

/** The button that led to the dialog is gone; without a new focus the keys would reach nothing. */
export function useStartDialogFocus(isOpen: boolean): void {
  useEffect(() => {
    // On a touch screen a focused field would call up the keyboard.
    if (isOpen && !matchesMediaQuery(COARSE_POINTER_QUERY)) focusTopmostOverlay();
  }, [isOpen]);
}

/** One of the screens before a game: the build, a question, and what answers it. */
export function StartDialog({ step, question, className = '', children }: StartDialogProps) {
  const isCurrentStep = useStore(appStore, (state) => state.startupStep === step);
  const hasBeenShown = useStore(appStore, (state) => state.startScreensShownOnce);
  const runtimeVersion = useStore(appStore, (state) => state.selectedRuntimeVersion);
  const { startScreensVisible, updateDialogVisible } = useScreenFlags();
  const keyboard = useDialogKeyboard();
  const questionId = `character-setup-question-${step}`;
  const isOpen = startScreensVisible && isCurrentStep && !updateDialogVisible;
  useStartDialogFocus(isOpen);

  return (
    <AnimatedDialog
      id={`character-setup-dialog-${step}`}
      className={`vrl-dialog vrl-dialog-question vrl-dialog-fixed-actions startup vrl-character-setup-dialog ${className}`}
      aria-labelledby={questionId}
      open={isOpen}
      disableAnimations={!hasBeenShown}
      {...keyboard}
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
