/*
 * Checks what becomes of key and mouse input in a session: queued keys, dropped clicks or a
 * cancelled text prompt. Each test builds its own session, sends input through `sendInput` or
 * `sendMouseInput`, and then looks at the broker's queue or at the prompt's result and buffer. The
 * click test moves the clock by hand.
 */
import { describe, expect, it, vi } from 'vitest';
import { holdClock, NOW } from './fixed-clock-fixture';
import { createSessionFixture, type SessionFixture } from './session-fixture';

holdClock();

function queuedKeys(session: SessionFixture['session']): string[] {
  return session.input.inputBroker.queue.map((token) => token.key);
}

describe('InputRouter', () => {
  it('queues keys, and nothing that the game could not read', () => {
    const { session } = createSessionFixture();
    const noKeys = [
      'é',
      'F1',
      'Insert',
      '__CTRL__:',
      '__CTRL__: ',
      '__MENU_SELECT__:9',
      '__CTX_GLANCE_PROBE__',
      '',
    ];
    // The closing `x` shows that the refused inputs don't hold up later ones.
    for (const input of ['\r', '__CTRL__:d', '__META__:C', ...noKeys, 'x']) session.sendInput(input);
    // Control keeps the low five bits, so `d` (0x64) becomes 4; Meta adds 0x80, so `C` (0x43)
    // becomes 0xc3.
    expect(queuedKeys(session)).toEqual(['Enter', '\u0004', '\u00c3', 'x']);
    expect(session.textInput.pendingTextResponses).toEqual([]);
  });

  it('drops primary clicks during a travel step, and only those', () => {
    const { session } = createSessionFixture();
    const click = (button: number) => {
      session.sendMouseInput(5, 6, button);
      // Draining empties the queue, so each click is counted alone.
      return session.input.inputBroker.drain().length;
    };
    session.travelPause.beginClickMoveBlockWindow();
    vi.setSystemTime(NOW + 64);
    // At 64 ms the block still holds for button 0; one millisecond later it is over. Button 1
    // queues nothing even then.
    expect([click(0), click(2)]).toEqual([0, 1]);
    vi.setSystemTime(NOW + 65);
    expect([click(0), click(1)]).toEqual([1, 0]);
  });

  it('cancels a text prompt for a move or a click, but not for the middle button', async () => {
    const { session, module, writeText } = createSessionFixture();
    const buffer = writeText('before');
    const ask = () => session.prompts.handleGetlin('Call it:', buffer);
    // Not awaited yet: the prompt must stay open while the clicks arrive.
    const first = ask();
    session.sendMouseInput(5, 6, 1);
    expect(session.textInput.pendingTextRequest).not.toBeNull();
    session.sendMouseInput(5, 6, 2);
    expect(await first).toBe(0);
    expect(module.UTF8ToString(buffer)).toBe('\u001b');

    // Clears the Escape left by the first prompt, so the last buffer check passes only if the
    // second prompt writes its own.
    module.HEAPU8[buffer] = 0;
    const second = ask();
    session.sendInput('ArrowUp');
    expect(await second).toBe(0);
    expect(module.UTF8ToString(buffer)).toBe('\u001b');
    // The move isn't used up by cancelling the prompt; it is queued as well.
    expect(queuedKeys(session)).toContain('ArrowUp');
  });
});
