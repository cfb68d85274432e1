/*
 * Checks how the player's input meets the game's requests, through a whole session rather than the
 * class alone. Input is sent before or after a request, and the returned key codes show which
 * request got it. A request answered from the queue returns a plain number, while one that has to
 * wait returns a promise, and several tests rely on that difference.
 */
import { describe, expect, it, vi } from 'vitest';
import { holdClock } from '../fixed-clock-fixture';
import { PICK_ANY, selectMenu, showMenu } from '../menus/menu-fixture';
import { createSessionFixture } from '../session-fixture';

holdClock();

describe('InputRequests', () => {
  it('gives two callbacks that wait for the same kind one answer, and lets another kind wait', async () => {
    const { session } = createSessionFixture();
    const first = session.input.requestInputCode('event');
    const second = session.input.requestInputCode('event');
    const position = session.input.requestInputCode('position');

    // Both "event" requests share one promise, so "a" (97) answers the two of them. The position
    // request asks again only after that and gets "b" (98).
    session.sendInputSequence(['a', 'b']);

    expect(await first).toBe(97);
    expect(await second).toBe(97);
    expect(await position).toBe(98);
    expect(session.input.activeInputRequest).toBeNull();
  });

  it('refreshes map cells after an answer and before the game goes on', async () => {
    const { session } = createSessionFixture();
    const order: string[] = [];
    vi.spyOn(session.tileRefresh, 'flushDeferredTileRefreshesNow').mockImplementation(() => {
      // The active request must already be cleared when the refresh runs; otherwise the order
      // would contain "flush too early".
      order.push(session.input.activeInputRequest ? 'flush too early' : 'flush');
    });
    const answer = Promise.resolve(session.input.requestInputCode('event')).then(() => order.push('game'));
    session.sendInput('a');
    await answer;
    expect(order).toEqual(['flush', 'game']);

    // This key is there before the request, so the answer comes at once. No callback was
    // suspended, and hence no further refresh is recorded.
    session.sendInput('b');
    expect(session.input.requestInputCode('event')).toBe(98);
    expect(order).toHaveLength(2);
  });

  it('routes the second key of a sequence while the question still waits', async () => {
    const { session } = createSessionFixture();
    const answer = session.input.waitForQuestionInput();
    session.sendInputSequence(['y', 'x']);
    // The flag is cleared in a later promise step, so it is still set right after the keys were
    // sent. The "x" stays queued and answers the next question directly with 120.
    expect(session.input.awaitingQuestionInput).toBe(true);
    expect(await answer).toBe(121);
    expect(session.input.awaitingQuestionInput).toBe(false);
    expect(session.input.waitForQuestionInput()).toBe(120);
    expect(session.input.awaitingQuestionInput).toBe(false);
  });

  it.each([
    ['3.6.7', 'i32', false],
    ['5.0', 'i16', true],
    ['slashem', 'i32', false],
  ] as const)('writes a click into the memory of %s', async (version, width, opensMenu) => {
    const { session, module } = createSessionFixture(version);
    const [xPtr, yPtr, modPtr] = [2000, 2004, 2008];
    // Filling the area with 0xff shows afterwards which bytes were written.
    module.HEAPU8.fill(0xff, 2000, 2012);
    const answer = session.prompts.handleNhPoskey(xPtr, yPtr, modPtr);
    session.sendMouseInput(70, 12, 2);
    expect(await answer).toBe(0);
    expect([module.getValue(xPtr, width), module.getValue(yPtr, width)]).toEqual([70, 12]);
    expect(module.getValue(modPtr, 'i32')).toBe(2);
    // A 16-bit write of 70 leaves the next two bytes at 0xffff, read as -1. A 32-bit write sets
    // them to 0.
    expect(module.getValue(xPtr + 2, 'i16')).toBe(width === 'i16' ? -1 : 0);
    expect(session.cellLook.isClickMenuExpected).toBe(opensMenu);
  });

  it('cancels the position when a click can not be written', async () => {
    const { session, module } = createSessionFixture();
    // The row's address lies just past the end of the memory, so the click can't be delivered and
    // the request ends with Escape, 27.
    const answer = session.input.requestInputCode('position', {
      xPtr: 2000,
      yPtr: module.HEAPU8.length,
      modPtr: 2008,
    });
    session.sendMouseInput(5, 5, 0);
    expect(await answer).toBe(27);
  });

  it.each([
    ['3.6.7', [58, 27]],
    ['slashem', [27]],
  ] as const)('leads a question about a cell through the prompts of %s', async (version, followUps) => {
    const { session, awaits } = createSessionFixture(version);
    awaits('position');
    const askPosition = () => session.prompts.handleNhPoskey(2000, 2004, 2008);
    session.sendInput('__CTX_LOOK_INFO_PROBE__');
    const click = askPosition();
    session.sendMouseInput(5, 5, 0);
    expect(await click).toBe(0);
    // The click has queued the keys for these requests, so they return numbers without waiting: 58
    // is ":" and 27 is Escape. The synthetic Escape also ends the look.
    const answers = followUps.map(() => askPosition());
    expect(answers).toEqual(followUps);
    expect(session.cellLook.stage).toBe('none');
    expect(session.input.inputBroker.queue).toEqual([]);
  });

  it('feeds the standard input byte by byte', () => {
    const { session } = createSessionFixture('5.0');
    session.input.queueStdinTextInput('r\u0141');
    // Only the low byte of a character is kept, so U+0141 arrives as 0x41. The third read finds
    // the queue empty.
    expect([1, 2, 3].map(() => session.input.consumeStdinByte())).toEqual([114, 0x41, null]);
  });

  it('lets everything go that waits when the session closes', async () => {
    const fixture = createSessionFixture();
    const { session } = fixture;
    showMenu(fixture, 'Pick up what?', [{ text: 'a dagger', identifier: 1 }]);
    const menu = selectMenu(fixture, PICK_ANY);
    session.sendInput('a');
    const key = session.input.waitForQuestionInput();
    session.shutdown('test');
    expect(await key).toBe(27);
    expect(await menu).toEqual({ count: 0, chosen: [] });
    // Input that comes after closing must be dropped, not queued for a game that no longer reads
    // it.
    session.sendInput('a');
    session.sendMouseInput(1, 1, 0);
    expect(session.input.inputBroker.queue).toEqual([]);
  });
});
