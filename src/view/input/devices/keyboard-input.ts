import { getInputReceiver, listInputOwners } from '../input-owner';
import { KEY_RULES, type KeyboardParts } from './keyboard-rules';
import { isAltOrMeta } from './modified-input';

/** Receives every key press while a game runs. */
export class KeyboardInput {
  /** Alt or Meta is down, whatever the following events say. */
  altOrMetaHeld = false;
  /** Who got the key that went down last. While it is held it means nothing to anybody else. */
  private pressedFor: unknown = null;

  constructor(private readonly view: KeyboardParts) {}

  handleKeyDown(event: KeyboardEvent): void {
    if (isAltOrMeta(event)) this.altOrMetaHeld = true;
    const receiver = getInputReceiver(this.view);
    if (event.repeat && receiver !== this.pressedFor) {
      event.preventDefault();
      return;
    }
    const owners = listInputOwners(this.view.inputState);
    const taker = owners.find((owner) => KEY_RULES[owner].some((takeKey) => takeKey(this.view, event)));
    // A command closes what lies over the game, and goes on there.
    if (!event.repeat) this.pressedFor = taker === 'game' ? taker : receiver;
  }

  handleKeyUp(event: KeyboardEvent): void {
    const { key } = event;
    if (isAltOrMeta(event)) this.altOrMetaHeld = false;
    // It would open the menu bar of one browser, and the next key would go there.
    if (key === 'Alt') event.preventDefault();
    this.view.typeAhead.forgetRepeats(key);
  }

  /** Forgets held keys and half-finished input, since the page won't be told when the keys are released. */
  handleWindowBlur(): void {
    this.altOrMetaHeld = false;
    this.view.directionQuestion.clearDirectionPromptOverlayInteraction();
    this.view.commandPrompt.exitMetaCommandMode();
  }
}
