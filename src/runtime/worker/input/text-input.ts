import { isAbout } from '../../question-texts';
import type { GameHost } from '../game/game-host';
import type { GameMemory } from '../game/game-memory';
import { truncatedOrNull } from '../game/runtime-numbers';
import { cutToUtf8Bytes } from '../game/utf8-text';
import type { InputTokenSource } from './runtime-input-broker';

/** A text prompt of the game that waits for its line. */
export interface PendingTextRequest {
  prompt: string;
  /** The game's buffer. */
  bufferPtr: number;
  /** Lets the game go on; it takes 0. */
  resolve: (result: number) => void;
  /** Bytes, closing zero included. */
  maxLength: number;
}

const ESCAPE_TEXT = '\u001b';

/** The game can't call off a wish: it takes Escape for a wish for anything. */
const NO_WISH = 'nothing';

interface TextInputParts {
  host: GameHost;
  memory: GameMemory;
  /** The game has its line, and goes on after this. */
  whenTextIsEntered(): void;
}

/** Carries typed lines to the game's text prompts. */
export class TextInput {
  pendingTextRequest: PendingTextRequest | null = null;
  /** Lines that came before any prompt asked for them, oldest first. */
  readonly pendingTextResponses: string[] = [];
  /** Bytes of the game's line buffer, closing zero included. */
  readonly textInputMaxLength = 256;

  constructor(private readonly parts: TextInputParts) {}

  /** Waits for the line that the page sends. */
  requestText(prompt: string, bufferPtr: number): Promise<number> {
    return new Promise((resolve) => {
      this.pendingTextRequest = { prompt, bufferPtr, resolve, maxLength: this.textInputMaxLength };
    });
  }

  handleTextInputResponse(text: string, source: InputTokenSource): void {
    const request = this.pendingTextRequest;
    if (!request) {
      this.queueTextResponse(text, source);
      return;
    }
    this.pendingTextRequest = null;
    this.writeTextInputBuffer(request.bufferPtr, text, request.maxLength);
    request.resolve(0);
    this.parts.whenTextIsEntered();
  }

  private queueTextResponse(text: string, source: InputTokenSource): void {
    if (text === '') return;
    this.pendingTextResponses.push(text);
    console.log('Queued text response input:', { text, source, queued: this.pendingTextResponses.length });
  }

  takeQueuedTextResponse(): string | null {
    return this.pendingTextResponses.shift() ?? null;
  }

  cancelTextRequest(): void {
    const request = this.pendingTextRequest;
    if (!request) return;
    this.handleTextInputResponse(isAbout('wish', request.prompt) ? NO_WISH : ESCAPE_TEXT, 'system');
  }

  /** The address at which a typed line can be written for the game. */
  resolveTextInputBufferPointer(pointer: unknown): number | null {
    const { host, memory } = this.parts;
    if (!host.nethackModule) return null;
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

  writeTextInputBuffer(address: number, text: string, maxLength: number): void {
    const module = this.parts.host.nethackModule;
    const target = truncatedOrNull(address) ?? 0;
    if (!module || target <= 0) return;
    const heap = module.HEAPU8;
    const room = heap && target < heap.length ? heap.length - target : Number.POSITIVE_INFINITY;
    const textBytes = Math.min(Math.max(1, Math.floor(maxLength)), room) - 1;
    const line = new TextEncoder().encode(`${cutToUtf8Bytes(text, textBytes)}\0`);
    if (heap && target < heap.length) {
      heap.set(line, target);
      return;
    }
    try {
      for (const [offset, byte] of line.entries()) module.setValue?.(target + offset, byte, 'i8');
    } catch (error) {
      console.log(`Text input pointer write fallback failed at ${target}`, error);
    }
  }

  /** When the session closes. */
  reset(): void {
    this.pendingTextResponses.length = 0;
  }
}
