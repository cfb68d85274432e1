/*
 * Drives a session through `handleUICallback` as the game would, with callback names and raw
 * arguments, and checks the answers, the emitted events and the state left behind. Each test
 * builds its own session from the fixture, so no window text or queued reply passes from one to
 * another. An answer that has to wait is a promise and the others come at once, and several tests
 * rest on that difference.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { createSessionFixture } from './session-fixture';

// One test installs fake timers; without this, later tests would run on a clock that nobody
// advances.
afterEach(() => {
  vi.useRealTimers();
});

describe('windows', () => {
  it('of one type share their id and their held text', async () => {
    const { session, events } = createSessionFixture();
    expect(session.handleUICallback('shim_create_nhwindow', [4])).toBe(4);
    session.handleUICallback('shim_putstr', [4, 0, 'left over']);
    session.handleUICallback('shim_create_nhwindow', [4]);
    session.handleUICallback('shim_putstr', [5, 0, 'A tablet:\0']);
    session.handleUICallback('shim_putstr', [5, 0, '']);
    // Nothing of 'left over' reaches the page: the second creation of window 4 came between the
    // text and its display.
    expect(session.handleUICallback('shim_display_nhwindow', [4, 1])).toBe(0);
    expect(events).toEqual([]);

    // Not awaited yet: the promise stays open until a key is sent, so the events can be checked
    // while the game still waits.
    const answer = session.handleUICallback('shim_display_nhwindow', [5, true]);
    expect(events).toEqual([
      {
        type: 'info_menu',
        title: 'NetHack Message',
        lines: ['A tablet:', ''],
        window: 5,
        blocking: true,
        source: 'display_nhwindow',
      },
      { type: 'input_awaited', awaited: 'key', lastInput: 0 },
    ]);
    session.sendInput('Escape');
    await expect(answer).resolves.toBe(27);
  });

  it('let the game go on after a list of what lies on the floor', () => {
    const { session, events } = createSessionFixture();
    for (const line of ['Things that are here:', 'a dagger', '']) {
      session.handleUICallback('shim_putstr', [4, 0, line]);
    }
    // Although the window is shown as blocking, the answer is 0 and no promise. The empty line is
    // dropped, unlike the one in the tablet's text above.
    expect(session.handleUICallback('shim_display_nhwindow', [4, true])).toBe(0);
    expect(events.map((event) => event.type === 'text' && event.text)).toEqual([
      'Things that are here:',
      'a dagger',
    ]);
  });

  it.each([
    ['3.6.7', ['Dlvl:1']],
    ['slashem', []],
  ] as const)('on %s send the text of the status window as %j', (version, texts) => {
    const { session, eventsOf } = createSessionFixture(version);
    session.handleUICallback('shim_putstr', [2, 0, 'Dlvl:1']);
    expect(eventsOf('text').map((event) => event.text)).toEqual(texts);
  });
});

// A queued reply wins over the chosen name, an empty reply falls through to it, and with neither
// the default is used. The first row also loses its comma and its doubled space.
it.each([
  [['Tarn,  the Bold'], 'Cy', 'Tarn the Bold'],
  [[''], 'Cy', 'Cy'],
  [[], '', 'Web_user'],
])('names the hero from the queued reply %j or the chosen name %j: %s', (replies, name, expected) => {
  const { session, bridge } = createSessionFixture('3.6.7', { characterCreation: { mode: 'create', name } });
  // Starts empty, so the last check proves that the name was written to the game's globals and not
  // only returned.
  bridge.globals = { plname: '' };
  session.textInput.pendingTextResponses.push(...replies);
  expect(session.handleUICallback('shim_askname', [])).toBe(expected);
  expect(bridge.globals.plname).toBe(expected);
});

it('tells that the game has ended once, from its farewell', () => {
  const { session, events } = createSessionFixture();
  session.handleUICallback('shim_exit_nhwindows', [' Be seeing you...\0']);
  // A second farewell is still printed, but adds no second `runtime_terminated`.
  session.handleUICallback('shim_exit_nhwindows', ['be seeing you...']);
  expect(events).toEqual([
    { type: 'raw_print', text: 'Be seeing you...' },
    { type: 'runtime_terminated', reason: 'Be seeing you...', exitCode: 0 },
    { type: 'raw_print', text: 'be seeing you...' },
  ]);
});

describe('the pause between the steps of a journey', () => {
  it('lasts 60 ms and is made once a step on 5.0', async () => {
    vi.useFakeTimers();
    const { session, writeText, eventsOf } = createSessionFixture('5.0');
    const pause = () => session.handleUICallback('shim_delay_output', []);
    // Field 16 is BL_TIME in the list for 5.0, which is how the session learns the turn.
    const setTurn = (turn: number) =>
      session.handleUICallback('shim_status_update', [16, writeText(String(turn)), 0, 0, 0, 0]);
    const step = (x: number) => session.handleUICallback('shim_cliparound', [x, 1]);
    setTurn(1);
    step(1);
    const first = pause();
    let isOver = false;
    void Promise.resolve(first).then(() => {
      isOver = true;
    });
    // Open at 59 ms and over at 60 pins the exact length. The async form lets the `then` callback
    // run before the check.
    await vi.advanceTimersByTimeAsync(59);
    expect(isOver).toBe(false);
    await vi.advanceTimersByTimeAsync(1);
    expect(isOver).toBe(true);

    expect(pause()).toBe(0);
    // Moving away and back within turn 1 earns no second pause.
    step(2);
    step(1);
    expect(pause()).toBe(0);
    setTurn(2);
    expect(pause()).toBe(0);
    // By the fake clock the first pause began at 0. In turn 2 a pause is refused at 60 and granted
    // at 101, so a new turn is not enough by itself.
    vi.advanceTimersByTime(41);
    expect(pause()).toBeInstanceOf(Promise);
    expect(eventsOf('travel_step_delay')).toEqual([
      { type: 'travel_step_delay', delayMs: 60 },
      { type: 'travel_step_delay', delayMs: 60 },
    ]);
  });

  it('is made every time on the other builds', () => {
    const { session } = createSessionFixture();
    expect(session.handleUICallback('shim_delay_output', [])).toBeInstanceOf(Promise);
    expect(session.handleUICallback('shim_delay_output', [])).toBeInstanceOf(Promise);
  });
});

it('keeps no message that only accompanies what the player does', () => {
  const { session, events } = createSessionFixture();
  session.handleUICallback('shim_putstr', [1, 32, 'Count: 12']);
  expect(events).toEqual([{ type: 'text', text: 'Count: 12', window: 1, attr: 32, isPassing: true }]);
  expect(session.windows.gameMessages).toEqual([]);
  expect(session.windows.getMostRecentToplineMessage()).toBe('');
});

describe('what a prompt may refer to', () => {
  it('is the last thing that was said before a naming, not the question itself', () => {
    const { session } = createSessionFixture();
    const { windows } = session;
    session.handleUICallback('shim_putstr', [1, 0, 'You drop a clear potion.']);
    expect(windows.getGetlinPromptContextMessage('Call a clear potion:')).toBe('You drop a clear potion.');
    // The same message is still the latest, but this wording does not count as a naming that
    // refers to it.
    expect(windows.getGetlinPromptContextMessage('What do you want to call it?')).toBe('');
    session.handleUICallback('shim_raw_print', ['A potion']);
    session.handleUICallback('shim_raw_print', ['of clear water']);
    session.handleUICallback('shim_mark_synch', []);
    expect(windows.getGetlinPromptContextMessage('Call it:')).toBe('A potion\nof clear water');
    session.handleUICallback('shim_cliparound', [4, 4]);
    // The line that repeats the menu's own question is passed over, so an earlier raw line is
    // found instead.
    session.menus.currentMenuQuestionText = 'Call what?';
    session.handleUICallback('shim_putstr', [1, 0, 'Call what?']);
    expect(windows.getGetlinPromptContextMessage('call it:')).toBe('of clear water');
    session.handleUICallback('shim_raw_print', ['You attack thin air.']);
    // Asking for the next command cuts off what was said before it. The promise is left open, as
    // the test sends no input.
    void session.handleUICallback('shim_nh_poskey', [1024, 1028, 1032]);
    expect(windows.getGetlinPromptContextMessage('Call it:'), 'after the next command').toBe('');
  });
});

it('answers everything it does not know, so that no game ever hangs on it', () => {
  const { session } = createSessionFixture();
  expect(session.handleUICallback('shim_new_in_a_later_build', [1])).toBe(0);
  expect(session.handleUICallback('shim_get_color_string', [])).toBe('');
});
