/*
 * Checks how the broker pairs tokens with requests, limits its queue and cancels. Each test builds
 * its own brokers, so no queue state carries over. A request made before its input gets a promise,
 * while one made afterwards is answered at once from the queue.
 */
import { describe, expect, it, vi } from 'vitest';
import { type InputTargetKinds, type InputToken, RuntimeInputBroker } from './runtime-input-broker';

function key(text: string, targetKinds: InputTargetKinds = 'any'): InputToken {
  return { key: text, source: 'user', createdAt: 0, targetKinds };
}

function keysOf(tokens: readonly InputToken[]): string {
  return tokens.map((token) => token.key).join('');
}

describe('RuntimeInputBroker', () => {
  it('answers the oldest request that a token fits, and queues the rest', async () => {
    const broker = new RuntimeInputBroker();
    const position = broker.requestNext('position');
    const event = broker.requestNext('event');

    // "a" passes over the older position request because it targets events only; "b" then takes
    // that request, "c" finds none left and is queued, and the empty key is discarded.
    broker.enqueueTokens([key('a', ['event']), key('b'), key('c', ['position']), key('')]);

    expect(await event).toMatchObject({ token: { key: 'a' } });
    expect(await position).toMatchObject({ token: { key: 'b' } });
    expect(broker.hasPendingRequests()).toBe(false);
    expect(keysOf(broker.queue)).toBe('c');
  });

  it('leaves queued clicks to the next position request', () => {
    const broker = new RuntimeInputBroker();
    // An empty target list counts as "any", so "a" can answer the event request from behind "M".
    broker.enqueueTokens([key('M', ['position']), key('a', [])]);
    expect(broker.requestNext('event')).toMatchObject({ token: { key: 'a' } });
    expect(broker.requestNext('position')).toMatchObject({ token: { key: 'M' } });
  });

  it('drops new input when the queue is full, and the newest when a token is put back', async () => {
    const log = vi.spyOn(console, 'log').mockImplementation(() => {});
    const broker = new RuntimeInputBroker(2);
    broker.enqueueTokens([key('a'), key('b'), key('c')]);
    expect(log).toHaveBeenCalledWith('RuntimeInputBroker queue full (2); dropping input token "c"');
    // The queue holds "ab" at its limit of 2, so "b" is removed to make room for "z".
    broker.prependToken(key('z'));
    expect(keysOf(broker.drain())).toBe('za');
    log.mockRestore();

    const full = new RuntimeInputBroker(1);
    full.enqueueTokens([key('a', ['event'])]);
    const waiting = full.requestNext('position');
    // The limit applies only to tokens that must be queued: "b" reaches the waiting request
    // although the queue is full.
    full.enqueueTokens([key('b')]);
    expect(await waiting).toMatchObject({ token: { key: 'b' } });
    expect(new RuntimeInputBroker(-1).maxQueueSize).toBe(256);
  });

  it('cancels whatever waits', async () => {
    const broker = new RuntimeInputBroker();
    const requests = [broker.requestNext('event'), broker.requestNext('position')];
    // Cancelling resolves the promises instead of rejecting them, so `Promise.all` yields both
    // results.
    broker.cancelAll(27);
    for (const result of await Promise.all(requests)) {
      expect(result).toMatchObject({ token: null, cancelCode: 27 });
    }
  });
});
