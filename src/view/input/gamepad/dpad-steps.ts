import type { MapStep } from '../commands/movement-keys';

/** So soon after each other, in milliseconds, nobody releases two buttons on purpose one by one. */
const DIAGONAL_RELEASE_MS = 150;

/**
 * Which step the d-pad takes, as the player sees the map. The step is shown while the buttons are held and taken when
 * they are released.
 */
export class DpadSteps {
  /** What is shown. */
  preview: MapStep | null = null;
  /** One of the two buttons of the shown diagonal has been released. */
  private diagonalRelease: { held: MapStep; untilMs: number } | null = null;

  /** Takes the step that is held now, or null, and returns the one to be taken. `nowMs` is wall clock. */
  update(held: MapStep | null, nowMs: number): MapStep | null {
    const { preview, diagonalRelease } = this;
    if (!held) {
      this.clear();
      const isTooLate = diagonalRelease !== null && nowMs > diagonalRelease.untilMs;
      return isTooLate ? diagonalRelease.held : preview;
    }
    if (!preview || !isPartOfDiagonal(held, preview)) {
      this.diagonalRelease = null;
      this.preview = held;
    } else if (!diagonalRelease) {
      this.diagonalRelease = { held, untilMs: nowMs + DIAGONAL_RELEASE_MS };
    } else if (nowMs > diagonalRelease.untilMs) {
      this.diagonalRelease = null;
      this.preview = held;
    } else {
      diagonalRelease.held = held;
    }
    return null;
  }

  clear(): void {
    this.preview = null;
    this.diagonalRelease = null;
  }
}

function isPartOfDiagonal(step: MapStep, diagonal: MapStep): boolean {
  const isDiagonal = diagonal.dx !== 0 && diagonal.dy !== 0;
  const isSameWay = (step.dx === diagonal.dx && step.dy === 0) || (step.dy === diagonal.dy && step.dx === 0);
  return isDiagonal && isSameWay;
}
