/*
 * Asks the player for a line of text, or answers the game at once with a line typed ahead.
 * Submitting and cancelling both send first and then hide, which resets the shared flag and the
 * dialog together.
 */
import { getLocaleStrings } from '../../../i18n/locale';
import { RUNTIME_INPUT_TOKENS } from '../../../runtime/protocol';
import type { WorldView } from '../../world-view';

/** The game asks for a line of text. */
export class TextRequest {
  constructor(private readonly view: Pick<WorldView, 'core' | 'inputState' | 'typeAhead' | 'sender'>) {}

  showTextInputRequest(text: string, maxLength = 256, contextMessage = ''): void {
    const { text: typedText, endKey } = this.view.typeAhead.takeLine();
    // Set before the branches: a line typed ahead clears it again within this call, so setting it
    // later would leave it stuck at true.
    this.view.inputState.isTextInputActive = true;
    // With a maxLength of 3, a typed-ahead 'Fido' goes out as 'Fid'; submitTextInput cuts nothing
    // itself.
    if (endKey === 'Enter') this.submitTextInput(typedText.slice(0, maxLength));
    else if (endKey === 'Escape') this.cancelTextInput();
    else {
      this.view.core.uiAdapter.setTextInput({
        text,
        ...(contextMessage.trim() && { contextMessage }),
        ...(typedText && { typedText }),
        maxLength,
        placeholder: getLocaleStrings().app.dialogs.textInput.placeholder,
      });
    }
  }

  hideTextInputRequest(): void {
    if (!this.view.inputState.isTextInputActive) return;
    this.view.inputState.isTextInputActive = false;
    this.view.core.uiAdapter.setTextInput(null);
  }

  submitTextInput(text: string): void {
    this.view.sender.sendInput(RUNTIME_INPUT_TOKENS.textInputPrefix + text);
    this.hideTextInputRequest();
  }

  cancelTextInput(): void {
    this.view.sender.sendInput('Escape');
    this.hideTextInputRequest();
  }
}
