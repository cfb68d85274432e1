import { useStore } from 'zustand';
import { getLocaleStrings } from '../../i18n/locale';
import type { TextInputRequestState } from '../../view/interface/game-ui-state';
import { gameUiStore } from '../../view/interface/game-ui-store';
import { AnimatedDialog } from './animated-dialog';
import { AnswerField } from './answer-field';
import { ControllerHints } from './controller-hints';
import { MobileDialogCloseButton } from './mobile-dialog-close-button';
import './game-dialog-placement.css';
import './text-input-dialog.css';

/** The game asks for a line of text. */
export function TextInputDialog() {
  const request = useStore(gameUiStore, (state) => state.textInput);
  return (
    <AnimatedDialog
      id="text-input-dialog"
      className="vrl-dialog vrl-dialog-text vrl-dialog-below-hero vrl-dialog-fixed-actions vrl-dialog-has-mobile-close"
      aria-labelledby="text-input-question"
      open={request !== null}
    >
      {request && <TextInputContent request={request} />}
    </AnimatedDialog>
  );
}

function TextInputContent({ request }: { request: TextInputRequestState }) {
  const { text, contextMessage, typedText, maxLength, placeholder } = request;
  const { app, common } = getLocaleStrings();
  return (
    <>
      <MobileDialogCloseButton label={app.dialogs.textInput.cancelLabel} onClose={cancelTextInput} />
      {contextMessage && (
        <div className="vrl-text-input-context" role="note">
          <span className="vrl-text-input-context-value">{contextMessage}</span>
        </div>
      )}
      <div id="text-input-question" className="vrl-question-text">
        {text}
      </div>
      <AnswerField
        request={request}
        typedText={typedText}
        label={text}
        placeholder={placeholder}
        maxLength={maxLength}
        onAnswer={submitTextInputAnswer}
        onCancel={cancelTextInput}
      />
      <ControllerHints
        hints={[
          [['confirm'], app.dialogs.textInput.placeholder],
          [['cancel_or_context'], common.cancel],
        ]}
      />
    </>
  );
}

function submitTextInputAnswer(text: string): void {
  gameUiStore.getState().engineController?.submitTextInput(text);
}

function cancelTextInput(): void {
  gameUiStore.getState().engineController?.cancelActivePrompt();
}
