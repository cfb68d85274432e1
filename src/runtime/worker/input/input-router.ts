/*
 * Turns what the player types or clicks into answers, cancellations or queued input for one game
 * session. A string passes probes, cancelling steps and token tests in turn, and what is left goes
 * on as a key; a sequence is first tried as an extended command and otherwise takes the same path
 * string by string. Clicks have their own path, filtered by button and by a short time window.
 * Prompts and menus live in the session's parts, where the router reads and changes them.
 */
import { RUNTIME_INPUT_TOKENS } from '../../protocol';
import { isGameOverPossessionsIdentifyQuestion, normalizeQuestionText } from '../../question-texts';
import { truncatedOrNull } from '../game/runtime-numbers';
import type { LocalNetHackSession } from '../local-nethack-session';
import type { MapPosition } from '../map/player-tile-refresh';
import { extractExtendedCommandSubmission } from './extended-command-names';
import {
  beginsWithToken,
  getControlCode,
  getModifiedCharacter,
  getMovementStep,
  getTextInput,
  isCtrlInput,
  isLiteralTextInput,
  isMetaInput,
  isTextInputCommand,
  isUnusedKey,
} from './input-tokens';
import { normalizeInputKey } from './key-codes';
import type { InputTokenSource } from './runtime-input-broker';

const PRIMARY_BUTTON = 0;
const SECONDARY_BUTTON = 2;

/** Decides for every input of the player what it answers, cancels or becomes. */
export class InputRouter {
  /** What the game is told of a click's button. */
  readonly mouseClickPrimaryMod = 1;
  readonly mouseClickSecondaryMod = 2;
  /** The pause of each travel step, ms. */
  readonly travelSpeedDelayMs = 60;
  /** Added to the pause for the time in which clicks don't move, ms. */
  readonly travelClickMoveBlockExtraMs = 5;
  /** Until then (ms since 1970) a primary click would only queue another move. */
  clickMoveBlockedUntilMs = 0;

  constructor(private readonly session: LocalNetHackSession) {}

  sendInput(input: string): void {
    this.handleClientInput(input);
  }

  sendInputSequence(inputs: string[]): void {
    this.handleClientInputSequence(inputs);
  }

  sendMouseInput(x: number, y: number, button: number): void {
    this.handleClientMouseInput(x, y, button);
  }

  // --- keys, texts and tokens

  /** The order of these steps matters: the first ones cancel something and let the input go on. */
  handleClientInput(input: string, source: InputTokenSource = 'user'): void {
    if (this.session.isClosed || typeof input !== 'string' || input === '') return;
    // Probes return before the cancelling steps below are reached, so those steps don't close a
    // cursor prompt, a menu or a text request for a mere probe.
    if (this.beginContextualProbe(input)) return;
    this.logInput(input, source);
    // Stands after the log but before the cancels: F5 or 'é' is recorded and then changes nothing,
    // so an open prompt survives a stray key.
    if (isUnusedKey(input)) return;
    // The Escape for a cursor prompt has to be queued before the input itself, or the prompt would
    // read the command's key.
    this.leaveCursorPrompt(input);
    this.session.inventoryActions.expireBeforeInput(input, source);
    if (this.session.position.isDirectionalMovementInput(input)) this.cancelTypedPromptsForMove(input);
    if (!this.takeTokenOrText(input, source)) this.handleKey(normalizeInputKey(input), source);
  }

  /** False for a key of the game. */
  private takeTokenOrText(input: string, source: InputTokenSource): boolean {
    // The tests run from the specific to the general. A Meta or Ctrl prefix with nothing after it
    // fails its own test and the one for literal text, and so ends in the last branch, where
    // beginsWithToken makes the result true and the input is dropped.
    const { commands, inventoryActions, menuSelection, textInput } = this.session;
    if (commands.tryConsumePendingExtendedCommandInput(input)) return true;
    if (isTextInputCommand(input)) textInput.handleTextInputResponse(getTextInput(input), source);
    else if (inventoryActions.armInventoryContextSelectionFromInput(input))
      inventoryActions.applyToOpenMenu(source);
    else if (isMetaInput(input)) commands.handleMetaKey(getModifiedCharacter(input));
    else if (isCtrlInput(input)) this.sendControlKey(getModifiedCharacter(input));
    else if (isLiteralTextInput(input)) textInput.handleTextInputResponse(input, source);
    // A stale or malformed token is dropped: it is no text that anybody has typed.
    else return menuSelection.handleMenuSelectionToken(input, source) || beginsWithToken(input);
    return true;
  }

