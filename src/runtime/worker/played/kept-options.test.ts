/*
 * Changes every option that the `O` menu offers and checks that the values come back with the
 * hero. One game is started after another on the same databases: the changed one, then its
 * autosave, then its manual save, then a new hero, who must get the first values again. The second
 * test follows the symbol set alone, as the page reads it from the snapshots of the game's
 * globals. `readOptions` and `change` both begin and end where the game waits for a command.
 */
import { expect, it } from 'vitest';
import { hasRealGame } from '../../../../games/game-files';
import { RUNTIME_VERSIONS, type RuntimeVersion } from '../../../config/runtime-version';
import {
  RUNTIME_INPUT_TOKENS,
  type RuntimeCharacterCreation,
  type RuntimeEventOf,
  type RuntimeMenuItem,
} from '../../protocol';
import { LastingDatabases } from '../files/database-fixture';
import { readGlobalValue } from '../game/game-globals';
import { PlayedGame, PlayedSession, RealGameSession } from './played-game-fixture';

const GAMES = [
  ...RUNTIME_VERSIONS.map((version) => [version, 'small dungeon', PlayedSession] as const),
  ...RUNTIME_VERSIONS.filter(hasRealGame).map((version) => [version, 'real game', RealGameSession] as const),
];
const HERO = { name: 'Tarn', role: 'Valkyrie', race: 'human', gender: 'female', align: 'neutral' };

/** What is typed where the game asks for a text. */
const TEXTS: Readonly<Record<string, string>> = {
  autopickup: '<a wand',
  boulder: '`',
  fruit: 'kiwi',
  menu: 'x=1',
  message: 'You  hear "it"',
  packorder: ')[',
  pickup_types: '$',
  scores: '5 top',
  suppress_alert: '0.0.7',
};
/** Of a list this many answers make several entries. */
const MOST_ANSWERS = 8;

async function start(
  runtimeVersion: RuntimeVersion,
  Session: typeof PlayedSession,
  characterCreation: RuntimeCharacterCreation,
): Promise<PlayedGame> {
  // Whoever then chooses other symbols switches these off.
  const symbols = runtimeVersion === 'slashem' ? 'DECgraphics' : 'symset:DECgraphics';
  const initOptions = ['!legacy', 'pettype:none', symbols];
  // `playsWithoutStorage` is named although it is undefined: `PlayedGame.start` spreads these
  // options over its own default of true, and only a key that is present replaces that. Without it
  // the games would play without storage and nothing could be resumed.
  return PlayedGame.start(
    { runtimeVersion, characterCreation, initOptions, playsWithoutStorage: undefined },
    Session,
  );
}

const isChoice = (line: object): line is RuntimeMenuItem =>
  'isSelectable' in line && line.isSelectable === true;
/**
 * No question, or one without selectable lines, gives an empty list.
 */
const readLines = (question: RuntimeEventOf<'question'> | undefined) =>
  question?.lines.filter(isChoice) ?? [];
const nameOf = ({ text }: RuntimeMenuItem) => text.split(' ')[0] ?? '';
const choose = (line: RuntimeMenuItem) => `${RUNTIME_INPUT_TOKENS.menuSelectionInputPrefix}${line.menuIndex}`;

/**
 * Old events are dropped first, so the first question found is the one that 'O' has just opened.
 */
async function readOptions(game: PlayedGame): Promise<RuntimeMenuItem[]> {
  game.takeEvents();
  await game.send('O');
  // Without this one, nothing would be stored.
  const lines = readLines(game.takeEventsOf('question')[0]).filter((line) => nameOf(line) !== 'checkpoint');
  await game.send('Escape');
  return lines;
}

