/*
 * Checks the wording and layout of the tombstone, and then the sequence that leads to it. The
 * layout checks call the text functions directly. The sequence checks drive a session through shim
 * callbacks and put the killer, the gold and the play mode into the bridge's globals. A promise
 * that the check resolves by hand stands for the writing of the files, which makes it visible that
 * the end is announced only after that.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { createSessionFixture, type SessionFixture } from '../session-fixture';
import {
  describeDeath,
  extractGameOverDeathSummary,
  fillTombstoneLine,
  wrapDeathText,
  writeTombstone,
} from './tombstone';

describe('the tombstone', () => {
  it('has the texts centred between its bars', () => {
    const death = 'killed by an owlbear, while praying';
    const lines = writeTombstone({
      name: 'Tarn the Bold of the Northern Hills',
      gold: '7 Au',
      death,
      year: 2026,
    });
    expect(lines.map(({ length }) => length)).toEqual([25, 26, 27, 28, 29, ...Array(8).fill(30), 32, 39]);
    expect(lines.slice(6, 13)).toEqual([
      '          |Tarn the Bold of t|',
      '          |       7 Au       |',
      '          |   killed by an   |',
      '          |  owlbear, while  |',
      '          |     praying      |',
      '          |                  |',
      '          |       2026       |',
    ]);
    // A line without two bars has no room to fill and comes back as it was.
    expect(fillTombstoneLine('|', 'x')).toBe('|');
  });

  it('wraps the death text into four lines and breaks only a word that begins a line', () => {
    expect(wrapDeathText('abcdefghijklmnopqrst')).toEqual(['abcdefghijklmnop', 'qrst']);
    // Only the word that opens the text is cut at 16 characters. The same 20 letters after "an"
    // stay whole on a line of their own, although that is wider than the limit.
    expect(wrapDeathText('an abcdefghijklmnopqrst x')).toEqual(['an', 'abcdefghijklmnopqrst', 'x']);
    // No two of these words fit into 16 characters together, so five lines would be needed, but
    // the stone has room for four.
    expect(wrapDeathText('aaaaaaaaaa bbbbbbbbbb cccccccccc dddddddddd eeeeeeeeee')).toHaveLength(4);
    expect(wrapDeathText('killed by an ant')).toEqual(['killed by an ant']);
    expect(wrapDeathText(' ')).toEqual([]);
  });

  it('tells the cause as the killer format asks', () => {
    // Format 0 gives "killed by" with an article, which is chosen without regard to capitals; 1
    // gives "died of"; 2 takes the name as it stands. For number 14 the verb is left out.
    expect(describeDeath(0, 'Orc', 0)).toBe('killed by an Orc');
    expect(describeDeath(3, 'starvation', 1)).toBe('died of starvation');
    expect(describeDeath(0, 'quit', 2)).toBe('quit');
    expect(describeDeath(14, 'newt', 0)).toBe('a newt');
    expect(extractGameOverDeathSummary('You were Killed by a newt, while helpless!.\0')).toBe(
      'Killed by a newt, while helpless',
    );
    expect(extractGameOverDeathSummary('You kill the newt!')).toBe('');
  });
});

describe('a game-over sequence', () => {
  let fixture: SessionFixture;
  let finishWrite: (() => void) | null;

  beforeEach(() => {
    vi.spyOn(console, 'log').mockImplementation(() => {});
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    fixture = createSessionFixture('3.6.7', { characterCreation: { mode: 'create', name: 'Tarn' } });
    finishWrite = null;
    // While finishWrite is null, storeEndedGame has not been called, so the variable also tells
    // whether the sequence has reached its end.
    fixture.session.writing.storeEndedGame = () =>
      new Promise((resolve) => {
        finishWrite = resolve;
      });
  });

  const print = (text: string) => fixture.session.handleUICallback('shim_raw_print', [text]);

  it('ends once, after three empty prints in a row and after the files are written', async () => {
    fixture.session.gameOver.beginGameOverSequence('question');
    print('Killed by an orc.');
    fixture.bridge.globals = { ...fixture.bridge.globals, g: { done_money: -3 } };
    // The sequence is already running, so this starts no second one and only adds the tombstone.
    // 400 days after the start of 1970 fall in February 1971, far enough from New Year that the
    // time zone can't change the year.
    fixture.session.handleUICallback('shim_outrip', [5, 0, 86400 * 400]);
    print('');
    print('');
    // A callback other than an empty print breaks the row. Without the reset, the next empty print
    // would be the third and would end the game too early.
    fixture.session.handleUICallback('shim_curs', [3, 1, 1]);
    print('');
    print('');
    expect(finishWrite).toBeNull();
    print('');
    // Further empty prints are ignored while the files are being written; otherwise they could
    // count up to a second ending.
    for (let prints = 0; prints < 4; prints++) print('');
    expect(fixture.eventsOf('game_over_complete')).toEqual([]);
    finishWrite?.();
    // Gives the continuation after storeEndedGame its turn, since it runs only after the current
    // code has yielded.
    await Promise.resolve();
    expect(fixture.eventsOf('game_over_started')).toEqual([
      { type: 'game_over_started', source: 'question', deathMessage: '' },
    ]);
    const [complete, ...others] = fixture.eventsOf('game_over_complete');
    expect(others).toEqual([]);
    // The globals name no killer, so the message falls back to the line captured from the raw
    // print, without its full stop. The gold of -3 is shown as 0.
    expect(complete.deathMessage).toBe('Killed by an orc');
    expect(complete.tombstoneLines.slice(6, 9).map((line) => line.slice(11, 29).trim())).toEqual([
      'Tarn',
      '0 Au',
      'Killed by an orc',
    ]);
    expect(complete.tombstoneLines[12]).toContain('1971');
    expect(fixture.session.gameOver.gameOverSequenceActive).toBe(false);
  });

  it.each([
    [14, 'escaped', 1],
    [15, 'ascended', 0],
  ])('writes no gravestone for a hero who leaves the dungeon alive (%s)', async (how, name, explore) => {
    const killer = { name, format: 2 };
    const globals = {
      is_hero_dead: 0,
      farewell: 'Goodbye, Tarn!',
      done_money: 512,
      flags: { explore },
      killer,
    };
    fixture.bridge.globals = { ...fixture.bridge.globals, ...globals };
    // The number is stored before the sequence begins, so the very first event can already tell
    // how the game ended.
    fixture.session.handleUICallback('shim_outrip', [5, how, 86400 * 400]);
    for (let prints = 0; prints < 3; prints++) print('');
    finishWrite?.();
    await Promise.resolve();
    expect(fixture.eventsOf('game_over_started')).toEqual([
      {
        type: 'game_over_started',
        source: 'outrip',
        isAlive: true,
        deathMessage: name,
        ...(explore && { testingMode: 'explore' }),
      },
    ]);
    const [complete] = fixture.eventsOf('game_over_complete');
    expect(complete.tombstoneLines.map((line) => line.trim())).toEqual([
      'Goodbye, Tarn!',
      '',
      '512 Au',
      name,
      '1971',
    ]);
    expect(complete.testingMode).toBe(explore ? 'explore' : undefined);
  });

  it('shows the tombstone in the window that the game then displays', () => {
    fixture.bridge.globals = { ...fixture.bridge.globals, killer: { name: 'newt', format: 0 } };
    // Zero seconds are a valid time and not an absent one, because the code tests for null. The
    // year is left unchecked, as it depends on the time zone.
    fixture.session.handleUICallback('shim_outrip', [5, 0, 0]);
    fixture.session.handleUICallback('shim_display_nhwindow', [5, false]);
    const [menu] = fixture.eventsOf('info_menu');
    expect(menu).toMatchObject({ title: 'NetHack Message', window: 5 });
    expect(menu.lines).toHaveLength(15);
    expect(menu.lines.join(' ')).toContain('killed by a newt');
  });
});
