/** Thrown through the game to end its program. */
export class ExitStatus extends Error {
  override readonly name = 'ExitStatus';

  constructor(readonly status: number) {
    super(`Program terminated with exit(${status})`);
  }
}
