import { isCallRootQuestion, isNameRootQuestion } from '../../question-texts';
import type { LocalNetHackSession } from '../local-nethack-session';
import { applyMouseTokenToPoskeyRequest, type PoskeyTargetPointers } from './click-delivery';
import { isFarLookExitInput, isPositionModeInitiatorInput } from './key-codes';
import {
  type InputRequestKind,
  type InputRequestResult,
  type InputTargetKinds,
  type InputToken,
  type InputTokenSource,
  RuntimeInputBroker,
} from './runtime-input-broker';

/** What a callback gives the game: at once, or when the player has answered. */
export type CallbackAnswer = number | Promise<number>;

export interface ActiveInputRequest {
  kind: InputRequestKind;
  /** The key code that the suspended callback waits for. */
  code: Promise<number>;
}

/** How far the page's question about a map cell has been carried through the game's prompts. */
export type ContextualLookInfoStage =
  'none' | 'await_cursor_confirm' | 'await_mouse_target' | 'await_more_info' | 'await_exit';

export const ESCAPE_KEY_CODE = 27;

const MOUSE_INPUT_TOKEN_KEY = '__MOUSE_INPUT__';

/** Time limits of the flow that asks the game about a map cell, in ms. */
const GLANCE_CLICK_WINDOW_MS = 1200;
const LOOK_INFO_FIRST_STAGE_MS = 15_000;
const LOOK_INFO_LATER_STAGE_MS = 30_000;

/** Where the game's requests for input and the player's keys and clicks meet. */
export class InputRequests {
  readonly inputBroker = new RuntimeInputBroker();
  /** The request that the game is suspended in. */
  activeInputRequest: ActiveInputRequest | null = null;
  /** A question waits for its answer. */
  awaitingQuestionInput = false;

  // All deadlines are milliseconds since 1970; 0 is unset.
  /** Until then a click belongs to a glance. */
  contextualGlanceProbeMouseDeadlineMs = 0;
  /** Until then the glance's second request for a position is cancelled. */
  contextualGlanceAutoCancelPositionUntilMs = 0;
  readonly contextualGlanceAutoCancelPositionWindowMs = 450;
  /** Until then a click belongs to a question about a cell. */
  contextualLookInfoProbeMouseDeadlineMs = 0;
  readonly contextualLookInfoProbeMouseWindowMs = 5000;
  /** The look menu is to be answered with its map entry. */
  pendingContextualLookMapRouteSelection = false;
  contextualLookInfoAutoFlowStage: ContextualLookInfoStage = 'none';
  contextualLookInfoAutoFlowUntilMs = 0;
  /** "5.0" only: until then the menu that a click opens is answered with its first action. */
  runtime5TileContextAutoPickFirstUntilMs = 0;
  readonly runtime5TileContextAutoPickFirstWindowMs = 2000;

  /** Bytes for the game's standard input. */
  readonly pendingStdinByteQueue: number[] = [];

  constructor(private readonly session: LocalNetHackSession) {}

  // --- what the player sends

  enqueueInputKeys(
    keys: readonly string[],
    source: InputTokenSource = 'user',
    targetKinds: InputTargetKinds = 'any',
  ): void {
    const createdAt = Date.now();
    this.inputBroker.enqueueTokens(keys.map((key) => ({ key, source, createdAt, targetKinds })));
  }

  enqueueMouseInput(x: number, y: number, mod: number, source: InputTokenSource = 'user'): void {
    const token: InputToken = {
      key: MOUSE_INPUT_TOKEN_KEY,
      source,
      createdAt: Date.now(),
      targetKinds: ['position'],
      mouseX: x,
      mouseY: y,
      mouseMod: mod,
    };
    this.inputBroker.enqueueTokens([token]);
  }

  // --- what the game asks for

  /** The only way in which a callback waits for a key or a click. */
  requestInputCode(kind: InputRequestKind, context: PoskeyTargetPointers | null = null): CallbackAnswer {
    const active = this.activeInputRequest;
    if (active?.kind === kind) return active.code;
    if (active) {
      console.log(`Deferring ${kind} input request until pending ${active.kind} request completes`);
      return active.code.then(() => this.requestInputCode(kind, context));
    }

    const result = this.inputBroker.requestNext(kind);
    if (!(result instanceof Promise)) return this.consumeInputResult(result, kind, context);

    const request: ActiveInputRequest = {
      kind,
      code: result
        .then((answer) => this.consumeInputResult(answer, kind, context))
        .finally(() => this.finishActiveRequest(request)),
    };
    this.activeInputRequest = request;
    return request.code;
  }

  /** Runs before the game goes on, while its lookup functions can still be called. */
  private finishActiveRequest(request: ActiveInputRequest): void {
    if (this.activeInputRequest === request) this.activeInputRequest = null;
    this.session.tileRefresh.flushDeferredTileRefreshesNow();
    this.session.tileRefresh.maybeFlushDeferredTileRefreshes();
  }