  private handleKey(key: string, source: InputTokenSource): void {
    // Comes before the menu step, which may take the key and return, so that a refusal is noted in
    // either case.
    this.noteDeclinedPossessions(key);
    if (this.session.menuSelection.handleMenuKey(key, source)) return;
    // Both arming steps precede the enqueue, so their effect is in place by the time the key is
    // handed over.
    this.armFarLookForCursorPrompt(key);
    this.armPlayerTileRefresh(key);
    this.session.input.enqueueInputKeys([key], source);
  }

  handleClientInputSequence(inputs: readonly string[]): void {
    if (this.session.isClosed || !Array.isArray(inputs)) return;
    const keys = inputs.filter((input) => typeof input === 'string' && input !== '');
    if (keys.length === 0) return;
    console.log('Received client input sequence:', keys);

    const { commands } = this.session;
    const command = extractExtendedCommandSubmission(keys);
    // A request that already waits for a command name is offered the command first; only if that
    // fails is a new submission queued. If neither accepts it, the sequence is played as single
    // inputs.
    if (command !== null) {
      if (commands.resolvePendingExtendedCommandRequestFromText(command)) return;
      if (commands.queueExtendedCommandSubmission(command, 'synthetic')) return;
    }
    for (const key of keys) this.handleClientInput(key, 'synthetic');
  }

  /**
   * True means that the input was a probe and is finished. The whole string must equal the token;
   * with anything appended it goes on to the later steps, where beginsWithToken keeps it from
   * becoming a key.
   */
  private beginContextualProbe(input: string): boolean {
    if (input === RUNTIME_INPUT_TOKENS.contextualGlanceProbePrefix) {
      this.session.input.beginContextualGlance();
      return true;
    }
    if (input === RUNTIME_INPUT_TOKENS.contextualLookInfoProbePrefix) {
      this.session.input.beginContextualLookInfo();
      return true;
    }
    return false;
  }

  private logInput(input: string, source: InputTokenSource): void {
    const { commands, input: requests, menuSelection, textInput } = this.session;
    console.log('Received client input:', input, {
      source,
      awaitingQuestionInput: requests.awaitingQuestionInput,
      queuedTextAnswers: textInput.pendingTextResponses.length,
      activeRequest: requests.activeInputRequest?.kind ?? null,
      hasExtendedCommandRequest: commands.pendingExtendedCommandRequest !== null,
      hasMenuRequest: menuSelection.pendingMenuSelection !== null,
      hasTextRequest: textInput.pendingTextRequest !== null,
      isInMultiPickup: menuSelection.isInMultiPickup,
    });
  }

  /** A command that the cursor prompt can't take ends it first; the game reads the command next. */
  private leaveCursorPrompt(input: string): void {
    const { input: requests, position } = this.session;
    const isInCursorPrompt = position.positionInputActive || position.isFarLookPositionRequest();
    if (requests.activeInputRequest?.kind !== 'position' || !isInCursorPrompt) return;
    if (this.isPositionRequestContinuationInput(input)) return;
    console.log('Cancelling active position request before command input', input);
    requests.enqueueInputKeys(['Escape'], 'system', ['position']);
  }

  /**
   * True when the cursor prompt can take the input itself. Escape belongs here so that the
   * player's own Escape isn't preceded by another one from leaveCursorPrompt. The travel keys
   * count only while the request stems from travel.
   */
  isPositionRequestContinuationInput(input: string): boolean {
    const { position } = this.session;
    const key = normalizeInputKey(input);
    if (key === '') return false;
    if (position.isTravelPositionOrigin() && position.isTravelPositionRequestInput(key)) return true;
    return position.isFarLookContinuationInput(key) || key === 'Escape' || key === 'Enter';
  }

