import { getLocaleStrings } from '../../../i18n/locale';
import type { QuestionActionButton } from '../../../view/interface/game-ui-state';
import { gameUiStore } from '../../../view/interface/game-ui-store';
import type { WorldView } from '../../../view/world-view';
import { AnswerButton } from '../answer-button';

/** Null once the game has gone: the dialog then only fades out, and its buttons do nothing. */
export function getView(): WorldView | null {
  return gameUiStore.getState().engineController;
}

export function cancelQuestion(): void {
  getView()?.cancelActivePrompt();
}

export function chooseQuestionChoice(choice: string): void {
  getView()?.chooseQuestionChoice(choice);
}

/** The cancel button, under every menu and under questions without an answer that declines. */
export function CancelRow({ activeButton }: { activeButton: QuestionActionButton | null }) {
  return (
    <div className="vrl-menu-actions vrl-question-cancel-row">
      <AnswerButton
        kind="cancel"
        className={activeButton === 'cancel' ? 'vrl-action-button-active' : ''}
        onClick={cancelQuestion}
        onFocus={() => getView()?.syncQuestionActionFocus('cancel')}
      >
        {getLocaleStrings().common.cancel}
      </AnswerButton>
    </div>
  );
}