/** Gives the option another value than it has, whatever the game asks for that. */
async function change(game: PlayedGame, option: RuntimeMenuItem): Promise<void> {
  await game.send('O', choose(option));
  // A game that is not back at its commands still has the menu open, and Enter confirms the
  // choice.
  if (game.waitsFor !== 'command') await game.send('Enter');
  // The game may ask several things for one option, or ask again for the next entry of a list. The
  // limit ends a list that would go on for ever.
  for (let answers = 0; game.waitsFor !== 'command' && answers < MOST_ANSWERS; answers++) {
    const question = game.takeEventsOf('question').at(-1);
    const others = readLines(question).filter(({ isSelected }) => !isSelected);
    // The first answer takes the last line not yet selected, later ones the first such line.
    const line = others.at(answers === 0 ? -1 : 0);
    if (game.waitsFor === 'text') {
      // The round is added from the second answer on, so that entries of a list differ: 'kiwi' in
      // round 0, 'kiwi1' in round 1. Options without a text of their own get '2', then '21'.
      const text = `${TEXTS[nameOf(option)] ?? '2'}${answers || ''}`;
      await game.send(`${RUNTIME_INPUT_TOKENS.textInputPrefix}${text}`);
    } else await game.send(line ? choose(line) : (question?.keys.at(-1) ?? 'Enter'));
  }
  // Leaves whatever is still open after the last answer, since the next option starts with a
  // command.
  while (game.waitsFor !== 'command') await game.send('Escape');
  game.takeEvents();
}

const describeOptions = (options: readonly RuntimeMenuItem[]) => [
  ...options.map(({ text }) => text),
  // Of its lists the menu only tells the lengths.
  readGlobalValue('changed_options'),
];

it.each(GAMES)('%s (%s) keeps all that `O` sets with the hero', async (version, _kind, Session) => {
  new LastingDatabases();
  let game = await start(version, Session, { mode: 'create', ...HERO });
  const first = await readOptions(game);
  for (const option of first) await change(game, option);
  const changed = await readOptions(game);
  // An option whose line reads as before was not changed. Up to three may be left so; more would
  // mean that the test proves too little.
  const unchanged = changed.filter(({ text }) => first.some((option) => option.text === text));
  expect(unchanged.length).toBeLessThan(4);

  // Taken before the next start, because `describeOptions` also reads a global of the running
  // game.
  const expected = describeOptions(changed);
  await game.session.restCheckpoint.write();
  await game.session.writing.write();
  game = await start(version, Session, { mode: 'resume', resumeCategory: 'autosave', name: HERO.name });
  expect(describeOptions(await readOptions(game))).toEqual(expected);

  // The resumed game is saved in turn, so the values have to survive a second round, now by way of
  // the manual save.
  await game.send('S', 'y');
  await game.session.writing.write();
  game = await start(version, Session, { mode: 'resume', resumeCategory: 'manual', name: HERO.name });
  expect(describeOptions(await readOptions(game))).toEqual(expected);

  // What the earlier hero chose must not pass to a new one.
  game = await start(version, Session, { mode: 'create', ...HERO });
  expect(await readOptions(game)).toEqual(first);
});

it.each(GAMES.filter(([, , Session]) => Session === RealGameSession))(
  'the page hears at once which symbols %s takes, also for a hero who is loaded',
  async (version, _kind, Session) => {
    new LastingDatabases();
    // Takes all events, so each call needs a snapshot sent since the one before. Where several
    // options name symbols, the last counts: of 'symset:DECgraphics,symset:IBMgraphics' it gives
    // the second.
    const readSymbols = (game: PlayedGame) => {
      const options = game.takeEventsOf('runtime_globals_snapshot').at(-1)?.snapshot.configuredNethackOptions;
      return String(options)
        .split(',')
        .findLast((option) => /^(symset|IBMgraphics|DECgraphics)/.test(option));
    };
    let game = await start(version, Session, { mode: 'create', ...HERO });
    expect(readSymbols(game)).toContain('DECgraphics');
    const options = await readOptions(game);
    const symbols = options.find((option) => ['symset', 'IBMgraphics'].includes(nameOf(option)));
    if (!symbols) throw new Error('The game has one set of symbols.');
    await game.send('O', choose(symbols), 'Enter');
    // Some games change the symbols at once, others first ask which set; 'b' answers that
    // question.
    if (game.waitsFor !== 'command') await game.send('b');
    expect(readSymbols(game)).toContain('IBMgraphics');

    await game.session.restCheckpoint.write();
    await game.session.writing.write();
    game = await start(version, Session, { mode: 'resume', resumeCategory: 'autosave', name: HERO.name });
    expect(readSymbols(game)).toContain('IBMgraphics');
  },
);