  private cancelTypedPromptsForMove(input: string): void {
    const { menuSelection, input: requests, textInput } = this.session;
    // The menu is spared while a question awaits its answer, since the key may then be meant for
    // the question.
    const hasOpenMenu = menuSelection.pendingMenuSelection !== null && menuSelection.isInMultiPickup;
    if (hasOpenMenu && !requests.awaitingQuestionInput) {
      console.log('Cancelling pending multi-pickup selection due directional input', input);
      menuSelection.resolveMenuSelection(-1);
    }
    if (textInput.pendingTextRequest) {
      console.log('Cancelling pending text request due directional input', input);
      textInput.cancelTextRequest();
    }
  }

  /**
   * Ctrl keeps the low five bits of an ASCII code: 'd' is 100, and 100 & 31 gives 4. A space gives
   * 0, as does a character outside ASCII, and such input is dropped so that no null character is
   * queued.
   */
  private sendControlKey(character: string): void {
    const code = getControlCode(character);
    if (code > 0) this.session.input.enqueueInputKeys([String.fromCharCode(code)], 'ctrl');
  }

  /** Whoever declines to see the possessions gets no inventory to answer. */
  private noteDeclinedPossessions(key: string): void {
    const { gameOver, prompts } = this.session;
    if (!gameOver.pendingGameOverPossessionsInventoryFlow) return;
    if (!isGameOverPossessionsIdentifyQuestion(prompts.lastQuestionText)) return;
    if (normalizeQuestionText(key) !== 'y') gameOver.setPossessionsInventoryFlow(false);
  }

  /**
   * While a question waits, 'y' arms the far look, and every answer, 'y' or not, clears the
   * pending flag. A later 'y' therefore doesn't arm it again unless the flag has been set anew.
   */
  private armFarLookForCursorPrompt(key: string): void {
    const { input, position } = this.session;
    if (!input.awaitingQuestionInput || !position.pendingLegacySlashEmCursorPromptFarLook) return;
    if (normalizeQuestionText(key) === 'y') {
      console.log('Arming far-look mode for legacy Slash\'EM cursor prompt on answered "y"');
      position.armFarLook('legacy_cursor_prompt', true);
    }
    position.setPendingLegacySlashEmCursorPromptFarLook(false);
  }

  /**
   * Prepares the refresh of a tile that the key may change: by answering a yes/no question,
   * picking up at the hero's cell or stepping onto loot. The tests are independent, so an earlier
   * one doesn't stop the later ones.
   */
  private armPlayerTileRefresh(key: string): void {
    const { input, playerTile, position, prompts } = this.session;
    if (input.awaitingQuestionInput && prompts.activeYnPrompt) {
      playerTile.armPendingPostActionPlayerTileRefreshForAnsweredYnQuestion(
        prompts.lastQuestionText ?? '',
        key,
      );
    }
    if (key === ',') {
      const context = 'for explicit pickup input "," on current player tile';
      playerTile.maybeArmPendingPostActionPlayerTileRefreshForCurrentPlayerLoot(context);
    }
    const target = position.isDirectionalMovementInput(key)
      ? this.resolveMovementTargetPositionFromInput(key)
      : null;
    if (!target) return;
    const context = `for keyboard movement intent "${key}" onto (${target.x}, ${target.y})`;
    playerTile.maybeArmPendingPostActionPlayerTileRefreshForLootMoveTarget(target.x, target.y, context);
  }

  /** The cell to which a movement key leads from the hero's. */
  resolveMovementTargetPositionFromInput(input: string): MapPosition | null {
    const step = getMovementStep(normalizeInputKey(input));
    const hero = this.getPlayerCell();
    // With the hero at (10, 5) and a step of dx 1, dy -1 the target is (11, 4). The bounds of the
    // map aren't checked here.
    return step && hero ? { x: hero.x + step.dx, y: hero.y + step.dy } : null;
  }

  private getPlayerCell(): MapPosition | null {
    const { playerPosition } = this.session.callbacks;
    const x = truncatedOrNull(playerPosition?.x);
    const y = truncatedOrNull(playerPosition?.y);
    // Compares with null instead of testing for falsy values, because 0 is a usable number; one
    // missing coordinate makes the whole cell unknown.
    return x === null || y === null ? null : { x, y };
  }

  // --- clicks on the map

