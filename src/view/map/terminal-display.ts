import {
  DEFAULT_TERMINAL_OPTION_STATES,
  parseTerminalOptionStates,
  splitRuntimeOptionList,
  type TerminalOptionStates,
} from '../../glyphs/terminal-options';
import type { WorldView } from '../world-view';

/** Shows the map in the characters and colours of the game's own terminal. */
export class TerminalDisplay {
  terminalRenderOptionStates: Readonly<TerminalOptionStates> = DEFAULT_TERMINAL_OPTION_STATES;

  constructor(private readonly view: Pick<WorldView, 'core'>) {}

  /** From the game's start options and those that it reports. True when what is drawn may look different now. */
  refreshTerminalRenderOptionStates(configuredOptions?: unknown): boolean {
    const { core } = this.view;
    const before = this.terminalRenderOptionStates;
    const after = parseTerminalOptionStates([
      core.characterCreationConfig.initOptions,
      splitRuntimeOptionList(configuredOptions),
    ]);
    this.terminalRenderOptionStates = after;
    return (
      after.hilitePet !== before.hilitePet ||
      after.hilitePile !== before.hilitePile ||
      after.useInverse !== before.useInverse ||
      after.symsetHint !== before.symsetHint
    );
  }
}
