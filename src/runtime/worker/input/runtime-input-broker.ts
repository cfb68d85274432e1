/** "event": one key. "position": a key or a click on the map. */
export type InputRequestKind = 'event' | 'position';

/** Who made a token: the player, a sequence or follow-up key, the host itself, or a modifier key. */
export type InputTokenSource = 'user' | 'synthetic' | 'system' | 'meta' | 'ctrl';

export type InputTargetKinds = 'any' | readonly InputRequestKind[];

/** One key or click on its way to the game. */
export interface InputToken {
  /** A character or key name; clicks have a reserved one. */
  key: string;
  source: InputTokenSource;
  /** Milliseconds since 1970. */
  createdAt: number;
  /** Which requests it may answer. */
  targetKinds: InputTargetKinds;
  /** The clicked cell and the button's modifier, for clicks only. */
  mouseX?: number;
  mouseY?: number;
  mouseMod?: number;
}

/** What a request is answered with. */
export interface InputRequestResult {
  /** Null when cancelled. */
  token: InputToken | null;
  cancelCode: number | null;
}

interface PendingInputRequest {
  kind: InputRequestKind;
  createdAt: number;
  resolve: (result: InputRequestResult) => void;
}

/** A bounded queue of input, matched with the requests that the game waits in. */
export class RuntimeInputBroker {
  /** In tokens. The limit keeps input that the game never reads from piling up. */
  static readonly DEFAULT_MAX_QUEUE_SIZE = 256;

  /** Tokens that no waiting request could take, oldest first. */
  readonly queue: InputToken[] = [];
  /** Requests that found no suitable token, oldest first. */
  readonly pendingRequests: PendingInputRequest[] = [];
  readonly maxQueueSize: number;

  constructor(maxQueueSize: number = RuntimeInputBroker.DEFAULT_MAX_QUEUE_SIZE) {
    const isUsable = Number.isInteger(maxQueueSize) && maxQueueSize > 0;
    this.maxQueueSize = isUsable ? maxQueueSize : RuntimeInputBroker.DEFAULT_MAX_QUEUE_SIZE;
  }

  enqueueTokens(tokens: readonly InputToken[]): void {
    for (const candidate of tokens ?? []) {
      const token = normalizeToken(candidate);
      if (token) this.deliverOrQueue(token);
    }
  }

  requestNext(kind: InputRequestKind): InputRequestResult | Promise<InputRequestResult> {
    const token = this.dequeueToken(kind);
    if (token) return { token, cancelCode: null };
    return new Promise((resolve) => {
      this.pendingRequests.push({ kind, createdAt: Date.now(), resolve });
    });
  }

  cancelAll(code: number): void {
    for (const request of this.pendingRequests.splice(0)) {
      request.resolve({ token: null, cancelCode: code });
    }
  }

  drain(): InputToken[] {
    return this.queue.splice(0);
  }

  peekToken(kind: InputRequestKind): InputToken | null {
    return this.queue.find((token) => canSatisfyRequest(token, kind)) ?? null;
  }

  dequeueToken(kind: InputRequestKind = 'event'): InputToken | null {
    const index = this.queue.findIndex((token) => canSatisfyRequest(token, kind));
    return index < 0 ? null : this.queue.splice(index, 1)[0];
  }

  prependToken(candidate: InputToken): void {
    const token = normalizeToken(candidate);
    if (!token) return;
    if (this.queue.length >= this.maxQueueSize) this.queue.pop();
    this.queue.unshift(token);
  }

  hasPendingRequests(): boolean {
    return this.pendingRequests.length > 0;
  }

  private deliverOrQueue(token: InputToken): void {
    const index = this.pendingRequests.findIndex((request) => canSatisfyRequest(token, request.kind));
    if (index >= 0) {
      const [request] = this.pendingRequests.splice(index, 1);
      request.resolve({ token, cancelCode: null });
      return;
    }
    if (this.queue.length >= this.maxQueueSize) {
      console.log(
        `RuntimeInputBroker queue full (${this.maxQueueSize}); dropping input token "${token.key}"`,
      );
      return;
    }
    this.queue.push(token);
  }
}

/** A copy of a usable token; a malformed list of targets means any request. */
function normalizeToken(token: InputToken | null | undefined): InputToken | null {
  if (typeof token?.key !== 'string' || token.key === '') return null;
  const { targetKinds } = token;
  const isTargeted = Array.isArray(targetKinds) && targetKinds.length > 0;
  return { ...token, targetKinds: isTargeted ? targetKinds : 'any' };
}

function canSatisfyRequest(token: InputToken, kind: InputRequestKind): boolean {
  const targetKinds = token.targetKinds ?? 'any';
  return targetKinds === 'any' || targetKinds.includes(kind);
}