  waitForQuestionInput(): CallbackAnswer {
    this.session.commands.resolvePendingExtendedCommandRequest(-1);
    this.session.commands.clearQueuedExtendedCommandSubmission('question input requested');
    this.awaitingQuestionInput = true;
    const code = this.requestInputCode('event');
    if (code instanceof Promise) {
      return code.finally(() => {
        this.awaitingQuestionInput = false;
      });
    }
    this.awaitingQuestionInput = false;
    return code;
  }

  /** A question that typed-ahead input answers at once must not open a dialog. */
  hasQueuedAnswer(): boolean {
    return this.inputBroker.peekToken('event') !== null;
  }

  /** The key code that the game gets for an answered request. */
  consumeInputResult(
    result: InputRequestResult | null,
    kind: InputRequestKind,
    context: PoskeyTargetPointers | null = null,
  ): number {
    if (!result?.token || result.cancelled) return result?.cancelCode ?? ESCAPE_KEY_CODE;
    const { token } = result;
    const isClick = token.key === MOUSE_INPUT_TOKEN_KEY;
    if (isClick && applyMouseTokenToPoskeyRequest(this.session, token, context)) {
      this.followDeliveredClick(token);
      return 0;
    }
    // A click that can't be written is no key of the player's either.
    return this.consumeKey(isClick ? 'Escape' : token.key, token.source, kind);
  }

  private consumeKey(pressedKey: string, source: InputTokenSource, kind: InputRequestKind): number {
    const { position, prompts } = this.session;
    let key = pressedKey;
    if (kind === 'position') {
      key = position.normalizeFarLookPositionInput(key);
      if (key === 'Escape' && source === 'synthetic' && this.isContextualLookInfoAutoFlowActive()) {
        this.clearContextualLookInfoAutoFlow('synthetic escape consumed');
      }
    } else if (key === 'Escape') {
      key = prompts.resolveEscapeForActiveYnPrompt() ?? key;
    }
    this.updateFarLookArming(key, kind);
    const isFarLook = kind === 'position' && position.farLookMode === 'active';
    if (isFarLook && this.endsFarLook(key)) position.endFarLook();
    if (this.awaitingQuestionInput) position.updateNumberPadModeFromInput(key);
    return position.processKey(key);
  }

  private updateFarLookArming(key: string, kind: InputRequestKind): void {
    const { position, menus } = this.session;
    if (position.farLookMode === 'none' && isPositionModeInitiatorInput(key)) {
      const question = menus.currentMenuQuestionText;
      const isNaming = isNameRootQuestion(question) || isCallRootQuestion(question);
      const menuOrigin = isNaming ? 'floor_target_menu' : 'look_menu';
      const origin = position.pendingLookMenuFarLookArm ? menuOrigin : 'direct';
      // An "event" is the look menu's question, also when its line was picked by key.
      position.armFarLook(origin, kind === 'event' && origin !== 'floor_target_menu');
      return;
    }
    const isArmed = position.farLookMode === 'armed' && position.farLookOrigin !== 'legacy_cursor_prompt';
    if (isArmed && kind === 'event') position.disarmFarLook();
    else position.setPendingLookMenuFarLookArm(false);
  }

  private endsFarLook(key: string): boolean {
    const { position } = this.session;
    if (isFarLookExitInput(key) || !position.isFarLookContinuationInput(key)) return true;
    // These pick the cursor's cell. The hero would walk under the cursor of a look that is over.
    const isPick = ['.', ','].includes(String.fromCharCode(position.processKey(key)));
    return isPick && !position.isFarLookRepeated;
  }

  private followDeliveredClick(token: InputToken): void {
    const { position, runtimeVersion } = this.session;
    const now = Date.now();
    if (runtimeVersion === '5.0' && (token.mouseMod ?? 0) > 0) {
      this.runtime5TileContextAutoPickFirstUntilMs = now + this.runtime5TileContextAutoPickFirstWindowMs;
    }
    if (this.contextualLookInfoProbeMouseDeadlineMs > 0) this.continueLookInfoAfterClick(now);
    if (this.contextualGlanceProbeMouseDeadlineMs > 0) {
      const isInTime = now <= this.contextualGlanceProbeMouseDeadlineMs;
      const cancelUntil = now + this.contextualGlanceAutoCancelPositionWindowMs;
      if (isInTime) this.contextualGlanceAutoCancelPositionUntilMs = cancelUntil;
      this.contextualGlanceProbeMouseDeadlineMs = 0;
    }
    if (position.farLookMode === 'active' && !position.shouldPreserveFarLookAfterMouseSelection()) {
      position.endFarLook();
    }
  }

  // --- the flows that ask the game about a map cell

