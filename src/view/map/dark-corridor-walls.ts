import { isVultureTilesActive } from '../../config/tilesets';
import { getStoneGlyph } from '../../glyphs/glyph-registry';
import type { SentInputListener } from '../input/commands/input-sender';
import { getAwaitedInput } from '../input/input-owner';
import type { WorldView } from '../world-view';
import { getToldFloor, type TileUpdate } from './terrain-memory';

/** For so long after his search, a blind hero knows the rock about him. */
const BLIND_SEARCH_MS = 1600;

type WallParts = Pick<WorldView, 'core' | 'playerStatus' | 'inputState'>;

/**
 * Two of the builds leave the rock blank that the hero has seen beside his ways, which would hang in the air. They tell
 * it as the ground of these cells; this decides whether it is shown.
 */
export class DarkCorridorWalls implements SentInputListener {
  /** As of the last frame. */
  private knewRock = true;
  /** On the clock of the frames; 0 unless a blind hero has just searched. */
  private blindSearchEndsAtMs = 0;

  /** What is shown of the rock changes. */
  onChange: () => void = () => {};

  constructor(private readonly view: WallParts) {}

  clearLevel(): void {
    this.blindSearchEndsAtMs = 0;
  }

  noteInputs(inputs: readonly string[]): void {
    const isSearch = inputs.length === 1 && inputs[0] === 's';
    const isFeeling = isSearch && this.isBlind() && getAwaitedInput(this.view.inputState) === 'game';
    this.blindSearchEndsAtMs = isFeeling ? performance.now() + BLIND_SEARCH_MS : 0;
  }

  noteClick(): void {
    this.blindSearchEndsAtMs = 0;
  }

  /** For a cell that shows nothing. */
  isShownAt(cell: TileUpdate): boolean {
    return getToldFloor(cell)?.glyph === getStoneGlyph() && this.isEnabled() && this.knowsRock();
  }

  /** For every frame, after the cells that the game shows are drawn. True while a search has an end to wait for. */
  update(timeMs: number): boolean {
    if (timeMs >= this.blindSearchEndsAtMs) this.blindSearchEndsAtMs = 0;
    const knowsRock = this.knowsRock();
    if (knowsRock !== this.knewRock) this.onChange();
    this.knewRock = knowsRock;
    return this.blindSearchEndsAtMs > 0;
  }

  private isEnabled(): boolean {
    const { core } = this.view;
    if (core.isTerminalDisplayMode()) return false;
    return core.clientOptions.darkCorridorWalls367 || isVultureTilesActive(core.clientOptions);
  }

  private knowsRock(): boolean {
    return !this.isBlind() || this.blindSearchEndsAtMs > 0;
  }

  private isBlind(): boolean {
    return this.view.playerStatus.isPlayerBlindForDarkCorridorInference();
  }
}
