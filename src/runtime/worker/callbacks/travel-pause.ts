import type { GameHost } from '../game/game-host';
import type { CallbackReports } from '../state/callback-reports';
import type { GameStatus } from '../texts/game-status';

/** The pause of each travel step, ms. */
const STEP_DELAY_MS = 60;
/** Added to the pause for the time in which clicks don't move, ms. */
const CLICK_BLOCK_EXTRA_MS = 5;
/** A pause that comes so soon in the next turn still belongs to the step before, ms. */
const REPEATED_DELAY_WINDOW_MS = STEP_DELAY_MS + 40;

interface AppliedStepDelay {
  turn: number | null;
  x: number;
  y: number;
  atMs: number;
  movementSerial: number;
}

interface TravelPauseParts {
  host: GameHost;
  callbacks: CallbackReports;
  status: Pick<GameStatus, 'readLatestStatusInteger'>;
}

/** The game pauses between the steps of a journey, so that the player can follow it. */
export class TravelPause {
  /** Until this time (ms since 1970) a primary click would only queue another move. */
  clickMoveBlockedUntilMs = 0;
  private lastAppliedDelay: AppliedStepDelay | null = null;

  constructor(private readonly parts: TravelPauseParts) {}

  /** The callback `shim_delay_output`. */
  handleDelayOutput(): unknown {
    const { host } = this.parts;
    if (host.runtimeVersion === '5.0' && this.isRepeatedStepDelay()) return 0;
    this.beginClickMoveBlockWindow();
    host.emit({ type: 'travel_step_delay', delayMs: STEP_DELAY_MS });
    return new Promise((resolve) => setTimeout(() => resolve(undefined), STEP_DELAY_MS));
  }

  /** "5.0" asks for several pauses a step; one is enough. Notes the pause when it is a new one. */
  private isRepeatedStepDelay(): boolean {
    const { callbacks, status } = this.parts;
    const last = this.lastAppliedDelay;
    const atMs = Date.now();
    const turn = status.readLatestStatusInteger('BL_TIME');
    const { x, y } = callbacks.playerPosition;
    const movementSerial = callbacks.playerPositionMovementSerial;
    if (last && last.x === x && last.y === y) {
      if (last.movementSerial === movementSerial || last.turn === turn) return true;
      const isNextTurn = last.turn !== null && turn === last.turn + 1;
      if (isNextTurn && atMs - last.atMs <= REPEATED_DELAY_WINDOW_MS) return true;
    }
    this.lastAppliedDelay = { turn, x, y, atMs, movementSerial };
    return false;
  }

  beginClickMoveBlockWindow(): void {
    this.clickMoveBlockedUntilMs = Date.now() + STEP_DELAY_MS + CLICK_BLOCK_EXTRA_MS;
  }

  isClickMoveBlocked(): boolean {
    return Date.now() < this.clickMoveBlockedUntilMs;
  }
}