  handleClientMouseInput(
    clickedX: number,
    clickedY: number,
    clickedButton: number,
    source: InputTokenSource = 'user',
  ): void {
    if (this.session.isClosed) return;
    const x = truncatedOrNull(clickedX);
    const y = truncatedOrNull(clickedY);
    const button = truncatedOrNull(clickedButton);
    const mod = this.resolveMouseClickMod(button);
    if (x === null || y === null || mod === null) return;

    const click = `button=${button} tile=(${x}, ${y})`;
    // Checked before the prompts are cancelled, so a discarded click leaves them open. Secondary
    // clicks pass during the window.
    if (button === PRIMARY_BUTTON && this.isClickMoveBlocked()) {
      console.log(`Discarding click-move during travel overlap window: ${click}`);
      return;
    }
    console.log(`Received client mouse input: ${click} mod=${mod}`);
    this.cancelTypedPromptsForClick(source);
    if (button === PRIMARY_BUTTON) this.prepareMoveByClick(x, y);
    this.session.input.enqueueMouseInput(x, y, mod, source);
  }

  resolveMouseClickMod(button: number | null): number | null {
    if (button === PRIMARY_BUTTON) return this.mouseClickPrimaryMod;
    return button === SECONDARY_BUTTON ? this.mouseClickSecondaryMod : null;
  }

  /**
   * Unlike a directional key, a click also ends a pending extended command, and it cancels a
   * multi-pickup menu even while a question waits. Only a click of source 'user' drops a pending
   * inventory choice; a synthetic one leaves it.
   */
  private cancelTypedPromptsForClick(source: InputTokenSource): void {
    const { commands, inventoryActions, menuSelection, textInput } = this.session;
    if (commands.pendingExtendedCommandRequest) {
      console.log('Cancelling pending extended-command request due mouse input');
      commands.resolvePendingExtendedCommandRequest(-1);
    }
    if (menuSelection.pendingMenuSelection && menuSelection.isInMultiPickup) {
      console.log('Cancelling pending multi-pickup selection due mouse input');
      menuSelection.resolveMenuSelection(-1);
    }
    if (textInput.pendingTextRequest) {
      console.log('Cancelling pending text request due mouse input');
      textInput.cancelTextRequest();
    }
    if (source === 'user') inventoryActions.clearPendingInventoryContextSelection('new user mouse input');
  }

  private prepareMoveByClick(x: number, y: number): void {
    const { input, playerTile, position, runtimeVersion } = this.session;
    const isPositionRequest = input.activeInputRequest?.kind === 'position';
    // Read once, before endFarLook is called, because the Slash'EM test below still needs to know
    // that this click answered a far look.
    const isFarLook = isPositionRequest && position.farLookMode === 'active';
    if (isFarLook && !position.shouldPreserveFarLookAfterMouseSelection()) position.endFarLook();
    if (isFarLook && runtimeVersion === 'slashem' && position.farLookOrigin === 'legacy_cursor_prompt') {
      console.log(`Preserving legacy Slash'EM cursor far-look mouse examine at (${x}, ${y})`);
      // This click examines a cell instead of moving the hero, so no tile refresh is armed; the
      // caller still queues the click.
      return;
    }
    const hero = this.getPlayerCell();
    // With an unknown hero, hero?.x is undefined and equals no number, so the click is treated as
    // a move.
    if (hero?.x === x && hero.y === y) {
      const context = `for mouse pickup intent on current player tile (${x}, ${y})`;
      playerTile.maybeArmPendingPostActionPlayerTileRefreshForCurrentPlayerLoot(context);
      return;
    }
    const context = `for mouse movement intent onto (${x}, ${y})`;
    playerTile.maybeArmPendingPostActionPlayerTileRefreshForLootMoveTarget(x, y, context);
  }

  // --- the pause between travel steps

  getClickMoveBlockDurationMs(): number {
    return this.travelSpeedDelayMs + this.travelClickMoveBlockExtraMs;
  }

  /**
   * A call at 1000 ms blocks until 1065 (60 + 5): 1064 is still blocked, 1065 isn't. Another call
   * during the window starts it anew instead of adding to it.
   */
  beginClickMoveBlockWindow(): void {
    this.clickMoveBlockedUntilMs = Date.now() + this.getClickMoveBlockDurationMs();
  }

  isClickMoveBlocked(): boolean {
    return Date.now() < this.clickMoveBlockedUntilMs;
  }
}
