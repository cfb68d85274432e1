import type { InfoMenuState } from '../../interface/game-ui-state';
import type { WorldView } from '../../world-view';

type InfoParts = Pick<WorldView, 'core' | 'connection' | 'messageLog' | 'gameOver'>;

/** The read-only text windows of the game. */
export class InfoWindow {
  isInfoDialogVisible = false;
  /** The game waits until the window is closed. */
  infoMenuBlockingActive = false;
  /** The last window with a message of the game, to be looked at again. */
  lastMessageInfoMenu: InfoMenuState | null = null;

  constructor(private readonly view: InfoParts) {}

  showInfoMenuDialog(
    title: string,
    lines: string[],
    { blocking = false }: { blocking?: boolean } = {},
  ): void {
    this.isInfoDialogVisible = true;
    this.infoMenuBlockingActive = blocking;
    this.view.core.uiAdapter.setInfoMenu({ title, lines: [...lines] });
  }

  hideInfoMenuDialog(): void {
    this.dismissBlockingInfoMenuIfNeeded();
    this.isInfoDialogVisible = false;
    this.view.core.uiAdapter.setInfoMenu(null);
    this.view.gameOver.fulfillDeferredGameOverPromptReadyIfPossible();
  }

  toggleInfoMenuDialog(): void {
    if (this.isInfoDialogVisible) this.hideInfoMenuDialog();
    else if (this.lastMessageInfoMenu) {
      this.showInfoMenuDialog(this.lastMessageInfoMenu.title, this.lastMessageInfoMenu.lines);
    } else this.view.messageLog.addGameMessage('No recent NetHack message to reopen.');
  }

  /** The key isn't the player's next command, so nothing takes note of it. */
  private dismissBlockingInfoMenuIfNeeded(): void {
    if (!this.infoMenuBlockingActive) return;
    this.infoMenuBlockingActive = false;
    this.view.connection.session?.sendInput(' ');
  }
}
