import { describe, expect, it, vi } from 'vitest';
import { holdClock, NOW } from './fixed-clock';
import { createSessionFixture, type SessionFixture } from './session-fixture';

holdClock();

function queuedKeys(session: SessionFixture['session']): string[] {
  return session.input.inputBroker.queue.map((token) => token.key);
}

function askPosition(session: SessionFixture['session']): number | Promise<number> {
  return session.prompts.handleNhPoskey(2000, 2004, 2008);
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
    for (const input of ['\r', '__CTRL__:d', '__META__:C', ...noKeys, 'x']) session.sendInput(input);
    expect(queuedKeys(session)).toEqual(['Enter', '\u0004', '\u00c3', 'x']);
    expect(session.textInput.pendingTextResponses).toEqual([]);
  });

  it.each([
    { title: 'a command leaves a far look first', arm: 'direct', input: '__CTRL__:d', codes: [27, 4] },
    { title: 'a movement key moves the cursor', arm: 'direct', input: '4', codes: [52] },
    { title: 'a travel cursor takes any character', arm: 'travel', input: '<', codes: [60] },
    { title: 'Escape ends a travel cursor', arm: 'travel', input: 'Escape', codes: [27] },
  ] as const)('$title', async ({ arm, input, codes }) => {
    const { session } = createSessionFixture();
    if (arm === 'travel') session.farLook.armPendingTravelPositionInput('Where do you want to travel to?');
    else session.farLook.armFarLook(arm);
    const first = askPosition(session);
    session.sendInput(input);
    const [firstCode, ...laterCodes] = codes;
    expect(await first).toBe(firstCode);
    expect(queuedKeys(session)).toEqual(laterCodes.map((code) => String.fromCharCode(code)));
    expect(session.position.positionInputActive).toBe(input === '4' || input === '<');
  });

  it('drops primary clicks during a travel step, and only those', () => {
    const { session } = createSessionFixture();
    const click = (button: number) => {
      session.sendMouseInput(5, 6, button);
      return session.input.inputBroker.drain().length;
    };
    session.travelPause.beginClickMoveBlockWindow();
    vi.setSystemTime(NOW + 64);
    expect([click(0), click(2)]).toEqual([0, 1]);
    vi.setSystemTime(NOW + 65);
    expect([click(0), click(1)]).toEqual([1, 0]);
  });

  it('cancels a text prompt for a move or a click, but not for the middle button', async () => {
    const { session, module, writeText } = createSessionFixture();
    const buffer = writeText('before');
    const ask = () => session.prompts.handleGetlin('Call it:', buffer);
    const first = ask();
    session.sendMouseInput(5, 6, 1);
    expect(session.textInput.pendingTextRequest).not.toBeNull();
    session.sendMouseInput(5, 6, 2);
    expect(await first).toBe(0);
    expect(module.UTF8ToString(buffer)).toBe('\u001b');

    module.HEAPU8[buffer] = 0;
    const second = ask();
    session.sendInput('ArrowUp');
    expect(await second).toBe(0);
    expect(module.UTF8ToString(buffer)).toBe('\u001b');
    expect(queuedKeys(session)).toContain('ArrowUp');
  });

  it("arms a far look for the answer to SLASH'EM's cursor question", async () => {
    const { session, eventsOf } = createSessionFixture('slashem');
    const answer = session.prompts.handleYnFunction('Specify unknown object by cursor?', 'ynq', 113);
    session.sendInput('y');
    expect(await answer).toBe(121);
    expect(session.farLook.farLookOrigin).toBe('legacy_cursor_prompt');
    const position = askPosition(session);
    session.sendMouseInput(4, 4, 0);
    expect(await position).toBe(0);
    expect(session.farLook.farLookMode).toBe('active');
    expect(eventsOf('question')).toHaveLength(1);
  });
});