  /** A glance at a cell follows, its target given by a click. */
  beginContextualGlance(): void {
    this.contextualGlanceProbeMouseDeadlineMs = Date.now() + GLANCE_CLICK_WINDOW_MS;
    this.contextualGlanceAutoCancelPositionUntilMs = 0;
  }

  /** True once after the click of a glance: the game then asks for another position, which nobody wants. */
  takeContextualGlanceAutoCancel(): boolean {
    const until = this.contextualGlanceAutoCancelPositionUntilMs;
    this.contextualGlanceAutoCancelPositionUntilMs = 0;
    return until > 0 && Date.now() <= until;
  }

  /** A look command follows, its target given by a click. */
  beginContextualLookInfo(): void {
    const now = Date.now();
    this.pendingContextualLookMapRouteSelection = true;
    this.contextualLookInfoProbeMouseDeadlineMs = now + this.contextualLookInfoProbeMouseWindowMs;
    const asksFirst = this.session.runtimeVersion === 'slashem';
    this.contextualLookInfoAutoFlowStage = asksFirst ? 'await_cursor_confirm' : 'await_mouse_target';
    this.contextualLookInfoAutoFlowUntilMs = now + LOOK_INFO_FIRST_STAGE_MS;
  }

  private continueLookInfoAfterClick(now: number): void {
    if (now > this.contextualLookInfoProbeMouseDeadlineMs) {
      this.clearContextualLookInfoAutoFlow('mouse target expired');
      return;
    }
    const asksMore = this.session.runtimeVersion === 'slashem';
    this.enqueueInputKeys(asksMore ? ['Escape'] : [':', 'Escape'], 'synthetic', ['position']);
    this.advanceContextualLookInfo(asksMore ? 'await_more_info' : 'await_exit');
    this.contextualLookInfoProbeMouseDeadlineMs = 0;
    this.pendingContextualLookMapRouteSelection = false;
  }

  advanceContextualLookInfo(stage: ContextualLookInfoStage): void {
    this.contextualLookInfoAutoFlowStage = stage;
    if (stage === 'await_mouse_target') return;
    this.contextualLookInfoAutoFlowUntilMs = Date.now() + LOOK_INFO_LATER_STAGE_MS;
  }

  isContextualLookInfoAutoFlowActive(): boolean {
    if (this.contextualLookInfoAutoFlowStage === 'none') return false;
    if (Date.now() <= this.contextualLookInfoAutoFlowUntilMs) return true;
    this.clearContextualLookInfoAutoFlow('expired');
    return false;
  }

  clearContextualLookInfoAutoFlow(reason = ''): void {
    if (reason) console.log(`Clearing contextual tile info auto-flow: ${reason}`);
    this.contextualLookInfoProbeMouseDeadlineMs = 0;
    this.pendingContextualLookMapRouteSelection = false;
    this.contextualLookInfoAutoFlowStage = 'none';
    this.contextualLookInfoAutoFlowUntilMs = 0;
  }

  closeTileContextAutoPickWindow(): void {
    this.runtime5TileContextAutoPickFirstUntilMs = 0;
  }

  // --- the game's buffers

  /** The address at which a typed line can be written for the game. */
  resolveTextInputBufferPointer(pointer: unknown): number | null {
    const { memory, nethackModule } = this.session;
    if (!nethackModule) return null;
    const address = memory.normalizeWasmPointer(pointer);
    if (address === null) {
      console.log(`Unable to resolve getlin buffer pointer (raw=${String(pointer)})`);
      return null;
    }
    if (memory.getRuntimePointerContract().callbackModes.shim_getlin?.pointerArgsAreDirect) return address;
    const message = 'shim_getlin pointer mode is not configured as direct pointers.';
    memory.notePointerContractViolation('getlin-mode', message);
    return null;
  }

  queueStdinTextInput(text: string, reason = 'runtime'): void {
    if (text === '') return;
    const bytes = Array.from(text, (character) => character.charCodeAt(0) & 0xff);
    this.pendingStdinByteQueue.push(...bytes);
    const length = this.pendingStdinByteQueue.length;
    console.log(`Queued ${bytes.length} stdin byte(s) for ${reason} (queue=${length})`);
  }

  consumeStdinByte(): number | null {
    return this.pendingStdinByteQueue.shift() ?? null;
  }

  // --- when the session closes

  /** Drops what has been typed ahead and forgets every flow; requests that wait stay. */
  reset(): void {
    this.inputBroker.drain();
    this.pendingStdinByteQueue.length = 0;
    this.contextualGlanceProbeMouseDeadlineMs = 0;
    this.contextualGlanceAutoCancelPositionUntilMs = 0;
    this.clearContextualLookInfoAutoFlow();
    this.activeInputRequest = null;
    this.awaitingQuestionInput = false;
  }

  /** Answers every waiting request as Escape does; the last step of closing. */
  cancelWaitingRequests(): void {
    this.inputBroker.cancelAll(ESCAPE_KEY_CODE);
  }
}
