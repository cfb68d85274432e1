import type { RuntimeVersion } from '../../src/config/runtime-version';
import { RUNTIME_INPUT_TOKENS } from '../../src/runtime/protocol';

// What is typed to change levels and to die, which differs from game to game. "#" begins a command's name.

export interface TrialHero {
  name: string;
  initOptions: readonly string[];
  /** Goes to a level; without it the hero stays where he is. */
  travel?: (level: number) => string[];
  /** Typed until he is dead. */
  death: readonly string[];
}

export interface TrialGame {
  version: RuntimeVersion;
  /** Not the small dungeon. */
  isReal: boolean;
  /** Gives a thing of the pack a name of its own. */
  nameThing: (letter: string, name: string) => string[];
  heroes: readonly TrialHero[];
}

const text = (line: string | number) => `${RUNTIME_INPUT_TOKENS.textInputPrefix}${line}`;
const TELEPORT = `${RUNTIME_INPUT_TOKENS.ctrlInputPrefix}v`;
const DEBUG_OPTIONS = ['playmode:debug'];

const nameByMenu: TrialGame['nameThing'] = (letter, name) => ['#name', 'i', letter, text(name)];
const nameByQuestion: TrialGame['nameThing'] = (letter, name) => ['#name', 'y', letter, text(name)];

/** Only this name may debug on every build. */
const DEBUG_NAME = 'wizard';

export function chooseSmallDungeon(version: RuntimeVersion): TrialGame {
  const hero: TrialHero = {
    name: DEBUG_NAME,
    initOptions: DEBUG_OPTIONS,
    travel: (level) => ['#wizlevelport', text(level)],
    death: ['#wizshow', text('die'), 'y'],
  };
  return { version, isReal: false, nameThing: nameByMenu, heroes: [hero] };
}

export function chooseRealGame(version: RuntimeVersion): TrialGame {
  const tester: TrialHero = {
    name: DEBUG_NAME,
    initOptions: DEBUG_OPTIONS,
    travel: (level) => [TELEPORT, text(level)],
    // Nobody comes back from level 0. The game makes sure of it twice.
    death: [TELEPORT, text(0), 'y', 'y'],
  };
  // The god of somebody who prays again and again loses his patience.
  const player: TrialHero = { name: 'Tarn', initOptions: [], death: ['#pray', 'y'] };
  const nameThing = version === 'slashem' ? nameByQuestion : nameByMenu;
  return { version, isReal: true, nameThing, heroes: [tester, player] };
}
