import type { PlayerStats } from '../hero/player-stats';
import type { WorldView } from '../world-view';
import type { RuntimeConnectionState } from './game-ui-state';

/** Tells the interface about the view's state and remembers what was last told. */
export class InterfacePublisher {
  runtimeConnectionState: RuntimeConnectionState = 'disconnected';
  onConnectionChanged: () => void = () => {};
  /** The loading overlay stands for two causes: the game starts, or a tileset is made ready. */
  private runtimeLoadingVisible = true;
  private tilesetCompilationLoadingVisible = false;

  constructor(private readonly view: Pick<WorldView, 'core'>) {}

  updateStatus(text: string): void {
    this.view.core.uiAdapter.setStatus(text);
  }

  updateConnectionStatus(text: string, state: RuntimeConnectionState): void {
    this.runtimeConnectionState = state;
    this.view.core.uiAdapter.setConnectionStatus(text, state);
    this.onConnectionChanged();
  }

  setLoadingVisible(visible: boolean): void {
    this.runtimeLoadingVisible = visible;
    this.syncLoadingVisibility();
  }

  setTilesetCompilationLoadingVisible(visible: boolean): void {
    if (visible === this.tilesetCompilationLoadingVisible) return;
    this.tilesetCompilationLoadingVisible = visible;
    this.syncLoadingVisibility();
  }

  /** Without tiles there is no tileset to wait for; with them, the tileset loader tells when it is ready. */
  refreshTilesetCompilationLoadingState(): void {
    if (this.view.core.clientOptions.tilesetMode !== 'tiles') this.setTilesetCompilationLoadingVisible(false);
  }

  private syncLoadingVisibility(): void {
    this.view.core.uiAdapter.setLoadingVisible(
      this.runtimeLoadingVisible || this.tilesetCompilationLoadingVisible,
    );
  }

  setNewGamePrompt(visible: boolean, reason?: string | null, isHeroSaved = false): void {
    this.view.core.uiAdapter.setNewGamePrompt({ visible, reason: reason?.trim() || null, isHeroSaved });
  }

  /** A game that has ended waits for no position and offers no action. */
  withdrawInputOffers(): void {
    const { uiAdapter } = this.view.core;
    uiAdapter.setPositionRequest(null);
    uiAdapter.setPositionInputActive(false);
    uiAdapter.setFpsCrosshairContext(null);
    uiAdapter.setRepeatActionVisible(false);
  }

  /** A passing one takes the place of the last such. */
  showFloatingGameMessage(text: string, isPassing?: boolean): void {
    this.view.core.uiAdapter.pushFloatingMessage(text, isPassing);
  }

  updateStatsDisplay(stats: PlayerStats): void {
    this.view.core.uiAdapter.setPlayerStats({ ...stats });
  }
}
