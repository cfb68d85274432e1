import { isAbout } from '../../question-texts';
import type { GameHost } from '../game/game-host';
import type { GameMemory } from '../game/game-memory';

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

  handleTextInputResponse(text: string): void {
    const request = this.pendingTextRequest;
    if (!request) {
      if (text !== '') this.pendingTextResponses.push(text);
      return;
    }
    this.pendingTextRequest = null;
    this.writeTextInputBuffer(request.bufferPtr, text, request.maxLength);
    request.resolve(0);
    this.parts.whenTextIsEntered();
  }

  takeQueuedTextResponse(): string | null {
    return this.pendingTextResponses.shift() ?? null;
  }

  cancelTextRequest(): void {
    const request = this.pendingTextRequest;
    if (!request) return;
    this.handleTextInputResponse(isAbout('wish', request.prompt) ? NO_WISH : ESCAPE_TEXT);
  }

  /** The address at which a typed line can be written for the game. */
  resolveTextInputBufferPointer(pointer: unknown): number | null {
    return this.parts.memory.normalizeWasmPointer(pointer);
  }

  writeTextInputBuffer(address: number, text: string, maxLength: number): void {
    this.parts.host.nethackModule?.stringToUTF8(text, address, maxLength);
  }

  /** When the session closes. */
  reset(): void {
    this.pendingTextResponses.length = 0;
  }
}
