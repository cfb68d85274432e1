/*
 * Passes keys, sequences of keys and clicks on to the session of the connection. Listeners hear of
 * each of them first, so their state is up to date before the game can react. A single key may be
 * replaced on the way when it declines a report.
 */
import { isLikelyNameInput } from '../../../runtime/name-like-input';
import { isAppLoggingEnabled, logAppLine } from '../../app-logging';
import type { WorldView } from '../../world-view';
import { listInputOwners } from '../input-owner';

/**
 * An errand, for one, drops its pending command on either call.
 */
export interface SentInputListener {
  noteInputs(inputs: readonly string[]): void;
  noteClick(x: number, y: number): void;
}

type SendingParts = Pick<WorldView, 'connection' | 'inputState' | 'numberPad' | 'declinedReport'>;

/** Sends the player's input to the game. */
export class InputSender {
  /** Are told of every input before it is sent. */
  listeners: readonly SentInputListener[] = [];

  constructor(private readonly view: SendingParts) {}

  sendInput(typedInput: string): void {
    const { connection, declinedReport } = this.view;
    // Logs the text as it was typed, before it can be replaced.
    this.logNameInputTrace(typedInput);
    const input = declinedReport.redirectAnswer(typedInput);
    // Listeners get the replaced input, the same that is sent, and hear of it even without a
    // session.
    for (const listener of this.listeners) listener.noteInputs([input]);
    connection.session?.sendInput(input);
  }

  sendInputSequence(inputs: string[]): void {
    const { session } = this.view.connection;
    if (!session || inputs.length === 0) return;
    // The whole sequence is told in one call, so a listener can tell a command from its parts.
    for (const listener of this.listeners) listener.noteInputs(inputs);
    session.sendInputSequence(inputs);
  }

  /** A click on a cell of the map; button 0 is the primary one. */
  sendMouseInput(x: number, y: number, button: number): void {
    const { session } = this.view.connection;
    if (!session) return;
    for (const listener of this.listeners) listener.noteClick(x, y);
    session.sendMouseInput(x, y, button);
  }

  /** Runs in the direction of a key. */
  sendForcedDirectionalInput(direction: string): void {
    // Prefix and direction go out as one sequence; an empty direction sends nothing.
    if (direction) this.sendInputSequence([this.view.numberPad.numberPadModeEnabled ? '5' : 'G', direction]);
  }

  private logNameInputTrace(input: string): void {
    // Checked first, so that no stack is built for ordinary keys.
    if (!isAppLoggingEnabled() || !isLikelyNameInput(input)) return;
    logAppLine('[NAME_DEBUG] Engine sendInput(name-like)', {
      input,
      owners: listInputOwners(this.view.inputState),
      hasSession: this.view.connection.session !== null,
      stackPreview: new Error().stack?.split('\n').slice(2, 7),
    });
  }
}
