import { takesAnyKey } from '../../question';
import type { GameHost } from '../game/game-host';
import type { GameMemory } from '../game/game-memory';
import type { AskedQuestion } from '../state/asked-question';
import type { ShownMenu } from '../state/shown-menu';
import type { CellLook } from './cell-look';
import { applyMouseTokenToPoskeyRequest, type PoskeyTargetPointers } from './click-delivery';
import type { PositionInput } from './position-input';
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

const ESCAPE_KEY_CODE = 27;
/** Elsewhere the space bar lets the hero rest. */
const SPACE_CODE = 32;

/** The page asks for the inventory with it. */
const INVENTORY_COMMAND = 'i';
const MOUSE_INPUT_TOKEN_KEY = '__MOUSE_INPUT__';

interface InputRequestParts {
  host: GameHost;
  memory: GameMemory;
  position: PositionInput;
  question: AskedQuestion;
  cellLook: CellLook;
  menus: Pick<ShownMenu, 'isInventoryRequested'>;
  /** The player is about to be asked a question. */
  whenQuestionBegins(): void;
  /** The game has its key or click, and goes on after this. */
  whenRequestEnds(): void;
}

/** Answers the game's requests for a key or a click with the player's input, which may have come earlier. */
export class InputRequests {
  readonly inputBroker = new RuntimeInputBroker();
  /** The request that the game is suspended in. */
  activeInputRequest: ActiveInputRequest | null = null;
  /** A question waits for its answer. */
  awaitingQuestionInput = false;
  /** Bytes for the game's standard input. */
  readonly pendingStdinByteQueue: number[] = [];

  constructor(private readonly parts: InputRequestParts) {}

  // --- what the player sends

  enqueueInputKeys(
    keys: readonly string[],
    source: InputTokenSource,
    targetKinds: InputTargetKinds = 'any',
  ): void {
    const createdAt = Date.now();
    this.inputBroker.enqueueTokens(keys.map((key) => ({ key, source, createdAt, targetKinds })));
  }

  /** Answers what the game is about to ask, before anything that the player has typed ahead. */
  typeFirst(keys: readonly string[]): void {
    const createdAt = Date.now();
    for (const key of keys.toReversed()) {
      this.inputBroker.prependToken({ key, source: 'synthetic', createdAt, targetKinds: ['event'] });
    }
  }

  enqueueMouseInput(x: number, y: number, mod: number): void {
    const token: InputToken = {
      key: MOUSE_INPUT_TOKEN_KEY,
      source: 'user',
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
        .finally(() => {
          if (this.activeInputRequest === request) this.activeInputRequest = null;
          this.parts.whenRequestEnds();
        }),
    };
    this.activeInputRequest = request;
    return request.code;
  }

  waitForQuestionInput(): CallbackAnswer {
    this.parts.whenQuestionBegins();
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
  hasQueuedAnswer(kind: InputRequestKind = 'event'): boolean {
    return this.inputBroker.peekToken(kind) !== null;
  }

  // --- what the game gets

  /** The key code for an answered request; 0 after a click. */
  private consumeInputResult(
    result: InputRequestResult,
    kind: InputRequestKind,
    context: PoskeyTargetPointers | null,
  ): number {
    const { token } = result;
    if (!token) return result.cancelCode ?? ESCAPE_KEY_CODE;
    if (token.key !== MOUSE_INPUT_TOKEN_KEY) return this.consumeKey(token.key, token.source, kind);
    // If the click can't be written into the game's memory, the request is cancelled.
    if (!applyMouseTokenToPoskeyRequest(this.parts, token, context))
      return this.consumeKey('Escape', token.source, kind);
    this.enqueueInputKeys(this.parts.cellLook.followClick(), 'synthetic', ['position']);
    this.parts.position.followClick();
    return 0;
  }

  private consumeKey(pressedKey: string, source: InputTokenSource, kind: InputRequestKind): number {
    const { cellLook, menus, position, question } = this.parts;
    let key = pressedKey;
    if (kind === 'position') {
      key = position.translateKey(key);
      menus.isInventoryRequested = key === INVENTORY_COMMAND && position.awaited !== 'position';
      position.followKey(key);
      const endsCellLook = key === 'Escape' && source === 'synthetic' && cellLook.isQuestionActive();
      if (endsCellLook) cellLook.endQuestion();
    } else if (key === 'Escape') {
      key = question.resolveEscape() ?? key;
    } else if (key === ' ' && question.waiting && takesAnyKey(question.waiting)) {
      return SPACE_CODE;
    }
    return position.processKey(key);
  }

  // --- the game's standard input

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

  /** Drops what has been typed ahead; requests that wait stay. */
  reset(): void {
    this.inputBroker.drain();
    this.pendingStdinByteQueue.length = 0;
    this.activeInputRequest = null;
    this.awaitingQuestionInput = false;
  }

  /** Answers every waiting request as Escape does; the last step of closing. */
  cancelWaitingRequests(): void {
    this.inputBroker.cancelAll(ESCAPE_KEY_CODE);
  }
}
