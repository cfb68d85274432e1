import type { AwaitedInput } from '../../protocol';
import type { GameHost } from '../game/game-host';
import type { InputRequests } from '../input/input-requests';
import type { PositionInput } from '../input/position-input';
import type { TextInput } from '../input/text-input';
import type { GameStatus } from '../texts/game-status';
import type { ExtendedCommands } from './extended-commands';

interface WaitParts {
  host: GameHost;
  commands: Pick<ExtendedCommands, 'completeTable' | 'pendingExtendedCommandRequest'>;
  input: Pick<InputRequests, 'activeInputRequest' | 'inputBroker'>;
  position: Pick<PositionInput, 'awaited'>;
  status: Pick<GameStatus, 'reportChangedOptions'>;
  textInput: Pick<TextInput, 'pendingTextRequest'>;
}

/**
 * Tells the page whenever the game waits for the player. Until then the page keeps back what is typed, so that no
 * key answers a question that the player has not seen.
 */
export class PlayerWait {
  /** The latest input that the page has numbered; 0 before the first. */
  private lastInput = 0;

  constructor(private readonly parts: WaitParts) {}

  /** Null while the game is busy. */
  get awaited(): AwaitedInput | null {
    const { commands, input, position, textInput } = this.parts;
    if (textInput.pendingTextRequest) return 'text';
    if (commands.pendingExtendedCommandRequest) return 'menu';
    if (!input.inputBroker.hasPendingRequests()) return null;
    if (input.activeInputRequest?.kind === 'event') return 'key';
    return position.awaited;
  }

  /** The input has been handled; the game may have used it, or wait on. */
  confirmInput(number: number): void {
    this.lastInput = number;
    this.reportIfWaiting();
  }

  reportIfWaiting(): void {
    const { awaited, lastInput } = this;
    if (awaited === 'command') {
      this.parts.commands.completeTable();
      this.parts.status.reportChangedOptions();
    }
    if (awaited !== null) this.parts.host.emit({ type: 'input_awaited', awaited, lastInput });
  }
}
