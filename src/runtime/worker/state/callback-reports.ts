const CALLBACK_HISTORY_LIMIT = 80;

export interface UICallbackRecord {
  name: string;
  /** What a raw print said, else empty. */
  text: string;
  isPlayerMovement: boolean;
}

/** What the game has reported through its callbacks so far. */
export class CallbackReports {
  uiCallbackCount = 0;
  /** The last 80 callbacks, oldest first. */
  readonly recentUICallbackHistory: UICallbackRecord[] = [];
  /** The hero's cell as the game last reported it. */
  playerPosition = { x: 0, y: 0 };
  /** Counts the reports of a new cell. */
  playerPositionMovementSerial = 0;

  remember(callback: UICallbackRecord): void {
    this.recentUICallbackHistory.push(callback);
    if (this.recentUICallbackHistory.length > CALLBACK_HISTORY_LIMIT) this.recentUICallbackHistory.shift();
  }

  movePlayer(x: number, y: number): void {
    if (x !== this.playerPosition.x || y !== this.playerPosition.y) this.playerPositionMovementSerial += 1;
    this.playerPosition = { x, y };
  }
}
