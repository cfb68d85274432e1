/*
 * Feeds a RunJournal statuses, messages, kills and an end, and checks the timeline that it writes.
 * `begin` gives each test a journal that has already taken in HERO, so its timeline starts with
 * one location event at turn 5. Many checks cut that event off with `slice(1)`; this works as long
 * as nothing else sorts before it.
 */
import { describe, expect, it } from 'vitest';
import type { WorldView } from '../world-view';
import { DEFAULT_PLAYER_STATS, type PlayerStats } from './player-stats';
import { RunJournal } from './run-journal';

const HERO: PlayerStats = { ...DEFAULT_PLAYER_STATS, name: 'Tarn the Digger', gold: 900, level: 2, time: 5 };

/** After the hero's first status. */
function begin(runtimeVersion: '5.0' | 'slashem' = '5.0') {
  // The journal takes nothing from the view but the runtime version, so this stub is enough.
  const journal = new RunJournal({
    core: { resolveRuntimeVersion: () => runtimeVersion },
  } as unknown as WorldView);
  // These stats still bear the default name, so the journal skips them. Were they taken as the
  // first status, HERO would be measured against them.
  journal.noteStatus(DEFAULT_PLAYER_STATS);
  journal.noteStatus(HERO);
  const summaries = () => journal.write().timeline.map(({ summary }) => summary);
  return {
    journal,
    summaries,
    // The change is laid over HERO, not over the status noted last: a field that is left out goes
    // back to HERO's value.
    note: (change: Partial<PlayerStats>) => journal.noteStatus({ ...HERO, ...change }),
  };
}

describe('the status', () => {
  it('begins without gold or levels gained, wherever the game is resumed', () => {
    expect(begin().journal.write().timeline).toEqual([
      {
        id: 'location-5-0',
        turn: 5,
        kind: 'location',
        label: 'Reached new depth',
        summary: 'Reached Dungeons of Doom 1.',
        location: 'Dungeons of Doom 1',
      },
    ]);
  });

  // Each change is compared with HERO. Gold from 900 to 901 gives 1, while 900 to 3 is a loss and
  // tells nothing. The last two rows break the comparison, by another name without its rank and by
  // turn 4 after turn 5.
  it.each<[string, Partial<PlayerStats>, object | null]>([
    [
      'gold found',
      { gold: 901 },
      { kind: 'gold', label: '+1 gold', summary: 'Picked up 1 gold piece.', amount: 1, total: 901 },
    ],
    ['gold spent', { gold: 3 }, null],
    [
      'a level gained, and with it another rank',
      { level: 3, name: 'Tarn the Investigator' },
      {
        kind: 'experience-level',
        label: 'Level 3',
        summary: 'Reached experience level 3.',
        amount: 1,
        total: 3,
      },
    ],
    ['a level lost', { level: 1 }, { summary: 'Slipped to experience level 1.', amount: -1, total: 1 }],
    ['another hero', { level: 9, gold: 5000, name: 'Ann the Digger' }, null],
    ['an earlier turn', { level: 9, gold: 5000, time: 4 }, null],
  ])('tells of %s', (_, change, event) => {
    const { journal, note } = begin();
    note({ time: 7, ...change });
    expect(journal.write().timeline.slice(1)).toEqual(event ? [expect.objectContaining(event)] : []);
  });

  it('tells of each level of the dungeon once', () => {
    const mines = { dungeon: 'Gnomish Mines', dlevel: 3, time: 9 };
    // The way back to HERO and the second visit to the mines add nothing, as both keys are known
    // by then. For "slashem" the mines at depth 3 share their key with depth 3 of the first
    // dungeon.
    const visit = ({ note, summaries }: ReturnType<typeof begin>) => {
      note({ dlevel: 3, time: 8 });
      note(mines);
      note(HERO);
      note(mines);
      return summaries().slice(1);
    };
    expect(visit(begin())).toEqual(['Reached Dungeons of Doom 3.', 'Reached Gnomish Mines 3.']);
    expect(visit(begin('slashem'))).toEqual(['Reached Dungeons of Doom 3.']);
  });
});

// The expected order is by turn, then label: at turn 5 "Enemy defeated" twice, "Escaped", "Reached
// new depth", then the kill of turn 6. The two kills of turn 5 keep the order in which they were
// noted.
it('tells of escapes, and of each kill as the game has told it last', () => {
  const { journal, summaries } = begin();
  for (const message of [
    'You destroy the bear trap.',
    'you  escape a bear trap.',
    'the poison was deadly...',
  ])
    journal.noteMessage(message, HERO);
  journal.noteKill(HERO);
  journal.noteMessage('You kill the newt!', HERO);
  journal.noteKill(HERO);
  journal.noteKill({ ...HERO, time: 6 });
  expect(summaries()).toEqual([
    'The poison was deadly...',
    'You kill the newt!',
    'You escape a bear trap.',
    'Reached Dungeons of Doom 1.',
    'You kill the newt!',
  ]);
});

it('ends with the hero', () => {
  const { journal, summaries } = begin();
  journal.noteEnd('killed by a newt', { ...HERO, time: 9 });
  journal.noteEnd('killed by a newt', { ...HERO, time: 9, hp: 0 });
  expect(summaries().slice(1)).toEqual(['Killed by a newt']);
  const quiet = begin();
  quiet.journal.noteEnd(' ', HERO);
  expect(quiet.summaries()).toContain('Run ended.');
});
